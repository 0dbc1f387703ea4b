/*
 * Raises a hero of the player on request: levels for gold, titles, stars and halos for table
 * prices, equipment for books. The rules find the hero through Hero, refuse what can't rise, and
 * change him in place. CountHeroes has to come after the change, because it recomputes the
 * attributes and power of the player's heroes and tells of those that differ. LevelUp also raises
 * HeroRose, and Shares merely reads the figures of the last count.
 */
namespace Realm.Features.Heroes;

/// <summary>For a player who has paid into the levels of a hero.</summary>
public sealed record HeroRose(Common_HeroInfo Hero);

/// <summary>How a hero rises in level, title, stars, halos and equipment. Each rule pays, tells of the hero, and counts.</summary>
static class GrowthRules
{
    [Reason] const int NeedsTitle = 12602, AtTop = 12603, NeedsLevel = 12604;

    /// <summary>Takes what gold there is; what doesn't fill a level stays in it.</summary>
    [Handles]
    internal static GS2GC_007_002_RetHeroLevelUp LevelUp(GC2GS_007_002_ReqHeroLevelUp request, Player player)
    {
        var hero = player.Hero(request.heroId);
        var levels = player.Tables.heroLevelRefCore;
        var oldLevel = hero.level;
        var oldExp = hero.heroExp;
        // Ten levels or one, cut at the title's limit: from 95 with a limit of 100, ten gives 100.
        var top = Math.Min(oldLevel + (request.is_up_ten ? 10 : 1), player.Tables.heroTitleRefCore.Row(hero.title).level_limit);
        // Checked first, so a hero at the end of the table hears AtTop even when his title's limit
        // is reached as well.
        Refusal.Unless(levels.getRef(oldLevel + 1) != null, AtTop);
        Refusal.Unless(oldLevel < top, NeedsTitle);
        // With no gold this is 1, so the loop can still take a step and Pay is asked for gold that
        // isn't there.
        var held = Math.Max(1, player.Has(ECurrency.GOLD));
        var paid = 0L;
        // The need stands in the row of the level to be reached. With 250 gold, 30 exp and needs
        // of 100 and 200, the first turn takes 70 and gives a level; the second takes the
        // remaining 180 and leaves them as exp.
        while (paid < held && hero.level < top && levels.getRef(hero.level + 1) is { } next)
        {
            // The lower bound covers exp that already exceeds the need: the part is then 0 and the
            // level costs nothing.
            var part = Math.Clamp(next.need_gold - hero.heroExp, 0, held - paid);
            paid += part;
            hero.heroExp += part;
            if (hero.heroExp >= next.need_gold)
            {
                hero.level++;
                hero.heroExp = 0;
            }
        }
        player.Pay(ECurrency.GOLD, paid);
        if (hero.level > oldLevel)
            player.Push(new GS2GC_007_050_OnHeroLevelChged(hero.heroId, hero.level));
        player.Push(new GS2GC_007_059_OnHeroExpChged(hero.heroId, hero.heroExp));
        player.CountHeroes();
        player.Raise(new HeroRose(hero));
        return new(0, hero.heroId, oldLevel, hero.level, oldExp, hero.heroExp);
    }

    [Handles]
    internal static GS2GC_007_003_RetHeroTitlelUp TitleUp(GC2GS_007_003_ReqHeroTitleUp request, Player player)
    {
        var hero = player.Hero(request.heroId);
        var titles = player.Tables.heroTitleRefCore;
        var old = titles.Row(hero.title);
        var next = titles.getRef(hero.title + 1) ?? throw new Refusal(AtTop);
        Refusal.Unless(hero.level >= old.level_limit, NeedsLevel);
        player.Pay(next.cost_item_list);
        hero.title = next.id;
        player.Push(new GS2GC_007_053_OnHeroTitleChged(hero.heroId, (int)next.id));
        player.AddTalentExp(hero, next.gain_talent_exp, isSilent: true);
        player.CountHeroes();
        return new(0, hero.heroId, old.id, next.id);
    }

