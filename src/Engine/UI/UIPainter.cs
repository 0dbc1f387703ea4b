using System.Numerics;

namespace Engine;

/// <summary>
/// What a graphic draws with: places are given in the graphic's own space, and the painter brings them to pixels,
/// cuts them at the masks and fades them.
/// </summary>
public sealed class UIPainter
{
    public DrawList List { get; } = new();

    /// <summary>From the graphic's space to pixels, y up.</summary>
    public Matrix3x2 ToPixels { get; internal set; }

    /// <summary>In pixels: what the masks around the graphic leave of the screen.</summary>
    public Rect Clip { get; internal set; }

    /// <summary>The product of the groups' opacities.</summary>
    public float Alpha { get; internal set; } = 1;

    /// <summary>Below 1 everything is darker.</summary>
    public float Light { get; internal set; } = 1;

    public Material? Material { get; internal set; }

    /// <summary>What graphics without a material of their own get.</summary>
    internal Material? Usual { get; set; }

    /// <summary>Draws a picture, or a plain area for null.</summary>
    public void Quad(Rect area, Sprite? sprite, Color color) => Quad(area, sprite?.Texture, sprite?.Uv ?? default, color);

    /// <param name="uv">Upper left and lower right texture coordinates.</param>
    public void Quad(Rect area, Texture? texture, Vector4 uv, Color color)
    {
        if (area.IsEmpty)
            return;
        var packed = Fade(color);
        Add(texture,
            new Vertex(area.Min, new Vector2(uv.X, uv.W), packed),
            new Vertex(new Vector2(area.Right, area.Y), new Vector2(uv.Z, uv.W), packed),
            new Vertex(area.Max, new Vector2(uv.Z, uv.Y), packed),
            new Vertex(new Vector2(area.X, area.Top), new Vector2(uv.X, uv.Y), packed));
    }

    /// <summary>Draws a picture side by side with itself, each time as a quad of its own, since pictures share pages.</summary>
    /// <param name="offset">In pictures.</param>
    /// <param name="scale">How often it fits into the area.</param>
    public void Tiles(Rect area, Texture? texture, Vector4 uv, Color color, Vector2 offset, Vector2 scale)
    {
        const float fewest = 0.01f, most = 32;
        if (offset == Vector2.Zero && scale == Vector2.One)
        {
            Quad(area, texture, uv, color);
            return;
        }
        scale = Vector2.Clamp(scale, new Vector2(fewest), new Vector2(most));
        var size = area.Size / scale;
        var first = new Vector2(MathF.Floor(offset.X), MathF.Floor(offset.Y)) - offset;
        for (var y = first.Y; y < scale.Y; y++)
            for (var x = first.X; x < scale.X; x++)
                Part(new Rect(area.X + x * size.X, area.Y + y * size.Y, size.X, size.Y), texture, uv, color, area);
    }

    /// <summary>Draws a picture whose borders keep their size.</summary>
    public void Slices(Rect area, Sprite sprite, Color color) => Slices(area, sprite, color, area);

