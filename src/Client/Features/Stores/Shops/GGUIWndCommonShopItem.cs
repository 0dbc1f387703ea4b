/*
 * Draws one article of a shop and starts its purchase. Show puts the cell in one of three states:
 * locked, for sale or sold out. A tap checks the same conditions again, then buys one piece or
 * opens the batch window. The count isn't changed here, as CommonShopComponent updates it when the
 * server tells the new one.
 */
using Client.Features.Bag;

namespace Client.Features.Stores;

public sealed class GGUIMonoCommonShopItem : _TKVCNVMonoGridItem
{
    public GGUIMonoCommonItem monoMyItem;
    public Image icon, imgPrice;
    public Label txtName, txtLeftBuyTime, txtPrice, txtDiscount, txtlock;
    public Label? txtEffect;
    public ClipPlayer? animation;
    public SceneObject btnBuy;
    public List<SceneObject> canBuyShow = [], canNotBuyShow = [], discountShow = [], unLockGoList = [];
}

/// <summary>One of a shop's goods, which is bought a piece at a time as a rule; or one that is still locked.</summary>
[Window]
public sealed partial class GGUIWndCommonShopItem : ListCell<CommonShopItemInfo, GGUIMonoCommonShopItem>
{
    [Part] GGUIWndCommonItem monoMyItem;

    /// <summary>With one, several are bought at once, in a window of that title.</summary>
    public string? BatchTitle { get; set; }

    /// <summary>
    /// Reads Data and not the argument of Show, so Data must be set before Show runs.
    /// </summary>
    bool IsLocked => Data.LockDesc != "";

    public void playShowAnim() => wnd.animation?.Play(from: 0);

    protected override void Show(CommonShopItemInfo goods)
    {
        if (goods.commonShopItemRefObj is not { } row)
            return;
        var price = goods.calcCostPrice();
        var isLeft = goods.leftCanBuyNum > 0;
        monoMyItem.setItemInfo(row.item);
        wnd.icon.Show(row.spt_icon);
        wnd.imgPrice.Show(price.getItemIcon());
        wnd.txtName.Text = row.name != "" ? Text(row.name) : row.item.getItemName();
        wnd.txtLeftBuyTime.Text = $"{goods.leftCanBuyNum}/{goods.maxBuyNum}";
        wnd.txtPrice.Text = $"{price?.count}";
        wnd.txtDiscount.Text = goods.discountShowString;
        wnd.txtlock.Text = goods.LockDesc;
        wnd.txtEffect.Say("#1_item_effect", new PlainText(goods.useEffect));
        // A lock outranks the count: locked goods show neither of these two groups, whatever is
        // left.
        wnd.canBuyShow.ShowIf(!IsLocked && isLeft);
        wnd.canNotBuyShow.ShowIf(!IsLocked && !isLeft);
        // No tag at 0 or at the full share, since both mean the whole price.
        wnd.discountShow.ShowIf(goods.discount is > 0 and < Prices.Full);
        wnd.unLockGoList.ShowIf(IsLocked);
        monoMyItem.setGray(!isLeft);
    }

    [Click]
    void btnBuy()
    {
        if (IsLocked || Data.calcCostPrice() is not { } price)
            return;
        // With a batch limit of 10, 9 left buys one piece and 10 left opens the batch window. If
        // general is null the comparison is false, and one piece is bought. Only the single
        // purchase checks the cost here.
        if (Data.leftCanBuyNum == 0)
            CenterTip.Show("#1_buy_times_reach_limit");
        else if (BatchTitle != null && Data.leftCanBuyNum >= GRefdataCoreMgr.instance.general?.common_batch_buy_limit)
            new GQueueAddNodeItemBatch(Data, BatchTitle).Open();
        else if (ZRGCommon.isItemEnough(price, popNotEnough: true))
            Data.reqBatchDo(1);
    }
}
