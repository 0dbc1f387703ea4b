/*
 * Sells goods for banquet tokens. Opening the page shows the player's coins and fetches the shop.
 * The answer, or a message about the shop, goes to Show, which keeps it in _shop, fills the grid
 * and starts a countdown whose end fetches again. Messages about purchases and refresh counts are
 * compared with the object in _shop, so they have no effect until Show has run.
 */
using Client.Features.City;
using Client.Features.Stores;
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

[Page(EMainUIView.DINNER_STORE, typeof(GGUIWndDinnerStore), typeof(GGUIWndResBar))]
[Node("GQueueAddNodeDinnerStore", View = EZRUIQueueUIViewType.DINNER), JumpTarget(EMainNodeEffectOp.DINNER_SHOP)]
public sealed partial class GUIAddSceneDinnerStore : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_dinner_redeem_store")]
public sealed class GGUIMonoDinnerStore : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnRefresh;
    public Label txtDinnerCoin, txtRefresh, txtTime, txtPrice;
    public _TKVCNVMonoGridWnd<GGUIMonoCommonShopItem> monoStoreItemGrid;
}

/// <summary>What banquet tokens buy.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndDinnerStore : FullPageWnd<GGUIMonoDinnerStore>
{
    [Part(Interval = 0.04)] Grid<CommonShopItemInfo, GGUIWndCommonShopItem> monoStoreItemGrid;
    CommonShopInfo? _shop;

    static CommonShopComponent Shops => CommonShopComponent.instance;

    protected override void _onShowWndQX()
    {
        _shop = null;
        ShowCoins();
        Fetch();
    }

    void Fetch()
    {
        // Holds the scope of this showing, so that an answer that comes after its end is dropped.
        var shown = scope;
        Shops.getShopInfo(General.dinner_store_id, shop =>
        {
            if (!shown.IsEnded && shop != null)
                Show(shop);
        });
    }

    [Listen(WinMsgType.ON_COMMON_SHOP_REFRESH_REST), Listen(WinMsgType.ON_COMMON_SHOP_ADD_UPDATE)]
    void Show(CommonShopInfo shop)
    {
        if (shop.shopId != General.dinner_store_id)
            return;
        // Must be set before ShowRefreshes below, which returns at once for a shop other than
        // _shop.
        _shop = shop;
        // isNew is read before the tag is cleared on the next line: new stock gives up the place
        // in the list, an update keeps it.
        monoStoreItemGrid.Show(shop.items, keepsPlace: !shop.isNew);
        shop.clearNewTag();
        Shops.ReqClearShopNewTag(shop.shopId);
        wnd.txtTime.Show(shop.leftRefreshTime, ended: Fetch);
        ShowRefreshes(shop);
    }

    [Listen(WinMsgType.ON_COMMON_SHOP_BUY_COUNT_CHG)]
    void OnBought(CommonShopInfo shop)
    {
        if (shop == _shop)
            monoStoreItemGrid.Show(shop.items, keepsPlace: true);
    }

    [Listen(WinMsgType.ON_COMMON_SHOP_PLAYER_REFRESH_CHG)]
    void ShowRefreshes(CommonShopInfo shop)
    {
        if (shop != _shop)
            return;
        wnd.txtRefresh.Text = $"{shop.playerLeftRefreshCount}/{shop.commonShopRef?.refresh_max_num}";
        wnd.txtPrice.Text = $"{shop.calcRefreshCostPrice()?.count ?? 0}";
        wnd.btnRefresh.Grey(shop.playerLeftRefreshCount == 0);
    }

    [Listen(WinMsgType.ON_PLAYER_RES_CHANGE)]
    void ShowCoins() => wnd.txtDinnerCoin.Text = ZRGCommon.getItemCount(EItemType.CURRENCY, (long)ECurrency.DINNER_COIN).ToLargeString();

    [Click]
    void btnRefresh()
    {
        // While no shop is loaded neither branch runs. With no refreshes left there is only a tip;
        // otherwise the price must be affordable before the request is sent.
        if (_shop?.playerLeftRefreshCount == 0)
            CenterTip.Show("#1_dinner_refresh_limit_tip");
        else if (_shop != null && ZRGCommon.isItemEnough(_shop.calcRefreshCostPrice(), popNotEnough: true))
            Shops.ReqRefreshShop(_shop.shopId);
    }
}
