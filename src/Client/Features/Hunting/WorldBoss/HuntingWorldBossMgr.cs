/*
 * Owns the actors, the arrows and the state of the staged fight. The constructor builds and
 * dresses the actors, brings forward the heroes already attacking, picks the state and only then
 * subscribes. Selected heroes step forward; a hit lets its archer shoot, sends him back and passes
 * the number to the window. A batch result returns the state to Start, and a kill or the end of
 * the time brings End. Tasks and subscriptions hang on _scope, which discard ends before it
 * removes the actors.
 */
using System.Numerics;
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

/// <summary>
/// None lasts only while the constructor builds. Start means that no attack is running, Attack that
/// one is, End that the boss is dead or the time is up.
/// </summary>
public enum EHuntingBossState { None, Start, Attack, End }

/// <summary>
/// Stages the fight as the server tells it: the boss, the player's archers and their arrows. The window shows the numbers.
/// </summary>
public sealed partial class HuntingWorldBossMgr
{
    /// <summary>
    /// The archers share one actor; only what Dress puts on them makes them look different.
    /// </summary>
    const long HERO_ACTOR_ID = 1401;
    const float HERO_FORWARD_DISTANCE = 3, HERO_FORWARD_SPEED = 6, ARRAW_FLY_TIME = 0.5f, DrawSeconds = 0.6f, BowHeight = 1.8f;

    /// <summary>
    /// Carries the tasks, the ticking and the subscriptions, so that ending it stops them together.
    /// </summary>
    readonly Scope _scope = new();
    readonly StateMachine<EHuntingBossState> _fsm = new(EHuntingBossState.None);
    readonly GameObject_CacheMgr _pool = new("HuntingBoss_CacheRoot", 1, 20);
    readonly Quiver _quiver;
    readonly HuntingActor _boss;
    /// <summary>
    /// The index is the slot, the same as in _forward and _faces.
    /// </summary>
    readonly HuntingActor[] _archers;

    /// <summary>For whom each archer has stepped forward; 0 for one who hasn't.</summary>
    readonly long[] _forward = new long[General.hunting_boss_hero_count];

    /// <summary>As whom each archer is seen: the first of the player's heroes, until others are chosen.</summary>
    readonly long[] _faces = new long[General.hunting_boss_hero_count];

    /// <summary>Of the arrow in flight.</summary>
    Scope? _shot;

    /// <summary>
    /// Kept until it is shown, so that discard can still hand it over if the clearing closes during
    /// the delay.
    /// </summary>
    GS2GC_026_053_OnGainWorldBossRankReward? _reward;

    public HuntingWorldBossMgr()
    {
        _quiver = new(_pool, new(5000, 901));
        // Must stand before the changeState further down, or a fight joined in the middle would
        // enter Attack without starting the pet.
        _fsm.Add(EHuntingBossState.Attack, enter: _ => _scope.Run(_onEnterAttack)).Add(EHuntingBossState.End, enter: _ => _onEnterEnd());
        _boss = HuntingActor.On(EHuntingBossPosType.WORLD_BOSS_POS, Rows.huntingPetRefCore.getRef(Siege.BossId)?.variation_actor_id ?? 0,
            static boss => boss.actorView!.animator?.CrossFade("win", 0.2f));
        // Each archer walks once he is loaded, and Walk then reads _forward as it is at that
        // moment. He is passed as an argument because _archers may not be assigned yet when the
        // callback comes.
        _archers =
        [
            .. _forward.Select((_, slot) => HuntingActor.On(EHuntingBossPosType.HERO1 + slot, HERO_ACTOR_ID, archer => Walk(archer, slot))),
        ];
        var party = Siege.Party.Everybody;
        // Faces are given out before the queue is brought forward, so that popHeroActor finds each
        // hero's own archer. If the party is smaller than the row, the remaining archers get 0.
        for (var slot = 0; slot < _archers.Length; slot++)
            Dress(slot, party.ElementAtOrDefault(slot)?.HeroId ?? 0);
        _onInitPet();
        Siege.attackingHeroQueue.ForEach(popHeroActor);
        changeState(Siege.attackingHeroQueue.Count > 0 ? EHuntingBossState.Attack : EHuntingBossState.Start);

        // Hearing begins last, when the actors that the handlers use are there.
        Siege.OnHuntingWorldBossResult.Hear(_scope, result => _scope.Run(() => _onHuntingWorldBossResult(result)));
        Siege.OnHuntingWorldBossRankReward.Hear(_scope, reward => _scope.Run(() => _onHuntingWorldBossRankReward(reward)));
        Siege.OnWorldBossTimeEnd.Hear(_scope, () => changeState(EHuntingBossState.End));
        Hear(WinMsgType.ON_HUNTING_BOSS_SELECT_HERO, args => popHeroActor((long)args[0]!));
        Hear(WinMsgType.ON_HUNTING_BOSS_CANCEL_HERO, args => pushBackHeroActor((long)args[0]!));
        Hear(WinMsgType.ON_HUNTING_BOSS_OTHER_PET_SHOW, args => _onHuntingBossOtherPetShow((List<Common_WorldBossAttack>)args[0]!));
        Hear(WinMsgType.ON_HUNTING_BOSS_SINGLE_DAMAGE, args =>
            _scope.Run(() => _onHuntingBossSingleDamage((GS2GC_026_054_OnOneHeroAttackBoss)args[0]!)));
        Hear(WinMsgType.ON_HUNTING_PET_IN_BATTLE, _ => _onInitPet());
        _scope.EveryFrame(tick);
    }

