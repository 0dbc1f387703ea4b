/*
 * Builds palace models out of boxes, beams, lathed shapes and roofs on a Sculptor. Larger
 * buildings are put together from the smaller pieces here: halls, the pavilion and the pagoda
 * start with Terrace, and Walls and Column carry the roofs. At moves the origin for the action it
 * is given, so heights inside it count from there. The front is the -z side, where stairs, doors
 * and lit windows are. Color and Pen are state shared through the Sculptor, so a method has to set
 * them before it draws, and Stairs relies on the colour its caller chose.
 */
using System.Numerics;
using Engine;

namespace Pack.Models;

/// <summary>Halls, gates, towers and what stands around them.</summary>
static class Palace
{
    /// <summary>A hall on a marble terrace, with a row of red columns before its doors.</summary>
    public static void Hall(Sculptor s) => Hall(s, width: 9, depth: 5.6f, storeys: 1);

    /// <summary>The throne hall: two roofs above a high terrace.</summary>
    public static void GreatHall(Sculptor s) => Hall(s, width: 13, depth: 7.6f, storeys: 2);

    /// <summary>
    /// The terrace is 0.5 high, which is too low for Terrace to add a rail. The columns end at 0.5
    /// + 2.3 = 2.8 and the upper frame at 0.5 + 2.37 = 2.87, so the roof at 2.85 rests on the frame
    /// without a gap.
    /// </summary>
    public static void Pavilion(Sculptor s)
    {
        Terrace(s, 4.2f, 4.2f, 0.5f, stairs: 1.6f);
        s.At(0, 0.5f, 0, () =>
        {
            // The signs of the four corners; 1.35 is half of the 2.7 that the frames measure, so
            // the columns stand under their crossings.
            foreach (var corner in (ReadOnlySpan<Vector2>)[new(-1, -1), new(1, -1), new(1, 1), new(-1, 1)])
                Column(s, new Vector3(corner.X * 1.35f, 0, corner.Y * 1.35f), 2.3f);
            s.Color = Palette.Vermilion;
            Frame(s, 2.7f, 2.7f, 2.15f, 0.22f);
            s.Color = Palette.Beam;
            Frame(s, 2.7f, 2.7f, 1.95f, 0.14f);
            TeaTable(s);
            Seats(s);
        });
        s.At(0, 2.85f, 0, () => s.Roof(4.5f, 4.5f, 1.7f, 0, Palette.JadeTile, 0.45f, MeshPaint.Dye));
    }

    /// <summary>
    /// The pairs of a lathe are radius and height. The table ends at 0.57, so the cups start there
    /// and the ball, 0.2 high, has its centre at 0.67. The cushions start at 0.32, where the stools
    /// end.
    /// </summary>
    static void TeaTable(Sculptor s)
    {
        s.Color = Palette.DarkWood;
        s.Lathe(8, (0.3f, 0), (0.09f, 0.1f), (0.09f, 0.46f), (0.46f, 0.5f), (0.46f, 0.57f));
        s.Color = Palette.White;
        s.Ball(new(0, 0.67f, 0), new(0.2f, 0.2f, 0.2f), 6, 4);
        s.Beam(0.04f, 0.04f, new(0.08f, 0.66f, 0), new(0.2f, 0.74f, 0));
        s.Twice(side => s.Lathe(new Vector3(side * 0.26f, 0.57f, -0.16f), 5, (0.03f, 0), (0.06f, 0.07f)));
        foreach (var (x, z) in new[] { (-0.62f, -0.3f), (0.62f, -0.3f), (0, 0.66f) })
        {
            s.Color = Palette.Jade;
            s.Lathe(new Vector3(x, 0, z), 7, (0.15f, 0), (0.2f, 0.17f), (0.15f, 0.32f));
            s.Color = Palette.Vermilion;
            s.Lathe(new Vector3(x, 0.32f, z), 7, (0.17f, 0), (0.15f, 0.06f));
        }
    }

