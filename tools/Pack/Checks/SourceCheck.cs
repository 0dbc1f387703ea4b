using Protocol;
using Tables;

namespace Pack.Checks;

/// <summary>The tool tip of an item names ways to get it. Each must lead to a feature whose tables give it, and whatever something costs needs one.</summary>
sealed class SourceCheck
{
    /// <summary>The folder of tables behind a place. The store is in several, and the bag's recipes are a place of their own.</summary>
    static readonly Dictionary<string, EMainNodeEffectOp> s_places = new()
    {
        ["activities"] = EMainNodeEffectOp.RUSH_RANK, ["alliance"] = EMainNodeEffectOp.ALLIANCE, ["arena"] = EMainNodeEffectOp.ARENA, ["banquets"] = EMainNodeEffectOp.DINNER,
        ["chapters"] = EMainNodeEffectOp.CHAPTER, ["common"] = EMainNodeEffectOp.RECHARGE, ["draw"] = EMainNodeEffectOp.HERO_DRAW_CARD, ["explore"] = EMainNodeEffectOp.ALLIANCE,
        ["hunting"] = EMainNodeEffectOp.HUNTING, ["quests"] = EMainNodeEffectOp.QUESTS, ["tribes"] = EMainNodeEffectOp.INSIDE_CITY, ["visits"] = EMainNodeEffectOp.VISIT,
        ["item_store_item"] = EMainNodeEffectOp.STORE, ["gift_pack"] = EMainNodeEffectOp.STORE, ["bag_item_combine"] = EMainNodeEffectOp.BAG_COMBINE,
    };

    readonly Dictionary<long, string> _costs = [];
    readonly HashSet<(long Item, EMainNodeEffectOp Place)> _gains = [];

    /// <summary>An item of the bag stands in a cell.</summary>
    public void Add(long item, string file, string column)
    {
        var table = Path.GetFileNameWithoutExtension(file);
        if (table == "general" || column.Contains("cost") || column.Contains("price") || column is "combine_list" or "unlock_item" or "fete_item")
            _costs.TryAdd(item, $"{table}.{column}");
        else if (s_places.TryGetValue(table, out var place) || s_places.TryGetValue(Path.GetFileName(Path.GetDirectoryName(file))!, out place))
            _gains.Add((item, place));
    }

    /// <returns>What is wrong with the ways that the item names; null if nothing is.</returns>
    public string? FaultOf(BagItemRefObj item, Func<long, AccessRefObj?> accessOf)
    {
        var ways = item.sure_access.Concat(item.possible_access).ToList();
        if (ways.Count == 0)
            return _costs.TryGetValue(item.id, out var cost) ? $"{cost} costs it, and nothing tells where it comes from" : null;
        return ways.Find(way => PlaceOf(accessOf(way)) is { } place && !_gains.Contains((item.id, place))) is > 0 and var wrong ? $"way {wrong} doesn't lead to it" : null;
    }

    static EMainNodeEffectOp? PlaceOf(AccessRefObj? access) =>
        Enum.TryParse<EMainNodeEffectOp>(access?.go_to.FirstOrDefault()?.effect_info_str, out var place) ? place : null;
}
