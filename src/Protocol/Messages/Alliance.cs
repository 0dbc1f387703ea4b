namespace Protocol;

[Message(23, 1)] partial class GC2GS_023_001_ReqCreateAlliance(
    string allianceName, string faceBook, long allianceFlagId, string allianceDeclarer, string allianceAnnounce,
    [Secret] string alliancePassword, bool allowRandomJoin);
[Message(23, 1)] partial class GS2GC_023_001_RetCreateAlliance(int errCode, [Secret] string password);
[Message(23, 2)] partial class GC2GS_023_002_ReqJoinAlliance(long allianceId);
[Message(23, 2)] partial class GS2GC_023_002_RetJoinAlliance(int errCode);
[Message(23, 3)] partial class GC2GS_023_003_ReqRandomJoinAlliance;
[Message(23, 3)] partial class GS2GC_023_003_RetRandomJoinAlliance(int errCode);
[Message(23, 4)] partial class GC2GS_023_004_ReqFindAlliance(long allianceId, int serverId);
[Message(23, 4)] partial class GS2GC_023_004_RetFindAlliance(int errCode, Common_AllianceRankInfo allianceInfo);
[Message(23, 5)] partial class GC2GS_023_005_ReqFindAllianceRankInfoList(List<long> allianceId);
[Message(23, 5)] partial class GS2GC_023_005_RetFindAllianceRankInfoList(int errCode, List<Common_AllianceRankInfo> allianceRankList);
[Message(23, 7)] partial class GC2GS_023_007_ReqTransferAlliance(long targetCid, [Secret] string password);
[Message(23, 7)] partial class GS2GC_023_007_RetTransferAlliance(int errCode);
[Message(23, 8)] partial class GC2GS_023_008_ReqDissolveAlliance(long allianceId, [Secret] string password);
[Message(23, 8)] partial class GS2GC_023_008_RetDissolveAlliance(int errCode, string allianceName);
[Message(23, 9)] partial class GC2GS_023_009_ReqSetAllianceMsg(string faceBook, string allianceDeclarer, string allianceAnnounce);
[Message(23, 9)] partial class GS2GC_023_009_RetSetAllianceMsg(int errCode);
[Message(23, 10)] partial class GC2GS_023_010_ReqQuitAlliance;
[Message(23, 10)] partial class GS2GC_023_010_RetQuitAlliance(int errCode);
[Message(23, 11)] partial class GC2GS_023_011_ReqPassApply(long applyId);
[Message(23, 11)] partial class GS2GC_023_011_RetPassApply(int errCode, string applyerName);
[Message(23, 12)] partial class GC2GS_023_012_ReqRefuseApply(long applyId);
[Message(23, 12)] partial class GS2GC_023_012_RetRefuseApply(int errCode, string applyerName);
[Message(23, 13)] partial class GC2GS_023_013_ReqAKeyRefuseApply;
[Message(23, 13)] partial class GS2GC_023_013_RetAKeyIgnoreApply(int errCode);
[Message(23, 14)] partial class GC2GS_023_014_ReqKickMember(long playerCId);
[Message(23, 14)] partial class GS2GC_023_014_RetKickMember(int errCode, string memberName);
[Message(23, 15)] partial class GC2GS_023_015_ReqAppointPosition(long playerId, long positionId);
[Message(23, 15)] partial class GS2GC_023_015_RetAppointPosition(int errCode, long positionId);
[Message(23, 16)] partial class GC2GS_023_016_ReqAllianceRankBaseList;
[Message(23, 16)] partial class GS2GC_023_016_RetAllianceRankBaseList(int errCode, List<Common_AllianceRankBaseInfo> allianceRankBaseList);
[Message(23, 17)] partial class GC2GS_023_017_ReqSetJoinWay(long id, bool allowFreeJoin);
[Message(23, 17)] partial class GS2GC_023_017_RetSetJoinWay(int errCode);
[Message(23, 18)] partial class GC2GS_023_018_ReqSetAllianceName(long id, string newName);
[Message(23, 18)] partial class GS2GC_023_018_RetSetAllianceName(int errCode);
[Message(23, 19)] partial class GC2GS_023_019_ReqSetAlliancePassword(
    long id, [Secret] string originalPassword, [Secret] string newPassword);
