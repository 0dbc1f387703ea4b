/*
 * Classifies how points, segments and polygons meet, through overloads that build on each other. A
 * segment is tested against the sides of the polygon in turn, and if none is crossed, the question
 * passes to its start point. A point is judged by counting the sides that a ray from it towards
 * greater X crosses. Nothing is stored between calls, so their order doesn't matter.
 */
using System.Numerics;

namespace Client.Core;

public enum Intersection { None, Tangent, Intersection, Containment }

/// <summary>How points, segments and polygons of a plane lie to each other.</summary>
public static class GeometryHelper
{
    public static Intersection IntersectionOf(Line line, Polygon polygon)
    {
        if (polygon.length == 0)
            return Intersection.None;
        if (polygon.length == 1)
            return IntersectionOf(polygon[0], line);
        for (var i = 0; i < polygon.length; i++)
            if (IntersectionOf(line, Edge(polygon, i)) == Intersection.Intersection)
                return Intersection.Intersection;
        return IntersectionOf(line.p1, polygon);
    }

    public static Intersection IntersectionOf(Vector2 point, Polygon polygon)
    {
        switch (polygon.length)
        {
            case 0: return Intersection.None;
            case 1: return polygon[0] == point ? Intersection.Tangent : Intersection.None;
            case 2: return IntersectionOf(point, Edge(polygon, 0));
        }
        var crossings = 0;
        for (var i = 0; i < polygon.length; i++)
        {
            var (a, b) = Edge(polygon, i);
            if (point.IsNear(a))
                return Intersection.Tangent;
            // The Y range is open below and closed above, so a ray through a corner doesn't count
            // the shared end twice, and level sides, which would divide by zero, never count. For
            // the square (0,0), (4,0), (4,4), (0,4) and the point (1,2) only the side at X 4
            // counts: one crossing, so Containment.
            if (point.Y > MathF.Min(a.Y, b.Y) && point.Y <= MathF.Max(a.Y, b.Y) && point.X <= MathF.Max(a.X, b.X) &&
                (a.X == b.X || point.X <= (point.Y - a.Y) * (b.X - a.X) / (b.Y - a.Y) + a.X))
                crossings++;
        }
        return crossings % 2 == 1 ? Intersection.Containment : Intersection.None;
    }

    public static Intersection IntersectionOf(Vector2 point, Line line)
    {
        var isBeside = point.Y >= MathF.Min(line.y1, line.y2) && point.Y <= MathF.Max(line.y1, line.y2);
        var isOnLine = line.x1 == line.x2
            ? point.X == line.x1
            : line.y1 - point.Y == (line.y2 - line.y1) / (line.x2 - line.x1) * (line.x1 - point.X);
        return isBeside && isOnLine ? Intersection.Tangent : Intersection.None;
    }

    /// <summary>Segments that share an end cross; one that only touches the other's side from above doesn't.</summary>
    public static Intersection IntersectionOf(Line a, Line b)
    {
        // Keeps segments without a length away from the divisions below.
        if (a.p1 == a.p2 || b.p1 == b.p2)
            return Intersection.None;
        if (a.p1 == b.p1 || a.p1 == b.p2 || a.p2 == b.p1 || a.p2 == b.p2)
            return Intersection.Intersection;
        // Turned so that the first segment lies along the x axis.
        var along = a.p2 - a.p1;
        var length = Math.Sqrt(along.LengthSquared());
        var cos = along.X / length;
        var sin = along.Y / length;
        var (p1, p2) = (Turn(b.p1 - a.p1), Turn(b.p2 - a.p1));
        // Zero counts as the upper side. Past this check the two Y differ, so the divisor below
        // isn't zero. With a from (0,0) to (4,0) and b from (1,-1) to (3,1), the crossing is 3 +
        // (1 - 3) * 1 / 2 = 2, which lies within 0 to 4.
        if (p1.Y < 0 == p2.Y < 0)
            return Intersection.None;
        var crossing = p2.X + (p1.X - p2.X) * p2.Y / (p2.Y - p1.Y);
        return crossing < 0 || crossing > length ? Intersection.None : Intersection.Intersection;

        Vector2 Turn(Vector2 point) => new((float)(cos * point.X + sin * point.Y), (float)(cos * point.Y - sin * point.X));
    }

    public static Intersection IntersectionOf(Line a, Line b, out Vector2 point)
    {
        var answer = IntersectionOf(a, b);
        point = answer == Intersection.Intersection ? Crossing(a.p1, a.p2 - a.p1, b.p1, b.p2 - b.p1) : Vector2.Zero;
        return answer;
    }

    // Of segments on one line that share an end, no coordinate is finite.
    static Vector2 Crossing(Vector2 a, Vector2 alongA, Vector2 b, Vector2 alongB) =>
        a + alongA * (Cross(b - a, alongB) / Cross(alongA, alongB));

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    /// <summary>
    /// The remainder leads from the last corner back to index 0. An empty polygon has no sides, so
    /// callers rule it out first.
    /// </summary>
    static Line Edge(Polygon polygon, int index) => new(polygon[index], polygon[(index + 1) % polygon.length]);
}
