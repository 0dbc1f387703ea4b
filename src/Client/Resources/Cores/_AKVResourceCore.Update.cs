namespace Client.Resources;

/// <summary>How the store is brought up to date.</summary>
public abstract partial class _AKVResourceCore
{
    readonly Dictionary<string, BundleUpdate> _updates = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Brings every bundle up to date.</summary>
    /// <param name="progress">Told each frame: bytes loaded, unpacked and in total, and whether anything is on its way.</param>
    /// <param name="ask">Told the bytes to come; false leaves all as it is.</param>
    /// <returns>How many bundles are not up to date.</returns>
    public async Task<int> updateAllRes(Action<long, long, long, bool>? progress = null, Func<long, Task<bool>>? ask = null)
    {
        if (_remote == null || _patchInfo == null)
        {
            Log.Error("Can not Update All Res With RemoteResMgr is Null!");
            return 1;
        }
        await init();
        if (!await _remote.initVersionSet())
            return 1;
        var missing = _remote.Versions.getAllVersionInfo().Where(info => !IsHere(info)).ToArray();
        if (missing.Length > 0 && ask != null && !await ask(missing.Sum(static info => info.fileSize)))
            return missing.Length;
        foreach (var stored in _patchInfo.getAllAssetPatchInfoList().Where(IsObsolete).ToArray())
            _patchInfo.removePatchAsset(stored.assetPath);

        var updates = Array.ConvertAll(missing, Fetch);
        for (var frames = new Scope(); updates.Any(static update => !update.Ended.Holds); await frames.NextFrame())
            Tell();
        Tell();
        var failures = updates.Count(static update => !update.IsSuc);
        if (missing.Length > 0 && !await _patchInfo.savePatchInfo())
            failures = Math.Max(1, failures);
        ForgetDependences();
        return failures;

        void Tell() => progress?.Invoke(
            updates.Sum(static update => update.LoadedBytes), updates.Sum(static update => update.UnpackedBytes),
            updates.Sum(static update => update.Version.fileSize), updates.Any(static update => update.IsLoading));
    }

    /// <summary>A stored copy that no longer serves: the packaged one is current, or nobody needs the bundle.</summary>
    bool IsObsolete(KVAssetBundleVersionInfo stored) =>
        _remote!.Versions.getVersionInfo(stored.assetPath) is not { } current
        || stored.versionNum != current.versionNum && Packaged(stored.assetPath)?.versionNum == current.versionNum;

    /// <summary>Brings a bundle into the store, once for all who wait for it.</summary>
    BundleUpdate Fetch(KVAssetBundleVersionInfo version)
    {
        if (_updates.TryGetValue(version.assetPath, out var update))
            return update;
        _updates[version.assetPath] = update = new BundleUpdate(version);
        Run();
        return update;

        async void Run()
        {
            try
            {
                update.IsSuc = await Fetch(update);
            }
            catch (Exception fault)
            {
                Log.Error($"updating {version.assetPath}", fault);
            }
            _updates.Remove(version.assetPath);
            update.Ended.Fire();
        }
    }

    async Task<bool> Fetch(BundleUpdate update)
    {
        var store = _patchInfo!;
        var version = update.Version;
        if (await store.Recover(version))
            return true;
        if (store.getTempDownloadLocalFile(version) is not { } file)
        {
            Log.Error($"'{version.assetPath}' is refused: it is no path of a bundle");
            return false;
        }
        update.Download = _downloads!.download(_remote!.getAssetRealURL(version.assetPath), version, file);
        if (!await update.Download.Done)
            return false;
        if (!isRemoteResCompress)
            return await store.addUnCompressPatchFileInfo(version, file);
        if (!await store.addLZMAPatchFileInfo(version, file))
            return false;
        Log.Guard(file, () => File.Delete(file));
        update.UnpackedBytes = version.fileSize;
        return true;
    }

    /// <summary>A bundle on its way into the store.</summary>
    sealed class BundleUpdate(KVAssetBundleVersionInfo version)
    {
        public KVAssetBundleVersionInfo Version => version;
        public StateEvent Ended { get; } = new();
        public bool IsSuc { get; set; }
        public KVHttpDownloadDealer? Download { get; set; }
        public long LoadedBytes => IsSuc ? version.fileSize : Download?.downloadedBytes ?? 0;
        public long UnpackedBytes { get; set; }
        public bool IsLoading => Download is { Done.IsCompleted: false };
    }
}
