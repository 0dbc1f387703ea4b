/*
 * Builds an army's actors, readies them for battle and tears them down again. The constructor
 * starts initArmy, which creates the actors at once or a few per frame; each goes through Enlist
 * when it has loaded, and once all are done the waiting listeners are called. Enlist joins the
 * actors' attacks, hits and deaths to the handlers that keep the soldier count and play the
 * deaths. Everything timed runs in _life, which dispose ends before it removes the actors.
 */
using System.Numerics;

namespace Client.Features.Chapters;

/// <summary>Some dozen actors who stand for an army of any size; the life of each is its share of the soldiers.</summary>
public sealed partial class BattleArmy
{
    /// <summary>
    /// Each actor's life when an army loads step by step, whatever its size, and the soldier count
    /// given to an escort.
    /// </summary>
    const int StepwiseHitPoints = 100, EscortNum = 999;

    static readonly AgentSettings s_selfAgents = new(4, 5, 1, 1, 1.3f, 3), s_enemyAgents = new(1, 5, 1, 1, 0.3f, 3);

    /// <summary>Where actors wait until the battle places them.</summary>
    static readonly Vector3 s_parking = new(1000, -1000, 0);

    readonly Scope _life = new(Scope.GameTime);
    readonly List<QXActor> _attackActors = [];
    readonly BattleArmyConfig _config;

    /// <summary>Null for those who only watch.</summary>
    readonly Simulator? _crowd;
    readonly bool _isSelf;
    Action<BattleArmy>? _onAllInited;

    /// <summary>An escort, which neither moves nor fights.</summary>
    /// <param name="isAsync">One actor a frame.</param>
    public BattleArmy(BattleArmyData? data, BattleArmyConfig armyConfig, bool isAsync)
        : this(data, armyConfig, null, EscortNum, 0, isAsync ? 1 : 0) { }

    /// <param name="totalTime">Seconds in which its losses may come.</param>
    /// <param name="isAsync">Four actors a frame.</param>
    public BattleArmy(BattleArmyData? data, BattleArmyConfig armyConfig, Simulator crowd, long armyNum, float totalTime, bool isAsync)
        : this(data, armyConfig, crowd, armyNum, totalTime, isAsync ? 4 : 0) { }

    BattleArmy(BattleArmyData? data, BattleArmyConfig config, Simulator? crowd, long armyNum, float totalTime, int perFrame)
    {
        _config = config;
        _crowd = crowd;
        // Missing data counts as an enemy army. It gets a root but no actors, and as initArmy
        // isn't run, IsAllInited stays false and listeners go on waiting.
        _isSelf = data?.selfArmy == true;
        _totalTime = totalTime;
        OriginArmyNum = NowArmyNum = armyNum;
        _falls.EnsureCapacity(data?.actors.Count ?? 0);
        _life.EveryFrame(StepFalls);
        var enemyRoot = crowd == null ? "EnemyBossArmyRoot" : "EnemyArmyRoot";
        ArmyRoot = new SceneObject(_isSelf ? "SelfArmyRoot" : enemyRoot);
        if (data != null)
            _life.Run(() => initArmy(data, perFrame));
        else if (perFrame > 0)
            Debug.LogError("[Battle]BattleArmyData 为空");
    }

    public event Action<BattleArmy>? OnArmyAllDead;

    /// <summary>The dead stay among them.</summary>
    public List<QXActor> Actors { get; } = [];
    public SceneObject ArmyRoot { get; }
    public bool IsAllInited { get; private set; }

    public void regArmyAllInited(Action<BattleArmy>? listener)
    {
        if (IsAllInited)
            listener?.Invoke(this);
        else
            _onAllInited += listener;
    }

    public int GetAliveActorCount() => Actors.Count(static actor => actor.IsAlive);

    /// <summary>The living who have no target. The list is the army's, and holds until the next call.</summary>
    public List<QXActor> getAndCaculteCanAttackActors()
    {
        _attackActors.Clear();
        foreach (var actor in Actors)
            if (actor is { IsAlive: true, AttackTarget: null })
                _attackActors.Add(actor);
        return _attackActors;
    }

