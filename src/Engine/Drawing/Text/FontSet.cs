using SkiaSharp;

namespace Engine;

/// <summary>The faces of one role in one style, and the glyph that each character gets from them.</summary>
sealed class FontSet(FontBook book, List<FontFace> faces, SKFontStyle style)
{
    /// <summary>How wide a picture stands among the letters, in sizes of the font.</summary>
    public const float PictureWidth = 1.35f;

    readonly Dictionary<int, Glyph> _glyphs = [];

    /// <summary>Without a face for a picture, and where the system has no font at all.</summary>
    public Glyph Find(int rune)
    {
        if (_glyphs.TryGetValue(rune, out var glyph))
            return glyph;
        return _glyphs[rune] = Search(rune);
    }

    Glyph Search(int rune)
    {
        if (book.PictureOf(rune) != null)
            return new Glyph(null!, 0, PictureWidth);
        foreach (var face in faces)
            if (face.TryFind(rune, out var glyph))
                return glyph;
        var any = book.FindAny(rune, style, faces.FirstOrDefault()?.Family);
        if (any != null && any.TryFind(rune, out var found))
            return found;
        // The box that stands for a missing character, or an empty place.
        return (faces.FirstOrDefault() ?? book.FindAny('?', style, null))?.Missing ?? new Glyph(null!, 0, 0.5f);
    }
}
