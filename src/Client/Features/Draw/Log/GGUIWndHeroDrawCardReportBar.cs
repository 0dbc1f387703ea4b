/*
 * Asks the server for the draw log at intervals, runs the lines through a ticker and unfolds them
 * in a GGUIWndHeroDrawCardReport. The answer lands in PlayerDrawCardComponent.heroDrawCardInfo,
 * and ON_HERO_REPORT_CHANGE makes showNewestReport read it from there. The toggle and the list's
 * own closing both end in _onClickExpandToggle, which goes by tgeExpand.isOn to tell whether the
 * list is open.
 */
namespace Client.Features.Draw;

[Binding("gui/game_gui.qpk", "win_draw_card_reportbar")]
public sealed class GGUIMonoHeroDrawCardReportBar : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoScrolTextInfo texDrawCardReport;
    public GGUIMonoCommonTab tgeExpand;
    public UIRect heroDrawCardReportParent;

    /// <summary>Seen once somebody has drawn.</summary>
    public List<SceneObject> onNoHaveHide = [];

    /// <summary>Seconds from one question for news to the next.</summary>
    public float refreshTime = 5;

    /// <summary>Blanks between two lines.</summary>
    public int showSpace = 12;
}

/// <summary>Everybody's draws run by, the newest first. Unfolded, they stand in a list.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndHeroDrawCardReportBar : _A_GGUI_Wnd<GGUIMonoHeroDrawCardReportBar>
{
    [Part] GGUIWndScrolTextInfo texDrawCardReport;
    [Part] GGUIWndCommonToggle tgeExpand;

    GGUIWndHeroDrawCardReport _list = null!;

    /// <summary>
    /// Read anew at each use, because the component swaps heroDrawCardInfo for a new object when it
    /// is told the whole log.
    /// </summary>
    static List<string> Lines => PlayerDrawCardComponent.instance.heroDrawCardInfo.getHeroRollLog();

    [Listen(WinMsgType.ON_HERO_REPORT_CHANGE)]
    public void showNewestReport()
    {
        var lines = Lines;
        lines.Reverse();
        wnd.onNoHaveHide.ShowIf(lines.Count > 0);
        // With showSpace at 12, a log of A then B reads B, twelve blanks, A.
        texDrawCardReport.setShowData(
            lines.Count > 0 ? string.Join(new string(' ', wnd.showSpace), lines) : Text("#1_draw_card_running_account_tip"));
    }

    protected override void _onWndInitDoneQX()
    {
        _list = new(wnd.heroDrawCardReportParent.Object) { clickAction = _onClickExpandToggle };
        tgeExpand.onClickButton = _ => _onClickExpandToggle();
    }

    protected override void _onShowWndQX()
    {
        showNewestReport();
        scope.Run(async () =>
        {
            await scope.NextFrame();
            _reqRollHeroLogList();
            scope.Every(wnd.refreshTime, _reqRollHeroLogList);
        });
    }

    protected override void _onHideWndQX() => Fold();

    static void _reqRollHeroLogList() => Send(new GC2GS_048_004_ReqRollHeroLogList());

    void _onClickExpandToggle()
    {
        // During a reveal the list can be neither opened nor closed by hand. Hiding the bar still
        // folds it, since that calls Fold directly.
        if (HeroDrawCardShowMgr.instance.isShow)
            return;
        if (tgeExpand.isOn)
            Fold();
        else if (Lines is { Count: > 0 } lines)
        {
            tgeExpand.setSelected(true);
            scope.Run(() => _list.setInfo(lines));
        }
    }

    void Fold()
    {
        tgeExpand.setSelected(false);
        _ = _list.hideWnd();
    }
}
