/*
 * Maps paths to lower-case files under the root and opens them synchronously for the queue of the
 * base class, which also handles retries and answers.
 */
namespace Client.Resources;

/// <summary>Opens the bundles of a folder.</summary>
public sealed class KVLocalAssetBundleLoadMgr(int maxRetryCount, string folder) : _AKVBasicAssetBundleLoadMgr(100, maxRetryCount, folder)
{
    public string getAssetRealURL(string path) => $"{rootURL}/{path.ToLowerInvariant()}";

    /// <summary>
    /// An exception leaves here before there is a task; the base class still catches it, as its
    /// call stands inside the try.
    /// </summary>
    protected override Task<Bundle> Open(KVLoadingAssetInfo info) => Task.FromResult(Bundle.Open(getAssetRealURL(info.path)));

    protected override async Task<KVSOAssetBundleVersionSet?> ReadVersionSet()
    {
        try
        {
            return await ReadVersionSet(await Bundle.OpenAsync(getAssetRealURL(VersionName)));
        }
        catch (Exception fault)
        {
            Log.Error($"Init Version for: {rootURL}/{VersionName} Fail!\n{fault.Message}");
            return null;
        }
    }
}
