/*
 * Models trees, water plants, stones and a few things at the waterside, in metres, by adding
 * surfaces and strands to the Clay that is passed in. Shapes are mostly formulas in u and v from 0
 * to 1, with Sin and Cos in degrees. Irregular plants draw from a Random with a fixed seed, made
 * once per plant and handed down to helpers, so a plant is the same on each call but changes when
 * a draw is added or moved. Tree and Vase grow their branches with Bough, which calls itself for
 * each fork.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using static Pack.Figurines.Profile;
using static Pack.Sets.Decor;

namespace Pack.Sets;

/// <summary>Plants, water and what lies beyond them.</summary>
static class Garden
{
    /// <summary>What a tree bears on its boughs: the colour of its heart, two others, and how much there is of it.</summary>
    readonly record struct Bloom(Color Heart, Color Usual, Color Rare, int Count, float Size);

    /// <summary>
    /// The count is that of a bough's last twigs, as each fork still to come takes off 5. A plum's
    /// main bough has 3, its forks 8 and their twigs 13: 3 + 3 * 8 + 9 * 13 = 144.
    /// </summary>
    static readonly Bloom s_plum = new(Color.Parse("#E85C80"), Color.Parse("#FBB4C4"), Color.Parse("#FFE8EA"), 13, 0.03f),
        s_maple = new(Color.Parse("#B8381C"), Color.Parse("#F0782C"), Color.Parse("#F8B844"), 30, 0.05f);

    static readonly Color s_bark = Color.Parse("#54363A"),
        s_leaf = Color.Parse("#5E9E5C"),
        s_young = Color.Parse("#B2D27A"),
        s_needles = Color.Parse("#2E6C50"),
        s_planks = Color.Parse("#A67850");

    /// <summary>1 m a side, for a painted landscape as its texture. It takes no light.</summary>
    public static void Distance(Clay c) =>
        c.Sheet(new(new Color(0.87f, 0.87f, 0.87f), MeshPaint.Glow), default, Vector3.UnitX / 2, Vector3.UnitY / 2);

    /// <summary>30 m a side, and paler towards +z.</summary>
    public static void Water(Clay c) => c.Sheet(
        new(Color.Parse("#B4CCC4"), MeshPaint.Water) { Fade = Color.Parse("#2F8492") },
        default,
        Vector3.UnitX * 15,
        Vector3.UnitZ * 15,
        48,
        64);

    public static void Vase(Clay c)
    {
        c.Lathe(Wood, (0.22f, 0), (0.17f, 0.06f), (0.2f, 0.12f));
        c.Lathe(
            new Glaze(Color.Parse("#F2F2F4"), MeshPaint.Gloss, Blossoms, 0.3f),
            (0.12f, 0.12f),
            (0.19f, 0.35f),
            (0.24f, 0.62f),
            (0.09f, 0.84f),
            (0.12f, 1));
        c.Ring(Gold, new(0, 1, 0), 0.12f, 0.012f);
        var random = new Random(3);
        // The three boughs start at 0.9, inside the neck, so their ends are hidden below the rim
        // at 1.
        for (var i = -1; i <= 1; i++)
            Bough(c, s_plum, random, new(0, 0.9f, 0), Vector3.Normalize(new(i * 0.45f, 1, 0)), 0.5f, 0.014f, 1);
    }

    /// <summary>In bloom, some 3.5 m high, leaning towards +x.</summary>
    public static void Plum(Clay c) => Tree(c, s_plum);

    /// <summary>The same tree in autumn.</summary>
    public static void Maple(Clay c) => Tree(c, s_maple);

    static void Tree(Clay c, Bloom bloom)
    {
        // Blossoms draw from the same sequence as the forks, so a different count in the bloom
        // also sends later twigs another way. The trunk draws nothing and stays as it is.
        var random = new Random(11);
        var trunk = Through(default, new(0.18f, 0.7f, 0), new(0.02f, 1.3f, 0.05f), new(0.35f, 2, 0));
        c.Strand(s_bark, trunk, 10, Even(0.15f, 0.1f, 0.085f, 0.055f), 1, _ => Vector3.UnitZ);
        // Each row is a place along the trunk and a direction; two boughs leave from its very top,
        // so it ends in a fork and not in a stump.
        foreach (var (at, x, y) in new[] { (1f, 0.3f, 1f), (1f, 1, 0.35f), (0.8f, -0.8f, 0.8f), (0.6f, 1, 0.3f) })
            Bough(c, bloom, random, trunk(at), Vector3.Normalize(new(x, y, 0)), 0.8f, 0.05f, 2);
    }

    /// <summary>An old one, 5 m high, whose needles lie in clouds.</summary>
    public static void Pine(Clay c)
    {
        var random = new Random(4);
        var trunk = Through(default, new(0.3f, 1.2f, 0), new(-0.15f, 2.4f, 0), new(0.15f, 3.6f, 0), new(0, 4.6f, 0));
        c.Strand(s_bark, trunk, 14, Even(0.24f, 0.15f, 0.12f, 0.08f, 0.03f), 1, _ => Vector3.UnitZ);
        foreach (var (at, x, z, size) in new[]
        {
            (0.38f, 1.25f, 0.1f, 0.85f), (0.5f, -1.35f, -0.1f, 0.95f), (0.62f, 1, -0.35f, 0.8f), (0.7f, -0.75f, 0.3f, 0.7f),
            (0.82f, 0.7f, 0.1f, 0.72f), (0.9f, -0.45f, -0.2f, 0.62f), (1, 0.05f, 0, 0.66f),
        })
        {
            var end = trunk(at) + new Vector3(x, 0.18f, z);
            // Starts 12 cm below the fork point to make the bough rise out of the trunk in a bend.
            c.Strand(s_bark, [trunk(at) - Vector3.UnitY * 0.12f, Vector3.Lerp(trunk(at), end, 0.6f), end], [0.06f, 0.045f, 0.02f]);
            // Of the three cushions, the middle one is raised by 0.14 and larger, 0.82 of the size
            // against 0.62, which gives the cloud its rounded top.
            for (var i = 0; i < 3; i++)
                c.At(
                    end + new Vector3((i - 1) * size * 0.55f, i % 2 * 0.14f, (1 - i) * 0.1f),
                    () => Needles(c, random, size * (0.62f + i % 2 * 0.2f)));
        }
    }

    /// <summary>A cushion of them.</summary>
    static void Needles(Clay c, Random random, float size)
    {
        // A flattened dome: v stops at 100 degrees, just past the widest part, and leaves the
        // underside open. 2520 is seven times 360, so the seven bulges meet at the seam.
        c.Surface(
            new(Color.Parse("#6CAC70")) { Fade = s_needles },
            18,
            6,
            (u, v) => new Vector3(Sin(u * 360) * Sin(v * 100), Cos(v * 100) * 0.42f, Cos(u * 360) * Sin(v * 100) * 0.8f)
                * size * (1 + 0.07f * Sin(u * 2520)));
        for (var i = 0; i < 60; i++)
        {
            // Angles of 20 to 100 spare the crown and end with the dome's edge. Each needle starts
            // near the surface at 0.96 and sticks out to 1.14, lifted a little at the tip.
            var (turn, down) = (random.NextSingle() * 360, 20 + random.NextSingle() * 80);
            var way = new Vector3(Sin(turn) * Sin(down), Cos(down) * 0.42f, Cos(turn) * Sin(down) * 0.8f);
            c.Strand(
                new Glaze(s_needles) { Fade = Color.Parse("#9CCC80") }.Bare,
                [way * size * 0.96f, way * size * 1.14f + Vector3.UnitY * 0.05f],
                [0.014f, 0.004f]);
        }
    }

    public static void Rock(Clay c)
    {
        // The last number shifts the waves, so one formula makes three different stones. Both
        // waves go round a whole number of times, 1080 / 360 = 3 and 720 / 360 = 2, or the stone
        // would show a crack at its seam.
        foreach (var (x, z, size, seed) in new[] { (0f, 0f, 0.62f, 0f), (0.66f, -0.16f, 0.36f, 90f), (-0.56f, -0.26f, 0.3f, 200f) })
            c.At(new(x, size * 0.35f, z), () => c.Surface(
                new(Color.Parse("#C4BCB4")) { Fade = Color.Parse("#74707C") },
                22,
                12,
                (u, v) => new Vector3(Sin(u * 360) * Sin(v * 180), Cos(v * 180) * 0.85f, Cos(u * 360) * Sin(v * 180) * 0.8f)
                    * size
                    * (1 + 0.11f * Sin(u * 1080 + seed) * Sin(v * 180) + 0.09f * Sin(u * 720 + v * 500 + seed))));
    }

    public static void Bamboo(Clay c)
    {
        var random = new Random(5);
        // Grows with the square of the height, so the feet hold still: 0 at 1 m, as 0.9 is cut
        // off, and 14 at 4 m.
        c.Hang = place => ((int)(place.Y * place.Y * 0.9f), 0, 0);
        for (var i = -2; i <= 2; i++)
        {
            // The remainder keeps its sign, so cane -1 stands at z = -0.2, cane 1 at 0.2 and the
            // even ones between them.
            var cane = Through(new(i * 0.16f, 0, i % 2 * 0.2f), new(i * 0.22f, 2, i % 2 * 0.2f), new(i * 0.4f, 4 - MathF.Abs(i) * 0.3f, 0));
            c.Strand(Glaze.Gloss(s_leaf), cane, 6, Even(0.03f, 0.012f), 1, _ => Vector3.UnitZ);
            for (var node = 1; node <= 9; node++)
            {
                // The rings shrink by 2 mm a node along with the cane, which goes from 0.03 to
                // 0.012 over nine nodes, and so stay visible around it.
                c.At(cane(node / 9f), () =>
                    c.Lathe(new Glaze(s_young).Bare, (0.036f - node * 0.002f, 0), (0.036f - node * 0.002f, 0.015f)));
                // Nodes up to the third stay bare, so leaves start at 4 / 9 of the height.
                for (var leaf = 0; leaf < 4 && node > 3; leaf++)
                    Blade(c, cane(node / 9f), Scatter(random) * 0.45f, 0.035f);
            }
        }
    }

    /// <summary>Only its hanging twigs, from the origin 2 m down, for the edge of a picture.</summary>
    public static void Willow(Clay c)
    {
        var random = new Random(8);
        c.Hang = place => ((int)(Step(0.2f, -2.4f, place.Y) * 22), 0, 0);
        for (var i = 0; i < 11; i++)
        {
            var top = new Vector3(i * 0.16f - 0.8f, 0, random.NextSingle() * 0.6f);
            // Twigs get longer towards +x, from at least 0.7 m to at most 2.2, so the lower edge
            // slants.
            var length = 0.7f + i * 0.09f + random.NextSingle() * 0.6f;
            c.Strand(new Glaze(s_leaf).Bare, [top, top - Vector3.UnitY * length], [0.005f, 0.004f, 0.003f]);
            var side = 1;
            // Leaves follow every 7.5 cm and change sides each time; the scatter is too small to
            // undo the alternation.
            for (var y = 0.05f; y < length; y += 0.075f)
            {
                Blade(c, top - Vector3.UnitY * y, new Vector3(side * 0.06f, -0.14f, 0) + Scatter(random) * 0.03f, 0.016f);
                side = -side;
            }
        }
    }

    public static void Reeds(Clay c)
    {
        var random = new Random(2);
        c.Hang = place => ((int)(MathF.Max(0, place.Y) * 9), 0, 0);
        for (var i = 0; i < 22; i++)
        {
            // Height is dropped from the random point to keep the foot on the ground. The factors
            // 1.3 and 2.4 below then spread the tuft outwards as it rises.
            var foot = Scatter(random) with { Y = 0 } * 0.3f;
            var height = 0.7f + random.NextSingle() * 0.8f;
            // Every fourth stalk is a plume: it is pale at the tip and swells to 0.03 just before
            // its end, where a blade tapers.
            c.Strand(
                new Glaze(s_leaf) { Fade = i % 4 == 0 ? Paper : s_young },
                [foot, foot * 1.3f + Vector3.UnitY * height * 0.6f, foot * 2.4f + Vector3.UnitY * height],
                i % 4 == 0 ? [0.006f, 0.005f, 0.005f, 0.03f, 0] : [0.012f, 0.018f, 0],
                0.3f);
        }
    }

    /// <summary>Still water, 2 m wide, between stones.</summary>
    public static void Pond(Clay c)
    {
        // An oval of 1 by 0.8, the same that Rim sets its stones on, so both need to change
        // together. The last tenth darkens to 0.7 beside the stones.
        c.Surface(
            new Glaze(Color.Parse("#3C9CB0")) { Fade = Color.Parse("#A8E4DC") }.Bare,
            40,
            6,
            (u, v) => new Vector3(Sin(u * 360), 0, Cos(u * 360) * 0.8f) * v,
            shade: (_, v) => 1 - 0.3f * Step(0.9f, 1, v),
            outside: Vector3.UnitY);
        Rim(c, 34, 0.2f);
    }

    /// <summary>Earth for flowers, 2 m wide, between stones.</summary>
    public static void Bed(Clay c)
    {
        // A mound that is 9 cm high in the middle and falls to 0 at the edge.
        c.Surface(
            new Glaze(Color.Parse("#8C6048")) { Fade = Color.Parse("#5C3C34") }.Bare,
            30,
            4,
            (u, v) => new Vector3(Sin(u * 360) * v, 0.09f * (1 - v * v), Cos(u * 360) * 0.8f * v),
            outside: Vector3.UnitY);
        Rim(c, 42, 0.15f);
    }

    static void Rim(Clay c, int stones, float size)
    {
        for (var i = 0; i < stones; i++)
        {
            // The sine of 137.5 a step stands in for chance without a Random: it lies between -1
            // and 1 and varies both turn and size, so a size of 0.2 gives stones from 0.17 to
            // 0.27.
            var (turn, chance) = (i * 360f / stones, Sin(i * 137.5f));
            c.At(
                new(Sin(turn), 0.01f, Cos(turn) * 0.8f),
                () => c.Surface(
                    new(Color.Parse(i % 3 == 0 ? "#E4DCD0" : "#D0CCCC")) { Fade = Color.Parse("#8C8490") },
                    10,
                    7,
                    (u, v) => Round(u, v) * new Vector3(1, 0.6f, 0.8f) * (0.5f + 0.06f * Sin(u * 720 + v * 200 + i * 50))),
                new(0, turn + chance * 20, 0),
                new(size * (1.1f + 0.25f * chance)));
        }
    }

    /// <summary>Lies along x; its deck is 0.12 m above the water.</summary>
    public static void Boat(Clay c)
    {
        c.Surface(new Glaze(s_planks, Leaf: Planks, Tile: 0.9f) { Lining = s_bark }, 16, 8, Hull);
        // With a single step across, only the two rims of the hull are used, and the deck spans
        // flat between them; more steps would make it sag along the hull. Amidships it lies at
        // 0.25 - 0.13 = 0.12.
        c.Surface(
            new Glaze(s_planks, Leaf: Planks, Tile: 0.9f).Bare,
            16,
            1,
            (u, v) => Hull(u, v) * new Vector3(0.97f, 1, 0.9f) - Vector3.UnitY * 0.13f,
            outside: Vector3.UnitY);
        // The sides 0 and 1 are the hull's v at its two upper edges.
        for (var side = 0; side <= 1; side++)
            c.Strand(Wood, t => Hull(t, side), 16, Even(0.03f), 1, _ => Vector3.UnitY);
        // The roof is half a round from one side to the other, from 0.25 up to 1 m.
        c.Surface(new Glaze(Color.Parse("#D8B978"), Leaf: Bricks, Tile: 0.3f) { Lining = s_bark }, 10, 1, (u, v) =>
            new Vector3(0.1f + v * 1.1f, 0.25f + Sin(u * 180) * 0.75f, Cos(u * 180) * 0.5f));

        // Here u runs from end to end and v from one rim under the keel to the other. The fourth
        // power leaves the middle level and lifts only the ends, from 0.25 to 0.6, while the root
        // of the sine closes the width to 0 there with a blunt curve.
        static Vector3 Hull(float u, float v) => new(
            u * 4 - 2,
            0.25f + 0.35f * MathF.Pow(2 * u - 1, 4) - Sin(v * 180) * 0.42f * MathF.Sqrt(Sin(u * 180)),
            Cos(v * 180) * 0.55f * MathF.Sqrt(Sin(u * 180)));
    }

    /// <summary>2 m wide and 4 m long; its deck is 0.3 m above the water.</summary>
    public static void Jetty(Clay c)
    {
        c.Block(new(s_planks, Leaf: Planks, Tile: 1), new(0, 0.22f, 0), new(2, 0.08f, 4));
        // Six posts in two rows: the remainder picks the side, -1 or 1, and the whole-number
        // division i / 2 picks -1.9, 0 or 1.9 along z.
        for (var i = 0; i < 6; i++)
            c.At(new(i % 2 * 2 - 1, 0, i / 2 * 1.9f - 1.9f), () =>
            {
                c.Lathe(s_bark, (0.07f, -0.2f), (0.07f, 0.3f), (0.068f, 0.6f), (0, 0.63f));
                c.Ring(Paper, new(0, 0.46f, 0), 0.072f, 0.016f);
            });
    }

    /// <summary>
    /// Each coordinate lies between -1 and 1. It takes three draws, even where the caller drops
    /// one.
    /// </summary>
    static Vector3 Scatter(Random random) => new Vector3(random.NextSingle(), random.NextSingle(), random.NextSingle()) * 2 - Vector3.One;

    /// <summary>
    /// The leaf widens at right angles to way within the xy plane, so way needs some x or y; along
    /// z alone there would be no such direction. The added 0.05 keeps both ends from shrinking to a
    /// point.
    /// </summary>
    static void Blade(Clay c, Vector3 root, Vector3 way, float width) => c.Surface(
        new Glaze(s_leaf) { Fade = s_young, Lining = s_leaf }.Bare,
        1,
        3,
        (u, v) => root + way * v + Vector3.Normalize(new(way.Y, -way.X, 0)) * (2 * u - 1) * width * (Sin(v * 180) + 0.05f),
        outside: -Vector3.UnitZ);

    /// <summary>
    /// 900 is five half waves, which makes five petals, and 15 steps give each petal three. A
    /// number that isn't a multiple of 5 would make them uneven.
    /// </summary>
    static void Blossom(Clay c, Color heart, Color color) => c.Surface(new Glaze(heart) { Fade = color }.Bare, 15, 1,
        (u, v) => new Vector3(Cos(u * 360), Sin(u * 360), -0.2f) * v * (0.55f + 0.5f * MathF.Abs(Sin(u * 900))), outside: -Vector3.UnitZ);

    static void Bough(Clay c, Bloom bloom, Random random, Vector3 from, Vector3 way, float length, float radius, int forks)
    {
        var path = Through(from, from + way * length / 2 + Scatter(random) * length * 0.12f, from + way * length);
        // A bough ends at half its radius, which is what its forks start with, so joints don't
        // step. The last twigs taper to a fifth instead.
        c.Strand(new Glaze(s_bark).Bare, path, forks + 2, Even(radius, radius * (forks == 0 ? 0.2f : 0.5f)), 1, _ => Vector3.UnitZ);
        // Blossoms are moved towards -z by the radius, so the bark doesn't swallow them. About one
        // in three gets the rare colour.
        for (var i = 0; i < bloom.Count - forks * 5; i++)
            c.At(
                path(random.NextSingle()) + Scatter(random) * length * 0.18f - Vector3.UnitZ * radius,
                () => Blossom(c, bloom.Heart, random.Next(3) == 0 ? bloom.Rare : bloom.Usual),
                Scatter(random) * 35 + new Vector3(15, 0, 0),
                new Vector3(bloom.Size + 0.03f * random.NextSingle()));
        // Forks leave from the tip, 0.7 and 0.4 of the path, each 0.72 as long as its bough. At 0
        // forks nothing more grows, which ends the recursion.
        for (var i = 0; i < 3 && forks > 0; i++)
        {
            var aside = Vector3.Normalize(way + Scatter(random) * 0.85f);
            Bough(c, bloom, random, path(1 - i * 0.3f), aside, length * 0.72f, radius * 0.5f, forks - 1);
        }
    }
}
