/*
 * Plays a series of yes-or-no decrees that move three standings, until one reaches an end of the
 * scale or the series is full. Offer reports the affair and first opens a new one through Begin if
 * the day has one left; Begin resets the standings and draws a decree. Decide applies an answer,
 * lets Verdict judge it, and then either draws the next decree or closes the affair through
 * Finish. All of them work on the one AffairFile of the player, and answers are taken just while
 * it is open.
 */
namespace Realm.Features.Tribes;

/// <summary>Affairs: runs of decrees, whose answers move the standing of a tribe's three classes.</summary>
static class AffairRules
{
    [Reason] const int NoAffair = 13803, IsOpenAlready = 13804;
    /// <summary>
    /// Standings run from 0 to 10 and start at 5; those from 3 to 7 count as balanced.
    /// </summary>
    const int Least = 0, Middle = 5, Most = 10, Balanced = 2;

    /// <summary>For each decree and level of the player.</summary>
    const long Exp = 6;

    /// <summary>The open affair, or the last one.</summary>
    internal sealed class AffairFile
    {
        /// <summary>
        /// A bought affair doesn't use up one of the day's, which Finish decides by IsBought.
        /// </summary>
        public bool IsOpen, IsTold, IsBought;
        public long TribeId, PlotId;
        public int PlotText;
        /// <summary>
        /// Its curValues has four places: the class type is the index of a standing, from 1 to 3,
        /// and place 0 is a filler.
        /// </summary>
        public Common_AffairDecreeInfo Decree = new();

        /// <summary>None comes again before all have come.</summary>
        public List<long> Seen = [];
    }

    [Handles]
    internal static GS2GC_040_001_RetAffairInfo Info(GC2GS_040_001_ReqAffairInfo request, Player player) => player.Offer();

    [Handles]
    internal static GS2GC_040_003_RetAffairDlgSkiped Told(GC2GS_040_003_ReqAffairDlgSkiped request, Player player)
    {
        player.OpenAffair().IsTold = true;
        return new(0);
    }

    [Handles]
    internal static GS2GC_040_004_RetOpenAffairUsingItem Buy(GC2GS_040_004_ReqOpenAffairUsingItem request, Player player)
    {
        // Offer opens an affair that the day still has left, so this check keeps the player from
        // paying for one while a free one is due.
        Refusal.Unless(!player.Offer().isOpen, IsOpenAlready);
        player.Pay(new CommonCostItem(player.Tables.general!.add_affair_item, 1));
        player.Begin(isBought: true);
        player.Push(player.Offer());
        return new(0);
    }

    [Handles]
    internal static GS2GC_040_002_RetDealDecree Decide(GC2GS_040_002_ReqDealDecree request, Player player)
    {
        var affair = player.OpenAffair();
        var decree = affair.Decree;
        var row = player.Tables.affairDecreeRefCore.Row(affair.Decree.curDecreeId);
        // Changes apply in the order of the row, and each result is held within the scale: 9 with
        // a change of 3 becomes 10.
        foreach (var change in request.isYes ? row.yes_list : row.no_list)
            decree.curValues[(int)change.classType] = Math.Clamp(decree.curValues[(int)change.classType] + change.value, Least, Most);

        // The filler at place 0 is cut off, since its 0 would read as a class at the lower end.
        // The count rises before it is compared, so with a maximum of 20 the 20th answer is the
        // last.
        var end = Verdict(decree.curValues[1..], ++decree.dealedCount >= player.Tables.general!.affair_decree_max_num);
        // Drawn before the message is built, which thus carries the next decree along with the new
        // standings.
        if (end == EAffairFinishType.NONE)
            player.Draw();
        player.Push(new GS2GC_040_051_OnCurDecreeUpdated(decree, end != EAffairFinishType.NONE));
        if (end != EAffairFinishType.NONE)
            player.Finish(end);
        return new(0);
    }

    [On]
    internal static void BeginDay(Player player, DayBegins day)
    {
        if (!player.IsOnline)
            return;

        // Whoever hears of the day first.
        player.SetParam(EPlayerParam.DAILY_AFFAIR_COUNT, 0);
        player.Push(new GS2GC_040_053_OnAffairDealCountReseted(player.Clock.MsToMidnight));
        // Offer compares the day's count with its maximum, so it has to come after the reset to
        // open a new affair.
        player.Push(player.Offer());
    }

    [On]
    internal static void Retell(Player player, ClockLeapt leap) =>
        player.Push(new GS2GC_040_053_OnAffairDealCountReseted(player.Clock.MsToMidnight));

    [Command("puts a decree before them, with the standings of people, army and nobles, as 3801 5 9 5")]
    internal static void Decree(Player player, long id, int people, int army, int nobles)
    {
        var decree = player.OpenAffair().Decree;
        decree.curDecreeId = player.Tables.affairDecreeRefCore.Row(id).id;
        decree.textIndex = 0;
        decree.curValues = [0, people, army, nobles];
        player.Push(player.Offer());
    }

