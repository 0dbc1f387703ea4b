/*
 * Turns condition text into a tree of nodes of one type. Read goes through the text once with
 * ExpressionText and adds a child for each leaf or bracket, calling itself for what a bracket
 * holds; subclasses make the leaves in ReadLeaf. Each node keeps its own negation, while one joint
 * serves all its children. Faults go to the log and reading carries on.
 */
namespace Tables;

/// <summary>
/// A condition: either a single one or several, joined. As text: "KIND:argument:argument", with "|" for or, "#" for and,
/// "!" for not, and brackets.
/// </summary>
public abstract class ConditionTree<TSelf, TLeaf> where TSelf : ConditionTree<TSelf, TLeaf>, new() where TLeaf : class, new()
{
    static readonly TLeaf s_noCondition = new();
    static readonly List<TSelf> s_noChildren = [];

    /// <summary>False: the opposite holds.</summary>
    public bool trueEnable = true;
    public TLeaf? conditionObj = s_noCondition;
    /// <summary>
    /// Shared by nodes that were never read, so it must stay empty; Read puts in a new list before
    /// it adds.
    /// </summary>
    public List<TSelf> childConditionList = s_noChildren;
    public EPTBJudgeChar judgeType;

    /// <summary>Whether "()" is left out, rather than a condition without parts.</summary>
    protected virtual bool SkipsEmpty => false;

    protected abstract TLeaf? ReadLeaf(ReadOnlySpan<char> text, ExpressionLog log);

    protected void Read(ReadOnlySpan<char> text, int level, ExpressionLog log)
    {
        childConditionList = new(1);
        var reader = new ExpressionText(text, "|#!", log);
        reader.CheckLevel(level);
        var isTrue = true;
        while (!reader.IsDone)
            switch (reader.Next())
            {
                case '(' when reader.Group() is var inner:
                    if (inner.Length == 0 && SkipsEmpty)
                    {
                        // Drops a pending "!" as well, so that in "!()A" it doesn't turn A around.
                        isTrue = true;
                        break;
                    }
                    var group = new TSelf();
                    group.Read(inner, level + 1, log);
                    Add(group);
                    break;
                case ')':
                    log.StrayEnd(text);
                    break;
                case '|':
                    Join(EPTBJudgeChar.OR);
                    break;
                case '#':
                    Join(EPTBJudgeChar.AND);
                    break;
                case '!':
                    isTrue = !isTrue;
                    break;
                default:
                    var leaf = reader.Leaf();
                    // A leaf ends before "!", so "A!" is reported but read as "!A", and in "!A!"
                    // the two cancel out.
                    if (reader.Skip('!'))
                    {
                        log.LateNot();
                        isTrue = !isTrue;
                    }
                    Add(new TSelf { conditionObj = ReadLeaf(leaf, log) });
                    break;
            }

        void Add(TSelf condition)
        {
            condition.trueEnable = isTrue;
            isTrue = true;
            childConditionList.Add(condition);
        }

        void Join(EPTBJudgeChar joint)
        {
            if (judgeType != EPTBJudgeChar.NONE && judgeType != joint)
                log.Report("同一个括号内使用不同的关系符号, 只能使用一个关系符号  '|' 或者 '~'");
            // The last joint wins for the whole level: "A|B#C" is reported and ends with AND for
            // all three.
            judgeType = joint;
        }
    }
}
