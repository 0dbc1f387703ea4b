namespace Realm.Features.Bag;

/// <summary>What the table of rewards gives.</summary>
public static class Rewards
{
    const int Always = 10_000;

    /// <summary>Gives a reward of the table, and shows it to the player.</summary>
    public static void Reward(this Player player, long rewardId) => player.Reward(Draw(player.Realm.Tables, rewardId, Random.Shared));

    /// <summary>Of each row all certain items, the others by their chances, and one by its weight.</summary>
    public static List<Common_ItemInfo> Draw(GRefdataCoreMgr tables, long rewardId, Random dice)
    {
        var items = new List<CommonCostItem>();
        foreach (var row in tables.rewardMap.getRef(rewardId)?.itemList ?? [])
        {
            items.AddRange(row.certainly_drop_item_count_list);
            items.AddRange(row.pro_item_count_list.Zip(row.pro_list).Where(one => dice.Next(Always) < one.Second).Select(static one => one.First));
            var left = row.wei_list.Sum() > 0 ? dice.Next(row.wei_list.Sum()) : -1;
            foreach (var (item, weight) in row.wei_item_count_list.Zip(row.wei_list))
            {
                if (left >= 0 && left < weight)
                    items.Add(item);
                left -= weight;
            }
        }
        return [.. items.ToItems()];
    }
}
