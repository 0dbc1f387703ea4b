/*
 * Shows the alliance shop as a page with a resource bar above it. The window gives ShopWindow the
 * id of its shop and fills the grid in the Show override. Each opening forces a reload, and so
 * does the end of the refresh countdown, so new stock comes in while the window stays open. The
 * two devotion labels are filled apart from the goods, on opening and at each change of the
 * player's resources.
 */
using Client.Features.City;
using Client.Features.Stores;

namespace Client.Features.Alliance;

[Page(EMainUIView.ALLIANCE_STORE, typeof(GGUIWndAllianceStore), typeof(GGUIWndResBar))]
[Node("GQueueAllianceStore", View = EZRUIQueueUIViewType.ALLIANCE, Needs = typeof(Membership))]
public sealed partial class GUIAddSceneAllianceStore : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_alliance_shop")]
public sealed class GGUIMonoAllianceStore : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public Label txtAllianceCoin, txtHistoryAllianceCoin, txtTime;
    public _TKVCNVMonoGridWnd<GGUIMonoCommonShopItem> monoStoreItemGrid;
}

/// <summary>What devotion buys, and after it what the next level will add.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndAllianceStore : ShopWindow<GGUIMonoAllianceStore>
{
    [Part] Grid<CommonShopItemInfo, GGUIWndCommonShopItem> monoStoreItemGrid;

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    protected override long ShopId => Tables.general!.alliance_store_id;

    protected override void _onShowWndQX()
    {
        ShowDevotion();
        Load(isForceRefresh: true);
    }

    protected override void Show(CommonShopInfo shop, bool isBought)
    {
        // The locked preview rows stand behind the real goods. Only after a purchase is the scroll
        // place kept.
        monoStoreItemGrid.Show([.. shop.items, .. Preview()], keepsPlace: isBought);
        wnd.txtTime.Show(shop.leftRefreshTime, ended: () => Load(isForceRefresh: true));
    }

    [Listen(WinMsgType.ON_PLAYER_RES_CHANGE)]
    void ShowDevotion()
    {
        wnd.txtAllianceCoin.Text = ZRGCommon.getItemCount(EItemType.CURRENCY, (long)ECurrency.ALLIANCE_DEVOTE).ToLargeString();
        // Without an alliance, or an entry for this player, the chain gives null, which
        // interpolates to an empty label.
        wnd.txtHistoryAllianceCoin.Text = $"{AllianceComponent.instance.GetAllianceInfo()?.GetMemberInfo(ZRPlayer.instance.cid)?.Devote}";
    }

    /// <summary>
    /// Levels whose shop_show_next_list is empty are passed over: at level 3, with 4 empty and only
    /// 5 filled, the goods of 5 are shown and labelled with 5. Ids without a shop row drop out in
    /// OfType. Without an alliance, a level row or such a higher level the list is empty.
    /// </summary>
    static IEnumerable<CommonShopItemInfo> Preview() =>
        AllianceComponent.instance.GetAllianceInfo()?.CurAllianceLevelRefObj is { } now
        && Tables.allianceLevelRefCore.getRef(row => row.level > now.level && row.shop_show_next_list.Count > 0) is { } next
            ? next.shop_show_next_list.Select(id => Tables.commonShopItemRefCore.getRef(id)).OfType<CommonShopItemRefObj>()
                .Select(row => new CommonShopItemInfo(row, isUnlocked: false, Text("#1_alliance_lv_unlock", next.level)))
            : [];
}
