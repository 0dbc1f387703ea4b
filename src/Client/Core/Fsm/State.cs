namespace fsm;

/// <summary>
/// A state of a machine, which may be made of states itself: of one at a time, or of all at once. What is in charge is
/// entered from the outside in and left from the inside out.
/// </summary>
public class State
{
    public enum Mode { Exclusive, Parallel }

    readonly List<State> _children = [], _current = [];
    readonly List<Transition> _transitions = [];
    State? _parent, _initState;
    Transition? _running;

    public State(string? name = null, State? parent = null) => (this.name, this.parent) = (name ?? "", parent);

    public string name { get; }
    public Mode mode { get; set; }

    /// <summary>Seconds of game time since it was entered.</summary>
    public float runTime { get; private set; }

    /// <summary>Unlike that of any other state.</summary>
    public long Serialize { get; } = KVSerializeOpMgr.next();

    /// <summary>Gets the state that is left.</summary>
    public Action<State>? onEnter { get; set; }

    /// <summary>Gets the state that comes next.</summary>
    public Action<State>? onExit { get; set; }

    /// <summary>Called each tick.</summary>
    public Action<State>? onAction { get; set; }

    public IReadOnlyList<State> children => _children;

    /// <summary>Those of the children that are in charge.</summary>
    public IReadOnlyList<State> currentStates => _current;

    /// <summary>Null while it belongs to none.</summary>
    public virtual Machine? machine => parent?.machine;

    /// <summary>The first child of a state becomes its first state.</summary>
    public State? parent
    {
        get => _parent;
        set
        {
            if (value == _parent)
                return;
            for (var above = value; above != null; above = above.parent)
                if (above == this)
                {
                    Log.Warning("can't add self or child as parent");
                    return;
                }
            if (_parent != null)
            {
                _parent._children.Remove(this);
                if (_parent._initState == this)
                    _parent._initState = null;
            }
            _parent = value;
            value?._children.Add(this);
            if (value?._children.Count == 1)
                value._initState = this;
        }
    }

    /// <summary>The child that is entered with this one; of use where only one of them is.</summary>
    public State? initState
    {
        get => _initState;
        set
        {
            if (value != null && !_children.Contains(value))
            {
                Log.Error("FSM error: You must use child state as initial state.");
                value = null;
            }
            _initState = value;
        }
    }

    /// <param name="targetState">Null to enter this one anew.</param>
    /// <param name="onCheck">Asked each tick whether to go; never without it.</param>
    /// <param name="onTransition">Asked each tick whether it has got there; at once without it.</param>
    public T Add<T>(
        State? targetState, Func<bool>? onCheck = null, Action? onStart = null, Func<bool>? onTransition = null, Action? onEnd = null)
        where T : Transition, new()
    {
        var made = new T { source = this, target = targetState };
        made.onCheck = onCheck ?? made.onCheck;
        made.onStart = onStart ?? made.onStart;
        made.onTransition = onTransition ?? made.onTransition;
        made.onEnd = onEnd ?? made.onEnd;
        _transitions.Add(made);
        return made;
    }

    /// <param name="containsTransTarget">Counts a state that is on its way in.</param>
    public bool IsInChildState(State state, bool containsTransTarget) =>
        containsTransTarget && _running?.target == state
        || _current.Exists(child => child == state || child.IsInChildState(state, containsTransTarget));

    /// <summary>This one and all below it.</summary>
    public int TotalStates() => 1 + _children.Sum(static child => child.TotalStates());

    public virtual void discard()
    {
        _parent = null;
        _initState = null;
        _running = null;
        onEnter = null;
        onExit = null;
        onAction = null;
        _transitions.Clear();
        _children.Clear();
        _current.Clear();
    }

    /// <summary>Leaves the states that have somewhere to go.</summary>
    public virtual void CheckConditions()
    {
        if (_running != null || machine == null)
            return;
        for (var i = 0; i < _current.Count;)
        {
            var child = _current[i];
            if (child._transitions.Find(static one => one.onCheck()) is { } fired)
            {
                ExitStates(fired.target ?? child, child);
                fired.onStart?.Invoke();
                _running = fired;
            }
            else if (_running == null)
                child.CheckConditions();
            if (i < _current.Count && _current[i] == child)
                i++;
        }
    }

    public void OnAction()
    {
        runTime += (float)Time.Delta;
        onAction?.Invoke(this);
        for (var i = 0; i < _current.Count; i++)
            _current[i].OnAction();
    }

    /// <summary>Enters what has been on its way.</summary>
    public void UpdateTransitions()
    {
        if (_running is not { } arriving)
        {
            for (var i = 0; i < _current.Count; i++)
                _current[i].UpdateTransitions();
            return;
        }
        if (!arriving.onTransition())
            return;
        arriving.onEnd?.Invoke();
        var next = arriving.target ?? arriving.source;
        if (next.parent is { } level)
            level.EnterStates(next, arriving.source);
        else
            Log.Info($"targetState = {next.name}, {name}");
        _running = null;
    }

    /// <summary>Puts a child in charge.</summary>
    public virtual void EnterStates(State toEnter, State toExit)
    {
        _current.Add(toEnter);
        Note("Enter", toEnter);
        toEnter.runTime = 0;
        toEnter.onEnter?.Invoke(toExit);
        if (toEnter._children.Count > 0)
            toEnter.EnterFirst(toExit);
    }

    public void ExitStates(State toEnter, State toExit)
    {
        toExit.ExitAllStates(toEnter);
        Note("Exit", toExit);
        toExit.onExit?.Invoke(toEnter);
        _current.Remove(toExit);
    }

    public void ExitAllStates(State toEnter)
    {
        foreach (var child in _current)
        {
            child.ExitAllStates(toEnter);
            child.onExit?.Invoke(toEnter);
            Note("Exit", child);
        }
        _current.Clear();
    }

    /// <summary>Forgets what is in charge and tells nobody.</summary>
    public void ClearCurrentStatesRecursively()
    {
        _running = null;
        _current.Clear();
        foreach (var child in _children)
            child.ClearCurrentStatesRecursively();
    }

    protected void EnterFirst(State toExit)
    {
        if (mode == Mode.Parallel)
            foreach (var child in _children)
                EnterStates(child, toExit);
        else if (_initState != null)
            EnterStates(_initState, toExit);
        else
            Log.Error($"FSM error: can't find initial state in {name}");
    }

    void Note(string what, State state)
    {
        if (machine is { logDebugInfo: true })
            Log.Info($"FSM Debug: {what} State - {state.name} at {Time.Now}");
    }
}
