/*
 * Lets officers appoint members or send them away, and leads to the transfer and the dissolving of
 * the alliance. The page is drawn anew from AllianceComponent on showing and at each member push,
 * but only showing it scrolls to the top. Its buttons change nothing themselves: they open a
 * window or, after a question, send a request, and the pushed result redraws the rows.
 */
namespace Client.Features.Alliance;

[Binding("gui/game_gui.qpk", "alliance_page_offices")]
public sealed class GGUIMonoAllianceMemberMgrPage : _A_GGUI_BasicUIWndMono
{
    public Label txtMemberCount;
    public GGUIMonoAlliancePerson monoLeader;
    public SceneObject btnTransferAlliance, btnDismissAlliance;
    public _TKVCNVMonoGridWnd<GGUIMonoAllianceMemberMgrItem> monoGrid;
}

/// <summary>The leader, and below them all who can be appointed or sent away.</summary>
[Window]
public sealed partial class GGUIWndAllianceMemberMgrPage : _A_GGUI_PrefabSubWnd<GGUIMonoAllianceMemberMgrPage>
{
    [Part] GGUIWndAlliancePerson monoLeader;
    [Part] Grid<AllianceMemberInfo, GGUIWndAllianceMemberMgrItem> monoGrid;

    protected override void _onShowWndQX()
    {
        _refreshWnd();
        monoGrid.moveToTop();
    }

    [Click] static void btnTransferAlliance() => new GQueueAllianceTransferDialog().Open();
    [Click] static void btnDismissAlliance() => new GQueueAllianceDissolveConfirm().Open();

    [Listen(WinMsgType.ON_ALLIANCE_MEMBER_ADD), Listen(WinMsgType.ON_ALLIANCE_MEMBER_REMOVE), Listen(WinMsgType.ON_ALLIANCE_MEMBER_UPDATE)]
    void _refreshWnd()
    {
        var alliances = AllianceComponent.instance;
        // ToList makes a list of its own, so taking the leader out below does not touch the
        // component's members.
        var members = alliances.getAllianceMemberList().Order(AllianceMemberInfo.sortMember).ToList();
        // The leader has a card of their own and must not stand in the grid as well, among rows
        // with kick and promote buttons. If nobody holds LEADER, the card keeps what it showed and
        // the grid takes everybody.
        if (members.Find(static one => one.AlliancePositionRefObj?.position_type == EPositionType.LEADER) is { } leader
            && members.Remove(leader))
            monoLeader.Show(leader);
        // The rights are asked for at each redraw, since the member who was updated may be the
        // player.
        wnd.btnTransferAlliance.Active = alliances.getAlliancePositionLimit(EAlliancePositionLimitType.IS_TRANSFER_ALLIANCE);
        wnd.btnDismissAlliance.Active = alliances.getAlliancePositionLimit(EAlliancePositionLimitType.IS_DISMISS_ALLIANCE);
        GGUIWndAllianceRoster.ShowCount(wnd.txtMemberCount, "#1_exp_value");
        monoGrid.Show(members, keepsPlace: true);
    }
}

public sealed class GGUIMonoAllianceMemberMgrItem : GGUIMonoAllianceMemberItem
{
    public SceneObject btnKick, btnPromote;
}

[Window]
public sealed partial class GGUIWndAllianceMemberMgrItem : AlliancePersonRow<AllianceMemberInfo, GGUIMonoAllianceMemberMgrItem>
{
    protected override void Show(AllianceMemberInfo member)
    {
        base.Show(member);
        // Two deputies are equals, so neither gets buttons against the other. A missing position
        // on either side makes this false and leaves the buttons shown.
        var areBothDeputies = AllianceComponent.instance.getCurPosition()?.position_type == EPositionType.DEPUTY_LEADER
            && member.AlliancePositionRefObj?.position_type == EPositionType.DEPUTY_LEADER;
        // Set in both cases, since a row that hid its buttons for one member may be given another.
        wnd.btnKick.Active = !areBothDeputies;
        wnd.btnPromote.Active = !areBothDeputies;
    }

    [Click] void btnPromote() => new GQueueAllianceAppoint(Data).Open();

    [Click]
    void btnKick()
    {
        // The row may show somebody else by the time of the answer.
        var cid = Data.Id;
        AllianceViews.Ask(Text("#1_kick_member_tip", Data.MemberName.AsTyped()), () => AllianceComponent.instance.ReqKickMember(cid));
    }
}
