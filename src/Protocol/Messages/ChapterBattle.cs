namespace Protocol;

[Message(12, 1)] partial class GC2GS_012_001_ReqCurBattleInfo;
[Message(12, 1)] partial class GS2GC_012_001_RetCurBattleInfo(Common_BattleInfo battleInfo, List<long> tookRewardList);
[Message(12, 2)] partial class GC2GS_012_002_ReqReliveHero(long heroId);
[Message(12, 2)] partial class GS2GC_012_002_RetReliveHero(int errCode);
[Message(12, 3)] partial class GC2GS_012_003_ReqFight(long heroId);
[Message(12, 3)] partial class GS2GC_012_003_RetFight(
    int errCode, bool isWin, long bossLife, long armyNum, long ourSoldierNum, List<Common_ItemInfo> itemList,
    Common_EventMiracle eventMiracle);
[Message(12, 4)] partial class GC2GS_012_004_ReqTakeChapterReward(long chapterId);
[Message(12, 4)] partial class GS2GC_012_004_RetTakeChapterReward(int errCode, long chapterId);
[Message(12, 5)] partial class GC2GS_012_005_ReqAutoFight;
[Message(12, 5)] partial class GS2GC_012_005_RetAutoFight(
    int errCode, long oldChapterPoint, long newChapterPoint, long loseArmyNum, List<Common_ItemInfo> itemList,
    Common_EventMiracle eventMiracle);
[Message(12, 50)] partial class GS2GC_012_050_OnBattleInfoChged(Common_BattleInfo battleInfo);
[Message(12, 51)] partial class GS2GC_012_051_OnHeroBattleRecordChged(Common_HeroBattleRecord heroRecord);
[Message(12, 52)] partial class GS2GC_012_052_OnEnemyValueChged(long army_num, long boss_life);

[Record] partial class Common_BattleInfo(
    long curPointId, long army_num, long boss_life, List<Common_HeroBattleRecord> heroRecords, bool isAllPassed);
[Record] partial class Common_HeroBattleRecord(long heroId, int used_free_num, int can_attack_num, int total_relive_num);
