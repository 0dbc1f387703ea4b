using System.Runtime.CompilerServices;

namespace Client.UI;

/// <summary>What windows and features ask of the queue. Each waits for its turn.</summary>
partial class _AKVQueueMgr<T>
{
    public void AddNode(T? node)
    {
        if (node == null || !MayAdd(node))
        {
            node?.TellClosed();
            return;
        }
        node.TellAdded();
        Do(async () =>
        {
            if (!MayAdd(node))
            {
                node.TellClosed();
                return;
            }
            if (node.NeedRemovePreAutoRemove)
                _ = CloseTail(static last => last.NeedAutoRemove);
            if (node.IsMainViewNode)
                await Task.WhenAll(_nodes.Skip(Math.Max(0, _nodes.FindLastIndex(static one => one.IsMainViewNode))).Select(Quit).ToList());
            if (node is { isRootNode: true, IsMainViewNode: true })
                for (var i = _nodes.Count - 1; i >= 0; i--)
                {
                    var old = _nodes[i];
                    _nodes.RemoveAt(i);
                    TellClosed(old, byBackKey: false);
                }
            _nodes.Add(node);
            Log.Guard($"adding {node.GetType().Name}", node.onEnterQueue);
            Enter(node);
        }, node);
    }

    /// <summary>Puts the new node in the place of the last one, but only if that is still the one expected.</summary>
    public void quitCurAndAddNode(T? newNode, T? checkLastNode = null) => Do(async () =>
    {
        if (_lastNode is not { } last || checkLastNode != null && checkLastNode != last)
        {
            newNode?.TellClosed();
            return;
        }
        _nodes.Remove(last);
        await Close(last);
        AddNode(newNode);
    }, newNode);

    /// <summary>Closes from the end what belongs to the stage.</summary>
    public void quitStage(int stageType) => QuitUntilCanStop(node => !node.NeedAutoRemove && node.stageType != stageType);

    /// <summary>Closes from the end until a node may stay.</summary>
    public void QuitUntilCanStop(Predicate<T> canStop) => Do(async () =>
    {
        var count = _nodes.Count;
        var hadMain = await CloseTail(node => !node.isEnable || !canStop(node));
        if (_nodes.Count < count)
            await Settle(hadMain);
    });

    /// <summary>Closes main views from the end, and all that stands on them, until one may stay.</summary>
    public void QuitUntilCanStopMainViewNode(Predicate<T> canStop) => Do(async () =>
    {
        var stay = _nodes.FindLastIndex(node => node.IsMainViewNode && canStop(node));
        var first = _nodes.FindIndex(stay + 1, static node => node.IsMainViewNode);
        await Settle(first >= 0 && await CloseTail(_ => _nodes.Count > first));
    });

    /// <summary>The back key.</summary>
    public void DoUIRollBackByEsc() => GoBack(() => _lastNode, _onError);

    /// <summary>As the back key, on this node wherever it stands.</summary>
    public void DoUIRollBackByEscByCheckLastObj(T? node) => GoBack(() => node != null && _nodes.Contains(node) ? node : null);

    /// <summary>As the back key, if the last node is of exactly that class.</summary>
    public void DoUIRollBackByEscByCheckLastType(Type type) => GoBack(() => _lastNode?.GetType() == type ? _lastNode : null);

    /// <summary>As the back key, on the newest node of exactly that class.</summary>
    public void DoUIRollBackByEscByType(Type type) => GoBack(() => Newest(type));

    public void DoUIRollBackAllDisableNode() => Do(async () => await Settle(await CloseTail(static node => !node.isEnable, byBackKey: true)));

    public void forceCloseLastNode() => Remove(() => _lastNode);

    /// <summary>Closes the node wherever it stands, also while the back key is off.</summary>
    public void forceCloseNode(T? node) => Remove(() => node != null && _nodes.Contains(node) ? node : null);

    public void forceCloseNodeByType(Type type) => Remove(() => Newest(type));
    public void forceCloseLastNodeByType(Type type) => Remove(() => _lastNode?.GetType() == type ? _lastNode : null);

    T? Newest(Type type) => _nodes.FindLast(node => node.GetType() == type);

    bool MayAdd(T node) => node.canAddWhenLastNodeIsTheSameType || _lastNode?.GetType() != node.GetType();

    void GoBack(Func<T?> find, Action? ifNone = null, [CallerMemberName] string name = "") => Do(async () =>
    {
        if (!canRollBack())
            return;
        var node = find();
        if (node == null)
            ifNone?.Invoke();
        else if (!node.IsCanRollBackQuit)
            node.onCannotEscBack();
        else
            await Remove(node, byBackKey: true);
    }, name: name);

    void Remove(Func<T?> find, [CallerMemberName] string name = "") => Do(async () =>
    {
        if (find() is { } node)
            await Remove(node, byBackKey: false);
    }, name: name);

    async Task Remove(T node, bool byBackKey)
    {
        var isTopView = node == tryGetLastMainNode();
        _nodes.Remove(node);
        await Close(node, byBackKey);
        await Settle(isTopView);
    }
}
