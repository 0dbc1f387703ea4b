namespace Client.UI;

/// <summary>What windows and features ask of the queue. Each waits for its turn.</summary>
partial class _AKVQueueMgr<T>
{
    public void AddNode(T? node)
    {
        Debug.Trace($"[Queue]AddNode: 进入某个节点.   {node}");
        if (node == null)
            return;
        if (!MayAdd(node))
        {
            Refuse(node);
            return;
        }
        node.TellAdded();
        Do(async () =>
        {
            if (!MayAdd(node))
            {
                Refuse(node);
                return;
            }
            // News doesn't end other news that is being read.
            if (node.NeedRemovePreAutoRemove)
                _ = CloseTail(last => last.NeedAutoRemove && !(node.IsNews && last.IsNews));
            if (node.IsMainViewNode)
                await Cover();
            if (node is { isRootNode: true, IsMainViewNode: true })
                for (var i = _nodes.Count - 1; i >= 0; i--)
                {
                    var old = _nodes[i];
                    _nodes.RemoveAt(i);
                    TellClosed(old, byBackKey: false);
                }
            // It may have been closed since it was asked for.
            node.TellAdded();
            _nodes.Add(node);
            Log.Guard($"adding {node.GetType().Name}", node.onEnterQueue);
            Enter(node);
        }, node);
    }

    /// <summary>Puts the new node in the place of the last one, but only if that is still the one expected.</summary>
    public void quitCurAndAddNode(T? newNode, T? checkLastNode = null)
    {
        Debug.Trace($"[Queue]quitCurAndAddNode: 关闭当前节点，然后进入一个新节点的处理.   {newNode}, {checkLastNode}");
        Do(async () =>
        {
            if (_lastNode is not { } last || checkLastNode != null && checkLastNode != last)
            {
                newNode?.TellClosed();
                return;
            }
            _nodes.Remove(last);
            // Another view is a way on, and no answer to the last one.
            last.Heir = newNode is { IsMainViewNode: false } ? newNode : null;
            await Close(last);
            AddNode(newNode);
        }, newNode);
    }

    /// <summary>Closes from the end what belongs to the stage.</summary>
    public void quitStage(int stageType)
    {
        Debug.Trace($"[Queue]quitStage: 从队列尾部退出对应stageType的所有节点.  _stageType: {stageType}");
        QuitTail(node => !node.NeedAutoRemove && node.stageType != stageType);
    }

    /// <summary>Closes from the end until a node may stay.</summary>
    public void QuitUntilCanStop(Predicate<T> canStop)
    {
        Debug.Trace($"[Queue]QuitUntilCanStop: 退出到允许停留的任意节点. ");
        QuitTail(canStop);
    }

    /// <summary>Closes main views from the end, and all that stands on them, until one may stay.</summary>
    public void QuitUntilCanStopMainViewNode(Predicate<T> canStop)
    {
        Debug.Trace($"[Queue]QuitUntilCanStopMainViewNode: 退出到允许停留的主节点. ");
        Do(async () =>
        {
            var stay = _nodes.FindLastIndex(node => node.IsMainViewNode && canStop(node));
            var first = _nodes.FindIndex(stay + 1, static node => node.IsMainViewNode);
            await Settle(first >= 0 && await CloseTail(_ => _nodes.Count > first));
        });
    }

    /// <summary>The back key.</summary>
    public void DoUIRollBackByEsc()
    {
        Debug.Trace($"[Queue]DoUIRollBackByEsc: 单步回退操作的处理. {canRollBack()}");
        GoBack(() => _lastNode, _onError);
    }

    /// <summary>Does what the back key does, to this node wherever it stands.</summary>
    public void DoUIRollBackByEscByCheckLastObj(T? node)
    {
        Debug.Trace($"[Queue]DoUIRollBackByEscByCheckLastObj: 检查最后一个节点是否对应对象，是则使用常规esc退出操作.  {node}, {canRollBack()}");
        GoBack(() => Queued(node));
    }

