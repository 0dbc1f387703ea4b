namespace Protocol;

// What servers tell each other. The client only knows the form.

[Record] partial class SYS_ServerListItem(
    int serverId, string serverName, int usTypeId, EServerOnlineState onlineState, EServerShowState showState);
[Record] partial class PHP_SYS_ServerListItem(string serverTag, List<SYS_ServerListItem> serverList);
[Record] partial class Ret_SYS_ServerListItem(int code, string msg, string time, PHP_SYS_ServerListItem data);
[Record] partial class SYS_PlatParam(EPlatParamType key, string value);
[Record] partial class SYS_PlatInfo(int areaId, List<SYS_PlatParam> platParams);
[Record] partial class Ret_SYS_PlatInfo(int code, string msg, string time, SYS_PlatInfo data);
[Record] partial class SYS_AccountBindInfo(long accountId, long cid);
[Record] partial class SYS_ServerOnlineChg(EServerType serverType, int typeId, bool isOnline);
[Record] partial class SYS_TypeIdOnlineChg(int typeId, bool isOnline);
[Record] partial class SYS_SingleOnlineChg(bool isOnline);
[Record] partial class PHP_SYS_CidItem1(long id, long cid, long value);
[Record] partial class PHP_SYS_WhiteItem(bool isAdd, string uid);
[Record] partial class Common_RSInfo(int serverTypeId, int areaTagIdx, bool isCommonArea);
[Record] partial class Common_UsServerCharInfo(int usSererId, string serverName, bool isOnline, long cid, string playerName);
[Record] partial class Common_UserLoginInfo(long pid, string jsonExtends);
[Record] partial class HS2US_PHPCommand(List<int> usTypeIdList, List<long> cidList, string command);
[Record] partial class HS2US_PHPExchangeCode(long cid, long mailRefId, [Secret] string exchangeCode, Common_ItemList itemList);
[Record] partial class Common_ItemList(List<Common_ItemInfo> itemList);
[Record] partial class HS2US_PHPMail(
    long id, int serverTypeId, bool isServerMail, List<long> cidList, PHP2HS_Mail phpMail, long sendTimeMs, long expiredTimeMs);
[Record] partial class PHP2HS_Mail(
    long phpMailId, string sendTime, string expiredTime, int defaultLang, List<PHP2HS_MailText> mailText, List<Common_ItemInfo> itemList,
    long passedTimeMs);
[Record] partial class PHP2HS_MailText(int lang, string title, string content);
[Record] partial class HS2US_PHPOrder(
    long dbid, long cid, string order, long goodId, long ms, string sdkOrderId, long receivedMs, float sdkAmount, string sdkCurrency);
[Record] partial class PHP2HS_MailInfo(List<int> typeIdList, List<long> cidList, PHP2HS_Mail phpMail);
[Record] partial class PHP2HS_HorseLamp(List<int> usTypeIdList, string version);
[Record] partial class Common_consortSkillList(List<Common_consortSkill> skillList);
[Record] partial class PTBGS2GC_RechargedLimitGood(long goodId, int rechargedNum, int limitNum, int restRemainSec);
[Record] partial class Common_OfflineConsumeItemEvent(int itemtype, long subId, long consumeCount);
[Record] partial class Common_IntegerValueList(List<int> valueList);
[Record] partial class Common_LongValueList(List<long> valueList);
[Record] partial class Common_AttrItem(int attrIdx, long value);
[Record] partial class Common_IconBgk(long iconBgk, int leftTimeS);
[Record] partial class Common_GrowthFund(long fundId, bool freeHasDraw, bool payHasDraw);
[Record] partial class Common_CommShopItemList(List<Common_CommShopItem> itemList);
[Record] partial class Common_EquipInfo(int equipType, long exp, int strengthLevel, int qualityType);
[Record] partial class Common_EquipInfoList(List<Common_EquipInfo> equipList);
[Record] partial class Common_CeremonyMiracleInfo(long miracleId, int chanceCount);
[Record] partial class Common_CeremonyMiracleInfoList(List<Common_CeremonyMiracleInfo> miracleList);
[Record] partial class Common_RankReward(
    int rankBegin, int rankEnd, List<Common_ItemInfo> itemListNormal, List<Common_ItemInfo> itemListLeader);
