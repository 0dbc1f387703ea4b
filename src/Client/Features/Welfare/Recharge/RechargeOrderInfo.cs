namespace Client.Features.Welfare;

/// <summary>An order that has been paid. Of goods that the tables don't know, only the price is missing.</summary>
public sealed class RechargeOrderInfo(Common_PayOrderInfo order)
{
    public string OrderNo { get; private set; } = order.orderNo;
    public long OrderTimeMs { get; private set; } = order.orderTimeMs;
    public float Price { get; private set; } = GRefdataCoreMgr.instance.phpGoodsRefCore.getRef(order.goodsId)?.show_price ?? 0;
    public EOrderStatus OrderStatus { get; private set; } = order.orderStatus;

    public void setOrderStatus(EOrderStatus status) => OrderStatus = status;
    public void reset()
    {
        OrderNo = "";
        OrderTimeMs = 0;
        Price = 0;
        OrderStatus = EOrderStatus.NONE;
    }
}
