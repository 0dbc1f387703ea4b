/*
 * Draws plants, stones and stretches of ground on the Sculptor it is given, which keeps the pen,
 * colour and grain from one call to the next. Trunk draws with whatever pen is set, while Leaves
 * sets a swaying pen and ends with Pen.Plain. Trees therefore begin with their wood, and what
 * should sway after the leaves has to set its own pen. Sizes of blobs are full widths and heights
 * about their place, which is how parts are made to overlap or sink into the ground.
 */
using System.Numerics;
using Engine;

namespace Pack.Models;

/// <summary>Trees, rocks and ground.</summary>
static class Nature
{
    /// <summary>A pine in layers, as painters have it.</summary>
    public static void Pine(Sculptor s)
    {
        // The layers sit 0.6 m apart and are about as thick, shifted to alternate sides. The top
        // one begins at 3.2 and so hides the end of the trunk at 3.3.
        Trunk(s, Palette.Bark, 0.2f, new(0, 0, 0), new(0.12f, 1.1f, 0.05f), new(-0.1f, 2.2f, 0), new(0.06f, 3.3f, 0));
        Leaves(s, Palette.Pine, (new(0.75f, 1.75f, 0.1f), new(1.7f, 0.6f, 1.5f)), (new(-0.8f, 2.35f, 0.2f), new(1.9f, 0.62f, 1.6f)),
            (new(0.35f, 2.95f, -0.3f), new(1.8f, 0.62f, 1.6f)), (new(-0.05f, 3.55f, 0.05f), new(1.4f, 0.7f, 1.3f)));
    }

    public static void Plum(Sculptor s) => Crown(s, Palette.Blossom);
    public static void Maple(Sculptor s) => Crown(s, Palette.Maple);

