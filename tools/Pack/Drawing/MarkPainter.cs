/*
 * Makes a fixed set of white marks from SVG path data, written in the pixels of a square bitmap.
 * All passes an outline and an inner figure for each to Draw, which lays several passes of
 * differing width, strength and blur over each other on one canvas.
 */
using SkiaSharp;

namespace Pack.Drawing;

/// <summary>Draws the white marks that lie on the ground of a battle: a faint face, and an edge that glows.</summary>
static class MarkPainter
{
    const int Side = 512;

    public static IEnumerable<Picture> All() =>
        [
            Draw("disc", "M256 22A234 234 0 0 1 256 490A234 234 0 0 1 256 22Z", "M256 106A150 150 0 0 1 256 406A150 150 0 0 1 256 106Z"),
            Draw(
                "target",
                "M256 40A216 216 0 0 1 256 472A216 216 0 0 1 256 40Z",
                "M256 70V190M256 322V442M70 256H190M322 256H442",
                width: 22),
            Draw(
                "lane",
                "M256 20L476 80V496H36V80Z",
                "M130 220L256 170L382 220M130 330L256 280L382 330M130 440L256 390L382 440",
                width: 12),
            Draw(
                "field",
                "M50 22H462Q490 22 490 50V462Q490 490 462 490H50Q22 490 22 462V50Q22 22 50 22Z",
                "M60 120V60H120M392 60H452V120M452 392V452H392M120 452H60V392"),
        ];

    static Picture Draw(string name, string edge, string inside, float width = 7)
    {
        var bitmap = new SKBitmap(new SKImageInfo(Side, Side, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        // A stroke of 0 fills the outline, which gives the faint face. The passes go from soft to
        // sharp, so that the crisp lines end up on top.
        Paint(edge, 0, 0.3f, 4);
        // Half of this stroke, 13 pixels, lies outside the outline, and the blur goes further; an
        // outline needs that much room to the edge of the bitmap.
        Paint(edge, 26, 0.6f, 8);
        Paint(edge, width, 1, 1.5f);
        Paint(inside, width, 0.6f, 1.5f);
        return new Picture(name, bitmap);

        void Paint(string shape, float stroke, float alpha, float blur)
        {
            using var path = SKPath.ParseSvgPathData(shape);
            using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
            using var paint = new SKPaint
            {
                Color = SKColors.White.WithAlpha((byte)(alpha * 255)),
                IsAntialias = true,
                IsStroke = stroke > 0,
                StrokeWidth = stroke,
                StrokeCap = SKStrokeCap.Round,
                MaskFilter = soft,
            };
            canvas.DrawPath(path, paint);
        }
    }
}
