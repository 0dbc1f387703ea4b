/*
 * Pairs the table rows of two kinds of shop goods with how many the player has bought. The counts
 * are set by CommonActivityInfo from the server's records, and prices and limits are worked out
 * from them on each read, so they are never out of step. The second kind can also be bought
 * several at a time.
 */
using Client.Features.Bag;

namespace Client.Features.Activities;

/// <summary>One of the goods in an activity's shop.</summary>
public sealed class CommonActivityShopItemInfo(ActivityShopRefObj row)
{
    public ActivityShopRefObj ActivityShopRef => row;
    public long ActivityId => row.activity_id;
    public int CurBuyNum { get; private set; }

    /// <summary>Of the next purchase; null if there is none.</summary>
    public CommonCostItem? Price => row.getCostItemByCurBuyCount(ZRPlayer.instance.context, CurBuyNum);

    public void updateCurBuyNum(int count) => CurBuyNum = count;
}

/// <summary>One of the goods that an activity sells on its own page.</summary>
public sealed class CommonActivityCommonShopItemInfo(ActivityCommonShopRefObj row) : _IGGUIBatchItem
{
    public ActivityCommonShopRefObj ActivityCommonShopRefObj => row;
    public long Id => row.id;
    public long ActivityId => row.activity_id;
    public int MaxBuyNum => row.max_buy_num;
    public int curBuyNum { get; private set; }
    /// <summary>
    /// With a maximum of 5 and 3 bought this is 2; a count above the maximum gives 0, not a
    /// negative number.
    /// </summary>
    public int leftCanBuyNum => Math.Max(0, MaxBuyNum - curBuyNum);

    public CommonCostItem ItemInfo => row.item;

    /// <summary>Of the next purchase.</summary>
    public CommonCostItem CostInfo => row.getCostItem(curBuyNum + 1);

    public string useEffect => Text(BagRow?.item_desc);
    public string sorece => Text(BagRow?.item_source);

    /// <summary>
    /// Goods whose row names no item look up id 0; a missing row leaves both texts above to be made
    /// from null.
    /// </summary>
    BagItemRefObj? BagRow => GRefdataCoreMgr.instance.bagItemCore.getRef(row.item.item?.itemId ?? 0);

    public void updateCurBuyNum(int count) => curBuyNum = count;
    /// <summary>
    /// Only asks: curBuyNum stays as it is until the server's buy record arrives.
    /// </summary>
    public Task<bool> reqBatchDo(long buyNum) => CommonActivityComponent.instance.ReqBuyActivityCommonShopItem(Id, buyNum);
    /// <summary>
    /// Bounded both by what the player's currency can pay for and by the purchases left.
    /// </summary>
    public int calcBatchBuyNumMax() => row.calcCurCurrencyCanBuyNum(curBuyNum, most: leftCanBuyNum);
    /// <summary>
    /// The count so far is passed along because the price depends on which purchase it is.
    /// </summary>
    public CommonCostItem getCostByBuyNum(long num) => row.getCostByBuyNum(ZRPlayer.instance.context, curBuyNum, num);
}
