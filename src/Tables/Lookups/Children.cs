namespace Tables;

partial class GRefdataCoreMgr
{
    /// <summary>In crystals, of the purchase that reaches so many seats; null if none does.</summary>
    public long? SeatPrice(long seats) =>
        (general?.child_seat_add ?? "")
            .Split(';')
            .Select(entry =>
                entry.Split(':') is [var count, var price]
                && long.TryParse(count, out var reached)
                && reached == seats
                && long.TryParse(price, out var crystals)
                    ? crystals
                    : (long?)null)
            .FirstOrDefault(static price => price != null);

    /// <summary>What each level adds to a child's special attribute: the halos of all consorts, and the share of its own parent.</summary>
    /// <param name="parentLevel">Null for a child whose parent isn't there.</param>
    public long ConsortBonus(IEnumerable<long> consortRanks, long? parentLevel) =>
        consortRanks.Sum(rank => (long)(consortPosRefCore.getRef(rank)?.halo_value ?? 0))
        + (parentLevel is { } level ? consortLevelRefCore.getRef(level)?.child_attribute ?? 0 : 0);

    /// <summary>
    /// Whether a single child may answer one that asks: it has the title that the other's is matched with, and the other
    /// sex.
    /// </summary>
    public bool MayMarry(long askingTitle, long askingImage, long titleId, long imageId) =>
        childTitleRefCore.getRef(askingTitle)?.matched_title_id == titleId
        && childImageInfoRefCore.getRef(askingImage)?.sex != childImageInfoRefCore.getRef(imageId)?.sex;

    /// <summary>What comes back of the crystals when a proposal is withdrawn.</summary>
    public long WithdrawalRefund(ChildTitleRefObj title) =>
        (long)title.marry_consume_invite * (general?.adult_cancel_propose_cost_per ?? 0) / 10_000;
}

partial class ChildTitleRefObj
{
    /// <summary>Of a proposal or an acceptance; null for no way of paying.</summary>
    public CommonCostItem? Price(EAdultMarriageCostEnum kind) => kind switch
    {
        EAdultMarriageCostEnum.JEWEL => new(EItemType.CURRENCY, (long)ECurrency.CRYSTAL, marry_consume_invite),
        EAdultMarriageCostEnum.RING => new(EItemType.BAG_ITEM, marry_consume_bag_item, 1),
        _ => null
    };
}