    public EHuntingBossState State => _fsm.State;

    static HuntingBossPositionMgr Places => HuntingBossPositionMgr.instance;
    static Vector3 BossPlace => Places.getTDPosByType(EHuntingBossPosType.WORLD_BOSS_POS);

    /// <summary>
    /// Where the arrows strike: the place of the loaded actor, or until then a point 10 above the
    /// boss's stand.
    /// </summary>
    Vector3 Heart => _boss.actorView?.monoActor?.transGo?.Position ?? BossPlace + new Vector3(0, 10, 0);

    public void changeState(EHuntingBossState state) => _fsm.Change(state);

    /// <summary>
    /// Brings a hero forward, preferably as the archer who has his face already, otherwise as the
    /// first free one. With faces 11, 12, 13 and only 12 forward, hero 13 takes slot 2, while hero
    /// 14 takes slot 0 and changes its face to 14.
    /// </summary>
    public void popHeroActor(long heroId)
    {
        if (_forward.Contains(heroId))
            return;
        var slot = Array.IndexOf(_faces, heroId);
        if (slot < 0 || _forward[slot] != 0)
            slot = Array.IndexOf(_forward, 0);
        // More heroes than archers: the one left over isn't staged, and neither are his hits,
        // which are looked up in _forward.
        if (slot < 0)
        {
            Log.Error("pop actor is null.");
            return;
        }
        _forward[slot] = heroId;
        Dress(slot, heroId);
        Walk(_archers[slot], slot);
    }

    public void pushBackHeroActor(long heroId)
    {
        // 0 is turned away because it marks a free slot and would be found as one. The face is
        // kept, so the hero can step out of the same slot again.
        if (heroId == 0 || Array.IndexOf(_forward, heroId) is not (>= 0 and var slot))
            return;
        _forward[slot] = 0;
        Walk(_archers[slot], slot);
    }

    public void discard()
    {
        // Comes first, so that no task or tick reaches for an actor that is gone. The task that
        // would have shown a waiting reward ends with it, hence the ShowReward that follows.
        _scope.End();
        ShowReward();
        foreach (var actor in (HuntingActor?[])[_boss, _pet, .. _archers])
            actor?.discard();
        _pool.discard();
    }

    void Hear(WinMsgType type, Action<object?[]> hearer)
    {
        // The same delegate goes to both calls, and the token of the scope sees to the removal.
        WinMsg.RegisterMsg(type, hearer);
        _scope.Token.Register(() => WinMsg.UnregisterMsg(type, hearer));
    }

    void tick()
    {
        foreach (var archer in _archers)
            Tick(archer);
        if (_pet != null)
            Tick(_pet);

        static void Tick(HuntingActor actor)
        {
            actor.lateUpdate();
            // Whoever is running keeps looking where he goes; whoever stands turns to the boss.
            if (actor.actorView is { State: not EHuntingActorState.Move } view)
                view.setDestDirection(BossPlace);
        }
    }

    void Dress(int slot, long heroId)
    {
        _faces[slot] = heroId;
        var archer = _archers[slot];
        // Reads _faces[slot] when the actor is loaded instead of keeping heroId: if 11 and then 12
        // are assigned during loading, both callbacks dress him as 12.
        archer.regLoadDoneDelegate(() => Guise.Wear(archer.actorView?.gameObject, Rows.heroRefCore.getRef(_faces[slot])?.td_show));
    }

