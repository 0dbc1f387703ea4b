namespace Protocol;

[Message(30, 1)] partial class GC2GS_030_001_ReqStartExplore(long exploreLevel);
[Message(30, 1)] partial class GS2GC_030_001_RetStartExplore(int errCode);
[Message(30, 2)] partial class GC2GS_030_002_ReqJoinExplore(long exploreLevel, long heroId);
[Message(30, 2)] partial class GS2GC_030_002_RetJoinExplore(int errCode);
[Message(30, 3)] partial class GC2GS_030_003_ReqInviteJoinExploreTeam(int exploreLevel);
[Message(30, 3)] partial class GS2GC_030_003_RetInviteJoinExploreTeam(int errCode);
[Message(30, 6)] partial class GC2GS_030_006_ReqRefreshTargetTeam;
[Message(30, 6)] partial class GS2GC_030_006_RetRefreshTargetTeam(int errCode, List<Common_AllianceCanMarkTeam> canMarkTeamList);
[Message(30, 8)] partial class GC2GS_030_008_ReqAttackMsg;
[Message(30, 8)] partial class GS2GC_030_008_RetAttackMsg(int errCode, List<Common_AllianceAttackMsg> attackMsgList);
[Message(30, 9)] partial class GC2GS_030_009_ReqDefendMsg;
[Message(30, 9)] partial class GS2GC_030_009_RetDefendMsg(int errCode, List<Common_AllianceDefendMsg> defendMsgList);
[Message(30, 11)] partial class GC2GS_030_011_ReqExploreLog(long exploreLevel);
[Message(30, 11)] partial class GS2GC_030_011_RetExploreLog(int errCode, List<Common_AllianceExploreLog> exploreLogList);
[Message(30, 19)] partial class GC2GS_030_019_ReqExploreEventRewardMsg;
[Message(30, 19)] partial class GS2GC_030_019_RetExploreEventRewardMsg(
    int errCode, List<Common_AllianceExploreEventReward> exploreEventList);
[Message(30, 20)] partial class GC2GS_030_020_ReqExploreEndRewardMsg;
[Message(30, 20)] partial class GS2GC_030_020_RetExploreEndRewardMsg(int errCode, List<Common_AllianceExploreEndReward> exploreEndList);
[Message(30, 21)] partial class GC2GS_030_021_ReqExploreAttackRewardMsg;
[Message(30, 21)] partial class GS2GC_030_021_RetExploreAttackRewardMsg(int errCode, List<Common_AllianceAttackResult> attackList);
[Message(30, 23)] partial class GC2GS_030_023_ReqDrawMsgReward(List<long> msgIdList);
[Message(30, 23)] partial class GS2GC_030_023_RetDrawMsgReward(int errCode);
[Message(30, 25)] partial class GC2GS_030_025_ReqMarkTeam(long teamId);
[Message(30, 25)] partial class GS2GC_030_025_RetMarkTeam(int errCode);
[Message(30, 26)] partial class GC2GS_030_026_ReqDispatchToAttack(long targetTeamId, List<long> heroIdList);
[Message(30, 26)] partial class GS2GC_030_026_RetDispatchToAttack(int errCode, Common_AllianceAttackResult attackResult);
[Message(30, 27)] partial class GC2GS_030_027_ReqAddAttackCount(long count);
[Message(30, 27)] partial class GS2GC_030_027_RetAddAttackCount(int errCode);
[Message(30, 28)] partial class GC2GS_030_028_ReqMarkTeamList;
[Message(30, 28)] partial class GS2GC_030_028_RetMarkTeamList(int errCode, List<Common_AllianceMarkTeam> markTeamList);
[Message(30, 50)] partial class GS2GC_030_050_OnUpdateExploreMap(Common_AllianceExploreMapInfo exploreMapInfo);
[Message(30, 52)] partial class GS2GC_030_052_OnInitAllianceExplore(
    long freeAttackCount, long leftRefreshAttackCountTimeMs, List<Common_AllianceExploreMapInfo> exploreMapInfo,
    long clearAttackMsgLeftTimeMs, List<Common_AllianceAttackMsg> attackMsgList, Common_AllianceMarkTeam markTeam,
    List<Common_AllianceCanMarkTeam> targetTeamList, long lastExploreOpenTimeMs);
