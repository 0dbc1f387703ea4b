namespace Client.UI;

/// <summary>The short way to tell the player something in the middle of the screen.</summary>
public static class CenterTip
{
    /// <param name="key">Of the language database; the arguments take the places of {0}, {1} and so on.</param>
    public static void Show(string key, params object?[] arguments) =>
        GUIAddSceneCenterTip.instance.showTextInfo(TextTranslate.instance.getLanguage(key, arguments));
}
