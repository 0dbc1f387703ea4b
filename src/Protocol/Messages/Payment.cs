namespace Protocol;

[Message(31, 1)] partial class GC2GS_031_001_ReqPayOrderNo(long goodsId);
[Message(31, 1)] partial class GS2GC_031_001_RetPayOrderNo(int errCode, string order, long goodsId, long ms);
[Message(31, 2)] partial class GC2GS_031_002_ReqOrderList;
[Message(31, 2)] partial class GS2GC_031_002_RetOrderList(List<Common_PayOrderInfo> orderList);
[Message(31, 3)] partial class GC2GS_031_003_ReqFinishOrder(string orderNo);
[Message(31, 3)] partial class GS2GC_031_003_RetFinishOrder(int errCode);
[Message(31, 50)] partial class GS2GC_031_050_OnOrderChg(Common_PayOrderInfo orderInfo);
[Message(31, 51)] partial class GS2GC_031_051_OnOrderPayed(string orderNo, long goodsId, float sdkAmount, string sdkCurrency);

[Record] partial class Common_PayOrderInfo(string orderNo, long goodsId, long orderTimeMs, EOrderStatus orderStatus);
