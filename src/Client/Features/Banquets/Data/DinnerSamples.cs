/*
 * Builds made-up messages and mostly wraps them in the client's types, so that views have
 * something to show. The samples share Hosts, Guests and Items, which are built anew at each read,
 * so a change to one sample does not reach the next.
 */
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

/// <summary>For views that ask no server.</summary>
public static class DinnerSamples
{
    const long OpenMs = 1_790_000_000_000;

    static readonly string[] s_guests = ["Gu Wanqing", "Xiao Haoran", "Bai Lanxin", "Tang Feiyu", "Pei Siyuan"];

    static List<Common_DinnerOwnerInfo> Hosts => [new(70001, 1, 1, "Shen Yunxi", "Plum Court", 482_000, 0, 3, 0, 24, 0, 0)];

    /// <summary>
    /// The gifts are the first keys of the join table, so the table must be loaded first. Zip stops
    /// at the shorter side: five guests at most, fewer if the table has fewer keys.
    /// </summary>
    static List<Common_DinnerJoinerInfo> Guests =>
        [.. s_guests.Zip(Refs.dinnerJoinRefCore.Keys).Select(static (one, at) => GuestAt(at, one.First, (int)one.Second))];

    [Sample] internal static DinnerInfo Banquet() =>
        new(new(1, EDinnerOpenType.PERSONAL, true, true, 1250, 312, 180, OpenMs, 7_200_000, Hosts, Guests, 70001));
    /// <summary>
    /// Needs at least one key in the join table, or there is no first guest.
    /// </summary>
    [Sample] internal static DinnerJoinerInfo Guest() => new(Guests[0]);
    [Sample] internal static DinnerSettlementInfo Settlement() =>
        new(new(1, EDinnerOpenType.PERSONAL, 1250, 312, OpenMs, 80001, Hosts, Guests, 1000, 150, 400));
    [Sample] internal static DinnerSettleLuckyInfo Luck() => new(new(1, 180, Items, Hosts, EDinnerOpenType.PERSONAL));
    [Sample] internal static DinnerJoinSettlementInfo Seat() => new(1, 100, Items);
    [Sample] internal static Common_DinnerGameData Game() => new(EDinnerGameType.DINNER_POURWINE, 0, 55, 45, true, 1, 1);
    [Sample]
    internal static Common_DinnerRankRecordInfo Top() => new("12", 70001, 1, 1, "Shen Yunxi", 3, 1, "Plum Court", 18_400, 1, "2026-09-21");

    /// <summary>
    /// Seat 2 gets the id 100001 and joins 20 minutes after OpenMs. Seat 0 gets 80001, the id that
    /// Settlement names.
    /// </summary>
    static Common_DinnerJoinerInfo GuestAt(int seat, string name, int gift) =>
        new(80001 + seat * 10_000, seat, gift, OpenMs + seat * 600_000, 0, 0, 1, 1, name, "Plum Court", 96_000, seat, 20, 0, 0);

    static List<Common_ItemInfo> Items =>
        [new((int)EItemType.BAG_ITEM, 8002, 2), new((int)EItemType.CURRENCY, (long)ECurrency.CRYSTAL, 20)];
}
