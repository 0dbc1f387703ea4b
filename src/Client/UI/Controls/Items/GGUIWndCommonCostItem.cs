/*
 * Shows an item with its cost as a number, coloured when there is less to pay with than it costs.
 * The setItemInfo overloads lead to the one that takes type and id, which keeps the amounts, fills
 * the inner item cell and then lets refreshNumShow write its number over the plain one. Two window
 * messages run refreshNumShow again with the last hide flag, so that the number follows what the
 * player has. The grid turns costs into CommonItemData and fills a cell of this kind for each.
 */
namespace Client.UI;

public sealed class GGUIMonoCommonCostItem : _TKVCNVMonoGridItem
{
    public GGUIMonoCommonItem monoCommonItem;

    /// <summary>Of the number, if the player has too little.</summary>
    public Color notEnoughColor = new(1, 0, 0, 1);

    /// <summary>The number tells also how much the player has.</summary>
    public bool showBagItemNum;
}

public sealed class GGUIMonoCommonCostItemGrid : _TKVCNVMonoContainerWnd<GGUIMonoCommonCostItem>;

/// <summary>An item that something costs.</summary>
[Window]
public sealed partial class GGUIWndCommonCostItem : _A_GGUI_SubWnd<GGUIMonoCommonCostItem>, IShows<CommonItemData>, IShows<CommonCostItem>
{
    [Part] GGUIWndCommonItem monoCommonItem;

    /// <summary>
    /// A _totalCount of -1 is no amount: it makes refreshNumShow ask for the player's count anew on
    /// each call, while another value stays fixed until the next setItemInfo.
    /// </summary>
    long _count, _totalCount;
    bool _hidesHeld;

    /// <param name="totalCount">How much there is to pay with; -1 is what the player has.</param>
    public void setItemInfo(EItemType itemType, long itemId, long count, long totalCount = -1, bool forceHideBagItemNum = false)
    {
        _count = count;
        _totalCount = totalCount;
        // The cell must have its item before refreshNumShow runs, which reads type and id back
        // from it to count what the player has.
        monoCommonItem.setItemInfo(new CommonItemData(itemType, itemId, count));
        refreshNumShow(forceHideBagItemNum);
    }

    public void setItemInfo(CommonItem? item, long itemCount, long totalCount = -1, bool forceHideBagItemNum = false)
    {
        if (item is not null)
            setItemInfo(item.itemType, item.itemId, itemCount, totalCount, forceHideBagItemNum);
    }

    /// <summary>
    /// A null cost gives a null item, so the called overload changes nothing and the count of 0
    /// goes unused.
    /// </summary>
    public void setItemInfo(CommonCostItem? item, long totalCount = -1, bool forceHideBagItemNum = false) =>
        setItemInfo(item?.item, item?.count ?? 0, totalCount, forceHideBagItemNum);

    public void setItemInfo(CommonItemData? itemData, long totalCount = -1, bool forceHideBagItemNum = false)
    {
        if (itemData != null)
            setItemInfo(itemData.itemType, itemData.subId, itemData.count, totalCount, forceHideBagItemNum);
    }

    public void refreshNumShow(bool forceHideBagItemNum = false)
    {
        _hidesHeld = forceHideBagItemNum;
        var held = _totalCount == -1 ? ZRGCommon.getItemCount(monoCommonItem.itemType, monoCommonItem.subId) : _totalCount;
        var text = wnd.showBagItemNum && !forceHideBagItemNum ? $"{held.ToLargeString()}/{_count.ToLargeString()}" : _count.ToLargeString();
        // Just enough counts as enough: with a cost of 5, a held 5 stays plain and a held 4 is
        // coloured. The colour covers the whole text, the held part too.
        monoCommonItem.setNumShow(held < _count ? ZRGCommon.addColorForRichText(text, wnd.notEnoughColor) : text);
    }

    [Listen(WinMsgType.CUSTOM_RELOAD), Listen(WinMsgType.ON_BAG_ITEM_REMOVE)]
    void Recount()
    {
        if (monoCommonItem.itemType != EItemType.NONE)
            refreshNumShow(_hidesHeld);
    }

    void IShows<CommonItemData>.Show(CommonItemData data) => setItemInfo(data);
    void IShows<CommonCostItem>.Show(CommonCostItem data) => setItemInfo(data);
}

/// <summary>All that something costs.</summary>
[Window]
public sealed partial class GGUIWndCommonCostItemGrid : Container<CommonItemData, GGUIWndCommonCostItem>
{
    bool _hidesHeld;

    /// <summary>Without a list all stays as it is.</summary>
    public void showItemList(IEnumerable<CommonItemData>? itemDataList, bool forceHideBagItemNum = false, Action? doneAction = null)
    {
        // Kept before Show, because Fill passes it on to the cell.
        _hidesHeld = forceHideBagItemNum;
        if (itemDataList != null)
            Show(itemDataList);
        doneAction?.Invoke();
    }

    public void showItemList(IEnumerable<CommonCostItem> costs, bool forceHideBagItemNum = false) =>
        showItemList(costs.toCommonItemDataList(), forceHideBagItemNum);

    public void showItem(CommonItemData itemData, Action? doneAction = null) => showItemList([itemData], doneAction: doneAction);

    public void refreshNumShow() => refreshAllItem(static (cell, _) => cell.refreshNumShow());

    protected override void Fill(GGUIWndCommonCostItem cell, CommonItemData thing) =>
        cell.setItemInfo(thing, forceHideBagItemNum: _hidesHeld);
}
