/*
 * Builds messages and model objects with fixed values. The busy place is made by one method that
 * both the whole courtyard and the single place use, so the two samples agree.
 */
using Client.Features.Consorts;

namespace Client.Features.Courtyard;

/// <summary>A courtyard with one idle and one busy place, for views that ask no server.</summary>
public static class CourtyardSamples
{
    /// <summary>
    /// The same two consorts appear in the place, the profits and the quarrel, so these samples fit
    /// together.
    /// </summary>
    const long First = 201, Second = 202;

    public static GS2GC_002_043_RetConsortYard Yard() => new(2, [new(1, EConsortActivityStatus.NONE, 131, [], new(), 0), Running()], 0, []);

    [Sample] internal static ConsortYardPlaceInfo Place() => new(Running());
    [Sample] internal static Common_CyActivityProfit Profit() => new(221, [new(First, 224), new(Second, 438)]);
    [Sample] internal static Common_ConferConsortActivityProfit DearProfit() => new(First, 3, 180);
    [Sample] internal static Common_ConsortEventDialog Quarrel() => new(1, 1, First, Second);
    [Sample] internal static MyLoveConsortPosInfo Seat() =>
        new(1, MyLoveConsortPosState.UnlockAndConfer, ConsortSamples.Consort(), new(new(First, 3_725_000, "Shen Yunxi", 221)));

    /// <summary>
    /// Makes a new message on each call, with 2,400,000 ms, or 40 minutes, left. The model counts
    /// from the moment it takes the message in, so the place is running at first.
    /// </summary>
    static Common_ConsortYardPlace Running() =>
        new(
            2, EConsortActivityStatus.DONING, 221, [new(First, 120), new(Second, 300)],
            new(1, 204, 260, EConsortConferStatus.DOING, "Shen Yunxi"), 2_400_000);
}
