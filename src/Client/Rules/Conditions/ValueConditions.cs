/*
 * Declares the conditions on what one actor has: properties, values, skills, buffs and the numbers
 * of its team. A range parameter takes two parts of the text, so enum:buffId:min:max fills BuffID
 * and then RangeStack. Ranges are whole or fractional by type: PTBIntRange for properties and
 * stacks, PTBFloatRange for values and team numbers. The keywords that end in _S, and S_COMP and
 * S_RNG, take variable groups in place of some plain parts; a group may be null. TEAM_P_R and
 * TEAM_V_R are team keywords too, and the using static line picks the enumeration that is meant.
 */
using static Client.Rules.EPTBSingleConditionType;

namespace Client.Rules;

// The numbers, skills and buffs of an actor.

[Rule(AI_V_RNG, "ai ai_value_range:idx:min:max 配置错误，_infoStr：")]
partial class PTBConditionAIValueRange(int Index, PTBIntRange Range);

[Rule(SK_OK, "条件配置错误 - SKILL_CD_OK example: enum:skillId:skillLevel Error Str: ")]
partial class PTBConditionSkillCD(long SkillID, int SkillLevel = 0);

[Rule(SK_IDX_OK, "条件配置错误 - SKILL_IDX_CD_OK example: enum:skill_Idx Error Str: ")]
partial class PTBConditionSkillIndexCD(int SkillIdx);

[Rule(P_RNG, "条件配置错误 - Pro_Range example: enum:property:min:max Error Str: ")]
partial class PTBConditionProRange(EZRPropertyType PropertyType, PTBIntRange PropertyRange);

[Rule(V_RNG, "ai value_range:value_type:min:max - 状态值的范围 配置错误，_infoStr:")]
partial class PTBConditionValueRange(EPTBValueType ValueType, PTBFloatRange ValueRange);

[Rule(V_RNG_S, "v_rng_s:value_type:min(高级公式):max(高级公式) - 状态值的范围 配置错误，_infoStr:")]
partial class PTBConditionSingleValueRangeSenior(
    EPTBValueType ValueType,
    [Header(Headers.Least)] PTBVariableGroupObj? variableMin,
    [Header(Headers.Most)] PTBVariableGroupObj? variableMax);

[Rule(S_COMP, "条件配置错误 - Pro_Compare example: enum:target_a:target_b:compare_result Error Str: ")]
partial class PTBConditionSeniorCompare(
    [Header(Headers.Compare)] PTBVariableGroupObj? CompareDealer, [Header(Headers.Compare)] PTBVariableGroupObj? CompareTargetDealer,
    EPTBCompareResult CompareResult);

[Rule(S_RNG, "ai s_rng:spe_group_res@1@score:-1:10 配置错误，_infoStr：")]
partial class PTBConditionSRng([Header("s_rng")] PTBVariableGroupObj? seniorObj, PTBIntRange Range);

[Rule(BUF_STK, "条件配置错误 - actor_type example: enum:actor_type... Error Str: ",
    TooFew = "条件配置错误 - buf_stack example: enum:buffId:min:max... Error Str: ")]
partial class PTBConditionBuffStack(long BuffID, PTBIntRange RangeStack);

[Rule(BUF_T_STK, "条件配置错误 - buf_t_stk example: enum:typeid:min:max... Error Str: ")]
partial class PTBConditionBuffTypeStack(long TypeID, PTBIntRange RangeStack);

[Rule(BUF_MAX, "条件配置错误 - actor_type example: enum:actor_type... Error Str: ")]
partial class PTBConditionBuffMax(long BuffID);

[Rule(BUF_T_MAX, "条件配置错误 - buf_t_stk example: enum:typeid:min:max... Error Str: ")]
partial class PTBConditionBuffTypeMax(long TypeID);

[Rule(BUF_STK_S, "条件配置错误 - BUF_STK_S example: BUF_STK_S:bufidS:minS:maxS... Error Str: ")]
partial class PTBConditionBuffStackSenior(
    [Header("buf_stk_s1")] PTBVariableGroupObj? BuffID, [Header("buf_stk_s2")] PTBVariableGroupObj? min,
    [Header("buf_stk_s3")] PTBVariableGroupObj? max)
{
    /// <summary>
    /// Uses no range of its own, because min and max are kept as formulas. The caller works them
    /// out and passes the results in with the value; the value widens from int to long, so nothing
    /// is cut on the way. With 3, 1 and 5 the question is whether 3 lies between 1 and 5.
    /// </summary>
    public static bool inRange(int value, long min, long max) => PTBLongRange.inRange(value, min, max);
}

[Rule(BUF_SPE_TAG)] partial class PTBConditionBuffSpecialType([Bits<EPTBBuffSpecialType>] int SpecialTag);

[Rule(TEAM_P_R, "条件配置错误 - team_pro_range example: enum:property:min:max Error Str: ")]
partial class PTBConditionTeamProRange(EZRTeamPropertyType PropertyType, PTBFloatRange Range);

[Rule(TEAM_V_R, "条件配置错误 - team_pro_range example: enum:property:min:max Error Str: ")]
partial class PTBConditionTeamValueRange(EPTBTeamValueType ValueType, PTBFloatRange Range);

[Rule(CITY_LV, "条件配置错误 - MAIN_CITY_LV example: enum:min:max Error Str: ")]
partial class PTBConditionCityLevel(PTBIntRange RangeLevel);
