/*
 * Makes one piece of the way as a net of points, with or without a ford, and the stream that fills
 * the ford. Draw picks the places of the trees first, because the shade on the ground depends on
 * them; Place then gives each point its height, Dress its colour and leaf, and Weave joins the
 * points to triangles. Whatever varies along z does so through Wave, in whole waves a piece, which
 * is what lets the ends of pieces meet.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using Pack.Models;
using static Pack.Figurines.Profile;

namespace Pack.Lands;

/// <summary>
/// 100 m of a way between wooded hills, for hunters and armies. Each piece fits every other along z, and is level where things stand.
/// </summary>
static class Ground
{
    /// <summary>
    /// The piece holds 40 whole tiles along z, so the pictures also fit at its ends. Ford is half
    /// the width of the water.
    /// </summary>
    const float Length = 100, Step = Length / 64, Tile = 2.5f, Level = 24, Ford = 11, Depth = 0.55f;

    /// <summary>They follow the way and its tracks, and are wider apart where nobody rides.</summary>
    static readonly float[] s_columns = [.. Columns().Skip(1).Reverse().Select(static x => -x), .. Columns()];

    /// <summary>
    /// Gives one side from the middle outwards; s_columns mirrors it without the 0, so that the
    /// middle is there once. The columns are dense around 1.6 and 3.2, where Dress puts the ruts.
    /// </summary>
    static IEnumerable<float> Columns()
    {
        float[] near = [0, 0.7f, 1.2f, 1.6f, 2, 2.8f, 3.2f, 3.6f, 4.2f, 5, 6, 7, 8, 9, 10.3f];
        foreach (var x in near)
            yield return x;
        // The step grows before it is added: 12, 14.44, 17.42 and so on to about 121.
        for (var (x, step) = (12f, 2f); x < 130; x += step *= 1.22f)
            yield return x;
    }

    public static Mesh Draw(Land land, bool hasFord)
    {
        var trees = Grove(hasFord);
        var rows = (int)(Length / Step) + 1;
        var vertices = new MeshVertex[rows * s_columns.Length];
        for (var i = 0; i < vertices.Length; i++)
        {
            // x is the distance from the middle of the way before Place bends it. Dress gets this
            // one, so that colours follow the bends.
            var (x, z) = (s_columns[i % s_columns.Length], i / s_columns.Length * Step - Length / 2);
            var at = Place(x, z, hasFord);
            var (color, leaf) = Dress(land, x, at);
            vertices[i] = new MeshVertex
            {
                Position = at,
                Normal = MeshVertex.PackDirection(
                    Vector3.Normalize(Vector3.Cross(Place(x, z + 0.5f, hasFord) - at, Place(x + 0.5f, z, hasFord) - at))),
                Color = color.WithAlpha(Shade(trees, at)).Packed,
                Uv = MeshVertex.PackUv(new Vector2(at.X, z) / Tile),
                Bones = MeshVertex.PackBones(0, leaf: leaf),
            };
        }
        var ground = Weave(vertices, s_columns.Length);
        if (land.Tree == null)
            return ground;
        var clay = new Clay(isFar: true);
        foreach (var (place, size) in trees)
            clay.At(place, () => land.Tree(clay), new Vector3(0, place.Z * 40, 0), new Vector3(size));
        return Mesh.Join([ground, clay.ToMesh("grove")]);
    }

    /// <summary>Deep in the middle, light where it is shallow, and rippled along its way.</summary>
    public static Mesh Stream()
    {
        // The rows reach 13 m, just past the farthest shore at 11 + 1.5, so that the sheet ends
        // below the ground.
        float[] rows = [-13, -11.5f, -10, -8, -5, -2, 2, 5, 8, 10, 11.5f, 13];
        const int across = 131;
        var vertices = new MeshVertex[rows.Length * across];
        for (var i = 0; i < vertices.Length; i++)
        {
            var (x, z) = (i % across * 2 - 130, rows[i / across]);
            var shallow = Soft(MathF.Abs(z) - 3 + 1.5f * MathF.Sin(x * 0.21f), 8);
            vertices[i] = new MeshVertex
            {
                Position = new(x, -0.1f, z),
                Normal = MeshVertex.PackDirection(Vector3.UnitY),
                Color = Color.Lerp(Color.Parse("#3A8CA6"), Color.Parse("#A4DCD4"), shallow).Packed,
                Uv = MeshVertex.PackUv(new Vector2(x, z) / 6),
                Bones = MeshVertex.PackBones(0, paint: MeshPaint.Water, leaf: Wilds.Ripples),
            };
        }
        return Weave(vertices, across);
    }

    /// <summary>
    /// Needs the points row by row, with x and z rising, or the triangles would face down. Corners
    /// are 16 bits wide, so a net may have at most 65536 points.
    /// </summary>
    static Mesh Weave(MeshVertex[] vertices, int across)
    {
        var corners = new List<ushort>();
        for (var i = 0; i + across + 1 < vertices.Length; i++)
            if (i % across < across - 1)
            {
                // The test above leaves out the last column, which has no neighbour to its right.
                var (a, b, c, d) = ((ushort)i, (ushort)(i + across), (ushort)(i + across + 1), (ushort)(i + 1));
                corners.AddRange((i + i / across) % 2 == 0 ? [a, b, c, a, c, d] : [d, a, b, d, b, c]);
            }
        return new Mesh(vertices, [.. corners], corners.Count);
    }

    static Vector3 Place(float x, float z, bool hasFord)
    {
        // How far inside the water the place is. Without a ford it is so far outside that the
        // depth becomes 0.
        var shore = hasFord ? Ford + 1.5f * MathF.Sin(x * 0.21f) - MathF.Abs(z) : -Length;
        // Even where the water ends, or its edge would be as jagged as the net of this ground.
        var depth = MathF.Min(MathF.Max(shore + 1.5f, 0) * 0.07f, Depth);
        var hills = Soft(MathF.Abs(x) - Level, 34) * (10 + 4 * Wave(z, 2, x * 0.09f) + 1.5f * Wave(z, 5, x * 0.2f));
        // The bend belongs to the way and fades out beyond 10 m, before the hills begin at 24.
        var bend = (0.9f * Wave(z, 2, 0) + 0.3f * Wave(z, 5, 1)) * (1 - Soft(MathF.Abs(x) - 10, 8));
        return new(x + bend, hills * Soft(-shore, 22) - depth, z);
    }

    /// <summary>What grows on the hills, in groups.</summary>
    static List<(Vector3 Place, float Size)> Grove(bool hasFord)
    {
        var random = new Random(3);
        var trees = new List<(Vector3, float)>();
        // Draws until 40 have found a place, so a stricter condition takes more tries but gives no
        // fewer trees.
        while (trees.Count < 40)
        {
            // From 29 to 91 m aside, the power crowding them towards the way; the next line picks
            // the side.
            var (x, z) = (Level + 5 + 62 * MathF.Pow(random.NextSingle(), 1.4f), (random.NextSingle() - 0.5f) * Length);
            x *= random.Next(2) * 2 - 1;
            if (Wave(z, 3, x * 0.14f) * Wave(z, 5, -x * 0.1f) < -0.15f || hasFord && MathF.Abs(z) < Ford + 4)
                continue;
            trees.Add((Place(x, z, hasFord), 1.4f + random.NextSingle()));
        }
        return trees;
    }

    /// <summary>Trees on the hills throw no shadows; it is darker below them.</summary>
    static float Shade(List<(Vector3 Place, float Size)> trees, Vector3 at)
    {
        // The darkest tree counts alone, so that overlapping crowns do not add up to black.
        var light = 1f;
        if (MathF.Abs(at.X) > Level)
            foreach (var (place, size) in trees)
                light = MathF.Min(light, 0.4f + 0.6f * Soft(Vector3.Distance(place, at) - 0.6f * size, 1.8f * size));
        return light;
    }

    /// <param name="aside">From the middle of the way.</param>
    static (Color Color, int Leaf) Dress(Land land, float aside, Vector3 at)
    {
        var way = 1 - Soft(MathF.Abs(aside) - land.Way - 0.7f * Wave(at.Z, 9, at.X) - 0.5f * Wave(at.Z, 16, -at.X * 0.7f), 2.4f);
        // Trodden to both sides of a grassy middle.
        way *= 1 - 0.45f * (1 - Soft(MathF.Abs(aside) - 0.2f, 1.2f)) * (land.HasTracks ? 0.5f + 0.5f * Wave(at.Z, 3, 0) : 1);
        var dry = Soft(Wave(at.Z, 3, aside * 0.5f) * Wave(at.Z, 7, -aside * 0.4f), 0.8f);
        var earth = Color.Lerp(land.Earth, land.Earth.Lighter(0.16f), dry);
        if (land.HasTracks)
        {
            // The nested distances give two ruts on each side, at 1.6 and 3.2 m: a pair 1.6 m
            // apart around 2.4. At 1.6 the inner distance is 0.8, which leaves 0.
            var track = 1 - Soft(MathF.Abs(MathF.Abs(MathF.Abs(aside) - 2.4f) - 0.8f), 0.4f);
            earth = Color.Lerp(earth, Worn(land.Earth), track * (0.55f + 0.35f * Wave(at.Z, 7, MathF.Sign(aside))));
        }
        var drift = Soft(Wave(at.Z, 4, at.X * 0.35f) * Wave(at.Z, 7, -at.X * 0.2f) + 0.25f * Wave(at.Z, 13, at.X * 0.9f), 0.7f);
        var color = Color.Lerp(land.Grass, land.Hay, 0.5f + 0.5f * Wave(at.Z, 3, at.X * 0.22f));
        color = Color.Lerp(color, land.Litter, drift * 0.6f);
        color = Color.Lerp(color, earth, way);
        // Shore and bed come last and go by height, so that they also cover the way where it
        // passes through the ford.
        color = Color.Lerp(color, land.Shore, Soft(0.02f - at.Y, 0.12f));
        color = Color.Lerp(color, land.Bed, Soft(-at.Y - 0.12f, 0.35f));
        // Wet ground comes before the way, and the way before the grass. Beyond 32 m the ground
        // has no leaf at all.
        return (color, at.Y < -0.05f ? Wilds.Stone : way > 0.5f ? Wilds.Trail : MathF.Abs(at.X) < Level + 8 ? land.Leaf : 0);
    }

    static Color Worn(Color earth) => new(earth.R * 0.86f, earth.G * 0.76f, earth.B * 0.66f);

    /// <summary>So many whole waves a piece.</summary>
    static float Wave(float z, int count, float phase) => MathF.Sin(z / Length * count * MathF.Tau + phase);
}
