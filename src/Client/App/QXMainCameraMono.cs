using System.Numerics;

namespace Client.App;

/// <summary>
/// The entry object of this game, which stands with the main camera: how the game was built, what each frame begins with,
/// and its orderly end.
/// </summary>
public sealed partial class QXMainCameraMono : _AKVMonoMain, ILateUpdate
{
    const double MemoryInterval = 5;

    Camera? _camera;
    bool _isMemoryShort;

    public QXMainCameraMono() => qxGameSetting = new(this);

    [Field] public EQXPlatType platType { get; set; } = EQXPlatType.SELF;

    /// <summary>Whether players log in through the platform or by their name.</summary>
    [Field] public EGameClientType clientLoginType { get; set; } = EGameClientType.UID;

    /// <summary>Logs all that the platform answers.</summary>
    [Field] public bool isShowSDKLog { get; set; }

    /// <summary>Behaves as on a machine with little memory.</summary>
    [Field] public bool isPerformanceTest { get; set; }

    /// <summary>Tells the player of faults that otherwise only the log knows.</summary>
    [Field] public bool isDebug { get; set; }

    /// <summary>What is seen before the loading screen; it goes when that comes.</summary>
    public SceneObject? initShowGo { get; set; }

    /// <summary>Where the player's ears are; it moves with the camera.</summary>
    public SceneObject? audioListenerGo { get; set; }

    /// <summary>See what the main camera sees, in their own way.</summary>
    public List<Camera> followCamera { get; } = [];

    public QXGameSettingInfo qxGameSetting { get; }

    /// <summary>The servers that this build belongs to; null where none are known for its platform.</summary>
    public QXPlatLoginInfo? platInfo => LoginSetting.instance.Find(platType);

    /// <summary>The game's operators let players buy.</summary>
    public bool isEnableRechargeFunction => PHPGameFunctionConfigMgr.instance.isEnable(EPTBPHPGameFunctionId.GF_RECHARGEFUNCTION);

    public string curPlatName => platType == EQXPlatType.EXTRA_PLAT ? LoginSetting.instance.extraPlatName : $"{platType}";
    public bool isUseSDK => clientLoginType == EGameClientType.SDK;

    /// <summary>The servers know no other kind.</summary>
    public EPTBClientPlat clientPlat => EPTBClientPlat.ANDROID;

    public override int curVersionNum => ClientVersionSetting.instance.ClientVersionInfo?.clientVersion ?? 0;

    public override void onClickVersionLowerErr()
    {
        var config = CDNConfigMgr.instance.cdnLoginConfig;
        Ask(
            "#1_prompt_update_client_version_tip",
            () => WebAddress.Open(config.newClientUpdateUrl),
            config.newClientVersion.Replace('_', '.'));
    }

    /// <summary>Offers to end the game: a newer module is loaded only when it starts.</summary>
    public override void onClickHotfixVersionLowerErr() => Ask("#1_prompt_update_hotfix_version_tip", World.Current.End);

    public override void onUnknowErrorOccurred(Exception fault)
    {
        if (GameSetting.instance.isWhite)
            MesMgr.instance.showMes(new MesItem_OneBtn(Text("#1_fatal_error"), Text("#1_ok"), null));
    }

    public void showFps(bool isShow) => Switch<PTBShowFpsMono>(isShow);
    public void showMemory(bool isShow) => Switch<QXMemoryMono>(isShow);
    public void showVersions(bool isShow) => Switch<PTBShowVersionInfo>(isShow);
    public void showRuntimeHierarchy(bool isShow) => Switch<RuntimeHierarchy>(isShow);

    /// <param name="pos">From the camera, along the axes of the world.</param>
    public void setAudioListenerPos(Vector3 pos) => audioListenerGo?.Transform.Position = Transform.Position + pos;

    /// <param name="zDis">Before the camera.</param>
    public void setAudioListenerPos(float zDis) => audioListenerGo?.Transform.LocalPosition = Vector3.UnitZ * zDis;

