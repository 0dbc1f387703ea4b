/*
 * Computes with ground vectors whose parts are whole hundredths, so results are cut or rounded at
 * each step rather than at the end. The operators pass on to the named methods, and those to
 * PTBFloatValue. Lengths go through SquareOf, and normalizing and clamping build on them. Values
 * never change; each operation returns a new one.
 */
using System.Globalization;
using System.Numerics;

namespace Client.Core;

/// <summary>A place or direction on the ground, in numbers of two decimals. Cells convert by themselves.</summary>
public readonly record struct PTBVector(PTBFloatValue x, PTBFloatValue z)
{
    public float xV => x.fV;
    public float zV => z.fV;
    public int xIV => x.iV;
    public int zIV => z.iV;
    public PTBVector normalized => Normalize(this);

    public static PTBVector createZero() => default;
    public static PTBVector createForward() => new(0, 1);

    /// <summary>
    /// Reads the fields of the cell, so null throws.
    /// </summary>
    public static implicit operator PTBVector(KXMapPos cell) => new(cell.x, cell.z);

    public static PTBVector operator +(PTBVector a, PTBVector b) => a.add(b);
    public static PTBVector operator -(PTBVector a, PTBVector b) => a.sub(b);
    public static PTBVector operator *(PTBVector a, PTBFloatValue factor) => a.mul(factor);
    public static PTBVector operator /(PTBVector a, PTBFloatValue divisor) => a.div(divisor);

    public PTBVector add(PTBVector other) => new(x.add(other.x), z.add(other.z));
    public PTBVector sub(PTBVector other) => new(x.sub(other.x), z.sub(other.z));
    public PTBVector mul(PTBFloatValue factor) => new(x.mul(factor), z.mul(factor));
    public PTBVector div(PTBFloatValue divisor) => new(x.div(divisor), z.div(divisor));

    /// <summary>Divided by the length, which is rounded up to hundredths first.</summary>
    public static PTBVector Normalize(PTBVector a) => a.div(Distance(a));

    /// <summary>
    /// The square comes in hundredths and is brought back to units before the root. For (3,4) that
    /// is 2500, then 25, then 5, and Normalize gives (0.6,0.8). A zero vector has length 0, and
    /// dividing its zeros by the smallest step leaves it zero.
    /// </summary>
    public static PTBFloatValue Distance(PTBVector a) => new(MathF.Sqrt((float)(SquareOf(a) / 100.0)));

    public static PTBFloatValue SqrDistance(PTBVector a) => PTBFloatValue.makeFromValue(SquareOf(a));
    public static PTBFloatValue SqrDistance(PTBVector a, PTBVector b) => SqrDistance(a - b);
    public static int SqrDistance(int sx, int sy, int dx, int dy) => (sx - dx) * (sx - dx) + (sy - dy) * (sy - dy);

    public static PTBFloatValue Dot(PTBVector a, PTBVector b) => a.x.mul(b.x).add(a.z.mul(b.z));
    public static int Dot(KXMapPos a, KXMapPos b) => a.x * b.x + a.z * b.z;

    /// <summary>
    /// Compares squares, so a vector that is short enough comes back untouched. (3,4) limited to 2
    /// becomes (1.2,1.6).
    /// </summary>
    public static PTBVector ClampMagnitude(PTBVector a, PTBFloatValue length) =>
        length.pow2().v >= SqrDistance(a).v ? a : Normalize(a).mul(length);

    /// <summary>The point at a share from 0 to 1 of the way.</summary>
    public static PTBVector Percent(PTBVector begin, KXMapPos end, PTBFloatValue t) =>
        (end - begin).mul(t.Clamp01()).add(begin);

    /// <summary>The point of the line through a and b that is nearest to the cell.</summary>
    public static PTBVector CrossPoint(PTBVector a, PTBVector b, KXMapPos cell)
    {
        // Upright and level lines are answered directly, as the slope or its inverse would have a
        // zero divisor.
        if (a.x == b.x)
            return new(b.x, cell.z);
        if (a.z == b.z)
            return new(cell.x, b.z);
        var slope = (b.z.sub(a.z)).div(b.x.sub(a.x));
        var normal = slope.dived(-1);
        // Sets the line through b equal to the perpendicular through the cell and solves for x.
        // For a (0,0), b (2,2) and the cell (2,0) the slopes are 1 and -1, so x is (2 - 4) / -2 =
        // 1 and the point is (1,1).
        var x = b.z.sub(cell.z).sub(slope.mul(b.x).sub(normal.mul(cell.x))).div(normal.sub(slope));
        return new(x, slope.mul(x.sub(b.x)).add(b.z));
    }

    /// <summary>Reads "1.5:2;3:4.25".</summary>
    public static List<PTBVector> readPosList(string text)
    {
        var places = new List<PTBVector>();
        foreach (var piece in text.Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = piece.Split(':');
            // A piece without a colon is logged and left out, while a part that isn't a number
            // makes float.Parse throw.
            if (parts.Length < 2)
                Log.Error("read property info err! : " + piece);
            else
                places.Add(new(Number(parts[0]), Number(parts[1])));
        }
        return places;

        static PTBFloatValue Number(string part) => new(float.Parse(part, CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// Cuts towards zero instead of rounding: (1.99,-0.5) lies in cell (1,0).
    /// </summary>
    public KXMapPos ToMapPos() => new(xIV, zIV);
    public Vector2 ToVector2() => new(xV, zV);
    public Vector3 ToVector3(float y) => new(xV, y, zV);
    public Vector3 ToVector3(_IKXBasicMapData map) => ToVector3(map.getPointHeight(xIV, zIV) * 0.01f);

    public override string ToString() => $"({x},{z})";

    // In 64 bits, since the square of a length on a wide map doesn't fit into hundredths.
    static long SquareOf(PTBVector a) => (long)a.x.v * a.x.v / 100 + (long)a.z.v * a.z.v / 100;
}
