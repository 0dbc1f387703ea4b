/*
 * Carries an army fight from the charge to its outcome. UpdateArmyFightMove closes the gap until
 * the centres are near enough for ArmyFight. UpdateArmyFight lets the riders cut through until the
 * hindmost has left the living enemies behind, and _onArmyAllDead then settles both armies and
 * enters ArmyResult. There the winner is read from FinalArmyNum, not from who is still standing.
 * After a win GoOn leaves the chapter, heads for the boss, or raises the next army and returns to
 * ArmyMove. Both fighting updates steer the riders through KeepPace and Engage.
 */
using System.Numerics;
using static Client.Features.Chapters.EBattleState;

namespace Client.Features.Chapters;

// The riders charge through the enemy, and on to the next without a halt.
partial class BattleMgr
{
    const float MeleeDistance = 5, SwordBraceDistance = 25, BowBraceDistance = 15, MeleeSpeed = 15, MeleeAcceleration = 60;
    const float Army6Result_GenerateEnemyDelay = 1, Army6Result_WinDelay = 2, RoutTime = 1.6f;

    /// <summary>So far the last rider is past the last enemy when nobody can reach them any more.</summary>
    const float OutOfReach = 5;

    float _regroupTime;
    bool _isCharging, _isChargeSoundDue;

    /// <summary>Stragglers catch up.</summary>
    public static float _calculateMoveSpeedMul(QXActor actor, Vector3 armyCenterPos) =>
        (armyCenterPos.Z - (actor.actorView?.getModelPosition() ?? actor.pos).Z).RemapClamp(0, 30, 1, 1.2f);

    /// <returns>Whether it begins to strike.</returns>
    static bool Engage(QXActor rider, List<QXActor> targets, Vector3 goal)
    {
        // A null or dead target is replaced by the nearest living enemy; if none is left the dead
        // one stays in AttackTarget, which is why the next step tests again that it lives.
        if (rider is { IsAlive: true, AttackTarget: not { IsAlive: true } }
            && Formations._getNearestActorFromAliveActors(rider.pos, targets) is { } nearest)
            rider.AttackTarget = nearest;
        var target = rider.AttackTarget is { IsAlive: true } living ? living : null;
        var begins =
            target != null
            && rider is { IsAlive: true, IsAttacking: false }
            && (target.pos - rider.pos).HorizontalSqrMagnitude() < rider.sqrAttackRange;
        if (begins)
            rider.DoAttack(target, once: false, needMove: true);
        // He rides on even while striking; changeState is false then, so the move leaves his
        // striking state alone.
        rider.DoMoveToPosition(goal, changeState: target == null || !rider.IsAttacking);
        return begins;
    }

    /// <summary>
    /// The multiplier grows with the gap to the centre: a rider 15 behind gets 1.1, one 30 or more
    /// behind gets 1.2, and one level or ahead gets 1, so nobody is slowed for leading.
    /// </summary>
    void KeepPace(QXActor rider) => rider.SetMoveSpeed(rider.getGroundAdaptSpeed(_speed) * _calculateMoveSpeedMul(rider, SelfCenter));

    void EnterArmyFightMove()
    {
        ShowSpeedLines(SFX_SPEED_LINE_BIG);
        if (!MayEnter("Army4FightMove"))
            return;
        _targetSpeed = MarchSpeed;
        _acceleration = MarchAcceleration;
        _isChargeSoundDue = true;
        After(0, () => _isCharging = true);
    }

    void UpdateArmyFightMove(float dt)
    {
        var goal = SelfCenter + Vector3.UnitZ * 20;
        var distance = EnemyCenter.Z - SelfCenter.Z;
        var targets = EnemyArmy!.getAndCaculteCanAttackActors();
        foreach (var rider in SelfArmy!.Actors)
        {
            KeepPace(rider);
            if (!_isCharging)
                rider.setDestPos(rider.pos + Vector3.UnitZ);
            else if (Engage(rider, targets, goal) && _isChargeSoundDue)
            {
                _isChargeSoundDue = false;
                Sound(_scene.battleConfig!.audioFightMoveDelay, _scene.battleConfig.armyFightMoveAudioId);
            }
        }
        // At a gap of 20 the enemies brace, or with AreArchers still come on until it is 15; at 5
        // ArmyFight begins.
        if (distance > (AreArchers ? BowBraceDistance : SwordBraceDistance))
            MoveEnemyCenter(dt);
        else
            EnemyArmy.Actors.ForEach(static enemy =>
            {
                enemy.DoPrepare();
                enemy.disposeMoveDealer();
            });
        _updateSelfArmyCenter(dt);
        if (distance <= MeleeDistance)
            Change(ArmyFight);
    }

    void EnterArmyFight()
    {
        ShowSpeedLines(null);
        EnemyArmy!.setStartFightTime(_result!.armyNum);
        if (!MayEnter("Army5Fight"))
            return;
        _targetSpeed = MeleeSpeed;
        _acceleration = MeleeAcceleration;
        Sound(_scene.battleConfig!.audioFightDelay, _scene.battleConfig.armyFightAudioId);
    }

