/*
 * Shows the shop where visit score is spent, with its goods, the player's score and a limited,
 * paid refresh. Load leads to Show, which remembers the shop for the refresh button and fills the
 * grid. The score label has its own path: it is written on opening and again whenever the player's
 * resources change. The end of the visit closes the screen just as quitting does.
 */
using Client.Features.City;
using Client.Features.Stores;

namespace Client.Features.Visits;

[Page(EMainUIView.VISIT_SCORE_STORE, typeof(GGUIWndVisitScoreStore), typeof(GGUIWndResBar))]
[Node("GQueueMainNodeVisitScoreStore", View = EZRUIQueueUIViewType.VISIT)]
public sealed partial class GUIAddSceneVisitScoreStore : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_visit_store")]
public sealed class GGUIMonoVisitScoreStore : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnRefresh;
    public Label txtScore, txtRefresh, txtTime, txtPrice;
    public _TKVCNVMonoContainerWnd<GGUIMonoCommonShopItem> monoItemGrid;
}

/// <summary>What the score of past visits buys.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndVisitScoreStore : ShopWindow<GGUIMonoVisitScoreStore>
{
    [Part] Container<CommonShopItemInfo, GGUIWndCommonShopItem> monoItemGrid;

    CommonShopInfo? _shop;

    protected override long ShopId => GRefdataCoreMgr.instance.general!.visit_score_store_id;

    protected override void _onShowWndQX()
    {
        ShowScore();
        Load();
    }

    protected override void Show(CommonShopInfo shop, bool isBought)
    {
        _shop = shop;
        monoItemGrid.Show(shop.items, keepsPlace: isBought);
        // After a purchase the goods alone are redrawn; the new tag, countdown and refresh labels
        // stay as the last full load set them.
        if (isBought)
            return;
        // The tag has to be read before it is cleared below, or the entry animation would not
        // play. It is cleared both here and by a request.
        if (shop.isNew)
            monoItemGrid.refreshAllItem(static (cell, _) => cell.playShowAnim());
        shop.clearNewTag();
        CommonShopComponent.instance.ReqClearShopNewTag(shop.shopId);
        // When the countdown runs out the shop is loaded again, which comes back through Show and
        // starts the next countdown.
        wnd.txtTime.Show(shop.leftRefreshTime, TimeUtil.SecondsToTime_hms, ended: () => Load());
        wnd.txtRefresh.Text = $"{shop.playerLeftRefreshCount}/{shop.commonShopRef?.refresh_max_num}";
        wnd.txtPrice.Text = $"{shop.calcRefreshCostPrice()?.count ?? 0}";
        wnd.btnRefresh.Grey(shop.playerLeftRefreshCount == 0);
    }

    [Listen(WinMsgType.ON_VISIT_CLOSED)]
    protected override void _doQuitNode() => VisitWays.Leave(typeof(GQueueMainNodeVisitScoreStore));

    [Listen(WinMsgType.ON_PLAYER_RES_CHANGE)]
    void ShowScore() => wnd.txtScore.Text = $"{ZRGCommon.getItemCount(EItemType.CURRENCY, (long)ECurrency.VISIT_SCORE)}";

    /// <summary>
    /// Does nothing until a shop has been shown. A used-up allowance is told before the price is
    /// checked, so the player isn't asked for currency in vain.
    /// </summary>
    [Click]
    void btnRefresh()
    {
        if (_shop?.commonShopRef is not { } row)
            return;
        if (_shop.playerLeftRefreshCount == 0)
            CenterTip.Show("#1_dinner_refresh_limit_tip");
        else if (ZRGCommon.isItemEnough(row.refresh_cost, popNotEnough: true))
            CommonShopComponent.instance.ReqRefreshShop(row.shop_id);
    }
}
