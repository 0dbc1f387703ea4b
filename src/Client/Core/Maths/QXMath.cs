namespace Client.Core;

/// <summary>For counts that are too large for a float.</summary>
public static class QXMath
{
    public static long Lerp(long value, long targetValue, float t) => (long)((double)(targetValue - value) * Math.Clamp(t, 0, 1) + value);

    /// <summary>The roots of a x² + b x + c, the lower one first; false if there are none.</summary>
    public static bool QuadraticFunctionResult(float a, float b, float c, out float result1, out float result2)
    {
        var root = MathF.Sqrt(b * b - 4 * a * c);
        result1 = (-b - root) / (2 * a);
        result2 = (root - b) / (2 * a);
        if (result2 < result1)
            (result1, result2) = (result2, result1);
        return !float.IsNaN(root);
    }

    public static double SmoothDamp(
        double current, double target, ref double currentVelocity, float smoothTime, double maxSpeed, float deltaTime) =>
        Smooth.Damp(current, target, ref currentVelocity, smoothTime, deltaTime, maxSpeed);

    public static double Clamp(double value, double min, double max)
    {
        if (value < min)
            return min;
        return value > max ? max : value;
    }

    public static long Max(long a, long b) => Math.Max(a, b);
}
