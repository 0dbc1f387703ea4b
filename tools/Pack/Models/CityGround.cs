/*
 * Lays out the ground of the palace town from shared tables of streets, squares, buildings and
 * waters. Meadow, Streets, Greenery and Water each draw one layer and set the pen they need;
 * Greenery leaves the pen to the plants and asks IsFree, which reads the same tables, where it may
 * plant. Places are flat vectors whose Y is the world's z, and At turns them into points. Layers
 * that overlap are kept apart by small differences in height, so a new one needs a height of its
 * own.
 */
using System.Numerics;
using Engine;

namespace Pack.Models;

/// <summary>
/// What the palace town stands on: meadows, paved streets and squares, fields and water. A metre here is
/// what the game calls one; the buildings are about a third of their size.
/// </summary>
static class CityGround
{
    /// <summary>Where the town ends and its walls stand.</summary>
    const float HalfWidth = 18.6f, South = -18.2f, North = 19.2f;

    static readonly Color s_grass = Color.Parse("#9DBF63"),
        s_lushGrass = Color.Parse("#7FAE5B"),
        s_dryGrass = Color.Parse("#C3C873"),
        s_sand = Color.Parse("#E6CB98"),
        s_flag = Color.Parse("#E9DBC4"),
        s_warmFlag = Color.Parse("#E2C8A4"),
        s_kerb = Color.Parse("#B59F8B"),
        s_redFlag = Color.Parse("#C9765A");

    /// <summary>The canal, from the western wall through the town to the moat.</summary>
    static readonly Vector2[] s_canal =
    [
        new(-30, -1.5f), new(-23, -3.2f), new(-17, -4.6f), new(-11.5f, -4.1f), new(-6, -4.9f), new(0, -4.6f),
        new(5.5f, -5), new(9.4f, -6.6f), new(12, -8.6f), new(14.4f, -12), new(16.1f, -16), new(16.6f, -19.8f),
    ];

    /// <summary>Before the southern wall.</summary>
    static readonly Vector2[] s_moat = [new(-30, -20.7f), new(0, -20.7f), new(30, -20.7f)];

    /// <summary>The palace axis first, then the ways through the quarters.</summary>
    static readonly (float Width, Vector2[] Path)[] s_streets =
    [
        (2.3f, [new(0, -30), new(0, -23), new(0, -16), new(0, -9.5f), new(0, -3)]),
        (0.95f, [new(-3.2f, -9.4f), new(-6.4f, -9.2f), new(-10, -8.3f), new(-13.4f, -8), new(-16.6f, -8.4f)]),
        (0.95f, [new(3.2f, -9.4f), new(6.2f, -9.6f), new(9, -11.4f), new(11, -13.6f)]),
        (0.95f, [new(-4.3f, -0.9f), new(-7.2f, -1.2f), new(-10.4f, -0.8f), new(-13.6f, -0.6f), new(-16.8f, -1.2f)]),
        (0.95f, [new(4.3f, -0.9f), new(7.2f, -1), new(10.6f, -1.6f), new(13.4f, -2.2f), new(16.8f, -2)]),
        (
            0.95f,
            [new(-6.6f, -1.1f), new(-5.9f, 2.6f), new(-5.6f, 6.2f), new(-6.6f, 8.6f), new(-9.8f, 9.3f), new(-13, 8.6f), new(-16, 8.8f)]),
        (0.95f, [new(6.6f, -1), new(5.9f, 2.6f), new(5.6f, 6.2f), new(6.6f, 8.6f), new(9.8f, 9.2f), new(13, 8.4f), new(16, 8.6f)]),
        (0.95f, [new(-5.7f, 8), new(-3, 10.6f), new(0, 11.2f), new(3, 10.6f), new(5.7f, 8)]),
        (0.95f, [new(-16.6f, -8.4f), new(-17, -4.6f), new(-16.8f, -1.2f), new(-17, 4), new(-16, 8.8f)]),
        (0.95f, [new(16.8f, -2), new(17, 3.4f), new(16, 8.6f)]),
        (0.8f, [new(-10.2f, -8.3f), new(-10.4f, -4.4f), new(-10.2f, -0.9f)]),
        (0.8f, [new(-10.2f, -0.9f), new(-10, 4), new(-9.8f, 9)]),
        (0.8f, [new(9.8f, -1.5f), new(10.2f, 4), new(9.8f, 9)]),
        (0.8f, [new(-6.6f, -9.2f), new(-7, -13), new(-4.4f, -15.6f), new(-1, -16.2f)]),
        (0.8f, [new(1, -16.2f), new(5, -15.8f), new(8.4f, -14.6f), new(11, -13.6f)]),
    ];

