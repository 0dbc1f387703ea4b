namespace Client.Core;

/// <summary>A cell of a map's grid.</summary>
public sealed partial class KXMapPos(int x, int z)
{
    public int x = x;
    public int z = z;

    public override string ToString() => $"({x},{z})";
}
