/*
 * Lists the oblations, a cell for each row of the reference table, and lets a member make one.
 * What a cell shows depends on the member's goods and on whether today's oblation is made, so the
 * window redraws the cells when the bag or the devotion changes. A click only sends the request.
 */
namespace Client.Features.Alliance;

[Binding("gui/game_gui.qpk", "win_alliance_fete_oblation")]
public sealed class GGUIMonoAllianceFeteOblationList : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public _TKVCNVMonoContainerWnd<GGUIMonoAllianceFeteOblationItem> monoAllianceFeteOblationContainer;
}

/// <summary>The oblations, of which each member makes one a day.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAllianceFeteOblation", View = EZRUIQueueUIViewType.ALLIANCE)]
public sealed partial class GGUIWndAllianceFeteOblationList : _A_GGUI_Wnd<GGUIMonoAllianceFeteOblationList>
{
    [Part] Container<AllianceOblationRefObj, GGUIWndAllianceFeteOblationItem> monoAllianceFeteOblationContainer;

    protected override void _onShowWndQX() =>
        monoAllianceFeteOblationContainer.Show(GRefdataCoreMgr.instance.allianceOblationRefCore.refList);

    /// <summary>
    /// The rows themselves don't change while the window is open, so it is enough to redraw the
    /// cells without filling the container again.
    /// </summary>
    [
        Listen(WinMsgType.ON_BAG_ITEM_ADD),
        Listen(WinMsgType.ON_BAG_ITEM_REMOVE),
        Listen(WinMsgType.ON_BAG_ITEM_UPDATE),
        Listen(WinMsgType.ON_ALLIANCE_DEVOTE_CHG)
    ]
    void _refreshWnd() => monoAllianceFeteOblationContainer.forceRefreshAllItem();
}

public sealed class GGUIMonoAllianceFeteOblationItem : _TKVCNVMonoGridItem
{
    public Label txtname, txtAddExp, txtAddHot, txtAddDevote, txtCostCount;
    public Image imgIcon, imgCostIcon;
    public SceneObject btnItem;
}

[Window]
public sealed partial class GGUIWndAllianceFeteOblationItem : ListCell<AllianceOblationRefObj, GGUIMonoAllianceFeteOblationItem>
{
    protected override void Show(AllianceOblationRefObj row)
    {
        wnd.imgIcon.Show(row.oblation_icon);
        wnd.txtname.Say(row.oblation_name);
        wnd.txtAddExp.Text = $"{row.add_alliance_exp}";
        wnd.txtAddHot.Text = $"+{row.add_hot}";
        wnd.txtAddDevote.Text = $"+{row.add_devote}";
        AllianceTexts.ShowPrice(row.oblation_cost, wnd.imgCostIcon, wnd.txtCostCount);
        // Must follow ShowPrice, whose count it replaces for a bag item: a getItemCount of 3 reads
        // 3/1. Other costs keep the text of ShowPrice.
        if (row.oblation_cost.item?.itemType == EItemType.BAG_ITEM)
            wnd.txtCostCount.Say("#1_{0}/{1}", row.oblation_cost.getItemCount(), 1);
        wnd.btnItem.Grey(AllianceComponent.instance.GetIsDevote());
    }

    [Click]
    void btnItem()
    {
        // Asked before the price, so that a member who is done for the day hears that and not that
        // goods are lacking. The price check brings up its own notice on failure, hence no last
        // branch.
        if (AllianceComponent.instance.GetIsDevote())
            CenterTip.Show("#1_alliance_already_devote");
        else if (ZRGCommon.isItemEnough(Data.oblation_cost, popNotEnough: true))
            AllianceComponent.instance.ReqDevoteOblatiion(Data.oblation_type);
    }
}
