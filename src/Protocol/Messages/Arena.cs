namespace Protocol;

[Message(21, 1)] partial class GC2GS_021_001_ReqAreanInfo;
[Message(21, 1)] partial class GS2GC_021_001_RetArenaInfo(
    Common_ArenaOpponent opponent, Common_ArenaLastChallegeInfo lastChallegeInfo, List<Common_ArenaSuperKill> marquees);
[Message(21, 2)] partial class GC2GS_021_002_ReqBeginArenaFight(List<long> heroIds);
[Message(21, 2)] partial class GS2GC_021_002_RetBeginArenaFight(int errCode);
[Message(21, 3)] partial class GC2GS_021_003_ReqBeginChallegeFight(long targetCid, List<long> heroIds, int repeatNum);
[Message(21, 3)] partial class GS2GC_021_003_RetBeginChallegeFight(int errCode);
[Message(21, 4)] partial class GC2GS_021_004_ReqBeginRevengeFight(long targtCid, List<long> heroIds);
[Message(21, 4)] partial class GS2GC_021_004_RetBeginRevengeFight(int errCode);
[Message(21, 5)] partial class GC2GS_021_005_ReqBeginChaseFight(long targetId, List<long> heroIds);
[Message(21, 5)] partial class GS2GC_021_005_RetBeginChaseFight(int errCode);
[Message(21, 9)] partial class GC2GS_021_009_ReqDefenceList;
[Message(21, 9)] partial class GS2GC_021_009_RetDefenceList(List<Common_ArenaDefenceRecord> defenceList);
[Message(21, 11)] partial class GC2GS_021_011_ReqFoeList;
[Message(21, 11)] partial class GS2GC_021_011_RetFoeList(List<Common_ArenaFoeInfo> foeList);
[Message(21, 12)] partial class GC2GS_021_012_ReqSuperKillList;
[Message(21, 12)] partial class GS2GC_021_012_RetSuperKillList(List<Common_ArenaSuperKill> superKillList);
[Message(21, 13)] partial class GC2GS_021_013_ReqChaseTargetInfo(long cid);
[Message(21, 13)] partial class GS2GC_021_013_RetChaseTargetInfo(
    int errCode, long cid, long charIndex, string name, long nationPower, int heroNum, int playerLvl, int score, int rank);
[Message(21, 14)] partial class GC2GS_021_014_ReqSeasonInfo;
[Message(21, 14)] partial class GS2GC_021_014_RetSeasonInfo(Common_ArenaSeasonInfo seasonInfo);
[Message(21, 15)] partial class GC2GS_021_015_ReqResearchOpponent;
[Message(21, 15)] partial class GS2GC_021_015_RetResearchOpponent(int errCode);
[Message(21, 17)] partial class GC2GS_021_017_ReqChampionkList(int type, int count);
[Message(21, 17)] partial class GS2GC_021_017_RetChampionList(int type, List<Common_ArenaChampionListItem> rankList);
[Message(21, 18)] partial class GC2GS_021_018_ReqTakeGradeReward(int grade);
[Message(21, 18)] partial class GS2GC_021_018_RetTakeGradeReward(int errCode);
[Message(21, 19)] partial class GC2GS_021_019_ReqFightReduceInfo(EArenaFightingType fightType, long cid);
[Message(21, 19)] partial class GS2GC_021_019_retFightReduceInfo(EArenaFightingType fightType, long cid, Common_FightReduceInfo reduceInfo);
[Message(21, 20)] partial class GC2GS_021_020_ReqRecentSeasonTopInfo(ERankID rankId);
[Message(21, 20)] partial class GS2GC_021_020_retRecentSeasonTopInfo(
    ERankID rankId, int seasonNo, long seasonStartMs, long seasonEndMs, string championName, long championCid, int championScore,
    int championGrade, int myRank);
