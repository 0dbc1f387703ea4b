using Realm.Features.Stores;

namespace Realm.Features.Alliance;

/// <summary>The common chest is for members, and offers all that their alliance's level has unlocked.</summary>
static class AllianceStoreRules
{
    [On]
    internal static void Stock(Player player, Stall stall)
    {
        if (stall.ShopId != player.Tables.general!.alliance_store_id)
            return;
        stall.Goods.RemoveAll(goods => !IsUnlocked(player, goods));
        stall.Places = int.MaxValue;
    }

    /// <summary>The day's shelf may still hold what an earlier alliance had unlocked.</summary>
    [On]
    internal static void Sell(Player player, ShopPurchase purchase)
    {
        if (purchase.ShopId != player.Tables.general!.alliance_store_id)
            return;
        player.AsMember(static may => may.is_enter_alliance_exchange);
        Refusal.Unless(IsUnlocked(player, purchase.Goods), Refusal.NotYet);
        player.Record(ERecordValueType.BUY_ALIANCE_SHOP, purchase.Count);
    }

    [On] internal static void Restock(Player player, AllianceRose news) => player.Restock(player.Tables.general!.alliance_store_id);

    static bool IsUnlocked(Player player, CommonShopItemRefObj goods) =>
        player.Realm.ReadAllianceOf(player.Cid) is { } alliance
        && player.Tables.allianceLevelRefCore.getRef(row =>
            row.level > alliance.Level && row.shop_show_next_list.Contains(goods.shop_item_id)) == null;
}
