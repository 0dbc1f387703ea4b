/*
 * Paints a fixed set of named pictures, nearly all in white whose opacity alone forms the image.
 * All hands each name and a painting routine to Draw, which prepares a transparent bitmap and
 * scales its canvas, so that the routines work in a square of 128 whatever the final size. Soft
 * shapes come from gradients, whose stops Colors and Places split into the two arrays that Skia
 * wants; sharper ones are paths filled with a slightly blurred paint from Fill.
 */
using SkiaSharp;

namespace Pack.Drawing;

/// <summary>Draws the small white pictures that particles, trails and lines are made of; each use colours them.</summary>
static class SparkPainter
{
    /// <summary>
    /// The routines write the middle as 64 and their measures as plain numbers, so this can't
    /// change without them.
    /// </summary>
    const int Side = 128;

    /// <summary>
    /// The list is filled at once, not while it is walked, and each call paints everything anew.
    /// </summary>
    public static IEnumerable<Picture> All() =>
        [
            Draw("dot", c => Disc(c, 52, (0.9f, 1), (1, 0))),
            Draw("glow", c => Disc(c, 62, (0, 1), (0.25f, 0.55f), (0.6f, 0.14f), (1, 0))),
            Draw("smoke", Smoke),
            Draw("ring", c => Disc(c, 62, (0.68f, 0), (0.8f, 0.9f), (0.86f, 0.9f), (1, 0))),
            Draw("star", c => c.DrawPath(Star(4, 62, 9), Fill(3))),
            Draw("spark", c =>
            {
                // A faint disc lies beneath the thin star, so that its middle glows.
                Disc(c, 40, (0, 0.7f), (1, 0));
                c.DrawPath(Star(4, 63, 4), Fill(2));
            }),
            Draw("petal", c =>
                c.DrawPath(SKPath.ParseSvgPathData("M64 118 C18 92 14 40 46 14 Q58 10 64 26 Q70 10 82 14 C114 40 110 92 64 118Z"), Fill(1))
            ),
            Draw("leaf", c => c.DrawPath(SKPath.ParseSvgPathData("M64 124 C20 88 28 36 64 6 C100 36 108 88 64 124Z"), Fill(1))),
            Draw("flake", c =>
            {
                using var line = new SKPaint
                {
                    Color = SKColors.White,
                    IsAntialias = true,
                    Style = SKPaintStyle.Stroke,
                    StrokeWidth = 8,
                    StrokeCap = SKStrokeCap.Round,
                };
                for (var i = 0; i < 6; i++)
                {
                    // The turns add up: each arm is drawn pointing upwards with two barbs, and six
                    // turns of 60 degrees complete the circle.
                    c.RotateDegrees(60, 64, 64);
                    c.DrawLine(64, 64, 64, 10, line);
                    c.DrawLine(64, 30, 48, 16, line);
                    c.DrawLine(64, 30, 80, 16, line);
                }
            }),
            Draw("halo", c => Disc(c, 63, (0.5f, 0), (0.84f, 0.2f), (0.92f, 0.6f), (0.945f, 1), (0.96f, 0.5f), (1, 0)), fineness: 3),
            Draw("rays", Rays, fineness: 4),
            Draw("shade", c => Disc(c, 62, (0, 1), (0.35f, 0.8f), (0.7f, 0.25f), (1, 0))),
            Draw("streak", c => Band(c, (0, 0), (0.5f, 1), (1, 0))),
            Draw("band", c => Band(c, (0, 0), (0.08f, 1), (0.92f, 1), (1, 0))),
            Draw("link", c =>
            {
                // One link lies flat and the next stands on edge.
                var iron = Fill(1);
                // The two bars touch the left and right edges, so copies set end to end join
                // there.
                c.DrawRect(SKRect.Create(0, 52, 30, 24), iron);
                c.DrawRect(SKRect.Create(98, 52, 30, 24), iron);
                iron.Style = SKPaintStyle.Stroke;
                // The stroke spreads 10 to each side of its outline, so the ring's hole starts at
                // 28 and the bar, which ends at 30, just shows inside it.
                iron.StrokeWidth = 20;
                c.DrawRoundRect(SKRect.Create(18, 26, 92, 76), 38, 38, iron);
            }),
            Draw("arrow", c =>
                c.DrawPath(SKPath.ParseSvgPathData("M2 14L24 14L32 52H104V16L127 64L104 112V76H32L24 114L2 114L10 64Z"), Fill(0))),
            Draw("lantern", Lantern, fineness: 2),
            Draw("dash", c => c.DrawRoundRect(SKRect.Create(14, 34, 76, 60), 30, 30, Fill(2))),
        ];

