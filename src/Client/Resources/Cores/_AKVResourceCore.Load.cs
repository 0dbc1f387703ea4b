namespace Client.Resources;

/// <summary>How a bundle is loaded: after those it needs, from the source that has it.</summary>
public abstract partial class _AKVResourceCore
{
    const string DependencePath = "__dependence.qpk", DependenceName = "__dependence";

    /// <summary>Bundles that need each other in a circle end here.</summary>
    const int MaxDepth = 7;

    readonly Dictionary<string, IReadOnlyList<string>> _dependences = new(StringComparer.OrdinalIgnoreCase);
    readonly StateEvent _dependencesRead = new();
    bool _readsDependences;

    /// <summary>Loads a bundle.</summary>
    /// <param name="done">Called once; without a bundle after a failure.</param>
    /// <param name="late">The same a frame later, when all have been called that wait for the bundle.</param>
    public void loadAsset(string path, _assetDownloadedDelegate? done, _assetDownloadedDelegate? late = null) =>
        Load(path, false, done, late);

    /// <summary>The same within this frame, if the bundle is on this machine.</summary>
    public void loadSynAsset(string path, _assetDownloadedDelegate? done, _assetDownloadedDelegate? late = null) =>
        Load(path, true, done, late);

    /// <summary>Null after a failure.</summary>
    public Task<KVAssetBundleObj?> loadAsset(string path) => Await(done => loadAsset(path, done));

    public Task<KVAssetBundleObj?> loadSynAsset(string path) => Await(done => loadSynAsset(path, done));

    async void Load(string path, bool isNecessary, _assetDownloadedDelegate? done, _assetDownloadedDelegate? late)
    {
        if (!_readsDependences)
            ReadDependences();
        await _dependencesRead.Begun();
        await LoadNeeds(path, isNecessary, 1);
        LoadOne(path, isNecessary, done, late);
    }

    async Task LoadNeeds(string path, bool isNecessary, int depth)
    {
        if (depth >= MaxDepth || !_dependences.TryGetValue(path, out var needs))
            return;
        var loaded = await Task.WhenAll(needs.Select(async needed =>
        {
            await LoadNeeds(needed, isNecessary, depth + 1);
            return await Await(done => LoadOne(needed, isNecessary, done, null));
        }));
        // They stay open, so nobody has to look again.
        if (!loaded.Contains(null))
            _dependences.Remove(path);
    }

    /// <summary>An update may have brought others.</summary>
    void ForgetDependences()
    {
        if (!_dependencesRead.Holds)
            return;
        _dependences.Clear();
        _dependencesRead.End();
        _readsDependences = false;
    }

    async void ReadDependences()
    {
        _readsDependences = true;
        await init();
        var bundle = await Await(done => LoadOne(DependencePath, true, done, null));
        var set = bundle?.load<DataAsset>(DependenceName);
        if (bundle == null)
            Log.Error(
                $"Init AssetBundle Dependence Err! {this} patchResourcesVersion:{_patchInfo?.resourceVersion ?? -1}, "
                    + $"remoteVersionNum:{remoteVersionNum}, localVersion:{Packaged(DependencePath)?.versionNum ?? -1}, "
                    + $"remoteVersion:{_remote?.Versions.getVersionInfo(DependencePath)?.versionNum ?? -1}");
        else if (set == null)
            Log.Error($"Get AssetBundle Dependence Set Err! {this}");
        else
            Log.Guard(DependencePath, () =>
            {
                foreach (var info in set.As<KVSOAssetBundleDependenceSet>().dependenceInfoList ?? [])
                    if (info is { assetPath: not null, dependenceList: not null })
                        _dependences[info.assetPath] = info.dependenceList;
            });
        bundle?.discard();
        _dependencesRead.Fire();
    }

    /// <summary>Loads the bundle alone. If its current version can't be had, an older one serves.</summary>
    async void LoadOne(string path, bool isNecessary, _assetDownloadedDelegate? done, _assetDownloadedDelegate? late)
    {
        _AKVBasicAssetBundleLoadMgr? source = _remote;
        if (_patchInfo != null)
        {
            var isKnown = _remote is { Versions.isInit: true };
            var current = isKnown ? _remote!.Versions.getVersionInfo(path) : null;
            if (current != null && !IsHere(current))
                await Fetch(current).Ended.Begun();
            source = isKnown && current == null ? null : SourceOf(path, current);
        }
        if (source != null)
        {
            source.addLoadAssetInfo(path, isNecessary, done, late);
            return;
        }
        Log.Error($"Resource Core Load Asset Fail: {path}");
        var nobody = new KVLoadingAssetInfo(path);
        nobody.Add(done, late);
        nobody.Answer(null);
    }

    bool IsHere(KVAssetBundleVersionInfo current) =>
        Stored(current.assetPath)?.versionNum == current.versionNum || Packaged(current.assetPath)?.versionNum == current.versionNum;

    /// <summary>The source on this machine that has the current version, or else any that has the bundle.</summary>
    KVLocalAssetBundleLoadMgr? SourceOf(string path, KVAssetBundleVersionInfo? current)
    {
        var stored = Stored(path);
        var packaged = Packaged(path);
        var isStoredCurrent = current == null || stored?.versionNum == current.versionNum;
        if (stored != null && (isStoredCurrent || packaged?.versionNum != current?.versionNum))
            return _patchInfo!.assetBundleLoadMgr;
        return packaged == null ? null : _local;
    }

    KVAssetBundleVersionInfo? Stored(string path) => _patchInfo?.getAssetPatchVersionInfo(path);
    KVAssetBundleVersionInfo? Packaged(string path) => _local?.Versions.getVersionInfo(path);

    /// <summary>The file of the store that serves a path; null where the packaged one does.</summary>
    string? FindStored(string path)
    {
        var source = SourceOf(path, _remote?.Versions.getVersionInfo(path));
        return source == null || source == _local ? null : source.getAssetRealURL(path);
    }

    static Task<KVAssetBundleObj?> Await(Action<_assetDownloadedDelegate> load)
    {
        var loaded = new TaskCompletionSource<KVAssetBundleObj?>();
        load((_, bundle) => loaded.SetResult(bundle));
        return loaded.Task;
    }
}
