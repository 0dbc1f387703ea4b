namespace Client.Features.Consorts;

/// <summary>Holds a wedding in its turn.</summary>
public sealed class NoticeDealer_NewConsortMarry(long consortId, Action? quitDelegate = null) : _AZRUINoticeDealer
{
    public override void showNotice()
    {
        // Each gift after the one that won their heart has announced it again.
        if (PlayerConsortComponent.instance.getConsortInfo(consortId) != null)
            setDealerDone();
        else
            ZRGUIQueueMgr.instance.AddNode(new GQueueConsortMarry(consortId, setDealerDone));
    }

    protected internal override void _onDealerDone() => quitDelegate?.Invoke();
}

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
