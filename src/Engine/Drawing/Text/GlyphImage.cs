using System.Numerics;

namespace Engine;

/// <summary>
/// Where a rasterised glyph stands in its page, and around the pen in pixels, y up. Blank glyphs have no texture.
/// </summary>
readonly record struct GlyphImage(int Texture, Rect Area, Vector4 Uv, bool IsColored);

/// <summary>What a glyph is drawn as, packed so that it can be looked up quickly.</summary>
readonly record struct GlyphKey(ulong Value)
{
    /// <summary>Places within a pixel at which glyphs are drawn.</summary>
    public const int Steps = 4;

    /// <param name="pixels">The font's size in pixels.</param>
    /// <param name="step">The place within a pixel, in <see cref="Steps"/>.</param>
    /// <param name="outline">Width around the glyph in pixels.</param>
    /// <param name="blur">Softness of the edge in pixels.</param>
    public GlyphKey(Glyph glyph, float pixels, int step, float outline, float blur) : this(
        (ulong)glyph.Face.Id << 48 | (ulong)glyph.Index << 32 | (ulong)(uint)(pixels * 2) << 20 | (ulong)(uint)step << 18
        | (ulong)Math.Min((uint)(outline * 4 + 0.5f), 511) << 9 | Math.Min((uint)(blur * 4 + 0.5f), 511)) { }

    public int Step => (int)(Value >> 18 & 3);
    public float Pixels => (Value >> 20 & 0xFFF) / 2f;
    public float Outline => (Value >> 9 & 511) / 4f;
    public float Blur => (Value & 511) / 4f;
}