    /// <summary>Benches on three sides, whose backs lean out over the water, and a lantern.</summary>
    static void Seats(Sculptor s)
    {
        // One bench is drawn at +z and turned to three sides. The fourth, -z, stays free because
        // the stairs of the terrace arrive there.
        foreach (var turn in (ReadOnlySpan<float>)[-90, 0, 90])
            s.At(default, () =>
            {
                s.Color = Palette.Wood;
                s.Box(new Vector3(0, 0.3f, 1.25f), new Vector3(2.4f, 0.07f, 0.34f));
                s.Color = Palette.Vermilion;
                s.Beam(0.07f, 0.07f, new(-1.3f, 0.78f, 1.52f), new(1.3f, 0.78f, 1.52f));
                // Six slats, from -1 to 1. The limit of 1.1 leaves room for rounding, so that the
                // last one isn't lost.
                for (var x = -1f; x < 1.1f; x += 0.4f)
                    s.Beam(0.05f, 0.05f, new(x, 0.3f, 1.38f), new(x, 0.78f, 1.52f));
                s.Twice(side => s.Box(new Vector3(side * 0.9f, 0, 1.25f), new Vector3(0.1f, 0.3f, 0.24f)));
            }, new(0, turn, 0));
        s.Color = Palette.Gold;
        s.Box(new Vector3(0, 1.72f, 0), new Vector3(0.03f, 0.6f, 0.03f));
        // Only the lantern glows; the pen has to be plain again afterwards, or what is drawn next
        // would glow too.
        s.Pen = s.Pen with { Paint = MeshPaint.Glow };
        s.Color = Palette.Lantern;
        s.Ball(new(0, 1.6f, 0), new(0.34f, 0.3f, 0.34f), 8, 5);
        s.Pen = Pen.Plain;
    }

    public static void Gate(Sculptor s)
    {
        // The side blocks reach inwards to 3.6 - 2.2 = 1.4, which leaves a passage 2.8 wide,
        // narrowed to 2.6 by the stone at its foot.
        s.Color = Palette.DarkRed;
        // The passage is what three blocks of wall leave open.
        s.Twice(side => s.Box(new Vector3(side * 3.6f, 0, 0), new Vector3(4.4f, 4, 3.4f), 0.97f));
        // Spans the passage from 2.9 up to 4, level with the side blocks, and runs 0.1 into each
        // of them.
        s.Box(new Vector3(0, 2.9f, 0), new Vector3(3, 1.1f, 3.3f));
        s.Color = Palette.Stone;
        s.Twice(side => s.Box(new Vector3(side * 3.6f, 0, 0), new Vector3(4.6f, 0.5f, 3.6f)));
        s.Box(new Vector3(0, 4, 0), new Vector3(11.8f, 0.25f, 3.7f));
        s.Color = Palette.Gold;
        s.Box(new Vector3(0, 3.1f, -1.72f), new Vector3(1.5f, 0.6f, 0.08f));
        Battlements(s, 11.6f, 4.25f, -1.72f);
        Battlements(s, 11.6f, 4.25f, 1.72f);
        // The slab lies from 4 to 4.25, so the house and both battlements start at 4.25.
        s.At(0, 4.25f, 0, () => House(s, 6.4f, 2.4f, 1.9f, Palette.Tile, columns: 6, roof: 1.7f));
    }

    /// <summary>
    /// Five storeys, each lower and narrower than the one below. The actions read floor and size,
    /// which the loop changes, so At has to run them before it returns.
    /// </summary>
    public static void Pagoda(Sculptor s)
    {
        Terrace(s, 5, 5, 0.7f, stairs: 1.4f);
        var y = 0.7f;
        var size = 3.3f;
        for (var floor = 0; floor < 5; floor++)
        {
            var height = 1.7f - floor * 0.12f;
            s.At(0, y, 0, () => Walls(s, size, size, height, columns: 3));
            s.At(0, y + height, 0, () => s.Roof(
                size + 1.5f,
                size + 1.5f,
                floor == 4 ? 1.5f : 0.85f,
                floor == 4 ? 0 : size * 0.72f,
                Palette.SlateTile,
                0.38f,
                MeshPaint.Dye));
            // The next walls start 0.62 above the eaves, less than the 0.85 given to the roof, so
            // they rise out of it without a gap. From 0.7 the second storey comes to 0.7 + 1.7 +
            // 0.62 = 3.02, with a size of 3.3 * 0.84 = 2.77.
            y += height + 0.62f;
            size *= 0.84f;
        }
        // After five storeys y is 11.1, but the last roof began 0.62 lower, at 10.48. With the 1.5
        // given to that roof its top is near 12, which is where the golden spire stands.
        s.At(0, y + 0.9f, 0, () =>
        {
            s.Color = Palette.Gold;
            s.Lathe(6, (0.08f, 0), (0.3f, 0.15f), (0.08f, 0.4f), (0.22f, 0.6f), (0.06f, 0.85f), (0.02f, 1.7f));
        });
    }