    /// <summary>Sends the archer to where he belongs now.</summary>
    void Walk(HuntingActor archer, int slot)
    {
        if (Places.getTransformByType(EHuntingBossPosType.HERO1 + slot) is not { } stand)
            return;
        archer.actorView?.setMoveSpeed(HERO_FORWARD_SPEED);
        // The goal is the stand itself while the slot is free, and 3 ahead of it once a hero has
        // taken it.
        Run(archer, stand.Position + stand.Forward * (_forward[slot] == 0 ? 0 : HERO_FORWARD_DISTANCE));
    }

    static void Run(HuntingActor actor, Vector3 goal)
    {
        actor.actorView?.setDestDirection(goal);
        actor.changeMoveState(goal);
    }

    /// <summary>A hit that comes while an arrow is on its way takes the place of that one.</summary>
    async Task _onHuntingBossSingleDamage(GS2GC_026_054_OnOneHeroAttackBoss hit)
    {
        if (State == EHuntingBossState.End || Array.IndexOf(_forward, hit.heroId) is not (>= 0 and var slot))
            return;
        _shot?.End();
        _shot = _scope.Inner();
        // Ends the shot on each way out, also the early return below; Landed waits for exactly
        // that.
        using var shot = _shot;
        var archer = _archers[slot];
        archer.changeAttackState(once: true);
        // 0.6 s to draw and 0.5 s to fly: the number appears about 1.1 s after the hit was
        // reported.
        await shot.Wait(DrawSeconds);
        // Gives the arrow 0.4 s, a little less than the wait below, so that it arrives before the
        // blow is shown. Start and goal are passed as functions because archer and boss may move.
        _quiver.Shoot(shot, () => archer.pos + Vector3.UnitY * BowHeight, () => Heart, ARRAW_FLY_TIME - 0.1f, arc: 1.2f);
        await shot.Wait(ARRAW_FLY_TIME);
        // The fight can have ended during the waits, and entering End has then already sent the
        // archers back.
        if (State == EHuntingBossState.End)
            return;
        pushBackHeroActor(hit.heroId);
        WinMsg.SendMsg(WinMsgType.ON_HUNTING_BOSS_SINGLE_DAMAGE_SHOW, hit, Heart);
        _scope.playUISfx(Sfx.WorldHit, _boss.actorView?.monoActor?.transGo);
        _boss.changeNoneState();
        _boss.actorView?.animator?.CrossFade(hit.hpLeft > 0 ? "hurt" : "death", 0.1f);
    }

    /// <summary>
    /// Done at once if nothing has been shot or the last shot is over.
    /// </summary>
    Task Landed() => _scope.Until(() => _shot is not { IsEnded: false });

    async Task _onHuntingWorldBossResult(GS2GC_026_055_OnBatchAttackResult result)
    {
        // Leaving Attack right away stops the pet's biting, while the last arrow may still fly.
        // After it has landed, a kill brings End, whose entry sends the archers back; otherwise
        // they are sent back here, unless a new attack has begun meanwhile.
        changeState(EHuntingBossState.Start);
        await Landed();
        if (result.isKilled)
            changeState(EHuntingBossState.End);
        else if (State == EHuntingBossState.Start)
            _onEnterEnd();
    }

    /// <summary>The killer's reward comes after the victory.</summary>
    async Task _onHuntingWorldBossRankReward(GS2GC_026_053_OnGainWorldBossRankReward reward)
    {
        _reward = reward;
        await _scope.Wait(GGUIWndHuntingWorldBoss.KillDelay);
        // One frame more lets whatever waits for the same KillDelay go first.
        await _scope.NextFrame();
        ShowReward();
    }

    void ShowReward()
    {
        if (_reward != null)
            ZRUINoticeMgr.instance.addDealer(new NoticeDealer_WorldBossRankReward(_reward.rank, _reward.itemList));
        // Cleared so that the delayed task and discard, which both come here, don't show it twice.
        _reward = null;
    }

    /// <summary>
    /// Sends back everybody who is still forward. It runs over a copy while pushBackHeroActor
    /// changes _forward, and the zeros of free slots are passed over there.
    /// </summary>
    void _onEnterEnd() => Array.ForEach([.. _forward], pushBackHeroActor);
}
