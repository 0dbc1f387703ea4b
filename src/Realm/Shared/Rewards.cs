/*
 * Turns items that nobody can hold into the ones they stand for. Becomes works out a defined
 * amount by its formula, and draws rewards and random items with the player's dice, rewards
 * through Draw. What comes out may be such an item again, so callers like Post open it repeatedly.
 * Change throws, so these must be turned before they are given.
 */
namespace Realm.Shared;

/// <summary>The items that only stand for others: rewards, defined amounts, and one out of several.</summary>
[Belonging(EItemType.REWARD), Belonging(EItemType.ITEM_DEF), Belonging(EItemType.RND_ITEM)]
public sealed class Rewards : Belonging
{
    /// <summary>Each is drawn by itself.</summary>
    const int MostDraws = 100_000;

    /// <summary>
    /// Bill.Take thus counts none of these as held; Bill looks up for itself what pays for defined
    /// and random items.
    /// </summary>
    public override bool CanPay => false;

    /// <summary>Of each row all certain items, the others by their chances, and one by its weight.</summary>
    public static List<CommonCostItem> Draw(GRefdataCoreMgr tables, [Ref("reward")] long rewardId, Random dice)
    {
        var items = new List<CommonCostItem>();
        foreach (var row in tables.rewardMap.getRef(rewardId)?.itemList ?? [])
        {
            items.AddRange(row.certainly_drop_item_count_list);
            // Each item has its own throw out of 10,000, so several or none may come.
            items.AddRange(row.pro_item_count_list.Zip(row.pro_list).Where(one => dice.Hits(one.Second)).Select(static one => one.First));
            // Weights 30 and 70 give the first item on 0 to 29, the second on 30 to 99; without
            // weights Pick returns a default whose First is null, and nothing is added.
            if (dice.Pick(row.wei_item_count_list.Zip(row.wei_list), static one => one.Second).First is { } picked)
                items.Add(picked);
        }
        return items;
    }

    public override long Count(Player player, long id) => Type switch
    {
        EItemType.ITEM_DEF when player.Tables.ItemDefCore.getRef(id) is { } row => player.Has(row.item.itemType, row.item.itemId)
            * player.Calculate(row.count_formula),
        EItemType.RND_ITEM when player.Tables.rndItemCore.getRef(id) is { } row => row.rnd_item_list.Sum(item =>
            player.Has(item.itemType, item.itemId)),
        _ => 0
    };

    public override IEnumerable<CommonCostItem> Becomes(Player player, long id, long count)
    {
        if (Type == EItemType.ITEM_DEF)
            return player.Tables.ItemDefCore.getRef(id) is { } row
                ? [new CommonCostItem(row.item, player.Calculate(row.count_formula)).Times(count)]
                : [];
        // Checked before the cast to int below, which a larger count could overflow.
        Refusal.Unless(count <= MostDraws);
        var drawn = Enumerable.Range(0, (int)count).SelectMany(_ => Type == EItemType.REWARD
            ? Draw(player.Tables, id, player.Dice)
            : [new CommonCostItem(player.Dice.Pick(player.Tables.rndItemCore.getRef(id)?.rnd_item_list ?? []), 1)]);
        // Evaluated lazily: the dice are thrown while the result is enumerated, and again on a
        // second pass.
        return drawn.GroupBy(static one => one.item, static (item, all) => new CommonCostItem(item, all.Sum(static one => one.count)));
    }

    public override void Change(Player player, long id, long count) => throw new InvalidOperationException($"nobody holds a {Type}");
}
