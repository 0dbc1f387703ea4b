namespace Client.Features.Tutorial;

[Binding("gui/guide_gui.qpk", "win_skin_tutorial")]
public sealed class GGUIMonoSkinTutorial : _A_GGUI_BasicUIWndMono
{
    public SceneObject goAll, btnClose, btnSkinTutorial;

    /// <summary>How far above the clerk's feet it hangs, on his letter.</summary>
    public float above;
}

/// <summary>Offers to do without all forced lessons.</summary>
[Window(EKVUIWndLayer.TOP)]
public sealed partial class GGUIWndSkinTutorial : _A_GGUI_Wnd<GGUIMonoSkinTutorial>
{
    /// <summary>It waits for the clerk's first word.</summary>
    protected override void _onShowWndQX() => wnd.goAll.Active = false;

    protected override void _doQuitNode() => hideWnd();

    /// <param name="hole">On the canvas; it gives way to it.</param>
    /// <param name="clerk">How high he stands.</param>
    internal void Offer(bool isOffered, Rect? hole, float clerk)
    {
        if (!isLoaded)
            return;
        var rect = wnd.goAll.Rect;
        rect.AnchoredPosition = rect.AnchoredPosition with { Y = clerk + wnd.above };
        wnd.goAll.Active = isOffered && hole?.Overlaps(rect.BoundsIn(UIRoot.Current.Rect)) != true;
    }

    [Click]
    void btnSkinTutorial() => Alert.Ask("#1_guide_skip_ask", () =>
    {
        PlayerTutorialComponent.instance.forceSetAllForceDone();
        _ = hideWnd();
    }, "#1_guide_skip");
}
