/*
 * Grows single plants out of petals, stalks and small balls, which are added to the Clay that is
 * passed in. Each public method sets up stems and leaves from the ground at y = 0, then uses At to
 * place a blossom that a private method has modelled around its own origin. Most blossoms open
 * towards +y there and are tilted about x by the plant, where a negative angle turns them to -z.
 * Sin and Cos come from Profile and take degrees. Petal angles count from the vertical: 0 stands
 * upright, 90 lies flat, and below 0 the petal closes over the middle.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using static Pack.Figurines.Profile;

namespace Pack.Sets;

/// <summary>What blooms in beds and ponds: one plant each, which looks towards -z.</summary>
static class Flowers
{
    /// <summary>
    /// In each Fading pair the first colour is at the foot and the second at the tip, so s_peony is
    /// dark at its heart and pale at its edges.
    /// </summary>
    static readonly Glaze s_stem = Color.Parse("#5C9048"),
        s_leaf = Fading("#3C8450", "#86C060"),
        s_gloss = Fading("#34804C", "#6CB45C") with { Paint = MeshPaint.Gloss },
        s_grass = Fading("#5C9C48", "#B4DC78").Bare,
        s_pad = Fading("#8CC468", "#3C8858") with { Lining = Color.Parse("#3C7850") },
        s_stamen = Fading("#F4A828", "#FFE27A"),
        s_peony = Fading("#B4245A", "#FFA4C0"),
        s_orchid = Fading("#9C34C4", "#F2CCFF"),
        s_lip = Fading("#FFC848", "#8C1C74"),
        s_lotus = Fading("#FFF4EC", "#F47CA4"),
        s_blueLotus = Fading("#F0FAFF", "#3C7CE4"),
        s_aster = Fading("#F09418", "#FFD848"),
        s_jasmine = Fading("#ECF4D0", "#FFFFFF");

    public static void Peony(Clay c)
    {
        // Each point serves both as the end of a stem and as the place of what it carries, so the
        // two can't drift apart.
        var (top, bud) = (new Vector3(0, 0.46f, -0.02f), new Vector3(-0.22f, 0.47f, -0.04f));
        Stem(c, 0.01f, default, new(0.03f, 0.26f, 0), top);
        // Leaves climb from 0.03 to 0.354 while they shorten from 0.22 to 0.16 and grow steeper.
        // Turning by 137.5 degrees each time keeps any leaf from standing right above the one
        // before. The lambda reads the loop's single i, so At has to run it before the next turn.
        for (var i = 0; i < 13; i++)
            c.At(new(0.012f, 0.03f + i * 0.027f, 0), () => Leaflets(c, 0.22f - i * 0.005f, 42 - i * 1.5f), new(0, i * 137.5f + 60, 0));
        c.At(top, () => PeonyBloom(c), new(-40, 0, 0));
        // Branches off the main stem at a height of 0.22 instead of starting at the ground.
        Stem(c, 0.007f, new(0.02f, 0.22f, 0), new(-0.13f, 0.36f, -0.03f), bud);
        c.At(bud, () =>
        {
            // Bends from 25 degrees outwards to 35 inwards, so the five petals shut into a bud;
            // the four green ones below are shorter and hold it.
            new Petal(0.1f, 0.55f, 25, -35) { Cup = 0.6f }.Ring(c, s_peony, 5);
            new Petal(0.07f, 0.4f, 35, -20).Ring(c, s_leaf, 4, 20);
        }, new(-8, 0, 14));
    }

    /// <summary>Two sprays that arch over long leaves.</summary>
    public static void Orchid(Clay c)
    {
        // Each row is a turn about the stalk, a length, and the angle at the tip; above 90 the
        // leaf's end droops below the horizontal.
        foreach (var (turn, length, tip) in new[]
        {
            (75, 0.44f, 105), (-70, 0.48f, 100), (25, 0.34f, 80), (-30, 0.38f, 85), (110, 0.4f, 70), (-115, 0.4f, 75), (50, 0.3f, 90),
        })
            c.At(default, () =>
                new Petal(length, 0.08f, 8, tip) { Tip = 0.8f, Belly = 0.5f, Cup = 0.8f, Fineness = 9 }.Shape(c, s_gloss), new(0, turn, 0));
        OrchidSpray(c, 1, 7);
        // A negative aside mirrors the spray to the other side and narrows its arch to 0.7.
        c.At(new(0, 0, 0.05f), () => OrchidSpray(c, -0.7f, 5), scale: new(0.86f));
    }

    public static void Lotus(Clay c) => Lotus(c, s_lotus);
    public static void BlueLotus(Clay c) => Lotus(c, s_blueLotus);

    /// <summary>A blossom and a bud among leaves, most of which lie on the water.</summary>
    static void Lotus(Clay c, Glaze petals)
    {
        // The turn is derived from x, so that the slits of the pads point different ways: 0.46
        // gives 184 degrees, and -0.38 gives -152.
        foreach (var (place, size) in new[]
        {
            (new Vector3(0, 0.02f, 0), 0.32f),
            (new(0.46f, 0.02f, 0.28f), 0.23f),
            (new(-0.38f, 0.02f, 0.34f), 0.24f),
            (new(-0.42f, 0.02f, -0.32f), 0.19f),
            (new(0.34f, 0.02f, -0.42f), 0.16f),
        })
            c.At(place, () => LotusPad(c, size), new(0, place.X * 400, 0));
        // One pad is held above the water, so it needs a stem that ends at the same point.
        c.At(new(0.34f, 0.3f, 0.2f), () => LotusPad(c, 0.2f), new(12, 60, 0));
        Stem(c, 0.009f, new(0.32f, 0, 0.2f), new(0.34f, 0.3f, 0.2f));
        var (top, bud) = (new Vector3(0.12f, 0.4f, -0.05f), new Vector3(-0.16f, 0.58f, 0.1f));
        Stem(c, 0.012f, top with { Y = 0 }, top);
        c.At(top, () => LotusBloom(c, petals), new(-22, 0, 0), new(1.35f));
        Stem(c, 0.009f, new(-0.12f, 0, 0.1f), new(-0.17f, 0.3f, 0.1f), bud);
        c.At(bud, () => new Petal(0.17f, 0.34f, 32, -26) { Tip = 0.9f, Belly = 0.42f, Cup = 0.7f }.Ring(c, petals, 5), new(0, 0, 5));
    }

    public static void Aster(Clay c)
    {
        foreach (var (top, size, lean) in new[]
        {
            (new Vector3(0, 0.58f, -0.04f), 1f, 0),
            (new(-0.19f, 0.46f, -0.07f), 0.85f, 12),
            (new(0.2f, 0.48f, -0.05f), 0.9f, -14),
            (new(0.05f, 0.36f, -0.13f), 0.75f, -4),
            (new(-0.1f, 0.7f, 0.02f), 0.6f, 8),
        })
        {
            // The feet are drawn together to a tenth of the blossom's x, so -0.19 starts at -0.019
            // and the five stems fan out of one clump.
            Stem(c, 0.006f, top with { Y = 0, Z = 0 } * 0.1f, top * new Vector3(0.4f, 0.5f, 0.3f), top);
            // Seven leaves sit between 2% and 68% of the way from the origin to the blossom, which
            // leaves its neck bare. The term with top.X starts each stem's spiral at another
            // angle.
            for (var i = 0; i < 7; i++)
                c.At(
                    top * (0.02f + 0.11f * i),
                    () => new Petal(0.17f - i * 0.01f, 0.2f, 25, 62) { Ruffle = 0.05f, Tip = 0.7f, Cup = 0.2f }.Shape(c, s_leaf),
                    new(0, i * 137 + top.X * 900, 0));
            c.At(top, () => AsterBloom(c), new(-58, 0, lean), new(size));
        }
    }

    /// <summary>A bush of thin twigs, full of leaves.</summary>
    public static void Jasmine(Clay c)
    {
        // The fixed seed makes the same bush on each call. All twigs draw from it in turn, so one
        // more draw anywhere changes every blossom after it.
        var random = new Random(4);
        for (var i = 0; i < 9; i++)
        {
            // Nine twigs fan from -68 to 68 degrees, with the fifth upright; those with an odd i
            // are shortened to 0.78, so the outline isn't an even arc.
            var lean = i * 17 - 68;
            var way = new Vector3(Sin(lean) * 0.4f, Cos(lean) * 0.44f + 0.1f, (i % 3 - 1.2f) * 0.1f) * (i % 2 == 0 ? 1 : 0.78f);
            var twig = Through(default, way * 0.5f + new Vector3(0, 0.06f, 0), way);
            c.Strand(s_stem, twig, 8, Even(0.005f, 0.003f), 1, _ => Vector3.UnitZ);
            var leaf = new Petal(0.13f, 0.28f, 10, 40) { Tip = 0.85f, Belly = 0.44f, Cup = 0.2f, Fineness = 5 };
            // Seven pairs of leaves, at 0.1, 0.25 and so on up to 1. The limit lies past 1 because
            // the sum of floats may end slightly above it, and the pair at the tip would be lost.
            for (var at = 0.1f; at < 1.05f; at += 0.15f)
                foreach (var side in (int[])[-1, 1])
                    c.At(twig(at), () => leaf.Shape(c, s_gloss), new(0, 0, side * 62 - lean * 0.8f));
            // Blossoms sit at 1, 0.76 and 0.52 of the twig and 13 cm in front of it, so that the
            // leaves don't cover them.
            for (var k = 0; k < 3; k++)
                c.At(
                    twig(1 - k * 0.24f) + new Vector3(random.NextSingle() * 0.1f - 0.05f, random.NextSingle() * 0.06f, -0.13f),
                    () => JasmineBloom(c),
                    new(-60 + random.NextSingle() * 24, 0, random.NextSingle() * 60 - 30),
                    new(0.75f + random.NextSingle() * 0.3f));
            c.Ball(
                Fading("#F4B8CC", "#FFFFFF"),
                twig(1) + new Vector3(0.02f, 0.05f, -0.05f),
                new(0.01f, 0.028f, 0.01f),
                new(-20, 0, -lean / 2));
        }
    }

    /// <summary>A tuft, half a metre across.</summary>
    public static void Grass(Clay c)
    {
        // Blades stand on a spiral that widens by 12 mm a step to 0.25, hence the half metre.
        // Lengths swing between 0.12 and 0.28, and the tips cycle through 30, 46, 62 and 78
        // degrees.
        for (var i = 0; i < 22; i++)
            c.At(
                new Vector3(Sin(i * 137.5f), 0, Cos(i * 137.5f)) * 0.012f * i,
                () => new Petal(0.2f + 0.08f * Sin(i * 71), 0.06f, 4, 30 + i % 4 * 16) { Tip = 0.9f, Belly = 0.35f, Fineness = 3 }
                    .Shape(c, s_grass),
                new(0, i * 222, 0));
    }

    static void PeonyBloom(Clay c)
    {
        // The outermost ring is also the pattern for the other three. Going inwards, petals get
        // shorter and end steeper, from 92 to 38 degrees, and each ring starts at another angle so
        // that gaps are covered by the next.
        var petal = new Petal(0.22f, 0.48f, 64, 92) { Belly = 0.7f, Tip = 0.4f, Cup = 0.3f, Ruffle = 0.075f, Fineness = 11 };
        petal.Ring(c, s_peony, 8, 10, 0.09f);
        (petal with { Length = 0.2f, From = 52, To = 70 }).Ring(c, s_peony, 7, 36, 0.1f);
        (petal with { Length = 0.175f, From = 40, To = 46, Ruffle = 0.09f }).Ring(c, s_peony, 7, 12, 0.12f);
        (petal with { Length = 0.14f, From = 40, To = 38, Ruffle = 0.09f }).Ring(c, s_peony, 6, 44, 0.12f);
        Stamens(c, 42, 0.085f, 0.062f);
        c.Ball(Color.Parse("#8CB858"), new(0, 0.04f, 0), new(0.014f, 0.024f, 0.014f));
    }

    static void OrchidSpray(Clay c, float aside, int blooms)
    {
        // Only x is scaled by aside, so both sprays keep the same height: up to 0.7, then down to
        // 0.56 at the tip.
        var stem = Through(
            default,
            new(-0.08f * aside, 0.36f, -0.02f),
            new(0, 0.62f, -0.06f),
            new(0.17f * aside, 0.7f, -0.1f),
            new(0.36f * aside, 0.56f, -0.12f));
        c.Strand(s_stem, stem, 18, Even(0.008f, 0.006f, 0.004f), 1, _ => Vector3.UnitZ);
        for (var i = 0; i < blooms; i++)
        {
            // The division by blooms spreads any number over the same stretch: with seven, the
            // last is at 0.36 + 3.6 / 7 = 0.87, short of the buds, which start at 0.95.
            var at = stem(0.36f + i * 0.6f / blooms);
            var side = i % 2 * 2 - 1;
            // Blossoms alternate between the stem's two sides; those at +1 hang higher and further
            // forward, so neighbours overlap without cutting into each other.
            var hang = at + new Vector3(side * 0.03f, side * 0.035f - 0.03f, -0.06f - side * 0.015f);
            c.Strand(s_stem, [at, Vector3.Lerp(at, hang, 0.5f) + Vector3.UnitY * 0.012f, hang], [0.003f]);
            c.At(hang, () => OrchidBloom(c), new(-6 + side * 5, side * 14, i * 4 - 8), new(1.08f - i * 0.05f));
        }
        for (var i = 0; i < 3; i++)
            c.Ball(
                Color.Parse("#B890D0"),
                stem(0.95f + i * 0.025f) + new Vector3(0.01f, -0.03f, -0.02f),
                new Vector3(0.016f, 0.022f, 0.016f) * (1 - i * 0.2f));
    }

    /// <summary>Looks towards -z, unlike those that open upwards.</summary>
    static void OrchidBloom(Clay c) => c.At(default, () =>
    {
        new Petal(0.1f, 0.3f, 84, 88) { Cup = 0.2f, Tip = 0.7f }.Ring(c, s_orchid, 3, 180);
        // The lip points to -z here, and the quarter turn at the end makes that straight down. The
        // single upper petal of the ring starts at 180 for the same reason.
        new Petal(0.06f, 0.42f, 40, 100) { Belly = 0.7f, Tip = 0.5f, Foot = 0.004f }.Shape(c, s_lip);
        foreach (var side in (int[])[-1, 1])
        {
            c.At(new(0, 0.006f, 0), () =>
                new Petal(0.115f, 0.55f, 78, 86) { Belly = 0.62f, Tip = 0.45f, Cup = 0.15f, Ruffle = 0.02f }.Shape(c, s_orchid),
                new(0, 180 + side * 76, 0));
            c.At(new(0, 0.012f, 0), () => new Petal(0.04f, 0.4f, 35, 20) { Tip = 0.5f }.Shape(c, s_lip), new(0, side * 75, 0));
        }
        c.Ball(Color.Parse("#FFF4FF"), new(0, 0.028f, 0.006f), new(0.009f, 0.014f, 0.011f));
    }, new(-90, 0, 0));

    /// <summary>
    /// Going round from 8 to 352 degrees leaves the slit of 16. The rim rises with the square of v,
    /// so the middle stays flat, in five waves of 0.03 to 0.11 times the size.
    /// </summary>
    static void LotusPad(Clay c, float size) => c.Surface(
        s_pad,
        32,
        4,
        (u, v) => new Vector3(Sin(8 + u * 344) * v, v * v * (0.07f + 0.04f * Sin(u * 1800)), Cos(8 + u * 344) * v) * size,
        shade: (u, _) => 0.94f + 0.06f * Cos(u * 360 * 12),
        outside: Vector3.UnitY);

    static void LotusBloom(Clay c, Glaze petals)
    {
        // Each petal's tip is steeper than its foot, which makes the blossom a cup; the rings run
        // from 58 degrees at the tip outside to upright inside.
        var petal = new Petal(0.2f, 0.3f, 74, 34) { Belly = 0.55f, Tip = 0.85f, Cup = 0.7f, Foot = 0.02f };
        (petal with { Length = 0.17f, From = 88, To = 58 }).Ring(c, petals, 7, 12, 0.05f);
        petal.Ring(c, petals, 8, 0, 0.05f);
        (petal with { Length = 0.19f, From = 56, To = 12 }).Ring(c, petals, 7, 20, 0.05f);
        (petal with { Length = 0.16f, From = 40, To = 0 }).Ring(c, petals, 5, 5, 0.05f);
        Stamens(c, 26, 0.075f, 0.055f);
        c.Lathe(Color.Parse("#C8CC50"), (0.014f, 0), (0.024f, 0.03f), (0.036f, 0.07f), (0, 0.074f));
    }

    static void AsterBloom(Clay c)
    {
        var ray = new Petal(0.145f, 0.1f, 84, 98) { Tip = 0.4f, Belly = 0.62f, Cup = 0.6f, Fineness = 4 };
        ray.Ring(c, s_aster, 20, 0, 0.06f);
        (ray with { Length = 0.12f, From = 74, To = 84 }).Ring(c, s_aster, 19, 7, 0.08f);
        (ray with { Length = 0.085f, From = 60, To = 72 }).Ring(c, s_aster, 13, 4, 0.08f);
        c.Ball(Color.Parse("#B8601C"), new(0, 0.012f, 0), new(0.034f, 0.02f, 0.034f));
        // The square root spaces the beads evenly over the disc instead of crowding the middle;
        // 24f is needed, as whole numbers would divide to 0.
        for (var i = 0; i < 24; i++)
            c.Bead(
                s_stamen.Bare,
                new Vector3(Sin(i * 137.5f), 0, Cos(i * 137.5f)) * MathF.Sqrt(i / 24f) * 0.031f + Vector3.UnitY * 0.027f,
                0.005f);
    }

    static void JasmineBloom(Clay c)
    {
        new Petal(0.07f, 0.23f, 74, 90) { Tip = 0.8f, Cup = 0.25f, Fineness = 5 }.Ring(c, s_jasmine, 6, 0, 0.04f);
        c.Strand(s_stem, [new(0, -0.04f, 0), default], [0.004f]);
        c.Bead(s_stamen, new(0, 0.006f, 0), 0.007f);
    }

    static void Stamens(Clay c, int count, float length, float radius)
    {
        for (var i = 0; i < count; i++)
        {
            // Adding 3 keeps the centre free for what the flower has there: with 26 stamens the
            // first stands at 0.34 of the radius, and the last just beyond it.
            var way = new Vector3(Sin(i * 137.5f), 0, Cos(i * 137.5f)) * radius * MathF.Sqrt((i + 3f) / count);
            c.Strand(s_stamen, [way * 0.3f, way + Vector3.UnitY * length * 0.9f], [0.0015f]);
            c.Ball(s_stamen, way + Vector3.UnitY * length * 0.92f, new(0.0045f, 0.007f, 0.0045f));
        }
    }

    /// <summary>Three leaves on one stalk.</summary>
    static void Leaflets(Clay c, float length, float lean)
    {
        // The stalk leans towards -z by the same angle at which the leaves start, so they carry on
        // its line before they bend down by another 35 degrees.
        var end = new Vector3(0, Cos(lean), -Sin(lean)) * length * 0.5f;
        c.Strand(s_stem, [default, end], [0.004f]);
        foreach (var side in (int[])[-1, 0, 1])
            c.At(
                end,
                () => new Petal(length * (side == 0 ? 1 : 0.8f), 0.24f, lean, lean + 35) { Tip = 0.85f, Belly = 0.45f, Cup = 0.3f }
                    .Shape(c, s_leaf),
                new(0, side * 55, 0));
    }

    /// <summary>
    /// Thins to three quarters at the last point; a first point of default is the ground at the
    /// plant's middle.
    /// </summary>
    static void Stem(Clay c, float radius, params Vector3[] points) => c.Strand(s_stem, points, [radius, radius * 0.75f]);

    static Glaze Fading(string foot, string tip) => new(Color.Parse(foot)) { Fade = Color.Parse(tip) };
}
