/*
 * Puts up the login's backdrop window and plays music for as long as its scene is entered. Once
 * the scene is ready it makes one object from a music template and registers it with
 * PlayerAudioMgr; quitting undoes both. Closing a notice calls OfferNotice, which adds the button
 * that reopens it.
 */
namespace Client.Login;

[Binding("gui/plat_gui.qpk", "win_login_bg")]
public sealed class PGUIMonoLoginBG : _A_GGUI_BasicUIWndMono
{
    public Button btnHelp;
}

/// <summary>What stands behind all windows of the login.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class PGUIWndLoginBG : _A_ZR_PGUI_Wnd<PGUIMonoLoginBG>
{
    /// <summary>Its pages are the platform's.</summary>
    protected override void _onShowWnd()
    {
        base._onShowWnd();
        wnd.btnHelp.Object.Active = QXSDKMgr.instance.isUseSDK;
    }

    [Click] void btnHelp() => LoginHelp.Open();
}

/// <summary>The backdrop of the login, with its music.</summary>
public sealed class PUIAddSceneLoginBG : CoverScene
{
    SceneObject? _music;

    public static PUIAddSceneLoginBG instance => PTBSingleton<PUIAddSceneLoginBG>.instance;

    protected override IReadOnlyList<ILoadWindow> Shows => [PGUIWndLoginBG.instance];

    /// <summary>Shows the button that opens the notice again, if there is one.</summary>
    public void OfferNotice()
    {
        if (isEntered && NoticeMgr.instance.hasBeforeNotice)
            _ = Offer(PGUIWndNoticeEntranceBar.instance);
    }

    protected override async void _onSceneInited()
    {
        base._onSceneInited();
        var info = PTBPLoginCommonInfo.instance.obj;
        // A bundle that isn't found gives a finished task with null, so the await works and the
        // login stays without music.
        var template = await (
            Bundle.Find(info.music.assetPath)?.LoadAsync<Template>(info.music.objName) ?? Task.FromResult<Template?>(null));
        // The scene may have been quit during the load, or entered again and given its music by
        // another call; a second object would overwrite the only reference to the first.
        if (template == null || !isEntered || _music != null)
            return;
        _music = template.Make(null);
        _music.Name = "bk_audio";
        _music.Get<AudioSource>()?.Volume = info.initAudioBGVolume;
        PlayerAudioMgr.instance.registPlatBgMusic(_music);
        _music.Active = true;
    }

    protected override void _onQuitUIScene()
    {
        if (_music == null)
            return;
        // Unregistered while the object still exists; the null afterwards lets the next entry make
        // new music.
        PlayerAudioMgr.instance.unRegistPlatBgMusic(_music);
        _music.Destroy();
        _music = null;
    }
}
