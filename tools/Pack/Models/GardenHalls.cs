/*
 * Sculpts the halls of the courtyard, the staked plots before they are built and the winding path
 * between them. Each method draws into the Sculptor it is given, around the middle of its own
 * plot, except Path, which uses the scene's coordinates. The bamboo and the plum tree are made of
 * Clay by methods of their own, in the same coordinates as Ink and Tea, so a hall and its plants
 * must be moved together. Heights are written out at each step: what stands on a terrace or base
 * repeats that height in its own place.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using Pack.Lands;

namespace Pack.Models;

/// <summary>The pavilions of the consorts' courtyard, and the plots on which they rise. Each stands on 10 by 8 m.</summary>
static class GardenHalls
{
    static readonly Color s_rose = Color.Parse("#D9718C"), s_azure = Color.Parse("#3F73B8");

    /// <summary>Pegs and cords around what shall be built.</summary>
    public static void Plot(Sculptor s)
    {
        // The pegs come before the pen is changed, so they keep the pen of the caller, while the
        // cords get one without outline.
        s.Twice(side => s.Twice(back => Peg(side * 4.9f, back * 3.9f)));
        s.Twice(back => Peg(0, back * 3.95f));
        s.Pen = new Pen(MeshPaint.Own, HasOutline: false);
        s.Color = Palette.Paper;
        s.Twice(side =>
        {
            Cord(new(side * 4.9f, 1.05f, -3.9f), new(side * 4.9f, 1.05f, 3.9f));
            s.Twice(back => Cord(new(0, 1.05f, back * 3.95f), new(side * 4.9f, 1.05f, back * 3.9f)));
        });

        void Peg(float x, float z) => s.At(new Vector3(x, 0, z), () =>
        {
            s.Color = Palette.Wood;
            s.Box(0.2f, 1.3f, 0.2f);
            s.Color = Palette.Vermilion;
            s.Box(new Vector3(0, 0.96f, 0), new Vector3(0.27f, 0.2f, 0.27f));
        }, new(s.Between(-4, 4), 0, s.Between(-5, 5)));

        // The cord hangs through: its middle lies 0.16 m under the straight line, here at 0.89 m.
        void Cord(Vector3 from, Vector3 to) =>
            s.Beam(0.07f, 0.07f, from, Vector3.Lerp(from, to, 0.5f) - Vector3.UnitY * 0.16f, to);
    }

    /// <summary>Flagstones on the way that winds from the gate past all four plots; in the scene's metres.</summary>
    public static void Path(Sculptor s)
    {
        s.Pen = new Pen(MeshPaint.Own, HasOutline: false);
        s.Grain = 0.01f;
        // Each third row is one broad stone, the others are pairs. A stone is at most 2 * 0.185 *
        // 1.07 = 0.396 m deep, just under the 0.4 m from row to row; a larger depth needs a larger
        // step.
        for (var (z, row) = (-16f, 0); z < 9.4f; z += 0.4f, row++)
            if (row % 3 == 0)
                Stone(s.Between(-0.07f, 0.07f), z, s.Between(0.33f, 0.39f));
            else
                s.Twice(side => Stone(side * s.Between(0.2f, 0.25f), z + side * 0.05f, s.Between(0.19f, 0.22f)));

        void Stone(float aside, float z, float size)
        {
            const int corners = 9;
            var (foot, edge, top) = (new Vector3[corners], new Vector3[corners], new Vector3[corners]);
            // More than a full circle, so that the bulges of the rim can begin anywhere.
            var turn = s.Between(0, 7);
            for (var i = 0; i < corners; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / corners);
                var round = 1 + 0.07f * MathF.Sin(i * 2.6f + turn);
                // Size is half the width, while half the depth stays at 0.185. Changing the sign
                // of only one of the two would reverse the order of the corners, and with it the
                // side the facets face.
                var way = new Vector3(-sin * size, 0, -cos * 0.185f) * round;
                (foot[i], edge[i], top[i]) = (way, way * 0.97f + Vector3.UnitY * 0.022f, way * 0.86f + Vector3.UnitY * 0.034f);
            }
            s.Color = Color.Lerp(Color.Parse("#EADFCB"), Color.Parse("#C9BBA6"), s.Between(0, 1));
            // The sine swings the way 0.45 m to either side, once in about 9 m.
            s.At(new(0.45f * MathF.Sin(z * 0.7f) + aside, 0, z), () =>
            {
                s.Loft([foot, edge, top], isClosed: false);
                s.Cap(top);
            });
        }
    }

    /// <summary>A round stage under two rose roofs, with drums at its steps.</summary>
    public static void Echoes(Sculptor s)
    {
        Palace.Terrace(s, 9, 7, 0.7f, stairs: 3);
        // The half step puts a gap, not a column, in the middle of the front, where the steps
        // arrive. The columns end at 0.7 + 3.3 = 4 m, the height at which the lower roof is set.
        for (var i = 0; i < 8; i++)
            Palace.Column(
                s,
                new Vector3(2.5f * MathF.Sin((i + 0.5f) * MathF.Tau / 8), 0.7f, 0.6f + 2.3f * MathF.Cos((i + 0.5f) * MathF.Tau / 8)),
                3.3f,
                0.17f);
        s.At(0, 4, 0.6f, () => s.RoundRoof(3.4f, 1.5f, s_rose, paint: MeshPaint.Own));
        s.Color = Palette.Vermilion;
        // The wall begins above the foot of the lower roof and ends at 4.5 + 1.3 = 5.8 m, where
        // the upper roof begins.
        s.Lathe(new Vector3(0, 4.5f, 0.6f), 16, (1.3f, 0), (1.3f, 1.3f));
        s.At(0, 5.8f, 0.6f, () => s.RoundRoof(2.1f, 1.7f, s_rose, paint: MeshPaint.Own));
        s.Twice(side => s.At(new Vector3(side * 3.5f, 0.7f, -2.3f), () => Town.Drum(s), default, new Vector3(0.7f)));
    }

    /// <summary>A study of two storeys among bamboo.</summary>
    public static void Ink(Sculptor s)
    {
        Palace.Terrace(s, 9.4f, 7, 0.6f, stairs: 2.6f);
        s.At(0, 0.6f, 1, () => Palace.House(s, 6.2f, 3.6f, 2.6f, Palette.JadeTile, columns: 5, roof: 1.7f));
        s.At(0, 4.2f, 1.1f, () => Palace.House(s, 3.4f, 2, 1.5f, Palette.JadeTile, columns: 3, roof: 1.4f));
        s.Twice(side => s.At(side * 3.4f, 0.6f, -2.4f, () => Town.StoneLantern(s)));
    }

    /// <summary>
    /// The bamboo grows from the ground at height 0, just behind the terrace, whose depth of 7 m
    /// ends at 3.5.
    /// </summary>
    public static void InkBamboo(Clay c) => c.Both(_ => c.At(new(4.7f, 0, 3.6f), () => Woods.Bamboo(c)));

    /// <summary>A tea room and an open pavilion, under a plum tree.</summary>
    public static void Tea(Sculptor s)
    {
        // Base is not told a height, so the 0.3 of all that stands on it, TeaTree's too, has to
        // agree with what Base builds.
        CityHalls.Base(s, 9.6f, 7.4f);
        s.At(-1.7f, 0.3f, 1.6f, () => Palace.House(s, 4.6f, 3, 2.6f, Palette.Tile, columns: 4, roof: 2));
        s.At(new Vector3(2.6f, 0.3f, -1.2f), () =>
        {
            s.Twice(side => s.Twice(back => Palace.Column(s, new Vector3(side * 1.2f, 0, back * 1.2f), 2.6f)));
            s.At(0, 2.6f, 0, () => s.Roof(3.9f, 3.9f, 1.6f, 0, Palette.Tile));
        });
        s.At(-3.2f, 0.3f, -2.2f, () => Town.Well(s));
    }

    public static void TeaTree(Clay c) => c.At(new(3.2f, 0.3f, 3), () => Woods.Blossom(c));

    /// <summary>A blue lodge over a paddock with targets.</summary>
    public static void Gallop(Sculptor s)
    {
        CityHalls.Base(s, 9.6f, 7.4f);
        // The lodge keeps to the back, which leaves the front free for the paddock.
        s.At(0, 0.3f, 2, () => Palace.House(s, 7, 2.8f, 2.7f, s_azure, columns: 6, roof: 2.1f));
        s.Twice(side =>
        {
            s.At(side * 4.2f, 0.3f, -0.6f, () => Town.Banner(s));
            s.At(side * 3.2f, 0.3f, -2.6f, () => Town.Target(s));
        });
    }
}
