/*
 * Wraps what happens on a visit as notices for the UI queue. Each type hands NodeNotice a factory
 * rather than a finished node, so conditions such as a score above zero are judged when the
 * factory runs, and null stands for nothing to show.
 */
namespace Client.Features.Visits;

/// <summary>Tells what a visit has brought, if it has brought anything.</summary>
public sealed class NoticeDealer_VisitClosedReward(VisitClosedSettle? settleInfo)
    : NodeNotice(() => settleInfo is { resultScore: > 0 } ? new GQueueAddNodeVisitCloseReward(settleInfo) : null);

public sealed class NoticeDealer_VisitOpenReward() : NodeNotice(static () => new GQueueAddNodeVisitOpenReward());

public sealed class NoticeDealer_VisitEventAndEventResult : NodeNotice
{
    /// <param name="take">Null if it has been shown or answered by then.</param>
    public NoticeDealer_VisitEventAndEventResult(Func<VisitEventDlgRefObj?> take)
        : base(() => take() is { } row ? new GQueueAddNodeVisitNewEventDlg(row) : null) { }

    public NoticeDealer_VisitEventAndEventResult(VisitOptionResultRefObj? resultRef, List<Common_ItemInfo> changes)
        : base(() => new GQueueAddNodeVisitEventResult(resultRef, changes)) { }
}

public sealed class NoticeDealer_VisitMeetConsortAnim(VisitMetConsort consort, bool isFirstMeet, Action? onQuit)
    : NodeNotice(() => new GQueueAddNodeVisitMeetConsortAnim(consort, isFirstMeet))
{
    /// <summary>
    /// Lets the caller go on once this notice is done; a null onQuit means that nothing follows.
    /// </summary>
    protected internal override void _onDealerDone() => onQuit?.Invoke();
}
