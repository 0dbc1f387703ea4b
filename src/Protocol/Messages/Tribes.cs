namespace Protocol;

[Message(18, 1)] partial class GC2GS_018_001_ReqUpgradeTribe(long tribeId, bool upgradeTen);
[Message(18, 1)] partial class GS2GC_018_001_RetUpgradeTribe(int errCode);
[Message(18, 2)] partial class GC2GS_018_002_ReqGainLevy;
[Message(18, 2)] partial class GS2GC_018_002_RetGainLevy(
    int errCode, int goldCount, int foodCount, int soldierCount, int levySecs, Common_EventMiracle eventMiracle);
[Message(18, 3)] partial class GC2GS_018_003_ReqSetTribeHero(long tribeId, long heroId);
[Message(18, 3)] partial class GS2GC_018_003_RetSetTribeHero(int errCode, long tribeId, long heroId);
[Message(18, 4)] partial class GC2GS_018_004_ReqUpgradeTribeBuilding(long tribeId, long tribeBuildingId);
[Message(18, 4)] partial class GS2GC_018_004_RetUpgradeTribeBuilding(int errCode, long tribeId, long buildingId, int buildingLvl);
[Message(18, 5)] partial class GS2GC_018_005_RetGainLevyEffect(int goldCount, int foodCount, int soldierCount, int levySecs);
[Message(18, 50)] partial class GS2GC_018_050_OnTribeChg(Common_TribeInfo tribe, bool isSilence);
[Message(18, 51)] partial class GS2GC_018_051_OnLevyChg(
    Common_TribeLevyInfo tribeLevy, int totalLevySecs, int remainLevySecs, int lastRemainLevySecs);

[Record] partial class Common_TribeInfo(
    long tribeId, int tribeLevel, long tribeExp, long heroId, int consort_liking, Common_TribeLevyInfo tribeLevy,
    List<Common_TribeBuilding> buildingList);
[Record] partial class Common_TribeLevyInfo(
    int levyGoldSpeed, int levyFoodSpeed, int levySoldierSpeed, int levyGoldCount, int levyFoodCount, int levySoldierCount);
[Record] partial class Common_TribeBuilding(long buildingId, int level);
