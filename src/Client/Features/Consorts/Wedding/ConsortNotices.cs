namespace Client.Features.Consorts;

/// <summary>Holds a wedding in its turn. Each gift after the one that won their heart has announced it again.</summary>
public sealed class NoticeDealer_NewConsortMarry(long consortId)
    : NodeNotice(() => PlayerConsortComponent.instance.getConsortInfo(consortId) == null ? new GQueueConsortMarry(consortId) : null);

/// <summary>Presents a new consort in their turn.</summary>
public sealed class NoticeDealer_NewConsortUnlock(long consortId, Action? dShowDelegate) : _AZRUINoticeDealer
{
    /// <summary>A wedding that a script has begun is no notice, and would be cut short.</summary>
    public override bool canCurShow => !ZRGUIQueueMgr.instance.Nodes.OfType<GQueueConsortMarry>().Any();

    public override void showNotice()
    {
        dShowDelegate?.Invoke();
        if (PlayerConsortComponent.instance.getConsortInfo(consortId) is { } consort)
            ZRGUIQueueMgr.instance.AddNode(new GQueueAddNodeConsortGet(consort, setDealerDone));
        else
            setDealerDone();
    }
}
