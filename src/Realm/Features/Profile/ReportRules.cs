/*
 * Checks a report and adds it to one book for the whole realm. Players can't report themselves or
 * somebody unknown, and the reason and the length of the remark must be in range.
 */
namespace Realm.Features.Profile;

/// <summary>Keeps what players report of each other.</summary>
static class ReportRules
{
    const int Kept = 200, LongestRemark = 1000;

    internal sealed class ReportBook
    {
        public List<Report> Reports = [];
    }

    internal sealed record Report(long By, long Of, EPlayerChatReport Reason, string Remark, long TimeMs);

    [Handles]
    internal static GS2GC_025_008_RetChatReport Take(GC2GS_025_008_ReqChatReport request, Player player)
    {
        Refusal.Unless(request.targetCid != player.Cid && player.Realm.People.Find(request.targetCid) != null, Refusal.Nobody);
        Refusal.Unless(
            request.reason is > EPlayerChatReport.NONE and <= EPlayerChatReport.OTHER && !(request.remark?.Length > LongestRemark));
        var reports = player.Realm.Store.Get<ReportBook>().Reports;
        reports.Add(new(player.Cid, request.targetCid, request.reason, request.remark ?? "", player.Clock.NowMs));
        // New reports go to the end, so the oldest are dropped: 201 lose one, and up to 200 lose
        // none.
        reports.RemoveRange(0, Math.Max(0, reports.Count - Kept));
        return new(0);
    }
}
