/*
 * Declares the objects that the texts of AI triggers are read into, one class for a keyword. The
 * order of a class's parameters is the order of the parts in the text, so moving one changes what
 * existing texts mean; those with a default may be left out. A part that doesn't read is logged
 * with the class's error text and gives null, or throws where there is no such text; with
 * SkipsItems only the bad item of a list is dropped. SELF_EFFECT and SHOW_TIP go by their own read
 * methods, which return null for text of the wrong shape.
 */
using static Client.Rules.EPTBAITriggerType;

namespace Client.Rules;

[Rule(SELF_TRIGGER, "ai selftrigger 配置错误, 必须配置效果id: ", SkipsItems = true, Logs = Logged.Tagged)]
partial class PTBAITriggerSelfTrigger(List<long> EffectList);

[Rule(SET_AI_V, "ai set_ai_value配置错误 正确配置: 枚举:下标索引:值", Logs = Logged.Briefly)]
partial class PTBAITriggerSetIndexValue(int Index, int Value, [Header(Headers.AIValue)] PTBVariableGroupObj? ValueVariable = null);

[Rule(CHG_AI_V, "ai chg_ai_value配置错误 正确配置: 枚举:下标索引:值", Logs = Logged.Briefly)]
partial class PTBAITriggerChgIndexValue(int Index, int Value, [Header(Headers.AIValue)] PTBVariableGroupObj? ValueVariable = null);

[Rule(SET_ACTOR_V, "ai SET_ACTOR_V配置错误 正确配置: 枚举:下标索引:值", Logs = Logged.Briefly)]
partial class PTBAITriggerSetActorValue(int Index, int Value, [Header(Headers.AIValue)] PTBVariableGroupObj? ValueVariable = null);

[Rule(CHG_ACTOR_V, "ai CHG_ACTOR_V配置错误 正确配置: 枚举:下标索引:值", Logs = Logged.Briefly)]
partial class PTBAITriggerChgActorValue(int Index, int Value, [Header(Headers.AIValue)] PTBVariableGroupObj? ValueVariable = null);

[Rule(SET_SP_ACTOR_V, "ai SET_SP_ACTOR_V配置错误 正确配置: 枚举:下标索引:值", Logs = Logged.Briefly)]
partial class PTBAITriggerSetSpActorValue(
    long actorId, int Index, int Value, [Header(Headers.AIValue)] PTBVariableGroupObj? ValueVariable = null);

[Rule(CHG_SP_ACTOR_V, "ai CHG_SP_ACTOR_V配置错误 正确配置: 枚举:下标索引:值", Logs = Logged.Briefly)]
partial class PTBAITriggerChgSpActorValue(
    long actorId, int Index, int Value, [Header(Headers.AIValue)] PTBVariableGroupObj? ValueVariable = null);

[Rule(SET_BATTLE_V, "ai SET_BATTLE_V配置错误 正确配置: 枚举:下标索引:值", Logs = Logged.Briefly)]
partial class PTBAITriggerSetBattleValue(int Index, int Value, [Header(Headers.AIValue)] PTBVariableGroupObj? ValueVariable = null);

[Rule(CHG_BATTLE_V, "ai CHG_BATTLE_V配置错误 正确配置: 枚举:下标索引:值", Logs = Logged.Briefly)]
partial class PTBAITriggerChgBattleValue(int Index, int Value, [Header(Headers.AIValue)] PTBVariableGroupObj? ValueVariable = null);

[Rule(START_TIMER, "ai START_TIMER配置错误 正确配置: 枚举:对应的定时AI:指定时间", Logs = Logged.Briefly)]
partial class PTBAITriggeStartTimer([Narrow] long TimerID, int DelayMS);

[Rule(START_OP)] partial class PTBAITriggerStartOperation(int OpId);
[Rule(SPECIAL)] partial class PTBAITriggerSpecial(EPTBAITriggerSpecialType Type);
[Rule(PRINT)] partial class PTBAITriggerPrint(string text);
[Rule(SHOW_NOTICE)]
partial class PTBAITriggerShowNotice([Relations] int RelationType, string Content, ZRBattleSpecialNoticeInfo NoticeInfo);

[Rule(SHOW_SINGLE_NOTICE)]
partial class PTBAITriggerShowSingleNotice([Relations] int RelationType, string Content, ZRBattleSpecialNoticeInfo NoticeInfo);

[Rule(SHOW_ADD_NOTICE)]
partial class PTBAITriggerShowAddNotice([Relations] int RelationType, string Content, ZRBattleSpecialNoticeInfo NoticeInfo);

[Rule(SHOW_TXT_NOTICE)]
partial class PTBAITriggerShowTxtNotice(
    string allyTxt, string? firendTxt = null, string? enemyTxt = null, string? arg1 = null, string? arg2 = null);

[Rule(TEAM_TRIGGER)] partial class PTBAITriggerTeamTrigger(List<PTBTeamTriggerObj>? teamTrigger);
[Rule(CHG_AB_STATE)] partial class PTBAITriggerChgABState(bool State, [Rest] int GroupID);
[Rule(CHG_AB)] partial class PTBAITriggerChgAB(int ABId, [Rest] int GroupID);
[Rule(RMV_CONTROL)] partial class PTBAITriggerRmvControl([Set<EPTBControlState>] long CTLType);

[Rule(ADD_CARD, "ai add_card配置错误 正确配置: 枚举:卡牌Id:数量", TooFew = "ai add_card配置错误 正确配置: 枚举:下标索引:值", Logs = Logged.Briefly)]
partial class PTBAITriggerAddCard(long actorId, int count, [Header(Headers.AIValue)] PTBVariableGroupObj? ValueVariable = null);

