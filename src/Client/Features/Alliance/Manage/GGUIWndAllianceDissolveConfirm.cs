/*
 * Puts two steps before the dissolving of an alliance: the box must be ticked, and then the
 * password is asked for. SetRead keeps the box and the select button in step, and each opening
 * starts unticked.
 */
namespace Client.Features.Alliance;

[Binding("gui/game_gui.qpk", "win_alliance_manage_dissolve_confirm")]
public sealed class GGUIMonoAllianceDissolveConfirm : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnSelect;
    public GGUIMonoCommonTab monoTip;
    public Label txtTip;
}

/// <summary>The leader must say that they have read what it costs.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAllianceDissolveConfirm", View = EZRUIQueueUIViewType.ALLIANCE)]
public sealed partial class GGUIWndAllianceDissolveConfirm : _A_GGUI_Wnd<GGUIMonoAllianceDissolveConfirm>
{
    [Part] GGUIWndCommonToggle monoTip;

    protected override void _onWndInitDoneQX() => monoTip.onClickButton = box => SetRead(!box.isOn);

    protected override void _onShowWndQX()
    {
        wnd.txtTip.Text = AllianceViews.WithPenalty("#1_alliance_dissolve_tip");
        SetRead(false);
    }

    [Click]
    void btnSelect()
    {
        // The tick is checked here as well, so the step does not rest on the button's state alone.
        if (monoTip.isOn)
            new GQueueAllianceInputPassword(password =>
            {
                // Sent once, and the one task is shared: this window waits on it to close, and the
                // password dialog gets the same answer. A request in each place would go out
                // twice.
                var answer = AllianceComponent.instance.ReqDissolveAlliance(ZRPlayer.instance.allianceId, password);
                CloseWhenGood(() => answer);
                return answer;
            }).Open();
    }

    void SetRead(bool isRead)
    {
        monoTip.setSelected(isRead);
        wnd.btnSelect.Allow(isRead);
    }
}
