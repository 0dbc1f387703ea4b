namespace Client.Features.Tutorial;

[Binding("gui/guide_gui.qpk", "win_skin_tutorial")]
public sealed class GGUIMonoSkinTutorial : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnSkinTutorial;
}

/// <summary>Offers to do without all forced lessons.</summary>
[Window(EKVUIWndLayer.TOP)]
public sealed partial class GGUIWndSkinTutorial : _A_GGUI_Wnd<GGUIMonoSkinTutorial>
{
    protected override void _doQuitNode() => hideWnd();

    [Click]
    void btnSkinTutorial()
    {
        PlayerTutorialComponent.instance.forceSetAllForceDone();
        _ = hideWnd();
    }
}
