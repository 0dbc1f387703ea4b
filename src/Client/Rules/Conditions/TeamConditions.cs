/*
 * Declares the conditions on a team, some of them plain lists of parts. The three that count
 * actors write their own readCond, and their text puts the range first while their constructor
 * takes it last. They share ActorCount.Read, which splits the text, and then pick the parts they
 * need from its result.
 */
using static Client.Rules.EPTBTeamConditionType;

namespace Client.Rules;

[Rule(TEAM_P_R, "条件配置错误 - team_pro_range example: enum:property:min:max Error Str: ")]
partial class PTBTeamConditionTeamProRange(EZRTeamPropertyType PropertyType, PTBFloatRange Range);

[Rule(TEAM_V_R, "条件配置错误 - TEAM_V_R example: enum:value:min:max Error Str: ")]
partial class PTBTeamConditionTeamValueRange(EPTBTeamValueType ValueType, PTBFloatRange Range);

[Rule(TEAM_S_COMP, "Team条件配置错误 - Pro_Compare example: enum:target_a:target_b:compare_result Error Str: ")]
partial class PTBTeamConditionSeniorCompare(
    [Header("Team" + Headers.Compare)] PTBTeamVariableGroupObj? CompareDealer,
    [Header("Team" + Headers.Compare)] PTBTeamVariableGroupObj? CompareTargetDealer, EPTBCompareResult CompareResult);

[Rule(TEAM_BATTLE_TASK, "Team条件配置错误 - TEAM_BATTLE_TASK example: enum:task_id:task_state Error Str: ")]
partial class PTBTeamConditionTeamBattleTaskStateJudge(long BattleTaskID, EPTBBattleTaskState TaskState);

[Rule(TEAM_S_R)]
partial class PTBTeamConditionTeamSCRange(PTBSingleConditionGroupObj? ConditionGroupObj, PTBIntRange Range)
{
    /// <summary>
    /// The pattern doesn't match null, so a failed read comes out as null here too. The relations
    /// are dropped, since this text has none.
    /// </summary>
    public static PTBTeamConditionTeamSCRange? readCond(string? infoStr) =>
        ActorCount.Read(infoStr, TEAM_S_R, "TEAM_S_R") is var (condition, _, range) ? new(condition, range) : null;
}

[Rule(ALL_ACT_S_R)]
partial class PTBTeamConditionAllActorSCRange(PTBSingleConditionGroupObj? ConditionGroupObj, int relationValue, PTBIntRange Range)
{
    public static PTBTeamConditionAllActorSCRange? readCond(string? infoStr) =>
        ActorCount.Read(infoStr, ALL_ACT_S_R, "teamAllACTSR") is var (condition, relations, range)
            ? new(condition, relations, range)
            : null;
}

[Rule(SHARE_T_S_R)]
partial class PTBTeamConditionShareTeamSCRange(PTBSingleConditionGroupObj? ConditionGroupObj, int relationValue, PTBIntRange Range)
{
    public static PTBTeamConditionShareTeamSCRange? readCond(string? infoStr) =>
        ActorCount.Read(infoStr, SHARE_T_S_R, "SHARE_T_S_R") is var (condition, relations, range) ? new(condition, relations, range) : null;
}

/// <summary>How many actors are to meet a condition. Its error shows only what was left to read.</summary>
file sealed record ActorCount(PTBSingleConditionGroupObj? Condition, int Relations, PTBIntRange Range)
{
    public static ActorCount? Read(string? text, EPTBTeamConditionType keyword, string header)
    {
        var rest = text ?? "";
        var hasRelations = keyword != TEAM_S_R;
        // A FormatException ends in a log entry and null; other exceptions go on to the caller.
        try
        {
            // Order matters, as Take moves rest along: 1:3:r:c:d gives min 1, max 3 and relations
            // r, and leaves c:d, so the condition may hold colons of its own.
            var (min, max) = (RuleParts.Take(ref rest, ':'), RuleParts.Take(ref rest, ':'));
            var relations = hasRelations ? RuleParts.Take(ref rest, ':') : "";
            // The condition is read before the relations and the range, so a malformed range is
            // noticed after the condition has been built.
            return new(
                PTBSingleConditionGroupObj.readConditionGroupList(rest, header),
                (int)ResCommon.readRelationBitValue(relations),
                new(min, max));
        }
        catch (FormatException)
        {
            RuleLog.Fail($"条件配置错误 - {keyword} example: {keyword}:min:max:{(hasRelations ? "relation:" : "")}condition Error Str: ", rest);
            return null;
        }
    }
}
