using static Client.Rules.EPTBSingleConditionType;

namespace Client.Rules;

// What lies within a range of an actor.

[Rule(RANGE, "条件配置错误 - Range_Enemy example: enum:range:enemy_type Error Str: ",
    TooFew = "条件配置错误 - Range_Enemy example: enum:range::enemy_type Error Str: ")]
partial class PTBConditionRange(int Range, [Relations] int RelationType, [Bits<EPTBMoveType>] int MoveType);

[Rule(
    RALL,
    "条件配置错误 - range example: enum:range:enemy_type Error Str: ",
    TooFew = "条件配置错误 - range example: enum:range::enemy_type Error Str: ")]
partial class PTBConditionRangeAll(int Range, [Relations] int RelationType, [Bits<EPTBMoveType>] int MoveType);

[Rule(RANGE_O, "条件配置错误 - Range_O example: enum:range:enemy_type Error Str: ",
    TooFew = "条件配置错误 - Range_O example: enum:range::enemy_type Error Str: ")]
partial class PTBConditionRange_Owner(int Range, [Relations] int RelationType, [Bits<EPTBMoveType>] int MoveType);

[Rule(RNG_S_COND, "条件配置错误 - RNE_S_COND example: enum:range:enemy_type:conditionStr Error Str: ", Logs = Logged.AfterFault)]
partial class PTBConditionRangeConditionS(
    int Range, [Relations] int RelationType, [Within("RNG_S_COND")] PTBSingleConditionGroupObj? ConditionList = null);

[Rule(RNG_D_COND, "条件配置错误 - RANGE_COND example: enum:range:enemy_type:conditionStr Error Str: ")]
partial class PTBConditionRangeCondition(int Range, [Relations] int RelationType, PTBBothConditionGroupObj? ConditionList = null);

[Rule(RNG_S_O_COND, "条件配置错误 - RNG_S_O_COND example: enum:range:enemy_type:conditionStr Error Str: ", Logs = Logged.AfterFault)]
partial class PTBConditionRangeConditionSOwner(
    int Range, [Relations] int RelationType, [Within("RNG_S_O_COND")] PTBSingleConditionGroupObj? ConditionList = null);

[Rule(RNG_D_O_COND, "条件配置错误 - RNG_D_O_COND example: enum:range:enemy_type:conditionStr Error Str: ")]
partial class PTBConditionRangeDualConditionOwner(int Range, [Relations] int RelationType, PTBBothConditionGroupObj? ConditionList = null);

[Rule(RALL_S_COND, "条件配置错误 - RNE_S_COND example: enum:range:enemy_type:conditionStr Error Str: ", Logs = Logged.AfterFault)]
partial class PTBConditionRangeAllConditionS(
    int Range, [Relations] int RelationType, [Within("RNG_S_COND")] PTBSingleConditionGroupObj? ConditionList = null);

[Rule(RALL_D_COND, "条件配置错误 - RANGE_COND example: enum:range:enemy_type:conditionStr Error Str: ")]
partial class PTBConditionRangeAllCondition(int Range, [Relations] int RelationType, PTBBothConditionGroupObj? ConditionList = null);

[Rule(RNG_NUM_S_COND, "条件配置错误 - RNG_NUM_S_COND example: enum:range:enemy_type Error Str: ")]
partial class PTBConditionRangeNumberS(
    int Range, [Relations] int RelationType, PTBIntRange CountRange,
    [Within("RNG_NUM_S_COND")] PTBSingleConditionGroupObj? ConditionList = null);

[Rule(RNG_NUM_D_COND, "条件配置错误 - Range_Enemy example: enum:range:enemy_type Error Str: ", Logs = Logged.AfterFault)]
partial class PTBConditionRangeNumber(
    int Range, [Relations] int RelationType, PTBIntRange CountRange, PTBBothConditionGroupObj? CondtionList = null);

[Rule(RNG_NUM_S_O_COND, "条件配置错误 - RNG_NUM_S_COND example: enum:range:enemy_type Error Str: ")]
partial class PTBConditionRangeNumberSOwner(
    int Range, [Relations] int RelationType, PTBIntRange CountRange,
    [Within("RNG_NUM_S_O_COND")] PTBSingleConditionGroupObj? ConditionList = null);

[Rule(RNG_NUM_D_O_COND, "条件配置错误 - RNG_NUM_D_O_COND example: enum:range:enemy_type Error Str: ", Logs = Logged.AfterFault)]
partial class PTBConditionRangeDualNumberOwner(
    int Range, [Relations] int RelationType, PTBIntRange CountRange, PTBBothConditionGroupObj? CondtionList = null);

[Rule(RALL_NUM_S_COND, "条件配置错误 - RNG_NUM_S_COND example: enum:range:enemy_type Error Str: ")]
partial class PTBConditionRangeAllNumberS(
    int Range, [Relations] int RelationType, PTBIntRange CountRange,
    [Within("RNG_NUM_S_COND")] PTBSingleConditionGroupObj? ConditionList = null);

[Rule(RALL_NUM_D_COND, "条件配置错误 - Range_Enemy example: enum:range:enemy_type Error Str: ", Logs = Logged.AfterFault)]
partial class PTBConditionRangeAllNumber(
    int Range, [Relations] int RelationType, PTBIntRange CountRange, PTBBothConditionGroupObj? CondtionList = null);

[Rule(RNG_FT, "条件配置错误 - RNG_EMY_GRP example: enum:range:count_range Error Str: ")]
partial class PTBConditionRangeFighting(int Range, int EnableValue = 1);

[Rule(SELF_CNT, "条件配置错误 - SELF_CNT example: enum:range:actor_type:signleconditiongrouplist Error Str: ")]
partial class PTBConditionSelfCount(
    PTBIntRange CountRange, EZRActorType ActorType, [Within("SELF_CNT")] PTBSingleConditionGroupObj? ConditionList = null);

[Rule(PRE_BUILD_CND, "条件配置错误 - PRE_BUILD_CND example: enum:range(:condition) Error Str: ")]
partial class PTBConditionPreBuildingCondition(
    PTBIntRange CountRange,
    [Within("PRE_BUILD_CND")] PTBSingleConditionGroupObj? ConditionList = null);

[Rule(AREA_RELATION)] partial class PTBConditionSingleAreaRelation([Relations] int RelationShip);
[Rule(MOVE_TYPE)] partial class PTBConditionMoveType([Bits<EPTBMoveType>] int MoveType);
