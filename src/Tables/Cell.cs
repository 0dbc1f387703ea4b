using System.Drawing;
using System.Globalization;
using System.Numerics;

namespace Tables;

public delegate T CellReader<out T>(ReadOnlySpan<char> cell);

/// <summary>A value with a text form of its own.</summary>
public interface ICellValue
{
    /// <summary>Sets this value from its text. A fault goes to <see cref="Faults"/> or is thrown.</summary>
    void ParseFromString(ReadOnlySpan<char> text);
}

/// <summary>
/// Reads the texts that stand in cells. Texts that can't be read throw a <see cref="FormatException"/>; numbers look
/// the same in every country.
/// </summary>
public static class Cell
{
    public static string Text(ReadOnlySpan<char> cell) => cell.ToString();

    public static T Whole<T>(ReadOnlySpan<char> cell) where T : IBinaryInteger<T> => Number<T>(cell, NumberStyles.Integer);

    public static T Real<T>(ReadOnlySpan<char> cell) where T : IFloatingPoint<T> => Number<T>(cell, NumberStyles.Float);

    /// <summary>A member by its name in any letter case, or by its number.</summary>
    // The generic TryParse is compiled anew for each enumeration, which took half of the time that the tables need at a start.
    public static T Enum<T>(ReadOnlySpan<char> cell) where T : struct, Enum =>
        System.Enum.TryParse(typeof(T), cell, ignoreCase: true, out var value) ? (T)value : throw new FormatException($"{typeof(T).Name} has no '{cell}'");

    /// <summary>The same where texts may be wrong: the first member, with a report, for a name that none has.</summary>
    public static T Member<T>(ReadOnlySpan<char> text) where T : struct, Enum
    {
        if (System.Enum.TryParse(typeof(T), text, ignoreCase: true, out var value))
            return (T)value;
        if (!text.IsEmpty)
            Faults.Report($"Enum [{typeof(T).Name}] Parse err value: {text}");
        return default;
    }

    public static Vector2 Vector2(ReadOnlySpan<char> cell)
    {
        var (x, y, _, _) = Four(cell, 2, "[x;y]");
        return new Vector2(x, y);
    }

    public static Vector3 Vector3(ReadOnlySpan<char> cell)
    {
        var (x, y, z, _) = Four(cell, 3, "[x;y:z]");
        return new Vector3(x, y, z);
    }

    public static RectangleF Rectangle(ReadOnlySpan<char> cell)
    {
        var (x, y, width, height) = Four(cell, 4, "[x;y;width;height]");
        return new RectangleF(x, y, width, height);
    }

    /// <summary>Reads "RRGGBBAA".</summary>
    public static Color Color(ReadOnlySpan<char> cell) =>
        cell.Length >= 8 && uint.TryParse(cell[..8], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value)
            ? System.Drawing.Color.FromArgb((int)(value << 24 | value >> 8))
            : throw new FormatException($"'{cell}' is no colour; write RRGGBBAA");

    public static T Value<T>(ReadOnlySpan<char> cell) where T : ICellValue, new()
    {
        var value = new T();
        value.ParseFromString(cell);
        return value;
    }

    /// <summary>One item between every ";" and ":".</summary>
    public static List<T> List<T>(ReadOnlySpan<char> cell, CellReader<T> read)
    {
        var list = new List<T>(cell.Count(';') + cell.Count(':') + 1);
        foreach (var part in cell.SplitAny(';', ':'))
            list.Add(read(cell[part]));
        return list;
    }

    /// <summary>One value between every "|" and ";"; empty ones are left out.</summary>
    public static List<T> Values<T>(ReadOnlySpan<char> cell) where T : ICellValue, new()
    {
        var list = new List<T>();
        foreach (var part in cell.SplitAny('|', ';'))
            if (!cell[part].IsEmpty)
                list.Add(Value<T>(cell[part]));
        return list;
    }

    static T Number<T>(ReadOnlySpan<char> cell, NumberStyles style) where T : INumber<T> =>
        T.TryParse(cell, style, CultureInfo.InvariantCulture, out var number) ? number : throw new FormatException($"'{cell}' is no {typeof(T).Name}");

    /// <summary>Up to four numbers; all are zero, with a report, where there are fewer than needed.</summary>
    internal static (float, float, float, float) Four(ReadOnlySpan<char> cell, int needed, string form)
    {
        Span<Range> parts = stackalloc Range[5];
        if (cell.SplitAny(parts, ";:") < needed)
        {
            Faults.Report($"数据填写错误，格式 {form} : {cell}");
            return default;
        }
        Span<float> numbers = stackalloc float[4];
        for (var i = 0; i < needed; i++)
            numbers[i] = Real<float>(cell[parts[i]]);
        return (numbers[0], numbers[1], numbers[2], numbers[3]);
    }
}
