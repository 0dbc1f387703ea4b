/*
 * Brings the player's army to the boss's ground, either by a ride or by placing it there at once.
 * EnterBossMoveToBoss hands out the slots of the formation; UpdateBossMoveToBoss then moves the
 * army's centre and steps _approach from Reforming through Straight to Arriving, after which the
 * state becomes BossInit. EnterBossSpawnSelf reaches the same state without the ride.
 * _loadBossChapterRes makes the boss and the escort whom the duel uses later.
 */
using System.Numerics;
using static Client.Actors.EBattlePosition;
using static Client.Features.Chapters.EBattleState;

namespace Client.Features.Chapters;

// The boss waits with his escort on his own tile; the riders part into two blocks before him, or stand there from the start.
partial class BattleMgr
{
    const int EscortCount = 60;
    const float StraightGoTime = 0.5f, ReformSpeed = 0.8f * MarchSpeed, SwingDistance = 12;

    enum Approach { Reforming, Straight, Arriving }

    BattleArmy? _bossArmy;
    QXActor? _enemyHero;
    Approach _approach;
    float _approachTime;

    /// <summary>
    /// The boss's offsets come on top of those of the battle, so a change to the battle's camera
    /// moves this one too.
    /// </summary>
    Vector3 BossCameraOffset => _scene.enterBattle_CameraMoveDistance + _scene.enterBoss_CameraMoveDistance;
    Vector3 BossFocusOffset => _scene.enterBattle_CameraFouceOffset + _scene.enterBoss_CameraFouceOffset;

    static Vector3 Place(EBattlePosition anchor) => Anchors.getPosition(anchor);

    /// <summary>Who is far from their place hurries.</summary>
    static float _calculateMoveSpeedMul2(QXActor actor, Vector3 nowDesirePosition) =>
        Vector3.Distance(actor.pos, nowDesirePosition).Remap(0, 3, 1, 1.1f);

    /// <summary>
    /// The figure is returned before it has to be loaded, so everything that places or turns it
    /// waits in the load callback. Ours faces along Z and the boss against it.
    /// </summary>
    static QXActor MakeHero(long actorId, long life, Vector3 position, bool isOurs)
    {
        var hero = BattleUtils.createActor(actorId, life);
        hero.setStandardMoveSpeed(MarchSpeed);
        hero.regLoadDoneDelegate(() =>
        {
            hero.initPos(BattleUtils.getGroundPoint(position));
            hero.setVirtualDirection(isOurs ? Vector3.UnitZ : -Vector3.UnitZ);
            hero.actorView?.setRelation(isOurs);
            Formations.Stand(hero);
            if (!isOurs)
                hero.setActorViewGameObjectName($"Actor_Boss_{actorId}");
        });
        return hero;
    }

    void _loadBossChapterRes(ChapterPointRefObj boss)
    {
        BattleLog.Trace($"Boss地块已加载，异步加载{Point}的boss士兵{boss.id}");
        if (boss.Appearance is not { } look)
        {
            Abandon("[Battle]_m_currentChapterEnemyAppearence 信息加载出错");
            return;
        }
        var place = Place(PHASE3_ENEMY_INIT);
        _enemyHero = MakeHero(look.boss_actor_id, boss.boss_life, place, isOurs: false);
        _bossArmy = new BattleArmy(Muster._createEnemyArmyData(look, EscortCount), _scene.battleArmyConfig!, isAsync: !Point.refObj.IsBoss);
        // The escort is placed from the callback, because its actors may still be loading when the
        // constructor returns.
        _bossArmy.regArmyAllInited(escort =>
        {
            Formations._placeBossEnemyActors(escort.Actors, place);
            escort.Actors.ForEach(Rest);
        });
    }

