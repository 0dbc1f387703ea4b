/*
 * Builds made-up visit data from the loaded tables, falling back to an empty row where a table has
 * no match.
 */
namespace Client.Features.Visits;

static class VisitSamples
{
    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    [Sample] internal static VisitMetConsort Consort() => new(new(Tables.consortRefCore.Keys.FirstOrDefault(), 1, true, 1));
    [Sample] internal static VisitEventDlgRefObj Event() =>
        Tables.visitEventDlgRefCore.getRef(static row => row.event_type == EVisitEventType.EXCHANGE) ?? new();
    [Sample] internal static VisitOptionResultRefObj Result() => Tables.visitOptionResultRefCore.refList.FirstOrDefault() ?? new();

    /// <summary>
    /// The numbers agree: five flowers score 8 + 16 + 24 + 32 + 40 = 120, 1250 is 12.5 percent,
    /// which adds 15, and the result is 135.
    /// </summary>
    [Sample]
    internal static VisitClosedSettle Settlement() =>
        new(
            new(
                135,
                1250,
                15,
                [.. Enumerable.Range(1, 5).Select(static flower => new Common_VisitAttrTran((EVisitAttr)flower, 8 * flower, 8 * flower))]));
}
