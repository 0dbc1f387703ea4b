/*
 * Models a shrine, an offering table, a cup of sticks, a treasure chest and a pile of ingots, each
 * drawn into the Clay it is given. The pieces stand on y = 0 and have their front, where they have
 * one, towards -z. Larger pieces reuse smaller ones by placing them with At: Cup is filled through
 * Stick, and Chest through Ingots.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using static Pack.Figurines.Profile;
using static Pack.Sets.Decor;

namespace Pack.Sets;

/// <summary>What fortunes are drawn with, and what riches look like.</summary>
static class Treasures
{
    static readonly Glaze s_bamboo = Glaze.Gloss(Color.Parse("#E8C888"));

    /// <summary>A little house, 2 m high, around a golden sun.</summary>
    public static void Shrine(Clay c)
    {
        c.Block(new(Marble, Leaf: Bricks, Tile: 0.5f), default, new(1.8f, 0.55f, 0.8f));
        c.Block(Band, new(0, 0.55f, 0), new(1.9f, 0.12f, 0.9f));
        c.Block(new(Wine, Leaf: Brocade, Tile: 0.4f), new(0, 0.67f, 0.3f), new(1.5f, 1, 0.06f));
        // The half turn makes the disc look to the front. It lies at z = 0.25, just before the
        // wall's face at 0.3 - 0.03 = 0.27, and its ring a little further out.
        c.At(new(0, 1.15f, 0.25f), () => c.Disc(new(Color.Parse("#1B3560"), Leaf: Roundel), default, 0.42f), new(0, 180, 0));
        c.Ring(Gold, new(0, 1.15f, 0.24f), 0.43f, 0.025f, new(90, 0, 0));
        c.Block(Band, new(0, 1.6f, 0), new(1.7f, 0.14f, 0.75f));
        c.Strand(
            Gold,
            [new(-0.78f, 2.2f, 0), new(-0.6f, 2.08f, 0), new(0, 2.05f, 0), new(0.6f, 2.08f, 0), new(0.78f, 2.2f, 0)],
            [0.01f, 0.04f, 0.04f, 0.04f, 0.01f]);
        c.Surface(Glaze.Gloss(Teal), 12, 4, (u, v) => Roof(2 * u - 1, v), outside: Vector3.UnitY - Vector3.UnitZ);
        // The ribs take their points from the same function as the tiles, so they follow any
        // change of the roof. The division must be of floats: whole numbers would put all ribs but
        // the outer two at x = 0.
        for (var i = -6; i <= 6; i++)
            c.Strand(Gold, [Roof(i / 6f, 0), Roof(i / 6f, 0.5f), Roof(i / 6f, 1)], [0.012f]);
        c.Both(_ =>
        {
            c.Strand(Lacquer, [new(0.74f, 0.67f, -0.3f), new(0.74f, 1.6f, -0.3f)], [0.055f]);
            c.Tassel(Lacquer, Gold, Roof(1, 1), 0.35f);
        });

        // x runs from -1 to 1 along the ridge, down from 0 at the ridge to 1 at the eaves. The
        // half width grows from 0.62 to 1.12, and the fourth power lifts almost only the corners:
        // at the eaves the height is 1.67 in the middle and 1.83 at x = 1.
        static Vector3 Roof(float x, float down) =>
            new(x * (0.62f + 0.5f * down), 2.05f - 0.6f * down + (0.22f + 0.16f * x * x * x * x) * down * down, -0.62f * down);
    }

    /// <summary>Its top is 0.7 m high.</summary>
    public static void OfferingTable(Clay c)
    {
        c.Block(Wood, new(0, 0.64f, 0), new(1.4f, 0.06f, 0.8f));
        c.Block(new(Red, Leaf: Clouds, Tile: 0.45f), default, new(1.3f, 0.64f, 0.7f));
        c.Block(Band, new(0, 0.52f, 0), new(1.32f, 0.12f, 0.72f));
        c.Both(_ => c.At(new(0.52f, 0.7f, 0.1f), () =>
        {
            c.Lathe(Gold, (0.07f, 0), (0.068f, 0.015f), (0.024f, 0.035f), (0.028f, 0.075f), (0.052f, 0.14f), (0.05f, 0.155f));
            c.Lathe(Lacquer, (0.022f, 0.14f), (0.022f, 0.34f));
            c.Lathe(new Glaze(Color.Parse("#FFD98A"), MeshPaint.Glow).Bare, (0, 0.34f), (0.018f, 0.37f), (0, 0.43f));
        }));
    }

    /// <summary>Full of sticks.</summary>
    public static void Cup(Clay c)
    {
        // The profile climbs the outside, crosses the rim and ends at 0.2 on the axis, so the cup
        // is shallow within and hides the sticks' lower ends.
        c.Lathe(Lacquer, (0, 0), (0.1f, 0), (0.095f, 0.04f), (0.105f, 0.27f), (0.09f, 0.27f), (0, 0.2f));
        foreach (var y in (float[])[0.015f, 0.06f, 0.225f, 0.27f])
            c.Ring(Gold, new(0, y, 0), 0.098f + y * 0.03f, 0.008f);
        c.Flower(Gold, Glaze.Gloss(Teal), new(0, 0.145f, -0.104f), 0.045f, new(0, 180, 0));
        // The tilt is 4 plus (i * 7) % 15, thus 4 to 18 degrees, and 137.5 is the golden angle,
        // which spreads the sticks round the cup without rows.
        for (var i = 0; i < 17; i++)
            c.At(new(0, 0.04f + i % 4 * 0.015f, 0), () => Stick(c), new(4 + i * 7 % 15, i * 137.5f, 0));
    }

    public static void Stick(Clay c)
    {
        c.Block(s_bamboo, default, new(0.022f, 0.37f, 0.008f));
        c.Block(Lacquer, new(0, 0.37f, 0), new(0.024f, 0.06f, 0.01f));
    }

    /// <summary>Open, and running over.</summary>
    public static void Chest(Clay c)
    {
        var brocade = new Glaze(Red, Leaf: Clouds, Tile: 0.35f);
        c.Block(brocade, default, new(0.8f, 0.4f, 0.5f));
        // The origin is the upper back edge of the box, so the lid tilts about its hinge.
        c.At(new(0, 0.4f, 0.25f), () =>
        {
            c.Block(brocade, default, new(0.8f, 0.46f, 0.08f));
            c.Block(Gold, new(0, 0.44f, 0), new(0.83f, 0.04f, 0.11f));
        }, new(14, 0, 0));
        c.Block(Gold, new(0, 0.37f, 0), new(0.83f, 0.04f, 0.53f));
        c.Block(Gold, default, new(0.83f, 0.04f, 0.53f));
        c.Both(_ => c.Block(Gold, new(0.28f, 0, 0), new(0.05f, 0.39f, 0.52f)));
        c.Ring(Gold, new(0, 0.26f, -0.26f), 0.05f, 0.012f, new(90, 0, 0));
        // The box is solid; the pile rests on its gold rim, whose top is 0.37 + 0.04 = 0.41.
        c.At(new(0, 0.41f, -0.04f), () => Ingots(c), scale: new(0.95f));
        c.Both(_ => c.Bead(Glaze.Gloss(Color.Parse("#6FCBA4")), new(0.33f, 0.45f, -0.19f), 0.045f));
    }

    /// <summary>A pile of them, 0.7 m wide.</summary>
    public static void Ingots(Clay c)
    {
        // Layers hold 6, 4 and 1 ingots. Half a step for each layer centres it over the gaps
        // below: x is -0.24, 0, 0.24, then -0.12, 0.12, then 0. Stretched, an ingot is about 0.233
        // wide, just under the step of 0.24.
        for (var layer = 0; layer < 3; layer++)
            for (var i = 0; i < 3 - layer; i++)
                foreach (var z in layer < 2 ? (float[])[-0.08f, 0.08f] : [0])
                    c.At(new((i - 1 + layer / 2f) * 0.24f, layer * 0.085f, z), () =>
                    {
                        c.Lathe(Gold, (0, 0), (0.04f, 0), (0.055f, 0.04f), (0.075f, 0.08f), (0, 0.06f));
                        c.Ball(Gold, new(0, 0.075f, 0), new(0.03f, 0.04f, 0.04f));
                    }, scale: new(1.55f, 1, 1));
    }
}
