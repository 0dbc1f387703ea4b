namespace Client.Core;

/// <summary>
/// A stack of free items. It doesn't know what it handed out, never destroys what comes back and grows when it is
/// empty. What comes back twice is kept once, or two would get it. Main thread only.
/// </summary>
public abstract class _AKVUnsafeCacheController<T1, T2>(int minCacheCount = 10, int maxCacheCount = 50, int addUnit = 1)
    : CacheHooks<T1, T2> where T1 : class where T2 : class
{
    readonly Stack<T1> _free = new(maxCacheCount);
    readonly HashSet<T1> _resting = new(maxCacheCount, ReferenceEqualityComparer.Instance);
    T2? _template;
    int _created;
    int _max = maxCacheCount;

    protected bool IsInit { get; private set; }

    /// <summary>Only the first call counts.</summary>
    public virtual void init(T2? template)
    {
        if (IsInit)
            return;
        IsInit = true;
        _template = template;
        if (template != null)
            Add(minCacheCount);
        _onInit(template);
    }

    /// <summary>An item to use; null where none can be made.</summary>
    public virtual T1? popItem()
    {
        if (Take() is { } free)
            return free;
        Add(addUnit);
        if (_created > _max)
        {
            _max += _max / 2;
            WarnOfGrowth(_created);
        }
        return Take();
    }

    public virtual void pushBackCacheItem(T1? item)
    {
        if (item == null || !_resting.Add(item))
            return;
        _resetItem(item);
        _free.Push(item);
    }

    /// <summary>Destroys the free items and ends the pool.</summary>
    public void discard()
    {
        while (Take() is { } item)
            _discardItem(item);
        _template = null;
        _discard();
    }

    void Add(int count)
    {
        for (; count > 0 && _createItem(_template) is { } item; count--)
        {
            _resetItem(item);
            _resting.Add(item);
            _free.Push(item);
            _created++;
        }
    }

    T1? Take()
    {
        if (!_free.TryPop(out var item))
            return null;
        _resting.Remove(item);
        return item;
    }
}

/// <summary>The same for any thread.</summary>
public abstract class _AKVUnsafeThreadCacheController<T1, T2>(int minCacheCount = 10, int maxCacheCount = 50, int addUnit = 1)
    : _AKVUnsafeCacheController<T1, T2>(minCacheCount, maxCacheCount, addUnit) where T1 : class where T2 : class
{
    readonly Lock _gate = new();

    public override void init(T2? template)
    {
        lock (_gate)
        {
            if (IsInit)
                Log.Error("Init Cache Controller multiple times!");
            base.init(template);
        }
    }

    public override T1? popItem()
    {
        lock (_gate)
            return base.popItem();
    }

    public override void pushBackCacheItem(T1? item)
    {
        lock (_gate)
            base.pushBackCacheItem(item);
    }
}
