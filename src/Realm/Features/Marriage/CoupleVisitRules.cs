/*
 * Chooses at the start of a day which married children visit, and gives out one gift for each.
 * Renew fills the family's Visitors, Receive strikes a child off as its gift is taken, and
 * TellVisits sends how many are left and the time to midnight. Tier sets both the number of
 * visitors and the gifts.
 */
namespace Realm.Features.Marriage;

/// <summary>Each day some of the married children come home with gifts: the more marriages, the more and the richer.</summary>
static class CoupleVisitRules
{
    [Reason] const int NoVisit = 14506;

    public static void TellVisits(this Player player) =>
        player.Push(new GS2GC_020_058_OnRefreshVisitReward(player.Family().Visitors.Count, player.Clock.MsToMidnight));

    [On]
    internal static void Renew(Player player, DayBegins day)
    {
        if (Tier(player) is not { } tier)
            return;
        // Replaces the list, so gifts not fetched the day before are gone. Sorting by random
        // numbers shuffles the children; with fewer married than the tier allows, all of them
        // come.
        player.Family().Visitors =
        [
            .. player.Adults(EAdultAllianceStatus.MARRIED)
                .OrderBy(_ => player.Dice.Next())
                .Take(tier.everyday_visit_num)
                .Select(static one => one.Id),
        ];
        player.TellVisits();
    }

    [Handles] internal static void Remind(GC2GS_020_027_ReqRefreshVisitReward request, Player player) => player.TellVisits();

    /// <summary>
    /// Visitors are drawn from married children, which is why a partner is taken for granted here.
    /// </summary>
    [Handles]
    internal static GS2GC_020_024_RetVisitReward List(GC2GS_020_024_ReqVisitReward request, Player player) =>
        new([
            .. player.Adults()
                .Where(one => player.Family().Visitors.Contains(one.Id))
                .Select(static one => new Common_VisitRewardInfo(one.Id, one.Partner!.Id, one.Partner.ImageId)),
        ]);

    [Handles]
    internal static GS2GC_020_019_RetGainVisitReward Receive(GC2GS_020_019_ReqGainVisitReward request, Player player)
    {
        // Removing is both the check and the claim: a second request for the same child finds
        // nothing and is refused.
        Refusal.Unless(player.Family().Visitors.Remove(request.adultId), NoVisit);
        player.AddParam(EPlayerParam.TODAY_ADULT_VISIT_COUNT);
        player.SetParam(EPlayerParam.LAST_ADULT_VISIT_MS, player.Clock.NowMs);
        player.TellVisits();
        // The tier is worked out anew, so a marriage since the morning can make the gift richer.
        return new(0, request.adultId, player.Add(Tier(player)?.item_list ?? []), []);
    }

    /// <summary>
    /// Takes the last row that fits, so rows must be in rising order of marriages. With rows for 1,
    /// 5 and 10, seven marriages give the row for 5; none gives null.
    /// </summary>
    static AdultMarriedVisitRefObj? Tier(Player player) =>
        player.Tables.adultMarriedVisitRefCore.refList.FindLast(row =>
            row.married_num <= player.Adults(EAdultAllianceStatus.MARRIED).Count);
}
