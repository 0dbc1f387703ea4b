/*
 * Keeps the player's orders, the purchase count of each goods and the number of paid but
 * undelivered orders, and turns server messages into window messages. Init asks for the unfinished
 * count and the purchase records, but not for the orders, so the count can be above zero while the
 * list is empty. When reqOrderList is answered, the count is taken anew from the list, and each
 * order change then adjusts it. The two static handlers store nothing: one passes on an order
 * number, the other reports a payment to the monitoring services.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Client.Features.Welfare;

/// <summary>What the server knows of the player's purchases. None is ever started here.</summary>
[PlayerComponent(EPlayerCompType.RECHARGE, "rechargeComp")]
public sealed partial class PlayerRechargeComponent : _AZRBasicPlayerComponent
{
    List<RechargeOrderInfo> _orders = [];
    List<Common_RechargeRecord> _bought = [];
    /// <summary>
    /// A field of its own, not a count over _orders, because the server sends the number before the
    /// list has been asked for.
    /// </summary>
    int _unFinishOrderCount;
    Action? _onOrderList;

    /// <summary>Something has been paid for and not delivered.</summary>
    public bool isHaveUnFinishOrder => _unFinishOrderCount > 0;

    public int getOrderNum() => _orders.Count;
    public int getGoodsBoughtTimes(long goodsId) => _bought.Find(record => record.goodsId == goodsId)?.boughtTimes ?? 0;

    /// <summary>Newest first, as the next.</summary>
    public List<RechargeOrderInfo> getRechargeOrderInfoByState(EOrderStatus status) =>
        [.. Newest().Where(order => order.OrderStatus == status)];

    public void addRangeOrderList(List<RechargeOrderInfo>? target)
    {
        target?.Clear();
        target?.AddRange(Newest());
    }

    /// <param name="onComplete">Takes the place of one that still waits.</param>
    public void reqOrderList(Action? onComplete = null)
    {
        // A call without a callback also drops the one that waits, so the latest request alone
        // decides what happens on the reply.
        _onOrderList = onComplete;
        Send(new GC2GS_031_002_ReqOrderList());
    }

    public void reqFinishOrder(string orderNo) => Send(new GC2GS_031_003_ReqFinishOrder(orderNo));
    public void reqPayOrderNo(long goodsId) => Send(new GC2GS_031_001_ReqPayOrderNo(goodsId));
    public void reqUnFinishOrder() => Send(new GC2GS_002_031_ReqUnFinishOrder());
    public void reqRechargeRecordList() => Send(new GC2GS_045_001_ReqRechargeRecordList());

    public void clear() => _unFinishOrderCount = 0;

    [Handles] public void retUnFinishOrder(GS2GC_002_031_RetUnFinishOrder msg) => _unFinishOrderCount = msg.unFinishOrderCount;
    [Handles] public void retRechargeRecordList(GS2GC_045_001_RetRechargeRecordList msg) => _bought = msg.recordList;

    [Handles]
    public void retOrderList(GS2GC_031_002_RetOrderList msg)
    {
        // Orders with status NONE are left out here, as in onOrderChg, so neither the list nor the
        // count sees them.
        _orders = [.. from order in msg.orderList where order.orderStatus != EOrderStatus.NONE select new RechargeOrderInfo(order)];
        _unFinishOrderCount = _orders.Count(static order => order.OrderStatus == EOrderStatus.PAYED);
        WinMsg.SendMsg(WinMsgType.ON_GET_PAY_ORDER_LIST);
        // The field is emptied before the call, so a callback that requests the list again keeps
        // its new callback. The window message has gone out by then, so windows that the callback
        // opens don't hear it.
        var complete = _onOrderList;
        _onOrderList = null;
        complete?.Invoke();
    }

    [Handles]
    public void onOrderChg(GS2GC_031_050_OnOrderChg msg)
    {
        var status = msg.orderInfo.orderStatus;
        if (status == EOrderStatus.NONE)
            return;
        var known = _orders.Find(order => order.OrderNo == msg.orderInfo.orderNo);
        // Adds the new state and takes off the old one: a new PAYED order gives +1, PAYED to
        // DEALED gives -1, and a repeated PAYED gives 0. This must come before setOrderStatus,
        // which overwrites the old status.
        _unFinishOrderCount += (status == EOrderStatus.PAYED ? 1 : 0) - (known?.OrderStatus == EOrderStatus.PAYED ? 1 : 0);
        if (known != null)
            known.setOrderStatus(status);
        else
            _orders.Add(new(msg.orderInfo));
        WinMsg.SendMsg(WinMsgType.ON_ORDER_CHANGE);
    }

    [Handles]
    public void onRechargeRecordChged(GS2GC_045_050_OnRechargeRecordChged msg)
    {
        // The old record goes first, so that each goods keeps one record and getGoodsBoughtTimes,
        // which takes the first match, finds the new count.
        _bought.RemoveAll(record => record.goodsId == msg.record.goodsId);
        _bought.Add(msg.record);
        WinMsg.SendMsg(WinMsgType.ON_RECHARGE_TIMES_RECORD_CHANGE, msg.record.goodsId);
    }

    [Handles]
    public static void retPayOrderNo(GS2GC_031_001_RetPayOrderNo msg)
    {
        // A reply for goods that the table doesn't know is dropped without a message.
        if (GRefdataCoreMgr.instance.phpGoodsRefCore.getRef(msg.goodsId) != null)
            WinMsg.SendMsg(WinMsgType.ON_GET_PAY_ORDER_NO, msg.order, msg.goodsId, msg.ms);
    }

    [Handles]
    internal static void OnOrderPayed(GS2GC_031_051_OnOrderPayed msg)
    {
        // Each service gets an object of its own, since one of them takes an extra key. The amount
        // is written in the invariant culture, so 4.99 keeps its point on a device whose language
        // uses a comma.
        foreach (var service in (string[])["appsflyer", "facebook", "firebase"])
        {
            var data = new JsonObject
            {
                ["isRepeat"] = true,
                ["revenue"] = msg.sdkAmount.ToString(CultureInfo.InvariantCulture),
                ["currency"] = msg.sdkCurrency,
            };
            if (service == "appsflyer")
                data["content_id"] = "0";
            data["uid"] = $"{ZRPlayer.instance.cid}";
            QXSDKMgr.instance.doMonitor(service, "pay", "", data);
        }
    }

    protected override void _dealInit()
    {
        // Init is marked as done without waiting for the two replies. Until they arrive, a new
        // component reports no unfinished order and no earlier purchase.
        reqUnFinishOrder();
        reqRechargeRecordList();
        setInitDone();
    }

    protected override void _discard() => clear();

    IEnumerable<RechargeOrderInfo> Newest() => _orders.OrderByDescending(static order => order.OrderTimeMs);
}
