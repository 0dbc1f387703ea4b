namespace Client.Resources;

/// <summary>Pools that load their templates themselves, by name.</summary>
public abstract class CacheControllerMgr_AutoLoad<T1, T2>(string rootFolderName) where T1 : class where T2 : Asset
{
    readonly OrderedDictionary<string, AutoLoadCacheController<T1, T2>> _pools = [];

    /// <summary>The parent of what is not in use.</summary>
    protected SceneObject Root { get; } = ParkingPlace.Make(rootFolderName);

    /// <summary>Brings an item with the name of its pool; null after a failure.</summary>
    /// <returns>What <see cref="cancelPopItem"/> needs; -1 if there will be no item.</returns>
    public long popItem(CommonAssetPathInfo? path, Action<string?, T1?> onLoaded) =>
        path.isValid() ? popItem(path!.makeIndexName(), path.assetPath, path.wndObjName, onLoaded) : Refuse(onLoaded);

    public long popItem(BasicResIndexInfo? index, Action<string?, T1?> onLoaded) =>
        index.isValid() ? popItem(index!.makeIndexName(), index.assetPath, index.objName, onLoaded) : Refuse(onLoaded);

    public long popItem(string uniqueKey, string assetPath, string objName, Action<string?, T1?> onLoaded)
    {
        var isNew = !_pools.TryGetValue(uniqueKey, out var pool);
        if (isNew)
            _pools[uniqueKey] = pool = CreateCacheController(assetPath, objName, uniqueKey);
        var id = pool!.popItem(onLoaded);
        OnJustPopItem(uniqueKey, pool, isNew);
        return id;
    }

    public void cancelPopItem(string uniqueId, long orderId)
    {
        if (_pools.TryGetValue(uniqueId, out var pool))
            pool.cancelPopItem(orderId);
        else
            Log.Error($"cancelPopItem时，传入了不是这里pop的东西:{uniqueId}, {orderId}");
    }

    /// <summary>Nobody wants what hasn't come yet, as before a discard in the middle of a load.</summary>
    public void cancelAll()
    {
        foreach (var pool in _pools.Values)
            pool.cancelAll();
    }

    public void pushBackItem(string uniqueId, T1? item)
    {
        if (_pools.TryGetValue(uniqueId, out var pool))
        {
            pool.pushBackCacheItem(item);
            return;
        }
        Log.Error($"pushBackItem时，传入了不是这里pop的东西:{uniqueId}");
        KVCommon.releaseGameObj(item as Entity);
    }

    /// <summary>Destroys everything for good.</summary>
    public void discard()
    {
        foreach (var key in _pools.Keys.ToArray())
            discard(key);
        Root.Destroy();
    }

    public void discard(AutoLoadCacheController<T1, T2> pool)
    {
        foreach (var (key, one) in _pools)
            if (one == pool)
            {
                discard(key);
                return;
            }
    }

    /// <summary>Destroys a pool with all its items. The next request makes it anew.</summary>
    public void discard(string key)
    {
        if (!_pools.Remove(key, out var pool))
        {
            Log.Error($"discard时，key没有注册：{key}");
            return;
        }
        pool.forgetDestroyed();
        if (pool.isInUse)
            Log.Error($"discard时，usecount == {pool.useCount} {key}");
        pool.discard();
    }

    /// <summary>The one that nobody has asked for the longest; null if there is none.</summary>
    public AutoLoadCacheController<T1, T2>? getLastCache() => _pools.Values.MinBy(static pool => pool.lastUseTime);

    protected abstract AutoLoadCacheController<T1, T2> CreateCacheController(string assetPath, string objName, string uniqueKey);

    protected virtual void OnJustPopItem(string uniqueKey, AutoLoadCacheController<T1, T2> pool, bool isNewCreateController) { }

    static long Refuse(Action<string?, T1?> onLoaded)
    {
        onLoaded(null, null);
        return -1;
    }
}
