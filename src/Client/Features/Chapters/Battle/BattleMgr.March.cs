/*
 * Runs the battle from the line-up to the charge. EnterArmyInit places the player's army and then
 * the enemy; the attack button leads through _onArmyAttack and SetOff to EnterArmyMove, which
 * starts the march and asks the server for the outcome at once. The end of the march and the
 * answer may come in either order: each sets its own mark, _isMarchOver or _result, and calls
 * ChargeIfReady, which changes to ArmyFightMove when both are there. Archers add a volley and a
 * longer march.
 */
using System.Numerics;
using static Client.Features.Chapters.EBattleState;

namespace Client.Features.Chapters;

// The army forms up and sets off; while it gathers speed the server decides the fight, and the enemy answers.
partial class BattleMgr
{
    const float ArmyDieTime = 0.001f, ArmySelf_RVORadius = 0.6f, Army1Init_DelayMoveTime = 0.5f;
    const float MarchSpeed = 18, MarchAcceleration = 11, EnemySpeed = 7;
    const float Army3Move_MaxWaitProtocolTime = 20, VolleyTime = 1.1f;

    /// <summary>A goal that nobody reaches.</summary>
    static readonly Vector3 s_farAhead = new(0, 0, 100);
    static readonly GSfxIndex SFX_SPEED_LINE_SMALL = new(200, 20006),
        SFX_SPEED_LINE_BIG = new(200, 20007),
        SFX_BOW_UP = new(200, 20008),
        SFX_BOW_DOWN = new(200, 20009);

    ChapterAppearenceRefObj? _look;
    BattleArmy? _lastEnemyArmy;

    /// <summary>The server's latest word; null while it is being asked.</summary>
    ChapterFightResultInfo? _result;
    /// <summary>
    /// They begin as scopes of their own so that ending one before the first effect needs no null
    /// check.
    /// </summary>
    Scope _speedLines = new(), _arrows = new();
    long _soldiersAtStart;
    bool _isEnemyMoving, _isMarchOver;

    public static (string Name, GSfxIndex Index)[] Effects =>
    [
        (nameof(SFX_BOW_UP), SFX_BOW_UP), (nameof(SFX_BOW_DOWN), SFX_BOW_DOWN),
        (nameof(SFX_SPEED_LINE_SMALL), SFX_SPEED_LINE_SMALL), (nameof(SFX_SPEED_LINE_BIG), SFX_SPEED_LINE_BIG),
    ];

    /// <summary>
    /// Without a look the enemy counts as having no bows.
    /// </summary>
    bool AreArchers => _look?.actor_attacktype == EActorAttackType.Bow;

    /// <summary>Six for each of few archers, three for each of many.</summary>
    public static int ArrowsOf(int archers) => (int)(archers * ((float)archers).RemapClamp(10, 25, 6, 3));

    /// <summary>
    /// An actor whose mover is of another kind is left as it is.
    /// </summary>
    static void SetRadius(QXActor actor, float radius) => (actor.moveDealer as QxActorMoveDealer_RVO)?.setRadius(radius);

    static void Rest(QXActor actor)
    {
        actor.DoIdle();
        actor.setAnimRandomTime();
    }

    /// <returns>False for a point whose ground is the boss's.</returns>
    bool MayEnter(string phase)
    {
        if (Point.refObj.phase == EChapterPointBattlePhase.Boss)
            Abandon($"[Battle]打boss关卡不应该进入{phase} {Point.id} {Point.refObj.phase}");
        return Point.refObj.phase != EChapterPointBattlePhase.Boss;
    }

