namespace Client.Login;

[Binding("gui/plat_gui.qpk", "win_versioninfo")]
public sealed class PGUIMonoVersion : _A_GGUI_BasicUIWndMono
{
    public Label ClientVersion, ServerVersion, AssetsVersion, AreaPlatVersion, DebugInfo;

    /// <summary>Forgets all that the game keeps on this machine.</summary>
    public SceneObject btnCleanArchivedFile;
}

/// <summary>Tells on the login screens which versions these are.</summary>
[Window(EKVUIWndLayer.TOP)]
public sealed partial class PGUIWndVersion : _A_ZR_PGUI_Wnd<PGUIMonoVersion>
{
    public void setClientVersion(string text) => Set(static wnd => wnd.ClientVersion, text);
    public void setServerVersion(string text) => Set(static wnd => wnd.ServerVersion, text);
    public void setAssetsVersion(string text) => Set(static wnd => wnd.AssetsVersion, text);
    public void setAreaPlatVersion(string text) => Set(static wnd => wnd.AreaPlatVersion, text);
    public void setDebugInfo(string text) => Set(static wnd => wnd.DebugInfo, text);

    [Click("btnCleanArchivedFile")]
    void _onBtnCleanArchivedFileClick()
    {
        MesMgr.instance.showTwoBtnMes(
            Text("#1_clear_res_tip"), Text("#1_ok"), SavedFiles._clean, Text("#1_cancel"), null);
    }

    [Listen(WinMsgType.ON_GAME_INIT_DONE), Listen(WinMsgType.ON_GAME_LOGIN_DONE)]
    void OnNeedRefreshVersion() => PUIAddSceneVersion.instance._initShow();

    [Listen(WinMsgType.ON_GAME_ENTER_GET_SERVER_ID)]
    void OnRefreshDebugInfo(int serverId) => PUIAddSceneVersion.instance.setDebugInfo(serverId);

    void Set(Func<PGUIMonoVersion, Label> label, string text)
    {
        if (isLoaded)
            label(wnd).Text = text;
    }
}
