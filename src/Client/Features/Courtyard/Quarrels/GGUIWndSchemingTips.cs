/*
 * Shows the quarrel banner for the length of its clip, then quits the scene and calls back.
 */
namespace Client.Features.Courtyard;

[Page(typeof(GGUIWndSchemingTips))]
public sealed partial class GUIAddSceneSchemingTips : _A_AdditionUIScene
{
    public void showSceneAndCallback(Action callback)
    {
        // Set first, because the timer starts with the show and lasts 0 without a clip.
        GGUIWndSchemingTips.instance.setCloseCallback(callback);
        _ = showScene();
    }
}

[Binding("gui/game_gui.qpk", "win_incident_tip")]
public sealed class GGUIMonoSchemingTips : _A_GGUI_BasicUIWndMono
{
    public ClipPlayer? anim;
}

/// <summary>The banner that announces a quarrel. It stays as long as its clip, whatever is tapped.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndSchemingTips : _A_GGUI_Wnd<GGUIMonoSchemingTips>
{
    Action? _closed;

    public void setCloseCallback(Action? action) => _closed = action;

    protected override void _onShowWndQX() => scope.Run(async () =>
    {
        await scope.Wait(wnd.anim?.LengthOf(wnd.anim.Default) ?? 0);
        // Cleared before it is called, so it runs once and may itself set a callback for the next
        // banner.
        var closed = _closed;
        _closed = null;
        GUIAddSceneSchemingTips.instance.quitScene();
        closed?.Invoke();
    });

    protected override void _doQuitNode() { }
}
