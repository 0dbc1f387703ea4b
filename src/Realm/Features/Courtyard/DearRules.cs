/*
 * Sends the player's dear consorts on visits and gathers what they bring home. Confer marks a
 * consort and AwaitInvitation sets a timer; when it fires, Invite draws a host and Lend records
 * the visit in YardFile and times its end. Return then books the visit through ComeHome and waits
 * for the next invitation, until MostVisits are uncollected. Another player's invitation enters at
 * Lend directly, on the owner's side. Collect pays the experience out and restarts those who had
 * stopped.
 */
using Realm.Features.Consorts;

namespace Realm.Features.Courtyard;

/// <summary>The player's dear consorts, who are invited to the courtyards of others.</summary>
static class DearRules
{
    [Reason] const int NoSeat = 14106, Cooling = 14107;
    /// <summary>After so many visits a consort stays at home until the player has collected them.</summary>
    const int MostVisits = 10;
    const long SoonestMs = 60 * Period.Second, LatestMs = 240 * Period.Second;

    /// <summary>
    /// A record, so a new instance with the same consort equals the scheduled one; Lend and Revoke
    /// cancel by such an instance.
    /// </summary>
    internal sealed record DearInvited(long Consort);

    internal sealed record DearReturns(long Consort);

    public static int WaitingProfits(this Player player) => player.Get<YardFile>().Profits.Sum(static one => one.activityCount);

    /// <summary>
    /// False for a consort at home and for one who visits the realm's people, so both can still be
    /// invited by a player.
    /// </summary>
    public static bool IsWithPlayer(this Player player, long consort) =>
        player.Get<YardFile>().Visits.GetValueOrDefault(consort)?.IsWithPlayer == true;

    /// <summary>A player's invitation goes before that of the realm's people, whose visit ends early and is paid.</summary>
    public static void Lend(this Player player, long consort, YardVisit visit)
    {
        // A visit under way must be booked before its entry in Visits is overwritten, or its count
        // and experience would be lost.
        player.ComeHome(consort);
        player.Cancel(new DearInvited(consort));
        player.Get<YardFile>().Visits[consort] = visit;
        player.At(visit.EndMs, new DearReturns(consort));
        player.Push(new GS2GC_050_053_OnConferConsortActivity(player.Told(consort, visit)));
    }

    [Handles]
    internal static GS2GC_050_005_RetConsortConfer Confer(GC2GS_050_005_ReqConsortConfer request, Player player)
    {
        var consort = player.Consort(request.consortId);
        Refusal.Unless(!consort.isConfer);
        Refusal.Unless(player.Consorts().Count(static one => one.isConfer) < player.YardLevel().confer_count, NoSeat);
        // A consort revoked during a visit is still in Visits, and can be conferred again only
        // after the return.
        Refusal.Unless(!player.Get<YardFile>().Visits.ContainsKey(consort.consortId), Cooling);
        consort.isConfer = true;
        player.Grow(consort);
        player.AwaitInvitation(consort.consortId);
        return new(0, consort.consortId);
    }

    /// <summary>The consort gets no further invitations; a visit that has begun goes on to its end.</summary>
    [Handles]
    internal static GS2GC_050_006_RetConsortRevoke Revoke(GC2GS_050_006_ReqConsortRevoke request, Player player)
    {
        var consort = player.Consort(request.consortId);
        Refusal.Unless(consort.isConfer);
        consort.isConfer = false;
        player.Grow(consort);
        player.Cancel(new DearInvited(consort.consortId));
        return new(0);
    }

    [Handles]
    internal static GS2GC_050_007_RetGainConferConsortProfitList Collect(
        GC2GS_050_007_ReqGainConferConsortProfitList request,
        Player player)
    {
        var file = player.Get<YardFile>();
        var profits = file.Profits.FindAll(one => player.Has(EItemType.CONSORT, one.consortId) > 0);
        // Emptied before the loop, because AwaitInvitation refuses a consort whose old entry still
        // shows MostVisits.
        file.Profits = [];
        foreach (var profit in profits)
        {
            player.Grow(player.Consort(profit.consortId), experience: profit.experienceSum);
            // Only these had stopped waiting. One with 9 visits already has an invitation pending
            // or is away. The count can pass 10, since players may invite a consort whom the
            // realm's people no longer do.
            if (profit.activityCount >= MostVisits)
                player.AwaitInvitation(profit.consortId);
        }
        if (profits.Count > 0)
            player.Push(new GS2GC_050_052_OnConsortActivityProfitCountAdd(0));
        return new(profits);
    }

