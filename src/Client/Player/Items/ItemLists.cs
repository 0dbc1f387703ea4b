/*
 * Converts costs, ranges and rewards into one another's forms through extension members, so that
 * callers needn't handle missing items themselves. Lists meant for display go through Expand,
 * which puts the preview of a reward in place of the reward. That preview is built from the
 * reward's own rows by getPreviewItemList, which uses the single conversions again.
 */
namespace Client.Config;

/// <summary>Amounts of items in the forms that messages, tables and windows have for them.</summary>
public static class ItemLists
{
    /// <summary>
    /// The receiver may be null, so these can be called on a cost that isn't there: isNone is then
    /// true and the count 0.
    /// </summary>
    extension(CommonCostItem? cost)
    {
        /// <summary>Whether it names nothing.</summary>
        public bool isNone() => cost?.item is not { itemType: not EItemType.NONE, itemId: >= 1 };

        public string getItemName() => ZRGCommon.getItemName(cost?.item);
        public string getItemDesc() => ZRGCommon.getItemDesc(cost?.item);
        public GSpriteIndex? getItemIcon() => ZRGCommon.getItemIcon(cost?.item);

        /// <summary>How many the player has.</summary>
        public long getItemCount() => ZRGCommon.getItemCount(cost?.item);
        // Without an item there is nothing to look up, and the quality is NONE.
        public EQualityType getQuality() =>
            cost?.item is { } item ? ZRGCommon.getItemQuality(item.itemType, item.itemId) : EQualityType.NONE;
    }

    extension(CommonCostItem cost)
    {
        // A cost without an item gets a blank one, so the result still has an item to read.
        public CommonItemData toCommonItemData() => new(cost.item ?? new CommonItem(), cost.count);
        // The message carries the type as a number; without an item, type and id are both 0.
        public Common_ItemInfo toCommonItemInfo() => new((int)(cost.item?.itemType ?? 0), cost.item?.itemId ?? 0, cost.count);
        // A fixed count becomes a range with equal ends: 5 is shown as 5 to 5.
        public ItemShowData toItemShowData() => new(cost.item ?? new CommonItem(), new PTBLongRange(cost.count, cost.count));
    }

    extension(IEnumerable<CommonCostItem> costs)
    {
        public List<CommonItemData> toCommonItemDataList() => [.. costs.Select(static cost => cost.toCommonItemData())];
        public List<Common_ItemInfo> toCommonItemInfoList() => [.. costs.Select(static cost => cost.toCommonItemInfo())];

        /// <summary>A reward stands for what it may bring.</summary>
        public List<ItemShowData> toItemShowDataList() => Expand(costs.Select(static cost => cost.toItemShowData()));

        // Relies on CommonItem comparing by value, as a newly made one would never match by
        // reference. Gives the first match, or null.
        public CommonCostItem? getItem(EItemType type, long id) => costs.FirstOrDefault(cost => cost.item == new CommonItem(type, id));
    }

    extension(CommonItemRange range)
    {
        // The same test as for a cost: no item, type NONE or an id below 1 counts as nothing.
        public bool isNone() => range.item is not { itemType: not EItemType.NONE, itemId: >= 1 };
        public string getItemName() => ZRGCommon.getItemName(range.item);
        public GSpriteIndex? getItemIcon() => ZRGCommon.getItemIcon(range.item);

        /// <summary>Without a count it is one.</summary>
        public ItemShowData toItemShowData() => new(range.item ?? new CommonItem(), range.countRange ?? new PTBLongRange(1, 1));
    }

    extension(IEnumerable<CommonItemRange> ranges)
    {
        public List<ItemShowData> toItemShowDataList() => Expand(ranges.Select(static range => range.toItemShowData()));
        public CommonItemRange? getItem(EItemType type, long id) => ranges.FirstOrDefault(range => range.item == new CommonItem(type, id));
    }

    extension(IEnumerable<CommonItemData> items)
    {
        // Compares the two fields directly, so no item has to be made for the search.
        public CommonItemData? findItem(EItemType type, long id) => items.FirstOrDefault(item => item.itemType == type && item.subId == id);
    }

    extension(RewardRefObj reward)
    {
        // Keeps the order of the rows and doesn't merge them: an item that two rows bring appears
        // twice.
        public List<ItemShowData> getPreviewItemList() => [.. reward.itemList.SelectMany(static item => item.getPreviewItemList())];
    }

    extension(RewardItemRefObj reward)
    {
        /// <summary>What it may bring; definitions with the count that they have for the player now.</summary>
        public List<ItemShowData> getPreviewItemList()
        {
            // Rows written for display take the place of the drop lists altogether, and the type
            // filter below isn't applied to them.
            if (reward.reward_show.Count > 0)
                return reward.reward_show.ConvertAll(static range => range.toItemShowData().Scaled());
            // The certain drops come first, then the other two lists. Entries without an item are
            // left out, as are the types that _isNeedFilter rejects.
            return
            [
                .. reward.certainly_drop_item_count_list.Concat(reward.pro_item_count_list).Concat(reward.wei_item_count_list)
                    .Where(static cost => cost.item is { } item && !RewardRefObj._isNeedFilter(item.itemType))
                    .Select(static cost => cost.toItemShowData().Scaled()),
            ];
        }
    }

    /// <summary>
    /// Keeps the order, with each preview standing where its reward stood. A reward whose id has no
    /// row vanishes from the list. It goes one level deep: what a preview returns isn't expanded
    /// again here.
    /// </summary>
    static List<ItemShowData> Expand(IEnumerable<ItemShowData> items) =>
        [.. items.SelectMany(static item => item.getItemType() == EItemType.REWARD
            ? GRefdataCoreMgr.instance.rewardMap.getRef(item.item.itemId)?.getPreviewItemList() ?? []
            : [item])];
}
