namespace Client.Actors;

/// <summary>Holds how a creature moves. While a state is entered, the one before is still current.</summary>
public sealed class KVCharacterMoveStateMachine(_AKVBasicCreatureControl control)
{
    _AKVBaseCharacterMoveState _state = new KVIdleCharacterMoveState(control);
    _ATKVObjResObj<KVSOMoveAnimationModeObj>? _handle;
    KVSOMoveAnimationModeObj? _mode;

    public _AKVBasicCreatureControl creatureControl => control;

    /// <summary>All but standing counts. Set, it asks for a walk or for a halt.</summary>
    public bool IsMoving
    {
        get => _state.getState() != KVCharacterMoveStateType.IDLE;
        set
        {
            if (value != IsMoving)
                tryChgToState(value ? new KVMoveCharacterMoveState(control) : new KVIdleCharacterMoveState(control));
        }
    }

    public _AKVBaseCharacterMoveState getCurState() => _state;
    public KVSOMoveAnimationModeObj? getMoveAnimationModeObj() => _mode;

    public void init() => tryChgToState(new KVIdleCharacterMoveState(control));

    public void onUpdate()
    {
        checkCurState();
        _state.onUpdate();
    }

    public void checkCurState() => Set(_state.checkState());
    public bool tryChgToState(_AKVBaseCharacterMoveState newState) => Set(_state.changeToState(newState));

    /// <summary>Null if it is refused.</summary>
    public KVMovementCharacterMoveState? enterMovementState(ActionMovementInfo movementInfo) =>
        new KVMovementCharacterMoveState(control, movementInfo) is var state && tryChgToState(state) ? state : null;

    /// <summary>Changes the state without asking the present one.</summary>
    public void resetState(_AKVBaseCharacterMoveState? state = null) => Set(state ?? new KVIdleCharacterMoveState(control));

    public void setMoveAnimationMode(_ATKVObjResObj<KVSOMoveAnimationModeObj>? modeResObj, _AKVResObjContainer? resContainer) =>
        Use(modeResObj?.createObj(resContainer), modeResObj);

    public void setMoveAnimationMode(KVSOMoveAnimationModeObj? modeObj) => Use(modeObj, null);

    void Use(KVSOMoveAnimationModeObj? mode, _ATKVObjResObj<KVSOMoveAnimationModeObj>? handle)
    {
        if (mode == null)
        {
            Log.Error("Set a nll Move Animation Mode Object!");
            return;
        }
        var lastHandle = _handle;
        var lastMode = _mode;
        _handle = handle;
        _mode = mode;
        // Creatures share their modes, so one that is replaced only loses a user.
        mode.Retain();
        _state.onMoveModeChg();
        lastMode?.Release();
        if (lastHandle != handle)
            lastHandle?.discard();
    }

    bool Set(_AKVBaseCharacterMoveState? state)
    {
        if (state != null && state != _state)
        {
            _state.onLeaveState(state);
            state.onEnterState();
            _state = state;
        }
        return state != null;
    }
}
