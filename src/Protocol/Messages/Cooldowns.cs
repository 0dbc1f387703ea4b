namespace Protocol;

[Message(16, 1)] partial class GC2GS_016_001_ReqPlayerCDList;
[Message(16, 1)] partial class GS2GC_016_001_RetPlayerCDList(List<Common_PlayerTickingCD> cdList);
[Message(16, 50)] partial class GS2GC_016_050_OnPlayerCdChged(Common_PlayerTickingCD cdInfo);
[Message(19, 1)] partial class GC2GS_019_001_ReqPlayerLazyCDList;
[Message(19, 1)] partial class GS2GC_019_001_RetPlayerLazyCDList(List<Common_PlayerLazyCD> cdList);
[Message(19, 50)] partial class GS2GC_019_050_OnPlayerLazyCdChged(Common_PlayerLazyCD cdInfo);
[Message(19, 51)] partial class GS2GC_019_051_OnAddNewLazyCd(Common_PlayerLazyCD cdInfo);

[Record] partial class Common_PlayerTickingCD(int cdType, int remainSec, int maxSec);
[Record] partial class Common_PlayerLazyCD(
    int cd_type, long sub_id, int remainMs, int count, int maxCount, int addCountPerTime, int cdDurationMs);
