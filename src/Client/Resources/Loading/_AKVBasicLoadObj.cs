namespace Client.Resources;

/// <summary>
/// Something that is loaded for its first user and released after the last one, also when that one left while it was
/// still on its way. Each load is followed by exactly one release, whatever the callbacks do.
/// </summary>
public abstract class _AKVBasicLoadObj
{
    readonly StateEvent _loaded = new();
    bool _isLoading, _isReleasing, _isAwaited;
    int _users;

    /// <summary>The load has begun.</summary>
    public bool isInited => _isLoading || isLoaded;

    public bool isLoaded => _loaded.Holds;

    /// <summary>False once all its users have left, which they may while it loads.</summary>
    protected bool IsWanted => _users > 0;

    /// <summary>Counts one more user. The task ends with the load, whatever came of it.</summary>
    public Task load()
    {
        var done = _loaded.Begun();
        load(null);
        return done;
    }

    public void load(Action? done)
    {
        Trace("load");
        _users++;
        var isIdle = !isInited;
        _loaded.When(done);
        if (_isReleasing)
            _isAwaited = true;
        else if (isIdle)
            Begin();
    }

    /// <summary>Waits without being a user.</summary>
    public void regLoadDoneDelegate(Action? done) => _loaded.When(done);

    public void unregLoadDoneDelegate(Action? done) => _loaded.Forget(done);

    /// <summary>One user leaves.</summary>
    public void discard()
    {
        Trace("discard");
        _users = Math.Max(0, _users - 1);
        if (_users == 0 && isLoaded)
            Release();
    }

    /// <summary>Releases it whoever still uses it; while it loads, as soon as that has ended.</summary>
    public void forceDiscard()
    {
        Trace("forceDiscard");
        _users = 0;
        if (!_isLoading)
            Release();
    }

    /// <summary>Begins to load, which must end in one call of <see cref="_setLoadDone"/>, also after a failure.</summary>
    protected abstract void _loadOp();

    /// <summary>Releases what the load brought.</summary>
    protected abstract void _discard();

    protected void _setLoadDone()
    {
        if (!_isLoading)
        {
            Log.Error("Set Load Done Multi times!");
            return;
        }
        _isLoading = false;
        _loaded.Fire();
        if (_users == 0 && isLoaded)
            Release();
    }

    void Begin()
    {
        _isLoading = true;
        if (!Log.Guard($"loading {this}", _loadOp) && _isLoading)
            _setLoadDone();
    }

    /// <summary>What asks for it meanwhile gets it loaded anew afterwards.</summary>
    void Release()
    {
        if (_isReleasing)
            return;
        _isReleasing = true;
        _loaded.End();
        Log.Guard($"discarding {this}", _discard);
        _isReleasing = false;
        if (!_isAwaited)
            return;
        _isAwaited = false;
        Begin();
    }

    void Trace(string what) => Debug.Trace(KVLogLevel.VERBOSE, "Load", $"[{GetType().Name}] {what}.");
}
