namespace Client.Core;

/// <summary>Moves a slider to a value.</summary>
public static class SliderFadeTask
{
    /// <param name="scope">Of the window; where it ends first, <paramref name="onComplete"/> isn't called.</param>
    public static void Start(Scope scope, Slider slider, float from, float to, float duration, bool useUnscaledTime = false, Action? onComplete = null) =>
        scope.Run(async () =>
        {
            for (var time = 0f; time < duration && slider.Exists(); time += (float)(useUnscaledTime ? Time.UnscaledDelta : Time.Delta))
            {
                slider.Value = float.Lerp(from, to, time / duration);
                await scope.NextFrame();
            }
            if (slider.Exists())
                slider.Value = to;
            onComplete?.Invoke();
        });
}
