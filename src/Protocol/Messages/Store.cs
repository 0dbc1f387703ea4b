namespace Protocol;

[Message(33, 1)] partial class GC2GS_033_001_ReqGifPackActivityInfo;
[Message(33, 1)] partial class GS2GC_033_001_RetGiftPackActivityInfo(List<Common_GiftPackInfo> packs);
[Message(33, 2)] partial class GC2GS_033_002_ReqBuyGiftPack(long packId);
[Message(33, 2)] partial class GS2GC_033_002_RetBuyGiftPack(long packId, int errCode);
[Message(33, 3)] partial class GC2GS_033_003_ReqSingleShopBuyInfo;
[Message(33, 3)] partial class GS2GC_033_003_RetSingleShopBuyInfo(List<Common_SingleShopBuyTimes> buyTimes);
[Message(33, 4)] partial class GC2GS_033_004_ReqBuySingleShopItem(long refId);
[Message(33, 4)] partial class GS2GC_033_004_RetBuySingleShopItem(int errCode, long refId);
[Message(33, 50)] partial class GS2GC_033_050_OnGiftPackBuyTimeChgd(long packId, int curBuyTimes);
[Message(33, 51)] partial class GS2GC_033_051_OnSingleShopBuyTimeChgd(long itemRefId, int curBuyTimes);
[Message(33, 52)] partial class GS2GC_033_052_OnClearGiftPackBuyTimes(List<long> packIdList);

[Record] partial class Common_GiftPackInfo(long packId, int curBuyTimes);
[Record] partial class Common_SingleShopBuyTimes(long shopItemId, int buyTimes);
