namespace Client.Core;

/// <summary>The short way to tell the player something in the middle of the screen.</summary>
public static partial class CenterTip
{
    /// <param name="key">Of the language database; the arguments take the places of {0}, {1} and so on.</param>
    public static void Show(string key, params object?[] arguments) => Draw(Text(key, arguments));

    /// <summary>The code with which a server refused a request.</summary>
    public static void ShowError(int code) => Show($"#0_S2C_Error_{code}");

    static partial void Draw(string text);
}
