/*
 * Declares the variables a scripted battle can use in its formulas: a fixed number, a random one,
 * an indexed value, a count around a position and the cost of a team skill. The first three are
 * plain declarations, while the last two read their own text in a static readVariable. Both
 * readers take the fields from left to right, so the order of the reading calls is the order of
 * the text. On a FormatException both log it and throw it again, leaving the caller to decide what
 * a bad formula means.
 */
using static Client.Rules.EPTBABVariableType;

namespace Client.Rules;

[Rule(NUM)] partial class PTBABVariableNum(float Value);
[Rule(RND)] partial class PTBABVariableRnd(int maxValue);

[Rule(AB_VALUE, "AB高级公式配置错误 - AB_VALUE example: enum:index Error Str: ")]
partial class PTBABVariableABValue(int index);

/// <summary>Reads "(x)@(z)@distance@relation@condition".</summary>
[Rule(POS_CS_C)]
partial class PTBABVariablePosCSCount(
    PTBABVariableGroupObj? PosX, PTBABVariableGroupObj? PosZ, int Distance, int RelationType, PTBSingleConditionGroupObj? Condition)
{
    const string Header = "PTBABVariablePosCSCount readVariable error.";

    /// <summary>
    /// Builds the variable by cutting fields off the front of one shared string through the local
    /// functions below. Only a FormatException is logged here; other exceptions pass straight
    /// through to the caller.
    /// </summary>
    public static PTBABVariablePosCSCount readVariable(string? infoStr)
    {
        // Holds the text not read yet, and shrinks with each call of Place or Part. Null becomes
        // empty text, so the cutting helpers are given a string in either case.
        var rest = infoStr ?? "";
        try
        {
            // C# evaluates arguments from left to right, and this line depends on it: x, z,
            // distance and relation are each cut off before what remains is read as the condition.
            // Reordering the arguments would assign fields to the wrong values. The relation
            // becomes a mask with a single bit set, so an enum value of 3 is stored as 1 << 3 = 8,
            // and RelationType must be tested as bits, not compared with the enum.
            return new(Place(), Place(), Cell.Int32(Part()), 1 << (int)KVCommon.EnumParse<EPTBRelationType>(Part()),
                PTBSingleConditionGroupObj.readConditionGroupList(rest, Header));
        }
        catch (FormatException fault)
        {
            // Logged here while the fault is at hand, then passed on by a bare throw, which keeps
            // the original stack trace.
            Debug.LogException(fault);
            throw;
        }

        // Takes the next bracketed group, so the first call yields x and the second z. Brackets
        // are needed because a position is itself a formula, which is read by
        // PTBABVariableGroupObj.
        PTBABVariableGroupObj? Place() => PTBABVariableGroupObj.readVariableGroup(RuleParts.TakeBracket(ref rest), Header);
        // Passing rest by ref is what moves the reading on; with a copy, each call would return
        // the same field.
        string Part() => RuleParts.Take(ref rest, Separator);
    }
}

[Rule(TS_COST)]
partial class PTBABVariableTeamSkillCost(long TeamSkillID, EPTBResouceType ResouceType)
{
    public static PTBABVariableTeamSkillCost readVariable(string? infoStr)
    {
        try
        {
            var parts = new RuleParts(infoStr, Separator, int.MaxValue);
            // The skill id is read before the resource type because each call takes the next
            // field, so these two arguments must keep the order of the text.
            return new(parts.Long(), parts.Member<EPTBResouceType>());
        }
        catch (FormatException fault)
        {
            Console.WriteLine(fault);
            throw;
        }
    }
}
