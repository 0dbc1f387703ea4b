/*
 * Draws one of the goods in the coin store and sends the purchase. Show fills the cell from the
 * entry and its table row, with leftCanBuyNum deciding between the open and the sold-out look;
 * btnBuy tests the same count again before it asks for one piece.
 */
using Client.Features.Stores;

namespace Client.Features.Draw;

public sealed class GGUIMonoDrawCardStoreItem : _TKVCNVMonoGridItem
{
    public Image iconPrice;
    public Label txtName, txtLeftBuyTime, txtPrice, txtDiscount;
    public GGUIMonoCommonItem monoMyItem;
    public SceneObject btnBuy;
    public List<SceneObject> canBuyShow = [], canNotBuyShow = [], discountShow = [];

    /// <summary>Turns grey when it is sold out.</summary>
    public List<Graphic> imageGrayControl = [];

    /// <summary>Plays for goods that are new.</summary>
    public ClipPlayer? animation;
    public string refreshShowAnim = "";
}

/// <summary>One of the goods. A tap on its price buys one, without a question.</summary>
[Window]
public sealed partial class GGUIWndDrawCardStoreItem : ListCell<CommonShopItemInfo, GGUIMonoDrawCardStoreItem>
{
    [Part] GGUIWndCommonItem monoMyItem;

    public void playShowAnim()
    {
        // An empty clip name means that the cell has no entrance to play.
        if (wnd.refreshShowAnim != "")
            wnd.animation.ForcePlay(wnd.refreshShowAnim);
    }

    protected override void Show(CommonShopItemInfo entry)
    {
        // Goes on only with a row whose item is found, since the icon and the name below need
        // both.
        if (entry.commonShopItemRefObj is not { item.item: { } goods } row)
            return;
        var isSoldOut = entry.leftCanBuyNum < 1;
        monoMyItem.setItemInfo(row.item);
        monoMyItem.setGray(isSoldOut);
        // A picture of the row's own takes precedence over the item's, so it is set after
        // setItemInfo.
        if (row.spt_icon.enable())
            monoMyItem.wnd.icon.Show(row.spt_icon);
        wnd.iconPrice.Show(GGUIWndDrawCardStore.CoinIcon);
        // The row's own name wins; an empty one falls back to the name of the item.
        wnd.txtName.Text = row.name != "" ? Text(row.name) : ZRGCommon.getItemName(goods.itemType, goods.itemId);
        // With 2 left of 5 this reads "2/5".
        wnd.txtLeftBuyTime.Text = $"{entry.leftCanBuyNum}/{entry.maxBuyNum}";
        wnd.canBuyShow.ShowIf(!isSoldOut);
        wnd.canNotBuyShow.ShowIf(isSoldOut);
        wnd.txtDiscount.Text = entry.discountShowString;
        // Both ends are left out: a discount of 0 and one equal to Prices.Full show no badge.
        wnd.discountShow.ShowIf(entry.discount is > 0 and < Prices.Full);
        wnd.txtPrice.Text = $"{entry.calcCostPrice()?.count}";
        wnd.imageGrayControl.ForEach(graphic => graphic.Grey(isSoldOut));
    }

    [Click]
    void btnBuy()
    {
        if (Data.commonShopItemRefObj is not { } row)
            return;
        // The limit is tested before the price, so sold-out goods give the tip about the limit
        // even to a player who is short of coins.
        if (Data.leftCanBuyNum < 1)
            CenterTip.Show("#1_buy_times_reach_limit");
        else if (ZRGCommon.isItemEnough(Data.calcCostPrice(), popNotEnough: true))
            CommonShopComponent.instance.ReqBuyCommShopItem(row.shop_id, Data.itemId, 1);
    }
}
