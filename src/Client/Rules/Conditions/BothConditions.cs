/*
 * Declares the conditions that weigh the two actors of a rule against each other, or pick one of
 * them and test it. Each class is a keyword plus a primary constructor whose parameters follow the
 * parts of the text: for enum:buf_actor_type:ins_type:buffid:min:max they are two targets, the
 * buff, and one range that takes both min and max. The using static line decides which enumeration
 * a keyword comes from. V_RNG_S, S_COMP and S_RNG are also keywords of single actors, so moving
 * such a class to the file of those would change its keyword's enumeration without an error.
 */
using static Client.Rules.EPTBBothConditionType;

namespace Client.Rules;

// How the two actors of a rule stand to each other.

[Rule(P_COMP, "条件配置错误 - Pro_Compare example: enum:target_a:target_b:property:compare_result Error Str: ")]
partial class PTBConditionProCompare(
    EPTBEffectTargetType CompareType,
    EPTBEffectTargetType CompareTargetType,
    EZRPropertyType PropertyType,
    EPTBCompareResult CompareResult);

[Rule(V_COMP, "条件配置错误 - Pro_Compare example: enum:target_a:target_b:valueType:compare_result Error Str: ")]
partial class PTBConditionValueCompare(
    EPTBEffectTargetType CompareType,
    EPTBEffectTargetType CompareTargetType,
    EPTBValueType CompareValueType,
    EPTBCompareResult CompareResult);

[Rule(A_COND)]
partial class PTBConditionActorCondition(
    EPTBEffectTargetType TargetType,
    [Within("A_COND")] PTBSingleConditionGroupObj? ConditionList = null);

[Rule(BUF_INS_STK, "条件配置错误 - buf_ins_stk example: enum:buf_actor_type:ins_type:buffid:min:max... Error Str: ")]
partial class PTBConditionBufInsStk(EPTBEffectTargetType bufActorType, EPTBEffectTargetType insType, long BuffID, PTBIntRange RangeStack);

[Rule(BUF_INS_T_STK, "条件配置错误 - buf_ins_t_stk example: enum:buf_actor_type:ins_type:buffid:min:max... Error Str: ")]
partial class PTBConditionBufInsTypeStk(
    EPTBEffectTargetType bufActorType, EPTBEffectTargetType insType, long TypeID, PTBIntRange RangeStack);

[Rule(BELONG, "条件配置错误 - buf_ins_t_stk example: enum:buf_actor_type:ins_type:buffid:min:max... Error Str: ")]
partial class PTBConditionBelong(EPTBEffectTargetType CompareType, EPTBEffectTargetType CompareTargetType, bool Enable);

[Rule(RELATION)] partial class PTBConditionRelation([Relations] int RelationShip);

[Rule(V_RNG_S, "v_rng_s:target_type:value_type:min(高级公式):max(高级公式) - 状态值的范围 配置错误，_infoStr:")]
partial class PTBConditionValueRangeSenior(
    EPTBEffectTargetType compTargetType, EPTBValueType ValueType, [Header(Headers.Least)] PTBVariableGroupObj? variableMin,
    [Header(Headers.Most)] PTBVariableGroupObj? variableMax);

[Rule(S_COMP, "条件配置错误 - Pro_Compare example: enum:target_a:target_b:compare_result Error Str: ")]
partial class PTBConditionResCompare(
    [Header(Headers.Compare)] PTBVariableGroupObj? CompareDealer, [Header(Headers.Compare)] PTBVariableGroupObj? CompareTargetDealer,
    EPTBCompareResult CompareResult);

[Rule(S_RNG, "ai s_rng:spe_group_res@1@score:-1:10 配置错误，_infoStr：")]
partial class PTBGroupConditionSRng([Header("s_rng")] PTBVariableGroupObj? seniorObj, PTBIntRange Range);

[Rule(BUF_INS_STK_S, "条件配置错误 - BUF_INS_STK_S example: enum:buf_actor_type:ins_type:buffid:min:max... Error Str: ")]
partial class PTBConditionBufInsStkSenior(
    EPTBEffectTargetType bufActorType, EPTBEffectTargetType insType, [Header("buf_stk_s1")] PTBVariableGroupObj? BuffID,
    [Header("buf_stk_s2")] PTBVariableGroupObj? min, [Header("buf_stk_s3")] PTBVariableGroupObj? max)
{
    /// <summary>
    /// The bounds are formulas here, kept as variable groups, so there is no finished range to ask;
    /// the caller works out the numbers and passes them in. The value widens from int to long, so
    /// that bounds beyond the reach of int are compared without being cut.
    /// </summary>
    public static bool inRange(int value, long min, long max) => PTBLongRange.inRange(value, min, max);
}
