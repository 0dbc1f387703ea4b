/*
 * Plays the duel between the chosen hero and the boss. _onBossAttack asks the server, _doFight
 * stores its answer in _result, and EnterBossFight starts _dealFight, which runs the two sides'
 * animations side by side and waits for the longer one. A win leads to BossResult, a defeat to the
 * choice of the next hero. The timing constants tie the steps to the animations, so changing one
 * shifts what follows it.
 */
using System.Numerics;
using Client.Features.Tribes;
using static Client.Actors.EBattlePosition;
using static Client.Features.Chapters.EBattleState;

namespace Client.Features.Chapters;

// Hero and boss run to the middle and strike; the server has said who falls.
partial class BattleMgr
{
    /// <summary>The system for which a duel switches the back key off.</summary>
    public const int DuelRollBack = 3;

    const float HeroDistance = 2.5f, RunUpTime = 0.9f, HitDelay = 1.215696f, AttackAnimTime = 1.767f, HurtTime = 0.8f;
    const float ArmyWinAnimTime = 1.8f, WinAnimTime = 2.117f, DieAnimTime = 1.317f, EnemyFailRandomTimeMax = 0.6f;

    /// <summary>Since the boss's panel was opened; the camera moves in for the first one only.</summary>
    int _duels;
    /// <summary>
    /// Set while a boss fight is being asked for; success and failure both clear it.
    /// </summary>
    bool _isAsking;

    List<QXActor> Escort => _bossArmy?.Actors ?? [];

    void FollowFirstDuel()
    {
        if (_duels == 1)
            _updateCameraPos();
    }

    void _onBossAttack()
    {
        if (!_isInIdle || _selfHeroInfo is not { } hero)
            return;
        // The decision is opened and idling ends before the request goes out, so a second press is
        // turned away by the check above. The failure callback undoes all three steps to allow
        // another try.
        BeginDecision();
        _isInIdle = false;
        _isAsking = true;
        if (hero.power >= Point.enemyBossLife)
            ClientData_PlayerTribeFirstGetShow.instance.setRebuildHeroId(Point.refObj.tribe_id, hero.id);
        Campaign.reqBossFight(hero.id, WhileWanted(_doFight), WhileWanted(() =>
        {
            _decision.End();
            _isInIdle = true;
            _isAsking = false;
        }));
    }

    void _doFight(ChapterFightResultInfo result)
    {
        _ui.curSelectedHeroId = 0;
        _result = result;
        _isAsking = false;
        Change(BossFight);
    }

