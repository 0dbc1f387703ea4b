/*
 * Ties each kind of item to the name of the table that holds its rows, and tells whether a given
 * item exists there. Has asks TableOf for the name, looks for a loaded table that bears it and
 * searches its keys for the item's id. The tables must have been read before, since an empty one
 * has no keys and the answer would be false.
 */
namespace Tables;

/// <summary>Where the items of each kind stand.</summary>
public static class ItemTables
{
    /// <summary>
    /// A kind missing here, or a name that no loaded table bears, makes Has true for any id,
    /// because the lookup yields null and only false counts as absent.
    /// </summary>
    static readonly Dictionary<EItemType, string> s_names = new()
    {
        [EItemType.CURRENCY] = "currency",
        [EItemType.BAG_ITEM] = "bag_item",
        [EItemType.ICON] = "player_icon",
        [EItemType.ICON_BGK] = "player_icon_bgk",
        [EItemType.SYS_INFO] = "system_info",
        [EItemType.GEAR] = "gear",
        [EItemType.HERO] = "hero",
        [EItemType.CONSORT] = "consort",
        [EItemType.TRIBE] = "tribe",
        [EItemType.HERO_RES] = "hero_res",
        [EItemType.TRIBE_RES] = "tribe_res",
        [EItemType.PET_CARD] = "hunting_pet",
        [EItemType.RND_ITEM] = "rnd_item",
        [EItemType.ALLIANCE_RES] = "alliance_res",
        [EItemType.MONTH_CARD] = "month_card",
        [EItemType.ITEM_DEF] = "item_def",
        [EItemType.REWARD] = "reward",
        [EItemType.SYSTEM_ITEM] = "system_item",
        [EItemType.FASHION] = "fashion",
        [EItemType.ACTIVITY_SCORE] = "activity_main",
        [EItemType.ACTIVITY_RANK_SCORE] = "activity_main",
        [EItemType.CONSORT_RES] = "consort_res",
        [EItemType.PHP_GOODS] = "php_goods",
        [EItemType.VISIT_ATTR] = "visit_attr",
        [EItemType.LAZY_CD] = "player_lazy_cd",
        [EItemType.MEDAL] = "medal",
        [EItemType.SCENE] = "player_scene",
    };

    /// <summary>Null for a kind without a table.</summary>
    public static string? TableOf(EItemType type) => s_names.GetValueOrDefault(type);

    /// <summary>Whether the item has a row. What has no table is believed.</summary>
    public static bool Has(this GRefdataCoreMgr tables, CommonItem item) =>
        tables.Loaded().FirstOrDefault(table => table.Table == TableOf(item.itemType))?.Keys.Contains(item.itemId) != false;
}
