namespace Client.App;

/// <summary>What is set before anything is loaded.</summary>
partial class Startup
{
    /// <summary>The room beside the picture, in a window that is wider or taller than it.</summary>
    static void _initMask() => Backdrop.Show();

    /// <summary>The loading screen stands from the first moment; the login stage takes it over.</summary>
    static void _initSplashBg() => _ = PUIAddSceneLoading.instance.showScene();

    void _initGameSetting()
    {
        var setting = GameSetting.instance;
        Report(150, "成功初始化本地存档");
        EvenTrackingDataMgr.instance.readFormLocal();
        if (!setting.isFirstEnterGame)
            return;
        setting.isFirstEnterGame = false;
        setting.setCurrentLanguage(SystemLanguage.IsChinese ? EZRLanguage.ZH_CN : EZRLanguage.EN_US);
    }

    void _initDebug()
    {
        // Only for as long as the game is started so.
        GameSetting.instance.isWhite = main.isDebug;
        main.showFps(main.qxGameSetting.ShowFps);
    }

    async Task _initSDK()
    {
        if (main.isUseSDK && !await Outcome(QXSDKMgr.instance.initSDK))
        {
            // The login stage tells the player.
            Log.Error("初始化SDK失败");
            Report(51, "FAILED: 初始化SDK失败");
        }
        _hasSDK = true;
    }

    Task _checkPermission()
    {
        if (!GameSetting.instance.isSendActivate)
            EvenTrackingListener.instance.sendActivateReport(null, true);
        if (!PackagedFiles.Exists("plat/version"))
            Log.Error("没有使用SDK，但是无法读取StreamingAssets/plat/version，无法请求获取权限，请确认是否obb包？是否存在StreamingAssets/plat/version？");
        return Task.CompletedTask;
    }

    void _initProgramParam()
    {
        _adjustScreen();
        QXDragThresholdMgr.instance.reset();
        QXGame.instance.setTargetFrameRate(GameSetting.instance.isUsingHighFramerate);
        QXMemoryMgr.instance.setPerformanceTestMode(main.isPerformanceTest);
    }

    static void _adjustScreen() { }

    /// <summary>Which of its two callbacks the work calls.</summary>
    static Task<bool> Outcome(Action<Action, Action> work)
    {
        var outcome = new TaskCompletionSource<bool>();
        work(() => outcome.TrySetResult(true), () => outcome.TrySetResult(false));
        return outcome.Task;
    }
}
