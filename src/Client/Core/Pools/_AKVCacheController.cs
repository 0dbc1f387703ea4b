namespace Client.Core;

/// <summary>
/// A pool that knows the items it handed out. It starts with the minimum, grows as needed, and destroys what comes
/// back while it holds more than the maximum; the maximum follows where the need keeps growing. Main thread only.
/// </summary>
public abstract class _AKVCacheController<T1, T2>(int minCacheCount = 10, int maxCacheCount = 50, int addUnit = 1)
    : CacheHooks<T1, T2> where T1 : class where T2 : class
{
    readonly List<T1> _all = new(maxCacheCount);
    readonly List<T1> _free = new(maxCacheCount);
    readonly List<T1> _used = new(maxCacheCount);
    T2? _template;
    int _max = maxCacheCount;

    public int totalCount => _all.Count;

    /// <summary>Handed out and not yet returned.</summary>
    public IReadOnlyList<T1> usedItemList => _used;

    private protected int MaxCount => _max;

    public void init(T2? template)
    {
        if (_template != null)
            return;
        _template = template;
        if (template != null)
            Add(minCacheCount);
        _onInit(template);
    }

    /// <summary>An item to use; null where none can be made.</summary>
    public virtual T1? popItem()
    {
        if (_free.Count == 0)
            Grow();
        if (_free.Count == 0)
            return null;
        var item = _free[^1];
        _free.RemoveAt(_free.Count - 1);
        _used.Add(item);
        return item;
    }

    /// <summary>Takes back an item that this pool handed out; anything else is ignored.</summary>
    public void pushBackCacheItem(T1? item)
    {
        if (item == null || !_used.Remove(item))
            return;
        if (_all.Count > _max || IsDestroyed(item))
        {
            _all.Remove(item);
            _discardItem(item);
            return;
        }
        _resetItem(item);
        _free.Add(item);
    }

    /// <summary>What was destroyed while it was out, with the object that it stood on, will never come back.</summary>
    public void forgetDestroyed()
    {
        if (_used.RemoveAll(IsDestroyed) > 0)
            _all.RemoveAll(IsDestroyed);
    }

    /// <summary>Destroys every item, those in use too. The pool may be initialised again.</summary>
    public void discard()
    {
        foreach (var item in _all)
            _discardItem(item);
        _all.Clear();
        _free.Clear();
        _used.Clear();
        _template = default;
        _discard();
    }

    static bool IsDestroyed(T1 item) => item is Entity { IsDestroyed: true };

    private protected virtual void Grow()
    {
        forgetDestroyed();
        Add(addUnit);
        if (_all.Count <= _max)
            return;
        _max += _max / 2;
        WarnOfGrowth(_all.Count);
    }

    private protected void Add(int count)
    {
        for (; count > 0 && _createItem(_template) is { } item; count--)
        {
            _resetItem(item);
            _all.Add(item);
            _free.Add(item);
        }
    }
}

/// <summary>The same with a fixed maximum: one item more than that may be out at once.</summary>
public abstract class _AKVCacheUnExpandController<T1, T2>(int minCacheCount = 10, int maxCacheCount = 50)
    : _AKVCacheController<T1, T2>(minCacheCount, maxCacheCount) where T1 : class where T2 : class
{
    public override T1? popItem() => usedItemList.Count > MaxCount ? null : base.popItem();

    private protected override void Grow() => Add(1);
}
