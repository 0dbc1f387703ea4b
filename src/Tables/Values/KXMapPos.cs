/*
 * Represents a grid position with whole x and z, with its arithmetic, distances, conversions and
 * parsing. As a CellRecord it is filled through Set; readPos and readPosList take strings instead
 * and go through Read, which reports a bad text. Objects can be changed through set and clear, so
 * sharing one shares its changes.
 */
using System.Numerics;

namespace Tables;

/// <summary>A cell of a map's grid, written as in "12:3".</summary>
public sealed class KXMapPos(int x, int z) : CellRecord<KXMapPos>
{
    public int x = x;
    public int z = z;

    public KXMapPos() : this(0, 0) { }
    /// <summary>
    /// Both go through Round: 2.9999 becomes 3.0009 and is cut to 3, 2.5 is cut to 2, and -2.9999
    /// gives -3.
    /// </summary>
    public KXMapPos(float x, float z) : this(Round(x), Round(z)) { }
    public KXMapPos(Vector2 vector) : this(vector.X, vector.Y) { }
    /// <summary>
    /// The height Y is dropped, as the grid lies in X and Z.
    /// </summary>
    public KXMapPos(Vector3 vector) : this(vector.X, vector.Z) { }
    public KXMapPos(KXMapPos pos) : this(pos.x, pos.z) { }
    public KXMapPos(IReadOnlyList<int> posArr) : this(posArr[0], posArr[1]) { }

    /// <summary>Shared: not to be changed.</summary>
    public static KXMapPos zero { get; } = new();
    /// <summary>
    /// Makes a new object at each access, so unlike zero it may be changed.
    /// </summary>
    public static KXMapPos createZero => new();

    protected override int Needed => 2;

    /// <summary>
    /// A null on the right counts as the origin; the left one must not be null.
    /// </summary>
    public static KXMapPos operator +(KXMapPos a, KXMapPos? b) => new(a.x + (b?.x ?? 0), a.z + (b?.z ?? 0));
    public static KXMapPos operator -(KXMapPos a, KXMapPos? b) => new(a.x - (b?.x ?? 0), a.z - (b?.z ?? 0));
    public static KXMapPos operator *(KXMapPos a, int factor) => new(a.x * factor, a.z * factor);
    /// <summary>
    /// Cuts towards zero, so -3 / 2 is -1. A divisor of 0 gives the origin instead of an exception.
    /// </summary>
    public static KXMapPos operator /(KXMapPos a, int divisor) => divisor == 0 ? new() : new(a.x / divisor, a.z / divisor);

    /// <summary>The cell at the origin for a text that holds none.</summary>
    public static KXMapPos readPos(string? str) => string.IsNullOrEmpty(str) ? new() : Read(str) ?? new();

    /// <summary>
    /// Read gives null for a bad entry and OfType filters it out: "1:2;;x;3:4" gives two cells and
    /// one report, for "x".
    /// </summary>
    public static List<KXMapPos> readPosList(string? str) =>
        [.. (str ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries).Select(Read).OfType<KXMapPos>()];

    public static long SqrDistance(KXMapPos vec) => SqrDistance(0, 0, vec);
    public static long SqrDistance(KXMapPos begin, KXMapPos end) => SqrDistance(begin.x, begin.z, end);
    public static long SqrDistance(int x, int z, KXMapPos end) => SqrDistance(x, z, end.x, end.z);
    /// <summary>
    /// Leaves out the root: from (2,3) to (5,7) it is 9 + 16 = 25.
    /// </summary>
    public static int SqrDistance(int x, int z, int eX, int eZ) => (x - eX) * (x - eX) + (z - eZ) * (z - eZ);
    public static float SqrDistance(KXMapPos begin, Vector3 end) => SqrDistance(begin.x, begin.z, end);
    public static float SqrDistance(int x, int z, Vector3 end) => Vector2.DistanceSquared(new(x, z), new(end.X, end.Z));
    public static float Distance(KXMapPos begin, Vector3 end) => MathF.Sqrt(SqrDistance(begin, end));

    public static bool isEqual(KXMapPos a, KXMapPos b) => a.equals(b);

    public void set(KXMapPos vec) => set(vec.x, vec.z);
    public void set(int x, int y)
    {
        this.x = x;
        z = y;
    }
    public void set(float x, float y) => set(Round(x), Round(y));
    public void clear() => set(0, 0);
    public KXMapPos clone() => new(this);
    /// <summary>
    /// Puts x above the lower 16 bits and z into them: (1,2) gives 65538. Tags tell cells apart
    /// while z is within 0 to 65535 and x fits 16 bits.
    /// </summary>
    public int getPositionTag() => x << 16 | z;

    /// <summary>
    /// Compares values; the class defines no == operator, so == compares references.
    /// </summary>
    public bool equals(KXMapPos? pos) => pos is not null && equals(pos.x, pos.z);
    public bool equals(int x, int z) => this.x == x && this.z == z;
    public override bool Equals(object? other) => equals(other as KXMapPos);
    /// <summary>
    /// The hash follows x and z, so a position must not be changed while it is a key in a
    /// dictionary or set.
    /// </summary>
    public override int GetHashCode() => getPositionTag();

    public Vector3 ToVector3(float y) => new(x, y, z);
    public Vector2 ToVector2() => new(x, z);
    public override string ToString() => $"({x},{z})";

    /// <summary>
    /// The tuple is evaluated from left to right, so x takes the first part and z the second.
    /// </summary>
    protected override void Set(ref Parts parts) => (x, z) = (parts.Int32(), parts.Int32());

    /// <summary>Towards zero, but what a float misses a whole number by is forgiven.</summary>
    static int Round(float value) => (int)(value > 0 ? value + 0.001f : value - 0.001f);

    static KXMapPos? Read(string text)
    {
        // Parts after the second are ignored: "12:3:9" gives (12,3).
        if (text.Split(':') is [var first, var second, ..] && int.TryParse(first, out var x) && int.TryParse(second, out var z))
            return new(x, z);
        Faults.Report($"read property info err! : {text}");
        return null;
    }
}