    /// <summary>
    /// The middle and the full size, not half of it. IsFine turns on the pattern of red slabs.
    /// </summary>
    static readonly (Vector2 Middle, Vector2 Size, bool IsFine)[] s_squares =
        [(new(0, -9.4f), new(6.4f, 3.2f), false), (new(0, -0.9f), new(8.6f, 5.2f), true)];

    /// <summary>Where the great buildings stand, and how much room they take.</summary>
    static readonly (Vector2 Middle, float Radius)[] s_buildings =
    [
        (new(0, 4.9f), 4.2f),
        (new(-7.4f, 12.4f), 2.9f),
        (new(7.4f, 12.2f), 2.5f),
        (new(-7.9f, 2.6f), 1.7f),
        (new(7.9f, 2.8f), 1.7f),
        (new(-13.6f, 3.4f), 2.9f),
        (new(13.8f, 3), 3),
        (new(-14, 12.6f), 2.8f),
        (new(14, 12.4f), 2.8f),
        (new(0, 14.6f), 2.5f),
        (new(-6.4f, -7), 2.8f),
        (new(-13.2f, -11.4f), 2.9f),
    ];

    /// <summary>
    /// The canal's line runs through this ellipse, so the lake, its shore stones and the canal's
    /// kerbs have to be kept in step.
    /// </summary>
    static readonly Vector2 s_lake = new(10.8f, -8.2f), s_lakeRadius = new(3.9f, 2.7f);

    public static void Meadow(Sculptor s)
    {
        // 42 cells of 1.5 m cover 63 m, from -31.5 to 31.5 both ways.
        const int cells = 42;
        const float step = 1.5f;
        s.Pen = new Pen(MeshPaint.Own, HasOutline: false);
        s.Grain = 0.012f;
        // The corners are worked out first, as neighbouring cells share them and would otherwise
        // tear apart. A shift of at most 0.4 is under half a cell, so two corners cannot change
        // places.
        var points = new Vector3[cells + 1, cells + 1];
        for (var i = 0; i <= cells; i++)
            for (var k = 0; k <= cells; k++)
            {
                var (x, z) = ((i - cells / 2f) * step + s.Between(-0.4f, 0.4f), (k - cells / 2f) * step + s.Between(-0.4f, 0.4f));
                points[i, k] = new Vector3(x, 0, z);
            }
        for (var i = 0; i < cells; i++)
            for (var k = 0; k < cells; k++)
            {
                // One colour for the whole cell, taken halfway between two opposite corners.
                var middle = (points[i, k] + points[i + 1, k + 1]) / 2;
                s.Color = GrassAt(middle.X, middle.Z);
                s.Quad(points[i, k], points[i, k + 1], points[i + 1, k + 1], points[i + 1, k]);
            }
    }

    public static void Streets(Sculptor s)
    {
        s.Pen = new Pen(MeshPaint.Own, HasOutline: false);
        // Where two meet, the later one lies over the other.
        for (var i = 0; i < s_streets.Length; i++)
            s.At(0, i * 0.0006f, 0, () => Street(s, s_streets[i].Width, s_streets[i].Path));
        // The slabs of a square lie at 0.028. The last of the 15 streets is raised by 0.0084 and
        // has its slabs at 0.0244, so the squares cover the ends of the streets.
        foreach (var (middle, size, isFine) in s_squares)
            Square(s, middle, size, isFine);
    }