    /// <summary>A length of wall along x, 6 m long.</summary>
    public static void Wall(Sculptor s)
    {
        s.Color = Palette.Stone;
        s.Box(6, 0.4f, 0.75f);
        s.Color = Palette.Vermilion.Darker(0.05f);
        s.Box(new Vector3(0, 0.4f, 0), new Vector3(6, 1.7f, 0.55f));
        // Slightly longer than the wall's 6 m, so that the copings of neighbours overlap instead
        // of showing a seam.
        s.At(0, 2.1f, 0, () => Coping(s, 6.02f));
    }

    /// <summary>Where two walls meet.</summary>
    public static void WallCorner(Sculptor s)
    {
        // Stone and shaft add up to 2.4, higher than the 2.1 of Wall, so the ends of the walls
        // disappear in the corner below its roof.
        s.Color = Palette.Stone;
        s.Box(1.1f, 0.5f, 1.1f);
        s.Color = Palette.DarkRed;
        s.Box(new Vector3(0, 0.5f, 0), new Vector3(0.9f, 1.9f, 0.9f));
        s.At(0, 2.4f, 0, () => s.Roof(1.7f, 1.7f, 0.7f, 0, Palette.Tile, 0.2f, MeshPaint.Dye));
    }

    /// <summary>An honour gate over a street.</summary>
    public static void Archway(Sculptor s)
    {
        foreach (var x in (ReadOnlySpan<float>)[-3.1f, -1.45f, 1.45f, 3.1f])
        {
            // The inner pair carries the middle roof at 4.1, the outer pair the side roofs at 3.1.
            // A change here has to go along with the heights of these roofs.
            var height = MathF.Abs(x) < 2 ? 4.1f : 3.1f;
            s.Color = Palette.Marble;
            s.Box(new Vector3(x, 0, 0), new Vector3(0.6f, 0.7f, 0.9f), 0.8f);
            // The foot is sunk 0.1 into the plinth, and the same 0.6 is taken off the height so
            // that the top stays at 4.1 or 3.1.
            Column(s, new Vector3(x, 0.6f, 0), height - 0.6f, 0.17f);
        }
        s.Color = Palette.Beam;
        s.Box(new Vector3(0, 3.5f, 0), new Vector3(3.3f, 0.5f, 0.3f));
        // From 1.35 to 3.25 on each side, so that it meets both the inner and the outer column.
        s.Twice(side => s.Box(new Vector3(side * 2.3f, 2.6f, 0), new Vector3(1.9f, 0.4f, 0.28f)));
        s.Color = Palette.Gold;
        s.Box(new Vector3(0, 3.55f, -0.18f), new Vector3(1.2f, 0.4f, 0.05f));
        s.At(0, 4.1f, 0, () => s.Roof(4.2f, 1.5f, 0.8f, 3.1f, Palette.Tile, 0.35f, MeshPaint.Dye));
        s.Twice(side => s.At(side * 2.45f, 3.1f, 0, () => s.Roof(2.2f, 1.3f, 0.6f, 1.5f, Palette.Tile, 0.25f, MeshPaint.Dye)));
    }

