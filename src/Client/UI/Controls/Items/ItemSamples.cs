/*
 * Makes sample items, costs and gains from the game's tables. Most are built on Amount, and a
 * shared counter moves on with each call so that samples differ.
 */
namespace Client.UI;

/// <summary>Items and costs for the gallery; each is another one.</summary>
static class ItemSamples
{
    static int s_count;

    [Sample]
    internal static CommonItemData Amount()
    {
        var rows = GRefdataCoreMgr.instance.bagItemCore.makeNewAllRefList();
        var next = s_count++;
        // Steps of 7 spread the picks: with 10 rows they are 0, 7, 4, 1. The counts go round 1, 6,
        // 11, 16. An empty table gives 500 gold.
        return rows.Count == 0
            ? new(EItemType.CURRENCY, (long)ECurrency.GOLD, 500)
            : new(EItemType.BAG_ITEM, rows[next * 7 % rows.Count].id, 1 + next % 4 * 5);
    }

    [Sample] internal static CommonItem Item() => Shown().item;
    [Sample] internal static CommonCostItem Cost() => new(Item(), 3);
    [Sample] internal static Common_ItemInfo Gain() => Cost().toCommonItemInfo();

    [Sample]
    internal static ItemShowData Shown()
    {
        var amount = Amount();
        return new(amount.itemType, amount.subId, amount.count);
    }

    [Sample]
    internal static Common_ItemInfoOfObj GainOfHero()
    {
        var tables = GRefdataCoreMgr.instance;
        // Goes round the first eight heroes; a place beyond the end of the table gives id 0.
        var hero = tables.heroRefCore.makeNewAllRefList().ElementAtOrDefault(s_count++ % 8)?.id ?? 0;
        return new(
            hero,
            (int)EItemType.HERO_RES,
            [.. tables.heroResRefCore.refList.Take(2).Select(static row => new Common_SubItemCount(row._refId, 120))]);
    }
}
