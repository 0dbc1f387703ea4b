using System.Numerics;
using Engine;

namespace Pack.Models;

/// <summary>Curved roofs with raised corners, the mark of every building here.</summary>
static class Roofs
{
    /// <summary>Draws a hipped roof whose eaves lie at height 0.</summary>
    /// <param name="width">Of the eaves; the ridge runs along it.</param>
    /// <param name="ridge">Its length; 0 for a roof that ends in a point.</param>
    public static void Roof(
        this Sculptor s,
        float width,
        float depth,
        float height,
        float ridge,
        Material tile,
        float lift = 0.5f,
        MeshPaint paint = MeshPaint.Own)
    {
        var pen = s.Pen;
        var color = s.Color;
        ReadOnlySpan<float> steps = [0, 0.3f, 0.62f, 1];
        var half = new Vector2(width, depth) / 2;
        var across = Math.Clamp((int)(width / 0.9f), 6, 12) / 2 * 2;
        var along = Math.Clamp((int)(depth / 0.9f), 6, 10) / 2 * 2;
        var rings = new List<Vector3[]>();
        foreach (var t in steps)
            rings.Add(Ring(half, ridge / 2, height, lift, t, across, along));
        tile = tile with { Leaf = Craft.Tiles };
        s.Color = tile;
        s.Sunlit(tile, height, () =>
        {
            for (var k = 0; k < rings[0].Length; k++)
            {
                var side = k < across ? 0 : k < across + along ? 1 : k < 2 * across + along ? 2 : 3;
                s.Pen = pen with { Paint = paint, IsSmooth = true, Side = side };
                var next = (k + 1) % rings[0].Length;
                for (var i = 0; i + 1 < rings.Count; i++)
                    s.Quad(
                        rings[i][next],
                        rings[i + 1][next],
                        rings[i + 1][k],
                        rings[i][k],
                        OnTiles(rings[i][next], side),
                        OnTiles(rings[i + 1][next], side),
                        OnTiles(rings[i + 1][k], side),
                        OnTiles(rings[i][k], side));
            }
        });
        s.Pen = pen with { Paint = paint };

        // The edge, and the shaded wood below it.
        var thickness = Math.Clamp(height * 0.11f, 0.1f, 0.24f);
        var eaves = rings[0];
        var lower = eaves.Select(p => p - Vector3.UnitY * thickness).ToArray();
        var inner = Ring(half * 0.72f, ridge / 2, height, 0, 0, across, along).Select(p => p + Vector3.UnitY * height * 0.08f).ToArray();
        for (var k = 0; k < eaves.Length; k++)
        {
            var next = (k + 1) % eaves.Length;
            s.Color = tile.Darker(0.28f) with { Leaf = Craft.Eaves };
            s.Quad(lower[next], eaves[next], eaves[k], lower[k]);
            s.Pen = pen;
            s.Color = Palette.DarkWood.Lighter(0.1f);
            s.Quad(inner[next], lower[next], lower[k], inner[k]);
            s.Pen = pen with { Paint = paint };
        }

        // The ridge and the hips.
        var bare = tile.Darker(0.12f) with { Leaf = Craft.None };
        s.Color = bare;
        var beam = Math.Clamp(height * 0.11f, 0.09f, 0.26f);
        var top = height + beam * 0.3f;
        if (ridge > 0)
        {
            var end = ridge / 2;
            s.Beam(
                beam,
                beam * 1.3f,
                new(-end - beam, top + beam * 0.9f, 0),
                new(-end * 0.75f, top, 0),
                new(end * 0.75f, top, 0),
                new(end + beam, top + beam * 0.9f, 0));
            s.Color = tile.Lighter(0.15f) with { Leaf = Craft.None };
            s.Beam(beam * 1.3f, beam * 0.4f, new(-end * 0.75f, top + beam * 0.75f, 0), new(end * 0.75f, top + beam * 0.75f, 0));
            // A fish tail at each end keeps the fire away.
            s.Pen = pen;
            s.Color = Palette.Gold;
            s.Twice(side => s.Beam(
                beam * 0.8f,
                beam * 1.3f,
                new(side * (end - beam * 0.9f), top + beam, 0),
                new(side * (end + beam * 0.6f), top + beam * 1.6f, 0),
                new(side * (end + beam * 0.9f), top + beam * 3, 0),
                new(side * (end + beam * 0.1f), top + beam * 3.7f, 0)));
        }
        else
            s.At(0, height - beam * 0.4f, 0, () =>
            {
                s.Color = Palette.Gold;
                s.Lathe(
                    10,
                    (beam * 1.2f, 0),
                    (beam * 0.6f, beam),
                    (beam * 1.3f, beam * 1.8f),
                    (beam * 1.2f, beam * 2.6f),
                    (beam * 0.35f, beam * 3.4f),
                    (0, beam * 5));
            });
        foreach (var corner in (ReadOnlySpan<int>)[0, across, across + along, 2 * across + along])
        {
            var path = rings.Select(ring => ring[corner] + Vector3.UnitY * beam * 0.25f).ToArray();
            var tip = path[0] + (path[0] - path[1]) * 0.12f + Vector3.UnitY * beam;
            s.Pen = pen with { Paint = paint };
            s.Color = bare;
            s.Beam(beam * 0.75f, beam * 0.8f, [tip, .. path]);
            if (width < 5)
                continue;
            // Small beasts sit in a row above each corner.
            s.Pen = pen;
            s.Color = Palette.Gold;
            for (var i = 0; i < 3; i++)
                s.Lathe(
                    Vector3.Lerp(path[0], path[1], 0.12f + i * 0.26f) + Vector3.UnitY * beam * 0.3f,
                    5,
                    (beam * 0.36f, 0),
                    (beam * 0.42f, beam * 0.7f),
                    (0, beam * 1.5f));
        }
        s.Pen = pen;
        s.Color = color;

        // The rows of tiles run straight down from the ridge, and begin at the eaves.
        Vector2 OnTiles(Vector3 place, int side)
        {
            var isFront = side % 2 == 0;
            var run = isFront ? half.Y - MathF.Abs(place.Z) : half.X - MathF.Abs(place.X);
            var steep = height / (isFront ? half.Y : half.X - ridge / 2);
            return new Vector2(isFront ? place.X : place.Z, -run * MathF.Sqrt(1 + steep * steep)) / Craft.SizeOf(Craft.Tiles);
        }
    }

