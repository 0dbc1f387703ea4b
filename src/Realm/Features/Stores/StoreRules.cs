namespace Realm.Features.Stores;

/// <summary>Activities, ranks of the hour and what is sold.</summary>
static class StoreRules
{
    internal sealed class StoreFile
    {
        public List<Common_GiftPackInfo> GiftPacks = [];
        public List<Common_SingleShopBuyTimes> Bought = [];
    }

    [Handles]
    internal static GS2GC_002_005_RetActivityList TimeLimited(GC2GS_002_005_ReqActivityList request) => new([]);

    [Handles]
    internal static GS2GC_039_001_RetCommonActivityList Activities(GC2GS_039_001_ReqCommonActivityList request) => new([], [], []);

    [Handles]
    internal static GS2GC_032_001_RetRushRankActivityInfo RushRanks(GC2GS_032_001_ReqRushRankActivityInfo request) => new([]);

    [Handles]
    internal static GS2GC_033_001_RetGiftPackActivityInfo GiftPacks(GC2GS_033_001_ReqGifPackActivityInfo request, Player player) =>
        new(player.Get<StoreFile>().GiftPacks);

    [Handles]
    internal static GS2GC_033_003_RetSingleShopBuyInfo Bought(GC2GS_033_003_ReqSingleShopBuyInfo request, Player player) =>
        new(player.Get<StoreFile>().Bought);

    [Handles]
    internal static GS2GC_046_001_RetGlobalItemLifeList ItemLives(GC2GS_046_001_ReqGlobalItemLifeList request) => new([]);
}