    void EnterBossMoveToBoss()
    {
        if (Anchors.getTransform(PHASE3_SELF_INIT) is not { } front)
        {
            Abandon($"[Battle]the ground has no {PHASE3_SELF_INIT}");
            return;
        }
        var formation = Formations.bossSelfActorPosConfig();
        formation.setCenterPos(Place(PHASE3_SELF_INIT));
        formation.setForwardDir(Vector3.UnitZ);
        // Sorting by X lets each half of the army take the slots of its own side, so that riders
        // needn't cross the gap between the blocks. Of 41 riders, 20 go left and 21 right.
        var riders = SelfArmy!.Actors.OrderBy(static rider => rider.pos.X).ToList();
        var slots = formation.getPositionCount();
        var (left, right) = (riders[..(riders.Count / 2)], riders[(riders.Count / 2)..]);
        for (var slot = 0; slot < slots; slot++)
        {
            var place = formation.getPosition(slot);
            var side = slot < slots / 2 ? left : right;
            // The tag tells the search who already holds a slot. When a side has nobody left to
            // offer, the slot stays empty.
            var chosen = Formations._getNearestActorFrom(place, side, new Vector3(1, 0, 0.1f), static rider => rider.commonTag);
            if (chosen == null)
                continue;
            chosen.commonTag = true;
            chosen.setStartOffsetToCenter();
            chosen.setEndOffsetToCenterByValue(front, place);
        }
        foreach (var rider in riders)
        {
            rider.SetMoveSpeed(MarchSpeed);
            SetRadius(rider, 0);
            // The offset at t = 1 is the rider's final place. It is kept in bossTargetPos because
            // Reform sends the rider there again on each step.
            rider.bossTargetPos = rider.getPositionWithOffsetToCenterByT(front, 1);
            rider.setDestPos(rider.bossTargetPos);
        }
        // At 18 a second, 36 units take 2 seconds. Re-forming then gets the first 1.5 of them and
        // the last 0.5 is ridden straight.
        _approachTime = Vector3.Distance(SelfCenter, front.Position) / MarchSpeed;
        _regroupTime = 0;
    }

    void UpdateBossMoveToBoss(float dt)
    {
        if (Anchors.getTransform(PHASE3_SELF_INIT) is not { Position: var front })
            return;
        // A way of half a second or less leaves no time to re-form, so t starts at its end and the
        // division of the time below is skipped.
        var t = 1f;
        if (_approachTime > StraightGoTime)
        {
            _regroupTime += dt;
            t = _regroupTime.RemapClamp(0, _approachTime - StraightGoTime, 0, 1);
        }
        if (_approach == Approach.Reforming)
            Reform(t);
        FollowArmy(SelfCenter.MoveTo(front, _getGroundAdaptSpeed(SelfCenter, MarchSpeed), dt));
        // Moving on to Arriving also makes sure that the camera's glide is started once and not on
        // every later step.
        if (_approach == Approach.Straight && (front - SelfCenter).HorizontalMagnitude() < SwingDistance)
        {
            _approach = Approach.Arriving;
            GlideCamera(BossCameraOffset, BossFocusOffset, _scene.enterBoss_CameraDuration);
        }
        // Only living riders who still move and have at least 0.1 to go along Z are waited for;
        // the dead and the stopped can't hold up the duel.
        if (_approach != Approach.Arriving
            || SelfArmy!.Actors.Exists(static rider => rider is { IsAlive: true, IsMoving: true } && rider.destPos.Z - rider.pos.Z >= 0.1f))
            return;
        stopHorseRunAudio();
        PlayerAudioMgr.instance.playBackgroundMusic(_scene.battleConfig!.bossBgMusicAudioId, restart: true);
        Change(BossInit);
    }

    /// <param name="t">From 0 to 1, at which each rides straight to their slot.</param>
    void Reform(float t)
    {
        foreach (var rider in SelfArmy!.Actors)
            if (rider.IsAlive)
            {
                var hurry = _calculateMoveSpeedMul2(rider, rider.getPositionWithOffsetToCenterByT(t));
                // The factor is 1 at the place for this t and 1.1 at 3 units from it. The pace is
                // thus about 14.4 while re-forming, then about 18 with up to 2 more or less, so
                // that the ranks look uneven.
                rider.SetMoveSpeed(t < 1 ? hurry * ReformSpeed : hurry * MarchSpeed + BattleUtils.Between(-2, 2));
                // A rider in the middle of a blow finishes the clip before changing to the run,
                // unless the straight ride has begun.
                rider.DoMoveToPosition(rider.bossTargetPos, changeState: t >= 1 || !rider.IsAttacking || rider.getNowNormalizedTime() >= 1);
                SetRadius(rider, t < 1 ? 0.1f + 0.1f * t : 0);
            }
        _approach = t < 1 ? Approach.Reforming : Approach.Straight;
    }

    void EnterBossSpawnSelf()
    {
        _cameraOffset = BossCameraOffset;
        _focusOffset = BossFocusOffset;
        // This has to be read before Raise, which sets SelfArmy. An army that already exists is
        // used again and keeps its places.
        var isNew = SelfArmy == null;
        // At least one soldier is asked for, because Muster gives an army of none no actors at
        // all.
        Raise(Math.Max(1, ZRPlayer.instance.rescourceComp.getValue(ECurrency.SOLDIER))).regArmyAllInited(army =>
        {
            SelfCenter = BattleUtils.getGroundPoint(Place(PHASE3_SELF_INIT));
            if (isNew)
                Formations._placeBossSelfActors(army.Actors, SelfCenter);
            Change(BossInit);
        });
    }
}
