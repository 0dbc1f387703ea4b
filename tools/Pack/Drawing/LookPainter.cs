/*
 * Turns the XML description of one look into a bitmap. The public Draw opens a canvas enlarged by
 * the scale, with a bleed on every side, and hands the child elements of the source one by one to
 * the private Draw. That one settles the layer's area, shape and radius, builds a path, and paints
 * it in the way the element's name asks for, helped by Gradient, Outside, Ornament and Edge.
 * Lengths in layers are units of the look, which the canvas turns into pixels. The result leaves
 * either as a repeated tile or with borders that aren't stretched.
 */
using System.Globalization;
using System.Xml.Linq;
using Engine;
using SkiaSharp;

namespace Pack.Drawing;

/// <summary>Draws a look of the theme, layer by layer, as the theme lists them.</summary>
sealed class LookPainter(Style style, float scale)
{
    public Picture Draw(XElement source, Look look)
    {
        // Rounded up so that nothing is cut off: a width of 33 with a bleed of 2 at scale 1.5 is
        // 55.5, so 56 pixels. The canvas is then scaled by 56 / 37, a little more than 1.5.
        var info = new SKImageInfo(
            (int)MathF.Ceiling((look.Size.X + 2 * look.Bleed) * scale), (int)MathF.Ceiling((look.Size.Y + 2 * look.Bleed) * scale),
            SKColorType.Rgba8888, SKAlphaType.Premul);
        var bitmap = new SKBitmap(info);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        // To the last pixel, else a tile would have a seam.
        canvas.Scale(info.Width / (look.Size.X + 2 * look.Bleed), info.Height / (look.Size.Y + 2 * look.Bleed));
        // From here on the origin is the look's upper left corner, and layers can reach into the
        // bleed with negative coordinates.
        canvas.Translate(look.Bleed, look.Bleed);
        var area = new SKRect(0, 0, look.Size.X, look.Size.Y);
        // The order of the elements is the order of painting, so later layers lie on top. Shape
        // and radius of the look go along as defaults for layers that name none.
        foreach (var layer in source.Elements())
            Draw(canvas, layer, area, source.Text("shape", "round"), source.Number("radius"));
        // A tile leaves before the borders are worked out, so its Border stays zero.
        if (source.Attribute("tile") is { } tile)
            return new Picture(look.Name, Repeat(bitmap, tile.Value)) { Scale = scale, IsTile = true };
        // The slice counts from the edge of the look, but the bitmap begins a bleed further out,
        // so that is added before turning it into pixels.
        var slice = (look.Slice + new System.Numerics.Vector2(look.Bleed)) * scale;
        // Each border stops one pixel short of the middle, which leaves two pixels between them to
        // stretch: 56 pixels allow borders of at most 27.
        return new Picture(look.Name, bitmap)
        {
            Border = new(MathF.Min(slice.X, info.Width / 2f - 1), MathF.Min(slice.Y, info.Height / 2f - 1)), Scale = scale,
        };
    }

    /// <summary>Several tiles in one picture, since each that is drawn costs.</summary>
    static SKBitmap Repeat(SKBitmap bitmap, string counts)
    {
        // "3 2" is three across and two down. A single number is both first and last cell, so "4"
        // means 4 by 4.
        var cells = counts.Split(' ');
        var across = int.Parse(cells[0], CultureInfo.InvariantCulture);
        var down = int.Parse(cells[^1], CultureInfo.InvariantCulture);
        var whole = new SKBitmap(bitmap.Info.WithSize(bitmap.Width * across, bitmap.Height * down));
        using var canvas = new SKCanvas(whole);
        canvas.Clear();
        // Counts row by row: with three across, i = 4 is column 1 of row 1.
        for (var i = 0; i < across * down; i++)
            canvas.DrawBitmap(bitmap, i % across * bitmap.Width, i / across * bitmap.Height, SKSamplingOptions.Default, null);
        return whole;
    }

