namespace Client.Core;

/// <summary>Base of the scenes of which one of each type is current, such as the login's or the game's UI.</summary>
public abstract class _AKVBasicScene(int sceneTypeId) : Place
{
    public int sceneTypeId { get; } = sceneTypeId;

    public void enterScene()
    {
        Trace("enterScene", !isEntered);
        if (!isEntered)
            Enter(() =>
            {
                KVSceneCore.instance._setCurScene(sceneTypeId, this);
                if (isEntered)
                    _onEnterScene();
            });
    }

    /// <summary>To be called by the scene once all is ready that it needs.</summary>
    public virtual void setSceneInited()
    {
        Trace("setInitDone", isEntered && !isInited);
        Init(_onSceneInited);
    }

    protected abstract void _onEnterScene();
    protected virtual void _onSceneInited() { }
    protected abstract void _onQuitScene();

    internal void _quitScene()
    {
        Trace("_quitScene", isEntered);
        LetGo();
        Leave(null, _onQuitScene);
    }

    void Trace(string what, bool isReal) => Debug.Trace(GetType().Name, $"{what} {(isReal ? "real" : "fake")}");
}