    /// <param name="visible">The part of the area that is drawn.</param>
    public void Slices(Rect area, Sprite sprite, Color color, Rect visible)
    {
        var border = sprite.Border / sprite.PixelsPerUnit;
        // Borders that have no room shrink together.
        var shrink = MathF.Min(
            1,
            MathF.Min(area.Width / MathF.Max(border.X + border.Z, 1e-4f), area.Height / MathF.Max(border.Y + border.W, 1e-4f)));
        border *= shrink;
        var texel = new Vector4(1 / sprite.Texture.Size.X, 1 / sprite.Texture.Size.Y, 1 / sprite.Texture.Size.X, 1 / sprite.Texture.Size.Y);
        var uv = sprite.Uv;
        var edge = sprite.Border * texel;
        ReadOnlySpan<float> x = [area.X, area.X + border.X, area.Right - border.Z, area.Right];
        ReadOnlySpan<float> y = [area.Y, area.Y + border.Y, area.Top - border.W, area.Top];
        ReadOnlySpan<float> u = [uv.X, uv.X + edge.X, uv.Z - edge.Z, uv.Z];
        ReadOnlySpan<float> v = [uv.W, uv.W - edge.Y, uv.Y + edge.W, uv.Y];
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                var whole = Rect.FromCorners(new Vector2(x[column], y[row]), new Vector2(x[column + 1], y[row + 1]));
                Part(whole, sprite.Texture, new Vector4(u[column], v[row + 1], u[column + 1], v[row]), color, visible);
            }
    }

    /// <summary>Draws what lies inside the visible part, with the picture as if all were drawn.</summary>
    public void Part(Rect area, Texture? texture, Vector4 uv, Color color, Rect visible)
    {
        var part = area.Intersect(visible);
        if (part.IsEmpty)
            return;
        if (part != area)
        {
            var scale = new Vector2(uv.Z - uv.X, uv.W - uv.Y) / area.Size;
            uv = new Vector4(
                uv.X + (part.X - area.X) * scale.X, uv.Y + (area.Top - part.Top) * scale.Y,
                uv.Z - (area.Right - part.Right) * scale.X, uv.W - (part.Y - area.Y) * scale.Y);
        }
        Quad(part, texture, uv, color);
    }

    /// <summary>Draws the part of a picture that a hand covers as it turns clockwise from the top.</summary>
    /// <param name="amount">0 for nothing to 1 for all.</param>
    public void Radial(Rect area, Texture? texture, Vector4 uv, Color color, float amount)
    {
        if (area.IsEmpty || amount <= 0)
            return;
        var packed = Fade(color);
        var last = Corner(0);
        // The corners of the area lie at odd eighths of the turn.
        for (var turn = 0f; turn < MathF.Min(amount, 1);)
        {
            var next = turn < 0.125f ? 0.125f : MathF.Min(turn + 0.25f, 1);
            turn = MathF.Min(amount, next);
            var corner = Corner(turn);
            Add(texture, new Vertex(area.Center, new Vector2(uv.X + uv.Z, uv.Y + uv.W) / 2, packed), last, corner, corner);
            last = corner;
        }

        Vertex Corner(float turn)
        {
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            var place = (new Vector2(sin, cos) / MathF.Max(MathF.Abs(sin), MathF.Abs(cos)) + Vector2.One) / 2;
            return new Vertex(area.Min + place * area.Size,
                new Vector2(uv.X + (uv.Z - uv.X) * place.X, uv.W + (uv.Y - uv.W) * place.Y), packed);
        }
    }

    /// <summary>
    /// Draws a convex shape of four corners in the graphic's space, with colours that <see cref="Fade"/> made; a
    /// triangle repeats one.
    /// </summary>
    public void Add(Texture? texture, Vertex a, Vertex b, Vertex c, Vertex d)
    {
        // A freed picture leaves nothing, rather than a white area.
        if (texture is { Handle: 0 })
            return;
        Span<Vertex> corners = [a, b, c, d];
        foreach (ref var corner in corners)
            corner.Position = Vector2.Transform(corner.Position, ToPixels);
        QuadClip.Add(List, texture?.Handle ?? 0, Material, corners, Clip);
    }

    /// <summary>A colour for corners, faded as the groups around the graphic are.</summary>
    public uint Fade(Color color) => Shade(color).Packed;

    public void Text(TextBlock text, Vector2 upperLeft, Color color, int shown = int.MaxValue) =>
        text.Draw(List, Matrix3x2.CreateTranslation(upperLeft) * ToPixels, Shade(color), Clip, shown, Material);

    Color Shade(Color color) => color * new Color(Light, Light, Light, Alpha);

    /// <summary>Lets a graphic draw itself; what goes wrong in it spoils no other.</summary>
    public void Paint(Graphic graphic)
    {
        if (graphic.Color.A <= 0 || Alpha <= 0 || Clip.IsEmpty)
            return;
        Material = graphic.Material ?? Usual;
        var before = List.QuadCount;
        try
        {
            graphic.Draw(this);
            graphic.Drawn?.Invoke(this, List.Since(before));
        }
        catch (Exception fault)
        {
            Log.Error($"drawing {graphic.Object.Path}", fault);
        }
        Material = null;
    }
}
