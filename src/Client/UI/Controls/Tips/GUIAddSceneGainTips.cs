namespace Client.UI;

/// <summary>Tells the player what has come in or risen, at any time. Texts come in the player's language.</summary>
public sealed class GUIAddSceneGainTips : _A_AdditionUIScene
{
    public static GUIAddSceneGainTips instance => PTBSingleton<GUIAddSceneGainTips>.instance;

    protected override IReadOnlyList<ILoadWindow> Shows => [GGUIWndGainTips.instance];

    /// <summary>Until the window is there, it keeps what it is to show.</summary>
    GGUIWndGainTips Tips
    {
        get
        {
            if (!IsShow)
                _ = showScene();
            return GGUIWndGainTips.instance;
        }
    }

    public void showTip(string? str) => Tips.showTip(str);
    public void showFitTip(string? str) => Tips.showFitTip(str);
    public void showTipLeft(string? str) => Tips.showTipLeft(str);
    public void showTip(string? str, long value) => Tips.showTip(str, value);
    public void showTip(GSpriteIndex? icon, long value) => Tips.showTip(icon, value);
    public void showTip(GSpriteIndex? icon, string? value) => Tips.showTip(icon, value);

    /// <param name="leftStr">The key of a text.</param>
    public void showTip(GSpriteIndex? icon, string leftStr, long value) => Tips.showTip(icon, leftStr, value);

    public void clear() => GGUIWndGainTips.instance.clear();
}