    void Draw(SKCanvas canvas, XElement layer, SKRect whole, string outerShape, float outerRadius)
    {
        var inset = layer.Number("inset");
        // SKRect is a value, so shrinking this copy leaves the caller's area as it was for the
        // next layer.
        var area = whole;
        area.Inflate(-inset, -inset);
        var shape = layer.Text("shape", outerShape);
        // Less radius by as much as the layer is inset keeps round corners concentric: 12 with an
        // inset of 3 gives 9, and with an inset of 15 it stops at 0. A notch keeps the outer
        // radius. A "radius" on the layer itself goes before all this.
        var radius = layer.Number("radius", shape == "notch" ? outerRadius : MathF.Max(0, outerRadius - inset));
        using var path = Shapes.Make(shape, area, radius);
        using var paint = new SKPaint { IsAntialias = true };
        var blur = layer.Number("blur");
        // Stays null without a blur, which leaves the paint sharp. Only shadow, shade and line use
        // it.
        using var filter = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur / 2) : null;
        switch (layer.Name.LocalName)
        {
            case "shadow":
                paint.Color = style.Color(layer.Text("color"));
                paint.MaskFilter = filter;
                canvas.Save();
                // The clip is set before the move, so the hole stays under the shape while the
                // shadow shifts. Without it the shadow would show through a translucent fill.
                canvas.ClipPath(path, SKClipOperation.Difference, antialias: true);
                canvas.Translate(layer.Number("x"), layer.Number("y"));
                canvas.DrawPath(path, paint);
                canvas.Restore();
                break;
            case "fill":
                using (paint.Shader = Gradient(layer, area))
                    canvas.DrawPath(path, paint);
                break;
            case "shade":
                // A shadow that falls inwards, or light with a light colour.
                canvas.Save();
                canvas.ClipPath(path, antialias: true);
                // All around the shape is painted, but the clip, set before the move, lets through
                // only what is pushed or blurred into it. With "y" at 3 the surroundings slip down
                // and darken the upper edge.
                using (var around = Outside(path, area))
                {
                    paint.Color = style.Color(layer.Text("color"));
                    paint.MaskFilter = filter;
                    canvas.Translate(layer.Number("x"), layer.Number("y"));
                    canvas.DrawPath(around, paint);
                }
                canvas.Restore();
                break;
            case "gloss":
                canvas.Save();
                canvas.ClipPath(path, antialias: true);
                var part = layer.Number("part", 0.5f);
                // The oval is centred on the upper edge, so just its lower half falls inside the
                // clip. For an area of 100 by 40 and a part of 0.5 it spans -10 to 110 across and
                // -20 to 20 down, measured from the upper left corner.
                var light = new SKRect(
                    area.Left - area.Width * 0.1f,
                    area.Top - area.Height * part,
                    area.Right + area.Width * 0.1f,
                    area.Top + area.Height * part);
                using (paint.Shader = SKShader.CreateLinearGradient(
                    new(0, area.Top),
                    new(0, light.Bottom),
                    [style.Color(layer.Text("color")), style.Color(layer.Text("to", layer.Text("color")))],
                    SKShaderTileMode.Clamp))
                    canvas.DrawOval(light, paint);
                canvas.Restore();
                break;
            case "line":
                paint.IsStroke = true;
                paint.StrokeWidth = layer.Number("width", 2);
                paint.MaskFilter = filter;
                using (paint.Shader = Gradient(layer, area))
                    canvas.DrawPath(path, paint);
                break;
            case "edge":
                paint.IsStroke = true;
                paint.StrokeWidth = layer.Number("width", 2);
                using (paint.Shader = Gradient(layer, area))
                {
                    // Moved inwards by half the stroke, so that the lines lie flush with the area
                    // instead of straddling its border. The shape plays no part here.
                    canvas.DrawLine(area.Left, area.Top + paint.StrokeWidth / 2, area.Right, area.Top + paint.StrokeWidth / 2, paint);
                    canvas.DrawLine(area.Left, area.Bottom - paint.StrokeWidth / 2, area.Right, area.Bottom - paint.StrokeWidth / 2, paint);
                }
                break;
            case "rim":
                // The default width of 4 is written again for the relief below; the two must
                // change together. The dark edge goes first, so that the metal is painted over it.
                using (var band = Shapes.Band(shape, area, radius, layer.Number("width", 4)))
                {
                    Edge(canvas, band, layer);
                    Relief.Draw(
                        canvas, band, style.Ramp(layer.Text("of", "gold")), layer.Number("width", 4) * 0.6f, layer.Number("polish", 0.35f));
                }
                break;
            case "block":
                Edge(canvas, path, layer);
                Relief.Draw(canvas, path, style.Ramp(layer.Text("of", "gold")), layer.Number("bevel", 6), layer.Number("polish", 0.35f));
                break;
            case "ornament":
                foreach (var (place, turn, mirror) in Places(layer.Text("at", "center"), area))
                    Ornament(canvas, layer, place, turn, mirror);
                break;
            default:
                // A misspelled layer stops the run instead of silently missing from the picture.
                throw new FormatException($"There is no layer <{layer.Name.LocalName}>");
        }
    }

    static SKPath Outside(SKPath path, SKRect area)
    {
        // The rectangle must reach further than any offset and blur of a shade, else its own outer
        // border would show inside the shape. By the even-odd rule the path, covered twice,
        // becomes a hole in it.
        area.Inflate(200, 200);
        using var builder = new SKPathBuilder();
        builder.AddPath(path, SKPathAddMode.Append);
        builder.AddRect(area, SKPathDirection.Clockwise);
        builder.FillType = SKPathFillType.EvenOdd;
        return builder.Detach();
    }

    void Ornament(SKCanvas canvas, XElement layer, SKPoint place, float turn, bool mirror)
    {
        canvas.Save();
        canvas.Translate(place);
        using var outline = style.Outline(layer.Text("name"), layer.Number("size", 32));
        var turned = SKMatrix.CreateRotationDegrees(turn);
        // Mirrored first, then turned. For the lower left corner (180, mirrored) a point (x, y)
        // becomes (-x, y) and then (x, -y), which is the upper left outline upside down. The
        // outline is changed in place and disposed here, so style.Outline must give a new one each
        // time.
        outline.Transform(mirror ? SKMatrix.CreateScale(-1, 1).PostConcat(turned) : turned);
        if (layer.Attribute("color") is { } color)
        {
            using var paint = new SKPaint
            {
                IsAntialias = true,
                Color = style.Color(color.Value),
                IsStroke = layer.Number("stroke") > 0,
                StrokeWidth = layer.Number("stroke"),
            };
            // Rays end in the air.
            using var fade = layer.Attribute("fade") == null ? null : SKShader.CreateRadialGradient(
                default, layer.Number("size", 32) / 2, [paint.Color, paint.Color.WithAlpha(0)], [0.5f, 1], SKShaderTileMode.Clamp);
            // Just the presence of "fade" counts, not its value. With a size of 32 the colour is
            // full up to 8 units from the place and gone at 16.
            paint.Shader = fade;
            canvas.DrawPath(outline, paint);
        }
        else
        {
            Edge(canvas, outline, layer);
            Relief.Draw(canvas, outline, style.Ramp(layer.Text("of", "gold")), layer.Number("bevel", 3), layer.Number("polish", 0.35f));
        }
        canvas.Restore();
    }

    /// <summary>The dark line that sets metal off from what lies under it.</summary>
    void Edge(SKCanvas canvas, SKPath path, XElement layer)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true, IsStroke = true, StrokeWidth = layer.Number("edge", 2), StrokeJoin = SKStrokeJoin.Round,
            Color = style.Color(layer.Text("edge-color", "black/60")),
        };
        // Skia draws a stroke of width 0 as a hairline, so "edge" at 0 has to skip the drawing.
        if (paint.StrokeWidth > 0)
            canvas.DrawPath(path, paint);
    }

    SKShader Gradient(XElement layer, SKRect area)
    {
        var colors = style.Colors(layer.Text("colors", layer.Text("color"))).ToArray();
        // A single colour is doubled into a flat gradient, so plain fills need no code of their
        // own. If there are stops, they must be as many as the colours after this step.
        if (colors.Length == 1)
            colors = [colors[0], colors[0]];
        // Null lets Skia space the colours evenly.
        var stops = layer.Attribute("stops")?.Value.Split(' ').Select(FieldValues.Number).ToArray();
        // For "out", the centre is a share of the height and the reach a share of the longer side:
        // an area of 200 by 100 gets a centre 50 down and a radius of 120.
        return layer.Text("way", "down") switch
        {
            "down" => SKShader.CreateLinearGradient(new(0, area.Top), new(0, area.Bottom), colors, stops, SKShaderTileMode.Clamp),
            "across" => SKShader.CreateLinearGradient(new(area.Left, 0), new(area.Right, 0), colors, stops, SKShaderTileMode.Clamp),
            "out" => SKShader.CreateRadialGradient(
                new(area.MidX, area.Top + area.Height * layer.Number("center", 0.5f)),
                MathF.Max(area.Width, area.Height) * layer.Number("reach", 0.6f),
                colors,
                stops,
                SKShaderTileMode.Clamp),
            var way => throw new FormatException($"There is no way '{way}' for a gradient"),
        };
    }

    /// <summary>Outlines are drawn for the upper left corner, or for the top; elsewhere they are turned.</summary>
    static (SKPoint Place, float Turn, bool Mirror)[] Places(string at, SKRect area) => at switch
    {
        "corners" =>
        [
            (new(area.Left, area.Top), 0, false), (new(area.Right, area.Top), 0, true),
            (new(area.Left, area.Bottom), 180, true), (new(area.Right, area.Bottom), 180, false),
        ],
        "ends" => [(new(area.Left, area.MidY), 0, false), (new(area.Right, area.MidY), 0, true)],
        "top" => [(new(area.MidX, area.Top), 0, false)],
        "bottom" => [(new(area.MidX, area.Bottom), 180, false)],
        "center" => [(new(area.MidX, area.MidY), 0, false)],
        _ => throw new FormatException($"There is no place '{at}'"),
    };
}
