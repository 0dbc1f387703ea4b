/*
 * Shows one remembered account with its server and logs in with it at a press. The name in
 * txtSelectAcount is the selection itself: login, server name and isAccountShown go by it.
 * btnSelect opens the drop-down list, whose choice comes back through _onAcountChanged, while
 * btnOther leads to GGUIWndDevLogin for an account to be typed.
 */
namespace Client.Login;

[Binding("gui/login_gui.qpk", "dev_win_logined_select")]
public sealed class GGUIMonoDevLoginedSelect : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnSelect;
    public Label txtSelectAcount;
    public SceneObject btnLogin, btnOther;

    /// <summary>Where the account was played last; leads to the others.</summary>
    public SceneObject btnServer;
    public Label txtServer;
}

/// <summary>Offers the account that was played last, and the others that this device remembers.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndDevLoginedSelect : _A_GGUI_Wnd<GGUIMonoDevLoginedSelect>
{
    public bool isAccountShown(string name) => wnd.txtSelectAcount.Text == name;

    protected override void _onShowWndQX() => Show(ZRAccountMgr.instance.User);

    [Click]
    void btnSelect()
    {
        var accounts = GUIAddSceneAccountDroplist.instance;
        accounts.enterScene();
        accounts.regInitDelegate(() =>
        {
            var grid = accounts.AccountGridWnd.AccountGrid;
            // Removed before it is added, so that opening the list repeatedly leaves a single
            // handler; removing one that isn't there does nothing.
            grid.onSelectAccount -= _onAcountChanged;
            grid.onSelectAccount += _onAcountChanged;
        });
    }

    [Click]
    void btnLogin()
    {
        // A name without a remembered account can't log in from here, so the player goes on to
        // type the password.
        if (ZRAccountMgr.instance.getAccountInfo(wnd.txtSelectAcount.Text) is not { } account)
        {
            GGUIWndDevLogin.instance.Open(wnd.txtSelectAcount.Text);
            return;
        }
        GGUIWndDevLogin.instance.Fill(account.userName, account.password);
        GStageLogin.instance.EntersAtOnce = true;
        GStageLogin.instance.loginLS(account);
    }

    [Click] Task btnServer() => GGUIWndPlayerSettingChangeServer.Open();

    [Click] void btnOther() => GGUIWndDevLogin.instance.Open("");

    protected override void _onDiscard() => GUIAddSceneAccountDroplist.instance.forceQuitAddScene();

    void _onAcountChanged(string newName)
    {
        // Made current before Show, so the next _onShowWndQX brings up the same account.
        ZRAccountMgr.instance.setCurUseUser(newName);
        Show(newName);
    }

    void Show(string account)
    {
        wnd.txtSelectAcount.Text = account;
        wnd.txtServer.Text = GameSetting.instance.getServerName(CDNConfigMgr.instance.getConnectServerIp(), account);
        // No server name is known for this account at the current address, so there is nothing to
        // press.
        wnd.btnServer.Active = wnd.txtServer.Text != "";
    }
}
