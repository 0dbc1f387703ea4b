namespace Client.UI;

/// <summary>The short way to fill a window.</summary>
public static class Captions
{
    /// <summary>Shows the text of the key in the player's language.</summary>
    public static void Say(this Label? label, string key, params object?[] arguments) => label?.Text = TextTranslate.instance.getLanguage(key, arguments);

    public static void ShowIf(this List<SceneObject> objects, bool isShown) => KVCNVCommon.setGameObjEnable(objects, isShown);
    public static void ShowIf(this Window part, bool isShown) => _ = isShown ? part.showWnd() : part.hideWnd();
}