    /// <summary>A sky lantern, in colours of its own.</summary>
    internal static void Lantern(SKCanvas canvas)
    {
        // One paint serves the glow, the paper and the ribs in turn, from back to front. The
        // measures are those of a square of 128, to which the caller's canvas must be scaled.
        using var paint = Fill(0);
        paint.Shader = SKShader.CreateRadialGradient(
            new SKPoint(64, 66), 62, [new(0x90FF9A3C), new(0x30FF7A28), new(0x00FF7A28)], [0, 0.55f, 1], SKShaderTileMode.Clamp);
        canvas.DrawCircle(64, 66, 62, paint);
        // Centred near the foot of the paper, so that it is brightest there and reddens towards
        // the top.
        paint.Shader = SKShader.CreateRadialGradient(
            new SKPoint(64, 88),
            60,
            [new(0xFFFFFBE0), new(0xFFFFCE66), new(0xFFF07A2C), new(0xFFC2401E)],
            [0, 0.3f, 0.7f, 1],
            SKShaderTileMode.Clamp);
        using var paper = SKPath.ParseSvgPathData("M50 92C46 76 39 58 41 46C43 29 85 29 87 46C89 58 82 76 78 92Q64 98 50 92Z");
        canvas.DrawPath(paper, paint);
        // While a shader is set it hides the paint's colour, so it must go before the ribs can
        // have theirs.
        paint.Shader = null;
        paint.Color = new(0x50A83814);
        paint.IsStroke = true;
        paint.StrokeWidth = 1;
        using var ribs = SKPath.ParseSvgPathData("M58 90Q48 48 58 35M70 90Q80 48 70 35M50 92Q64 86 78 92");
        canvas.DrawPath(ribs, paint);
    }