    /// <summary>
    /// Two shapes only: a storeys of 1 gives the low hall, any other number the high one with a
    /// second storey.
    /// </summary>
    static void Hall(Sculptor s, float width, float depth, int storeys)
    {
        var terrace = storeys == 1 ? 0.8f : 1.5f;
        Terrace(s, width + 2.4f, depth + 2.2f, terrace, stairs: width * 0.3f);
        var height = storeys == 1 ? 2.7f : 3.2f;
        s.At(0, terrace, 0, () =>
        {
            // Set back by 0.5 and shallower than the hall, the walls begin 1.3 behind the front
            // edge. The columns stand 0.35 behind it, which leaves a porch between them.
            s.At(0, 0, 0.5f, () => Walls(s, width - 1.2f, depth - 1.6f, height, columns: (int)(width / 1.6f)));
            // Rounded to an even number, so that no column stands before the middle: a width of 9
            // gives 5, then 4 + 2 = 6; a width of 13 gives 8. It is at least 2, so count - 1 can
            // be divided by.
            var count = (int)(width / 1.7f) / 2 * 2 + 2;
            for (var i = 0; i < count; i++)
                Column(s, new Vector3((i - (count - 1) / 2f) * (width - 0.6f) / (count - 1), 0, -depth / 2 + 0.35f), height, 0.19f);
            s.Color = Palette.Beam;
            s.Box(new Vector3(0, height - 0.32f, -depth / 2 + 0.35f), new Vector3(width - 0.4f, 0.26f, 0.2f));
            s.Color = Palette.Vermilion;
            // This slab closes the porch from above. It ends 0.12 over the walls and the eaves are
            // at 0.1, so the roof overlaps it a little.
            s.Box(new Vector3(0, height - 0.08f, -0.02f), new Vector3(width - 0.1f, 0.2f, depth - 0.2f));
        });
        var eaves = terrace + height + 0.1f;
        if (storeys == 1)
        {
            s.At(0, eaves, 0, () => s.Roof(width + 1.9f, depth + 1.9f, 2.6f, width * 0.62f, Palette.Tile, 0.65f, MeshPaint.Dye));
            return;
        }
        s.At(0, eaves, 0, () => s.Roof(width + 2.2f, depth + 2.2f, 1.5f, width * 0.84f, Palette.Tile, 0.7f, MeshPaint.Dye));
        // Starts inside the lower roof, which is given 1.5. With its height of 1.75 it ends at
        // eaves + 2.5, exactly where the upper roof begins.
        s.At(0, eaves + 0.75f, 0, () => Walls(s, width * 0.78f, depth * 0.66f, 1.75f, columns: (int)(width / 1.7f)));
        s.At(0, eaves + 2.5f, 0, () =>
            s.Roof(width * 0.78f + 2.3f, depth * 0.66f + 2.3f, 2.7f, width * 0.5f, Palette.Tile, 0.7f, MeshPaint.Dye));
    }

    /// <summary>A small house of one room on the ground or on a wall.</summary>
    public static void House(Sculptor s, float width, float depth, float height, Color tile, int columns, float roof)
    {
        Walls(s, width, depth, height, columns);
        s.At(0, height, 0, () => s.Roof(width + 1.5f, depth + 1.5f, roof, width * 0.68f, tile, 0.42f, MeshPaint.Dye));
    }

