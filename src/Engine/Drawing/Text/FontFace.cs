using System.Runtime.InteropServices;
using HarfBuzzSharp;
using SkiaSharp;

namespace Engine;

/// <summary>One face of a font, perhaps made bold or slanted because the family has none such.</summary>
sealed class FontFace : IDisposable
{
    public const float ShapeScale = 1000;

    readonly SKTypeface _typeface;
    readonly SKFont _measure, _draw;
    Face? _tables;
    Font? _shapes;

    public FontFace(SKTypeface typeface, int id, bool bold, bool italic)
    {
        _typeface = typeface;
        Id = id;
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

    /// <summary>The rules by which letters that stand together get their glyphs.</summary>
    public Font Shapes
    {
        get
        {
            if (_shapes != null)
                return _shapes;
            _tables = new Face((_, tag) => Table(tag)) { UnitsPerEm = _typeface.UnitsPerEm };
            _shapes = new Font(_tables);
            _shapes.SetScale((int)ShapeScale, (int)ShapeScale);
            _shapes.SetFunctionsOpenType();
            return _shapes;
        }
    }

    Blob Table(uint tag)
    {
        if (!_typeface.TryGetTableData(tag, out var data))
            return Blob.Empty;
        var bytes = GCHandle.Alloc(data, GCHandleType.Pinned);
        return new Blob(bytes.AddrOfPinnedObject(), data.Length, MemoryMode.ReadOnly, bytes.Free);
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
        _shapes?.Dispose();
        _tables?.Dispose();
    }
}
