/*
 * Announces the tokens and items a guest receives for joining a banquet. setInfo fills the label
 * and the item grid from one settlement record, while the base class plays the effects on showing.
 * The callback is left to the node.
 */
namespace Client.Features.Banquets;

[Binding("gui/game_gui.qpk", "win_dinner_join_settlement")]
public sealed class GGUIMonoDinnerJoinSettlement : DinnerGainMono
{
    public GGUIMonoCommonItemGrid monoItemGrid;
}

/// <summary>What a guest gets for the gift.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndDinnerJoinSettlement : DinnerGainWnd<GGUIMonoDinnerJoinSettlement>
{
    [Part] GGUIWndCommonItemGrid monoItemGrid;

    [Node("GQueueAddNodeDinnerJoinSettlement", Type = EZRUIQueueNodeType.MAIN, View = EZRUIQueueUIViewType.DINNER)]
    public void setInfo(DinnerJoinSettlementInfo settlementInfo, Action? onQuitNodeAction)
    {
        wnd.txtDinnerCoin.Text = GGUIWndDinnerUtil.Coins(settlementInfo.mIDinnerCoin);
        monoItemGrid.showItemList(settlementInfo.mLItemList);
    }
}

partial class GQueueAddNodeDinnerJoinSettlement
{
    /// <summary>
    /// Runs when the node quits by rollback; the callback may be null, as it is when the notice is
    /// made after taking a seat.
    /// </summary>
    public override void onRollBackQuit() => onQuitNodeAction?.Invoke();
}
