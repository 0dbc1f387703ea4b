using SkiaSharp;

namespace Pack.Drawing;

/// <summary>Draws a shape as if it were raised metal or stone, lit from the upper left.</summary>
static class Relief
{
    /// <summary>Draws onto the canvas, whose matrix is that of the shape; all measures are in its units.</summary>
    /// <param name="bevel">How far the rounding of the edges reaches inwards.</param>
    /// <param name="polish">How strongly the surface mirrors the sky above it, 0 to 1.</param>
    public static void Draw(SKCanvas canvas, SKPath shape, Ramp ramp, float bevel, float polish = 0.35f)
    {
        var matrix = canvas.TotalMatrix;
        var bounds = matrix.MapRect(shape.Bounds);
        var left = (int)MathF.Floor(bounds.Left) - 2;
        var top = (int)MathF.Floor(bounds.Top) - 2;
        var width = (int)MathF.Ceiling(bounds.Right) + 2 - left;
        var height = (int)MathF.Ceiling(bounds.Bottom) + 2 - top;
        if (width < 5 || height < 5)
            return;
        using var placed = new SKPath(shape);
        placed.Transform(matrix.PostConcat(SKMatrix.CreateTranslation(-left, -top)));
        var scale = matrix.ScaleX;
        var cover = Mask(placed, width, height, 0);
        var surface = Mask(placed, width, height, MathF.Max(0.6f, bevel * scale / 2));

        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        var pixels = new SKColor[width * height];
        var steep = MathF.Max(1, bevel * scale) * 1.6f;
        for (var y = 1; y < height - 1; y++)
            for (var x = 1; x < width - 1; x++)
            {
                var i = y * width + x;
                if (cover[i] == 0)
                    continue;
                var dx = (surface[i + 1] - surface[i - 1]) / 510f * steep;
                var dy = (surface[i + width] - surface[i - width]) / 510f * steep;
                // The light stands above and a little to the left; the sky's reflection bands the surface.
                var slope = (dx * 0.5f + dy) / MathF.Sqrt(1 + dx * dx + dy * dy);
                var down = (y - 2f) / (height - 4);
                var sky = MathF.Cos(down * 7.5f) * 0.22f - (down - 0.5f) * 0.5f;
                pixels[i] = ramp.At(0.52f + slope * 0.85f + sky * polish).WithAlpha(cover[i]);
            }
        bitmap.Pixels = pixels;
        canvas.Save();
        canvas.ResetMatrix();
        canvas.DrawBitmap(bitmap, left, top, SKSamplingOptions.Default, null);
        canvas.Restore();
    }

    /// <summary>How much of each pixel the shape covers, perhaps blurred.</summary>
    static byte[] Mask(SKPath shape, int width, int height, float blur)
    {
        var info = new SKImageInfo(width, height, SKColorType.Alpha8, SKAlphaType.Premul);
        using var bitmap = new SKBitmap(info);
        using var canvas = new SKCanvas(bitmap);
        using var filter = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur, false) : null;
        using var paint = new SKPaint { IsAntialias = true, MaskFilter = filter };
        canvas.Clear();
        canvas.DrawPath(shape, paint);
        canvas.Flush();
        var bytes = new byte[width * height];
        var rows = bitmap.GetPixelSpan();
        for (var y = 0; y < height; y++)
            rows.Slice(y * bitmap.RowBytes, width).CopyTo(bytes.AsSpan(y * width));
        return bytes;
    }
}
