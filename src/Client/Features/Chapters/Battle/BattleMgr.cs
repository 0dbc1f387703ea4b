/*
 * Holds one battle from loading to disposal as a state machine. beginBattle must come first: it
 * sets the scene, lays the ground and preloads, then Start enters ArmyInit or, at a boss's point,
 * BossSpawnSelf. From then on tick drives the current state and the actors, while delayed work
 * runs through Plan in _tasks. That scope is made within _life, and _decision within it, so ending
 * an outer one ends what is inside. pauseBattle stops for good, the two freeze methods halt and go
 * on, and dispose takes the battle apart.
 */
using System.Numerics;
using Client.Features.Quests;
using static Client.Features.Chapters.EBattleState;

namespace Client.Features.Chapters;

/// <summary>
/// The order counts: tick, enterBattle and _onArmyAllDead compare states as ranges, so a value put
/// in between or moved changes which states they cover.
/// </summary>
public enum EBattleState
{
    None, ArmyInit, ArmyTalk, ArmyMove, ArmyFightMove, ArmyFight, ArmyResult,
    BossMoveToBoss, BossSpawnSelf, BossInit, BossTalk, BossIdle, BossChangeHero, BossFight, BossResult,
}

/// <summary>
/// Stages what the server decides: the player's riders charge along z through one army after another, until heroes duel
/// the chapter's boss.
/// </summary>
public sealed partial class BattleMgr : IStagedBattle
{
    const long MarchMusic = 2001, BossMusic = 2004;

    /// <summary>Seconds after which a battle that isn't loaded is given up.</summary>
    const double MostLoadingTime = 60;

    static readonly Vector3 Army4Move_EnemyDistance = new(0, 0, 90);

    readonly StateMachine<EBattleState> _fsm;
    readonly _IBattleUIDealer _ui;
    readonly Vector3 _battleOffset;
    readonly Simulator _crowd = new();

    /// <summary>The battle's life, and within it all that is planned or playing, which a stop ends.</summary>
    readonly Scope _life = new(Scope.GameTime);
    Scope _tasks = new(), _decision = new();
    BattleSceneMono _scene = null!;
    BattleGroundMgr2? _ground;

    /// <summary>What came due while it was frozen.</summary>
    Action? _pauseAction;
    /// <summary>
    /// It is paused until Start has run, so tick can rely on the ground being there. pauseBattle
    /// sets _isStopped, and enterBattle then asks for a new battle instead of going on with this
    /// one.
    /// </summary>
    bool _isPause = true, _isStopped;

    public BattleMgr(ChapterPointInfo chapterPoint, Vector3 battleOffset, _IBattleUIDealer uiDealer)
    {
        Point = new(chapterPoint);
        _battleOffset = battleOffset;
        _ui = uiDealer;
        // Leaving BossIdle clears _isInIdle whatever comes next, so the right to choose or attack
        // ends with the state itself.
        _fsm = new StateMachine<EBattleState>(None)
            .Add(ArmyInit, _ => EnterArmyInit(), update: _ => UpdateArmyInit())
            .Add(ArmyMove, _ => EnterArmyMove(), update: UpdateArmyMove)
            .Add(ArmyFightMove, _ => EnterArmyFightMove(), update: UpdateArmyFightMove)
            .Add(ArmyFight, _ => EnterArmyFight(), update: UpdateArmyFight)
            .Add(ArmyResult, _ => EnterArmyResult(), update: UpdateArmyResult)
            .Add(BossMoveToBoss, _ => EnterBossMoveToBoss(), update: UpdateBossMoveToBoss)
            .Add(BossSpawnSelf, _ => EnterBossSpawnSelf())
            .Add(BossInit, _ => EnterBossInit(), update: _ => _updateCameraPos())
            .Add(BossIdle, _ => _isInIdle = true, () => _isInIdle = false, _ => _updateCameraPos())
            .Add(BossChangeHero, _ => EnterBossChangeHero(), update: _ => FollowFirstDuel())
            .Add(BossFight, _ => EnterBossFight(), update: _ => FollowFirstDuel())
            .Add(BossResult, _ => _ui.showBossBattleWin(Point.refObj, _result!, _dealWin));
    }

    /// <summary>The one that is seen.</summary>
    public static BattleMgr? Current => GTDSceneMain.instance.battleMgr as BattleMgr;

    public EBattleState State => _fsm.State;

    /// <summary>The battle's own copy; the player's is a point ahead as soon as the server has answered.</summary>
    public ChapterPointInfo Point { get; private set; }
    public BattleArmy? SelfArmy { get; private set; }
    public BattleArmy? EnemyArmy { get; private set; }