    /// <summary>Tiles are bright at the ridge and deeper towards the eaves.</summary>
    static void Sunlit(this Sculptor s, Color tile, float height, Action draw)
    {
        var (foot, rise) = (s.Place.Translation.Y, height * s.Place.M22);
        var (low, high) = (tile.Darker(-0.12f), tile.Darker(-0.22f).Lighter(0.12f));
        s.Blend(draw, place => Color.Lerp(low, high, Math.Clamp((place.Y - foot) / rise, 0, 1)));
    }

    /// <summary>Draws a round roof with a golden knob; its eaves lie at height 0.</summary>
    public static void RoundRoof(
        this Sculptor s, float radius, float height, Material tile, float open = 0, MeshPaint paint = MeshPaint.Dye, int sides = 24)
    {
        var pen = s.Pen;
        var color = s.Color;
        ReadOnlySpan<float> steps = [0, 0.25f, 0.55f, 1];
        var edge = Math.Clamp(height * 0.08f, 0.07f, 0.2f);
        tile = tile with { Leaf = Craft.Tiles };
        s.Pen = pen with { Paint = paint, IsSmooth = true };
        s.Color = tile;
        var rings = steps.ToArray().Select(t => Enumerable.Range(0, sides).Select(k => At(t, k)).ToArray()).ToArray();
        s.Sunlit(tile, height, () => s.Wrap(rings));
        s.Pen = pen with { Paint = paint };
        for (var k = 0; k < sides; k++)
        {
            s.Color = tile.Darker(0.28f) with { Leaf = Craft.Eaves };
            var a = At(0, k);
            var b = At(0, k + 1);
            var down = Vector3.UnitY * edge;
            s.Quad(b - down, b, a, a - down);
            s.Color = Palette.DarkWood.Lighter(0.1f);
            var (inA, inB) = (a * new Vector3(0.7f, 1, 0.7f), b * new Vector3(0.7f, 1, 0.7f));
            s.Quad(inB, b - down, a - down, inA);
        }
        s.Pen = pen;
        if (open == 0)
        {
            s.Color = Palette.Gold;
            var knob = Math.Clamp(radius * 0.13f, 0.12f, 0.45f);
            s.Lathe(
                new Vector3(0, height - knob * 0.5f, 0),
                12,
                (knob * 0.9f, 0),
                (knob * 0.5f, knob),
                (knob * 1.1f, knob * 2),
                (knob * 0.25f, knob * 3.4f),
                (0, knob * 4.4f));
        }
        s.Pen = pen;
        s.Color = color;

        Vector3 At(float t, int k)
        {
            var (sin, cos) = MathF.SinCos(k * MathF.Tau / sides);
            var r = radius + (open - radius) * t;
            return new Vector3(-sin * r, height * (0.5f * t + 0.5f * t * t), -cos * r);
        }
    }

    /// <summary>The corners of the roof at one height, clockwise from above, beginning at the front right.</summary>
    /// <param name="t">0 at the eaves, 1 at the ridge.</param>
    static Vector3[] Ring(Vector2 half, float ridge, float height, float lift, float t, int across, int along)
    {
        var (x, z) = (half.X + (ridge - half.X) * t, half.Y * (1 - t));
        // Flat at the eaves, steep below the ridge.
        var y = height * (0.55f * t + 0.45f * t * t);
        var ring = new List<Vector3>();
        Side(across, s => new(-x * s, -z), isLong: true);
        Side(along, s => new(-x, z * s), isLong: false);
        Side(across, s => new(x * s, z), isLong: true);
        Side(along, s => new(x, -z * s), isLong: false);
        return [.. ring];

        void Side(int count, Func<float, Vector2> at, bool isLong)
        {
            for (var i = 0; i < count; i++)
            {
                var s = 2f * i / count - 1;
                var raised = lift * (1 - t) * (1 - t) * MathF.Pow(MathF.Abs(s), 4);
                var place = at(s) * (1 + 0.05f * raised);
                ring.Add(new Vector3(place.X, y + raised, place.Y));
            }
        }
    }
}
