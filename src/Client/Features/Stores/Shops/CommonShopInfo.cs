/*
 * Holds one shop's goods, refresh count and deadline. The constructor and each later full reply go
 * through updateInfo, while smaller pushes replace one part. The table row is looked up by shopId
 * at each read and may be missing, in which case what is derived from it is 0 or null.
 */
namespace Client.Features.Stores;

/// <summary>A shop as the server last told of it.</summary>
public sealed class CommonShopInfo
{
    List<CommonShopItemInfo> _items = [];

    public CommonShopInfo(GS2GC_044_001_RetShopItemList reply) => updateInfo(reply);

    public long shopId { get; private set; }
    public CommonShopRefObj? commonShopRef => GRefdataCoreMgr.instance.commonShopRefCore.getRef(shopId);

    /// <summary>Until the goods change by themselves.</summary>
    public Deadline leftRefreshTime { get; } = new();

    public int playerRefreshCount { get; private set; }
    /// <summary>
    /// With a maximum of 5 and 3 used, 2 are left. A count above the maximum gives 0, as does a
    /// missing row.
    /// </summary>
    public int playerLeftRefreshCount => Math.Max(0, (commonShopRef?.refresh_max_num ?? 0) - playerRefreshCount);

    /// <summary>Whether it has goods that the player hasn't seen.</summary>
    public bool isNew { get; private set; }

    /// <summary>In the server's order.</summary>
    public IReadOnlyList<CommonShopItemInfo> items => _items;

    /// <summary>
    /// Adds to the caller's list without clearing it.
    /// </summary>
    public void getItemList(List<CommonShopItemInfo>? list) => list?.AddRange(_items);

    public CommonCostItem? calcRefreshCostPrice() =>
        commonShopRef is { } row ? ZRGCommon.calcCostPrice(row.refresh_cost, row.times_price_type_id, playerRefreshCount) : null;

    public void updateInfo(GS2GC_044_001_RetShopItemList reply)
    {
        // Must come before isNew is set: it marks the shop as new, and the reply's own flag then
        // has the last word.
        setShopItemList(reply.itemList);
        shopId = reply.shopId;
        playerRefreshCount = reply.playerRefreshCount;
        isNew = reply.isNew;
        leftRefreshTime.Start(reply.time2RefreshMs);
    }

    public void setShopItemList(List<Common_CommShopItem> itemList)
    {
        // All goods become new objects, so an item held from before gets no more updates.
        _items = itemList.ConvertAll(static told => new CommonShopItemInfo(told));
        isNew = true;
    }

    public void updateItem(int itemId, int count, out CommonShopItemInfo? item)
    {
        item = _items.Find(one => one.itemId == itemId);
        item?.updateBoughtCount(count);
    }
    public void updateRefreshCount(int count) => playerRefreshCount = count;
    public void clearNewTag() => isNew = false;
}
