/*
 * Defines what the actor does in each state of its machine. The actor's update runs UpdateMove or
 * UpdateAttack, which hand the mover a destination; its lateUpdate then runs the late half, which
 * fetches the resulting place and decides whether to go idle. The two halves must keep that order,
 * since a crowd may be advanced between them. Idle, Win and Prepare park the mover instead, and
 * Dying disposes of it.
 */
using System.Numerics;

namespace Client.Actors;

public sealed partial class QXActor
{
    /// <summary>
    /// The first is a squared distance, so an actor counts as arrived within about 0.03. HitRange
    /// is a plain distance.
    /// </summary>
    const float ThereSquared = 0.001f, HitRange = 4;

    /// <summary>The argument with which Idle and Move leave the animation as it is.</summary>
    static readonly object s_keepsAnimation = false;

    bool _attacksOnce, _attacksOnTheMove = true, _runsAnimated;

    /// <summary>Seconds of its animation since it began to attack.</summary>
    public float attackingTime { get; private set; }

    /// <summary>Whether the blow is done. An actor that isn't seen has no animation to wait for, only its interval.</summary>
    bool HasStruck => attackingTime > 0 && (actorView is { hasModel: true } ? getNowNormalizedTime() > 1 : attackingTime > _attackInterval);

    StateMachine<EActorFSMState> MakeMachine() => new StateMachine<EActorFSMState>(EActorFSMState.Idle)
        .Add(EActorFSMState.Idle, EnterIdle)
        .Add(EActorFSMState.Move, EnterMove, update: UpdateMove, lateUpdate: _ => LateUpdateMove())
        .Add(EActorFSMState.Attack, _ => attackingTime = 0, () => attackingTime = 0, UpdateAttack, _ => LateUpdateAttack())
        .Add(EActorFSMState.Dying, _ => EnterDying())
        .Add(EActorFSMState.Win, _ => Stand(EActorState.WIN, Vector3.UnitZ))
        .Add(EActorFSMState.Prepare, _ => Stand(EActorState.RUN_IDLE, getVirtualDirection()));

    void EnterIdle(ReadOnlySpan<object?> args)
    {
        if (args is not [false])
            playAnimation(EActorState.IDLE, getVirtualDirection(), force: true);
        Park();
    }

    void Stand(EActorState animation, Vector3 direction)
    {
        playAnimation(animation, direction);
        Park();
    }

    /// <summary>
    /// The mover gets the actor's own place as its target. Otherwise it would keep the last
    /// destination, and a crowd agent its last preferred velocity.
    /// </summary>
    void Park()
    {
        moveDealer?.initPos(pos);
        moveDealer?.setTargetPos(pos, FinalMoveSpeed, (float)Time.Delta);
    }

    void EnterMove(ReadOnlySpan<object?> args)
    {
        _runsAnimated = args is not [false];
        if (moveDealer == null)
        {
            // Set directly and not through setMoveDealer, so init is not called; for this mover
            // init is empty. It must learn pos here, or it would start from the origin.
            moveDealer = new QXActorMoveDealer_Default();
            moveDealer.initPos(pos);
        }
        if (_runsAnimated)
            playAnimation(EActorState.RUN, destPos - pos);
    }

    void UpdateMove(float dt)
    {
        if (moveDealer == null)
            return;
        if (_acceleration != 0)
        {
            // At speed 5 with target 2, acceleration 4 and dt 0.5, the step is 2: first 3, then
            // exactly 2, as the remaining gap of 1 is smaller than a step.
            var gap = _targetSpeed - MoveSpeed;
            UseSpeed(MathF.Abs(gap) <= _acceleration * dt ? _targetSpeed : MoveSpeed + MathF.Sign(gap) * _acceleration * dt);
        }
        actorView?.setDestVirtualDirection(destPos - pos);
        moveDealer.setTargetPos(destPos, FinalMoveSpeed, dt);
    }

    void LateUpdateMove()
    {
        if (moveDealer == null)
            return;
        var old = pos;
        setActorPos(moveDealer.getResultPos());
        // The second test catches overshooting: from 0 towards 1, landing on 1.2 gives 1.44 > 1,
        // so it stops although it is not within reach.
        if (Vector3.DistanceSquared(pos, destPos) < ThereSquared
            || Vector3.DistanceSquared(pos, old) > Vector3.DistanceSquared(destPos, old))
            _fsm.Change(EActorFSMState.Idle, _runsAnimated ? null : s_keepsAnimation);
    }

    void UpdateAttack(float dt)
    {
        attackingTime += dt * getAnimSpeed();
        if (_attacksOnTheMove)
        {
            moveDealer?.setTargetPos(destPos, FinalMoveSpeed, dt);
            if (moveDealer != null)
                actorView?.ChageAnimSpeed(EActorState.ATTACK, Pace * _attackAnimSpeedMul);
            actorView?.setDestVirtualDirection(destPos - pos);
        }
        else
            actorView?.ChageAnimSpeed(EActorState.ATTACK, 1);
        var facing = getVirtualDirection();
        playAnimation(EActorState.ATTACK, facing);
        if (actorView == null || AttackTarget is not { IsAlive: true } target)
            return;
        // Armies meet along z: one that has run past its target hits it too.
        var way = (target.pos - pos).SetY(0);
        // A target behind the actor along z is hit at any distance: facing +z with the target 6
        // back gives a negative product, though 6 exceeds HitRange.
        if (way.Length() < HitRange || facing.Z * way.Z < 0)
        {
            // Listeners come first. If one of them leaves the target no longer alive, DoTakeDamage
            // returns at once and OnHit is not raised.
            OnAttack?.Invoke(this);
            target.DoTakeDamage(0, needHit: true);
        }
    }

    void LateUpdateAttack()
    {
        if (_attacksOnTheMove && moveDealer != null)
            setActorPos(moveDealer.getResultPos());
        // Unlike DoIdle, this keeps AttackTarget.
        if (_attacksOnce && HasStruck)
            _fsm.Change(EActorFSMState.Idle);
    }

    void EnterDying()
    {
        // The mover goes first, so a crowd agent is already removed when OnDead listeners run.
        disposeMoveDealer();
        playAnimation(EActorState.DEATH, getVirtualDirection());
        OnDead?.Invoke(this);
    }
}
