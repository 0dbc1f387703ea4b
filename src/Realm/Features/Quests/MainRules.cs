/*
 * Leads the player along the quest chain, one current quest at a time, kept in QuestFile.Main.
 * Load, Claim and Count begin with Current, which lets QuestRules.Resume mend the stored quest
 * after a change of the tables. Claim checks, moves on and then rewards, while Count raises the
 * counter of the stored quest itself.
 */
using static Realm.Features.Quests.QuestRules;

namespace Realm.Features.Quests;

/// <summary>The chain of main quests, which begins with the first row of their table.</summary>
static class MainRules
{
    public static Common_MainQuests Current(Player player)
    {
        var file = player.Get<QuestFile>();
        // The var pattern always matches and just names the table. Resume gives null when the
        // stored quest still holds, which leaves its counter alone; otherwise counting starts
        // again at 0.
        if (player.Tables.mainQuestsRefCore is var rows
            && Resume(file.Main.questsId, file.Main.done, id => rows.getRef(id)?.next_quests_id, () => Chain(player.Tables)) is { } quest)
            file.Main = new(quest.Id, quest.IsDone, 0);
        return file.Main;
    }

    public static HashSet<long> Chain(GRefdataCoreMgr tables)
    {
        var chain = new HashSet<long>();
        var rows = tables.mainQuestsRefCore;
        // Add returns false for an id already seen, so rows that point in a circle end the loop.
        for (var row = rows.getRef(rows.Keys.FirstOrDefault()); row != null && chain.Add(row.id);)
            row = rows.getRef(row.next_quests_id);
        return chain;
    }

    [Handles]
    internal static GS2GC_002_027_RetMainQuestsList Load(GC2GS_002_027_ReqMainQuestsList request, Player player) => new(Current(player));

    /// <summary>Govern quests are claimed by the same request.</summary>
    [Handles]
    internal static GS2GC_029_001_RetDoneMainQuests Claim(GC2GS_029_001_ReqDoneMainQuests request, Player player)
    {
        var row = player.Tables.mainQuestsRefCore.Row(request.questsId);
        var quest = Current(player);
        // Complete throws for a quest outside its batch, so the reward below isn't reached.
        if (quest.questsId != row.id)
            GovernRules.Complete(player, row);
        else
        {
            player.Judge(quest.done, row.finish_condition);
            // The last quest stays, marked as done, so that Resume can go on from it once its row
            // names a next one.
            player.Get<QuestFile>().Main =
                row.next_quests_id == 0 ? new(row.id, true, quest.curCounter) : new(row.next_quests_id, false, 0);
            var next = player.Get<QuestFile>().Main;
            player.Push(new GS2GC_029_050_OnUpdateMainQuests(next));
        }
        player.Reward(EGameEvent.DONE_MAIN_QUESTS, row.item_list);
        return new(0);
    }

    [On]
    internal static void Count(Player player, Deed deed)
    {
        if (Current(player) is not { done: false } quest || !player.CountedBy(quest.questsId).Contains(deed.Type))
            return;
        quest.curCounter += deed.Count;
        player.Push(new GS2GC_029_050_OnUpdateMainQuests(quest));
    }
}
