/*
 * Shapes tiles of road with an optional ford, the water for that ford, and two wooden works beside
 * them, all by giving faces to a Sculptor. Draw gets its corners from At and the colour of each
 * triangle from ColorAt; both bend the road by the same wave, so the paint follows the ground.
 * What varies along z goes through Wave in whole waves a tile, or hangs on the distance from the
 * middle alone, and so both ends of a tile match. Soft comes from Battlefield through the static
 * using.
 */
using System.Numerics;
using Engine;
using static Pack.Models.Battlefield;

namespace Pack.Models;

/// <summary>Tiles of road between hills, 100 m along z; each fits every other. They are level as far as things are put on them.</summary>
static class MarchGround
{
    /// <summary>
    /// Road and Ford are measured from the middle line to one side, Level likewise: hills begin
    /// where x is beyond 24 on either hand. Cell has to divide Length, or the last row would
    /// overshoot the tile; here it makes 50 rows.
    /// </summary>
    const float Length = 100, Cell = 2, Level = 24, Road = 7.5f, Ford = 11, Depth = 0.55f;

    public sealed record Land(string Name, Color Ground, Color Patches, Color Road);

    public static readonly Land[] Lands =
    [
        new("meadow", Palette.Grass.Darker(0.06f), Palette.Leaf.Darker(0.06f), Palette.Earth),
        new("autumn", Color.Parse("#C2B06A"), Color.Parse("#CC8A4E"), Color.Parse("#C4A582")),
        new("desert", Color.Parse("#EBCB92"), Color.Parse("#DDB074"), Color.Parse("#CDA574")),
        new("snow", Color.Parse("#F2F5FA"), Color.Parse("#D3DFEE"), Color.Parse("#BFB8B6")),
    ];

    public static void Draw(Sculptor s, Land land, bool hasFord)
    {
        s.Pen = new Pen(MeshPaint.Own, HasOutline: false);
        s.Grain = 0.018f;
        // The cells grow wider where nobody rides.
        float[] right =
        [
            .. Enumerable.Range(0, 9).Select(static i => i * 1.5f),
            14,
            16,
            18,
            21,
            24,
            27,
            31,
            35,
            40,
            46,
            53,
            61,
            70,
            82,
            100,
            130,
        ];
        // The mirrored half skips its 0, which would otherwise stand twice and give a strip
        // without width.
        float[] columns = [.. right.Skip(1).Reverse().Select(static x => -x), .. right];
        foreach (var (from, to) in columns.Zip(columns.Skip(1)))
            for (var z = -Length / 2; z < Length / 2; z += Cell)
            {
                var a = At(from, z);
                var b = At(from, z + Cell);
                var c = At(to, z + Cell);
                var d = At(to, z);
                s.Color = ColorAt(land, (a + b + c) / 3);
                s.Triangle(a, b, c);
                s.Color = ColorAt(land, (a + c + d) / 3);
                s.Triangle(a, c, d);
            }

        Vector3 At(float x, float z)
        {
            // Positive in the ford and negative on land. Without a ford it is -100 all over, so no
            // bed is dug.
            var shore = hasFord ? Ford + 1.5f * MathF.Sin(x * 0.21f) - MathF.Abs(z) : -Length;
            var hills = Soft(MathF.Abs(x) - Level, 30) * (9 + 4 * Wave(z, 2, x * 0.09f) + 1.5f * Wave(z, 5, x * 0.3f));
            // The slow wave carries the road 0.7 m to either side and fades out beyond 10 m from
            // the middle. ColorAt repeats it, so change both together.
            var astray = 0.4f * Wave(z, 17, x * 2.3f) + 0.7f * Wave(z, 2, 0) * (1 - Soft(MathF.Abs(x) - 10, 8));
            return new(x + astray, hills * Soft(-shore, 22) - Depth * Soft(shore, 3), z);
        }
    }

    public static void Water(Sculptor s)
    {
        s.Pen = new Pen(MeshPaint.Water, HasOutline: false);
        s.Grain = 0.015f;
        for (var x = -130f; x < 130; x += Cell)
            for (var z = -Ford - 1; z < Ford + 1; z += Cell)
            {
                s.Color = Palette.Water.Lighter(0.025f * MathF.Abs(z + Cell / 2));
                s.Quad(new(x, -0.1f, z), new(x, -0.1f, z + Cell), new(x + Cell, -0.1f, z + Cell), new(x + Cell, -0.1f, z));
            }
    }

    /// <summary>4 m of a palisade along x.</summary>
    public static void Stakes(Sculptor s)
    {
        for (var i = 0; i < 9; i++)
        {
            s.Color = Palette.Wood.Darker(i % 3 * 0.07f);
            s.Lathe(new Vector3(i * 0.45f - 1.8f, 0, 0), 5, (0.24f, 0), (0.22f, s.Between(2.1f, 2.6f)), (0, 3));
        }
        s.Color = Palette.DarkWood;
        s.Beam(0.14f, 0.18f, new(-2, 1.5f, -0.26f), new(2, 1.5f, -0.26f));
    }

    /// <summary>A lookout on four legs, whose roof takes a dye.</summary>
    public static void Tower(Sculptor s)
    {
        s.Color = Palette.DarkWood;
        s.Twice(x => s.Twice(z =>
        {
            s.Beam(0.26f, 0.26f, new(1.5f * x, 0, 1.5f * z), new(x, 7, z));
            // Each brace climbs to the next leg round: from x = z = 1 it ends at (-1.2, 4.2, 1.2),
            // and the leaning leg there is 1.2 out at that height.
            s.Beam(0.14f, 0.14f, new(1.45f * x, 0.6f, 1.45f * z), new(-1.2f * z, 4.2f, 1.2f * x));
        }));
        s.Color = Palette.Wood;
        s.Box(new Vector3(0, 4.5f, 0), new Vector3(3, 1.1f, 3));
        s.Pen = new Pen(MeshPaint.Dye);
        s.Color = Palette.SlateTile;
        s.Lathe(new Vector3(0, 6.9f, 0), 4, (2.7f, 0), (1.1f, 0.7f), (0, 1.7f));
    }

    static Color ColorAt(Land land, Vector3 at)
    {
        var grass = Color.Lerp(
            land.Ground,
            land.Patches,
            Soft(Wave(at.Z, 4, at.X * 0.35f) * Wave(at.Z, 7, -at.X * 0.2f) + at.Y * 0.04f, 0.9f));
        // Takes the bend out again, so that the distance is from the road as it lies, not from x =
        // 0.
        var fromMiddle = MathF.Abs(at.X - 0.7f * Wave(at.Z, 2, 0));
        var road = land.Road.Darker(fromMiddle is > 1.5f and < 3 ? 0.06f : 0.02f * Wave(at.Z, 9, at.X));
        // The larger share wins: whatever lies below zero, such as the bed of the ford, is painted
        // as road however far it is from the middle.
        return Color.Lerp(grass, road, MathF.Max(Soft(Road + 1 + Wave(at.Z, 6, at.X) - fromMiddle, 2), Soft(-at.Y, 0.1f)));
    }

    /// <summary>So many whole waves a tile.</summary>
    static float Wave(float z, int count, float phase) => MathF.Sin(z / Length * count * MathF.Tau + phase);
}
