/*
 * Builds made-up marriage data in the shapes the server uses. Family gives a whole adult list
 * answer, and the methods marked Sample give single pieces of it or messages about it. Told and
 * Couple make the entries, and the same ids recur (11 to 13 for own children, 91 and 92 for those
 * of others), so the pieces fit together.
 */
using Client.Features.Chat;

namespace Client.Features.Marriage;

/// <summary>A family with children of every status, for views that ask no server.</summary>
public static class AdultSamples
{
    const long Hour = 3_600_000, Wedded = 1_760_000_000_000;

    /// <summary>
    /// Each id given to Couple must also be among the children told here, because OnAdultMarried
    /// skips a marriage whose child it can't find.
    /// </summary>
    public static GS2GC_002_013_RetAllianceList Family() =>
        new(
            0,
            [new(AdultTargetInfo.AnyChild, 91, 4820, 25, 23, "Shen Yunxi", "Ruolan", Hour, 10001)],
            [
                Told(11, "Anping", EAdultAllianceStatus.SINGLE),
                Told(12, "Bowen", EAdultAllianceStatus.LOVE),
                Told(13, "Heng", EAdultAllianceStatus.MARRIED),
            ],
            [Couple(12), Couple(13)],
            0,
            0,
            Hour);

    [Sample] internal static AdultTargetInfo Partner() => new(Couple(13));
    [Sample] internal static List<Common_AdultAllianceInfo> Weddings() => [Couple(13)];
    [Sample] internal static List<Common_AllianceFailInfo> Failures() =>
        [
            new(11, EAdultAllianceFailEnum.EXPIRE, "", EAdultMarriageCostEnum.JEWEL),
            new(12, EAdultAllianceFailEnum.REFUSED, "Qiao", EAdultMarriageCostEnum.RING),
        ];
    [Sample] internal static List<Common_VisitRewardInfo> Visits() => [new(13, 92, 25)];
    [Sample] internal static Common_AttrsChgByAdultMarried Spouse() => new(92, "Qiao", 25, 4610);

    [Sample]
    internal static MarriageAdultChatContent Announcement() =>
        new(
            new(
                new((Common_ChatUserInfo?)null),
                EChatChannelType.SERVER,
                "",
                ChatBytes.Of(new Common_MsgShareAdult(91, "Ruolan", 4820, 25, 23, 201, 80, EAdultProposeMsgEnum.SERVER_PROPOSE, 0, 0, 1))));

    [Sample]
    internal static AdultInfo Adult()
    {
        var adult = new AdultInfo();
        adult.UpdateBaseInfo(Family().adultList[0]);
        return adult;
    }

    /// <summary>
    /// The total of 4400 is the sum of the list at the end, 0 + 4 × 1100; change both together.
    /// </summary>
    static Common_AdultInfo Told(long id, string name, EAdultAllianceStatus status) =>
        new(
            id, name, 13, 15, id, 4400, 0, Hour, EAdultProposeStatusEnum.NO_PROPOSE, 0,
            EAdultLoveWayEnum.ARRANGELOVE, status, 201, false, Wedded, new(), [0, 1100, 1100, 1100, 1100]);

    /// <summary>
    /// Partner 92 with 4610 appears again in Spouse, so the two have to agree.
    /// </summary>
    static Common_AdultAllianceInfo Couple(long id) =>
        new(id, 92, "Gu Meilin", "Qiao", 23, 25, 4610, Wedded, [], 20001, 1, 1, 86_000, 2, 0, "");
}
