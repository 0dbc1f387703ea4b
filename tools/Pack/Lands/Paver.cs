/*
 * Cuts streets, the market and the court into stones and hands each outline to lay. Ways, Market
 * and Court work out cells in their own grids and pass Stone a function from the unit square to
 * the ground; Stone trims and shifts the corners and calls lay. They share one seeded random row,
 * so the order of calls matters: one more draw early on changes the stones that come later.
 */
using System.Numerics;
using Engine;
using Pack.Models;

namespace Pack.Lands;

/// <summary>Lays the slabs of ways and squares, each a little different from its neighbours.</summary>
/// <param name="lay">Takes a stone's outline, clockwise, and its colour.</param>
sealed class Paver(Action<Vector2[], Color> lay)
{
    const float Joint = 0.025f;

    static readonly Color s_flag = Color.Parse("#F2E2C4"),
        s_warm = Color.Parse("#E0C69C"),
        s_cool = Color.Parse("#D4CCBC"),
        s_kerb = Color.Parse("#BCA488"),
        s_marble = Color.Parse("#F6E8CC"),
        s_slate = Color.Parse("#A9B3B4");

    readonly Random _random = new(21);

    public void Ways()
    {
        // Only earlier streets in the list are asked, so the order of CityPlan.Streets settles who
        // paves a crossing. The first street yields to no other, the third to the first two.
        foreach (var (number, street) in CityPlan.Streets.Index())
            Way(street, place =>
                CityPlan.Water(place) < -0.1f
                && CityPlan.Outside(CityPlan.Court, place) > 0.2f
                && CityPlan.Outside(CityPlan.Market, place) > 0.2f
                // Where two meet, the slabs of the first go on.
                && !CityPlan.Streets.Take(number).Any(other => other.Way.DistanceTo(place) < other.Width / 2 + 0.16f));
    }

    void Way(CityPlan.Street street, Func<Vector2, bool> isFree)
    {
        var half = street.Width / 2;
        var isShifted = false;
        for (var along = 0f; along < street.Way.Length;)
        {
            var length = street.IsGreat ? 0.62f : Between(0.34f, 0.46f);
            // Rows alternate so that the inner joints don't run on. A great street 3 m wide gets
            // joints at ±1.5, ±1.26 and ±0.31, then at ±1.5, ±1.26 and 0: five stones, then four,
            // with kerbs 0.24 wide. A narrow one takes turns at two and three stones.
            float[] joints = (street.IsGreat, isShifted) switch
            {
                (true, false) => [-half, 0.24f - half, -0.31f, 0.31f, half - 0.24f, half],
                (true, true) => [-half, 0.24f - half, 0, half - 0.24f, half],
                (_, false) => [-half, Between(-0.06f, 0.06f), half],
                _ => [-half, -half * 0.4f + Between(-0.05f, 0.05f), half * 0.4f + Between(-0.05f, 0.05f), half],
            };
            for (var i = 0; i + 1 < joints.Length; i++)
            {
                var isKerb = street.IsGreat && (i == 0 || i == joints.Length - 2);
                var (left, right) = (joints[i], joints[i + 1]);
                if (!street.IsGreat)
                {
                    // The edges are worn, and here and there grass has taken a stone.
                    var isEdge = i == 0 || i == joints.Length - 2;
                    if (isEdge && _random.Next(13) == 0)
                        continue;
                    left += i == 0 ? Between(-0.04f, 0.1f) : 0;
                    right -= i == joints.Length - 2 ? Between(-0.04f, 0.1f) : 0;
                }
                // Only the stone's middle is tested, so a kept stone may reach a little past the
                // limits set in Ways.
                if (isFree(street.Way.At(along + length / 2, (left + right) / 2)))
                    Stone(
                        (x, y) => street.Way.At(along + Joint + y * (length - Joint), left + Joint / 2 + x * (right - left - Joint)),
                        isKerb ? s_kerb : Color.Lerp(s_flag, _random.Next(3) == 0 ? s_cool : s_warm, Between(0, 0.8f)),
                        street.IsGreat ? 0.01f : 0.03f);
            }
            isShifted = !isShifted;
            along += length;
        }
    }

    public void Market()
    {
        var (middle, size, _) = CityPlan.Market;
        var least = middle - size / 2;
        // Odd rows start 0.3 to the left, half a stone, to break the joints. Rows 0 and 7 are the
        // two edges as long as size.Y makes eight rows, about 3.2; another size needs another
        // number there.
        for (var (y, row) = (0f, 0); y < size.Y - 0.1f; y += 0.4f, row++)
            for (var x = row % 2 * -0.3f; x < size.X - 0.05f; x += 0.6f)
            {
                // Stones are clipped to the square, so the first of an odd row runs from 0 to 0.3.
                // A remainder of 0.1 or less is not laid.
                var (left, right) = (MathF.Max(x, 0), MathF.Min(x + 0.6f, size.X));
                if (right - left > 0.1f && !(row is 0 or 7 && _random.Next(9) == 0))
                    Stone(
                        (u, v) => least + new Vector2(left + u * (right - left - Joint), y + v * (0.4f - Joint)),
                        Color.Lerp(s_flag, _random.Next(3) == 0 ? s_cool : s_warm, Between(0, 0.8f)),
                        0.02f);
            }
    }

