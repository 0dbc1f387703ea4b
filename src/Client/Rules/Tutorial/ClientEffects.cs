using static Client.Rules.EPTBTutorialEffectType;

namespace Client.Rules;

// Stages, rooms, shops and tasks.

[Rule(ADD_CUSTOM_ROBOT)] partial class PTBTutorialEffectTutorialAddCustomBobot;
[Rule(OPEN_TEAM_MEMBER)] partial class PTBTutorialEffectTutorialOpenTeamMember;
[Rule(C_GOTO_URL)] partial class PTBTutorialEffectGotoURL(string? url);

[Rule(SET_TUTORIAL_DONE, "效果配置错误 - PTBTutorialEffectForceTutorialDone example: enum:id， Error Str: ",
    TooFew = "效果配置错误 - PTBTutorialEffectForceTutorialDone example: enum:EPTBTutorialType， Error Str: ", NotEmpty = true)]
partial class PTBTutorialEffectSetTutorialDone(List<long> tutorialIdList);

[Rule(SWITCH_STAGE_SCENE, "效果配置错误 - PTBTutorialEffectSetTutorialSwitch example: enum:EPTBUIStageType:EPTBUISceneType， Error Str: ")]
partial class PTBTutorialEffectSetTutorialSwitch(
    EZRUIStageType stageType, EPTBUISceneType sceneType, EPTBUIViewType viewType = EPTBUIViewType.DEFAULT);

[Rule(SWITCH_STAGE_TEAM_SCENE, "效果配置错误 - PTBTutorialEffectTutorialSwitchTeam example: enum:dungeonId:isFight(:raceId)， Error Str: ",
    Keeps = true, NotEmpty = true)]
partial class PTBTutorialEffectTutorialSwitchTeam(long dungeonId, bool isFight, long raceId = 0);

[Rule(ENTER_PVE_LEVEL, "效果配置错误 - PTBTutorialEffectEnterLevel example: enum:PVELevelID， Error Str: ")]
partial class PTBTutorialEffectEnterLevel(long pveLevelId);

[Rule(C_ENTER_PVE_CHAPTER, "效果配置错误 - PTBTutorialEffectEnterPVEChapter example: enum:raceId:chapterId， Error Str: ")]
partial class PTBTutorialEffectEnterPVEChapter(long raceId, long chapterId);

[Rule(ENTER_CUSTOM_READY, "效果配置错误 - PTBTutorialEffectTutorialEnterCustomReady example: enum:dungeonId， Error Str: ")]
partial class PTBTutorialEffectTutorialEnterCustomReady(long dungeonId, [Rest] int GradeId);

[Rule(ENTER_CUSTOM_ROOM, "效果配置错误 - PTBTutorialEffectTutorialEnterCustomRoom example: enum:dungeonId， Error Str: ")]
partial class PTBTutorialEffectTutorialEnterCustomRoom([Narrow] long dungeonId);

[Rule(
    C_CUSTOM_ROOM_SELECT_DUNGEON,
    "效果配置错误 - PTBTutorialEffectTutorialCustomBattleRoomSelectDungeon example: enum:customBattleRefId， Error Str: ")]
partial class PTBTutorialEffectTutorialCustomBattleRoomSelectDungeon(long dungeonId);

[Rule(
    OPEN_EQUIT_TYPE_DETAIL,
    "效果配置错误 - PTBTutorialEffectTutorialOpenEquitArenaTypeDetail example: enum:EPTBEquitableArenaType， Error Str: ",
    NotEmpty = true)]
partial class PTBTutorialEffectTutorialOpenEquitArenaTypeDetail(EPTBEquitableArenaType equitableArenaType);

[Rule(BEGIN_FIGHT_EQUIT_ARENA, "效果配置错误 - PTBTutorialEffectTutorialBeginFightEquitArena example: enum:EPTBEquitableArenaType， Error Str: ",
    NotEmpty = true)]
partial class PTBTutorialEffectTutorialBeginFightEquitArena(EPTBEquitableArenaType equitableArenaType);

[Rule(SWITCH_SHOP_TAB, "效果配置错误 - PTBTutorialEffectTutorialSwitchShopTab example: enum:EPTBShopType， Error Str: ", NotEmpty = true)]
partial class PTBTutorialEffectTutorialSwitchShopTab(EPTBShopType shopType);

