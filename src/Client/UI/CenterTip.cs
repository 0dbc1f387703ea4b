namespace Client.UI;

/// <summary>Short words to the player in the middle of the screen.</summary>
public static class CenterTip
{
    static readonly Static<Display> s_display = new(static () => new(static text => Log.Info(text)));

    sealed record Display(Action<string> Show);

    /// <summary>Decides how the words appear.</summary>
    public static void Use(Action<string> show) => s_display.Use(new Display(show));

    /// <param name="key">Of the language database; the arguments take the places of {0}, {1} and so on.</param>
    public static void Show(string key, params object?[] arguments) => s_display.Value.Show(TextTranslate.instance.getLanguage(key, arguments));
}