    /// <summary>Pale marble within two bands of slate, and a way of great slabs through its middle.</summary>
    public void Court()
    {
        var (middle, size, _) = CityPlan.Court;
        const float rim = 0.3f, inset = 0.72f, band = 0.16f, way = 1.05f;
        // Corners below are measured from the court's middle. From the outside in come kerb (0.3),
        // marble (0.42), slate (0.16) and the inner field, so half the court's width must exceed
        // 0.88 + 1.05 to leave room beside the way.
        var (half, inner) = (size / 2, size / 2 - new Vector2(inset));
        Frame(half, rim, s_kerb, 0.86f);
        Frame(inner, band, s_slate, 0.66f);
        Field(half - new Vector2(rim), inner);
        Field(inner - new Vector2(band), default);

        void Frame(Vector2 outer, float width, Color color, float length)
        {
            Row(new(-outer.X, -outer.Y), new(outer.X, -outer.Y + width));
            Row(new(-outer.X, outer.Y - width), new(outer.X, outer.Y));
            Row(new(-outer.X, -outer.Y + width), new(-outer.X + width, outer.Y - width));
            Row(new(outer.X - width, -outer.Y + width), new(outer.X, outer.Y - width));

            void Row(Vector2 from, Vector2 to)
            {
                var span = to - from;
                // The count is rounded and the stones are stretched to fit: a span of 6 at length
                // 0.86 gives 7 stones of about 0.857.
                var count = MathF.Round(MathF.Max(span.X, span.Y) / length);
                var cell = span.X > span.Y ? new Vector2(span.X / count, span.Y) : new(span.X, span.Y / count);
                for (var i = 0; i < count; i++)
                    Rect(from + (span.X > span.Y ? new Vector2(cell.X * i, 0) : new(0, cell.Y * i)), cell, color);
            }
        }

        // Rows of slabs between two frames, or all over the inner one.
        void Field(Vector2 outer, Vector2 hole)
        {
            var rows = MathF.Round(2 * outer.Y / 0.5f);
            var height = 2 * outer.Y / rows;
            for (var row = 0; row < rows; row++)
            {
                var y = -outer.Y + row * height;
                if (hole == default)
                {
                    Cells(-outer.X, -way, y, height, row);
                    Cells(way, outer.X, y, height, row);
                    continue;
                }
                if (y + height / 2 < -hole.Y || y + height / 2 > hole.Y)
                    continue;
                Rect(new(-outer.X, y), new(outer.X - hole.X, height), s_marble);
                Rect(new(hole.X, y), new(outer.X - hole.X, height), s_marble);
            }
            if (hole != default)
                foreach (var y in (float[])[-outer.Y, hole.Y])
                    for (var i = 0; i < 12; i++)
                        Rect(new(-outer.X + i * outer.X / 6, y), new(outer.X / 6, outer.Y - hole.Y), s_marble);
            else
                for (var row = 0; row < rows / 2; row++)
                {
                    // The way's slabs are two rows long. With 7 rows this loop runs four times,
                    // and the last length is cut to a single row.
                    var y = -outer.Y + row * 2 * height;
                    var length = MathF.Min(2 * height, outer.Y - y);
                    Rect(new(-way, y), new(0.16f, length), s_slate);
                    Rect(new(way - 0.16f, y), new(0.16f, length), s_slate);
                    Rect(new(0.16f - way, y), new(2 * way - 0.32f, length), s_marble.Lighter(0.2f));
                }
        }

        void Cells(float from, float to, float y, float height, int row)
        {
            var count = (int)MathF.Round((to - from) / 0.74f);
            var width = (to - from) / count;
            // The extra pass is for odd rows, which are shifted by half a slab and so begin and
            // end with a half one. In even rows it has no width and is dropped below. A span of 3
            // gives 4 slabs of 0.75.
            for (var i = 0; i <= count; i++)
            {
                var shift = i - row % 2 * 0.5f;
                var (left, right) = (from + MathF.Max(shift, 0) * width, from + MathF.Min(shift + 1, count) * width);
                if (right - left > 0.1f)
                    Rect(new(left, y), new(right - left, height), s_marble);
            }
        }

        // Leaves 0.01 free on each side, so neighbours lie 0.02 apart.
        void Rect(Vector2 least, Vector2 cell, Color color) => Stone(
            (u, v) => middle + least + new Vector2(0.01f) + new Vector2(u, v) * (cell - new Vector2(0.02f)),
            color.Darker(Between(0, 0.1f)),
            0.004f);
    }

    /// <param name="at">Across and along, from 0 to 1.</param>
    /// <param name="uneven">How far its corners may be off, in m.</param>
    void Stone(Func<float, float, Vector2> at, Color color, float uneven)
    {
        var outline = new Vector2[8];
        ReadOnlySpan<Vector2> corners = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)];
        // Measured through the middle, to turn the cut from metres into a share of each side. A
        // side of 0.4 with uneven 0.03 gives 0.042 / 0.4 = 0.105; the cap of 0.3 keeps the two
        // cuts on a small stone's side from meeting.
        var size = new Vector2(Vector2.Distance(at(0, 0.5f), at(1, 0.5f)), Vector2.Distance(at(0.5f, 0), at(0.5f, 1)));
        // Corners are cut by so much.
        var cut = Vector2.Min(new Vector2(uneven + 0.012f) / size, new(0.3f));
        for (var i = 0; i < 4; i++)
        {
            var (corner, off) = (corners[i], new Vector2(Between(-1, 1), Between(-1, 1)) * uneven * 0.6f);
            var (x, y) = (corner.X == 0 ? cut.X : 1 - cut.X, corner.Y == 0 ? cut.Y : 1 - cut.Y);
            // first lies on the left or right side, second on the near or far one. Swapping them
            // at every other corner keeps the outline clockwise, which holds only if at doesn't
            // mirror the square.
            var (first, second) = (at(corner.X, y) + off, at(x, corner.Y) + off);
            (outline[2 * i], outline[2 * i + 1]) = i % 2 == 0 ? (second, first) : (first, second);
        }
        lay(outline, color);
    }

    float Between(float least, float most) => least + (most - least) * _random.NextSingle();
}
