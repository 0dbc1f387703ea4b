namespace Realm.Shared;

/// <summary>What a cost would take from a player, counted as the client's own checks count it.</summary>
sealed class Bill
{
    readonly Player _player;

    public Bill(Player player, IEnumerable<CommonCostItem> cost)
    {
        _player = player;
        var needs = cost.Named().Select(Define)
            .GroupBy(static one => one.Item, static (item, all) => (Item: item, Count: all.Sum(static one => one.Count)));
        // What only one item pays for comes first, so that no stand-in is used up that is wanted itself.
        foreach (var (item, count) in needs.OrderBy(need => Sources(need.Item).Count))
            if (Sources(item).Aggregate(count, Take) > 0)
                Missing.Add(new((int)item.itemType, item.itemId, count));
    }

    public Dictionary<CommonItem, long> Taken { get; } = [];
    public List<Common_ItemInfo> Missing { get; } = [];

    (CommonItem Item, long Count) Define((CommonItem Item, long Count) need) =>
        need.Item.itemType == EItemType.ITEM_DEF && _player.Tables.ItemDefCore.getRef(need.Item.itemId) is { } row
            ? Define((row.item, checked(need.Count * _player.Calculate(row.count_formula))))
            : need;

    List<CommonItem> Sources(CommonItem item) => item.itemType switch
    {
        EItemType.BAG_ITEM when _player.Tables.itemAlterCore.getRef(row => row.src_item == item) is { } row => [item, row.alter_item],
        EItemType.RND_ITEM => _player.Tables.rndItemCore.getRef(item.itemId)?.rnd_item_list ?? [],
        _ => [item]
    };

    /// <returns>What is still wanted.</returns>
    long Take(long wanted, CommonItem source)
    {
        var held = Belonging.Of(source.itemType) is { CanPay: true } kind ? kind.Count(_player, source.itemId) : 0;
        var count = Math.Min(wanted, held - Taken.GetValueOrDefault(source));
        if (count <= 0)
            return wanted;
        Taken[source] = Taken.GetValueOrDefault(source) + count;
        return wanted - count;
    }
}
