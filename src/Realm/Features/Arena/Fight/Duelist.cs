using System.Numerics;

namespace Realm.Features.Arena;

/// <summary>A hero for the length of a match.</summary>
sealed class Duelist(
    byte index, Common_HeroInfo hero, HeroClassRefObj kind, ArenaSkillRefObj? skill, HeroSkillLevelRefObj? mastery, int vigour)
{
    public const int FullRage = 1000;

    public byte Index => index;
    public HeroClassRefObj Class => kind;
    public ArenaSkillRefObj? Skill => skill;

    /// <summary>How often a blow is critical, and how much harder it is then, out of 10,000.</summary>
    public long CritChance => kind.base_crit_per + (mastery?.crit_chance_value ?? 0) + Bonus(EFightingFixParams.CRITICAL_RATE_PER);
    public long CritForce => kind.base_crit_dmg_per + (mastery?.crit_dmg_value ?? 0) + Bonus(EFightingFixParams.CRITICAL_DMG_PER);

    /// <summary>Whether he runs up to his foes; the others shoot from where they stand.</summary>
    public bool Charges => kind.class_type is EHeroClass.CLASS_STR or EHeroClass.CLASS_CHM;

    public long MaxHp { get; } = Math.Max(1, hero.power * vigour);
    public long Hp { get; set; } = Math.Max(1, hero.power * vigour);
    public bool IsAlive => Hp > 0;
    public int Rage { get; set; }
    public long Shield { get; set; }
    public List<Boon> Boons { get; } = [];

    public Vector2 Place { get; set; }
    public Duelist? Target { get; set; }
    public bool IsRunning { get; set; }

    /// <summary>When he may act again.</summary>
    public int FreeMs { get; set; }

    /// <summary>By the attribute of his class.</summary>
    public long Attack => With(EFightingFixParams.ATK_ADD_PER, hero.heroAttrs.ElementAtOrDefault((int)Attribute) * kind.atk_factor / 10);

    EBasicAttr Attribute => EBasicAttr.STR + (kind.class_type - EHeroClass.CLASS_STR);

    /// <summary>What his buffs add, out of 10,000.</summary>
    public long Bonus(EFightingFixParams what) => Boons.Where(boon => boon.Changes == what).Sum(static boon => boon.By);

    public long With(EFightingFixParams what, long value) => value * (Chance.Always + Bonus(what)) / Chance.Always;

    public BattleHeroInfo ToRecord() => new(hero.heroId, index, Attack, Hp, MaxHp, (short)Rage, hero.level, (int)hero.title);
}

/// <summary>A buff on a hero.</summary>
/// <param name="Shield">What it can take in all.</param>
sealed record Boon(int Id, long Row, EFightingFixParams Changes, long By, long Shield)
{
    /// <summary>The row's modifier reads as "ATK_ADD_PER:3000"; its shield is a share of the bearer's hit points.</summary>
    public static Boon Of(int id, ArenaSkillBuffRefObj row, Duelist bearer)
    {
        var shield = long.TryParse(row.shield_per, out var share) ? bearer.MaxHp * share / Chance.Always : 0;
        return row.modifier.Split(':') is [var name, var by]
            ? new(id, row.buff_id, Enum.Parse<EFightingFixParams>(name), long.Parse(by), shield)
            : new(id, row.buff_id, EFightingFixParams.NONE, 0, shield);
    }
}
