/*
 * Gives windows one shape for an amount of anything shown as an item, made from a CommonItem, a
 * Common_ItemInfo or loose values. It stores just the kind, the id and two counts. Name, icon and
 * quality are looked up through ZRGCommon at each call, so they follow whatever setData puts in.
 */
namespace Client.Config;

/// <summary>Anything that is shown as an item.</summary>
public interface _IItem
{
    string getItemName();
    GSpriteIndex? getIcon();
    EItemType getItemType();
}

/// <summary>An amount of an item as windows use it. Equal by kind, id and count.</summary>
public sealed record CommonItemData(EItemType itemType, long subId, long count) : _IItem
{
    public EItemType itemType { get; private set; } = itemType;
    public long subId { get; private set; } = subId;
    public long count { get; private set; } = count;

    /// <summary>What it was before the shown count was changed.</summary>
    public long srcCount { get; private set; } = count;

    public CommonItemData() : this(EItemType.NONE, 0, 0) { }
    public CommonItemData(EItemType type, long subId, long count, long srcCount) : this(type, subId, count) => this.srcCount = srcCount;
    public CommonItemData(CommonItem item, long count) : this(item.itemType, item.itemId, count) { }
    public CommonItemData(Common_ItemInfo info) : this((EItemType)info.itemType, info.subId, info.count) { }

    public EItemType getItemType() => itemType;
    public long getCount() => count;
    public long getSrcCount() => srcCount;
    /// <summary>
    /// Leaves srcCount as it was: made with 10 and then set to 4, getCount gives 4 and getSrcCount
    /// still 10.
    /// </summary>
    public void setCount(long value) => count = value;
    public void setSrcCount(long value) => srcCount = value;

    public void setData(EItemType type, long id, long newCount, long newSrcCount)
    {
        itemType = type;
        subId = id;
        count = newCount;
        srcCount = newSrcCount;
    }

    public string getItemName() => ZRGCommon.getItemName(itemType, subId);
    public GSpriteIndex? getIcon() => ZRGCommon.getItemIcon(itemType, subId);
    public EQualityType getQuality() => ZRGCommon.getItemQuality(itemType, subId);
    /// <summary>
    /// For a currency the id is itself the ECurrency value; other kinds give NONE, whatever their
    /// id.
    /// </summary>
    public ECurrency getCurrencyType() => itemType == EItemType.CURRENCY ? (ECurrency)subId : ECurrency.NONE;

    public bool Equals(CommonItemData? other) =>
        other is not null && (itemType, subId, count) == (other.itemType, other.subId, other.count);
    /// <summary>
    /// Changes with setCount and setData, so don't alter an instance while it is a key in a
    /// dictionary or set: it would no longer be found.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(itemType, subId, count);
    public override string ToString() => $"物品类型: {itemType}, 子id： {subId}, 数量： {count}";
}
