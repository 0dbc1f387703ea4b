using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

partial class TextBlock
{
    const float MaxPixels = 256;

    /// <summary>One way through the text: its shadow, its outline or its face.</summary>
    readonly ref struct Layer
    {
        public Color Color { get; init; }
        public bool IsFace { get; init; }
        public Vector2 Offset { get; init; }
        public float Outline { get; init; }
        public float Blur { get; init; }
    }

    /// <param name="toPixels">From the text's space, whose origin is its upper left corner, y up, to pixels.</param>
    /// <param name="shown">How many of the visible characters are drawn.</param>
    /// <param name="clip">In pixels; nothing is drawn outside.</param>
    public void Draw(DrawList list, in Matrix3x2 toPixels, Color color, Rect clip, int shown = int.MaxValue) =>
        Draw(list, toPixels, color, clip, shown, null);

    internal void Draw(DrawList list, in Matrix3x2 toPixels, Color color, in Rect clip, int shown, Material? material)
    {
        var scale = MathF.Sqrt(MathF.Abs(toPixels.GetDeterminant()));
        if (scale < 0.001f || color.A <= 0 || shown <= 0)
            return;
        var outline = _style.Outline * scale;
        if (_style.ShadowColor.A > 0)
            DrawLayer(new Layer
            {
                Color = _style.ShadowColor.WithAlpha(_style.ShadowColor.A * color.A),
                Offset = _style.ShadowOffset, Outline = outline, Blur = _style.ShadowBlur * scale,
            }, list, toPixels, scale, clip, shown, material);
        if (outline > 0)
            DrawLayer(new Layer { Color = _style.OutlineColor.WithAlpha(_style.OutlineColor.A * color.A), Outline = outline },
                list, toPixels, scale, clip, shown, material);
        DrawLayer(new Layer { Color = color, IsFace = true }, list, toPixels, scale, clip, shown, material);
    }

    void DrawLayer(Layer layer, DrawList list, in Matrix3x2 toPixels, float scale, in Rect clip, int shown, Material? material)
    {
        var atlas = GlyphAtlas.Current;
        var glyphs = CollectionsMarshal.AsSpan(_glyphs);
        // Upright text stands on whole pixels; turned or stretched text is smoothed anyway.
        var isUpright = toPixels.M12 == 0 && toPixels.M21 == 0 && toPixels.M11 > 0 && MathF.Abs(toPixels.M11 - toPixels.M22) < 0.001f * scale;
        var face = layer.Color.Packed;
        Span<Vertex> corners = stackalloc Vertex[4];
        foreach (ref var line in CollectionsMarshal.AsSpan(_lines))
        {
            if (shown <= 0)
                return;
            var foot = Vector2.Transform(new Vector2(0, line.Top - line.Height * 1.5f), toPixels);
            var head = Vector2.Transform(new Vector2(0, line.Top + line.Height * 0.5f), toPixels);
            if (isUpright && (foot.Y > clip.Top || head.Y < clip.Y))
            {
                shown -= line.End - line.First;
                continue;
            }
            foreach (ref var glyph in glyphs[line.First..line.End])
            {
                if (shown-- <= 0)
                    return;
                if (glyph.Glyph.Face == null || LineBreaks.IsBlank(glyph.Rune))
                    continue;
                var wanted = glyph.Size * scale;
                var pixels = Quantise(wanted);
                var pen = Vector2.Transform(new Vector2(glyph.X, line.Base) + layer.Offset, toPixels);
                var (right, up, step) = (Vector2.UnitX, Vector2.UnitY, 0);
                if (isUpright && wanted <= MaxPixels)
                    (pen, step) = ToWholePixels(pen, pixels, glyph.Rune);
                else
                {
                    var unit = glyph.Size / pixels;
                    right = Vector2.TransformNormal(new Vector2(unit, 0), toPixels);
                    up = Vector2.TransformNormal(new Vector2(0, unit), toPixels);
                }
                var image = atlas.Find(glyph.Glyph, new GlyphKey(glyph.Glyph, pixels, step, layer.Outline, layer.Blur));
                if (image.Texture == 0)
                    continue;

                var (min, max) = (image.Area.Min, image.Area.Max);
                var uv = image.Uv;
                var color = glyph.Color is { } own && layer.IsFace ? Fade(own, layer.Color.A) : image.IsColored ? face | 0xFFFFFF : face;
                var lower = color;
                var upper = color;
                if (layer.IsFace && _style.Foot != Color.White)
                {
                    lower = Tint(color, min.Y / pixels);
                    upper = Tint(color, max.Y / pixels);
                }
                corners[0] = new Vertex(pen + right * min.X + up * min.Y, new Vector2(uv.X, uv.W), lower);
                corners[1] = new Vertex(pen + right * max.X + up * min.Y, new Vector2(uv.Z, uv.W), lower);
                corners[2] = new Vertex(pen + right * max.X + up * max.Y, new Vector2(uv.Z, uv.Y), upper);
                corners[3] = new Vertex(pen + right * min.X + up * max.Y, new Vector2(uv.X, uv.Y), upper);
                QuadClip.Add(list, image.Texture, material, corners, clip);
            }
        }
    }

    /// <summary>Sizes that differ too little to be seen share their glyphs, also while a window grows.</summary>
    static float Quantise(float pixels)
    {
        var step = pixels switch { < 24 => 0.5f, < 64 => 1, < 128 => 2, _ => 4 };
        return MathF.Min(MathF.Max(MathF.Round(pixels / step) * step, 1), MaxPixels);
    }

    /// <summary>Small letters keep their distances by standing between pixels; wide characters need less of it.</summary>
    static (Vector2 Pen, int Step) ToWholePixels(Vector2 pen, float pixels, int rune)
    {
        var steps = pixels > 40 ? 1 : rune < 0x2E80 ? GlyphKey.Steps : GlyphKey.Steps / 2;
        var place = (int)MathF.Floor(pen.X * steps + 0.5f);
        var whole = (int)MathF.Floor((float)place / steps);
        return (new Vector2(whole, MathF.Round(pen.Y)), (place - whole * steps) * (GlyphKey.Steps / steps));
    }

    /// <summary>The colour at a height above the base line, in sizes of the font.</summary>
    uint Tint(uint color, float height)
    {
        var t = Math.Clamp((0.85f - height) / 0.95f, 0, 1);
        var foot = new Color((color & 0xFF) / 255f, (color >> 8 & 0xFF) / 255f, (color >> 16 & 0xFF) / 255f, (color >> 24) / 255f) * _style.Foot;
        return QuadClip.Blend(color, foot.Packed, t);
    }

    static uint Fade(uint color, float alpha) => color & 0xFFFFFF | (uint)((color >> 24) * Math.Clamp(alpha, 0, 1) + 0.5f) << 24;
}
