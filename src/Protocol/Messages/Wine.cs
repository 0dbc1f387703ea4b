namespace Protocol;

[Message(47, 1)] partial class GC2GS_047_001_ReqWineList;
[Message(47, 1)] partial class GS2GC_047_001_RetWineList(List<Common_WineInfo> wineList);
[Message(47, 2)] partial class GC2GS_047_002_ReqCombineWine(int wineId);
[Message(47, 2)] partial class GS2GC_047_002_RetCombineWine(int errCode, long newWineUniqueId);
[Message(47, 3)] partial class GC2GS_047_003_ReqExchangeWine(long wineUniqueId, int targetSlotIndex);
[Message(47, 3)] partial class GS2GC_047_003_RetExchangeWine(int errCode);
[Message(47, 4)] partial class GC2GS_047_004_ReqClearNew(long wineUniqueId);
[Message(47, 4)] partial class GS2GC_047_004_RetClearNew(int errCode, long uniqueId);
[Message(47, 5)] partial class GC2GS_047_005_ReqBuyWine(bool isTen);
[Message(47, 5)] partial class GS2GC_047_005_retBuyWine(int errCode, List<long> newWineUniqueIdList);
[Message(47, 6)] partial class GC2GS_047_006_ReqUpdateSlots(List<Common_WineSlot> slotList);
[Message(47, 6)] partial class GS2GC_047_006_retUpdateSlots(int errCode);
[Message(47, 7)] partial class GC2GS_047_007_ReqWineMarqueeList(long lastMaxId);
[Message(47, 7)] partial class GS2GC_047_007_retWineMarqueeList(List<Common_WineMarquee> marqueeList);
[Message(47, 8)] partial class GC2GS_047_008_ReqClearNewAllS(long wineUniqueId);
[Message(47, 8)] partial class GS2GC_047_008_retClearNewAllS(int errCode);
[Message(47, 50)] partial class GS2GC_047_050_OnWineUpdated(Common_WineInfo wineInfo);
[Message(47, 51)] partial class GS2GC_047_051_OnWineRemoved(long wineUniqueId);
[Message(47, 52)] partial class GS2GC_047_052_OnClearAllWine;

[Record] partial class Common_WineInfo(long wineUniqueId, int wineId, int slotId, bool isNew);
[Record] partial class Common_WineSlot(int slotId, long wineUniqueId);
[Record] partial class Common_WineMarquee(long serialId, long cid, string playerName, int addTimeSec, List<int> wineIdList);
