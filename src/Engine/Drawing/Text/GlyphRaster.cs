/*
 * Draws one glyph at the size, step, outline and blur that its key holds, and returns the pixels
 * with their place around the pen. Draw goes through DrawPath if the font has an outline for the
 * glyph, else through DrawPicture, and both leave the bitmap to Render. The pixels lie in one
 * buffer that later calls write over, so a caller must use up each result before it calls Draw
 * again.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Turns glyphs into white pixels whose opacity is what the glyph covers; coloured ones keep their colours. All are
/// multiplied by their opacity.
/// </summary>
sealed class GlyphRaster : IDisposable
{
    /// <summary>Left and top lead from the pen to the upper left corner, y up. A clear pixel surrounds the glyph.</summary>
    public readonly ref struct Drawn(int left, int top, int width, int height, ReadOnlySpan<byte> pixels, bool isColored)
    {
        public readonly int Left = left, Top = top, Width = width, Height = height;
        public readonly ReadOnlySpan<byte> Pixels = pixels;
        public readonly bool IsColored = isColored;
    }

    readonly SKPaint _paint = new() { IsAntialias = true, Color = SKColors.White, StrokeJoin = SKStrokeJoin.Round };
    byte[] _pixels = [];

    public Drawn Draw(Glyph glyph, GlyphKey key)
    {
        var font = glyph.Face.At(key.Pixels);
        using var path = font.GetGlyphPath(glyph.Index);
        return path is { IsEmpty: false } ? DrawPath(path, key) : DrawPicture(font, glyph.Index, key);
    }

    Drawn DrawPath(SKPath path, GlyphKey key)
    {
        _paint.Style = key.Outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        // Half of a stroke lies within the path, so twice the width leaves the whole outline
        // outside.
        _paint.StrokeWidth = key.Outline * 2;
        using var blur = key.Blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, key.Blur / 2) : null;
        _paint.MaskFilter = blur;
        var shift = (float)key.Step / GlyphKey.Steps;
        var bounds = path.TightBounds;
        bounds.Offset(shift, 0);
        // The filter's sigma is half the blur, so 1.5 times the blur is three sigmas, past which
        // hardly anything is seen.
        bounds.Inflate(key.Outline + key.Blur * 1.5f, key.Outline + key.Blur * 1.5f);
        var drawn = Render(bounds, SKColorType.Alpha8, canvas =>
        {
            canvas.Translate(shift, 0);
            canvas.DrawPath(path, _paint);
        });
        // The filter is disposed when this method ends, but the paint lives on.
        _paint.MaskFilter = null;
        return drawn;
    }

    /// <summary>For fonts whose glyphs are pictures.</summary>
    Drawn DrawPicture(SKFont font, ushort index, GlyphKey key)
    {
        Span<float> widths = stackalloc float[1];
        Span<SKRect> areas = stackalloc SKRect[1];
        font.GetGlyphWidths([index], widths, areas);
        // The empty result has a width of 0, which GlyphAtlas keeps as a blank image. Spaces end
        // here too, as they have no path.
        if (areas[0].IsEmpty || key.Outline > 0 || key.Blur > 0)
            return default;
        using var builder = new SKTextBlobBuilder();
        builder.AddRun([index], font, SKPoint.Empty);
        using var text = builder.Build();
        return Render(areas[0], SKColorType.Rgba8888, canvas => canvas.DrawText(text, 0, 0, _paint));
    }

    Drawn Render(SKRect bounds, SKColorType type, Action<SKCanvas> draw)
    {
        // Bounds from -0.3 to 9.2 give a left of -2 and a width of 13: whole pixels, with a clear
        // one at each side.
        var left = (int)MathF.Floor(bounds.Left) - 1;
        var top = (int)MathF.Floor(bounds.Top) - 1;
        var width = (int)MathF.Ceiling(bounds.Right) + 1 - left;
        var height = (int)MathF.Ceiling(bounds.Bottom) + 1 - top;
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, type, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Translate(-left, -top);
            draw(canvas);
        }
        if (_pixels.Length < width * height * 4)
            _pixels = new byte[width * height * 4];
        var pixels = _pixels.AsSpan(0, width * height * 4);
        if (type == SKColorType.Alpha8)
            Whiten(bitmap, pixels);
        else
            bitmap.GetPixelSpan().CopyTo(pixels);
        // The canvas counts y downwards, hence the changed sign of the top.
        return new Drawn(left, -top, width, height, pixels, type != SKColorType.Alpha8);
    }

    static void Whiten(SKBitmap bitmap, Span<byte> pixels)
    {
        // Each question to the bitmap leaves managed code.
        var opacity = bitmap.GetPixelSpan();
        var width = bitmap.Width;
        var stride = bitmap.RowBytes;
        var white = MemoryMarshal.Cast<byte, uint>(pixels);
        // One byte in all four channels is white multiplied by its opacity: 0x80 becomes
        // 0x80808080. The stride finds the row, as rows in the bitmap may be longer than its
        // width.
        for (var i = 0; i < white.Length; i++)
            white[i] = opacity[i / width * stride + i % width] * 0x01010101u;
    }

    public void Dispose() => _paint.Dispose();
}
