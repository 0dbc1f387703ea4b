namespace Client.Core;

/// <summary>Known in every file.</summary>
public static class Translation
{
    /// <summary>The text of the key in the player's language; nothing for no key.</summary>
    public static string Text(string? key, params object?[] arguments) => string.IsNullOrEmpty(key) ? "" : TextTranslate.instance.getLanguage(key, arguments);
}
