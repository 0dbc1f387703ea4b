/*
 * Runs the day's visit from its opening to its settlement, in which leftover flowers become score.
 * Requests that take part go through Visit, which checks that the player may go out and marks the
 * visit as begun. When the day turns, VisitFile empties itself and calls Reopen with the old
 * basket, or null if the visit was never begun. A client that has asked for Info in this session
 * is told at once; otherwise the settlement is paid all the same and waits in Unseen until Enter.
 */
using System.Runtime.CompilerServices;
using Realm.Features.Chapters;
using Realm.Features.Stores;

namespace Realm.Features.Visits;

/// <summary>How a visit opens and is settled, and what the campaign adds to it.</summary>
static class VisitRules
{
    /// <summary>
    /// The share is counted in ten-thousandths: 1500 stands for 15 percent.
    /// </summary>
    const long Whole = 10_000;

    /// <summary>The sessions whose client holds a visit, and so can be told of its end.</summary>
    static readonly ConditionalWeakTable<object, Player> s_told = [];

    [Handles]
    internal static GS2GC_049_001_RetVisitInfo Info(GC2GS_049_001_ReqVisitInfo request, Player player)
    {
        // Read straight from the file and not through Visit, so that merely looking does not begin
        // a visit that would then be settled.
        var visit = player.Get<VisitFile>();
        // The session is the key and is held weakly, so the entry goes when the session does.
        // After a new login the client has to ask again before it counts as watching.
        if (player.Session is { } session)
            s_told.AddOrUpdate(session, player);
        // Consorts that are gone from the tables are held back from the client but stay in the
        // file, where they still take up their slot.
        var met = visit.Met.FindAll(one => player.Tables.consortRefCore.getRef(one.consortId) != null);
        return new(player.Clock.MsToMidnight, visit.Event, visit.Meetings, visit.Basket(), met, visit.FreeMeetings);
    }

    [Handles]
    internal static GS2GC_049_006_RetEnterVisit Enter(GC2GS_049_006_ReqEnterVisit request, Player player)
    {
        player.Visit();
        var unseen = player.Get<VisitorFile>().Unseen;
        unseen.ForEach(player.Push);
        unseen.Clear();
        player.Raise(new PropertiesChanged());
        return new(0);
    }

    [Handles]
    internal static GS2GC_049_007_RetEnterConsortRoom EnterRoom(GC2GS_049_007_ReqEnterConsortRoom request, Player player)
    {
        // Called for its check and its mark alone.
        player.Visit();
        return new(0);
    }

    /// <summary>Today's, in which the player now takes part; refused to who may not go out yet.</summary>
    public static VisitFile Visit(this Player player)
    {
        player.Require(EFunctionType.BAZAAR);
        var visit = player.Get<VisitFile>();
        visit.IsBegun = true;
        return visit;
    }

    /// <param name="basket">What was left of the visit before; null if there was none.</param>
    public static void Reopen(Player player, List<Common_VisitAttrValue>? basket)
    {
        // The file is empty by now, which is why the old basket comes as an argument and the one
        // pushed below holds only zeros. The settlement goes out before the opening, so the client
        // closes one visit before it begins the next.
        var isWatching = player.IsWatching();
        if (basket != null && isWatching)
            player.Push(Settle(player, basket));
        else if (basket != null)
            player.Get<VisitorFile>().Unseen.Add(Settle(player, basket));
        if (!isWatching)
            return;
        player.Push(new GS2GC_049_054_OnVisitOpened(player.Get<VisitFile>().Basket(), player.Clock.MsToMidnight));
        // The client works out the price of a meeting only when it hears their number.
        player.Push(new GS2GC_049_058_OnMetNumChged(0));
    }

    [On]
    internal static void Retell(Player player, ClockLeapt leap)
    {
        // The time to midnight that the client holds is wrong after a leap, so the whole visit is
        // sent again.
        if (player.IsWatching())
            player.Push(Info(new(), player));
    }

    /// <summary>
    /// The bonus is that of one chapter row, not the sum over the chapters won. Other properties
    /// get 0.
    /// </summary>
    [Adds]
    internal static long Bonus(Player player, EPlayerPropertyType type) =>
        type is EPlayerPropertyType.BAZAAR_MAX_ENERGY
            or EPlayerPropertyType.VISIT_ADD_BAZAAR_ENERGY_CD
            or EPlayerPropertyType.VISIT_CLOSE_ADD_SCORE_PER
            ? LastCleared(player)?.player_property.Of(type) ?? 0
            : 0;

    [Adds]
    internal static long Rest(Player player, FurtherChargeSeconds asked) =>
        asked.Kind == EPlayerLazyCD.BAZAAR_ENERGY ? player.Property(EPlayerPropertyType.VISIT_ADD_BAZAAR_ENERGY_CD) : 0;

    [On]
    internal static void SellFlowers(Player player, Stall stall)
    {
        if (stall.ShopId == player.Tables.general!.visit_coin_store_id)
            stall.DiscountChance = 0;
    }

    [On]
    internal static void Admit(Player player, ShopPurchase purchase)
    {
        // A purchase in the coin store counts as taking part, so the visit will be settled even if
        // the player did nothing else that day.
        if (purchase.ShopId == player.Tables.general!.visit_coin_store_id)
            player.Visit();
    }

    /// <summary>
    /// With Event set, the next pick throws no dice for a dialogue and pushes this one.
    /// </summary>
    [Command("lets one of the visit's dialogues follow their next pick, as 4001")]
    internal static void Chance(Player player, long dialogue) =>
        player.Get<VisitFile>().Event = player.Tables.visitEventDlgRefCore.Row(dialogue).id;

    [Gives]
    static GS2GC_049_053_OnVisitClosed Settle(Player player, List<Common_VisitAttrValue> basket)
    {
        // Summed as long, since the counts are ints. The bonus is rounded down: 205 flowers at a
        // share of 1500 give 30, and a score of 235. The score is capped at what an int holds.
        var flowers = basket.Sum(static one => (long)one.value);
        var share = player.Property(EPlayerPropertyType.VISIT_CLOSE_ADD_SCORE_PER);
        var bonus = flowers * share / Whole;
        var score = (int)Math.Min(flowers + bonus, int.MaxValue);
        player.Add(ECurrency.VISIT_SCORE, score);
        return new(score, share, bonus, basket.ConvertAll(static one => new Common_VisitAttrTran(one.attr, one.value, one.value)));
    }

    /// <summary>
    /// IsOnline is asked first because the table throws on a null session.
    /// </summary>
    static bool IsWatching(this Player player) => player.IsOnline && s_told.TryGetValue(player.Session!, out _);

    /// <summary>
    /// Takes the last match in table order, so the rows must run from early chapters to late ones.
    /// A row with chapter 0 holds for everybody; without a match the result is null and Bonus gives
    /// 0.
    /// </summary>
    static VisitChapterBonusRefObj? LastCleared(Player player) => player.Tables.visitChapterBonusRefCore.refList.FindLast(row =>
        row.chapter_id == 0 || player.Tables.chapterRefCore.getRef(row.chapter_id) is { } chapter && player.HasWon(chapter));
}
