namespace Client.Core;

/// <summary>The short way to tell the player something that must be confirmed.</summary>
public static partial class Alert
{
    public static void Show(string key, string buttonKey = "#1_ok", Action? then = null) =>
        Draw(Text(key), Text(buttonKey), then);

    /// <summary>Beside it stands a button that cancels.</summary>
    /// <param name="question">A key, or a finished text.</param>
    public static void Ask(string question, Action agreed, string buttonKey = "#1_confirm")
    {
        Draw(Text(question), Text("#1_cancel"), Text(buttonKey), agreed);
    }

    static partial void Draw(string text, string button, Action? then);
    static partial void Draw(string text, string no, string yes, Action agreed);
}
