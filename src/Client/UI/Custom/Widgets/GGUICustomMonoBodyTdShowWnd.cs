namespace Client.UI;

/// <summary>Shows an actor, or the player as dressed now, on a stage while its object is seen.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoBodyTdShowWnd : TemplateWidget
{
    /// <summary>Seen until the stage stands.</summary>
    public SceneObject? goLoading;

    public RawImage? imageBodyAndBG;
    public GActorIndex? td_show_stage, tdShowIndex;

    /// <summary>In place of the actor.</summary>
    public bool showPlayer;

    public CommonAssetPathInfo? propAsset;
    public EShowcaseCameraType cameraType = EShowcaseCameraType.MainCamera;

    /// <summary>The picture has a pixel for each unit of its frame; otherwise as many as the screen needs.</summary>
    public bool isResizeRTByRect;

    /// <summary>For those who write the template.</summary>
    public string showcaseDebug = "";

    BorrowedStage? _stage;

    public RTCameraController? rtCameraController => _stage?.Camera;

    protected override void Refresh()
    {
        Release();
        Trace("OnEnable1");
        if (td_show_stage is null || !showPlayer && tdShowIndex is null)
            return;
        if (cameraType == EShowcaseCameraType.RTCamera && imageBodyAndBG == null)
            Log.Error("_m_wBodyAndBGWnd is null");

        var player = showPlayer ? FindPlayer() : null;
        KVCNVCommon.setGameObjEnable(goLoading, !showPlayer || player != null);
        if (showPlayer && player == null)
            return;

        _stage = new BorrowedStage(cameraType, imageBodyAndBG);
        if (isResizeRTByRect && imageBodyAndBG?.Rect is { } frame)
            _stage.Size = QualityMgr.instance.getRTDescriptor() with
            {
                width = Math.Max(1, (int)frame.Width),
                height = Math.Max(1, (int)frame.Height),
            };
        _stage.Show(
            td_show_stage, player?.Actors ?? [tdShowIndex], propAsset.isValid() ? [propAsset] : null, 0,
            _ => KVCNVCommon.setGameObjDisable(goLoading), player == null ? null : player.Take);
    }

    // The next window may need the stage in this very frame.
    protected override void OnDisable()
    {
        Trace("OnDisable");
        Release();
    }

    protected override void Release()
    {
        _stage?.GiveBack();
        _stage = null;
    }

    static PlayerFigure? FindPlayer()
    {
        var tables = GRefdataCoreMgr.instance;
        var info = ZRPlayer.instance.playerInfo;
        var faceId = info[EPlayerParam.PLAYER_CHAR_ID];
        var fashionId = info[EPlayerParam.FASHIONID];
        if (info.curLevelRef == null)
            Log.Error("玩家数据还没初始化");
        else if (tables.playerChooseActorRefCore.getRef(faceId) is not { } face)
            Log.Error($"PlayerChooseActorRef表 找不到{faceId}");
        else if (tables.playerFashionRefCore.getRef(fashionId) is not { } fashion)
            Log.Error($"PlayerFashionRefObj表 找不到{fashionId}");
        else
            return new PlayerFigure(fashion, face);
        return null;
    }

    void Trace(string what)
    {
        if (_AKVMonoMain.instance?.showDebugOutput == true)
            Log.Debug($"【{Time.Frame}】 [CustomBodyTDShow] {Object.Name} {what}: {_stage?.HeldStage?.ToString() ?? "null"}");
    }
}
