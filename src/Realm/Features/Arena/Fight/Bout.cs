/*
 * Simulates one round and writes its replay. Fight lines both sides up, serves the wine and then
 * calls Step every 50 ms until one side has fallen. In a step the due actions run first, then idle
 * heroes act, then runners move. Act never hurts anybody itself: Strike and Cast plan their
 * effects with After, and those land through the methods of the other half. All of it shares the
 * clock _now, and Tell files each operation under that time.
 */
using System.Numerics;

namespace Realm.Features.Arena;

/// <summary>One round, fought in small steps of time on a ground of the measures that the replay's ring has.</summary>
sealed partial class Bout(Match match, List<Duelist> ours, List<Duelist> theirs)
{
    const int StepMs = 50;

    /// <summary>
    /// In metres: from the middle to each rank, between neighbours in it, how far a weapon reaches, and how near two can
    /// come.
    /// </summary>
    const float RankX = 3.6f, Spacing = 2.4f, Reach = 2.4f, Girth = 2.2f;

    /// <summary>Rage for giving a blow and for getting one, each multiplied by the recovery of the hero's class.</summary>
    const int RageOfBlow = 16, RageOfWound = 5;

    /// <summary>Each family of wines brings the buff that many rows after this one.</summary>
    const long WineBuffs = 3500;

    readonly List<Duelist> _all = [.. ours, .. theirs];
    readonly List<BattleTimeLine> _lines = [];
    /// <summary>
    /// Ordered by time and then by the order of planning, as the queue alone promises no order
    /// among equals.
    /// </summary>
    readonly PriorityQueue<Action, (int Ms, int Order)> _planned = new();
    int _now, _plans;

    bool IsOver => !ours.Exists(static one => one.IsAlive) || !theirs.Exists(static one => one.IsAlive);

    public BattleRound Fight(int number, ArenaWineRefObj? wine)
    {
        LineUp(ours, -RankX);
        LineUp(theirs, RankX);
        // Recorded before the wine is drunk, so that its heals reach the replay apart, as
        // wineEffects.
        var start = new BattleInit(ours.ConvertAll(static one => one.ToRecord()), theirs.ConvertAll(static one => one.ToRecord()), []);
        if (wine != null)
            start.wineEffects = Drink(wine);
        for (; !IsOver; _now += StepMs)
            Step();
        // Survivors may still hold boons whose timers no longer run once the loop has ended.
        _all.ForEach(Cleanse);
        return new(
            number,
            wine?.id ?? 0,
            start,
            _lines,
            new(ours.Exists(static one => one.IsAlive), (short)theirs.Count(static one => !one.IsAlive)));
    }

    void LineUp(List<Duelist> side, float x)
    {
        foreach (var (at, one) in side.Index())
        {
            // Centres the rank around 0: five heroes stand at -4.8, -2.4, 0, 2.4 and 4.8.
            one.Place = new(x, (at - (side.Count - 1) / 2f) * Spacing);
            one.Target = null;
            one.IsRunning = false;
            // Up to half a second of delay keeps the heroes from all starting in the same step.
            one.FreeMs = match.Dice.Next(500);
        }
    }

    List<WineEffect> Drink(ArenaWineRefObj wine)
    {
        var heals = new List<WineEffect>();
        foreach (var one in ours)
        {
            // Heals no more than is missing: with 100 missing and 200 granted it is 100. Whoever
            // is at full health gets no entry, but still gets the buff.
            if (Math.Min(one.MaxHp - one.Hp, one.MaxHp * wine.hp_resore_per / Chance.Always) is > 0 and var heal)
            {
                one.Hp += heal;
                heals.Add(new(one.Index, heal, one.Hp));
            }
            // A quality of 3 gives 2000 + 6000 = 8000 ms.
            Bless(one, WineBuffs + wine.wine_type, 2000 + 2000 * (int)wine.wine_quality);
        }
        return heals;
    }

    void Step()
    {
        // An action due at 120 runs in the step at 150. The end is checked before each one,
        // because the one before may have felled the last of a side.
        while (!IsOver && _planned.TryPeek(out _, out var due) && due.Ms <= _now)
            _planned.Dequeue()();
        if (IsOver)
            return;
        // Both sides have somebody alive here and acting kills nobody, so Act can count on a foe.
        foreach (var one in _all.Where(one => one.IsAlive && one.FreeMs <= _now))
            Act(one);
        foreach (var one in _all.Where(static one => one is { IsAlive: true, IsRunning: true }))
            Run(one);
    }

    /// <summary>He slides past those who are in his way.</summary>
    void Run(Duelist one)
    {
        // A speed of 4 makes 0.2 m a step. Act lets a hero run only towards a target beyond Reach,
        // and chooses anew in each step of the run.
        one.Place += Vector2.Normalize(one.Target!.Place - one.Place) * one.Class.move_speed * StepMs / 1000;
        // Pushes him out to Girth exactly: at a distance of 2 he moves by a tenth of the gap, to
        // 2.2. Requiring more than 0 leaves out himself and avoids a division by zero.
        foreach (var other in _all)
            if (other.IsAlive && Distance(one, other) is > 0 and < Girth and var distance)
                one.Place += (one.Place - other.Place) * (Girth / distance - 1);
    }

