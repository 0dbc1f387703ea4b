/*
 * Offers a sample item for batch buying, with a stock kept in memory and a price that rises with
 * the number bought.
 */
using Client.Features.Bag;

namespace Client.Devtools;

/// <summary>Each purchase costs twenty crystals more than the one before.</summary>
public sealed class SampleShopEntry : _IGGUIBatchItem
{
    public long Id => 1;
    public CommonCostItem ItemInfo { get; } = ItemSamples.Cost();
    public CommonCostItem CostInfo => getCostByBuyNum(1);
    public string useEffect => ItemInfo.getItemDesc();
    public string sorece => ZRGCommon.getItemSource(ItemInfo.item);
    public int leftCanBuyNum { get; private set; } = 20;

    public Task<bool> reqBatchDo(long buyNum)
    {
        // buyNum must stay within calcBatchBuyNumMax, or the stock drops below zero.
        leftCanBuyNum -= (int)buyNum;
        return Task.FromResult(true);
    }

    public int calcBatchBuyNumMax() => leftCanBuyNum;
    /// <summary>
    /// One costs 100, two cost 200 + 20 = 220 and three cost 300 + 60 = 360, that is 100, 120 and
    /// 140 apiece.
    /// </summary>
    public CommonCostItem getCostByBuyNum(long num) => new(EItemType.CURRENCY, (long)ECurrency.CRYSTAL, 100 * num + 10 * num * (num - 1));

    [Sample] internal static _IGGUIBatchItem Make() => new SampleShopEntry();
}