[Message(30, 55)] partial class GS2GC_030_055_OnUpdateTargetTeamList(List<Common_AllianceCanMarkTeam> targetTeamList);
[Message(30, 56)] partial class GS2GC_030_056_OnUpdateTargetTeam(Common_AllianceCanMarkTeam targetTeam);
[Message(30, 58)] partial class GS2GC_030_058_OnAddAttackMsg(long clearAttackMsgLeftTimeMs, Common_AllianceAttackMsg attackMsg);
[Message(30, 59)] partial class GS2GC_030_059_OnUpdateExploreMap(List<Common_AllianceExploreMapState> exploreMapInfoList);
[Message(30, 62)] partial class GS2GC_030_062_OnRefreshMapBackList(List<Common_AllianceExploreBackInfo> exploreBackList);
[Message(30, 64)] partial class GS2GC_030_064_OnRemoveMarkTeam;
[Message(30, 65)] partial class GS2GC_030_065_OnUpdateMarkTeam(Common_AllianceMarkTeam markTeam);
[Message(30, 66)] partial class GS2GC_030_066_OnUpdateAttackCount(int attackCount, long leftRefreshTimeMs);

[Record] partial class Common_AllianceCanMarkTeam(
    long teamId, bool isExpiry, long teamMemberCount, long teamPower, long exploreLevel, string allianceName, long byAttackedCount,
    long byMarkedCount, long backRemainTimeMs, long remainAllianceExp, long remainMemberDevote, long remainBloodPer);
[Record] partial class Common_AllianceAttackMsg(
    long attackTime, string cName, long iconId, long heroCount, string allianceName, string targetTeamName, string targetAllianceName,
    long targetExploreLevel, long hurtPer, long gainExp, long gainDevote);
[Record] partial class Common_AllianceDefendMsg(
    string targetName, long targetIconId, long targetHeroCount, string targetAllianceName, long attackedTime, long exploreLevel,
    long hurtPer, long loseExp, long loseDevote);
[Record] partial class Common_AllianceExploreLog(
    EAllianceExploreLogType exploreLogType, string MemberName, string exploreName, string heroName, string exploreBossName,
    string allianceName, long lossProfit, long eventTriggerTime, List<Common_ItemInfo> commonItemList);
[Record] partial class Common_AllianceExploreEventReward(long msgId, long exploreLevel, long eventId, List<Common_ItemInfo> rewardList);
[Record] partial class Common_AllianceExploreEndReward(
    long msgId, long exploreLevel, long lossProfitPer, EExploreFinishDegreeType exploreFinishType, List<Common_ItemInfo> rewardList);
[Record] partial class Common_AllianceAttackResult(
    long msgId, string targetAllianceName, long targetExploreLevel, long hurtPer, List<Common_ItemInfo> rewardList,
    List<Common_ItemInfo> extraRewardList);
[Record] partial class Common_AllianceMarkTeam(
    long teamId, long byAttackedCount, long byMarkedCount, string allianceName, long exploreLevel, long teamMemberCount,
    long teamRemainBloodPer, long teamPower, long leftBackTimeMs, long remainAllianceExp, long remainMemberDevote);
[Record] partial class Common_AllianceExploreMapInfo(
    long exploreLevel, EAllianceExploreState exploreState, long exploreContinueTimeMs, long backRemainTimeMs, long remainProfitPer,
    long remainBloodPer, long byMarkedCount, long byAttackedCount, long eventId, long eventIndex, long remainAllianceExp,
    long remainMemberDevote, List<Common_AllianceExploreTeam> exploreDispatchTeam, long nextEventLeftTimeMs, long teamPower,
    long backTotalTimeMs);
[Record] partial class Common_AllianceExploreTeam(
    long cid, long positionId, long vipLevel, bool isLeader, List<Common_AllianceDispatchHero> dispatchHeroList);
[Record] partial class Common_AllianceDispatchHero(long heroId, long power, long heroLevel);
[Record] partial class Common_AllianceExploreMapState(long exploreLevel, EAllianceExploreState exploreState);
[Record] partial class Common_AllianceExploreBackInfo(
    long exploreLevel, EAllianceExploreState exploreState, long remainProfitPer, long remainBloodPer, long leftBackTimeMs);