    void EnterBossFight()
    {
        // The list of heroes may have been asked for just before the attack, and could no longer be closed.
        ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueAddNodeChapterHeroSelect));
        ZRGUIQueueMgr.instance.CloseRollBack(DuelRollBack);
        if (_selfHero is not { } hero || _enemyHero is not { } boss)
            Abandon($"[Battle]进入BossFight状态时，{(_selfHero == null ? "自己" : "敌方")}英雄还没创建出来");
        else
            Plan(tasks => _dealFight(tasks, hero, boss));
    }

    async Task _dealFight(Scope tasks, QXActor hero, QXActor boss)
    {
        // The two stop 2.5 on either side of the middle, 5 apart.
        _AttackRun(hero, -HeroDistance);
        _AttackRun(boss, HeroDistance);
        // The duel counts only if the camera's clip did start, and FollowFirstDuel moves the
        // camera only while the count is 1.
        if (_scene.boss_FightForwadCameraAnimationData?.play() == true)
            After(0, () => _duels++);
        // The run takes about a second, so the blows begin with roughly a tenth of the way left.
        await tasks.Wait(RunUpTime);
        using var ours = Strike(hero, boss, _scene.selfSfxDatas);
        using var theirs = Strike(boss, hero, _scene.enemySfxDatas);
        if (_result!.isWin)
        {
            // The winner's part takes 1.767 + 2.117 = 3.884 seconds; a boss who flees far can take
            // longer, and the result waits for him.
            await Task.WhenAll(Triumph(tasks, hero), BossFalls(tasks, boss, theirs));
            Change(BossResult);
            // The decision stays open until the result window is up, not just until the animations
            // end.
            await tasks.Until(static () => GGUIWndChapterBossWinResult.instance.isShow);
            _decision.End();
            return;
        }
        await Task.WhenAll(HeroFlees(tasks, hero, boss, ours), BossGloats(tasks, boss));
        _decision.End();
        // Gives back the back key that EnterBossFight switched off.
        ZRGUIQueueMgr.instance.OpenRollBack(DuelRollBack);
        var next = Campaign.getPowerestCanAttackHero();
        // With no hero left who can attack, the panel is told 0 and the state change gets null.
        _selectHero?.Invoke(next?.id ?? 0);
        _changeState_BossChangeHero(next);
    }

    /// <summary>Runs at its foe, fast enough to be there after a second.</summary>
    static void _AttackRun(QXActor fighter, float fromMiddle)
    {
        var place = Place(PHASE3_FIGHT) + Vector3.UnitZ * fromMiddle;
        fighter.SetMoveSpeed(Vector3.Distance(fighter.pos, place));
        fighter.DoBossMoveToPosition(place, isFailed: false);
    }

    /// <returns>The life of its effects.</returns>
    Scope Strike(QXActor fighter, QXActor foe, List<SFXData> effects)
    {
        var life = _tasks.Inner();
        fighter.playAnimation(EActorState.ATTACK, foe.pos - fighter.pos);
        life.Run(async () =>
        {
            foreach (var effect in effects)
            {
                // The waits add up, so each time counts from the effect before: 0.3 and 0.2 play
                // at 0.3 and 0.5 seconds.
                await life.Wait(effect.time);
                life.playUISfx(effect.sfxIndex, fighter.getModelTransform(), static shown => shown.setLocalRotation(default));
            }
        });
        return life;
    }

    async Task Triumph(Scope tasks, QXActor hero)
    {
        await tasks.Wait(AttackAnimTime);
        hero.DoWin();
        SelfArmy!.Actors.ForEach(static rider => rider.DoWin());
        await tasks.Wait(WinAnimTime);
    }

    async Task BossFalls(Scope tasks, QXActor boss, Scope effects)
    {
        await tasks.Wait(HitDelay);
        // The blow of the loser is cut short when the winner's lands, so the rest of its effects
        // must not play.
        effects.End();
        // The panel gets all the life the boss has left, which must be read before the lines below
        // take it away.
        _bossTakeDamage?.Invoke(boss.HP);
        if (Point.refObj.boss_losetype == EChapterPointBossLossType.Death)
            boss.DoDying();
        else
        {
            boss.setHPNoAnimation(0);
            boss.playAnimation(EActorState.BOSS_HURT, -Vector3.UnitZ);
        }
        var flees = Point.refObj.boss_losetype == EChapterPointBossLossType.Flee;
        if (flees)
        {
            await tasks.Wait(HurtTime);
            SendAway(boss, PHASE3_ENEMY_FLEE_OUT, isBeaten: true);
        }
        // Each soldier gives up at a random moment within 0.6 seconds, so that they don't all move
        // as one.
        Escort.ForEach(soldier =>
            After(BattleUtils.Between(0, EnemyFailRandomTimeMax), () => soldier.playAnimation(EActorState.FAIL, -Vector3.UnitZ)));
        // For a flight the wait is the time of the way out at HeroSpeed, and the figure is removed
        // only after it. Otherwise the boss stays where he fell.
        await tasks.Wait(flees ? Vector3.Distance(boss.pos, Place(PHASE3_ENEMY_FLEE_OUT)) / HeroSpeed : DieAnimTime);
        if (flees)
            Dismiss(boss);
    }

    async Task HeroFlees(Scope tasks, QXActor hero, QXActor boss, Scope effects)
    {
        await tasks.Wait(HitDelay);
        effects.End();
        hero.playAnimation(EActorState.BOSS_HURT, boss.pos - hero.pos);
        // The hero may have grown since the figure was made.
        var wound = Point.enemyBossLife - _result!.bossLife;
        // The wound is the life before the fight less the life the server left: 500 and 380 give
        // 120. It must be worked out before updateInfo hands the new life to the point.
        boss.DoTakeDamage(wound, needHit: true);
        _bossTakeDamage?.Invoke(wound);
        Point.updateInfo(_result.armyNum, _result.bossLife);
        await tasks.Wait(HurtTime);
        _scene.boss_FightBackCameraAnimationData?.play();
        SendAway(hero, PHASE3_SELF_CHANGE_OUT, isBeaten: true);
        await tasks.Wait(1);
    }

    async Task BossGloats(Scope tasks, QXActor boss)
    {
        await tasks.Wait(AttackAnimTime);
        boss.DoWin();
        Escort.ForEach(static soldier => soldier.DoWin());
        await tasks.Wait(ArmyWinAnimTime);
        // The escort's cheer is shorter than the boss's, so the soldiers rest 0.317 seconds before
        // he does.
        Escort.ForEach(Rest);
        await tasks.Wait(WinAnimTime - ArmyWinAnimTime);
        boss.DoIdle();
    }

    /// <summary>Called when the window of the victory closes: goes straight on to the next chapter.</summary>
    void _dealWin()
    {
        if (_ui.checkCanContinue() && !Campaign.isAllClear())
            GQueueMainNodeBattle.Restart();
    }
}
