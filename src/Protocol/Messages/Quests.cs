namespace Protocol;

[Message(29, 1)] partial class GC2GS_029_001_ReqDoneMainQuests(long questsId);
[Message(29, 1)] partial class GS2GC_029_001_RetDoneMainQuests(int errCode);
[Message(29, 2)] partial class GC2GS_029_002_ReqDoneDailyQuests(long questsId);
[Message(29, 2)] partial class GS2GC_029_002_RetDoneDailyQuests(int errCode, long questsId);
[Message(29, 3)] partial class GC2GS_029_003_ReqGainDailyQuestsBoxReward(long boxId);
[Message(29, 3)] partial class GS2GC_029_003_RetGainDailyQuestsBoxReward(int errCode, long boxId);
[Message(29, 4)] partial class GC2GS_029_004_ReqDonePlotQuests(long questsId);
[Message(29, 4)] partial class GS2GC_029_004_RetDonePlotQuests(int errCode);
[Message(29, 5)] partial class GC2GS_029_005_ReqDoneDlgShow(long showId);
[Message(29, 11)] partial class GC2GS_029_011_ReqDrawStepReward;
[Message(29, 11)] partial class GS2GC_029_011_RetDrawStepReward(int errCode, List<Common_ItemInfo> itemList);
[Message(29, 50)] partial class GS2GC_029_050_OnUpdateMainQuests(Common_MainQuests mainQuests);
[Message(29, 51)] partial class GS2GC_029_051_OnUpdateDailyQuests(Common_DailyQuests dailyQuests);
[Message(29, 52)] partial class GS2GC_029_052_OnGainDailyQuestsBox(long boxId);
[Message(29, 53)] partial class GS2GC_029_053_OnUpdateDailyQuestsList(
    List<Common_DailyQuests> dailyQuestsList, List<long> gainedBoxIdList, long active, long leftMs);
[Message(29, 54)] partial class GS2GC_029_054_OnUpdatePlotQuests(Common_PlotQuests plotQuests);
[Message(29, 60)] partial class GS2GC_029_060_OnUpdateQuests(Common_ManageQuestsCompleteInfo manageQuests);
[Message(29, 61)] partial class GS2GC_029_061_OnUpdateStep(int questsStep, int stepCompleteCount);
[Message(29, 62)] partial class GS2GC_029_062_OnUpdateManageFinish;
[Message(29, 63)] partial class GS2GC_029_063_OnRemoveQuestsList;
[Message(29, 64)] partial class GS2GC_029_064_OnUpdateAllStepHasDraw;

[Record] partial class Common_MainQuests(long questsId, bool done, long curCounter);
[Record] partial class Common_DailyQuests(long questsId, bool done, long curCounter);
[Record] partial class Common_PlotQuests(long questsId, bool done, long curCounter);
[Record] partial class Common_ManageQuestsCompleteInfo(long questsId, int completeCount, bool hasDone);
