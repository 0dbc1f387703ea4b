namespace Protocol;

[Message(22, 1)] partial class GC2GS_022_001_ReqEnterDinner(long cid);
[Message(22, 1)] partial class GS2GC_022_001_RetEnterDinner(int errCode, Common_DinnerInfo dinnerInfo);
[Message(22, 2)] partial class GS2GC_022_002_RetOpenPersonalDinner(int errCode, int gameRightTimes, int popularity, int dinnerCoin);
[Message(22, 3)] partial class GS2GC_022_003_RetOpenAllianceDinner(int errCode, int gameRightTimes, int popularity, int dinnerCoin);
[Message(22, 4)] partial class GC2GS_022_004_ReqApplyPlayerOnlineList;
[Message(22, 4)] partial class GS2GC_022_004_RetApplyPlayerOnlineList(int errCode, List<GS2GC_022_004_ApplyPlayerOnline> applyList);
[Message(22, 5)] partial class GC2GS_022_005_ReqApplyMarriageDinner(long targetCid, bool usShared, bool allianceShared);
[Message(22, 5)] partial class GS2GC_022_005_RetApplyMarriageDinner(int errCode, long targetCid);
[Message(22, 6)] partial class GC2GS_022_006_ReqDinnerJoinGameSettle(long dinnerId);
[Message(22, 6)] partial class GS2GC_022_006_RetDinnerJoinGameSettle(int errCode, Common_DinnerGameData gameData);
[Message(22, 7)] partial class GC2GS_022_007_ReqMarriageDinnerGame(long id, int rightTimes);
[Message(22, 7)] partial class GS2GC_022_007_RetDinnerPlay(int errCode, int rightTimes, int dinnerCoin, int popularity);
[Message(22, 8)] partial class GC2GS_022_008_ReqEndDinner(long id);
[Message(22, 8)] partial class GS2GC_022_008_RetEndDinner(int errCode);
[Message(22, 9)] partial class GC2GS_022_009_ReqAgreeMarriageDinner(long id, long applyCid);
[Message(22, 9)] partial class GS2GC_022_009_RetAgreeMarriageDinner(int errCode);
[Message(22, 10)] partial class GC2GS_022_010_ReqOpenRecordList;
[Message(22, 10)] partial class GS2GC_022_010_RetOpenRecordList(List<Common_DinnerSettleInfo> recordList);
[Message(22, 11)] partial class GC2GS_022_011_ReqJoinRecordList;
[Message(22, 11)] partial class GS2GC_022_011_RetJoinRecordList(List<Common_DinnerJoinRecord> recordList);
[Message(22, 12)] partial class GC2GS_022_012_ReqTroublePlayerRecordList;
[Message(22, 12)] partial class GS2GC_022_012_RetTroublePlayerRecordList(List<Common_DinnerRecordPlayerInfo> recordList);
[Message(22, 13)] partial class GC2GS_022_013_ReqRandDinnerList;
[Message(22, 13)] partial class GS2GC_022_013_RetRandDinnerList(List<Common_DinnerMessenger> dinnerList);
[Message(22, 14)] partial class GC2GS_022_014_ReqJoinDinner(long id, int joinId, int seatIdx);
[Message(22, 14)] partial class GS2GC_022_014_RetJoinDinner(
    int errCode, int joinId, int joinerDinnerCoin, List<Common_ItemInfo> itemList, Common_DinnerInfo dinnerInfo);
