/*
 * Stops an invitation for a question when childLimitCheck reports the limit. AskFirst either runs
 * the caller's action at once or opens a queue node that carries it; setInfo then keeps the action
 * until btnConfirm invokes it. btnChild closes the window and leads to the child list, leaving the
 * action unrun. The toggle writes to the same account setting that AskFirst reads at the next
 * invitation.
 */
using Client.Features.Children;

namespace Client.Features.Consorts;

[Binding("gui/game_gui.qpk", "win_consort_invitation_tip")]
public sealed class GGUIMonoConsortInvitationTip : _A_GGUI_BasicUIWndMono
{
    public Label txtTip;
    public SceneObject btnConfirm, btnChild, btnClose;
    public GGUIMonoCommonTab ignoreTodayToggle;
}

/// <summary>Warns that no child can come of an evening while every seat is taken.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndConsortInvitationTip : _A_GGUI_Wnd<GGUIMonoConsortInvitationTip>
{
    [Part] GGUIWndCommonToggle ignoreTodayToggle;

    Action? _goOn;

    static AccountSetting Setting => AccountSettingMgr.instance.accountSetting;

    /// <summary>Goes on at once where there is nothing to warn of, or the player won't hear it today.</summary>
    public static void AskFirst(Action goOn)
    {
        // With the limit reached but the setting on, goOn runs inside this call, just as when the
        // limit isn't reached.
        if (PlayerChildComponent.instance.childLimitCheck() && !Setting.IgnoreChildLimitInvitation)
            new GQueueAddNodeConsortInvitationTip(goOn).Open();
        else
            goOn();
    }

    [Node("GQueueAddNodeConsortInvitationTip")]
    public void setInfo(Action? onClickConfirmButton)
    {
        _goOn = onClickConfirmButton;
        wnd.txtTip.Say("#1_consort_child_limit_tips");
        ignoreTodayToggle.setSelected(Setting.IgnoreChildLimitInvitation);
    }

    protected override void _onWndInitDoneQX() => ignoreTodayToggle.onClickButton = toggle =>
    {
        toggle.setSelected(!toggle.isOn);
        // Read after the flip above, so the setting stores the new state and not the one before
        // the click.
        Setting.setIgnoreChildLimitInvitation(toggle.isOn);
    };

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueAddNodeConsortInvitationTip));

    [Click]
    void btnConfirm()
    {
        _goOn?.Invoke();
        _doQuitNode();
    }

    [Click]
    void btnChild()
    {
        _doQuitNode();
        QXGame.instance.enterUIMainNodeShow(EMainNodeEffectOp.CHILD_LIST);
    }
}
