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
/// from where a piece is seen, and "mist" covers what is far. With "times" it stands all over an area of "w" by "h", towards whose
/// upper edge it shrinks to "far".
/// </summary>
sealed class PiecePainter(Style style)
{
    const int Margin = 3;

    /// <summary>From where an easel sees all figures.</summary>
    const float EaselPitch = 4;

    static readonly Lazy<SKBitmap> s_paintwork = new(static () =>
    {
        using var brush = Decor.Paint();
        return brush.Picture.Copy();
    });

    static readonly ConcurrentDictionary<string, Lazy<Mesh>> s_meshes = new();

    readonly Dictionary<(string Of, float Size, float Turn, float Pitch), (SKBitmap Picture, Vector2 Corner)> _seen = [];

    public void Draw(SKCanvas canvas, XElement layer)
    {
        var (picture, corner) = See((layer.Text("of"), layer.Number("size"), layer.Number("turn"), layer.Number("pitch", 12)));
        using var paint = new SKPaint();
        if (layer.Text("mist") is { Length: > 0 } mist)
            paint.ColorFilter = SKColorFilter.CreateBlendMode(style.Color(mist), SKBlendMode.SrcATop);
        var (far, h) = (layer.Number("far", 1), layer.Number("h"));
        var random = new Random((int)layer.Number("seed"));
        foreach (var depth in Enumerable.Range(0, (int)layer.Number("times", 1)).Select(_ => random.NextSingle()).Order())
        {
            var scale = h > 0 ? float.Lerp(far, 1, depth) : 1;
            canvas.Save();
            canvas.Translate(layer.Number("x") + layer.Number("w") * random.NextSingle(), layer.Number("y") + h * depth);
            canvas.Scale(h > 0 && random.Next(2) == 0 ? -scale : scale, scale);
            canvas.DrawBitmap(picture, corner.X, corner.Y, new SKSamplingOptions(SKCubicResampler.Mitchell), paint);
            canvas.Restore();
        }
    }

    (SKBitmap Picture, Vector2 Corner) See((string Of, float Size, float Turn, float Pitch) view)
    {
        if (_seen.TryGetValue(view, out var seen))
            return seen;
        var mesh = s_meshes.GetOrAdd(view.Of, static name => new(() => SetMaker.Make(name))).Value;
        var pose = Matrix4x4.CreateRotationY(float.DegreesToRadians(180 + view.Turn)) * Pitch(view.Pitch);
        var bounds = Bounds.Around(Array.ConvertAll(mesh.Vertices.ToArray(), vertex => Vector3.Transform(vertex.Position, pose)));
        var (width, height) = ((int)(bounds.Size.X * view.Size) + 2 * Margin, (int)(bounds.Size.Y * view.Size) + 2 * Margin);
        var picture = new Easel(mesh, s_paintwork.Value, _ => pose * Pitch(-EaselPitch), default)
            .Draw(width, height, Vector3.Transform(bounds.Center, Pitch(-EaselPitch)), height / view.Size, 0);
        // An easel shows what lies towards +x on the left.
        return _seen[view] = (picture, new Vector2(-bounds.Center.X, -bounds.Center.Y) * view.Size - new Vector2(width, height) / 2);
    }

    static Matrix4x4 Pitch(float degrees) => Matrix4x4.CreateRotationX(float.DegreesToRadians(degrees));
}
