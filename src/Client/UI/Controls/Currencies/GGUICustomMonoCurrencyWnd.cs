namespace Client.UI;

/// <summary>Shows how much the player has of a currency, wherever a template puts it: <c>&lt;currency type="GOLD"/&gt;</c>.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoCurrencyWnd : _A_GGUI_BasicUIWndMono
{
    public ECurrency currencyType;
    public Image? currencyIcon;
    public Label? currencyCount;

    /// <summary>How long the number takes to reach a new amount, in seconds.</summary>
    public float value_lerp_time = 1;

    /// <summary>The icon's, when something flies to it.</summary>
    public ClipPlayer? animation;
    public string aniName = "";

    ZRGGUIWndCustomCurrencyWnd? _window;

    protected override void OnEnable()
    {
        _window ??= new ZRGGUIWndCustomCurrencyWnd(this);
        _window.refresh();
    }

    protected override void OnDestroy() => _window?.discard();
}
