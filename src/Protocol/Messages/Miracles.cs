namespace Protocol;

[Message(34, 1)] partial class GC2GS_034_001_ReqCeremonyInfo;
[Message(34, 1)] partial class GS2GC_034_001_RetCeremonyInfo(List<Common_CeremonyLevelInfo> infoList, int errCode);
[Message(34, 2)] partial class GC2GS_034_002_ReqUpgradeMiracle(long ceremonyId, int targetLevel);
[Message(34, 2)] partial class GS2GC_034_002_RetUpgradeMiracle(Common_CeremonyLevelInfo upgradeInfo, int errCode);
[Message(34, 50)] partial class GS2GC_034_050_OnMiracleChg(Common_MiracleInfo miracleInfo);
[Message(34, 51)] partial class GS2GC_034_051_OnMiracleRefresh(List<Common_MiracleInfo> miracleList, long leftMs);
[Message(34, 52)] partial class GS2GC_034_052_OnMiracleTrigger(long miracleId, int level);

[Record] partial class Common_CeremonyLevelInfo(long ceremonyId, int ceremonyLevel);
[Record] partial class Common_MiracleInfo(long id, int level, int chanceCount);
