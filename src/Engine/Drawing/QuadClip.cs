using System.Numerics;

namespace Engine;

/// <summary>
/// Cuts quads at a rectangle before they are drawn, so that no change of the device's clip divides a batch.
/// </summary>
public static class QuadClip
{
    // Each of the four cuts adds at most one corner to the four of a quad.
    const int MaxCorners = 8;

    /// <summary>Adds what the clip leaves of a convex quad.</summary>
    /// <param name="corners">Lower left, lower right, upper right, upper left.</param>
    public static void Add(DrawList list, int texture, Material? material, ReadOnlySpan<Vertex> corners, in Rect clip)
    {
        var min = Vector2.Min(Vector2.Min(corners[0].Position, corners[1].Position), Vector2.Min(corners[2].Position, corners[3].Position));
        var max = Vector2.Max(Vector2.Max(corners[0].Position, corners[1].Position), Vector2.Max(corners[2].Position, corners[3].Position));
        if (max.X <= clip.X || max.Y <= clip.Y || min.X >= clip.Right || min.Y >= clip.Top)
            return;
        if (min.X >= clip.X && min.Y >= clip.Y && max.X <= clip.Right && max.Y <= clip.Top)
            corners.CopyTo(list.AddQuad(texture, material));
        else
            AddCut(list, texture, material, corners, clip);
    }

    static void AddCut(DrawList list, int texture, Material? material, ReadOnlySpan<Vertex> corners, in Rect clip)
    {
        Span<Vertex> a = stackalloc Vertex[MaxCorners], b = stackalloc Vertex[MaxCorners];
        corners.CopyTo(a);
        var count = Cut(a[..4], b, Vector2.UnitX, clip.X);
        count = Cut(b[..count], a, Vector2.UnitY, clip.Y);
        count = Cut(a[..count], b, -Vector2.UnitX, -clip.Right);
        count = Cut(b[..count], a, -Vector2.UnitY, -clip.Top);
        // A fan of quads around the first corner; the last one may be a triangle.
        for (var i = 1; i + 1 < count; i += 2)
        {
            var quad = list.AddQuad(texture, material);
            (quad[0], quad[1], quad[2], quad[3]) = (a[0], a[i], a[i + 1], a[Math.Min(i + 2, count - 1)]);
        }
    }

    /// <summary>Keeps what lies beyond the limit in the direction.</summary>
    static int Cut(ReadOnlySpan<Vertex> from, Span<Vertex> to, Vector2 direction, float limit)
    {
        var count = 0;
        for (var i = 0; i < from.Length; i++)
        {
            ref readonly var here = ref from[i];
            ref readonly var next = ref from[i + 1 < from.Length ? i + 1 : 0];
            var inside = Vector2.Dot(here.Position, direction) - limit;
            var nextInside = Vector2.Dot(next.Position, direction) - limit;
            if (inside >= 0)
                to[count++] = here;
            if (inside >= 0 != nextInside >= 0)
                to[count++] = Between(here, next, inside / (inside - nextInside));
        }
        return count;
    }

    static Vertex Between(in Vertex a, in Vertex b, float t) => new(
        Vector2.Lerp(a.Position, b.Position, t), Vector2.Lerp(a.Uv, b.Uv, t),
        a.Color == b.Color ? a.Color : Blend(a.Color, b.Color, t));

    /// <summary>Mixes packed colours channel by channel.</summary>
    public static uint Blend(uint a, uint b, float t)
    {
        var weight = (uint)(Math.Clamp(t, 0, 1) * 256);
        uint mixed = 0;
        for (var shift = 0; shift < 32; shift += 8)
            mixed |= ((a >> shift & 0xFF) * (256 - weight) + (b >> shift & 0xFF) * weight + 128) / 256 << shift;
        return mixed;
    }
}
