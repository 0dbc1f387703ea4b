using System.Reflection;
using System.Text;

namespace Client.UI;

/// <summary>
/// What the player has opened, the oldest first. Windows never open or close one another: they add a node here or let one
/// go, and the queue quits and enters what that concerns. Operations run one after another; what is asked for meanwhile
/// follows in later frames.
/// </summary>
public abstract partial class _AKVQueueMgr<T> where T : _AKVQueueBaseNode
{
    /// <summary>
    /// How long a node may take to quit, in seconds. Then the queue goes on without it; what was asked for meanwhile is
    /// dropped, since nobody expects it any longer.
    /// </summary>
    const double MostTime = 10;

    readonly List<T> _nodes = [];
    readonly Queue<(Func<Task> Work, T? Added)> _later = [];
    bool _isBusy, _isClearing, _isDismissing, _hasChanged;
    ulong _closedBy;

    /// <summary>Whose page is seen, also behind what has been opened since.</summary>
    T? _page;

    protected _AKVQueueMgr() => Clock.EveryFrame(CloseLacking);

    private protected Scope Clock { get; } = new();

    /// <summary>Grows by one whenever the queue has come to rest after a change.</summary>
    public long nodeChgSerialize { get; private set; } = 1;

    public T? _lastNode => _nodes.Count > 0 ? _nodes[^1] : null;
    public IReadOnlyList<T> Nodes => _nodes;

    /// <summary>Nothing is on its way in or out.</summary>
    public bool IsAtRest => !_isBusy;

    /// <summary>Entered when nothing else is left.</summary>
    protected abstract T _getDefaultRootNode();

    /// <summary>The player went back where nothing is left.</summary>
    protected abstract void _onError();

    /// <summary>Something was quit, but the main view stays the same.</summary>
    protected abstract void _onNotMainNodeChg();

    protected abstract void _onNodeChg();

    /// <summary>The main view that another is about to cover; it will be entered again.</summary>
    internal T? Covered { get; private set; }

    public T? tryGetLastMainNode() => _nodes.FindLast(static node => node.IsMainViewNode);

    /// <summary>A main view hides it, and it will be entered again after that.</summary>
    public bool IsCovered(_AKVQueueBaseNode? node) =>
        _nodes.FindIndex(one => one == node) is >= 0 and var place && _nodes.FindLastIndex(static one => one.IsMainViewNode) > place;

    public bool canRollBack() => _closedBy == 0;
    public bool IsRollBackClosedBesides(int system) => (_closedBy & ~Bit(system)) != 0;

    /// <summary>Switches the back key off until the same system opens it again; there may be 64 of them.</summary>
    public void CloseRollBack(int system = 0)
    {
        system = Known(system);
        _closedBy |= Bit(system);
        Debug.Trace($"[Qeueu] × CloseRollBack({system}): canRollBack:{canRollBack()}");
    }

    public void OpenRollBack(int system = 0)
    {
        system = Known(system);
        _closedBy &= ~Bit(system);
        Debug.Trace($"[Qeueu] √ OpenRollBack({system}): canRollBack:{canRollBack()}");
    }

    /// <summary>Closes everything and enters nothing in its place, as for a new login.</summary>
    public void Clear()
    {
        DropWaiting();
        // The screens can't wait for their turn: what they have borrowed is taken down right after this. Nor may they come again,
        // or send others in their place.
        _isClearing = _isBusy;
        _isDismissing = true;
        if (_isBusy)
            foreach (var node in Enumerable.Reverse(_nodes).ToList())
                _ = Quit(node);
        Do(() => CloseTail(static _ => true));
        _isDismissing = false;
    }

