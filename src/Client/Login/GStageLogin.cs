namespace Client.Login;

/// <summary>The stage before the game: from its start until the player is in, and again after a new login.</summary>
public sealed partial class GStageLogin : _AT_GameStage
{
    public static GStageLogin instance => PTBSingleton<GStageLogin>.instance;

    public override EZRUIStageType stageType => EZRUIStageType.LOGIN;
    public override bool needCheckTutorial => false;
    public override bool canShowNotice => false;

    /// <summary>Shows how far the start has come, as long as the loading scene is there.</summary>
    /// <param name="processTipKey">Of the text that tells what is being done; null keeps the last one.</param>
    public void setLaunchGameProcess(float process, string? processTipKey, bool isDone)
    {
        var loading = PUIAddSceneLoading.instance;
        if (!loading.isEntered)
            return;
        if (isDone)
            loading.quitScene();
        loading.setProcess(process, $"{process * 100:0}%");
        if (processTipKey != null)
            loading.setLoadingTxt(Text(processTipKey));
    }

    /// <summary>The game's files are up to date after a new login, or while one waited for them.</summary>
    public void onReqGameBeforeNoticeData()
    {
        PlayerAudioMgr.instance.initAudioMixerResource();
        setLaunchGameProcess(0.95f, "#1_download_game_before_notice", false);
        GameBeforeNoticeMgr.instance.reqGameBeforeNotice(_judgeAndShowNotice);
    }

    protected override void _onEnterStage() => scope.Run(async () =>
    {
        var info = PTBPLoginCommonInfo.instance.obj;
        ZRPTDSceneMain.instance.cameraSettingInfo = info.cameraSettingInfo;
        await scope.Of(ZRPTDSceneMain.instance.enterScene(info.loginSceneIndex));
        _AKVBasicAdditionScene[] scenes = [PUIAddSceneLoginBG.instance, PUIAddSceneVersion.instance, PUIAddSceneLoading.instance];
        foreach (var scene in scenes)
            scene.enterScene();
        await scope.Of(Task.WhenAll(scenes.Select(static scene => scene.Ready())));
        setStageInited();
    });

    protected override void _onQuitStage()
    {
        PUIAddSceneLoginBG.instance.quitScene();
        PUIAddSceneVersion.instance.quitScene();
    }

    void _judgeAndShowNotice()
    {
        // A login that had to wait for new files goes on.
        if (ZRLSClientListener.GoOn())
            return;
        setLaunchGameProcess(1, null, true);
        NoticeMgr.instance.ShowBefore(() =>
        {
            PTBLoginTokenSetting.instance.init();
            GUISceneLogin.instance.enterScene(QXGame.instance.isAutoReLogin ? EUISceneLoginView.AUTO_LOGIN : FirstView());
            WinMsg.SendMsg(WinMsgType.ON_GAME_INIT_DONE);
        });
    }

    /// <summary>The way to log in that fits the platform and what this device remembers.</summary>
    public static EUISceneLoginView FirstView()
    {
        if (QXSDKMgr.instance.isUseSDK)
            return EUISceneLoginView.SDK_LOGIN;
        var accounts = ZRAccountMgr.instance;
        accounts.LoadUsers();
        if (accounts.User == "")
        {
            Log.Info("首次登陆...显示 登陆方式选择界面....");
            return EUISceneLoginView.DEFAULT;
        }
        Log.Info($"有登录信息缓存..user:  {accounts.User}");
        // Where nothing keeps passwords, only the name is known.
        return accounts.getAccountInfo(accounts.User) == null ? EUISceneLoginView.INPUT_ACCOUNT : EUISceneLoginView.ACCOUNT_SELECT;
    }
}
