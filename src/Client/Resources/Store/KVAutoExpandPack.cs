namespace Client.Resources;

/// <summary>Brings a packaged folder whose bundles are packed as archives into the store: all that it lacks or has in another version.</summary>
/// <param name="checkVersionNum">The version of the folder that has been unpacked before.</param>
public sealed class KVAutoExpandPack(long checkVersionNum, string localFolder, KVLocalPatchInfo store)
{
    readonly Turns _turns = new(Math.Max(4, 2 * Environment.ProcessorCount), Turns.MemoryLimit);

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
        var (done, total) = (0L, missing.Sum(static info => info.fileSize));
        progress?.Invoke(done, total);
        var results = await Task.WhenAll(missing.Select(async info =>
        {
            await _turns.Begin(info.fileSize);
            var isStored = await store.addLZMAPatchFileInfo(info, packed.getAssetRealURL(info.assetPath));
            _turns.End(info.fileSize);
            progress?.Invoke(done += info.fileSize, total);
            return isStored;
        }));
        return await store.savePatchInfo() && !results.Contains(false) ? packed.Versions.versionNum : checkVersionNum;
    }
}
