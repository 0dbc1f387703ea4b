namespace Client.Scenes;

/// <summary>Base of the places of the 3D world, of which one is seen at a time; the others stay loaded.</summary>
public abstract class _A_AdditionMainTDScene : ISwitched
{
    public abstract ETDSceneType sceneType { get; }

    public abstract Task Load();

    protected virtual void _onSwitchEnterScene() { }
    protected virtual void _onSwitchQuitScene() { }

    void ISwitched.Enter() => Log.Guard($"entering {GetType().Name}", _onSwitchEnterScene);
    void ISwitched.Leave() => Log.Guard($"leaving {GetType().Name}", _onSwitchQuitScene);
}
