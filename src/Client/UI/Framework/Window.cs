namespace Client.UI;

/// <summary>
/// What windows and the parts of windows have in common: they come and go with the clips of their template, and what
/// they start ends with their <see cref="scope"/>. Parts that a window makes while it binds are seen only while it is,
/// and are reset and discarded with it.
/// </summary>
public abstract class Window : _IKVBasicUIWndInterface
{
    static readonly Scope s_over = new();
    static Window? s_binding;

    readonly List<Window> _parts = [];
    readonly Window? _owner = s_binding;
    Action? _undo, _unlisten;
    Scope? _scope;
    bool _isOn;
    int _hides;

    static Window() => s_over.End();

    protected Window() => _owner?._parts.Add(this);

    /// <summary>The object's own switch; it stays on while the window is on its way out.</summary>
    public bool isShow => getGameObj()?.Active == true;

    /// <summary>Lives while the window is seen; before and after that it is one that has ended.</summary>
    public Scope scope => _scope ?? s_over;

    protected _AKVBasicUIWndMono? Mono { get; private set; }

    public SceneObject? getGameObj() => Mono.Exists() ? Mono.Object : null;

    public Task showWnd()
    {
        if (_isOn || !Mono.Exists())
            return Task.CompletedTask;
        _isOn = true;
        Mono.Object.Active = true;
        SetHit(true);
        Refresh();
        return ShowDone(Play(Mono.showAniName, Mono.showAniTime, null));

        async Task ShowDone(Task shown)
        {
            await shown;
            if (_isOn)
                Log.Guard($"showing {GetType().Name}", _onShowDone);
        }
    }

    public Task hideWnd()
    {
        if (!_isOn || !Mono.Exists())
            return Task.CompletedTask;
        _isOn = false;
        SetHit(false);
        Refresh();
        var hide = ++_hides;
        return Play(Mono.hideAniName, Mono.hideAniTime, () =>
        {
            if (!_isOn && hide == _hides && getGameObj() is { } gone)
                gone.Active = false;
        });
    }

    public void resetWnd()
    {
        _ = hideWnd();
        _parts.ForEach(static part => part.resetWnd());
        _onReset();
    }

    public abstract void discard();

    protected virtual void _onWndInitDone() { }
    protected virtual void _onShowWnd() { }

    /// <summary>The window stands; its clip has come to an end.</summary>
    protected virtual void _onShowDone() { }

    protected virtual void _onHideWnd() { }
    protected virtual void _onReset() { }
    protected virtual void _onDiscard() { }

    /// <summary>Generated: makes the parts and connects the clicks.</summary>
    protected virtual void BindParts() { }

    /// <summary>Generated: listens to messages as long as the scope lives.</summary>
    protected virtual void Listen() { }

    /// <summary>Runs the action at each click on the object, which may be a mere picture.</summary>
    /// <param name="passOn">What lies around the object hears the click too.</param>
    protected void OnClick(SceneObject? target, Action action, bool passOn = false) => Hear<KVCNVEventTriggerListener>(target, one =>
    {
        one.PassesOn |= passOn;
        one.Clicked += action;
        return () => one.Clicked -= action;
    });

    /// <summary>The same for work that takes its time; until it is done, further clicks do nothing.</summary>
    protected void OnClick(SceneObject? target, Func<Task> work)
    {
        Task? running = null;
        OnClick(target, () =>
        {
            if (running is not { IsCompleted: false })
                scope.Run(() => running = work());
        });
    }

    /// <summary>Told true when the object is pressed, and then false when it is let go, wherever the pointer is.</summary>
    protected void OnPress(SceneObject? target, Action<bool, PointerEvent> action) => Hear<KVCNVEventPointerListener>(target, one =>
    {
        Action<PointerEvent> press = pointer => action(true, pointer), release = pointer => action(false, pointer);
        one.Pressed += press;
        one.Released += release;
        return () =>
        {
            one.Pressed -= press;
            one.Released -= release;
        };
    });