    [Handles]
    internal static GS2GC_007_012_RetUpHeroStar StarUp(GC2GS_007_012_ReqUpHeroStar request, Player player)
    {
        var hero = player.Hero(request.heroId);
        var tables = player.Tables;
        var row = tables.heroRefCore.Row(hero.heroId);
        var next = tables.getHeroStarUpRefObj(row.quality, hero.star + 1);
        // Both rows must exist: the second holds the class's percentages for that star, which
        // HeroMaker.Count would take as 0 without it.
        Refusal.Unless(next != null && tables.getHeroCareerStarRefObj(row.class_type, next.star) != null, AtTop);
        player.Pay(next.cost_item);
        player.Push(new GS2GC_007_070_OnHeroStarChg(hero.heroId, ++hero.star));
        player.CountHeroes();
        // The star has already risen in the push, hence minus 1 for the old one.
        return new(0, hero.heroId, hero.star - 1, hero.star);
    }

    [Handles]
    internal static GS2GC_007_006_RetHaloUp HaloUp(GC2GS_007_006_ReqHaloUp request, Player player)
    {
        var hero = player.Hero(request.heroId);
        var row = player.Tables.heroHaloRefCore.Row(request.haloId);
        var halo = hero.halos.Find(one => one.haloId == row.id) ?? throw new Refusal(Refusal.NotOwned);
        Refusal.Unless(halo.level < row.max_level, AtTop);
        var price = player.Tables.getTimesPriceRefObj(row.lvl_up_price_type, halo.level + 1);
        // Halos of another kind are refused, such as HERO_NUM, whose level HeroRules sets from the
        // heroes owned at each count.
        Refusal.Unless(row.up_type == EHeroHaloUpType.COST_ITEM && price != null);
        player.Pay(new CommonCostItem(price.cost_item, 1).Times(player.Calculate(price.cost_item_formula)));
        player.Push(new GS2GC_007_056_OnHaloLevelChged(hero.heroId, row.id, ++halo.level));
        player.CountHeroes();
        return new(0, hero.heroId, row.id, halo.level - 1, halo.level);
    }

    [Handles]
    internal static GS2GC_007_010_RetStrengthEquip Strengthen(GC2GS_007_010_ReqStrengthEquip request, Player player)
    {
        var hero = player.Hero(request.heroId);
        var tables = player.Tables;
        var piece = hero.equipList.Find(one => HeroMaker.SlotOf(tables, one) == request.equipType) ?? throw new Refusal(Refusal.NotOwned);
        var old = new EquipStage(piece.qualityType, piece.strengthLevel, piece.exp);
        var exp = 0.0;
        foreach (var item in request.costList)
        {
            var book = tables.heroEquipBookRefCore.Row(item.subId);
            Refusal.Unless(item is { itemType: (int)EItemType.BAG_ITEM, count: > 0 } && book.Fits(request.equipType));
            player.Pay(EItemType.BAG_ITEM, book.bag_item_id, item.count);
            exp += (double)book.add_exp * item.count;
        }
        var now = tables.Strengthen(request.equipType, old, exp);
        // Books that change nothing mean the piece is at its top; an exp of 0, as from an empty
        // list, is refused as senseless.
        Refusal.Unless(now != old, exp > 0 ? AtTop : Refusal.Senseless);
        piece.qualityType = now.Quality;
        piece.strengthLevel = now.Level;
        piece.exp = (long)now.Exp;
        // Renewed before the push, because the message carries the piece itself.
        piece.attrList = HeroMaker.Gives(tables, piece);
        player.Push(new GS2GC_007_071_OnHeroEquipChg(hero.heroId, piece));
        player.CountHeroes();
        return new(0, piece.equipId, (int)old.Quality, old.Level, (long)old.Exp);
    }

    [Handles]
    internal static GS2GC_007_007_RetHeroAttrDetail Shares(GC2GS_007_007_ReqHeroAttrDetail request, Player player)
    {
        var shares = player.Hero(request.heroId).attrDetails;
        return new(0, request.heroId, shares.talentAttrs, shares.equipAttrs, shares.haloAttrs, shares.consortAttrs);
    }
}
