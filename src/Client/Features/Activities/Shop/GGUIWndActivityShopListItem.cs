/*
 * Draws one good of an activity shop and handles its purchase. Show works out what is left, then
 * applies one stock state and one lock state to the cell's objects. A click checks the price and
 * then either sends the request or goes through Ask, whose confirm button tests the good's buying
 * condition before sending. The cell changes no counts itself.
 */
using System.Globalization;

namespace Client.Features.Activities;

public sealed class GGUIMonoActivityShopListItem : _TKVCNVMonoGridItem
{
    public GGUIMonoCommonItem monoItem;
    public Label txtItemName, txtItemCost, txtItemCount;
    public Image imgCostItem;
    public SceneObject btnItem;
    public List<ActiveGoodStateGoList> changeGoList = [];
    public Color sellOutColor = new(1, 0, 0, 1);
}

/// <summary>One of a shop's goods. Whether it is locked or sold out is left to the server to say.</summary>
[Window]
public sealed partial class GGUIWndActivityShopListItem : ListCell<CommonActivityShopItemInfo, GGUIMonoActivityShopListItem>
{
    [Part] GGUIWndCommonItem monoItem;

    protected override void Show(CommonActivityShopItemInfo goods)
    {
        var row = goods.ActivityShopRef;
        var price = goods.Price;
        // With a maximum of 5 and 2 bought, 3 are left and the count is plain. With 5 bought none
        // are left, and the same text is wrapped in sellOutColor.
        var left = row.max_buy_num - goods.CurBuyNum;
        var count = Text("#1_func_unlock_progress_num", left, row.max_buy_num);
        wnd.txtItemCount.Text = left > 0 ? count : ZRGCommon.addColorForRichText(count, wnd.sellOutColor);
        wnd.txtItemName.Text = row.item.getItemName();
        wnd.txtItemCost.Text = $"{price?.count}";
        wnd.imgCostItem.Show(price?.getItemIcon());
        monoItem.setItemInfo(row.item);
        Apply(left > 0 ? EActiveGoodState.IN_STOCK : EActiveGoodState.SELL_OUT);
        // Applied after the stock state, so where entries of both kinds touch the same object the
        // lock has the last word.
        Apply(GGUIWndActivityShopItem.IsLocked(row.activity_shop_group_id) ? EActiveGoodState.LOCK : EActiveGoodState.UNLOCK);
    }

    /// <summary>
    /// Several entries may carry the same state, and all of them are applied. A state without
    /// entries changes nothing.
    /// </summary>
    void Apply(EActiveGoodState state) => wnd.changeGoList.FindAll(one => one.goodState == state).ForEach(static one => one.Apply());

    [Click]
    void btnItem()
    {
        var row = Data.ActivityShopRef;
        // A good without a price can't be bought, and the click does nothing.
        if (Data.Price is not { } price)
            return;
        // Comes before both ways of buying, so the player is asked to confirm only what they can
        // pay for.
        if (!ZRGCommon.isItemEnough(price))
            CenterTip.Show("#1_activity_shop_integral_short", price.getItemName());
        else if (row.two_confirmation_tips == "")
            CommonActivityComponent.instance.ReqBuyActivityShopItem(row.id);
        else
            Ask(row);
    }

    static void Ask(ActivityShopRefObj row)
    {
        try
        {
            // Formatted here, since a question that has lost its numbers must not be asked.
            var question = string.Format(
                CultureInfo.InvariantCulture,
                Text(row.two_confirmation_tips),
                [.. row.desc_args.Select(static argument => Text(argument))]);
            new GUIAddQueueWndMes_TwoBtnNode(question, Text("#1_cancel"), null, Text("#1_ok"), Buy).Open();
        }
        catch (FormatException fault)
        {
            // Reached when the text names more placeholders than desc_args fills, such as {1} with
            // a single argument. The window is never opened, so nothing can be bought by way of
            // it.
            Log.Error("activity_shop中描述参数数量有误", fault);
        }

        // Runs on confirming, so buy_cond is judged at that moment and not when the question was
        // put. If it fails, its tip is shown and no request goes out.
        void Buy()
        {
            if (row.buy_cond.IsEnable())
                CommonActivityComponent.instance.ReqBuyActivityShopItem(row.id);
            else
                CenterTip.Show(row.buy_cond_tips, [.. row.desc_args]);
        }
    }
}