[Message(23, 19)] partial class GS2GC_023_019_RetSetAlliancePassword(int errCode);
[Message(23, 20)] partial class GC2GS_023_020_ReqSetAllianceFlag(long id, long flagId);
[Message(23, 20)] partial class GS2GC_023_020_RetSetAllianceFlag(int errCode);
[Message(23, 21)] partial class GC2GS_023_021_ReqAllRemindMsg;
[Message(23, 21)] partial class GS2GC_023_021_RetAllRemindMsg(
    int errCode, Common_AllianceRemindPassedMsg passedMsg, Common_AllianceRemindDissolveMsg dissolveMsg,
    Common_AllianceRemindByKickedMsg byKickedMsg, Common_AllianceRemindTransferMsg transferMsg,
    Common_AllianceRemindUpLevelMsg allianceUpLevelMsg, Common_AllianceRemindPositionMsg positionUpdateMsg,
    Common_AllianceRemindRefusedMsg refusedMsg, Common_AllianceAnnounceMsg announceMsg, Common_AlliancePasswordMsg passwordMsg,
    Common_AllianceRemindFlameUpLevelMsg flameMsg, Common_AllianceRemindLastWeekFlameUpLevelMsg lastWeekFlameMsg);
[Message(23, 22)] partial class GC2GS_023_022_ReqSetNewAlliancePassword(long id, [Secret] string newPassword, long msgId);
[Message(23, 22)] partial class GS2GC_023_022_RetSetNewAlliancePassword(int errCode);
[Message(23, 23)] partial class GC2GS_023_023_ReqSetReadRemindMsg(long id);
[Message(23, 23)] partial class GS2GC_023_023_RetSetReadRemindMsg(int errCode);
[Message(23, 26)] partial class GC2GS_023_026_ReqDevoteOblation(EAllianceOblationItemType itemType);
[Message(23, 26)] partial class GS2GC_023_026_RetDevoteOblation(int errCode, List<Common_ItemInfo> resAddInfoList);
[Message(23, 27)] partial class GC2GS_023_027_ReqTodayLevyProfit;
[Message(23, 27)] partial class GS2GC_023_027_RetTodyLevyProfit(int errCode, long goldCount, long foodCount, long soldierCount);
[Message(23, 28)] partial class GC2GS_023_028_ReqDrawFeteReward;
[Message(23, 28)] partial class GS2GC_023_028_RetDrawFeteReward(int errCode);
[Message(23, 32)] partial class GC2GS_023_032_ReqDrawReward(long id);
[Message(23, 32)] partial class GS2GC_023_032_RetDrawReward(int errCode);
[Message(23, 35)] partial class GC2GS_023_035_ReqSendMemberMsg(long id, string msg);
[Message(23, 35)] partial class GS2GC_023_035_RetSendMemberMsg(int errCode);
[Message(23, 50)] partial class GS2GC_023_050_OnUpdateAllianceInfo(Common_AllianceInfo allianceInfo);
[Message(23, 51)] partial class GS2GC_023_051_OnJoinAlliance(
    long LeftDevoteTimeMS, long LeftDrawRewardTimeMS, long LeftDrawFeteRewardTimeMs, Common_AllianceInfo allianceInfo,
    List<Common_AllianceApplyInfo> ApplyerList, List<Common_AllianceMember> memberList, List<long> drawIdList,
    List<long> allianceApplyIdList, int sendMsgLeftCount, long sendMsgLeftMs);
