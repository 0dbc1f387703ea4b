namespace Tables;

/// <summary>How far a piece of equipment has come. At the limit of its level the experience counts towards the next quality.</summary>
public readonly record struct EquipStage(EQualityType Quality, int Level, double Exp);

// How heroes grow, counted alike by the windows that preview it and the realm that does it.
partial class GRefdataCoreMgr
{
    /// <summary>The talents that a hero gets on reaching just this star.</summary>
    public IEnumerable<long> TalentsOfStar(HeroRefObj hero, int star) =>
        from place in getHeroStarUpRefObj(hero.quality, star)?.unlock_index_list ?? []
        where place >= 0 && place < hero.talent_id_list.Count
        select hero.talent_id_list[place];

    public IEnumerable<long> TalentsUpToStar(HeroRefObj hero, int star) =>
        Enumerable.Range(1, Math.Max(0, star)).SelectMany(one => TalentsOfStar(hero, one));

    /// <summary>That an item raises a talent, out of 10,000.</summary>
    public static double TalentChance(HeroTalentStarRefObj? star, BagItemTalentUpRefObj item) =>
        Math.Clamp(((star?.chance ?? 0) + item.add_chance_abs) * (10_000.0 + item.add_chance_percent) / 10_000, 0, 10_000);

    /// <summary>Carries the experience over levels and qualities, as far as there are rows.</summary>
    public EquipStage Strengthen(EHeroEquip slot, EquipStage from, double addExp)
    {
        if (GetHeroEquipUpRefObj(slot, from.Quality) is not { } row)
            return from;
        var exp = (double)from.Level * row.up_need_exp + from.Exp + Math.Max(0, addExp);
        var whole = (long)row.level_limit * row.up_need_exp + row.breakthrough_cost_exp;
        while (row.level_limit != -1 && exp >= whole && GetHeroEquipUpRefObj(slot, row.quality + 1) is { } next)
        {
            exp -= whole;
            row = next;
            whole = next.totalBreakthroughExp;
        }
        var level = row.quality == from.Quality ? from.Level : 0;
        if (row.up_need_exp > 0)
            level = (int)(exp / row.up_need_exp);
        return row.level_limit == -1 || level < row.level_limit
            ? new(row.quality, level, exp - (double)level * row.up_need_exp)
            : new(row.quality, row.level_limit, Math.Min(exp - (double)row.level_limit * row.up_need_exp, row.breakthrough_cost_exp));
    }
}

partial class HeroEquipUpRefObj
{
    /// <summary>The experience that leads on from the level.</summary>
    public int NeedAt(int level) => level == level_limit ? breakthrough_cost_exp : up_need_exp;
}

partial class HeroEquipBookRefObj
{
    public bool Fits(EHeroEquip? slot) => equip_type == EHeroEquip.NONE || equip_type == slot;
}

partial class HeroClassStarRefObj
{
    /// <summary>Out of 10,000.</summary>
    public int getPlusValue(EBasicAttr attr) => attr switch
    {
        EBasicAttr.STR or EBasicAttr.STR_PER => str_per,
        EBasicAttr.INT or EBasicAttr.INT_PER => int_per,
        EBasicAttr.POL or EBasicAttr.POL_PER => pol_per,
        EBasicAttr.CHM or EBasicAttr.CHM_PER => chm_per,
        _ => 0
    };
}

partial class HeroRefObj
{
    public bool isHasHalo() => halo_id_list.Count > 0;
}
