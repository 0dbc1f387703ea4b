namespace Protocol;

[Message(8, 1)] partial class GC2GS_008_001_ReqUpConsortLevel(long consortId, long curLevel);
[Message(8, 1)] partial class GS2GC_008_001_RetUpConsortLevel(int errCode);
[Message(8, 2)] partial class GC2GS_008_002_ReqUpConsortPos(long consortId, long curPos);
[Message(8, 2)] partial class GS2GC_008_002_RetUpConsortPos(int errCode);
[Message(8, 4)] partial class GC2GS_008_004_ReqCallRandom;
[Message(8, 4)] partial class GS2GC_008_004_RetCallRandom(
    int errCode, long consortId, long addExp, Common_ChildBirth childBirth, Common_EventMiracle eventMiracle, long extraExp);
[Message(8, 5)] partial class GC2GS_008_005_ReqCallAkey;
[Message(8, 5)] partial class GS2GC_008_005_RetCallAkey(
    int errCode, List<GS2GC_CallConsortRet> consortRet, List<Common_ChildBirth> childBirthList);
[Message(8, 6)] partial class GC2GS_008_006_ReqInvite(long consortId, long costCrystal);
[Message(8, 6)] partial class GS2GC_008_006_RetInvite(
    int errCode, long consortId, long addIntimacy, long addExp, List<Common_ItemInfo> itemList, Common_ChildBirth childBirth);
[Message(8, 7)] partial class GC2GS_008_007_ReqSetCallName(long consortId, string callName);
[Message(8, 7)] partial class GS2GC_008_007_RetSetCallName(int errCode);
[Message(8, 8)] partial class GC2GS_008_008_ReqSetLove(long consortId);
[Message(8, 8)] partial class GS2GC_008_008_RetSetLove(int errCode);
[Message(8, 9)] partial class GC2GS_008_009_ReqUpSkillLevel(long consortId, long skillId);
[Message(8, 9)] partial class GS2GC_008_009_RetUpSkillLevel(int errCode, int curLevel);
[Message(8, 10)] partial class GS2GC_008_010_RetBirth(long consortId, Common_ChildBirth childBirth);
[Message(8, 11)] partial class GS2GC_008_011_RetAddIntimacy(long consortId, long addIntimacy);
[Message(8, 50)] partial class GS2GC_008_050_OnConsortChg(Common_ConsortInfo consort, bool isSilence);
[Message(8, 52)] partial class GS2GC_008_052_OnConsortAdd(Common_ConsortInfo consort);
[Message(8, 53)] partial class GS2GC_008_053_OnConsortGreetCountChg(long consortId, int greetCount);
[Message(8, 54)] partial class GS2GC_008_054_OnConsortRewardCountChg(long consortId, int rewardCount);
[Message(8, 55)] partial class GS2GC_008_055_OnConsortInviteCountChg(long consortId, int inviteCount);
[Message(8, 56)] partial class GS2GC_008_056_OnConsortDlgEnd(long consortId, long addExp);
[Message(8, 57)] partial class GS2GC_008_057_OnConsortCallNameChg(long consortId, string callName);
[Message(8, 58)] partial class GS2GC_008_058_OnConsortIsLoveChg(long consortId, long loveTimeMs);
[Message(8, 60)] partial class GS2GC_008_060_OnConsortInvite(
    long consortId, long addIntimacy, long addExp, List<Common_ItemInfo> itemList, Common_ChildBirth childBirth);
[Message(8, 61)] partial class GS2GC_008_061_OnConsortSkillChg(long consortId, Common_consortSkill skillInfo);
[Message(8, 62)] partial class GS2GC_008_062_OnConsortLikingChged(long consortId, int liking);
[Message(8, 63)] partial class GS2GC_008_063_OnConsortVeryLikingCountChg(long consortId, int count);

[Record] partial class Common_ChildBirth(long id, long talentId);
[Record] partial class GS2GC_CallConsortRet(long consortId, long addExp, Common_EventMiracle eventMiracle, long extraExp);
[Record] partial class Common_ConsortInfo(
    long consortId, long curPosId, long consortExp, long consortLevel, long intimacy, int sonCount, long gainTimeMs, int greetCount,
    int rewardCount, int inviteCount, string callName, long lovingTimeMs, List<Common_consortSkill> skillList, long experience,
    bool isConfer, long chm, int veryLikeItemCount);
[Record] partial class Common_consortSkill(long skillId, int level);
