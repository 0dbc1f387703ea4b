namespace Client.Player;

/// <summary>
/// A badge: something behind a button, tab or entry wants to be seen. It counts for all its parents too, so that one deep
/// inside lights the whole way to it.
/// </summary>
public abstract class _ARedTipNode
{
    /// <param name="saveKey">Under which the account keeps its state.</param>
    protected _ARedTipNode(string saveKey)
    {
        this.saveKey = saveKey;
        var counts = NewRedTipMgr.instance.Counts;
        selfCount = counts.Get(saveKey);
        chgTime = counts.Get(saveKey, 1);
    }

    public string saveKey { get; }
    public long selfCount { get; private set; }

    /// <summary>What its children count.</summary>
    public long childCount { get; private set; }

    /// <summary>When the own count last rose, in milliseconds of the server's clock.</summary>
    public long chgTime { get; private set; }
    public long childChgTime { get; private set; }

    internal List<_ARedTipNode> Parents { get; } = [];
    internal List<_ARedTipNode> Children { get; } = [];

    public virtual long getCount() => selfCount + childCount;
    public virtual bool needShow() => getCount() > 0;

    /// <returns>Whether it was another one.</returns>
    public bool setCount(long count)
    {
        if (count == selfCount)
            return false;
        if (count > selfCount)
            chgTime = NewRedTipMgr.instance.Now();
        selfCount = count;
        NewRedTipMgr.instance.Counts.Set(saveKey, selfCount, chgTime);
        TellChanged();
        return true;
    }

    private protected void TellChanged()
    {
        NewRedTipMgr.instance.addNeedRecalNodeList(this);
        WinMsg.SendMsg(WinMsgType.ON_RED_TIP_CHANGE);
    }

    internal bool _refreshChildCount()
    {
        var last = (childCount, childChgTime);
        childCount = Children.Sum(static one => one.getCount());
        foreach (var child in Children)
            childChgTime = Math.Max(childChgTime, Math.Max(child.chgTime, child.childChgTime));
        return last != (childCount, childChgTime);
    }
}

/// <summary>Shows as long as there is something to count.</summary>
public sealed class CommonForceRedTipNode(string saveKey) : _ARedTipNode(saveKey);

/// <summary>Shows only until the player has looked, and again when something has come after that.</summary>
public sealed class NotForceRedTipNode : _ARedTipNode
{
    long _readTime;

    public NotForceRedTipNode(string saveKey) : base(saveKey) => _readTime = NewRedTipMgr.instance.RedTipTagSaver.Get(saveKey);

    public override bool needShow() => selfCount != 0 && _readTime < chgTime || childCount != 0 && _readTime < childChgTime;
    public override long getCount() => needShow() ? Math.Max(1, selfCount + childCount) : 0;

    /// <summary>The player has looked.</summary>
    public void setRead()
    {
        if (!needShow())
            return;
        _readTime = NewRedTipMgr.instance.Now();
        NewRedTipMgr.instance.RedTipTagSaver.Set(saveKey, _readTime);
        if (!setCount(0))
            TellChanged();
    }

    public void setUnread() => setCount(Math.Max(1, selfCount));

    /// <summary>Lights it once for each new value, such as the time of the latest event.</summary>
    public void setUnreadTimeTag(long timeTag)
    {
        var tags = NewRedTipMgr.instance.CommonRedTipTimeTagSaver;
        if (tags.Has(saveKey) && tags.Get(saveKey) == timeTag)
            return;
        setUnread();
        tags.Set(saveKey, timeTag);
    }
}
