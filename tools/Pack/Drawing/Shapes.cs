/*
 * Turns the name of a shape, an area and a radius into a closed path to be filled, stroked or cut.
 * Make traces one outline; Band calls it twice, for the outer edge and for a smaller hole, and
 * subtracts the second from the first. Nothing is kept between calls, and the caller owns the path
 * it gets.
 */
using SkiaSharp;

namespace Pack.Drawing;

/// <summary>The outlines of frames, buttons and plaques.</summary>
static class Shapes
{
    /// <param name="kind">round, circle, notch (corners cut in by quarter circles), cut (slanted corners), plaque (pointed
    /// ends) or pennon (a point below).</param>
    public static SKPath Make(string kind, SKRect area, float radius)
    {
        using var path = new SKPathBuilder();
        // Held between 0 and half the shorter side, so that corners can't overlap: an area of 100
        // by 40 with a radius of 30 gets 20. Band leans on the lower end, as the radius of its
        // hole can come out negative.
        var r = MathF.Max(0, MathF.Min(radius, MathF.Min(area.Width, area.Height) / 2));
        switch (kind)
        {
            case "round":
                path.AddRoundRect(area, r, r, SKPathDirection.Clockwise);
                break;
            case "circle":
                path.AddOval(area, SKPathDirection.Clockwise);
                break;
            case "notch":
                path.MoveTo(area.Left + r, area.Top);
                path.LineTo(area.Right - r, area.Top);
                // The circle is centred on the corner itself. Skia counts angles clockwise from
                // the right, so 180 is where the line before ended, and a sweep of -90 bends
                // through the inside of the area down to Top + r. A positive sweep would bulge out
                // of it.
                path.ArcTo(Corner(area.Right, area.Top), 180, -90, false);
                path.LineTo(area.Right, area.Bottom - r);
                path.ArcTo(Corner(area.Right, area.Bottom), 270, -90, false);
                path.LineTo(area.Left + r, area.Bottom);
                path.ArcTo(Corner(area.Left, area.Bottom), 0, -90, false);
                path.LineTo(area.Left, area.Top + r);
                path.ArcTo(Corner(area.Left, area.Top), 90, -90, false);
                path.Close();
                break;
            case "cut":
                path.AddPoly(
                    [
                        new(area.Left + r, area.Top),
                        new(area.Right - r, area.Top),
                        new(area.Right, area.Top + r),
                        new(area.Right, area.Bottom - r),
                        new(area.Right - r, area.Bottom),
                        new(area.Left + r, area.Bottom),
                        new(area.Left, area.Bottom - r),
                        new(area.Left, area.Top + r),
                    ],
                    true);
                break;
            case "pennon":
                // Here the radius is how far the point hangs below the sides.
                path.AddPoly(
                    [
                        new(area.Left, area.Top),
                        new(area.Right, area.Top),
                        new(area.Right, area.Bottom - r),
                        new(area.MidX, area.Bottom),
                        new(area.Left, area.Bottom - r),
                    ],
                    true);
                break;
            case "plaque":
                path.MoveTo(area.Left + r, area.Top);
                path.LineTo(area.Right - r, area.Top);
                // The control point lies 0.65 of the way across and 0.64 of the way down to the
                // tip, so the side swells only slightly beyond a straight slant.
                path.QuadTo(area.Right - r * 0.35f, area.Top + area.Height * 0.32f, area.Right, area.MidY);
                path.QuadTo(area.Right - r * 0.35f, area.Bottom - area.Height * 0.32f, area.Right - r, area.Bottom);
                path.LineTo(area.Left + r, area.Bottom);
                path.QuadTo(area.Left + r * 0.35f, area.Bottom - area.Height * 0.32f, area.Left, area.MidY);
                path.QuadTo(area.Left + r * 0.35f, area.Top + area.Height * 0.32f, area.Left + r, area.Top);
                path.Close();
                break;
            default:
                throw new FormatException($"There is no shape '{kind}'");
        }
        return path.Detach();

        SKRect Corner(float x, float y) => new(x - r, y - r, x + r, y + r);
    }

    /// <summary>The band along the outline, as wide as given and just inside it.</summary>
    public static SKPath Band(string kind, SKRect area, float radius, float width)
    {
        var inner = area;
        inner.Inflate(-width, -width);
        // A notch is a hole in the corner, so the band widens it.
        var shrunk = kind == "notch" ? radius + width * 0.2f : radius - width;
        using var outer = Make(kind, area, radius);
        // Taking the width off the radius keeps round corners concentric and the band even: 16 and
        // 5 leave 11. Where the width exceeds the radius, the hole has square corners.
        using var hole = Make(kind, inner, shrunk);
        return outer.Op(hole, SKPathOp.Difference);
    }
}
