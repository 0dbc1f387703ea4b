/*
 * Hands out the main quests outside MainRules.Chain in batches and turns finished ones into stage
 * rewards. MainRules.Claim calls Complete for a quest that isn't the chain's current one, and pays
 * the quest's items itself afterwards. Each completion adds to StepCompleted, which Draw spends to
 * move GoverningStep up. Batch, counters and the finished state live in QuestFile, and Current
 * brings the batch in line with the table before it is used.
 */
using static Realm.Features.Quests.QuestRules;

namespace Realm.Features.Quests;

/// <summary>The rows of the main quests that lie outside their chain, a few at a time, and the stages that they earn.</summary>
static class GovernRules
{
    const int AtATime = 3;

    [Handles]
    internal static GS2GC_002_040_RetManageQuests Load(GC2GS_002_040_ReqManageQuests request, Player player)
    {
        var quests = Current(player);
        var file = player.Get<QuestFile>();
        return new(file.IsGoverningDone, AreStagesDrawn(player), file.GoverningStep, file.StepCompleted, quests);
    }

    public static void Complete(Player player, MainQuestsRefObj row)
    {
        var quests = Current(player);
        var file = player.Get<QuestFile>();
        var quest = quests.Find(one => one.questsId == row.id) ?? throw new Refusal(NotCurrent);
        player.Judge(quest.hasDone, row.finish_condition);
        quest.hasDone = true;
        player.Push(new GS2GC_029_060_OnUpdateQuests(quest));
        player.Push(new GS2GC_029_061_OnUpdateStep(file.GoverningStep, ++file.StepCompleted));
        if (!quests.TrueForAll(static one => one.hasDone))
            return;

        // After sorts by id, so the last quest of the batch has the highest one and the next batch
        // begins behind it. An empty batch means that none are left.
        file.Governing = After(player, quests[^1].questsId);
        player.Push(new GS2GC_029_063_OnRemoveQuestsList());
        file.Governing.ForEach(next => player.Push(new GS2GC_029_060_OnUpdateQuests(next)));
        file.IsGoverningDone = file.Governing.Count == 0;
        if (file.IsGoverningDone)
            player.Push(new GS2GC_029_062_OnUpdateManageFinish());
        TellIfDrawn(player);
    }

    [Handles]
    internal static GS2GC_029_011_RetDrawStepReward Draw(GC2GS_029_011_ReqDrawStepReward request, Player player)
    {
        var file = player.Get<QuestFile>();
        var needed = player.Tables.general!.quests_per_stage_num;
        Refusal.Unless(file.StepCompleted >= needed, NotReached);
        // The last row at or below the step counts. With rows 1, 2 and 5 in that order, step 3
        // draws row 2, and steps beyond 5 go on drawing row 5. The row is chosen before the step
        // goes up.
        var stage = player.Tables.questsStepRewardRefCore.refList.FindLast(row => row.id <= file.GoverningStep)
            ?? throw new Refusal(Refusal.Senseless);
        // What is left over counts for the next stage: 7 completed with 5 needed leaves 2.
        file.StepCompleted -= needed;
        player.Push(new GS2GC_029_061_OnUpdateStep(++file.GoverningStep, file.StepCompleted));
        TellIfDrawn(player);
        return new(0, player.AddReward(stage.reward_id));
    }

    /// <summary>No stage can be earned any more: all quests are done, and too few of them are left over for another one.</summary>
    static bool AreStagesDrawn(Player player) =>
        player.Get<QuestFile>() is { IsGoverningDone: true } file && file.StepCompleted < player.Tables.general!.quests_per_stage_num;

    /// <summary>
    /// Both finishing the last batch and drawing the last stage can bring this about, so Complete
    /// and Draw each call it.
    /// </summary>
    static void TellIfDrawn(Player player)
    {
        if (AreStagesDrawn(player))
            player.Push(new GS2GC_029_064_OnUpdateAllStepHasDraw());
    }

    static List<Common_ManageQuestsCompleteInfo> Current(Player player)
    {
        var file = player.Get<QuestFile>();
        // Read before vanished rows are removed. If the batch was 4, 5 and 6, and 6 is gone while
        // the others are done, the search still goes on behind 6. An emptied batch passes as done
        // too and is refilled.
        var last = file.Governing.LastOrDefault()?.questsId ?? 0;
        file.Governing.RemoveAll(quest => player.Tables.mainQuestsRefCore.getRef(quest.questsId) == null);
        if (!file.IsGoverningDone && file.Governing.TrueForAll(static quest => quest.hasDone))
            file.Governing = After(player, last);
        return file.Governing;
    }

    /// <summary>
    /// With rows 1 to 9 and a chain of 1 to 3, a lastId of 0 gives 4, 5 and 6, then 6 gives 7, 8
    /// and 9, and 9 gives nothing.
    /// </summary>
    static List<Common_ManageQuestsCompleteInfo> After(Player player, long lastId) =>
    [
        .. player.Tables.mainQuestsRefCore.Keys.Except(MainRules.Chain(player.Tables)).Where(id => id > lastId).Order().Take(AtATime)
            .Select(static id => new Common_ManageQuestsCompleteInfo(id, 0, false))
    ];
}
