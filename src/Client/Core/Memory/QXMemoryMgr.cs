using System.Text;

namespace Client.Core;

/// <summary>
/// Keeps the caches within a budget of memory. Over it, what is not in use is freed, the least wanted first, until there is room again.
/// </summary>
public sealed class QXMemoryMgr : PTBSingleton<QXMemoryMgr>
{
    const int PerformanceTestMB = 1024;

    readonly List<CacheControllerData> _entries = [];
    bool _isScheduled, _isPerformanceTest;
    float _total;

    /// <summary>Megabytes at which caches are freed.</summary>
    public float memoryLimit => Budget.Limit;

    /// <summary>Megabytes that may stay then.</summary>
    public float memoryReleaseLeft => Budget.Left;

    /// <summary>Pools of effects that may stay.</summary>
    public int sfxHoldCount => Budget.Effects;

    /// <summary>Raised after everything else has been freed because the system runs short of memory.</summary>
    public event Action? LowMemory;

    (float Limit, float Left, int Effects) Budget => getSystemMemorySize() switch
    {
        > 4000 => (600, 400, 5),
        > 3000 => (300, 200, 4),
        > 2000 => (180, 120, 3),
        > 1500 => (100, 60, 0),
        > 600 => (50, 20, 0),
        _ => (30, 10, 0),
    };

    /// <summary>Megabytes of this machine, or of the one that is being tried out.</summary>
    public int getSystemMemorySize() => _isPerformanceTest ? PerformanceTestMB : World.Current.Device.MemoryMB;

    /// <summary>Behaves as on a small machine.</summary>
    public void setPerformanceTestMode(bool mode) => _isPerformanceTest = mode;

    /// <summary>Megabytes that all caches took at the last check.</summary>
    public float getTotalMemory() => _total;

    /// <summary>Adds a cache, to be checked in the next frame. It leaves when it is freed.</summary>
    public void regCacheController(EMemoryResType eResType, string key, IMemoryAllocate? cacheController)
    {
        if (eResType == EMemoryResType.NONE || cacheController == null)
            return;
        Debug.Trace("MemoryController", $"regCacheController [{eResType}] : [{key}] : [{cacheController}]");
        _entries.Add(new CacheControllerData(key, eResType, cacheController));
        if (!_isScheduled)
            QXTask.doInNextUpdate(releaseUnusedMemory);
        _isScheduled = true;
    }

    /// <summary>Checks the budget now.</summary>
    public void releaseUnusedMemory()
    {
        _isScheduled = false;
        Check(memoryLimit, memoryReleaseLeft);
    }

    /// <summary>The system runs short of memory: frees all that is not in use.</summary>
    public void onCallBackLowMemory()
    {
        Log.Warning($"【{Time.Frame}】[MemoryController]{this}");
        Check(0, 0);
        LowMemory?.Invoke();
        KVMemCollectMgr.instance.collect();
    }

    /// <summary>Megabytes by kind, one a line.</summary>
    public string getDifTypeMemorySize()
    {
        var text = new StringBuilder();
        foreach (var type in Enum.GetValues<EMemoryResType>())
            text.Append($"{type}:{_entries.Where(one => one.resType == type).Sum(static one => one.controller.useMemory)}\n");
        return text.ToString();
    }

    void Check(float limit, float left)
    {
        _entries.RemoveAll(static one => one.controller.isGone);
        _total = _entries.Sum(static one => one.controller.useMemory);
        Debug.Trace("MemoryController", $"start _checkMemory {_total}mb >=? {limit}mb");
        if (_total < limit)
            return;
        _entries.Sort(static (a, b) => b.controller.getKeepPriority().CompareTo(a.controller.getKeepPriority()));
        Debug.Trace("MemoryController", $"CacheControllerDateList:{this}");
        for (var i = _entries.Count - 1; i >= 0 && _total > left; i--)
        {
            var controller = _entries[i].controller;
            if (controller.getInUse())
                continue;
            Debug.Trace("MemoryController", $"_m_totalMemory:{_total}, discardCache:{controller}");
            _total -= controller.useMemory;
            _entries.RemoveAt(i);
            Log.Guard(nameof(IMemoryAllocate.discardCache), controller.discardCache);
        }
    }

    public override string ToString() => getDifTypeMemorySize() + _entries.ToStringList("{0}:[\n", "\n", "]");

    sealed record CacheControllerData(string key, EMemoryResType resType, IMemoryAllocate controller)
    {
        public override string ToString() => $"{controller}";
    }
}
