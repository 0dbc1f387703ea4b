namespace Client.Resources;

/// <summary>A pool that loads its template by itself at the first request.</summary>
/// <typeparam name="T1">What it hands out.</typeparam>
/// <typeparam name="T2">What that is made from.</typeparam>
public abstract class AutoLoadCacheController<T1, T2>(
    string assetPath, string objName, string uniqueKey, int minCacheCount, int maxCacheCount)
    : _AKVCacheController<T1, T2>(minCacheCount, maxCacheCount) where T1 : class where T2 : Asset
{
    readonly SortedDictionary<long, Action<string, T1?>> _waiting = [];
    T2? _template;
    long _lastId = -1, _load;
    bool _isLoading;

    public string assetPath { get; } = assetPath;
    public string objName { get; } = objName;

    /// <summary>Of the last request, in milliseconds since 1970.</summary>
    public long lastUseTime { get; private set; }

    /// <summary>Items that are out, and requests for more.</summary>
    public int useCount => usedItemList.Count + _waiting.Count;

    public bool isInUse => useCount > 0;

    protected override string _warningTxt => $"<{typeof(T1).Name}>: {assetPath}:{objName}";

    /// <summary>Brings an item, at once if the template is there; null after a failure.</summary>
    /// <returns>What <see cref="cancelPopItem"/> needs.</returns>
    public long popItem(Action<string, T1?> onItemPoped)
    {
        if (string.IsNullOrEmpty(assetPath))
        {
            Log.Error($"assetPath为空: {assetPath}");
            onItemPoped(uniqueKey, null);
            return ++_lastId;
        }
        lastUseTime = Time.UtcMs;
        _waiting.Add(++_lastId, onItemPoped);
        var id = _lastId;
        if (_template != null)
            Answer();
        else if (!_isLoading)
            Load();
        return id;
    }

    /// <summary>The item is no longer wanted. One that has been brought is given back instead.</summary>
    public void cancelPopItem(long orderId)
    {
        if (!_waiting.Remove(orderId))
            Log.Error($"cancelPopItem时，orderId【{orderId}】不存在");
    }

    /// <summary>Nobody wants what hasn't come yet.</summary>
    public void cancelAll() => _waiting.Clear();

    protected override void _discard()
    {
        cancelAll();
        _template?.Release();
        _template = null;
        _isLoading = false;
        _load++;
    }

    async void Load()
    {
        _isLoading = true;
        var load = ++_load;
        var bundle = await GameResCore.instance.loadAsset(assetPath);
        var template = bundle == null ? null : await bundle.borrow<T2>(objName);
        if (load != _load)
        {
            template?.Release();
            return;
        }
        _template = template;
        _isLoading = false;
        if (_template == null)
            Log.Error($"Can not load {(bundle == null ? "assetBundle" : "asset")} for {assetPath}-{objName}");
        else
            init(_template);
        Answer();
    }

    void Answer()
    {
        while (_waiting.Count > 0)
        {
            var (id, onItemPoped) = _waiting.First();
            _waiting.Remove(id);
            var item = _template == null ? null : popItem();
            Log.Guard(uniqueKey, () => onItemPoped(uniqueKey, item));
        }
    }

    public override string ToString() => $"[{uniqueKey}][{usedItemList.Count}/{totalCount}, {(isInUse ? "in use" : "idle")}]";
}
