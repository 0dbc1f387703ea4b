namespace Engine;

/// <summary>What follows the end of a clip or curve.</summary>
public enum WrapMode
{
    /// <summary>The last value stays.</summary>
    Once,
    Loop,
    /// <summary>There and back again.</summary>
    PingPong,
}

public static class Wrapping
{
    /// <summary>Brings a time before or after the length into it.</summary>
    public static float Wrap(this WrapMode mode, float time, float length)
    {
        if (length <= 0)
            return 0;
        if (mode == WrapMode.Once)
            return Math.Clamp(time, 0, length);
        var period = mode == WrapMode.PingPong ? 2 * length : length;
        var rest = time - MathF.Floor(time / period) * period;
        return rest > length ? period - rest : rest;
    }

    /// <summary>
    /// The same moment with fewer rounds behind it. A time that has run on for hours is too coarse for even movement.
    /// </summary>
    public static float Shorten(this WrapMode mode, float time, float length)
    {
        const float longest = 1024;
        if (mode == WrapMode.Once || length <= 0 || time < longest)
            return time;
        var period = mode == WrapMode.PingPong ? 2 * length : length;
        // One round stays, for those who ask whether the first is over.
        return time - MathF.Max(0, MathF.Floor(time / period) - 1) * period;
    }
}
