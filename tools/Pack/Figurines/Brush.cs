/*
 * Paints small pictures side by side into one bitmap. Leaf picks a cell and sets its units; within
 * its action, Fill and Line draw through Draw. At, Around, Both, Seamless and Within can be
 * nested: each changes the transform or clip of the one shared canvas, runs its action and puts
 * the canvas back. Dispose also frees Picture, so take the PNG or finish with the bitmap before
 * that.
 */
using Engine;
using SkiaSharp;

namespace Pack.Figurines;

/// <summary>Paints the leaves of a <see cref="Paintwork"/>.</summary>
sealed class Brush : IDisposable
{
    readonly SKCanvas _canvas;
    readonly int _side;

    /// <param name="side">Of a leaf, in pixels.</param>
    public Brush(int side)
    {
        _side = side;
        Picture = new SKBitmap(new SKImageInfo(side * Paintwork.Columns, side * Paintwork.Rows, SKColorType.Rgba8888, SKAlphaType.Premul));
        _canvas = new SKCanvas(Picture);
        // Leaves start transparent, so that Easel shows the surface's own colour wherever nothing
        // is painted.
        _canvas.Clear();
    }

    public SKBitmap Picture { get; }

    /// <summary>Paints a leaf as a square of 100 units around the origin, y down.</summary>
    public void Leaf(int leaf, Action paint)
    {
        _canvas.Save();
        // Leaves count from 1, row by row: at 256 pixels a side, leaf 1 has its origin at pixel
        // (128, 128).
        _canvas.Translate(((leaf - 1) % Paintwork.Columns + 0.5f) * _side, ((leaf - 1) / Paintwork.Columns + 0.5f) * _side);
        _canvas.Scale(_side / 100f);
        _canvas.ClipRect(new SKRect(-50, -50, 50, 50));
        paint();
        _canvas.Restore();
    }

    public void At(float x, float y, Action paint, float turn = 0, float scale = 1, float? scaleY = null)
    {
        _canvas.Save();
        _canvas.Translate(x, y);
        _canvas.RotateDegrees(turn);
        // A negative scale mirrors left and right only, since the height falls back to the
        // absolute value: -1 gives (-1, 1).
        _canvas.Scale(scale, scaleY ?? MathF.Abs(scale));
        paint();
        _canvas.Restore();
    }

    /// <summary>Paints what lies to the right, and the same mirrored.</summary>
    public void Both(Action<int> paint)
    {
        paint(1);
        At(0, 0, () => paint(-1), scale: -1);
    }

    public void Around(int times, Action paint)
    {
        for (var i = 0; i < times; i++)
            At(0, 0, paint, i * 360f / times);
    }

    /// <summary>Paints what stays whole where a repeated leaf meets itself again.</summary>
    public void Seamless(Action paint)
    {
        // A dot of radius 5 at x = 48 is cut off at 50; its copy moved by -100 supplies the rest,
        // from -50 to -47. The action runs nine times, so it must paint the same each time.
        foreach (var over in (float[])[-100, 0, 100])
            foreach (var down in (float[])[-100, 0, 100])
                At(over, down, paint);
    }

    public void Within(string outline, Action paint)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        _canvas.Save();
        _canvas.ClipPath(path, antialias: true);
        paint();
        _canvas.Restore();
    }

    /// <param name="outline">As in SVG.</param>
    public void Fill(string outline, Color color, float blur = 0) => Draw(outline, new SKPaint { Color = Of(color) }, blur);

    /// <summary>With one colour at one height and another at another.</summary>
    public void Fill(string outline, Color color, float y, Color other, float otherY)
    {
        using var shader = SKShader.CreateLinearGradient(new(0, y), new(0, otherY), [Of(color), Of(other)], SKShaderTileMode.Clamp);
        Draw(outline, new SKPaint { Shader = shader }, 0);
    }

    public void Line(string outline, Color color, float width, float blur = 0) => Draw(
        outline,
        new SKPaint
        {
            Color = Of(color),
            IsStroke = true,
            StrokeWidth = width,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
        },
        blur);

    /// <summary>
    /// Two half arcs, to the rightmost point and back, because an SVG arc that ends where it starts
    /// draws nothing. Both sizes are radii.
    /// </summary>
    public static string Oval(float x, float y, float across, float? down = null) =>
        $"M{x - across} {y} a{across} {down ?? across} 0 1 0 {2 * across} 0 a{across} {down ?? across} 0 1 0 {-2 * across} 0Z";

    public static string Box(float x, float y, float width, float height) => $"M{x} {y}h{width}v{height}h{-width}Z";

    public byte[] ToPng()
    {
        using var pixels = Picture.PeekPixels();
        using var data = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.NoFilters, 2))!;
        return data.ToArray();
    }

    public void Dispose()
    {
        _canvas.Dispose();
        Picture.Dispose();
    }

    /// <summary>
    /// Takes over the paint and disposes of it, so callers hand in a new one each time.
    /// </summary>
    void Draw(string outline, SKPaint paint, float blur)
    {
        using var path = SKPath.ParseSvgPathData(outline) ?? throw new FormatException($"'{outline}' is no outline");
        using var soft = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null;
        paint.IsAntialias = true;
        paint.MaskFilter = soft;
        using (paint)
            _canvas.DrawPath(path, paint);
    }

    /// <summary>
    /// Packed keeps red in its lowest byte and alpha in its highest.
    /// </summary>
    static SKColor Of(Color color) =>
        new((byte)color.Packed, (byte)(color.Packed >> 8), (byte)(color.Packed >> 16), (byte)(color.Packed >> 24));
}
