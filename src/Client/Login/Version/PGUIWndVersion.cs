/*
 * Shows version texts on the login screens and offers to wipe what the game keeps of its players.
 * PUIAddSceneVersion composes the texts and hands them in through the set methods; in turn this
 * window listens for start, login and server messages and has PUIAddSceneVersion send them again.
 * A text that comes before the window is loaded is dropped, so it must be sent once more to be
 * seen.
 */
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
    /// <summary>
    /// Goes through Set, so it can be seen before the reference tables are loaded; the other four
    /// wait for them.
    /// </summary>
    public void setClientVersion(string text) => Set(static wnd => wnd.ClientVersion, text);
    public void setServerVersion(string text) => SetLater(static wnd => wnd.ServerVersion, text);
    public void setAssetsVersion(string text) => SetLater(static wnd => wnd.AssetsVersion, text);
    public void setAreaPlatVersion(string text) => SetLater(static wnd => wnd.AreaPlatVersion, text);
    public void setDebugInfo(string text) => SetLater(static wnd => wnd.DebugInfo, text);

    [Click("btnCleanArchivedFile")]
    async Task _onBtnCleanArchivedFileClick()
    {
        // Just the question differs: either way OK runs SavedFiles._clean, which ends the game,
        // and cancel has no callback.
        var question = await IsUntiedGuest() ? "#1_clear_guest_tip" : "#1_clear_res_tip";
        MesMgr.instance.showTwoBtnMes(Text(question), Text("#1_ok"), SavedFiles._clean, Text("#1_cancel"), null);
    }

    /// <summary>Nothing but this machine opens the player's account, as far as the platform can tell.</summary>
    static async Task<bool> IsUntiedGuest()
    {
        var platform = QXSDKMgr.instance;
        if (!platform.isUseSDK || platform.getCurrentLoginType() != SDKLoginMgr.Device)
            return false;
        var isTied = false;
        await PlatformWait.Of((done, failed) => platform.getBindingList(
            bound =>
            {
                // A null list counts as no binding, since null > 0 is false. Must be set before
                // done, as the result is read once the wait is over.
                isTied = bound?.Count > 0;
                done?.Invoke();
            },
            failed));
        return !isTied;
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

    /// <summary>For what the game doesn't know yet while it starts.</summary>
    void SetLater(Func<PGUIMonoVersion, Label> label, string text)
    {
        Set(label, text);
        // While general is null the label is off, and it takes another call to turn it on, such as
        // the one after ON_GAME_INIT_DONE.
        if (isLoaded)
            label(wnd).Enabled = GRefdataCoreMgr.instance.general != null;
    }
}
