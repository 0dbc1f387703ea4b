/*
 * Carries a creature through a jump or a fall in phases: READY winds up while it already moves
 * ahead, JUMPING follows a curve over time, and LANDED waits before it gives way to idle. The move
 * machine calls checkState, which switches the phase, and then onUpdate, which shifts the body
 * accordingly. A jump passes all three; a drop begins in JUMPING. Both tell the event dealer of
 * their start and end.
 */
using System.Numerics;
using static Client.Actors.KVCharacterJumpStateType;

namespace Client.Actors;

public enum KVCharacterJumpStateType { READY, JUMPING, LANDED }

/// <summary>Through the air, in the direction and at the speed with which it began, and then a moment on the ground.</summary>
public abstract class FlightState(_AKVBasicCreatureControl control, KVCharacterJumpStateType phase, Vector3 direction, float speed)
    : _AKVBaseCharacterMoveState(control)
{
    const float Gravity = 9.8f, UsualJumpSpeed = 5;

    /// <summary>
    /// These first values, with a speed of 0, serve the drop, which never passes READY; a jump sets
    /// both anew at take-off.
    /// </summary>
    float _startHeight = control.Transform.Position.Y, _startSpeed;
    double _takeOff, _finish;

    public KVCharacterJumpStateType Phase { get; private set; } = phase;

    protected Vector3 Direction => direction;

    protected override KVSOBaseAnimationInfo? Animation => Phase switch
    {
        READY => Info?.readyAnimation,
        JUMPING => Info?.jumpingLoopAnimation,
        _ => Info?.landAnimation,
    };

    KVJumpAnimationInfo? Info => Mode?.jumpAnimationInfo;
    float Flown => (float)Math.Max(0, Time.Now - _takeOff);

    public override KVCharacterMoveStateType getState() => KVCharacterMoveStateType.JUMP;

    public override _AKVBaseCharacterMoveState? checkState()
    {
        switch (Phase)
        {
            case READY when Time.Now >= _takeOff:
                Phase = JUMPING;
                _startHeight = Creature.Transform.Position.Y;
                // With the usual 5, the top comes after 5 / 9.8 = 0.51 s, about 1.28 above the
                // start.
                _startSpeed = Info?.initJumpYSpeed ?? UsualJumpSpeed;
                Play(Animation);
                break;
            // On its way up it is near the ground too.
            case JUMPING when _startSpeed <= Gravity * Flown && Height is var height && height < KVSOGlobalSetting.Instance.stopDropHeight:
                // The probe starts slightly above the feet, so the height can come out below 0;
                // without the bound the body would be lifted.
                Shift(-Vector3.UnitY * MathF.Max(0, height));
                Phase = LANDED;
                _finish = Time.Now + (Info?.landedProcessTime ?? 0);
                Play(Animation);
                break;
            case LANDED when Time.Now >= _finish:
                return new KVIdleCharacterMoveState(Creature);
        }
        return null;
    }

    public override void onUpdate()
    {
        if (Phase != LANDED)
            Shift(direction * speed * (float)Time.Delta);
        // Shifts by the gap between the present height and the curve's, so uneven frames add up no
        // error. From 2 with speed 5, the goal after 0.5 s is 2 + (5 - 2.45) * 0.5 = 3.275.
        if (Phase == JUMPING)
            Shift(Vector3.UnitY * (_startHeight + (_startSpeed - Gravity / 2 * Flown) * Flown - Creature.Transform.Position.Y));
        StandUpright();
    }

    protected override void _onEnterState() => _takeOff = Time.Now + (Info?.jumpUpTime ?? 0);
}

public sealed class KVJumpCharacterMoveState(_AKVBasicCreatureControl control)
    : FlightState(control, READY, control.moveForward, control.moveSpeed)
{
    protected override void _onEnterState()
    {
        base._onEnterState();
        Creature.getEventDealer()?.onEnterJump(Direction);
    }

    protected override void _onLeaveState() => Creature.getEventDealer()?.onJumpDone();
}

/// <summary>Falls, at half the speed that it had. Meanwhile it climbs no slope.</summary>
public sealed class KVDropCharacterMoveState(_AKVBasicCreatureControl control, Vector3 direction, float moveSpeed)
    : FlightState(control, JUMPING, direction, moveSpeed / 2)
{
    float _slopeLimit;

    public KVDropCharacterMoveState(_AKVBasicCreatureControl control) : this(control, control.moveForward, control.moveSpeed) { }

    protected override void _onEnterState()
    {
        base._onEnterState();
        var mover = Creature.getCharacterController()!;
        // Kept for _onLeaveState. The machine leaves the old state before it enters the next, so a
        // drop that follows a drop reads the restored limit here and not 0.
        _slopeLimit = mover.SlopeLimit;
        mover.SlopeLimit = 0;
        Creature.getEventDealer()?.onEnterDrop(Direction);
    }

    protected override void _onLeaveState()
    {
        Creature.getCharacterController()!.SlopeLimit = _slopeLimit;
        Creature.getEventDealer()?.onDropDone();
    }
}
