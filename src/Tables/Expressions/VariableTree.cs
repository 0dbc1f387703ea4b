namespace Tables;

/// <summary>
/// A formula. As text: "KIND@argument@argument", joined by "+", "-", "*", "|" (divided by), ">" (the larger) and "&lt;"
/// (the smaller), none of which binds more than another, and brackets.
/// </summary>
public abstract class VariableTree<TSelf, TLeaf> where TSelf : VariableTree<TSelf, TLeaf>, new() where TLeaf : class
{
    const string Operators = "+-*|><";

    static readonly List<TSelf> s_noChildren = [];

    public TLeaf? variableObj;
    public List<TSelf> childGroupList = s_noChildren;

    /// <summary>What joins this to what stands before it: 0 for nothing, or the place among the operators, from 1.</summary>
    protected abstract int Joint { set; }

    /// <summary>It was made of a text.</summary>
    protected bool IsRead { get; private set; }

    protected abstract TLeaf? ReadLeaf(ReadOnlySpan<char> text);

    protected void Read(ReadOnlySpan<char> text, int level, ExpressionLog log)
    {
        var reader = new ExpressionText(text, Operators, log);
        reader.CheckLevel(level);
        IsRead = true;
        childGroupList = new(1);
        var joint = 0;
        while (!reader.IsDone)
            switch (reader.Next())
            {
                case '(' when reader.Group() is var inner:
                    if (inner.Length == 0)
                        break;
                    var group = new TSelf();
                    group.Read(inner, level + 1, log);
                    Add(group);
                    break;
                case ')':
                    log.StrayEnd(text);
                    break;
                case var letter when Operators.IndexOf(letter) is >= 0 and var at:
                    if (joint != 0)
                        log.Report("同一个对象前, 只能使用一个关系符号  '+' 或者 '-' 或者 '*' 或者 '|'");
                    joint = at + 1;
                    break;
                default:
                    Add(new TSelf { IsRead = true, variableObj = ReadLeaf(reader.Leaf()) });
                    break;
            }

        void Add(TSelf one)
        {
            one.Joint = joint;
            joint = 0;
            childGroupList.Add(one);
        }
    }
}
