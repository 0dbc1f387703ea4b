/*
 * Tests a tree of conditions against a player. Reading leaves a group with a leaf or with child
 * groups; IsEnable asks the leaf, or else goes through the children by judgeType, and compares the
 * outcome with trueEnable. The text has to be read before the test, since an unread group counts
 * as empty.
 */
namespace Tables;

/// <summary>A condition that can be tested. An empty one holds.</summary>
public abstract class ConditionGroup<TSelf, TLeaf> : ConditionTree<TSelf, TLeaf>, ICellValue
    where TSelf : ConditionGroup<TSelf, TLeaf>, new() where TLeaf : ConditionLeaf, new()
{
    static readonly ExpressionLog s_log = new("Condition", "");

    /// <param name="context">Where the text comes from; put before what is reported.</param>
    public static TSelf readConditionGroupList(string? text, string context)
    {
        var group = new TSelf();
        group.Read(text, new ExpressionLog("Condition", context));
        return group;
    }

    public bool hasCondition() => conditionObj is { IsNone: false } || childConditionList.Count > 0;

    public void ParseFromString(ReadOnlySpan<char> text)
    {
        if (text.Trim(':').IsEmpty)
            Faults.Report("没有配置 对象名!");
        else
            Read(text, s_log);
    }

    /// <summary>Whether it holds for the player.</summary>
    public bool IsEnable(PlayerContext context)
    {
        // For a text that is too deep, Read sets trueEnable to false and reads no further, so a
        // new group fails here instead of passing as empty.
        if (!hasCondition())
            return trueEnable;
        var holds = conditionObj is { IsNone: false } leaf ? leaf.IsEnable(context) : IsEnable(childConditionList, judgeType, context);
        // A false trueEnable turns the outcome round: a leaf that fails makes the group hold.
        return holds == trueEnable;
    }

    /// <summary>The first that decides ends the search.</summary>
    public static bool IsEnable(List<TSelf> conditions, EPTBJudgeChar judgeType, PlayerContext context)
    {
        // OR stops at the first true, anything else at the first false: true, false, true ends at
        // the second with false. An empty list gives false for OR, otherwise true.
        var isOr = judgeType == EPTBJudgeChar.OR;
        foreach (var condition in conditions)
            if (condition.IsEnable(context) == isOr)
                return isOr;
        return !isOr;
    }

    void Read(ReadOnlySpan<char> text, ExpressionLog log)
    {
        if (ExpressionText.IsTooDeep(text))
            trueEnable = false;
        else
            Read(text, 1, log);
    }

    protected override TLeaf? ReadLeaf(ReadOnlySpan<char> text, ExpressionLog log) => ConditionLeaf.Read<TLeaf>(text, log.Context);
}
