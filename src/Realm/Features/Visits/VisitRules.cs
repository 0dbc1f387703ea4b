namespace Realm.Features.Visits;

static class VisitRules
{
    static readonly Period s_round = new(Period.Day, Period.Day - 1);

    [Handles]
    internal static GS2GC_049_001_RetVisitInfo Info(GC2GS_049_001_ReqVisitInfo request, Player player) =>
        new() { time2Close = s_round.MsToEnd(player.Clock) };
}