    public void resetAudioListenerPos() => setAudioListenerPos(0);

    /// <summary>From pixels of the screen to units of what is shown of the UI, which is all of the canvas.</summary>
    public Vector2 swapUIVector_showArea(Vector2 screenPos) => swapUIVector(screenPos);

    public void LateUpdate()
    {
        PTBCameraController.instance.frameCheck();
        RTCameraController.frameCheckAvailableCamera();
    }

    protected override void _onStart()
    {
        QXSDKMgr.instance.isUseSDK = isUseSDK;
        QXSDKMgr.instance.isShowSDKLog = isShowSDKLog;
        _camera = Object.Get<Camera>();
        audioListenerGo ??= new SceneObject("audio listener", Object);
        PTBCameraController.instance.setControlCamera(_camera);
        World.Current.PauseChanged += OnPause;
        World.Current.Closing += OnQuit;
        ZRMonoTaskTimerAction.makeFrameTask(WatchMemory, MemoryInterval);
        QXGame.instance.startInitGameNew();
    }

    protected override void _onUpdate()
    {
        _syncFollowCamera();
        InputListener.instance.Update();
        WatchConsoleKeys();
        if (World.Current.Input.WentDown(Key.Escape))
            GoBack();
        if (qxGameSetting.printNodeMessage)
            Log.Info($"【Node】【{Time.Frame}】NodeList : {ZRGUIQueueMgr.instance}");
    }

    partial void WatchConsoleKeys();

    /// <summary>What lies over the windows goes first.</summary>
    static void GoBack()
    {
        if (MesMgr.instance.GoBack() || Overlays.instance.GoBack())
            return;
        if (_A_UIScene.curUIScene is { } scene)
            scene.executeBackAction();
        else
            ZRGUIQueueMgr.instance.DoUIRollBackByEsc();
    }

    void _syncFollowCamera()
    {
        foreach (var camera in followCamera)
            if (camera.Exists() && _camera.Exists())
            {
                camera.FieldOfView = _camera.FieldOfView;
                camera.OrthographicSize = _camera.OrthographicSize;
                camera.Viewport = _camera.Viewport;
            }
    }

    /// <summary>Makes room each time that the machine runs short of memory.</summary>
    void WatchMemory()
    {
        var wasShort = _isMemoryShort;
        _isMemoryShort = World.Current.Device.IsMemoryShort;
        if (wasShort || !_isMemoryShort)
            return;
        if (GameSetting.instance.isWhite)
            MesMgr.instance.showOneBtnMes("低内存触发警告，赶紧找程序聊聊", "确定");
        QXMemoryMgr.instance.onCallBackLowMemory();
    }

    static void OnPause(bool isPaused)
    {
        if (isPaused)
        {
            EvenTrackingDataMgr.instance.saveDataToLocal();
            return;
        }
        QXGame.instance.setDesignContentScale();
        EvenTrackingDataMgr.instance.readFormLocal();
    }

    void OnQuit()
    {
        World.Current.PauseChanged -= OnPause;
        QXFrameRateController.instance.setHighFrameClose();
        ZRLSClientListener.instance?.logout();
        ZRGSClientListener.instance?.logout();
        DialogSqlite.instance.clear();
        GGUILanguageSqlite.instance.clear();
        PGUILanguageSqlite.instance.clear();
        EvenTrackingDataMgr.instance.saveDataToLocal();
    }

    void Switch<T>(bool isShow) where T : Behaviour, new()
    {
        var overlay = Object.Get<T>();
        if (isShow)
            overlay ??= Object.Add<T>();
        overlay?.Enabled = isShow;
    }

    static void Ask(string key, Action update, params object?[] arguments) => MesMgr.instance.showTwoBtnMes(
        Text(key, arguments), Text("#1_prompt_update_cancel"), null, Text("#1_prompt_update_ok"), update);
}
