/*
 * Declares the conditions a tutorial can test, such as player level, owned items, buffs, cards,
 * activities, language and platform, as one partial class for each EPTBTutorialConditionType
 * member named in a Rule attribute. The constructor parameters give the typed values a condition
 * is tested with. A PTBIntRange or PTBFloatRange stands for a min and max pair, so the text
 * enum:EPTBPlayerParam:min:max matches a constructor with two parameters, the param type and the
 * range. Set and Bits attributes mark int parameters that hold a choice of enum members. Only the
 * platform condition carries a test of its own; the others are declarations alone.
 */
using static Client.Rules.EPTBTutorialConditionType;

namespace Client.Rules;

[Rule(NONE)] partial class PTBTutorialConditionFalse;

[Rule(UNLOCK_FUNC, Cuts = true)]
partial class PTBTutorialConditionUnlockFunc(EPTBLockFuncType funcType);

[Rule(SPECIAL)] partial class PTBTutorialConditionSpecialcs(EPTBTutorialConSpecialType SpecialType);
[Rule(ASSIGN_DAY_OF_WEEK)] partial class PTBTutorialConditionAssignDayOfWeek([Set<DayOfWeek>] int dayOfWeekValue);

[Rule(TUTORIAL_DONE_TUTORIAL_ID, "条件配置错误 - DONE_TUTORIAL_ID example: enum:tutorialId Error Str: ")]
partial class PTBTutorialConditionDoneTutorialID([Narrow] long doneTutorialID);

[Rule(CHANGE_NAME, "效果配置错误 - PTBTutorialConditionChangeName example: enum:levelId， Error Str: ")]
partial class PTBTutorialConditionChangeName([Narrow] long levelId);

[Rule(C_CAN_GET_ACT_REW, "条件配置错误 - C_CAN_GET_ACT_REW example: enum:activityId Error Str: ")]
partial class PTBTutorialConditionCanGetActRew([Narrow] long ActiviteID);

[Rule(GIFT_CAN_BUY, "条件配置错误 - GIFT_CAN_BUY example: enum:GiftID Error Str: ")]
partial class PTBTutorialConditionCanBuyGift([Narrow] long GiftID);

[Rule(CAN_USE_R_EFF, "条件配置错误 - CAN_USE_R_EFF example: enum:_m_lRemoteEffectId Error Str: ")]
partial class PTBTutorialConditionCanUseRomoteEff([Narrow] long RemoteEffectID);

[Rule(C_FUNC_ENABLE, "条件配置错误 - C_FUNC_ENABLE example: enum:funcId Error Str: ")]
partial class PTBTutorialConditionFuncEnable(int funcId);

[Rule(CARD_CAN_UPGRADE, "条件配置错误 - CARD_CAN_UPGRADE example: enum:raceId Error Str: ")]
partial class PTBTutorialConditionCardCanUpgrade(long raceID);

[Rule(CARD_NEW_UNLOCK, "条件配置错误 - CARD_NEW_UNLOCK example: enum:raceId Error Str: ")]
partial class PTBTutorialConditionCardIsNewUnlock(long raceID);

[Rule(C_SELECT_RACE, "条件配置错误 - C_SELECT_RACE example: enum:raceId Error Str: ")]
partial class PTBTutorialConditionFirstTimesSelectRace(long raceId);

[Rule(C_PVE_LEVEL_PASSED, "条件配置错误 - C_PVE_LEVEL_PASSED example: enum:levelId Error Str: ")]
partial class PTBTutorialConditionPVELevelPassed(long levelId);

[Rule(C_IN_ACT, "条件配置错误 - C_IN_ACT example: enum:activityid Error Str: ")]
partial class PTBTutorialConditionInActivity(long activityId);

[Rule(TUTORIAL_PLAYER_LEVEL, "条件配置错误 - PLAYER_LEVEL   example: enum:min:max Error Str: ",
    TooFew = "条件配置错误 - PLAYER_LEVEL example: enum:min:max Error Str: ")]
partial class PTBTutorialConditionPlayerLevel(PTBIntRange RangeLevel);

