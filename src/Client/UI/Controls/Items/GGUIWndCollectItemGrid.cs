/*
 * Shows the items that a goal needs and marks those of which enough is held. showItemList pairs
 * each need with the result of its comparison, and each pair reaches a cell's Show, which fills
 * the item and sets the mark.
 */
namespace Client.UI;

public sealed class GGUIMonoCollectItem : _TKVCNVMonoGridItem
{
    public GGUIMonoCommonItem monoItem;
    public SceneObject reachMark;
}

/// <summary>An item that a goal needs, marked once the player has enough of it.</summary>
[Window]
public sealed partial class GGUIWndCollectItem : _A_GGUI_SubWnd<GGUIMonoCollectItem>, IShows<(CommonItemData Item, bool IsReach)>
{
    [Part] GGUIWndCommonItem monoItem;

    public void setItemInfo(CommonItemData itemData, bool isReach, string? transKey = null)
    {
        monoItem.setItemInfo(itemData, transKey);
        setReachMark(isReach);
    }

    /// <summary>
    /// Can also be called alone, when only the mark changes and the item stays.
    /// </summary>
    public void setReachMark(bool isReach) => wnd.reachMark.Active = isReach;

    public void Show((CommonItemData Item, bool IsReach) need) => setItemInfo(need.Item, need.IsReach);
}

public sealed class GGUIMonoCollectItemGrid : _TKVCNVMonoContainerWnd<GGUIMonoCollectItem>;

[Window]
public sealed partial class GGUIWndCollectItemGrid : Container<(CommonItemData, bool), GGUIWndCollectItem>
{
    /// <summary>How often it has been shown since it was reset.</summary>
    public long serialize { get; private set; }

    /// <summary>
    /// Null needs leave the list as it was, and null entries are skipped. The first held entry of
    /// the same item decides: needing 5, a count of 5 is marked and 4 isn't. An item that isn't
    /// held compares as null, which is never enough.
    /// </summary>
    public void showItemList(IEnumerable<CommonCostItem?>? needItemList, IReadOnlyList<CommonCostItem> hasItemList)
    {
        if (needItemList != null)
            Show([
                .. needItemList.OfType<CommonCostItem>()
                    .Select(need =>
                        (need.toCommonItemData(), hasItemList.FirstOrDefault(held => held.item == need.item)?.count >= need.count)),
            ]);
    }

    protected override void _onShowWnd() => serialize++;

    protected override void _onReset()
    {
        serialize = 0;
        base._onReset();
    }
}
