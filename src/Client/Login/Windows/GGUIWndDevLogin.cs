/*
 * Takes a name and a password, checks them and starts the login through GStageLogin. One window
 * serves two modes, held in _isNew: logging in to an account, and making a new one, which asks for
 * the password twice. Open and Fill set the entries and the mode from outside, and SetNew keeps
 * the controls in step with it. Both buttons and the submit key end in LogIn, which sends nothing
 * until Fault returns null.
 */
namespace Client.Login;

[Binding("gui/login_gui.qpk", "dev_win_login")]
public sealed class GGUIMonoDevLogin : _A_GGUI_BasicUIWndMono
{
    public InputField userName, passWord, serverIp, serverId;
    public SceneObject enterBtn, registerBtn, backBtn;

    /// <summary>A new account's password, once more.</summary>
    public InputField passWordAgain;

    public Label txtTitle;

    /// <summary>Seen for a new account only, and only where the game is made.</summary>
    public SceneObject goAgain, goServer;
}

/// <summary>Asks for the name and the password of an account, or of a new one.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndDevLogin : _A_GGUI_Wnd<GGUIMonoDevLogin>
{
    const int LeastPassword = 6;

    /// <summary>
    /// Changed through SetNew alone, since the buttons, title and hint must agree with it. It
    /// outlasts hiding the window, and _onShowWndQX applies it again.
    /// </summary>
    bool _isNew;

    /// <summary>Players don't choose their server by its address.</summary>
    static bool IsServerFree => QXGame.instance.mainCamera?.platType is >= EQXPlatType.DEV_MASTER and <= EQXPlatType.DEV_Rowan;

    /// <param name="user">The name to begin with.</param>
    /// <param name="isNew">The account is still to be made.</param>
    public void Open(string user, bool isNew = false)
    {
        GUISceneLogin.instance.enterView(EUISceneLoginView.INPUT_ACCOUNT);
        Fill(user, "", isNew);
    }

    /// <summary>What the player finds there, also when a login fails.</summary>
    public void Fill(string user, string password, bool isNew = false)
    {
        // GGUIWndDevLoginedSelect calls this before its own login, so that the entries are here if
        // that fails. The repeated password is emptied each time and has to be typed anew.
        wnd.userName.Text = user;
        wnd.passWord.Text = password;
        wnd.passWordAgain.Text = "";
        SetNew(isNew);
    }

    protected override void _onWndInitDoneQX()
    {
        // Attached once, at init; doing it at each show would make one key press submit several
        // times.
        wnd.userName.Submitted += _ => wnd.passWord.TakeFocus();
        wnd.passWord.Submitted += _ => Submit();
        wnd.passWordAgain.Submitted += _ => Submit();
    }

    protected override void _onShowWndQX()
    {
        // What was typed before a failure stays.
        if (wnd.userName.Text == "")
            Fill(ZRAccountMgr.instance.User, ZRAccountMgr.instance.getAccountInfo(ZRAccountMgr.instance.User)?.password ?? "");
        // Filled in even where goServer is hidden, because Fault refuses an empty address or id in
        // either case.
        var server = CDNConfigMgr.instance.getConnectServerIp();
        wnd.serverIp.Text = server;
        wnd.serverId.Text = $"{GameSetting.instance.getServerIdByIp(server)}";
        wnd.serverIp.Interactable = wnd.serverId.Interactable = wnd.goServer.Active = IsServerFree;
        SetNew(_isNew);
        scope.TakeBackKey(backBtn);
    }

    protected override void _onShowDone() => Begin();

    [Click] void enterBtn() => LogIn("");

    [Click]
    void registerBtn()
    {
        // The first press just turns the window to a new account; the next one, with _isNew set,
        // sends it. NewAccount as the message sets this apart from a plain login, which sends "".
        if (_isNew)
        {
            LogIn(LoginWords.NewAccount);
            return;
        }
        // The account that greeted the player isn't the new one.
        if (wnd.userName.Text == ZRAccountMgr.instance.User)
            Fill("", "", isNew: true);
        else
            SetNew(true);
        Begin();
    }

    [Click]
    void backBtn()
    {
        // The selection needs an account to offer, so without one the way back leads to the
        // default view.
        var hasAccounts = ZRAccountMgr.instance.getAUsefulAccountInfo() != null;
        GUISceneLogin.instance.enterView(hasAccounts ? EUISceneLoginView.ACCOUNT_SELECT : EUISceneLoginView.DEFAULT);
    }

    /// <summary>
    /// Also runs when a fault message is confirmed, so after two differing passwords the focus
    /// returns to the first of them.
    /// </summary>
    void Begin() => (wnd.userName.Text == "" ? wnd.userName : wnd.passWord).TakeFocus();

    void Submit()
    {
        // For a new account the key leads from the password to its repetition while that is empty,
        // and sends once it is filled.
        if (!_isNew)
            enterBtn();
        else if (wnd.passWordAgain.Text == "")
            wnd.passWordAgain.TakeFocus();
        else
            registerBtn();
    }

    void LogIn(string customMsg)
    {
        if (Fault() is { } fault)
        {
            Tell(fault);
            return;
        }
        GStageLogin.instance.EntersAtOnce = true;
        // Where the server is free, the typed address and id go along; otherwise just the account
        // does. int.Parse can't throw here, since Fault has parsed the same text.
        if (IsServerFree)
            GStageLogin.instance.loginLS(wnd.userName.Text, wnd.passWord.Text, customMsg, wnd.serverIp.Text, int.Parse(wnd.serverId.Text));
        else
            GStageLogin.instance.loginLS(new ZRAccountInfo(wnd.userName.Text, wnd.passWord.Text, customMsg));
    }

    /// <summary>What is wrong with the entries; null if nothing is.</summary>
    string? Fault()
    {
        // The first fault found is the one told, so emptiness is checked before form.
        if (wnd.userName.Text == "")
            return Text("#1_login_need_name");
        if (wnd.userName.Text.checkSpecialCharacter())
            return Text("#1_input_name_illegal");
        if (wnd.passWord.Text == "")
            return Text("#1_login_need_password");
        if (wnd.serverIp.Text == "")
            return Text("#1_login_need_address");
        if (wnd.serverId.Text == "")
            return Text("#1_login_need_server");
        // Refuses "12a", and also 3000000000, which is beyond an int.
        if (!int.TryParse(wnd.serverId.Text, out _))
            return Text("#1_login_need_number");
        // Holds for new accounts only: "abc12" has 5 characters and is refused for a new one, but
        // passes when logging in.
        if (_isNew && wnd.passWord.Text.Length < LeastPassword)
            return Text("#1_password_short", LeastPassword);
        return _isNew && wnd.passWordAgain.Text != wnd.passWord.Text ? Text("#1_password_differs") : null;
    }

    void SetNew(bool isNew)
    {
        _isNew = wnd.goAgain.Active = isNew;
        // With enterBtn gone, registerBtn is the one button that sends a new account.
        wnd.enterBtn.Active = !isNew;
        wnd.txtTitle.Text = Text(isNew ? "#1_login_begin" : "#1_login_old");
        wnd.passWord.Placeholder = isNew ? Text("#1_login_password_new", LeastPassword) : Text("#1_login_password");
    }

    void Tell(string text) => MesMgr.instance.showOneBtnMes(text, Text("#1_confirm"), Begin);
}
