namespace Realm.Features.Heroes;

/// <summary>Makes heroes and keeps their figures right, for players and for the realm's own people.</summary>
static class HeroMaker
{
    public const int Attributes = (int)EBasicAttr.S_I_P_C_PER + 1;

    public static Common_HeroInfo Make(GRefdataCoreMgr tables, HeroRefObj row, int level = 1)
    {
        var talentLevel = tables.general?.hero_talent_level_init ?? 1;
        var hero = new Common_HeroInfo
        {
            heroId = row.id, level = level, star = row.star, title = tables.heroTitleRefCore.Keys.FirstOrDefault(),
            skillInfo = new() { heroId = row.id, level = 1 },
            talents = [.. row.talent_id_list.Select(id => new Common_TalentInfo(id, talentLevel))],
            halos = [.. row.halo_id_list.Select(static id => new Common_HaloInfo(id, 1))],
        };
        Count(tables, row, hero);
        return hero;
    }

    /// <summary>Attributes and power follow from the rest. A hero's own attributes grow twice as fast.</summary>
    public static void Count(GRefdataCoreMgr tables, HeroRefObj row, Common_HeroInfo hero)
    {
        var talent = row.talent_v + hero.otherTalent + hero.talents.Sum(one => (long)one.level * (tables.heroTalentRefCore.getRef(one.talentId)?.star ?? 1));
        var attributes = new long[Attributes];
        for (var attribute = EBasicAttr.STR; attribute <= EBasicAttr.CHM; attribute++)
            attributes[(int)attribute] = talent * (10 + hero.level) * (row.spec_list.Contains(attribute) ? 2 : 1) / 10;
        hero.heroAttrs = [.. attributes];
        hero.attrDetails = new([.. attributes], [.. new long[Attributes]], [.. new long[Attributes]], [.. new long[Attributes]]);
        hero.power = hero.basePower = attributes.Sum();
    }
}