    /// <summary>Sends all to their places around the army's centre, a little ahead; who strikes ends the blow first.</summary>
    public void moveActorToInitOffset(float t)
    {
        // With the fade, an attacker at 0.92 of its animation already counts as finished; without
        // it, not before 1.
        var endOfBlow = QualityMgr.instance.isSupportGpuSkinFade ? 0.9f : 1;
        foreach (var actor in Actors)
            if (actor.IsAlive)
                actor.DoMoveToPosition(
                    actor.getPositionWithOffsetToCenterByT(t) + Vector3.UnitZ * 5,
                    !actor.IsAttacking || actor.getNowNormalizedTime() >= endOfBlow);
    }

    public void dispose()
    {
        if (_life.IsEnded)
            return;
        if (!IsAllInited)
            BattleLog.Trace($"在预加载Army过程中，Army状态改变了，停止预加载");
        // Ended first, so that falls, delayed sounds and loading don't go on with actors that are
        // about to be disposed.
        _life.End();
        Actors.ForEach(Dismiss);
        Actors.Clear();
        _attackActors.Clear();
        if (ArmyRoot.Transform.Children.Any())
            Debug.LogError("[Battle]删除ArmyRoot的时候，还有子物体");
        if (_onAllInited != null)
            BattleLog.Trace($"清除_m_onArmyAllInited时，还有监听没有被调用过");
        _onAllInited = null;
        OnNowArmyNumChanged = null;
        OnArmyAllDead = null;
        ArmyRoot.Destroy();
    }

    static void Dismiss(QXActor actor)
    {
        // A fallen enemy may already have been dismissed by StepFalls and is still in Actors when
        // dispose goes through them.
        if (!actor.hasDiscard)
            actor.Dispose();
    }

    /// <param name="perFrame">0 for all at once.</param>
    async Task initArmy(BattleArmyData data, int perFrame)
    {
        if (perFrame > 0)
            BattleLog.Trace($"开始异步加载军队");
        // All at once, 1000 soldiers among 30 actors give 33 each, and the 10 left over belong to
        // nobody until updateActorsBlood hands them out. With 5 soldiers the division gives 0, so
        // each actor gets 1 and starts alive.
        var share = perFrame > 0 ? StepwiseHitPoints : Math.Max(OriginArmyNum / Math.Max(1, data.actors.Count), 1);
        foreach (var id in data.actors)
        {
            // With 4 a frame it waits before the first actor, the fifth, the ninth and so on.
            if (perFrame > 0 && Actors.Count % perFrame == 0)
                await _life.NextFrame();
            var actor = BattleUtils.createActor(id, share);
            Actors.Add(actor);
            actor.regLoadDoneDelegate(() => Enlist(actor, data.standardMoveSpeed));
        }
        // A discarded actor counts as done, since waiting for it to load could hold up the whole
        // army.
        await _life.Until(() => Actors.TrueForAll(static actor => actor.isLoaded || actor.hasDiscard));
        if (perFrame > 0)
            BattleLog.Trace($"军队 异步加载完毕");
        // The flag is set and the field emptied before the call, so a listener that registers
        // another from inside it has that one called at once.
        var listeners = _onAllInited;
        IsAllInited = true;
        _onAllInited = null;
        listeners?.Invoke(this);
    }

    void Enlist(QXActor actor, float standardMoveSpeed)
    {
        // Loading can finish after dispose, when ArmyRoot is already destroyed and the actor must
        // not be attached to it.
        if (_life.IsEnded)
            return;
        if (actor.hasDiscard)
        {
            Debug.LogError("[Battle]BattleUtils.createActor出来的actor，但是已经hasDiscard了？");
            return;
        }
        actor.setActorPos(s_parking);
        actor.setStandardMoveSpeed(standardMoveSpeed);
        actor.setMoveAnimSpeedMul(BattleUtils.Between(0.75f, 1));
        actor.setAttackAnimSpeedMul(BattleUtils.Between(1, 1.3f));
        actor.setActorViewParent(ArmyRoot.Transform);
        actor.setVirtualDirection(_isSelf ? Vector3.UnitZ : -Vector3.UnitZ);
        actor.actorView?.setRelation(_isSelf);
        // An escort stops here: without a crowd it gets no move dealer, and its blows and deaths
        // don't reach the soldier count or the death effects.
        if (_crowd == null)
            return;
        actor.setMoveDealer(new QxActorMoveDealer_RVO(_crowd, _isSelf ? s_selfAgents : s_enemyAgents));
        actor.OnAttack += ActorOnAttack;
        actor.OnHit += ActorOnHit;
        actor.OnDead += _isSelf ? SelfActorOnDead : EnemyActorOnDead;
    }
}
