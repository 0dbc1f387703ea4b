namespace Client.Login;

// What the login server says: whether the client's configuration is the newest, and then where the game is played.
partial class ZRLSClientListener
{
    bool _isUpdating;

    /// <summary>
    /// The server that was last played on from here; else the one that the build names, or 0, which leaves the choice to the login server.
    /// </summary>
    static int LastServer => GameSetting.instance.getServerIdByIp(CDNConfigMgr.instance.getConnectServerIp()) is not 0 and var last
        ? last
        : CDNConfigMgr.PlatInfo?.serverId ?? 0;

    /// <summary>The files that a login waited for have been checked: it goes on. False where none has.</summary>
    public static bool GoOn()
    {
        if (instance is not { _isUpdating: true } connection)
            return false;
        connection._isUpdating = false;
        EnterGame(LastServer);
        return true;
    }

    [Handles]
    internal static void OnVersion(PTBLS2GC_001_008_RetClientVersion answer, ZRLSClientListener connection)
    {
        var config = CDNConfigMgr.instance;
        var version = answer.clientVersion ?? "";
        if (version == config.currentConfigVersion || CDNConfigMgr.PlatInfo?.cdnUrlForLoginList is not { Count: > 0 })
        {
            EnterGame(LastServer);
            return;
        }
        Log.Error($"The servers want configuration {version}, not {config.currentConfigVersion}");
        // The game is entered once, when all is there.
        connection._isUpdating = true;
        config.reqDownloadCDNConfig(
            () =>
            {
                Log.Info($"更新客户端配置成功 ver:{version}");
                if (connection.IsCurrent)
                    QXGame.instance.checkGameResUpdate();
            },
            () =>
            {
                Log.Error("更新客户端配置失败,继续使用之前下载的配置");
                if (connection.IsCurrent)
                    GoOn();
            },
            version);
    }

    [Handles]
    internal static void OnRecentServer(PTBLS2GC_001_001_RetRecentServerInfo answer)
    {
        if (answer.isOnline)
        {
            EnterGame(answer.usSererId);
            return;
        }
        endLoginWait();
        MesMgr.instance.showTwoBtnMes(Text("#1_login_maintenance"), Text("#1_quit"), static () => World.Current.End(),
            Text("#1_login_reconnect"), static () => sendMsgByLog(new PTBGC2LS_001_001_ReqRecentServerInfo(LastServer)), GiveUp);
    }

    [Handles(OwnErrors = true)]
    internal static void OnEntered(PTBLS2GC_001_002_EnterGameRes answer, ZRLSClientListener connection)
    {
        WinMsg.SendMsg(WinMsgType.ON_GAME_ENTER_GET_SERVER_ID, answer.serverId);
        if (answer.errCode != 0)
        {
            connection.Refused(answer);
            return;
        }
        if (string.IsNullOrEmpty(answer.gateServerIp) || string.IsNullOrEmpty(answer.checkCode))
        {
            connection.TakeForLost();
            return;
        }
        CDNConfigMgr.instance.reqDownloadClientFunctionSwitchConfig(null, null, answer.typeId, "latest");
        GameSetting.instance.isWhite = answer.isWhite;
        if (answer.isWhite)
        {
            _AKVMonoMain.instance?.showDebugOutput = true;
            MesMgr.instance.showOneBtnMes(Text("#1_login_tester"), Text("#1_ok"));
        }
        // Until then it may not have been saved: where passwords are kept, the next login makes it.
        if (connection.getCustomMsg == LoginWords.NewAccount)
            connection.Remember("");
        Log.Info($"Account {answer.accountId} plays on {answer.gateServerIp}:{answer.gateServerPort}");
        Leave();
        EvenTrackingListener.instance.sendStepReport(2050, "开始请求登陆GS", true);
        var steps = ZRGSClientListener.loginStepCounter;
        // What an earlier attempt has left waiting must not run with this one.
        steps.resetAll();
        steps.chgTotalStepCount(1);
        steps.regAllDoneDelegate(QXGame.instance.onConnectDone);
        ZRGSClientListener.login(answer.gateServerIp, answer.gateServerPort, answer.accountId ?? "", answer.checkCode);
    }

    // The player's turn comes by itself, however long it takes. Being handled, these end the wait for an answer, which would run out.
    [Handles] internal static void OnQueued(PTBLS2GC_001_004_EnterQueue message) { }
    [Handles] internal static void OnQueueLeft(PTBLS2GC_001_003_CancelQueueRes answer) { }
    [Handles] internal static void OnQueueMoved(PTBLS2GC_001_005_RetQueueHeadIdx answer) { }

    [Handles]
    internal static void OnCharacters(PTBLS2GC_001_007_RetQueryServerList answer)
    {
        Leave();
        ZRPlayer.instance.serverComponent.retCharacterList(answer.serverTag, answer.charList);
    }

    [Handles]
    internal static void OnNewToken(PTBLS2GC_001_051_OnNotifyNewLoginToken message, ZRLSClientListener connection)
    {
        Log.Hide(message.token ?? "");
        QXTask.doInUpdate(() => connection.LoginSuc(message.token));
    }

    static void EnterGame(int server)
    {
        startLoginWait();
        EvenTrackingListener.instance.sendStepReport(2000, "开始请求进入游戏", true);
        sendMsgByLog(new PTBGC2LS_001_002_EnterGame(server));
    }

    void Refused(PTBLS2GC_001_002_EnterGameRes answer)
    {
        var error = Text($"#0_S2C_Error_{answer.errCode}");
        Log.Error($"enter game error: {error}");
        EvenTrackingListener.instance.sendStepReport(2001, $"FAILED: 请求进入游戏失败{error}", true);
        var area = GRefdataCoreMgr.instance.serverAreaRefCore.getRef(CDNConfigMgr.instance.areaId)?.name ?? "";
        // There is no such account yet. It is made with the next login where its password is kept, and forgotten elsewhere.
        if (answer.errCode == ServerError.Unsaved && getCustomMsg == LoginWords.NewAccount && !CredentialStore.instance.IsOpen)
            ZRAccountMgr.instance.setCurUseUser("");
        // Without a server nobody has looked for one yet.
        var message = answer.serverId == 0 ? error : Text("#1_enter_game_failed_tip", area, answer.serverId, error);
        endLoginWait();
        // A server that stays closed must not hold the player for ever.
        MesMgr.instance.showTwoBtnMes(
            message, Text("#1_login_other_server"), () => Ask(0), Text("#1_retry"), () => Ask(LastServer), GiveUp);

        void Ask(int server)
        {
            if (IsCurrent && !isExit)
                EnterGame(server);
            else
                LogInAgain();
        }
    }
}
