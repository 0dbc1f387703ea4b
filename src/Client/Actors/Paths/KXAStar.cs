using System.Runtime.InteropServices;

namespace Client.Actors;

public static class KXAStarCommonFun
{
    /// <summary>
    /// The square of the distance, whatever the name says. It draws the search so hard that paths aren't always the shortest.
    /// </summary>
    public static int manhattan(int x, int z, KXMapPos destinationPos) => KXMapPos.SqrDistance(x, z, destinationPos.x, destinationPos.z);
    public static int manhattan(KXMapPos pos, KXMapPos destinationPos) => manhattan(pos.x, pos.z, destinationPos);

    public static int mergeShort(short s1, short s2) => s1 << 16 | s2 & 0xFFFF;
    public static int mergeShortNum(int x, int z) => x << 16 | z;
}

/// <summary>Finds ways over a grid: the straight line if that is free, else by steps in four directions. One search at a time.</summary>
public static class KXAStar
{
    /// <param name="Parent">Its place among the nodes; -1 at the start.</param>
    /// <param name="Ticket">Of its entry in the open list; older ones are void.</param>
    record struct KXAStarNode(int X, int Z, short Height, int Parent, int G, int H, int Ticket = 0);

    static readonly Static<Search> s_search = new(static () => new());

    /// <param name="maxSearchDis">The most steps; below 1 there is no limit.</param>
    /// <param name="reachDis">So near to the end is near enough.</param>
    /// <returns>The caller's, until he gives it to <see cref="pushbackAstarRes"/>.</returns>
    public static KXAStarRes findPath(
        KXMapPos beginPos, KXMapPos endPos, _IKXBasicMapData map, int maxSearchDis, PTBFloatValue reachDis,
        int weight, EPTBMoveType moveType, bool ignoreCollide, int judgeLineWalkCount)
    {
        if (KXPathLineCheckCommonFun.lineWalkable(beginPos, endPos, map, reachDis, weight, moveType, ignoreCollide, judgeLineWalkCount))
        {
            var line = getLinePath(beginPos, endPos, reachDis);
            line.pathFound = true;
            return line;
        }
        var search = s_search.Value;
        var result = popAstarRes();
        search.Begin(endPos, maxSearchDis < 1 ? int.MaxValue : maxSearchDis);
        search.Open(beginPos.x, beginPos.z, map.getPointHeight(beginPos), parent: -1);
        var best = 0;
        while (!result.pathFound && search.TryTake(out var at))
        {
            var node = search.Nodes[at];
            result.pathFound = node.H <= reachDis.pow2().iV;
            best = result.pathFound || node.H < search.Nodes[best].H ? at : best;
            foreach (var (x, z) in (ReadOnlySpan<(int, int)>)
                [(node.X, node.Z + 1), (node.X + 1, node.Z), (node.X, node.Z - 1), (node.X - 1, node.Z)])
                if (!result.pathFound
                    && KXPathLineCheckCommonFun.judgePointWalkable(x, z, node.Height, map, weight, moveType, ignoreCollide))
                    search.Open(x, z, map.getPointHeight(x, z), at);
        }
        for (; best >= 0; best = search.Nodes[best].Parent)
            result.AddResPoint(search.Nodes[best].X, search.Nodes[best].Z);
        result.pathPointList.Reverse();
        return result;
    }

    /// <summary>The cells of the straight line, whatever stands on them.</summary>
    public static KXAStarRes getLinePath(KXMapPos startPoint, KXMapPos endPoint, PTBFloatValue reachDis)
    {
        var result = popAstarRes();
        KXPathLineCheckCommonFun.getLinePath(startPoint, endPoint, result.Append, reachDis);
        return result;
    }

    public static KXAStarRes popAstarRes() => s_search.Value.Results.popItem()!;
    public static void pushbackAstarRes(KXAStarRes? astarRes) => s_search.Value.Results.pushBackCacheItem(astarRes);

    /// <summary>Its lists serve every search again.</summary>
    sealed class Search
    {
        readonly Dictionary<int, int> _known = [];

        // Of equal costs, the one that came first is taken first.
        readonly PriorityQueue<int, (int F, int Ticket)> _open = new();
        KXMapPos _end = KXMapPos.zero;
        int _limit, _tickets;

        public List<KXAStarNode> Nodes { get; } = [];
        public KXAStarResCache Results { get; } = new();

        public void Begin(KXMapPos end, int limit)
        {
            _end = end;
            _limit = limit;
            _tickets = 0;
            Nodes.Clear();
            _known.Clear();
            _open.Clear();
        }

        public void Open(int x, int z, short height, int parent)
        {
            var key = KXAStarCommonFun.mergeShortNum(x, z);
            var steps = parent < 0 ? 0 : Nodes[parent].G + 1;
            if (_known.TryGetValue(key, out var at) ? steps >= Nodes[at].G : steps > _limit)
                return;
            if (_known.TryAdd(key, Nodes.Count))
            {
                at = Nodes.Count;
                Nodes.Add(new(x, z, height, parent, steps, KXAStarCommonFun.manhattan(x, z, _end)));
            }
            ref var node = ref CollectionsMarshal.AsSpan(Nodes)[at];
            node.Parent = parent;
            node.G = steps;
            node.Ticket = ++_tickets;
            _open.Enqueue(at, (node.G + node.H, node.Ticket));
        }

        public bool TryTake(out int at)
        {
            while (_open.TryDequeue(out at, out var cost))
                if (cost.Ticket == Nodes[at].Ticket)
                    return true;
            return false;
        }
    }

    sealed class KXAStarResCache : _AKVUnsafeCacheController<KXAStarRes, KXAStarRes>
    {
        public KXAStarResCache() : base(minCacheCount: 64, maxCacheCount: 128) => init(new());

        protected override KXAStarRes _createItem(KXAStarRes? template) => new();
        protected override void _resetItem(KXAStarRes item) => item.reset();
    }
}