    void EnterArmyInit()
    {
        _cameraOffset = _focusOffset = default;
        GlideCamera(_scene.enterBattle_CameraMoveDistance, _scene.enterBattle_CameraFouceOffset, _scene.enterBattle_CameraDuration);
        if (!MayEnter("Army1Init"))
            return;
        var start = Anchors.getPosition(EBattlePosition.PHASE1_SELF_INIT);
        SelfCenter = BattleUtils.getGroundPoint(start);
        SnapCamera();
        _soldiersAtStart = ZRPlayer.instance.rescourceComp.getValue(ECurrency.SOLDIER);
        var army = Raise(_soldiersAtStart);
        BattleLog.Trace(
            $"EnterArmyInit 关卡：{Point.id},selfArmyNum{_soldiersAtStart.ToLargeString()},"
                + $"self{ZRPlayer.instance.strSum.ToLargeString()},enemy{Point.refObj.army_str.ToLargeString()}");
        // Muster gives no actors for zero soldiers, so the battle is shown as lost before an enemy
        // is made.
        if (army.Actors.Count == 0)
        {
            _ui.showBattleLose(null);
            return;
        }
        army.OnArmyAllDead += _onArmyAllDead;
        army.regArmyAllInited(_ =>
        {
            Formations._placeSelfActors(army.Actors, start);
            army.Actors.ForEach(Rest);
            army.Actors.ForEach(static actor => SetRadius(actor, ArmySelf_RVORadius));
            // The enemy comes after the player's army is in place, and the panel only after the
            // enemy has been asked for.
            _generateEnemy(Point.enemyArmyNum, Point.refObj.army_show_num);
            ShowArmyPanel();
        });
    }

    /// <summary>
    /// The centre stands still here, but the call is needed to show the camera's glide.
    /// </summary>
    void UpdateArmyInit() => FollowArmy(SelfCenter);

    /// <summary>The player's army, which is made once a battle.</summary>
    BattleArmy Raise(long soldiers) =>
        SelfArmy ??= new BattleArmy(
            Muster._createSelfArmyData(soldiers), _scene.battleArmyConfig!, _crowd, soldiers, ArmyDieTime, isAsync: false);

    /// <summary>
    /// The panel gets functions and not numbers, so it can read the losses as they happen. Until
    /// there is an enemy army it shows the point's own number.
    /// </summary>
    void ShowArmyPanel() =>
        _ui.showArmyBattleUI(
            Point.refObj,
            _soldiersAtStart,
            () => SelfArmy!.NowArmyNum,
            () => EnemyArmy?.NowArmyNum ?? Point.enemyArmyNum,
            _getIsIdle,
            _onSkip,
            _onArmyAttack);

    bool _getIsIdle() => State is not (ArmyFightMove or ArmyFight);

    void _generateEnemy(long enemyArmyNum, int enemyArmyCount)
    {
        if (EnemyArmy is { } beaten)
        {
            _lastEnemyArmy = beaten;
            // The beaten army stays on the field for another second and is kept in _lastEnemyArmy,
            // since EnemyArmy is about to be replaced.
            After(1, beaten.dispose);
        }
        var data = Muster._createEnemyArmyData(_look, enemyArmyCount);
        EnemyArmy = new BattleArmy(data, _scene.battleArmyConfig!, _crowd, enemyArmyNum, ArmyDieTime, isAsync: true)
        {
            Center = _scene.enemyArmyCenter,
        };
        EnemyArmy.OnArmyAllDead += _onArmyAllDead;
        EnemyArmy.regArmyAllInited(army =>
        {
            // The distance is taken from the player's centre when loading ends, not when it began.
            // Archers stand 5 further back.
            EnemyCenter = SelfCenter + Army4Move_EnemyDistance + Vector3.UnitZ * (AreArchers ? 5 : 0);
            Formations._placeEnemyActors(army.Actors, EnemyCenter);
            army.Actors.ForEach(Rest);
        });
    }

    void _onArmyAttack() => Plan(async tasks =>
    {
        await tasks.Wait(Army1Init_DelayMoveTime);
        // The enemy loads on its own time, and AdvanceEnemy and Volley need its actors.
        await tasks.Until(() => EnemyArmy!.IsAllInited);
        // A paused battle doesn't set off; the start is added to what the pause runs later.
        if (_isPause)
            _pauseAction += () => SetOff(", Pause, ");
        else
            SetOff("");
    });

