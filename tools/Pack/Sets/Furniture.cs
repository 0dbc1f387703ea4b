/*
 * Models a room's furniture and hangings in metres, each piece by one public method that adds its
 * parts to the given Clay. Pieces face -z, and a block's position is the middle of its underside,
 * so heights add up: a top at 0.6 that is 0.06 thick ends at 0.66. Thin layers are kept some
 * millimetres apart, because surfaces in one plane would flicker. Cloth and lanterns also set
 * Clay's Hang, a function from a place to whole numbers that grow with the distance from where the
 * piece is fastened.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using static Pack.Figurines.Profile;
using static Pack.Sets.Decor;

namespace Pack.Sets;

/// <summary>What stands, hangs and lies in a room. Cloth can be dyed.</summary>
static class Furniture
{
    /// <summary>Its seat is as high as people sit, and a great sun stands behind it.</summary>
    public static void Throne(Clay c)
    {
        c.Block(Band with { Color = Wine }, new(0, 0, 0.1f), new(1.5f, 0.3f, 0.75f));
        c.Block(Gold, new(0, 0.28f, 0.1f), new(1.6f, 0.06f, 0.82f));
        c.Ball(new(Red, Leaf: Brocade, Tile: 0.4f), new(0, 0.35f, 0.1f), new(0.72f, 0.07f, 0.4f));
        // A disc faces +z, so it takes half a turn to look at the room.
        c.At(new(0, 0.8f, 0.45f), () => c.Disc(new(Red, Leaf: Roundel), default, 0.62f, 0.05f), new(0, 180, 0));
        // Traces a full circle as t goes from 0 to 1, 1 cm wider than the disc and 1 cm in front,
        // which hides the disc's edge. The larger sun below gets its rim in the same way.
        c.Strand(Gold, t => new(Sin(t * 360) * 0.63f, 0.8f + Cos(t * 360) * 0.63f, 0.44f), 32, Even(0.045f), 1, _ => Vector3.UnitZ);
        c.At(new(0, 1.75f, 0.75f), () => c.Disc(new(Color.Parse("#1B3560"), Leaf: Roundel), default, 1.35f), new(0, 180, 0));
        c.Strand(Gold, t => new(Sin(t * 360) * 1.36f, 1.75f + Cos(t * 360) * 1.36f, 0.73f), 48, Even(0.05f), 1, _ => Vector3.UnitZ);
        // The 21 rays run from -125 to 125 degrees and leave out the bottom, where the seat is.
        // Long and short ones alternate; the remainder is only compared with 0, so negative i
        // works too.
        for (var i = -10; i <= 10; i++)
            c.At(
                new(0, 1.75f, 0.78f),
                () => c.Strand(Gold, [new(0, 1.35f, 0), new(0, i % 2 == 0 ? 1.85f : 1.65f, 0)], [0.1f, 0.11f, 0], 0.25f),
                new(0, 0, i * 12.5f));
        c.Block(Wood, new(0, 0, 0.85f), new(2, 1, 0.12f));
        c.Both(_ =>
        {
            c.Strand(
                Gold,
                [
                    new(0.55f, 1.05f, 0.45f),
                    new(0.78f, 0.8f, 0.35f),
                    new(0.8f, 0.66f, 0),
                    new(0.82f, 0.72f, -0.26f),
                    new(0.8f, 0.5f, -0.3f),
                    new(0.76f, 0.3f, -0.22f),
                ],
                [0.04f, 0.06f, 0.07f, 0.04f],
                1,
                Vector3.UnitX);
            // Rests 10 cm above the arm's fourth point and has to move with it.
            c.Bead(Glaze.Gloss(Color.Parse("#6FCBA4")), new(0.82f, 0.82f, -0.26f), 0.06f);
        });
    }

    /// <summary>Folding, 2.8 m wide, with one painting across its four leaves.</summary>
    public static void Screen(Clay c)
    {
        // Four leaves need five posts, so the last turn sets a post and leaves the loop before it
        // would look for a sixth foot.
        for (var i = 0; i <= 4; i++)
        {
            c.Strand(Wood, [Foot(i), Foot(i) + Vector3.UnitY * 2.25f], [0.03f]);
            c.Bead(Gold, Foot(i) + Vector3.UnitY * 2.27f, 0.04f);
            if (i == 4)
                break;
            var middle = (Foot(i) + Foot(i + 1)) / 2;
            var half = (Foot(i + 1) - Foot(i)) / 2;
            // A for loop has one i for all its turns; the copy gives each leaf's lambda a number
            // that stays.
            var leaf = i;
            // The picture spans all leaves because each one takes a quarter of its width: the
            // middle of leaf 2 reads (2 + 0.5) / 4 = 0.625. It reaches from 2.05 down to 0.35,
            // just where the two borders begin.
            c.Surface(
                new Glaze(Color.Parse("#EDCF8E"), Leaf: Mountains) { Lining = Rosewood }.Bare,
                1,
                2,
                (u, v) => middle + half * (2 * u - 1) + Vector3.UnitY * (2.05f - 1.7f * v),
                (u, v) => new Vector2((leaf + u) / 4, v),
                outside: -Vector3.UnitZ);
            c.Sheet(Band, middle + Vector3.UnitY * 2.12f, half, Vector3.UnitY * 0.07f);
            c.Sheet(Band, middle + Vector3.UnitY * 0.22f, half, Vector3.UnitY * 0.13f);
        }

        // Odd feet stand 0.22 back, which makes the folds; 0.7 a leaf gives the 2.8 m.
        static Vector3 Foot(int i) => new(i * 0.7f - 1.4f, 0, i % 2 * 0.22f);
    }

    /// <summary>With an open scroll, a seal and a candle.</summary>
    public static void Desk(Clay c)
    {
        c.Block(Wood, new(0, 0.6f, 0), new(1.5f, 0.06f, 0.65f));
        c.Block(Band with { Color = Wine }, new(0, 0.48f, 0), new(1.3f, 0.12f, 0.56f));
        c.Both(_ =>
        {
            foreach (var z in (float[])[-0.26f, 0.26f])
                c.Strand(Wood, [new(0.62f, 0.55f, z), new(0.69f, 0.4f, z), new(0.62f, 0.1f, z), new(0.68f, 0, z)], [0.05f, 0.035f, 0.03f]);
            // The scroll's rollers lie at x = 0.3, the half width of the paper below.
            c.Strand(Gold, [new(0.3f, 0.68f, -0.24f), new(0.3f, 0.68f, 0.2f)], [0.022f], 1, Vector3.UnitY);
        });
        c.Sheet(new(Paper, Leaf: Twig), new(0, 0.665f, -0.02f), new(0.3f, 0, 0), new(0, 0, 0.19f));
        c.Block(Glaze.Gloss(Color.Parse("#6FCBA4")), new(-0.52f, 0.66f, 0), new(0.12f, 0.12f, 0.12f));
        // Inside, heights count from the desktop. The candle starts at 0.14, a little below the
        // holder's rim, so no gap shows, and the flame starts where the wax ends at 0.3.
        c.At(new(0.55f, 0.66f, 0.1f), () =>
        {
            c.Lathe(Gold, (0.07f, 0), (0.015f, 0.05f), (0.02f, 0.12f), (0.05f, 0.15f));
            c.Lathe(Red, (0.02f, 0.14f), (0.02f, 0.3f));
            c.Lathe(new Glaze(Color.Parse("#FFD98A"), MeshPaint.Glow).Bare, (0, 0.3f), (0.018f, 0.33f), (0, 0.39f));
        });
    }

    /// <summary>Smoke belongs 1 m above its foot.</summary>
    public static void Censer(Clay c)
    {
        c.Lathe(Gold, (0, 0.22f), (0.25f, 0.3f), (0.31f, 0.48f), (0.24f, 0.62f), (0.3f, 0.68f));
        c.Lathe(Band, (0.315f, 0.42f), (0.31f, 0.53f));
        // The lid starts 1 cm below the bowl's rim and inside it, so it looks set in.
        c.Lathe(Gold with { Leaf = Fret, Tile = 0.2f }, (0.27f, 0.67f), (0.18f, 0.82f), (0.04f, 0.9f), (0.06f, 0.96f), (0, 1.03f));
        for (var i = 0; i < 3; i++)
            c.At(
                default,
                () => c.Strand(
                    Gold,
                    [new(0.18f, 0.34f, 0), new(0.28f, 0.2f, 0), new(0.22f, 0.06f, 0), new(0.28f, 0, 0)],
                    [0.07f, 0.035f, 0.04f]),
                new(0, 30 + i * 120, 0));
        c.Both(_ =>
            c.Strand(Gold, [new(0.28f, 0.55f, 0), new(0.42f, 0.66f, 0), new(0.38f, 0.8f, 0), new(0.46f, 0.88f, 0)], [0.03f, 0.02f]));
    }

    public static void Lantern(Clay c) => Lantern(c, cord: 2);

    /// <summary>Its middle is its origin, from where its cord goes up.</summary>
    public static void Lantern(Clay c, float cord)
    {
        // Runs from 0 at y = 2 to 9 at y = -1. These heights are fixed, whatever the cord's
        // length.
        c.Hang = place => ((int)(Step(2, -1, place.Y) * 9), 0, 0);
        c.Strand(new Glaze(Rosewood).Bare, [new(0, cord, 0), new(0, 0.2f, 0)], [0.007f]);
        c.Surface(new Glaze(Color.Parse("#F0502E"), MeshPaint.Glow) { Fade = Color.Parse("#FFA04A") }, 20, 8, (u, v) => Globe(u, v, 1));
        // Ribs follow the paper at 1.005 of its size to lie just outside it. The last function
        // gives the point itself, which leads outwards from the middle, as the direction.
        for (var i = 0; i < 10; i++)
            c.Strand(
                new Glaze(Color.Parse("#FFD27A"), MeshPaint.Glow).Bare,
                t => Globe(i / 10f, t, 1.005f),
                8,
                Even(0.004f),
                1,
                t => Globe(i / 10f, t, 1));
        c.Lathe(Gold, (0.11f, 0.19f), (0.11f, 0.25f));
        c.Lathe(Gold, (0.11f, -0.25f), (0.11f, -0.19f));
        c.Tassel(Gilt, Lacquer, new(0, -0.25f, 0), 0.34f);

        // Height goes from 18 to 162 degrees instead of 0 to 180, so the globe is open at both
        // ends; there it is 0.087 wide from the axis, and the gold collars of 0.11 cover the
        // holes.
        static Vector3 Globe(float u, float v, float size) =>
            new Vector3(Sin(u * 360) * Sin(18 + v * 144) * 0.28f, Cos(18 + v * 144) * 0.22f, Cos(u * 360) * Sin(18 + v * 144) * 0.28f)
            * size;
    }

    /// <summary>On a stand; its light is 1.5 m high.</summary>
    public static void Lamp(Clay c)
    {
        c.Lathe(Wood, (0.2f, 0), (0.16f, 0.06f), (0.04f, 0.18f), (0.025f, 0.5f), (0.025f, 1.1f), (0.13f, 1.28f));
        c.Ring(Gold, new(0, 0.7f, 0), 0.03f, 0.018f);
        c.Lathe(
            new Glaze(Color.Parse("#F4B060"), MeshPaint.Glow, Twig, 0.45f) { Fade = Color.Parse("#FFE6B0") },
            (0.14f, 1.72f),
            (0.19f, 1.52f),
            (0.14f, 1.28f));
        c.Ring(Gold, new(0, 1.28f, 0), 0.14f, 0.016f);
        c.Lathe(Gold, (0.23f, 1.72f), (0.1f, 1.77f), (0.03f, 1.84f), (0, 1.92f));
        c.Both(_ => c.Tassel(Red, Gold, new(0.23f, 1.71f, 0), 0.24f));
    }

    /// <summary>Hangs from 4.2 m, tied back at its origin, and spreads towards +x.</summary>
    public static void Drape(Clay c)
    {
        // Gives the width at each part of the height. It is narrowest at 0.63, which is 4.2 - 4.15
        // * 0.63 = 1.59 m up, where the ring and tassel are; move them together.
        var width = new Profile((0, 1.5f), (0.3f, 1.1f), (0.55f, 0.42f), (0.63f, 0.2f), (0.75f, 0.36f), (1, 0.48f));
        var silk = new Glaze(Red, MeshPaint.Dye) { Lining = Red };
        // The first term needs both distance from the wall side and depth below the rail, so the
        // fastened edges stay still; the second adds up to 8 for the loose end below 1.4 m.
        c.Hang = place => ((int)(Step(0.1f, 0.8f, place.X) * Step(4.2f, 3, place.Y) * 10 + Step(1.4f, 0, place.Y) * 8), 0, 0);
        // Six folds get six steps each from the 36 columns. The shade uses the same sine, so the
        // parts that lie back are darker.
        c.Surface(
            silk,
            36,
            18,
            (u, v) => new Vector3(u * width[v], 4.2f - 4.15f * v, Sin(u * 360 * 6) * 0.06f),
            shade: (u, _) => 0.85f - 0.15f * Sin(u * 360 * 6),
            outside: -Vector3.UnitZ);
        // Follows the free edge at u = 1 by repeating the cloth's formula for width and height, so
        // a change to one must be made to both.
        c.Strand(Band with { Color = Wine }, t => new(width[t], 4.2f - 4.15f * t, -0.03f), 24, Even(0.05f), 0.2f, _ => Vector3.UnitZ);
        c.Ring(Gold, new(0.1f, 1.58f, 0), 0.13f, 0.025f);
        c.Tassel(Gilt, Gold, new(0.2f, 1.56f, -0.12f), 0.45f);
    }

    public static void Banner(Clay c)
    {
        c.Lathe(Wood, (0.035f, 0), (0.03f, 4.2f));
        c.Lathe(Gold, (0.03f, 4.2f), (0.07f, 4.3f), (0, 4.6f));
        c.Strand(Gold, [new(-0.45f, 4, -0.06f), new(0.45f, 4, -0.06f)], [0.025f]);
        // Set after the pole and the bar, which are rigid: at y = 1 it gives the full 26, and the
        // pole passes through that height.
        c.Hang = place => ((int)(Step(4, 1, place.Y) * 26), 0, 0);
        c.Sheet(
            new(Red, MeshPaint.Dye, Brocade, 0.76f) { Lining = Wine }, new(0, 2.85f, -0.2f), new(0.3f, 0, 0), new(0, 1.15f, 0.13f), 1, 10);
        c.Both(_ => c.Sheet(Band, new(0.35f, 2.85f, -0.2f), new(0.05f, 0, 0), new(0, 1.15f, 0.13f), 1, 10));
        // The cloth ends at 2.85 - 1.15 = 1.7 and z = -0.33, so the tassels hang from its lower
        // edge.
        for (var i = -2; i <= 2; i++)
            c.Tassel(Gilt, Gold, new(i * 0.18f, 1.71f, -0.33f), 0.26f);
    }

    /// <summary>2 m wide and 8 m long.</summary>
    public static void Runner(Clay c)
    {
        c.Sheet(new(Red, MeshPaint.Dye, Brocade, 0.8f), new(0, 0.012f, 0), new(0.8f, 0, 0), new(0, 0, 4), 4, 16);
        // Borders cover 0.8 to 1 on either side, starting where the cloth ends.
        c.Both(_ => c.Sheet(Band, new(0.9f, 0.012f, 0), new(0.1f, 0, 0), new(0, 0, 4), 1, 16));
    }

    /// <summary>
    /// Modelled upright, facing +z, and then laid down by the turn of -90. The border starts at
    /// 0.98 to overlap the disc's edge and ends at 1.16.
    /// </summary>
    public static void Rug(Clay c) => c.At(new(0, 0.014f, 0), () =>
    {
        c.Disc(new Glaze(Red, MeshPaint.Dye, Roundel).Bare, default, 1);
        c.Surface(Band.Bare, 48, 1, (u, v) => new Vector3(Sin(u * 360), Cos(u * 360), 0) * (0.98f + 0.18f * v), outside: Vector3.UnitZ);
    }, new(-90, 0, 0));
}
