namespace Protocol;

[Message(32, 1)] partial class GC2GS_032_001_ReqRushRankActivityInfo;
[Message(32, 1)] partial class GS2GC_032_001_RetRushRankActivityInfo(List<Common_RushRankActivityInfo> activityList);
[Message(32, 50)] partial class GS2GC_032_050_OnAddNewRushRankActivity(Common_RushRankActivityInfo activity);

[Record] partial class Common_RushRankActivityInfo(
    long activityId, long timeToStartMs, long timeToEndMs, long timeToFinishMs, int myRank, long myScore, bool hasReward, bool isHide,
    List<Common_RushTopPlayerInfo> topPlayer);
[Record] partial class Common_RushTopPlayerInfo(
    long cid, string playerName, long fashionId, long charId, long score, long gearId, long gearLvl, string alianceName);
