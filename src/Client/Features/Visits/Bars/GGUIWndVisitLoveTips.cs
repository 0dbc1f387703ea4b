/*
 * Floats a tip with an icon and a text above the other windows. The scene's showTip first waits
 * until the scene is shown and then hands the tip to the window.
 */
namespace Client.Features.Visits;

[Page(typeof(GGUIWndVisitLoveTips))]
public sealed partial class GUIAddSceneVisitLoveTips : _A_AdditionUIScene
{
    /// <returns>Ends when the tip is seen, or can't be.</returns>
    public async Task showTip(VisitLoveTip tip)
    {
        await showScene();
        GGUIWndVisitLoveTips.instance.showTip(tip);
    }
}

[Binding("gui/game_gui.qpk", "visit_love_tips")]
public sealed class GGUIMonoVisitLoveTips : _A_GGUI_BasicUIWndMono
{
    public SceneObject goTipParent;
    public GGUIMonoIconNumTip? monoStrTip;
}

/// <summary>Tells whom the flowers are now enough for.</summary>
[Window(EKVUIWndLayer.TOP_NOOP)]
public sealed partial class GGUIWndVisitLoveTips : _A_GGUI_Wnd<GGUIMonoVisitLoveTips>
{
    [Part] FloatingTips<GGUIWndIconNumTip> monoStrTip;

    public void showTip(VisitLoveTip tip)
    {
        // The window may have closed again during the wait; the tip is then dropped quietly.
        if (!scope.IsEnded)
            monoStrTip.Show()?.setTipData(tip.spt_icon, tip.str);
    }
}
