/*
 * Applies damage, healing, rage and buffs to a hero and tells the replay of each change. Hit,
 * Heal, Bless and Lift are called from the actions that the other half of Bout plans. HP outside
 * the wine goes through SetHp and rage through SetRage, which clamp first and tell only the real
 * difference. A buff enters by Bless and leaves by Lift, whether it is replaced, used up, expired
 * or cleansed.
 */
namespace Realm.Features.Arena;

// What befalls a hero. The replay's bars move by the changes, so each is told as it really was.
sealed partial class Bout
{
    /// <summary>From then on blows are twice as hard every two seconds, so that every round has an end.</summary>
    const double FuryMs = 10_000, FuryDoublesMs = 2000;

    void Hit(Duelist by, Duelist one, int percent)
    {
        // Blows land some time after they were planned, so the target may have fallen since.
        if (!one.IsAlive)
            return;
        var isCritical = match.Dice.Hits(by.CritChance);
        var force = (isCritical ? by.CritForce : Chance.Always) / (double)Chance.Always;
        // The factor is 1 up to 10 s, 2 at 12 s and 4 at 14 s. It multiplies after the minimum of
        // 1, so even the weakest blow grows.
        var fury = Math.Pow(2, Math.Max(0, _now - FuryMs) / FuryDoublesMs);
        var damage = (long)(Math.Max(1, by.Attack * percent / 100.0 * force * (0.9 + 0.2 * match.Dice.NextDouble())) * fury);
        Tell(new BattleOp_BeHit(one.Index, damage, isCritical));
        // The blow is told in full, but HP loses only what the shield let through: 100 damage on a
        // shield of 30 costs 70.
        SetHp(one, one.Hp - damage + Absorb(one, damage));
        if (one.IsAlive)
        {
            Enrage(one, one.Class.rage_recovery * RageOfWound);
            return;
        }
        Cleanse(one);
        Tell(new BattleOp_HeroDie(one.Index));
    }

    long Absorb(Duelist one, long damage)
    {
        if (one.Boons.Find(static boon => boon.Shield > 0) is not { } shield)
            return 0;
        // Damage that reaches what is left uses the shield up, and Lift then sets it to 0 and
        // tells so. Bless keeps to one shield at a time, so the first one found is the only one.
        var taken = Math.Min(one.Shield, damage);
        if (taken == one.Shield)
            Lift(one, shield);
        else
        {
            one.Shield -= taken;
            Tell(new BattleOp_ShieldChg(one.Index, shield.Shield, one.Shield));
        }
        return taken;
    }

    void Heal(Duelist one, long amount)
    {
        if (one.IsAlive)
            SetHp(one, one.Hp + amount);
    }

    void SetHp(Duelist one, long hp)
    {
        // At 20 below the maximum, a heal of 50 is told as 20; a change of 0 is not told at all.
        if (Math.Clamp(hp, 0, one.MaxHp) - one.Hp is not 0 and var change)
        {
            one.Hp += change;
            Tell(new BattleOp_HpChange(one.Index, change, one.Hp));
        }
    }

    void Enrage(Duelist one, int gain) => SetRage(one, one.Rage + (int)one.With(EFightingFixParams.RAGE_GEN_PER, gain));

    void SetRage(Duelist one, int rage)
    {
        if (Math.Clamp(rage, 0, Duelist.FullRage) - one.Rage is not 0 and var change)
        {
            one.Rage += change;
            Tell(new BattleOp_RageChange(one.Index, (short)change, (short)one.Rage));
        }
    }

    /// <summary>Gives the hero a buff, in place of an earlier one from the same row; a new shield replaces any other.</summary>
    void Bless(Duelist one, long rowId, int ms)
    {
        if (!one.IsAlive || match.Tables.arenaSkillBuffRefCore.getRef(rowId) is not { } row)
            return;
        var boon = Boon.Of(match.NextBuffId(), row, one);
        // FindAll makes a list of its own, so Lift can remove from Boons meanwhile. The old ones
        // go before the attack is read, since Lift tells its own change of attack.
        one.Boons.FindAll(old => old.Row == rowId || old.Shield > 0 && boon.Shield > 0).ForEach(old => Lift(one, old));
        var attack = one.Attack;
        one.Boons.Add(boon);
        Tell(new BattleOp_AddBuff(one.Index, boon.Id, (int)rowId));
        TellAttack(one, attack);
        if (boon.Shield > 0)
        {
            one.Shield = boon.Shield;
            Tell(new BattleOp_ShieldChg(one.Index, boon.Shield, one.Shield));
        }
        // The timer belongs to this very boon. If it was replaced before, Lift finds nothing to
        // remove and leaves the successor alone.
        After(ms, () => Lift(one, boon));
    }

    void Lift(Duelist one, Boon boon)
    {
        var attack = one.Attack;
        if (!one.Boons.Remove(boon))
            return;
        Tell(new BattleOp_RemoveBuff(one.Index, boon.Id));
        TellAttack(one, attack);
        if (boon.Shield > 0)
        {
            one.Shield = 0;
            Tell(new BattleOp_ShieldChg(one.Index, boon.Shield, one.Shield));
        }
    }

    /// <summary>
    /// Works on a copy, because Lift changes the list.
    /// </summary>
    void Cleanse(Duelist one) => one.Boons.ToList().ForEach(boon => Lift(one, boon));

    void TellAttack(Duelist one, long before)
    {
        if (one.Attack != before)
            Tell(new BattleOp_AtkChange(one.Index, one.Attack - before, one.Attack));
    }
}
