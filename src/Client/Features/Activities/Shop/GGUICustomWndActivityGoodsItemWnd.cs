/*
 * Runs a tile that is placed on an activity's page and names its goods by activityId and
 * shopItemId. The goods are looked up anew at each use, and Refresh redraws the tile from them on
 * showing, on shop and activity messages, and whenever a resource count changes. A click either
 * buys, after checks on the remaining count and the price, or follows the goods' go_to effect.
 */
using Client.Features.Bag;

namespace Client.Features.Activities;

/// <summary>A tile on an activity's own page. It sells one thing, or leads to where that is found.</summary>
[Window]
public sealed partial class GGUICustomWndActivityGoodsItemWnd : _A_GGUI_SubWnd<GGUICustomMonoActivityGoodsItemWnd>
{
    /// <summary>
    /// Stays null on a tile without a monoItem, and then no price is drawn.
    /// </summary>
    GGUIWndCommonItem? _price;

    /// <summary>Asked each time, since an activity makes its goods anew.</summary>
    CommonActivityCommonShopItemInfo? Goods =>
        CommonActivityComponent.instance.getCommonActivityCommonShopItemInfo(wnd.activityId, wnd.shopItemId);

    internal static Window Over(GGUICustomMonoActivityGoodsItemWnd tile) => Alone(() => new GGUICustomWndActivityGoodsItemWnd(tile));

    protected override void _onWndInitDone()
    {
        _price = wnd.monoItem is { } price ? Own(() => new GGUIWndCommonItem(price)) : null;
        if (Goods == null)
            Log.Error($"获取不到对应的商品的数据,    activityId:  {wnd.activityId}\t\tshopItemId:   {wnd.shopItemId}");
    }

    protected override void _onShowWnd()
    {
        var purse = PlayerResourceComponent.instance;
        // Kept in a local so that the very same delegate can be taken off again when the scope's
        // token is cancelled. Otherwise the purse would go on calling a tile that is done.
        Action<ECurrency, long, long> changed = (_, _, _) => Refresh();
        purse.onResourceCountChg += changed;
        scope.Token.Register(() => purse.onResourceCountChg -= changed);
        Refresh();
    }

    [Listen(WinMsgType.ON_UPDATE_COMMON_ACTIVITY_COMMON_SHOP), Listen(WinMsgType.ON_CLEAR_COMMON_ACTIVITY_SHOP_BUY_RECORD)]
    [Listen(WinMsgType.ON_UPDATE_COMMON_ACTIVITY), Listen(WinMsgType.ON_ACTIVITY_BUY_SHOP)]
    void Refresh()
    {
        // Without goods the tile keeps whatever it last showed.
        if (Goods is not { } goods)
            return;
        wnd.icon.Show(goods.ItemInfo.getItemIcon());
        _price?.setItemInfo(goods.CostInfo);
        wnd.txtName?.Text = goods.ItemInfo.getItemName();
        wnd.txtDesc?.Text = goods.ItemInfo.getItemDesc();
        wnd.txtLeftBuyTimes?.Text = $"{goods.leftCanBuyNum}/{goods.MaxBuyNum}";
        wnd.outFightGrayList.ForEach(graphic => graphic.Grey(goods.leftCanBuyNum == 0));
        // The maximum, not what is left, picks the button. With 0 of 5 left the tile is grey but
        // still has btnBuy, while a maximum of 0 brings btnGoto.
        wnd.btnBuy?.Active = goods.MaxBuyNum > 0;
        wnd.btnGoto?.Active = goods.MaxBuyNum < 1;
    }

    [Click]
    void btnBuy()
    {
        if (Goods is not { } goods)
            return;
        // The limit is checked before the price, so sold out goods never prompt for more currency.
        // With a batch limit of 10, 3 left requests a single one at once and 10 left opens the
        // batch window. If the general table is missing, the comparison is false and the batch
        // window opens too.
        if (goods.leftCanBuyNum == 0)
            CenterTip.Show("#1_buy_times_reach_limit");
        else if (!ZRGCommon.isItemEnough(goods.CostInfo, popNotEnough: true))
            return;
        else if (goods.leftCanBuyNum < GRefdataCoreMgr.instance.general?.common_batch_buy_limit)
            goods.reqBatchDo(1);
        else
            new GQueueAddNodeItemBatch(goods, "#1_buy_bag_item").Open();
    }

    [Click] void btnGoto() => PlayerEffectSerializeInfo.dealEffect(Goods?.ActivityCommonShopRefObj.go_to);
}
