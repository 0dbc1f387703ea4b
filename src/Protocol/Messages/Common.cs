namespace Protocol;

[Message(3, 1)] partial class GC2GS_003_001_ReqDealRemoteEffect(long clientSerialize, long refId);
[Message(3, 1)] partial class GS2GC_003_001_RetDealRemoteEffect(int errCode, long clientSerialize, long refId);
[Message(3, 2)] partial class GC2GS_003_002_ReqPlayerRankList(int rankId, int curPage, int pageSize);
[Message(3, 2)] partial class GS2GC_003_002_RetPlayerRankList(
    int rankId, int curPage, int totalPage, int myRank, long myScore, List<Common_PlayerRankItem> itemList);
[Message(3, 3)] partial class GC2GS_003_003_ReqTakeRankReward(int rankId);
[Message(3, 3)] partial class GS2GC_003_003_RetTakeRankReward(
    int errCode, int rankId, List<Common_ItemInfo> itemList, int myRank, long gainTimeMs);
[Message(3, 4)] partial class GC2GS_003_004_ReqRankInfo(int randId);
[Message(3, 4)] partial class GS2GC_003_004_RetRankInfo(int rankId, int myRank, long score, bool hasReward, string myGuildName);
[Message(3, 5)] partial class GC2GS_003_005_ReqGuildRankList(int rankId, int curPage, int pageSize);
[Message(3, 5)] partial class GS2GC_003_005_RetGuildRankList(
    int rankId, int curPage, int totalPage, int myRank, long myScore, List<Common_GuildRankItem> itemList, string myGuildName);
[Message(3, 6)] partial class GC2GS_003_006_ReqOtherPlayerInfo(long targetCid, int serverId);
[Message(3, 6)] partial class GS2GC_003_006_RetOtherPlayerInfo(Common_OtherPlayerInfo targetPlayerInfo);
[Message(3, 7)] partial class GC2GS_003_007_ReqGuildRankMemberList(int rankId, long guildId);
[Message(3, 7)] partial class GS2GC_003_007_RetGuildRankMemberList(
    int rankId, long guildId, string guildName, long guidScore, long flag, List<Common_GuildRankMember> itemList);
[Message(3, 8)] partial class GC2GS_003_008_ReqSelfServerGeneralRankList(ERankID rankId, int curPage, int pageSize);
[Message(3, 8)] partial class GS2GC_003_008_RetSelfServerGeneralRankList(
    ERankID rankId, int curPage, int totalPage, int myRank, long myScore, List<Common_GeneralSelfServerRankItem> rankItemList);
[Message(3, 9)] partial class GC2GS_003_009_ReqRankingWorship(ERankID rankId);
[Message(3, 9)] partial class GS2GC_003_009_RetRankingWorship(
    int errCode, ERankID rankId, long addCrystalNum, string tipStr, long charIndex, string playerName, string face,
    Common_EventMiracle eventMiracle, long fashionId);
[Message(3, 10)] partial class GC2GS_003_010_ReqTop1NpRankPlayerInfo;
[Message(3, 10)] partial class GS2GC_003_010_RetTop1NpRankPlayerInfo(
    Common_TOP1NpRankPlayerInfo selfInfo, Common_TOP1NpRankPlayerInfo crossInfo);
[Message(3, 11)] partial class GC2GS_003_011_ReqCrossPlayerRankList(ERankID rankId);
[Message(3, 11)] partial class GS2GC_003_011_RetCrossPlayerRankList(
    ERankID rankId, List<Common_CrossPlayerRankItem> itemList, int myRank, long myScore);
[Message(3, 12)] partial class GC2GS_003_012_ReqCrossGuildRankList;
[Message(3, 12)] partial class GS2GC_003_012_RetCrossGuildRankList(
    ERankID rankId, List<Common_CrossGuildRankItem> itemList, int myRank, long myScore);
