/*
 * Shapes the furniture and dishes of a banquet in metres, by adding blocks, sheets and turned
 * profiles to the Clay that the caller passes in. Each public method models one thing around its
 * own origin, with y as height, and keeps no state beyond the shared glazes. Both tables get their
 * cloth from Silk, whose height is fixed, so a tabletop must end just under 0.497 for the cloth to
 * lie on it.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using static Pack.Sets.Decor;

namespace Pack.Sets;

/// <summary>What a banquet is laid with.</summary>
static class Feast
{
    /// <summary>
    /// Initialisers run from top to bottom, so s_cloth must stay before s_silk, which copies it.
    /// </summary>
    static readonly Glaze s_porcelain = Glaze.Gloss(Color.Parse("#F2EEE2")),
        s_cloth = new(Color.Parse("#C8C0B8"), MeshPaint.Dye),
        s_silk = s_cloth with
        {
            Leaf = Clouds,
            Tile = 0.45f,
        };

    /// <summary>Half a metre high, laid for one, under embroidered silk that can be dyed.</summary>
    public static void Table(Clay c)
    {
        c.Block(Wood, new(0, 0.42f, 0), new(1.5f, 0.06f, 0.8f));
        Silk(c, 0.46f, 0.4f, 0.34f);
        c.Both(_ =>
        {
            c.Block(Gold, new(0.74f, 0.41f, 0), new(0.04f, 0.09f, 0.82f));
            foreach (var z in (float[])[-0.33f, 0.33f])
                c.Strand(
                    Lacquer,
                    [new(0.66f, 0.4f, z), new(0.72f, 0.26f, z), new(0.65f, 0.08f, z), new(0.71f, 0, z)],
                    [0.06f, 0.04f, 0.035f]);
        });
        // The dishes stand on bare wood at 0.42 + 0.06 = 0.48, clear of the silk, which ends at x
        // = 0.46: this bowl reaches in to 0.6 - 0.1 = 0.5.
        c.At(new(0.6f, 0.48f, -0.2f), () => Bowl(c, 0.1f));
        c.At(new(-0.6f, 0.48f, -0.22f), () => Bowl(c, 0.07f));
        c.At(new(-0.6f, 0.48f, 0.12f), () => c.Lathe(s_porcelain.Bare, (0.05f, 0), (0.115f, 0.025f), (0, 0.012f)));
        foreach (var x in (float[])[0.57f, 0.6f])
            c.Strand(Gold.Bare, [new(x, 0.5f, -0.02f), new(x + 0.02f, 0.5f, 0.3f)], [0.011f, 0.007f]);
    }

    /// <summary>1.8 m of a long table; its silk hangs down to both sides.</summary>
    public static void Board(Clay c)
    {
        c.Block(Wood, new(0, 0.44f, 0), new(1.06f, 0.05f, 1.8f));
        // Silk drops towards -z and +z, so a quarter turn brings the drops to the long sides: 0.9
        // then spans half of the 1.8 m, and 0.54 just passes the edge at 0.53.
        c.At(default, () => Silk(c, 0.9f, 0.54f, 0.4f, isLong: true), new(0, 90, 0));
    }

    /// <summary>Stuffed and round, in brocade, with a golden seam.</summary>
    public static void Cushion(Clay c)
    {
        c.Ball(s_silk with { Leaf = Brocade }, new(0, 0.09f, 0), new(0.42f, 0.1f, 0.36f));
        // The seam is a circle squeezed along z to follow the ball: 0.42 * 0.86 = 0.36.
        c.At(default, () => c.Ring(Gold, new(0, 0.09f, 0), 0.42f, 0.018f), scale: new(1, 1, 0.86f));
        c.Both(_ => c.Tassel(Gilt, Gold, new(0.43f, 0.12f, 0), 0.14f));
        c.Bead(Gold, new(0, 0.185f, 0), 0.035f);
    }

    /// <summary>Lies over a table and hangs down to -z and +z, with a border there.</summary>
    /// <param name="isLong">Its clouds are seen from the table's end.</param>
    static void Silk(Clay c, float halfWidth, float halfDepth, float drop, bool isLong = false)
    {
        const float top = 0.497f, border = 0.055f;
        var (wide, deep) = (new Vector3(halfWidth, 0, 0), new Vector3(0, 0, halfDepth));
        c.Sheet(s_silk, new(0, top, 0), isLong ? deep : wide, isLong ? -wide : deep, 3, 3);
        foreach (var side in (int[])[-1, 1])
        {
            // Flipping right along with the side keeps the cross product of the sheet's two
            // half-edges pointing at the table on both sides, so neither drop turns its back to
            // the viewer.
            var (right, z) = (-wide * side, side * (halfDepth + 0.01f));
            c.Sheet(s_silk, new(0, top - drop / 2, z), right, new(0, drop / 2, 0), 3, 2, (_, v) => 1 - 0.25f * v);
            // Centred one border above the hem, so that its lower edge meets the silk's; the
            // factor 1.012 holds it about 5 mm in front, or the two would share a plane.
            c.Sheet(Band, new(0, top - drop + border, z * 1.012f), right, new(0, border, 0), 3);
            c.Sheet(Band, new(0, top + 0.003f, side * (halfDepth - border)), right, new(0, 0, -border * side), 3);
        }
    }

    /// <summary>
    /// The profile climbs the outside to the rim, then returns inside and ends on the axis, which
    /// closes the floor. A radius of 0.1 gives a rim 0.08 high and a floor at 0.04.
    /// </summary>
    static void Bowl(Clay c, float radius) => c.Lathe(
        s_porcelain with
        {
            Leaf = Blossoms,
            Tile = 0.12f,
            HasOutline = false,
        },
        (radius * 0.5f, 0),
        (radius, radius * 0.8f),
        (radius * 0.85f, radius * 0.7f),
        (0, radius * 0.4f));

    public static void Tray(Clay c)
    {
        c.Lathe(Lacquer, (0.38f, 0), (0.46f, 0.06f), (0.4f, 0.03f), (0, 0.03f));
        c.Ring(Gold, new(0, 0.06f, 0), 0.46f, 0.02f);
    }

    /// <summary>A duck on a plate of greens.</summary>
    public static void Roast(Clay c)
    {
        var skin = Glaze.Gloss(Color.Parse("#B4541E"));
        var greens = new Glaze(Color.Parse("#58A040"));
        c.Lathe(s_porcelain, (0.2f, 0.03f), (0.36f, 0.09f), (0, 0.07f));
        c.Ball(skin, new(0, 0.2f, 0), new(0.2f, 0.15f, 0.25f));
        c.Both(_ =>
        {
            c.Ball(skin, new(0.17f, 0.22f, -0.08f), new(0.08f, 0.09f, 0.13f));
            c.Strand(s_porcelain, [new(0.18f, 0.25f, -0.16f), new(0.2f, 0.34f, -0.28f)], [0.02f, 0.035f]);
        });
        // Eight steps of 45 degrees close the circle, and each leaf ends at 0.27 + 0.07 = 0.34,
        // within the plate's rim of 0.36.
        for (var i = 0; i < 8; i++)
            c.At(default, () => c.Ball(greens, new(0.27f, 0.1f, 0), new(0.07f, 0.025f, 0.05f)), new(0, i * 45, 0));
    }
}
