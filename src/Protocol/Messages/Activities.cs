namespace Protocol;

[Message(39, 1)] partial class GC2GS_039_001_ReqCommonActivityList;
[Message(39, 1)] partial class GS2GC_039_001_RetCommonActivityList(
    List<Common_CommActivityInfo> activityList, List<Common_PlayerCommonActivityInfo> playerActivityInfoList,
    List<Common_AbountExipredItem> itemList);
[Message(39, 2)] partial class GC2GS_039_002_ReqTakeActivityAchieveReward(long achieveId, int step);
[Message(39, 2)] partial class GS2GC_039_002_RetTakeActivityAchieveReward(long achieveId, int step, int errCode);
[Message(39, 3)] partial class GC2GS_039_003_ReqBuyActivityShopItem(long shopItemId);
[Message(39, 3)] partial class GS2GC_039_003_RetBuyActivityShopItem(int errCode, long shopItemId);
[Message(39, 4)] partial class GC2GS_039_004_ReqBuyActivityCommonShopItem(long shopItemId, long count);
[Message(39, 4)] partial class GS2GC_039_004_RetBuyActivityCommonShopItem(int errCode, long shopItemId);
[Message(39, 50)] partial class GS2GC_039_050_OnAddNewCommonActivity(
    Common_CommActivityInfo activityInfo, Common_PlayerCommonActivityInfo playerActivityInfo);
[Message(39, 51)] partial class GS2GC_039_051_OnActivityAchiveCounterUpdate(long activityId, Common_ActivityAchiveCounter counter);
[Message(39, 52)] partial class GS2GC_039_052_OnCommActivityStarted(long activityId, Common_PlayerCommonActivityInfo playerActivityInfo);
[Message(39, 53)] partial class GS2GC_039_053_OnCommActivityEnded(long activityId);
[Message(39, 54)] partial class GS2GC_039_054_OnCommActivityClosed(
    long activityId, bool isRemoved, Common_CommActivityInfo activityInfo, Common_PlayerCommonActivityInfo playerActivityInfo);
[Message(39, 55)] partial class GS2GC_039_055_OnCommActivityScoreChged(long activityId, long curScore);
[Message(39, 57)] partial class GS2GC_039_057_OnAddTakenAchieveRecord(long activityId, Common_ActivityAchiveTakenRecord record);
[Message(39, 58)] partial class GS2GC_039_058_OnActivityShopBuyRecordChged(long activityId, Common_ActivityBuyRecord record);
[Message(39, 59)] partial class GS2GC_039_059_OnActivityShopBuyRecordCleared(long activityId, int time2ClearBuyRecord);
[Message(39, 60)] partial class GS2GC_039_060_OnCommActivityMaxScoreChged(long activityId, long maxScore);
[Message(39, 61)] partial class GS2GC_039_061_OnAddNewPlayerActivityInfo(Common_PlayerCommonActivityInfo playerActivityInfo);
[Message(39, 62)] partial class GS2GC_039_062_OnActivityCommonShopBuyRecordChged(long activityId, Common_ActivityBuyRecord record);
[Message(39, 63)] partial class GS2GC_039_063_OnActivityCommonShopBuyRecordCleared(long activityId, int time2ClearBuyRecord);
[Message(39, 64)] partial class GS2GC_039_064_OnActivityHideInfoChged(long activityId, bool isHide);

[Record] partial class Common_CommActivityInfo(
    long activityId, long timeToStartMs, long timeToEndMs, long timeToCloseMs, List<Common_ItemInfo> mayGainItemList,
    List<Common_ItemInfo> mayGainRareItemList, bool isHide);
[Record] partial class Common_PlayerCommonActivityInfo(
    long activityId, long maxScore, long curScore, List<Common_ActivityAchiveCounter> achiveCounters,
    List<Common_ActivityAchiveTakenRecord> achiveTakenRecords, List<Common_ActivityBuyRecord> shopBuyRecords,
    List<Common_ActivityBuyRecord> commonShopBuyRecords, int time2ClearShopRecordMs, int time2ClearCommShopRecordMs);
[Record] partial class Common_ActivityAchiveCounter(long achieveId, long curCounter);
[Record] partial class Common_ActivityAchiveTakenRecord(long achieveId, List<short> takenSteps);
[Record] partial class Common_ActivityBuyRecord(long shopItemId, int buyNum);
[Record] partial class Common_AbountExipredItem(long activityId, long timeToExpiredMs, Common_ItemInfo itemInfo);
