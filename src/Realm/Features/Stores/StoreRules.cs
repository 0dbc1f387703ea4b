/*
 * Sells the packs of running activities and the daily goods, and keeps in StoreFile how often the
 * player has bought each. Both purchases run alike: checks first, then the payment, the raised
 * count for the client, the reward and the record. The counts of goods last until Restock clears
 * them at the start of a day, those of packs until OfferAnew drops them when an activity that
 * offers the pack starts.
 */
using Realm.Features.Activities;

namespace Realm.Features.Stores;

/// <summary>The store's daily goods, and the packs of the running activities.</summary>
static class StoreRules
{
    [Reason] const int FavourTooLow = 13004;

    internal sealed class StoreFile
    {
        public List<Common_GiftPackInfo> GiftPacks = [];
        public List<Common_SingleShopBuyTimes> Bought = [];
    }

    [Handles]
    internal static GS2GC_033_001_RetGiftPackActivityInfo GiftPacks(GC2GS_033_001_ReqGifPackActivityInfo request, Player player) =>
        new(player.Get<StoreFile>().GiftPacks);

    [Handles]
    internal static GS2GC_033_002_RetBuyGiftPack BuyPack(GC2GS_033_002_ReqBuyGiftPack request, Player player)
    {
        player.Require(EFunctionType.STORE);
        var row = player.Tables.giftPackRefCore.Row(request.packId);
        var packs = player.Get<StoreFile>().GiftPacks;
        var running = player.Realm.Activities().FindAll(static one => one.IsRunning);
        // The offer must come from a running activity. One with an activityId other than 0 also
        // needs the activity of that id to be running, while 0 asks for nothing more.
        Refusal.Unless(
            running.SelectMany(static one => one.Row.gift_pack_list)
                .Any(offer => offer.packId == row.pack_id && (offer.activityId == 0 || running.Exists(one => one.Id == offer.activityId))),
            ShopRules.Gone);
        if (packs.Find(one => one.packId == row.pack_id) is not { } bought)
        {
            bought = new(row.pack_id, 0);
            packs.Add(bought);
        }
        Refusal.Unless(bought.curBuyTimes < row.buy_time_limit, ShopRules.SoldOut);
        // Paying may change what a filter says, so the contents are those that the player has seen.
        var contents = row.Contents(player.Context);
        player.Pay(ECurrency.CRYSTAL, row.price);
        // The count rises while the message is built, so the client gets the new one: with a limit
        // of 3, a count of 2 passes the check above and goes out as 3, and the next try is
        // refused.
        player.Push(new GS2GC_033_050_OnGiftPackBuyTimeChgd(row.pack_id, ++bought.curBuyTimes));
        player.Reward(EGameEvent.BUY_GIFT_PACK, contents);
        player.Record(ERecordValueType.BUY_GIFT_PACK);
        return new(row.pack_id, 0);
    }

    [Handles]
    internal static GS2GC_033_003_RetSingleShopBuyInfo Bought(GC2GS_033_003_ReqSingleShopBuyInfo request, Player player) =>
        new(player.Get<StoreFile>().Bought);

    [Handles]
    internal static GS2GC_033_004_RetBuySingleShopItem BuyItem(GC2GS_033_004_ReqBuySingleShopItem request, Player player)
    {
        player.Require(EFunctionType.STORE);
        var row = player.Tables.itemStoreItemRefCore.Row(request.refId);
        var today = player.Get<StoreFile>().Bought;
        if (today.Find(one => one.shopItemId == row.id) is not { } bought)
        {
            bought = new(row.id, 0);
            today.Add(bought);
        }
        Refusal.Unless(bought.buyTimes < row.daily_max_buy_times, ShopRules.SoldOut);
        Refusal.Unless(player.VipLevel() >= row.vip_level, FavourTooLow);
        player.Require(row.buy_condition);
        player.Pay(row.cost_item);
        player.Push(new GS2GC_033_051_OnSingleShopBuyTimeChgd(row.id, ++bought.buyTimes));
        player.Reward(EGameEvent.BUY_SINGLE_ITME, row.sell_item);
        player.Record(ERecordValueType.BUY_ITEM_STORE_ITEM);
        return new(0, row.id);
    }

    [Handles]
    internal static GS2GC_046_001_RetGlobalItemLifeList ItemLives(GC2GS_046_001_ReqGlobalItemLifeList request) => new([]);

    [On]
    internal static void Restock(Player player, DayBegins day)
    {
        var yesterday = player.Get<StoreFile>().Bought;
        // The list itself names the goods whose count must go back to 0 at the client, so they are
        // told before it is cleared.
        yesterday.ForEach(one => player.Push(new GS2GC_033_051_OnSingleShopBuyTimeChgd(one.shopItemId, 0)));
        yesterday.Clear();
    }

    [On]
    internal static void OfferAnew(Player player, ActivityStarts start)
    {
        if (start.Opening.Row.gift_pack_list.ConvertAll(static offer => offer.packId) is not { Count: > 0 } packs)
            return;
        // Counts are kept by pack id alone, so a pack that another running activity offers too
        // starts from 0 as well.
        player.Get<StoreFile>().GiftPacks.RemoveAll(one => packs.Contains(one.packId));
        player.Push(new GS2GC_033_052_OnClearGiftPackBuyTimes(packs));
    }
}
