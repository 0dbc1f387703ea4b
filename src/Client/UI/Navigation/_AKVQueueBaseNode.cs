namespace Client.UI;

/// <summary>Something that the player has opened and can go back from.</summary>
public abstract class _AKVQueueBaseNode(int type = 0, int stage = 0)
{
    TaskCompletionSource _closed = new();

    public int nodeType => type;
    public int stageType => stage;

    /// <summary>Ends when the node has left the queue, or wasn't let in.</summary>
    public Task Closed => _closed.Task;

    /// <summary>It goes whenever any other node is entered or quit.</summary>
    public virtual bool isAllNodeOpQuitNode => false;

    /// <summary>Together with <see cref="IsMainViewNode"/>: everything before it is closed.</summary>
    public virtual bool isRootNode => false;

    /// <summary>The nodes at the end that <see cref="NeedAutoRemove"/> go when this one comes.</summary>
    public virtual bool NeedRemovePreAutoRemove => true;
    public virtual bool canAddWhenLastNodeIsTheSameType => true;

    /// <summary>The back key may quit it.</summary>
    public abstract bool IsCanRollBackQuit { get; }
    public abstract bool NeedAutoRemove { get; }

    /// <summary>It fills the screen: what was before is quit while it is there, and entered again after it.</summary>
    public abstract bool IsMainViewNode { get; }

    /// <summary>False for what has lost its sense; it is dropped on the way back.</summary>
    public abstract bool isEnable { get; }

    public virtual void dealEnterNode()
    {
        PreEnterNode();
        EnterNode();
        AfterEnterNode();
    }

    public virtual void PreEnterNode() { }
    public abstract void EnterNode();
    public virtual void AfterEnterNode() { }

    /// <summary>Takes the node's screen away; the result ends when it is gone.</summary>
    public abstract Task doQuitNode();

    public virtual void onCannotEscBack() { }
    public virtual void onRollBackQuit() { }
    public virtual void onCloseQuit() { }
    public virtual void onEnterQueue() { }
    public virtual void onClose() { }

    /// <summary>The few nodes that there is only one of are added again after they were closed.</summary>
    internal void TellAdded()
    {
        if (_closed.Task.IsCompleted)
            _closed = new TaskCompletionSource();
    }

    internal void TellClosed() => _closed.TrySetResult();

    /// <summary>Its answers, for developers.</summary>
    public override string ToString() => string.Join(", ", GetType().GetProperties()
        .Where(one => one.PropertyType == typeof(bool) && one.GetValue(this) is true).Select(static one => one.Name).Prepend(GetType().Name));
}
