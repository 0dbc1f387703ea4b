namespace Realm.Features.Quests;

/// <summary>What quests of all kinds have in common: their file, and counters that follow the player's deeds.</summary>
static class QuestRules
{
    [Reason] public const int Claimed = 14601, NotReached = 14602, NotCurrent = 14603;

    internal sealed class QuestFile
    {
        public Common_PlotQuests Plot = new();
        public Common_MainQuests Main = new();
        /// <summary>Those of which a step has been claimed.</summary>
        public List<Common_AchieveInfo> Achievements = [];
        public bool IsGoverningDone { get; set; }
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
            DailyRules.Tell(player);
        }
    }

    [On]
    internal static void Answer(Player player, CounterAsked asked) => asked.Count = asked.Type switch
    {
        ECounterValueType.MAIN_QUESTS => MainRules.Current(player) is var main && main.questsId == asked.Id ? main.curCounter : null,
        ECounterValueType.PLOT_QUESTS => PlotRules.Current(player) is var plot && plot.questsId == asked.Id ? plot.curCounter : null,
        ECounterValueType.DAILY_QUESTS => DailyRules.Today(player).Find(quest => quest.questsId == asked.Id)?.curCounter,
        ECounterValueType.ACHIEVE => player.Tables.achieveMap.getRef(asked.Id) is { } row
            ? AchievementRules.Of(player, row).curCounter
            : null,
        _ => asked.Count
    };

    /// <summary>
    /// Where a player goes on after a change of the tables: behind a quest that is gone, or with one that was added since they came to
    /// the end. Null for who stays where they are.
    /// </summary>
    /// <param name="next">Null for a quest that isn't there.</param>
    /// <param name="chain">With ids that grow.</param>
    public static (long Id, bool IsDone)? Resume(long id, bool isDone, Func<long, long?> next, Func<IEnumerable<long>> chain)
    {
        if (next(id) is { } after)
            return isDone && after != 0 ? (after, false) : null;
        return chain().FirstOrDefault(one => one > id) is not 0 and var later ? (later, false) : (chain().LastOrDefault(), true);
    }

    /// <summary>None for a quest without a counter.</summary>
    public static List<ERecordValueType> CountedBy(this Player player, long questId) =>
        player.Tables.questsCounterRefCore.getRef(questId)?.deeds ?? [];

    /// <summary>Refuses a claim that comes too early or a second time.</summary>
    public static void Judge(this Player player, bool isClaimed, PlayerConditionGroupObj goal)
    {
        Refusal.Unless(!isClaimed, Claimed);
        player.Require(goal, NotReached);
    }
}
