/*
 * Breaks circles, boxes, cones and arrows into straight segments that end in Debug.DrawLine or
 * Debug.DrawRay. Round shapes share one path: Facing turns a normal into a rotation, Circle
 * applies it to the eight points of s_circle, and DrawPath joins the result. Nothing is kept
 * between calls, so a shape without a duration has to be drawn again in each frame that should
 * show it.
 */
using System.Numerics;

namespace Client.Core;

/// <summary>Shapes of lines in the world, for developers. Without a duration they are seen in one frame.</summary>
public static class DebugPlus
{
    // Of a circle: a point every 45 degrees.
    static readonly Vector3[] s_circle =
        [.. Enumerable.Range(0, 8).Select(static i => new Vector3(MathF.Cos(i * MathF.PI / 4), MathF.Sin(i * MathF.PI / 4), 0))];

    public static void DrawPath(ReadOnlySpan<Vector3> points, bool closedLoop, Color? color = null, float duration = 0)
    {
        for (var i = 1; i < points.Length; i++)
            Debug.DrawLine(points[i - 1], points[i], color, duration);
        // A single point has nothing to close, and an empty span would fail at points[^1].
        if (closedLoop && points.Length > 1)
            Debug.DrawLine(points[^1], points[0], color, duration);
    }

    /// <param name="normal">Upright on the circle; up for none.</param>
    public static void DrawCircle(Vector3 center, float radius, Vector3 normal, Color? color = null, float duration = 0) =>
        DrawPath(Circle(center, radius, Facing(normal)), true, color, duration);

    public static void DrawSphere(Vector3 center, float radius, Color? color = null, float duration = 0)
    {
        // Three rings, one around each world axis, stand for the sphere.
        foreach (var normal in (ReadOnlySpan<Vector3>)[Vector3.UnitY, Vector3.UnitX, Vector3.UnitZ])
            DrawCircle(center, radius, normal, color, duration);
    }

    public static void DrawBox(Vector3 center, Vector3 size, Quaternion rotation, Color? color = null, float duration = 0)
    {
        // A corner is a number of three bits, one for each axis, and an edge joins two corners
        // that differ in one bit. Starting only where that bit is clear draws each of the 12 edges
        // once: corner 0 goes to 1, 2 and 4, corner 7 to none.
        for (var corner = 0; corner < 8; corner++)
            for (var axis = 1; axis < 8; axis <<= 1)
                if ((corner & axis) == 0)
                    Debug.DrawLine(Place(corner), Place(corner | axis), color, duration);

        // A set bit means the positive half of its axis: corner 5 (binary 101) lies at size *
        // (0.5, -0.5, 0.5), turned about the center and then moved there.
        Vector3 Place(int corner) => center + Vector3.Transform(
            size * new Vector3((corner & 1) - 0.5f, (corner >> 1 & 1) - 0.5f, (corner >> 2) - 0.5f), rotation);
    }

    public static void DrawCross(Vector3 center, Vector3 size, Color? color = null, float duration = 0)
    {
        // The product with a unit axis leaves one component of the size, so (2, 4, 6) gives arms
        // of 1, 2 and 3 to either side.
        foreach (var axis in (ReadOnlySpan<Vector3>)[Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ])
            Debug.DrawLine(center - axis * size / 2, center + axis * size / 2, color, duration);
    }

    /// <summary>Draws a cone from its tip to a circle at the end of the direction.</summary>
    public static void DrawCone(Vector3 origin, Vector3 direction, float radius, Color? color = null, float duration = 0)
    {
        DrawCircle(origin + direction, radius, direction, color, duration);
        foreach (var point in Circle(origin + direction, radius, Facing(direction)))
            Debug.DrawLine(origin, point, color, duration);
    }

    public static void DrawCylinder(Vector3 origin, Vector3 direction, float radius, Color? color = null, float duration = 0)
    {
        DrawCircle(origin, radius, direction, color, duration);
        DrawCircle(origin + direction, radius, direction, color, duration);
        var points = Circle(origin, radius, Facing(direction));
        // Every second point gives four side lines, 90 degrees apart.
        for (var i = 0; i < points.Length; i += 2)
            Debug.DrawRay(points[i], direction, color, duration);
    }

    public static void DrawArrow(Vector3 origin, Vector3 direction, Color? color = null, float duration = 0)
    {
        // Without a length there would be no arrow to see, so it points up by one unit; DrawArrow2
        // with equal ends gets the same.
        if (direction == Vector3.Zero)
            direction = Vector3.UnitY;
        var tip = origin + direction;
        var neck = origin + direction * 0.95f;
        // Half the side of the square base of the head, which sits at 95% of the way. A length of
        // 10 gives 0.05; the cap of 0.2 is reached at 40.
        var width = MathF.Min(direction.Length() * 0.005f, 0.2f);
        var rotation = Facing(direction);
        var right = Vector3.Transform(Vector3.UnitX * width, rotation);
        var up = Vector3.Transform(Vector3.UnitY * width, rotation);
        Vector3[] head = [neck + right + up, neck + right - up, neck - right - up, neck - right + up];
        Debug.DrawLine(origin, tip, color, duration);
        DrawPath(head, true, color, duration);
        foreach (var corner in head)
            Debug.DrawLine(tip, corner, color, duration);
    }

    public static void DrawArrow2(Vector3 origin, Vector3 end, Color? color = null, float duration = 0) =>
        DrawArrow(origin, end - origin, color, duration);

    /// <summary>
    /// A zero normal has no direction to look in, so up takes its place.
    /// </summary>
    static Quaternion Facing(Vector3 normal) => Angles.Look(normal == Vector3.Zero ? Vector3.UnitY : normal, Vector3.UnitY);

    /// <summary>
    /// Returns a new array, which leaves the shared s_circle as it was.
    /// </summary>
    static Vector3[] Circle(Vector3 center, float radius, Quaternion rotation) =>
        Array.ConvertAll(s_circle, point => center + Vector3.Transform(point * radius, rotation));
}