[Rule(WIN_TIMES_REACH, "条件配置错误 - WIN_TIMES_REACH   example: enum:min:max Error Str: ",
    TooFew = "条件配置错误 - WIN_TIMES_REACH example: enum:min:max Error Str: ")]
partial class PTBTutorialConditionPlayerWinTimes(PTBIntRange RangeWinTimes);

[Rule(PLAYER_PARAM, "条件配置错误 - PLAYER_PARAM   example: enum:EPTBPlayerParam:min:max Error Str: ",
    TooFew = "条件配置错误 - PLAYER_PARAM example: enum:EPTBPlayerParam:min:max Error Str: ")]
partial class PTBTutorialConditionPlayerParam(EPTBPlayerParam ParamType, PTBIntRange RangeValue);

[Rule(ACHIEVE_COUNTER, "条件配置错误 - ACHIEVE_COUNTER example: enum:achieveId:min:max Error Str: ")]
partial class PTBTutorialConditionAchieveCounter(long AchieveId, PTBIntRange RangeValue);

[Rule(ACTIVITY_COUNTER, "条件配置错误 - ACTIVITY_COUNTER   example: enum:activityId:min:max Error Str: ",
    TooFew = "条件配置错误 - ACTIVITY_COUNTER example: enum:activityId:min:max Error Str: ")]
partial class PTBTutorialConditionActivityCounter(long activityId, PTBIntRange RangeValue);

[Rule(HAS_U_ITEM_C, "条件配置错误 - HAS_U_ITEM_C   example: enum:uniformId:min:max Error Str: ",
    TooFew = "条件配置错误 - HAS_U_ITEM_C example: enum:uniformId:min:max Error Str: ")]
partial class PTBTutorialConditionBagHasItem(long unifromId, PTBIntRange RangeValue);

[Rule(BUF_LAYER, "条件配置错误 - BUF_LAYER   example: enum:min:max Error Str: ", TooFew = "条件配置错误 - BUF_LAYER example: enum:min:max Error Str: ")]
partial class PTBTutorialConditionBufLayer(long BuffID, PTBIntRange RangeBuffLayers);

[Rule(BUF_TIME, "条件配置错误 - BUF_TIME   example: enum:min:max Error Str: ", TooFew = "条件配置错误 - BUF_TIME example: enum:min:max Error Str: ")]
partial class PTBTutorialConditionBuffTime(long BuffID, PTBIntRange RangeBuffTimes);

[Rule(P_V_RNG, "条件配置错误 - P_V_RNG example: enum:min:max Error Str: ")]
partial class PTBTutorialConditionPVRng(EPTBTutorialConPVRngType PVRngType, PTBIntRange Range);

[Rule(CARD_LEVEL, "条件配置错误 - EPTBTutorialConditionType.CARD_LEVEL example: enum:actorId:min:max... Error Str: ")]
partial class PTBTutorialConditionCardLevel(long cardId, PTBIntRange RangeLevel);

[Rule(
    SKIN_TIME,
    "条件配置错误 - Skin_TIME   example: skinID:min:max Error Str: ",
    TooFew = "条件配置错误 - Skin_TIME example: skinID:min:max Error Str: ")]
partial class PTBTutorialConditionSkinTime(long SkinID, PTBFloatRange RangeSkinTimes);

[Rule(C_BUY_TIMES, "条件配置错误 - C_BUY_TIMES  Str: ", TooFew = "条件配置错误 - C_BUY_TIMES Str: ")]
partial class PTBTutorialConditionGoodsBuyTimes(EPTBShopType shopType, long goodsId, PTBIntRange rangeTimes);

[Rule(VARIA_RNG, "条件配置错误 - VARIA_RNG   example: enum:variable_group:min:max Error Str: ",
    TooFew = "条件配置错误 - VARIA_RNG example: enum:variable_group:min:max Error Str: ")]
partial class PTBTutorialConditionPlayerVariableRng([Header("varia_rng ")] PTBPlayerVariableGroupObj? variableObj, PTBIntRange RangeValue);

