namespace Client.Actors;

/// <summary>A cell of a path.</summary>
public record struct KXAstarPos(int x, int z)
{
    public static implicit operator KXMapPos(KXAstarPos cell) => new(cell.x, cell.z);

    public void set(int x, int y) => this = new(x, y);
    public void clear() => this = default;
    public readonly bool equals(int x, int z) => this == new KXAstarPos(x, z);
    public override readonly string ToString() => $"({x},{z})";
}

/// <summary>A path from its start on, and how far along it the walker is.</summary>
public sealed class KXAStarRes
{
    /// <summary>Of a path of more cells only the first are walked, before it is searched anew.</summary>
    const int LongPath = 20, TrustedCells = 16;

    /// <summary>Whether the path gets to its end. Otherwise it leads as near as one can get.</summary>
    public bool pathFound;

    public KXAStarRes() => Append = AddResPoint;

    public List<KXAstarPos> pathPointList { get; } = [];
    public bool isPathCut { get; private set; }
    public short _pathIdx { get; private set; }
    public int PointCount => pathPointList.Count;
    public bool pathDataEnable => pathFound && !(isPathCut && _pathIdx > TrustedCells);

    internal Action<int, int> Append { get; }

    public KXMapPos? getPosByIndex(int index) => (uint)index < PointCount ? pathPointList[index] : (KXMapPos?)null;
    public KXMapPos? curPos() => getPos(0);
    public KXMapPos? getPos(int addIdx) => getPosByIndex(_pathIdx + addIdx);

    /// <summary>Goes on to the next cell, or past it where the path turns a corner there. Null at the end.</summary>
    public KXMapPos? getNextPos() => Advance(IsWithin(2, 1) ? 2 : 1);

    public KXMapPos? getNextPos(short srcHeight, _IKXBasicMapData map, int weight, EPTBMoveType moveType, bool ignoreCollide) =>
        Advance(IsWithin(2, 1) && IsFree(2, srcHeight, map, weight, moveType, ignoreCollide) ? 2 : 1);

    /// <summary>A flier also cuts a bend of three cells.</summary>
    public KXMapPos? getNextFlyPos()
    {
        if (IsWithin(2, 1))
            return Advance(2);
        return Advance(IsWithin(3, 2) ? 3 : 1);
    }

    public KXMapPos? getNextFlyPos(short srcHeight, _IKXBasicMapData map, int weight, EPTBMoveType moveType, bool ignoreCollide)
    {
        if (!IsFree(2, srcHeight, map, weight, moveType, ignoreCollide))
            return Advance(1);
        if (IsWithin(2, 1))
            return Advance(2);
        return Advance(IsWithin(3, 2) && IsFree(3, srcHeight, map, weight, moveType, ignoreCollide) ? 3 : 1);
    }

    /// <summary>Whether there is a next cell, and it can be entered.</summary>
    public bool isPathEnable(short srcHeight, _IKXBasicMapData map, int weight, EPTBMoveType moveType, bool ignoreCollide) =>
        IsFree(1, srcHeight, map, weight, moveType, ignoreCollide);

    public void setData(bool isPathFound, bool isPathCut, short pathIdx)
    {
        pathFound = isPathFound;
        this.isPathCut = isPathCut;
        _pathIdx = pathIdx;
    }
    public void checkPathLength() => isPathCut = pathFound ? PointCount > LongPath : isPathCut;

    public void insertNewResPoint(int x, int z) => pathPointList.Insert(0, new(x, z));
    public void AddResPoint(int x, int z) => pathPointList.Add(new(x, z));
    public void AddResPoint(KXMapPos pos) => AddResPoint(pos.x, pos.z);

    public void reset()
    {
        pathPointList.Clear();
        setData(false, false, 0);
    }

    public override string ToString() => $"寻路结果：{string.Join(',', pathPointList)}";

    KXMapPos? Advance(int cells)
    {
        if (Ahead(cells) == null)
            return null;
        _pathIdx += (short)cells;
        return curPos();
    }

    KXAstarPos? Ahead(int cells) => _pathIdx + cells < PointCount ? pathPointList[_pathIdx + cells] : null;

    bool IsWithin(int cells, int reach) =>
        (Ahead(0), Ahead(cells)) is ({ } here, { } there) && Math.Abs(there.x - here.x) <= reach && Math.Abs(there.z - here.z) <= reach;

    bool IsFree(int cells, short srcHeight, _IKXBasicMapData map, int weight, EPTBMoveType moveType, bool ignoreCollide) =>
        Ahead(cells) is var (x, z) && KXPathLineCheckCommonFun.judgePointWalkable(x, z, srcHeight, map, weight, moveType, ignoreCollide);
}