    static PlayerChapterComponent Campaign => PlayerChapterComponent.instance;
    static BattlePosMgr Anchors => BattlePosMgr.instance;

    IEnumerable<QXActor> AllActors
    {
        get
        {
            QXActor?[] all =
                [_selfHero, _enemyHero, .. SelfArmy?.Actors ?? [], .. EnemyArmy?.Actors ?? [], .. _bossArmy?.Actors ?? [], _selfChangeHero];
            return all.OfType<QXActor>();
        }
    }

    /// <summary>Ends when the battle has been entered, or given up.</summary>
    public async Task beginBattle()
    {
        if (BattleSceneMono.Current is not { battleConfig: not null, battleArmyConfig: not null } scene)
        {
            Abandon(BattleSceneMono.Current?.battleConfig == null ? "未配置BattleConfig" : "未配置BattleArmyConfig");
            return;
        }
        BattleLog.Trace($"beginBattle:,关卡{Point}");
        _scene = scene;
        _look = Point.refObj.Appearance;
        _tasks = _life.Inner();
        // The offset comes before LayGround, which takes its start position from the anchors.
        Anchors.applyOffset(_battleOffset);
        InputListener.instance.setInputObj(GameInputListener.instance);
        UseCamera();
        LayGround();
        // Disposing this scope on the way out also ends the 60-second watch, so a battle that has
        // loaded isn't abandoned by it.
        using var loading = _life.Inner();
        loading.Every(MostLoadingTime, () => Abandon("[Battle]the field has not loaded"));
        try
        {
            await loading.Of(_ground!.Loaded);
            BattleLog.Trace($"beginBattle Step 1 _m_groundMgr加载完毕 ");
            await new BattlePreload(Point.refObj, scene, _life)._preloadResources();
        }
        catch (OperationCanceledException)
        {
            // Loading was cancelled because its scope ended, so there is no battle left to start.
            return;
        }
        BattleLog.Trace($"beginBattle 资源加载完毕 进入战斗enterBattle");
        Start();
    }

    /// <summary>The player is back from another page. A battle that was stopped begins anew.</summary>
    public void enterBattle()
    {
        if (_isStopped)
            GQueueMainNodeBattle.Restart();
        if (_isStopped || State == None)
            return;
        UseCamera();
        SnapCamera();
        // These boss scenes are played again from Start unless _isAsking is set; then, as in
        // BossFight, the panel alone is rebuilt and the state is kept.
        if (State is BossInit or BossIdle or BossChangeHero && !_isAsking)
            Start();
        else if (State is >= BossInit and < BossResult)
            ShowBossPanel();
        else if (State == ArmyResult && SelfArmy!.FinalArmyNum <= 0 || SelfArmy is { Actors: [] })
            _ui.showBattleLose(null);
        else if (State <= BossMoveToBoss && SelfArmy is { IsAllInited: true })
            ShowArmyPanel();
    }

    public void tick()
    {
        if (_isPause)
            return;
        var dt = (float)Time.Delta;
        _updateSelfArmySpeed(dt);
        _ground!.setNowFocusPos(SelfCenter);
        _ground.setEnemyPos(EnemyCenter);
        _ground.update();
        // The state sets speeds and goals first, so the actors act on them in this same tick; the
        // crowd is advanced between their update and lateUpdate.
        _fsm.Update(dt);
        ForMovers(static (actor, dt) => actor.update(dt), dt);
        if (State is >= ArmyMove and <= BossMoveToBoss or BossIdle)
            _crowd.advance(dt);
        ForMovers(static (actor, dt) => actor.lateUpdate(dt), dt);
    }

    public void tickOnDrawGizmos() => SelfArmy?.Actors.ForEach(static actor => actor.onDrawGizmos());

    /// <summary>Stops it for good.</summary>
    public void pauseBattle()
    {
        BattleLog.Trace($"pauseBattle");
        _isPause = true;
        _isStopped = true;
        // Unlike the freeze, this ends the planned tasks, so there is nothing to resume.
        CancelTasks();
        foreach (var actor in AllActors)
            actor.DoIdle();
    }

    public void pauseBattleFreeze()
    {
        BattleLog.Trace($"pauseBattleFreeze");
        _isPause = true;
        _pauseAction = null;
        World.Current.Tweens.PauseAll();
        setAllActorsAnimSpeed(0);
        stopHorseRunAudio();
    }

