/*
 * Writes a letter to the members of the alliance. Showing the window empties the field and states
 * how many letters are left; typing updates the length and the button, and sending closes the
 * window once the request succeeds.
 */
namespace Client.Features.Alliance;

[Binding("gui/game_gui.qpk", "win_alliance_group_message")]
public sealed class GGUIMonoAllianceGroupMessage : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnSend;
    public InputField inputContent;
    public Label txtLeftCount, txtCount;
}

/// <summary>A letter to all members.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAllianceGroupMessage", View = EZRUIQueueUIViewType.ALLIANCE)]
public sealed partial class GGUIWndAllianceGroupMessage : _A_GGUI_Wnd<GGUIMonoAllianceGroupMessage>
{
    static AllianceComponent Alliances => AllianceComponent.instance;
    static int Limit => GRefdataCoreMgr.instance.general!.alliance_group_send_msg_Limit;
    /// <summary>
    /// Measured by CharacterDetermineMgr, so the shown count and the limit use the same measure,
    /// which needn't be string.Length.
    /// </summary>
    int Length => CharacterDetermineMgr.instance.getStrLength(wnd.inputContent.Text);

    protected override void _onWndInitDoneQX() => wnd.inputContent.Changed += _ => _onAllianceMsgChange();

    protected override void _onShowWndQX()
    {
        // Must come before the count is read below, which relies on the time having been checked.
        Alliances.checkAllianceMsgLeftTime();
        wnd.inputContent.Text = "";
        wnd.txtLeftCount.Text = $"{Alliances.getSendMsgLeftCount()}/{Alliances.getCurPosition()?.send_msg_count ?? 0}";
        _onAllianceMsgChange();
    }

    [Click]
    void btnSend()
    {
        // The button stays enabled for a text that is too long, so the limit is enforced here with
        // a tip.
        if (Length > Limit)
            CenterTip.Show("#1_alliance_msg_words_limit");
        else if (Alliances.isJoinAlliance())
            CloseWhenGood(() => Alliances.ReqSendAllianceMsg(ZRPlayer.instance.allianceId, wnd.inputContent.Text));
        else
            _doQuitNode();
    }

    void _onAllianceMsgChange()
    {
        wnd.txtCount.Text = $"{Length}/{Limit}";
        wnd.btnSend.Allow(Length > 0);
    }
}
