/*
 * Adds geometry to the vectors of System.Numerics, with Y as the height and angles in degrees.
 * Angles come from Atan2 or Acos and are scaled by ToDegrees. Directions and normals go through
 * Unit, so vectors too short to have a direction give zero instead of NaN. The FromString
 * overloads share Numbers, which does the parsing. Apart from constants there is no state, and the
 * vectors passed in stay as they are.
 */
using System.Globalization;
using System.Numerics;

namespace Client.Core;

/// <summary>Directions, angles in degrees and planes of the game's vectors.</summary>
public static class ZRVectorExtension
{
    const float ToDegrees = 57.29578f;

    /// <summary>Stands for no vector.</summary>
    public static readonly Vector3 Null = new(float.MinValue);

    /// <summary>Equal but for rounding.</summary>
    public static bool IsNear(this Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < 9.9999994e-11f;

    /// <summary>
    /// Compares squares, so the limit is a distance of about 0.00001.
    /// </summary>
    public static bool IsNear(this Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, b) < 9.9999994e-11f;

    /// <summary>
    /// Exact, without the tolerance of IsNear.
    /// </summary>
    public static bool EqualValue(this Vector3 a, Vector3 b) => a == b;

    public static Vector3 SetX(this Vector3 vector, float x) => vector with { X = x };
    public static Vector3 SetY(this Vector3 vector, float y) => vector with { Y = y };
    public static Vector3 SetZ(this Vector3 vector, float z) => vector with { Z = z };
    public static Vector2 SetX(this Vector2 vector, float x) => vector with { X = x };
    public static Vector2 SetY(this Vector2 vector, float y) => vector with { Y = y };

    public static Vector2 ToXZPlane(this Vector3 vector) => new(vector.X, vector.Z);

    public static float SignedAngle(Vector3 from, Vector3 to) => SignedAngle(from, to, Vector3.UnitY);

    /// <summary>Negative where the turn runs against the axis.</summary>
    public static float SignedAngle(Vector3 from, Vector3 to, Vector3 axis)
    {
        if (from.IsNear(to))
            return 0;
        var normal = Vector3.Cross(from, to);
        // Both arguments grow with the lengths of the vectors alike, so these needn't be
        // normalized. The result runs from 0 to 180, and the axis only adds the sign: around Y,
        // the turn from +Z to +X is 90 and the way back -90.
        var angle = MathF.Atan2(normal.Length(), Vector3.Dot(from, to)) * ToDegrees;
        return Vector3.Dot(axis, normal) < 0 ? -angle : angle;
    }

    public static float AngleTo(this Vector3 from, Vector3 to) => SignedAngle(from, to);

    /// <summary>How far the owner would have to turn and tilt to look that way; not wrapped.</summary>
    public static void DecomposeYawPitch(Transform owner, Vector3 from, Vector3 to, out float yaw, out float pitch)
    {
        var way = to - from;
        var euler = Angles.ToEuler(owner.Rotation);
        // A target above the owner lowers the pitch.
        pitch = euler.X - MathF.Atan2(way.Y, way.HorizontalMagnitude()) * ToDegrees;
        // Atan2 counts from +X towards +Z; taking it from 90 makes +Z 0 and +X 90, and the owner's
        // own heading is then subtracted.
        yaw = 90 - MathF.Atan2(way.Z, way.X) * ToDegrees - euler.Y;
    }

    public static float HorizontalMagnitude(this Vector3 vector) => MathF.Sqrt(vector.HorizontalSqrMagnitude());
    public static float HorizontalSqrMagnitude(this Vector3 vector) => vector.X * vector.X + vector.Z * vector.Z;

    public static float HorizontalAngleTo(this Vector3 from, Vector3 to) => from.HorizontalAngleTo(to, Vector3.UnitY);

    public static float HorizontalAngleTo(this Vector3 from, Vector3 to, Vector3 up)
    {
        // The cross product's share along up carries the sign, so a single Atan2 covers -180 to
        // 180. Tiny angles left by rounding become 0 below.
        var angle = MathF.Atan2(Vector3.Dot(up, Vector3.Cross(from, to)), Vector3.Dot(from, to)) * ToDegrees;
        return MathF.Abs(angle) < 0.0001f ? 0 : angle;
    }

    public static float HorizontalAngleFrom(this Vector3 to, Vector3 from) => from.HorizontalAngleTo(to);

    /// <summary>The distance, leaving out a difference in height up to the tolerance.</summary>
    public static float DistanceTo(this Vector3 from, Vector3 to, float tolerance)
    {
        var rise = to.Y - from.Y;
        // Stopping at 0 keeps a small rise from turning into a fall. With a rise of 5, a tolerance
        // of 1 and 3 to the side, 4 remains and the distance is 5.
        rise = rise > 0 ? MathF.Max(rise - tolerance, 0) : MathF.Min(rise + tolerance, 0);
        return Vector3.Distance(from, to.SetY(from.Y + rise));
    }

    /// <summary>
    /// Zero if the two places practically coincide.
    /// </summary>
    public static Vector3 DirectionTo(this Vector3 from, Vector3 to) => Unit(to - from);

    public static Vector3 NormalizeRotations(this Vector3 vector) => vector;
    /// <summary>
    /// Adds the parts without wrapping, so 350 and 20 give 370.
    /// </summary>
    public static Vector3 AddRotation(this Vector3 from, Vector3 to) => from + to;
    public static Vector3 AddRotation(this Vector3 from, float x, float y, float z) => from + new Vector3(x, y, z);

    /// <summary>Two directions that stand upright on the normal and on each other.</summary>
    public static void FindOrthogonals(Vector3 normal, out Vector3 up, out Vector3 right)
    {
        normal = Unit(normal);
        // Any vector not parallel to the normal would do. This one is the normal turned about X,
        // and its dot product with the normal is X squared. Above 0.6 the two lie too close, as
        // for (1,0,0), where they are equal. The normal turned about Y then serves, with a dot
        // product of Y squared, which is below 0.4.
        var other = new Vector3(normal.X, -normal.Z, normal.Y);
        if (MathF.Abs(Vector3.Dot(normal, other)) > 0.6f)
            other = new Vector3(normal.Z, normal.Y, -normal.X);
        right = Unit(Vector3.Cross(normal, other));
        up = Unit(Vector3.Cross(normal, right));
    }

    /// <summary>
    /// The order of the points decides the side: origin, +X, +Y gives -Z. Points on one line give
    /// zero.
    /// </summary>
    public static Vector3 PlaneNormal(Vector3 p0, Vector3 p1, Vector3 p2) => Unit(Vector3.Cross(p2 - p0, p1 - p0));

    /// <param name="normal">Opposite to that of <see cref="PlaneNormal"/>.</param>
    /// <param name="point">The centre of the three.</param>
    public static void PlaneFrom3Points(out Vector3 normal, out Vector3 point, Vector3 p0, Vector3 p1, Vector3 p2)
    {
        normal = Unit(Vector3.Cross(p1 - p0, p2 - p0));
        var middle1 = p0 + (p1 - p0) / 2;
        var middle2 = p0 + (p2 - p0) / 2;
        // The lines from the middle of a side to the opposite corner meet in the centre; for
        // (0,0,0), (3,0,0) and (0,3,0) that is (1,1,0). If they are parallel, the point stays
        // zero.
        ClosestPointsOnTwoLines(out point, out _, middle1, p2 - middle1, middle2, p1 - middle2);
    }

    /// <returns>False for parallel lines.</returns>
    public static bool ClosestPointsOnTwoLines(
        out Vector3 p1, out Vector3 p2, Vector3 point1, Vector3 dir1, Vector3 point2, Vector3 dir2)
    {
        p1 = p2 = Vector3.Zero;
        float a = Vector3.Dot(dir1, dir1), b = Vector3.Dot(dir1, dir2), c = Vector3.Dot(dir2, dir2);
        // Zero if the directions are parallel or one of them is zero; both points then keep the
        // zero set above.
        var divisor = a * c - b * b;
        if (divisor == 0)
            return false;
        var between = point1 - point2;
        float d = Vector3.Dot(dir1, between), e = Vector3.Dot(dir2, between);
        // The factors make the connection between the two points perpendicular to both lines. For
        // the X axis and a line along Y through (2,1,5) they are 2 and -1, giving (2,0,0) and
        // (2,0,5).
        p1 = point1 + dir1 * ((b * e - d * c) / divisor);
        p2 = point2 + dir2 * ((a * e - d * b) / divisor);
        return true;
    }

    /// <summary>One step towards the target, never past it.</summary>
    public static Vector3 MoveTo(this Vector3 value, Vector3 target, float velocity, float deltaTime)
    {
        var step = velocity * deltaTime;
        // Returning the target itself when one step suffices makes the movement end exactly there.
        return value.IsNear(target) || step >= Vector3.Distance(value, target) ? target : value + value.DirectionTo(target) * step;
    }

    /// <summary>Reads "(1.5,2)"; another count of numbers leaves the vector as it is.</summary>
    public static Vector2 FromString(this Vector2 vector, string text) =>
        Numbers(text) is [var x, var y] ? new(x, y) : vector;

    public static Vector3 FromString(this Vector3 vector, string text) =>
        Numbers(text) is [var x, var y, var z] ? new(x, y, z) : vector;

    public static Vector4 FromString(this Vector4 vector, string text) =>
        Numbers(text) is [var x, var y, var z, var w] ? new(x, y, z, w) : vector;

    /// <summary>
    /// The order of a float sum affects its rounding, so the last digit may differ from
    /// Vector3.Dot.
    /// </summary>
    public static float Dot(this Vector3 a, Vector3 b) => a.Z * b.Z + (a.X * b.X + a.Y * b.Y);

    /// <summary>A point on the way that sets off and arrives softly.</summary>
    public static Vector3 SmoothStep(Vector3 start, Vector3 end, float t)
    {
        t = Math.Clamp(t, 0, 1);
        // The factor has no slope at 0 and 1, hence the soft ends. A t of 0.25 covers about 0.10
        // of the way, 0.5 exactly half.
        return start + (end - start) * (t * t * t * (t * (6 * t - 15) + 10));
    }

    /// <summary>The tilt of a plane against the ground, 0 to 90.</summary>
    public static float GetPlaneAngle(Vector3 normal)
    {
        if (normal.IsNear(Vector3.Zero))
            return 90;
        // Rounding can push Y just past 1, where Acos would give NaN.
        var angle = MathF.Acos(Math.Clamp(Unit(normal).Y, -1, 1)) * ToDegrees;
        // A normal and its opposite describe the same plane, so 150 becomes 30.
        return angle > 90 ? 180 - angle : angle;
    }

    /// <summary>The direction with length 1; zero for a vector without one.</summary>
    public static Vector3 Unit(Vector3 vector) => vector.LengthSquared() < 1e-10f ? Vector3.Zero : Vector3.Normalize(vector);

    /// <summary>
    /// Drops the first and last character, whatever they are, so text needs at least two. An empty
    /// or unreadable part makes float.Parse throw, so "()" fails rather than giving no numbers.
    /// </summary>
    static float[] Numbers(string text) =>
        Array.ConvertAll(text[1..^1].Split(','), static part => float.Parse(part, CultureInfo.InvariantCulture));
}
