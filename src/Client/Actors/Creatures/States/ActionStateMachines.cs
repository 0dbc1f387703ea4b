/*
 * Decides which action state a creature is in and hands over from one to the next. A request or
 * the regular check first names a state, through _tryChgToState or checkState; Set then leaves the
 * old one and enters the new, while null changes nothing. resetState skips the asking. The two
 * machines differ in who answers a request: the present state, or nobody unless the creature is
 * dead.
 */
namespace Client.Actors;

/// <summary>Holds what a creature does. A state is current already while it is entered.</summary>
public abstract class _AKVBasicActionStateMachine
{
    public delegate _AKVBaseCharacterActionState _DelegateGetState();

    _AKVBaseCharacterActionState _state;
    _DelegateGetState? _makeDefault;

    protected _AKVBasicActionStateMachine(_AKVBasicCreatureControl control, _DelegateGetState? defaultStateDelegate)
    {
        creatureControl = control;
        _makeDefault = defaultStateDelegate;
        _state = getDefaultState();
        // The creature stores this machine only after the constructor has returned, so the first
        // state is entered while getActionStateMachine() still gives null.
        _state.onEnterState();
    }

    public _AKVBasicCreatureControl creatureControl { get; }

    public _AKVBaseCharacterActionState getCurState() => _state;
    public _AKVBaseCharacterActionState getDefaultState() => _makeDefault?.Invoke() ?? new KVIdleActionState(creatureControl);
    public void setDefaultStateDelegate(_DelegateGetState? defaultStateDelegate) => _makeDefault = defaultStateDelegate;

    public abstract bool canMove();

    public void checkCurState() => Set(_state.checkState());
    public void chgToState(_AKVBaseCharacterActionState newState) => tryChgToState(newState);

    /// <summary>True also where the present state has taken the request in and stays.</summary>
    public bool tryChgToState(_AKVBaseCharacterActionState newState) => Set(_tryChgToState(newState));

    public void interrupt(_AKVBaseInterruptState? interruptStateObj)
    {
        // A running interruption takes the cause in and ignores null. Otherwise the cause needs a
        // state of its own, which the present one may refuse: the dead do, and the cause is
        // dropped.
        if (_state is KVInterruptActionState interrupted)
            interrupted.addInterruptState(interruptStateObj);
        else if (interruptStateObj != null)
            chgToState(new KVInterruptActionState(creatureControl, interruptStateObj));
    }

    /// <returns>The serial of the new state, also if that was refused.</returns>
    public int death(float actionSpeed = 1, KVSOCreatureActionInfo? actionInfo = null)
    {
        var dead = new KVDeadActionState(creatureControl, actionSpeed, [actionInfo]);
        chgToState(dead);
        return dead.serialize;
    }

    public void resurrect()
    {
        if (_state.getState() == KVCharacterActionStateType.DEAD)
            resetState();
    }

    /// <summary>Changes the state without asking the present one.</summary>
    public void resetState(_AKVBaseCharacterActionState? state = null) => Set(state ?? getDefaultState());

    protected abstract _AKVBaseCharacterActionState? _tryChgToState(_AKVBaseCharacterActionState newState);

    bool Set(_AKVBaseCharacterActionState? state)
    {
        if (state != null && state != _state)
        {
            _state.onLeaveState(state);
            // Leaving runs hooks that may change the state themselves. If one has already brought
            // in this very state, it is not entered a second time.
            if (state != _state)
            {
                // Stored before it is entered, because entering checks the walk against canMove()
                // of the current state; with the old one still there, a stun would not end the
                // walk at once.
                _state = state;
                state.onEnterState();
            }
        }
        return state != null;
    }
}

/// <summary>Lets the present state decide what follows it.</summary>
public sealed class KVCharacterActionStateMachine(
    _AKVBasicCreatureControl control,
    _AKVBasicActionStateMachine._DelegateGetState? defaultStateDelegate = null)
    : _AKVBasicActionStateMachine(control, defaultStateDelegate)
{
    public override bool canMove() => getCurState().canMove();

    protected override _AKVBaseCharacterActionState? _tryChgToState(_AKVBaseCharacterActionState newState) =>
        getCurState().changeToState(newState);
}

/// <summary>For the creature of another player: it shows what was decided elsewhere, so only the dead refuse.</summary>
public sealed class KVOtherPlayerActionStateMachine(
    _AKVBasicCreatureControl control,
    _AKVBasicActionStateMachine._DelegateGetState? defaultStateDelegate = null)
    : _AKVBasicActionStateMachine(control, defaultStateDelegate)
{
    public override bool canMove() => true;

    /// <summary>
    /// An interruption offered here replaces a present one, whereas interrupt() still merges the
    /// causes, since it looks at the state before it asks.
    /// </summary>
    protected override _AKVBaseCharacterActionState? _tryChgToState(_AKVBaseCharacterActionState newState) =>
        getCurState().getState() == KVCharacterActionStateType.DEAD ? getCurState().changeToState(newState) : newState;
}
