namespace Protocol;

[Message(2, 1)] partial class GC2GS_002_001_ReqPlayerInfo;
[Message(2, 1)] partial class GS2GC_002_001_RetPlayerInfo(
    long cid, string cname, List<Common_PlayerParam> playerParams, string face, long rewardedVipLvl, List<long> attrs, Common_UsInfo usInfo,
    string horseLampVersion, string accountId, long privateSetting, string refdataVersion, long todayZeroTimeMs, long leftNextZeroTimeMs);
[Message(2, 3)] partial class GC2GS_002_003_ReqCurrencyList;
[Message(2, 3)] partial class GS2GC_002_003_RetCurrencyList(List<Common_CurrencyInfo> currencyList);
[Message(2, 4)] partial class GC2GS_002_004_ReqAchieveList;
[Message(2, 4)] partial class GS2GC_002_004_RetAchieveList(List<Common_AchieveInfo> achieveList);
[Message(2, 5)] partial class GC2GS_002_005_ReqActivityList;
[Message(2, 5)] partial class GS2GC_002_005_RetActivityList(List<Common_ActivityInfo> activityList);
[Message(2, 6)] partial class GC2GS_002_006_ReqGearList;
[Message(2, 6)] partial class GS2GC_002_006_RetGearList(List<Common_GearInfo> gearList);
[Message(2, 7)] partial class GC2GS_002_007_ReqBagItemList;
[Message(2, 7)] partial class GS2GC_002_007_RetBagItemList(List<Common_BagItemInfo> bagItemList);
[Message(2, 8)] partial class GC2GS_002_008_ReqPlayerBuffList;
[Message(2, 8)] partial class GS2GC_002_008_RetPlayerBuffList(List<Common_PlayerBuffInfo> playerBuffList);
[Message(2, 9)] partial class GC2GS_002_009_ReqConsortList;
[Message(2, 9)] partial class GS2GC_002_009_RetConsortList(
    List<Common_ConsortInfo> consortList, List<Common_ConsortLiking> consortLikingList);
[Message(2, 10)] partial class GC2GS_002_010_ReqMailBaseList;
[Message(2, 10)] partial class GS2GC_002_010_RetMailBaseList(List<Common_MailBriefInfo> mailBaseList);
[Message(2, 11)] partial class GC2GS_002_011_ReqChildrenList;
[Message(2, 11)] partial class GS2GC_002_011_RetChildrenList(List<Common_Child> childrenList);
[Message(2, 12)] partial class GC2GS_002_012_ReqDialogueIdList;
[Message(2, 12)] partial class GS2GC_002_012_RetDialogueIdList(List<Common_DialogueMsg> dialogueMsgList);
[Message(2, 13)] partial class GC2GS_002_013_ReqAdultList;
[Message(2, 13)] partial class GS2GC_002_013_RetAllianceList(
    int errCode, List<Common_ToMeReqInfo> toMeReqList, List<Common_AdultInfo> adultList, List<Common_AdultAllianceInfo> adultAllianceList,
    long lastAdultLoveTimeMs, int visitRewardCount, long visitRewardRemainMs);
[Message(2, 14)] partial class GC2GS_002_014_ReqDinner;
[Message(2, 14)] partial class GS2GC_002_014_RetDinner(
    List<long> luckyDinnerIdList, Common_DinnerApplyInfo dinnerApply, Common_DinnerBriefInfo dinnerBrief,
    List<Common_DinnerToMeApplyInfo> dinnerToMeApplyList, bool hasGameRewardToDraw, EDinnerOpenGameStatus openGameStatus,
    int dinnerGemJoinCount, long remainDinnerGemRecoverMs);
[Message(2, 15)] partial class GC2GS_002_015_ReqAllianceInfo;
[Message(2, 15)] partial class GS2GC_002_015_RetAllianceInfo(
    long LeftDevoteTimeMS, long LeftDrawRewardTimeMS, long LeftDrawFeteRewardTimeMs, Common_AllianceInfo allianceInfo,
    List<Common_AllianceApplyInfo> ApplyerList, List<Common_AllianceMember> memberList, List<long> drawIdList,
    List<long> allianceApplyIdList, int sendMsgLeftCount, long sendMsgLeftMs, long leftJoinTimeMs);
