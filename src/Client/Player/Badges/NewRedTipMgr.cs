namespace Client.Player;

/// <summary>The badges of the account. What changes in a frame is added up once, at its end.</summary>
public sealed class NewRedTipMgr : PTBSingleton<NewRedTipMgr>
{
    readonly HashSet<_ARedTipNode> _nodes = [], _changed = [];
    long _lastTime;

    internal RedTipSaver Counts { get; private set; } = null!;

    /// <summary>When each badge was last looked at.</summary>
    internal RedTipSaver RedTipTagSaver { get; private set; } = null!;
    internal RedTipSaver CommonRedTipTimeTagSaver { get; private set; } = null!;

    public NewRedTipMgr() => init(0);

    /// <summary>Forgets all badges, and reads what the account has kept. To be called at each login, before any badge is made.</summary>
    public void init(long userId)
    {
        _nodes.Clear();
        _changed.Clear();
        Counts = Open("Red_Tip_Time");
        RedTipTagSaver = Open("Not_Force_Red_Tip", "NotForceRedTipSaver");
        CommonRedTipTimeTagSaver = Open("Common_Not_Force_Red_Tip_Time_Tag");

        RedTipSaver Open(string name, string logName = "CommonNotForceRedTipTimeTagSaver")
        {
            var saver = new RedTipSaver($"{userId}_{name}", logName);
            saver.init();
            return saver;
        }
    }

    /// <summary>Adds a badge, under those that are to count it.</summary>
    public void addRedTipNode(_ARedTipNode? node, params ReadOnlySpan<_ARedTipNode?> parents)
    {
        if (node == null)
            return;
        _nodes.Add(node);
        foreach (var parent in parents)
        {
            if (parent == null || node.Parents.Contains(parent))
                continue;
            if (IsWithin(parent, node))
            {
                KVLog.Crush($"红点计算，此处计算死循环！ {parent.saveKey}");
                continue;
            }
            _nodes.Add(parent);
            node.Parents.Add(parent);
            parent.Children.Add(node);
            addNeedRecalNodeList(parent);
        }
    }

    /// <summary>Removes a badge, and those below it that have no other parent.</summary>
    public void rmvRedTipNode(_ARedTipNode? node)
    {
        if (node == null || !_nodes.Remove(node))
            return;
        foreach (var parent in node.Parents)
        {
            parent.Children.Remove(node);
            addNeedRecalNodeList(parent);
        }
        node.Parents.Clear();
        foreach (var child in node.Children.ToArray())
            if (child.Parents.Remove(node) && child.Parents.Count == 0)
                rmvRedTipNode(child);
    }

    internal void addNeedRecalNodeList(_ARedTipNode node)
    {
        if (!_nodes.Contains(node))
        {
            KVLog.Error("Try Recalculate a red tip node which is no registed!");
            return;
        }
        if (_changed.Count == 0)
            QXTask.doInLateUpdate(_recalculateNodeCount);
        _changed.Add(node);
    }

    /// <summary>The server's time, but later with each call, so that it tells what came first.</summary>
    internal long Now()
    {
        var now = ZRFpsAndPingMgr.instance.serverTimeTag;
        // Before the server has told its time, the machine's will do.
        return _lastTime = Math.Max(now > 0 ? now : Time.UtcMs, _lastTime + 1);
    }

    static bool IsWithin(_ARedTipNode inner, _ARedTipNode outer) =>
        inner == outer || inner.Parents.Exists(parent => IsWithin(parent, outer));

    /// <summary>Each badge is added up after all that are below it.</summary>
    void _recalculateNodeCount()
    {
        var seen = new HashSet<_ARedTipNode>();
        var order = new List<_ARedTipNode>();
        foreach (var node in _changed)
            Visit(node);
        _changed.Clear();
        var isOther = false;
        for (var i = order.Count - 1; i >= 0; i--)
            isOther |= order[i]._refreshChildCount();
        if (isOther)
            WinMsg.SendMsg(WinMsgType.ON_RED_TIP_CHANGE);

        void Visit(_ARedTipNode node)
        {
            if (!_nodes.Contains(node) || !seen.Add(node))
                return;
            node.Parents.ForEach(Visit);
            order.Add(node);
        }
    }
}
