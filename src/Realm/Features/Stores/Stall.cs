namespace Realm.Features.Stores;

/// <summary>
/// What a shop draws its goods from for a player. The feature that owns the shop changes it in a rule that is marked
/// <see cref="OnAttribute"/>.
/// </summary>
public sealed class Stall(long shopId, List<CommonShopItemRefObj> goods)
{
    public long ShopId => shopId;

    /// <summary>At first all rows of the shop.</summary>
    public List<CommonShopItemRefObj> Goods => goods;

    /// <summary>How many of them are on offer at a time.</summary>
    public int Places { get; set; } = 9;

    /// <summary>For each of the goods, out of <see cref="Chance.Always"/>.</summary>
    public int DiscountChance { get; set; } = 3500;
}

/// <summary>For a player who buys in a shop. Its owner may still refuse, or record a deed.</summary>
public sealed record ShopPurchase(long ShopId, CommonShopItemRefObj Goods, int Count);