    /// <summary>Bushes, flowers and grass wherever nobody walks or swims.</summary>
    /// <param name="side">-1 for the west of the town, 1 for the east.</param>
    public static void Greenery(Sculptor s, int side)
    {
        // These are 900 tries, not plants: places that are taken or fall in a thin patch are
        // passed over.
        for (var i = 0; i < 900; i++)
        {
            // Keeps 1 m inside the town's edges. The waves in the test below move the chance of
            // planting between 0.05 and certainty, depending on the place.
            var place = new Vector2(side * s.Between(0, HalfWidth - 1), s.Between(South + 1, North - 1));
            // Denser in some gardens than in others.
            if (!IsFree(place, 0.35f) || s.Between(0, 1) > 0.55f + 0.5f * MathF.Sin(place.X * 0.7f + 2) * MathF.Cos(place.Y * 0.8f))
                continue;
            var size = s.Between(0.5f, 0.85f);
            // Of nine tries in a row, two are for bushes, three for flowers and four for grass.
            // The count includes the tries that were passed over.
            Action<Sculptor> plant = (i % 9) switch { < 2 => Nature.Bush, < 5 => Nature.Flowers, _ => Nature.Grass };
            s.At(At(place, 0), () => plant(s), new Vector3(0, s.Between(0, 360), 0), new Vector3(size));
        }
    }

    public static void Water(Sculptor s)
    {
        // Each water gets the other as its joins, so that neither builds a kerb across the mouth.
        // The lake comes at 0.04, just over the canal's 0.035, and covers the stretch that runs
        // through it.
        Canal(s, s_moat, 2, joins: s_canal);
        Canal(s, s_canal, 1.75f, joins: s_moat);
        Lake(s, s_lake, s_lakeRadius);
        Fields(s);
    }

    /// <summary>
    /// True if the place keeps the given room from streets, squares, lake and canal. The moat is
    /// not tested, as it lies south of the strip that Greenery plants.
    /// </summary>
    static bool IsFree(Vector2 place, float room)
    {
        foreach (var (width, path) in s_streets)
            if (DistanceTo(path, place) < width / 2 + room)
                return false;
        // A place is in the way only if it is too near along both axes; beside or before the
        // square it is free.
        foreach (var (middle, size, _) in s_squares)
            if (Vector2.Abs(place - middle) is var far && far.X < size.X / 2 + room && far.Y < size.Y / 2 + room)
                return false;
        // The radius of a building already includes its surroundings, so room is not added. The
        // canal's 1.1 is half its width, 0.875, and the kerb, whose outer edge lies at 1.055.
        return !Array.Exists(s_buildings, one => Vector2.Distance(one.Middle, place) < one.Radius)
            && !InLake(place, room)
            && DistanceTo(s_canal, place) > 1.1f + room;
    }

    /// <summary>
    /// Dividing by the radii turns the ellipse into a circle of radius 1. With no room, a place 4 m
    /// east of the middle gives 1.026 and counts as lake, while 4.1 m gives 1.051 and does not. The
    /// margin of 0.04 allows for the uneven shore.
    /// </summary>
    static bool InLake(Vector2 place, float room) => ((place - s_lake) / (s_lakeRadius + new Vector2(room))).Length() < 1.04f;

    static Color GrassAt(float x, float z)
    {
        // Waves around 0.5, from -0.05 to 1.05. They depend on the place alone, so neighbouring
        // cells get similar tones.
        var tone = 0.5f + 0.3f * MathF.Sin(x * 0.42f + 1.3f * MathF.Sin(z * 0.23f)) + 0.25f * MathF.Cos(z * 0.51f + x * 0.13f);
        // The share of the second colour is zero at a tone of 0.5, so the change from dry to lush
        // shows no edge. A tone of 0.8 mixes in 0.39 of the lush green.
        return Color.Lerp(s_grass, tone > 0.5f ? s_lushGrass : s_dryGrass, Math.Clamp(MathF.Abs(tone - 0.5f) * 1.3f, 0, 0.75f));
    }

