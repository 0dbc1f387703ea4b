using System.Xml.Linq;
using SkiaSharp;

namespace Pack.Drawing;

/// <summary>Raises an outline in metal or stone, with a dark edge and a soft shadow below.</summary>
sealed class IconPainter(Style style, float scale)
{
    /// <param name="side">Of the whole picture, in units; the outline leaves room for its shadow.</param>
    public Picture Draw(string name, XElement source, float side)
    {
        var pixels = (int)MathF.Ceiling(side * scale);
        var bitmap = new SKBitmap(new SKImageInfo(pixels, pixels, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Scale(scale);
        canvas.Translate(side / 2, side / 2);
        using var outline = style.Outline(source.Text("outline"), side * 0.98f);
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, side * 0.025f))
        using (var shadow = new SKPaint { IsAntialias = true, MaskFilter = blur, Color = style.Color("black/75") })
        {
            canvas.Translate(0, side * 0.03f);
            canvas.DrawPath(outline, shadow);
            canvas.Translate(0, -side * 0.03f);
        }
        using (var edge = new SKPaint
        {
            IsAntialias = true, IsStroke = true, StrokeWidth = side * 0.035f, StrokeJoin = SKStrokeJoin.Round,
            Color = style.Ramp(source.Text("of", "gold")).At(0),
        })
            canvas.DrawPath(outline, edge);
        Relief.Draw(canvas, outline, style.Ramp(source.Text("of", "gold")), side * 0.07f, 0.4f);
        return new Picture(name, bitmap) { Scale = scale };
    }
}
