namespace Protocol;

[Message(50, 1)] partial class GC2GS_050_001_ReqUnlockConsortYard;
[Message(50, 1)] partial class GS2GC_050_001_RetUnlockConsortYard(int errCode);
[Message(50, 2)] partial class GC2GS_050_002_ReqUpgradeConsortYard(int oriLevel);
[Message(50, 2)] partial class GS2GC_050_002_RetUpgradeConsortYard(int errCode);
[Message(50, 3)] partial class GC2GS_050_003_ReqBuildPlace(int placeId);
[Message(50, 3)] partial class GS2GC_050_003_RetBuildPlace(int errCode, int placeId);
[Message(50, 4)] partial class GC2GS_050_004_ReqStartConsortActivity(
    int placeId, List<long> consortIdList, Common_CyActivityOtherConsortConferReq otherConsortConfer);
[Message(50, 4)] partial class GS2GC_050_004_RetStartConsortActivity(int errCode);
[Message(50, 5)] partial class GC2GS_050_005_ReqConsortConfer(long consortId);
[Message(50, 5)] partial class GS2GC_050_005_RetConsortConfer(int errCode, long consortId);
[Message(50, 6)] partial class GC2GS_050_006_ReqConsortRevoke(long consortId);
[Message(50, 6)] partial class GS2GC_050_006_RetConsortRevoke(int errCode);
[Message(50, 7)] partial class GC2GS_050_007_ReqGainConferConsortProfitList;
[Message(50, 7)] partial class GS2GC_050_007_RetGainConferConsortProfitList(
    List<Common_ConferConsortActivityProfit> conferConsortProfitList);
[Message(50, 8)] partial class GC2GS_050_008_ReqOtherConferConsortList;
[Message(50, 8)] partial class GS2GC_050_008_RetOtherConferConsortList(List<Common_CyActivityOtherConsortConfer> conferConsortList);
[Message(50, 9)] partial class GC2GS_050_009_ReqGainActivityProfit(int placeId);
[Message(50, 9)] partial class GS2GC_050_009_RetGainActivityProfit(
    int errCode, Common_CyActivityProfit profit, Common_ConsortEventDialog dialogInfo);
[Message(50, 10)] partial class GC2GS_050_010_ReqEndActivity(int placeId, ECommonCostEnum costEnum, long consumeCrystal);
[Message(50, 10)] partial class GS2GC_050_010_RetEndActivity(
    int errCode, int placeId, bool isEnd, Common_CyActivityProfit profit, Common_ConsortEventDialog dialogInfo);
[Message(50, 11)] partial class GC2GS_050_011_ReqConferConsortActivity;
[Message(50, 11)] partial class GS2GC_050_011_RetConferConsortActivity(List<Common_ConferConsortActivity> list);
[Message(50, 12)] partial class GC2GS_050_012_ReqGainAllActivityProfit;
[Message(50, 12)] partial class GS2GC_050_012_RetGainAllActivityProfit(
    int errCode, List<Common_CyActivityProfit> profitList, List<Common_ConsortEventDialog> dialogInfoList);
[Message(50, 13)] partial class GC2GS_050_013_ReqRefreshConsortActivity(int placeId);
[Message(50, 13)] partial class GS2GC_050_013_RetRefreshConsortActivity(int errCode);
[Message(50, 15)] partial class GC2GS_050_015_ReqDrawDialogReward(long id, long respondId);
[Message(50, 15)] partial class GS2GC_050_015_RetDrawDialogReward(int errCode, List<Common_ItemInfoOfObj> itemList);
[Message(50, 50)] partial class GS2GC_050_050_OnConsortYardChg(int level);
[Message(50, 51)] partial class GS2GC_050_051_OnPlaceChg(Common_ConsortYardPlace place);
[Message(50, 52)] partial class GS2GC_050_052_OnConsortActivityProfitCountAdd(int consortActivityProfitCount);
[Message(50, 53)] partial class GS2GC_050_053_OnConferConsortActivity(Common_ConferConsortActivity info);
[Message(50, 54)] partial class GS2GC_050_054_OnGainThinkingEvent(Common_ConsortEventDialog dialogInfo);
[Message(50, 55)] partial class GS2GC_050_055_OnRemoveDialogId(long id);

[Record] partial class Common_CyActivityOtherConsortConferReq(long cid, long consortId);
[Record] partial class Common_ConferConsortActivityProfit(long consortId, int activityCount, long experienceSum);
[Record] partial class Common_CyActivityOtherConsortConfer(long cid, long consortId, long chm, EConsortConferStatus status, string cname);
[Record] partial class Common_CyActivityProfit(int activityId, List<Common_CyActivityConsortProfit> consortProfitList);
[Record] partial class Common_CyActivityConsortProfit(long consortId, long experience);
[Record] partial class Common_ConsortEventDialog(long id, long thingsId, long firstConsortId, long secondConsortId);
[Record] partial class Common_ConferConsortActivity(long consortId, long remainEndMs, string activityCname, int activityId);
[Record] partial class Common_ConsortYardPlace(
    int placeId, EConsortActivityStatus status, int activityId, List<Common_CyActivityConsort> consortInfoList,
    Common_CyActivityOtherConsortConfer otherConsortConfer, long remainMs);
[Record] partial class Common_CyActivityConsort(long consortId, long chm);
