using System.Globalization;
using System.Numerics;

namespace Tables;

/// <summary>From one number to another, both included, written as in "5:10". -1 leaves a side open.</summary>
public abstract class NumberRange<T>(T min, T max) : ICellValue where T : struct, INumber<T>
{
    public T min { get; private set; } = min;
    public T max { get; private set; } = max;

    /// <summary>A missing second number is 0.</summary>
    public virtual void ParseFromString(ReadOnlySpan<char> text)
    {
        var parts = new Parts(text);
        (min, max) = (Number(parts.Text()), parts.Count > 1 ? Number(parts.Text()) : T.Zero);
    }

    public bool inRange(T value) => (IsOpen(min) || value >= min) && (IsOpen(max) || value <= max);

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"[{min}, {max}]");

    protected virtual bool IsOpen(T bound) => bound == -T.One;

    static T Number(ReadOnlySpan<char> part) =>
        T.TryParse(part, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"'{part}' is no {typeof(T).Name}");
}

public sealed class PTBIntRange(int min, int max) : NumberRange<int>(min, max)
{
    public PTBIntRange() : this(0, 0) { }
    public PTBIntRange(string min, string max) : this(Cell.Int32(min), Cell.Int32(max)) { }
    public PTBIntRange(string text) : this() => ParseFromString(text);

    public static List<PTBIntRange> MakeListFromString(ReadOnlySpan<char> text) => Cell.Values<PTBIntRange>(text);

    public bool inRange(long value) => inRange(value, min, max);
    public static bool inRange(long value, long min, long max) => PTBLongRange.inRange(value, min, max);

    /// <summary>Whether a number that has grown to this stays inside however far it grows on.</summary>
    public bool preJudgeAddRes(int number) => (IsOpen(min) || number >= min) && IsOpen(max);

    /// <summary>Whether a number that has fallen to this stays inside however far it falls on.</summary>
    public bool preJudgeRedRes(int number) => IsOpen(min) && (IsOpen(max) || number <= max);
}

/// <summary>Anything from -1 down leaves a side open.</summary>
public sealed class PTBFloatRange(float min, float max) : NumberRange<float>(min, max)
{
    public PTBFloatRange() : this(0, 0) { }
    public PTBFloatRange(string min, string max) : this(Cell.Single(min), Cell.Single(max)) { }
    public PTBFloatRange(string text) : this() => ParseFromString(text);

    public static bool inRange(float value, float min, float max) => new PTBFloatRange(min, max).inRange(value);

    protected override bool IsOpen(float bound) => bound <= -1;
}

/// <summary>The counts of an item, and other large numbers. Equal by its ends.</summary>
public sealed class PTBLongRange(long min, long max) : NumberRange<long>(min, max), IEquatable<PTBLongRange>
{
    public PTBLongRange() : this(0, 0) { }
    public PTBLongRange(string min, string max) : this(Cell.Int64(min), Cell.Int64(max)) { }

    /// <summary>Null, with a report, without two numbers.</summary>
    public static PTBLongRange? readFromStr(ReadOnlySpan<char> text)
    {
        var parts = new Parts(text);
        if (parts.Count >= 2)
            return new PTBLongRange(parts.Int64(), parts.Int64());
        Faults.Report($"PTBLongRange读取字符串错误!  str:  {text}");
        return null;
    }

    /// <summary>Reads "1:2;3:4".</summary>
    public static List<PTBLongRange> readList(ReadOnlySpan<char> text) => Cell.List(text, ";", readFromStr);

    public static List<PTBLongRange> MakeListFromString(ReadOnlySpan<char> text) => readList(text);

    public static bool inRange(long value, long min, long max) => (min == -1 || value >= min) && (max == -1 || value <= max);

    public bool Equals(PTBLongRange? other) => other is not null && (min, max) == (other.min, other.max);
    public override bool Equals(object? other) => Equals(other as PTBLongRange);
    public override int GetHashCode() => HashCode.Combine(min, max);
    public override string ToString() => $"数量范围:  min: {min} ~ max: {max}";

    public static bool operator ==(PTBLongRange? a, PTBLongRange? b) => Equals(a, b);
    public static bool operator !=(PTBLongRange? a, PTBLongRange? b) => !Equals(a, b);
}
