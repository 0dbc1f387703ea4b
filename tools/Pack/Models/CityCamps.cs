/*
 * Models the camps, the lodge, the banquet house, the town wall and a crane in flight, each around
 * its own origin and standing on y = 0 unless it flies. The public methods are separate models;
 * the private ones build pieces that Tribe and Hunting put in place through the sculptor's At.
 * Colour and pen are the sculptor's state and carry over from one shape to the next, so pieces
 * that glow set the plain pen again afterwards. Heights are stacked by hand: where one part ends,
 * the next begins.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using Pack.Lands;

namespace Pack.Models;

/// <summary>What lies at the edges of the palace town: camps, lodges and what stands on the water.</summary>
static class CityCamps
{
    /// <summary>Felt tents around a fire, with carved poles.</summary>
    public static void Tribe(Sculptor s)
    {
        s.Color = Palette.Earth.Darker(0.04f);
        // The ground is 0.12 thick, which is why the tents, poles and fire are placed at that
        // height.
        s.Lathe(18, (6.2f, 0), (6, 0.12f));
        ReadOnlySpan<(float X, float Z, float Size, string Band)> tents =
        [
            (0, 2.9f, 1.35f, "#C4523C"),
            (-3.6f, 0.2f, 1, "#3E8E88"),
            (3.7f, 0.4f, 1, "#5B7FC4"),
        ];
        // The turn grows with the distance from the axis: x = -3.6 gives 50.4 degrees, 3.7 gives
        // -51.8, and the middle tent stays straight.
        foreach (var (x, z, size, band) in tents)
            s.At(new Vector3(x, 0.12f, z), () => Yurt(s, Color.Parse(band)), new Vector3(0, -x * 14, 0), new Vector3(size));
        s.Twice(side => s.At(side * 2.7f, 0.12f, -3.4f, () => Totem(s)));
        s.At(0, 0.12f, -1.6f, () => Fire(s));
    }

    /// <summary>A log house with antlers over its door.</summary>
    public static void Hunting(Sculptor s)
    {
        s.Color = Palette.Earth.Darker(0.1f);
        s.Box(11.5f, 0.12f, 9);
        s.At(-0.8f, 0.12f, 1.4f, () =>
        {
            // Eight layers of 0.33 make walls 2.64 high. Every second log is 0.3 longer and a
            // little darker, so the ends stick out in turn at the corners.
            for (var i = 0; i < 8; i++)
            {
                s.Color = Palette.Wood.Darker(i % 2 * 0.1f);
                s.Box(new Vector3(0, i * 0.33f, 0), new Vector3(5.8f + i % 2 * 0.3f, 0.33f, 4));
            }
            s.Color = Palette.DarkWood.Darker(0.1f);
            s.Box(new Vector3(0, 0, -2.02f), new Vector3(1.2f, 1.9f, 0.12f));
            s.Twice(side =>
            {
                // The windows glow without an outline. The plain pen has to come back before the
                // antlers, or they would glow too.
                s.Pen = Pen.Plain with { Paint = MeshPaint.Glow, HasOutline = false };
                s.Color = Palette.Paper;
                s.Box(new Vector3(side * 1.8f, 0.9f, -2.03f), new Vector3(0.9f, 0.8f, 0.1f));
                s.Pen = Pen.Plain;
                s.Color = Palette.White;
                s.Beam(0.1f, 0.1f, new(side * 0.1f, 2.4f, -2.3f), new(side * 0.6f, 2.7f, -2.4f), new(side * 0.75f, 3.3f, -2.4f));
                s.Beam(0.08f, 0.08f, new(side * 0.55f, 2.65f, -2.4f), new(side * 1, 2.95f, -2.4f));
            });
            // A steep roof of straw, open at both ends.
            s.Twice(side => s.At(Vector3.Zero, () =>
            {
                // One slope is modelled and then turned by 180 degrees for the other side; the
                // slight difference in tone tells them apart.
                s.Color = new Material(Color.Parse("#D9AE62").Darker(side > 0 ? 0.06f : 0), Craft.Straw);
                s.Loft([[new(-3.9f, 2.2f, 3.1f), new(-3.9f, 2.5f, 3.2f), new(3.9f, 2.5f, 3.2f), new(3.9f, 2.2f, 3.1f)],
                    [new(-3.7f, 5.2f, -0.1f), new(-3.7f, 5.5f, 0.1f), new(3.7f, 5.5f, 0.1f), new(3.7f, 5.2f, -0.1f)]]);
                s.Color = new Material(Color.Parse("#B98A45"), Craft.Straw);
                // Four courses of straw climb the slope, each 0.75 higher and 0.75 further in,
                // since the roof rises at close to 45 degrees.
                for (var i = 0; i < 4; i++)
                    s.Beam(7.5f, 0.07f, new(0, 2.7f + i * 0.75f, 2.95f - i * 0.75f), new(0, 2.85f + i * 0.75f, 2.8f - i * 0.75f));
            }, new Vector3(0, side > 0 ? 0 : 180, 0)));
            s.Color = Palette.Wood;
            // Wooden gables fill the triangle between the walls and the ridge. They start at 2.6,
            // just below the top log, and stand well inside the roof's ends. Both list the corners
            // from low x to high x, so their faces turn the same way.
            s.Twice(side =>
                s.Loft([
                    [
                        new(side * 2.9f - 0.1f, 2.6f, -2),
                        new(side * 2.9f - 0.1f, 2.6f, 2),
                        new(side * 2.9f + 0.1f, 2.6f, 2),
                        new(side * 2.9f + 0.1f, 2.6f, -2),
                    ],
                    [
                        new(side * 2.9f - 0.1f, 5, -0.1f),
                        new(side * 2.9f - 0.1f, 5, 0.1f),
                        new(side * 2.9f + 0.1f, 5, 0.1f),
                        new(side * 2.9f + 0.1f, 5, -0.1f),
                    ],
                ]));
            s.Color = Palette.DarkWood;
            s.Beam(0.3f, 0.3f, new(-4.1f, 5.5f, 0), new(4.1f, 5.5f, 0));
        });
        s.At(new Vector3(3.9f, 0.12f, -2), () => Town.Target(s), new Vector3(0, 30, 0));
        s.At(new Vector3(-4.4f, 0.12f, -2.6f), () => Hide(s), new Vector3(0, 20, 0));
        s.Color = Palette.Wood.Darker(0.1f);
        // A pile of six logs: i % 3 gives the place in the layer and i / 3, a whole number, the
        // layer. The lathe works upright, so each log is turned by 90 degrees to lie along z.
        for (var i = 0; i < 6; i++)
            s.At(
                new Vector3(3.7f + i % 3 * 0.5f, 0.35f + i / 3 * 0.42f, 1.6f),
                () => s.Lathe(7, (0.24f, -0.9f), (0.24f, 0.9f)),
                new Vector3(90, 0, 0));
    }

    /// <summary>
    /// Uses the same origin and ground height as Hunting, so both must be drawn at the same place.
    /// The firs stand inside the edges of its ground, 5.75 along x and 4.5 along z.
    /// </summary>
    public static void HuntingTrees(Clay c)
    {
        c.At(new(4.9f, 0.12f, 3), () => Woods.Fir(c), default, new Vector3(1.2f));
        c.At(new(-5, 0.12f, 3.2f), () => Woods.Fir(c), new(0, 80, 0), new Vector3(1.4f));
    }

    /// <summary>The banquet house: open halls on piles over the lake, full of tables and lanterns.</summary>
    public static void Banquet(Sculptor s)
    {
        s.Color = Palette.Wood;
        for (var i = 0; i < 9; i++)
        {
            // Nine planks of 1.2 lie edge to edge from -5.4 to 5.4, in two tones so that the
            // joints can be seen.
            s.Color = Palette.Wood.Lighter(0.08f + i % 2 * 0.06f);
            s.Box(new Vector3(-4.8f + i * 1.2f, 0.7f, 0), new Vector3(1.2f, 0.18f, 6.2f));
        }
        s.Color = Palette.DarkWood;
        // The piles end at 0.7, the underside of the deck.
        for (var i = 0; i < 5; i++)
            s.Twice(side => s.Beam(0.3f, 0.3f, new(-4.8f + i * 2.4f, 0, side * 2.6f), new(-4.8f + i * 2.4f, 0.7f, side * 2.6f)));
        // The deck is 0.18 thick and starts at 0.7, so its top and everything upon it begin at
        // 0.88.
        s.At(0, 0.88f, 0, () =>
        {
            for (var i = 0; i < 5; i++)
                s.Twice(side => Palace.Column(s, new Vector3(-4.4f + i * 2.2f, 0, side * 2.4f), 2.6f, 0.15f));
            s.Twice(side =>
            {
                Palace.Rail(s, new(side * 5.2f, 0, -2.9f), new(side * 5.2f, 0, 2.9f));
                // The front rail stops 1.2 from the middle on both sides. That leaves a gap of 2.4
                // for the landing stage, which is 1.9 wide.
                Palace.Rail(s, new(side * 5.2f, 0, -2.9f), new(side * 1.2f, 0, -2.9f));
                s.At(side * 2.6f, 0, 0.4f, () => Rooms.Table(s));
                s.At(side * 2.6f, 0, -1.5f, () => Rooms.Table(s));
            });
            s.Color = Palette.Vermilion;
            s.Twice(side => s.Box(new Vector3(0, 2.4f, side * 2.4f), new Vector3(9.2f, 0.24f, 0.2f)));
            for (var i = 0; i < 5; i++)
                s.At(-4.4f + i * 2.2f, 2.5f, -3, () => Town.HangingLantern(s));
            s.At(0, 2.65f, 0, () => s.Roof(11.6f, 7, 1.3f, 8.4f, Color.Parse("#86608F"), 0.6f, MeshPaint.Dye));
            // The upper hall starts at 3.6 with walls 0.9 high, so its roof is set at 4.5. A
            // change to one height must be carried on to the next.
            s.At(0, 3.6f, 0, () => Palace.Walls(s, 6, 2.4f, 0.9f, 6));
            s.At(0, 4.5f, 0, () => s.Roof(8, 4.2f, 1.7f, 4.6f, Color.Parse("#86608F"), 0.55f, MeshPaint.Dye));
        });
        s.Color = Palette.Wood;
        // The stage reaches from z = -6.4 to -3, a little under the deck's edge at -3.1, so no gap
        // opens between them.
        s.Box(new Vector3(0, 0.55f, -4.7f), new Vector3(1.9f, 0.16f, 3.4f));
    }

    /// <summary>A length of the town wall along x, 12 m long, that can be walked upon.</summary>
    public static void Rampart(Sculptor s)
    {
        s.Color = Palette.DarkStone;
        s.Box(12, 0.7f, 2.6f);
        s.Color = Palette.Stone.Darker(0.06f);
        s.Box(new Vector3(0, 0.7f, 0), new Vector3(12, 2.7f, 2.2f));
        s.Color = Palette.Stone.Lighter(0.1f);
        s.Box(new Vector3(0, 3.4f, 0), new Vector3(12, 0.18f, 2.5f));
        // Nine battlements, 1.333 apart, divide the 12 m evenly. The outer ones stand half a step
        // from the ends, so the rhythm goes on unbroken into the next length of wall.
        for (var i = 0; i < 9; i++)
            s.Twice(side => s.Box(new Vector3(-5.33f + i * 1.333f, 3.58f, side * 1.12f), new Vector3(0.8f, 0.55f, 0.24f)));
    }

    /// <summary>A corner of the town wall.</summary>
    public static void CornerTower(Sculptor s)
    {
        s.Color = Palette.DarkStone;
        s.Box(5.4f, 0.8f, 5.4f);
        s.Color = Palette.Stone.Darker(0.06f);
        s.Box(new Vector3(0, 0.8f, 0), new Vector3(5, 4, 5), 0.95f);
        s.Color = Palette.Stone.Lighter(0.1f);
        s.Box(new Vector3(0, 4.8f, 0), new Vector3(5.3f, 0.2f, 5.3f));
        // The base, body and ledge add up to 5 m, and the walls of 1.7 put the roof at 6.7.
        s.At(0, 5, 0, () => Palace.Walls(s, 3.4f, 3.4f, 1.7f, 3));
        s.At(0, 6.7f, 0, () => s.Roof(5.6f, 5.6f, 2, 0, Palette.SlateTile, 0.5f, MeshPaint.Dye));
    }

    /// <summary>A crane in flight, its wings raised; it looks towards z.</summary>
    public static void Crane(Sculptor s)
    {
        s.Color = Palette.White;
        // The rings follow z from the tail to the neck. The crown begins at 0.78, before the neck
        // ends at 0.8, and the beak begins inside the crown, so the joints stay closed.
        s.Hull(
            6,
            (new(0, 0, -0.55f), 0.05f, 0.04f),
            (new(0, 0.02f, -0.2f), 0.24f, 0.2f),
            (new(0, 0.03f, 0.15f), 0.26f, 0.22f),
            (new(0, 0.06f, 0.45f), 0.08f, 0.08f),
            (new(0, 0.12f, 0.8f), 0.07f, 0.07f));
        s.Color = Palette.Vermilion;
        s.Hull(5, (new(0, 0.12f, 0.78f), 0.1f, 0.1f), (new(0, 0.12f, 0.9f), 0.05f, 0.05f));
        s.Color = Palette.Gold;
        s.Hull(4, (new(0, 0.12f, 0.88f), 0.04f, 0.04f), (new(0, 0.1f, 1.08f), 0.005f, 0.005f));
        s.Color = Palette.Ink;
        s.Hull(4, (new(0, 0, -1), 0.02f, 0.02f), (new(0, 0, -0.5f), 0.05f, 0.03f));
        s.Twice(side =>
        {
            s.Color = Palette.White;
            Wing(
                new(side * 0.1f, 0.05f, 0.2f),
                new(side * 0.1f, 0.05f, -0.2f),
                new(side * 0.75f, 0.42f, -0.15f),
                new(side * 0.75f, 0.42f, 0.22f));
            s.Color = Palette.Ink;
            // The black tip starts with the last two corners of the white panel, so both share the
            // edge at x = 0.75.
            Wing(
                new(side * 0.75f, 0.42f, 0.22f),
                new(side * 0.75f, 0.42f, -0.15f),
                new(side * 1.3f, 0.6f, -0.3f),
                new(side * 1.2f, 0.58f, 0.02f));

            void Wing(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
            {
                var down = Vector3.UnitY * 0.03f;
                // The corners of the two wings mirror each other. One side is taken in reverse, so
                // that the faces of both point outwards.
                Vector3[] low = side > 0 ? [a - down, d - down, c - down, b - down] : [a - down, b - down, c - down, d - down];
                // The lower ring lies 0.03 below the given corners and the upper one 0.03 above,
                // which makes a plate 0.06 thick.
                s.Loft([low, [.. low.Select(corner => corner + 2 * down)]]);
            }
        });
    }

    static void Yurt(Sculptor s, Color band)
    {
        s.Color = Palette.Plaster;
        s.Lathe(14, (2, 0), (2.05f, 1.5f));
        s.Color = band;
        s.Lathe(new Vector3(0, 1.15f, 0), 14, (2.1f, 0), (2.1f, 0.3f));
        for (var i = 0; i < 14; i++)
        {
            s.Color = i % 2 == 0 ? Palette.White : Palette.Plaster.Darker(0.04f);
            var (a, b) = (Edge(i), Edge(i + 1));
            // Each roof panel runs from the eaves at radius 2.25 to a quarter of it, about 0.56.
            // The zero in the factor drops the old height, so the top lies at exactly 2.7.
            s.Quad(b, b * new Vector3(0.25f, 0, 0.25f) + Vector3.UnitY * 2.7f, a * new Vector3(0.25f, 0, 0.25f) + Vector3.UnitY * 2.7f, a);
        }
        s.Color = band;
        // The cap has a radius of 0.6 and starts slightly lower than the panels end, so it closes
        // the hole that they leave.
        s.Lathe(new Vector3(0, 2.65f, 0), 10, (0.6f, 0), (0.35f, 0.25f), (0, 0.4f));
        s.Color = Palette.DarkWood;
        s.Box(new Vector3(0, 0, -2), new Vector3(1.05f, 1.35f, 0.2f));
        s.Color = band.Lighter(0.2f);
        s.Box(new Vector3(0, 0.05f, -2.1f), new Vector3(0.8f, 1.15f, 0.06f));

        static Vector3 Edge(int i)
        {
            // The half step puts the middle of a panel, and not a corner, over the door at -z.
            // Index 14 comes round to the place of index 0 and closes the ring.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 14);
            return new Vector3(-sin * 2.25f, 1.45f, -cos * 2.25f);
        }
    }

    static void Totem(Sculptor s)
    {
        ReadOnlySpan<Color> colors = [Palette.Vermilion, Palette.Jade, Palette.Gold, Palette.Wood];
        // Four blocks of 0.95, one for each colour in the list, bring the top to 3.8, where the
        // point is set.
        for (var i = 0; i < 4; i++)
        {
            s.Color = colors[i];
            s.Lathe(new Vector3(0, i * 0.95f, 0), 6, (0.36f, 0), (0.44f, 0.5f), (0.3f, 0.95f));
            s.Color = Palette.White;
            s.Twice(side => s.Ball(new(side * 0.17f, i * 0.95f + 0.55f, -0.4f), new(0.16f, 0.16f, 0.1f), 5, 4));
        }
        s.Color = Palette.Gold;
        s.Twice(side => s.Beam(0.12f, 0.35f, new(side * 0.2f, 3.1f, 0), new(side * 1.1f, 3.6f, 0)));
        s.Lathe(new Vector3(0, 3.8f, 0), 5, (0.3f, 0), (0, 0.6f));
    }

    static void Fire(Sculptor s)
    {
        s.Color = Palette.DarkStone;
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            // The factor applies to the height as well: the stones lie 0.8 from the middle and at
            // 0.08, not at 0.1.
            s.At(new Vector3(sin, 0.1f, cos) * 0.8f, () => s.Blob(0.4f, 0.35f, 0.35f, 0.2f, 5));
        }
        // The flames glow and sway. This pen stays set for both of them and is put back at the
        // end, before the caller draws anything else.
        s.Pen = Pen.Plain with { Paint = MeshPaint.Glow, Sway = 0.05f };
        s.Color = Palette.Lantern;
        s.Lathe(6, (0.5f, 0), (0.4f, 0.4f), (0, 1.2f));
        s.Color = Palette.Gold;
        s.Lathe(new Vector3(0.05f, 0, -0.2f), 5, (0.35f, 0), (0.25f, 0.3f), (0, 0.8f));
        s.Pen = Pen.Plain;
    }

    static void Hide(Sculptor s)
    {
        s.Color = Palette.DarkWood;
        s.Twice(side => s.Beam(0.1f, 0.1f, new(side * 0.9f, 0, 0), new(side * 0.9f, 2, 0)));
        s.Beam(0.1f, 0.1f, new(-1, 1.95f, 0), new(1, 1.95f, 0));
        s.Color = Color.Parse("#B9835A");
        // The skin ends at 1.9, the underside of the pole from which it hangs.
        s.Box(new Vector3(0, 0.45f, 0), new Vector3(1.3f, 1.45f, 0.07f), 0.85f);
    }
}
