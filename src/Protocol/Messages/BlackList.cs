namespace Protocol;

[Message(43, 1)] partial class GC2GS_043_001_ReqBlackList;
[Message(43, 1)] partial class GS2GC_043_001_RetBlackList(List<Common_FriendBaseInfo> blackList);
[Message(43, 2)] partial class GC2GS_043_002_ReqBlackPlayer(long cid);
[Message(43, 2)] partial class GS2GC_043_002_RetBlackPlayer(int errCode);
[Message(43, 3)] partial class GC2GS_043_003_ReqRemoveBlack(long cid);
[Message(43, 3)] partial class GS2GC_043_003_RetRemoveBlack(int errCode);
[Message(43, 50)] partial class GS2GC_043_050_OnRemoveBlack(long cid);
[Message(43, 51)] partial class GS2GC_043_051_OnAddBlack(Common_FriendBaseInfo blackItem);