    void Act(Duelist one)
    {
        // The known target is kept while alive, unless it is out of reach and another foe is
        // within it.
        var nearest = Foes(one).MinBy(foe => Distance(one, foe))!;
        // Nobody runs past a foe who stands in the way.
        var target =
            one.Target is { IsAlive: true } known && (Distance(one, known) <= Reach || Distance(one, nearest) > Reach) ? known : nearest;
        var isNear = Distance(one, target) <= Reach;
        var runs = one.Charges && !isNear && one.Class.move_speed > 0;
        // Told at the start of a run or on a change of target, not in each step.
        if (runs && (!one.IsRunning || one.Target != target))
            Tell(new BattleOp_RunToTarget(
                one.Index,
                target.Index,
                (short)Math.Clamp((Distance(one, target) - Reach) / one.Class.move_speed * 1000, 1, short.MaxValue)));
        // Must be set before Cast, since Select reads the target from here.
        one.Target = target;
        one.IsRunning = runs;
        if (runs)
            return;
        // Without full rage, a skill or a row for its technique, he strikes as usual.
        if (one is { Rage: Duelist.FullRage, Skill: { } skill }
            && match.Tables.arenaTechniqueRefCore.getRef(skill.skill_id) is { } technique)
            Cast(one, skill, technique);
        else
            Strike(one, target, isNear);
    }

    void Strike(Duelist one, Duelist target, bool isMelee)
    {
        var show = match.Tables.arenaAttackShowRefCore.getRef(isMelee ? one.Class.atk_show_id : one.Class.range_atk_show_id);
        // Attack speed divides the cooldown, so twice the speed halves the pause. It never falls
        // below one step.
        var pause = (int)
            Math.Max(StepMs, (long)one.Class.atk_cd * Chance.Always / one.With(EFightingFixParams.ATTACK_SPEED_PER, Chance.Always));
        one.FreeMs = _now + pause;
        Tell(new BattleOp_Attack(one.Index, target.Index, (int)Math.Clamp(show?.duration ?? pause, 1, pause), isMelee));
        Enrage(one, one.Class.rage_recovery * RageOfBlow);
        After(Flight(show, one, target) ?? (int)one.Class.atk_affect_delay, () =>
        {
            // A melee blow is lost if the striker falls before it lands; a shot already under way
            // still hits.
            if (one.IsAlive || !isMelee)
                Hit(one, target, percent: 100);
        });
    }

    void Cast(Duelist one, ArenaSkillRefObj skill, ArenaTechniqueRefObj technique)
    {
        var show = match.Tables.arenaAttackShowRefCore.getRef(skill.arena_attack_show_id);
        var targets = Select(one, technique.targets);
        var duration = (int)Math.Max(StepMs, show?.duration ?? one.Class.atk_cd);
        // The first argument of the description is the strength in percent; if it is missing or no
        // number, 100 is used.
        var percent = int.TryParse(skill.desc_args.FirstOrDefault(), out var strength) ? strength : 100;
        var landing = show?.target_sfx.FirstOrDefault()?.delay ?? duration / 2;
        one.FreeMs = _now + duration + 200;
        Tell(new BattleOp_CastSkill(one.Index, targets.ConvertAll(static target => target.Index), (int)skill.id, duration));
        SetRage(one, 0);
        // Whether a target is hit or healed is settled now, but the attack behind it is read on
        // landing. Nothing asks whether the caster still lives by then.
        foreach (var target in targets)
            After(
                Flight(show, one, target) ?? landing,
                Foes(one).Contains(target) ? () => Hit(one, target, percent) : () => Heal(target, one.Attack * percent / 100));
        // The same choice reuses the list, since a second Select could draw another random foe for
        // the buff.
        foreach (var bearer in technique.buff_targets == technique.targets ? targets : Select(one, technique.buff_targets))
            After(landing, () => Bless(bearer, technique.buff_id, technique.buff_ms));
    }

    /// <summary>
    /// Runs when the skill is cast, so those who fall before it lands are still listed; Hit, Heal
    /// and Bless pass over them. An unlisted choice reaches nobody.
    /// </summary>
    List<Duelist> Select(Duelist one, ESkillTargetSelect who) => who switch
    {
        ESkillTargetSelect.SELF => [one],
        ESkillTargetSelect.TAGET => [one.Target!],
        ESkillTargetSelect.FRIEND_ALL => Friends(one),
        ESkillTargetSelect.ENEMY_ALL => Foes(one),
        ESkillTargetSelect.FRIEND_CLASS => Friends(one).FindAll(friend => friend.Class == one.Class),
        ESkillTargetSelect.ENEMY_CLASS => Foes(one).FindAll(foe => foe.Class == one.Target!.Class),
        ESkillTargetSelect.ENEMY_ALL_RAND_ONE => [match.Dice.Pick(Foes(one))!],
        _ => []
    };

    List<Duelist> Friends(Duelist one) => (ours.Contains(one) ? ours : theirs).FindAll(static friend => friend.IsAlive);
    List<Duelist> Foes(Duelist one) => (ours.Contains(one) ? theirs : ours).FindAll(static foe => foe.IsAlive);

    static float Distance(Duelist one, Duelist other) => Vector2.Distance(one.Place, other.Place);

    /// <summary>Until the show's projectile arrives; null without one.</summary>
    static int? Flight(ArenaAttackShowRefObj? show, Duelist from, Duelist to) =>
        show?.range_attack.Find(static shot => shot.isLegal()) is { } shot
            ? shot.delay + (int)(Distance(from, to) / shot.fly_speed * 1000)
            : null;

    void After(int ms, Action action) => _planned.Enqueue(action, (_now + ms, _plans++));

    void Tell(_IKVProtocolStructure operation)
    {
        // Operations of the same moment share one line, in the order in which they were told.
        if (_lines is not [.., var last] || last.timeMs != _now)
            _lines.Add(new(_now, []));
        _lines[^1].operations.Add(BattleOperations.Pack(operation));
    }
}