    /// <summary>Does what the back key does, if the last node is of exactly that class.</summary>
    public void DoUIRollBackByEscByCheckLastType(Type type)
    {
        Debug.Trace($"[Queue]DoUIRollBackByEscByCheckLastType: 检查最后一个节点是否对应类型，是则使用常规esc退出操作.  {type.Name}, {canRollBack()}");
        GoBack(() => LastOf(type));
    }

    /// <summary>Does what the back key does, to the newest node of exactly that class.</summary>
    public void DoUIRollBackByEscByType(Type type)
    {
        Debug.Trace($"[Queue]DoUIRollBackByEscByType: 查询到最后一个对应类型的节点，退出该节点.  {type.Name}, {canRollBack()}");
        GoBack(() => Newest(type));
    }

    public void DoUIRollBackAllDisableNode()
    {
        Debug.Trace($"[Queue]DoUIRollBackAllDisableNode: 删除所有无效节点后的回退操作的处理. ");
        Do(async () => await Settle(await CloseTail(static node => !node.isEnable, byBackKey: true)));
    }

    public void forceCloseLastNode()
    {
        Debug.Trace($"[Queue]forceCloseLastNode: 关闭最后一个节点,忽略回退开关的判断. ");
        Remove(() => _lastNode);
    }

    /// <summary>Closes the node wherever it stands, also while the back key is off.</summary>
    public void forceCloseNode(T? node)
    {
        Debug.Trace($"[Queue]forceCloseLastNode: 关闭最后一个节点,忽略回退开关的判断. {node?.GetType()}");
        Remove(() => Queued(node));
    }

    public void forceCloseNodeByType(Type type)
    {
        Debug.Trace($"[Queue]forceCloseNodeByType: 强退某个类型的Node, 忽略回退开关的判断. {type.Name}");
        Remove(() => Newest(type));
    }

    /// <summary>Closes the newest node of that class, and all that stands on it. News stays: it belongs to no place.</summary>
    public void forceCloseWithAll(Type type) => Do(async () =>
    {
        if (Newest(type) is not { } node)
            return;
        var isTopView = node == tryGetLastMainNode();
        await CloseGroup(node, hasAll: true);
        await Settle(isTopView);
    });

    public void forceCloseLastNodeByType(Type type)
    {
        Debug.Trace($"[Queue]forceCloseNodeByType: 强退最后一个节点类型为参数的Node, 忽略回退开关的判断. {type.Name}");
        Remove(() => LastOf(type));
    }

    Task Cover()
    {
        Covered = tryGetLastMainNode();
        var quits = _nodes.Skip(Math.Max(0, _nodes.FindLastIndex(static one => one.IsMainViewNode))).Select(Quit).ToList();
        Covered = null;
        return Task.WhenAll(quits);
    }

    T? Queued(T? node) => node != null && _nodes.Contains(node) ? node : null;

    T? LastOf(Type type) => _lastNode?.GetType() == type ? _lastNode : null;

    T? Newest(Type type) => _nodes.FindLast(node => node.GetType() == type);

    bool MayAdd(T node) =>
        !_isDismissing && node.Reason == null && (node.canAddWhenLastNodeIsTheSameType || _lastNode?.GetType() != node.GetType());

    static void Refuse(T node)
    {
        if (node.Reason?.Tip is { } why)
            CenterTip.Show(why);
        node.TellClosed();
    }

    void QuitTail(Predicate<T> canStop) => Do(async () =>
    {
        var count = _nodes.Count;
        var hadMain = await CloseTail(node => !node.isEnable || !canStop(node));
        if (_nodes.Count < count)
            await Settle(hadMain);
    });

    void GoBack(Func<T?> find, Action? ifNone = null) => Do(async () =>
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
    });

    void Remove(Func<T?> find) => Do(async () =>
    {
        if (find() is { } node)
            await Remove(node, byBackKey: false);
    });

    async Task Remove(T node, bool byBackKey)
    {
        var isTopView = node == tryGetLastMainNode();
        await CloseGroup(node, hasAll: false, byBackKey);
        await Settle(isTopView);
    }
}
