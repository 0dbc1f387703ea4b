/*
 * Gives the move states their common handling of animation and body, and defines standing, walking
 * and being carried to a place. Each frame the machine asks checkState for a successor, then lets
 * the current state move the body in onUpdate. Entering or a change of mode starts a state's
 * animation session, and leaving drops it. Walking shifts the character controller, while a
 * movement writes the position itself.
 */
using System.Numerics;
using static Client.Actors.KVCharacterMoveStateType;

namespace Client.Actors;

public enum KVCharacterMoveStateType { NONE, IDLE, MOVE, JUMP, MOVEMENT }

/// <summary>Moves a creature's body and plays what the machine's mode has for it.</summary>
public abstract class _AKVBaseCharacterMoveState(_AKVBasicCreatureControl control) : _AKVBaseCharacterState(control)
{
    KVCreatureMoveStateAnimationSession? _session;

    protected _AKVBasicCreatureControl Creature => getCreatureControl();
    protected KVSOMoveAnimationModeObj? Mode => getParent().getMoveAnimationModeObj();
    protected float Height => Creature.getFlowHeight(KVGlobalControl.instance.mapItemLayerMask);
    protected virtual KVSOBaseAnimationInfo? Animation => Mode?.getAnimationInfo(getState());

    /// <summary>
    /// Needs the creature to have stored its machine. The machine makes its first state before
    /// that, so no constructor or field initialiser of a state may call this.
    /// </summary>
    public KVCharacterMoveStateMachine getParent() => Creature.getMoveStateMachine()!;

    public abstract KVCharacterMoveStateType getState();

    /// <summary>Once a frame: the state that follows it by itself, if any.</summary>
    public virtual _AKVBaseCharacterMoveState? checkState() => null;

    /// <summary>Null refuses the request. A leap or a movement gives way to a movement, and to anything once it can blend.</summary>
    public virtual _AKVBaseCharacterMoveState? changeToState(_AKVBaseCharacterMoveState newState) =>
        getState() is not (JUMP or MOVEMENT) || canBlend || newState.getState() == MOVEMENT ? newState : null;

    public virtual void onUpdate() { }

    public override void onEnterState()
    {
        Play(Animation);
        _onEnterState();
    }

    /// <summary>
    /// Is also called on the machine's first state, which init() replaces without its ever having
    /// been entered, so there may be no session yet.
    /// </summary>
    public virtual void onLeaveState(_AKVBaseCharacterMoveState newState)
    {
        Play(null);
        _onLeaveState();
    }

    /// <summary>
    /// The machine calls this with the new mode stored and the old not yet released, so the old
    /// session is removed while its mode is still held.
    /// </summary>
    public void onMoveModeChg()
    {
        Play(Animation);
        _onMoveModeChg();
    }

    public void refreshAnimationSession() => _session?.refreshAnimationList();

    protected virtual void _onEnterState() { }
    protected virtual void _onLeaveState() { }
    protected virtual void _onMoveModeChg() { }

    protected void Play(KVSOBaseAnimationInfo? animation)
    {
        Creature.getAnimationControler().removeAnimation(_session);
        _session = Creature.getAnimationControler().addMoveStateAnimation(this, animation, 1);
    }

    protected void Shift(Vector3 way) => Creature.getCharacterController()!.Move(way);

    /// <summary>
    /// Keeps only the turn about the vertical: Euler angles of (10, 90, 5) become (0, 90, 0).
    /// </summary>
    protected void StandUpright() =>
        Creature.Transform.Rotation = Angles.FromEuler(Vector3.UnitY * Angles.ToEuler(Creature.Transform.Rotation).Y);
}

public sealed class KVNoneCharacterMoveState(_AKVBasicCreatureControl control) : _AKVBaseCharacterMoveState(control)
{
    public override KVCharacterMoveStateType getState() => NONE;
}

public sealed class KVIdleCharacterMoveState(_AKVBasicCreatureControl control) : _AKVBaseCharacterMoveState(control)
{
    public override KVCharacterMoveStateType getState() => IDLE;
}

/// <summary>Walks, and keeps to slopes and steps. What happens at an edge is for the event dealer to say.</summary>
public sealed class KVMoveCharacterMoveState(_AKVBasicCreatureControl control) : _AKVBaseCharacterMoveState(control)
{
    public override KVCharacterMoveStateType getState() => MOVE;

    /// <summary>
    /// Asked before each step, and when an action state is entered. A walk requested while the
    /// action forbids it does begin, but this ends it before its first step. Having no action
    /// machine counts as permission.
    /// </summary>
    public override _AKVBaseCharacterMoveState? checkState() =>
        Creature.getActionStateMachine()?.canMove() == false ? new KVIdleCharacterMoveState(Creature) : null;

    public override void onUpdate()
    {
        Shift(Creature.moveForward * Creature.moveSpeed * (float)Time.Delta);
        var height = Height;
        if (height > KVSOGlobalSetting.Instance.judgeDropHeight)
        {
            Creature.getEventDealer()?.onDrop();
            // The dealer may have begun a fall by now, and pulling the body to the ground would
            // undo it.
            return;
        }
        if (height > 0)
            Shift(-Vector3.UnitY * height);
        StandUpright();
    }

    protected override void _onEnterState() => Creature.getEventDealer()?.onStartMove();
    protected override void _onLeaveState() => Creature.getEventDealer()?.onStopMove();
}

/// <summary>Goes straight to a place, through whatever is in the way. It ends a frame short of it.</summary>
public sealed class KVMovementCharacterMoveState(_AKVBasicCreatureControl control, ActionMovementInfo movementInfo)
    : _AKVBaseCharacterMoveState(control)
{
    readonly List<_IActionMovementListener?> _listeners = [];
    /// <summary>
    /// Place and time are taken at construction, so the state has to be entered right away, as
    /// enterMovementState does.
    /// </summary>
    readonly Vector3 _start = control.Transform.Position;
    readonly double _startTime = Time.Now;
    bool _hasLeft;

    /// <summary>
    /// True also after another state has cut the movement short, since any leaving sets it.
    /// </summary>
    public bool isMovementDone() => _hasLeft;
    public void regMovementListener(_IActionMovementListener? listener) => _listeners.Add(listener);

    public void dealMovementDone(KVBaseCreatureActionObj actionObj)
    {
        _listeners.ForEach(listener => listener?.onMovementDone(actionObj));
        _listeners.Clear();
    }

    public override KVCharacterMoveStateType getState() => MOVEMENT;
    public override _AKVBaseCharacterMoveState? checkState() =>
        Time.Now >= _startTime + movementInfo.processTime ? new KVIdleCharacterMoveState(Creature) : null;
    /// <summary>
    /// The machine calls checkState first, so the share stays below 1 and a processTime of 0 never
    /// reaches the division. At 0.25 s of 0.5, the body is halfway.
    /// </summary>
    public override void onUpdate() =>
        Creature.Transform.Position = Vector3.Lerp(
            _start, movementInfo.position, (float)(Time.Now - _startTime) / movementInfo.processTime);

    protected override void _onLeaveState()
    {
        // Looks for ground from 1 higher up, so that ground slightly above the body still lies
        // below the place given.
        Creature.resetPosition(Creature.Transform.Position + Vector3.UnitY);
        // Set before the dealer is told, so that a handler asking isMovementDone() gets true.
        _hasLeft = true;
        Creature.getEventDealer()?.onMovementDone(movementInfo);
    }
}
