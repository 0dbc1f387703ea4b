/*
 * Shows a list of items in cells borrowed from its own cache. The template is hidden and given to
 * the cache when the window is ready, which must come before the first list. Each new list, and
 * hiding the window, sends the used cells back; discarding the window discards the cache.
 */
namespace Client.UI;

public sealed class ZRGGUIMonoCommonItemCachedGrid : _TKVCNVMonoContainerWnd<GGUIMonoCommonItem>;

/// <summary>Items beside each other, whose cells come from a pool and go back when it is hidden.</summary>
[Window]
public sealed partial class GGUIWndCommonItemCachedGrid : _A_GGUI_SubWnd<ZRGGUIMonoCommonItemCachedGrid>
{
    public GGUIWndCommonItemCache cache { get; } = new();

    /// <summary>Without a list all stays as it is.</summary>
    public void showRewardItemList(IEnumerable<ItemShowData>? itemDataList, string? transKey = null, Action? doneAction = null)
    {
        if (itemDataList != null)
            ClearAllItem();
        foreach (var item in itemDataList ?? [])
        {
            // When the cache gives no cell, this item is left out and the loop goes on.
            if (cache.popItem() is not { } cell)
                continue;
            cell.rectTransform.SetParent(wnd.Content, keepWorld: false);
            // A reused cell may stand anywhere among its siblings; moving it to the end keeps the
            // order of the list.
            cell.rectTransform.SetAsLastSibling();
            _ = cell.showWnd();
            cell.setItemInfo(item, transKey);
        }
        doneAction?.Invoke();
    }

    public void ClearAllItem()
    {
        // Ends only because pushBackCacheItem takes the cell out of usedItemList.
        while (cache.usedItemList.Count > 0)
            cache.pushBackCacheItem(cache.usedItemList[^1]);
    }

    protected override void _onWndInitDone()
    {
        wnd.Template?.Object.Active = false;
        cache.init(wnd.Template as GGUIMonoCommonItem);
    }

    protected override void _onHideWnd() => ClearAllItem();
    protected override void _onDiscard() => cache.discard();
}
