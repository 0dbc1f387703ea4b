/*
 * An immutable colour of four floats, with conversions to packed bytes and to and from hex text.
 * Arithmetic neither clamps nor rounds, so channels may leave 0 to 1 in between; only Channel,
 * behind Packed and ToString, brings them into a byte.
 */
using System.Globalization;

namespace Engine;

/// <summary>Red, green, blue and opacity from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    /// <summary>
    /// White without opacity, so that a Lerp from White to it changes only the alpha.
    /// </summary>
    public static readonly Color Clear = new(1, 1, 1, 0);

    /// <summary>One byte a channel, red in the lowest.</summary>
    public uint Packed => Channel(R) | Channel(G) << 8 | Channel(B) << 16 | Channel(A) << 24;

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>
    /// The share t isn't clamped: 0 gives a, and values beyond 1 overshoot b.
    /// </summary>
    public static Color Lerp(Color a, Color b, float t) =>
        new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);

    /// <summary>Reads "#RRGGBB" or "#RRGGBBAA", with or without the mark.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = White;
        text = text.TrimStart('#');
        if (text.Length is not (6 or 8)
            || !uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
            return false;
        // Makes room for full opacity: "FF8000" becomes 0xFF8000FF.
        if (text.Length == 6)
            value = value << 8 | 0xFF;
        // Red is in the highest byte here, the reverse of Packed.
        color = new Color((value >> 24) / 255f, (value >> 16 & 0xFF) / 255f, (value >> 8 & 0xFF) / 255f, (value & 0xFF) / 255f);
        return true;
    }

    public static Color Parse(string text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"'{text}' is no colour; write #RRGGBB or #RRGGBBAA");

    public override string ToString() => $"#{(byte)Channel(R):X2}{(byte)Channel(G):X2}{(byte)Channel(B):X2}{(byte)Channel(A):X2}";

    /// <summary>
    /// Clamped before the cast, so 1.5 gives 255 and -1 gives 0.
    /// </summary>
    static uint Channel(float value) => (uint)MathF.Round(Math.Clamp(value, 0, 1) * 255);
}
