/*
 * Tells the story as a line of quests, with the current one in QuestFile.Plot. Current brings it
 * in line with the table, and Count raises its counter. Claim compares ids to tell past quests
 * from future ones, which works because they grow along the story. IsOpen answers questions about
 * its position, and two commands move it or record a deed by hand.
 */
using Realm.Features.Chapters;
using static Realm.Features.Quests.QuestRules;

namespace Realm.Features.Quests;

/// <summary>The story: one quest after another, with ids that grow.</summary>
static class PlotRules
{
    public static Common_PlotQuests Current(Player player)
    {
        var file = player.Get<QuestFile>();
        // The table's own keys serve as the chain. If the story stood at 5, whose row is gone, and
        // the keys are 3, 4 and 8, it goes on at 8; without 8 it ends as done at 4.
        if (player.Tables.plotQuestsRefCore is var rows
            && Resume(file.Plot.questsId, file.Plot.done, id => rows.getRef(id)?.next_id, () => rows.Keys) is { } quest)
            file.Plot = new(quest.Id, quest.IsDone, 0);
        return file.Plot;
    }

    [Handles]
    internal static GS2GC_002_035_RetPlotQuestsList Load(GC2GS_002_035_ReqPlotQuestsList request, Player player) => new(Current(player));

    [Handles]
    internal static GS2GC_029_004_RetDonePlotQuests Claim(GC2GS_029_004_ReqDonePlotQuests request, Player player)
    {
        var row = player.Tables.plotQuestsRefCore.Row(request.questsId);
        var quest = Current(player);
        // A quest ahead of the story is NotCurrent, and one behind it counts as claimed, so just
        // the current one passes both checks.
        Refusal.Unless(row.id <= quest.questsId, NotCurrent);
        player.Judge(quest.done || row.id < quest.questsId, row.finish_condition);
        player.Reward(EGameEvent.DONE_PLOT_QUESTS, row.item_list);
        player.Get<QuestFile>().Plot = row.next_id == 0 ? new(row.id, true, quest.curCounter) : new(row.next_id, false, 0);
        var next = player.Get<QuestFile>().Plot;
        player.Push(new GS2GC_029_054_OnUpdatePlotQuests(next));
        return new(0);
    }

    /// <summary>The client reports each dialogue that was heard. No quest counts them, so there is nothing to do.</summary>
    [Handles] internal static void Heard(GC2GS_029_005_ReqDoneDlgShow request, Player player) { }

    [On]
    internal static void Count(Player player, Deed deed)
    {
        if (Current(player) is not { done: false } quest || !player.CountedBy(quest.questsId).Contains(deed.Type))
            return;
        quest.curCounter += deed.Count;
        player.Push(new GS2GC_029_054_OnUpdatePlotQuests(quest));
    }

    /// <summary>
    /// With the story at 4603, asking for 4603 or a later quest gives 1, and asking for 4602 gives
    /// 0.
    /// </summary>
    [Adds] internal static long IsOpen(Player player, PlotQuestOpen asked) =>
        Current(player).questsId is > 0 and var id && asked.QuestId >= id ? 1 : 0;

    [Command("sets their story to a quest without a word, as 4603; 0 is its end")]
    internal static void Plot(Player player, long questId)
    {
        var rows = player.Tables.plotQuestsRefCore;
        // The end is the last row marked as done, as Claim leaves a row without a next one, though
        // with the counter at 0.
        player.Get<QuestFile>().Plot = questId == 0 ? new(rows.Keys.LastOrDefault(), true, 0) : new(rows.Row(questId).id, false, 0);
        var quest = player.Get<QuestFile>().Plot;
        player.Push(new GS2GC_002_035_RetPlotQuestsList(quest));
    }

    [Command("counts a deed of theirs, as PLAYER_WIN 3")]
    internal static void Did(Player player, ERecordValueType deed, long count) => player.Record(deed, count);
}
