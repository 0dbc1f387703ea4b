namespace Client.UI;

[Binding("gui/game_gui.qpk", "global_sfx")]
public sealed class GGUIMonoGlobalSfx : _A_GGUI_BasicUIWndMono
{
    public UIRect sfxParent;
}

[Window(EKVUIWndLayer.TOP_NOOP)]
public sealed partial class GGUIWndGlobalSfx : _A_GGUI_Wnd<GGUIMonoGlobalSfx>
{
    /// <summary>Without the window it fails as any effect without a place does.</summary>
    public void playSfx(long sfxId, Action<UISfxObj?>? onLoaded = null, Action? playComplete = null) =>
        UISfxMgr.instance.playUISfx(sfxId, go == null ? null : wnd.sfxParent, onLoaded, playComplete);
}

/// <summary>Plays an effect over the whole screen.</summary>
[Page(typeof(GGUIWndGlobalSfx))]
public sealed partial class GUIAddSceneGlobalSfx : _A_AdditionUIScene
{
    public async void playSfx(long sfxId, Action<UISfxObj?>? onLoaded = null, Action? playComplete = null)
    {
        await showScene();
        GGUIWndGlobalSfx.instance.playSfx(sfxId, onLoaded, playComplete);
    }
}
