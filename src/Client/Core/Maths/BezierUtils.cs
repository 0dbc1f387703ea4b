/*
 * Evaluates Bézier curves as weighted sums of their points, where t runs from 0 at the first point
 * to 1 at the last. GetBeizerList samples the quadratic form at even steps of t.
 */
using System.Numerics;

namespace Client.Core;

public static class BezierUtils
{
    public static Vector3 CalculateCubicBezierPoint(float t, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3)
    {
        // t is not clamped; outside 0 to 1 the curve runs on past its ends.
        var u = 1 - t;
        return u * u * u * p0 + 3 * t * u * u * p1 + 3 * t * t * u * p2 + t * t * t * p3;
    }

    public static Vector2 CalculateCubicBezierPoint(float t, Vector2 p0, Vector2 p1, Vector2 p2, Vector2 p3)
    {
        var u = 1 - t;
        return u * u * u * p0 + 3 * t * u * u * p1 + 3 * t * t * u * p2 + t * t * t * p3;
    }

    /// <summary>With one control point, the curve is a quadratic one.</summary>
    public static Vector3 CalculateCubicBezierPoint(float t, Vector3 p0, Vector3 p1, Vector3 p2)
    {
        var u = 1 - t;
        return u * u * p0 + 2 * u * t * p1 + t * t * p2;
    }

    /// <summary>Points along a quadratic curve: without its start, with its end.</summary>
    public static Vector3[] GetBeizerList(Vector3 start, Vector3 control, Vector3 end, int segmentNum)
    {
        // A count of zero or less gives an empty array.
        var points = new Vector3[Math.Max(segmentNum, 0)];
        // Four segments give t = 0.25, 0.5, 0.75 and 1; the cast avoids integer division.
        for (var i = 0; i < points.Length; i++)
            points[i] = CalculateCubicBezierPoint((i + 1) / (float)segmentNum, start, control, end);
        return points;
    }
}