    /// <summary>All nodes and their answers, for developers.</summary>
    public override string ToString()
    {
        const string line = "----------------------------";
        var text = new StringBuilder(string.Join(" ----> ", _nodes.Select(static node => $"【{node.GetType().Name}】")))
            .Append('\n')
            .Append(line);
        foreach (var node in _nodes)
        {
            text.Append($"【NodeName】:{node.GetType().Name}\n【基类的属性】：\n{node}【新增的属性】：\n");
            foreach (var flag in node.GetType().GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly))
                if (flag.PropertyType == typeof(bool) && flag.GetMethod is { } read && read.GetBaseDefinition() == read)
                    text.Append($"{flag.Name} : {flag.GetValue(node)}\n");
            text.Append(line);
        }
        return text.ToString();
    }

    static int Known(int system)
    {
        if (system is < 0 or > 64)
            Log.Error($"Queue Roll Back SysIndex is {(system < 0 ? "Smaller than 0" : "Bigger than 64")}");
        return Math.Clamp(system, 0, 64);
    }

    static ulong Bit(int system) => 1ul << system % 64;

    /// <param name="added">The node that the operation brings, if any.</param>
    void Do(Func<Task> operation, T? added = null)
    {
        if (_isBusy)
            _later.Enqueue((operation, added));
        else
            _ = Run(operation);
    }

    void DropWaiting()
    {
        while (_later.TryDequeue(out var one))
            one.Added?.TellClosed();
    }

    async Task Run(Func<Task> operation)
    {
        _isBusy = true;
        for (var next = operation; next != null; next = _later.TryDequeue(out var one) ? one.Work : null)
        {
            if (next != operation)
                await Clock.NextFrame();
            TraceState("DEALING");
            _isClearing = false;
            try
            {
                _ = CloseTail(static node => node.isAllNodeOpQuitNode);
                await next();
            }
            catch (Exception fault)
            {
                Log.Error("navigation", fault);
            }
            TraceState("IDLE");
        }
        _isBusy = false;
        TellReason();
        if (!_hasChanged)
            return;
        _hasChanged = false;
        nodeChgSerialize++;
        Log.Guard("node change", _onNodeChg);
    }

    static void TraceState(string state) => Debug.Trace($"[Queue]setMgrState: 设置管理器状态.   {state}");

    void Enter(T node)
    {
        _hasChanged = true;
        if (_isClearing)
            return;
        if (node.BringsPage)
            _page = node;
        Log.Guard($"entering {node.GetType().Name}", node.dealEnterNode);
    }

    /// <summary>Takes the node's screen away; it may stay in the list, to be entered again.</summary>
    async Task Quit(T node)
    {
        _hasChanged = true;
        using var clock = new Scope();
        // By frames, since none passes while the machine sleeps.
        var left = MostTime;
        clock.EveryFrame(() =>
        {
            left -= Time.UnscaledDelta;
            if (left <= 0)
                clock.End();
        });
        try
        {
            await clock.Of(node.doQuitNode());
        }
        catch (OperationCanceledException)
        {
            Log.Error($"{node.GetType().Name} has not quit within {MostTime} s; {_later.Count} requests are dropped");
            DropWaiting();
        }
        catch (Exception fault)
        {
            Log.Error($"doQuitNode {node.GetType().Name}", fault);
        }
    }

    /// <summary>Quits a node that has left the list, and tells it so.</summary>
    async Task Close(T node, bool byBackKey = false)
    {
        await Quit(node);
        TellClosed(node, byBackKey);
    }

    static void TellClosed(T node, bool byBackKey)
    {
        Log.Guard($"closing {node.GetType().Name}", () =>
        {
            if (byBackKey)
                node.onRollBackQuit();
            else
                node.onCloseQuit();
            node.onClose();
        });
        node.TellClosed();
    }

    /// <summary>Closes the nodes at the end as long as they are of that kind.</summary>
    /// <returns>Whether there was a main view among them, once all have gone.</returns>
    async Task<bool> CloseTail(Func<T, bool> goes, bool byBackKey = false)
    {
        var quits = new List<Task>();
        var hadMain = false;
        while (_nodes.Count > 0 && goes(_nodes[^1]))
        {
            var node = _nodes[^1];
            _nodes.RemoveAt(_nodes.Count - 1);
            hadMain |= node.IsMainViewNode;
            quits.Add(Close(node, byBackKey));
        }
        await Task.WhenAll(quits);
        return hadMain;
    }

    /// <summary>Closes the node, and with it all that stands on it up to the next view.</summary>
    async Task CloseGroup(T node, bool hasAll, bool byBackKey = false)
    {
        var first = _nodes.IndexOf(node);
        var end = hasAll ? _nodes.FindIndex(first + 1, static one => one.IsMainViewNode) : first + 1;
        var group = _nodes.GetRange(first, (end < 0 ? _nodes.Count : end) - first).FindAll(one => one == node || !one.IsNews);
        _nodes.RemoveAll(group.Contains);
        await Task.WhenAll(Enumerable.Reverse(group).Select(one => Close(one, byBackKey && one == node)).ToList());
    }

    /// <summary>The main view above has gone: what it had covered is entered again.</summary>
    async Task EnterLast()
    {
        while (FindLacking() is { } lacking)
            await CloseLacking(lacking);
        await CloseTail(node => !node.isEnable || tryGetLastMainNode() is { isEnable: false });
        if (_nodes.Count == 0)
        {
            if (!_isClearing)
                AddNode(_getDefaultRootNode());
            return;
        }
        var view = Math.Max(0, _nodes.FindLastIndex(static node => node.IsMainViewNode));
        // A dialog may count as a view, and stands on a page that another has taken the place of.
        if (_nodes.FindLast(static node => node.BringsPage) is { } page && page != _page && page != _nodes[view])
            Enter(page);
        foreach (var node in _nodes.Skip(view).ToList())
            if (node.isEnable)
                Enter(node);
            else
                await CloseGroup(node, hasAll: false);
    }

    async Task Settle(bool hadMain)
    {
        if (hadMain)
            await EnterLast();
        else
            Log.Guard("node change", _onNotMainNodeChg);
    }
}
