namespace Client.Scenes;

/// <summary>
/// What moves a camera once a finger has left it: from rest to rest by real time, the same in steps of any length. The
/// tween is the token that ends it.
/// </summary>
static class CameraMotion
{
    /// <param name="accTime">How long it gets faster, in seconds.</param>
    /// <param name="apply">Gets the part of the way that is done.</param>
    /// <param name="ended">Called once in any case, also when something else took over.</param>
    public static Tween Run(float duration, float accTime, Action<float> apply, Action? ended = null)
    {
        var tween = Tween.Value(0, 1, duration, apply).On(Clock.Real);
        if (accTime <= 0)
            tween.With(Ease.Out);
        else if (accTime >= duration)
            tween.With(Ease.In);
        else
        {
            var turn = accTime / duration;
            tween.With(new Curve(WrapMode.Once, (0, 0, Ease.Linear), (turn, turn, Ease.In), (1, 1, Ease.Out)));
        }
        return ended == null ? tween : tween.OnKill(ended);
    }
}