    void UpdateArmyFight(float dt)
    {
        var targets = EnemyArmy!.getAndCaculteCanAttackActors();
        // The infinities settle the empty cases: with no living enemy or no living rider the test
        // below is true at once and the fight ends.
        var lastRider = float.PositiveInfinity;
        var lastEnemy = float.NegativeInfinity;
        foreach (var rider in SelfArmy!.Actors)
            if (rider.IsAlive)
            {
                KeepPace(rider);
                Engage(rider, targets, rider.pos + s_farAhead);
                lastRider = MathF.Min(lastRider, rider.pos.Z);
            }
        foreach (var enemy in EnemyArmy.Actors)
            if (enemy.IsAlive)
            {
                enemy.DoPrepare();
                lastEnemy = MathF.Max(lastEnemy, enemy.pos.Z);
            }
        _updateSelfArmyCenter(dt);
        // If the foremost enemy is at 90, the fight goes on while the hindmost rider is at 95 and
        // ends once he is past it.
        if (lastRider > lastEnemy + OutOfReach)
            _onSkip();
    }

    void _onSkip()
    {
        if (State == ArmyFight)
            _onArmyAllDead(null);
    }

    /// <summary>
    /// The army isn't read, so the null from _onSkip will do. Outside ArmyMove to ArmyResult, or
    /// while _result is still null, the call does nothing.
    /// </summary>
    void _onArmyAllDead(BattleArmy? army)
    {
        if (State is < ArmyMove or > ArmyResult || _result == null)
            return;
        EnemyArmy!.setStartFightTime(_result.armyNum);
        EnemyArmy.setResult();
        SelfArmy!.setResult();
        Change(ArmyResult);
    }

    void EnterArmyResult()
    {
        if (!_speedLines.IsEnded)
            BattleLog.Trace($"在ArmyResult时，速度线还存在？");
        ShowSpeedLines(null);
        _arrows.End();
        var riders = SelfArmy!.Actors;
        var enemies = EnemyArmy!.Actors;
        var isWin = SelfArmy.FinalArmyNum > 0;
        BattleLog.Trace($"战斗结束----------{Point.id}关， {(isWin ? "胜利" : "失败")}");
        (isWin ? enemies : riders).ForEach(static loser => loser.DoDying());
        if (!isWin)
        {
            _speed = _targetSpeed = 0;
            enemies.ForEach(static enemy => enemy.DoWin());
            stopHorseRunAudio();
            _decision.TakeStage();
            After(RoutTime, () =>
            {
                _ui.showBattleLose(null);
                _decision.End();
            });
            return;
        }
        _targetSpeed = MarchSpeed;
        _acceleration = MarchAcceleration;
        _regroupTime = 0;
        foreach (var rider in riders)
        {
            rider.DoMoveToPosition(rider.pos + s_farAhead, changeState: !rider.IsAttacking);
            rider.armyCenter = _scene.selfArmyCenter;
        }
        _ui.showArmyBattleWin(Point.refObj, _result!, _onMiracleTrigged, null);
        GoOn(Point.refObj.getNextChapterPointRefObj());
        // Only now, so that nothing comes between the last blow and what it has brought.
        _decision.End();
    }

    void UpdateArmyResult(float dt)
    {
        if (SelfArmy!.FinalArmyNum > 0)
        {
            foreach (var rider in SelfArmy.Actors)
                KeepPace(rider);
            // The share of the way back into formation starts at 0.1 / 2 = 0.05, is 0.5 after one
            // second, and stops at 1.
            _regroupTime = Math.Clamp(_regroupTime + dt, 0.1f, Army6Result_WinDelay);
            SelfArmy.moveActorToInitOffset(_regroupTime / Army6Result_WinDelay);
        }
        _updateSelfArmyCenter(dt);
    }

    /// <summary>
    /// Counts from what is left, not from the number the army started with: 300 left and a miracle
    /// of 50 give 350.
    /// </summary>
    void _onMiracleTrigged(long miracleArmyNum) => SelfArmy!.updateArmyOriginAndNowNum(SelfArmy.NowArmyNum + miracleArmyNum);

    void GoOn(ChapterPointRefObj? next)
    {
        if (next == null)
            After(Army6Result_WinDelay, GQueueMainNodeBattle.Leave);
        else if (next.IsBoss)
        {
            Point = new(next);
            Change(BossMoveToBoss);
            _ui.refreshArmyBattleUI(next);
        }
        else
            Plan(async tasks =>
            {
                _look = next.Appearance;
                // The new army is raised after 1 second and the march begins after 2 at the
                // earliest, later if its actors are still loading. Until then Point stays at the
                // beaten army's point, and a refusal by checkCanContinue ends this task with the
                // battle still in ArmyResult.
                await tasks.Wait(Army6Result_GenerateEnemyDelay);
                if (!_ui.checkCanContinue())
                    return;
                _generateEnemy(next.army_num, next.army_show_num);
                _ui.refreshArmyBattleUI(next);
                await tasks.Wait(Army6Result_WinDelay - Army6Result_GenerateEnemyDelay);
                await tasks.Until(() => EnemyArmy!.IsAllInited);
                Point = new(next);
                _ground!.setCurChapterFinalPos(SelfCenter);
                _ground.setNowChapter(next);
                Change(ArmyMove);
            });
    }
}
