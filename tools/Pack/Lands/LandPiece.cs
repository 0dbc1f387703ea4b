/*
 * Gathers vertices and triangle corners for one ground mesh. Callers place vertices with Add and
 * join them with Triangle, or call Slab, Plate, Boulder, Tuft and Blossom, which do both; ToMesh
 * then hands everything over at once. Light on stones is mixed into the vertex colours from s_sun,
 * since those vertices keep an upward normal. Corners are stored in 16 bits, so one piece can
 * address vertices 0 to 65535.
 */
using System.Numerics;
using Engine;
using Pack.Models;

namespace Pack.Lands;

/// <summary>
/// A piece of land with all that lies and grows low on it, as one mesh. It is made for eyes that look down from the south, and
/// for light from the south-east.
/// </summary>
sealed class LandPiece
{
    /// <summary>
    /// The flat direction towards the sun, with east as +X and south as -Z, the Y of these vectors.
    /// A dot product with it above 0 means the lit side.
    /// </summary>
    static readonly Vector2 s_sun = Vector2.Normalize(new(0.7f, -0.7f));

    readonly List<MeshVertex> _vertices = [];
    readonly List<ushort> _corners = [];

    /// <summary>
    /// Returns the new vertex's index, for use in Triangle. Without a uv the pattern follows the
    /// ground position: x = 3 with tile 2 gives u = 1.5. A normal that is left out, or zero,
    /// becomes straight up.
    /// </summary>
    public int Add(Vector3 place, Color color, int leaf = 0, float tile = 1, Vector3 normal = default, int sway = 0,
        MeshPaint paint = MeshPaint.Own, Vector2? uv = null)
    {
        _vertices.Add(new MeshVertex
        {
            Position = place,
            Normal = MeshVertex.PackDirection(normal == default ? Vector3.UnitY : normal),
            Color = color.Packed,
            Uv = MeshVertex.PackUv(uv ?? new Vector2(place.X, place.Z) / tile),
            Bones = MeshVertex.PackBones(sway, paint: paint, leaf: leaf),
        });
        return _vertices.Count - 1;
    }

    /// <summary>Clockwise, as seen from above.</summary>
    public void Triangle(int a, int b, int c) => _corners.AddRange([(ushort)a, (ushort)b, (ushort)c]);

    /// <summary>Lays a flat stone with worn edges.</summary>
    /// <param name="outline">Clockwise, as seen from above.</param>
    public void Slab(ReadOnlySpan<Vector2> outline, Color color)
    {
        const float height = 0.02f, edge = 0.03f;
        var middle = Vector2.Zero;
        foreach (var point in outline)
            middle += point / outline.Length;
        // Each outline point adds two vertices, the low outer one at first + 2i and the raised
        // inner one right after it. The triangles below count on that order.
        var first = _vertices.Count;
        foreach (var point in outline)
        {
            var outward = Vector2.Normalize(point - middle);
            var light = Vector2.Dot(outward, s_sun);
            Add(new(point.X, height * 0.3f, point.Y), light > 0 ? color.Lighter(0.45f * light) : color.Darker(-0.42f * light));
            var inner = point - outward * edge;
            Add(new(inner.X, height, inner.Y), color);
        }
        for (var i = 0; i < outline.Length; i++)
        {
            var (a, b) = (first + 2 * i, first + 2 * ((i + 1) % outline.Length));
            Triangle(a, b, b + 1);
            Triangle(a, b + 1, a + 1);
            // The top is a fan from the first inner vertex, so the outline has to be convex. With
            // 8 points, i runs from 1 to 6 and adds 6 triangles to the 16 of the rim.
            if (i > 0 && i + 1 < outline.Length)
                Triangle(first + 1, a + 1, b + 1);
        }
    }