    public void resumeBattleFreeze()
    {
        BattleLog.Trace($"resumeBattleFreeze");
        // Taken out and cleared before it is invoked, so that the action can leave a new one
        // behind or freeze the battle again; hence the second look at _isPause.
        var due = _pauseAction;
        _isPause = State == None;
        _pauseAction = null;
        World.Current.Tweens.PlayAll();
        setAllActorsAnimSpeed(1);
        due?.Invoke();
        if (!_isPause)
            playHorseRunAudio();
    }

    public void setAllActorsAnimSpeed(float speed)
    {
        foreach (var actor in AllActors)
            actor.ChageAnimSpeed(speed);
    }

    public void dispose()
    {
        BattleLog.Trace($"dispose battleMgr");
        _isPause = true;
        Time.Scale = 1;
        // Life ends first so that no planned work goes on while actors and ground are disposed.
        // The tweens are played again below in case the battle was frozen.
        _life.End();
        CancelTasks();
        World.Current.Tweens.PlayAll();
        _ground?.dispose();
        foreach (var hero in (QXActor?[])[_selfHero, _enemyHero, _selfChangeHero])
            Dismiss(hero);
        foreach (var army in (BattleArmy?[])[SelfArmy, EnemyArmy, _lastEnemyArmy, _bossArmy])
            army?.dispose();
        _fsm.Change(None);
        ActorViewCacheMgr.instance.discard();
        ActorModel_CacheMgr.instance.discard();
        _crowd.Clear();
        ReleaseCamera();
        ZRGUIQueueMgr.instance.OpenRollBack(DuelRollBack);
    }

    static void Abandon(string why)
    {
        Debug.LogError(why);
        GQueueMainNodeBattle.Leave();
    }

    static void Dismiss(QXActor? actor)
    {
        if (actor is { hasDiscard: false })
            actor.Dispose();
    }

    void Start()
    {
        // Old tasks end and the old state is left before the first one is entered, so that no task
        // of the former run changes the state afterwards.
        CancelTasks();
        _fsm.Change(None);
        _isPause = false;
        PlayerAudioMgr.instance.playBackgroundMusic(Point.refObj.IsBoss ? BossMusic : MarchMusic);
        Change(Point.refObj.IsBoss ? BossSpawnSelf : ArmyInit);
    }

    void Change(EBattleState state)
    {
        BattleLog.Trace($"Enter{state}:{Point}");
        _fsm.Change(state);
    }

    void LayGround()
    {
        SelfCenter = Anchors.getPosition(EBattlePosition.PHASE1_SELF_INIT);
        _ground = new BattleGroundMgr2(Point.refObj, Army4Move_EnemyDistance, additionCount: 1, SelfCenter);
        // Subscribed before the first update, so that a boss ground spawned by it is heard.
        _ground.onBossGroundSpawn += _loadBossChapterRes;
        _ground.setNowFocusPos(SelfCenter);
        _ground.setNowChapter(Point.refObj);
        _ground.update();
    }

    void CancelTasks()
    {
        _tasks.End();
        _tasks = _life.Inner();
        // The panel's delegates go too; calls through ?. then do nothing until ShowBossPanel sets
        // them anew.
        _selectHero = null;
        _initBossLife = null;
        _bossTakeDamage = null;
        stopHorseRunAudio();
    }

    /// <summary>Runs the work as one of the battle's tasks.</summary>
    void Plan(Func<Scope, Task> work)
    {
        // The scope is held in a local, so work begun before CancelTasks keeps waiting on the
        // ended scope and not on its replacement.
        var tasks = _tasks;
        tasks.Run(() => work(tasks));
    }

    void After(double seconds, Action action) => Plan(async tasks =>
    {
        await tasks.Wait(seconds);
        action();
    });

    /// <summary>For all but the boss's escort, which only stands.</summary>
    void ForMovers(Action<QXActor, float> step, float dt)
    {
        // Count is read anew at each step, so a list changed by a step doesn't throw as it would
        // in a foreach. Armies still loading and heroes without a loaded model are left out.
        foreach (var army in (ReadOnlySpan<BattleArmy?>)[SelfArmy, EnemyArmy])
            for (var i = 0; army is { IsAllInited: true } && i < army.Actors.Count; i++)
                step(army.Actors[i], dt);
        foreach (var hero in (ReadOnlySpan<QXActor?>)[_selfHero, _enemyHero, _selfChangeHero])
            if (hero is { isLoaded: true })
                step(hero, dt);
    }

    /// <summary>The server has told the outcome, which the player is yet to see.</summary>
    void BeginDecision()
    {
        _decision.End();
        // Made within _tasks, so CancelTasks ends it as well; an earlier decision is ended first
        // so that two don't overlap.
        _decision = _tasks.Inner();
        _decision.TakeEyes();
    }
}
