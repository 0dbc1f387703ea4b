/*
 * Runs an activity at one of the player's places. Start fills the site with consorts and perhaps a
 * guest and times its end; the timer only tells the client, and the site keeps its consorts until
 * it is collected. CollectOne, CollectAll and a fully paid Hasten all end in Collect, which pays
 * the consorts, has the place offer something new and may stir a quarrel. EndMs carries the state:
 * 0 is idle, anything else is running or waiting to be collected.
 */
using Realm.Features.Consorts;

namespace Realm.Features.Courtyard;

/// <summary>An activity from its start to its profit.</summary>
static class PastimeRules
{
    [Reason] const int Busy = 14103, NotOver = 14104;
    /// <summary>A client's countdown may end so much sooner.</summary>
    const long EarlyMs = 2 * Period.Second;

    internal sealed record PastimeEnds(int Place);

    [Handles]
    internal static GS2GC_050_004_RetStartConsortActivity Start(GC2GS_050_004_ReqStartConsortActivity request, Player player)
    {
        var site = player.Site(request.placeId);
        var ids = request.consortIdList;
        // The site must be idle and the ids distinct and exactly as many as the table asks.
        // Without a general row the count equals no number, and the start is refused.
        Refusal.Unless(
            site.EndMs == 0 && ids.Count == player.Tables.general?.cy_activity_consort_count && ids.Distinct().Count() == ids.Count);
        // An activity that is over but not collected still holds its consorts.
        Refusal.Unless(!player.Sites().SelectMany(static one => one.Consorts).Any(one => ids.Contains(one.consortId)), Busy);
        // Charm is copied at the start, so later growth does not change this activity's profit.
        site.Consorts = ids.ConvertAll(id => new Common_CyActivityConsort(id, player.Consort(id).chm));
        // Must come before the guest is invited, because Invite lends them until site.EndMs.
        player.EndAt(site, player.Clock.NowMs + player.QualityOf(site.Activity).hold_secs * Period.Second);
        // A guest with both ids 0 means that none was chosen.
        if (request.otherConsortConfer is { } guest and ({ cid: not 0 } or { consortId: not 0 }))
            site.Guest = player.Invite(guest, site);
        player.Tell(site);
        return new(0);
    }

    [Handles]
    internal static GS2GC_050_009_RetGainActivityProfit CollectOne(GC2GS_050_009_ReqGainActivityProfit request, Player player)
    {
        var site = player.Site(request.placeId);
        Refusal.Unless(player.IsOver(site), NotOver);
        var (profit, quarrel) = player.Collect(site);
        return new(0, profit, quarrel ?? new());
    }

    [Handles]
    internal static GS2GC_050_012_RetGainAllActivityProfit CollectAll(GC2GS_050_012_ReqGainAllActivityProfit request, Player player)
    {
        // Sites gives a list of its own, so the changes that Collect makes to the places do not
        // disturb the walk.
        var all = player.Sites().FindAll(player.IsOver).ConvertAll(player.Collect);
        return new(
            0,
            all.ConvertAll(static one => one.Profit),
            [.. all.Select(static one => one.Quarrel).OfType<Common_ConsortEventDialog>()]);
    }

    /// <summary>The price is the realm's own, and never more than the player has offered.</summary>
    [Handles]
    internal static GS2GC_050_010_RetEndActivity Hasten(GC2GS_050_010_ReqEndActivity request, Player player)
    {
        var site = player.Site(request.placeId);
        var tables = player.Tables;
        var offered = request.consumeCrystal;
        Refusal.Unless(site.EndMs > 0 && offered >= 1 && request.costEnum is ECommonCostEnum.CRYSTAL or ECommonCostEnum.BAG_ITEM);
        // The early allowance is free and part seconds are dropped: with 9.5 seconds left, 7 are
        // charged. At 0 or less the site is simply collected.
        var seconds = Math.Max(0, site.EndMs - EarlyMs - player.Clock.NowMs) / Period.Second;
        var isForItems = request.costEnum == ECommonCostEnum.BAG_ITEM;
        var price = isForItems ? tables.YardHasteItems(seconds) : tables.YardHastePrice(seconds);
        // Crystals must cover the whole price, while items may pay for a part.
        Refusal.Unless(isForItems || offered >= price);
        if (price > 0)
            player.Pay(
                isForItems ? EItemType.BAG_ITEM : EItemType.CURRENCY,
                isForItems ? tables.general!.cy_activity_end_bag_item_id : (long)ECurrency.CRYSTAL,
                Math.Min(offered, price));
        if (offered < price)
        {
            // Only items get here. With a price of 5, 3 offered and 600 seconds for each, 3 are
            // paid and the end comes 1800 seconds sooner.
            player.EndAt(site, site.EndMs - offered * tables.general!.cy_activity_end_secs * Period.Second);
            player.Tell(site);
            return new(0, site.Id, false, new(), new());
        }
        var (profit, quarrel) = player.Collect(site);
        return new(0, site.Id, true, profit, quarrel ?? new());
    }

    /// <summary>
    /// Nothing is paid here; the client just hears the new status. FindAll lets a place that is
    /// gone pass quietly, where Site would refuse.
    /// </summary>
    [On]
    internal static void End(Player player, PastimeEnds end) => player.Sites().FindAll(site => site.Id == end.Place).ForEach(player.Tell);

    [On] internal static void Retell(Player player, ClockLeapt leap) =>
        player.Sites().FindAll(site => site.EndMs > player.Clock.NowMs).ForEach(player.Tell);

    /// <summary>
    /// An idle site is never over. One that ends at second 100 can be collected from second 98.
    /// </summary>
    static bool IsOver(this Player player, YardSite site) => site.EndMs > 0 && site.EndMs - EarlyMs <= player.Clock.NowMs;

    static void EndAt(this Player player, YardSite site, long endMs)
    {
        site.EndMs = endMs;
        player.At(endMs, new PastimeEnds(site.Id));
    }

    /// <summary>
    /// Does not check the time itself: callers must have made sure with IsOver or taken the price.
    /// </summary>
    static (Common_CyActivityProfit Profit, Common_ConsortEventDialog? Quarrel) Collect(this Player player, YardSite site)
    {
        var tables = player.Tables;
        var quality = player.QualityOf(site.Activity);
        var activity = tables.consortYardActivityRefCore.Row(site.Activity);
        // Rate and profit must be worked out before Offer, which clears the consorts and the guest
        // and changes the activity.
        var multiplier = tables.YardMultiplier(tables.YardRate(activity, site.Consorts, site.Guest));
        // Consorts whom the player no longer has get no profit, though they still count towards
        // the rate above.
        var profit = new Common_CyActivityProfit(site.Activity, [
            .. from one in site.Consorts where player.Has(EItemType.CONSORT, one.consortId) > 0
            select new Common_CyActivityConsortProfit(one.consortId, GRefdataCoreMgr.YardProfit(one.chm, quality, multiplier))]);
        profit.consortProfitList.ForEach(one => player.Grow(player.Consort(one.consortId), experience: one.experience));
        player.Cancel(new PastimeEnds(site.Id));
        player.Offer(site);
        // A quarrel needs two paid consorts, and the first two on the list are the pair.
        return (
            profit,
            profit.consortProfitList is [var first, var second, ..] ? player.Stir(activity, first.consortId, second.consortId) : null);
    }
}
