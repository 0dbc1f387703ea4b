using Protocol;
using Tables;

namespace Pack.Checks;

/// <summary>
/// Items and currencies name the ways to get them. Each must lead to a feature whose tables or rules give it, and one that is called
/// sure to where neither chance nor a single quest decides. Whatever something costs needs a way.
/// </summary>
sealed class SourceCheck
{
    /// <summary>
    /// The folder of tables and rules behind a place. The store is in several; the bag's recipes and some shops are places of their
    /// own.
    /// </summary>
    static readonly Dictionary<string, EMainNodeEffectOp> s_places = new(StringComparer.OrdinalIgnoreCase)
    {
        ["activities"] = EMainNodeEffectOp.RUSH_RANK,
        ["alliance"] = EMainNodeEffectOp.ALLIANCE,
        ["arena"] = EMainNodeEffectOp.ARENA,
        ["banquets"] = EMainNodeEffectOp.DINNER,
        ["chapters"] = EMainNodeEffectOp.CHAPTER,
        ["common"] = EMainNodeEffectOp.RECHARGE,
        ["draw"] = EMainNodeEffectOp.HERO_DRAW_CARD,
        ["explore"] = EMainNodeEffectOp.ALLIANCE,
        ["hunting"] = EMainNodeEffectOp.HUNTING,
        ["quests"] = EMainNodeEffectOp.QUESTS,
        ["tribes"] = EMainNodeEffectOp.INSIDE_CITY,
        ["visits"] = EMainNodeEffectOp.VISIT,
        ["welfare"] = EMainNodeEffectOp.SIGN,
        ["LevyRules"] = EMainNodeEffectOp.LEVY,
        ["item_store_item"] = EMainNodeEffectOp.STORE,
        ["gift_pack"] = EMainNodeEffectOp.STORE,
        ["bag_item_combine"] = EMainNodeEffectOp.BAG_COMBINE,
        ["banquets/comm_shop_item"] = EMainNodeEffectOp.DINNER_SHOP,
        ["draw/comm_shop_item"] = EMainNodeEffectOp.HERO_DRAW_CARD_SHOP,
    };

    readonly Dictionary<CommonItem, string> _costs = [];
    readonly HashSet<(CommonItem Item, EMainNodeEffectOp Place)> _gains = [], _sureGains = [];

    /// <summary>Takes what the rules give without a table.</summary>
    public SourceCheck(WorkTree tree, ICollection<Fault> faults)
    {
        foreach (var (currency, file) in tree.Declared<ECurrency>("Gives", faults))
            Add(new CommonItem(EItemType.CURRENCY, (long)currency), file, "");
    }

    /// <summary>An item of the bag or a currency stands in a cell or in a rule.</summary>
    public void Add(CommonItem item, string file, string column)
    {
        var table = Path.GetFileNameWithoutExtension(file);
        var folder = Path.GetFileName(Path.GetDirectoryName(file))!;
        if (table == "general"
            || column.Contains("cost")
            || column.Contains("price")
            || column is "combine_list" or "unlock_item" or "fete_item")
            _costs.TryAdd(item, $"{table}.{column}");
        else if (s_places.TryGetValue($"{folder}/{table}", out var place)
            || s_places.TryGetValue(table, out place)
            || s_places.TryGetValue(folder, out place))
        {
            _gains.Add((item, place));
            if (!IsLuck(table, column))
                _sureGains.Add((item, place));
        }
    }

    /// <returns>What is wrong with the ways that the item names; null if nothing is.</returns>
    public string? FaultOf(CommonItem item, List<long> sure, List<long> possible, Func<long, AccessRefObj?> accessOf)
    {
        if (sure.Count + possible.Count == 0)
            return _costs.TryGetValue(item, out var cost) ? $"{cost} costs it, and nothing tells where it comes from" : null;
        if (sure.Concat(possible).FirstOrDefault(way => !Leads(way, _gains)) is > 0 and var wrong)
            return item.itemType == EItemType.CURRENCY
                ? $"way {wrong} doesn't lead to it, and no rule marked [Gives] names it there"
                : $"way {wrong} doesn't lead to it";
        return sure.Find(way => !Leads(way, _sureGains)) is > 0 and var unsure
            ? $"way {unsure} leads to it only by luck, or only once"
            : null;

        bool Leads(long way, HashSet<(CommonItem, EMainNodeEffectOp)> gains) =>
            PlaceOf(accessOf(way)) is not { } place || gains.Contains((item, place));
    }

    static bool IsLuck(string table, string column) =>
        column.StartsWith("pro_")
        || column.StartsWith("wei_")
        || table is "main_quests" or "plot_quests" or "comm_rank_reward" or "visit_option_result";

    static EMainNodeEffectOp? PlaceOf(AccessRefObj? access) =>
        Enum.TryParse<EMainNodeEffectOp>(access?.go_to.FirstOrDefault()?.effect_info_str?.Split(':')[0], out var place) ? place : null;
}
