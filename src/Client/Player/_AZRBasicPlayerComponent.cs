namespace Client.Player;

/// <summary>Base of what the player is made of: one part a feature, filled by the server after the login.</summary>
public abstract class _AZRBasicPlayerComponent
{
    TaskCompletionSource<bool>? _init;

    public abstract EPlayerCompType compType { get; }
    public virtual IReadOnlyList<EPlayerCompType> dependCompList => [];

    /// <summary>It is loaded at the login.</summary>
    public virtual bool isMustInit => true;

    public ZRPlayerComponentMgr? compMgr { get; private set; }

    /// <summary>Ends with the login.</summary>
    public Scope scope { get; } = new();

    /// <summary>It has loaded, or failed to.</summary>
    public bool isInitDone => _init?.Task.IsCompleted == true;
    public bool isInitSuc => isInitDone && _init!.Task.Result;

    /// <summary>Loads it, once, after what it depends on. The result says whether that went well.</summary>
    public Task<bool> init()
    {
        if (_init != null)
            return _init.Task;
        _init = new TaskCompletionSource<bool>();
        scope.Run(async () =>
        {
            foreach (var one in dependCompList)
                if (compMgr?.getComp(one) is { } needed)
                    await scope.Of(needed.init());
            _dealInit();
        });
        return _init.Task;
    }

    public void setInitDone() => End(true, _onInitDone);

    public void setInitFail()
    {
        Log.Error($"Component {compType} init failed");
        End(false, _onInitFail);
    }

    public void discard()
    {
        Log.Guard($"discarding {compType}", _discard);
        scope.End();
        _init = null;
        compMgr?.unregComp(this);
        compMgr = null;
    }

    /// <summary>Asks for the data. The answer's handler must call <see cref="setInitDone"/> or <see cref="setInitFail"/>.</summary>
    protected virtual void _dealInit() => setInitDone();

    protected virtual void _onInitDone() { }
    protected virtual void _onInitFail() { }
    protected virtual void _discard() { }

    /// <summary>Generated: listens to window messages until the scope ends.</summary>
    protected virtual void Listen() { }

    protected void On(WinMsgType type, Action<object?[]> listener)
    {
        WinMsg.RegisterMsg(type, listener);
        scope.Token.Register(() => WinMsg.UnregisterMsg(type, listener));
    }

    internal void Join(ZRPlayerComponentMgr registry)
    {
        compMgr = registry;
        Listen();
    }

    void End(bool isGood, Action hook)
    {
        var init = _init ??= new TaskCompletionSource<bool>();
        if (!init.TrySetResult(isGood))
            return;
        Log.Guard($"{compType} loaded", hook);
    }
}
