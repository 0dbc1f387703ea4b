namespace Client.Core;

/// <summary>Knows the scenes that are entered, by their type.</summary>
public sealed class KVSceneCore : PTBSingleton<KVSceneCore>
{
    readonly Dictionary<int, _AKVBasicScene> _current = [];
    readonly List<_AKVBasicAdditionScene> _additions = [];

    public _AKVBasicScene? getCurScene(int typeId) => _current.GetValueOrDefault(typeId);

    public void quitCurScene(int typeId) => _setCurScene(typeId, null);

    /// <summary>Leaves all scenes that stand beside the current one of the type, whoever uses them.</summary>
    public void quitAllAdditionScene(int typeId)
    {
        while (_additions.Find(one => one.sceneTypeId == typeId) is { } scene)
            scene.forceQuitAddScene();
    }

    /// <summary>The last one is left before the new one is there.</summary>
    internal void _setCurScene(int typeId, _AKVBasicScene? scene)
    {
        if (getCurScene(typeId) is { } last && last != scene)
        {
            _current.Remove(typeId);
            last._quitScene();
        }
        if (scene != null)
            _current[typeId] = scene;
    }

    internal void _regAdditionScene(_AKVBasicAdditionScene scene) => _additions.Add(scene);
    internal void _unregAdditionScene(_AKVBasicAdditionScene scene) => _additions.Remove(scene);
}
