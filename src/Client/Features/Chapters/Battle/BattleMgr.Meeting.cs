/*
 * Runs the scenes before the duel with the boss: it puts the player's hero on the field, shows the
 * panel and swaps one hero for another. EnterBossInit leads to _dealBossInit, at once or after the
 * boss's own screen. From there the battle goes to BossIdle or, at a first meeting, through
 * _enterBossDealer to BossChangeHero and then to idle. How far the player has come is kept in _ui,
 * so a state that is entered again can skip what was already shown. _selfHeroInfo must be set
 * before BossChangeHero is entered, since that state builds its hero from it.
 */
using Client.Features.Heroes;
using static Client.Actors.EBattlePosition;
using static Client.Features.Chapters.EBattleState;

namespace Client.Features.Chapters;

// The boss is introduced, and the player is led to a hero who will face him.
partial class BattleMgr
{
    const float HeroSpeed = 12, ChangeTime = 1;

    HeroInfo? _selfHeroInfo;

    /// <summary>On the field; and coming in, or after that going out.</summary>
    QXActor? _selfHero, _selfChangeHero;
    Action<long>? _selectHero, _initBossLife, _bossTakeDamage;

    /// <summary>The player may choose and attack.</summary>
    bool _isInIdle;

    /// <summary>
    /// Compares ids, so moving on to another boss's point makes him a stranger again without any
    /// reset.
    /// </summary>
    bool IsBossIntroduced => _ui.curEnterPlayedPointId == Point.id;

    static void SendAway(QXActor hero, EBattlePosition to, bool isBeaten)
    {
        hero.SetMoveSpeed(HeroSpeed);
        if (isBeaten)
            hero.DoBossMoveToPosition(Place(to), isFailed: true);
        else
            hero.DoMoveToPosition(Place(to));
        hero.setVirtualDirection(Place(to) - hero.pos);
        hero.setModelDirection(Place(to) - hero.pos);
    }

    /// <summary>Nobody sees him before he looks like himself.</summary>
    static QXActor? _createBossSelfHero(HeroInfo? heroInfo, EBattlePosition at)
    {
        if (heroInfo == null)
            return null;
        var actorId = GRefdataCoreMgr.instance.general?.chapter_boss_battle_hero_actor_id ?? 0;
        var hero = MakeHero(actorId, heroInfo.power, Place(at), isOurs: true);
        // He is hidden as soon as his model has loaded and shown again once the guise is worn;
        // EnterBossChangeHero waits for that visibility before it lets him walk in.
        hero.regLoadDoneDelegate(() =>
        {
            hero.actorView?.setVisable(false);
            Guise.Wear(hero.getModelTransform()?.Object, heroInfo.heroRef.td_show, worn: () => hero.actorView?.setVisable(true));
        });
        return hero;
    }

    void EnterBossInit()
    {
        SelfArmy!.Actors.FindAll(static rider => rider.IsAlive).ForEach(Rest);
        if (_enemyHero == null)
            Debug.LogError("[Battle]进入BossInit状态时，Boss英雄还没创建出来");
        _enemyHero?.setHP(Point.enemyBossLife, force: true);
        if (IsBossIntroduced)
        {
            _selfHeroInfo =
                _ui.curSelectedHeroId != 0
                    ? PlayerHeroComponent.instance.getHeroInfo(_ui.curSelectedHeroId)
                    : Campaign.getPowerestCanAttackHero();
            _ui.curSelectedHeroId = _selfHeroInfo?.id ?? _ui.curSelectedHeroId;
            Dismiss(_selfHero);
            Dismiss(_selfChangeHero);
            _selfHero = _createBossSelfHero(_selfHeroInfo, PHASE3_SELF_INIT);
            _selfChangeHero = null;
        }
        SnapCamera();
        // The boss's screen is for a fresh meeting at full life: with a boss_life of 1000 and 600
        // left, or with operationStep at 1, the way goes straight to _dealBossInit.
        if (IsBossIntroduced || _ui.operationStep != 0 || Point.enemyBossLife < Point.refObj.boss_life)
        {
            GUIAddSceneCloudBridge.instance.setCanHideWnd();
            _dealBossInit();
        }
        else
        {
            var goOn = WhileWanted(_dealBossInit);
            GUIAddSceneCloudBridge.instance.setCanHideWnd(WhileWanted(() => _ui.showBattleBossVS(Point.refObj, goOn)));
        }
    }

