namespace Realm.Features.Quests;

/// <summary>Quests of all kinds, and achievements.</summary>
static class QuestRules
{
    internal sealed class QuestFile
    {
        public Common_PlotQuests Plot = new();
        public Common_MainQuests Main = new();
        public List<Common_AchieveInfo> Achievements = [];
        public bool IsGoverningDone { get; set; }
        public bool AreStepsDrawn { get; set; }
        public int GoverningStep { get; set; } = 1;
        public int StepCompleted { get; set; }
        public List<Common_ManageQuestsCompleteInfo> Governing = [];
    }

    internal sealed class DailyQuestFile : DailyFile
    {
        public List<Common_DailyQuests> Quests = [];
        public List<long> GainedBoxes = [];
        public long Active;

        protected override void Begin(Player player)
        {
            Quests.Clear();
            GainedBoxes.Clear();
            Active = 0;
            player.Push(new GS2GC_029_053_OnUpdateDailyQuestsList(Quests, GainedBoxes, Active, player.Clock.MsToMidnight));
        }
    }

    [Handles]
    internal static GS2GC_002_004_RetAchieveList Achievements(GC2GS_002_004_ReqAchieveList request, Player player) =>
        new(player.Get<QuestFile>().Achievements);

    [Handles]
    internal static GS2GC_002_028_RetDailyQuestsList Daily(GC2GS_002_028_ReqDailyQuestsList request, Player player)
    {
        var file = player.Get<DailyQuestFile>();
        return new(file.Quests, file.GainedBoxes, file.Active, player.Clock.MsToMidnight);
    }

    [Handles]
    internal static GS2GC_002_027_RetMainQuestsList Main(GC2GS_002_027_ReqMainQuestsList request, Player player)
    {
        var main = player.Get<QuestFile>().Main;
        if (main.questsId == 0)
            main.questsId = player.Tables.mainQuestsRefCore.Keys.FirstOrDefault();
        return new(main);
    }

    [Handles]
    internal static GS2GC_002_035_RetPlotQuestsList Plot(GC2GS_002_035_ReqPlotQuestsList request, Player player)
    {
        var plot = player.Get<QuestFile>().Plot;
        if (plot.questsId == 0)
            plot.questsId = player.Tables.plotQuestsRefCore.Keys.FirstOrDefault();
        return new(plot);
    }

    [Handles]
    internal static GS2GC_002_040_RetManageQuests Governing(GC2GS_002_040_ReqManageQuests request, Player player)
    {
        var file = player.Get<QuestFile>();
        return new(file.IsGoverningDone, file.AreStepsDrawn, file.GoverningStep, file.StepCompleted, file.Governing);
    }
}
