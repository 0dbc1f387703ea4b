namespace Protocol;

[Message(51, 1)] partial class GC2GS_051_001_ReqRechargeReward(ERechargeRewardShowType showType);
[Message(51, 1)] partial class GS2GC_051_001_RetRechargeReward(int errCode, Common_RechargeReward info);
[Message(51, 2)] partial class GC2GS_051_002_ReqDoneStep(long serial, ERechargeRewardShowType showType, int step);
[Message(51, 2)] partial class GS2GC_051_002_RetDoneStep(int errCode);
[Message(51, 3)] partial class GC2GS_051_003_ReqRefreshRechargeReward(ERechargeRewardShowType showType);
[Message(51, 50)] partial class GS2GC_051_050_OnRechargeRewardChg(Common_RechargeReward info);

[Record] partial class Common_RechargeReward(
    ERechargeRewardShowType showType, long serial, long activityId, long count, List<int> doneSteps, long remainRefreshMs, long remainMs);
