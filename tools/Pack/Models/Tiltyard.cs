/*
 * Builds the arena's ground, stands and gate from solids given to a Sculptor, in metres around the
 * arena's middle. Ground makes the full circle of thin discs, while Stand and Gate each fill one
 * wedge of 30 degrees towards +z. Both wedges are put together from Slab, directly or through
 * Wall, so that their sides follow the same two lines out from the middle and copies turned by 30
 * degrees meet without a gap.
 */
using System.Numerics;
using Engine;

namespace Pack.Models;

/// <summary>
/// The arena from within. Stands and gate are twelfths of the circle around the ground, and lie towards +z of its middle.
/// </summary>
static class Tiltyard
{
    const float Radius = 8.4f, RowDepth = 1.1f, RowHeight = 0.7f, WallHeight = 1.5f;

    /// <summary>
    /// Half the width of a wedge for each metre from the middle, tan 15° or about 0.268: at Radius
    /// 8.4 a wedge is about 4.5 m wide.
    /// </summary>
    static readonly float s_halfWidth = MathF.Tan(MathF.PI / 12);

    public static void Ground(Sculptor s)
    {
        s.Pen = Pen.Plain with { HasOutline = false };
        s.Color = Palette.DarkStone.Darker(0.3f);
        s.Grain = 0.03f;
        s.Lathe(12, (40, -0.3f), (40, -0.1f));
        var sand = Palette.Earth.Darker(0.2f);
        (float Radius, Color Color)[] rings =
        [
            (Radius + 0.6f, Palette.DarkStone.Darker(0.15f)),
            (7.3f, Palette.DarkRed),
            (7.05f, Palette.Gold),
            (6.95f, sand.Darker(0.06f)),
            (5.4f, sand),
            (3.9f, sand.Darker(0.04f)),
            (2.5f, Palette.Vermilion),
            (2.3f, sand.Lighter(0.12f)),
            (0.75f, Palette.Vermilion),
            (0.45f, Palette.Gold),
        ];
        // The list must run from the widest ring to the narrowest, as each disc covers the middle
        // of the one before and leaves only its rim in view. The tops rise by 6 mm a step, from
        // -0.06 to -0.006, so that no two lie in one plane.
        foreach (var (at, ring) in rings.Index())
        {
            s.Color = ring.Color;
            s.Lathe(48, (ring.Radius, -0.1f), (ring.Radius, (at - rings.Length) * 0.006f));
        }
        s.Color = Palette.Vermilion;
        // The eight petals lie at height 0, just above all discs, and between the radii 0.9 and
        // 2.15 they stay on the light sand.
        for (var i = 0; i < 8; i++)
            s.At(
                Vector3.Zero,
                () => s.Quad(new(0, 0, 0.9f), new(-0.36f, 0, 1.45f), new(0, 0, 2.15f), new(0.36f, 0, 1.45f)),
                new Vector3(0, i * 45, 0));
    }

    /// <summary>Four rows behind a wall, under an awning that takes a dye.</summary>
    public static void Stand(Sculptor s)
    {
        Wall(s, Radius, WallHeight + 0.35f);
        for (var row = 0; row < 4; row++)
        {
            s.Color = row % 2 == 0 ? Palette.Stone : Palette.Marble.Darker(0.05f);
            Slab(s, Radius + 0.3f + row * RowDepth, RowDepth, 0, WallHeight - 0.3f + row * RowHeight);
        }
        // The fourth row ends here, at 13.1, so the rear wall stands right behind it.
        const float back = Radius + 0.3f + 4 * RowDepth;
        Wall(s, back, 6.2f);
        s.Pen = Pen.Plain with { Paint = MeshPaint.Dye };
        s.Color = Palette.Tile;
        s.Box(new Vector3(0, 6.2f, back), new Vector3(2 * s_halfWidth * back + 0.7f, 0.9f, 2.2f), 0.7f);
        s.Pen = Pen.Plain;
    }

    /// <summary>Where the defenders come out, under the court's terrace.</summary>
    public static void Gate(Sculptor s)
    {
        const float height = 3.7f;
        s.Color = Palette.Marble.Darker(0.06f);
        Slab(s, Radius + 1.2f, 5, 0, height);
        s.Color = Palette.Ink;
        // The opening is no hole but a dark panel that stands 5 cm out of the slab's face.
        s.Box(new Vector3(0, 0, Radius + 1.2f), new Vector3(3.2f, 2.9f, 0.1f));
        s.Color = Palette.Vermilion;
        s.Twice(side => s.Lathe(new Vector3(side * 1.9f, 0, Radius + 0.7f), 10, (0.3f, 0), (0.27f, height)));
        s.Box(new Vector3(0, height - 0.6f, Radius + 0.8f), new Vector3(4.8f, 0.6f, 0.8f));
        s.Color = Palette.Gold;
        s.Box(new Vector3(0, height - 0.55f, Radius + 0.36f), new Vector3(1.5f, 0.5f, 0.1f));
        s.Box(new Vector3(0, height, Radius + 0.8f), new Vector3(5, 0.12f, 1));
    }

    static void Wall(Sculptor s, float radius, float height)
    {
        s.Color = Palette.DarkRed;
        Slab(s, radius, 0.3f, 0, height - 0.14f);
        s.Color = Palette.Gold;
        Slab(s, radius - 0.05f, 0.4f, height - 0.14f, height);
    }

    static void Slab(Sculptor s, float radius, float depth, float bottom, float top)
    {
        s.Loft([Outline(bottom), Outline(top)]);

        Vector3[] Outline(float y) =>
            [Corner(-1, y, radius), Corner(-1, y, radius + depth), Corner(1, y, radius + depth), Corner(1, y, radius)];
        // The width grows with the distance z, so the rear edge is longer than the front one and
        // both are straight, not arcs.
        static Vector3 Corner(int side, float y, float z) => new(side * s_halfWidth * z, y, z);
    }
}
