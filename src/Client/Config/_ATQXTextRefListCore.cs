namespace Client.Config;

/// <summary>Base of the lists of rows that are read once out of a text in a bundle.</summary>
public abstract class _ATQXTextRefListCore<T> where T : class
{
    Task<bool>? _loading;
    Action? _done;

    protected abstract _AKVResourceCore _resCore { get; }
    protected abstract string _assetPath { get; }
    protected abstract string _objName { get; }

    /// <summary>Empty before they have been read.</summary>
    public IReadOnlyList<T> refList { get; private set; } = [];

    /// <summary>What waits for the rows.</summary>
    public Action? finalDelegate => _done;

    protected abstract List<T?> parseStringToRefList(string text);

    /// <summary>Calls one of the two, also for those who come while it is being read. After a failure it may be called again.</summary>
    /// <param name="onFail">Told what kind of row is missing, and where.</param>
    public async void init(Action? done, Action<Type, _ATQXTextRefListCore<T>>? onFail = null)
    {
        _done += done;
        if (await (_loading ??= Load()))
        {
            forceDone();
            return;
        }
        _loading = null;
        _done -= done;
        onFail?.Invoke(typeof(T), this);
    }

    /// <summary>Lets those who wait go on without the rows.</summary>
    public void forceDone()
    {
        var done = _done;
        _done = null;
        done?.Invoke();
    }

    async Task<bool> Load()
    {
        if (await _resCore.loadAsset(_assetPath) is not { } bundle || bundle.load<DataAsset>(_objName) is not { } text)
            return false;
        return Log.Guard(_assetPath, () => refList = [.. parseStringToRefList(text.Text).OfType<T>()]);
    }
}
