namespace Client.Player;

/// <summary>Base of what the player is made of: one part a feature, filled by the server after the login.</summary>
public abstract class _AZRBasicPlayerComponent
{
    /// <summary>Seconds in which the server must have answered.</summary>
    const double TimeLimit = 15;

    TaskCompletionSource<bool>? _init;
    Action? _badges;

    public abstract EPlayerCompType compType { get; }
    public virtual IReadOnlyList<EPlayerCompType> dependCompList => [];

    /// <summary>It is loaded at the login.</summary>
    public virtual bool isMustInit => true;

    public ZRPlayerComponentMgr? compMgr { get; private set; }

    /// <summary>Ends with the login.</summary>
    public Scope scope { get; } = new();

    /// <summary>It has loaded, or failed to.</summary>
    public bool isInitDone => _init?.Task.IsCompleted == true;
    public bool isInitSuc { get; private set; }

    /// <summary>What it adds to the properties of the player.</summary>
    public virtual PlayerPropertyContainer? playerPropertyContainer => null;

    /// <summary>What it adds to a figure of the player.</summary>
    public virtual long getValue(EPlayerValueType type) => 0;

    /// <summary>It knows of news that the menu's diplomacy button tells: a friend, a chat or a mail.</summary>
    public virtual bool hasDiplomacyRed => false;

    /// <summary>How many of an item the player has, if this part keeps items of that kind.</summary>
    public virtual long getItemCount(EItemType type, long id) => 0;

    /// <summary>How far a quest or the like has come, if this part keeps it.</summary>
    public virtual long? getCounter(ECounterValueType type, long id) => null;

    /// <summary>Loads it, once, after what it depends on. The result says whether that went well.</summary>
    public Task<bool> init()
    {
        if (_init != null)
            return _init.Task;
        var init = new TaskCompletionSource<bool>();
        _init = init;
        scope.Run(async () =>
        {
            await scope.Of(Task.WhenAll(dependCompList.Select(type => compMgr?.getComp(type)?.init()).OfType<Task<bool>>()));
            Trace("_dealInit");
            if (!Log.Guard($"{compType} asks", _dealInit))
                setInitFail();
            await scope.Wait(TimeLimit);
            if (init == _init && !isInitDone)
                setInitFail();
        });
        return init.Task;
    }

    /// <summary>It has its data, which may also come after it was given up. A later call changes nothing.</summary>
    public void setInitDone()
    {
        if (isInitSuc)
            return;
        isInitSuc = true;
        Log.Guard($"{compType} loaded", _onInitDone);
        RefreshBadges();
        Trace("setInitDone");
        End();
    }

    public void setInitFail()
    {
        if (isInitDone)
            return;
        Log.Error($"Component {compType} init failed");
        Log.Guard($"{compType} failed", _onInitFail);
        End();
    }

    public void discard()
    {
        Trace("discard");
        Log.Guard($"discarding {compType}", _discard);
        scope.End();
        _init = null;
        isInitSuc = false;
        compMgr?.unregComp(this);
        compMgr = null;
    }

    /// <summary>Asks for the data. The answer's handler must call <see cref="setInitDone"/> or <see cref="setInitFail"/>.</summary>
    protected virtual void _dealInit() => setInitDone();

    protected virtual void _onInitDone() { }
    protected virtual void _onInitFail() => KVLog.Error($"{GetType().Name} init Fail!!!");
    protected virtual void _discard() { }

    /// <summary>Generated: listens to window messages until the scope ends.</summary>
    protected virtual void Listen() { }

    protected void On(WinMsgType type, Action<object?[]> listener)
    {
        WinMsg.RegisterMsg(type, listener);
        scope.Token.Register(() => WinMsg.UnregisterMsg(type, listener));
    }

    /// <summary>Counts all its badges anew, after a change that no window message tells.</summary>
    protected internal void RefreshBadges() => Log.GuardEach("counting a badge", _badges);

    /// <summary>Generated code calls it for each <see cref="BadgeAttribute"/>.</summary>
    protected void AddBadge(long id, Func<long> count, WinMsgType[] messages)
    {
        _badges += Count;
        foreach (var message in messages)
            On(message, _ => Count());

        void Count()
        {
            if (isInitSuc)
                RefdataRedTipMgr.instance.setCountByRefRedTipId(id, count());
        }
    }

    internal void Join(ZRPlayerComponentMgr registry)
    {
        compMgr = registry;
        Listen();
    }

    /// <summary>After a failure it may be loaded anew.</summary>
    internal void Renew()
    {
        if (isInitDone && !isInitSuc)
            _init = null;
    }

    void End() => (_init ??= new TaskCompletionSource<bool>()).TrySetResult(isInitSuc);

    void Trace(string what)
    {
        if (Debug.IsTracing)
            Debug.Log($"【{Time.Frame}】[Component] {what}   {compType}");
    }
}
