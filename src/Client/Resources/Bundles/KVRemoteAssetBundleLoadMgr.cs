/*
 * Fetches whole bundles into memory, checks them against their entry in the version set and opens
 * them from the bytes. The base class queues the requests and calls Open again after an exception,
 * up to its retry count. The version set has a retry loop of its own.
 */
namespace Client.Resources;

/// <summary>Opens the bundles of a folder on the net, from memory.</summary>
/// <param name="useCache">What the version set names is kept on this device, and fetched again only when its hash has changed.</param>
public sealed class KVRemoteAssetBundleLoadMgr(int maxLoadingCount, int maxRetryCount, string downloadURL, bool useCache = false)
    : _AKVBasicAssetBundleLoadMgr(Math.Min(maxLoadingCount, MemoryLimit), maxRetryCount, downloadURL)
{
    const int VersionRetries = 20;
    const double VersionPause = 0.1;
    const long MaxVersionBytes = 16 << 20;

    /// <summary>What is larger is no bundle.</summary>
    internal const long MaxBundleBytes = 256 << 20;

    static readonly TimeSpan s_versionPatience = TimeSpan.FromSeconds(5);

    protected override bool IsDownloaded => true;

    /// <summary>
    /// Caps only ordinary requests, as necessary ones begin regardless: with 2048 MB, a
    /// maxLoadingCount of 10 becomes 2.
    /// </summary>
    static int MemoryLimit => World.Current.Device.MemoryMB switch { <= 1024 => 1, <= 2048 => 2, _ => 4 };

    /// <summary>Where the file of the path lies.</summary>
    public string getAssetRealURL(string path) =>
        $"{rootURL}/{string.Join('/', path.ToLowerInvariant().Split('/').Select(Uri.EscapeDataString))}";

    protected override async Task<Bundle> Open(KVLoadingAssetInfo info)
    {
        // Null while the set is unread or doesn't list the path; the bundle is then fetched
        // without cache or check, up to MaxBundleBytes.
        var version = Versions.getVersionInfo(info.path);
        if (useCache && version != null && await BundleCache.Read(version) is { } kept)
            return Bundle.Open(kept);
        var bytes = await RemoteFile.Read(getAssetRealURL(info.path), version?.fileSize ?? MaxBundleBytes, RemoteFile.Patience, loaded =>
            info.progress = version is { fileSize: > 0 } ? (float)loaded / version.fileSize : 0);
        // Stands before Keep, so that bytes which don't match aren't cached; the exception counts
        // as a failed attempt.
        if (version?.IsOf(new MemoryStream(bytes)) == false)
            throw new InvalidDataException($"加载assetbundle出错: {info.path}");
        if (useCache && version != null)
            await BundleCache.Keep(version, bytes);
        return Bundle.Open(bytes);
    }

    protected override async Task<KVSOAssetBundleVersionSet?> ReadVersionSet()
    {
        // Counts from 20 down to 0, which makes 21 attempts with 20 pauses between them.
        for (var left = VersionRetries; ; left--)
        {
            Debug.Trace("Http", $"start download AssetBundleVersion：{getAssetRealURL(VersionName)}");
            try
            {
                var set = await ReadVersionSet(
                    Bundle.Open(await RemoteFile.Read(getAssetRealURL(VersionName), MaxVersionBytes, s_versionPatience)));
                // An empty set has to fail here, because the first set that initVersionDic takes
                // is final.
                return set.versionInfoList is { Count: > 0 } ? set : throw new InvalidDataException("it lists nothing");
            }
            catch (Exception fault)
            {
                Log.Error($"Init Version for: {getAssetRealURL(VersionName)} Fail!\n{fault.Message}");
            }
            if (left == 0)
                return null;
            await new Scope().Wait(VersionPause);
        }
    }
}
