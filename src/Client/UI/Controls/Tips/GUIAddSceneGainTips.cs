namespace Client.UI;

/// <summary>Tells the player what has come in or risen, at any time. Texts come in the player's language.</summary>
public sealed class GUIAddSceneGainTips : _A_AdditionUIScene
{
    public static GUIAddSceneGainTips instance => PTBSingleton<GUIAddSceneGainTips>.instance;

    protected override IReadOnlyList<ILoadWindow> Shows => [GGUIWndGainTips.instance];

    public void showTip(string? str) => Show(window => window.showTip(str));
    public void showFitTip(string? str) => Show(window => window.showFitTip(str));
    public void showTipLeft(string? str) => Show(window => window.showTipLeft(str));
    public void showTip(string? str, long value) => Show(window => window.showTip(str, value));
    public void showTip(GSpriteIndex? icon, long value) => Show(window => window.showTip(icon, value));
    public void showTip(GSpriteIndex? icon, string? value) => Show(window => window.showTip(icon, value));

    /// <param name="leftStr">The key of a text.</param>
    public void showTip(GSpriteIndex? icon, string leftStr, long value) => Show(window => window.showTip(icon, leftStr, value));

    public void clear() => GGUIWndGainTips.instance.clear();

    /// <summary>Until the window is there, it keeps what it is to show.</summary>
    void Show(Action<GGUIWndGainTips> show)
    {
        show(GGUIWndGainTips.instance);
        if (!IsShow)
            _ = showScene();
    }
}
