namespace Client.Features.Consorts;

/// <summary>Holds a wedding in its turn. Each gift after the one that won their heart has announced it again.</summary>
public sealed class NoticeDealer_NewConsortMarry(long consortId)
    : NodeNotice(() => PlayerConsortComponent.instance.getConsortInfo(consortId) == null ? new GQueueConsortMarry(consortId) : null);

/// <summary>Presents a new consort in their turn.</summary>
public sealed class NoticeDealer_NewConsortUnlock(long consortId, Action? dShowDelegate) : NodeNotice(() =>
{
    dShowDelegate?.Invoke();
    return PlayerConsortComponent.instance.getConsortInfo(consortId) is { } consort ? new GQueueAddNodeConsortGet(consort) : null;
});
