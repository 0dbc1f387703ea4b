namespace Client.Resources;

/// <summary>
/// Downloads a few files at a time, as many as the memory allows, and each once for all who ask. A download that stops
/// goes on where it was, after the others had their turn.
/// </summary>
/// <param name="retryCount">Attempts of a download after its first.</param>
/// <param name="saveLoadingSizeB">Bytes of the files under way; a larger one is downloaded alone.</param>
public sealed class KVHttpDownloadMgr(int retryCount, long saveLoadingSizeB) : IDisposable
{
    const int MaxRunning = 2;

    /// <summary>Seconds until a server that says nothing is given up, for all who wait.</summary>
    const double LongestSilence = 30;

    const double FirstPause = 0.1, LongestPause = 2;

    readonly Dictionary<string, KVHttpDownloadDealer> _dealers = [];
    readonly Turns _turns = new(MaxRunning, saveLoadingSizeB);
    Scope _scope = new();
    double _lastHeard;

    double LastHeard => _dealers.Values.Aggregate(_lastHeard, static (last, one) => Math.Max(last, one.LastHeard));

    public KVHttpDownloadDealer download(string url, KVAssetBundleVersionInfo version, string tmpFilePath)
    {
        if (_dealers.TryGetValue(url, out var dealer))
            return dealer;
        if (_dealers.Count == 0)
            _lastHeard = Time.Real;
        _dealers[url] = dealer = new KVHttpDownloadDealer(url, version, tmpFilePath);
        Run(dealer);
        return dealer;
    }

    /// <summary>How far the download is, in ten-thousandths; 10000 where nothing of that address is under way.</summary>
    public long getAssetProgressTenThouthan(string url) =>
        _dealers.TryGetValue(url, out var dealer) && dealer.fileSize > 0 ? dealer.downloadedBytes * 10000 / dealer.fileSize : 10000;

    /// <summary>Ends all downloads; they have failed.</summary>
    public void clearDownloadInfo()
    {
        var scope = _scope;
        _scope = new Scope();
        scope.End();
        _turns.CancelWaiting();
    }

    public void Dispose() => clearDownloadInfo();

    async void Run(KVHttpDownloadDealer dealer)
    {
        var isSuc = false;
        try
        {
            isSuc = await Download(dealer);
        }
        catch (OperationCanceledException)
        {
            Log.Info($"[Http] 中断下载 {dealer.url}");
        }
        _dealers.Remove(dealer.url);
        if (!isSuc)
            Log.Error($"下载资源失败不可重试下载：{dealer.url}");
        dealer.End(isSuc);
    }

    async Task<bool> Download(KVHttpDownloadDealer dealer)
    {
        var scope = _scope;
        var pause = FirstPause;
        for (var left = retryCount; ; left--)
        {
            await _turns.Begin(dealer.fileSize);
            Debug.Trace("Http", $"开启线程下载：{dealer.url}， {dealer.fileSize / 1048576.0:0.00}mb");
            var before = dealer.downloadedBytes;
            bool isSuc;
            using (World.Current.Main.Busy())
                isSuc = await Task.Run(() => dealer.Attempt(scope.Token));
            _lastHeard = LastHeard;
            _turns.End(dealer.fileSize);
            if (isSuc)
            {
                Debug.Trace("HTTP", $"download done:{dealer.url}, {dealer.fileSize / 1048576.0:0.00}mb");
                return true;
            }
            if (scope.IsEnded || !dealer.CanRetry || left <= 0)
                return false;
            if (Time.Real - LastHeard > LongestSilence)
            {
                _turns.CancelWaiting();
                return false;
            }
            Log.Warning($"剩余{left}次，下载资源失败再次开启下载：{dealer.url}");
            pause = dealer.downloadedBytes != before ? FirstPause : Math.Min(pause * 2, LongestPause);
            await scope.Wait(pause);
        }
    }
}
