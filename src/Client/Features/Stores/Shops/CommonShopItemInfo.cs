/*
 * Joins what the server tells of one article with its table row, and derives its price, limit and
 * texts from both. The row can be missing, so these members fall back to zero, null or an empty
 * item. For buying several at once it also gives the highest number and the total cost, and hands
 * the purchase to CommonShopComponent.
 */
using Client.Features.Bag;

namespace Client.Features.Stores;

/// <summary>One of a shop's goods.</summary>
public sealed class CommonShopItemInfo : _IGGUIBatchItem
{
    public CommonShopItemInfo(Common_CommShopItem told)
    {
        itemId = told.itemId;
        refId = told.refId;
        boughtNum = told.boughtNum;
        discount = told.discount;
        // Looked up once, here. Without a row an error is logged, but the object is still built
        // and keeps its place among the goods.
        commonShopItemRefObj = GRefdataCoreMgr.instance.commonShopItemRefCore.getRef(refId);
        if (commonShopItemRefObj == null)
            KVLog.Error($"Error!! 找不到CommonShopItemRefObj数据,  refId:   {refId}");
    }

    /// <summary>For a window that also shows what the server doesn't offer yet.</summary>
    public CommonShopItemInfo(CommonShopItemRefObj row, bool isUnlocked, string lockDesc)
    {
        // The server's numbers stay 0 here: nothing is bought, and a discount of 0 means the full
        // price.
        commonShopItemRefObj = row;
        UnLock = isUnlocked;
        LockDesc = lockDesc;
    }

    /// <summary>Its number among the present goods.</summary>
    public int itemId { get; }

    public long refId { get; }
    public CommonShopItemRefObj? commonShopItemRefObj { get; }
    public int boughtNum { get; private set; }

    /// <summary>The share of the price that is paid, in ten-thousandths; below 1 all of it.</summary>
    public int discount { get; }

    public bool UnLock { get; private set; }
    /// <summary>
    /// GGUIWndCommonShopItem takes any text here as locked, and doesn't look at UnLock.
    /// </summary>
    public string LockDesc { get; } = "";

    /// <summary>
    /// The limit is calculated at each read, so it shouldn't be taken as fixed.
    /// </summary>
    public int maxBuyNum => (int)(commonShopItemRefObj?.max_buy_num.CalculateVariableResult() ?? 0);
    public int leftCanBuyNum => Math.Max(0, maxBuyNum - boughtNum);
    /// <summary>
    /// Turns the share paid into the percentage taken off: 8000 gives 20. The division drops the
    /// rest, so 8050 gives 19.
    /// </summary>
    public string discountShowString => discount < 1 ? "" : Text("#1_discount_show", (Prices.Full - discount) / 100);

    public long Id => itemId;
    public CommonCostItem ItemInfo => commonShopItemRefObj?.item ?? new();
    public CommonCostItem CostInfo => commonShopItemRefObj?.cost_item ?? new();
    public string useEffect => ZRGCommon.getItemDesc(commonShopItemRefObj?.item.item);
    public string sorece => ZRGCommon.getItemSource(commonShopItemRefObj?.item.item);

    public void updateBoughtCount(int count) => boughtNum = count;
    public void setUnLock(bool isUnlocked) => UnLock = isUnlocked;

    /// <summary>Of the next purchase, with the discount; null if there is none.</summary>
    public CommonCostItem? calcCostPrice() =>
        commonShopItemRefObj is { } row
            ? ZRGCommon.calcCostPrice(row.cost_item, row.times_price_type_id, boughtNum)?.Discounted(discount)
            : null;

    public int calcBatchBuyNumMax() => leftCanBuyNum;
    /// <summary>
    /// Takes what is already bought into account, as calcCostPrice does for a single piece.
    /// </summary>
    public CommonCostItem getCostByBuyNum(long num) =>
        commonShopItemRefObj?.getCostByBuyNum(ZRPlayer.instance.context, boughtNum, num, discount) ?? new();

    /// <summary>
    /// Without a row the shop isn't known, so nothing is sent and the result is false at once.
    /// </summary>
    public Task<bool> reqBatchDo(long buyNum) =>
        commonShopItemRefObj is { } row
            ? CommonShopComponent.instance.ReqBuyCommShopItem(row.shop_id, itemId, buyNum)
            : Task.FromResult(false);
}
