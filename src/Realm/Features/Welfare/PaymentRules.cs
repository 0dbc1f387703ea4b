/*
 * Takes an order from opened (NONE) through paid (PAYED) to delivered (DEALED). Open makes or
 * reuses the order, the Pay command marks it paid, and Deliver hands out the goods, either at once
 * or when the client calls Finish. How often something was bought is not stored but counted from
 * the orders, so these must stay in the file after delivery. Deliver ends by raising GoodsPaid, on
 * which other features act.
 */
namespace Realm.Features.Welfare;

/// <summary>For a player who has just been given what they paid for.</summary>
public sealed record GoodsPaid(PHPGoodsRefObj Goods);

/// <summary>Orders and their delivery. No money moves here: a command plays the payment service.</summary>
static class PaymentRules
{
    [Reason] const int Delivered = 13904, SoldOut = 13905;

    internal sealed class OrderFile
    {
        /// <summary>One without a status has been opened and not paid.</summary>
        public List<Common_PayOrderInfo> Orders = [];
    }

    [Command("pays for goods, as 3901; with late they wait until the player verifies the order")]
    internal static void Pay(Player player, long goods, string late = "")
    {
        // Checked first, so that a mistyped word opens no order.
        if (late is not ("" or "late"))
            throw new FormatException($"'{late}' should be 'late'");
        var row = player.Tables.phpGoodsRefCore.Row(goods);
        var order = Open(player, row);
        order.orderStatus = EOrderStatus.PAYED;
        order.orderTimeMs = player.Clock.NowMs;
        player.Push(new GS2GC_031_051_OnOrderPayed(order.orderNo, goods, row.recharge_price, "USD"));
        player.Push(new GS2GC_031_050_OnOrderChg(order));
        if (late == "")
            Deliver(player, order);
    }

    /// <summary>
    /// Only opens the order. Asking again for the same goods before paying gives the same number.
    /// </summary>
    [Handles]
    internal static GS2GC_031_001_RetPayOrderNo OrderNo(GC2GS_031_001_ReqPayOrderNo request, Player player) =>
        new(0, Open(player, player.Tables.phpGoodsRefCore.Row(request.goodsId)).orderNo, request.goodsId, player.Clock.NowMs);

    [Handles]
    internal static GS2GC_031_002_RetOrderList List(GC2GS_031_002_ReqOrderList request, Player player) => new(Paid(player));

    [Handles]
    internal static GS2GC_031_003_RetFinishOrder Finish(GC2GS_031_003_ReqFinishOrder request, Player player)
    {
        // Searches paid orders only, so one that is open but unpaid is refused like an unknown
        // number. The status check that follows keeps an order from being delivered twice.
        var order = Paid(player).Find(one => one.orderNo == request.orderNo) ?? throw new Refusal(Refusal.NotOwned);
        Refusal.Unless(order.orderStatus == EOrderStatus.PAYED, Delivered);
        Deliver(player, order);
        return new(0);
    }

    [Handles]
    internal static GS2GC_002_031_RetUnFinishOrder Waiting(GC2GS_002_031_ReqUnFinishOrder request, Player player) =>
        new(Paid(player).Count(static order => order.orderStatus == EOrderStatus.PAYED));

    [Handles]
    internal static GS2GC_045_001_RetRechargeRecordList Records(GC2GS_045_001_ReqRechargeRecordList request, Player player) =>
        new(Bought(player));

    static Common_PayOrderInfo Open(Player player, PHPGoodsRefObj goods)
    {
        var orders = player.Get<OrderFile>().Orders;
        // A limit of 0 or less means none. Paid orders count even while undelivered, unpaid ones
        // don't: with a limit of 1, goods that were paid for and still wait are sold out.
        Refusal.Unless(goods.limit_num <= 0 || Paid(player).Count(order => order.goodsId == goods.id) < goods.limit_num, SoldOut);
        if (orders.Find(order => order.goodsId == goods.id && order.orderStatus == EOrderStatus.NONE) is { } open)
            return open;
        // The number comes from the length of the list, so it is unique only as long as no order
        // is removed. The third order of player 12 is 12-0003.
        orders.Add(new($"{player.Cid}-{orders.Count + 1:0000}", goods.id, player.Clock.NowMs, EOrderStatus.NONE));
        return orders[^1];
    }

    static void Deliver(Player player, Common_PayOrderInfo order)
    {
        var goods = player.Tables.phpGoodsRefCore.Row(order.goodsId);
        // Must come before the count below, which looks at delivered orders only. This one is then
        // included, so Single finds a record and boughtTimes is 1 at the first purchase.
        order.orderStatus = EOrderStatus.DEALED;
        var record = Bought(player).Single(one => one.goodsId == goods.id);
        // The first purchase of these goods brings their special list; from the second on there
        // are extra crystals instead.
        List<CommonCostItem> bonus =
            record.boughtTimes == 1 ? goods.first_recharge_item_list : [Money(ECurrency.CRYSTAL, goods.extra_gem_count)];
        player.Reward(
            EGameEvent.PAY_FINISH,
            [Money(ECurrency.CRYSTAL, goods.gem_count), .. bonus, Money(ECurrency.VIP_EXP, goods.vip_exp), .. goods.item_list]);
        player.Push(new GS2GC_031_050_OnOrderChg(order));
        player.Push(new GS2GC_045_050_OnRechargeRecordChged(record));
        // Raised last, when the status is set and the rewards are given, so that listeners find
        // the purchase complete.
        player.Raise(new GoodsPaid(goods));
    }

    static CommonCostItem Money(ECurrency currency, long count) => new(EItemType.CURRENCY, (long)currency, count);
    /// <summary>
    /// The list is new but holds the stored orders themselves, so a status set on one of them is
    /// kept.
    /// </summary>
    static List<Common_PayOrderInfo> Paid(Player player) =>
        player.Get<OrderFile>().Orders.FindAll(static order => order.orderStatus != EOrderStatus.NONE);

    static List<Common_RechargeRecord> Bought(Player player) =>
    [
        .. Paid(player).Where(static order => order.orderStatus == EOrderStatus.DEALED).CountBy(static order => order.goodsId)
            .Select(static one => new Common_RechargeRecord(one.Key, one.Value)),
    ];
}
