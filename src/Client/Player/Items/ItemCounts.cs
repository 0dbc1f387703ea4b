namespace Client.Config;

// What the player has, and what things cost.
partial class ZRGCommon
{
    /// <param name="isNeedAlter">Counts what may stand in for an item of the bag too.</param>
    public static long getItemCount(CommonItem? item, bool isNeedAlter = false) =>
        item == null ? 0 : getItemCount(item.itemType, item.itemId, isNeedAlter);

    public static long getItemCount(EItemType type, long id, bool isNeedAlter = false)
    {
        var count = Count(type, id, []);
        return type == EItemType.BAG_ITEM && isNeedAlter && Tables.getItemAlterRefObj(id) is { } other
            ? count + getItemCount(other.alter_item)
            : count;
    }

    /// <param name="around">The items that lead to this one: what leads back to itself counts as none.</param>
    static long Count(EItemType type, long id, List<(EItemType, long)> around)
    {
        if (type is not (EItemType.RND_ITEM or EItemType.ITEM_DEF))
            return ZRPlayer.instance.context.Player.Held(type, id);
        if (around.Contains((type, id)))
            return 0;
        around.Add((type, id));
        var count = 0L;
        if (type == EItemType.RND_ITEM)
            count = Tables.rndItemCore.getRef(id)?.rnd_item_list.Sum(item => Count(item.itemType, item.itemId, around)) ?? 0;
        else if (Tables.ItemDefCore.getRef(id) is { } row)
            count = Count(row.item.itemType, row.item.itemId, around) * row.getCount();
        around.RemoveAt(around.Count - 1);
        return count;
    }

    /// <summary>How many times the player can pay that much.</summary>
    public static int calcCurCurrencyBuyTimes(CommonItem item, long costCountPerTimes)
    {
        var count = getItemCount(item, isNeedAlter: true);
        return count < 1 || costCountPerTimes < 1 ? 0 : (int)Math.Min(int.MaxValue, count / costCountPerTimes);
    }

    /// <summary>The price of the next purchase; null if there is none.</summary>
    /// <param name="priceType">Of the price table; 0 for the usual cost.</param>
    public static CommonCostItem? calcCostPrice(CommonCostItem? usual, long priceType, int boughtNum) =>
        ZRPlayer.instance.context.calcCostPrice(usual, priceType, boughtNum);

    extension(IPricedRow row)
    {
        /// <summary>The price of a purchase, counted from 1.</summary>
        public CommonCostItem getCostItem(long curBuyNum) => row.getCostItem(ZRPlayer.instance.context, curBuyNum);

        /// <summary>How many more the player can pay for.</summary>
        /// <param name="most">Where counting stops, which it wouldn't for what is free.</param>
        public int calcCurCurrencyCanBuyNum(int alreadyBuyNum, int most = 9999)
        {
            var held = getItemCount(row.getCostItem(alreadyBuyNum + 1).item, isNeedAlter: true);
            var count = 0;
            while (count < most && (held -= row.getCostItem(alreadyBuyNum + count + 1).count) >= 0)
                count++;
            return count;
        }
    }

    extension(ItemDefRefObj row)
    {
        public long getCount() => row.getCount(ZRPlayer.instance.context);
    }

    extension(CurrencyRefObj? row)
    {
        /// <summary>An amount in the unit that players read.</summary>
        public long getShowCount(long amount)
        {
            if (row == null)
                return amount;
            return row.multiple == 0 ? 0 : amount / row.multiple;
        }
    }
}
