/*
 * Hands the leadership to a deputy in three steps: a question, a look at the alliance's transfer
 * cooldown, and the password. The dialog picks out the deputies at each opening. It closes on
 * ON_ALLIANCE_TRANSFER_SUC_RET, which the handler of the server's answer raises, and not on the
 * click.
 */
namespace Client.Features.Alliance;

[Binding("gui/game_gui.qpk", "win_alliance_manage_transfer")]
public sealed class GGUIMonoAllianceTransferDialog : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public _TKVCNVMonoContainerWnd<GGUIMonoAllianceTransferItem> monoContainer;
    public Label txtTip;
}

/// <summary>The deputies, of whom one may take the leader's place.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAllianceTransferDialog", View = EZRUIQueueUIViewType.ALLIANCE)]
public sealed partial class GGUIWndAllianceTransferDialog : _A_GGUI_Wnd<GGUIMonoAllianceTransferDialog>
{
    [Part] Container<AllianceMemberInfo, GGUIWndAllianceTransferItem> monoContainer;

    protected override void _onShowWndQX()
    {
        wnd.txtTip.Say("#1_alliance_transform_condition_tip", GRefdataCoreMgr.instance.general!.alliance_be_transferred_need_days);
        // A member without a position row fails the comparison and is left out.
        monoContainer.Show(
            AllianceComponent.instance.getAllianceMemberList()
                .Where(static one => one.AlliancePositionRefObj?.position_type == EPositionType.DEPUTY_LEADER));
    }

    [Listen(WinMsgType.ON_ALLIANCE_TRANSFER_SUC_RET)] void _onTransferSuc() => _doQuitNode();
}

public sealed class GGUIMonoAllianceTransferItem : GGUIMonoAllianceMemberItem
{
    public SceneObject btnTransfer;
}

[Window]
public sealed partial class GGUIWndAllianceTransferItem : AlliancePersonRow<AllianceMemberInfo, GGUIMonoAllianceTransferItem>
{
    [Click]
    void btnTransfer()
    {
        var alliances = AllianceComponent.instance;
        // Taken before the question, since the row may hold somebody else by the time it is
        // answered.
        var heir = Data;
        AllianceViews.Ask(Text("#1_alliance_transform_tip", heir.MemberName.AsTyped()), () =>
        {
            // Looked at after the question, so time spent there counts. Only a cooldown known to
            // be running stops the transfer: without alliance info the comparison with false
            // fails, the password is asked for, and the server decides.
            if (alliances.GetAllianceInfo()?.AllianceTransformCd.IsOver == false)
                CenterTip.Show("#1_alliance_transform_cd_tip");
            else
                new GQueueAllianceInputPassword(password => alliances.ReqTransferAlliance(heir.Id, password)).Open();
        });
    }
}
