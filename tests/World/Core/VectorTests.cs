/*
 * Checks the vector extensions, the polygon and segment tests of `GeometryHelper`, and the sliding
 * window of `FloatValue`. The tests need no world and share only the square, whose corners the
 * point and segment cases are placed against. Results with rounding errors are compared with a
 * tolerance or rounded first, the others exactly.
 */
using System.Numerics;
using Client.Core;

namespace Tests;

public sealed class VectorTests
{
    static readonly Vector2[] s_square = [new(0, 0), new(4, 0), new(4, 4), new(0, 4)];

    [Fact]
    public void Angles_and_ways()
    {
        Assert.Equal(-90, ZRVectorExtension.SignedAngle(Vector3.UnitX, Vector3.UnitZ), 3);
        // A deviation this small counts as no angle, so noise can't produce a tiny turn.
        Assert.Equal(0, Vector3.UnitX.HorizontalAngleTo(new Vector3(1, 0, 1e-7f)));
        // The last argument is taken off the height difference: 5 becomes 4, and 9 + 16 + 16 = 41.
        Assert.Equal(MathF.Sqrt(41), Vector3.Zero.DistanceTo(new Vector3(3, 5, 4), 1), 4);
        // A step of 10.5 over a distance of 9 stops at the target. In the next case the step is 6
        // * 0.5 = 3, from 10 to 7.
        Assert.Equal(new Vector3(1, 0, 0), new Vector3(10, 0, 0).MoveTo(new Vector3(1, 0, 0), 10.5f, 1));
        Assert.Equal(new Vector3(7, 0, 0), new Vector3(10, 0, 0).MoveTo(new Vector3(1, 0, 0), 6, 0.5f));
        Assert.Equal(new Vector3(2, 0, 0), ZRVectorExtension.SmoothStep(Vector3.Zero, new Vector3(4, 0, 0), 0.5f));
        Assert.Equal(
            (90, 45),
            (ZRVectorExtension.GetPlaneAngle(Vector3.UnitX), (int)MathF.Round(ZRVectorExtension.GetPlaneAngle(new(0, -1, 1)))));
    }

    [Fact]
    public void Planes_and_lines()
    {
        // The order of the points sets the side of the normal: (3, 0, 0) x (0, 0, 3) points down.
        // The centre is their mean.
        ZRVectorExtension.PlaneFrom3Points(out var normal, out var centre, new(0, 2, 0), new(3, 2, 0), new(0, 2, 3));
        Assert.Equal((-Vector3.UnitY, true), (normal, Vector3.Distance(new(1, 2, 1), centre) < 1e-5f));
        // Parallel lines have no single closest pair, so the call returns false.
        Assert.False(ZRVectorExtension.ClosestPointsOnTwoLines(out _, out _, Vector3.Zero, Vector3.UnitX, Vector3.UnitY, Vector3.UnitX));
        foreach (var direction in (Vector3[])[Vector3.UnitX, Vector3.UnitY, new(1, 2, 3), -Vector3.UnitZ])
        {
            ZRVectorExtension.FindOrthogonals(direction, out var up, out var right);
            Assert.Equal((0, 0, 0, 1, 1), (Round(Vector3.Dot(up, right)), Round(Vector3.Dot(up, direction)),
                Round(Vector3.Dot(right, direction)), Round(up.Length()), Round(right.Length())));
        }

        // The sign is dropped because a zero may come out slightly negative; only being
        // perpendicular and of unit length matters.
        static float Round(float value) => MathF.Abs(MathF.Round(value, 4));
    }

    [Fact]
    public void Texts_in_brackets()
    {
        Assert.Equal(new Vector2(1.5f, 2), Vector2.Zero.FromString("(1.5,2)"));
        // A text with the wrong number of parts gives back the vector it was called on.
        Assert.Equal(Vector2.One, Vector2.One.FromString("(1,2,3)"));
        Assert.Equal(new Vector3(1, 2, 3), Vector3.Zero.FromString("(1,2,3)"));
    }

    [Theory]
    [InlineData(2, 2, Intersection.Containment)]
    [InlineData(4, 4, Intersection.Tangent)]
    [InlineData(5, 2, Intersection.None)]
    public void A_point_in_a_polygon(float x, float y, Intersection expected) =>
        Assert.Equal(expected, GeometryHelper.IntersectionOf(new Vector2(x, y), s_square));

    [Fact]
    public void Segments_cross()
    {
        Assert.Equal(Intersection.Intersection, GeometryHelper.IntersectionOf(Of(0, 0, 2, 2), Of(0, 2, 2, 0), out var point));
        Assert.Equal(Vector2.One, point);
        // Segments that only share an end point still count as crossing there.
        Assert.Equal(Intersection.Intersection, GeometryHelper.IntersectionOf(Of(0, 0, 1, 1), Of(1, 1, 2, 0), out point));
        Assert.Equal(Vector2.One, point);
        Assert.Equal(Intersection.None, GeometryHelper.IntersectionOf(Of(0, 0, 2, 0), Of(1, 0, 1, 3)));
        // The lines would meet at (3, 3), beyond the end of both segments.
        Assert.Equal(Intersection.None, GeometryHelper.IntersectionOf(Of(0, 0, 2, 2), Of(3, 2, 3, 0)));
        // One end lies inside the square and the other outside, so the border is crossed; with
        // both ends inside it is containment.
        Assert.Equal(Intersection.Intersection, GeometryHelper.IntersectionOf(Of(2, 2, 9, 3), s_square));
        Assert.Equal(Intersection.Containment, GeometryHelper.IntersectionOf(Of(1, 1, 2, 2), s_square));

        static Client.Core.Line Of(float x1, float y1, float x2, float y2) => new(new(x1, y1), new(x2, y2));
    }

    [Fact]
    public void The_running_value_knows_its_average_and_trend()
    {
        // The window holds three values and starts with zeros before the 1, hence the average of
        // 1/3 and a rising trend.
        var value = new FloatValue(1, 3);
        Assert.Equal((1 / 3f, FloatValue.TREND_INCREASING, 1), (value.Average, value.TrendDirection, value.TrendValue));
        value.Add(2);
        Assert.Equal(2, value.Add(3));
        // `Peek` counts from the oldest value. `TrendValue` is still 1, the value at which the
        // present rise began.
        Assert.Equal((1, 3, 1), (value.Peek(0), value.Peek(2), value.TrendValue));
        // Replacing changes the newest value without moving the window, and `PrevValue` keeps the
        // 3 that was there.
        value.Replace(7);
        Assert.Equal((7, 3), (value.Peek(2), value.PrevValue));
        // A change of 0.0005 is too small for a trend, so the direction turns constant and
        // `TrendValue` starts again from here.
        value.Add(7.0005f);
        Assert.Equal((FloatValue.TREND_CONSTANT, 7.0005f), (value.TrendDirection, value.TrendValue));
        // An index outside the window gives -1 instead of throwing.
        Assert.Equal(-1, value.Peek(-5));
        value.Clear(4);
        Assert.Equal((4, 4), (value.Average, value.Peek(1)));
    }
}