    /// <summary>Slabs in rows across the way, each of its own tone, between darker kerbs.</summary>
    static void Street(Sculptor s, float width, params ReadOnlySpan<Vector2> path)
    {
        var way = Smooth(path, 0.5f);
        // Slabs are about 0.48 wide, and there are at least two in a row: 2.3 m gives five, 0.95 m
        // and 0.8 m give two.
        var across = Math.Max(2, (int)MathF.Round(width / 0.48f));
        for (var i = 0; i + 1 < way.Count; i++)
        {
            var (a, b) = (way[i], way[i + 1]);
            var (sideA, sideB) = (SideAt(way, i), SideAt(way, i + 1));
            s.Color = s_kerb;
            // The kerb is one strip under the whole row, 0.09 wider on each side. It also shows
            // through the joints between the slabs, which lie 0.008 higher.
            Strip(s, a, b, sideA, sideB, -width / 2 - 0.09f, width / 2 + 0.09f, 0.008f);
            for (var k = 0; k < across; k++)
            {
                // Every other row is shifted by half a slab.
                var shift = i % 2 * 0.5f;
                // With five slabs, a shifted row starts with half a slab, from 0 to 0.1, and goes
                // on with 0.1 to 0.3.
                var from = Math.Clamp((k - shift) / across, 0, 1);
                // The last slab is drawn out to the edge, from 0.7 to 1 in that row, or the shift
                // would leave a gap there.
                var to = k == across - 1 ? 1 : Math.Clamp((k + 1 - shift) / across, 0, 1);
                s.Color = Slab(s, s_flag, s_warmFlag);
                const float joint = 0.022f;
                // The start and the left edge are drawn in by the joint. The other two edges stay,
                // as the next slab and the next row leave the gap there.
                Strip(s, a + Vector2.Normalize(b - a) * joint, b, sideA, sideB, (from - 0.5f) * width + joint, (to - 0.5f) * width, 0.016f);
            }
        }
    }

    static void Square(Sculptor s, Vector2 middle, Vector2 size, bool isFine = false)
    {
        s.Color = s_kerb;
        Sheet(s, middle, size + new Vector2(0.2f), 0.02f);
        // Whole slabs of about 0.62: 8.6 by 5.2 m gives 14 by 8, and the slab is then stretched to
        // fill the size exactly.
        var count = new Vector2(MathF.Round(size.X / 0.62f), MathF.Round(size.Y / 0.62f));
        var slab = size / count;
        for (var i = 0; i < count.X; i++)
            for (var k = 0; k < count.Y; k++)
            {
                var place = middle - size / 2 + slab * new Vector2(i + 0.5f, k + 0.5f);
                // Counts the rings from the edge, with 0 for the outermost, so the red frame is
                // the second ring.
                var rim = MathF.Min(MathF.Min(i, count.X - 1 - i), MathF.Min(k, count.Y - 1 - k));
                // Steps to the middle along both axes together, which makes a diamond. On 14 by 8
                // slabs the sums are whole numbers, so the range in the next line picks just the
                // 2: slab (5, 3) gives 1.5 + 0.5 and is red, slab (6, 3) gives 1 and is not.
                var toMiddle = MathF.Abs(i - (count.X - 1) / 2) + MathF.Abs(k - (count.Y - 1) / 2);
                var isRed = isFine && (rim == 1 || toMiddle is > 1.2f and < 2.7f);
                s.Color = isRed ? Slab(s, s_redFlag, s_warmFlag.Darker(0.08f)) : Slab(s, s_flag.Lighter(0.25f), s_warmFlag.Lighter(0.2f));
                Sheet(s, place, slab - new Vector2(0.024f), 0.028f);
            }
    }

    static Color Slab(Sculptor s, Color one, Color other) => Color.Lerp(one, other, s.Between(0, 0.6f)).Darker(s.Between(0, 0.07f));

