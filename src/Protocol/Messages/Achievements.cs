namespace Protocol;

[Message(5, 1)] partial class GC2GS_005_001_ReqAchieveDone(long achieveId, int step);
[Message(5, 1)] partial class GS2GC_005_001_RetAchieveDone(int errCode, long achieveId, int step);
[Message(5, 2)] partial class GC2GS_005_002_ReqActivityDone(long activityId, int step);
[Message(5, 2)] partial class GS2GC_005_002_RetActivityDone(int errCode, List<Common_ItemInfo> itemList);
[Message(5, 50)] partial class GS2GC_005_050_OnAchieveChg(Common_AchieveInfo achieveInfo);
[Message(5, 51)] partial class GS2GC_005_051_OnActivityDone(long activityId, int step);
[Message(5, 52)] partial class GS2GC_005_052_OnActivityCounterChg(long activityId, long counter);

[Record] partial class Common_AchieveInfo(long achieveId, int curStep, long curCounter, bool isDone);
