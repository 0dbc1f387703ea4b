using System.Numerics;

namespace Client.Actors;

/// <summary>An agent as it was when a step began.</summary>
readonly record struct Disc(
    Vector2 Place, Vector2 Velocity, Vector2 Wish, float Radius, float MaxSpeed, float Sight, int MostNeighbors, float Horizon);

/// <summary>
/// Optimal reciprocal collision avoidance: each neighbour rules out half of all velocities, and of what is left an agent
/// takes the one that is nearest to its wish. Two who meet each do half of the giving way.
/// </summary>
static class Avoidance
{
    const float Tiny = 1e-5f;

    /// <summary>The velocities with which one keeps clear of the other.</summary>
    /// <param name="apart">Where to go if both are in the very same spot.</param>
    public static HalfPlane Between(in Disc one, in Disc other, float timeStep, Vector2 apart)
    {
        var way = other.Place - one.Place;
        var closing = one.Velocity - other.Velocity;
        var room = one.Radius + other.Radius;
        var clearance = way.LengthSquared() - room * room;
        // What collides in time is a cone with a round tip. Those who touch already must part within the step.
        var time = clearance > 0 ? MathF.Max(one.Horizon, Tiny) : timeStep;
        var fromTip = closing - way / time;
        var towards = Vector2.Dot(fromTip, way);
        Vector2 normal;
        float depth;
        if (clearance <= 0 || towards < 0 && towards * towards > room * room * fromTip.LengthSquared())
        {
            var length = fromTip.Length();
            normal = length > Tiny ? fromTip / length : apart;
            depth = room / time - length;
        }
        else
        {
            var side = Vector2.Dot(Left(way), fromTip) > 0 ? 1 : -1;
            var flank = (way * MathF.Sqrt(clearance) + Left(way) * side * room) / way.LengthSquared();
            normal = Left(flank) * side;
            depth = -Vector2.Dot(closing, normal);
        }
        return new HalfPlane(normal, Vector2.Dot(one.Velocity, normal) + depth / 2);
    }

    /// <summary>The allowed velocity that is nearest to the wish; in a crush, the one that breaks the worst limit least.</summary>
    public static Vector2 Choose(ReadOnlySpan<HalfPlane> limits, Vector2 wish, float maxSpeed)
    {
        var kept = Seek(limits, wish, maxSpeed, isHeading: false, out var best);
        Span<HalfPlane> milder = stackalloc HalfPlane[limits.Length];
        var worst = 0f;
        for (var i = kept; i < limits.Length; i++)
        {
            if (limits[i].Breach(best) <= worst)
                continue;
            // As far into this one as can be, while no earlier one is broken more than it.
            var count = 0;
            foreach (var earlier in limits[..i])
                if (earlier.Normal - limits[i].Normal is var across && across.Length() is > Tiny and var length)
                    milder[count++] = new HalfPlane(across / length, (earlier.Offset - limits[i].Offset) / length);
            if (Seek(milder[..count], limits[i].Normal, maxSpeed, isHeading: true, out var found) == count)
                best = found;
            worst = limits[i].Breach(best);
        }
        return best;
    }

    /// <param name="isHeading">Seeks what goes farthest in the direction of the wish.</param>
    /// <returns>How many of the limits, from the first on, could be kept.</returns>
    static int Seek(ReadOnlySpan<HalfPlane> limits, Vector2 wish, float maxSpeed, bool isHeading, out Vector2 best)
    {
        best = isHeading || wish.LengthSquared() > maxSpeed * maxSpeed ? Vector2.Normalize(wish) * maxSpeed : wish;
        for (var i = 0; i < limits.Length; i++)
        {
            if (limits[i].Breach(best) <= 0)
                continue;
            // The best one now lies on this border.
            var (foot, along) = (limits[i].Normal * limits[i].Offset, Left(limits[i].Normal));
            if (Stretch(limits[..i], foot, along, maxSpeed) is not var (low, high))
                return i;
            var wished = Vector2.Dot(wish, along);
            var end = wished > 0 ? high : low;
            best = foot + along * (isHeading ? end : Math.Clamp(wished, low, high));
        }
        return limits.Length;
    }

    /// <summary>What the speed and the limits leave of a line; null for nothing.</summary>
    /// <param name="foot">Its point that is nearest to standing still.</param>
    static (float Low, float High)? Stretch(ReadOnlySpan<HalfPlane> limits, Vector2 foot, Vector2 along, float maxSpeed)
    {
        var spare = maxSpeed * maxSpeed - foot.LengthSquared();
        if (spare < 0)
            return null;
        var (low, high) = (-MathF.Sqrt(spare), MathF.Sqrt(spare));
        foreach (var limit in limits)
        {
            var slope = Vector2.Dot(along, limit.Normal);
            var breach = limit.Breach(foot);
            if (slope > Tiny)
                low = MathF.Max(low, breach / slope);
            else if (slope < -Tiny)
                high = MathF.Min(high, breach / slope);
            else if (breach > 0)
                return null;
        }
        return low <= high ? (low, high) : null;
    }

    static Vector2 Left(Vector2 way) => new(-way.Y, way.X);
}