[Rule(VARIA_RNG_S, "条件配置错误 - VARIA_RNG   example: enum:valueVariable:min:max Error Str: ",
    TooFew = "条件配置错误 - VARIA_RNG example: enum:valueVariable:min:max Error Str: ")]
partial class PTBTutorialConditionPlayerVariableRngSenior(
    [Header("v1 ")] PTBPlayerVariableGroupObj? variableObj, [Header("v2 ")] PTBPlayerVariableGroupObj? variableMin,
    [Header("v3 ")] PTBPlayerVariableGroupObj? variableMax);

[Rule(
    COLLECT_CARD_COUNT,
    "条件配置错误 - COLLECT_CARD_QUALITY_COUNT   "
        + "example: enum:EZRQuality$EZRQuality:minLvl:maxLvl:minCount:maxCount:raceId:actorType Error Str: ",
    TooFew = "条件配置错误 - COLLECT_CARD_QUALITY_COUNT "
        + "example: enum:EZRQuality$EZRQuality:minLvl:maxLvl:minCount:maxCount:raceId:actorType Error Str: ")]
partial class PTBTutorialConditionCollectCardCount(
    [Set<EZRQuality>] int quality, PTBIntRange Rangelevel, PTBIntRange RangeValue, [Narrow] long raceId = 0,
    [Set<EZRActorType>] int actorType = 0);

[Rule(TUTORIAL_STAGE_SCENE, "条件配置错误 - TUTORIAL_STAGE_SCENE example: enum:EPTBUIStageType:EPTBUISceneType Error Str: ")]
partial class PTBTutorialConditionStageScene(EZRUIStageType stageType, EPTBUISceneType sceneType, EPTBUIViewType viewType);

[Rule(CLEAR_MAIN_VIEW_T, "条件配置错误 - CLEAR_MAIN_VIEW_T example: enum:EPTBUIViewType Error Str: ", NotEmpty = true)]
partial class PTBTutorialConditionClearMainView(EPTBUIViewType uiViewType);

[Rule(EQUITABLE_FREE, "条件配置错误 - PTBTutorialConditionEquitableArenaFree example: enum:_m_lEquitableArenaID Error Str: ", NotEmpty = true)]
partial class PTBTutorialConditionEquitableArenaFree(EPTBEquitableArenaType quitableArenaType);

[Rule(C_LANG, "条件配置错误 - C_LANG example: enum:enum Error Str: ", NotEmpty = true)]
partial class PTBTutorialConditionClientLanguage([Bits<EZRLanguage>] int CLanguage);

[Rule(C_P_NAME, "条件配置错误 - C_P_NAME example: enum:packName Error Str: ", NotEmpty = true)]
partial class PTBTutorialConditionPackName(string packName);

[Rule(HAS_SKIN, "条件配置错误 - HAS_SKIN example: enum:skinID:skinID Error Str: ")]
partial class PTBTutorialConditionHasSkin(List<long> SkinIDList);

[Rule(ACTIVITY_DONE_ID_LIST, "条件配置错误 - ACTIVITY_DONE_ID_LIST example: enum:activityId:activityId... Error Str: ")]
partial class PTBTutorialConditionDoneActivityIDList(List<long> doneActivityIdList);

[Rule(ACTIVITY_CAN_JOIN, "条件配置错误 - C_ACTIVITY_CAN_JOIN example: enum:activityId:activityId... Error Str: ")]
partial class PTBTutorialConditionActivityCanJoin(List<long> activityIdList);

[Rule(C_PLAT, "条件配置错误 - C_PLAT example: enum:plat:plat Error Str: ", NotEmpty = true)]
partial class PTBTutorialConditionClientPlat(List<EPTBClientPlat> platList)
{
    /// <summary>
    /// Searches the list for an entry equal to the given platform, so a match with one entry is
    /// enough: with two platforms listed, either of them gives true and a third gives false. An
    /// empty list gives false for every platform rather than meaning no restriction. Order and
    /// duplicates in the list don't change the answer.
    /// </summary>
    public bool isPlatEnable(EPTBClientPlat plat) => platList.Contains(plat);
}