    /// <summary>Plaster between red posts, with lit lattice windows and a door in the middle.</summary>
    public static void Walls(Sculptor s, float width, float depth, float height, int columns)
    {
        // The columns must be 1 or more, since the width is divided by them. The plain box comes
        // first; posts, beams and panels then stand out from its faces. Only the front gets doors
        // and windows.
        s.Color = Palette.Plaster;
        s.Box(width, height, depth);
        // Narrow walls get thinner posts: below a width of about 3.33 it is 6 % of the width, so
        // 0.12 for 2.
        var post = MathF.Min(0.2f, width * 0.06f);
        s.Color = Palette.Vermilion;
        // One post more than there are bays, so both ends have one, on the front and on the back.
        for (var i = 0; i <= columns; i++)
            s.Twice(side => s.Box(new Vector3((i / (float)columns - 0.5f) * width, 0, side * depth / 2), new Vector3(post, height, post)));
        s.Color = Palette.Beam;
        s.Twice(side =>
        {
            s.Box(new Vector3(0, height - 0.2f, side * depth / 2), new Vector3(width, 0.2f, post * 0.8f));
            s.Box(new Vector3(side * width / 2, height - 0.2f, 0), new Vector3(post * 0.8f, 0.2f, depth));
        });
        var bay = width / columns;
        for (var i = 0; i < columns; i++)
        {
            var x = ((i + 0.5f) / columns - 0.5f) * width;
            // An odd number of bays has one door, an even number two: of 5 only bay 2 gives 0, of
            // 8 bays 3 and 4 give -1 and 1.
            var isDoor = Math.Abs(2 * i + 1 - columns) <= 1;
            var (bottom, top) = (isDoor ? 0.02f : height * 0.34f, height - 0.3f);
            // The panel behind a window has the colour of the door but not its craft.
            s.Color = isDoor ? Palette.Door : Palette.Door.Color;
            s.Box(new Vector3(x, bottom, -depth / 2), new Vector3(bay - post - 0.04f, top - bottom, post * 0.5f));
            if (isDoor)
                continue;
            // The pane lies 0.012 before the panel, so the two faces don't coincide, and is
            // smaller by about 0.1 all round, which leaves a frame. A bay has to be wider than its
            // post plus 0.26, or no pane is left.
            s.Pen = s.Pen with { Paint = MeshPaint.Glow, HasOutline = false };
            s.Color = Palette.Window.Darker(0.08f);
            s.Box(new Vector3(x, bottom + 0.1f, -depth / 2 - 0.012f), new Vector3(bay - post - 0.26f, top - bottom - 0.2f, post * 0.5f));
            // The next bay's panel must not glow. This also drops whatever pen the caller had set.
            s.Pen = Pen.Plain;
        }
    }

    /// <summary>A marble terrace with a balustrade and stairs in front.</summary>
    public static void Terrace(Sculptor s, float width, float depth, float height, float stairs)
    {
        // The height has to be more than the 0.16 of this base, since the marble fills the rest.
        s.Color = Palette.Stone;
        s.Box(width + 0.3f, 0.16f, depth + 0.3f);
        s.Color = Palette.Marble;
        s.Box(new Vector3(0, 0.16f, 0), new Vector3(width, height - 0.16f, depth));
        Stairs(s, stairs, height, -depth / 2);
        if (height < 0.6f)
            return;
        var (x, z) = (width / 2 - 0.1f, depth / 2 - 0.1f);
        // The front rail is in two parts, which leave the width of the stairs free and 0.1 on both
        // sides.
        Rail(s, new(-x, height, -z), new(-stairs / 2 - 0.1f, height, -z));
        Rail(s, new(stairs / 2 + 0.1f, height, -z), new(x, height, -z));
        s.Twice(side => Rail(s, new(side * x, height, -z), new(side * x, height, z)));
    }

    /// <param name="z">Where they reach their height.</param>
    static void Stairs(Sculptor s, float width, float height, float z)
    {
        // Each step stands on the ground, the lowest one furthest out. They reach 0.15, 0.4, 0.65
        // and 0.9 of the height, and the terrace itself is the last rise. At 0.27 deep and 0.25
        // apart they overlap, and the last one just touches the terrace.
        const int steps = 4;
        for (var i = 0; i < steps; i++)
            s.Box(new Vector3(0, 0, z - 0.25f * (steps - i) + 0.12f), new Vector3(width, height * (i + 0.6f) / steps, 0.27f));
    }

    /// <summary>A red carpet with golden borders, up the stairs of a terrace of this size and so far over it.</summary>
    public static void Carpet(Sculptor s, float depth, float height, float length)
    {
        // Depth and height must be those given to Terrace, or the carpet won't follow its stairs.
        s.Pen = Pen.Plain with { HasOutline = false };
        Layer(Palette.Gold.Color, 1.9f, 0.03f);
        Layer(Palette.Vermilion, 1.5f, 0.06f);
        s.Pen = Pen.Plain;

        // The red layer is narrower and thicker than the golden one, so it lies on top and leaves
        // 0.2 of gold on each side.
        void Layer(Material color, float width, float thickness)
        {
            s.Color = color;
            // The same steps as the terrace has, moved up and forwards by the thickness, so that
            // they cover the marble instead of coinciding with it.
            s.At(0, thickness, -thickness, () => Stairs(s, width, height, -depth / 2));
            // It hangs over the edge, as far as the last step.
            s.Box(
                new Vector3(0, 0.9f * height, (length - depth) / 2 - thickness),
                new Vector3(width, 0.1f * height + thickness, length));
        }
    }