    void SetOff(string how)
    {
        // Time has passed since the button was pressed, so a second press or another state must
        // not start the march again.
        if (State != ArmyInit)
            return;
        BattleLog.Trace($"{how}_m_onArmyAttackDelayTask触发");
        playHorseRunAudio();
        Change(ArmyMove);
    }

    void EnterArmyMove()
    {
        BeginDecision();
        _isEnemyMoving = false;
        _isMarchOver = false;
        _isCharging = false;
        // The old answer has to go before the new request, or ChargeIfReady would take it for this
        // fight's.
        _result = null;
        _arrows = _tasks.Inner();
        ShowSpeedLines(SFX_SPEED_LINE_SMALL);
        if (!MayEnter("Army3Move"))
            return;
        _targetSpeed = MarchSpeed;
        _acceleration = MarchAcceleration;
        // Speeding up from rest to 18 at 11 a second takes about 1.64 seconds; archers make the
        // march 1.1 longer, about 2.74 in all.
        After((AreArchers ? VolleyTime : 0) + MarchSpeed / MarchAcceleration, EndMarch);
        BattleLog.Trace($"请求开战协议");
        Campaign.reqArmyFight(WhileWanted(_dealStartFight), WhileWanted(GQueueMainNodeBattle.Leave));
        foreach (var actor in SelfArmy!.Actors)
        {
            actor.SetMoveSpeed(actor.getGroundAdaptSpeed(_speed));
            actor.DoMoveToPosition(actor.pos + s_farAhead);
        }
    }

    void UpdateArmyMove(float dt)
    {
        foreach (var actor in SelfArmy!.Actors)
        {
            actor.SetMoveSpeed(actor.getGroundAdaptSpeed(_speed));
            // The goal is moved 100 ahead of each rider again on every step, so that nobody
            // arrives and stops.
            actor.setDestPos(actor.pos + s_farAhead);
        }
        _updateSelfArmyCenter(dt);
        MoveEnemyCenter(dt);
    }

    void MoveEnemyCenter(float dt) => EnemyCenter -= Vector3.UnitZ * (_isEnemyMoving ? EnemySpeed * dt : 0);

    /// <param name="index">Null for none.</param>
    void ShowSpeedLines(GSfxIndex? index)
    {
        // Ending the old scope first leaves one set of lines at a time; null just clears them.
        _speedLines.End();
        if (index is not null)
        {
            _speedLines = _tasks.Inner();
            _speedLines.playUISfx(index, _scene.selfArmyCenter);
        }
    }

    /// <summary>Drops an answer that comes after the battle was stopped or closed.</summary>
    Action<ChapterFightResultInfo> WhileWanted(Action<ChapterFightResultInfo> hear)
    {
        // The scope is captured when the request is made, so the answer is checked against the
        // battle that asked, even if _tasks holds another by then.
        var tasks = _tasks;
        return result =>
        {
            if (!tasks.IsEnded)
                hear(result);
        };
    }

    Action WhileWanted(Action hear)
    {
        var tasks = _tasks;
        return () =>
        {
            if (!tasks.IsEnded)
                hear();
        };
    }

    void _dealStartFight(ChapterFightResultInfo result)
    {
        BattleLog.Trace($"收到返回协议了,{result.ourSoldierNum},士兵数量{SelfArmy!.NowArmyNum}");
        _result = result;
        Time.Scale = 1;
        // The server's number of survivors is the goal of the fight; the actors only play out what
        // it has decided.
        SelfArmy!.updateArmyNum(SelfArmy.NowArmyNum, result.ourSoldierNum);
        SelfArmy.setStartFightTime(result.ourSoldierNum);
        if (AreArchers)
            Plan(Volley);
        // At 2 seconds Volley has just counted its hits (0.2 + 0.3 + 1 + 0.4 + 0.1), so the
        // archers walk only after shooting.
        After(AreArchers ? 2 : 1, AdvanceEnemy);
        ChargeIfReady();
    }

