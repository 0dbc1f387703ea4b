/*
 * Shows an activity's shop as groups of goods, with a countdown and the player's holdings of each
 * thing the goods cost. setParam stores the activity id and draws, and Refresh draws again from
 * the same id whenever scores, stock or the activity change. Each group becomes a
 * GGUIWndActivityShopItem, which looks up its table row for heading and lock and passes its goods
 * on to an inner container. The row of means is worked out from the groups on display, so it
 * follows the goods.
 */
using ShopGroup = System.Linq.IGrouping<long, Client.Features.Activities.CommonActivityShopItemInfo>;

namespace Client.Features.Activities;

[Binding("gui/game_gui.qpk", "win_activity_shop")]
public sealed class GGUIMonoActivityShop : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public RawImage imgBackGround;
    public Label txtTitle, leftTime, txtScore;
    public _TKVCNVMonoContainerWnd<GGUIMonoActivityShopItem> monoActivityShopContainer;

    /// <summary>What the shop takes, with how much of it the player has.</summary>
    public GGUIMonoCommonItemGrid monoCostItemList;
}

/// <summary>The shop of an activity, in groups that may be locked.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndActivityShop : _A_GGUI_Wnd<GGUIMonoActivityShop>
{
    /// <summary>
    /// An activity id, not a kind: it selects the title in setParam and is what OpenHuntingShop
    /// opens.
    /// </summary>
    const long HuntingShop = 1;

    [Part] Container<ShopGroup, GGUIWndActivityShopItem> monoActivityShopContainer;
    [Part] GGUIWndCommonItemGrid monoCostItemList;

    long _activityId;

    CommonActivityInfo? Activity => CommonActivityComponent.instance.getActivityInfo(_activityId);

    [Node("GQueueCommonActivityShop", Type = EZRUIQueueNodeType.MAIN), JumpTarget(EMainNodeEffectOp.ACTIVITY_SHOP)]
    public void setParam(long activityId)
    {
        // Must be set before Refresh, which finds both the activity and its score through it. Only
        // this entry scrolls to the top; later refreshes keep the player's place.
        _activityId = activityId;
        wnd.txtTitle.Say(activityId == HuntingShop ? "#1_hunting_stall" : "#1_festival_market");
        Refresh();
        monoActivityShopContainer.moveToTop();
    }

    [JumpTarget(EMainNodeEffectOp.HUNTING_SHOP)]
    internal static void OpenHuntingShop() => new GQueueCommonActivityShop(HuntingShop).Open();

    /// <summary>A new score may open a group.</summary>
    [Listen(WinMsgType.ON_ACTIVITY_SCORE_UPDATE), Listen(WinMsgType.ON_UPDATE_COMMON_ACTIVITY_SHOP)]
    [Listen(WinMsgType.ON_UPDATE_COMMON_ACTIVITY), Listen(WinMsgType.ON_COMMON_ACTIVITY_CLOSE)]
    void Refresh()
    {
        wnd.imgBackGround.Show(Activity?.bgIcon);
        // The nearer event is counted down. With 5 hours to the close and 8 to the next clearing,
        // the end is shown; with 20 to the close, the refresh is. Without an activity the refresh
        // branch runs with a null deadline.
        wnd.leftTime.Text = "";
        // The last night brings no new stock.
        if (Activity is { } activity && activity.UntilClose.LeftMs < activity.time2ClearShopRecord.LeftMs)
            wnd.leftTime.Show(activity.UntilClose, TimeUtil.SecondsToTime_DayHourOrHMS, "#1_rushrank_end_reward_time");
        else
            wnd.leftTime.Show(Activity?.time2ClearShopRecord, TimeUtil.SecondsToTime_DayHourOrHMS, "#1_refresh_left_time");
        monoActivityShopContainer.Show(Activity?.ShopGroups ?? [], keepsPlace: true);
        ShowMeans();
    }

    /// <summary>
    /// Reads the groups back from the container, so it has to run after the container's Show in
    /// Refresh.
    /// </summary>
    void ShowMeans()
    {
        // Goods whose cost isn't a CommonItem drop out at OfType, and Distinct leaves one entry
        // for a currency that several goods share.
        var means = monoActivityShopContainer.Things
            .SelectMany(static group => group)
            .Select(static goods => goods.ActivityShopRef.cost_item.item)
            .OfType<CommonItem>()
            .Distinct()
            .ToList();
        monoCostItemList.showItemList(means.ConvertAll(static item => new CommonCostItem(item, ZRGCommon.getItemCount(item))));
        // The score label appears only if some good on display is paid for with activity score.
        wnd.txtScore.Object.Active = means.Exists(static item => item.itemType == EItemType.ACTIVITY_SCORE);
        wnd.txtScore.Say("#1_activity_shop_score", CommonActivityComponent.instance.getActivitySocre(_activityId));
    }
}

partial class GQueueCommonActivityShop
{
    protected override Lack? Lacks => CommonActivityComponent.instance.Lacks(activityId);
}

public sealed class GGUIMonoActivityShopItem : _TKVCNVMonoGridItem
{
    public Label txtLock;
    public _TKVCNVMonoContainerWnd<GGUIMonoActivityShopListItem> monoActivityShopListContainer;
    public List<SceneObject> goList = [], lockGoList = [];
    public List<Graphic> qxGrayList = [];
}

/// <summary>A group of goods under its heading.</summary>
[Window]
public sealed partial class GGUIWndActivityShopItem : ListCell<ShopGroup, GGUIMonoActivityShopItem>
{
    [Part] Container<CommonActivityShopItemInfo, GGUIWndActivityShopListItem> monoActivityShopListContainer;

    /// <summary>
    /// A group without a table row counts as open, since null == false is false. The goods' own
    /// cells call this too, so heading and goods agree on the lock.
    /// </summary>
    internal static bool IsLocked(long groupId) =>
        GRefdataCoreMgr.instance.activityShopGroupRefCore.getRef(groupId)?.unlock_condition.IsEnable() == false;

    protected override void Show(ShopGroup group)
    {
        var row = GRefdataCoreMgr.instance.activityShopGroupRefCore.getRef(group.Key);
        var isLocked = IsLocked(group.Key);
        monoActivityShopListContainer.Show(group);
        // Without a row the goods are still listed, but the heading objects are hidden and txtLock
        // isn't touched.
        wnd.goList.ShowIf(row != null);
        wnd.lockGoList.ShowIf(isLocked);
        wnd.qxGrayList.ForEach(graphic => graphic.Grey(isLocked));
        if (row != null)
            wnd.txtLock.Say(isLocked ? row.lock_desc : row.unlock_desc, [.. row.desc_args]);
    }
}
