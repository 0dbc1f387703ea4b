/*
 * Holds the password dialogs: one that asks for the present password and passes it to an action,
 * and two that set a new one. The latter share NewPasswordWnd, which refreshes the hint as the
 * player types, checks both entries on the click and leaves the request to Send. Changing a
 * password closes the dialog when the request succeeds, while setting a leader's first one closes
 * it when a success message arrives.
 */
namespace Client.Features.Alliance;

[Binding("gui/game_gui.qpk", "win_alliance_manage_input_password_confirm")]
public sealed class GGUIMonoAllianceInputPassword : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnSelect;
    public InputField inputAlliancePassword;
}

/// <summary>Asks for the password before what can't be undone. Only the server knows the right one; a wrong one can be mended.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAllianceInputPassword : _A_GGUI_Wnd<GGUIMonoAllianceInputPassword>
{
    /// <summary>
    /// Given by setInfo; while it is null, the button does nothing with a well-formed password.
    /// </summary>
    Func<string, Task<bool>>? _action;

    /// <param name="action">Tells whether the server has done it.</param>
    [Node("GQueueAllianceInputPassword", View = EZRUIQueueUIViewType.ALLIANCE)]
    public void setInfo(Func<string, Task<bool>>? action) => _action = action;

    /// <summary>
    /// Emptied on hiding, so the password isn't there at the next showing.
    /// </summary>
    protected override void _onHideWndQX() => wnd.inputAlliancePassword.Text = "";

    [Click]
    void btnSelect()
    {
        // A password that breaks the rules of form can't be the right one, so it is refused
        // without asking the server.
        if (AllianceTexts.PasswordFault(wnd.inputAlliancePassword.Text) != "")
            CenterTip.Show("#1_password_is_wrong");
        else if (_action != null)
            CloseWhenGood(() => _action(wnd.inputAlliancePassword.Text));
    }
}

public abstract class GGUIMonoNewPassword : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnSelect;
    public InputField inputFirst, inputSecond;
    public Label txtTip;

    /// <summary>The colours of the hint below a field, which is advice while that is empty and then says what is wrong.</summary>
    public Color adviceColor, faultColor;
}

/// <summary>Base of the dialogs in which a new password is typed twice.</summary>
public abstract class NewPasswordWnd<T>(EKVUIWndLayer layer) : _A_GGUI_Wnd<T>(layer) where T : GGUIMonoNewPassword
{
    /// <summary>
    /// Called with a password that has passed CheckPasswords; the subclass also decides how the
    /// dialog closes.
    /// </summary>
    protected abstract void Send(string password);

    protected override void _onWndInitDoneQX()
    {
        wnd.inputFirst.Changed += _ => _refreshWnd();
        wnd.inputSecond.Changed += _ => _refreshWnd();
        OnClick(wnd.btnSelect, () =>
        {
            if (AllianceTexts.CheckPasswords(wnd.inputFirst.Text, wnd.inputSecond.Text))
                Send(wnd.inputFirst.Text);
        });
    }

    protected override void _onShowWndQX() => _refreshWnd();

    protected override void _onHideWndQX()
    {
        // Goes through the fields found in the window rather than the two known here, so one added
        // by a subclass, such as inputOld, is emptied too.
        foreach (var input in wnd.Object.GetInChildren<InputField>())
            input.Text = "";
    }

    void _refreshWnd()
    {
        // The first field's fault takes precedence, and the second's appears once the first is in
        // order. Whether the two are the same isn't looked at here; the click passes both to
        // CheckPasswords.
        wnd.txtTip.Text = AllianceTexts.PasswordFault(wnd.inputFirst.Text) is not "" and var fault
            ? fault
            : AllianceTexts.PasswordFault(wnd.inputSecond.Text);
        // While both fields are empty the hint is advice. A single character in either turns it
        // into a fault.
        var isWritten = wnd.inputFirst.Text != "" || wnd.inputSecond.Text != "";
        KVCNVCommon.setUIObjColor(wnd.txtTip, isWritten ? wnd.faultColor : wnd.adviceColor);
        wnd.btnSelect.Grey(wnd.txtTip.Text != "");
    }
}

[Binding("gui/game_gui.qpk", "win_alliance_manage_edit_change_password")]
public sealed class GGUIMonoAllianceEditPassword : GGUIMonoNewPassword
{
    public InputField inputOld;
}

[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAllianceEditPassword", View = EZRUIQueueUIViewType.ALLIANCE)]
public sealed partial class GGUIWndAllianceEditPassword : NewPasswordWnd<GGUIMonoAllianceEditPassword>
{
    /// <summary>
    /// The old password is sent as typed, with no check here, and a refusal leaves the dialog open.
    /// </summary>
    protected override void Send(string password) =>
        CloseWhenGood(() => AllianceComponent.instance.ReqSetAlliancePassword(ZRPlayer.instance.allianceId, wnd.inputOld.Text, password));
}

[Binding("gui/game_gui.qpk", "win_alliance_manage_set_password")]
public sealed class GGUIMonoAllianceSetPassword : GGUIMonoNewPassword;

/// <summary>The first duty of a new leader. One who is reminded of it and closes it leaves the hall.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAllianceSetPassword : NewPasswordWnd<GGUIMonoAllianceSetPassword>
{
    long _msgId;
    /// <summary>
    /// What follows on success. It also decides where closing leads: with an action, closing early
    /// goes to the main view, and without one it just closes the dialog.
    /// </summary>
    Action? _action;

    [Node("GQueueAllianceSetPassword", View = EZRUIQueueUIViewType.ALLIANCE)]
    public void setInfo(long msgId, Action? action)
    {
        _msgId = msgId;
        _action = action;
    }

    /// <summary>
    /// Doesn't close the dialog; that waits for ON_SET_PASSWORD_SUC.
    /// </summary>
    protected override void Send(string password) =>
        AllianceComponent.instance.ReqSetNewAlliancePassword(ZRPlayer.instance.allianceId, password, _msgId);

    protected override void _doQuitNode()
    {
        if (_action == null)
            base._doQuitNode();
        else
            ZRGUIQueueMgr.instance.quitToUIView(EZRUIQueueStageType.MAIN, EZRUIQueueUIViewType.MAIN);
    }

    [Listen(WinMsgType.ON_SET_PASSWORD_SUC)]
    void _onSetPasswordSuc()
    {
        // Calls the base directly, since the override above would send a leader with an action to
        // the main view even after success. The dialog is gone before the action runs, so the
        // action may open something else.
        base._doQuitNode();
        _action?.Invoke();
    }
}
