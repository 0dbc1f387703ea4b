/*
 * Follows the quests of a player's first days, pays them on request and closes them when the time
 * is up. Landing fills the quest list, and until then Recount, Draw and Settle have nothing to
 * work on. Deeds, changed params, friendships and some gained items lead to Recount, which stores
 * new progress and tells the client. At the first day's beginning after the end, Settle mails what
 * was earned and not claimed, while Join gives missed tribes at later logins.
 */
using Realm.Features.Dialogues;

namespace Realm.Features.Welfare;

/// <summary>The quests of a new player's first week.</summary>
static class SevenDayRules
{
    [Reason] const int Over = 13903;
    [Ref("mail")] const long TribeMail = 3901, LeftMail = 3902;

    internal sealed class SevenDayFile
    {
        /// <summary>Empty until the client has asked for them.</summary>
        public List<Common_quests> Quests = [];

        /// <summary>The week is over, and what was left of it has been sent.</summary>
        public bool IsSettled;
    }

    [Handles]
    internal static GS2GC_002_039_RetLanding Landing(GC2GS_002_039_ReqLanding request, Player player)
    {
        var file = player.Get<SevenDayFile>();
        // Built anew from the table, so added quests appear and removed ones go. Find still reads
        // the old list here, since the new one is assigned only when complete, and so claimed
        // quests stay claimed.
        file.Quests = player.Tables.sevenDayQuestRefCore.refList.ConvertAll(row =>
            new Common_quests(row.sub_id, Find(player, row.sub_id)?.hasDraw == true, Progress(player, row)));
        return new(LeftMs(player), file.Quests);
    }

    [Handles]
    internal static GS2GC_042_001_RetdrawReward Draw(GC2GS_042_001_ReqdrawReward request, Player player)
    {
        var row = player.Tables.sevenDayQuestRefCore.Row(request.id);
        // A quest that Landing has not listed yet is refused, even if its condition is met.
        var quest = Find(player, row.sub_id) ?? throw new Refusal(Refusal.NotYet);
        Refusal.Unless(LeftMs(player) > 0, Over);
        Refusal.Unless(!quest.hasDraw, WelfareRules.Taken);
        player.Require(player.Tables.sevenDayMainRefCore.Row(row.main_id).unlock_condition);
        player.Require(row.complete_condition);
        // Set before the push below, which sends this same quest to the client as claimed.
        quest.hasDraw = true;
        player.Reward(EGameEvent.LANDING_DRAW_REWARD, row.complete_reward_id);
        player.Push(new GS2GC_042_050_OnLandingChg(LeftMs(player), quest));
        return new(0);
    }

    /// <summary>What was earned in the week and not claimed comes by mail.</summary>
    [On]
    internal static void Settle(Player player, DayBegins day)
    {
        var file = player.Get<SevenDayFile>();
        if (file.IsSettled || LeftMs(player) > 0)
            return;
        // Set even if there is nothing to send, so the settlement runs once.
        file.IsSettled = true;
        // Goes by the stored count, which Recount leaves alone once the week is over, so later
        // deeds don't earn a quest. With a target of 5, a count of 5 is sent and a count of 4
        // lapses. Quests that the table no longer has are passed over.
        var left = file.Quests.FindAll(quest =>
            !quest.hasDraw
            && player.Tables.sevenDayQuestRefCore.getRef(quest.questsId) is { } row
            && quest.count >= player.Calculate(row.process_max_num)
            && player.Meets(player.Tables.sevenDayMainRefCore.Row(row.main_id).unlock_condition));
        // The selection is already a list of its own, so marking the quests doesn't drop them from
        // the gifts drawn next.
        left.ForEach(static quest => quest.hasDraw = true);
        // A tribe comes by itself.
        var gifts = left
            .SelectMany(quest =>
                Rewards.Draw(player.Tables, player.Tables.sevenDayQuestRefCore.Row(quest.questsId).complete_reward_id, player.Dice))
            .Where(static gift => gift.item?.itemType != EItemType.TRIBE)
            .ToList();
        // No mail goes out if nothing was due or only tribes were.
        if (gifts.Count > 0)
            player.Mail(LeftMail, ["#1_seven_day_title"], gifts);
    }

