/*
 * Declares two team conditions by their fields, and a comparison of two formulas whose own
 * readCond cuts the text from the front: first operand, second operand, then the result to compare
 * with.
 */
using static Client.Rules.EPTBABConditionType;

namespace Client.Rules;

[Rule(TEAM_C_S, "条件配置错误 - TEAM_C_S example: team_condition Error Str: ")]
partial class PTBABConditionTeamCS([Header("PTBABConditionTeamCS readCond error.")] PTBTeamConditionGroupObj? ConditionGroupObj);

[Rule(SPE_TEAM_C_S, "条件配置错误 - SPE_TEAM_C_S example: team_id:condition Error Str: ")]
partial class PTBABConditionSpeTeamCS(
    int TeamId,
    [Header("PTBABConditionSpeTeamCS readCond error.")] PTBTeamConditionGroupObj? ConditionGroupObj);

/// <summary>A formula in brackets may hold ":".</summary>
[Rule(AB_S_COMP)]
partial class PTBABConditionSeniorCompare(
    PTBABVariableGroupObj? CompareDealer, PTBABVariableGroupObj? CompareTargetDealer, EPTBCompareResult CompareResult)
{
    /// <summary>
    /// Null is read like an empty text. A FormatException from any step is logged and gives null;
    /// other exceptions reach the caller.
    /// </summary>
    public static PTBABConditionSeniorCompare? readCond(string? infoStr)
    {
        var rest = infoStr ?? "";
        try
        {
            // Arguments are evaluated from left to right and each Operand call shortens rest, so
            // their order is that of the text, and EnumParse gets what remains.
            return new(Operand(), Operand(), KVCommon.EnumParse<EPTBCompareResult>(rest));
        }
        catch (FormatException)
        {
            // The log shows the part not yet consumed, not the whole text.
            RuleLog.Fail("AB条件配置错误 - Pro_Compare example: enum:target_a:target_b:compare_result Error Str: ", rest);
            return null;
        }

        PTBABVariableGroupObj? Operand() =>
            PTBABVariableGroupObj.readVariableGroup(
                rest.StartsWith('(') ? RuleParts.TakeBracket(ref rest) : RuleParts.Take(ref rest, ':'),
                "AB高级公式错误： ");
    }
}
