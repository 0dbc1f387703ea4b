using System.Numerics;

namespace Pack.Figurines;

/// <summary>A smooth line through values, given in rising order of their places.</summary>
sealed class Profile(params (float At, float Value)[] keys)
{
    public float this[float at]
    {
        get
        {
            at = Math.Clamp(at, keys[0].At, keys[^1].At);
            var i = 0;
            while (i < keys.Length - 2 && at > keys[i + 1].At)
                i++;
            var span = keys[i + 1].At - keys[i].At;
            var t = (at - keys[i].At) / span;
            return float.Lerp(keys[i].Value, keys[i + 1].Value, t * t * (3 - 2 * t))
                + span * t * (1 - t) * (Slope(i) * (1 - t) - Slope(i + 1) * t);
        }
    }

    /// <summary>Through values at even steps from 0 to 1.</summary>
    public static Profile Even(params float[] values) =>
        values.Length == 1 ? new((0, values[0]), (1, values[0])) : new([.. values.Select((value, i) => (i / (values.Length - 1f), value))]);

    /// <summary>The same through points.</summary>
    public static Func<float, Vector3> Through(params Vector3[] points)
    {
        var (x, y, z) = (Axis(0), Axis(1), Axis(2));
        return t => new Vector3(x[t], y[t], z[t]);

        Profile Axis(int axis) => Even([.. points.Select(point => point[axis])]);
    }

    /// <summary>From 0 at the one place softly to 1 at the other.</summary>
    public static float Step(float from, float to, float at)
    {
        var t = Math.Clamp((at - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <summary>The same from the start of a way to its end.</summary>
    public static float Soft(float way, float length) => Step(0, length, way);

    /// <summary>A place on a ball with the radius 1: once around it by u, and from its top to its bottom by v.</summary>
    public static Vector3 Round(float u, float v) => new(Sin(u * 360) * Sin(v * 180), Cos(v * 180), Cos(u * 360) * Sin(v * 180));

    public static float Sin(float degrees) => float.SinPi(degrees / 180);
    public static float Cos(float degrees) => float.CosPi(degrees / 180);

    float Slope(int i)
    {
        var (before, after) = (keys[Math.Max(i - 1, 0)], keys[Math.Min(i + 1, keys.Length - 1)]);
        return (after.Value - before.Value) / (after.At - before.At);
    }
}
