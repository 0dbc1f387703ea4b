namespace Client.UI;

/// <summary>The short way to fill a window.</summary>
public static class Captions
{
    /// <summary>Shows the text of the key in the player's language.</summary>
    public static void Say(this Label? label, string key, params object?[] arguments) => label?.Text = Text(key, arguments);

    /// <summary>Shows what a player wrote, in which no mark counts.</summary>
    public static void ShowName(this Label? label, string? name) => label?.Text = TextMarks.Escape(name ?? "");

    /// <summary>The colour in a table's cell.</summary>
    public static Color ToColor(this System.Drawing.Color color) => new(color.R / 255f, color.G / 255f, color.B / 255f, color.A / 255f);

    public static void ShowIf(this List<SceneObject> objects, bool isShown) => KVCNVCommon.setGameObjEnable(objects, isShown);
    public static void ShowIf(this Window part, bool isShown) => _ = isShown ? part.showWnd() : part.hideWnd();
}
