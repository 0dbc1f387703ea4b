namespace Realm.Features.Heroes;

/// <summary>What a hero learns: talents, his skill, and whatever stands in books.</summary>
static class LearningRules
{
    const int MostBooks = 100_000;
    [Reason] const int TalentLocked = 12605, TalentNeedsTitle = 12606;

    /// <param name="isSilent">The window that caused it tells the player itself.</param>
    public static void AddTalentExp(this Player player, Common_HeroInfo hero, long exp, bool isSilent = false)
    {
        hero.talentExp += exp;
        player.Push(new GS2GC_007_054_OnTalentExpChged(hero.heroId, hero.talentExp, isSilent));
    }

    public static void AddSkillExp(this Player player, Common_HeroInfo hero, long exp)
    {
        var skill = hero.skillInfo;
        skill.skillExp += exp;
        while (player.Tables.heroSkillLevelRefCore.getRef(skill.level + 1) is { } next && skill.skillExp >= next.need_skill_exp)
        {
            skill.level++;
            skill.skillExp -= next.need_skill_exp;
        }
        player.Push(new GS2GC_007_057_OnHeroSkillInfoChged(skill));
    }

    [Handles]
    internal static GS2GC_007_004_RetTalentUpUseExp ByExp(GC2GS_007_004_ReqTalentUpUseExp request, Player player)
    {
        var (hero, talent, star) = Raisable(player, request.heroId, request.talentId);
        Refusal.Unless(hero.talentExp >= star.need_talent_exp, Refusal.TooLittle);
        player.AddTalentExp(hero, -star.need_talent_exp, isSilent: true);
        Raise(player, hero, talent);
        return new(0);
    }

    /// <summary>The item is gone also when it fails.</summary>
    [Handles]
    internal static GS2GC_007_005_RetTalentUpUseItem ByItem(GC2GS_007_005_ReqTalentUpUseItem request, Player player)
    {
        var (hero, talent, star) = Raisable(player, request.heroId, request.talentId);
        var way = player.Tables.bagItemTalentUpCore.refList.Find(row => row.cost_item_list.FirstOrDefault()?.item?.itemId == request.useId)
            ?? throw new Refusal(Refusal.Senseless);
        player.Pay(way.cost_item_list);
        var works = player.Dice.Hits((long)GRefdataCoreMgr.TalentChance(star, way));
        if (works)
            Raise(player, hero, talent);
        return new(0, works);
    }

    [Handles]
    internal static GS2GC_006_002_RetBagItemHeroAttr Give(GC2GS_006_002_ReqBagItemHeroAttr request, Player player)
    {
        var hero = player.Hero(request.heroId);
        var item = player.Tables.bagItemForHeroCore.Row(request.bagItemId);
        Refusal.Unless(request.count is >= 1 and <= MostBooks && item.effect_type != EHeroEffectType.NONE);
        if (player.Tables.bagItemUseCore.getRef(item.id) is { } use)
            player.Require(use.use_condition);
        Refusal.Unless(player.Has(EItemType.BAG_ITEM, item.id) >= request.count, Refusal.TooLittle);
        player.Pay(EItemType.BAG_ITEM, item.id, request.count);
        if (item.effect_type == EHeroEffectType.ADD_TALENT_EXP)
            player.AddTalentExp(hero, item.effect_value * request.count);
        else if (item.effect_type == EHeroEffectType.ADD_SKILL_EXP)
            player.AddSkillExp(hero, item.effect_value * request.count);
        else
            Read(player, hero, item, request.count);
        return new(0);
    }

    static void Read(Player player, Common_HeroInfo hero, BagItemForHeroRefObj book, long count)
    {
        var shelves = player.Get<HeroRules.HeroFile>().Books;
        var read = shelves.GetValueOrDefault(hero.heroId) ?? HeroMaker.Zeros();
        shelves[hero.heroId] = read;
        for (var i = 0; i < count; i++)
        {
            var (first, last) = book.effect_type switch
            {
                EHeroEffectType.ADD_ALL_ATTR => (EBasicAttr.STR, EBasicAttr.CHM),
                EHeroEffectType.ADD_RND_ATTR when EBasicAttr.STR + player.Dice.Next(4) is var any => (any, any),
                var one => ((EBasicAttr)one, (EBasicAttr)one)
            };
            for (var attribute = first; attribute <= last; attribute++)
                read[(int)attribute] += book.effect_value;
        }
        player.CountHeroes();
    }

    static (Common_HeroInfo, Common_TalentInfo, HeroTalentStarRefObj) Raisable(Player player, long heroId, long talentId)
    {
        var hero = player.Hero(heroId);
        var tables = player.Tables;
        var talent = hero.talents.Find(one => one.talentId == talentId) ?? throw new Refusal(Refusal.NotOwned);
        Refusal.Unless(tables.TalentsUpToStar(tables.heroRefCore.Row(heroId), hero.star).Contains(talentId), TalentLocked);
        Refusal.Unless(talent.level < tables.heroTitleRefCore.Row(hero.title).talent_level_limit, TalentNeedsTitle);
        return (hero, talent, tables.heroTalentStarRefCore.Row(tables.heroTalentRefCore.Row(talentId).star));
    }

    static void Raise(Player player, Common_HeroInfo hero, Common_TalentInfo talent)
    {
        player.Push(new GS2GC_007_055_OnTalentLevelChged(hero.heroId, talent.talentId, ++talent.level));
        player.CountHeroes();
    }
}
