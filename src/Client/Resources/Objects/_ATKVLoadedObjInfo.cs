namespace Client.Resources;

/// <summary>A loaded object with its users.</summary>
public sealed class _ATKVLoadedObjInfo<T> where T : class
{
    internal _ATKVLoadedObjInfo(_ATKVObjCore<T> core, int mainId, int subId)
    {
        Core = core;
        this.mainId = mainId;
        this.subId = subId;
    }

    public int mainId { get; }
    public int subId { get; }

    /// <summary>What they share: for figures the template. Null after a failure.</summary>
    public Asset? obj { get; internal set; }

    public int useCount { get; private set; }

    internal _ATKVObjCore<T> Core { get; }
    internal StateEvent Loaded { get; } = new();

    internal void AddUser() => useCount++;

    internal void RemoveUser()
    {
        if (--useCount > 0)
            return;
        var last = obj;
        obj = null;
        Core.Forget(this, last);
    }
}
