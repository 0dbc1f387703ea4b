/*
 * Tells the player of items that will go with their activities. The dealer opens the window's node
 * with the component's list, the window groups the items by activity, and each cell shows one
 * activity's name, time left and items. When the dealer is done, it empties the list in the
 * component.
 */
using ExpiringItems = System.Linq.IGrouping<long, Protocol.Common_ItemInfo>;

namespace Client.Features.Activities;

/// <summary>It empties the list that it is given, so that one which was queued twice has nothing left to tell.</summary>
public sealed class NoticeDealer_ActivityItemOver(List<Common_AbountExipredItem> itemList)
    : NodeNotice(() => itemList.Count > 0 ? new GQueueCommonActivityItemUnused(itemList) : null)
{
    /// <summary>
    /// Works through sharing: checkItemListTip hands over the component's own list and
    /// clearItemList empties it in place, so itemList here is empty too.
    /// </summary>
    protected internal override void _onDealerDone() => CommonActivityComponent.instance.clearItemList();
}

[Binding("gui/game_gui.qpk", "win_c_a_unused_item")]
public sealed class GGUIMonoActivityUnused : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public _TKVCNVMonoContainerWnd<GGUIMonoActivityUnusedItem> monoActivityUnusedContainer;
}

/// <summary>The items that will go with their activities.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndActivityUnused : _A_GGUI_Wnd<GGUIMonoActivityUnused>
{
    [Part] Container<ExpiringItems, GGUIWndActivityUnusedItem> monoActivityUnusedContainer;

    /// <summary>
    /// Makes one cell for each activity, in the order in which the activities first appear in the
    /// list.
    /// </summary>
    [Node("GQueueCommonActivityItemUnused", Type = EZRUIQueueNodeType.MAIN)]
    public void setParam(List<Common_AbountExipredItem> itemList) =>
        monoActivityUnusedContainer.Show([.. itemList.GroupBy(static one => one.activityId, static one => one.itemInfo)]);
}

public sealed class GGUIMonoActivityUnusedItem : _TKVCNVMonoGridItem
{
    public Label txtName, txtTime;
    public GGUIMonoCommonItemGrid monoActivityUnusedListContainer;
}

[Window]
public sealed partial class GGUIWndActivityUnusedItem : ListCell<ExpiringItems, GGUIMonoActivityUnusedItem>
{
    [Part] GGUIWndCommonItemGrid monoActivityUnusedListContainer;

    protected override void Show(ExpiringItems items)
    {
        // Null if the activity has been removed meanwhile; its items are still listed, without
        // name or time.
        var activity = CommonActivityComponent.instance.getActivityInfo(items.Key);
        wnd.txtName.Text = activity?.name ?? "";
        // Blanked first, so that no earlier text is left when there is no deadline to show.
        wnd.txtTime.Text = "";
        wnd.txtTime.Show(activity?.UntilClose);
        monoActivityUnusedListContainer.showItemList(items);
    }
}
