namespace Client.Actors;

/// <summary>One cause of an interruption, such as a stun.</summary>
/// <param name="progressTime">Seconds from now; below 0 it lasts until it is removed.</param>
public abstract class _AKVBaseInterruptState(float progressTime = -1)
{
    public KVInterruptActionState? parentState { get; private set; }
    public double startTime { get; } = Time.Now;
    public float progressTime { get; } = progressTime;
    public double endTime => progressTime < 0 ? -1 : startTime + progressTime;

    /// <summary>Of several causes, the action of the highest is shown.</summary>
    public abstract int stateActionPriority { get; }
    public abstract KVSOCreatureActionInfo? actionInfo { get; }

    public void setParent(KVInterruptActionState parent) => parentState = parent;

    /// <summary>Whether it still lasts.</summary>
    public bool checkState() => endTime < 0 || Time.Now <= endTime;

    public abstract void onAdded(_AKVBasicCreatureControl creature);
    public abstract void onRemoved(_AKVBasicCreatureControl creature);
}

/// <summary>Lasts as long as any of its causes. It takes in those of another, and gives way to nothing but death.</summary>
public sealed class KVInterruptActionState(
    _AKVBasicCreatureControl control,
    params IEnumerable<_AKVBaseInterruptState> initInterruptStateList)
    : _AKVBaseCharacterActionState(control, 1, [])
{
    public delegate bool judgeInterruptState(_AKVBaseInterruptState state);

    readonly List<_AKVBaseInterruptState> _causes = [.. initInterruptStateList];

    public override KVCharacterActionStateType getState() => KVCharacterActionStateType.INTERRUPT;
    public override bool canMove() => false;

    public override _AKVBaseCharacterActionState? checkState()
    {
        while (removeState(static cause => !cause.checkState()) != null) { }
        return _causes.Count == 0 ? DefaultState : null;
    }

    public override _AKVBaseCharacterActionState? changeToState(_AKVBaseCharacterActionState newState)
    {
        if (newState is not KVInterruptActionState other)
            return newState.getState() == KVCharacterActionStateType.DEAD ? newState : null;
        if (other != this)
            other._causes.ForEach(addInterruptState);
        return this;
    }

    public void addInterruptState(_AKVBaseInterruptState? stateObj)
    {
        if (stateObj == null)
            return;
        _causes.Add(stateObj);
        Adopt(stateObj);
    }

    public _AKVBaseInterruptState? getState(judgeInterruptState? judgeFunc) => judgeFunc == null ? null : _causes.Find(judgeFunc.Invoke);

    /// <summary>Removes the first cause that fits.</summary>
    public _AKVBaseInterruptState? removeState(judgeInterruptState? judgeFunc)
    {
        if (getState(judgeFunc) is not { } cause)
            return null;
        _causes.Remove(cause);
        cause.onRemoved(getCreatureControl());
        return cause;
    }

    /// <summary>Shows the action of the highest cause that has one; of equals, the earlier.</summary>
    public void refreshAction()
    {
        if (getCreatureControl().getActionStateMachine()?.getCurState() == this)
            swapAction(
                _causes.Where(static cause => cause.actionInfo != null).MaxBy(static cause => cause.stateActionPriority)?.actionInfo);
    }

    protected override void _onEnterState() => _causes.ToList().ForEach(Adopt);

    protected override void _onLeaveState(_AKVBaseCharacterActionState newState)
    {
        while (removeState(static _ => true) != null) { }
        // A cause that goes may have shown the action of the next.
        clearAction();
    }

    void Adopt(_AKVBaseInterruptState cause)
    {
        cause.setParent(this);
        cause.onAdded(getCreatureControl());
    }
}
