/*
 * Builds made-up draw results from the first rows of the hero table.
 */
namespace Client.Features.Draw;

/// <summary>Draws for views that ask no server.</summary>
public static class DrawSamples
{
    static List<HeroRefObj> Heroes => GRefdataCoreMgr.instance.heroRefCore.makeNewAllRefList();

    public static GS2GC_002_042_RetHeroRollList Altar() =>
        new([.. Heroes.Take(8).Select(Told)], 100_000_000);

    [Sample] internal static EHeroRollType Pool() => EHeroRollType.HIGH_CHANGE;

    /// <summary>
    /// The heroes at 1, 5 and 9 come without fragments, the others with them, so a view shows both
    /// cases.
    /// </summary>
    [Sample]
    internal static IReadOnlyList<DrawCardHeroInfo> Ten() =>
        [.. Heroes.Take(10).Select(static (hero, at) => new DrawCardHeroInfo(hero.id, at % 4 == 1 ? null : Fragments(hero)))];

    static Common_HeroRollLog Told(HeroRefObj hero, int at) => new(hero.id, "Su Wanqing", EHeroRollType.LOW_CHANGE, at + 1);

    /// <summary>
    /// Needs a hero whose switch_item_list has a first entry with an item.
    /// </summary>
    static Common_ItemInfo Fragments(HeroRefObj hero) =>
        new((int)EItemType.BAG_ITEM, hero.switch_item_list[0].item!.itemId, hero.switch_item_list[0].count);
}
