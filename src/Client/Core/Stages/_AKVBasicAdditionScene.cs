namespace Client.Core;

/// <summary>
/// Base of the scenes that stand beside others of their type. Several users may enter one; it is left with the last of them.
/// </summary>
public abstract class _AKVBasicAdditionScene(int sceneTypeId) : Place
{
    int _users;

    public int sceneTypeId { get; } = sceneTypeId;

    public void enterScene()
    {
        Trace($"enterScene {(_users > 0 ? "fake" : "real")} {this}");
        if (_users++ > 0)
            return;
        KVSceneCore.instance._regAdditionScene(this);
        Enter(_onEnterScene);
    }

    /// <summary>One user leaves.</summary>
    public void quitScene()
    {
        if (_users == 0)
            return;
        if (--_users == 0)
            _quitScene();
        else
            Trace($"quitScene fake, count {_users}");
    }

    /// <summary>Leaves it whoever still uses it.</summary>
    public void forceQuitAddScene()
    {
        if (_users == 0)
            return;
        _users = 0;
        _quitScene();
    }

    /// <summary>To be called by the scene once all is ready that it needs.</summary>
    public void setSceneInited()
    {
        Trace($"setSceneInited {(isEntered && !isInited ? "real" : "fake")} {this}");
        Init(_onSceneInited);
    }

    protected abstract void _onEnterScene();
    protected virtual void _onSceneInited() { }
    protected abstract void _onQuitScene();

    void _quitScene()
    {
        Trace($"quitScene real {this}");
        Drop();
        KVSceneCore.instance._unregAdditionScene(this);
        Leave(_onQuitScene);
    }

    static void Trace(TraceText text) => Debug.Trace("Add_Scene", text);
}
