/*
 * Shows the store's items in a grid and lets each cell sell its own. While the page is shown it
 * listens to PlayerStoreComponent, so that a changed count redraws one cell, and a reload
 * refreshes the grid. A tap only sends a request; the count in the cell changes when the component
 * reports the new one.
 */
namespace Client.Features.Stores;

[Binding("gui/game_gui.qpk", "store_page_items")]
public sealed class GGUIMonoItemStorePage : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoGridWnd<GGUIMonoItemStoreItem> monoStoreItemGrid;
}

[Window]
public sealed partial class GGUIWndItemStorePage : _A_GGUI_PrefabSubWnd<GGUIMonoItemStorePage>
{
    [Part] Grid<StoreItemInfo, GGUIWndItemStoreItem> monoStoreItemGrid;

    protected override void _onShowWndQX()
    {
        var store = PlayerStoreComponent.instance;
        store.onStoreItemBuyTimesChanged += updateItem;
        // Ties the subscription to this showing; without it each new showing would add another
        // handler.
        scope.Token.Register(() => store.onStoreItemBuyTimesChanged -= updateItem);
        monoStoreItemGrid.Show(store.items);
    }

    /// <summary>
    /// Finds the cell by object, which works because the store keeps one StoreItemInfo for each id.
    /// </summary>
    void updateItem(StoreItemInfo item) => monoStoreItemGrid.forceRefreshItem(monoStoreItemGrid.IndexOf(item));

    /// <summary>A patch may have changed the prices.</summary>
    [Listen(WinMsgType.CUSTOM_RELOAD)] void Reload() => monoStoreItemGrid.Refresh();
}

public sealed class GGUIMonoItemStoreItem : _TKVCNVMonoGridItem
{
    public GGUIMonoCommonItem monoItem;
    public Label txtName, txtLeft, txtEffect, txtPrice;
    public Image imgPrice;
    public SceneObject btnBuy;
    public List<Graphic> buyBtnGrayControl = [];
}

/// <summary>Each tap buys one, without a question.</summary>
[Window]
public sealed partial class GGUIWndItemStoreItem : ListCell<StoreItemInfo, GGUIMonoItemStoreItem>
{
    [Part] GGUIWndCommonItem monoItem;

    protected override void Show(StoreItemInfo item)
    {
        var sold = item.refObj.sell_item;
        monoItem.setItemInfo(sold);
        wnd.txtName.Text = item.name;
        wnd.txtLeft.Text = $"{item.getRemainBuyTimes()}/{item.buyTimesLimit}";
        wnd.txtPrice.Text = $"{item.price.count}";
        // Without a row the text is emptied, so that none is left from an item shown before.
        wnd.txtEffect.Text = GRefdataCoreMgr.instance.bagItemCore.getRef(sold.item?.itemId ?? 0) is { } row
            ? Text("#1_item_effect", row.item_desc)
            : "";
        wnd.imgPrice.Show(item.price.getItemIcon());
        // Grey is only a look: the tap still works and is answered with the limit tip.
        wnd.buyBtnGrayControl.ForEach(graphic => graphic.Grey(item.getRemainBuyTimes() == 0));
    }

    /// <summary>
    /// The first check that fails decides the tip. The cost comes last, so the prompt for what is
    /// missing appears only for an item that could otherwise be bought.
    /// </summary>
    [Click]
    void btnBuy()
    {
        var row = Data.refObj;
        if (Data.getRemainBuyTimes() == 0)
            CenterTip.Show("#1_buy_times_reach_limit");
        else if (PlayerInfoComponent.instance.getVipLevel() < row.vip_level)
            CenterTip.Show("#1_vip_level_not_enough");
        else if (!row.buy_condition.IsEnable())
            CenterTip.Show(row.buy_condition_tip);
        else if (ZRGCommon.isItemEnough(row.cost_item, popNotEnough: true))
            PlayerStoreComponent.instance.reqBuyItemStoreItem(row.id);
    }
}