    /// <summary>Water between stone kerbs.</summary>
    /// <param name="joins">Another water, into which it opens.</param>
    static void Canal(Sculptor s, ReadOnlySpan<Vector2> path, float width, Vector2[] joins)
    {
        var way = Smooth(path, 0.9f);
        for (var i = 0; i + 1 < way.Count; i++)
        {
            var (sideA, sideB) = (SideAt(way, i), SideAt(way, i + 1));
            s.Pen = new Pen(MeshPaint.Water, HasOutline: false);
            // Three lanes side by side, with the middle one darker to look deeper.
            for (var k = 0; k < 3; k++)
            {
                s.Color = k == 1 ? Palette.Water.Darker(0.14f) : Palette.Water;
                Strip(s, way[i], way[i + 1], sideA, sideB, (k / 3f - 0.5f) * width, ((k + 1) / 3f - 0.5f) * width, 0.035f);
            }
        }
        s.Pen = Pen.Plain;
        for (var side = -1; side <= 1; side += 2)
            for (var i = 0; i + 1 < way.Count; i++)
            {
                // No kerb where the canal crosses the lake, or it would stand in open water.
                if (InLake(way[i], 0) || InLake(way[i + 1], 0))
                    continue;
                s.Color = Palette.Marble.Darker(0.06f + i % 2 * 0.05f);
                var offset = side * (width / 2 + 0.08f);
                var (a, b) = (way[i] + SideAt(way, i) * offset, way[i + 1] + SideAt(way, i + 1) * offset);
                // Leaves out the pieces whose middle is within 1 m of the other water's line,
                // which opens the mouth between canal and moat.
                if (DistanceTo(joins, (a + b) / 2) > 1)
                    s.Beam(0.2f, 0.2f, new Vector3(a.X, 0.06f, a.Y), new Vector3(b.X, 0.06f, b.Y));
            }
    }

