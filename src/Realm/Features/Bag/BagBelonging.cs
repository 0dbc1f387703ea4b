/*
 * Connects BAG_ITEM to the player's BagFile, where Count reads a stack and Change alters it and
 * pushes the result.
 */
using Realm.Features.Tribes;

namespace Realm.Features.Bag;

/// <summary>The stacks in the bag. An empty one stays, since conditions ask how many were used.</summary>
[Belonging(EItemType.BAG_ITEM)]
sealed class BagBelonging : Belonging
{
    public override long Count(Player player, long id) => player.Get<BagFile>().Find(id)?.count ?? 0;

    public override IEnumerable<CommonCostItem>? Becomes(Player player, long id, long count) => player.ForOmens(id, count);

    public override void Change(Player player, long id, long count)
    {
        var bag = player.Get<BagFile>();
        if (bag.Find(id) is not { } item)
        {
            item = new Common_BagItemInfo { itemId = id };
            bag.Items.Add(item);
        }
        // An overflow throws here, before the count is written or anything is pushed.
        item.count = checked(item.count + count);
        // Taking 3 comes in as -3, so consumeCount grows by 3; only a gain renews the time.
        if (count > 0)
            item.lastGetTimeMs = player.Clock.NowMs;
        else
            item.consumeCount -= count;
        player.Push(new GS2GC_006_050_PushBagItemInfo(BagRules.Told(player, item)));
    }
}