[Rule(OPEN_MATCHING, "效果配置错误 - OPEN_MATCHING example: enum:counttimesec(:dungeonId)， Error Str: ")]
partial class PTBTutorialEffectTutorialOpenMatching(int countTimeSec, long dungeonId = 0, int executeNextStepIndex = 0);

[Rule(OPEN_MATCH_SUCCEED_CASUAL, "效果配置错误 - OPEN_MATCH_SUCCEED_CASUAL example: enum:dungeonId， Error Str: ")]
partial class PTBTutorialEffectTutorialOpenMatchSucceedCasual(long dungeonId);

[Rule(OPEN_SUMMON_GOODS_BUY, "效果配置错误 - OPEN_SUMMON_GOODS_BUY example: enum:shopgoodsRefId， Error Str: ")]
partial class PTBTutorialEffectTutorialOpenSummonGoodsBuy(long shopGoodsRefId);

[Rule(CONFIRM_BUY_GOODS, "效果配置错误 - CONFIRM_BUY_GOODS example: enum:shopgoodsRefId， Error Str: ")]
partial class PTBTutorialEffectTutorialConfirmBuyGoods(long shopGoodsRefId);

[Rule(C_D_TASK_RECEIVE, "效果配置错误 - C_D_TASK_RECEIVE example: enum:taskId:taskId....， Error Str: ")]
partial class PTBTutorialEffectDailyTaskReceive(List<long> taskIdList);

[Rule(C_D_TASK_GO, "效果配置错误 - C_D_TASK_GO example: enum:taskId Error Str: ", Keeps = true)]
partial class PTBTutorialEffectTaskGoTo(long taskId);

[Rule(
    BATTLE_DONE_ENTER,
    "效果配置错误 - PTBTutorialEffectBattleDoneAndEnterPve example: enum:isSuc:nextPveId Error Str: ",
    Keeps = true,
    NeedsText = true)]
partial class PTBTutorialEffectBattleDoneAndEnterPve(bool battleSuc, long pveId);

[Rule(ENTER_DUNGEON, "效果配置错误 - PTBTutorialEffectEnterDungeon example: enum:dungeonId Error Str: ", Keeps = true)]
partial class PTBTutorialEffectEnterDungeon(long dungeonId, int selfGroupID = 0);

[Rule(C_BUY_GIFT, "效果配置错误 - PTBTutorialEffectClientBuyGift example: enum:GiftID， Error Str: ")]
partial class PTBTutorialEffectClientBuyGift(long GiftID);

[Rule(C_USE_R_EFF, "效果配置错误 - PTBTutorialEffectClientUseRemoteEffect example: enum:_m_lRemoteEffectID， Error Str: ")]
partial class PTBTutorialEffectClientUseRemoteEffect(long RemoteEffectID);

[Rule(C_GET_ACT_REW, "条件配置错误 - PTBTutorialEffectClientGetActRewardEffect example: enum:_m_lActiveteID:_m_iActiveteStep Error Str: ",
    NeedsText = true)]
partial class PTBTutorialEffectClientGetActRewardEffect(long ActiveteID, int ActiveteStep);

[Rule(C_OPEN_CARD_INFO, "效果配置错误 - C_OPEN_CARD_INFO example: enum:cardId....， Error Str: ")]
partial class PTBTutorialEffectOpenCardInfo(long cardId);

[Rule(C_OPEN_CARD_SKILL_TIP, "效果配置错误 - C_OPEN_CARD_SKILL_TIP example: enum:cardId:skillRefId....， Error Str: ")]
partial class PTBTutorialEffectOpenCardSkillTip(long cardId, long skillRefId);

[Rule(C_OPEN_RESTRAIN_ATTACK, "效果配置错误 - C_OPEN_RESTRAIN_ATTACK example: enum:cardId:actorPanelProType....， Error Str: ")]
partial class PTBTutorialEffectOpenRestrainAttack(long cardId, EPTBActorPanelPropertyType actorPanelProType);

[Rule(C_DEAL_T_E_G, "效果配置错误 - PTBTutorialEffectDealTutorialEffectGroup example: enum:groupId:maxCount Error Str: ", Keeps = true)]
partial class PTBTutorialEffectDealTutorialEffectGroup(long groupId, int maxCount = 0);
