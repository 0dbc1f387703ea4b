/*
 * Keeps the one connection to the login server and carries a login from connecting to the question
 * for the client version. login() ends the old connection, puts the new one into the shared
 * session and starts it; how that went comes back through the overrides. LoginSuc sends the first
 * request, receiveMes hands what follows to the dispatcher, and the failures go through Fail,
 * which ends the connection before it tells anyone. These callbacks check IsCurrent first, so a
 * replaced connection changes nothing. The timers and the count of failures belong to the session,
 * because each new attempt is a new object.
 */
namespace Client.Login;

/// <summary>
/// The connection to the login server, of which there is one at a time: for a login, or to ask for the characters of the
/// account. One that has been replaced has no say any more.
/// </summary>
public sealed partial class ZRLSClientListener : _AKVBasicClient
{
    const int QuietFailures = 2;
    const double RetryDelay = 1, AnswerTimeout = 15;

    static readonly Static<Session> s_session = new(static () => new());

    /// <summary>What outlives a single connection.</summary>
    sealed class Session : IDisposable
    {
        /// <summary>
        /// Retry holds the pending new login, Patience the wait for an answer. Leave cancels both,
        /// so neither can act for a connection that was given up.
        /// </summary>
        public readonly QXTaskHandle Retry = new(), Patience = new();
        public ZRLSClientListener? Current;
        public int Failures;

        public void Dispose() => Current?.logout();
    }

    ZRLSClientListener(string connectIp, int port, int clientType, string userName, string? password, string customMsg)
        : base(connectIp, port, clientType, userName, password, customMsg)
    {
    }

    /// <summary>Null before the first login, and after a connection that failed.</summary>
    public static ZRLSClientListener? instance => s_session.Value.Current;

    bool IsCurrent => instance == this;
    bool IsCharacterQuery => getCustomMsg == LoginWords.CharacterList;

    /// <summary>Takes the place of the last connection.</summary>
    public static void login(string connectIp, int port, int clientType, string userName, string? password, string customMsg)
    {
        if (password != null)
            Log.Hide(password);
        // Must come before the new connection is stored: Leave logs out and clears whatever
        // Current holds, and stops a pending retry that would otherwise replace this login a
        // moment later.
        Leave();
        s_session.Value.Current = new ZRLSClientListener(connectIp, port, clientType, userName, password, customMsg);
        var connection = s_session.Value.Current;
        connection.login();
    }

    /// <summary>Ends the connection and every attempt to get one.</summary>
    public static void Leave()
    {
        s_session.Value.Retry.cancel();
        s_session.Value.Patience.cancel();
        instance?.logout();
        s_session.Value.Current = null;
    }

    public static void sendMsgByLog(_IKVProtocolStructure message)
    {
        // Without a connection the message is dropped silently, and no wait for an answer begins.
        if (instance == null)
            return;
        MessageLog.Sent(message);
        instance.sendMes(message);
        instance.AwaitAnswer();
    }

    public static void startLoginWait()
    {
        if (!PUIAddSceneLoading.instance.isEntered)
            PUIAddSceneLoading.instance.enterScene();
    }

    public static void endLoginWait() => PUIAddSceneLoading.instance.forceQuitAddScene();

    public static void setLoginWaitText(float process, string showText) => PUIAddSceneLoading.instance.setProcess(process, showText);

    public override void receiveMes(byte[] mes)
    {
        if (!IsCurrent)
            return;
        // Stopped before the message is handled, since a handler may send a request and so begin a
        // wait of its own. If the dispatcher returns false, the 15 seconds begin anew.
        s_session.Value.Patience.cancel();
        if (!ZRLSProtocolDispather.instance.DealProtocol(this, mes))
            AwaitAnswer();
    }

    public override void LoginSuc(string? customRetMsg)
    {
        if (!IsCurrent)
            return;
        // A query returns here, before the account and the token are saved, so it leaves the
        // player's own login data as they were.
        if (customRetMsg == LoginWords.CharacterList)
        {
            sendMsgByLog(new PTBGC2LS_001_007_ReqQueryServerList());
            return;
        }
        Log.Hide(customRetMsg ?? "");
        setLoginWaitText(0.8f, Text("#1_signin_success_tip"));
        Log.Info("The login server has let the player in");
        Remember(getCustomMsg);
        PTBLoginTokenSetting.instance.SaveLoginToken(getUserName, customRetMsg);
        sendMsgByLog(new PTBGC2LS_001_008_ReqClientVersion());
    }

