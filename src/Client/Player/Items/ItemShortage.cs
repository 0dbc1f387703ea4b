namespace Client.Config;

// Whether the player can pay, and what happens if not.
partial class ZRGCommon
{
    /// <param name="popNotEnough">The player is about to pay: offers what can make up for what is missing.</param>
    /// <param name="isNeedAlter">Counts what may stand in for an item of the bag too.</param>
    public static bool isItemEnough(EItemType type, long id, long count, bool popNotEnough = false, bool isNeedAlter = true)
    {
        var isEnough = getItemCount(type, id, isNeedAlter) >= count;
        if (!popNotEnough)
            return isEnough;
        // Nobody pays jade twice with one double click.
        if (type == EItemType.CURRENCY && id == (long)ECurrency.CRYSTAL && count > 0 && UIRoot.Current.Events.IsRepeatedClick)
            return false;
        if (!isEnough)
            Offer(type, id);
        return isEnough;
    }

    public static bool isItemEnough(CommonItem? item, long count, bool popNotEnough = false, bool isNeedAlter = true) =>
        item != null && isItemEnough(item.itemType, item.itemId, count, popNotEnough, isNeedAlter);

    public static bool isItemEnough(CommonCostItem? price, bool popNotEnough = false, bool isNeedAlter = true) =>
        price != null && isItemEnough(price.item, price.count, popNotEnough, isNeedAlter);

    /// <summary>An item that is named twice must be there for both. Only the first that is short makes an offer.</summary>
    public static bool isItemEnough(IEnumerable<CommonCostItem?>? costs, bool popNotEnough = false, bool isNeedAlter = true) =>
        (costs ?? []).OfType<CommonCostItem>().GroupBy(static cost => (cost.item?.itemType, cost.item?.itemId))
            .All(same => isItemEnough(same.First().item, same.Sum(static cost => cost.count), popNotEnough, isNeedAlter));

    /// <summary>Of the system's own items only the day's activity can be spent.</summary>
    public static bool isSystemItemEnough(ESystemItem system, long needCount) =>
        system == ESystemItem.ACTIVE_VALUE && getItemCount(EItemType.SYSTEM_ITEM, (long)system) >= needCount;

    extension(CurrencyRefObj row)
    {
        /// <summary>The player lacks it: offers crystals, items that bring it, or ways to get it; else only tells.</summary>
        public void dealNotEnougthGoto()
        {
            var name = Text(row.name);
            if (row.type == ECurrency.CRYSTAL)
                OfferCrystals();
            else if (!OfferItems(EItemType.CURRENCY, (long)row.type, name))
                OfferWays(name, row.sure_access, row.possible_access);
        }
    }

    extension(BagItemRefObj row)
    {
        public void dealNotEnougthGoto() => OfferWays(Text(row.item_name), row.sure_access, row.possible_access);
    }

    extension(SystemItemObj row)
    {
        public void dealNotEnougthGoto() => OfferWays(Text(row.name), row.sure_access, row.possible_access);
    }

    extension(TribeResRefObj row)
    {
        public void dealNotEnougthGoto() => OfferWays(Text(row.name), row.sure_access, row.possible_access);
    }

    extension(PlayerLazyCDRefObj row)
    {
        /// <summary>Offers the items that refill it; else only tells.</summary>
        public void dealNotEnougthGoto()
        {
            if (!OfferItems(EItemType.LAZY_CD, (long)row.cd_type, Text(row.name)))
                Tell(Text(row.name));
        }
    }

    static void Offer(EItemType type, long id)
    {
        if (type == EItemType.CURRENCY)
            Tables.playerResCore.getRef(id)?.dealNotEnougthGoto();
        else if (type == EItemType.LAZY_CD)
            Tables.lazyCdRefCore.getRef(id)?.dealNotEnougthGoto();
        else if (type == EItemType.BAG_ITEM)
            Tables.bagItemCore.getRef(Tables.getItemAlterRefObj(id)?.alter_item.itemId ?? id)?.dealNotEnougthGoto();
        else if (ShortageOffers.instance.Others.TryGetValue(type, out var offer))
            offer(id);
    }

    /// <summary>Offers the items in the bag that bring it, in their order there. False if there are none.</summary>
    static bool OfferItems(EItemType type, long id, string name)
    {
        var items = Tables.bagItemCore.makeNewAllRefList()
            .Where(item =>
                item.defect_common_item.itemType == type
                && item.defect_common_item.subId == id
                && getItemCount(EItemType.BAG_ITEM, item.id) > 0)
            .OrderBy(static item => item.sort_v)
            .ToList();
        return items.Count > 0 && ShortageOffers.instance.UseItems(items, name);
    }

    static void OfferWays(string name, List<long> sure, List<long> possible)
    {
        if (sure.Count + possible.Count == 0)
            Tell(name);
        else
            ShowWays(name, sure, possible);
    }

    static partial void OfferCrystals();
    static partial void ShowWays(string name, List<long> sure, List<long> possible);

    static void Tell(string name) => CenterTip.Show("#1_item_not_enough", new PlainText(name));
}