[Message(3, 13)] partial class GC2GS_003_013_ReqSimpleRankInfo(int randId);
[Message(3, 13)] partial class GS2GC_003_013_RetSimpleRankInfo(int rankId, int myRank, long score, bool hasReward);
[Message(3, 14)] partial class GC2GS_003_014_ReqPlayerBaseInfoList(List<long> cidList);
[Message(3, 14)] partial class GS2GC_003_014_RetPlayerBaseInfoList(List<Common_PlayerBaseInfo> playerList);
[Message(3, 34)] partial class GC2GS_003_034_ReqTakeVersionUpReward;
[Message(3, 34)] partial class GS2GC_003_034_RetTakeVersionUpReward(int err);
[Message(3, 35)] partial class GC2GS_003_035_ReqQueryClientVersion;
[Message(3, 35)] partial class GS2GC_003_035_RetQueryClientVersion(int err, long version);
[Message(3, 36)] partial class GC2GS_003_036_ReqPatchTableList;
[Message(3, 36)] partial class GS2GC_003_036_RetPatchTableList(List<Common_RefPatchTable> tableList);
[Message(3, 50)] partial class GS2GC_003_050_OnGainItemList(
    int eventId, List<Common_ItemInfo> itemList, List<Common_ItemInfoOfObj> objItemList, long eventSubId, long gainTimeMs);
[Message(3, 51)] partial class GS2GC_003_051_OnUsParamChged(Common_UsParam usParam);
[Message(3, 52)] partial class GS2GC_003_052_OnConsumeCheckFaild(int errCode, List<Common_ItemInfo> needItemList);
[Message(3, 53)] partial class GS2GC_003_053_onCloseAccount(long endLeftTimeMs);
[Message(3, 54)] partial class GS2GC_003_054_OnHorseLampVersionChg(string horseLampVersion);
[Message(3, 55)] partial class GS2GC_003_055_OnNotityProtoClosed(int mainId, int subId);
[Message(3, 56)] partial class GS2GC_003_056_OnSwitchChg(int typeId);
[Message(3, 57)] partial class GS2GC_003_057_OnPatchTableListChged(List<Common_RefPatchTable> tableList);
[Message(3, 58)] partial class GS2GC_003_058_OnGainItemListShow(
    EGetItemShowStyle showStyle, List<Common_ItemInfo> itemList, List<Common_ItemInfoOfObj> objItemList, long gainTimeMs);
[Message(3, 59)] partial class GS2GC_003_059_OnRefdataVersionChg(string refdataVersion);

[Record] partial class Common_PlayerRankItem(int rank, long cid, long score, string playerName, byte[]? exData, long gearId, int gearLvl);
[Record] partial class Common_GuildRankItem(int rank, long guildId, long score, long guildIcon, string guildName);
[Record] partial class Common_OtherPlayerInfo(
    long cid, int lvl, int vipLvl, string name, string allianceName, long allianceId, long intimacy, long nationPower, long strSum,
    long intSum, long polSum, long chmSum, long actorId, string faceJson, long iconId, long iconBgkId, long tribePopulation, long chapterId,
    long chapterPointId, long gearId, string gearList, long fashionId, int offlineTime, long settingFlags, int usTypeId,
    Common_CachedGearList gearListData, Common_CachedFashionItem fashionInfo, long privateSetting, int heroSum, int consortSum,
    int gearLevel, Common_CachedIconItem iconInfo, Common_CachedIconBgkItem iconBgkInfo, long feats);
[Record] partial class Common_CachedGearList(List<Common_CachedGearItem> gearList);
[Record] partial class Common_CachedGearItem(long gearId, long gainTimeMs, long expireTimeMs, int level);
[Record] partial class Common_CachedFashionItem(long fasionId, long gainTimeMs, long expireTimeMs);
[Record] partial class Common_CachedIconItem(long iconId, long gainTimeMs, long expireTimeMs);
[Record] partial class Common_CachedIconBgkItem(long iconBgkId, long gainTimeMs, long expireTimeMs);
[Record] partial class Common_GuildRankMember(
    long cid, long score, string playerName, int positon, long updateMs, long gearId, int gearLvl);
[Record] partial class Common_GeneralSelfServerRankItem(
    int rank, int level, long cid, long score, string gearList, string playerName, int vipLevel);
[Record] partial class Common_TOP1NpRankPlayerInfo(string playerName, long nationPower, long charIndex, int level);
[Record] partial class Common_CrossPlayerRankItem(
    int rank, long cid, string playerName, int vipLevel, long score, int serverId, string serverName, string gearList, long charIndex,
    int level);
[Record] partial class Common_CrossGuildRankItem(
    int rank, long guildId, string guildName, int level, long guildFlag, long score, long leaderCid, long leaderCharIndex,
    string leaderName, int serverId, string serverName);
[Record] partial class Common_PlayerBaseInfo(long cid, int level, string name, long icon, long iconBak, int vipLvl);
[Record] partial class Common_RefPatchTable(string tableName, string version);
[Record] partial class Common_UsParam(EUsParam eParam, long value);
