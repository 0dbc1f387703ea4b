namespace Protocol;

[Message(42, 1)] partial class GC2GS_042_001_ReqdrawReward(long id);
[Message(42, 1)] partial class GS2GC_042_001_RetdrawReward(int errCode);
[Message(42, 50)] partial class GS2GC_042_050_OnLandingChg(long landingEndLeftTimeMs, Common_quests quests);

[Record] partial class Common_quests(long questsId, bool hasDraw, long count);