    /// <summary>Runs the action once a press has lasted; there is no click after it.</summary>
    protected void OnHold(SceneObject? target, Action action) => Hear<KVCNVEventHoldListener>(target, one =>
    {
        one.Held += action;
        return () => one.Held -= action;
    });

    protected void OnDrag(SceneObject? target, Action<PointerEvent> drag, Action<PointerEvent>? begin = null, Action<PointerEvent>? end = null) =>
        Hear<KVCNVEventDragListener>(target, one =>
        {
            one.Began += begin;
            one.Dragged += drag;
            one.Ended += end;
            return () =>
            {
                one.Began -= begin;
                one.Dragged -= drag;
                one.Ended -= end;
            };
        });

    protected void On(WinMsgType type, Action<object?[]> listener)
    {
        WinMsg.RegisterMsg(type, listener);
        _unlisten += () => WinMsg.UnregisterMsg(type, listener);
    }

    /// <summary>Makes a part later than the others, such as an item of a list. It belongs to the window as they do.</summary>
    protected T Own<T>(Func<T> make) where T : Window
    {
        var outer = s_binding;
        s_binding = this;
        try
        {
            return make();
        }
        finally
        {
            s_binding = outer;
        }
    }

    /// <param name="isOn">The object counts as shown already, without a clip.</param>
    protected void Open(_AKVBasicUIWndMono mono, bool isOn)
    {
        Mono = mono;
        if (_AKVMonoMain.instance?.forceLiuHai == true)
            foreach (var rect in mono.iphoneXSetUIObj)
                (rect.OffsetMax, rect.OffsetMin) = (mono.iphoneXOffsetMax, mono.iphoneXOffsetMin);
        s_binding = this;
        Log.Guard($"binding {GetType().Name}", () =>
        {
            BindParts();
            _onWndInitDone();
        });
        s_binding = _owner;
        _isOn = isOn;
        Refresh();
    }

    protected void Close()
    {
        if (Mono == null)
            return;
        _ = hideWnd();
        for (var i = _parts.Count - 1; i >= 0; i--)
            _parts[i].discard();
        _owner?._parts.Remove(this);
        Log.Guard($"discarding {GetType().Name}", _onDiscard);
        _undo?.Invoke();
        (Mono, _undo) = (null, null);
    }

    /// <param name="connect">Returns how to undo it, which is done when the window is discarded.</param>
    void Hear<T>(SceneObject? target, Func<T, Action> connect) where T : Behaviour, new()
    {
        if (target.Exists())
            _undo += connect(target.AddMissingComponent<T>());
    }

    /// <summary>Tells the window, and after it its parts, when they come into sight; the parts go first.</summary>
    void Refresh()
    {
        var isSeen = _isOn && _owner is null or { _scope: not null };
        if (isSeen == (_scope != null))
            return;
        if (isSeen)
        {
            _scope = new Scope();
            Log.Guard($"showing {GetType().Name}", () =>
            {
                Listen();
                _onShowWnd();
            });
            _parts.ForEach(static part => part.Refresh());
            return;
        }
        var scope = _scope!;
        _scope = null;
        _parts.ForEach(static part => part.Refresh());
        _unlisten?.Invoke();
        _unlisten = null;
        Log.Guard($"hiding {GetType().Name}", _onHideWnd);
        scope.End();
    }

    /// <summary>What is on its way out no longer takes the pointer.</summary>
    void SetHit(bool isHit) => (Mono!.Object.Get<HitArea>() ?? Mono.Object.Add<HitArea>()).Enabled = isHit;

    async Task Play(string clip, float time, Action? atEnd)
    {
        if (Mono!.wndAnimation is not { } player || !player.Play(clip))
        {
            atEnd?.Invoke();
            return;
        }
        var length = player.LengthOf(clip);
        var clock = new Scope();
        if (atEnd != null)
            clock.Run(async () =>
            {
                await clock.Wait(length);
                atEnd();
            });
        await clock.Wait(time < 0.001f ? length : time);
    }
}
