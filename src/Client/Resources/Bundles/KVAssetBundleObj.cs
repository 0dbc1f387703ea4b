namespace Client.Resources;

/// <summary>
/// An open bundle. Those from a file stay open until they are discarded; those from the net are closed when nobody has
/// used them for a while, and what was loaded from them stays.
/// </summary>
public sealed class KVAssetBundleObj
{
    const double IdleTime = 0.5;

    readonly Action<KVAssetBundleObj> _closed;
    readonly QXTaskHandle? _idle;

    /// <param name="closed">Told before the bundle is closed.</param>
    internal KVAssetBundleObj(string idx, Bundle bundle, bool isDownloaded, Action<KVAssetBundleObj> closed)
    {
        this.idx = idx;
        assetBundle = bundle;
        _closed = closed;
        _idle = isDownloaded ? new() : null;
    }

    /// <summary>The path it was asked for by.</summary>
    public string idx { get; }

    /// <summary>Null once it is closed.</summary>
    public Bundle? assetBundle { get; private set; }

    /// <summary>Work that needs it open.</summary>
    public int loadingOpCount { get; private set; }

    /// <summary>The object, which stays as long as the bundle; null if there is none of that type.</summary>
    public T? load<T>(string name) where T : Asset
    {
        Debug.Trace(KVLogLevel.DEBUG, "Asset", $"Load Asset<T>: {name}, {loadingOpCount}");
        return assetBundle?.Load<T>(name);
    }

    public Asset? load(string name) => load<Asset>(name);

    /// <summary>The object for a user who releases it; it is freed with the last of them. It is read beside the main thread.</summary>
    public Task<T?> borrow<T>(string name) where T : Asset => Read(bundle => bundle.BorrowAsync<T>(name));

    public IEnumerable<Asset> loadAllObjs() => assetBundle?.LoadAll<Asset>() ?? [];

    /// <summary>As <see cref="load{T}"/>, but reads beside the main thread.</summary>
    public async Task<T?> loadAsyn<T>(string name) where T : Asset
    {
        Debug.Trace(KVLogLevel.DEBUG, "Asset", $"Load Asset async: {name}, {loadingOpCount}");
        var asset = await Read(bundle => bundle.LoadAsync<T>(name));
        Debug.Trace(KVLogLevel.DEBUG, "Asset", $"Load Asset async done: {asset?.Name ?? "null"}");
        return asset;
    }

    public async void loadAsyn(string name, Action<Asset?>? done)
    {
        var asset = await loadAsyn<Asset>(name);
        done?.Invoke(asset);
    }

    /// <summary>Puts the scene in the place of those that are open.</summary>
    public void loadScene(string sceneName, Action? done)
    {
        Debug.Trace(KVLogLevel.DEBUG, "Asset", $"Load Scene: {sceneName}");
        if (assetBundle != null)
            Replace(SceneLoader.Load(assetBundle.Path, sceneName));
        done?.Invoke();
    }

    /// <param name="progress">From 0 to 1.</param>
    public async void loadAsynScene(string sceneName, Action<float>? progress, Action? done)
    {
        if (assetBundle != null)
        {
            addLoadingOpCount();
            Debug.Trace(KVLogLevel.DEBUG, "Asset", $"Load Scene async: {sceneName}, {loadingOpCount}");
            Replace(await SceneLoader.LoadAsync(assetBundle.Path, sceneName, progress == null ? null : new Shares(progress)));
            Debug.Trace(KVLogLevel.DEBUG, "Asset", $"Load Scene async done: {sceneName}, {loadingOpCount}");
            onLoadingOpDone();
        }
        done?.Invoke();
    }

    public void addLoadingOpCount()
    {
        loadingOpCount++;
        _idle?.cancel();
    }

    public void onLoadingOpDone()
    {
        if (--loadingOpCount <= 0 && _idle != null)
            QXTask.doInUpdateEx(() => Close(keepObjects: true), IdleTime, false, _idle);
    }

    /// <summary>Keeps it open for good.</summary>
    public void staticAssetBundle() => addLoadingOpCount();

    /// <summary>Closes it; what was loaded from it is gone too.</summary>
    public void discard() => Close(keepObjects: false);

    async Task<T?> Read<T>(Func<Bundle, Task<T?>> read) where T : Asset
    {
        if (assetBundle == null)
            return null;
        addLoadingOpCount();
        var asset = await read(assetBundle);
        onLoadingOpDone();
        return asset;
    }

    void Close(bool keepObjects)
    {
        if (assetBundle is not { } bundle)
            return;
        assetBundle = null;
        _idle?.cancel();
        _closed(this);
        bundle.Unload(keepObjects);
    }

    static void Replace(Scene? scene)
    {
        if (scene == null)
            return;
        foreach (var old in Scene.Loaded.Where(old => old != scene).ToArray())
            old.Unload();
    }

    sealed class Shares(Action<float> told) : IProgress<float>
    {
        public void Report(float share) => told(share);
    }
}
