namespace Client.Resources;

/// <summary>
/// Opens the bundles below one root, each once for all who ask. Ordinary requests wait while many are under way;
/// necessary ones begin in the frame in which they are made.
/// </summary>
public abstract class _AKVBasicAssetBundleLoadMgr
{
    readonly Dictionary<string, KVAssetBundleObj> _open = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, KVLoadingAssetInfo> _pending = new(StringComparer.OrdinalIgnoreCase);
    readonly Queue<KVLoadingAssetInfo> _ordinary = [], _necessary = [];
    readonly int _maxLoadingCount, _maxRetryCount;
    Task<bool>? _versionLoad;
    int _loadingCount;
    bool _isScheduled;

    protected _AKVBasicAssetBundleLoadMgr(int maxLoadingCount, int maxRetryCount, string downloadURL)
    {
        _maxLoadingCount = maxLoadingCount;
        _maxRetryCount = maxRetryCount;
        rootURL = downloadURL;
    }

    public string rootURL { get; }

    /// <summary>What bundles there are.</summary>
    public KVAssetBundleVersionInfoMgr Versions { get; } = new();

    /// <summary>Whether its bundles are closed when nobody uses them.</summary>
    protected virtual bool IsDownloaded => false;

    /// <summary>Reads what bundles there are, unless that is known. False if it can't be read; the next call tries again.</summary>
    public Task<bool> initVersionSet()
    {
        if (Versions.isInit)
            return Task.FromResult(true);
        if (_versionLoad is not { IsCompleted: false })
            _versionLoad = Load();
        return _versionLoad;

        async Task<bool> Load()
        {
            if (await ReadVersionSet() is { } set)
                Versions.initVersionDic(set);
            return Versions.isInit;
        }
    }

    /// <returns>How far it is.</returns>
    public KVLoadingAssetInfo addLoadAssetInfo(
        string path, bool isNecessary, _assetDownloadedDelegate? done = null, _assetDownloadedDelegate? late = null)
    {
        if (_open.TryGetValue(path, out var open))
        {
            var answer = new KVLoadingAssetInfo(path);
            answer.Add(done, late);
            answer.Answer(open);
            return answer;
        }
        if (!_pending.TryGetValue(path, out var info))
        {
            _pending[path] = info = new KVLoadingAssetInfo(path) { isNecessary = isNecessary };
            Wait(info);
        }
        else if (isNecessary && !info.isNecessary)
        {
            info.isNecessary = true;
            if (info.IsWaiting)
                Wait(info);
        }
        info.Add(done, late);
        return info;
    }

    /// <summary>The next request opens the file anew; who has the bundle keeps it.</summary>
    public void unregAssetBundle(string path) => _open.Remove(path);

    /// <summary>Fails with an exception, which says why.</summary>
    protected abstract Task<Bundle> Open(KVLoadingAssetInfo info);

    /// <summary>Null if it can't be read, which is logged.</summary>
    protected abstract Task<KVSOAssetBundleVersionSet?> ReadVersionSet();

    protected static async Task<KVSOAssetBundleVersionSet> ReadVersionSet(Bundle bundle)
    {
        using (bundle)
            return (await bundle.LoadAsync<DataAsset>(VersionName))?.As<KVSOAssetBundleVersionSet>()
                ?? throw new InvalidDataException($"Version Obj is Wrong! - {bundle}");
    }

    /// <summary>The name of the file that lists the versions, and of the object in it.</summary>
    protected const string VersionName = "version";

    // What has become necessary while it waits stands in both queues; its first turn counts.
    void Wait(KVLoadingAssetInfo info)
    {
        info.IsWaiting = true;
        (info.isNecessary ? _necessary : _ordinary).Enqueue(info);
        Schedule();
    }

    void Schedule()
    {
        if (!_isScheduled)
            KVCommonActionMonoTask.addLaterMonoTask(Begin);
        _isScheduled = true;
    }

    void Begin()
    {
        _isScheduled = false;
        while (_necessary.TryDequeue(out var info) || _loadingCount < _maxLoadingCount && _ordinary.TryDequeue(out info))
            if (info.IsWaiting)
                Load(info);
    }

    async void Load(KVLoadingAssetInfo info)
    {
        info.IsWaiting = false;
        _loadingCount++;
        Debug.Trace(KVLogLevel.DEBUG, "Asset", $"Load AssetBundle:{rootURL}/{info.path}");
        Bundle? bundle = null;
        try
        {
            bundle = await Open(info);
        }
        catch (Exception fault)
        {
            Log.Error($"Download AssetBundle: {rootURL}/{info.path} Error! Retry...\n{fault.Message}");
        }
        _loadingCount--;
        if (bundle == null && info.retryCount < _maxRetryCount)
        {
            info.retryCount++;
            KVCommonActionMonoTask.addNextFrameTask(() => Wait(info));
            return;
        }
        _pending.Remove(info.path);
        if (bundle != null)
        {
            var opened = new KVAssetBundleObj(info.path, bundle, IsDownloaded, Forget);
            _open[info.path] = opened;
            info.Answer(opened);
        }
        else
        {
            Log.Error($"AssetBundle Download Error: {info.path}");
            info.Answer(null);
        }
        if (_ordinary.Count > 0)
            Schedule();
    }

    void Forget(KVAssetBundleObj bundle)
    {
        if (_open.GetValueOrDefault(bundle.idx) == bundle)
            _open.Remove(bundle.idx);
    }
}
