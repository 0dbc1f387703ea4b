using Engine;
using Pack.Figurines;
using Pack.Lands;

namespace Pack.Models;

/// <summary>The paintwork of all that is built: tiles, stones, wood and what carpenters and painters add.</summary>
static class Craft
{
    public const string Path = "models/craft.qpk";

    /// <summary>Its leaves. Trees have theirs where wood has its own, so that they can stand in a courtyard.</summary>
    public const int None = 0, Wood = Wilds.Bark, Stone = 2, Tiles = 3, Eaves = 4, Lattice = 5, Door = 6, Frieze = 7, Plaster = 8,
        Polish = 9, Earth = 10, Straw = 11, Cloth = 12;

    /// <summary>What shows whole on each face, whatever its size.</summary>
    public static bool IsWhole(int leaf) => leaf is Lattice or Door or Cloth;

    /// <summary>What runs along a face, and is as high as it.</summary>
    public static bool IsBand(int leaf) => leaf is Frieze or Eaves;

    /// <summary>How many metres a leaf spans.</summary>
    public static float SizeOf(int leaf) => leaf switch
    {
        Tiles => 2.4f,
        Eaves => 1.2f,
        Stone => 2.4f,
        Frieze => 1.6f,
        Wood => 1.6f,
        _ => 2,
    };

    public static Job Job() => new("game/" + Path, [], static bundle =>
    {
        using var paintwork = Paint();
        bundle.Add("paintwork", "texture", paintwork.ToPng());
    });

