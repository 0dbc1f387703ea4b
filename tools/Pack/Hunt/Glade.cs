/*
 * Builds the ground of the hunt as meshes: Ground makes a piece of land with or without a ford,
 * and Stream the water that lies in the ford. Both fill a grid of vertices row by row along z and
 * hand it to Weave, which joins it into triangles. Place gives the height of a spot, and Dress
 * derives colour and leaf from that result. Pieces join end to end because along z they depend
 * only on Wave, with its whole counts, and on the distance from the middle.
 */
using System.Numerics;
using Engine;
using Pack.Models;
using static Pack.Models.Battlefield;

namespace Pack.Hunt;

/// <summary>
/// The ground of the hunt: 100 m of a trail through an autumn glade, between hills. Each piece fits every other along z, and is level
/// where things stand.
/// </summary>
static class Glade
{
    /// <summary>
    /// Length must be a whole number of Steps, here 80. Level is where the hills begin to either
    /// side, and Ford is half the ford's width before its banks waver.
    /// </summary>
    const float Length = 100, Step = 1.25f, Level = 24, Ford = 11, Depth = 0.55f;

    static readonly Color s_grass = Color.Parse("#A4AC48"),
        s_hay = Color.Parse("#D8C468"),
        s_litter = Color.Parse("#D07C3C"),
        s_earth = Color.Parse("#DCBC8C"),
        s_shore = Color.Parse("#E8D8B0"),
        s_bed = Color.Parse("#7C8C7C");

    /// <summary>Wider apart where nobody rides.</summary>
    static readonly float[] s_columns = [.. Columns().Skip(1).Reverse().Select(static x => -x), .. Columns()];

    /// <summary>
    /// From 0 outwards: even steps as far as 12.5, then each 1.2 times the last, so 14, 15.8 and on
    /// to about 120.5. These 26 places are mirrored without the 0, which makes 51 columns.
    /// </summary>
    static IEnumerable<float> Columns()
    {
        for (var (x, step) = (0f, Step); x < 130; x += step)
        {
            yield return x;
            if (x >= 12)
                step *= 1.2f;
        }
    }

    public static Mesh Ground(bool hasFord)
    {
        // One row more than there are steps, 81 for 80, so that the last lies at z = 50, where the
        // next piece begins.
        var rows = (int)(Length / Step) + 1;
        var vertices = new MeshVertex[rows * s_columns.Length];
        for (var i = 0; i < vertices.Length; i++)
        {
            // The whole division comes first and gives the row: i = 51 is the first column of row
            // 1, at z = -48.75.
            var (x, z) = (s_columns[i % s_columns.Length], i / s_columns.Length * Step - Length / 2);
            var at = Place(x, z, hasFord);
            var (color, leaf) = Dress(at);
            // The normal is measured on Place half a metre further on, not on the triangles, so it
            // is the same at both ends of a piece and the light shows no seam. Uv advances by a
            // whole 40 along the piece for the same reason.
            vertices[i] = new MeshVertex
            {
                Position = at,
                Normal = MeshVertex.PackDirection(
                    Vector3.Normalize(Vector3.Cross(Place(x, z + 0.5f, hasFord) - at, Place(x + 0.5f, z, hasFord) - at))),
                Color = color.Packed,
                Uv = MeshVertex.PackUv(new Vector2(x, z) / (2 * Step)),
                Bones = MeshVertex.PackBones(0, leaf: leaf),
            };
        }
        return Weave(vertices, s_columns.Length);
    }

    /// <summary>Deep in the middle, light where it is shallow, and rippled along its way.</summary>
    public static Mesh Stream()
    {
        // The rows reach 13, past the farthest place where the ground dips under the water, about
        // 12.6 from the middle.
        float[] rows = [-13, -11.5f, -10, -8, -5, -2, 2, 5, 8, 10, 11.5f, 13];
        const int across = 131;
        var vertices = new MeshVertex[rows.Length * across];
        for (var i = 0; i < vertices.Length; i++)
        {
            var (x, z) = (i % across * 2 - 130, rows[i / across]);
            var shallow = Soft(MathF.Abs(z) - 3 + 1.5f * MathF.Sin(x * 0.21f), 8);
            // The water is flat at -0.1, under the grass at 0 and at most 0.45 above the bed.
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

    static Mesh Weave(MeshVertex[] vertices, int across)
    {
        // Corners are ushort, so a mesh may have 65536 vertices at most; the ground has 51 * 81 =
        // 4131.
        var corners = new List<ushort>();
        for (var i = 0; i + across + 1 < vertices.Length; i++)
            if (i % across < across - 1)
            {
                var (a, b, c, d) = ((ushort)i, (ushort)(i + across), (ushort)(i + across + 1), (ushort)(i + 1));
                // The diagonal changes from column to column, but both ways keep the winding that
                // faces up.
                corners.AddRange((i + i / across) % 2 == 0 ? [a, b, c, a, c, d] : [d, a, b, d, b, c]);
            }
        return new Mesh(vertices, [.. corners], corners.Count);
    }

    static Vector3 Place(float x, float z, bool hasFord)
    {
        // Above 0 in the ford and below it outside. Without a ford it is -100 everywhere, which
        // makes the depth 0.
        var shore = hasFord ? Ford + 1.5f * MathF.Sin(x * 0.21f) - MathF.Abs(z) : -Length;
        // Even where the water ends, or its edge would be as jagged as the net of this ground.
        var depth = MathF.Min(MathF.Max(shore + 1.5f, 0) * 0.07f, Depth);
        // The factor stays between 4.5 and 15.5, so the hills only rise; the second Soft lets them
        // down towards the ford.
        var hills = Soft(MathF.Abs(x) - Level, 34) * (10 + 4 * Wave(z, 2, x * 0.09f) + 1.5f * Wave(z, 5, x * 0.2f));
        return new(x, hills * Soft(-shore, 22) - depth, z);
    }

    static (Color Color, int Leaf) Dress(Vector3 at)
    {
        var middle = 0.9f * Wave(at.Z, 2, 0) + 0.5f * Wave(at.Z, 5, 1);
        var trail = 1 - Soft(MathF.Abs(at.X - middle) - 3.4f - 0.7f * Wave(at.Z, 9, at.X), 2.4f);
        // Trodden to both sides of a grassy middle.
        trail *= 1 - 0.45f * (1 - Soft(MathF.Abs(at.X - middle) - 0.2f, 1.2f));
        var drift = Soft(Wave(at.Z, 4, at.X * 0.35f) * Wave(at.Z, 7, -at.X * 0.2f) + 0.25f * Wave(at.Z, 13, at.X * 0.9f), 0.7f);
        var color = Color.Lerp(s_grass, s_hay, 0.5f + 0.5f * Wave(at.Z, 3, at.X * 0.22f));
        color = Color.Lerp(color, s_litter, drift * 0.6f);
        color = Color.Lerp(color, s_earth, trail);
        // Shore and bed come last, so that they cover the trail where it goes through the water.
        color = Color.Lerp(color, s_shore, Soft(0.02f - at.Y, 0.12f));
        color = Color.Lerp(color, s_bed, Soft(-at.Y - 0.12f, 0.35f));
        return (color, at.Y < -0.05f ? Wilds.Stone : trail > 0.5f ? Wilds.Trail : Wilds.Turf);
    }

    /// <summary>So many whole waves a piece.</summary>
    static float Wave(float z, int count, float phase) => MathF.Sin(z / Length * count * MathF.Tau + phase);
}
