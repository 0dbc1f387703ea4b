namespace Client.Player;

/// <summary>The badges of the table "red", which features light by their numbers.</summary>
public sealed class RefdataRedTipMgr : PTBSingleton<RefdataRedTipMgr>
{
    readonly Dictionary<long, _ARedTipNode> _nodes = [];

    /// <summary>Makes them anew, at each login after <see cref="NewRedTipMgr.init"/>.</summary>
    public void initRefdataRedTipMgr()
    {
        _nodes.Clear();
        var rows = new List<RedTipRefObj>();
        GRefdataCoreMgr.instance.redTipRefCore.dealAllRef(row =>
        {
            if (!row.hide_parent_node_red)
                rows.Add(row);
        });
        foreach (var row in rows)
            if (!_nodes.ContainsKey(row.id))
                _nodes[row.id] = row.is_force ? new CommonForceRedTipNode($"{row.id}") : new NotForceRedTipNode($"{row.id}");
        foreach (var row in rows)
            NewRedTipMgr.instance.addRedTipNode(_nodes[row.id], [.. row.parentIdList.Select(getNodeByRefRedTipId)]);
    }

    public _ARedTipNode? getNodeByRefRedTipId(long id) => _nodes.GetValueOrDefault(id);

    /// <summary>Adds a feature's own badge under some of the table.</summary>
    public void registerDynamicRTN(_ARedTipNode? node, params long[] parentIds)
    {
        foreach (var id in parentIds.Where(id => !_nodes.ContainsKey(id)))
            Log.Info($"红点表中不存在id为{id}的红点");
        NewRedTipMgr.instance.addRedTipNode(node, Array.ConvertAll(parentIds, getNodeByRefRedTipId));
    }

    /// <returns>False if there is no such badge.</returns>
    public bool setCountByRefRedTipId(long id, long count)
    {
        var node = getNodeByRefRedTipId(id);
        node?.setCount(Math.Max(0, count));
        return node != null;
    }

    public bool addCountByRefRedTipId(long id, long count) => setCountByRefRedTipId(id, (getNodeByRefRedTipId(id)?.selfCount ?? 0) + count);

    /// <summary>See <see cref="NotForceRedTipNode.setUnreadTimeTag"/>.</summary>
    public bool setTagByRefRedTipId(long id, long tag) => With<NotForceRedTipNode>(id, node => node.setUnreadTimeTag(tag));

    /// <summary>The player has looked.</summary>
    public bool setReadByRefRedTipId(long id) => With<NotForceRedTipNode>(id, static node => node.setRead());

    bool With<T>(long id, Action<T> action) where T : _ARedTipNode
    {
        if (getNodeByRefRedTipId(id) is not T node)
            return false;
        action(node);
        return true;
    }
}
