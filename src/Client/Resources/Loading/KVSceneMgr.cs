namespace Client.Resources;

public enum EKVSceneAddLoadType
{
    /// <summary>Each load makes a scene of its own.</summary>
    ALWARYS_NEW,

    /// <summary>All users share one.</summary>
    KEEP_SINGLE,
}

/// <summary>A scene of the 3D world, for as long as somebody uses it. Each load is followed by one discard.</summary>
public sealed class KVSceneInfo(string bundle, string name, IProgress<float>? progress) : _AKVBasicLoadObj
{
    /// <summary>Null while it loads, and after a failure.</summary>
    public Scene? sceneObj { get; private set; }

    protected override async void _loadOp()
    {
        sceneObj = await SceneLoader.LoadAsync(bundle, name, progress);
        _setLoadDone();
    }

    protected override void _discard()
    {
        sceneObj?.Unload();
        sceneObj = null;
    }
}

/// <summary>Loads scenes beside those that are there.</summary>
public sealed class KVSceneMgr : PTBSingleton<KVSceneMgr>
{
    readonly Dictionary<(string, string), KVSceneInfo> _shared = [];

    /// <summary>Ends with the load, whatever came of it.</summary>
    public async Task<KVSceneInfo> loadAddScene(
        string bundle, string name, EKVSceneAddLoadType loadType = EKVSceneAddLoadType.KEEP_SINGLE, IProgress<float>? progress = null)
    {
        if (!_shared.TryGetValue((bundle, name), out var info) || loadType == EKVSceneAddLoadType.ALWARYS_NEW)
            info = new KVSceneInfo(bundle, name, progress);
        if (loadType == EKVSceneAddLoadType.KEEP_SINGLE)
            _shared[(bundle, name)] = info;
        await info.load();
        // The next one who asks tries again.
        if (info.sceneObj == null && _shared.GetValueOrDefault((bundle, name)) == info)
            _shared.Remove((bundle, name));
        return info;
    }
}
