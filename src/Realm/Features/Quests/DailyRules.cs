/*
 * Keeps the daily errands, the activity points and the boxes that those points open, all in
 * DailyQuestFile, which empties itself in Begin. Today fits the stored quests to the table, and
 * Load, Claim, Count and Tell go through it. Points are added by ActivityBelonging.Change, which
 * then has Tell send the whole state again.
 */
using static Realm.Features.Quests.QuestRules;

namespace Realm.Features.Quests;

/// <summary>The errands of the day, and the boxes that their activity opens.</summary>
static class DailyRules
{
    /// <summary>One for each row, for the client leaves alone what a list doesn't name.</summary>
    public static List<Common_DailyQuests> Today(Player player)
    {
        // Find still searches the old list, as the new one is assigned when complete. Known quests
        // keep their objects, new rows start at zero, and entries without a row drop out. The
        // result is the stored list itself, so what Claim and Count change in its quests lasts.
        var file = player.Get<DailyQuestFile>();
        return file.Quests = [
            .. player.Tables.dailyQuestsRefCore.Keys.Select(id => file.Quests.Find(quest => quest.questsId == id) ?? new(id, false, 0)),
        ];
    }

    public static void Tell(Player player)
    {
        var file = player.Get<DailyQuestFile>();
        player.Push(new GS2GC_029_053_OnUpdateDailyQuestsList(Today(player), file.GainedBoxes, file.Active, player.Clock.MsToMidnight));
    }

    [Handles]
    internal static GS2GC_002_028_RetDailyQuestsList Load(GC2GS_002_028_ReqDailyQuestsList request, Player player)
    {
        var file = player.Get<DailyQuestFile>();
        return new(Today(player), file.GainedBoxes, file.Active, player.Clock.MsToMidnight);
    }

    [Handles]
    internal static GS2GC_029_002_RetDoneDailyQuests Claim(GC2GS_029_002_ReqDoneDailyQuests request, Player player)
    {
        var row = player.Tables.dailyQuestsRefCore.Row(request.questsId);
        var quest = Today(player).First(one => one.questsId == row.id);
        player.Judge(quest.done, row.finish_condition);
        // Set before the reward: should that bring activity points, Tell sends the list with this
        // quest already done.
        quest.done = true;
        player.Push(new GS2GC_029_051_OnUpdateDailyQuests(quest));
        player.Reward(EGameEvent.DONE_DAILY_QUESTS, row.item_list);
        return new(0, row.id);
    }

    [Handles]
    internal static GS2GC_029_003_RetGainDailyQuestsBoxReward Open(GC2GS_029_003_ReqGainDailyQuestsBoxReward request, Player player)
    {
        var box = player.Tables.activeBoxRefCore.Row(request.boxId);
        var file = player.Get<DailyQuestFile>();
        Refusal.Unless(!file.GainedBoxes.Contains(box.id), Claimed);
        // Points are a threshold and aren't spent here: with 60 of them, boxes that need 20, 40
        // and 60 can each be opened once.
        Refusal.Unless(file.Active >= box.min_value, NotReached);
        file.GainedBoxes.Add(box.id);
        player.Push(new GS2GC_029_052_OnGainDailyQuestsBox(box.id));
        player.Reward(EGameEvent.GAIN_DAILY_BOX_REWARD, box.item_list);
        return new(0, box.id);
    }

    [On]
    internal static void Count(Player player, Deed deed)
    {
        foreach (var quest in Today(player).Where(quest => !quest.done && player.CountedBy(quest.questsId).Contains(deed.Type)))
        {
            quest.curCounter += deed.Count;
            player.Push(new GS2GC_029_051_OnUpdateDailyQuests(quest));
        }
    }

    /// <summary>
    /// The message carries the time to midnight, which a leap of the clock changes.
    /// </summary>
    [On] internal static void Leap(Player player, ClockLeapt leap) => Tell(player);
}

/// <summary>The points that the day's errands give, the only system item that players can gain.</summary>
[Belonging(EItemType.SYSTEM_ITEM)]
sealed class ActivityBelonging : Belonging
{
    public override bool CanPay => false;

    public override long Count(Player player, long id) => id == (long)ESystemItem.ACTIVE_VALUE ? player.Get<DailyQuestFile>().Active : 0;

    public override void Change(Player player, long id, long count)
    {
        // Other system items are refused here, and Count reports 0 for them.
        Refusal.Unless(id == (long)ESystemItem.ACTIVE_VALUE);
        player.Get<DailyQuestFile>().Active += count;
        DailyRules.Tell(player);
    }
}
