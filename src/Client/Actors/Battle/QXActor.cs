using System.Numerics;

namespace Client.Actors;

/// <summary>
/// A soldier, hero or boss of a battle. It does nothing by itself: each frame the battle updates all actors, advances
/// the crowd, and then gives all their late update. Its load brings its view; orders are obeyed before that too, and
/// never by the dead.
/// </summary>
public sealed partial class QXActor : _AKVBasicLoadObj
{
    public enum EActorFSMState { Idle, Move, Attack, Dying, Win, Prepare }

    /// <summary>Where the battle wants a boss to go.</summary>
    public Vector3 bossTargetPos;

    readonly EModelType _modelType;
    readonly GActorIndex? _modelIndex;
    readonly StateMachine<EActorFSMState> _fsm;
    readonly float _attackInterval;
    bool _canMoveAfterDying;

    public QXActor(
        long id, EModelType modelType, GActorIndex? modelIndex, long hp, float attackRange, float attackInterval, float attackTriggerTime)
    {
        this.id = id;
        _modelType = modelType;
        _modelIndex = modelIndex;
        HP = hp;
        AttackRange = attackRange;
        _attackInterval = attackInterval;
        AttackTriggerTime = attackTriggerTime;
        _fsm = MakeMachine();
        load(null);
    }

    public event Action<QXActor>? OnDispose, OnDead, OnHit;

    /// <summary>In every frame in which it reaches its target. What that costs the target is for the battle to say.</summary>
    public event Action<QXActor>? OnAttack;

    public long id { get; set; }
    public long HP { get; private set; }
    public bool hasDiscard { get; private set; }

    /// <summary>Free for the battle.</summary>
    public bool commonTag { get; set; }

    public QXActor? AttackTarget { get; set; }
    public float AttackRange { get; set; }
    public float AttackTriggerTime { get; set; }
    public float sqrAttackRange => AttackRange * AttackRange;

    public EActorFSMState state => _fsm.State;
    public bool IsAlive => HP >= 1 || _canMoveAfterDying;
    public bool IsMoving => state == EActorFSMState.Move;
    public bool IsAttacking => state == EActorFSMState.Attack;

    public void update(float dt)
    {
        if (IsAlive)
            _fsm.Update(dt);
    }

    public void lateUpdate(float dt)
    {
        if (!IsAlive)
            return;
        _fsm.LateUpdate(dt);
        FollowUp(dt);
    }

    public void setHP(long hp, bool force = false)
    {
        if (!IsAlive && !force)
            return;
        HP = Math.Max(0, hp);
        if (HP == 0)
            _fsm.Change(EActorFSMState.Dying);
    }

    /// <summary>Sets its life and nothing else. From now on it counts as alive, whatever it has left.</summary>
    public void setHPNoAnimation(long hp, bool force = false)
    {
        if (IsAlive || force)
        {
            HP = hp;
            _canMoveAfterDying = true;
        }
    }

    public void DoTakeDamage(long damage, bool needHit)
    {
        if (!IsAlive)
            return;
        setHP(HP - damage);
        if (needHit)
            OnHit?.Invoke(this);
    }

    public void DoDying() => DoTakeDamage(HP, needHit: true);
    public void DoWin() => Obey(EActorFSMState.Win);
    public void DoPrepare() => Obey(EActorFSMState.Prepare);

    public void DoIdle()
    {
        if (IsAlive)
            AttackTarget = null;
        Obey(EActorFSMState.Idle);
    }

    /// <param name="once">It rests after one blow.</param>
    /// <param name="needMove">It goes on towards its destination meanwhile.</param>
    public void DoAttack(QXActor? attackTarget, bool once, bool needMove)
    {
        if (IsAlive)
        {
            AttackTarget = attackTarget;
            _attacksOnce = once;
            _attacksOnTheMove = needMove;
        }
        Obey(EActorFSMState.Attack);
    }

    public void DoMoveToPosition(Vector3 pos, bool changeState = true)
    {
        setDestPos(pos);
        if (changeState)
            Obey(EActorFSMState.Move);
    }

    /// <summary>Charges, or flees, and keeps that gait when it is there.</summary>
    public void DoBossMoveToPosition(Vector3 pos, bool isFailed)
    {
        setDestPos(pos);
        if (!IsAlive || Vector3.DistanceSquared(this.pos, pos) < ThereSquared)
            return;
        _fsm.Change(EActorFSMState.Move, s_keepsAnimation);
        playAnimation(isFailed ? EActorState.FAIL : EActorState.BOSS_MOVE, Vector3.Zero);
    }

    public void Dispose()
    {
        HP = 0;
        OnDispose?.Invoke(this);
        disposeMoveDealer();
        discard();
        actorView = null;
        _canMoveAfterDying = false;
        hasDiscard = true;
        OnDispose = OnDead = OnHit = OnAttack = null;
    }

    void Obey(EActorFSMState order)
    {
        if (IsAlive)
            _fsm.Change(order);
    }
}
