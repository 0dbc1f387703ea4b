/*
 * Paves each contour of a path with rows of stones that run along it. Draw works in distances
 * along the contour and sideways from it, and Stone turns four such pairs into a polygon. One
 * random sequence, seeded by the layer, runs through all rows and contours, so the same layer
 * gives the same stones.
 */
using System.Xml.Linq;
using SkiaSharp;
using static Pack.Drawing.LandscapePainter;

namespace Pack.Drawing;

/// <summary>
/// Lays stones along a line, as wide as "line" says, in rows of "size". Those at its edges are missing here and there, by "wear", and
/// each has a tone of its own between two colours.
/// </summary>
sealed class PavingPainter(SKCanvas canvas, Style style)
{
    public void Draw(SKPath path, XElement layer)
    {
        var random = new Random((int)layer.Number("seed"));
        var (line, size, wear) = (layer.Size("line"), layer.Size("size"), layer.Number("wear"));
        var colors = new Ramp([.. style.Colors(layer.Need("colors"))]);
        using var corners = SKPathEffect.CreateCorner(size * 0.2f);
        using var stone = new SKPaint { IsAntialias = true, PathEffect = corners };
        using var edge = new SKPaint
        {
            IsAntialias = true,
            PathEffect = corners,
            IsStroke = true,
            StrokeWidth = size * 0.07f,
            Color = SKColors.Black.WithAlpha(34),
        };
        using var way = new SKPathMeasure(path);
        // A line of 100 with a size of 30 gets 3 rows, each 33.3 wide.
        var rows = Math.Max((int)MathF.Round(line / size), 1);
        do
            for (var row = 0; row < rows; row++)
            {
                // Offsets lie around the middle of the path: three rows on a line of 90 begin at
                // -45, -15 and 15.
                var inner = line * ((float)row / rows - 0.5f);
                var fromEdge = Math.Min(row, rows - 1 - row);
                var missing = fromEdge == 0 ? wear : fromEdge == 1 ? wear * 0.2f : 0;
                // Of differing length, but so that the last one ends where the line does.
                var count = Math.Max((int)(way.Length / size / 1.5f), 1);
                // Start and end count in steps, not pixels. Every other row is shifted by half a
                // stone, so that joints don't line up.
                var (step, start) = (way.Length / count, row % 2 * 0.5f + Between(random, 0, 0.2f));
                var end = start;
                for (var i = 0; i < count; i++)
                {
                    var from = end;
                    // The last stone ends a whole contour after the first began, which closes the
                    // row on a loop.
                    end = i == count - 1 ? start + count : start + i + 1 + Between(random, -0.22f, 0.22f);
                    // Drawn even for a stone that is then left out, so that changing the wear
                    // doesn't shift the tones of the others.
                    var tone = random.NextSingle();
                    if (random.NextSingle() < missing)
                        continue;
                    using var outline = Stone(way, from * step, end * step, inner, inner + line / rows, size * 0.05f);
                    stone.Color = colors.At(tone);
                    canvas.DrawPath(outline, stone);
                    canvas.DrawPath(outline, edge);
                }
            }
        while (way.NextContour());
    }

    static SKPath Stone(SKPathMeasure way, float from, float to, float inner, float outer, float joint)
    {
        using var path = new SKPathBuilder();
        // Each stone gives up a joint on all sides, so neighbours lie two joints apart.
        path.AddPoly([
            Beside(way, from + joint, inner + joint),
            Beside(way, to - joint, inner + joint),
            Beside(way, to - joint, outer - joint),
            Beside(way, from + joint, outer - joint),
        ], close: true);
        return path.Detach();
    }
}
