/*
 * Fills the numbered slots of the day's visit with consorts drawn by chance, lets the player court
 * them for a price, and frees a slot on dismissal. The handlers share the Met list of the visit
 * file, in which neither a slot nor a consort occurs twice. Love and Dismiss reach their entry
 * through Met, which refuses a consort that isn't in the list. What a step costs depends on how
 * often it was done before, so Price is asked before the counter goes up.
 */
using Realm.Features.Consorts;

namespace Realm.Features.Visits;

/// <summary>Meeting consorts, and winning them with flowers.</summary>
static class CourtingRules
{
    [Reason] const int SlotTaken = 14002, NobodyLeft = 14003, NotMet = 14004;
    const int DoubleChance = 2000, Liking = 10, Intimacy = 1;

    [Handles]
    internal static GS2GC_049_003_RetMeetConsort Meet(GC2GS_049_003_ReqMeetConsort request, Player player)
    {
        var visit = player.Visit();
        var general = player.Tables.general!;
        Refusal.Unless(request.slotId >= 1 && request.slotId <= general.visit_slot_max_num);
        Refusal.Unless(!visit.Met.Exists(one => one.slotId == request.slotId), SlotTaken);
        var about = player.Tables.consortRefCore.Keys.Order().Select(player.Tables.consortRefCore.Row)
            .Where(row => row.love_time_price_type != 0 && !visit.Met.Exists(one => one.consortId == row.id));
        // The draw comes before the payment, so a player who has met everyone is refused at no
        // cost.
        var met = new Common_VisitMetConsort(
            (player.Dice.Pick(about) ?? throw new Refusal(NobodyLeft)).id,
            0,
            player.Dice.Hits(DoubleChance),
            request.slotId);
        // Free meetings are used up first, but they count towards the price. With two free ones,
        // the third meeting is charged with visit.Meetings at 2, which is the price of a third.
        if (visit.FreeMeetings < player.Property(EPlayerPropertyType.VISIT_FREE_MEET_NUM))
            player.Push(new GS2GC_049_059_OnFreeMetNumChged(++visit.FreeMeetings));
        else
            player.Pay(Price(player, general.visit_meet_price_type, visit.Meetings));
        visit.Met.Add(met);
        player.Push(new GS2GC_049_058_OnMetNumChged(++visit.Meetings));
        // EverMet.Add is true only for a consort this player has not met on any day, since that
        // set outlasts the daily file.
        player.Push(new GS2GC_049_055_OnAddNewMetConsort(met, player.Get<VisitorFile>().EverMet.Add(met.consortId)));
        player.Record(ERecordValueType.MEET_CONSORT);
        return new(0);
    }

    [Handles]
    internal static GS2GC_049_005_RetLoveConsort Love(GC2GS_049_005_ReqLoveConsort request, Player player)
    {
        var met = Met(player, request.consortId);
        var id = request.consortId;
        var worth = met.isDouble ? 2 : 1;
        player.Pay(Price(player, player.Tables.consortRefCore.Row(id).love_time_price_type, met.loveCount));
        player.Push(new GS2GC_049_057_OnConsortLoveCountChged(id, ++met.loveCount));
        // A consort the player owns gains intimacy, 1 or 2 if the meeting is a double one; any
        // other gains liking, 10 or 20.
        if (player.Has(EItemType.CONSORT, id) > 0)
            player.Grow(player.Consort(id), intimacy: worth * Intimacy, isSilent: false);
        else
            player.AddLiking(id, worth * Liking);
        player.Record(ERecordValueType.LOVE_CONSORT);
        return new(0);
    }

    [Handles]
    internal static GS2GC_049_004_RetDismissConsort Dismiss(GC2GS_049_004_ReqDismissConsort request, Player player)
    {
        player.Visit().Met.Remove(Met(player, request.consortId));
        player.Push(new GS2GC_049_056_OnRemoveMetConsort(request.consortId));
        return new(0);
    }

    /// <summary>
    /// Returns the entry of the list itself, not a copy, so that Love's raised loveCount stays in
    /// the visit.
    /// </summary>
    static Common_VisitMetConsort Met(Player player, long id) =>
        player.Visit().Met.Find(one => one.consortId == id) ?? throw new Refusal(NotMet);

    /// <summary>
    /// Prices are numbered from 1: with nothing paid yet, the row for time 1 is looked up. If none
    /// is found the request is refused.
    /// </summary>
    static CommonCostItem Price(Player player, long type, int paid) => player.Tables.getTimesPriceRefObj(type, paid + 1) is { } row
        ? new(row.cost_item, player.Calculate(row.cost_item_formula))
        : throw new Refusal(Refusal.Senseless);
}
