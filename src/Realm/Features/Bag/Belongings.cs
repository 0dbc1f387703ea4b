namespace Realm.Features.Bag;

/// <summary>What a player owns of items, and how it comes and goes. The rules of all features pay and reward through it.</summary>
public static class Belongings
{
    /// <summary>The player has too little of something.</summary>
    public const int TooLittle = 9010;

    internal sealed class BagFile
    {
        public List<Common_BagItemInfo> Items = [];
    }

    /// <summary>How much the player has of it.</summary>
    public static long Has(this Player player, EItemType type, long id) => type switch
    {
        EItemType.CURRENCY => player.Has((ECurrency)id),
        EItemType.BAG_ITEM => player.Get<BagFile>().Items.Find(item => item.itemId == id)?.count ?? 0,
        _ => 0
    };

    /// <summary>Takes all of the cost, or nothing and tells the player what is missing.</summary>
    /// <returns>0, or the error code for the answer.</returns>
    public static int Pay(this Player player, params IEnumerable<Common_ItemInfo> cost)
    {
        var all = cost.GroupBy(static item => (item.itemType, item.subId))
            .Select(static group => new Common_ItemInfo(group.Key.itemType, group.Key.subId, group.Sum(static item => item.count))).ToList();
        var missing = all.Where(item => item.count < 0 || player.Has((EItemType)item.itemType, item.subId) < item.count).ToList();
        if (missing.Count > 0)
        {
            player.Push(new GS2GC_003_052_OnConsumeCheckFaild(TooLittle, missing));
            return TooLittle;
        }
        foreach (var item in all)
            player.Add((EItemType)item.itemType, item.subId, -item.count);
        return 0;
    }

    /// <summary>Gives a reward and shows it to the player.</summary>
    public static void Reward(this Player player, params IEnumerable<Common_ItemInfo> items)
    {
        var all = items.ToList();
        foreach (var item in all)
            player.Add((EItemType)item.itemType, item.subId, item.count);
        if (all.Count > 0)
            player.Push(new GS2GC_003_050_OnGainItemList(0, all, [], 0, player.Realm.Clock.NowMs));
    }

    /// <summary>The same in the words of the tables.</summary>
    public static IEnumerable<Common_ItemInfo> ToItems(this IEnumerable<CommonCostItem> items) =>
        items.Where(static one => one.item != null).Select(static one => new Common_ItemInfo((int)one.item!.itemType, one.item.itemId, one.count));

    /// <summary>Changes what the player owns, without a word of reward.</summary>
    public static void Add(this Player player, EItemType type, long id, long count)
    {
        switch (type)
        {
            case EItemType.CURRENCY:
                player.Gain((ECurrency)id, count);
                break;
            case EItemType.BAG_ITEM:
                AddToBag(player, id, count);
                break;
            case EItemType.HERO:
                player.AddHero(id);
                break;
            case EItemType.ICON or EItemType.ICON_BGK or EItemType.GEAR or EItemType.FASHION or EItemType.MEDAL or EItemType.SCENE:
                player.AddLook(type, id, (int)count);
                break;
            default:
                Log.Warning($"The realm has no rule yet for owning {type} {id}");
                break;
        }
    }

    static void AddToBag(Player player, long id, long count)
    {
        var items = player.Get<BagFile>().Items;
        var item = items.Find(item => item.itemId == id);
        if (item == null)
            items.Add(item = new Common_BagItemInfo { itemId = id });
        item.count += count;
        if (count > 0)
            item.lastGetTimeMs = player.Realm.Clock.NowMs;
        else
            item.consumeCount -= count;
        if (item.count > 0)
        {
            player.Push(new GS2GC_006_050_PushBagItemInfo(item));
            return;
        }
        items.Remove(item);
        player.Push(new GS2GC_006_051_PushRemoveBagItem(id));
    }
}