    void _dealBossInit()
    {
        if (State != BossInit)
        {
            BattleLog.Trace($"showBattleBossVS回调 此时不是BossInit，不弹出BossBattleUI");
            return;
        }
        ShowBossPanel();
        _duels = 0;
        if (Campaign.getPowerestCanAttackHero() != null)
        {
            _enterBossDealer();
            return;
        }
        // Once told, the player counts as having met this boss, so the next EnterBossInit skips
        // the introduction.
        if (TellNobodyCanFight())
            _ui.curEnterPlayedPointId = Point.id;
        Change(BossIdle);
    }

    void ShowBossPanel()
    {
        _ui.showBossBattleUI(
            Point.refObj,
            _onSelectHero,
            _onBossAttack,
            () => _isInIdle,
            out _selectHero,
            out _initBossLife,
            out _bossTakeDamage);
        _initBossLife?.Invoke(Point.enemyBossLife);
        if (_selfHeroInfo != null)
            _selectHero?.Invoke(_selfHeroInfo.id);
    }

    /// <returns>False if the player has been told so at this point.</returns>
    bool TellNobodyCanFight()
    {
        if (_ui.nobodyCanFightPlayedPointId == Point.id)
            return false;
        _ui.nobodyCanFightPlayedPointId = Point.id;
        _ui.openNobodyCanFight(Point.refObj.Appearance);
        return true;
    }

    /// <summary>The first meeting: advice for those who are too weak, then a hero is proposed.</summary>
    void _enterBossDealer()
    {
        if (IsBossIntroduced)
        {
            Change(BossIdle);
            return;
        }
        // The step is raised before the advice opens, so when the window calls this method again
        // the check is passed over and a hero is proposed.
        if (_ui.operationStep == 0)
        {
            _ui.operationStep = 1;
            if (Campaign.getAllHeroCanFightSTR() < Point.enemyBossLife)
            {
                _ui.openHeroTrainWnd(WhileWanted(_enterBossDealer));
                return;
            }
        }
        var hero = Campaign.getBravestHero(Point.enemyBossLife);
        _selectHero?.Invoke(hero?.id ?? 0);
        _ui.openFightRequest(hero, _onBossAttack, () => _isInIdle);
        // The hero may be null here; EnterBossChangeHero then falls back to BossIdle with no one
        // new on the field.
        _changeState_BossChangeHero(hero);
        _ui.curEnterPlayedPointId = Point.id;
        _ui.operationStep = 0;
    }

    void _onSelectHero(long heroId)
    {
        if (_isInIdle)
            _changeState_BossChangeHero(PlayerHeroComponent.instance.getHeroInfo(heroId));
    }

    void _changeState_BossChangeHero(HeroInfo? newSelfHero)
    {
        _selfHeroInfo = newSelfHero;
        Change(BossChangeHero);
    }

    void EnterBossChangeHero()
    {
        _ui.curSelectedHeroId = _selfHeroInfo?.id ?? 0;
        // The newcomer is made before anyone is sent off, so if there is none the present hero
        // stays where he is.
        if (_createBossSelfHero(_selfHeroInfo, PHASE3_SELF_CHANGE_IN) is not { } next)
        {
            TellNobodyCanFight();
            Change(BossIdle);
            return;
        }
        Dismiss(_selfChangeHero);
        if (_selfHero != null)
            SendAway(_selfHero, PHASE3_SELF_CHANGE_OUT, isBeaten: false);
        _selfChangeHero = next;
        Plan(async tasks =>
        {
            await tasks.Until(() => next.actorView is { visable: true });
            next.SetMoveSpeed(HeroSpeed);
            next.DoMoveToPosition(Place(PHASE3_SELF_INIT));
            // The roles are swapped as he starts to walk: the old hero stays in _selfChangeHero,
            // where he is still ticked on his way out and is dismissed at the next change.
            _selfChangeHero = _selfHero;
            _selfHero = next;
            await tasks.Wait(ChangeTime);
            Change(BossIdle);
        });
    }
}
