namespace Tables;

/// <summary>A cell of a map's grid, written as in "12:3".</summary>
public sealed class KXMapPos(int x, int z) : CellRecord<KXMapPos>
{
    public int x = x;
    public int z = z;

    public KXMapPos() : this(0, 0) { }

    protected override int Needed => 2;
    protected override void Set(ref Parts parts) => (x, z) = (parts.Whole<int>(), parts.Whole<int>());
    public override string ToString() => $"({x},{z})";
}
