namespace Client.Net;

/// <summary>The server's answer to a request that it refuses.</summary>
public static class ServerError
{
    public const string TextKey = "#0_S2C_Error_{0}";

    static readonly Static<Display> s_display = new(static () => new(static code => Log.Warning(Text(code))));

    sealed record Display(Action<int> Show);

    public static string Text(int code) => TextTranslate.instance.getLanguage(string.Format(TextKey, code));

    /// <summary>Decides how the player is told.</summary>
    public static void Use(Action<int> show) => s_display.Use(new Display(show));

    /// <summary>Tells the player, unless the code is 0, which means success.</summary>
    /// <returns>Whether there was an error.</returns>
    public static bool Show(int code)
    {
        if (code != 0)
            s_display.Value.Show(code);
        return code != 0;
    }
}
