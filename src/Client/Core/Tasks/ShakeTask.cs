using System.Numerics;

namespace Client.Core;

/// <summary>Shakes a part of a window, less and less, and leaves it where it was.</summary>
public static class ShakeTask
{
    /// <param name="scope">Of the window; with it the shaking ends.</param>
    /// <param name="shakeOriginPos">Where it rests; a second shaking may begin before the first has ended.</param>
    /// <param name="shakeIntensity">In units of the canvas.</param>
    public static void Start(
        Scope scope, UIRect shakeRoot, Vector2 shakeOriginPos, float shakeIntensity, float shakeDuration, bool useUnscaledTime = false) =>
        scope.Run(async () =>
        {
            try
            {
                for (var left = shakeDuration; left > 0; left -= (float)(useUnscaledTime ? Time.UnscaledDelta : Time.Delta))
                {
                    shakeRoot.AnchoredPosition = shakeOriginPos + Jolt() * shakeIntensity * left / shakeDuration;
                    await scope.NextFrame();
                }
            }
            finally
            {
                if (shakeRoot.Exists())
                    shakeRoot.AnchoredPosition = shakeOriginPos;
            }
        });

    /// <summary>A place within a circle, seldom near its edge.</summary>
    static Vector2 Jolt()
    {
        var (sin, cos) = MathF.SinCos(Random.Shared.NextSingle() * MathF.Tau);
        return new Vector2(cos, sin) * Random.Shared.NextSingle();
    }
}
