/*
 * Lists the player's orders under two headings, waiting and delivered, and lets a paid one be sent
 * for completion. Each show and each order change takes a sorted copy from PlayerRechargeComponent
 * and hands it to the grid, which asks the section function for the heading of each order. The
 * verify button sends a request and changes nothing itself; the list is redrawn when an order
 * change comes in.
 */
using System.Globalization;
using Client.Features.Bag;

namespace Client.Features.Welfare;

[Binding("gui/game_gui.qpk", "win_recharge_log")]
public sealed class GGUIMonoRechargeOrder : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public _TKVCNVMonoGridWnd<GGUIMonoRechargeOrderGridItem> monoRechargeOrderGrid;
    public Label texBottomDesc;
}

/// <summary>The player's orders: those that wait for their goods, then the delivered ones.</summary>
[Window(EKVUIWndLayer.ADDITION), Node("GQueueAddNodeRechargeOrder")]
public sealed partial class GGUIWndRechargeOrder : _A_GGUI_Wnd<GGUIMonoRechargeOrder>
{
    const string Waiting = "#1_recharge_order_not_finish", Delivered = "#1_recharge_order_finish";

    [Part] Grid<RechargeOrderInfo, GGUIWndRechargeOrderGridItem> monoRechargeOrderGrid;

    /// <summary>
    /// DEALED alone counts as delivered, and each other status falls under waiting. Both headings
    /// are kept even without orders, and a click on an empty one answers with a tip.
    /// </summary>
    protected override void _onWndInitDoneQX() => monoRechargeOrderGrid.Sections<string, GGUIWndBagItemTypeBar>(
        static order => order.OrderStatus == EOrderStatus.DEALED ? Delivered : Waiting,
        always: [Waiting, Delivered], emptyClicked: static () => CenterTip.Show("#1_recharge_no_this_type_order"));

    protected override void _onShowWndQX()
    {
        // The format has a part each for positive, negative and zero, so an offset of 8 reads +8,
        // -5 reads -5 and 0 has no sign.
        wnd.texBottomDesc.Say(
            "#1_recharge_order_time_desc",
            QXGame.instance.ServerTimeZone.ToString("+0;-0;0", CultureInfo.InvariantCulture));
        refreshView();
    }

    [Listen(WinMsgType.ON_ORDER_CHANGE)]
    void refreshView()
    {
        // The component fills this new list, so the grid never holds the component's own. The
        // orders arrive newest first.
        var orders = new List<RechargeOrderInfo>();
        PlayerRechargeComponent.instance.addRangeOrderList(orders);
        monoRechargeOrderGrid.Unfold();
        monoRechargeOrderGrid.Show(orders);
    }
}

public sealed class GGUIMonoRechargeOrderGridItem : _TKVCNVMonoGridItem
{
    public SceneObject btnVerify, btnFinish;
    public Label texOrderId, texTime, texPrice;
}

[Window]
public sealed partial class GGUIWndRechargeOrderGridItem : ListCell<RechargeOrderInfo, GGUIMonoRechargeOrderGridItem>
{
    protected override void Show(RechargeOrderInfo order)
    {
        wnd.texOrderId.Say("#1_recharge_order_id", order.OrderNo);
        wnd.texTime.Say(
            "#1_recharge_time",
            $"{TimeUtil.FromUTCMilliseconds(order.OrderTimeMs):yyyy-MM-dd HH:mm:ss}");
        wnd.texPrice.Say("#1_recharge_price", order.Price);
        // A status other than PAYED and DEALED shows neither button, though such an order still
        // stands under the waiting heading.
        wnd.btnVerify.Active = order.OrderStatus == EOrderStatus.PAYED;
        wnd.btnFinish.Active = order.OrderStatus == EOrderStatus.DEALED;
    }

    [Click] void btnVerify() => PlayerRechargeComponent.instance.reqFinishOrder(Data.OrderNo);
}
