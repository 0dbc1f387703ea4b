/*
 * Shows the chase in the scene: the beast, the ring that beats on it, and pooled riders in a fixed
 * number of slots. Meet takes up a beast and sets the pace to full; from then on _playBgMoveUpdate
 * moves the land each frame and sets riders and beast on the ground. Riders come and go by hero id
 * through _popActor and _pushBackActor, while _playShootArrow and Fell are tasks that end when
 * their show is over. _pace and _lag link these parts: a pace of 0 stops the update, and a lag
 * above 0 marks a beast that has fallen.
 */
using System.Numerics;
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

/// <summary>
/// What is seen of the chase: the beast, the target that beats on it, and a rider for each chosen hero. All goes with its
/// scope.
/// </summary>
sealed class ChaseField
{
    const long RiderActor = 1402;
    const float DrawSeconds = 0.4f, BowHeight = 2.6f, Arc = 2.6f;
    const float TumbleSeconds = 0.6f, ReinSeconds = 1.2f, HaltSeconds = 0.3f, TurnSeconds = 1.6f, RestSeconds = 1;

    /// <summary>So far it slides and lies beyond the place where it is hit.</summary>
    const float FallLength = 8;

    readonly Scope _scope;
    readonly GameObject_CacheMgr _pool = new("HuntingBoss_CacheRoot", 1, 10);
    readonly Quiver _quiver;
    /// <summary>
    /// The index of a slot also picks the rider's place, ARROW1 + slot, so he keeps his slot until
    /// he is pushed back. Null marks a free one.
    /// </summary>
    readonly Rider?[] _riders = new Rider?[General.hunting_boss_hero_count];
    HuntingBossInfo? _info;
    HuntingActor? _beast;
    /// <summary>
    /// Animation ids in the order beast, first ground, second ground, target. Fell stops the first
    /// and _getCurShootPosition reads the last, so the order must stay.
    /// </summary>
    long[] _motions = [];

    /// <summary>The riders' part of the full speed, and the part of their way by which the beast stays behind them.</summary>
    float _pace, _lag;

    sealed record Rider(long HeroId)
    {
        public Actor3DModel? Model { get; set; }
    }

    public ChaseField(Scope scope)
    {
        _scope = scope;
        _quiver = new(_pool, new(5000, 902));
        scope.EveryFrame(_playBgMoveUpdate);
        scope.Token.Register(() =>
        {
            // Clear hands the figures back to the pool, so it has to run before the pool is
            // discarded.
            Clear();
            _pool.discard();
        });
    }

    static GTDAddSceneHuntingBoss Land => GTDAddSceneHuntingBoss.instance;
    static HuntingBossPositionMgr Places => HuntingBossPositionMgr.instance;
    static AnimationGroupRegisterCenter Motions => AnimationGroupRegisterCenter.instance;
    static GActorIndex? RiderModel => Rows.actorRefCore.getRef(RiderActor)?.model;

    /// <summary>
    /// The type is an offset from BOSS_POS: type 2 gives the place two after it. Without a beast,
    /// or with a type of 0 or less, there is no target.
    /// </summary>
    public Transform? Target =>
        _info is { BossType: > 0 and var type } ? Places.getTransformByType(EHuntingBossPosType.BOSS_POS + (int)type) : null;

