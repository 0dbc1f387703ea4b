namespace Client.UI;

/// <summary>Something that opens by itself when the player has time for it, such as a reward. See <see cref="ZRUINoticeMgr"/>.</summary>
public abstract class _AZRUINoticeDealer
{
    /// <summary>It goes before those that aren't.</summary>
    public virtual bool isPriorityDealer => false;

    /// <summary>One with priority may open over it.</summary>
    public virtual bool canPlayPriority => true;

    /// <summary>False lets others go first; it keeps its place.</summary>
    public virtual bool canCurShow => true;

    /// <summary>Opens it. Once it has been seen, or has nothing to show, <see cref="setDealerDone"/> must follow.</summary>
    public abstract void showNotice();

    public void setDealerDone() => ZRUINoticeMgr.instance.End(this);

    protected internal virtual void _onDealerDone() { }
}

/// <summary>The usual one: a node that opens a window, and is done when that has been closed.</summary>
/// <param name="make">Called when its turn has come; null if there is nothing left to show.</param>
/// <param name="isCovered">One with priority may open over it.</param>
public class NodeNotice(Func<_AZRUIQueueBaseNode?> make, bool isPriority = false, bool isCovered = true) : _AZRUINoticeDealer
{
    /// <summary>It is no news of the moment, and doesn't break into a guide.</summary>
    public bool WaitsForGuide { get; init; }

    public override bool canCurShow => !(WaitsForGuide && QXGame.instance.isInTutorial);
    public override bool isPriorityDealer => isPriority;
    public override bool canPlayPriority => isCovered;

    public override async void showNotice()
    {
        try
        {
            if (make() is { } node)
            {
                ZRGUIQueueMgr.instance.AddNode(node);
                await node.Closed;
            }
        }
        catch (Exception fault)
        {
            Log.Error("notice", fault);
        }
        setDealerDone();
    }
}
