namespace Client.Features.Bag;

public enum EBagItemUseFor { NONE, PLAYER, HERO, CONSORT }

/// <summary>One stack of the bag, with the rows that say how it can be used.</summary>
public sealed class BagItem(BagItemRefObj row) : IComparable<BagItem>
{
    /// <summary>How many can be used at a time of an item whose uses don't merge.</summary>
    const int MostUses = 100;

    public BagItemRefObj itemRefObj => row;
    public CommonItemData itemData { get; } = new(EItemType.BAG_ITEM, row.id, 0);
    public BagItemUseRefObj? itemUseRefObj => Tables.bagItemUseCore.getRef(itemId);
    public BagItemForHeroRefObj? itemForHeroRefObj => Tables.bagItemForHeroCore.getRef(itemId);
    public BagItemForConsortRefObj? itemForConsortRefObj => Tables.bagItemForConsortCore.getRef(itemId);
    public BagItemForTribeRefObj? itemForForTribe => Tables.bagItemTribeCore.getRef(itemId);
    public BagItemForAllianceRefObj? itemForAllianceRefObj => Tables.bagItemForAllianceCore.getRef(itemId);
    public BagItemTimeLimitRefObj? itemTimeLimitRefObj => Tables.bagItemTimeLimitCore.getRef(itemId);

    public long itemId => row.id;
    public long count => itemData.count;
    public EQualityType quality => row.quality;

    /// <summary>On the server's clock.</summary>
    public long LastGetTimesMs { get; private set; }

    /// <summary>How many the player has used so far.</summary>
    public long consumeCount { get; private set; }

    /// <summary>Runs until a time-limited stack goes back to the count of its row.</summary>
    public Deadline ResetTime { get; } = new();

    public bool isDetailVisited { private get; set; }
    public bool isCanUse => itemUseRefObj != null;
    public bool isAutoUse => itemUseRefObj?.is_auto_use == true;
    public bool isNewItem => !isDetailVisited && LastGetTimesMs > ZRPlayer.instance.playerInfo[EPlayerParam.LAST_LEFT_BAG_TIME];

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    /// <returns>Null for an item that the tables don't know.</returns>
    public static BagItem? From(Common_BagItemInfo info)
    {
        if (Tables.bagItemCore.getRef(info.itemId) is not { } row)
        {
            Debug.LogError($"错误：bag_item表查找不到此id:{info.itemId}");
            return null;
        }
        var item = new BagItem(row);
        item.Update(info);
        return item;
    }

    /// <summary>How many of an item can be used at once: there the sliders of all dialogs end.</summary>
    /// <param name="cap">The most that the caller allows; below 0 there is no such limit.</param>
    public static int MostOf(CommonItemData held, int cap = -1)
    {
        var isLimited = held.itemType == EItemType.BAG_ITEM && Tables.bagItemUseCore.getRef(held.subId) is { is_merge_use: false };
        return (int)Math.Clamp(held.count, 0, Math.Min(cap < 0 ? int.MaxValue : cap, isLimited ? MostUses : int.MaxValue));
    }

    public bool canUseFor(EBagItemUseFor useFor) => useFor switch
    {
        EBagItemUseFor.PLAYER => isCanUse,
        EBagItemUseFor.HERO => itemForHeroRefObj != null,
        EBagItemUseFor.CONSORT => itemForConsortRefObj != null,
        _ => false
    };

    /// <summary>The order of the bag.</summary>
    public int CompareTo(BagItem? other) =>
        other == null ? -1 : (other.itemRefObj.view_type, other.quality, other.itemId).CompareTo((row.view_type, quality, itemId));

    public override string ToString() => $"{itemId} {itemData.getItemName()} x{count}, can be used: {isCanUse}";

    internal void Update(Common_BagItemInfo info)
    {
        // A stack keeps its deadline, but one that was empty has none that counts.
        if (count == 0 && info.count > 0)
            ResetTime.Start(info.leftMs);
        isDetailVisited &= info.count <= count;
        LastGetTimesMs = info.lastGetTimeMs;
        consumeCount = info.consumeCount;
        updateCount(info.count);
    }

    internal void updateCount(long newCount) => itemData.setCount(newCount);

    [Sample]
    internal static BagItem MakeSample() => From(new(ItemSamples.Amount().subId, 25, 0, 0, 0)) ?? new(new());
}