[Record] partial class Common_RankRewardList(List<Common_RankReward> rewardList);
[Record] partial class Common_GeneralPlayerRankItem(int rank, long cid, long score, string playerName);
[Record] partial class Common_DialogueRespondItemInfo(Common_DialogueItemInfo itemInfo, int profit);
[Record] partial class Common_DialogueRespondItemList(List<Common_DialogueRespondItemInfo> itemList);
[Record] partial class Common_AdultAllianceList(List<Common_AdultAllianceInfo> alliances);
[Record] partial class Common_AdultReqMarriageInfo(long adultId, long targetAdultId, int allianceStatus, long birthTime);
[Record] partial class Common_AllianceByAttacked(
    long teamId, long byAttackedCount, long remainBloodPer, long remainProfitPer, long remainAllianceExp, long remainMemberDevote);
[Record] partial class Common_AllianceByRemoved(long allianceId, long byKickedTimeMs);
[Record] partial class Common_AllianceCompleteInfo(int completeType, long completeCount);
[Record] partial class Common_AllianceCompleteList(List<Common_AllianceCompleteInfo> list);
[Record] partial class Common_AllianceMemberCompleteList(List<Common_AllianceMemberCompleteInfo> list);
[Record] partial class Common_AllianceHeroList(List<Common_AllianceDispatchHero> heroList);
[Record] partial class Common_AllianceExploreMember(long cid, long power);
[Record] partial class Common_AllianceExploreMemberList(List<Common_AllianceExploreMember> memberList);
[Record] partial class Common_AllianceExplorePropertyAdd(int propertyType, long addPer);
[Record] partial class Common_ExploreEndReward(
    long allianceId, long exploreLevel, long rewardId, long exploreByAttackCount, long exploreRemainBlood, long exploreRemainDevote,
    long exploreLossProfiter);
[Record] partial class Common_DailyExplore(List<long> exploreLevelList, long allianceId);
[Record] partial class Common_DailyExploreList(List<Common_DailyExplore> exploreList);
[Record] partial class Common_DinnerOpenGameWaveList(List<Common_DinnerOpenGameWave> waveList);
[Record] partial class Common_DinnerOwnerInfoList(List<Common_DinnerOwnerInfo> ownerList);
[Record] partial class Common_ConsortActivityProfit(long consortId, long experience);
[Record] partial class Common_CyActivityConsortList(List<Common_CyActivityConsort> consortInfoList);
[Record] partial class Common_ActivityAchiveTakenRecordList(List<Common_ActivityAchiveTakenRecord> recordList);
[Record] partial class Common_DailyQuestsBoxList(List<long> boxIdList);
[Record] partial class Common_ManageQuestsCompleteList(List<Common_ManageQuestsCompleteInfo> completeList);
[Record] partial class Common_HuntingBoxDrawList(List<Common_HuntingBoxDrawInfo> boxdrawList);
[Record] partial class Common_HuntingRecord(int rankId, string cName, long petIcon, long huntingTimeMs);
[Record] partial class Common_ArenaSingleFightResult(bool isWin, List<Common_ArenaBattleHero> heroes, List<Common_ArenaBattleRound> rounds);
[Record] partial class Common_ChatBlock(long cid, int vipLvl, string name, long iconId, long iconBgkId, long nationPower);
[Record] partial class Common_FriendChatInfo(long fCid, int type, string content, int chatTime, int msgType, long id);
[Record] partial class Common_Report(int serverId, long cid, long targetCid, int reportType, string remark, string reportTime);
[Record] partial class Common_SessionConfig(int sendCdSecs, int lastMsgLimit);
[Record] partial class Common_User(bool crap, int endForbidTime);
[Record] partial class Common_MonitorBasicInfo(int serverType, int serverTypeId, int serverStatus);
[Record] partial class Common_MonitorExtraGS(int gsLinkCount);
[Record] partial class Common_MonitorExtraUS(int usUserCount);
[Record] partial class Common_RefPatch(int usTypeId, List<Common_RefPatchTable> tableList, bool isOpen);
