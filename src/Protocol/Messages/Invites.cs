namespace Protocol;

[Message(28, 1)] partial class GC2GS_028_001_ReqInviteInfo;
[Message(28, 1)] partial class GS2GC_028_001_RetInviteInfo([Secret] string inviteKey, List<long> takenBoxList);
[Message(28, 2)] partial class GC2GS_028_002_ReqAcceptInvite([Secret] string inviteKey);
[Message(28, 2)] partial class GS2GC_028_002_RetAcceptInvite(int errCode);
[Message(28, 3)] partial class GC2GS_028_003_ReqTakeInviteBox(long boxId);
[Message(28, 3)] partial class GS2GC_028_003_RetTakeInviteBox(int errCode, long boxId);
[Message(28, 4)] partial class GC2GS_028_004_ReqTakeInviteNumReward;
[Message(28, 4)] partial class GS2GC_028_004_RetTakeInviteNumReward(int errCode);
[Message(28, 50)] partial class GS2GC_028_050_OnTakenBoxListChged(List<long> rewardBoxList);
