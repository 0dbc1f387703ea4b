namespace Client.Features.Dialogues;

[Binding("gui/game_gui.qpk", "win_mes_one_btn")]
public sealed class GGUIMonoMesItemOneButton : _A_GGUI_BasicUIWndMono
{
    public Label txtTip;
    public SceneObject btnConfirm, btnClose;
    public GGUIMonoCommonTab ignoreTodayToggle;
}

/// <summary>Asks whether a dialogue is worth its price, unless the player has had enough of the question for today.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndMesItemOneButton : ToggleDialog<GGUIMonoMesItemOneButton>
{
    protected override (Label Text, SceneObject Confirm, GGUIMonoCommonTab Toggle) Parts =>
        (wnd.txtTip, wnd.btnConfirm, wnd.ignoreTodayToggle);

    /// <param name="onClickCloseButton">Never runs: who declines stays in the window that has asked.</param>
    [Node("GQueueAddNodeMesItemOneButton")]
    public void setInfo(string checkTip, bool ignoreNextTimes, Action? onClickConfirmButton, Action? onClickCloseButton) =>
        Ask(checkTip, ignoreNextTimes, _ => onClickConfirmButton?.Invoke());

    protected override void OnTicked(bool isTicked) => AccountSettingMgr.instance.accountSetting.setIgnoreCostFameOpenDialogueTip(isTicked);
}
