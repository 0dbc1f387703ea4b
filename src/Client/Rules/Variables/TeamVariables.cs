/*
 * Declares the kinds of number that a formula about a team or camp can refer to, each rule class
 * tying one EPTBTeamVariableType member to its typed parameters. Several kinds share their name
 * with an actor rule but belong to another enum and family, so a change to one doesn't reach its
 * twin. CAMP_PRO is read by hand through CampValue.Read, which the actor rules use as well, so its
 * text format is the same in both.
 */
using static Client.Rules.EPTBTeamVariableType;

namespace Client.Rules;

[Rule(NUM)] partial class PTBTeamVariableNum(int Value);
[Rule(TEAM_PRO)] partial class PTBTeamVariableTeamPro(EZRTeamPropertyType PropertyType);
[Rule(TEAM_VALUE)] partial class PTBTeamVariableTeamValue(EPTBTeamValueType ValueType);
[Rule(RND)] partial class PTBTeamVariableRnd(int maxValue);
[Rule(ALL_TEAM_VALUE)] partial class PTBTeamVariableAllTeamValue(EPTBTeamValueType ValueType);
[Rule(AVG_TEAM_VALUE)] partial class PTBTeamVariableAvgTeamValue(EPTBTeamValueType ValueType);
[Rule(ALL_CAMP_VALUE)] partial class PTBTeamVariableAllCampValue(EPTBTeamValueType ValueType);
[Rule(AVG_CAMP_VALUE)] partial class PTBTeamVariableAvgCampValue(EPTBTeamValueType ValueType);
[Rule(ALL_TEAM_NUM)] partial class PTBTeamVariableAllCampTeamNum;

[Rule(SPE_GROUP_PRO, "高级公式配置错误 - Cost example: enum:groupId:proType Error Str: ")]
partial class PTBTeamVariableSpecialGroupPro(int groupId, EZRTeamPropertyType propertyType);

[Rule(SPE_GROUP_VALUE, "高级公式配置错误 - Cost example: enum:groupId:valueType Error Str: ")]
partial class PTBTeamVariableSpecialGroupValue(int groupId, EPTBTeamValueType valueType);

[Rule(SPE_GROUP_RES, "高级公式配置错误 - Cost example: enum:groupId:ResvalueType Error Str: ")]
partial class PTBTeamVariableTeamRes(int groupId, EPTBResouceType valueType);

[Rule(CAMP_RES, "高级公式配置错误 - Cost example: enum:groupId:ResvalueType Error Str: ",
    TooFew = "高级公式配置错误 - Cost example: enum:gampid:ResvalueType Error Str: ")]
partial class PTBTeamVariableCampRes(int campId, EPTBCampResouceType valueType);

[Rule(CAMP_PRO)]
partial class PTBTeamVariableCampValue(EPTBEffectTargetType TargetType, EPTBCampPropertyType ValueType, int CampID)
{
    /// <summary>
    /// Turns the shared CampValue into this family's own type, in the order target, type, camp.
    /// Null from Read, already logged there, fails the pattern and is passed on as null.
    /// </summary>
    public static PTBTeamVariableCampValue? readVariable(string? infoStr) =>
        CampValue.Read(infoStr) is var (target, type, camp) ? new(target, type, camp) : null;
}
