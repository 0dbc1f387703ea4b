namespace Client.Resources;

/// <summary>
/// Brings a packaged folder whose bundles are packed as archives into the store: all that it lacks or has in another version.
/// </summary>
/// <param name="checkVersionNum">The version of the folder that has been unpacked before.</param>
/// <param name="copyFileAction">Where packaged files can't be read in place: copies one to a file, and tells whether it could.</param>
public sealed class KVAutoExpandPack(
    long checkVersionNum, string localFolder, KVLocalPatchInfo store, Action<string, string, Action<bool>>? copyFileAction = null)
{
    /// <summary>So many bytes are done again at most, if the game ends meanwhile.</summary>
    const long SaveInterval = 5_120_000;

    const int CopyTries = 10;
    const double CopyPause = 0.2;

    readonly Turns _turns = new(Math.Max(4, 2 * Environment.ProcessorCount), Turns.MemoryLimit);
    long _unsaved;
    int _copies;

    /// <param name="started">Called if there is anything to unpack.</param>
    /// <param name="progress">Told the bytes that are done, and all.</param>
    /// <returns>The version that the store has now: after a failure the former one, so that the next start tries again.</returns>
    public async Task<long> init(Action? started = null, Action<long, long>? progress = null)
    {
        var packed = new KVLocalAssetBundleLoadMgr(maxRetryCount: 0, PackagedFiles.Locate(localFolder));
        if (!await packed.initVersionSet() || packed.Versions.versionNum == checkVersionNum)
            return checkVersionNum;
        var missing = packed.Versions.getAllVersionInfo().Where(info => store.getAssetPatchVersionInfo(info.assetPath) != info).ToArray();
        if (missing.Length == 0)
            return packed.Versions.versionNum;
        started?.Invoke();
        var done = 0L;
        var total = missing.Sum(static info => info.fileSize);
        progress?.Invoke(done, total);
        var results = await Task.WhenAll(missing.Select(async info =>
        {
            await _turns.Begin(info.fileSize);
            var isStored = copyFileAction == null ? await Store(info, packed.getAssetRealURL(info.assetPath)) : await StoreCopy(info);
            _turns.End(info.fileSize);
            done += info.fileSize;
            progress?.Invoke(done, total);
            return isStored;
        }));
        return await store.savePatchInfo() && !results.Contains(false) ? packed.Versions.versionNum : checkVersionNum;
    }

    async Task<bool> Store(KVAssetBundleVersionInfo info, string file)
    {
        if (!await store.addLZMAPatchFileInfo(info, file))
        {
            Log.Error($"Expand Add Patch Err: {info.assetPath}");
            return false;
        }
        _unsaved += info.fileSize;
        if (_unsaved > SaveInterval)
        {
            _unsaved = 0;
            await store.savePatchInfo();
        }
        return true;
    }

    async Task<bool> StoreCopy(KVAssetBundleVersionInfo info)
    {
        var file = Path.Combine(Folders.Data, $"__{++_copies}.tmp");
        for (var tries = 0; tries < CopyTries; tries++)
        {
            var isStored = await Copy(info.assetPath, file) && await Store(info, file);
            File.Delete(file);
            if (isStored)
                return true;
            await new Scope().Wait(CopyPause);
        }
        return false;
    }

    async Task<bool> Copy(string assetPath, string file)
    {
        var copied = new TaskCompletionSource<bool>();
        if (!Log.Guard("Copy File Err", () => copyFileAction!($"{localFolder}/{assetPath}", file, isDone => copied.TrySetResult(isDone))))
            return false;
        if (!await copied.Task)
            Log.Error($"Copy File Fail: {assetPath}");
        return copied.Task.Result;
    }
}