[Message(2, 16)] partial class GC2GS_002_016_ReqHuntingPet;
[Message(2, 16)] partial class GS2GC_002_016_RetHuntingPet(List<Common_HuntingPetInfo> petList);
[Message(2, 18)] partial class GC2GS_002_018_ReqCurBattleInfo;
[Message(2, 18)] partial class GS2GC_002_018_RetCurBattleInfo(Common_BattleInfo battleInfo, List<long> tookRewardList);
[Message(2, 19)] partial class GC2GS_002_019_ReqTrainList;
[Message(2, 19)] partial class GS2GC_002_019_RetTrainList(List<Common_TrainSlot> slots);
[Message(2, 20)] partial class GC2GS_002_020_ReqTreasureList;
[Message(2, 20)] partial class GS2GC_002_020_RetTreasureList(List<Common_TreasureInfo> treasureList);
[Message(2, 21)] partial class GC2GS_002_021_ReqPlayerTickingCdList;
[Message(2, 21)] partial class GS2GC_002_021_RetPlayerTickingCdList(List<Common_PlayerTickingCD> cdList);
[Message(2, 22)] partial class GC2GS_002_022_ReqTribeList;
[Message(2, 22)] partial class GS2GC_002_022_RetTribeList(List<Common_TribeInfo> tribeList);
[Message(2, 23)] partial class GC2GS_002_023_ReqPlayerLazyCdList;
[Message(2, 23)] partial class GS2GC_002_023_RetPlayerLazyCdList(List<Common_PlayerLazyCD> cdList);
[Message(2, 25)] partial class GC2GS_002_025_ReqHuntingBoss;
[Message(2, 25)] partial class GS2GC_002_025_RetHuntingBoss(
    long openHuntingBossLeftMs, long endHuntingBossLeftMs, long round, Common_HuntingRoundBossInfo boss,
    List<Common_HuntingBossHeroInfo> heroList, long drawRewardCount, int attackCount);
[Message(2, 26)] partial class GC2GS_002_026_ReqChatConnectInfo;
[Message(2, 26)] partial class GS2GC_002_026_RetChatConnectInfo(
    int errCode, string connectIp, int connectPort, [Secret] string checkCode, long vxnUid, long vxnGameId);
[Message(2, 27)] partial class GC2GS_002_027_ReqMainQuestsList;
[Message(2, 27)] partial class GS2GC_002_027_RetMainQuestsList(Common_MainQuests mainQuests);
[Message(2, 28)] partial class GC2GS_002_028_ReqDailyQuestsList;
[Message(2, 28)] partial class GS2GC_002_028_RetDailyQuestsList(
    List<Common_DailyQuests> dailyQuestsList, List<long> gainedBoxIdList, long active, long leftMs);
[Message(2, 29)] partial class GC2GS_002_029_ReqAllianceExplore;
[Message(2, 29)] partial class GS2GC_002_029_RetAllianceExplore(
    long freeAttackCount, long leftRefreshAttackCountTimeMs, List<Common_AllianceExploreMapInfo> exploreMapInfo,
    long clearAttackMsgLeftTimeMs, List<Common_AllianceAttackMsg> attackMsgList, Common_AllianceMarkTeam markTeam,
    List<Common_AllianceCanMarkTeam> targetTeamList, long lastExploreOpenTimeMs);
[Message(2, 30)] partial class GC2GS_002_030_ReqRecordList;
[Message(2, 30)] partial class GS2GC_002_030_RetRecordList(List<Common_RecordInfo> recordList);
[Message(2, 31)] partial class GC2GS_002_031_ReqUnFinishOrder;
[Message(2, 31)] partial class GS2GC_002_031_RetUnFinishOrder(int unFinishOrderCount);
[Message(2, 32)] partial class GC2GS_002_032_ReqMiracleList;
[Message(2, 32)] partial class GS2GC_002_032_RetMiracleList(List<Common_MiracleInfo> miracleList, long leftMs);
[Message(2, 33)] partial class GC2GS_002_033_ReqSignDetails;
[Message(2, 33)] partial class GS2GC_002_033_RetSignDetails(
    long nextSignTimeMs, long refreshSignCountTimeMs, long signTotalCount, List<long> hasDrawRewardIdList,
    List<Common_ItemInfo> bestRewardList, List<Common_ItemInfo> todayRewardList, ESignType sign_type);
