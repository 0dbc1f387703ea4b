/*
 * Shows reward items with an optional mark for those already received. The single cell passes its
 * data to an inner item cell and switches the mark by itself. The grid keeps one received flag and
 * one text key for the whole list, and Fill applies both to each cell, so a list can't mix
 * received and open items.
 */
namespace Client.UI;

public sealed class GGUIMonoCommonRewardItem : _TKVCNVMonoGridItem
{
    public GGUIMonoCommonItem monoItem;
    public SceneObject? receivedGoMark;
}

public sealed class GGUIMonoCommonRewardItemGrid : _TKVCNVMonoContainerWnd<GGUIMonoCommonRewardItem>;

/// <summary>An item that the player will get, or has got.</summary>
[Window]
public sealed partial class GGUIWndCommonRewardItem : _A_GGUI_SubWnd<GGUIMonoCommonRewardItem>, IShows<CommonItemData>
{
    [Part] GGUIWndCommonItem monoItem;

    /// <param name="transKey">Of a text that takes the count as its {0}.</param>
    public void setItemInfo(CommonItemData? itemData, string? transKey = null) => monoItem.setItemInfo(itemData, transKey);

    /// <summary>
    /// A template without the mark is allowed; the call then does nothing.
    /// </summary>
    public void setRewardReceived(bool isReceived) => wnd.receivedGoMark?.Active = isReceived;

    void IShows<CommonItemData>.Show(CommonItemData data) => setItemInfo(data);
}

/// <summary>Items that are received together.</summary>
[Window]
public sealed partial class GGUIWndCommonRewardItemGrid : Container<CommonItemData, GGUIWndCommonRewardItem>
{
    bool _isReceived;
    string? _key;

    /// <summary>Without a list all stays as it is.</summary>
    public void showItemList(IEnumerable<CommonItemData>? itemDataList, bool isReceived, string? transKey = null, Action? doneAction = null)
    {
        if (itemDataList != null)
        {
            // Flag and key must be set before Show, because Fill reads them. They change only
            // together with a list, so the cells on show keep matching them.
            _isReceived = isReceived;
            _key = transKey;
            Show(itemDataList);
        }
        // Runs also when the list is null and nothing was shown.
        doneAction?.Invoke();
    }

    public void showItem(CommonItemData itemData, bool isReceived, string? transKey = null, Action? doneAction = null) =>
        showItemList([itemData], isReceived, transKey, doneAction);

    protected override void Fill(GGUIWndCommonRewardItem cell, CommonItemData thing)
    {
        cell.setItemInfo(thing, _key);
        cell.setRewardReceived(_isReceived);
    }
}