[Message(22, 15)] partial class GC2GS_022_015_ReqDinnerJoinMsg(List<long> idList);
[Message(22, 15)] partial class GS2GC_022_015_RetDinnerJoinMsg(List<Common_MsgDinnerJoin> msgList);
[Message(22, 16)] partial class GC2GS_022_016_ReqCancelDinnerApply(long id);
[Message(22, 16)] partial class GS2GC_022_016_RetCancelDinnerApply(int errCode, long id);
[Message(22, 17)] partial class GC2GS_022_017_ReqDinnerSettleInfo(long id);
[Message(22, 17)] partial class GS2GC_022_017_RetDinnerSettleInfo(int errCode, Common_DinnerSettleInfo settleInfo);
[Message(22, 18)] partial class GC2GS_022_018_ReqDinnerLuckyInfo(long id);
[Message(22, 18)] partial class GS2GC_022_018_RetDinnerLuckyInfo(int errCode, Common_DinnerLuckyInfo luckyInfo);
[Message(22, 19)] partial class GC2GS_022_019_ReqConfirmDinnerApplyEnd(long id);
[Message(22, 20)] partial class GC2GS_022_020_ReqRefuseDinnerApply(long id);
[Message(22, 20)] partial class GS2GC_022_020_RetRefuseDinnerApply(int errCode);
[Message(22, 21)] partial class GC2GS_022_021_ReqMarriagePlayerList;
[Message(22, 21)] partial class GS2GC_022_021_RetMarriagePlayerList(List<GS2GC_022_021_MarriagedPlayerInfo> playerList);
[Message(22, 22)] partial class GC2GS_022_022_ReqReturnDinnerOpenCost(long id);
[Message(22, 22)] partial class GS2GC_022_022_RetReturnDinnerOpenCost(int errCode, long id);
[Message(22, 23)] partial class GC2GS_022_023_ReqEnterDinnerById(long id);
[Message(22, 23)] partial class GS2GC_022_023_RetEnterDinnerById(int errCode, Common_DinnerInfo dinnerInfo);
[Message(22, 24)] partial class GC2GS_022_024_ReqJoinerDinnerList(List<long> cidList);
[Message(22, 24)] partial class GS2GC_022_024_RetJoinerDinnerList(List<long> ownerCidList);
[Message(22, 26)] partial class GC2GS_022_026_ReqInviteFriendJoin(long friendCid, long dinnerId);
[Message(22, 26)] partial class GS2GC_022_026_RetInviteFriendJoin(int errCode, long friendCid, long dinnerId);
[Message(22, 27)] partial class GC2GS_022_027_ReqDinnerGemJoinGame;
[Message(22, 27)] partial class GS2GC_022_027_RetDinnerGemJoinGame(int dinnerGemJoinCount, long remainDinnerGemRecoverMs);
[Message(22, 30)] partial class GC2GS_022_030_ReqStartPlayMusic(long dinnerId);
[Message(22, 30)] partial class GS2GC_022_030_RetStartPlayMusic(int errCode, long dinnerId);
[Message(22, 31)] partial class GC2GS_022_031_ReqJoinGameSettleList;
[Message(22, 31)] partial class GS2GC_022_031_RetJoinGameSettleList(List<Common_DinnerGameData> gameDataList);
[Message(22, 32)] partial class GC2GS_022_032_ReqPlayMusic(long dinnerId);
[Message(22, 32)] partial class GS2GC_022_032_RetPlayMusic(int errCode, long dinnerId, int rightTimes, int dinnerCoin);
[Message(22, 33)] partial class GC2GS_022_033_ReqEndPlayMusic(long dinnerId);
[Message(22, 33)] partial class GS2GC_022_033_RetEndPlayMusic(int errCode, Common_DinnerGameData gameData);
[Message(22, 35)] partial class GC2GS_022_035_ReqStartPourWine(long dinnerId);
[Message(22, 35)] partial class GS2GC_022_035_RetStartPourWine(int errCode, long dinnerId);
[Message(22, 36)] partial class GC2GS_022_036_ReqEndPourWine(long dinnerId, bool suc);
[Message(22, 36)] partial class GS2GC_022_036_RetEndPourWine(int errCode, long dinnerId, int addPopularity);
[Message(22, 40)] partial class GC2GS_022_040_ReqOpenGame(EDinnerOpenType openType, bool usShared, bool allianceShared);
[Message(22, 40)] partial class GS2GC_022_040_RetOpenGame(int errCode);
[Message(22, 41)] partial class GC2GS_022_041_ReqContinueOpenGame;
[Message(22, 41)] partial class GS2GC_022_041_RetContinueOpenGame(int errCode);
[Message(22, 42)] partial class GC2GS_022_042_ReqOpenGameToServe(
    int curWave, EDinnerOpenGameServeContentType leftContent, EDinnerOpenGameServeContentType rightContent);
[Message(22, 42)] partial class GS2GC_022_042_RetOpenGameToServe(
    int errCode, bool res, int curWave, int sucMeatCount, int sucWineCount, int addDinnerCoin, int addPopularity);
[Message(22, 43)] partial class GC2GS_022_043_ReqDinnerOpenGameSettleInfo;
[Message(22, 43)] partial class GS2GC_022_043_RetDinnerOpenGameSettleInfo(int errCode, Common_DinnerGameData settleInfo);
[Message(22, 45)] partial class GC2GS_022_045_ReqEnterDinnerByChat(long dinnerId);
[Message(22, 45)] partial class GS2GC_022_045_RetEnterDinnerByChat(int errCode, Common_DinnerInfo dinnerInfo);
[Message(22, 46)] partial class GC2GS_022_046_ReqCheckDinnerByChat(long dinnerId);
[Message(22, 46)] partial class GS2GC_022_046_RetCheckDinnerByChat(long dinnerId, int joinerCount, bool isOpen);
[Message(22, 47)] partial class GC2GS_022_047_ReqUnreadCount;
[Message(22, 47)] partial class GS2GC_022_047_RetUnreadCount(int openCount, int joinCount, int troublerCount);
[Message(22, 50)] partial class GS2GC_022_050_OnDinnerAdd(Common_DinnerInfo dinnerInfo);
[Message(22, 52)] partial class GS2GC_022_052_OnDinnerDel(long id, long luckyCid, bool hasJoinGameSettle);
[Message(22, 53)] partial class GS2GC_022_053_OnDinnerChg(
    long id, Common_DinnerJoinerInfo joinerInfo, int dinnerScore, int dinnerCoin, int popularity);
