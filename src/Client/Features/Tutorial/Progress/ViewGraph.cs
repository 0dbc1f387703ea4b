namespace Client.Features.Tutorial;

/// <summary>The main views, and the guides that lead from one to the next.</summary>
public sealed class ViewGraph
{
    readonly Dictionary<ENodeUIView, TutoriaNode> _nodes = [];

    public ViewGraph(IEnumerable<TutorialEdgeRefObj> edges)
    {
        foreach (var row in edges)
            NodeOf(row.start_node).Edges.Add(new(row, NodeOf(row.end_node)));

        TutoriaNode NodeOf(ENodeUIView view)
        {
            _nodes.TryAdd(view, new(view));
            return _nodes[view];
        }
    }

    public IEnumerable<ENodeUIView> Views => _nodes.Keys;

    /// <summary>The shortest way; of equal ones that whose edges stand first in the table. Null if there is none.</summary>
    public List<TutoriaEdge>? _findPath(ENodeUIView start, ENodeUIView end)
    {
        if (!_nodes.TryGetValue(start, out var first))
            return null;
        var ways = new Dictionary<TutoriaNode, List<TutoriaEdge>> { [first] = [] };
        for (var open = new Queue<TutoriaNode>([first]); open.TryDequeue(out var node);)
            foreach (var edge in node.Edges)
            {
                if (!ways.TryAdd(edge.Target, [.. ways[node], edge]))
                    continue;
                if (edge.Row.end_node == end)
                    return ways[edge.Target];
                open.Enqueue(edge.Target);
            }
        return null;
    }

    public sealed class TutoriaNode(ENodeUIView view)
    {
        public List<TutoriaEdge> Edges { get; } = [];

        public override string ToString() => $"mainUIView:  {view},  edgeList.Count:  {Edges.Count}";
    }

    public sealed record TutoriaEdge(TutorialEdgeRefObj Row, TutoriaNode Target);
}
