using System.Collections.Concurrent;
using System.Numerics;
using System.Xml.Linq;
using Engine;
using Pack.Figurines;
using Pack.Sets;
using SkiaSharp;

namespace Pack.Drawing;

/// <summary>
/// Paints pieces of the kit, such as plants and furniture, as stages show them. "size" is a metre in pixels, "turn" and "pitch" say
/// from where a piece is seen, "shade" is the colour of its shadow, and "mist" covers what is far. With "times" it stands all over
/// an area of "w" by "h", towards whose upper edge it shrinks to "far".
/// </summary>
sealed class PiecePainter(Style style)
{
    static readonly Lazy<SKBitmap> s_paintwork = new(static () =>
    {
        using var brush = Decor.Paint();
        return brush.Picture.Copy();
    });

    static readonly ConcurrentDictionary<string, Lazy<Mesh>> s_meshes = new();

    readonly Dictionary<(string Of, float Size, float Turn, float Pitch), (Still Still, SKBitmap Picture, Vector2 Corner)> _seen = [];

    public void Draw(SKCanvas canvas, XElement layer)
    {
        var (still, picture, corner) = See((layer.Need("of"), layer.Size("size"), layer.Number("turn"), layer.Number("pitch", 12)));
        using var paint = new SKPaint();
        if (layer.Text("mist") is { Length: > 0 } mist)
            paint.ColorFilter = SKColorFilter.CreateBlendMode(style.Color(mist), SKBlendMode.SrcATop);
        var shade = layer.Text("shade");
        var (far, h) = (layer.Number("far", 1), layer.Number("h"));
        var random = new Random((int)layer.Number("seed"));
        foreach (var depth in Enumerable.Range(0, (int)layer.Number("times", 1)).Select(_ => random.NextSingle()).Order())
        {
            var scale = h > 0 ? float.Lerp(far, 1, depth) : 1;
            canvas.Save();
            canvas.Translate(layer.Number("x") + layer.Number("w") * random.NextSingle(), layer.Number("y") + h * depth);
            canvas.Scale(scale);
            if (shade != "")
                still.DrawShadow(canvas, style.Color(shade));
            if (h > 0 && random.Next(2) == 0)
                canvas.Scale(-1, 1);
            canvas.DrawBitmap(picture, corner.X, corner.Y, new SKSamplingOptions(SKCubicResampler.Mitchell), paint);
            canvas.Restore();
        }
    }

    (Still Still, SKBitmap Picture, Vector2 Corner) See((string Of, float Size, float Turn, float Pitch) view)
    {
        if (_seen.TryGetValue(view, out var seen))
            return seen;
        var mesh = s_meshes.GetOrAdd(view.Of, static name => new(() => SetMaker.Make(name))).Value;
        var still = new Still(mesh, s_paintwork.Value, view.Size, view.Turn, view.Pitch);
        return _seen[view] = (still, still.Draw(out var corner), corner);
    }
}
