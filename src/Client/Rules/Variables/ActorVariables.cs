/*
 * Declares the kinds of number that a formula about an actor or the battle can refer to. Each rule
 * class ties one EPTBVariableType member, named bare thanks to the static using, to the typed
 * parameters it needs. CAMP_PRO brings its own readVariable, which leaves the text to
 * CampValue.Read because the first piece can mean two things; the team rules share that reader.
 * OWNER_V takes a whole formula as its last parameter, so variables can nest.
 */
using static Client.Rules.EPTBVariableType;

namespace Client.Rules;

[Rule(NUM)] partial class PTBVariableNum(long Value);

[Rule(PRO, "高级公式配置错误 - Pro example: enum:target:property Error Str: ")]
partial class PTBVariablePro(EPTBEffectTargetType TargetType, EZRPropertyType PropertyType);

[Rule(VALUE, "高级公式配置错误 - Value example: enum:target:value_type Error Str: ")]
partial class PTBVariableValue(EPTBEffectTargetType TargetType, EPTBValueType ValueType);

[Rule(BUF_STACK, "高级公式配置错误 - BUF_STACK example: enum:target:buff_id Error Str: ")]
partial class PTBVariableBuffStack(EPTBEffectTargetType TargetType, long BuffID);

[Rule(BUF_TYPE_STACK, "高级公式配置错误 - BUF_STACK example: enum:target:buff_id Error Str: ")]
partial class PTBVariableBuffTypeStack(EPTBEffectTargetType TargetType, long BuffTypeId);

[Rule(SPECIAL)] partial class PTBVariableSpecial(EPTBSpecialVariableType SpecialVariableType);

[Rule(TEAM_PRO, "高级公式配置错误 - Pro example: enum:target:property Error Str: ")]
partial class PTBVariableTeamPro(EPTBEffectTargetType TargetType, EZRTeamPropertyType PropertyType);

[Rule(TEAM_VALUE, "高级公式配置错误 - Value example: enum:target:value_type Error Str: ")]
partial class PTBVariableTeamValue(EPTBEffectTargetType TargetType, EPTBTeamValueType ValueType);

[Rule(COST, "高级公式配置错误 - Cost example: enum:target:resourceType Error Str: ")]
partial class PTBVariableCost(EPTBEffectTargetType TargetType, EPTBResouceType ResourceType);

[Rule(RND)] partial class PTBVariableRnd(int maxValue);

[Rule(AI_VALUE, "高级公式配置错误 - BUF_STACK example: enum:target:buff_id Error Str: ")]
partial class PTBVariableAIValue(EPTBEffectTargetType TargetType, int index);

[Rule(SPE_GROUP_PRO, "高级公式配置错误 - Cost example: enum:groupId:proType Error Str: ")]
partial class PTBVariableSpecialGroupPro(int groupId, EZRTeamPropertyType propertyType);

[Rule(SPE_GROUP_VALUE, "高级公式配置错误 - Cost example: enum:groupId:valueType Error Str: ")]
partial class PTBVariableSpecialGroupValue(int groupId, EPTBTeamValueType valueType);

[Rule(SPE_GROUP_RES, "高级公式配置错误 - Cost example: enum:groupId:ResvalueType Error Str: ")]
partial class PTBVariableTeamRes(int groupId, EPTBResouceType valueType);

[Rule(CAMP_RES, "高级公式配置错误 - Cost example: enum:groupId:ResvalueType Error Str: ",
    TooFew = "高级公式配置错误 - Cost example: enum:gampid:ResvalueType Error Str: ")]
partial class PTBVariableCampRes(int campId, EPTBCampResouceType valueType);

[Rule(VAR_VALUE)] partial class PTBVariableVarValue(EPTBEffectVariableType vType);

[Rule(OWNER_V, "高级公式配置错误 - Pro example: enum:target:variable Error Str: ")]
partial class PTBVariableOwnerValue(EPTBEffectTargetType ownerTargetType, [Rest, Header("owV")] PTBVariableGroupObj? variableInfo);

[Rule(ACTOR_VALUE, "高级公式配置错误 - ACTOR_VALUE  example: enum:target:index Error Str: ")]
partial class PTBVariableActorValue(EPTBEffectTargetType TargetType, int index);

[Rule(SP_ACTOR_VALUE, "高级公式配置错误 - SP_ACTOR_VALUE   example: enum:target:specialId:index Error Str: ")]
partial class PTBVariableSpActorValue(EPTBEffectTargetType TargetType, long actorId, int index);

[Rule(BATTLE_VALUE, "高级公式配置错误 - BATTLE_VALUE  example: enum:index Error Str: ")]
partial class PTBVariableBattleValue(int index);

[Rule(CAMP_PRO)]
partial class PTBVariableCampValue(EPTBEffectTargetType TargetType, EPTBCampPropertyType ValueType, int CampID)
{
    /// <summary>
    /// The positional pattern matches only a non-null result, so text that CampValue.Read has
    /// refused and logged comes back as null, without a second message.
    /// </summary>
    public static PTBVariableCampValue? readVariable(string? infoStr) =>
        CampValue.Read(infoStr) is var (target, type, camp) ? new(target, type, camp) : null;
}

/// <summary>The camp is named by its number, or by one of its actors.</summary>
sealed record CampValue(EPTBEffectTargetType Target, EPTBCampPropertyType Type, int Camp)
{
    /// <summary>
    /// A numeric first piece fills Camp and leaves Target at its default; anything else is parsed
    /// as a target, with Camp at 0, which int.TryParse sets when it fails. So "3@T" gives camp 3
    /// and type T, "A@T" gives target A and camp 0. The kind's name must already be gone from the
    /// text, though the message shows it in front.
    /// </summary>
    public static CampValue? Read(string? text)
    {
        // Pieces after the second are ignored. The last argument can use camp because arguments
        // are evaluated from left to right, so TryParse has set it by then.
        if (text?.Split('@') is [var whose, var type, ..])
            return new(
                int.TryParse(whose, out var camp) ? default : KVCommon.EnumParse<EPTBEffectTargetType>(whose),
                KVCommon.EnumParse<EPTBCampPropertyType>(type),
                camp);
        // Reached for null and for text without an '@'. A bad name inside two pieces doesn't come
        // here but is left to KVCommon.EnumParse.
        RuleLog.Fail("高级公式配置错误 - Value example: enum@target@value_type Error Str: ", text);
        return null;
    }
}
