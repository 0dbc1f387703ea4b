/*
 * Draws a text that is already laid out, as textured quads in a draw list. Draw sends up to three
 * layers from back to front, the shadow, the outline and the face, and DrawLayer walks the same
 * lines and characters for each. A Pen holds what stays the same within a layer; for each glyph it
 * chooses a raster size and a place, gets the image from GlyphAtlas and hands the corners to
 * QuadClip. Positions are in the text's units until the Pen transforms them, while outline and
 * blur reach it in pixels.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

partial class TextBlock
{
    /// <summary>
    /// The largest size at which glyphs are rasterised; beyond it their quads are enlarged, so that
    /// a glyph doesn't outgrow its atlas page so easily.
    /// </summary>
    const float MaxPixels = 256;

    /// <summary>One way through the text: its shadow, its outline or its face.</summary>
    readonly struct Layer
    {
        public Color Color { get; init; }
        public bool IsFace { get; init; }
        /// <summary>
        /// In the text's units, unlike the outline and the blur, because it is added before the
        /// transform.
        /// </summary>
        public Vector2 Offset { get; init; }
        public float Outline { get; init; }
        public float Blur { get; init; }
    }

    /// <param name="toPixels">From the text's space, whose origin is its upper left corner, y up, to pixels.</param>
    /// <param name="shown">How many of the visible characters are drawn.</param>
    /// <param name="clip">In pixels; nothing is drawn outside.</param>
    public void Draw(DrawList list, in Matrix3x2 toPixels, Color color, in Rect clip, int shown = int.MaxValue, Material? material = null)
    {
        // The determinant is a change of area, so its root is the mean scale: a stretch by 4 and 1
        // counts as 2.
        var scale = MathF.Sqrt(MathF.Abs(toPixels.GetDeterminant()));
        if (scale < 0.001f || color.A <= 0 || shown <= 0)
            return;
        var outline = _style.Outline * scale;
        // The shadow gets the outline's width too, so that it is as broad as the outlined letters.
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

    void DrawLayer(in Layer layer, DrawList list, in Matrix3x2 toPixels, float scale, in Rect clip, int shown, Material? material)
    {
        // These spans look straight into the lists, so nothing may be added to or removed from
        // them while a layer is drawn.
        var chars = CollectionsMarshal.AsSpan(_chars);
        var pieces = CollectionsMarshal.AsSpan(_pieces);
        var pen = new Pen(this, layer, list, toPixels, scale, clip, material);
        foreach (ref readonly var line in CollectionsMarshal.AsSpan(_lines))
        {
            if (shown <= 0)
                return;
            var text = chars.Slice(line.First, Math.Min(line.End - line.First, shown));
            // Lines outside the clip count as well, else scrolling would change which characters
            // are shown. With 7 shown, lines of 5 and 4 draw 5 and 2.
            shown -= text.Length;
            if (!pen.Reaches(line))
                continue;
            foreach (ref readonly var at in text)
            {
                // No face means a picture, or a character that is hidden or shown by a neighbour's
                // glyph; DrawPicture sorts them out.
                if (at.Glyph.Face == null)
                    pen.DrawPicture(at, new Vector2(at.X, line.Base));
                if (at.Glyph.Face == null || Scripts.IsBlank(at.Rune))
                    continue;
                if (at.PieceCount == 0)
                    pen.Draw(at, at.Glyph, new Vector2(at.X, line.Base));
                // Empty for a character with a plain glyph, which was drawn above. Offsets are in
                // sizes of the font: 0.1 at size 20 moves a piece by 2 units.
                foreach (ref readonly var piece in pieces.Slice(at.FirstPiece, at.PieceCount))
                    pen.Draw(
                        at,
                        at.Glyph with
                        {
                            Index = piece.Index,
                        },
                        new Vector2(at.X + piece.X * at.Size, line.Base + piece.Y * at.Size));
            }
        }
    }

    /// <summary>Draws the glyphs of one layer.</summary>
    readonly ref struct Pen
    {
        readonly TextBlock _text;
        readonly ref readonly Layer _layer;
        readonly ref readonly Matrix3x2 _toPixels;
        readonly ref readonly Rect _clip;
        readonly DrawList _list;
        readonly Material? _material;
        readonly GlyphAtlas _atlas = GlyphAtlas.Current;
        readonly float _scale;
        readonly bool _isUpright;
        readonly uint _color;

        public Pen(TextBlock text, in Layer layer, DrawList list, in Matrix3x2 toPixels, float scale, in Rect clip, Material? material)
        {
            _text = text;
            _list = list;
            _scale = scale;
            _material = material;
            _layer = ref layer;
            _toPixels = ref toPixels;
            _clip = ref clip;
            _color = layer.Color.Packed;
            // Upright text stands on whole pixels; turned or stretched text is smoothed anyway.
            _isUpright =
                toPixels.M12 == 0 && toPixels.M21 == 0 && toPixels.M11 > 0 && MathF.Abs(toPixels.M11 - toPixels.M22) < 0.001f * scale;
        }

        /// <summary>False for a line far from the clip.</summary>
        public bool Reaches(in Line line)
        {
            // The test below uses only the scale and the vertical shift, which don't place turned
            // or stretched text.
            if (!_isUpright)
                return true;
            // In the text's units. Half a line more at both sides leaves room for accents and
            // tails that stand out of their line.
            var margin = line.Height / 2 + _text._style.Outline + _text._style.ShadowBlur + MathF.Abs(_text._style.ShadowOffset.Y);
            return (line.Top + margin) * _scale + _toPixels.M32 > _clip.Y
                && (line.Top - line.Height - margin) * _scale + _toPixels.M32 < _clip.Top;
        }

        public void Draw(in PlacedChar at, Glyph glyph, Vector2 place)
        {
            var wanted = at.Size * _scale;
            var pixels = Quantise(wanted);
            var origin = Vector2.Transform(place + _layer.Offset, _toPixels);
            var right = Vector2.UnitX;
            var up = Vector2.UnitY;
            var step = 0;
            if (_isUpright && wanted <= MaxPixels)
                (origin, step) = ToWholePixels(origin, pixels, at.Rune);
            else
            {
                // One pixel of the image becomes this long: text wanted at 300 pixels is
                // rasterised at 256, so each covers about 1.17. Upright text up to the limit keeps
                // 1, as any scaling would blur it.
                right = Vector2.TransformNormal(new Vector2(at.Size / pixels, 0), _toPixels);
                up = Vector2.TransformNormal(new Vector2(0, at.Size / pixels), _toPixels);
            }
            var image = _atlas.Find(glyph, new GlyphKey(glyph, pixels, step, _layer.Outline, _layer.Blur));
            if (image.Texture == 0)
                return;

            var min = image.Area.Min;
            var max = image.Area.Max;
            var uv = image.Uv;
            // A coloured glyph keeps its own colours and takes only the opacity, which is the top
            // byte.
            var color = image.IsColored ? _color | 0xFFFFFF : _color;
            // A character's own colour holds for the face alone; shadow and outline keep the
            // colours of the style.
            if (at.Color is { } own && _layer.IsFace)
                color = Fade(own, _layer.Color.A);
            var foot = color;
            var head = color;
            if (_layer.IsFace && _text._style.Foot != Color.White)
            {
                // The image's edges are measured from the base line in sizes of the font, so that
                // glyphs of different heights share one gradient.
                foot = _text.Tint(color, min.Y / pixels);
                head = _text.Tint(color, max.Y / pixels);
            }
            // From the lower left corner counterclockwise. The texture's rows run downwards, so
            // the lower corners take the larger v, in W.
            Span<Vertex> corners =
            [
                new(origin + right * min.X + up * min.Y, new Vector2(uv.X, uv.W), foot),
                new(origin + right * max.X + up * min.Y, new Vector2(uv.Z, uv.W), foot),
                new(origin + right * max.X + up * max.Y, new Vector2(uv.Z, uv.Y), head),
                new(origin + right * min.X + up * max.Y, new Vector2(uv.X, uv.Y), head),
            ];
            QuadClip.Add(_list, image.Texture, _material, corners, _clip);
        }

        /// <summary>In the middle of the line, if the character has a picture. It casts no shadow.</summary>
        public void DrawPicture(in PlacedChar at, Vector2 place)
        {
            if (!_layer.IsFace || Fonts.Book.PictureOf(at.Rune) is not { Texture.Handle: not 0 } picture)
                return;
            var side = at.Size * FontSet.PictureWidth;
            var uv = picture.Uv;
            var color = _color | 0xFFFFFF;
            // From the base line to the middle of the line, then down half a side: at size 20 the
            // side is 27, and the foot lies 13.5 below the middle.
            var foot = place + new Vector2(0, at.Size * (BaseLine - LineHeight / 2) - side / 2);
            Span<Vertex> corners =
            [
                new(Vector2.Transform(foot, _toPixels), new Vector2(uv.X, uv.W), color),
                new(Vector2.Transform(foot + new Vector2(side, 0), _toPixels), new Vector2(uv.Z, uv.W), color),
                new(Vector2.Transform(foot + new Vector2(side), _toPixels), new Vector2(uv.Z, uv.Y), color),
                new(Vector2.Transform(foot + new Vector2(0, side), _toPixels), new Vector2(uv.X, uv.Y), color),
            ];
            QuadClip.Add(_list, picture.Texture.Handle, _material, corners, _clip);
        }
    }

    /// <summary>Sizes that differ too little to be seen share their glyphs, also while a window grows.</summary>
    static float Quantise(float pixels)
    {
        // Finer steps for small sizes: 23.3 becomes 23.5, and 70.9 becomes 70. Half a pixel is
        // also the finest that GlyphKey can hold.
        var step = pixels switch { < 24 => 0.5f, < 64 => 1, < 128 => 2, _ => 4 };
        return MathF.Min(MathF.Max(MathF.Round(pixels / step) * step, 1), MaxPixels);
    }

    /// <summary>Small letters keep their distances by standing between pixels; wide characters need less of it.</summary>
    static (Vector2 Pen, int Step) ToWholePixels(Vector2 pen, float pixels, int rune)
    {
        // Four places within a pixel for letters, two from 0x2E80 on, and one above 40 pixels.
        // This also limits how many images of a glyph the atlas must keep.
        var steps = rune < 0x2E80 ? GlyphKey.Steps : GlyphKey.Steps / 2;
        if (pixels > 40)
            steps = 1;
        // With four places, 10.7 becomes 43 quarters: pixel 10 and step 3. With two it becomes 21
        // halves: pixel 10 and step 2, since steps are always given in quarters. Rounding down
        // keeps the step from 0 to 3 left of zero too: -0.3 gives pixel -1 and step 3.
        var place = (int)MathF.Floor(pen.X * steps + 0.5f);
        var whole = (int)MathF.Floor((float)place / steps);
        return (new Vector2(whole, MathF.Round(pen.Y)), (place - whole * steps) * (GlyphKey.Steps / steps));
    }

    /// <summary>The colour at a height above the base line, in sizes of the font.</summary>
    uint Tint(uint color, float height)
    {
        // 0 from a height of 0.85 upwards, 1 from 0.1 below the base line downwards, and a half at
        // 0.375.
        var t = Math.Clamp((0.85f - height) / 0.95f, 0, 1);
        var foot =
            new Color((color & 0xFF) / 255f, (color >> 8 & 0xFF) / 255f, (color >> 16 & 0xFF) / 255f, (color >> 24) / 255f) * _style.Foot;
        return QuadClip.Blend(color, foot.Packed, t);
    }

    /// <summary>
    /// Only the top byte changes: an opacity of 200 at an alpha of 0.5 becomes 100. The clamp keeps
    /// the product within a byte.
    /// </summary>
    static uint Fade(uint color, float alpha) => color & 0xFFFFFF | (uint)((color >> 24) * Math.Clamp(alpha, 0, 1) + 0.5f) << 24;
}
