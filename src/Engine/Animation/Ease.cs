namespace Engine;

/// <summary>How a value gets from one place to the next. The plain ones are quadratic.</summary>
public enum Ease
{
    Linear,
    /// <summary>Stays until the end, then jumps.</summary>
    Hold,
    In, Out, InOut,
    OutCubic,
    /// <summary>Draws back before it sets off.</summary>
    InBack,
    /// <summary>Goes a little too far and returns.</summary>
    OutBack,
    OutBounce,
    OutElastic,
    /// <summary>Between key frames: one smooth line through all of them. Alone it is <see cref="InOut"/>.</summary>
    Spline,
}

public static class Easing
{
    const float Back = 1.70158f;

    /// <summary>The part of the way covered after the part t of the time; t from 0 to 1.</summary>
    public static float Apply(this Ease ease, float t) => ease switch
    {
        Ease.Linear => t,
        Ease.Hold => t < 1 ? 0 : 1,
        Ease.In => t * t,
        Ease.Out => t * (2 - t),
        Ease.InOut or Ease.Spline => t < 0.5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t),
        Ease.OutCubic => 1 - (1 - t) * (1 - t) * (1 - t),
        Ease.InBack => t * t * ((Back + 1) * t - Back),
        Ease.OutBack => 1 + (t - 1) * (t - 1) * ((Back + 1) * (t - 1) + Back),
        Ease.OutBounce => Bounce(t),
        Ease.OutElastic => t is 0 or 1 ? t : MathF.Pow(2, -10 * t) * MathF.Sin((t - 0.075f) * MathF.Tau / 0.3f) + 1,
        _ => throw new ArgumentOutOfRangeException(nameof(ease), ease, null),
    };

    static float Bounce(float t)
    {
        const float strength = 7.5625f;
        return t switch
        {
            < 1 / 2.75f => strength * t * t,
            < 2 / 2.75f => strength * Square(t - 1.5f / 2.75f) + 0.75f,
            < 2.5f / 2.75f => strength * Square(t - 2.25f / 2.75f) + 0.9375f,
            _ => strength * Square(t - 2.625f / 2.75f) + 0.984375f,
        };

        static float Square(float x) => x * x;
    }
}