    public static void Rail(Sculptor s, Vector3 from, Vector3 to)
    {
        var length = Vector3.Distance(from, to);
        // Posts stand about 1.3 apart: a length of 4 gives 3 gaps of 1.33. The least is 1, so a
        // very short rail still has a post at each end and nothing is divided by 0.
        var count = Math.Max(1, (int)MathF.Round(length / 1.3f));
        s.Color = Palette.Marble.Darker(0.04f);
        for (var i = 0; i <= count; i++)
            s.Box(Vector3.Lerp(from, to, i / (float)count), new Vector3(0.15f, 0.52f, 0.15f));
        s.Color = Palette.Marble;
        s.Beam(0.09f, 0.1f, from + Vector3.UnitY * 0.36f, to + Vector3.UnitY * 0.36f);
    }

    /// <summary>
    /// The height counts from the foot and includes the stone base, whose top at 0.14 is where the
    /// shaft begins.
    /// </summary>
    public static void Column(Sculptor s, Vector3 foot, float height, float radius = 0.15f) => s.At(foot, () =>
    {
        s.Color = Palette.Stone;
        s.Lathe(6, (radius * 1.6f, 0), (radius * 1.3f, 0.14f));
        s.Color = Palette.Vermilion;
        s.Pen = s.Pen with { IsSmooth = true };
        s.Lathe(8, (radius, 0.14f), (radius * 0.92f, height));
    });

    /// <summary>
    /// Twice runs its action for both signs, which gives four beams. Each is 0.3 longer than its
    /// side, so they cross and stand out by about 0.15 at the corners.
    /// </summary>
    static void Frame(Sculptor s, float width, float depth, float y, float thickness) => s.Twice(side =>
    {
        s.Box(new Vector3(0, y, side * depth / 2), new Vector3(width + 0.3f, thickness, 0.14f));
        s.Box(new Vector3(side * width / 2, y, 0), new Vector3(0.14f, thickness, depth + 0.3f));
    });

    public static void Coping(Sculptor s, float length)
    {
        // The pen still dyes when this returns; a caller who goes on drawing has to set its own.
        s.Pen = s.Pen with { Paint = MeshPaint.Dye };
        s.Color = Palette.Tile;
        // Three rings from the bottom up: a straight edge, then a slope to a narrow ridge. Each
        // names its corners in the same order, so that Loft joins like with like.
        s.Loft([
            [new(-length / 2, 0, -0.55f), new(-length / 2, 0, 0.55f), new(length / 2, 0, 0.55f), new(length / 2, 0, -0.55f)],
            [
                new(-length / 2, 0.12f, -0.55f),
                new(-length / 2, 0.12f, 0.55f),
                new(length / 2, 0.12f, 0.55f),
                new(length / 2, 0.12f, -0.55f),
            ],
            [
                new(-length / 2, 0.45f, -0.08f),
                new(-length / 2, 0.45f, 0.08f),
                new(length / 2, 0.45f, 0.08f),
                new(length / 2, 0.45f, -0.08f),
            ],
        ]);
    }

    public static void Battlements(Sculptor s, float length, float y, float z)
    {
        s.Color = Palette.Stone;
        const int count = 11;
        // The merlons fill 62 % of each part of the length and are centred on 0. For 11.6 a part
        // is 1.05, a merlon 0.65, and the first centre is at -5.27.
        for (var i = 0; i < count; i++)
            s.Box(new Vector3((i - (count - 1) / 2f) * length / count, y, z), new Vector3(length / count * 0.62f, 0.42f, 0.22f));
    }
}
