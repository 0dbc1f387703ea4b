namespace Client.UI;

/// <summary>Windows that are loaded and discarded together, such as those of an area of the game.</summary>
/// <param name="isSingleGroup">Of such groups only the last one stays loaded.</param>
public abstract class _AKVUIWndMgr(bool isSingleGroup)
{
    static readonly Static<Single> s_single = new(static () => new());

    /// <summary>The windows, which the group keeps.</summary>
    protected abstract IReadOnlyList<ILoadWindow> _getLoadObjList { get; }

    IReadOnlyList<ILoadWindow> Windows => field ??= _getLoadObjList;

    Task? _loading;

    /// <param name="loadedDelegate">Called once all are there.</param>
    public async void load(Action? loadedDelegate = null)
    {
        await loadAllObj();
        loadedDelegate?.Invoke();
    }

    public Task loadAllObj()
    {
        Debug.Trace(KVLogLevel.DEBUG, $"[UI][{GetType().Name}] load.");
        var last = s_single.Value.Group;
        if (isSingleGroup)
            s_single.Value.Group = this;
        // Each window counts its users, and the group is one.
        var all = _loading ??= Task.WhenAll(Windows.Select(static window => window.load()));
        // Only now, so that what both need stays.
        if (isSingleGroup && last != this)
            last?.discardAllObj();
        return all;
    }

    public virtual void discardAllObj()
    {
        Debug.Trace(KVLogLevel.DEBUG, $"[UI][{GetType().Name}] discardAllObj.");
        if (_loading == null)
            return;
        _loading = null;
        foreach (var window in Windows)
            window.discard();
    }

    sealed class Single
    {
        public _AKVUIWndMgr? Group;
    }
}
