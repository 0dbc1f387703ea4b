namespace Client.UI;

[Binding("gui/plat_gui.qpk", "win_transparent_bk")]
public sealed class PGUIMonoTransparentBk : _A_GGUI_BasicUIWndMono
{
    public SceneObject bkClickGo;
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class PGUIWndTransparentBk : _A_GGUI_Wnd<PGUIMonoTransparentBk>
{
    Action? _clicked;

    public void setClickOp(Action? clickOp) => _clicked = clickOp;

    protected override void _onShowWndQX() => scope.TakeBackKey(bkClickGo);

    [Click] void bkClickGo() => _clicked?.Invoke();

    protected override void _onReset() => _clicked = null;
    protected override void _onDiscard() => _clicked = null;
}

/// <summary>Catches the touch beside something that it then closes, and the back key, such as a list that has dropped down.</summary>
public sealed class PUIAddSceneTransparentBk : CoverScene
{
    public static PUIAddSceneTransparentBk instance => PTBSingleton<PUIAddSceneTransparentBk>.instance;

    protected override IReadOnlyList<ILoadWindow> Shows => [PGUIWndTransparentBk.instance];

    public void setClickOp(Action? clickOp) => PGUIWndTransparentBk.instance.setClickOp(clickOp);
}
