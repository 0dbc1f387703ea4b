/*
 * Builds a cart mesh with one of several loads. Make starts a new Clay, draws the Frame, looks the
 * load up by its word in s_loads and draws it with the bed's top as its origin, then adds a flag
 * where there is room. The load methods therefore take y = 0 as the floor they stand on. Their
 * scatter comes from fixed formulas of the loop index, so they place things the same way each
 * time.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using static Pack.Figurines.Profile;
using static Pack.Sets.Decor;

namespace Pack.Sets;

/// <summary>The cart of an expedition with what it may carry. It goes towards +z; two horses fit beside its pole.</summary>
static class Wagon
{
    /// <summary>
    /// Bed is the height of the floor's top, and Wheel a radius that also serves as the axle's
    /// height, so that a change of it keeps the wheels on the ground.
    /// </summary>
    const float Bed = 0.86f, Width = 1.5f, Length = 2.5f, Wheel = 0.72f;

    static readonly Glaze s_oak = Glaze.Gloss(Color.Parse("#8C5A38")),
        s_planks = new(Color.Parse("#B07C4C"), Leaf: Planks, Tile: 1.1f),
        s_rope = new Glaze(Color.Parse("#E8CC94")).Bare,
        s_linen = Color.Parse("#EAD8B4"),
        s_straw = Color.Parse("#D8A84C");

    /// <summary>
    /// Words are matched with their case. A new load needs an entry here and a method that draws
    /// from the bed upwards, within Width and Length.
    /// </summary>
    static readonly Dictionary<string, Action<Clay, Color>> s_loads = new()
    {
        ["wine"] = Jars,
        ["silk"] = Silk,
        ["grain"] = Grain,
        ["treasure"] = Treasure,
        ["porcelain"] = Porcelain,
        ["tilt"] = Tilt,
    };

    /// <param name="load">One of the words above.</param>
    /// <param name="cloth">Of its flag, and of what is wrapped or covered.</param>
    public static Mesh Make(string load, Color cloth)
    {
        var c = new Clay();
        Frame(c);
        // An unknown word throws before any mesh is made; the Clay is local, so the frame already
        // drawn is dropped with it.
        c.At(new(0, Bed, 0), () => (s_loads.GetValueOrDefault(load) ?? throw new FormatException($"No cart carries '{load}'"))(c, cloth));
        // The tilt fills the whole bed, and the pole in the rear corner would pierce its cover.
        if (load != "tilt")
            c.At(new(-Width / 2 + 0.06f, Bed, -Length / 2 + 0.08f), () => Flag(c, cloth));
        return c.ToMesh("cart");
    }

    static void Frame(Clay c)
    {
        c.Block(s_planks, new(0, Bed - 0.12f, 0), new(Width, 0.12f, Length));
        c.Strand(s_oak, [new(0, Bed - 0.14f, 1), new(0, Bed - 0.02f, 1.9f), new(0, 1.05f, 3.3f)], [0.07f, 0.06f, 0.045f]);
        c.Strand(s_oak, [new(-0.85f, 1.12f, 3), new(0, 1.16f, 3.02f), new(0.85f, 1.12f, 3)], [0.04f, 0.055f, 0.04f]);
        // Half the rail's thickness, 0.04, is taken off the half length, so its outer face is
        // flush with the end of the bed.
        foreach (var end in (int[])[-1, 1])
            Rail(c, new(0, Bed, end * (Length / 2 - 0.04f)), new(Width, 0.3f, 0.08f));
        c.Both(_ =>
        {
            Rail(c, new(Width / 2 - 0.04f, Bed, 0), new(0.08f, 0.3f, Length));
            foreach (var z in (float[])[-1, 0.32f, 1])
                c.Block(Gold, new(Width / 2, Bed - 0.14f, z * (Length / 2 - 0.1f)), new(0.06f, 0.5f, 0.09f));
            c.Strand(s_oak, [new(0, Wheel, -0.15f), new(Width / 2 + 0.24f, Wheel, -0.15f)], [0.06f], 1, Vector3.UnitY);
            // Turning is modelled lying flat; the quarter turn about z stands it upright with its
            // hub along the axle.
            c.At(new(Width / 2 + 0.16f, Wheel, -0.15f), () => Turning(c), new(0, 0, 90));
        });
    }

    /// <summary>
    /// The gold cap starts at the rail's top and juts out 0.015 on each side.
    /// </summary>
    static void Rail(Clay c, Vector3 bottom, Vector3 size)
    {
        c.Block(new(Red, Leaf: Clouds, Tile: 0.4f), bottom, size);
        c.Block(Gold, bottom + Vector3.UnitY * size.Y, new(size.X + 0.03f, 0.05f, size.Z + 0.03f));
    }

    /// <summary>About the y axis.</summary>
    static void Turning(Clay c)
    {
        c.Ring(s_oak, default, Wheel - 0.07f, 0.07f);
        c.Ring(new Glaze(Color.Parse("#4A4048")).Bare, default, Wheel - 0.005f, 0.025f);
        // Twelve spokes at 30 degrees close the circle. They end at radius 0.64, inside the rim,
        // which reaches from 0.58 to 0.72.
        for (var spoke = 0; spoke < 12; spoke++)
            c.Strand(
                Lacquer,
                [new(0, 0, 0), new Vector3(Sin(spoke * 30), 0, Cos(spoke * 30)) * (Wheel - 0.08f)],
                [0.045f, 0.03f],
                1,
                Vector3.UnitY);
        foreach (var side in (int[])[-1, 1])
            c.Ball(Gold, new(0, side * 0.06f, 0), new(0.13f, 0.07f, 0.13f));
    }

    static void Flag(Clay c, Color cloth)
    {
        c.Strand(s_oak, [default, new(0, 2.2f, 0)], [0.028f]);
        c.Bead(Gold, new(0, 2.24f, 0), 0.06f);
        c.Surface(
            new(cloth, Leaf: Roundel) { Lining = cloth },
            10,
            8,
            (u, v) => new(0.05f * Sin(u * 400) * u, 2.12f - v * (0.74f - 0.26f * u) - 0.1f * u, -u * 1.05f),
            (u, v) => new(0.02f + u * 0.96f, 0.02f + v * 0.96f),
            outside: Vector3.UnitX);
    }

    /// <summary>Jars under red cloth, tied down.</summary>
    static void Jars(Clay c, Color cloth)
    {
        // Whole-number division makes two columns at x = -0.34 and 0.34 and four rows from z =
        // -0.87 to 0.87; the remainder by 3 varies colour and height.
        for (var i = 0; i < 8; i++)
            c.At(
                new(i % 2 * 0.68f - 0.34f, 0, i / 2 * 0.58f - 0.87f),
                () => Brewery.Jar(c, Glaze.Gloss(i % 3 == 1 ? Color.Parse("#9C6838") : cloth)),
                new(0, i * 50, 0),
                new(0.8f, 0.85f + i % 3 * 0.06f, 0.8f));
    }

    /// <summary>Bolts in three layers.</summary>
    static void Silk(Clay c, Color cloth)
    {
        Color[] dyes = [cloth, Color.Parse("#F4E4C8"), Gilt, Color.Parse("#D8647C"), Teal];
        int[] leaves = [Blossoms, Brocade, Clouds, Border];
        // bolt counts on through the layers of 5, 4 and 3, so the dyes do not start again in each.
        // Steps of 3 modulo 5 give the lowest layer the dyes 0, 3, 1, 4, 2, with no two neighbours
        // alike. The divisors 5 and 4 must match the lengths of the arrays.
        for (var (layer, bolt) = (0, 0); layer < 3; layer++)
            for (var i = 0; i < 5 - layer; i++, bolt++)
            {
                var (z, dye, leaf) = ((i - (4 - layer) / 2f) * 0.46f, dyes[(bolt * 3 + layer) % 5], leaves[bolt % 4]);
                // Bolts are 0.44 thick and 0.46 apart, yet a layer rises by only 0.37, because
                // each bolt rests in the groove between two below. The quarter turn lays them
                // across the cart.
                c.At(new(0, 0.23f + layer * 0.37f, z), () =>
                {
                    c.Lathe(new(dye, Leaf: leaf, Tile: 0.3f), (0.22f, -0.64f), (0.22f, 0.64f));
                    foreach (var end in (int[])[-1, 1])
                    {
                        c.Ball(s_linen, new(0, end * 0.64f, 0), new(0.21f, 0.02f, 0.21f));
                        c.Ball(s_oak, new(0, end * 0.66f, 0), new(0.06f, 0.03f, 0.06f));
                    }
                    c.Ring(Gold, new(0, 0.3f, 0), 0.225f, 0.018f);
                    c.Ring(Gold, new(0, -0.3f, 0), 0.225f, 0.018f);
                }, new(0, 0, 90));
            }
    }

    /// <summary>Sacks, and straw that sticks out between them.</summary>
    static void Grain(Clay c, Color cloth)
    {
        for (var i = 0; i < 22; i++)
            c.At(new(Sin(i * 137) * 0.6f, 0.35f, Cos(i * 71) * 1), () =>
                c.Strand(s_straw, [default, new(0, 0.22f, 0), new(0.08f, 0.42f, 0)], [0.02f, 0.014f, 0]), new(i * 23 % 40 - 20, i * 60, 0));
        // The last entry is the only one with four floats, and the array takes its type from it;
        // without the f of 95f there would be no common type. The lean, turn % 3 * 5 - 5, comes
        // out as -5, 0 or 5 degrees.
        foreach (var (x, y, z, turn) in new[]
        {
            (-0.34f, 0, -0.8f, 10), (0.34f, 0, -0.76f, 80), (-0.34f, 0, 0, 40), (0.35f, 0, 0.04f, 120), (-0.32f, 0, 0.78f, 70),
            (0.34f, 0, 0.8f, 20), (0, 0.5f, -0.42f, 15), (0.04f, 0.5f, 0.46f, 95f),
        })
            c.At(new(x, y, z), () =>
            {
                c.Lathe(s_linen, (0, 0), (0.3f, 0.02f), (0.39f, 0.25f), (0.3f, 0.5f), (0.1f, 0.62f));
                c.Lathe(s_linen with { Lining = s_linen.Color }, (0.09f, 0.62f), (0.17f, 0.76f));
                c.Ring(new Glaze(cloth), new(0, 0.62f, 0), 0.1f, 0.03f);
            }, new(0, turn, turn % 3 * 5 - 5));
    }

    static void Treasure(Clay c, Color cloth)
    {
        c.Block(s_planks, new(0, 0, -0.72f), new(1.3f, 0.4f, 0.9f));
        // The crate below is 0.4 high, so the larger chest stands on it. The half turn brings the
        // fronts of both chests towards +z.
        c.At(new(0, 0.4f, -0.72f), () => Treasures.Chest(c), new(0, 180, 0), new(1.5f));
        c.At(new(0.16f, 0, 0.42f), () => Treasures.Chest(c), new(0, 180, 0), new(1.2f));
        c.At(new(-0.48f, 0, 0.5f), () => Brewery.Jar(c, Glaze.Gloss(cloth)), scale: new(0.6f));
        for (var i = 0; i < 9; i++)
            c.Bead(
                Glaze.Gloss(i % 2 == 0 ? Color.Parse("#6FCBA4") : Color.Parse("#E85A70")),
                new(Sin(i * 100) * 0.55f, 0.07f, 0.95f + Cos(i * 73) * 0.14f),
                0.07f);
    }

    /// <summary>Vases in crates of straw.</summary>
    static void Porcelain(Clay c, Color cloth)
    {
        foreach (var z in (float[])[-0.62f, 0.62f])
        {
            c.Block(s_planks, new(0, 0, z), new(1.25f, 0.42f, 1.05f));
            for (var i = 0; i < 20; i++)
                c.At(new(Sin(i * 137) * 0.52f, 0.4f, z + Cos(i * 71) * 0.42f), () =>
                    c.Strand(s_straw, [default, new(0, 0.1f, 0), new(0.1f, 0.2f, 0)], [0.025f, 0.016f, 0]), new(0, i * 60, 0));
        }
        for (var i = 0; i < 8; i++)
            c.At(new(i % 2 * 0.6f - 0.3f, 0.3f, i / 2 * 0.6f - 0.9f), () =>
            {
                var glaze = i % 3 == 0 ? new Glaze(cloth, MeshPaint.Gloss) : new(Color.Parse("#F4F4F6"), MeshPaint.Gloss, Blossoms, 0.3f);
                c.Lathe(glaze, (0.14f, 0), (0.25f, 0.3f), (0.22f, 0.52f), (0.08f, 0.7f), (0.13f, 0.84f));
                c.Ring(Gold, new(0, 0.84f, 0), 0.13f, 0.016f);
            }, new(i % 3 * 4 - 4, i * 40, 0));
    }

    /// <summary>Closed, and roped from side to side.</summary>
    static void Tilt(Clay c, Color cloth)
    {
        c.Surface(
            new(cloth, Leaf: Clouds, Tile: 0.6f) { Lining = cloth },
            16,
            12,
            (u, v) => Hoop(u * 180, v) * (1 - 0.035f * MathF.Abs(Sin(v * 720))),
            outside: Vector3.UnitY);
        foreach (var v in (float[])[0, 0.25f, 0.5f, 0.75f, 1])
            c.Strand(v is 0 or 1 ? Gold : s_rope, t => Hoop(t * 180, v) * 1.01f, 16, Even(0.028f), 1, _ => Vector3.UnitZ);
        foreach (var end in (int[])[0, 1])
            c.Surface(
                new Glaze(cloth) { Lining = cloth, Fade = Decor.Wine },
                16,
                3,
                (u, v) => Vector3.Lerp(new(0, 0.3f, (end - 0.5f) * (Length - 0.1f)), Hoop(u * 180, end), v),
                outside: Vector3.UnitZ * (end * 2 - 1));

        // A half ellipse from side to side, starting at the rails' height of 0.3 and reaching 1.25
        // at 90 degrees.
        static Vector3 Hoop(float turn, float along) =>
            new(Cos(turn) * Width * 0.5f, 0.3f + Sin(turn) * 0.95f, (along - 0.5f) * (Length - 0.1f));
    }
}
