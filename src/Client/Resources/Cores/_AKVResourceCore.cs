namespace Client.Resources;

/// <summary>
/// One domain of bundles with up to three sources: the folder that comes with the game, the store of updates, and a
/// folder on the net. The net says which version is current; until it is known the others serve what they have.
/// </summary>
public abstract partial class _AKVResourceCore : IDisposable
{
    const int DefaultRetryCount = 3, DefaultLoadingCount = 20;

    readonly KVLocalAssetBundleLoadMgr? _local;
    readonly KVHttpDownloadMgr? _downloads;
    KVRemoteAssetBundleLoadMgr? _remote;
    Task? _init;

    /// <param name="localFolder">The name of the packaged folder and of the store; null for a domain of the net alone.</param>
    /// <param name="remoteURL">The folder on the net, which <see cref="initRemoteResLoadMgr"/> may also tell later.</param>
    protected _AKVResourceCore(
        string? localFolder, string? remoteURL = null, int maxRetryCount = DefaultRetryCount, int maxLoadingCount = DefaultLoadingCount)
    {
        if (remoteURL != null)
            _remote = new KVRemoteAssetBundleLoadMgr(maxLoadingCount, maxRetryCount, remoteURL, useCache: true);
        if (localFolder == null)
            return;
        _local = new KVLocalAssetBundleLoadMgr(maxRetryCount, PackagedFiles.Locate(localFolder));
        _patchInfo = new KVLocalPatchInfo(localFolder);
        _downloads = new KVHttpDownloadMgr(maxRetryCount, Turns.MemoryLimit);
    }

    /// <summary>The store of updates.</summary>
    public KVLocalPatchInfo? _patchInfo { get; }

    /// <summary>Of the whole folder on the net; 0 while that isn't known.</summary>
    public long remoteVersionNum => _remote?.Versions.versionNum ?? 0;

    public bool hasResources => _remote?.Versions.hasResource == true || _local?.Versions.hasResource == true;

    public virtual bool canLoadLocalRes => true;

    /// <summary>Bundles on the net are packed as archives.</summary>
    protected virtual bool isRemoteResCompress => false;

    /// <summary>Reads what the sources have, once; the first load does it too. Ends also after a failure, which is logged.</summary>
    public Task init() => _init ??= Init();

    async Task Init()
    {
        await Task.WhenAll(
            _remote?.initVersionSet() ?? Task.CompletedTask,
            _patchInfo?.init() ?? Task.CompletedTask,
            _local?.initVersionSet() ?? Task.CompletedTask);
        if (_patchInfo != null)
            PackagedFiles.Update(_patchInfo.patchPath, FindStored);
    }

    /// <summary>
    /// Looks for packaged bundles that are no longer as they were packed. They count as missing from then on, so that an
    /// update brings them anew.
    /// </summary>
    /// <returns>How many there are.</returns>
    public async Task<int> DropDamaged()
    {
        await init();
        if (_local == null)
            return 0;
        using var busy = World.Current.Main.Busy();
        var all = _local.Versions.getAllVersionInfo().ToArray();
        var isDamaged = new bool[all.Length];
        // The start goes on meanwhile, and needs the other processors.
        var share = new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 4) };
        await Task.Run(() => Parallel.For(0, all.Length, share, i => isDamaged[i] = !IsWhole(all[i])));
        var damaged = all.Where((_, i) => isDamaged[i]).ToArray();
        foreach (var info in damaged)
        {
            Log.Error($"{_local.getAssetRealURL(info.assetPath)} is damaged");
            _local.Versions.Forget(info.assetPath);
        }
        return damaged.Length;
    }

    bool IsWhole(KVAssetBundleVersionInfo info)
    {
        try
        {
            using var file = File.OpenRead(_local!.getAssetRealURL(info.assetPath));
            return info.IsOf(file);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>Tells the folder on the net. One that has answered stays; one that hasn't is replaced or asked again.</summary>
    /// <returns>Whether its versions are known now.</returns>
    public Task<bool> initRemoteResLoadMgr(string remoteURL, int maxLoadingCount = 3, int maxRetryCount = DefaultRetryCount)
    {
        if (_remote is { Versions.isInit: true } known)
        {
            if (known.rootURL != remoteURL)
                Log.Error($"try to init remote res load mgr: {remoteURL} while the remote res load already init by: {known.rootURL}");
            return Task.FromResult(true);
        }
        if (_remote?.rootURL != remoteURL)
            _remote = new KVRemoteAssetBundleLoadMgr(maxLoadingCount, maxRetryCount, remoteURL, useCache: true);
        return _remote.initVersionSet();
    }

    /// <summary>Where a file of the store lies; for an empty path the folder, to which a name can be added.</summary>
    public string? getPatchAssetPath(string path) => _patchInfo?.assetBundleLoadMgr.getAssetRealURL(path);

    /// <summary>Where a packaged file lies.</summary>
    public string? getLocalAssetPath(string path) => _local?.getAssetRealURL(path);

    /// <summary>Where a bundle lies on this machine.</summary>
    public string? getRealAssetPath(string path) =>
        _patchInfo?.getAssetPatchVersionInfo(path) != null ? getPatchAssetPath(path) : getLocalAssetPath(path);

    private protected long GetDownloadProgress(string path) =>
        _remote == null || _downloads == null ? 0 : _downloads.getAssetProgressTenThouthan(_remote.getAssetRealURL(path));

    /// <summary>Ends all downloads; they have failed.</summary>
    public void discard() => _downloads?.clearDownloadInfo();

    public override string ToString() => _patchInfo?.patchPath ?? _remote?.rootURL ?? "";

    public void Dispose()
    {
        _downloads?.Dispose();
        _patchInfo?.Dispose();
        GC.SuppressFinalize(this);
    }
}
