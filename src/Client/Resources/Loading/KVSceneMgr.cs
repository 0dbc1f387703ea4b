namespace Client.Resources;

public enum EKVSceneAddLoadType
{
    /// <summary>Each load makes a scene of its own.</summary>
    ALWARYS_NEW,

    /// <summary>All users share one.</summary>
    KEEP_SINGLE,
}

/// <summary>A scene of the 3D world, for as long as somebody uses it. Each load is followed by one discard.</summary>
public sealed class KVSceneInfo(string bundle, string name, EKVSceneAddLoadType loadType, bool isSyn) : _AKVBasicLoadObj, IProgress<float>
{
    readonly List<IProgress<float>> _watching = [];

    public string sceneName => name;

    /// <summary>Null while it loads, and after a failure.</summary>
    public Scene? sceneObj { get; private set; }

    /// <summary>Nobody uses it any longer, or it could not be loaded.</summary>
    internal bool IsGone => isLoaded ? sceneObj == null : !isInited;

    internal bool IsShared => loadType == EKVSceneAddLoadType.KEEP_SINGLE;

    internal bool Is(string otherBundle, string otherName) => (bundle, name) == (otherBundle, otherName);

    internal void Watch(IProgress<float>? progress)
    {
        if (isLoaded)
            progress?.Report(1);
        else if (progress != null)
            _watching.Add(progress);
    }

    void IProgress<float>.Report(float share) => _watching.ForEach(one => one.Report(share));

    protected override async void _loadOp()
    {
        var way = isSyn ? "Sync" : "Async";
        Trace($"load Loom Scene {way}: {name}");
        sceneObj = isSyn ? SceneLoader.Load(bundle, name) : await SceneLoader.LoadAsync(bundle, name, this);
        Trace($"load Loom Scene {way} done: {name}");
        _watching.Clear();
        _setLoadDone();
    }

    protected override void _discard()
    {
        sceneObj?.Unload();
        sceneObj = null;
        Trace($"Scene unloaded: {name}");
    }

    static void Trace(TraceText text) => Debug.Trace(KVLogLevel.DEBUG, "Asset", text);
}

/// <summary>Loads scenes beside those that are there, or in their place. Each load ends, whatever came of it.</summary>
public sealed class KVSceneMgr : PTBSingleton<KVSceneMgr>
{
    readonly List<KVSceneInfo> _scenes = [];

    /// <summary>Those that are there or on their way, the oldest first.</summary>
    List<KVSceneInfo> Scenes
    {
        get
        {
            _scenes.RemoveAll(static one => one.IsGone);
            return _scenes;
        }
    }

    public Task<KVSceneInfo> loadAddScene(
        string bundle, string name, EKVSceneAddLoadType loadType = EKVSceneAddLoadType.KEEP_SINGLE, IProgress<float>? progress = null) =>
        Load(bundle, name, loadType, progress);

    /// <summary>The same within this frame, unless it joins a load that has begun.</summary>
    public Task<KVSceneInfo> loadAddSceneSyn(string bundle, string name, EKVSceneAddLoadType loadType = EKVSceneAddLoadType.KEEP_SINGLE) =>
        Load(bundle, name, loadType, isSyn: true);

    /// <summary>
    /// Takes away what was loaded before, whoever uses it, down to the scene itself if that is there: it gets no new user then.
    /// </summary>
    public Task<KVSceneInfo> loadSingleScene(string bundle, string name, IProgress<float>? progress = null) =>
        LoadAlone(bundle, name, progress);
    public Task<KVSceneInfo> loadSingleSceneSyn(string bundle, string name) => LoadAlone(bundle, name, isSyn: true);

    Task<KVSceneInfo> LoadAlone(string bundle, string name, IProgress<float>? progress = null, bool isSyn = false)
    {
        foreach (var scene in Scenes.ToArray())
        {
            if (scene.isLoaded && scene.Is(bundle, name))
            {
                scene.Watch(progress);
                return Task.FromResult(scene);
            }
            scene.forceDiscard();
        }
        return Load(bundle, name, EKVSceneAddLoadType.ALWARYS_NEW, progress, isSyn);
    }

    async Task<KVSceneInfo> Load(
        string bundle, string name, EKVSceneAddLoadType loadType, IProgress<float>? progress = null, bool isSyn = false)
    {
        var info = loadType == EKVSceneAddLoadType.KEEP_SINGLE ? Scenes.Find(one => one.IsShared && one.Is(bundle, name)) : null;
        if (info == null)
        {
            info = new KVSceneInfo(bundle, name, loadType, isSyn);
            Scenes.Add(info);
        }
        info.Watch(progress);
        await info.load();
        return info;
    }
}
