namespace Client.Core;

/// <summary>Walks the cells that a slanting line passes, about one cell a step.</summary>
struct GridLine(KXMapPos start, KXMapPos end)
{
    readonly PTBVector _step = new PTBVector(end.x - start.x, end.z - start.z).normalized;
    readonly PTBFloatValue _slope = new PTBFloatValue(end.z - start.z).div(end.x - start.x);
    PTBVector _place = start;

    public int X { get; private set; } = start.x;
    public int Z { get; private set; } = start.z;

    /// <summary>False where the step stayed in its cell.</summary>
    public bool Moved { get; private set; }

    /// <summary>The cell passed on the way, where the step changed both coordinates.</summary>
    public (int X, int Z)? Corner { get; private set; }

    public void Next()
    {
        _place += _step;
        var (x, z) = (_place.x.roundIV, _place.z.roundIV);
        Moved = x != X || z != Z;
        Corner = x != X && z != Z ? CornerTo(x, z) : null;
        (X, Z) = (x, z);
    }

    readonly (int, int) CornerTo(int x, int z)
    {
        var column = _step.x.v < 1 ? X : x;
        var height = _slope.mul(column).add(_slope.mul(start.x).subed(start.z)).roundIV;
        var zFirst = _step.z.v >= 1 ? height >= z : height < Z;
        return zFirst ? (X, z) : (x, Z);
    }
}