    [Handles]
    internal static GS2GC_050_011_RetConferConsortActivity List(GC2GS_050_011_ReqConferConsortActivity request, Player player) =>
        new(player.Visits());

    /// <summary>
    /// Ends the wait with a visit to one of the realm's people. The activity is drawn from all rows
    /// by the weights of the owner's courtyard level, and its quality sets how long the visit
    /// lasts.
    /// </summary>
    [On]
    internal static void Invite(Player player, DearInvited news)
    {
        var activity = player.DrawActivity(player.Tables.consortYardActivityRefCore.refList);
        var host = player.Dice.Pick(player.Realm.People.Of(player.Server))!;
        player.Lend(
            news.Consort,
            new(host.Name, IsWithPlayer: false, activity, player.Clock.NowMs + player.QualityOf(activity).hold_secs * Period.Second));
    }

    [On]
    internal static void Return(Player player, DearReturns news)
    {
        // The visit must be removed and counted first, as AwaitInvitation looks at both Visits and
        // Profits.
        player.ComeHome(news.Consort);
        player.AwaitInvitation(news.Consort);
    }

    /// <summary>
    /// The client is told the time left, not the end, so a leap of the clock makes what it was told
    /// wrong.
    /// </summary>
    [On] internal static void Retell(Player player, ClockLeapt leap) =>
        player.Visits().ForEach(visit => player.Push(new GS2GC_050_053_OnConferConsortActivity(visit)));

    static List<Common_ConferConsortActivity> Visits(this Player player) =>
        [.. player.Get<YardFile>().Visits.Select(one => player.Told(one.Key, one.Value))];

    static Common_ConferConsortActivity Told(this Player player, long consort, YardVisit visit) =>
        new(consort, Math.Max(0, visit.EndMs - player.Clock.NowMs), visit.Host, visit.Activity);

    /// <summary>
    /// Does nothing unless the consort is conferred, at home and below MostVisits, so callers need
    /// not check. Otherwise the invitation comes after 60 to 240 seconds.
    /// </summary>
    static void AwaitInvitation(this Player player, long consort)
    {
        var file = player.Get<YardFile>();
        if (player.Consorts().Exists(one => one.consortId == consort && one.isConfer) && !file.Visits.ContainsKey(consort)
            && !file.Profits.Exists(one => one.consortId == consort && one.activityCount >= MostVisits))
            player.After(player.Dice.Between(SoonestMs, LatestMs), new DearInvited(consort));
    }

    /// <summary>
    /// Moves a visit into Profits, whether it has run its time or is cut short; the pay is the
    /// same. Without a visit it does nothing, so nothing is counted twice. Visits of 30 and 50
    /// experience leave one entry with activityCount 2 and experienceSum 80.
    /// </summary>
    static void ComeHome(this Player player, long consort)
    {
        var file = player.Get<YardFile>();
        var tables = player.Tables;
        if (!file.Visits.Remove(consort, out var visit))
            return;
        if (file.Profits.Find(one => one.consortId == consort) is not { } profit)
        {
            profit = new(consort, 0, 0);
            file.Profits.Add(profit);
        }
        profit.activityCount++;
        // A visit whose activity or quality row is gone still counts, but brings no experience.
        var quality = tables.consortYardActivityRefCore.getRef(visit.Activity)?.quality ?? 0;
        profit.experienceSum += tables.consortYardQualityRefCore.getRef(quality)?.other_experience ?? 0;
        // A time left of 0 tells the client that the visit is over.
        player.Push(new GS2GC_050_053_OnConferConsortActivity(new(consort, 0, visit.Host, visit.Activity)));
        player.Push(new GS2GC_050_052_OnConsortActivityProfitCountAdd(player.WaitingProfits()));
    }
}
