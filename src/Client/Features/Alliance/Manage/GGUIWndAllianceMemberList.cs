/*
 * Shows the members in one roster with two hosts: a window of its own, and a page among the
 * manager's tabs. The hosts only carry the part, which fills itself from AllianceComponent in
 * _onShowWnd. It listens to no message, so a change of members appears at the next showing.
 */
namespace Client.Features.Alliance;

public sealed class GGUIMonoAllianceRoster : _A_GGUI_BasicUIWndMono
{
    public Label txtDesc, txtMemberCount;
    public _TKVCNVMonoGridWnd<GGUIMonoAllianceMemberItem> monoGrid;
}

/// <summary>All members, as they were when it was opened.</summary>
[Window]
public sealed partial class GGUIWndAllianceRoster : _A_GGUI_SubWnd<GGUIMonoAllianceRoster>
{
    [Part] Grid<AllianceMemberInfo, GGUIWndAllianceMemberItem> monoGrid;

    /// <summary>
    /// Shared with the applicants' and the offices' pages. Any other key must take the same two
    /// values, members first and limit second, such as 28 and 30. Without an alliance the label
    /// keeps its former text; without a level row the limit is passed as null.
    /// </summary>
    public static void ShowCount(Label label, string key = "#1_num_depart_num")
    {
        if (AllianceComponent.instance.GetAllianceInfo() is { } alliance)
            label.Say(key, alliance.MemberList.Count, alliance.CurAllianceLevelRefObj?.member_limit);
    }

    protected override void _onShowWnd()
    {
        // The offices' page sorts by sortMember too, so both put the members in the same order.
        monoGrid.Show(AllianceComponent.instance.getAllianceMemberList().Order(AllianceMemberInfo.sortMember));
        ShowCount(wnd.txtMemberCount);
        wnd.txtDesc.Say("#1_alliance_auto_transfer_desc", GRefdataCoreMgr.instance.general!.auto_transfer_days);
    }
}

[Window]
public sealed partial class GGUIWndAllianceMemberItem : AlliancePersonRow<AllianceMemberInfo, GGUIMonoAllianceMemberItem>;

[Binding("gui/game_gui.qpk", "win_alliance_member")]
public sealed class GGUIMonoAllianceMemberList : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public GGUIMonoAllianceRoster monoRoster;
}

[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAllianceMemberList", View = EZRUIQueueUIViewType.ALLIANCE)]
public sealed partial class GGUIWndAllianceMemberList : _A_GGUI_Wnd<GGUIMonoAllianceMemberList>
{
    [Part] GGUIWndAllianceRoster monoRoster;
}

[Binding("gui/game_gui.qpk", "alliance_page_members")]
public sealed class GGUIMonoAllianceMemberPage : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoAllianceRoster monoRoster;
}

[Window]
public sealed partial class GGUIWndAllianceMemberPage : _A_GGUI_PrefabSubWnd<GGUIMonoAllianceMemberPage>
{
    [Part] GGUIWndAllianceRoster monoRoster;
}
