using System.Collections.Concurrent;
using System.Drawing;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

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
    /// <summary>The members of enumerations.</summary>
    static readonly ConcurrentDictionary<Type, Dictionary<string, long>> s_members = [];

    static readonly CultureInfo s_culture = CultureInfo.InvariantCulture;

    [ThreadStatic]
    static string?[]? t_texts;

    /// <summary>Tables repeat themselves, and what was read shortly before is given again.</summary>
    public static string Text(ReadOnlySpan<char> cell)
    {
        if (cell.IsEmpty)
            return "";
        // Their ends tell most of them apart.
        ref var known = ref (t_texts ??= new string[256])[(byte)(cell[^1] * 31 + cell[cell.Length / 2] * 7 + cell.Length)];
        if (known == null || !cell.SequenceEqual(known))
            known = cell.ToString();
        return known;
    }

    // One for each type: what is generic over numbers or enumerations is compiled anew at every start.
    public static long Int64(ReadOnlySpan<char> cell) =>
        long.TryParse(cell, s_culture, out var number) ? number : throw NoNumber(cell, nameof(Int64));
    public static int Int32(ReadOnlySpan<char> cell) =>
        int.TryParse(cell, s_culture, out var number) ? number : throw NoNumber(cell, nameof(Int32));
    public static short Int16(ReadOnlySpan<char> cell) =>
        short.TryParse(cell, s_culture, out var number) ? number : throw NoNumber(cell, nameof(Int16));
    public static byte Byte(ReadOnlySpan<char> cell) =>
        byte.TryParse(cell, s_culture, out var number) ? number : throw NoNumber(cell, nameof(Byte));
    public static float Single(ReadOnlySpan<char> cell) =>
        float.TryParse(cell, NumberStyles.Float, s_culture, out var number) ? number : throw NoNumber(cell, nameof(Single));
    public static double Double(ReadOnlySpan<char> cell) =>
        double.TryParse(cell, NumberStyles.Float, s_culture, out var number) ? number : throw NoNumber(cell, nameof(Double));

    /// <summary>A member by its name in any letter case, or by its number.</summary>
    public static long Enum(Type type, ReadOnlySpan<char> cell) =>
        TryEnum(type, cell, out var member) ? member : throw new FormatException($"{type.Name} has no '{cell}'");

    public static T Enum<T>(ReadOnlySpan<char> cell) where T : struct, Enum => As<T>(Enum(typeof(T), cell));

    /// <summary>The same where texts may be wrong: the first member, with a report, for a name that none has.</summary>
    public static long Member(Type type, ReadOnlySpan<char> text)
    {
        if (!TryEnum(type, text, out var member) && !text.IsEmpty)
            Faults.Report($"Enum [{type.Name}] Parse err value: {text}");
        return member;
    }

    public static T Member<T>(ReadOnlySpan<char> text) where T : struct, Enum => As<T>(Member(typeof(T), text));

    internal static T As<T>(long member) => Unsafe.As<long, T>(ref member);

    internal static bool TryEnum(Type type, ReadOnlySpan<char> text, out long member)
    {
        if (s_members.GetOrAdd(type, Members).GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text, out member))
            return true;
        var isNumber = System.Enum.TryParse(type, text, ignoreCase: true, out var value);
        member = Convert.ToInt64(value, CultureInfo.InvariantCulture);
        return isNumber;
    }

    static Dictionary<string, long> Members(Type type)
    {
        var (names, values) = (System.Enum.GetNames(type), System.Enum.GetValuesAsUnderlyingType(type));
        var members = new Dictionary<string, long>(names.Length, StringComparer.OrdinalIgnoreCase);
        for (var i = 0; i < names.Length; i++)
            members.TryAdd(names[i], Convert.ToInt64(values.GetValue(i), CultureInfo.InvariantCulture));
        return members;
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

    public static T Value<T>(ReadOnlySpan<char> cell) where T : ICellValue, new() => Value(new T(), cell);

    /// <summary>For a type that the caller knows: "new T()" looks for the constructor each time.</summary>
    public static T Value<T>(T value, ReadOnlySpan<char> cell) where T : ICellValue
    {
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
    public static List<T> Values<T>(ReadOnlySpan<char> cell) where T : class, ICellValue, new() => List(cell, "|;", Value<T>);

    /// <summary>One value between any of the separators. What is empty, or null when read, is left out.</summary>
    public static List<T> List<T>(ReadOnlySpan<char> cell, string separators, CellReader<T?> read) where T : class
    {
        var list = new List<T>(cell.CountAny(separators) + 1);
        foreach (var part in cell.SplitAny(separators))
            if (!cell[part].IsEmpty && read(cell[part]) is { } value)
                list.Add(value);
        return list;
    }

    static FormatException NoNumber(ReadOnlySpan<char> cell, string type) => new($"'{cell}' is no {type}");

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
            numbers[i] = Single(cell[parts[i]]);
        return (numbers[0], numbers[1], numbers[2], numbers[3]);
    }
}
