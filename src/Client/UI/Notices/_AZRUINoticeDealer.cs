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

    /// <summary>False once the player has gone on to another view from it: what comes there doesn't wait for the way back.</summary>
    public virtual bool IsSeen => true;

    /// <summary>What it has opened still stands somewhere.</summary>
    public virtual bool IsOpen => true;

    /// <summary>
    /// What it tells of. While it waits, no second one of the same is taken. An <see cref="Arrival"/> outlasts the game's end.
    /// </summary>
    public object? Subject { get; set; }

    /// <summary>Opens it. The result ends when it is gone, or at once if there is nothing to show.</summary>
    public abstract Task showNotice();

    protected internal virtual void _onDealerDone() { }
}

/// <summary>The usual one: a node that opens a window, and is done when that has been closed, whatever has closed it.</summary>
/// <param name="make">Called when its turn has come; null if there is nothing left to show.</param>
/// <param name="isCovered">One with priority may open over it.</param>
public class NodeNotice(Func<_AZRUIQueueBaseNode?> make, bool isPriority = false, bool isCovered = true) : _AZRUINoticeDealer
{
    _AKVQueueBaseNode? _node;

    /// <summary>It is no news of the moment, and doesn't break into a guide.</summary>
    public bool WaitsForGuide { get; set; }

    /// <summary>Who has only gone on from that view hears of it when they are back.</summary>
    public _AZRUIQueueBaseNode? View { get; init; }

    /// <summary>Nor does it open over a dialog there, in which the player may be choosing something.</summary>
    public bool WaitsForDialogs { get; init; }

    /// <summary>It tells of the view that it opens over, and leaves with that.</summary>
    public bool IsLocal { get; init; }

    public override bool canCurShow => !(WaitsForGuide && Moments.instance.Has(ERank.GUIDE)) && !ZRGUIQueueMgr.instance.IsCovered(View)
        && !(WaitsForDialogs && ZRGUIQueueMgr.instance.Nodes.SkipWhile(one => one != View).Skip(1).Any());
    public override bool isPriorityDealer => isPriority;
    public override bool canPlayPriority => isCovered;
    public override bool IsOpen => ZRGUIQueueMgr.instance.Nodes.Any(one => one == _node);
    public override bool IsSeen => !ZRGUIQueueMgr.instance.IsCovered(_node);

    public override async Task showNotice()
    {
        var first = make();
        _node = first;
        first?.IsNews = !IsLocal;
        first?.Open();
        for (; _node != null; _node = _node.Heir)
        {
            _node.IsNews = !IsLocal;
            await _node.Closed;
        }
    }
}
