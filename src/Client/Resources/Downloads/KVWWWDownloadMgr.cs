namespace Client.Resources;

/// <summary>Downloads bundles and opens them in memory, as many at a time as that allows. Each request is a download of its own.</summary>
/// <param name="retryCount">Attempts of a download after its first.</param>
/// <param name="saveLoadingSizeB">Bytes of the bundles under way; a larger one is downloaded alone.</param>
public sealed class KVWWWDownloadMgr(int retryCount, long saveLoadingSizeB)
{
    const int MaxRunning = 11;
    const double Pause = 0.5;

    readonly Turns _turns = new(MaxRunning, saveLoadingSizeB);
    long _loadedSize;
    int _running;

    public long totalSize { get; private set; }
    public long loadedSize => Interlocked.Read(ref _loadedSize);
    public bool isDone => _running == 0;

    /// <summary>Null after a failure, which is logged.</summary>
    /// <param name="fileSize">What is expected, for the progress.</param>
    public async Task<Bundle?> download(string url, long fileSize)
    {
        totalSize += fileSize;
        _running++;
        var bundle = await Attempt(url, fileSize);
        for (var left = retryCount; bundle == null && left > 0; left--)
        {
            await new Scope().Wait(Pause);
            bundle = await Attempt(url, fileSize);
        }
        _running--;
        return bundle;
    }

    async Task<Bundle?> Attempt(string url, long fileSize)
    {
        var loaded = 0L;
        void Grow(long bytes) => Interlocked.Add(ref _loadedSize, bytes - Interlocked.Exchange(ref loaded, bytes));
        await _turns.Begin(fileSize);
        try
        {
            return Bundle.Open(await RemoteFile.Read(url, KVRemoteAssetBundleLoadMgr.MaxBundleBytes, RemoteFile.Patience, Grow));
        }
        catch (Exception fault)
        {
            Log.Error($"{url} can't be loaded: {fault.Message}");
            Grow(0);
            return null;
        }
        finally
        {
            _turns.End(fileSize);
        }
    }
}