[Message(2, 34)] partial class GC2GS_002_034_ReqPlayerChat;
[Message(2, 34)] partial class GS2GC_002_034_RetPlayerChat;
[Message(2, 35)] partial class GC2GS_002_035_ReqPlotQuestsList;
[Message(2, 35)] partial class GS2GC_002_035_RetPlotQuestsList(Common_PlotQuests plotQuests);
[Message(2, 36)] partial class GC2GS_002_036_ReqFashionList;
[Message(2, 36)] partial class GS2GC_002_036_RetFashionList(List<Common_FashionInfo> fashionList);
[Message(2, 37)] partial class GC2GS_002_037_ReqBazaar;
[Message(2, 37)] partial class GS2GC_002_037_RetBazaar(
    EDialogueNpcEnum objType, long objId, Common_DialogueItemInfo nextShow, Common_DialogueItemList nextRespond,
    Common_DialoguePhraseList phrase);
[Message(2, 38)] partial class GC2GS_002_038_ReqStepDialogue;
[Message(2, 38)] partial class GS2GC_002_038_RetStepDialogue(List<Common_DialogueMsg> dialogueList);
[Message(2, 39)] partial class GC2GS_002_039_ReqLanding;
[Message(2, 39)] partial class GS2GC_002_039_RetLanding(long landingEndLeftTimeMs, List<Common_quests> questsList);
[Message(2, 40)] partial class GC2GS_002_040_ReqManageQuests;
[Message(2, 40)] partial class GS2GC_002_040_RetManageQuests(
    bool manageHasFinish, bool allStepHasDraw, int questsStep, int stepCompleteCount, List<Common_ManageQuestsCompleteInfo> completeList);
[Message(2, 41)] partial class GC2GS_002_041_ReqTribeList;
[Message(2, 41)] partial class GS2GC_002_041_RetTribeList(
    List<Common_TribeInfo> tribeList, Common_TribeLevyInfo tribeLevy, int totalLevySecs, int remainLevySecs, int lastRemainLevySecs);
[Message(2, 42)] partial class GC2GS_002_042_ReqHeroRollList;
[Message(2, 42)] partial class GS2GC_002_042_RetHeroRollList(List<Common_HeroRollLog> logList, long rollHeroLeftTimeMs);
[Message(2, 43)] partial class GC2GS_002_043_ReqConsortYard;
[Message(2, 43)] partial class GS2GC_002_043_RetConsortYard(
    int level, List<Common_ConsortYardPlace> placeList, int consortActivityProfitCount, List<Common_ConsortEventDialog> dialogList);
[Message(2, 44)] partial class GC2GS_002_044_ReqMedalList;
[Message(2, 44)] partial class GS2GC_002_044_RetMedalList(List<Common_MedalInfo> medalList, long lastDrawFeatStepReward);
[Message(2, 45)] partial class GC2GS_002_045_ReqSceneList;
[Message(2, 45)] partial class GS2GC_002_045_RetSceneList(List<Common_SceneInfo> sceneList);
[Message(2, 46)] partial class GC2GS_002_046_ReqIconList;
[Message(2, 46)] partial class GS2GC_002_046_RetIconList(List<Common_IconInfo> iconList);
[Message(2, 47)] partial class GC2GS_002_047_ReqIconBgkList;
[Message(2, 47)] partial class GS2GC_002_047_RetIconBgkList(List<Common_IconBgkInfo> iconBgkList);
[Message(2, 48)] partial class GC2GS_002_048_ReqRechargeReward;
[Message(2, 48)] partial class GS2GC_002_048_RetRechargeReward(List<Common_RechargeReward> infoList);
[Message(2, 50)] partial class GC2GS_002_050_ReqGrowthFund;
[Message(2, 50)] partial class GS2GC_002_050_RetGrowthFund(bool hasPay, List<long> hasDrawFreeIdList, List<long> hasDrawPayIdList);

[Record] partial class Common_PlayerParam(int paramIndex, long value);
[Record] partial class Common_UsInfo(int serverId, string serverName, List<Common_UsParam> usParams, int usTypeId);
[Record] partial class Common_ActivityInfo(
    long activityId, long curCounter, List<int> doneStepList, long startLeftMs, long endLeftMs, bool isHide);
[Record] partial class Common_ConsortLiking(long consortId, int liking);
[Record] partial class Common_DinnerBriefInfo(long id, EDinnerOpenType openType, long remainMs, bool canSettle);
