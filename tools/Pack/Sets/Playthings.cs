/*
 * Shapes a cradle, a rocking horse and a group of toys, each method adding its piece to the Clay
 * it is given. The methods don't depend on one another and share only the glazes, and each piece
 * is built up from the ground at y = 0.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using static Pack.Figurines.Profile;
using static Pack.Sets.Decor;

namespace Pack.Sets;

/// <summary>What belongs to children.</summary>
static class Playthings
{
    static readonly Glaze s_jade = Glaze.Gloss(Color.Parse("#6FCBA4")), s_quilt = new(Color.Parse("#F2B8B0"), Leaf: Brocade, Tile: 0.3f);

    /// <summary>An infant stands in it 0.16 m above the ground.</summary>
    public static void Cradle(Clay c)
    {
        // The basket is turned round and then stretched along x, so its rim of 0.315 m reaches
        // about 0.46 m. What comes after this block is not stretched and gives its x in real
        // metres.
        c.At(default, () =>
        {
            c.Lathe(
                new Glaze(Red, Leaf: Brocade, Tile: 0.3f) { Lining = Paper }, (0.05f, 0.1f), (0.24f, 0.13f), (0.3f, 0.26f), (0.31f, 0.42f));
            c.Lathe(Band, (0.312f, 0.33f), (0.316f, 0.41f));
            c.Ring(Gold, new(0, 0.42f, 0), 0.315f, 0.02f);
            c.Ball(s_quilt, new(0, 0.38f, 0), new(0.29f, 0.07f, 0.29f));
        }, scale: new Vector3(1.45f, 1, 1));
        foreach (var z in (float[])[-0.17f, 0.17f])
            c.Strand(
                Wood,
                [new(-0.52f, 0.17f, z), new(-0.3f, 0.06f, z), new(0, 0.03f, z), new(0.3f, 0.06f, z), new(0.52f, 0.17f, z)],
                [0.02f, 0.035f, 0.02f]);
        // Half an ellipse from rim to rim, 1.2 m high in the middle, where it also leans back to z
        // 0.26.
        c.Strand(
            Gold,
            t => new(Cos(t * 180) * 0.44f, 0.42f + Sin(t * 180) * 0.78f, 0.06f + Sin(t * 180) * 0.2f),
            24,
            Even(0.014f),
            1,
            _ => Vector3.UnitZ);
        c.Both(_ =>
        {
            c.Strand(Wood, [new(0.2f, 0.04f, -0.17f), new(0.2f, 0.16f, -0.14f)], [0.025f]);
            c.Tassel(Gilt, s_jade, new(0.48f, 0.41f, -0.04f), 0.2f);
            // Hangs from the hoop, so its place must follow that curve: at x 0.33 the hoop is
            // about 0.94 m high and at z 0.19.
            c.Tassel(Red, Gold, new(0.33f, 0.92f, 0.19f), 0.16f);
        });
    }

    /// <summary>
    /// The horse looks towards -x, with its tail at +x.
    /// </summary>
    public static void RockingHorse(Clay c)
    {
        var coat = Glaze.Gloss(Paper);
        c.Ball(coat, new(0, 0.42f, 0), new(0.27f, 0.12f, 0.11f));
        c.Ball(new(Red, Leaf: Brocade, Tile: 0.2f), new(0.02f, 0.47f, 0), new(0.12f, 0.09f, 0.12f));
        c.Strand(coat, [new(-0.18f, 0.44f, 0), new(-0.26f, 0.6f, 0), new(-0.29f, 0.7f, 0)], [0.085f, 0.06f]);
        c.Ball(coat, new(-0.35f, 0.68f, 0), new(0.12f, 0.06f, 0.055f), new(0, 0, 25));
        c.Strand(Lacquer, [new(-0.27f, 0.77f, 0), new(-0.19f, 0.66f, 0), new(-0.12f, 0.52f, 0)], [0.03f, 0.04f, 0.02f]);
        c.Strand(Lacquer, [new(0.25f, 0.46f, 0), new(0.35f, 0.45f, 0), new(0.38f, 0.28f, 0)], [0.02f, 0.04f, 0.005f]);
        foreach (var z in (float[])[-0.1f, 0.1f])
        {
            c.Bead(Wood, new(-0.33f, 0.71f, z * 0.5f), 0.012f);
            c.Strand(Lacquer, [new(-0.44f, 0.14f, z), new(-0.22f, 0.04f, z), new(0.22f, 0.04f, z), new(0.44f, 0.14f, z)], [0.022f]);
            // The loop gives the two sides and Both the front and hind pair, which makes four
            // legs. Their feet end at the z of the rockers.
            c.Both(_ => c.Strand(coat, [new(0.16f, 0.38f, z * 0.6f), new(0.25f, 0.06f, z)], [0.04f, 0.022f]));
        }
    }

    /// <summary>A ball, a drum and some blocks.</summary>
    public static void Toys(Clay c)
    {
        c.Bead(new(Color.Parse("#E0A040"), Leaf: Brocade, Tile: 0.2f), new(-0.22f, 0.1f, -0.12f), 0.1f);
        c.Lathe(Lacquer, (0.11f, 0), (0.14f, 0.08f), (0.11f, 0.16f));
        c.Ball(new(Paper), new(0, 0.16f, 0), new(0.11f, 0.01f, 0.11f));
        c.Ring(Gold, new(0, 0.155f, 0), 0.115f, 0.01f);
        c.Block(s_jade, new(0.24f, 0, -0.1f), new(0.1f));
        // Stands on the block below, whose top is at 0.1 m. Moving the origin there first lets it
        // turn about its own middle.
        c.At(new(0.25f, 0.1f, -0.1f), () => c.Block(Gold, default, new(0.08f)), new(0, 30, 0));
    }
}
