/*
 * Drives one hero's model in the ring: its place, facing, animations, effects and buffs. load
 * takes a model from the pool, dresses it and switches it on, then runs the callbacks that
 * onLoaded has collected; discard gives it back and allows another load. Whatever is timed or
 * played hangs on Life, which each load renews and discard ends. Attacks and skills both go
 * through Present, which reads a show row and spreads its effects over the hero, the scene and the
 * targets.
 */
using System.Numerics;
using static Client.Features.Arena.ArenaBattle.Config;

namespace Client.Features.Arena;

/// <summary>What is seen of a hero in the ring. Until the model has come it only keeps its place and its facing.</summary>
public sealed class GTDUnitArenaHero(
    EUnitCamp camp, HeroRefObj row, HeroClassRefObj kind, Transform unitRoot,
    ArenaBattleHero_CacheMgr loader, GTDAddSceneArenaBattle showPlayer)
    : _IHeroPlayer
{
    /// <summary>Of the way that is left, in each frame.</summary>
    const float TurnShare = 0.2f;

    readonly GActorIndex _index = camp == EUnitCamp.ENEMY ? kind.enemy_actor_index : kind.player_actor_index;
    readonly Dictionary<long, Scope> _buffs = [];
    Action<_IHeroPlayer>? _waiting;
    ArenaHeroMono? _model;
    Quaternion _facing = Quaternion.Identity;
    Vector3 _place;
    bool _isMelee = true, _isAsked;

    /// <summary>All that is played on him, or flies at him, ends with it.</summary>
    public Scope Life { get; private set; } = new();

    /// <summary>
    /// Having a model is not enough: load switches its object on only when the guise is worn.
    /// </summary>
    public bool isLoaded => _model is { Object.Active: true };
    public Transform? rangeAttackPos => _model?.rangeAttackPos;
    public Transform? rangeAttackHitPos => _model?.rangeAttackHitPos;

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    public void load()
    {
        if (_isAsked)
            return;
        _isAsked = true;
        Life = new();
        // A discard followed by another load replaces Life, so the callbacks test the scope that
        // their own load began with.
        var life = Life;
        loader.popItem(_index, (_, model) =>
        {
            // A model that arrives after discard goes straight back to the pool.
            if (life.IsEnded || model == null)
            {
                loader.pushBackItem(_index, model);
                return;
            }
            _model = model;
            model.Transform.PutOn(unitRoot);
            Guise.Wear(model.Object, row.td_show, worn: () =>
            {
                // By now discard has already given the model back, and it may be in use elsewhere,
                // so it must not be touched.
                if (life.IsEnded)
                    return;
                // setPos and setFocus may have been called while there was no model to move.
                model.Transform.LocalPosition = _place;
                model.Transform.LocalRotation = _facing;
                // Switched on before the callbacks run, so that they find isLoaded true.
                model.Object.Active = true;
                var waiting = _waiting;
                _waiting = null;
                waiting?.Invoke(this);
            });
        });
    }

    public void discard()
    {
        // This stops effects, delayed actions and flights. The scopes of the buffs lie within
        // Life, so the dictionary only needs clearing.
        Life.End();
        _buffs.Clear();
        loader.pushBackItem(_index, _model);
        _model = null;
        _waiting = null;
        _isAsked = false;
    }

    public void onLoaded(Action<_IHeroPlayer> callback)
    {
        if (isLoaded)
            callback(this);
        else
            _waiting += callback;
    }

    public Transform? getHeadTipPos() => _model?.headTipPos;
    public Transform? getJumpValuePos() => _model?.jumpValuePos;

    /// <summary>
    /// Takes effect with the next trigger; the animation that is running is not changed.
    /// </summary>
    public void switchMode(bool isMelee) => _isMelee = isMelee;
    public void doIdle() => Animate(_isMelee ? meleeIdleTrigger : rangeIdleTrigger);
    public void doRun() => Animate(_isMelee ? meleeRunTrigger : rangeRunTrigger);
    public void doDie() => Animate(_isMelee ? meleeDieTrigger : rangeDieTrigger);
    public void doWin() => Animate(_isMelee ? meleeWinTrigger : rangeWinTrigger);
    public void doBeHurt(bool isCritial) => Animate(_isMelee ? meleeBeHurtTrigger : rangeBeHurtTrigger);
    public void doBeCure(bool isCritial) { }

    public void doAttack(bool isMelee, float animDurationMS, HeroIndex targetIndex) =>
        Present(isMelee ? kind.atk_show_id : kind.range_atk_show_id, animDurationMS, [targetIndex]);

    public void doCastSkill(float animDurationMS, int skillId, List<HeroIndex> targetList) =>
        Present(Tables.arenaSkillRefCore.getRef(skillId)?.arena_attack_show_id ?? 0, animDurationMS, targetList);

    public void playDrinkCure(Action onComplete)
    {
        // Without a model there is no effect whose end could be awaited, so the caller is told at
        // once.
        if (_model == null)
            onComplete();
        else
            Life.playUISfx(Tables.general!.arena_drink_cure_sfx_id, _model.sfxPos, playComplete: onComplete);
    }

    /// <summary>An effect that has a time of its own plays it out, whatever becomes of the buff.</summary>
    public void addBuff(long instanceId, long refId)
    {
        if (_model == null || Tables.arenaSkillBuffRefCore.getRef(refId) is not { } row)
            return;
        // A buff added again under the same id ends its earlier scope, which could no longer be
        // reached once the entry is overwritten.
        removeBuff(instanceId);
        var buff = Life.Inner();
        _buffs[instanceId] = buff;
        Life.playUISfx(row.effect_sfx, _model.sfxPos, effect =>
        {
            // An effect with a duration of -1 is discarded when the buff ends, while one of 2 is
            // tied only to Life.
            if (effect.sfxMono?.duration < 0)
                buff.Token.Register(effect.discard);
        });
    }

    public void removeBuff(long instanceId)
    {
        if (_buffs.Remove(instanceId, out var buff))
            buff.End();
    }

    public void setPos(Vector3 newPos)
    {
        _place = newPos;
        _model?.Transform.LocalPosition = newPos;
    }

    public void setFocus(Vector3 focusTarget, bool isFade)
    {
        // A target at his own place gives no direction, so he keeps the facing he had.
        if (focusTarget != _place)
            _facing = Angles.Look(focusTarget - _place, Vector3.UnitY);
        if (!isFade)
            _model?.Transform.LocalRotation = _facing;
    }

    /// <summary>
    /// Of a turn, about 80 percent is left after one frame, 64 after two and 51 after three.
    /// </summary>
    public void update(float deltaTime) =>
        _model?.Transform.LocalRotation = Quaternion.Lerp(_model.Transform.LocalRotation, _facing, TurnShare);

    public void playAttackOrHitSfx(long sfxId, float delayMS, float rate) => Play(sfxId, _model?.sfxPos, delayMS, rate);

    internal void Play(long sfxId, Transform? parent, float delayMS, float rate) =>
        After(delayMS, () => Life.playUISfx(sfxId, parent, effect => effect.sfxMono?.setPlaySpeed(rate)));

    /// <summary>Runs the action after a delay in real time, unless he is gone by then.</summary>
    internal void After(float delayMS, Action action) => Life.Run(async () =>
    {
        // A delay of 250 waits for 0.25 seconds; 0 or less does not wait.
        if (delayMS > 0)
            await Life.Wait(delayMS / 1000);
        action();
    });

    void Animate(string trigger, float speed = 1)
    {
        // Plain triggers set the speed back to 1, so the stretched rate of an attack does not
        // carry over into idling or running.
        _model?.setAnimatorSpeed(speed);
        _model?.setAnimatorTrigger(trigger);
    }

    /// <summary>The show is stretched to the time that it is given; effects on others only begin later.</summary>
    void Present(long showId, float durationMS, List<HeroIndex> targets)
    {
        if (_model == null || Tables.arenaAttackShowRefCore.getRef(showId) is not { } show)
            return;
        // A show of 1200 that is given 600 runs at rate 2, and an effect delayed by 300 starts
        // after 150. If either time is not positive the rate is 1, which also keeps the divisions
        // below from dividing by zero.
        var rate = show.duration > 0 && durationMS > 0 ? show.duration / durationMS : 1;
        Animate(show.anim_trigger_name, rate);
        show.self_sfx.ForEach(effect => playAttackOrHitSfx(effect.sfx_index_id, effect.delay / rate, rate));
        show.scene_sfx.ForEach(effect => showPlayer.playSceneSfx(this, effect.sfx_index_id, effect.delay / rate, 1));
        // Targets that are not in the ring drop out. With two shots in the row and three targets,
        // six bullets are asked for.
        foreach (var target in targets.Select(showPlayer.getHeroUnit).OfType<GTDUnitArenaHero>())
        {
            show.target_sfx.ForEach(effect => target.playAttackOrHitSfx(effect.sfx_index_id, effect.delay / rate, 1));
            show.range_attack.ForEach(shot => showPlayer.shootRangeAttack(shot, this, target));
        }
    }
}
