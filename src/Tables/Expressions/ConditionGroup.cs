namespace Tables;

/// <summary>
/// A condition: either a single one or several, joined. As text: "KIND:argument:argument", with "|" for or, "#" for and,
/// "!" for not, and brackets. An empty condition holds.
/// </summary>
public abstract class ConditionGroup<TSelf, TLeaf> : ICellValue
    where TSelf : ConditionGroup<TSelf, TLeaf>, new() where TLeaf : ConditionLeaf, new()
{
    /// <summary>False: the opposite holds.</summary>
    public bool trueEnable = true;
    public TLeaf? conditionObj = new();
    public List<TSelf> childConditionList = [];
    public EPTBJudgeChar judgeType;

    /// <param name="context">Where the text comes from; put before what is reported.</param>
    public static TSelf readConditionGroupList(string? text, string context)
    {
        var group = new TSelf();
        group.Read(text ?? "", context);
        return group;
    }

    public bool hasCondition() => conditionObj is { IsNone: false } || childConditionList.Count > 0;

    public void ParseFromString(ReadOnlySpan<char> text)
    {
        if (text.Trim(':').IsEmpty)
            Faults.Report("没有配置 对象名!");
        else
            Read(text.ToString(), "");
    }

    /// <summary>Whether it holds for the player.</summary>
    public bool IsEnable(PlayerContext context)
    {
        if (!hasCondition())
            return trueEnable;
        var holds = conditionObj is { IsNone: false } leaf ? leaf.IsEnable(context) : IsEnable(childConditionList, judgeType, context);
        return holds == trueEnable;
    }

    /// <summary>The first that decides ends the search.</summary>
    public static bool IsEnable(List<TSelf> conditions, EPTBJudgeChar judgeType, PlayerContext context)
    {
        var isOr = judgeType == EPTBJudgeChar.OR;
        foreach (var condition in conditions)
            if (condition.IsEnable(context) == isOr)
                return isOr;
        return !isOr;
    }

    void Read(string text, string context)
    {
        if (ExpressionText.IsTooDeep(text))
            trueEnable = false;
        else
            Read(text, 1, context);
    }

    void Read(string text, int level, string context)
    {
        var reader = new ExpressionText(text, "|#!", "Condition", context);
        reader.CheckLevel(level);
        var isTrue = true;
        while (!reader.IsDone)
            switch (reader.Next())
            {
                case '(':
                    var group = new TSelf();
                    group.Read(reader.Group(), level + 1, context);
                    Add(group);
                    break;
                case ')':
                    reader.ReportEnd();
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
                    if (reader.Skip('!'))
                    {
                        reader.Report("存在一个'!'标记位置错误，请检查条件表达式");
                        isTrue = !isTrue;
                    }
                    Add(new TSelf { conditionObj = ConditionLeaf.Read<TLeaf>(leaf, context) });
                    break;
            }

        void Add(TSelf condition)
        {
            (condition.trueEnable, isTrue) = (isTrue, true);
            childConditionList.Add(condition);
        }

        void Join(EPTBJudgeChar joint)
        {
            if (judgeType != EPTBJudgeChar.NONE && judgeType != joint)
                Faults.Report($"{context}同一个括号内使用不同的关系符号, 只能使用一个关系符号  '|' 或者 '~'");
            judgeType = joint;
        }
    }
}
