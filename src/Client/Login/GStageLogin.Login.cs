namespace Client.Login;

// The ways to the login server.
partial class GStageLogin
{
    /// <summary>The player has asked to play, and isn't asked again at the last door.</summary>
    public bool EntersAtOnce { get; set; }

    internal static int ClientType => (int)(QXGame.instance.mainCamera?.clientLoginType ?? EGameClientType.UID);

    public void loginLS(ZRAccountInfo? accountInfo)
    {
        if (accountInfo != null)
            loginLS(accountInfo.userName, accountInfo.password, accountInfo.customMsg, null, 0);
    }

    /// <param name="serverIP">Instead of the configured login server.</param>
    /// <param name="serverId">The game server to enter there.</param>
    public void loginLS(string account, string password, string customMsg, string? serverIP, int serverId)
    {
        if (QXGame.instance.mainCamera?.platInfo == null)
        {
            MesMgr.instance.showOneBtnMes(Text("#1_login_bad_platform"), Text("#1_confirm"));
            return;
        }
        var server = CDNConfigMgr.instance.getConnectServerIp();
        if (serverIP != null)
        {
            ZRAccountMgr.instance.setCurUseUser(account);
            GameSetting.instance.setServerId(server, serverId);
            GameSetting.instance.setServerId(serverIP, serverId);
        }
        Connect(serverIP ?? server, account, password, customMsg);
    }

    /// <summary>Logs in with what the platform's own login gave.</summary>
    public void loginLS(string? token, string? customMsg) =>
        Connect(CDNConfigMgr.instance.getConnectServerIp(), "", token, customMsg ?? "");

    /// <summary>Logs in without a question: through the platform, or with the account in use.</summary>
    internal void LogInByItself()
    {
        if (QXSDKMgr.instance.isUseSDK)
            SDKLoginMgr.instance.Login(() => QXTask.doInUpdate(OnPlatformLogin), () => QXTask.doInUpdate(OnPlatformFailed));
        else if (ZRAccountMgr.instance.getAccountInfo(ZRAccountMgr.instance.User) is { } account)
            loginLS(account);
        else
            GUISceneLogin.instance.enterView(FirstView());
    }

    void OnPlatformLogin()
    {
        EvenTrackingListener.instance.sendStepReport(1752, "SDK登陆成功", true);
        EvenTrackingListener.instance.sendStepReport(1900, "开始登录LS", true);
        loginLS(QXSDKMgr.instance.getUserToken(), null);
    }

    static void OnPlatformFailed()
    {
        EvenTrackingListener.instance.sendStepReport(1751, "FAILED: SDK登陆失败", true);
        MesMgr.instance.showOneBtnMes(Text("#0_wrong_user_name_tip"), Text("#1_confirm"),
            static () => GUISceneLogin.instance.enterView(EUISceneLoginView.SDK_LOGIN));
    }

    static void Connect(string address, string account, string? password, string customMsg)
    {
        GUISceneLogin.instance.enterView(EUISceneLoginView.LOGINSUC);
        ZRLSClientListener.startLoginWait();
        ZRLSClientListener.setLoginWaitText(0.5f, Text("#1_login_signing_in"));
        ZRLSClientListener.login(address, CDNConfigMgr.instance.getConnectServerPort(), ClientType, account, password, customMsg);
    }
}