    /// <summary>A round plate that shows a leaf once.</summary>
    public void Plate(Vector3 middle, float radius, Color color, int leaf = 0)
    {
        const int sides = 28;
        var first = Add(middle, color, leaf, uv: new(0.5f));
        for (var i = 0; i < sides; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);
            // 0.49 instead of 0.5 keeps the rim just inside the leaf, and the minus gives the
            // north edge the smallest v.
            Add(middle + new Vector3(sin, 0, cos) * radius, color, leaf, uv: new(0.5f + 0.49f * sin, 0.5f - 0.49f * cos));
            Triangle(first, first + 1 + i, first + 1 + (i + 1) % sides);
        }
    }

    /// <summary>A round stone, with moss on its shady side.</summary>
    public void Boulder(Vector2 place, float size, float turn, Color color)
    {
        const int sides = 9;
        var first = _vertices.Count;
        ReadOnlySpan<(float Radius, float Height)> rings = [(1, -0.1f), (0.94f, 0.3f), (0.62f, 0.62f)];
        foreach (var (radius, height) in rings)
            for (var i = 0; i < sides; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides + turn);
                // The sine makes the outline lumpy, 0.70 to 1.02 of the ring's radius. It depends
                // on i and turn alone, so the bulges line up from ring to ring.
                var wide = radius * (0.86f + 0.16f * MathF.Sin(i * 2.3f + turn * 5)) * size;
                var light = Vector2.Dot(new(sin, cos), s_sun) * radius;
                var tone = light > 0 ? color.Lighter(0.35f * light) : Color.Lerp(color, Color.Parse("#6C7C50"), -0.8f * light);
                Add(
                    new(place.X + sin * wide * 1.2f, height * size, place.Y + cos * wide * 0.85f),
                    height < 0 ? tone.Darker(0.45f) : tone);
            }
        var top = Add(new(place.X, 0.7f * size, place.Y), color.Lighter(0.12f));
        for (var i = 0; i < sides; i++)
        {
            var next = (i + 1) % sides;
            for (var ring = 0; ring < 2; ring++)
            {
                var (a, b) = (first + ring * sides + i, first + ring * sides + next);
                Triangle(a, b, b + sides);
                Triangle(a, b + sides, a + sides);
            }
            Triangle(first + 2 * sides + i, first + 2 * sides + next, top);
        }
    }

    /// <summary>Some blades that the wind moves.</summary>
    public void Tuft(Vector2 place, float size, int blades, float turn, Color deep, Color tips, float width = 0.1f)
    {
        for (var i = 0; i < blades; i++)
        {
            var lean = MathF.Sin(i * 2.4f + turn);
            var foot = place + new Vector2((i - blades / 2f) * 0.12f, 0.1f * MathF.Sin(i * 4.1f + turn)) * size;
            var height = size * (0.75f + 0.3f * MathF.Sin(i * 1.7f + turn));
            var a = Add(new(foot.X - width / 2 * size, 0, foot.Y), deep);
            var b = Add(new(foot.X + width / 2 * size, 0, foot.Y), deep);
            // Only the tip gets sway, and more of it on taller blades (a height of 0.5 gives 17),
            // so the foot stays put.
            var c = Add(new(foot.X + lean * 0.35f * size, height, foot.Y + 0.1f * size), tips, sway: (int)(height * 34));
            Triangle(a, c, b);
        }
    }

    /// <summary>A blossom that looks to the sky.</summary>
    public void Blossom(Vector3 place, float size, Color heart, Color petals)
    {
        var middle = Add(place, heart);
        for (var i = 0; i < 5; i++)
        {
            // Petals start a fifth of a turn (1.2566 rad) apart and are 1 rad wide, which leaves
            // gaps of about 0.26 rad. Each has two edge vertices of its own.
            var (a, b) = (Edge(i * 1.2566f), Edge(i * 1.2566f + 1));
            Triangle(middle, a, b);
        }

        int Edge(float turn)
        {
            var (sin, cos) = MathF.SinCos(turn);
            return Add(place + new Vector3(sin, 0.3f, cos) * size, petals);
        }
    }

    public Mesh ToMesh() => new([.. _vertices], [.. _corners], _corners.Count);
}
