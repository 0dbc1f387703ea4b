/*
 * Builds the ordered comparisons on Equal, so 1.0005 is neither greater nor less than 1, yet
 * passes both OrEqual tests.
 */
namespace Client.Core;

/// <summary>Comparisons that take floats less than 0.001 apart for equal.</summary>
public static class FloatUtil
{
    public const float Precision = 0.001f;

    /// <summary>
    /// The exact test comes first for equal infinities, whose difference is NaN.
    /// </summary>
    public static bool Equal(float a, float b, float precision = Precision) => a == b || MathF.Abs(a - b) < precision;
    public static bool GreaterThan(float a, float b) => a > b && !Equal(a, b);
    public static bool GreaterThanOrEqual(float a, float b) => a > b || Equal(a, b);
    public static bool LessThan(float a, float b) => a < b && !Equal(a, b);
    public static bool LessThanOrEqual(float a, float b) => a < b || Equal(a, b);
    public static bool IsZero(float value) => MathF.Abs(value) < Precision;
}
