/*
 * Runs the shop page where HERO_ROLL_COIN is spent, with the balance, the goods and a clock to the
 * next restock. Opening it writes the balance and asks CommonShopComponent for the shop; that
 * answer and the later shop messages meet in _setShopInfo, which fills the grid. When the clock
 * runs out the shop is asked for again, so an open page renews itself.
 */
using Client.Features.City;
using Client.Features.Stores;

namespace Client.Features.Draw;

[Page(EMainUIView.HERO_DRAW_CARD_STORE, typeof(GGUIWndDrawCardStore), typeof(GGUIWndResBar))]
[Node("GQueueMainNodeHeroDrawCardStore", View = EZRUIQueueUIViewType.NONE), JumpTarget(EMainNodeEffectOp.HERO_DRAW_CARD_SHOP)]
public sealed partial class GUIAddSceneDrawCardStore : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_draw_card_redeem_store")]
public sealed class GGUIMonoDrawCardStore : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public Image icon;
    public Label txtScore, txtTime;
    public _TKVCNVMonoContainerWnd<GGUIMonoDrawCardStoreItem> monoItemGrid;
}

/// <summary>What the coins of the draws buy, until the goods change.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndDrawCardStore : _A_GGUI_Wnd<GGUIMonoDrawCardStore>
{
    [Part] Container<CommonShopItemInfo, GGUIWndDrawCardStoreItem> monoItemGrid;

    public static long ShopId => GRefdataCoreMgr.instance.general?.draw_card_coin_store_id ?? 0;
    public static GSpriteIndex? CoinIcon => ZRGCommon.getItemIcon(EItemType.CURRENCY, (long)ECurrency.HERO_ROLL_COIN);

    protected override void _onShowWndQX()
    {
        var purse = ZRPlayer.instance.rescourceComp;
        purse.onResourceCountChg += _onResourceChanged;
        // Ties the handler to this showing; without it every reopening would leave one more
        // handler on the player's purse.
        scope.Token.Register(() => purse.onResourceCountChg -= _onResourceChanged);
        wnd.icon.Show(CoinIcon);
        wnd.txtScore.Text = purse.getValue(ECurrency.HERO_ROLL_COIN).ToLargeString();
        // Blanks the clock of the last showing until the answer brings a new time.
        wnd.txtTime.Show(null);
        _tryGetShopInfo();
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueMainNodeHeroDrawCardStore));

    void _onResourceChanged(ECurrency currency, long old, long count)
    {
        if (currency == ECurrency.HERO_ROLL_COIN)
            wnd.txtScore.Text = count.ToLargeString();
    }

    void _tryGetShopInfo()
    {
        // The answer may come after the window has closed or been shown again, so the scope of the
        // showing that asked is kept and tested.
        var shown = scope;
        CommonShopComponent.instance.getShopInfo(ShopId, shop =>
        {
            if (!shown.IsEnded)
                _setShopInfo(shop);
        });
    }

    [Listen(WinMsgType.ON_COMMON_SHOP_REFRESH_REST), Listen(WinMsgType.ON_COMMON_SHOP_ADD_UPDATE)]
    void _setShopInfo(CommonShopInfo? shop)
    {
        // The messages may be about another shop. A null shop stops here too, since its null id
        // differs from ShopId.
        if (shop?.shopId != ShopId)
            return;
        monoItemGrid.Show(shop.items);
        if (shop.isNew)
            foreach (var cell in monoItemGrid.Cells)
                cell.playShowAnim();
        // Cleared only after isNew has been read above, so the goods play their entrance once; the
        // request then reports it as seen.
        shop.clearNewTag();
        CommonShopComponent.instance.ReqClearShopNewTag(shop.shopId);
        wnd.txtTime.Show(shop.leftRefreshTime, ended: _tryGetShopInfo);
    }

    [Listen(WinMsgType.ON_COMMON_SHOP_BUY_COUNT_CHG)]
    void _onCommonShopBuyCountChg(CommonShopInfo shop, CommonShopItemInfo? entry)
    {
        // Redraws the one cell whose count has changed. Without an entry there is no cell to find.
        if (entry != null)
            monoItemGrid.forceRefreshItem(monoItemGrid.IndexOf(entry));
    }
}
