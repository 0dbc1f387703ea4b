/*
 * Shows the server's alliances to a player who looks for one, filtered by flag and by whether
 * there is room. Changing a filter goes through _refreshWnd and lists anew, while answers and
 * changed applications only redraw the rows and ask the grid to keep its place. Each row can open
 * the details of its alliance or apply to it.
 */
using Client.Features.City;

namespace Client.Features.Alliance;

[Page(typeof(GGUIWndAllianceRankList), typeof(GGUIWndResBar))]
[Node("GQueueAllianceRank", View = EZRUIQueueUIViewType.ALLIANCE, NeedEnterLastNode = true)]
public sealed partial class GUIAddSceneAllianceRank : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_alliance_rank")]
public sealed class GGUIMonoAllianceRankList : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnFlagSelect;
    public Image imgFlag;
    public GGUIMonoCommonTab monoMember;
    public _TKVCNVMonoGridWnd<GGUIMonoAllianceRankItem> monoGrid;
}

/// <summary>All alliances of the server, for one who looks for theirs.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndAllianceRankList : FullPageWnd<GGUIMonoAllianceRankList>
{
    [Part] AllianceRankGrid<GGUIWndAllianceRankItem> monoGrid;
    [Part] GGUIWndCommonToggle monoMember;
    /// <summary>
    /// Null lists all flags. Unlike the toggle, it isn't reset when the window is shown again.
    /// </summary>
    AllianceFlagRefObj? _flag;

    protected override void _onWndInitDoneQX() => monoMember.onClickButton = box =>
    {
        box.setSelected(!box.isOn);
        _refreshWnd();
    };

    protected override void _onShowWndQX()
    {
        monoMember.setSelected(false);
        _refreshWnd();
    }

    [Click] static void btnFlagSelect() => new GQueueAllianceFlagSelectDialog(null).Open();

    /// <summary>
    /// An application changes no filter, but rows read IsApply only when shown, so they must be
    /// shown again.
    /// </summary>
    [Listen(WinMsgType.OM_ALLIANCE_RANK_INFO_RET), Listen(WinMsgType.ON_ADD_APPLY_ALLIANCE), Listen(WinMsgType.ON_REMOVE_APPLY_ALLIANCE)]
    void _onAllianceInfoRet() => List(keepsPlace: true);

    /// <summary>
    /// Null is taken as it is and lifts the filter.
    /// </summary>
    [Listen(WinMsgType.ON_ALLIANCE_FLAG_SELECT)]
    void _onFlagSelectDone(AllianceFlagRefObj? flag)
    {
        _flag = flag;
        _refreshWnd();
    }

    void _refreshWnd()
    {
        wnd.imgFlag.Show(_flag?.icon);
        List(keepsPlace: false);
    }

    /// <summary>
    /// An alliance with 30 members and a limit of 30 is hidden by the toggle, one with 29 stays.
    /// The limit comes from the level in the details; while that has no row the comparison with
    /// null is false and the alliance stays listed.
    /// </summary>
    void List(bool keepsPlace) => monoGrid.Show(
        AllianceComponent.instance.Ranking?.Where(one =>
            (_flag == null || one.AllianceFlagRefObj?.id == _flag.id)
            && !(monoMember.isOn && one.AllianceMemberCount >= one.AllianceLevelRefObj?.member_limit)),
        keepsPlace);
}

public sealed class GGUIMonoAllianceRankItem : GGUIMonoAllianceTopRankItem
{
    public SceneObject btnApply, btnInfo, goApplied;
}

[Window]
public sealed partial class GGUIWndAllianceRankItem : AllianceRankRow<GGUIMonoAllianceRankItem>
{
    protected override void Show(AllianceRankInfo row)
    {
        base.Show(row);
        wnd.btnApply.Active = !row.IsApply;
        wnd.goApplied.Active = row.IsApply;
    }

    /// <summary>
    /// The ranking is of the player's own server, hence the 0.
    /// </summary>
    [Click] void btnInfo() => new GQueueAllianceRankInfoDialog(Data.AllianceId, 0).Open();

    /// <summary>
    /// While the wait after leaving runs, the player gets a tip and no request is sent.
    /// </summary>
    [Click]
    void btnApply()
    {
        if (AllianceComponent.instance.getLeftJoinTime() > 0)
            CenterTip.Show("#1_join_alliance_cd_limit");
        else
            AllianceComponent.instance.ReqJoinAlliance(Data.AllianceId);
    }
}

partial class GQueueAllianceRank
{
    /// <summary>It invites only those who look for an alliance.</summary>
    public override bool isEnable => !AllianceComponent.instance.isJoinAlliance();
}