    /// <summary>The more often it was attacked, the wilder it runs and the faster its target beats.</summary>
    public void Meet(HuntingBossInfo info, HuntingBossRefObj row, int attacks)
    {
        // A beast that still runs is kept if the next one has the same actor. One that has fallen
        // is replaced even then, since it lies behind in its death pose.
        if (_beast == null || _lag > 0 || _info?.ActorId != info.ActorId)
        {
            _beast?.discard();
            _beast = HuntingActor.On(EHuntingBossPosType.BOSS_POS, info.ActorId, static beast =>
                beast.actorView!.playAnimation(EHuntingActorState.Move));
        }
        // Has to come before _lag is reset, as the lag is what tells that a beast was left lying.
        if (_lag > 0)
            Land.RideOn();
        _info = info;
        _pace = 1;
        _lag = 0;
        // The count of attacks is capped at the last entry: in a list of three, 0, 1 and 2 pick
        // their own entry and 5 picks the third. An empty list gives index -1 and so the default
        // id.
        _motions =
        [
            .. new[] { row.boss_ani_list, row.bg1_ani_list, row.bg2_ani_list, row.target_ani_list }.Select(list =>
                list.ElementAtOrDefault(Math.Min(attacks, list.Count - 1))),
        ];
        Array.ForEach(_motions, static id => Motions.doAnimatorPlay(id));
        // The callback looks at _beast again when it runs, so the ring stays hidden if the field
        // has been cleared by then.
        _beast.regLoadDoneDelegate(() => _refreshTarget(_beast is { isLoaded: true }));
    }

    /// <summary>The key point in which the target is now; -1 for none.</summary>
    public int _getCurShootPosition()
    {
        var id = _motions.LastOrDefault();
        var beat = Motions.getFirstData(id);
        // The progress of the ring's animation at the moment of the call decides the key point, so
        // the caller must ask before it awaits the arrows.
        if (beat?.animator is { } animator)
            return _info!.KeyPointAt(animator.Current.NormalizedTime);
        Log.Error($"{(beat == null ? "targetAniRegData" : "targetAni")} is null. _m_lTargetAniId = {id}");
        return -1;
    }

    public void _popActor(long heroId)
    {
        var slot = Array.IndexOf(_riders, null);
        if (slot < 0 || _info is not { CurBlood: > 0 } || Array.Exists(_riders, one => one?.HeroId == heroId))
            return;
        var rider = new Rider(heroId);
        // The slot is taken before the figure arrives, so that a second call for the same hero is
        // refused and a push back can find him.
        _riders[slot] = rider;
        _pool.popItem(RiderModel, (index, figure) =>
        {
            // The hero may have been dropped, or dropped and chosen again, while the figure was
            // loading. Records compare by value, so only the reference tells this request from a
            // later one for the same hero.
            if (!ReferenceEquals(_riders[slot], rider) || figure == null)
            {
                _pool.pushBackItem(index, figure);
                return;
            }
            figure.Transform.PutOn(Places.getTransformByType(EHuntingBossPosType.ARROW1 + slot));
            rider.Model = figure.Get<Actor3DModel>();
            // Model is null again once the rider is pushed back. The null checks here and in
            // CatchUp keep late callbacks off a figure that has returned to the pool.
            Guise.Wear(figure, Rows.heroRefCore.getRef(heroId)?.td_show, worn: () => rider.Model?.Object.Active = true);
            // He catches up from behind.
            figure.Transform.LocalPosition = new(0, 0, -7);
            Tween.Value(-7, 0, 0.7f, CatchUp, figure).In(_scope);

            void CatchUp(float z) => rider.Model?.Transform.LocalPosition = rider.Model.Transform.LocalPosition with { Z = z };
        });
    }

    public void _pushBackActor(long heroId)
    {
        if (Array.FindIndex(_riders, one => one?.HeroId == heroId) is not (>= 0 and var slot))
            return;
        // If the figure hasn't come yet, emptying the slot is enough: the callback in _popActor
        // then gives it back.
        if (_riders[slot]!.Model is { } model)
            _pool.pushBackItem(RiderModel, model.Object);
        _riders[slot]!.Model = null;
        _riders[slot] = null;
    }

    public void _pushBackAllActor() => _riders.OfType<Rider>().ToList().ForEach(rider => _pushBackActor(rider.HeroId));

