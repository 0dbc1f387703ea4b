/*
 * Shapes the parts of halls and walls, each method adding one finished piece to the Clay it is
 * given. Measures are in metres and heights count from the ground, so pieces made apart meet when
 * they are set side by side: the beam's upper panel ends at 7.4 m, where the pillar does. Both
 * repeats a half on the other side, and the local functions of the moon gate and the gate describe
 * an outline once for all the surfaces and trims that share it.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using static Pack.Figurines.Profile;
using static Pack.Sets.Decor;

namespace Pack.Sets;

/// <summary>Floors of 12 m a side, and walls, pillars and beams for bays that are 4 m wide and 5 m high.</summary>
static class Joinery
{
    public static void Floor(Clay c) => Ground(c, new(Color.Parse("#3A3044"), MeshPaint.Gloss, Tiles, 1.5f));
    public static void Boards(Clay c) => Ground(c, new(Color.Parse("#96603C"), MeshPaint.Gloss, Planks, 1.5f));
    public static void Flagstones(Clay c) => Ground(c, new(Color.Parse("#B4A8A4"), MeshPaint.Gloss, Bricks, 2));

    public static void Pillar(Clay c)
    {
        c.Lathe(Marble, (0.34f, 0), (0.37f, 0.1f), (0.27f, 0.24f));
        // The shaft falls from 7.4 m to 0.2 m, where its end is hidden in the base, which reaches
        // 0.24 m and is wider. The shade is 0.3 at the top and grows to 1 at about 3.4 m, so
        // pillars fade into the dark above.
        c.Surface(
            Lacquer with
            {
                Leaf = Clouds,
                Tile = 0.7f,
            },
            16,
            12,
            (u, v) => new Vector3(Sin(u * 360) * 0.22f, 7.4f - v * 7.2f, Cos(u * 360) * 0.22f),
            shade: (_, v) => 0.3f + 0.7f * Step(0.1f, 0.55f, v));
        foreach (var y in (float[])[0.24f, 4.1f])
        {
            c.Lathe(Band, (0.232f, y), (0.232f, y + 0.26f));
            c.Ring(Gold, new(0, y + 0.27f, 0), 0.228f, 0.022f);
        }
    }

    /// <summary>Lies on two pillars, with fretwork below it.</summary>
    public static void Beam(Clay c)
    {
        c.Block(new(Teal, Leaf: Frieze, Tile: Glaze.Band), new(0, 4.5f, 0), new(4, 0.5f, 0.3f));
        c.Block(new(Gilt, Leaf: Fret, Tile: 0.3f), new(0, 4.2f, 0), new(4, 0.3f, 0.08f));
        c.Block(Gold, new(0, 4.17f, 0), new(4, 0.04f, 0.12f));
        c.Block(new(Color.Parse("#2A2038"), Leaf: Brocade, Tile: 0.8f), new(0, 5, 0), new(4, 2.4f, 0.2f));
        c.Both(_ =>
        {
            // Steps of a bracket under the beam. Each is 0.27 m shorter and moves out by half of
            // that, so the outer ends stay flush: 1.55 + 0.45, 1.685 + 0.315 and 1.82 + 0.18 are
            // all 2, the edge of the bay.
            for (var i = 0; i < 3; i++)
                c.Block(
                    new(Gilt, Leaf: Fret, Tile: 0.18f),
                    new(1.55f + i * 0.135f, 3.99f - i * 0.18f, 0),
                    new(0.9f - i * 0.27f, 0.18f, 0.05f));
        });
    }

    /// <summary>Four doors with daylight behind their paper.</summary>
    public static void Lattice(Clay c)
    {
        c.Block(Wine, new(0, 0, 0.06f), new(4, 5, 0.08f));
        // Takes -1.5, -0.5, 0.5 and 1.5, which floats hold exactly, so there are four doors.
        for (var x = -1.5f; x < 2; x++)
        {
            c.Sheet(
                new(Color.Parse("#DCC498"), MeshPaint.Glow, Fret, 0.4f) { Fade = Color.Parse("#DD9A56") },
                new(x, 2.7f, 0),
                new(0.4f, 0, 0),
                new(0, 1.4f, 0),
                1,
                4);
            c.Sheet(new(Red, Leaf: Roundel), new(x, 0.62f, 0), new(0.38f, 0, 0), new(0, 0.38f, 0));
            c.Block(Gold, new(x, 1.14f, 0), new(0.8f, 0.04f, 0.04f));
            // Posts stand at -2, -1, 0 and 1. The edge at 2 has none, and a bay set beside this
            // one brings its own.
            c.Block(Wood, new(x - 0.5f, 0, 0), new(0.06f, 5, 0.08f));
        }
    }

    /// <summary>A wall 10 m wide with a round opening of 3 m.</summary>
    public static void MoonGate(Clay c)
    {
        // The pattern is laid by x and y rather than by turn and radius, so it stays straight
        // around the hole.
        c.Surface(
            new Glaze(Wine, Leaf: Brocade).Bare,
            48,
            5,
            Wall,
            (u, v) => new Vector2(Wall(u, v).X, -Wall(u, v).Y) / 0.9f,
            (_, v) => 1 - 0.4f * v,
            outside: -Vector3.UnitZ);
        // Starts at 1.5 m, just inside the wall's 1.52 m, and lies 0.03 m before it, so it covers
        // the wall's inner edge.
        c.Surface(Band.Bare, 48, 1, (u, v) => Around(u, 1.5f + 0.2f * v) - Vector3.UnitZ * 0.03f, outside: -Vector3.UnitZ);
        foreach (var radius in (float[])[1.5f, 1.71f])
            c.Strand(Gold, t => Around(t, radius) - Vector3.UnitZ * 0.03f, 48, Even(0.03f), 1, _ => Vector3.UnitZ);

        static Vector3 Around(float u, float radius) => new(Sin(u * 360) * radius, 1.35f + Cos(u * 360) * radius, 0);
        // The outer radius traces a square with a half side of 5 m: at an eighth of a turn it is 5
        // / 0.707 = 7.07, a corner. Squaring v crowds the rows near the opening.
        static Vector3 Wall(float u, float v) =>
            Around(u, float.Lerp(1.52f, 5 / MathF.Max(MathF.Abs(Sin(u * 360)), MathF.Abs(Cos(u * 360))), v * v));
    }

    /// <summary>A city's wall, 16 m wide and 6 m high, whose doors stand ajar.</summary>
    public static void Gate(Clay c)
    {
        var wall = new Glaze(Color.Parse("#B8503E"), Leaf: Bricks, Tile: 1.6f);
        c.Both(_ =>
        {
            c.Surface(
                wall.Bare,
                6,
                12,
                Face,
                (u, v) => new Vector2(Face(u, v).X, Face(u, v).Y) / 1.6f,
                (_, v) => 0.78f + 0.22f * v,
                outside: -Vector3.UnitZ);
            c.Surface(Wine, 1, 12, (u, v) => Arch(v) + Vector3.UnitZ * u * 1.6f, outside: new(-1, -0.5f, 0));
            c.Strand(new Glaze(Marble), Arch, 16, Even(0.17f), 0.5f, _ => Vector3.UnitZ);
            c.Block(new(Marble, Leaf: Bricks, Tile: 1.6f), new(4.9f, 0, 0), new(6.2f, 0.8f, 0.3f));
            // The origin is the hinge at the jamb. The door lies wholly on its negative x side, so
            // the turn of 52 degrees swings it about its edge and not its middle.
            c.At(new(1.6f, 0, 0.5f), () =>
            {
                c.Block(Lacquer, new(-0.8f, 0, 0), new(1.6f, 4.3f, 0.12f));
                // Four columns and nine rows. The division is between whole numbers and must come
                // before the factor: stud 7 is in column 3 and row 1, at x -1.36 and y 0.82.
                for (var i = 0; i < 36; i++)
                    c.At(
                        new(-0.25f - i % 4 * 0.37f, 0.4f + i / 4 * 0.42f, -0.06f),
                        () => c.Lathe(Gold.Bare, (0.049f, 0), (0, 0.05f)),
                        new(-90, 0, 0));
            }, new(0, 52, 0));
        });
        c.Block(new(Teal, Leaf: Frieze, Tile: Glaze.Band), new(0, 5.5f, 0.6f), new(16, 0.5f, 1.6f));
        c.Block(Gold, new(0, 4.55f, -0.05f), new(1.9f, 0.75f, 0.1f));
        // The plaque's front is at z -0.1; the sheet lies 0.01 m before it so that the two don't
        // flicker through each other.
        c.Sheet(Band with { Color = Color.Parse("#22386B") }, new(0, 4.925f, -0.11f), new(0.87f, 0, 0), new(0, 0.3f, 0));

        // The first quarter climbs the jamb to 2.6 m, and the rest turns through 90 degrees to the
        // crown at (0, 4.2).
        static Vector3 Arch(float t) =>
            t < 0.25f ? new(1.6f, t * 4 * 2.6f, 0) : new(Cos((t - 0.25f) * 120) * 1.6f, 2.6f + Sin((t - 0.25f) * 120) * 1.6f, 0);
        // Joins each point of the arch to one on the wall's outline, which climbs the outer side
        // until v is 0.55 and then returns along the top to the middle. Both ends use the same v,
        // so the rows don't cross.
        static Vector3 Face(float u, float v) => Vector3.Lerp(Arch(v), v < 0.55f ? new(8, v * 11, 0) : new(8 * (1 - v) / 0.45f, 6, 0), u);
    }

    /// <summary>2 m of it.</summary>
    public static void Railing(Clay c)
    {
        // Only the left end has a post; the next length brings the one at the right.
        c.At(new(-1, 0, 0), () => c.Lathe(Marble, (0.07f, 0), (0.065f, 0.55f), (0.04f, 0.68f), (0.08f, 0.78f), (0, 0.93f)));
        c.Strand(Marble, [new(-1, 0.6f, 0), new(1, 0.6f, 0)], [0.04f, 0.04f, 0.04f]);
        c.Block(Marble, default, new(2, 0.12f, 0.1f));
        // Gives five balusters, from -0.67 to 0.67. The limit lies well between the last and the
        // next step, 1.005, so rounding can't change their number.
        for (var x = -0.67f; x < 0.9f; x += 0.335f)
            c.At(new(x, 0.1f, 0), () => c.Lathe(new Glaze(Marble).Bare, (0.025f, 0), (0.048f, 0.16f), (0.02f, 0.5f)));
    }

    /// <summary>Three steps up to 0.6 m.</summary>
    public static void Dais(Clay c)
    {
        for (var i = 0; i < 3; i++)
        {
            var width = 5.4f - i * 0.7f;
            var depth = 4.2f - i * 0.7f;
            c.Block(Glaze.Gloss(Wine), new(0, i * 0.2f, 0), new(width, 0.2f, depth));
            c.Sheet(Band, new(0, i * 0.2f + 0.09f, -depth / 2 - 0.005f), new(width / 2, 0, 0), new(0, 0.08f, 0), 6);
            c.Block(Gold, new(0, i * 0.2f + 0.175f, -depth / 2), new(width, 0.03f, 0.04f));
            // The carpet stands 0.215 m high and 0.04 m forward, enough to cover the gold edge,
            // which reaches 0.205 m and 0.02 m.
            c.Block(new(Red, Leaf: Brocade, Tile: 0.8f), new(0, i * 0.2f, -0.04f), new(1.6f, 0.215f, depth));
        }
    }

    static void Ground(Clay c, Glaze glaze) => c.Sheet(glaze, default, Vector3.UnitX * 6, Vector3.UnitZ * 6, 36, 24);
}
