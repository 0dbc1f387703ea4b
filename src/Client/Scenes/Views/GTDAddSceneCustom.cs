namespace Client.Scenes;

/// <summary>Base of places that a module brings along.</summary>
public abstract class GTDAddSceneCustom : _A_CmnLoadAdditionMainTDScene
{
    readonly Dictionary<string, RecursiveGameObject> _objects = [];

    /// <summary>The objects of the place, each with those below it, by their names. Of two with one name the first counts.</summary>
    public IReadOnlyDictionary<string, RecursiveGameObject> SceneObjs => _objects;

    protected abstract override TDSceneRefObj? getSceneRef();
    protected abstract override _IDefaultInputDealer? getSceneInputerDealer(TDSceneRefObj row);

    protected abstract void onSceneLoaded();
    protected abstract void onSceneDiscarded();

    /// <summary>Names of objects that the module doesn't ask for.</summary>
    protected virtual IReadOnlySet<string>? ignoreGameObject() => null;

    protected override void _onRootGOLoaded(SceneObject root)
    {
        var ignored = ignoreGameObject();
        if (ignored?.Contains(root.Name) != true)
            _objects.TryAdd(root.Name, new RecursiveGameObject(root, ignored));
    }

    protected sealed override void onSceneInited() => onSceneLoaded();

    protected sealed override void onBeforeDiscardTDScene()
    {
        onSceneDiscarded();
        _objects.Clear();
    }
}

/// <summary>The places that modules bring along, by their numbers.</summary>
public sealed class GTDCustomAddSceneMgr : PTBSingleton<GTDCustomAddSceneMgr>
{
    readonly Dictionary<long, GTDAddSceneCustom> _scenes = [];

    public void regScene(long sceneId, GTDAddSceneCustom scene)
    {
        if (!_scenes.TryAdd(sceneId, scene))
            Debug.LogError($"重复regScene了：{sceneId}");
    }

    public GTDAddSceneCustom? getCustomScene(long sceneId) => _scenes.GetValueOrDefault(sceneId);
}