[Message(22, 54)] partial class GS2GC_022_054_OnDinnerApplyAdd(Common_DinnerApplyInfo dinnerApplyInfo);
[Message(22, 55)] partial class GS2GC_022_055_OnDinnerSettled(long id, EDinnerSettleStatus settleStatus, long settleCid);
[Message(22, 56)] partial class GS2GC_022_056_OnDinnerApplyEnd(Common_DinnerApplyInfo dinnerApply);
[Message(22, 58)] partial class GS2GC_022_058_OnDinnerToMeApply(Common_DinnerToMeApplyInfo dinnerToMeApply);
[Message(22, 59)] partial class GS2GC_022_059_OnDinnerOpenGameInfo(
    EDinnerOpenGameStatus openGameStatus, int finishWave, int correctCount, int sucMeatCount, int sucWineCount,
    List<Common_DinnerOpenGameWave> waveList);
[Message(22, 60)] partial class GS2GC_022_060_OnDinnerOpenGameStatusChg(EDinnerOpenGameStatus openGameStatus);
[Message(22, 61)] partial class GS2GC_022_061_OnDinnerOpenGameChg(int finishWave, int correctCount, int sucMeatCount, int sucWineCount);
[Message(22, 62)] partial class GS2GC_022_062_OnUnreadCountAdd(int openCount, int joinCount, int troublerCount);

[Record] partial class Common_DinnerInfo(
    long id, EDinnerOpenType openType, bool usShared, bool allianceShared, int dinnerScore, int dinnerCoin, int popularity, long openMs,
    long remainMs, List<Common_DinnerOwnerInfo> ownerList, List<Common_DinnerJoinerInfo> joinerList, long sender);
[Record] partial class Common_DinnerOwnerInfo(
    long cid, long iconId, long iconBgkId, string cname, string allianceName, long nationPower, long allianceId, int vipLvl, long vxnUid,
    long lvl, long gearId, int gearLvl);
[Record] partial class Common_DinnerJoinerInfo(
    long cid, int seatIdx, int joinId, long joinMs, int toastCount, int playCount, long iconId, long iconBgkId, string cname,
    string allianceName, long nationPower, int vipLvl, long lvl, long gearId, int gearLvl);
[Record] partial class GS2GC_022_004_ApplyPlayerOnline(long id, long cid, bool online);
[Record] partial class Common_DinnerGameData(
    EDinnerGameType gameType, int rightTimes, int dinnerCoin, int popularity, bool pourWineIsSuccess, long dinnerId, long id);
[Record] partial class Common_DinnerSettleInfo(
    long id, EDinnerOpenType openType, int dinnerScore, int dinnerCoin, long openMs, long luckyCid, List<Common_DinnerOwnerInfo> ownerList,
    List<Common_DinnerJoinerInfo> joinerList, int dinnerJoinScore, int dinnerTroubleScore, int dinnerBasicScore);
[Record] partial class Common_DinnerJoinRecord(
    long id, EDinnerOpenType openType, long openMs, int joinId, long remainMs, List<Common_DinnerOwnerInfo> ownerList);
[Record] partial class Common_DinnerRecordPlayerInfo(
    long cid, long iconId, long iconBgkId, string cname, string allianceName, long nationPower, int joinId, long joinMs, int vipLvl,
    long curDinnerId);
[Record] partial class Common_DinnerMessenger(long id, EDinnerOpenType openType, List<Common_DinnerOwnerInfo> ownerList);
[Record] partial class Common_DinnerLuckyInfo(
    long id, int popularity, List<Common_ItemInfo> itemList, List<Common_DinnerOwnerInfo> ownerList, EDinnerOpenType openType);
[Record] partial class GS2GC_022_021_MarriagedPlayerInfo(long cid, bool online, long allianceId, string allianceName);
[Record] partial class Common_DinnerApplyInfo(
    long id, EDinnerOpenType openType, long receiveCid, long remainApplyTimeMs, EDinnerApplyEndStatus endApplyStatus);
[Record] partial class Common_DinnerToMeApplyInfo(
    long id, EDinnerOpenType openType, long remainApplyTimeMs, EDinnerApplyEndStatus endApplyStatus);
[Record] partial class Common_DinnerOpenGameWave(
    int wave, EDinnerOpenGameServeContentType leftContent, EDinnerOpenGameServeContentType rightContent);
[Record] partial class Common_DinnerRankRecordInfo(
    string stage, long cid, long iconId, long iconBgkId, string cname, int vipLvl, long allianceId, string allianceName, int dinnerScore,
    long actorId, string recordDate);
