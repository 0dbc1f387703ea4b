namespace Engine;

/// <summary>A character of a text with its glyph and its place.</summary>
struct PlacedChar
{
    /// <summary>Without a face where a neighbour's glyph shows this character too.</summary>
    public Glyph Glyph;

    /// <summary>In the text as it was given.</summary>
    public int Raw;
    public int Rune;
    public float X, Size;
    public uint? Color;

    /// <summary>The glyphs of a character that takes several, or stands off its place; else none.</summary>
    public int FirstPiece, PieceCount;

    public readonly float Advance => Glyph.Advance * Size;
}

/// <summary>A glyph and how far it stands from its character's place, in sizes of the font.</summary>
readonly record struct GlyphPiece(ushort Index, float X, float Y);
