namespace Client.Scenes;

/// <summary>Base of the places of the 3D world of which one is seen at a time; the others stay loaded.</summary>
public abstract class _A_AdditionMainTDScene() : _A_AdditionTDScene(GameResCore.instance), ISwitched
{
    KVSceneInfo? _shown;

    public virtual ETDSceneType sceneType => ETDSceneType.NONE;

    /// <summary>What it should show isn't there.</summary>
    public abstract bool checkNeedReload();

    /// <summary>Gets ready what it should show; false if that can't be had.</summary>
    public abstract Task<bool> checkSceneAndEnter();

    public void switchEnterScene()
    {
        Debug.Trace("MainTD_Add_Scene", $"switchEnterScene  [{this}]");
        _shown = sceneInfo;
        Show(true);
        Log.Guard($"entering {GetType().Name}", _onSwitchEnterScene);
    }

    public void switchQuitScene()
    {
        Debug.Trace("MainTD_Add_Scene", $"switchQuitScene  [{this}]");
        Log.Guard($"leaving {GetType().Name}", _onSwitchQuitScene);
        Show(false);
    }

    /// <summary>It was asked for, also while it is seen.</summary>
    public void activateScene() => Log.Guard($"activating {GetType().Name}", _onActivateScene);

    protected virtual void _onSwitchEnterScene() { }
    protected virtual void _onSwitchQuitScene() { }
    protected virtual void _onActivateScene() { }

    Task<bool> ISwitched.Load() => checkSceneAndEnter();

    void ISwitched.Enter()
    {
        switchEnterScene();
        activateScene();
    }

    void ISwitched.Leave() => switchQuitScene();

    void ISwitched.Again()
    {
        // It may show something else by now.
        if (_shown != sceneInfo)
        {
            switchQuitScene();
            switchEnterScene();
        }
        activateScene();
    }

    void ISwitched.Quit() => forceQuitAddScene();
}