    static void Lake(Sculptor s, Vector2 middle, Vector2 radius)
    {
        const int sides = 26;
        // The uneven rim is kept, because the water and the shore stones must follow the same
        // line.
        var rim = new Vector2[sides];
        for (var i = 0; i < sides; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);
            rim[i] = new Vector2(-sin, -cos) * radius * s.Between(0.95f, 1.05f);
        }
        s.Pen = new Pen(MeshPaint.Water, HasOutline: false);
        for (var i = 0; i < sides; i++)
        {
            // The remainder joins the last corner to the first.
            var (a, b) = (rim[i], rim[(i + 1) % sides]);
            s.Color = Palette.Water.Darker(0.16f);
            s.Triangle(At(middle, 0.04f), At(middle + a * 0.6f, 0.04f), At(middle + b * 0.6f, 0.04f));
            s.Color = Palette.Water;
            s.Quad(At(middle + a * 0.6f, 0.04f), At(middle + a, 0.04f), At(middle + b, 0.04f), At(middle + b * 0.6f, 0.04f));
        }
        s.Pen = Pen.Plain;
        s.Color = Palette.Rock;
        // No stones near the canal's line, so that it can flow in and out.
        for (var i = 0; i < sides; i++)
            if (DistanceTo(s_canal, middle + rim[i]) > 1.1f)
                s.At(
                    At(middle + rim[i], 0.05f),
                    () => s.Blob(s.Between(0.4f, 0.8f), s.Between(0.25f, 0.45f), s.Between(0.35f, 0.55f), 0.2f, 5),
                    new Vector3(0, s.Between(0, 360), 0));
    }

    /// <summary>Rice and grain before the walls.</summary>
    static void Fields(Sculptor s)
    {
        ReadOnlySpan<Color> crops = [Color.Parse("#B7CF5E"), Color.Parse("#E0C05A"), Color.Parse("#8FBE6A"), Color.Parse("#D6CB6B")];
        for (var row = 0; row < 2; row++)
            for (var i = 0; i < 12; i++)
            {
                // Twelve fields from x = -19.8 to 19.8 in two rows, both south of the moat.
                var (x, z) = (-19.8f + i * 3.6f, -23.9f - row * 2.7f);
                // The two fields nearest to the axis are left out for the street that leads to the
                // town, and the remainder by 7 leaves a few gaps elsewhere.
                if (MathF.Abs(x) < 3 || (i * 5 + row * 3) % 7 == 0 || DistanceTo(s_canal, new(x, z)) < 3.2f)
                    continue;
                s.Pen = new Pen(MeshPaint.Own, HasOutline: false);
                s.Color = s_sand.Darker(0.15f);
                Sheet(s, new(x, z), new(3.3f, 2.3f), 0.02f);
                for (var k = 0; k < 6; k++)
                {
                    // Adding the row moves the crops on by one, so that a field differs from the
                    // one behind it.
                    s.Color = crops[(i + row) % 4].Darker(k % 2 * 0.08f);
                    s.Box(new Vector3(x, 0.02f, z - 0.93f + k * 0.37f), new Vector3(3.05f, 0.1f, 0.24f), 0.9f);
                }
            }
    }

    /// <summary>
    /// Left and right are distances along the side vectors, negative to the left. Neighbouring
    /// pieces use the same vector at their common point, so they meet without a gap at bends. The
    /// corners go round in the same order as in Sheet, which keeps both facing the same way.
    /// </summary>
    static void Strip(Sculptor s, Vector2 a, Vector2 b, Vector2 sideA, Vector2 sideB, float left, float right, float y) =>
        s.Quad(At(a + sideA * left, y), At(b + sideB * left, y), At(b + sideB * right, y), At(a + sideA * right, y));

    static void Sheet(Sculptor s, Vector2 middle, Vector2 size, float y)
    {
        var (x, z) = (new Vector2(size.X / 2, 0), new Vector2(0, size.Y / 2));
        s.Quad(At(middle - x - z, y), At(middle - x + z, y), At(middle + x + z, y), At(middle + x - z, y));
    }

    static Vector3 At(Vector2 place, float y) => new(place.X, y, place.Y);

    /// <summary>To the right of the way.</summary>
    static Vector2 SideAt(List<Vector2> way, int i)
    {
        // The direction is taken from the point before to the point after, and at the ends from
        // the one neighbour there is. The way needs at least two points, since a zero vector has
        // no direction. A way along +z gives a side of +x.
        var along = Vector2.Normalize(way[Math.Min(i + 1, way.Count - 1)] - way[Math.Max(i - 1, 0)]);
        return new Vector2(along.Y, -along.X);
    }

    /// <summary>A curve through the points, in steps of about one length.</summary>
    static List<Vector2> Smooth(ReadOnlySpan<Vector2> path, float step)
    {
        // The path needs at least one point. The first is added here and each stretch adds only
        // its later ones, so no joint appears twice.
        var way = new List<Vector2> { path[0] };
        for (var i = 0; i + 1 < path.Length; i++)
        {
            // At the ends the outermost point stands in for the missing neighbour.
            var before = path[Math.Max(i - 1, 0)];
            var a = path[i];
            var b = path[i + 1];
            var after = path[Math.Min(i + 2, path.Length - 1)];
            // Rounded to whole steps, and at least one: 7 m in steps of 0.5 gives 14 points, the
            // last exactly on b.
            var count = Math.Max(1, (int)MathF.Round(Vector2.Distance(a, b) / step));
            for (var k = 1; k <= count; k++)
                way.Add(Curve(before, a, b, after, k / (float)count));
        }
        return way;
    }

    /// <summary>
    /// A Catmull-Rom curve: it gives a at t = 0 and b at t = 1, and the outer two points only shape
    /// the bend. The curve therefore passes through each point of the path.
    /// </summary>
    static Vector2 Curve(Vector2 before, Vector2 a, Vector2 b, Vector2 after, float t) =>
        0.5f * (2 * a + (b - before) * t + (2 * before - 5 * a + 4 * b - after) * t * t + (3 * a - before - 3 * b + after) * t * t * t);

    static float DistanceTo(ReadOnlySpan<Vector2> path, Vector2 place)
    {
        var nearest = float.MaxValue;
        for (var i = 0; i + 1 < path.Length; i++)
        {
            var along = path[i + 1] - path[i];
            // Finds the nearest spot on the stretch as a share of its length, held between its
            // ends. For the stretch from (0, -30) to (0, -23) and the place (1, -20) it is 1.43,
            // cut to 1, so the distance of 3.16 is measured from the end. Neighbouring points must
            // differ, as the length is a divisor.
            var t = Math.Clamp(Vector2.Dot(place - path[i], along) / along.LengthSquared(), 0, 1);
            nearest = MathF.Min(nearest, Vector2.Distance(place, path[i] + along * t));
        }
        // A path of fewer than two points has no stretch and gives the largest float, which counts
        // as far away.
        return nearest;
    }
}
