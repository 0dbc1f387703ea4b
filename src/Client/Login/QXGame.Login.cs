namespace Client.Core;

// From the login into the game, and back again.
partial class QXGame
{
    /// <summary>Seconds after which the log tells what the player still waits for.</summary>
    const double LoadingPatience = 8;

    /// <summary>Seconds that the script module has for its part of the player.</summary>
    const double ScriptPatience = 3;

    /// <summary>From the game server's greeting until the next login; what is late for it does nothing any more.</summary>
    Scope _login = new();

    bool _isReady = true;

    /// <summary>The game's windows have been set up since the last login.</summary>
    public bool isInited { get; private set; }

    /// <summary>The latest new login asks the player nothing.</summary>
    public bool isAutoReLogin { get; private set; }

    /// <summary>The game server has let the player in: loads all that the player is made of, and opens the last door.</summary>
    public void onConnectDone()
    {
        var login = BeginLogin();
        Report(2100, "成功登录游戏");
        QXSDKMgr.instance.doMonitor("login", new { isRepeat = true, uid = $"{ZRAccountMgr.instance.UID}" });
        CrashReport.instance.UserId = $"{CDNConfigMgr.instance.getDebugInfo()}.{ZRAccountMgr.instance.User}.{ZRAccountMgr.instance.UID}";
        IsProhibition = false;
        AccountSettingMgr.instance.init();
        AccountSettingMgr.instance.accountSetting.setlastLoginTime();
        _registerRedTip();
        Report(2200, "开始初始化Component");
        login.Run(async () =>
        {
            await login.Wait(LoadingPatience);
            ReportMissing();
        });
        login.Run(async () =>
        {
            if (!await login.Of(ZRPlayer.instance.load()))
            {
                ReportMissing();
                Log.Error($"初始化Component失败: {ZRPlayer.instance.compMgr.getAllUnInitComp()}");
            }
            _isReady = false;
            // Where no start has run, nobody has looked for a module.
            if (!IsHotfixLoadDone)
            {
                aftInitHotfixData(ScriptorMgr == null);
                return;
            }
            InitHotfixData();
            await login.Wait(ScriptPatience);
            aftInitHotfixData(false);
        });
    }

    /// <summary>Everything is there: the player may go into the palace. Of several calls for one login the first counts.</summary>
    /// <param name="isHotfixComponentInitSuccess">The scripts have loaded their part of the player.</param>
    public void aftInitHotfixData(bool isHotfixComponentInitSuccess)
    {
        if (_isReady)
            return;
        _isReady = true;
        if (!isHotfixComponentInitSuccess)
        {
            Report(2251, "FAILED: Hotfix的Component初始化有错误");
            Log.Error("初始化活动Component失败");
            MesMgr.instance.showOneBtnMes(Text("#1_scripts_failed"), Text("#1_ok"));
        }
        PUIAddSceneLoading.instance.forceQuitAddScene();
        GUISceneLogin.instance.enterScene(IsProhibition ? EUISceneLoginView.PROHIBIT : EUISceneLoginView.START_GAME);
        ZRPlayer.instance.funcUnlockComp.refreshFuncUnlockList();
        WinMsg.SendMsg(WinMsgType.ON_QUESTS_INIT);
    }

    /// <summary>For scripts that open the game's windows themselves.</summary>
    public void loginGameInitUINode()
    {
        isInited = true;
        GQueueMainNodeDefault.instance.Open();
    }

    /// <summary>For scripts that begin a battle: makes room for it.</summary>
    public void onEnterBattle()
    {
        QXMemoryMgr.instance.releaseUnusedMemory();
        ZRGGUICustomWndMgr.instance.discardAll();
    }

    /// <summary>Leaves the game and goes back to the login.</summary>
    /// <param name="isAutoReLogin">Logs in at once, with the account in use.</param>
    public void relogin(bool isAutoReLogin)
    {
        this.isAutoReLogin = isAutoReLogin;
        LeaveGame(checkGameResUpdate);
    }

    /// <summary>Logs in again by itself, unless the player does so before.</summary>
    internal void ComeBackAfter(double seconds)
    {
        var login = _login;
        login.Run(async () =>
        {
            await login.Wait(seconds);
            relogin(true);
        });
    }

    /// <summary>Takes down all that belongs to the player who was in, and goes on at the login stage.</summary>
    internal void LeaveGame(Action goOn)
    {
        BeginLogin();
        isRealEnterGame = false;
        ZRLSClientListener.Leave();
        ZRGSClientListener.Leave();
        ConnectionScreen.Current.IsReconnecting = false;
        _reloginClear();
        ZRGUIQueueMgr.instance.Clear();
        _A_AdditionUIScene.quitAllPTBAddtionScene();
        ZRGGUICustomWndMgr.instance.discardAll();
        UILayers.instance.DropLeaving();
        ShowcaseMgr.discardAllShowcaseMgr();
        MesMgr.instance.reset();
        var stage = GStageLogin.instance;
        if (stage.isEntered)
            GStageEmpty.instance.enterStage();
        stage.enterStage();
        stage.regInitDelegate(goOn);
    }

    /// <summary>All texts are in another language from now on, which the windows show after a new login.</summary>
    public void onLanguageChanged()
    {
        GGUILanguageSqlite.instance.clearLanguageMap();
        PGUILanguageSqlite.instance.clearLanguageMap();
        relogin(true);
    }

    void _reloginClear()
    {
        if (!GRefdataCoreMgr.instance.isInited)
            return;
        isInited = false;
        ZRPlayer.resetZRPlayer();
        ZRUINoticeMgr.instance.clear();
    }

    static void _registerRedTip()
    {
        Report(2150, "开始初始化红点系统");
        try
        {
            NewRedTipMgr.instance.init(ZRAccountMgr.instance.UID);
            RefdataRedTipMgr.instance.initRefdataRedTipMgr();
        }
        catch (Exception fault)
        {
            Log.Error("badges", fault);
            Report(2151, $"FAILED: 无法初始化红点系统{fault.Message}");
        }
    }

    static void InitHotfixData()
    {
        Report(2250, "开始初始化Hotfix里的Component");
        try
        {
            KVHotfixMgr_Scriptor_Global.instance.dealStaticFunc(KVHotfixMgr_Scriptor_Global.EntryType, "initDataComponent");
        }
        catch (Exception fault)
        {
            Debug.LogError($"Init Hotfix Data Component Error!!! {fault}");
        }
    }

    static void ReportMissing()
    {
        if (ZRPlayer.instance.compMgr.getAllUnInitComp() is { Length: > 0 } missing)
            Report(2201, $"FAILED: 未初始化的组件: {missing}");
    }

    static void Report(int step, string text) => EvenTrackingListener.instance.sendStepReport(step, text, true);

    Scope BeginLogin()
    {
        _login.End();
        return _login = new Scope();
    }
}
