/*
 * Keeps month cards as a belonging whose gain lengthens a term and gives crystals and VIP
 * experience at once, while Take pays the daily crystals. A term is counted in days of the realm
 * and stays in the file after it has run out. Whatever changes a card ends by sending it through
 * Told, which turns those days into the times that the client counts down.
 */
namespace Realm.Features.Welfare;

/// <summary>Cards that pay once a day while they run.</summary>
[Belonging(EItemType.MONTH_CARD)]
sealed class MonthCardRules : Belonging
{
    internal sealed class MonthCardFile
    {
        public SortedDictionary<EMonthCardType, Term> Cards = [];
    }

    /// <summary>In days of the realm; the end is the first on which the card no longer pays.</summary>
    internal sealed class Term
    {
        public long EndDay, LastTakeDay;
    }

    public override bool CanPay => false;

    /// <summary>
    /// 1 while the card runs, however many were bought. A card never held gives null, which is not
    /// greater than today, and so 0.
    /// </summary>
    public override long Count(Player player, long id) =>
        Cards(player).GetValueOrDefault((EMonthCardType)id)?.EndDay > player.Clock.Day ? 1 : 0;

    /// <summary>One that runs is extended.</summary>
    public override void Change(Player player, long id, long count)
    {
        var row = player.Tables.monthCardRefCore.Row(id);
        var term = Cards(player).GetValueOrDefault(row.card_type) ?? new();
        Cards(player)[row.card_type] = term;
        // Days are added to the end of a running card, or to today if it has run out. On day 100 a
        // card of 30 days turns an end of 110 into 140, and an end of 90 into 130. LastTakeDay is
        // kept, so extending a card does not allow a second reward that day.
        term.EndDay = Math.Max(term.EndDay, player.Clock.Day) + row.day_cout * count;
        player.Add(ECurrency.CRYSTAL, row.give_crystal_init * count);
        player.Add(ECurrency.VIP_EXP, row.vip_exp * count);
        player.Push(new GS2GC_027_050_OnGainNewMonthCard(Told(player, row)));
    }

    [Handles]
    internal static GS2GC_027_001_RetMonthCardList List(GC2GS_027_001_ReqMonthCardList request, Player player) => new(AllTold(player));

    [Handles]
    internal static GS2GC_027_002_RetTakeMonthCardReward Take(GC2GS_027_002_ReqTakeMonthCardReward request, Player player)
    {
        var row = player.Tables.monthCardRefCore.Row((long)request.cardType);
        var today = player.Clock.Day;
        // A card that has run out is refused like one never owned. The end day itself no longer
        // pays.
        Refusal.Unless(Cards(player).TryGetValue(row.card_type, out var term) && term.EndDay > today, Refusal.NotOwned);
        Refusal.Unless(term.LastTakeDay < today, WelfareRules.Taken);
        // Marked before the message is built, since Told works out the next reward's time from it.
        term.LastTakeDay = today;
        player.Show(EGameEvent.TAKE_MONTHCARD_REWARD, player.Add(ECurrency.CRYSTAL, row.give_crystal_daily));
        player.Push(new GS2GC_027_051_OnMonthCardChged(Told(player, row)));
        return new(0, row.card_type);
    }

    /// <summary>
    /// A leap of the clock makes the countdowns the client holds wrong, so every card in its list
    /// is sent again.
    /// </summary>
    [On] internal static void Leap(Player player, ClockLeapt leap) =>
        AllTold(player).ForEach(card => player.Push(new GS2GC_027_051_OnMonthCardChged(card)));

    static SortedDictionary<EMonthCardType, Term> Cards(Player player) => player.Get<MonthCardFile>().Cards;

    /// <summary>
    /// Goes by the entry and not by the term, so cards that have run out are listed too.
    /// </summary>
    static List<Common_MonthCardInfo> AllTold(Player player) =>
        [.. from row in player.Tables.monthCardRefCore.refList where Cards(player).ContainsKey(row.card_type) select Told(player, row)];

    /// <summary>
    /// The card must have an entry, or the indexer throws: Change stores it first, Take checks for
    /// it and AllTold filters by it.
    /// </summary>
    static Common_MonthCardInfo Told(Player player, MonthCardRefObj row)
    {
        var term = Cards(player)[row.card_type];
        var clock = player.Clock;
        var last = DateTime.UnixEpoch.AddDays(term.EndDay - 1);
        // After a reward on day 100 the next is due when day 101 starts. The last paying day, one
        // before EndDay, is written as a single number with two digits each for month and day, so
        // month 4 and day 9 end in 0409.
        return new(row.card_type, clock.MsToDay(term.LastTakeDay + 1), row.give_crystal_init, row.give_crystal_daily,
            last.Year * 10000 + last.Month * 100 + last.Day, clock.MsToDay(term.EndDay));
    }
}