[Message(23, 52)] partial class GS2GC_023_052_OnAddAllianceApply(Common_AllianceApplyInfo allianceApplyInfo);
[Message(23, 53)] partial class GS2GC_023_053_OnRemoveAllianceApply(List<long> applyIdList);
[Message(23, 54)] partial class GS2GC_023_054_OnAddMember(Common_AllianceMember newMember);
[Message(23, 55)] partial class GS2GC_023_055_OnRemoveMember(long memberId);
[Message(23, 56)] partial class GS2GC_023_056_OnRefreshMember(Common_AllianceMember memberInfo);
[Message(23, 57)] partial class GS2GC_023_057_OnAddAllianceApplyId(long Id);
[Message(23, 58)] partial class GS2GC_023_058_OnRemoveAllianceApplyIdList(List<long> idList);
[Message(23, 59)] partial class GS2GC_023_059_OnRemoveAlliance(long id, long leftJoinTimeMs);
[Message(23, 60)] partial class GS2GC_023_060_OnUpdateAllianceVitality(long vitality);
[Message(23, 65)] partial class GS2GC_023_065_OnRemindByKickedMsg(Common_AllianceRemindByKickedMsg byKickedMsg);
[Message(23, 66)] partial class GS2GC_023_066_OnRemindDissolvedMsg(Common_AllianceRemindDissolveMsg DissolveMsg);
[Message(23, 67)] partial class GS2GC_023_067_OnUpdatePosition(EAlliancePositionUpdateType updateType, long positionId);
[Message(23, 70)] partial class GS2GC_023_070_OnUpdateDevoteLeftTime(long leftDevoteTimeMS);
[Message(23, 71)] partial class GS2GC_023_071_OnUpdateAllianceTask(Common_AllianceTaskValueInfo taskInfo);
[Message(23, 72)] partial class GS2GC_023_072_OnUpdateAllianceRewardList(List<long> idList, long leftRefreshTimeMs);
[Message(23, 73)] partial class GS2GC_023_073_OnUpdateDrawFeteRewardLeftTime(long leftTimeMs);
[Message(23, 75)] partial class GS2GC_023_075_OnUpdateSendMemberMsg(int leftCount, long leftMs);
[Message(23, 76)] partial class GS2GC_023_076_OnUpdateExploreLastOpenTimeMs(long lastExploreOpenTimeMs);
[Message(23, 77)] partial class GS2GC_023_077_OnPushAllianceJoinMsg(Common_AllianceRemindPassedMsg passedMsg);

[Record] partial class Common_AllianceRankInfo(
    long allianceId, string allianceName, string allianceDeclarer, string allianceLeaderName, long alliancePower, long allianceLevel,
    long allianceFlagId, int allianceMemberCount, string facebook, long flameLevel);
[Record] partial class Common_AllianceRankBaseInfo(long allianceId, int allianceMemberCount, long allianceFlagId);
[Record] partial class Common_AllianceRemindPassedMsg(long msgId, string allianceName, long allianceFlagId);
[Record] partial class Common_AllianceRemindDissolveMsg(long msgId, string allianceName);
[Record] partial class Common_AllianceRemindByKickedMsg(long msgId, string allianceLeaderName);
[Record] partial class Common_AllianceRemindTransferMsg(long msgId, string transferName, string byTransferName);
[Record] partial class Common_AllianceRemindUpLevelMsg(long msgId, long allianceLevel, long allianceFlagId);
[Record] partial class Common_AllianceRemindPositionMsg(long msgId, long positionId, EAlliancePositionUpdateType positionUpdateType);
[Record] partial class Common_AllianceRemindRefusedMsg(long msgId, string allianceName);
[Record] partial class Common_AllianceAnnounceMsg(long msgId, string allianceAnnounce);
[Record] partial class Common_AlliancePasswordMsg(long msgId);
[Record] partial class Common_AllianceRemindFlameUpLevelMsg(long msgId, long flameLevel);
[Record] partial class Common_AllianceRemindLastWeekFlameUpLevelMsg(long msgId, long flameLevel);
[Record] partial class Common_AllianceInfo(
    long allianceId, string allianceName, string allianceFaceBook, string allianceLeaderName, string allianceDeclarer,
    string allianceAnnounce, long allianceLevel, long allianceExp, long alliancePower, long allianceWealth, long allianceCreateTimeMS,
    long allianceFlagId, bool allowFreeJoin, int allianceMemberCount, int arrowCount, int silkCount, int grainCount,
    long allianceLastWeekFlameHotDegree, long allianceCurrentWeekFlameHotDegree, List<Common_AllianceTaskValueInfo> completeList,
    long allianceVitality, long modifyMsgRestCount, long modifyMsgLeftTimeMs, long transferLeftTimeMs);
[Record] partial class Common_AllianceTaskValueInfo(EAllianceBlessType completeType, long completeCount, long allianceTaskLevel);
[Record] partial class Common_AllianceApplyInfo(
    long applyId, string applyerName, long applyerNationPower, long applyerIconId, long applyerLeftTimeMS, long applyerLevel,
    long applyerVip, long applyTimeMS);
[Record] partial class Common_AllianceMember(
    long memberId, string memberName, long memberNationPower, long memberIconId, long memberPositionId, long memberLeftTimeMS,
    long memberDevote, long memberLevel, long memberVip, long memberJoinTimeMS, bool hasDevote,
    List<Common_AllianceMemberCompleteInfo> completeList);
[Record] partial class Common_AllianceMemberCompleteInfo(EAllianceBlessType completeType, long completeCount);
[Record] partial class Common_AllianceItem(string descParams, long count);