[Message(21, 21)] partial class GC2GS_021_021_ReqTakeNewSeasonGift;
[Message(21, 21)] partial class GS2GC_021_021_RetTakeNewSeasonGift(int errCode);
[Message(21, 53)] partial class GS2GC_021_053_OnFightOpponentChged(Common_ArenaOpponent opponent);
[Message(21, 55)] partial class GS2GC_021_055_OnAddNewDefenceRecord(Common_ArenaDefenceRecord record);
[Message(21, 57)] partial class GS2GC_021_057_OnLastChallegeChged(Common_ArenaLastChallegeInfo lastChallege);
[Message(21, 58)] partial class GS2GC_021_058_OnArenaRevenged(long targetCid);
[Message(21, 59)] partial class GS2GC_021_059_OnAddNewFoe(Common_ArenaFoeInfo foeInfo);
[Message(21, 60)] partial class GS2GC_021_060_OnRemoveFoe(long cid);
[Message(21, 62)] partial class GS2GC_021_062_OnSuperKillMarquee(Common_ArenaSuperKill marquee);
[Message(21, 63)] partial class GS2GC_021_063_OnFoeUpdated(Common_ArenaFoeInfo foeInfo);
[Message(21, 64)] partial class GS2GC_021_064_OnArenaBattleResult(byte[]? zipedFullBattle);
[Message(21, 65)] partial class GS2GC_021_065_OnSeasonUpdated(Common_ArenaSeasonInfo seasonInfo);
[Message(21, 66)] partial class GS2GC_021_066_OnArenaMultiBattleResult(
    long targetCid, string targetName, long targetIcon, long targetIconBak, List<Common_ArenaResultBrief> resultList, long myScore,
    long targetScore, long targetHeroNum, List<long> ourHeroList, List<long> enemyHeroList);
[Message(21, 67)] partial class GS2GC_021_067_OnRemoveAllFoe;
[Message(21, 68)] partial class GS2GC_021_068_OnRemoveAllDefenceRecords;

[Record] partial class Common_ArenaOpponent(long cid, string name, int score, int heroNum, int rank, long actorId, long fashionId);
[Record] partial class Common_ArenaLastChallegeInfo(
    long cid, string name, long icon, long iconBak, int vipLevel, int score, int killedNum, int fightTime,
    Common_FightReduceInfo reduceInfo, long gearId, int serialWinNum, int gearLevel);
[Record] partial class Common_FightReduceInfo(long totalReduce, long gradeReduce, long killReduce);
[Record] partial class Common_ArenaSuperKill(
    int attackType, long attackerId, string attackerName, long attackerCharIndex, long attackerFasionId, long defenderCid,
    string defenderName, int killNum, int serialDefeatNum, bool isAllKilled, int attackTime, long attackerIcon, long attackerIconbak,
    int attackerVipLevel, int fightType, long attackerGearId, long attackerScore, Common_FightReduceInfo reduceInfo, int attackerGearLevel);
[Record] partial class Common_ArenaDefenceRecord(
    long id, long attackerCid, long heroId, string attackerName, int attackTimeSec, int scoreChg, int killNum, bool is_revenged,
    long attackerIcon, long attackerIconbak, int attackerVipLevel);
[Record] partial class Common_ArenaFoeInfo(
    long cid, string name, long charIndex, int attackTime, int score, long nationPower, int playerLvl, long icon, long iconbak,
    int vipLevel);
[Record] partial class Common_ArenaSeasonInfo(
    int seasonNo, long time2StartMS, long time2EndMS, long time2CloseMS, long startTime, long endTime, long closeTime);
[Record] partial class Common_ArenaChampionListItem(
    int seasonNo, long cid, string name, int grade, int score, long icon, long iconBak, int vipLvl, long gear, int gearlevel);
[Record] partial class Common_ArenaResultBrief(
    bool isWin, int fightNo, int killHeroNum, int myGrade, int enemyGrade, int myScoreChg, int enemyScoreChg, int reducePercent,
    List<Common_ItemInfo> itemList);
[Record] partial class Common_ArenaBattleHero(long heroId, long talentSum, int level, int title, long maxHp, long beginHp, long endHp);
[Record] partial class Common_ArenaBattleRound(int round, int attackerIndex, long damage, long leftLife, bool isCritial);
[Record] partial class Common_ArenaHeroSelection(long heroId, int title, int level);
[Record] partial class Common_RankExArenaScore(long charId, long fashionId);
[Record] partial class Common_RankExArenaKill(long charId, long grade, long fashionId);