    /// <summary>Gives the battle up if the server hasn't answered by now. Only a tutorial waits longer.</summary>
    void EndMarch()
    {
        if (QXGame.instance.isInTutorial)
            pauseBattleFreeze();
        else if (_result == null)
        {
            Abandon("[Battle] 协议还没返回，现在直接退出战斗");
            return;
        }
        _isMarchOver = true;
        if (_result == null)
            Plan(WaitForAnswer);
        ChargeIfReady();
    }

    async Task WaitForAnswer(Scope tasks)
    {
        var point = Point;
        // What the march has used is taken off, so the whole wait from the request is 20 seconds:
        // about 18.4 remain, or 17.3 with archers.
        await tasks.Wait(Army3Move_MaxWaitProtocolTime - (AreArchers ? VolleyTime : 0) - MarchSpeed / MarchAcceleration);
        // The wait isn't cut short by an answer, so it has to check that the same point is still
        // waiting in the march.
        if (Point != point || State != ArmyMove)
            return;
        BattleLog.Trace($"到达最长等待协议时间:");
        Debug.LogError($"[Battle]网络错误{point.id} == {Point.id}");
        Alert.Show("#网络错误", then: GQueueMainNodeBattle.Leave);
    }

    void ChargeIfReady()
    {
        // Called from both sides; the one that comes first returns here and the later one starts
        // the charge.
        if (!_isMarchOver || _result == null)
            return;
        // The lesson that it was frozen for may be over by now.
        if (_isPause)
            resumeBattleFreeze();
        Change(ArmyFightMove);
    }

    /// <summary>
    /// From here on the soldiers and EnemyCenter move at the same speed against Z, the centre
    /// through MoveEnemyCenter.
    /// </summary>
    void AdvanceEnemy()
    {
        _isEnemyMoving = true;
        foreach (var actor in EnemyArmy!.Actors)
        {
            actor.initPos(actor.pos);
            actor.SetMoveSpeed(EnemySpeed);
            actor.DoMoveToPosition(actor.pos - Vector3.UnitZ * 30);
        }
    }

    async Task Volley(Scope tasks)
    {
        const float ahead = 24, shieldReach = 2;
        await tasks.Wait(0.2);
        foreach (var archer in EnemyArmy!.Actors)
        {
            archer.DoAttack(null, once: true, needMove: false);
            archer.resetCurAnimTime();
        }
        await tasks.Wait(0.3);
        // Counted once, so that as many arrows fall as rise: 10 archers give 60, 20 give 80 and 40
        // give 120.
        var arrows = ArrowsOf(EnemyArmy.GetAliveActorCount());
        Shoot(SFX_BOW_UP, _scene.enemyArmyCenter);
        await tasks.Wait(1);
        // The falling arrows are aimed 24 ahead of where the army is now, as it rides on while
        // they come down.
        _scene.bowDownPosition.Position = SelfCenter + Vector3.UnitZ * ahead;
        Shoot(SFX_BOW_DOWN, _scene.bowDownPosition);
        await tasks.Wait(0.4);
        // The distance has a sign: all riders on the lower X side raise their shields, but on the
        // other side only those within 2 of the centre.
        Pose(EActorState.BLOCK, rider => rider.pos.X - SelfCenter.X <= shieldReach);
        await tasks.Wait(0.1);
        SelfArmy!.TakeVolley();
        await tasks.Wait(0.5);
        // The charge may have begun during the volley, and then the riders go back to the attack
        // and not to the run.
        Pose(_isCharging ? EActorState.ATTACK : EActorState.RUN, static _ => true);

        void Shoot(GSfxIndex index, Transform from) =>
            _arrows.playUISfx(index, from, effect => effect.sfxMono?.Object.GetInChildren<Particles>().FirstOrDefault()?.Most = arrows);

        void Pose(EActorState pose, Func<QXActor, bool> isAmong)
        {
            foreach (var rider in SelfArmy!.Actors.Where(rider => rider.IsAlive && isAmong(rider)))
                rider.playAnimation(pose, Vector3.UnitZ);
        }
    }
}
