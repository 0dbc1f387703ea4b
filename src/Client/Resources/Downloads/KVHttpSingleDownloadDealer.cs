namespace Client.Resources;

/// <summary>
/// Downloads one file of unknown size to its place; an older one there stays until all of it has come. Whoever uses the
/// file proves first that it is genuine.
/// </summary>
/// <param name="_retryCount">At most 10.</param>
/// <param name="_timeoutMs">For the answer.</param>
/// <param name="_readWriteTimeoutMs">For each piece of it.</param>
public sealed class KVHttpSingleDownloadDealer(
    string _url, string _outputPath, Action? _doneDelegate, Action? _failDelegate, int _retryCount, int _timeoutMs, int _readWriteTimeoutMs)
{
    const long MaxBytes = 256 << 20;
    const double Pause = 0.5;

    bool _isStarted;

    /// <summary>Only the first call counts. One of the two callbacks follows on the main thread.</summary>
    public async void startLoad()
    {
        if (_isStarted)
            return;
        _isStarted = true;
        var isSuc = await Attempt();
        for (var left = Math.Min(_retryCount, 10); !isSuc && left > 0; left--)
        {
            Log.Warning($"剩余{left}次，下载资源失败再次开启下载：{_url}");
            await new Scope().Wait(Pause);
            isSuc = await Attempt();
        }
        if (!isSuc)
            Log.Error($"下载资源失败超出重试次数：{_url}");
        (isSuc ? _doneDelegate : _failDelegate)?.Invoke();
    }

    async Task<bool> Attempt()
    {
        using var busy = World.Current.Main.Busy();
        try
        {
            await Task.Run(Receive);
            return true;
        }
        catch (Exception fault)
        {
            Log.Warning($"下载资源异常：{_url} \t {_outputPath}\n{fault.Message}");
            return false;
        }
    }

    async Task Receive()
    {
        var beside = _outputPath + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(_outputPath))!);
        using (var file = new FileStream(beside, FileMode.Create, FileAccess.ReadWrite))
        {
            await RemoteFile.Receive(
                    _url, file, MaxBytes, TimeSpan.FromMilliseconds(_timeoutMs), TimeSpan.FromMilliseconds(_readWriteTimeoutMs), default)
                .ConfigureAwait(false);
            file.Flush(flushToDisk: true);
        }
        File.Move(beside, _outputPath, overwrite: true);
    }
}
