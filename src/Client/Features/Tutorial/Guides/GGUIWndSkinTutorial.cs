namespace Client.Features.Tutorial;

[Binding("gui/guide_gui.qpk", "win_skin_tutorial")]
public sealed class GGUIMonoSkinTutorial : _A_GGUI_BasicUIWndMono
{
    public SceneObject goAll, btnClose, btnSkinTutorial;
}

/// <summary>Offers to do without all forced lessons.</summary>
[Window(EKVUIWndLayer.TOP)]
public sealed partial class GGUIWndSkinTutorial : _A_GGUI_Wnd<GGUIMonoSkinTutorial>
{
    protected override void _doQuitNode() => hideWnd();

    /// <param name="hole">On the canvas; it gives way to it.</param>
    internal void Offer(bool isOffered, Rect? hole)
    {
        if (isLoaded)
            wnd.goAll.Active = isOffered && hole?.Overlaps(wnd.goAll.Rect.BoundsIn(UIRoot.Current.Rect)) != true;
    }

    [Click]
    void btnSkinTutorial()
    {
        PlayerTutorialComponent.instance.forceSetAllForceDone();
        _ = hideWnd();
    }
}
