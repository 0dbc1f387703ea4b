/*
 * Declares conditions on what one actor is: its race, type, ids, armor, states, team and owner.
 * Many of them pack a set of enumeration members into one int or long through Bits or Set, so one
 * number can name several kinds at once. The pairs that end in _T and _F take the same part and
 * differ in their keyword. TEAM_COND, SPE_TEAM_COND and OWNER_S_COND carry a nested group of
 * conditions, which may be null.
 */
using static Client.Rules.EPTBSingleConditionType;

namespace Client.Rules;

// What an actor is, and to whom it belongs.

[Rule(SPECIAL, "条件配置错误 - SPECIAL example: EPTBSingleConditionType.SPECIAL:EPTBSpecialConditionType:(1 or 0)  Error Str: ")]
partial class PTBConditionSpecial(EPTBSpecialConditionType SpecialConditionType, int EnableValue = 1);

[Rule(SPE_TAG_T)] partial class PTBConditionSpecialTag_T([Bits<EPTBActorSpecialType>] int SpecialTag);
[Rule(SPE_TAG_F)] partial class PTBConditionSpecialTag_F([Bits<EPTBActorSpecialType>] int SpecialTag);

[Rule(RACE_ID, "种族ID条件配置错误  示例:  race_id:ins:2000", Logs = Logged.WithoutText)]
partial class PTBConditionRaceID(long RaceID);

[Rule(ACT_TYPE)] partial class PTBConditionActorType([Bits<EZRActorType>] int ActorType);

[Rule(ACT_ID, "条件配置错误 - actor_id example: enum:id:id... Error Str: ", Logs = Logged.WithFault)]
partial class PTBConditionActorId(List<long> ActorIds)
{
    /// <summary>
    /// Asks for membership, not for a span: with ids 5 and 9, 7 is not in range. An empty list
    /// matches no actor.
    /// </summary>
    public bool isIdInRange(long id) => ActorIds.Contains(id);
}

[Rule(ACT_SID, "条件配置错误 - actor_sid example: enum:sid:sid... Error Str: ", Logs = Logged.WithFault)]
partial class PTBConditionActorSid(List<long> ActorSids)
{
    /// <summary>
    /// Like isIdInRange, a plain search through the listed numbers, here the sids.
    /// </summary>
    public bool isSidInRange(long id) => ActorSids.Contains(id);
}

[Rule(UNIT_TYP_T)] partial class PTBConditionUnitTyp_T([Bits<EPTBActorUnitType>] int unitType);
[Rule(UNIT_TYP_F)] partial class PTBConditionUnitTyp_F([Bits<EPTBActorUnitType>] int unitType);
[Rule(ARMOR_TYPE)] partial class PTBConditionSingleArmorType([Armor] int ArmorType);
[Rule(TEAM_COND)] partial class PTBConditionTeamCond(PTBTeamConditionGroupObj? TeamConidtionGroupObj);

[Rule(SPE_TEAM_COND, "条件配置错误 - SPE_TEAM_COND example: enum:SPE_TEAM_COND(:condition) Error Str: ")]
partial class PTBConditionSpeTeamCond(int TeamGroupId, [Within("SPE_TEAM_COND")] PTBTeamConditionGroupObj? TeamConidtionGroupObj);

[Rule(OWNER_S_COND)] partial class PTBConditionOwnerCond(PTBSingleConditionGroupObj? conditionGroupObj);

[Rule(ACTOR_OPERATION_FEASIBILITY, "条件配置错误 - ActorOperationFeasibility example: enum:operationid:operation_type")]
partial class PTBConditionActorOperationFeasibility(int OperationID, [Rest] EPTBOperationType OperationType);

[Rule(DNG_SPE_TAG)] partial class PTBConditionDungeonSpeicalType([Bits<EPTBDungeonSpecialType>] long SecialType);
[Rule(CTL_STAT)] partial class PTBConditionControlState([Set<EPTBControlState>] long ControlStates);
