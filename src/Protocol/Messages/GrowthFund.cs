namespace Protocol;

[Message(53, 1)] partial class GC2GS_053_001_ReqDrawFundReward(long fundId);
[Message(53, 1)] partial class GS2GC_053_001_RetDrawFundReward(int errCode);
[Message(53, 50)] partial class GS2GC_053_050_OnDrawGrowthFund(long freeFundId, long payFundId);
[Message(53, 51)] partial class GS2GC_053_051_OnGrowthFundPay(bool hasPay);
