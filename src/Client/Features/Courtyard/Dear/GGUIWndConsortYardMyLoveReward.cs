/*
 * Shows, for each dear consort, how many activities they joined and the experience these brought.
 * The node holds its entry back until the garden scene is ready, and then the window fills one
 * cell for each profit. The callback given to the node runs from its onClose, so the caller can go
 * on from there.
 */
using Client.Features.Consorts;
using Client.Features.Heroes;

namespace Client.Features.Courtyard;

[Binding("gui/game_gui.qpk", "win_consort_yard_dear_consort_finish")]
public sealed class GGUIMonoConsortYardMyLoveReward : GGUIMonoHeroResult
{
    public _TKVCNVMonoContainerWnd<GGUIMonoConsortYardMyLoveRewardContainerItem> monoContainer;
}

/// <summary>What the dear consorts have brought home from their visits.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndConsortYardMyLoveReward : HeroResultWnd<GGUIMonoConsortYardMyLoveReward>
{
    [Part(Interval = 0.15)] Container<Common_ConferConsortActivityProfit, GGUIWndConsortYardMyLoveRewardContainerItem> monoContainer;

    /// <param name="callback">Comes when it has been closed.</param>
    [Node("GQueueConsortYardMyLoveReward", Type = EZRUIQueueNodeType.MAIN, NeedAutoRemove = true, isOnlyUINode = false)]
    public void setData(List<Common_ConferConsortActivityProfit> infoList, Action? callback) => monoContainer.Show(infoList);
}

partial class GQueueConsortYardMyLoveReward
{
    /// <summary>Over the garden, unless the player has gone elsewhere before the answer came.</summary>
    public override async void EnterNode()
    {
        await GTDAddSceneConsortCourtyard.instance.Ready();
        // The node may have been closed during the wait above. Entering it then would bring up a
        // window that has already been dismissed.
        if (!Closed.IsCompleted)
            base.EnterNode();
    }

    /// <summary>
    /// Runs whether or not the window was entered before the close.
    /// </summary>
    public override void onClose() => callback?.Invoke();
}

public sealed class GGUIMonoConsortYardMyLoveRewardContainerItem : _TKVCNVMonoGridItem
{
    public Image imgConsortIcon, imgSpec;
    public Label txtConsortName, txtJoinActivityNum, txtExp;
}

[Window]
public sealed partial class GGUIWndConsortYardMyLoveRewardContainerItem
    : ListCell<Common_ConferConsortActivityProfit, GGUIMonoConsortYardMyLoveRewardContainerItem>
{
    protected override void Show(Common_ConferConsortActivityProfit profit)
    {
        // A profit for a consort who isn't in the roster leaves the cell with what it had.
        if (PlayerConsortComponent.instance.getConsortInfo(profit.consortId) is not { } consort)
            return;
        wnd.imgConsortIcon.Show(consort.consortRefObj.image_all_body);
        // The speciality level may be missing, and the image then gets null.
        wnd.imgSpec.Show(consort.getSpecLevel()?.spt_spec_bg);
        wnd.txtConsortName.Text = consort.getName();
        wnd.txtJoinActivityNum.Say("#1_consort_yard_join_activity_num", profit.activityCount);
        wnd.txtExp.Say("#1_consort_experience", profit.experienceSum);
    }
}
