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
    readonly Window? _owner;
    Action? _undo, _unlisten;
    Scope? _scope;
    bool _isOn, _isBinding, _isClosing;

    /// <summary>Grows whenever it is shown, hidden or discarded, so that what has waited can tell.</summary>
    int _turn;

    static Window() => s_over.End();

    /// <param name="isPart">Whether it belongs to the window that makes it while it binds.</param>
    protected Window(bool isPart) => _owner = isPart ? s_binding : null;

    /// <summary>The object's own switch; it stays on while the window is on its way out.</summary>
    public bool isShow => getGameObj()?.Active == true;

    /// <summary>Lives while the window is seen; before and after that it is one that has ended.</summary>
    public Scope scope => _scope ?? s_over;

    /// <summary>What the player has chosen in its parts, in their order.</summary>
    internal IReadOnlyList<object?> Choices
    {
        get => _parts.ConvertAll(static part => part.Choice);
        set
        {
            // A tab that is chosen may bring its page, which is one more part.
            foreach (var (part, choice) in _parts.ToArray().Zip(value))
                part.Choice = choice;
        }
    }

    /// <summary>Found again by who comes back to the window. Null for a part in which there is nothing to choose.</summary>
    private protected virtual object? Choice { get => null; set { } }

    protected _AKVBasicUIWndMono? Mono { get; private set; }

    public SceneObject? getGameObj() => Mono.Exists() ? Mono.Object : null;

    public Task showWnd()
    {
        if (_isOn || _isClosing || !Mono.Exists())
            return Task.CompletedTask;
        Trace("showWnd");
        var turn = ++_turn;
        _isOn = true;
        Mono.Object.Active = true;
        SetHit(true);
        Refresh();
        // Its own callbacks may have hidden or discarded it.
        return turn == _turn ? ShowDone(Mono.wndAnimation.PlayFor(Mono.showAniName, Mono.showAniTime, null)) : Task.CompletedTask;

        async Task ShowDone(Task shown)
        {
            await shown;
            if (turn == _turn)
                Log.Guard($"showing {GetType().Name}", _onShowDone);
        }
    }

    public Task hideWnd()
    {
        if (!_isOn || !Mono.Exists())
            return Task.CompletedTask;
        Trace("hideWnd");
        var turn = ++_turn;
        _isOn = false;
        SetHit(false);
        Refresh();
        return turn != _turn ? Task.CompletedTask : Mono.wndAnimation.PlayFor(Mono.hideAniName, Mono.hideAniTime, () =>
        {
            if (turn == _turn)
                Vanish();
        });
    }

    /// <summary>Takes a window that has been hidden away at once, without the rest of its clip.</summary>
    internal void Vanish()
    {
        if (!_isOn && getGameObj() is { } gone)
            gone.Active = false;
    }

    public void resetWnd()
    {
        if (!Mono.Exists())
            return;
        Trace("resetWnd");
        _ = hideWnd();
        Reset();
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
    protected internal void OnClick(SceneObject? target, Action action, bool passOn = false) =>
        Hear<KVCNVEventTriggerListener>(target, one =>
        {
            one.PassesOn |= passOn;
            // A template may have one object for two names, such as the mask that is also the button to close.
            one.Clicked -= action;
            one.Clicked += action;
            return () => one.Clicked -= action;
        });

    /// <summary>The same where each click undoes the one before: the second of a double click doesn't.</summary>
    protected void OnToggle(SceneObject? target, Action action) => OnClick(target, () =>
    {
        if (!UIRoot.Current.Events.IsRepeatedClick)
            action();
    });

    /// <summary>The same for work that takes its time; until it is done, further clicks do nothing.</summary>
    protected void OnClick(SceneObject? target, Func<Task> work)
    {
        Task? running = null;
        OnClick(target, () =>
        {
            if (running is not { IsCompleted: false })
                scope.Run(() => running = Work());
        });

        async Task Work()
        {
            try
            {
                await work();
            }
            catch (Exception fault) when (fault is not OperationCanceledException)
            {
                _AKVMonoMain.instance?.onUnknowErrorOccurred(fault);
                throw;
            }
        }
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

    /// <summary>Shows something only while the object is pressed, which sounds like a click.</summary>
    protected void OnPeek(SceneObject? target, Action<bool> show) => OnPress(target, (isDown, _) =>
    {
        if (isDown)
            KVMsgSys.SendMsg(KVMsgType.UI_CLICK, target);
        show(isDown);
    });

    /// <summary>Runs the action once a press has lasted; there is no click after it.</summary>
    protected void OnHold(SceneObject? target, Action action) => Hear<KVCNVEventHoldListener>(target, one =>
    {
        one.Held += action;
        return () => one.Held -= action;
    });

    protected void OnDrag(
        SceneObject? target, Action<PointerEvent> drag, Action<PointerEvent>? begin = null, Action<PointerEvent>? end = null) =>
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
    protected internal T Own<T>(Func<T> make) where T : Window => MakeIn(this, make);

    /// <summary>Makes one that belongs to no window, though a window may ask for it while it binds.</summary>
    protected static T Alone<T>(Func<T> make) where T : Window => MakeIn(null, make);

    static T MakeIn<T>(Window? owner, Func<T> make) where T : Window
    {
        var outer = s_binding;
        s_binding = owner;
        try
        {
            return make();
        }
        finally
        {
            s_binding = outer;
        }
    }

    /// <summary>Stands for the object from now on. If that is active, it counts as shown already, without a clip.</summary>
    protected void Open(_AKVBasicUIWndMono mono)
    {
        Trace("_initWnd");
        Mono = mono;
        _owner?._parts.Add(this);
        if (_AKVMonoMain.instance?.forceLiuHai == true)
            foreach (var rect in mono.iphoneXSetUIObj)
            {
                rect.OffsetMax = mono.iphoneXOffsetMax;
                rect.OffsetMin = mono.iphoneXOffsetMin;
            }
        _isBinding = true;
        var turn = _turn;
        Log.Guard($"binding {GetType().Name}", () => Own(() =>
        {
            BindParts();
            _onWndInitDone();
            return this;
        }));
        _isBinding = false;
        if (turn == _turn)
            _isOn = mono.Object.Active;
        Refresh();
    }

    protected void Close()
    {
        if (Mono == null || _isClosing)
            return;
        Trace("discard");
        _isClosing = true;
        _ = hideWnd();
        // One whose object was destroyed first can't be hidden, but must stop listening.
        _isOn = false;
        Refresh();
        while (_parts.Count > 0)
        {
            var part = _parts[^1];
            _parts.Remove(part);
            part.Drop();
        }
        _owner?._parts.Remove(this);
        Log.Guard($"discarding {GetType().Name}", _onDiscard);
        _undo?.Invoke();
        Mono = null;
        _undo = null;
        _isClosing = false;
        _turn++;
    }

    /// <summary>The window that it is a part of goes.</summary>
    protected abstract void Drop();

    /// <param name="connect">Returns how to undo it, which is done when the window is discarded.</param>
    void Hear<T>(SceneObject? target, Func<T, Action> connect) where T : Behaviour, new()
    {
        if (target.Exists())
            _undo += connect(target.AddMissingComponent<T>());
    }

    /// <summary>Tells the window, and after it its parts, when they come into sight and when they go out of it.</summary>
    void Refresh()
    {
        var isSeen = _isOn && _owner is null or { _scope: not null };
        if (_isBinding || isSeen == (_scope != null))
            return;
        if (isSeen)
        {
            _scope = new Scope();
            Log.Guard($"showing {GetType().Name}", () =>
            {
                Listen();
                _onShowWnd();
            });
            RefreshParts();
            return;
        }
        var scope = _scope!;
        var unlisten = _unlisten;
        _scope = null;
        _unlisten = null;
        unlisten?.Invoke();
        Log.Guard($"hiding {GetType().Name}", _onHideWnd);
        RefreshParts();
        scope.End();
    }

    /// <summary>Its parts keep their own switches, so that they are there when it is shown again.</summary>
    void Reset()
    {
        foreach (var part in _parts.ToArray())
            if (part.Mono.Exists())
                part.Reset();
        Log.Guard($"resetting {GetType().Name}", _onReset);
    }

    void RefreshParts()
    {
        foreach (var part in _parts.ToArray())
            part.Refresh();
    }

    void Trace(string what) => Debug.Trace(KVLogLevel.VERBOSE, $"[{(this is ILoadWindow ? "UI" : "UISub")}][{GetType().Name}] {what}.");

    /// <summary>What is on its way out no longer takes the pointer.</summary>
    void SetHit(bool isHit) => (Mono!.Object.Get<HitArea>() ?? Mono.Object.Add<HitArea>()).Enabled = isHit;
}