    /// <summary>Ends when the arrows have landed.</summary>
    public async Task _playShootArrow(float seconds)
    {
        _refreshTarget(false);
        var archers = _riders.Select(static rider => rider?.Model).OfType<Actor3DModel>().ToList();
        archers.ForEach(static archer => archer.animator?.CrossFadeByPart("attack", 0.1f));
        // The draw is part of the given time: of 2 seconds, 0.4 go to the draw and 1.6 to the
        // flight.
        await _scope.Wait(DrawSeconds);
        // Both ends are passed as functions because riders and beast ride on meanwhile. The arc
        // grows by 0.3 for each archer: 2.6, 2.9, 3.2.
        foreach (var (at, archer) in archers.Index())
            _quiver.Shoot(
                _scope,
                () => archer.Transform.Position + Vector3.UnitY * BowHeight,
                () => Target?.Position ?? default,
                seconds - DrawSeconds,
                Arc + 0.3f * at);
        await _scope.Wait(seconds - DrawSeconds);
        _scope.playUISfx(Sfx.WorldHit, _beast?.actorView?.monoActor?.transGo);
    }

    /// <summary>The beast breaks down on dry land, and the riders rein in around it. Ends when it has lain there for a moment.</summary>
    public async Task Fell()
    {
        await _scope.Until(() => !IsAtWater());
        Motions.doAnimatorStop(_motions[0]);
        _beast?.regLoadDoneDelegate(() => _beast?.actorView?.animator?.CrossFade("death", 0.1f));
        // The beast comes to lie within 0.6 seconds, while the riders need 1.2 to stop. The idle
        // pose starts to blend in at 0.9 and is complete just as the pace reaches 0. With the
        // rest, the task ends 2.2 seconds after dry land is found, when the camera's turn of 1.6
        // is long over.
        Tween.Value(0, 1, TumbleSeconds, part => _lag = part).In(_scope);
        Tween.Value(1, 0, ReinSeconds, part => _pace = part).With(Ease.InOut).In(_scope);
        Tween.Value(0, 1, TurnSeconds, part => Land.TurnTo(_beast?.actorView?.Trans.Position ?? default, part)).With(Ease.InOut).In(_scope);
        await _scope.Wait(ReinSeconds - HaltSeconds);
        foreach (var rider in _riders)
            rider?.Model?.animator?.CrossFade("idle", HaltSeconds);
        await _scope.Wait(HaltSeconds + RestSeconds);
    }

    /// <summary>
    /// Tests the beast's place and the one where its slide would end: at Z 100 these are 100 and
    /// 108. A beast without a view counts as on land, so Fell doesn't wait for it.
    /// </summary>
    bool IsAtWater() =>
        _beast?.actorView?.Trans.Position is { } place
        && (BattlePosMgr.instance.isPosInRiver(place.X, place.Z) || BattlePosMgr.instance.isPosInRiver(place.X, place.Z + FallLength));

    void Clear()
    {
        _pushBackAllActor();
        _refreshTarget(false);
        Array.ForEach(_motions, Motions.doAnimatorStop);
        _beast?.discard();
        _beast = null;
        _pace = 0;
    }

    void _refreshTarget(bool isShown)
    {
        // Goes through all four rings, so that the one of an earlier beast type is hidden when the
        // type changes.
        for (var kind = EHuntingBossPosType.BOSS_TARGET1; kind <= EHuntingBossPosType.BOSS_TARGET4; kind++)
            if (Places.getTransformByType(kind) is { } target)
                target.LocalScale = new(isShown && target == Target ? 1 : 0);
    }

    void _playBgMoveUpdate()
    {
        if (_pace == 0)
            return;
        var way = Land.Advance(_pace * (float)Time.Delta);
        foreach (var rider in _riders)
            if (rider?.Model is { } model)
            {
                var place = BattleUtils.getGroundPoint(model.Transform.Position);
                model.Transform.Position = place;
                model.setIsInRiver(BattlePosMgr.instance.isPosInRiver(place.X, place.Z));
            }
        // The land has already carried the beast along by the way. A lag of 0 leaves it among the
        // riders, 0.25 takes back a quarter of the step, and 1 takes back all of it, so the beast
        // lies still.
        if (_beast?.actorView?.Trans is { } beast)
            beast.Position = BattleUtils.getGroundPoint(beast.Position - _lag * way);
    }
}
