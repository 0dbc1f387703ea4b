namespace Client.Core;

/// <summary>The short way to tell the player something that must be confirmed.</summary>
public static partial class Alert
{
    public static void Show(string key, string buttonKey = "#1_ok", Action? then = null) =>
        Draw(TextTranslate.instance.getLanguage(key), TextTranslate.instance.getLanguage(buttonKey), then);

    static partial void Draw(string text, string button, Action? then);
}
