namespace Client.Core;

/// <summary>Has the runtime collect what is no longer used, at most once a second.</summary>
public sealed class KVMemCollectMgr : PTBSingleton<KVMemCollectMgr>
{
    const double Interval = 1;

    Action? _collected;
    double _last = double.NegativeInfinity;
    bool _isNeeded;

    /// <summary>Collects at the end of this frame, or as soon as it may.</summary>
    public void collect()
    {
        if (!_isNeeded)
            QXTask.doInLateUpdate(Collect, Math.Max(0, _last + Interval - Time.Real));
        _isNeeded = true;
    }

    /// <summary>Called after each collection.</summary>
    public void regCollectDelegate(Action? collected) => _collected += collected;

    void Collect()
    {
        _isNeeded = false;
        _last = Time.Real;
        // Beside the game, which it must not hold up.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);
        _collected?.Invoke();
    }
}
