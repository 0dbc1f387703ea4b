namespace Client.UI;

[Binding("gui/game_gui.qpk", "win_toggle_confirm")]
public sealed class GGUIMonoToggleNotTipDialog : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnUse;
    public Label textContent;
    public GGUIMonoCommonTab monoNotTip;
}

/// <summary>A question that the player may ask to be spared. Who asks it remembers that.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndToggleNotTipDialog : ToggleDialog<GGUIMonoToggleNotTipDialog>
{
    protected override (Label Text, SceneObject Confirm, GGUIMonoCommonTab Toggle) Parts => (wnd.textContent, wnd.btnUse, wnd.monoNotTip);

    /// <param name="onClickUse">Told whether the box was ticked.</param>
    [Node("GQueueToggleNotTipDialog")]
    public void setShowParam(string tipMessage, Action<bool>? onClickUse) => Ask(tipMessage, isTicked: false, onClickUse);
}
