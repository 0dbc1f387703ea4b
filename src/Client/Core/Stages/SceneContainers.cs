namespace Client.Core;

/// <summary>A scene of scenes that may itself stand within another container.</summary>
public abstract class _AKVBasicAddContainerScene<T> : _AKVBasicSubContainerScene where T : _AKVBasicSubContainerScene
{
    readonly SubScenes<T> _scenes;

    protected _AKVBasicAddContainerScene(int sceneTypeId) : base(sceneTypeId) => _scenes = new(_onSwitchScene, _onSwitchSceneDone);

    /// <summary>Shows it in the place of the main scene.</summary>
    public void showMainScene(T? scene, Action? done = null) => _scenes.ShowMain(scene, done);

    /// <summary>Shows it beside the main scene.</summary>
    public void showAddScene(T? scene, Action? done = null) => _scenes.ShowBeside(scene, done);

    public override void hideScene(Action? done) => _scenes.HideAll(() => _dealHideScene(done));

    protected abstract void _onSwitchScene(T scene);
    protected abstract void _onSwitchSceneDone(T scene);

    protected override void _onQuitScene()
    {
        _scenes.Quit();
        _dealQuitScene();
    }
}

/// <summary>The same as a scene of which one of its type is current.</summary>
public abstract class _AKVBasicSceneContainer<T, U> : _AKVBasicScene where T : _AKVBasicSubContainerScene
{
    readonly SubScenes<T> _scenes;

    protected _AKVBasicSceneContainer(int sceneTypeId) : base(sceneTypeId) => _scenes = new(_onSwitchScene, _onSwitchSceneDone);

    /// <summary>Shows it in the place of the main scene.</summary>
    public void showMainScene(T? scene, Action? done = null) => _scenes.ShowMain(scene, done);

    /// <summary>Shows it beside the main scene.</summary>
    public void showAddScene(T? scene, Action? done = null) => _scenes.ShowBeside(scene, done);

    protected abstract void _dealQuitScene();
    protected abstract void _onSwitchScene(T scene);
    protected abstract void _onSwitchSceneDone(T scene);

    protected override void _onQuitScene()
    {
        _scenes.Quit();
        _dealQuitScene();
    }
}
