namespace Protocol;

[Message(20, 1)] partial class GC2GS_020_001_ReqAllianceSucList;
[Message(20, 1)] partial class GS2GC_020_001_RetAllianceSucList(int errCode, List<Common_AdultAllianceInfo> allianceSucList);
[Message(20, 2)] partial class GC2GS_020_002_ReqAllianceFailList;
[Message(20, 2)] partial class GS2GC_020_002_RetAllianceFailList(int errCode, List<Common_AllianceFailInfo> allianceFailList);
[Message(20, 3)] partial class GC2GS_020_003_ReqFirstList;
[Message(20, 3)] partial class GS2GC_020_003_RetFirstList(
    int errCode, long singleId, Common_AdultAllianceInfo loveInfo, Common_AdultAllianceInfo marriedInfo, int rewardId);
[Message(20, 4)] partial class GC2GS_020_004_ReqAllianceList(EAdultAllianceStatus allianceStatus, List<long> idList);
[Message(20, 4)] partial class GS2GC_020_004_RetAllianceList(int errCode, List<Common_AdultAllianceInfo> adultAllianceList);
[Message(20, 5)] partial class GC2GS_020_005_ReqFullServerMarry(long adultId, EAdultMarriageCostEnum costItem, bool isShare);
[Message(20, 5)] partial class GS2GC_020_005_RetFullServerMarry(int errCode);
[Message(20, 6)] partial class GC2GS_020_006_ReqPlayerAssignMarry(
    long adultId, long targetCid, EAdultMarriageCostEnum costItem, bool isShare);
[Message(20, 6)] partial class GS2GC_020_006_RetPlayerAssignMarry(int errCode);
[Message(20, 7)] partial class GC2GS_020_007_ReqCancelAlliance(long adultId);
[Message(20, 7)] partial class GS2GC_020_007_RetCancelAlliance(int errCode);
[Message(20, 8)] partial class GC2GS_020_008_ReqSetAllianceWay(long adultId, EAdultLoveWayEnum allianceWay);
[Message(20, 8)] partial class GS2GC_020_008_RetSetAllianceWay(int errCode);
[Message(20, 9)] partial class GC2GS_020_009_ReqGetCancelAlliance(long adultId);
[Message(20, 9)] partial class GS2GC_020_009_RetGetCancelAlliance(int errCode, EAdultMarriageCostEnum costItem);
[Message(20, 10)] partial class GC2GS_020_010_ReqAgreePlayerAlliance(EAdultMarriageCostEnum costItem, long adultId, long objAdultId);
[Message(20, 10)] partial class GS2GC_020_010_RetAgreePlayerAlliance(int errCode, Common_AdultAllianceInfo adultAllianceInfo);
[Message(20, 11)] partial class GC2GS_020_011_ReqRefuseAlliance(long objAdultId);
[Message(20, 11)] partial class GS2GC_020_011_RetRefusAlliance(int errCode);
[Message(20, 12)] partial class GC2GS_020_012_ReqAKeyRefuseAlliance;
[Message(20, 12)] partial class GS2GC_020_012_RetAKeyRefusAlliance(int errCode);
[Message(20, 13)] partial class GC2GS_020_013_ReqRefreshAllianceList(long adultId);
[Message(20, 13)] partial class GS2GC_020_013_RetRefreshAllianceList(int errCode);
[Message(20, 14)] partial class GC2GS_020_014_ReqRemoveAllianceFailRequest;
[Message(20, 14)] partial class GS2GC_020_014_RetRemoveAllianceFailRequest(int errCode);
[Message(20, 15)] partial class GC2GS_020_015_ReqFullServerAllianceList(long adultId);
[Message(20, 15)] partial class GS2GC_020_015_RetFullServerAllianceList(int errCode);
[Message(20, 16)] partial class GC2GS_020_016_ReqLoveAssignMarry(long adultId, EAdultMarriageCostEnum costItem, bool isShare);
[Message(20, 16)] partial class GS2GC_020_016_RetPlayerAssignMarry(int errCode);
[Message(20, 17)] partial class GC2GS_020_017_ReqRemoveAllianceSuc(long adultId);
[Message(20, 17)] partial class GS2GC_020_017_RetRemoveAllianceSuc(int errCode);
[Message(20, 18)] partial class GC2GS_020_018_ReqRefuseLove(long adultId, long targetAdultId);
[Message(20, 18)] partial class GS2GC_020_018_RetRefusLove(int errCode);
[Message(20, 19)] partial class GC2GS_020_019_ReqGainVisitReward(long adultId);
[Message(20, 19)] partial class GS2GC_020_019_RetGainVisitReward(
    int errCode, long adultId, List<Common_ItemInfo> itemList, List<Common_ItemInfoOfObj> objItemList);
