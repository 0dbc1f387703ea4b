/*
 * Turns configuration strings into ints, floats, vectors and colours, parsing numbers with the
 * invariant culture so that the device's locale does not change the result. The Is methods answer
 * false for text that does not fit. The vector readers put zeros for missing text but throw when a
 * part is no number, because Number does not test first.
 */
using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;

namespace Client.Core;

/// <summary>Numbers, places and colours out of configuration texts.</summary>
public static partial class PembaLoom
{
    /// <summary>A whole number without sign or leading zeros.</summary>
    public static bool IsNumberic(string text, out int value)
    {
        value = -1;
        if (!WholeNumber.IsMatch(text))
            return false;
        // The pattern sets no upper limit, so "2147483648" gets this far and fails; value is then
        // 0, no longer -1.
        if (int.TryParse(text, CultureInfo.InvariantCulture, out value))
            return true;
        Log.Error($"字符串解释为int出错，_txt:  {text}");
        return false;
    }

    /// <summary>Digits only, and not 0.</summary>
    public static bool IsNum(string text) => text.All(char.IsAsciiDigit) && text.Any(static digit => digit != '0');

    /// <summary>Digits only.</summary>
    public static bool IsNum(string text, out int value)
    {
        value = -1;
        // TryParse alone would take a sign or spaces, so the last check refuses "-5". By then
        // value has been overwritten, so it counts only when the result is true.
        return text != "" && int.TryParse(text, CultureInfo.InvariantCulture, out value) && text.All(char.IsAsciiDigit);
    }

    public static bool IsFloat(string text, out float value)
    {
        value = 0;
        return Decimal.IsMatch(text) && float.TryParse(text, CultureInfo.InvariantCulture, out value);
    }

    /// <summary>Reads "1;2;3".</summary>
    public static Vector3 readXlsVector3String(string? text, string columnName)
    {
        if (string.IsNullOrEmpty(text))
            Debug.Log(" str IsNullOrEmpty! ");
        else if (text.Split(';') is [var x, var y, var z, ..])
            return new Vector3(Number(x), Number(y), Number(z));
        else
            Debug.LogError($" str.Split use ';',strArray.Length < 3, 就是配置错了！ 字段名字是:  {columnName}");
        return Vector3.Zero;
    }

    /// <summary>Reads up to three numbers as in "1:2:3", which stand for y, z and x.</summary>
    public static Vector3 ParseOffset(string? text)
    {
        var parts = string.IsNullOrEmpty(text) ? [] : text.Split(':');
        // So "1:2:3" gives (3, 1, 2), and "1" alone gives (0, 1, 0).
        return new Vector3(At(2), At(0), At(1));

        float At(int index) => index < parts.Length ? Number(parts[index]) : 0;
    }

    /// <summary>Reads "RRGGBBAA".</summary>
    public static Color stringToColor(string hex) => Color.Parse(hex[..8]);

    [GeneratedRegex(@"^([1-9]\d*|0)$")]
    private static partial Regex WholeNumber { get; }

    /// <summary>
    /// Refuses signs and exponents as well as ".5" and "5.".
    /// </summary>
    [GeneratedRegex(@"^\d+(\.\d+)?$")]
    private static partial Regex Decimal { get; }

    static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
