using System.Globalization;

namespace Client.Player;

/// <summary>An item as a cell shows it: with a count, or with the least and the most that it may be.</summary>
public sealed record ItemShowData(CommonItem item, PTBLongRange countRange) : _IItem
{
    public CommonItem item { get; } = new(item.itemType, item.itemId);
    public PTBLongRange countRange { get; set; } = countRange;
    public bool needShowLarge => ZRGCommon.isNeedShowLarge(item);

    bool IsScaled { get; init; }

    public ItemShowData(EItemType type, long id, PTBLongRange countRange) : this(new CommonItem(type, id), countRange) { }
    public ItemShowData(EItemType type, long id, long count) : this(type, id, new PTBLongRange(count, count)) { }

    public EItemType getItemType() => item.itemType;
    public string getItemName() => ZRGCommon.getItemName(item);
    public GSpriteIndex? getIcon() => ZRGCommon.getItemIcon(item);
    public EQualityType getQuality() => ZRGCommon.getItemQuality(item.itemType, item.itemId);
    public ECurrency getCurrencyType() => item.itemType == EItemType.CURRENCY ? (ECurrency)item.itemId : ECurrency.NONE;

    public string getShowNum() => countRange.min == countRange.max
        ? Number(countRange.min)
        : Text("#1_range_count", Number(countRange.min), Number(countRange.max));

    /// <summary>A definition with the count that it has for the player now; anything else, and what is scaled already, as it is.</summary>
    public ItemShowData Scaled() =>
        !IsScaled
        && item.itemType == EItemType.ITEM_DEF
        && GRefdataCoreMgr.instance.ItemDefCore.getRef(item.itemId)?.getCount() is { } times
            ? this with
            {
                countRange = new(countRange.min * times, countRange.max * times),
                IsScaled = true,
            }
            : this;

    /// <summary>Fills the list with what the reward may bring.</summary>
    public static void findItemList(long rewardId, List<ItemShowData>? list)
    {
        list?.Clear();
        list?.AddRange(GRefdataCoreMgr.instance.rewardMap.getRef(rewardId)?.getPreviewItemList() ?? []);
    }

    public override string ToString() => $"物品类型: {item.itemType}, 子id： {item.itemId}, 数量： {countRange}";

    string Number(long count) => needShowLarge ? count.ToLargeString() : count.ToString(CultureInfo.InvariantCulture);
}

/// <summary>An item of a series that appears one after another.</summary>
public sealed class ItemShowInfo(CommonItemData item)
{
    public CommonItemData item { get; } = item;
    public bool isShowDone { get; private set; }

    public void setShowDone() => isShowDone = true;
}
