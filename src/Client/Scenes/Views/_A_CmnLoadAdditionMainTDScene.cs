namespace Client.Scenes;

/// <summary>
/// Base of the places that a row of the table of scenes describes: what they show, where the camera may go, what is heard.
/// </summary>
public abstract class _A_CmnLoadAdditionMainTDScene : _A_AdditionMainTDScene
{
    TDSceneRefObj? _row;
    long _musicId = BaseAudioMgr.g_iInvalidAudioObjectID;

    /// <summary>How often it has been seen, and one.</summary>
    public int enterCount { get; private set; } = 1;

    /// <summary>The row for the player's level; null if there is none.</summary>
    protected virtual TDSceneRefObj? getSceneRef() =>
        GRefdataCoreMgr.instance.getTDSceneRefByPlayerLevel(sceneType, (int)((IPlayerState)ZRPlayer.instance).Param(EPlayerParam.LEVEL));

    /// <summary>What gestures do here; made anew each time it is seen.</summary>
    protected virtual _IDefaultInputDealer? getSceneInputerDealer(TDSceneRefObj row) => new ClickInputDealer(row);

    protected virtual void onSwitchEnterScene() { }
    protected virtual void onSwitchQuitScene() { }
    protected virtual void onActivateScene() { }
    protected virtual void onSceneInited() { }
    protected virtual void onBeforeDiscardTDScene() { }

    public override bool checkNeedReload() =>
        sceneIndex is null || getSceneRef()?.td_scene_idx is { } index && index.enable() && index != sceneIndex;

    /// <summary>Without a row it is an empty place.</summary>
    public override async Task<bool> checkSceneAndEnter()
    {
        if (!checkNeedReload())
        {
            await Ready();
            return isInited;
        }
        forceQuitAddScene();
        _row = getSceneRef();
        if (_row is not { } row)
            return true;
        if (!await enterScene(row.td_scene_idx))
            return false;
        QXMemoryMgr.instance.regCacheController(EMemoryResType.TD_SCENE, "", new SceneMemoryAllocate(this, row));
        return true;
    }

    protected sealed override void _onSwitchEnterScene()
    {
        if (_row is not { } row)
            return;
        enterCount++;
        InputListener.instance.setInputObj(GameInputListener.instance);
        GameInputListener.instance.setDefaultInputDealer(getSceneInputerDealer(row));
        if (PTBCameraController.instance.controlCamera is { } camera)
            FaceCameraMgr.instance.setRotation(camera.Transform.Rotation);
        PlayMusic(row);
        TDSceneFollowGoMgr.instance.loadAllFollowGo(row.follow_go);
        onSwitchEnterScene();
    }

    protected sealed override void _onSwitchQuitScene()
    {
        if (_row is not { } row)
            return;
        GameInputListener.instance.setDefaultInputDealer(null);
        TDSceneFollowGoMgr.instance.clearAllFollowGo();
        if (row.play_last_music_when_switch_quit)
            PlayerAudioMgr.instance.stopCurAndPlayLastBackgroundMusic(_musicId);
        onSwitchQuitScene();
    }

    protected sealed override void _onActivateScene()
    {
        if (_row is not { } row)
            return;
        PlayMusic(row);
        onActivateScene();
    }

    protected sealed override void _onSceneInited() => onSceneInited();
    protected sealed override void _onBeforeDiscardTDScene() => onBeforeDiscardTDScene();

    void PlayMusic(TDSceneRefObj row) => _musicId = PlayerAudioMgr.instance.playBackgroundMusic(row.audio_bgmusic_id);
}