    /// <summary>
    /// For those who had played on when their week was over: their quests had counted on, too, and what was left lapsed in those days.
    /// </summary>
    [Upgrade(13)]
    internal static void LetLapse(Player player) => player.Get<SevenDayFile>().IsSettled |=
        player.Param(EPlayerParam.LAST_LOGIN_DATE) * Period.Second >= player.Clock.StartOf(EndDay(player));

    [On] internal static void Done(Player player, Deed deed) => Recount(player);

    /// <summary>A tribe that comes at a login does so whenever that is. In the first week it is among the gifts.</summary>
    [On]
    internal static void Join(Player player, Deed deed)
    {
        // While the week runs, Draw gives the tribe, so this starts only after it.
        if (deed.Type != ERecordValueType.PLAYER_LOGIN || LeftMs(player) > 0)
            return;
        var missed =
            from row in player.Tables.sevenDayQuestRefCore.refList
            where row.quest_type == ESevenDayQuestType.LOGIN && player.Meets(row.complete_condition)
            from gift in Rewards.Draw(player.Tables, row.complete_reward_id, player.Dice)
            where gift.item is { itemType: EItemType.TRIBE, itemId: var id } && player.Has(EItemType.TRIBE, id) == 0
            select gift;
        // The query is run to its end before the first tribe is added, because it asks what the
        // player has. At the next login the tribe is owned and no longer found.
        foreach (var tribe in missed.ToList())
        {
            player.Add(tribe);
            // The mail only names the tribe, which the line above has already given.
            player.Mail(TribeMail, [player.Tables.tribeRefCore.Row(tribe.item!.itemId).tribe_name]);
        }
    }

    [On] internal static void Grown(Player player, ParamChanged change) => Recount(player);
    [On] internal static void Talked(Player player, Befriended news) => Recount(player);
    /// <summary>
    /// Only the time left has changed, so an empty quest is sent along with it.
    /// </summary>
    [On] internal static void Leap(Player player, ClockLeapt leap) => player.Push(new GS2GC_042_050_OnLandingChg(LeftMs(player), new()));

    [On]
    internal static void Gained(Player player, ItemChanged change)
    {
        // Other kinds of item cause no recount here. A quest whose progress rests on another kind
        // needs that kind added, or it lags until something else recounts.
        if (change.Type is EItemType.HERO or EItemType.CONSORT or EItemType.BAG_ITEM)
            Recount(player);
    }

    [On]
    internal static void Tell(Player player, CounterAsked asked)
    {
        // Null if the quest is not in the list, which is also so before the client has first asked
        // for the quests.
        if (asked.Type == ECounterValueType.SEVEN_DAYS_LANDING)
            asked.Count = Find(player, asked.Id)?.count;
    }

    public static long LeftMs(Player player) => player.Clock.MsToDay(EndDay(player));

    /// <summary>
    /// The first day on which the quests are over, with one day for each row of the main table.
    /// With 7 rows and a first day of 100, days 100 to 106 count and the end is the start of 107.
    /// </summary>
    static long EndDay(Player player) => player.FirstDay() + player.Tables.sevenDayMainRefCore.refList.Count;

    static void Recount(Player player)
    {
        var quests = player.Get<SevenDayFile>().Quests;
        // Stopping at the end freezes the counts for Settle.
        if (quests.Count == 0 || LeftMs(player) == 0)
            return;
        // A count that falls is stored and told as well; claimed quests are left as they are. Only
        // the quests change, not the list, so the loop may run over it directly.
        foreach (var quest in quests)
            if (!quest.hasDraw
                && player.Tables.sevenDayQuestRefCore.getRef(quest.questsId) is { } row
                && Progress(player, row) is var count
                && count != quest.count)
            {
                quest.count = count;
                player.Push(new GS2GC_042_050_OnLandingChg(LeftMs(player), quest));
            }
    }

    /// <summary>
    /// Capped at the target, so 7 of 5 shows as 5 and further deeds push nothing.
    /// </summary>
    static long Progress(Player player, SevenDayLandingQuestsRefObj row) =>
        Math.Min(player.Calculate(row.process_cur_num), player.Calculate(row.process_max_num));
    static Common_quests? Find(Player player, long id) => player.Get<SevenDayFile>().Quests.Find(quest => quest.questsId == id);
}
