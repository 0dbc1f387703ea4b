using System.Numerics;
using System.Runtime.CompilerServices;

namespace Client.UI;

/// <summary>Something that the player has opened and can go back from.</summary>
public abstract class _AKVQueueBaseNode(int type = 0, int stage = 0)
{
    TaskCompletionSource _closed = new();
    readonly Dictionary<string, Vector2> _places = [];

    public int nodeType => type;
    public int stageType => stage;

    /// <summary>Ends when the node has left the queue, or wasn't let in.</summary>
    public Task Closed => _closed.Task;

    /// <summary>What came in its place when it was closed: whoever waits for the player to be done waits for that too.</summary>
    public _AKVQueueBaseNode? Heir { get; protected internal set; }

    /// <summary>It goes whenever any other node is entered or quit.</summary>
    public virtual bool isAllNodeOpQuitNode => false;

    /// <summary>Together with <see cref="IsMainViewNode"/>: everything before it is closed.</summary>
    public virtual bool isRootNode => false;

    /// <summary>The nodes at the end that <see cref="NeedAutoRemove"/> go when this one comes.</summary>
    public virtual bool NeedRemovePreAutoRemove => !IsHeld;
    public virtual bool canAddWhenLastNodeIsTheSameType => true;

    /// <summary>The back key may quit it.</summary>
    public abstract bool IsCanRollBackQuit { get; }
    public abstract bool NeedAutoRemove { get; }

    /// <summary>It fills the screen: what was before is quit while it is there, and entered again after it.</summary>
    public abstract bool IsMainViewNode { get; }

    /// <summary>It changes the page behind it, and not only what stands on that.</summary>
    public virtual bool BringsPage => IsMainViewNode;

    /// <summary>False for what has lost its sense; it is dropped on the way back.</summary>
    public abstract bool isEnable { get; }

    /// <summary>
    /// Null while it has all that it needs, such as a banquet that still goes on. Once it hasn't, it closes with all that stands
    /// on it, and nobody can enter it or come back to it.
    /// </summary>
    protected virtual Lack? Lacks => null;

    internal Lack? Reason => IsSample ? null : Lacks;

    /// <summary>Developers see it whatever it lacks.</summary>
    internal bool IsSample { get; set; }

    /// <summary>It tells of something that the player holds, and is gone when they let go.</summary>
    internal bool IsHeld { get; set; }

    /// <summary>News and questions belong to no place: they stay when the view under them goes.</summary>
    public bool IsNews { get; protected internal set; }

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
        if (!_closed.Task.IsCompleted)
            return;
        _closed = new TaskCompletionSource();
        Heir = null;
    }

    internal void TellClosed() => _closed.TrySetResult();

    /// <summary>Where a list on its screen is scrolled to, for the way back.</summary>
    internal void KeepPlace(string list, Vector2 place) => _places[list] = place;

    internal Vector2? TakePlace(string list) => _places.Remove(list, out var place) ? place : null;

    /// <summary>Its answers, for developers.</summary>
    public override string ToString() =>
        Describe(isAllNodeOpQuitNode, "// 是否在进入任何Node时都需要退出的节点")
        + Describe(isRootNode, "// 是否所有UI的根节点，如是则在进入本节点的时候会清空所有节点队列")
        + Describe(NeedRemovePreAutoRemove, "// 是否需要关闭前面所有属性为自动关闭的node")
        + Describe(canAddWhenLastNodeIsTheSameType, "// 在最后一个节点是同一类型节点时是否允许添加本node")
        + Describe(IsCanRollBackQuit, "// 在进行回退处理的时候，队列系统是否能直接退出本节点")
        + Describe(NeedAutoRemove, "// 本节点在进行前进跳转的时候是否需要自动删除")
        + Describe(isEnable, "// 当前节点是否还有效");

    private protected static string Describe(bool flag, string comment, [CallerArgumentExpression(nameof(flag))] string name = "") =>
        $"{name} : {flag}".PadRight(50) + comment + "\n";
}
