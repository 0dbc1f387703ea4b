/*
 * Lets the player sign in to the platform another way. The list marks the current way, a tap goes
 * to Switch, and that waits for SDKLoginMgr's answer before it closes the window and has the game
 * log in again.
 */
namespace Client.Login;

[Binding("gui/game_gui.qpk", "win_player_identity_switch")]
public sealed class GGUIMonoPlayerAccountSwitch : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public GGUIMonoPlayerAccountBindContainer monoAccountSwitchContainer;
}

/// <summary>The ways to sign in to the platform. Another one leads to a new login.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAddNodePlayerAccountSwitch")]
public sealed partial class GGUIWndPlayerAccountSwitch : _A_GGUI_Wnd<GGUIMonoPlayerAccountSwitch>
{
    [Part] GGUIWndPlayerAccountBindContainer monoAccountSwitchContainer;

    protected override void _onShowWndQX()
    {
        var current = QXSDKMgr.instance.getCurrentLoginType();
        // What is tied isn't asked for here, so isBind stays false and no entry shows as tied.
        monoAccountSwitchContainer.Show(
            PlayerAccountObj.Offered().Select(row => new PlayerAccountObj(row, isCurLogin: row.bind_account_type == current)));
    }

    [Click(nameof(monoAccountSwitchContainer))]
    async Task Switch(PlayerAccountObj entry)
    {
        if (entry.isCurLogin)
        {
            CenterTip.Show("#1_player_bind_sign_in_type");
            return;
        }
        // Resumes only once one of the two callbacks has been called. A failure leaves the window
        // open for another choice.
        if (!await PlatformWait.Of((done, failed) => SDKLoginMgr.instance.Login(entry.playerAccountRefObj.bind_account_type, done, failed)))
        {
            CenterTip.Show("#1_player_bind_switch_fail");
            return;
        }
        _doQuitNode();
        SDKLoginMgr.instance.setIsLogin();
        QXGame.instance.relogin(true);
    }
}
