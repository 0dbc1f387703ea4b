namespace Tables;

/// <summary>Goods whose price may rise with each purchase.</summary>
public interface IPricedRow
{
    CommonCostItem UsualCost { get; }

    /// <summary>Of the price table; 0 for always the usual cost.</summary>
    long PriceType { get; }
}

partial class CommonShopItemRefObj : IPricedRow
{
    CommonCostItem IPricedRow.UsualCost => cost_item;
    long IPricedRow.PriceType => times_price_type_id;
}

partial class ActivityCommonShopRefObj : IPricedRow
{
    CommonCostItem IPricedRow.UsualCost => cost_item;
    long IPricedRow.PriceType => times_price_type_id;
}

/// <summary>What things cost, the same for the client that shows it and the realm that takes it.</summary>
public static class Prices
{
    /// <summary>The discount that leaves a price as it is.</summary>
    public const int Full = 10_000;

    /// <summary>The price of the next purchase; null if there is none.</summary>
    /// <param name="priceType">Of the price table; 0 for the usual cost.</param>
    public static CommonCostItem? calcCostPrice(this PlayerContext context, CommonCostItem? usual, long priceType, long boughtNum)
    {
        if (priceType == 0)
            return usual == null ? null : new CommonCostItem(usual.item, usual.count);
        return context.OnLadder(usual, priceType, boughtNum + 1) is { count: > 0 } price ? price : null;
    }

    /// <param name="discount">The share that is paid, out of <see cref="Full"/>; below 1 all of it.</param>
    public static CommonCostItem Discounted(this CommonCostItem price, int discount) =>
        discount > 0 ? new(price.item, price.count * discount / Full) : price;

    extension(IPricedRow row)
    {
        /// <summary>The price of a purchase, counted from 1.</summary>
        public CommonCostItem getCostItem(PlayerContext context, long number) =>
            context.OnLadder(row.UsualCost, row.PriceType, number) ?? row.UsualCost;

        /// <summary>Of the next so many purchases, as much as they would cost one by one.</summary>
        public CommonCostItem getCostByBuyNum(PlayerContext context, long boughtNum, long buyNum, int discount = 0)
        {
            var total = new CommonCostItem(row.getCostItem(context, boughtNum + 1).item, 0);
            for (var next = 1; next <= buyNum; next++)
                total.count = checked(total.count + row.getCostItem(context, boughtNum + next).Discounted(discount).count);
            return total;
        }
    }

    static CommonCostItem? OnLadder(this PlayerContext context, CommonCostItem? usual, long priceType, long number)
    {
        if (context.Tables.getTimesPriceRefObj(priceType, number) is not { } row)
            return null;
        var vars = new PlayerVariableVarInfo();
        vars.addObj(ELogicEventVarType.PRICE_BASE, usual?.count ?? 0);
        using var handing = context.With(vars);
        return new(row.cost_item, row.cost_item_formula.CalculateVariableResult(context));
    }
}
