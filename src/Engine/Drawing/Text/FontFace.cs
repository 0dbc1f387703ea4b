using SkiaSharp;

namespace Engine;

/// <summary>One face of a font, perhaps made bold or slanted because the family has none such.</summary>
sealed class FontFace : IDisposable
{
    readonly SKTypeface _typeface;
    readonly SKFont _measure, _draw;

    public FontFace(SKTypeface typeface, int id, bool bold, bool italic)
    {
        (_typeface, Id) = (typeface, id);
        _measure = Make(SKFontHinting.None);
        _measure.Size = 1000;
        // Stems are moved to whole pixels up and down only, so that widths stay as they were measured.
        _draw = Make(SKFontHinting.Slight);

        SKFont Make(SKFontHinting hinting) => new(typeface)
        {
            Hinting = hinting, Subpixel = true, LinearMetrics = true, Edging = SKFontEdging.Antialias,
            Embolden = bold && typeface.FontWeight < 600, SkewX = italic && !typeface.IsItalic ? -0.2f : 0,
        };
    }

    /// <summary>Small and dense, to be part of glyph keys.</summary>
    public int Id { get; }
    public string Family => _typeface.FamilyName;
    public Glyph Missing => new(this, 0, Advance(0));

    public bool TryFind(int rune, out Glyph glyph)
    {
        var index = _measure.GetGlyph(rune);
        glyph = index == 0 ? default : new Glyph(this, index, Advance(index));
        return index != 0;
    }

    /// <summary>For drawing glyphs at a size in pixels; valid until the next call.</summary>
    public SKFont At(float pixels)
    {
        _draw.Size = pixels;
        return _draw;
    }

    float Advance(ushort index)
    {
        Span<float> widths = stackalloc float[1];
        _measure.GetGlyphWidths([index], widths, default);
        return widths[0] / _measure.Size;
    }

    public void Dispose()
    {
        _measure.Dispose();
        _draw.Dispose();
    }
}