    /// <param name="fineness">For those that are shown large.</param>
    static Picture Draw(string name, Action<SKCanvas> draw, int fineness = 1)
    {
        // A fineness of 3 gives 384 pixels a side. Only the canvas is disposed here, since the
        // bitmap goes into the picture.
        var bitmap = new SKBitmap(new SKImageInfo(Side * fineness, Side * fineness, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Scale(fineness);
        draw(canvas);
        return new Picture(name, bitmap);
    }

    /// <param name="stops">Opacity by distance from the middle.</param>
    static void Disc(SKCanvas canvas, float radius, params (float At, float Alpha)[] stops)
    {
        using var paint = Fill(0);
        // Places are shares of the radius, and Clamp extends the first stop inwards: the dot, with
        // 0.9 of 52, is solid up to 46.8 and then fades, while the ring stays empty up to its
        // first stop.
        paint.Shader = SKShader.CreateRadialGradient(new SKPoint(64, 64), radius, Colors(stops), Places(stops), SKShaderTileMode.Clamp);
        canvas.DrawCircle(64, 64, radius, paint);
    }

    /// <param name="stops">Opacity from the upper to the lower edge.</param>
    static void Band(SKCanvas canvas, params (float At, float Alpha)[] stops)
    {
        using var paint = Fill(0);
        paint.Shader = SKShader.CreateLinearGradient(
            new SKPoint(0, 0), new SKPoint(0, Side), Colors(stops), Places(stops), SKShaderTileMode.Clamp);
        canvas.DrawRect(0, 0, Side, Side, paint);
    }

    /// <summary>Long and short ones in turn, which fade outwards.</summary>
    static void Rays(SKCanvas canvas)
    {
        const int count = 24;
        for (var i = 0; i < count; i++)
        {
            // Even rays vary with i % 3: 63, 53, 58, then 63 again. The width is half that of the
            // outer end.
            var (length, width) = i % 2 == 0 ? (63f - i % 3 * 5, 5.5f) : (44f, 2.2f);
            using var paint = Fill(0.5f);
            // Only the opacities of these stops count, as the places are given apart. The last is
            // 0 at the ray's full length, which hides its blunt end.
            paint.Shader = SKShader.CreateRadialGradient(
                new SKPoint(64, 64), length, Colors([(0, 1), (0, 0.55f), (0, 0)]), [0, 0.45f, 1], SKShaderTileMode.Clamp);
            // With a decimal comma, 5.5 would become two numbers in the path data, hence the
            // invariant format.
            using var ray = SKPath.ParseSvgPathData(FormattableString.Invariant($"M64 64l{-width} {-length}h{2 * width}Z"));
            canvas.DrawPath(ray, paint);
            canvas.RotateDegrees(360f / count, 64, 64);
        }
    }

    static void Smoke(SKCanvas canvas)
    {
        // Each puff is half opaque in its middle, and overlaps grow denser: two such layers give
        // 0.75. All of them stay between 10 and 120, so the picture's edges remain clear.
        foreach (var (x, y, radius) in new[] { (64, 70, 46), (44, 54, 34), (84, 52, 36), (64, 40, 30), (40, 80, 28), (90, 82, 28) })
        {
            using var paint = Fill(0);
            paint.Shader = SKShader.CreateRadialGradient(
                new SKPoint(x, y), radius, Colors([(0, 0.5f), (1, 0)]), [0, 1], SKShaderTileMode.Clamp);
            canvas.DrawCircle(x, y, radius, paint);
        }
    }

    static SKPath Star(int points, float outer, float inner)
    {
        using var path = new SKPathBuilder();
        for (var i = 0; i < 2 * points; i++)
        {
            // The angle runs clockwise from the top, hence sine for x and minus cosine for y,
            // which grows downwards. Four points make eight corners 45 degrees apart, outer and
            // inner in turn, the first at (64, 2) for an outer radius of 62.
            var (sin, cos) = MathF.SinCos(i * MathF.PI / points);
            var radius = i % 2 == 0 ? outer : inner;
            var place = new SKPoint(64 + sin * radius, 64 - cos * radius);
            if (i == 0)
                path.MoveTo(place);
            else
                path.LineTo(place);
        }
        path.Close();
        return path.Detach();
    }

    /// <summary>
    /// The blur is in units of the canvas and grows with its scale: 0.5 in the rays, at a fineness
    /// of 4, is 2 pixels. At 0 there is no filter, which suits gradients that fade by themselves.
    /// </summary>
    static SKPaint Fill(float blur) => new()
    {
        Color = SKColors.White, IsAntialias = true, MaskFilter = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null,
    };

    /// <summary>
    /// Opacities must lie within 0 to 1, as the cast doesn't limit them; it drops the fraction, so
    /// 0.55 becomes 140.
    /// </summary>
    static SKColor[] Colors((float At, float Alpha)[] stops) =>
        [.. stops.Select(stop => SKColors.White.WithAlpha((byte)(stop.Alpha * 255)))];
    /// <summary>
    /// Keeps the order of the stops, which must therefore be listed with rising places, and matches
    /// Colors entry by entry.
    /// </summary>
    static float[] Places((float At, float Alpha)[] stops) => [.. stops.Select(stop => stop.At)];
}
