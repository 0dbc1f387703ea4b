/*
 * Holds what the shapes of this set have in common: colours, glazes, a box to build with and the
 * painted patterns. A glaze picks its pattern by the number of a leaf, and Paint draws one leaf
 * under each of those numbers. Leaves are drawn in coordinates from -50 to 50 with y pointing
 * down, and later strokes cover earlier ones.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using static Pack.Figurines.Brush;

namespace Pack.Sets;

/// <summary>The paintwork and the materials that the kit shares.</summary>
static class Decor
{
    /// <summary>
    /// These numbers tie glazes to the drawings in Paint. A new one needs its own value and a leaf
    /// there.
    /// </summary>
    public const int Tiles = 1,
        Fret = 2,
        Brocade = 3,
        Border = 4,
        Clouds = 5,
        Mountains = 6,
        Twig = 7,
        Roundel = 8,
        Planks = 9,
        Frieze = 10,
        Bricks = 11,
        Blossoms = 12;

    public static readonly Color Red = Color.Parse("#A82E2A"),
        Wine = Color.Parse("#6E1F26"),
        Gilt = Color.Parse("#EBB654"),
        Rosewood = Color.Parse("#4A2622"),
        Teal = Color.Parse("#1F6468"),
        Paper = Color.Parse("#F6E3BC"),
        Marble = Color.Parse("#CFC6C4");

    /// <summary>
    /// Static fields are set in the order of the text, so the colours have to stand above the
    /// glazes made from them.
    /// </summary>
    public static readonly Glaze Gold = Glaze.Metal(Gilt),
        Lacquer = Glaze.Gloss(Red),
        Wood = Glaze.Gloss(Rosewood),
        Band = new(Teal, Leaf: Border, Tile: Glaze.Band);

    static readonly Color s_joint = new(0.08f, 0.04f, 0.05f, 0.45f);

    /// <summary>A box on its bottom's middle, darker towards its foot.</summary>
    public static void Block(this Clay c, Glaze glaze, Vector3 bottom, Vector3 size)
    {
        // Half edges, so that each face lies at the box's middle plus or minus one of them.
        var (x, y, z) = (Vector3.UnitX * size.X / 2, Vector3.UnitY * size.Y / 2, Vector3.UnitZ * size.Z / 2);
        // Each face has its outward direction, then its right and up. Right cross up points
        // inwards for all six; a changed entry must keep that, or its face turns over. Only
        // upright faces have y as up and get the shading, down to 0.78. An edge below 1 m stays in
        // one step, one of 5 m gets 6.
        foreach (var (face, right, up) in new[] { (-z, x, y), (z, -x, y), (x, z, y), (-x, -z, y), (y, x, z), (-y, x, -z) })
            c.Sheet(glaze, bottom + y + face, right, up, Steps(right), Steps(up), (_, v) => up == y ? 1 - 0.22f * v : 1);

        // Lamps light corners, so large faces need some between.
        static int Steps(Vector3 half) => 1 + (int)(half.Length() * 2);
    }

    public static Brush Paint()
    {
        var b = new Brush(384);
        b.Leaf(Tiles, () =>
        {
            // Two opposite quarters are lightened, which gives a chequered floor.
            b.Fill(Box(-50, -50, 50, 50) + Box(0, 0, 50, 50), Color.White.WithAlpha(0.05f));
            b.Line("M-50 -50H50V50H-50Z M0 -50V50 M-50 0H50", s_joint, 1);
            b.Line("M0 -13L13 0L0 13L-13 0Z", Gilt.WithAlpha(0.5f), 0.9f);
            b.At(0, 0, () => b.Blossom(Gilt.WithAlpha(0.55f)), scale: 0.45f);
        });
        b.Leaf(Fret, () => b.Around(4, () => b.Line("M-50 -50H50 M-18 -34H34V18 M-18 -50V-18H18 M18 -50V-34 M0 -18V0", Rosewood, 4.5f)));
        b.Leaf(Brocade, () => b.Weave(Pattern.Roundels, Gilt.WithAlpha(0.4f)));
        b.Leaf(Border, () => b.Border(4, Gilt));
        b.Leaf(Clouds, () => b.Weave(Pattern.Clouds, Gilt.WithAlpha(0.85f)));
        b.Leaf(Mountains, () => Landscape(b));
        b.Leaf(Twig, () => b.Twig(Color.Parse("#D9465A")));
        b.Leaf(Roundel, () =>
        {
            b.Around(14, () => b.At(0, -42, () => b.Cloud(Gilt), scale: 0.3f));
            b.Line(Oval(0, 0, 48) + Oval(0, 0, 36), Gilt, 1.2f);
            b.At(0, 0, () => b.Roundel(Gilt), scale: 0.66f);
        });
        b.Leaf(Planks, () =>
        {
            // Five planks, each 20 high. Multiplying and taking the remainder scatters the values
            // without chance: the shades go 0, 3, 1, 4, 2 times 0.04, and the end joints fall at
            // -45, -8, 29, -24 and 13. The grain starts between -48 and -19 and is 52 long, so it
            // stays inside the leaf.
            for (var i = 0; i < 5; i++)
            {
                b.Fill(Box(-50, i * 20 - 50, 100, 20), s_joint.WithAlpha(i * 3 % 5 * 0.04f));
                b.Line($"M-50 {i * 20 - 49}H50 M{i * 37 % 90 - 45} {i * 20 - 49}v20", s_joint, 1);
                b.Line($"M{i * 23 % 40 - 48} {i * 20 - 42}q25 3 52 0 m-38 6q18 -2 36 0", s_joint.WithAlpha(0.16f), 0.7f);
            }
        });
        b.Leaf(Frieze, () =>
        {
            const string panel = "M-46 0L-30 -30H30L46 0L30 30H-30Z";
            b.Fill(panel, Color.Parse("#22386B"));
            b.Line(panel + "M-50 -44H50 M-50 44H50", Gilt, 3.5f);
            b.At(0, 2, () => b.Cloud(Gilt), scale: 1.15f);
        });
        b.Leaf(Bricks, () =>
        {
            for (var i = 0; i < 12; i++)
            {
                // No upright joint lies on the border of the pattern, where it would be lost.
                var brick = Box(i % 3 * 50 - 62.5f - i / 3 % 2 * 25, i / 3 * 25 - 50, 50, 25);
                // The first and last brick of a row are two parts of one that runs across the
                // border, as they lie 100 apart. They take their shade from the row alone, so that
                // they match where the pattern repeats; only the middle brick varies freely.
                b.Fill(brick, s_joint.WithAlpha(i % 3 == 1 ? i * 7 % 4 * 0.04f : i / 3 % 3 * 0.03f));
                b.Line(brick, s_joint.WithAlpha(0.22f), 1);
            }
        });
        b.Leaf(Blossoms, () => b.Weave(Pattern.Blossoms, Color.Parse("#2F5AA8")));
        return b;
    }

    /// <summary>Blue and green peaks that rise out of mist.</summary>
    static void Landscape(Brush b)
    {
        b.Fill(Oval(24, -32, 5, 7), Red);
        // Listed from back to front, since each peak covers those before it. Each is drawn from
        // its own top and fades from full colour at 8 to nothing at 44, where its foot is.
        foreach (var (x, top, width, color) in new[]
        {
            (-6, -34, 17, "#7FA7A8"),
            (34, -16, 18, "#7FA7A8"),
            (-34, -22, 18, "#3F7F8C"),
            (10, -8, 19, "#2F6F86"),
            (-20, 10, 22, "#2E7A68"),
            (36, 16, 22, "#1F5F60"),
        })
            b.At(x, top, () => b.Fill(
                $"M{-width * 1.4f} 44 Q{-width} 30 {-width * 0.7f} 16 q3 -6 6 -2 Q-4 0 0 0 "
                    + $"T{width * 0.45f} 14 q4 -3 6 6 Q{width} 34 {width * 1.4f} 44Z",
                Color.Parse(color),
                8,
                Color.Parse(color).WithAlpha(0),
                44));
        // Drawn last, so that the clouds lie over the peaks.
        foreach (var (x, y) in new[] { (-30, -36), (12, 20), (-34, 30) })
            b.At(x, y, () => b.Cloud(Color.White.WithAlpha(0.85f)), scale: 0.36f);
    }
}
