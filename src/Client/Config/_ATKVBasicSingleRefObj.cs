namespace Client.Config;

/// <summary>Base of the single records that are read once out of a bundle.</summary>
public abstract class _ATKVBasicSingleRefObj<T> where T : class
{
    Task<T?>? _loading;

    protected abstract _AKVResourceCore _resCore { get; }
    protected abstract string _resPath { get; }
    protected abstract string _objName { get; }

    /// <summary>Null before it has been read.</summary>
    public T? obj { get; private set; }

    /// <summary>Calls one of the two. After a failure it may be called again.</summary>
    public async void init(Action? success, Action? failure)
    {
        obj ??= await (_loading ??= Load());
        _loading = null;
        (obj != null ? success : failure)?.Invoke();
    }

    async Task<T?> Load()
    {
        T? found = null;
        if (await _resCore.loadAsset(_resPath) is { } bundle)
            Log.Guard(_resPath, () => found = bundle.load<DataAsset>(_objName)?.As<T>());
        if (found == null)
            Log.Error($"Load {typeof(T).Name} Error!");
        return found;
    }
}
