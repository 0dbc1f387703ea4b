/*
 * Turns a few given points into a dense line of short straight parts, which At walks by length and
 * DistanceTo measures against. All is worked out in the constructor; _points and _lengths run in
 * step, each length being the way from the beginning to the point of the same index.
 */
using System.Numerics;

namespace Pack.Lands;

/// <summary>A soft line over the ground.</summary>
sealed class Curve
{
    const float Step = 0.25f;

    readonly List<Vector2> _points;
    readonly List<float> _lengths = [0];
    readonly Vector2 _least, _most;

    /// <summary>
    /// Needs two points or more, since At works on pairs. The line passes through each of them as a
    /// Catmull-Rom spline; at both ends the missing neighbour is replaced by the end itself.
    /// </summary>
    public Curve(params ReadOnlySpan<Vector2> path)
    {
        _points = [path[0]];
        for (var i = 0; i + 1 < path.Length; i++)
        {
            var (before, a, b, after) = (path[Math.Max(i - 1, 0)], path[i], path[i + 1], path[Math.Min(i + 2, path.Length - 1)]);
            var count = Math.Max(1, (int)MathF.Round(Vector2.Distance(a, b) / Step));
            for (var k = 1; k <= count; k++)
            {
                var t = k / (float)count;
                _points.Add(
                    0.5f
                    * (2 * a
                        + (b - before) * t
                        + (2 * before - 5 * a + 4 * b - after) * t * t
                        + (3 * a - before - 3 * b + after) * t * t * t));
                _lengths.Add(_lengths[^1] + Vector2.Distance(_points[^1], _points[^2]));
            }
        }
        (_least, _most) = (_points.Aggregate(Vector2.Min), _points.Aggregate(Vector2.Max));
    }

    public float Length => _lengths[^1];

    /// <param name="along">In m from its beginning.</param>
    /// <param name="aside">To its right.</param>
    public Vector2 At(float along, float aside)
    {
        // A miss gives the complement of the next greater index, so the part begins one before.
        // With lengths 0, 0.25 and 0.5, 0.3 falls into part 1 at a fifth of it. Beyond the ends
        // the outermost part is prolonged straight.
        var found = _lengths.BinarySearch(along);
        var i = Math.Clamp(found < 0 ? ~found - 1 : found, 0, _points.Count - 2);
        var place = Vector2.Lerp(_points[i], _points[i + 1], (along - _lengths[i]) / (_lengths[i + 1] - _lengths[i]));
        // Taken over the neighbouring parts as well, so that the side does not jump at each point.
        // Heading along +y, right is +x.
        var way = Vector2.Normalize(_points[Math.Min(i + 2, _points.Count - 1)] - _points[Math.Max(i - 1, 0)]);
        return place + new Vector2(way.Y, -way.X) * aside;
    }

    /// <summary>Right where it is near; a large number will do elsewhere.</summary>
    public float DistanceTo(Vector2 place)
    {
        const float far = 3;
        // The distance to the box around the line is never more than that to the line, so far
        // places are answered without walking through it.
        var outside = Vector2.Max(Vector2.Max(_least - place, place - _most), Vector2.Zero).Length();
        if (outside > far)
            return outside;
        var nearest = float.MaxValue;
        for (var i = 0; i + 1 < _points.Count; i++)
        {
            var along = _points[i + 1] - _points[i];
            var t = Math.Clamp(Vector2.Dot(place - _points[i], along) / along.LengthSquared(), 0, 1);
            nearest = MathF.Min(nearest, Vector2.DistanceSquared(place, _points[i] + along * t));
        }
        return MathF.Sqrt(nearest);
    }
}
