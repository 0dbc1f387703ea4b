using System.Numerics;

namespace Client.App;

/// <summary>What is set before anything is loaded.</summary>
partial class Startup
{
    /// <summary>Where this is missing, so is all else that comes with the game.</summary>
    const string PlatformFiles = "plat/version";

    /// <summary>What a notch and the rounded corners below may cover.</summary>
    static readonly Vector2 s_notch = new(0.017241379f, 0.039408866f);

    Task _splash = Task.CompletedTask;

    void _initSplashBg() => _splash = ShowSplash();

    /// <summary>The palace and the progress; and the room beside them in a wide window.</summary>
    async Task ShowSplash()
    {
        if (!PackagedFiles.Exists(PlatformFiles))
            return;
        // The large pictures are unpacked beside the first frames.
        await Task.WhenAll(Read(Theme.BundlePath, Theme.FirstPage), Read(PUIAddSceneLaunch.PictureBundle, "page"));
        Backdrop.Show();
        // As far as the first picture has come.
        PUIAddSceneLoading.instance.setProcess(0.04f, "4%");
        PUIAddSceneLaunch.instance.enterScene();
        PUIAddSceneLoading.instance.enterScene();

        static Task Read(string bundle, string picture) => Bundle.Find(bundle)?.LoadAsync<Texture>(picture) ?? Task.CompletedTask;
    }

    void _initGameSetting()
    {
        var setting = GameSetting.instance;
        Report(150, "成功初始化本地存档");
        EvenTrackingDataMgr.instance.readFormLocal();
        if (!setting.isFirstEnterGame)
            return;
        setting.isFirstEnterGame = false;
        setting.isUsingHighFramerate = World.Current.Device.Graphics3D.IsFast;
        setting.setCurrentLanguage(SystemLanguage.IsChinese ? EZRLanguage.ZH_CN : EZRLanguage.EN_US);
    }

    void _initDebug()
    {
        // Only for as long as the game is started so.
        GameSetting.instance.isWhite = main.isDebug;
        main.showFps(main.qxGameSetting.ShowFps);
        main.showRuntimeHierarchy(main.qxGameSetting.ShowRuntimeHierarchy);
        if (main.qxGameSetting.openCrashReport)
            CrashReport.instance.Open(
                $"{main.platInfo?.channelId}",
                ClientVersionSetting.instance.ClientVersionInfo?.clientVersionStr ?? "");
        if (main.isDebug)
            main.Object.AddMissingComponent<PTBShowDebugTipMono>();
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

    async Task _checkPermission()
    {
        if (!GameSetting.instance.isSendActivate)
            EvenTrackingListener.instance.sendActivateReport(null, true);
        if (PackagedFiles.Exists(PlatformFiles))
            return;
        List<string> storage = ["android.permission.READ_EXTERNAL_STORAGE"];
        if (!main.isUseSDK)
            Log.Error("没有使用SDK，但是无法读取StreamingAssets/plat/version，无法请求获取权限，请确认是否obb包？是否存在StreamingAssets/plat/version？");
        else if (QXSDKMgr.instance.isPermissionGranted(storage))
            Report(77, "所需权限已授权");
        else
            await AskPermission(storage);
    }

    async Task AskPermission(List<string> permissions)
    {
        Report(76, "所需权限未授权，开始请求");
        if (await Outcome((granted, refused) => QXSDKMgr.instance.requestPermission(permissions, answer => (answer ? granted : refused)())))
        {
            Report(78, "请求获取权限成功");
            return;
        }
        Report(79, "请求获取权限失败");
        Log.Error("Obb无法读取，并且没有获得授权，退出游戏");
        await StartBox.End();
    }

    void _initProgramParam()
    {
        if (main.forceLiuHai || QXSDKMgr.instance.isNotchScreen())
            UIRoot.Current.Margins = s_notch;
        QXDragThresholdMgr.instance.reset();
        UIRoot.Current.Events.Scrolling += QXFrameRateController.instance.FollowScroll;
        UIRoot.Current.Events.ScrollTouched += ScrollTrace.Write;
        QXMemoryMgr.instance.setPerformanceTestMode(main.isPerformanceTest);
    }

    /// <summary>Which of its two callbacks the work calls.</summary>
    static async Task<bool> Outcome(Action<Action, Action> work)
    {
        var outcome = new TaskCompletionSource<bool>();
        work(() => outcome.TrySetResult(true), () => outcome.TrySetResult(false));
        var isGood = await outcome.Task;
        // The end of the game cuts off what is under way, which is no failure.
        if (!isGood && World.Current.IsEnding)
            await StartBox.End();
        return isGood;
    }
}
