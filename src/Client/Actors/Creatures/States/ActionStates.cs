/*
 * Gives the action states a shared life cycle and the rules by which one lets another follow.
 * Entering starts the listed actions through the creature's action controller and then checks the
 * walk; leaving removes those still running. In between, onActionEnd takes finished actions off
 * the list, and an ACTION state asks for the default once it is empty. checkState and
 * changeToState here only name a successor; the machine makes the change.
 */
using static Client.Actors.KVCharacterActionStateType;

namespace Client.Actors;

using Actions = IEnumerable<KVSOCreatureActionInfo?>;

public enum KVCharacterActionStateType { NONE, IDLE, LOCK, ACTION, INTERRUPT, DEAD }

/// <summary>
/// Root of action and move states alike. canBlend starts as false, so a state that guards itself
/// with it holds until setCanBlend is called.
/// </summary>
public abstract class _AKVBaseCharacterState(_AKVBasicCreatureControl control)
{
    /// <summary>Another state may take over before this one is done.</summary>
    public bool canBlend { get; private set; }

    public _AKVBasicCreatureControl getCreatureControl() => control;
    public void setCanBlend(bool value) => canBlend = value;

    public abstract void onEnterState();
}

/// <summary>What a creature does as a whole. Its actions run for as long as it lasts.</summary>
public abstract class _AKVBaseCharacterActionState(_AKVBasicCreatureControl control, float actionSpeed, Actions relateActionList)
    : _AKVBaseCharacterState(control), _IKVCreatureActionResponse
{
    static int s_serialize;

    readonly KVSOCreatureActionInfo?[] _infos = [.. relateActionList];
    readonly List<KVBaseCreatureActionObj> _actions = [];

    /// <summary>
    /// Counted over all creatures and taken at construction, so a refused state uses up a number
    /// too: after 1, if 2 is refused, the next one made is 3.
    /// </summary>
    public int serialize { get; } = Interlocked.Increment(ref s_serialize);
    public double stateStartTime { get; private set; }
    public float actionSpeed { get; private set; } = actionSpeed;

    protected bool HasActions => _actions.Count > 0;
    protected _AKVBaseCharacterActionState? DefaultState => getCreatureControl().getActionStateMachine()?.getDefaultState();

    public abstract KVCharacterActionStateType getState();
    public abstract bool canMove();

    /// <summary>Once a frame: the state that follows it by itself, if any.</summary>
    public virtual _AKVBaseCharacterActionState? checkState() => null;

    /// <summary>The state that the machine is to have after this request; null refuses it.</summary>
    public virtual _AKVBaseCharacterActionState? changeToState(_AKVBaseCharacterActionState newState) => newState;

    public override void onEnterState()
    {
        stateStartTime = Time.Now;
        Array.ForEach(_infos, Run);
        // One that forbids moving ends a walk at once.
        getCreatureControl().getMoveStateMachine()?.checkCurState();
        _onEnterState();
    }

    public virtual void onLeaveState(_AKVBaseCharacterActionState newState)
    {
        clearAction();
        // The machine still has this state as current here, so the hook can start actions again.
        // The clearing above is over by then, and a hook that does so must clear them itself.
        _onLeaveState(newState);
    }

    public virtual void onActionEnd(KVBaseCreatureActionObj actionObj) => _actions.Remove(actionObj);

    public void setActionSpeed(float actionSpeed)
    {
        this.actionSpeed = actionSpeed;
        _actions.ForEach(action => action.setActionTimeScale(actionSpeed));
    }

    /// <summary>
    /// Null keeps the running actions, as when no cause of an interruption has one to show.
    /// </summary>
    public void swapAction(KVSOCreatureActionInfo? newAction)
    {
        if (newAction == null)
            return;
        clearAction();
        Run(newAction);
    }

    public void clearAction()
    {
        // Goes through a copy, because onActionEnd changes _actions if an action reports its end
        // while it is being removed.
        _actions.ToList().ForEach(getCreatureControl().getActionControler().removeAction);
        _actions.Clear();
    }

    protected virtual void _onEnterState() { }
    protected virtual void _onLeaveState(_AKVBaseCharacterActionState newState) { }

    void Run(KVSOCreatureActionInfo? info)
    {
        if (getCreatureControl().getActionControler().addAction(this, info, actionSpeed) is not { } action)
            return;
        // Listed before it registers, so that an end reported at once still finds it to remove.
        _actions.Add(action);
        action.regResponseObj(this);
    }
}

public sealed class KVNoneActionState(_AKVBasicCreatureControl control) : _AKVBaseCharacterActionState(control, 1, [])
{
    public override KVCharacterActionStateType getState() => NONE;
    public override bool canMove() => false;
}

public sealed class KVIdleActionState(_AKVBasicCreatureControl control, float actionSpeed = 1, params Actions relateActionList)
    : _AKVBaseCharacterActionState(control, actionSpeed, relateActionList)
{
    public override KVCharacterActionStateType getState() => IDLE;
    public override bool canMove() => true;
}

/// <summary>It stands and faces a target.</summary>
public sealed class KVLockActionState(
    _AKVBasicCreatureControl control, float actionSpeed = 1, Actions? relateActionList = null, int targetID = 0)
    : _AKVBaseCharacterActionState(control, actionSpeed, relateActionList ?? [])
{
    public int getLockTargetID() => targetID;

    public override KVCharacterActionStateType getState() => LOCK;
    public override bool canMove() => false;
    /// <summary>
    /// A second lock is refused, so the target stays for as long as the state does: with 7 held, a
    /// request to lock on 9 changes nothing.
    /// </summary>
    public override _AKVBaseCharacterActionState? changeToState(_AKVBaseCharacterActionState newState) =>
        newState.getState() == LOCK ? null : newState;
}

/// <summary>Base of what a game lets its creatures do. It ends with the last of its actions.</summary>
public abstract class _AKVBaseActionState(_AKVBasicCreatureControl control, float actionSpeed = 1, params Actions relateActionList)
    : _AKVBaseCharacterActionState(control, actionSpeed, relateActionList)
{
    public override KVCharacterActionStateType getState() => ACTION;
    /// <summary>
    /// If the list was empty, or the controller gave no action for its entries, the state ends at
    /// its first check.
    /// </summary>
    public override _AKVBaseCharacterActionState? checkState() => HasActions ? null : DefaultState;

    /// <summary>
    /// Until it can blend, it refuses idle, lock and other ACTION states alike; from then on the
    /// newest request wins.
    /// </summary>
    public override _AKVBaseCharacterActionState? changeToState(_AKVBaseCharacterActionState newState) =>
        canBlend || newState.getState() is INTERRUPT or DEAD ? newState : null;
}

public sealed class KVDeadActionState(_AKVBasicCreatureControl control, float actionSpeed = 1, params Actions relateActionList)
    : _AKVBaseCharacterActionState(control, actionSpeed, relateActionList)
{
    public override KVCharacterActionStateType getState() => DEAD;
    public override bool canMove() => false;
    /// <summary>
    /// Another death replaces this one and plays its own action. Whatever else is to follow has to
    /// come by resetState.
    /// </summary>
    public override _AKVBaseCharacterActionState? changeToState(_AKVBaseCharacterActionState newState) =>
        newState.getState() == DEAD ? newState : null;
}
