namespace Client.Core;

/// <summary>Lets a slider glide to another value.</summary>
public static class SliderFadeTask
{
    /// <param name="scope">Of the window; with it the slider stops, and nothing is told.</param>
    /// <param name="onComplete">Also if the slider is gone before.</param>
    public static void Start(
        Scope scope, Slider slider, float from, float to, float duration, Action? onComplete = null, bool useUnscaledTime = false) =>
        scope.Run(async () =>
        {
            for (var time = 0f; time < duration && slider.Exists(); time += (float)(useUnscaledTime ? Time.UnscaledDelta : Time.Delta))
            {
                slider.Value = from + (to - from) * time / duration;
                await scope.NextFrame();
            }
            if (slider.Exists())
                slider.Value = to;
            onComplete?.Invoke();
        });
}
