/*
 * Shows the news of an alliance just founded or just joined, each in a window of its own opened
 * through a queue node. setInfo fills the window from the AllianceInfo and leaves in Then what is
 * to follow. The founder's window also holds the password, which Reveal writes either in clear or
 * masked.
 */
namespace Client.Features.Alliance;

[Binding("gui/game_gui.qpk", "win_alliance_creat_success")]
public sealed class GGUIMonoAllianceCreatedSucDialog : GGUIMonoAllianceNews
{
    public Image imgIcon;
    public Label txtAllianceName, txtAlliancePassword;
    public SceneObject btnReveal;
}

/// <summary>The new flag. The password is seen only while it is pressed.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAllianceCreatSuc : AllianceNewsWnd<GGUIMonoAllianceCreatedSucDialog>
{
    string _password = "";

    [Node("GQueueAllianceCreatSuc", View = EZRUIQueueUIViewType.ALLIANCE)]
    public void setInfo(AllianceInfo allianceInfo, string password)
    {
        // Keeps the password from staying in the field once the window is done with it.
        Then = () => _password = "";
        _password = password;
        wnd.imgIcon.Show(allianceInfo.AllianceFlagRefObj?.icon);
        wnd.txtAllianceName.Say("#1_alliance_name", allianceInfo.AllianceName.AsTyped());
        // Comes after the password is stored and starts each showing masked.
        Reveal(false);
    }

    /// <summary>
    /// Registered once for the window; Reveal reads the field when called, so it shows the password
    /// of the latest setInfo.
    /// </summary>
    protected override void _onWndInitDoneQX() => OnPeek(wnd.btnReveal, Reveal);

    /// <summary>
    /// The mask has six dots whatever the password, so it doesn't give away the length.
    /// </summary>
    void Reveal(bool isSeen) => wnd.txtAlliancePassword.Say("#1_alliance_password", (isSeen ? _password : "••••••").AsTyped());
}

[Binding("gui/game_gui.qpk", "win_alliance_join_success")]
public sealed class GGUIMonoAllianceJoinSucDialog : GGUIMonoAllianceNews
{
    public Image imgIcon;
    public Label txtAllianceName, txtDesc;
}

/// <summary>The welcome.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAllianceJoinSuc : AllianceNewsWnd<GGUIMonoAllianceJoinSucDialog>
{
    [Node("GQueueAllianceJoinSuc", View = EZRUIQueueUIViewType.ALLIANCE)]
    public void setInfo(AllianceInfo allianceInfo, Action? action)
    {
        Then = action;
        wnd.imgIcon.Show(allianceInfo.AllianceFlagRefObj?.icon);
        wnd.txtAllianceName.ShowName(allianceInfo.AllianceName);
        wnd.txtDesc.Say("#1_join_alliance_suc_tip");
    }
}
