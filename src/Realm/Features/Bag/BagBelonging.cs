namespace Realm.Features.Bag;

/// <summary>The stacks in the bag.</summary>
[Belonging(EItemType.BAG_ITEM)]
sealed class BagBelonging : Belonging
{
    public override long Count(Player player, long id) => player.Get<BagFile>().Find(id)?.count ?? 0;

    public override void Change(Player player, long id, long count)
    {
        var bag = player.Get<BagFile>();
        if (bag.Find(id) is not { } item)
            bag.Items.Add(item = new Common_BagItemInfo { itemId = id });
        item.count = checked(item.count + count);
        if (count > 0)
            item.lastGetTimeMs = player.Clock.NowMs;
        else
            item.consumeCount -= count;
        if (item.count > 0)
        {
            player.Push(new GS2GC_006_050_PushBagItemInfo(item));
            return;
        }
        bag.Items.Remove(item);
        player.Push(new GS2GC_006_051_PushRemoveBagItem(id));
    }
}
