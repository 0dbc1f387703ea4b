/*
 * Holds the welfare pages for the month cards and the year card. Their card panels are
 * GGUIMonthCardOperation parts that draw themselves, so the month page adds just the note on the
 * super card.
 */
namespace Client.Features.Welfare;

[Binding("gui/game_gui.qpk", "win_month_card")]
public sealed class GGUIMonoMonthCard : _A_GGUI_BasicUIWndMono
{
    public MonthCardOptMono normalCardOpt, superCardOpt;
    public Label txtSuperCardNote;
}

[Window]
public sealed partial class GGUIWndMonthCardPage : _A_GGUI_PrefabSubWnd<GGUIMonoMonthCard>
{
    const double UsualPrice = 14.99;

    [Part] GGUIMonthCardOperation normalCardOpt;
    [Part] GGUIMonthCardOperation superCardOpt;

    protected override void _onShowWndQX()
    {
        var row = GRefdataCoreMgr.instance.monthCardRefCore.getRef((long)EMonthCardType.SUPER_MONTH_CARD);
        // Without a table row the note falls back to UsualPrice.
        wnd.txtSuperCardNote.Say("#1buy_super_month_card_only{0:F2}", row?.price ?? UsualPrice);
        // A card the player never had gives null, which also differs from true, so the note shows
        // unless the super card is running.
        wnd.txtSuperCardNote.Object.Active =
            PlayerMonthCardComponent.instance.lookupMonthCard(EMonthCardType.SUPER_MONTH_CARD)?.IsRunning != true;
    }
}

[Binding("gui/game_gui.qpk", "win_year_card")]
public sealed class GGUIMonoYearCard : _A_GGUI_BasicUIWndMono
{
    public MonthCardOptMono cardOpt;
}

[Window]
public sealed partial class GGUIWndYearCardPage : _A_GGUI_PrefabSubWnd<GGUIMonoYearCard>
{
    [Part] GGUIMonthCardOperation cardOpt;
}
