/*
 * Shows the growth fund's steps in a grid, with a buy button and a text that follow whether the
 * fund is bought and wholly drawn. Showing the page fills the grid from the reference table, sets
 * the button area and then scrolls to the first claimable step. After that, a draw, a payment or a
 * reload refreshes the button area and the rows in place, without a new scroll. The state itself
 * is read from PlayerGrowthFundComponent each time.
 */
using Client.Features.Advice;

namespace Client.Features.Welfare;

[Binding("gui/game_gui.qpk", "welfare_page_fund")]
public sealed class GGUIMonoGrowthFundPage : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnBuy;
    public List<SceneObject> unBuyShow = [], onMaxHide = [];
    public Label txt;
    public _TKVCNVMonoGridWnd<GGUIMonoGrowthFundGridItem> monoGrowthFundGrid;
    public GGUIMonoCommonBodyTdShow monoTdShow;
}

/// <summary>The steps of the fund, from the first that can be claimed.</summary>
[Window]
public sealed partial class GGUIWndGrowthFundPage : _A_GGUI_PrefabSubWnd<GGUIMonoGrowthFundPage>
{
    [Part] Grid<GrowthFundRefObj, GGUIWndGrowthFundGridItem> monoGrowthFundGrid;
    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    static PlayerGrowthFundComponent Fund => PlayerGrowthFundComponent.instance;

    protected override void _onShowWndQX()
    {
        var steps = GRefdataCoreMgr.instance.growthFundRefCore.refList;
        monoTdShow.showWndByMonoConfig();
        monoGrowthFundGrid.Show(steps);
        _refreshBtnState();
        var due = steps.FindIndex(static step =>
            Fund.getFundState(step.id, step.condition) is EGrowthFundRewardState.FREE_REACH or EGrowthFundRewardState.PAY_REACH);
        // FindIndex gives -1 when nothing can be claimed and 0 when the first step can, and
        // neither needs a scroll. With two drawn steps before a claimable one it gives 2, and the
        // grid moves there a frame after Show.
        if (due > 0)
            scope.Run(async () =>
            {
                await scope.NextFrame();
                monoGrowthFundGrid.smoothMoveToItemTop(due);
            });
    }

    [Listen(WinMsgType.CUSTOM_RELOAD), Listen(WinMsgType.ON_GROWTH_FUND_DRAW), Listen(WinMsgType.ON_GROWTH_FUND_PAY)]
    void _onDrawFundReward()
    {
        _refreshBtnState();
        monoGrowthFundGrid.forceRefreshAllItem();
    }

    void _refreshBtnState()
    {
        wnd.unBuyShow.ShowIf(!Fund.hasPay);
        wnd.onMaxHide.ShowIf(!Fund.isAllDraw());
        // Once the fund is bought, isAllDraw reads the paid list, so the max tip means that the
        // paid rewards are all drawn. Before that, the price text wins whatever this holds.
        var next = Fund.isAllDraw() ? "#1_growth_fund_max_tip" : "#1_growth_fund_level_tip";
        wnd.txt.Say(Fund.hasPay ? next : "#1_growth_fund_price");
    }

    [Click]
    void btnBuy()
    {
        if (!Fund.hasPay)
            CenterTip.Show("#1_player_coming_soon");
        else if (!Fund.isAllDraw())
            new GQueueAddNodeLevelUpRecommendJump().Open();
    }
}
