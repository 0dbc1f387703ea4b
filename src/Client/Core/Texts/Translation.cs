namespace Client.Core;

/// <summary>Texts in the player's language. Every file can call these methods without the name of the class.</summary>
public static class Translation
{
    /// <summary>The text of the key in the player's language; nothing for no key.</summary>
    public static string Text(string? key, params object?[] arguments) =>
        string.IsNullOrEmpty(key) ? "" : TextTranslate.instance.getLanguage(key, arguments);

    /// <summary>The same with the arguments that a row has for it.</summary>
    public static string Text(string? key, IEnumerable<string> arguments) => Text(key, arguments.ToArray<object?>());

    /// <summary>The words one after the other, as the player's language separates them.</summary>
    public static string Listed(IEnumerable<string> words) => string.Join(Text("#1_punctuation_caesura_sign"), words);

    /// <summary>Hundredths of a percent as players write them: "12.5%" for 1250.</summary>
    public static string Percent(double hundredths) => Text("#1_percent_num", Hundredths(hundredths));

    /// <summary>The same for texts that have the sign.</summary>
    public static string Hundredths(double count) => $"{count / 100:0.##}";
}