    static Brush Paint()
    {
        var b = new Brush(256);
        var random = new Random(5);
        Color ink = Color.Parse("#4C1C14"), light = Color.Parse("#FFF6DC"), gold = Color.Parse("#FFD070"), red = Color.Parse("#A03428");
        var wood = Color.Parse("#7C3828");

        b.Leaf(Wood, () =>
        {
            for (var plank = 0; plank < 4; plank++)
            {
                var x = plank * 25 - 50;
                b.Fill(Brush.Box(x, -50, 25, 100), plank % 2 == 0 ? light.WithAlpha(0.1f) : ink.WithAlpha(0.08f));
                for (var i = 0; i < 5; i++)
                    b.Line($"M{x + 3 + 19 * random.NextSingle()} -60V60", i % 2 == 0 ? light.WithAlpha(0.16f) : ink.WithAlpha(0.14f), 1.4f);
                b.Line($"M{x} -60V60", ink.WithAlpha(0.4f), 2.4f);
            }
        });

        // Courses of dressed blocks, of which none is as light as the next.
        b.Leaf(Stone, () =>
        {
            var joint = Color.Parse("#7C5C38");
            b.Fill(Brush.Box(-50, -50, 100, 100), light.WithAlpha(0.34f));
            for (var course = 0; course < 4; course++)
                for (var i = -1; i < 2; i++)
                {
                    var (x, y) = (i * 50 - 50 + course % 2 * 25, course * 25 - 50);
                    var tone = (course * 3 + (i + 1) % 2 * 5) % 7 / 7f - 0.4f;
                    b.Fill(Brush.Box(x, y, 50, 25), tone > 0 ? light.WithAlpha(tone * 0.5f) : joint.WithAlpha(-tone * 0.24f));
                    b.Line($"M{x + 3} {y + 22}V{y + 3}H{x + 46}", light.WithAlpha(0.4f), 1.6f);
                    b.Line($"M{x} {y}H{x + 50}M{x} {y}V{y + 25}", joint.WithAlpha(0.36f), 1.8f);
                }
        });

        // Round tiles in rows, each of which covers the upper end of the one below it.
        b.Leaf(Tiles, () =>
        {
            for (var column = 0; column < 6; column++)
            {
                var x = (column - 3) * 100 / 6f;
                const float wide = 100 / 6f;
                b.Fill(Brush.Box(x + wide * 0.62f, -50, wide * 0.38f, 100), ink.WithAlpha(0.3f));
                b.Fill(Brush.Box(x + wide * 0.1f, -50, wide * 0.2f, 100), light.WithAlpha(0.34f), 0.8f);
                for (var row = 0; row < 4; row++)
                {
                    var y = row * 25 - 50 + 3;
                    b.Line($"M{x} {y - 1.4f}q{wide * 0.32f} 5 {wide * 0.64f} 0", light.WithAlpha(0.3f), 1.4f);
                    b.Line($"M{x} {y + 0.6f}q{wide * 0.32f} 5 {wide * 0.64f} 0", ink.WithAlpha(0.36f), 1.8f);
                }
            }
        });

        // The round ends of the tiles.
        b.Leaf(Eaves, () =>
        {
            b.Fill(Brush.Box(-50, -50, 100, 100), ink.WithAlpha(0.3f));
            for (var i = 0; i < 3; i++)
                b.At(i * 100 / 3f - 33.3f - 4, 0, () =>
                {
                    b.Fill(Brush.Oval(0, 0, 14, 42), gold);
                    b.Line(Brush.Oval(0, 0, 9, 26), red.WithAlpha(0.8f), 4);
                });
        });

        b.Leaf(Lattice, () =>
        {
            b.Line("M-50 -50H50V50H-50Z", wood, 14);
            b.Line("M-16 -44V44M16 -44V44M-44 -16H44M-44 16H44", wood, 5);
            b.Line("M0 -16V16M-16 0H16", wood, 4);
        });

        b.Leaf(Door, () => b.Both(_ =>
        {
            b.Fill(Brush.Box(0, -50, 50, 100), red);
            b.Fill(Brush.Box(7, -42, 36, 46), Color.Parse("#FFE0A0"));
            b.Line("M19 -42V4M31 -42V4M7 -30H43M7 -18H43M7 -7H43", red, 4);
            b.Line("M8 14H42V42H8Z", gold, 3);
            b.Fill("M25 19L33 28L25 37L17 28Z", gold);
            b.Line("M0 -50V50", ink, 3);
        }));

        // Beams are painted in green and blue, with golden lines.
        b.Leaf(Frieze, () =>
        {
            b.Fill(Brush.Box(-50, -50, 100, 100), Color.Parse("#2C7C74"));
            b.Fill("M-50 -50H-22L-6 0L-22 50H-50ZM50 -50H22L6 0L22 50H50Z", Color.Parse("#2C5CA0"));
            b.Line("M-22 -50L-6 0L-22 50M22 -50L6 0L22 50", gold, 5);
            b.Fill(Brush.Oval(-50, 0, 13, 26), gold);
            b.Fill(Brush.Oval(50, 0, 13, 26), gold);
            b.Line("M-60 -46H60M-60 46H60", gold, 9);
        });

        b.Leaf(Plaster, () =>
        {
            for (var i = 0; i < 26; i++)
            {
                var (x, y, size) = (random.NextSingle() * 100 - 50, random.NextSingle() * 100 - 50, 6 + 10 * random.NextSingle());
                var tone = i % 2 == 0 ? light.WithAlpha(0.07f) : ink.WithAlpha(0.05f);
                b.Seamless(() => b.Fill(Brush.Oval(x, y, size, size * 0.6f), tone, 4));
            }
        });

        // What a ball of polished metal shows: the sky above, a dark edge of the land, and the ground's light from below.
        b.Leaf(Polish, () =>
        {
            var brown = Color.Parse("#8C4818");
            b.Fill(Brush.Box(-50, -50, 100, 100), light.WithAlpha(0.6f), -44, light.WithAlpha(0), 4);
            b.Fill("M-50 10Q0 36 50 10V26Q0 52 -50 26Z", brown.WithAlpha(0.55f), 4);
            b.Fill(Brush.Oval(-8, -19, 15, 10), Color.White, 4);
        });

        b.Leaf(Earth, () =>
        {
            for (var i = 0; i < 70; i++)
            {
                var (x, y, size) = (random.NextSingle() * 100 - 50, random.NextSingle() * 100 - 50, 0.8f + 1.6f * random.NextSingle());
                b.Seamless(() => b.Fill(
                    Brush.Oval(x, y, size * 1.5f, size), i % 3 == 0 ? light.WithAlpha(0.4f) : Color.Parse("#6C4430").WithAlpha(0.24f)));
            }
        });

        b.Leaf(Straw, () =>
        {
            for (var i = 0; i < 150; i++)
            {
                var (x, y) = (random.NextSingle() * 100 - 50, random.NextSingle() * 100 - 50);
                var tone = i % 2 == 0 ? light.WithAlpha(0.3f) : ink.WithAlpha(0.26f);
                b.Seamless(() => b.Line($"M{x} {y}q2 8 {i % 5 - 2} 17", tone, 1.5f));
            }
            for (var row = 0; row < 3; row++)
                b.Fill(Brush.Box(-50, row * 33.3f - 50, 100, 6), ink.WithAlpha(0.25f), 2);
        });

        // A banner, with a sun in its middle.
        b.Leaf(Cloth, () =>
        {
            b.Fill(Brush.Box(-34, -60, 12, 120), ink.WithAlpha(0.3f), 5);
            b.Fill(Brush.Box(14, -60, 14, 120), ink.WithAlpha(0.3f), 5);
            b.Fill(Brush.Box(-12, -60, 12, 120), light.WithAlpha(0.25f), 5);
            b.Line("M-44 -60V44H44V-60", gold, 7);
            b.Line(Brush.Oval(0, -6, 24, 15), gold, 6);
            b.Fill(Brush.Oval(0, -6, 11, 7), gold);
        });
        return b;
    }
}