    public static void Willow(Sculptor s)
    {
        Trunk(s, Palette.Bark, 0.22f, new(0, 0, 0), new(0.25f, 1.2f, 0), new(0.15f, 2.4f, 0.1f));
        Leaves(s, Palette.Willow, (new(0.2f, 2.9f, 0), new(2.3f, 1.2f, 2.2f)));
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 9);
            // Has to come after Leaves, which puts the plain pen back. The strands sway twice as
            // far as the crown.
            s.Pen = s.Pen with { Sway = 0.1f };
            s.Color = Palette.Willow.Darker(i % 2 * 0.08f);
            // Nine strands hang in a ring, 40 degrees apart. They start at 1.15 and reach 2.85,
            // about the middle of the crown at 2.9, so their upper ends are hidden in it.
            s.At(new Vector3(0.2f + sin * 1.05f, 2.9f - 1.75f, cos), () => s.Lathe(4, (0.05f, 0), (0.24f, 0.75f), (0.16f, 1.7f)));
        }
    }

    /// <summary>Leaves and blossoms that lie on water.</summary>
    public static void Lotus(Sculptor s)
    {
        s.Color = Palette.Leaf.Darker(0.1f);
        for (var i = 0; i < 6; i++)
            s.At(
                new Vector3(s.Between(-1.2f, 1.2f), 0.06f, s.Between(-1, 1)),
                () => s.Lathe(7, (0.34f, 0), (0.36f, 0.025f)),
                default,
                new Vector3(s.Between(0.7f, 1.2f), 1, 1));
        s.Pen = Pen.Plain with { HasOutline = false, IsSmooth = true };
        // The colour follows the height: white up to 0.1, full blossom from 0.3, and half of each
        // at 0.2. Petals 0 to 7 lean far out; from 8 on, petal / 8 is 1, which turns the steeper
        // inner ones by 20 degrees so that they show between the outer.
        s.Blend(() =>
        {
            foreach (var (x, z) in new[] { (-0.5f, 0.3f), (0.6f, -0.4f), (0.3f, 0.7f) })
                for (var petal = 0; petal < 15; petal++)
                    s.At(new Vector3(x, 0.08f, z), () => Petal(s), new Vector3(petal < 8 ? -58 : -24, petal * 45 + petal / 8 * 20, 0));
        }, place => Color.Lerp(Palette.White, Palette.Blossom.Darker(0.06f), Math.Clamp(place.Y * 5 - 0.5f, 0, 1)));
    }

    /// <summary>Upright and hollow towards -z, with two sides.</summary>
    static void Petal(Sculptor s)
    {
        var (back, tip) = (new Vector3(0, 0.13f, 0.05f), new Vector3(0, 0.29f, -0.01f));
        foreach (var side in new[] { new Vector3(-0.08f, 0.14f, 0), new Vector3(0.08f, 0.14f, 0) })
        {
            // The same four corners in both directions, so that the petal has a face on either
            // side.
            s.Quad(default, side, tip, back);
            s.Quad(default, back, tip, side);
        }
    }

    public static void Rock(Sculptor s)
    {
        s.Color = Palette.Rock;
        // The lower parts go below the ground, here to about -0.2, so that no gap shows under the
        // uneven stone.
        s.At(0, 0.35f, 0, () => s.Blob(1.3f, 1.1f, 1, 0.2f, 6));
        s.At(0.65f, 0.15f, 0.2f, () => s.Blob(0.7f, 0.6f, 0.6f, 0.2f, 5));
    }

    /// <summary>A garden stone: tall and full of hollows.</summary>
    public static void ScholarRock(Sculptor s)
    {
        s.Color = Palette.Rock.Lighter(0.15f);
        s.At(0, 0.5f, 0, () => s.Blob(1.1f, 1.3f, 0.8f, 0.26f, 6));
        s.At(0.18f, 1.35f, 0, () => s.Blob(0.85f, 1.2f, 0.65f, 0.28f, 6));
        s.At(-0.1f, 2.05f, 0.05f, () => s.Blob(0.55f, 0.8f, 0.5f, 0.28f, 5));
    }

    public static void Mountain(Sculptor s)
    {
        s.Pen = new Pen(MeshPaint.Own, HasOutline: false);
        // The hue comes from the two colours, from height 0 to 17. The peaks reach about 20, 11
        // and 9, so only the middle one gets to the pale upper colour.
        s.Shade(Palette.Pine.Lighter(0.25f), Color.Parse("#C9D6E4"), 0, 17, () =>
        {
            s.Color = Color.White;
            s.At(0, 2, 0, () => s.Blob(26, 36, 15, 0.14f, 9));
            s.At(11, 0, 2, () => s.Blob(19, 22, 13, 0.16f, 8));
            s.At(-12, 0, 1, () => s.Blob(17, 18, 12, 0.16f, 8));
        });
    }

    /// <summary>A meadow of 80 x 80 m, gently uneven towards its rim.</summary>
    public static void Meadow(Sculptor s) => Ground(s, 80, 26, Palette.Grass, (x, z) =>
        MathF.Max(0, MathF.Sqrt(x * x + z * z) - 26) * 0.09f * (1 + 0.5f * MathF.Sin(x * 0.23f) * MathF.Cos(z * 0.19f)));

    /// <summary>Paving of 20 x 20 m.</summary>
    public static void Paving(Sculptor s)
    {
        s.Pen = new Pen(MeshPaint.Own, HasOutline: false);
        s.Grain = 0.035f;
        for (var x = -5; x < 5; x++)
            for (var z = -5; z < 5; z++)
            {
                // Compares with 0 because the remainder of a negative odd sum is -1, not 1.
                s.Color = (x + z) % 2 == 0 ? Palette.Stone.Lighter(0.2f) : Palette.Stone.Lighter(0.08f);
                s.Quad(new(2 * x, 0, 2 * z), new(2 * x, 0, 2 * z + 2), new(2 * x + 2, 0, 2 * z + 2), new(2 * x + 2, 0, 2 * z));
            }
    }

    /// <summary>A pond of 12 x 9 m with a rim of stones.</summary>
    public static void Pond(Sculptor s)
    {
        const int sides = 18;
        var rim = new Vector3[sides];
        for (var i = 0; i < sides; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);
            // The rim is settled first, since both the water and the stones are laid along it.
            // Each corner is moved in or out at random, which makes the shore uneven.
            rim[i] = new Vector3(-sin * 6 * s.Between(0.88f, 1.05f), 0.05f, -cos * 4.5f * s.Between(0.88f, 1.05f));
        }
        s.Pen = new Pen(MeshPaint.Water, HasOutline: false);
        for (var i = 0; i < sides; i++)
        {
            var next = (i + 1) % sides;
            // An inner ring at 55 % of the rim, at the same height, parts the darker middle from
            // the lighter edge. The index wraps, so side 17 closes with corner 0.
            var (a, b) = (rim[i] * new Vector3(0.55f, 1, 0.55f), rim[next] * new Vector3(0.55f, 1, 0.55f));
            s.Color = Palette.Water.Darker(0.12f);
            s.Triangle(new Vector3(0, 0.05f, 0), a, b);
            s.Color = Palette.Water;
            s.Quad(a, rim[i], rim[next], b);
        }
        // Without this the stones would be painted as water and have no outline.
        s.Pen = Pen.Plain;
        s.Color = Palette.Rock;
        foreach (var place in rim)
            s.At(
                place,
                () => s.Blob(s.Between(0.8f, 1.5f), s.Between(0.4f, 0.8f), s.Between(0.6f, 1), 0.2f, 5),
                new Vector3(0, s.Between(0, 360), 0));
    }

    /// <summary>
    /// Calls height with metres from the middle, not with cells. Neighbouring squares ask for their
    /// shared corners anew, so height must give the same answer each time or the ground would tear.
    /// </summary>
    public static void Ground(Sculptor s, float size, int cells, Color color, Func<float, float, float> height)
    {
        s.Pen = new Pen(MeshPaint.Own, HasOutline: false);
        var step = size / cells;
        Vector3 At(int x, int z)
        {
            // Half the cells as a float keeps odd counts centred too. With 80 m and 26 cells,
            // corner 0 is at -40 and corner 26 at 40.
            var (px, pz) = ((x - cells / 2f) * step, (z - cells / 2f) * step);
            return new Vector3(px, height(px, pz), pz);
        }
        for (var x = 0; x < cells; x++)
            for (var z = 0; z < cells; z++)
            {
                // Runs from -0.05 to 0.05, so the colour is darkened by 0 to 0.1 and never
                // lightened.
                var tone = MathF.Sin(x * 0.9f) * MathF.Cos(z * 0.8f) * 0.05f;
                s.Color = color.Darker(0.05f + tone);
                s.Quad(At(x, z), At(x, z + 1), At(x + 1, z + 1), At(x + 1, z));
            }
    }

    static void Crown(Sculptor s, Color leaves)
    {
        Trunk(s, Palette.Bark, 0.19f, new(0, 0, 0), new(-0.12f, 0.9f, 0), new(0.1f, 1.8f, 0.05f));
        // The two boughs start inside the trunk and end within the side balls of leaves, so
        // neither end is seen.
        Trunk(s, Palette.Bark, 0.1f, new(0, 1.3f, 0), new(0.7f, 2.1f, 0.1f));
        Trunk(s, Palette.Bark, 0.09f, new(-0.05f, 1.2f, 0), new(-0.65f, 1.95f, -0.1f));
        Leaves(s, leaves, (new(0, 2.6f, 0), new(1.8f, 1.4f, 1.7f)), (new(0.85f, 2.25f, 0.1f), new(1.3f, 1, 1.3f)),
            (new(-0.8f, 2.15f, -0.1f), new(1.35f, 1, 1.3f)), (new(0.1f, 2.1f, -0.7f), new(1.2f, 0.9f, 1)));
    }

    static void Trunk(Sculptor s, Color color, float width, params ReadOnlySpan<Vector3> path)
    {
        s.Color = color;
        s.Beam(width, width, path);
    }

    static void Leaves(Sculptor s, Color color, params ReadOnlySpan<(Vector3 Place, Vector3 Size)> balls)
    {
        s.Pen = s.Pen with { Sway = 0.05f };
        // Each ball has its own range from dark underside to light top: the lowest of the pine,
        // 0.6 high at 1.75, shades from 1.45 to 2.05.
        foreach (var (place, size) in balls)
            s.Shade(color.Darker(0.16f), color.Lighter(0.22f), place.Y - size.Y / 2, place.Y + size.Y / 2, () =>
            {
                s.Color = Color.White;
                s.At(place, () => s.Blob(size.X, size.Y, size.Z, 0.13f, 8));
            });
        s.Pen = Pen.Plain;
    }
}
