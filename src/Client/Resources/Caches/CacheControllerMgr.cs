using System.Numerics;

namespace Client.Resources;

/// <summary>Where objects of pools wait that are not in use: far below everything that is seen.</summary>
static class ParkingPlace
{
    public static SceneObject Make(string name)
    {
        var place = new SceneObject(name);
        place.Transform.Position = new Vector3(0, -10000, 0);
        return place;
    }
}

/// <summary>One pool for each resource, made when its template has been loaded.</summary>
/// <typeparam name="T1">What the pools hand out.</typeparam>
/// <typeparam name="T2">What it is made from.</typeparam>
/// <typeparam name="T3">The pool.</typeparam>
public abstract class CacheControllerMgr<T1, T2, T3>(string rootFolderName)
    where T1 : class where T2 : class where T3 : _AKVCacheController<T1, T2>
{
    readonly Dictionary<string, Use> _uses = [];
    bool _isDiscarded;

    /// <summary>The parent of what is not in use.</summary>
    protected SceneObject Root { get; } = ParkingPlace.Make(rootFolderName);

    /// <summary>Brings an item, at once if the pool is there; null after a failure.</summary>
    public void popItem(BasicResIndexInfo? index, Action<BasicResIndexInfo?, T1?>? onLoaded)
    {
        if (index is null || !index.isValid())
        {
            Log.Error($"_index不合法: {index}");
            onLoaded?.Invoke(index, null);
            return;
        }
        var key = index.makeIndexName();
        if (!_uses.TryGetValue(key, out var use))
            _uses[key] = use = new Use();
        use.VisitTime = Time.UtcMs;
        if (use.Pool != null)
            onLoaded?.Invoke(index, use.Pool.popItem());
        else
            Load(index, use, onLoaded);
    }

    /// <summary>The same for who awaits it. What is at hand costs no memory.</summary>
    public ValueTask<T1?> popItem(BasicResIndexInfo index)
    {
        if (_uses.GetValueOrDefault(index.makeIndexName()) is not { Pool: { } pool } use)
            return new(Loaded(index));
        use.VisitTime = Time.UtcMs;
        return new(pool.popItem());
    }

    public void pushBackItem(BasicResIndexInfo? index, T1? item)
    {
        if (item == null || index is null || !index.isValid())
            return;
        if (_uses.GetValueOrDefault(index.makeIndexName())?.Pool is { } pool)
        {
            pool.pushBackCacheItem(item);
            return;
        }
        Log.Error($"pushBackItem时，传入了不是这里pop的东西:{index}");
        KVCommon.releaseGameObj(item as Entity);
    }

    /// <summary>Its pool is there.</summary>
    public bool isLoadItem(BasicResIndexInfo index) => _uses.GetValueOrDefault(index.makeIndexName()) is { Pool: not null };

    /// <summary>When an item was last asked for, in milliseconds since 1970; 0 for never.</summary>
    public long getCacheTime(string key) => Find(key, "getCacheTime")?.VisitTime ?? 0;
    public long getCacheTime(BasicResIndexInfo index) => getCacheTime(index.makeIndexName());

    /// <summary>Items in use, and those that are on their way.</summary>
    public long getUseCount(string key)
    {
        if (Find(key, "getUseCount") is not { } use)
            return 0;
        use.Pool?.forgetDestroyed();
        return use.Waiting + (use.Pool?.usedItemList.Count ?? 0);
    }

    public long getUseCount(BasicResIndexInfo index) => getUseCount(index.makeIndexName());

    /// <summary>Destroys everything for good.</summary>
    public void discard()
    {
        _isDiscarded = true;
        foreach (var use in _uses.Values)
            use.Pool?.discard();
        _uses.Clear();
        Root.Destroy();
    }

    public void discard(BasicResIndexInfo index) => discard(index.makeIndexName());

    /// <summary>Destroys a pool with all its items. The next request makes it anew.</summary>
    public void discard(string key)
    {
        if (Find(key, "discard") is not { } use)
            return;
        var pool = use.Pool;
        use.Pool = null;
        pool?.discard();
    }

    /// <param name="onLoaded">Gets the template; null after a failure.</param>
    protected abstract void LoadResource(BasicResIndexInfo index, Action<T2?> onLoaded);

    protected abstract T3 CreateCache(BasicResIndexInfo index, T2 asset);

    void Load(BasicResIndexInfo index, Use use, Action<BasicResIndexInfo?, T1?>? onLoaded)
    {
        use.Waiting++;
        LoadResource(index, asset =>
        {
            if (_isDiscarded)
                return;
            use.Waiting--;
            // An earlier request may have made the pool meanwhile.
            if (use.Pool == null && asset != null)
            {
                use.Pool = CreateCache(index, asset);
                use.Pool.init(asset);
            }
            // A whole army may ask for it.
            if (use.Pool == null && !use.IsMissed)
                Log.Error($"{index}的cache创建失败");
            use.IsMissed = use.Pool == null;
            onLoaded?.Invoke(index, use.Pool?.popItem());
        });
    }

    Task<T1?> Loaded(BasicResIndexInfo index)
    {
        var loaded = new TaskCompletionSource<T1?>();
        popItem(index, (_, item) => loaded.SetResult(item));
        return loaded.Task;
    }

    Use? Find(string key, string asker)
    {
        if (!_uses.TryGetValue(key, out var use))
            Log.Error($"{asker}时，key没有注册：{key}");
        return use;
    }

    sealed class Use
    {
        public T3? Pool;
        public long VisitTime, Waiting;
        public bool IsMissed;
    }
}