[Message(20, 20)] partial class GC2GS_020_020_ReqAgreeAlliance(EAdultMarriageCostEnum costItem, long adultId, long objAdultId);
[Message(20, 20)] partial class GS2GC_020_020_RetAgreeAlliance(int errCode, Common_AdultAllianceInfo adultAllianceInfo);
[Message(20, 21)] partial class GC2GS_020_021_ReqCancelServerAlliance(long adultId);
[Message(20, 21)] partial class GS2GC_020_021_RetCancelServerAlliance(int errCode);
[Message(20, 22)] partial class GC2GS_020_022_ReqAgreeServerAlliance(EAdultMarriageCostEnum costItem, long adultId, long objAdultId);
[Message(20, 22)] partial class GS2GC_020_022_RetAgreeServerAlliance(int errCode, Common_AdultAllianceInfo adultAllianceInfo);
[Message(20, 23)] partial class GC2GS_020_023_ReqEndServerAlliance(long adultId);
[Message(20, 23)] partial class GS2GC_020_023_RetEndServerAlliance(int errCode);
[Message(20, 24)] partial class GC2GS_020_024_ReqVisitReward;
[Message(20, 24)] partial class GS2GC_020_024_RetVisitReward(List<Common_VisitRewardInfo> rewardList);
[Message(20, 25)] partial class GC2GS_020_025_ReqEndPropose(long adultId);
[Message(20, 26)] partial class GC2GS_020_026_ReqEndToMePropose(long targetCid, long targetAdultId);
[Message(20, 27)] partial class GC2GS_020_027_ReqRefreshVisitReward;
[Message(20, 50)] partial class GS2GC_020_050_OnAdultInfo(Common_AdultInfo adultInfo);
[Message(20, 51)] partial class GS2GC_020_051_OnToMeReqInfo(Common_ToMeReqInfo toMeReqInfo);
[Message(20, 52)] partial class GS2GC_020_052_OnRemoveToMeReqInfo(long targetAdultId);
[Message(20, 55)] partial class GS2GC_020_055_OnRefreshServerAllianceList(long adultId, List<Common_AdultAllianceInfo> adultAllianceList);
[Message(20, 56)] partial class GS2GC_020_056_OnAdultMarried(Common_AdultAllianceInfo marriedInfo);
[Message(20, 57)] partial class GS2GC_020_057_OnUpdateLastAdultLoveTimeMs(long lastAdultLoveTimeMs);
[Message(20, 58)] partial class GS2GC_020_058_OnRefreshVisitReward(int visitRewardCount, long visitRewardRemainMs);

[Record] partial class Common_AdultAllianceInfo(
    long adultId, long targetAdultId, string targetCName, string targetAdultName, long targetAdultTitleId, long targetAdultImageId,
    long tagetAdultAattrTotal, long marryTime, List<Common_ItemInfo> rewardList, long targetCid, long targetIconId, long targetIconBgkId,
    long nationPower, int vipLvl, long allianceId, string allianceName);
[Record] partial class Common_AllianceFailInfo(
    long adultId, EAdultAllianceFailEnum failType, string targetAdultName, EAdultMarriageCostEnum costItemId);
[Record] partial class Common_VisitRewardInfo(long adultId, long targetAdultId, long targetImgId);
[Record] partial class Common_AdultInfo(
    long adultId, string adultName, long titleId, long imgId, long birthTimeMs, long totalAttr, long allianceWayCD, long allianceCD,
    EAdultProposeStatusEnum proposeStatus, long valityTime, EAdultLoveWayEnum loveType, EAdultAllianceStatus MarriageStatus, long consortId,
    bool isDispatch, long marryTime, Common_AllianceTargetPlayerInfo proposePlayerInfo, List<long> heroAttrs);
[Record] partial class Common_AllianceTargetPlayerInfo(long cid, string cname);
[Record] partial class Common_ToMeReqInfo(
    long adultId, long reqAdultId, long reqAdultAttrTotal, long reqAdultImageId, long reqAdultTitleId, string reqCName, string reqAdultName,
    long reqTime, long reqCid);
