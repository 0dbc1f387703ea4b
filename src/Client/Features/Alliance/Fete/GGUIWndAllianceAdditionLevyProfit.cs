/*
 * Shows the gold, food and soldiers of the day's levy, each beside the share that the current
 * flame adds. Opening draws an empty message first and then asks the server, whose answer reaches
 * the same _refreshWnd as a listener.
 */
namespace Client.Features.Alliance;

[Binding("gui/game_gui.qpk", "win_alliance_fete_oblation_addition")]
public sealed class GGUIMonoAllianceAdditionLevyProfit : _A_GGUI_BasicUIWndMono
{
    public Label flameLevel, flameEffect, todayGold, profitGold, todayFood, profitFood, todaySoldier, profitSoldier;
}

/// <summary>The day's levy beside what the flame adds to it.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAllianceAdditionLevyProfit", View = EZRUIQueueUIViewType.ALLIANCE)]
public sealed partial class GGUIWndAllianceAdditionLevyProfit : _A_GGUI_Wnd<GGUIMonoAllianceAdditionLevyProfit>
{
    protected override void _onShowWndQX()
    {
        _refreshWnd(new());
        AllianceComponent.instance.ReqTodayLevyProfit();
    }

    [Listen(WinMsgType.ON_ALLIANCE_LEVY_PROFIT_RET)]
    void _refreshWnd(GS2GC_023_027_RetTodyLevyProfit takings)
    {
        // With no alliance or flame there is no rate to work with, so the labels stay as they are.
        if (AllianceComponent.instance.GetAllianceInfo()?.CurFlameLevel is not { } flame)
            return;
        wnd.flameLevel.Say("#1_level", flame.level);
        wnd.flameEffect.Text = Percent(flame.levy_addition);
        Show(takings.goldCount, wnd.todayGold, wnd.profitGold);
        Show(takings.foodCount, wnd.todayFood, wnd.profitFood);
        Show(takings.soldierCount, wnd.todaySoldier, wnd.profitSoldier);

        void Show(long count, Label today, Label profit)
        {
            today.Text = count.ToLargeString();
            // The rate is in ten-thousandths: 1,500 at 2,000 gives 300. Multiplying first matters,
            // since 1,500 / 10,000 would already be cut to 0.
            profit.Text = (count * flame.levy_addition / 10_000).ToLargeString();
        }
    }
}