    /// <summary>The first class at an end of the scale decides, since the client names that one.</summary>
    static EAffairFinishType Verdict(List<int> standings, bool isLast)
    {
        // Looked at before isLast, so a last answer that breaks a class still fails. Standings of
        // 10, 0 and 5 end at the upper limit, as the first class is found first.
        if (standings.FindIndex(static value => value is Least or Most) is >= 0 and var broken)
            return standings[broken] == Most ? EAffairFinishType.FAILURE_UPPER_LIMITS : EAffairFinishType.FAILURE_LOWER_LIMITS;
        if (!isLast)
            return EAffairFinishType.NONE;
        // After the last answer, 3, 7 and 5 are balanced and give PERFECT; 2, 5 and 5 are not, as
        // 2 lies 3 from the middle, and give SUCCESS.
        var isBalanced = standings.TrueForAll(static value => Math.Abs(value - Middle) <= Balanced);
        return isBalanced ? EAffairFinishType.PERFECT : EAffairFinishType.SUCCESS;
    }

    [Gives]
    static void Finish(this Player player, EAffairFinishType end)
    {
        var affair = player.Get<AffairFile>();
        var tables = player.Tables;
        var dealt = affair.Decree.dealedCount;
        var kind = tables.affairFinishRefCore.Row((long)end).affair_reward_type;
        affair.IsOpen = false;
        if (!affair.IsBought)
            player.AddParam(EPlayerParam.DAILY_AFFAIR_COUNT);
        var gains = player.Gather(() =>
        {
            // With 10 decrees at level 20 this is 6 * 10 * 20 = 1200.
            player.Add(ECurrency.EXP, Exp * dealt * player.Param(EPlayerParam.LEVEL));
            // The highest step reached counts alone: with rows for 5, 10 and 15 decrees, 12 dealt
            // earn the row for 10. Below the lowest step there is no row and no reward.
            var rewards = tables.affairRewardRefCore.refList.Where(row => row.type == kind && row.finish_num <= dealt);
            if (rewards.MaxBy(static row => row.finish_num) is { } reward)
                player.AddReward(reward.reward_id);
        });
        player.Record(ERecordValueType.DEAL_AFFAIR);
        player.Push(new GS2GC_040_052_OnAffairFinished(end, gains));
    }

    /// <summary>One is open whenever the day has one left. A closed one still names its tribe and plot, which the hall needs.</summary>
    static GS2GC_040_001_RetAffairInfo Offer(this Player player)
    {
        var affair = player.Get<AffairFile>();
        var tables = player.Tables;
        // A level without a row gives null, and a comparison with null is false, so none is left
        // then.
        var hasLeft =
            player.Param(EPlayerParam.DAILY_AFFAIR_COUNT)
            < tables.playerLevelMap.getRef(player.Param(EPlayerParam.LEVEL))?.affair_max_times;
        // Saved ids may be 0 at first or name rows that the tables no longer have; such an affair
        // is replaced even when it is closed.
        var isSound = tables.tribeRefCore.getRef(affair.TribeId) != null && tables.affairPlotRefCore.getRef(affair.PlotId) != null
            && tables.affairDecreeRefCore.getRef(affair.Decree.curDecreeId) != null;
        if (!isSound || !affair.IsOpen && hasLeft)
        {
            // Taken before Begin, which opens the affair in any case. With none left, a closed
            // affair gets new ids but is closed again below.
            var isOpen = affair.IsOpen || hasLeft;
            player.Begin(affair is { IsOpen: true, IsBought: true });
            affair.IsOpen = isOpen;
        }
        return new(affair.IsOpen, affair.TribeId, affair.IsTold, affair.PlotId, affair.Decree, affair.PlotText, player.Clock.MsToMidnight);
    }

    static void Begin(this Player player, bool isBought)
    {
        var affair = player.Get<AffairFile>();
        // The weight 0 keeps the last plot from coming twice in a row. If nothing can be picked,
        // the old id stays.
        var plot = player.Dice.Pick(player.Tables.affairPlotRefCore.refList, row => row.id == affair.PlotId ? 0 : 1);
        affair.IsOpen = true;
        affair.IsTold = false;
        affair.IsBought = isBought;
        affair.TribeId = player.Dice.Pick(player.Tribes())?.tribeId ?? 0;
        affair.PlotId = plot?.id ?? affair.PlotId;
        affair.PlotText = player.Dice.Next(plot?.plot_desc_list.Count ?? 0);
        affair.Decree = new(0, [0, Middle, Middle, Middle], 0, 0);
        // Draw writes into the decree made above, so it has to come after it.
        player.Draw();
    }

    static void Draw(this Player player)
    {
        var affair = player.Get<AffairFile>();
        var rows = player.Tables.affairDecreeRefCore.refList;
        // Once every row has been seen, the round starts over; otherwise there would be nothing
        // left to pick.
        if (rows.TrueForAll(row => affair.Seen.Contains(row.id)))
            affair.Seen.Clear();
        if (player.Dice.Pick(rows.Where(row => !affair.Seen.Contains(row.id))) is not { } drawn)
            return;
        affair.Seen.Add(drawn.id);
        affair.Decree.curDecreeId = drawn.id;
        affair.Decree.textIndex = player.Dice.Next(drawn.decree_text_list.Count);
    }

    /// <summary>
    /// Unlike Offer, this opens nothing: without an open affair the request is refused.
    /// </summary>
    static AffairFile OpenAffair(this Player player) =>
        player.Get<AffairFile>() is { IsOpen: true } affair ? affair : throw new Refusal(NoAffair);
}
