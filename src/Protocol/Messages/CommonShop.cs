namespace Protocol;

[Message(44, 1)] partial class GC2GS_044_001_ReqShopItemList(long shopId);
[Message(44, 1)] partial class GS2GC_044_001_RetShopItemList(
    long shopId, long time2RefreshMs, int playerRefreshCount, List<Common_CommShopItem> itemList, bool isNew);
[Message(44, 2)] partial class GC2GS_044_002_ReqBuyCommShopItem(long shopId, int itemId, int count);
[Message(44, 2)] partial class GS2GC_044_002_RetBuyCommShopItem(int errCode, int itemId);
[Message(44, 3)] partial class GC2GS_044_003_ReqRefreshShop(long shopId);
[Message(44, 3)] partial class GS2GC_044_003_RetRefreshShop(int errCode, long shopId, List<Common_CommShopItem> itemList);
[Message(44, 4)] partial class GC2GS_044_004_ReqClearNew(long shopId);
[Message(44, 4)] partial class GS2GC_044_004_RetClearNew(long shopId, int errCode);
[Message(44, 50)] partial class GS2GC_044_050_OnItemBuyCountChged(long shopId, int itemId, int newCount);
[Message(44, 51)] partial class GS2GC_044_051_OnPlayerRefreshCountChged(long shopId, int refreshCount);
[Message(44, 52)] partial class GS2GC_044_052_OnShopItemListUpdated(long shopId, List<Common_CommShopItem> itemList);

[Record] partial class Common_CommShopItem(int itemId, long refId, int boughtNum, int discount);
