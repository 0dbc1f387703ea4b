namespace Protocol;

[Message(26, 1)] partial class GC2GS_026_001_ReqWorldBossTime;
[Message(26, 1)] partial class GS2GC_026_001_RetWorldBossTime(Common_WorldBossTimeInfo timeInfo, long activityId);
[Message(26, 2)] partial class GC2GS_026_002_ReqJoinWorldBossHunting;
[Message(26, 2)] partial class GS2GC_026_002_RetJoinWorldBossHunting(
    int errCode, Common_WorldBossInfo bossInfo, Common_WorldBossHeroList heroList, long fightingPet, List<long> attackingHeroQueue);
[Message(26, 3)] partial class GC2GS_026_003_ReqChooseFightingPet(long petId);
[Message(26, 3)] partial class GS2GC_026_003_RetChooseFightingPet(int errCode, long petId);
[Message(26, 4)] partial class GC2GS_026_004_ReqAttackList(long lastSerial);
[Message(26, 4)] partial class GS2GC_026_004_RetAttackList(List<Common_WorldBossAttack> attackList);
[Message(26, 5)] partial class GC2GS_026_005_ReqAttackBoss(List<long> heroList);
[Message(26, 5)] partial class GS2GC_026_005_RetAttackBoss(int errCode);
[Message(26, 6)] partial class GC2GS_026_006_ReqQuitWorldBossHunting;
[Message(26, 6)] partial class GS2GC_026_006_RetQuitWorldBossHunting(int errCode);
[Message(26, 7)] partial class GC2GS_026_007_ReqReliveHero(long heroId);
[Message(26, 7)] partial class GS2GC_026_007_RetReliveHero(int errCode, long heroId);
[Message(26, 8)] partial class GC2GS_026_008_ReqWorldBossKillLog;
[Message(26, 8)] partial class GS2GC_026_008_RetWorldBossKillLog(List<Common_WorldBossKillLog> logList);
[Message(26, 50)] partial class GS2GC_026_050_OnWorldBossTimeEnd(Common_WorldBossTimeInfo timeInfo);
[Message(26, 51)] partial class GS2GC_026_051_OnWorldBossHeroUpdated(List<Common_WorldBossHeroInfo> heroUpdateList);
[Message(26, 52)] partial class GS2GC_026_052_OnWorldBossKilled(Common_WorldBossInfo bossInfo);
[Message(26, 53)] partial class GS2GC_026_053_OnGainWorldBossRankReward(int rank, List<Common_ItemInfo> itemList);
[Message(26, 54)] partial class GS2GC_026_054_OnOneHeroAttackBoss(long heroId, long damage, long hpLeft, long addPercent);
[Message(26, 55)] partial class GS2GC_026_055_OnBatchAttackResult(
    bool isKilled, Common_ItemInfo gainShopScore, long totalDmg, List<Common_ItemInfo> itemList, long activityId);

[Record] partial class Common_WorldBossTimeInfo(
    long timeToStartMs, long timeToEndMs, long bossId, string ownerName, string ownerPetName, long bossHp, long ownerCid);
[Record] partial class Common_WorldBossInfo(
    long timeToStartMs, long timeToEndMs, long bossId, long hpMax, long hpCur, long killerCid, long killerCharIndex, string killerName,
    string killerPetName, string killerFace, long killerFashionId);
[Record] partial class Common_WorldBossHeroList(List<Common_WorldBossHeroInfo> heroList);
[Record] partial class Common_WorldBossHeroInfo(long heroId, short attackCount, bool canAttack);
[Record] partial class Common_WorldBossAttack(
    long attackerCid, string attackerName, long attackerPet, long damage, long hpLeft, long addPercent, int attackSerail);
[Record] partial class Common_WorldBossKillLog(int killTimeSec, long killerCid, string killerName, long petId);
