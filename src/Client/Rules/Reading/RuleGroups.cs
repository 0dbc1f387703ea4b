/*
 * Reads joined conditions and formulas into trees whose leaves belong to one family. The static
 * readers turn away text that is empty or nested too deep, make a new group and let its inherited
 * Read fill it, with a log for the faults. The inherited parser gets each leaf through ReadLeaf,
 * which hands the piece of text to the leaf type's own Read.
 */
using System.Runtime.CompilerServices;

namespace Client.Rules;

/// <summary>Conditions of one family, joined. Whatever is wrong is logged, and the rest is read.</summary>
public abstract class RuleConditions<TSelf, TLeaf> : ConditionTree<TSelf, TLeaf>
    where TSelf : RuleConditions<TSelf, TLeaf>, new() where TLeaf : class, IRuleLeaf<TLeaf>, new()
{
    protected override bool SkipsEmpty => true;

    /// <summary>Null for an empty text, and for one whose brackets stand too deep.</summary>
    /// <param name="err">Logged before its faults.</param>
    public static TSelf? readConditionGroupList(string? text, string err = "") => readConditionGroupList(text, 0, 1, err);

    /// <summary>
    /// The depth check looks at the whole text, not only at what follows startIdx. A startIdx past
    /// the end throws, while one equal to the length leaves an empty span to read.
    /// </summary>
    public static TSelf? readConditionGroupList(string? text, int startIdx, int depth, string err = "")
    {
        if (string.IsNullOrEmpty(text) || ExpressionText.IsTooDeep(text))
            return null;
        var group = new TSelf();
        // LogOf is asked of the new group, so a family can override it to log its faults in
        // another way.
        group.Read(text.AsSpan(startIdx), depth, group.LogOf(err));
        return group;
    }

    /// <summary>
    /// True if the group's own leaf has a known keyword or if it has children, whose content isn't
    /// looked at.
    /// </summary>
    public bool hasCondition() => conditionObj is { IsNone: false } || childConditionList.Count > 0;

    protected virtual ExpressionLog LogOf(string header) => new RuleLog("Condition", header);

    protected override TLeaf? ReadLeaf(ReadOnlySpan<char> text, ExpressionLog log) => TLeaf.Read(text.ToString());
}

/// <summary>The same for a formula.</summary>
public abstract class RuleFormula<TSelf, TLeaf, TJoint> : VariableTree<TSelf, TLeaf>
    where TSelf : RuleFormula<TSelf, TLeaf, TJoint>, new() where TLeaf : class, IRuleLeaf<TLeaf> where TJoint : struct, Enum
{
    public TJoint calType;

    /// <summary>
    /// BitCast throws for types of different sizes, so TJoint must have a 32-bit underlying type.
    /// The number isn't checked against the names of the enumeration.
    /// </summary>
    protected override int Joint { set => calType = Unsafe.BitCast<int, TJoint>(value); }

    public static TSelf? readVariableGroup(string? text, string errHeader) => readVariableGroup(text, 0, 1, errHeader);

    public static TSelf? readVariableGroup(string? text, int startIndex, int depth, string errHeader)
    {
        if (string.IsNullOrEmpty(text) || ExpressionText.IsTooDeep(text))
            return null;
        var group = new TSelf();
        group.Read(text.AsSpan(startIndex), depth, new RuleLog.OfFormulas(errHeader));
        return group;
    }

    public bool hasVariable() => variableObj is { IsNone: false } || childGroupList.Count > 0;

    protected override TLeaf? ReadLeaf(ReadOnlySpan<char> text) => TLeaf.Read(text.ToString());
}
