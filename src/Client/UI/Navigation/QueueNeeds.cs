namespace Client.UI;

/// <summary>What no longer has what it needs is closed: at once while it is seen, else on the way back.</summary>
partial class _AKVQueueMgr<T>
{
    /// <summary>Why something had to close, for the player.</summary>
    Lack? _reason;

    /// <summary>The first of the nodes seen now that lacks something.</summary>
    T? FindLacking()
    {
        var view = _nodes.FindLastIndex(static node => node.IsMainViewNode);
        var first = _nodes.FindIndex(Math.Max(0, view), static node => node.Reason != null);
        return first < 0 ? null : _nodes[first];
    }

    void CloseLacking()
    {
        if (_isBusy || FindLacking() == null)
            return;
        Do(async () =>
        {
            if (FindLacking() is { } node)
                await Settle(await CloseLacking(node));
        });
    }

    /// <returns>Whether that was the main view.</returns>
    async Task<bool> CloseLacking(T node)
    {
        _reason = _reason?.Tip != null ? _reason : node.Reason;
        await CloseGroup(node, hasAll: true);
        return node.IsMainViewNode;
    }

    void TellReason()
    {
        var reason = _reason;
        _reason = null;
        if (reason?.Tip is { } tip)
            CenterTip.Show(tip);
    }
}
