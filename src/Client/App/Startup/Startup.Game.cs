namespace Client.App;

/// <summary>What every screen of the game needs, and the way into the login.</summary>
partial class Startup
{
    const int TablesPerFrame = 5;

    /// <summary>Seconds in which the login has opened.</summary>
    const double LoginTime = 0.25;

    /// <summary>Makes the shaders ready. One that fails now is only missed where it is used.</summary>
    void _warmupAllShaders()
    {
        var device = World.Current.Device;
        if (!Log.Guard("shader加载失败", (Action)device.Graphics.WarmUp + device.Graphics3D.WarmUp))
            Report(1001, "FAILED: 无法加载Shader");
    }

    static async Task _loadCommonInfoAsync()
    {
        if (!await Outcome(GGameCommonInfo.instance.init))
            throw new StartFault("game_common_info load failed");
    }

    static void _initQualityLevel()
    {
        var info = GGameCommonInfo.instance.obj!;
        QualityMgr.instance.setAutoSelectQuality(new AutoSelectQuality_HardwareScore(info.referenceHardwareInfo, info.comparisonWeights));
        QualityMgr.instance.autoSelectQuality();
    }

    /// <summary>The bundles that most windows use stay loaded. One that is missing is only missed where it is used.</summary>
    Task _initGameCommonInfoAsync() => Task.WhenAll(GGameCommonInfo.instance.obj!.commonAssetBundlePathList.Select(async path =>
    {
        if (await GameResCore.instance.loadAsset(path) is { } bundle)
        {
            bundle.staticAssetBundle();
            return;
        }
        const string Failure = "无法加载通用AB包,!_isSuc || null == _assetObj, 对应的AB包:";
        Log.Error(Failure + path);
        Report(1151, $"FAILED: {Failure}{path}");
    }));

    static Task _initDialogDbAsync()
    {
        var opened = new TaskCompletionSource();
        DialogSqlite.instance.initDB(opened.SetResult);
        return opened.Task;
    }

    static async Task _initGRefdataAsync()
    {
        var faults = new List<string>();
        TableLoader.instance.ShowFailure = faults.Add;
        var loaded = new TaskCompletionSource();
        GRefdataCoreMgr.instance.InitAllRefCoreAsync(loaded.SetResult, TablesPerFrame);
        await loaded.Task;
        foreach (var fault in faults)
            await StartBox.Tell(fault, "#1_confirm");
    }

    static Task _initGLanguageAsync()
    {
        var opened = new TaskCompletionSource();
        GGUILanguageSqlite.instance.initDB(opened.SetResult);
        return opened.Task;
    }

    /// <summary>Short words to the player may be needed at any time.</summary>
    static Task _initBasicUIAsync()
    {
        var readers = CoreReaders.instance;
        readers.ShowTip = GUIAddSceneCenterTip.instance.showTextInfo;
        readers.PlayerName = static () => ZRPlayer.instance.name is { Length: > 0 } name ? name : null;
        _A_AdditionUIScene[] scenes =
        [
            GUIAddSceneCenterTip.instance,
            GUIAddScenePlayerPowerTip.instance,
            GUIAddSceneBurstParticle.instance,
        ];
        foreach (var scene in scenes)
            scene.enterScene();
        return Task.WhenAll(scenes.Select(static scene => scene.Ready()));
    }

    /// <summary>The groups of the mixer are named by the tables.</summary>
    static void _initAudioMixer() => PlayerAudioMgr.instance.initAudioMixerResource();

    static Task _loadNoticeAsync()
    {
        var loaded = new TaskCompletionSource();
        GameBeforeNoticeMgr.instance.reqGameBeforeNotice(loaded.SetResult);
        return loaded.Task;
    }

    /// <summary>
    /// The city is built while the player is busy with the login, who then finds it there. It must not hold up the login itself.
    /// </summary>
    static void _warmTDScene() => World.Current.Main.After(LoginTime, static () =>
    {
        _ = Bundle.Find(Theme.BundlePath)?.LoadAsync<Texture>(Theme.MainPage);
        _ = GTDAddSceneCity.instance.checkSceneAndEnter();
        ShowcaseMgr.getAvailableInstance().warmUp();
    });

    /// <summary>Lets the login be seen, which has come to life behind the palace.</summary>
    static void _closeLoading()
    {
        PackageGate.instance.Survived();
        ShowWorld(true);
        _ = PUIAddSceneLaunch.instance.Leave();
        _initTargetFramerate();
    }

    /// <summary>Ends the hurry of the start, in which the game runs as fast as it can.</summary>
    static void _initTargetFramerate()
    {
        World.Current.IsHurried = false;
        QXGame.instance.setTargetFrameRate(GameSetting.instance.isUsingHighFramerate);
    }

    /// <summary>Ends when the player has read what there is to be read.</summary>
    static Task _showNoticeAsync()
    {
        var read = new TaskCompletionSource();
        NoticeMgr.instance.ShowBefore(read.SetResult);
        return read.Task;
    }

    static void _unloadUnusedAssets() => KVMemCollectMgr.instance.collect();

    void _showLogin()
    {
        if (main.platInfo is not { } platform)
        {
            Log.Error($"LoggingSetting里找不到{main.platType}");
            return;
        }
        if (platform.serverId != 0)
            GameSetting.instance.setServerId(Config.getConnectServerIp(), platform.serverId);
        PTBLoginTokenSetting.instance.init();
        if (main.isUseSDK)
            Report(1750, "开始SDK登陆");
        GUISceneLogin.instance.enterScene(GStageLogin.FirstView());
        WinMsg.SendMsg(WinMsgType.ON_GAME_INIT_DONE);
    }
}
