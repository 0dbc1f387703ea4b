/*
 * Keeps a player's daily sign-in: one weighted random fortune a day, and boxes that open by the
 * number of sign-ins within a round. Each handler fetches its SignFile through Round, which first
 * starts a new round if the old one has run out, so counts and opened boxes are those of the
 * current round. Sign adds a record, OpenBox spends the count of records, and both push the change
 * to the client.
 */
namespace Realm.Features.Welfare;

/// <summary>One fortune a day, and boxes for those who keep coming.</summary>
static class SignRules
{
    const int RoundDays = 30;
    [Reason] const int SignedAlready = 13902;

    internal sealed class SignFile
    {
        /// <summary>The first day of the next round.</summary>
        public long EndDay;
        /// <summary>
        /// Day of the last sign-in. A new round leaves it alone, since it only blocks a second
        /// sign-in on the same day.
        /// </summary>
        public long LastDay;
        public List<Common_SignRecord> Records = [];
        public List<long> Boxes = [];
    }

    [Handles]
    internal static GS2GC_002_033_RetSignDetails Details(GC2GS_002_033_ReqSignDetails request, Player player)
    {
        var file = Round(player);
        var today = file.LastDay == player.Clock.Day ? file.Records[^1] : null;
        // The lowest weight is the least likely pick, so its certain items are shown as the best
        // prize. An empty table gives null, and an empty list in the answer.
        var rarest = player.Tables.signDailyRewardRefCore.refList.MinBy(static fortune => fortune.weight);
        var best = player.Tables.rewardMap.getRef(rarest?.reward_id ?? 0)
            ?.itemList.SelectMany(static row => row.certainly_drop_item_count_list)
            .ToItems();
        return new(MsToNextSign(player, file), player.Clock.MsToDay(file.EndDay), file.Records.Count, file.Boxes,
            best ?? [], today?.rewardList ?? [], today?.signType ?? ESignType.NONE);
    }

    [Handles]
    internal static GS2GC_035_001_RetSign Sign(GC2GS_035_001_ReqSign request, Player player)
    {
        var file = Round(player);
        var clock = player.Clock;
        Refusal.Unless(file.LastDay != clock.Day, SignedAlready);
        var fortune = player.Dice.Pick(player.Tables.signDailyRewardRefCore.refList, static one => one.weight)
            ?? throw new Refusal(Refusal.Senseless);
        var record = new Common_SignRecord(clock.NowMs, player.AddReward(fortune.reward_id), fortune.signType);
        // Set before the push below, where MsToNextSign must already count to midnight instead of
        // giving 0.
        file.LastDay = clock.Day;
        file.Records.Add(record);
        player.Show(EGameEvent.SIGN, record.rewardList);
        player.Record(ERecordValueType.PLAYER_SIGN);
        player.Push(new GS2GC_035_050_OnSignChg(MsToNextSign(player, file), clock.MsToDay(file.EndDay), record));
        return new(0, fortune.signType, record);
    }

    [Handles]
    internal static GS2GC_035_002_RetdrawReward OpenBox(GC2GS_035_002_ReqdrawReward request, Player player)
    {
        var file = Round(player);
        var box = player.Tables.signTotalRewardRefCore.Row(request.id);
        // Sign-ins in this round count, not days in a row: a box for 7 days opens at the seventh
        // record, whatever the gaps.
        Refusal.Unless(file.Records.Count >= box.sign_total_days, Refusal.NotYet);
        Refusal.Unless(!file.Boxes.Contains(box.id), WelfareRules.Taken);
        file.Boxes.Add(box.id);
        player.Reward(EGameEvent.DRAW_SIGN_REWARD, box.reward_id);
        player.Push(new GS2GC_035_051_OnRewardChg(file.Boxes));
        return new(0);
    }

    [Handles]
    internal static GS2GC_035_003_RetSignRecords History(GC2GS_035_003_ReqSignRecords request, Player player) =>
        new(0, Round(player).Records);

    /// <summary>The client forgets its count only when that deadline passes, so a round without a sign-in is told as over.</summary>
    [On]
    internal static void Leap(Player player, ClockLeapt leap)
    {
        // The leap may have passed the end of the round, so the round is brought up to date before
        // its records are counted.
        var file = Round(player);
        var msToNewRound = file.Records.Count == 0 ? 0 : player.Clock.MsToDay(file.EndDay);
        player.Push(new GS2GC_035_050_OnSignChg(MsToNextSign(player, file), msToNewRound, new()));
    }

    static long MsToNextSign(Player player, SignFile file) => file.LastDay == player.Clock.Day ? player.Clock.MsToMidnight : 0;

    static SignFile Round(Player player)
    {
        var file = player.Get<SignFile>();
        var day = player.Clock.Day;
        if (day >= file.EndDay)
        {
            // Rounds stay aligned to the player's first day however long the absence. With first
            // day 100 and today 135, 35 % 30 is 5, so the round ends at 135 + 30 - 5 = 160.
            file.EndDay = day + RoundDays - (day - player.FirstDay()) % RoundDays;
            file.Records = [];
            file.Boxes = [];
        }
        return file;
    }
}