    public override void ConnectFail() => Retry("连接服务器失败，1秒后重试登录！", "#0_connect_fail_tip");

    public override void LoginFail() => Fail(() =>
    {
        EvenTrackingListener.instance.sendStepReport(1901, "FAILED: 登录LS失败", true);
        PTBLoginTokenSetting.instance.ClearSettinInfo();
        Tell(getCustomMsg == LoginWords.NewAccount ? "#0_account_taken_tip" : "#0_wrong_user_name_tip", BackToLogin);
    });

    public override void Disconnect(DisconnectReason reason) => Fail(() => Tell("#0_disconnect_tip", LogInAgain));

    public override void InitFail() => Retry("初始化连接失败，1秒后重试登录！", "#0_initialize_fail_tip");

    protected override bool _onInitConnection() => true;

    void Remember(string customMsg)
    {
        ZRAccountMgr.instance.RecordUser(getUserName, getUserPassword ?? "", customMsg);
        ZRAccountMgr.instance.setCurUseUser(getUserName);
    }

    void Retry(string line, string textKey) => Fail(() =>
    {
        // Failures 1 and 2 log in again after a second, without a message; failure 3 sets the
        // count back to 0, tells the player and leads to the login scene. A character query isn't
        // counted, as Fail doesn't run this action for it.
        if (++s_session.Value.Failures <= QuietFailures)
        {
            Log.Warning($"{line}{getConnectIP}:{getConnectPort} {getUserName}");
            LogInAgain();
            return;
        }
        s_session.Value.Failures = 0;
        Tell(textKey, BackToLogin);
    });

    static void Tell(string textKey, Action then)
    {
        endLoginWait();
        MesMgr.instance.showOneBtnMes(Text(textKey), Text("#1_confirm"), then);
    }

    static void GiveUp()
    {
        Leave();
        BackToLogin(GUISceneLogin.instance.LoggedInFrom);
    }

    static void BackToLogin() => BackToLogin(EUISceneLoginView.INPUT_ACCOUNT);

    static void BackToLogin(EUISceneLoginView view)
    {
        var scene = GUISceneLogin.instance;
        scene.enterScene();
        scene.regInitDelegate(() => scene.enterView(QXSDKMgr.instance.isUseSDK ? EUISceneLoginView.SDK_LOGIN : view));
    }

    /// <summary>
    /// Ends the connection. A query for characters only tells whoever waits for it; a login tells the player by the action.
    /// </summary>
    void Fail(Action loginFailed)
    {
        if (!IsCurrent)
            return;
        // Leave cancels the retry timer, so it has to run before the action, which may set that
        // timer through LogInAgain. User, password and custom message are still read from this
        // object afterwards.
        Leave();
        if (IsCharacterQuery)
            WinMsg.SendMsg(WinMsgType.ON_GET_CHARACTER_LIST_FAILED);
        else
            loginFailed();
    }

    void LogInAgain()
    {
        startLoginWait();
        setLoginWaitText(0.5f, Text("#1_login_signing_in"));
        // The servers may have been started again elsewhere.
        QXTask.doInUpdateEx(
            () => login(
                getConnectIP, CDNConfigMgr.instance.getConnectServerPort(), getClientType, getUserName, getUserPassword, getCustomMsg),
            RetryDelay, false, s_session.Value.Retry);
    }

    /// <summary>Takes the connection for lost if no readable answer comes in time.</summary>
    void AwaitAnswer() => QXTask.doInUpdateEx(TakeForLost, AnswerTimeout, false, s_session.Value.Patience);

    /// <summary>
    /// Goes the way of a real disconnection, so a query sends its failure message and a login
    /// offers to sign in again.
    /// </summary>
    void TakeForLost()
    {
        Log.Warning("The login server doesn't answer");
        Disconnect(DisconnectReason.READING_ERROR);
    }
}
