using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;

namespace Client.Core;

/// <summary>Numbers as players read them, and values carried from one range to another.</summary>
public static partial class PrimitiveExtension
{
    static readonly (long Value, string Numeral)[] s_numerals =
    [
        (1000, "M"), (900, "CM"), (500, "D"), (400, "CD"), (100, "C"), (90, "XC"), (50, "L"), (40, "XL"), (10, "X"),
        (9, "IX"), (5, "V"), (4, "IV"), (1, "I"),
    ];

    /// <summary>From the largest; so many parts of each are still written behind the point.</summary>
    static readonly (long Unit, string Name, long Parts)[] s_units =
        [(1_000_000_000_000, "T", 1000), (1_000_000_000, "B", 1000), (1_000_000, "M", 1000), (1000, "K", 1000)];

    static readonly (long Unit, string Name, long Parts)[] s_chineseUnits =
        [(1_0000_0000_0000, "万亿", 100), (1_0000_0000, "亿", 100), (1_0000, "万", 100)];

    static (long Unit, string Name, long Parts)[] Units =>
        GameSetting.instance.getCurrentLanguage() == EZRLanguage.ZH_CN ? s_chineseUnits : s_units;

    /// <summary>"1.23M", in Chinese "123万". What is smaller than the parts of the unit is cut off.</summary>
    public static string ToLargeString(this long number)
    {
        if (CoreReaders.instance.ShortensNumbers())
            foreach (var (unit, name, parts) in Units)
                if (number >= unit)
                    return Cut(number, unit, parts) + name;
        return number.ToString();
    }

    /// <summary>The first four digits with their unit.</summary>
    public static string ToValidFigure(this long number)
    {
        foreach (var (unit, name, _) in Units)
            if (number >= unit)
                return Cut(number, unit, (number / unit) switch { < 10 => 1000, < 100 => 100, < 1000 => 10, _ => 1 }) + name;
        return number.ToString();
    }

    public static long ToAbs(this long number) => Math.Abs(number);

    public static string ToRome(this long number)
    {
        if (number < 1)
            return "-1";
        var text = new StringBuilder();
        foreach (var (value, numeral) in s_numerals)
            for (; number >= value; number -= value)
                text.Append(numeral);
        return text.ToString();
    }

    /// <summary>Whether that bit is set.</summary>
    public static bool Contains(this byte value, int bit) => bit < 8 && (value >> bit & 1) != 0;

    /// <summary>Whether the two have a bit in common.</summary>
    public static bool ContainsByte(this byte value, byte mask) => (value & mask) != 0;

    /// <summary>Carries a value from its place between the first two to the same place between the last two.</summary>
    public static float Remap(this float value, float from1, float from2, float to1, float to2) =>
        Remap(value, from1, from2, to1, to2, static t => t);

    /// <summary>The same, never beyond the ends.</summary>
    public static float RemapClamp(this float value, float from1, float from2, float to1, float to2) =>
        Clamp(value, from1, from2).Remap(from1, from2, to1, to2);

    /// <summary>Ever slower towards the end.</summary>
    public static float RemapPow4(this float value, float from1, float from2, float to1, float to2) =>
        Remap(value, from1, from2, to1, to2, static t => 1 - MathF.Pow(t - 1, 4));

    /// <summary>Shoots a little past the end and comes back.</summary>
    public static float RemapPow5(this float value, float from1, float from2, float to1, float to2) =>
        Remap(value, from1, from2, to1, to2, Bounce);

    /// <summary>The same at both ends.</summary>
    public static float RemapPow5Offset(this float value, float from1, float from2, float to1, float to2) =>
        Remap(value, from1, from2, to1, to2, static t => Bounce(2 * t - 1) * 0.5f + 0.5f);

    /// <summary>Along a curve from (0, 0) to (1, 1) with these control points.</summary>
    public static float RemapBezier(this float value, float from1, float from2, float to1, float to2, Vector2 p1, Vector2 p2) =>
        Remap(value, from1, from2, to1, to2, t => BezierUtils.CalculateCubicBezierPoint(t, Vector2.Zero, p1, p2, Vector2.One).Y);

    public static float RemapBezierClamp(this float value, float from1, float from2, float to1, float to2, Vector2 p1, Vector2 p2) =>
        Clamp(value, from1, from2).RemapBezier(from1, from2, to1, to2, p1, p2);

    public static float RemapCurve(this float value, float from1, float from2, float to1, float to2, Curve curve) =>
        Remap(value, from1, from2, to1, to2, curve.At);

    /// <summary>"12.50%" for 0.125.</summary>
    public static string ToPercentage(this float value) => value.ToString("#,0.00%");

    /// <summary>Keeps lines from breaking at the spaces that a Chinese character follows.</summary>
    public static string? ReplaceSpaceInChinese(this string? text)
    {
        if (text == null)
            return null;
        var letters = text.ToCharArray();
        var isChinese = false;
        for (var i = letters.Length - 1; i >= 0; i--)
            if (letters[i] is >= '\u4E00' and < '\u9FBC')
                isChinese = true;
            else if (letters[i] == ' ' && isChinese)
            {
                letters[i] = '\u00A0';
                isChinese = i > 0 && letters[i - 1] == ' ';
            }
        return new string(letters);
    }

    /// <summary>Whether a name holds a character that names may not have.</summary>
    public static bool checkSpecialCharacter(this string? text) => text != null && TypedText.SpecialCharacter.IsMatch(text);

    static string Cut(long number, long unit, long parts) => (number / (unit / parts) / (decimal)parts).ToString("0.###");

    static float Remap(float value, float from1, float from2, float to1, float to2, Func<float, float> ease) =>
        from1 == from2 ? to1 : (to2 - to1) * ease((value - from1) / (from2 - from1)) + to1;

    static float Clamp(float value, float a, float b) => Math.Clamp(value, MathF.Min(a, b), MathF.Max(a, b));

    static float Bounce(float t) => 0.7f * MathF.Pow(t, 5) - 1.8f * t * t * t + 2.1f * t;
}
