using System.Globalization;

namespace Client.Core;

/// <summary>
/// A number of exactly two decimals, kept as hundredths, so that every machine computes the same grid. Whole numbers
/// convert by themselves; a division by zero divides by the smallest step, 0.01.
/// </summary>
public readonly record struct PTBFloatValue
{
    /// <param name="value">Rounded up to hundredths.</param>
    public PTBFloatValue(float value) => v = (int)MathF.Ceiling(value * 100);

    public PTBFloatValue(int whole) => v = whole * 100;

    /// <summary>The number in hundredths.</summary>
    public int v { get; private init; }

    public static PTBFloatValue zero => default;

    public float fV => v / 100f;
    public int iV => v / 100;
    public int roundIV => (v + 50) / 100;

    public static PTBFloatValue makeFromValue(long hundredths) => new() { v = (int)hundredths };

    public static implicit operator PTBFloatValue(int whole) => new(whole);

    public bool equal(PTBFloatValue other) => v == other.v;

    public PTBFloatValue add(PTBFloatValue other) => makeFromValue(v + other.v);
    public PTBFloatValue sub(PTBFloatValue other) => makeFromValue(v - other.v);

    /// <summary>The argument minus this.</summary>
    public PTBFloatValue subed(PTBFloatValue other) => other.sub(this);

    public PTBFloatValue mul(PTBFloatValue other) => makeFromValue((long)v * other.v / 100);
    public PTBFloatValue div(PTBFloatValue other) => makeFromValue(100L * v / (other.v == 0 ? 1 : other.v));

    /// <summary>The argument divided by this.</summary>
    public PTBFloatValue dived(PTBFloatValue other) => other.div(this);

    public PTBFloatValue pow2() => mul(this);
    public PTBFloatValue Clamp01() => makeFromValue(Math.Clamp(v, 0, 100));
    public PTBFloatValue abs() => makeFromValue(Math.Abs((long)v));
    public PTBFloatValue sqrt() => makeFromValue(v <= 0 ? 0 : KXCommon.toInt(MathF.Sqrt(fV) * 100));

    public override string ToString() => fV.ToString(CultureInfo.InvariantCulture);
}