[Rule(ADD_PRODUCE_CARD, "ai add_produce_card配置错误 正确配置: 枚举:卡牌Id:数量", Logs = Logged.Briefly)]
partial class PTBAITriggerAddProduceCard(int count, [Header(Headers.AIValue)] PTBVariableGroupObj? ValueVariable = null);

[Rule(SOUND_PLAY, "Error Format for PTBEffectSoundPlayer -  example: enum:groupId:groupId.... Error Str: ", SkipsItems = true)]
partial class PTBAITriggerSoundPlay(List<long> AudioIDList);

[Rule(CAMP_WIN, "ai camp_win配置错误 正确配置:阵营id", Logs = Logged.Briefly)]
partial class PTBAITriggerCampWin(int CampID);

[Rule(CAMP_LOSE, "ai camp_lose配置错误 正确配置:阵营id", Logs = Logged.Briefly)]
partial class PTBAITriggerCampLose(int CampID);

[Rule(TEAM_WIN, "ai team_win配置错误,正确配置:teamId", Logs = Logged.Briefly)]
partial class PTBAITriggerTeamWin(int TeamID);

[Rule(TEAM_LOSE, "ai team_lose配置错误,正确配置:teamId", Logs = Logged.Briefly)]
partial class PTBAITriggerTeamLose(int TeamID);

[Rule(SUM_T_POS, "AI 触发效果配置错误 - SumActorInPos example: enum:type:actorId:level:pos_x:pos_z Error Str: ")]
partial class PTBAITriggerSumActorInPos(
    int GroupId, EPTBUnitType UnitType, long ActorID, int Level, int PosX, int PosZ, EPTBActorOpState initState = EPTBActorOpState.DEFENCE,
    [Header(Headers.X)] PTBVariableGroupObj? PosXV = null, [Header(Headers.Z)] PTBVariableGroupObj? PosZV = null);

[Rule(SUM_T_POINT, "AI 触发效果配置错误 - SumActorInPoint example: enum:type:actorId:level:pos_x:pos_z(:level_calc) Error Str: ",
    TooFew = "AI 触发效果配置错误 - SumActorInPoint example: enum:type:actorId:level:pos_index:pos_x:pos_z(:level_calc) Error Str: ")]
partial class PTBAITriggerSumActorInPoint(
    int GroupId, EPTBUnitType UnitType, long ActorID, int Level, int PointId, EPTBActorOpState initState = EPTBActorOpState.DEFENCE,
    [Header(Headers.X)] PTBVariableGroupObj? PosX = null, [Header(Headers.Z)] PTBVariableGroupObj? PosZ = null);

[Rule(SET_TUTORIAL_DONE, "效果配置错误 - PTBAITriggerSetTutorialDone example: enum:id， Error Str: ",
    TooFew = "效果配置错误 - PTBAITriggerSetTutorialDone example: enum:EPTBTutorialType， Error Str: ", NotEmpty = true)]
partial class PTBAITriggerSetTutorialDone(List<long> tutorialIdList);

[Rule(ADD_CAMP_RES, "效果配置错误 - ADD_CAMP_RES example: enum:resType:campID:count(:exVariable) Error Str: ")]
partial class PTBAITriggerAddCampRes(
    EPTBCampResouceType ResType, int CampID, long Count, [Header("_m_sExVariable 附加值高级公式错误： ")] PTBVariableGroupObj? ExVariable = null);

[Rule(DEL_CAMP_RES, "效果配置错误 - DEL_CAMP_RES example: enum:campID:resType:cout(:exVariable) Error Str: ")]
partial class PTBAITriggerDelCampRes(
    EPTBCampResouceType ResType, int CampID, long Count, [Header("_m_sExVariable 附加值高级公式错误： ")] PTBVariableGroupObj? ExVariable = null);

[Rule(DO_TUTORIAL, "效果配置错误 - PTBAITriggerDoTutorialEffect example: 枚举:tutorial effect字符串， Error Str: ", NotEmpty = true)]
partial class PTBAITriggerDoTutorialEffect(List<PTBTutorialEffectSerializeInfo>? tutorialEffectList);

[Rule(SELF_EFFECT)]
partial class PTBAITriggerSelfEffect
{
    /// <summary>
    /// Only the number of parts counts, and nothing of their content is kept. The limit of 3 leaves
    /// further separators in the last part, so with ':' as the separator both "a:b:c" and "a:b:c:d"
    /// give an object, while "a:b" gives null. Empty parts count too, so "::" is enough. For an
    /// absent text the comparison of null with 3 is false, which also ends in null.
    /// </summary>
    public static PTBAITriggerSelfEffect? read(string? infoStr) => infoStr?.Split(Separator, 3).Length == 3 ? new() : null;
}

[Rule(SHOW_TIP)]
partial class PTBAITriggerShowTip(EPTBActorTipType tipType, long basicTime, PTBVariableGroupObj? variableGroupObj)
{
    /// <summary>
    /// Needs a type that isn't empty and a second part, which may be; otherwise, and for an absent
    /// text, the result is null. A time that isn't a whole number becomes 0 and logs nothing here.
    /// The limit of 3 keeps the separators inside the formula, and the slice at the end holds one
    /// part or none, so a missing formula is passed on as null. With ':' as the separator, "T:500"
    /// gives the time 500 and no formula text, and "T::F:1" gives the time 0 and the formula text
    /// "F:1".
    /// </summary>
    public static PTBAITriggerShowTip? read(string? infoStr) =>
        infoStr?.Split(Separator, 3) is [not "" and var type, var time, .. var formula]
            ? new(
                KVCommon.EnumParse<EPTBActorTipType>(type),
                long.TryParse(time, out var basic) ? basic : 0,
                PTBVariableGroupObj.readVariableGroup(formula.FirstOrDefault(), "show_tip err: "))
            : null;
}
