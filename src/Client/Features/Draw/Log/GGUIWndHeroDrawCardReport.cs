/*
 * Shows a list of report lines that its owner hands to setInfo, one cell to a line. The window
 * loads itself at need, fills the container and scrolls a frame later. Closing is left to the
 * owner: the back key ends in clickAction, and nothing here hides the window.
 */
namespace Client.Features.Draw;

[Binding("gui/game_gui.qpk", "draw_card_report")]
public sealed class GGUIMonoHeroDrawCardReport : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public _TKVCNVMonoContainerWnd<GGUIMonoHeroDrawCardReportItem> monoHeroDrawCardReportContainer;
}

/// <summary>The whole log, which opens at its end, where the newest line stands.</summary>
[Window]
public sealed partial class GGUIWndHeroDrawCardReport : _A_GGUI_PrefabSubWnd<GGUIMonoHeroDrawCardReport>
{
    [Part] Container<string, GGUIWndHeroDrawCardReportItem> monoHeroDrawCardReportContainer;

    /// <summary>The player wants it closed.</summary>
    public Action? clickAction { get; set; }

    public async Task setInfo(List<string> showList)
    {
        if (!isLoaded)
            await load();
        _ = showWnd();
        scope.TakeBackKey(_doQuitNode);
        monoHeroDrawCardReportContainer.Show(showList);
        // The scroll waits a frame, so that the new cells can be in place before the list moves to
        // its end.
        await scope.NextFrame();
        monoHeroDrawCardReportContainer.moveToBottom();
    }

    protected override void _doQuitNode() => clickAction?.Invoke();
}

public sealed class GGUIMonoHeroDrawCardReportItem : _TKVCNVMonoGridItem
{
    public Label txtReport;
}

[Window]
public sealed partial class GGUIWndHeroDrawCardReportItem : ListCell<string, GGUIMonoHeroDrawCardReportItem>
{
    protected override void Show(string report) => wnd.txtReport.Text = report;
}
