namespace Client.Remote;

/// <summary>
/// Updates resource cores one after another. Their sizes are known together before anything is downloaded, and one progress
/// is told for all.
/// </summary>
/// <param name="process">Told the bytes loaded, unpacked and in total, and whether anything is on its way.</param>
public sealed class ResUpdateMonitor(Action<long, long, long, bool>? process = null)
{
    readonly List<ResUpdateCoreInfo> _cores = [];
    long _totalSize, _doneSize;

    /// <param name="update">Of a core: it tells its progress, asks with the size before it downloads, and returns its failures.</param>
    public ResUpdateCoreInfo regCoreInfo(Func<Action<long, long, long, bool>, Func<long, Task<bool>>, Task<int>> update)
    {
        var core = new ResUpdateCoreInfo(update, onDownloadingProcess);
        _cores.Add(core);
        return core;
    }

    /// <summary>The bytes to come, as soon as every core knows its own.</summary>
    public async Task<long> calTotalSize()
    {
        await Task.WhenAll(_cores.Select(static core => core.Prepared));
        return _cores.Sum(static core => core.totalSize);
    }

    /// <returns>The failures of all cores. One that fails holds up no other.</returns>
    public async Task<int> startDownload()
    {
        _totalSize = await calTotalSize();
        var failures = 0;
        foreach (var core in _cores)
        {
            failures += await core.startDeal();
            _doneSize += core.totalSize;
        }
        return failures;
    }

    void onDownloadingProcess(long loaded, long unzipped, long total, bool isDownloading) =>
        process?.Invoke(loaded + _doneSize, unzipped + _doneSize, _totalSize, isDownloading);
}

/// <summary>A resource core that waits for its turn.</summary>
public sealed class ResUpdateCoreInfo
{
    readonly TaskCompletionSource _isAsked = new();
    readonly TaskCompletionSource<bool> _mayStart = new();
    readonly Task<int> _update;

    internal ResUpdateCoreInfo(
        Func<Action<long, long, long, bool>, Func<long, Task<bool>>, Task<int>> update,
        Action<long, long, long, bool> process)
    {
        _update = update(process, size =>
        {
            totalSize = size;
            _isAsked.SetResult();
            return _mayStart.Task;
        });
    }

    /// <summary>Bytes to download; 0 where nothing is new.</summary>
    public long totalSize { get; private set; }

    public bool isDone => _update.IsCompleted;

    /// <summary>Ends when the size is known. Who has nothing to download never asks.</summary>
    internal Task Prepared => Task.WhenAny(_isAsked.Task, _update);

    internal Task<int> startDeal()
    {
        _mayStart.TrySetResult(true);
        return _update;
    }
}
