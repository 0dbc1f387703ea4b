/*
 * Lets officers decide on applicants and switch free joining on or off. The buttons only send
 * requests; the list and the join box change when the server's messages come back and the page is
 * drawn again from AllianceComponent. Sorting is local, and its choice lives in the monoPowerSort
 * box, which _refreshWnd reads at each redraw.
 */
namespace Client.Features.Alliance;

[Binding("gui/game_gui.qpk", "alliance_page_applicants")]
public sealed class GGUIMonoAllianceApplyPage : _A_GGUI_BasicUIWndMono
{
    public Label txtApplyCount, txtMemberCount;
    public SceneObject btnRefuseAll;
    public GGUIMonoCommonTab monoRandomJoin, monoPowerSort;
    public _TKVCNVMonoGridWnd<GGUIMonoAllianceApplyItem> monoGrid;
}

/// <summary>Those who ask to join, and whether anybody needs to ask.</summary>
[Window]
public sealed partial class GGUIWndAllianceApplyPage : _A_GGUI_PrefabSubWnd<GGUIMonoAllianceApplyPage>
{
    [Part] GGUIWndCommonToggle monoRandomJoin, monoPowerSort;
    [Part] Grid<AllianceApplyInfo, GGUIWndAllianceApplyItem> monoGrid;

    static AllianceComponent Alliances => AllianceComponent.instance;

    protected override void _onWndInitDoneQX()
    {
        // Asks for the opposite of what the box shows but does not set it; ShowJoinWay does that
        // when the answer or new alliance info arrives.
        monoRandomJoin.onClickButton = static box => Alliances.ReqSetJoinWay(ZRPlayer.instance.allianceId, !box.isOn);
        monoPowerSort.onClickButton = box => Sort(byPower: !box.isOn);
    }

    protected override void _onShowWndQX()
    {
        ShowJoinWay();
        Sort(byPower: false);
    }

    [Click]
    void btnRefuseAll()
    {
        if (monoGrid.Things.Count > 0)
            AllianceViews.Ask(Text("#1_alliance_refuse_all_apply_req", monoGrid.Things.Count), Alliances.ReqAKeyRefuseApply);
    }

    /// <summary>
    /// The comparison with true also covers a missing alliance, which shows the box as off.
    /// </summary>
    [Listen(WinMsgType.ON_ALLIANCE_SET_FREE_JOIN_RET), Listen(WinMsgType.ON_ALLIANCE_INFO_CHANGE)]
    void ShowJoinWay() => monoRandomJoin.setSelected(Alliances.GetAllianceInfo()?.AllowFreeJoin == true);

    [Listen(WinMsgType.ON_ALLIANCE_APPLY_ADD), Listen(WinMsgType.ON_ALLIANCE_APPLY_REMOVE), Listen(WinMsgType.ON_ALLIANCE_MEMBER_ADD)]
    void _refreshWnd()
    {
        // The grid comes first, because the applicant count and the refuse button below read their
        // number from monoGrid.Things.
        monoGrid.Show(
            Alliances.getAllianceApplyerList()
                .Order(monoPowerSort.isOn ? AllianceApplyInfo.sortByPower : AllianceApplyInfo.sortByApplyTime),
            keepsPlace: true);
        GGUIWndAllianceRoster.ShowCount(wnd.txtMemberCount);
        wnd.txtApplyCount.Say("#1_alliance_now_apply_count", monoGrid.Things.Count);
        wnd.btnRefuseAll.Allow(monoGrid.Things.Count > 0);
        // Drawing the list counts as having read it, so an applicant who arrives while the page is
        // open leaves no badge behind.
        RefdataRedTipMgr.instance.setReadByRefRedTipId(AllianceComponent.ApplicantsBadge);
    }

    /// <summary>
    /// The box must be set before the refresh, which takes its order from it. The refresh keeps the
    /// scroll place, so the jump to the top has to follow it.
    /// </summary>
    void Sort(bool byPower)
    {
        monoPowerSort.setSelected(byPower);
        _refreshWnd();
        monoGrid.moveToTop();
    }
}

public sealed class GGUIMonoAllianceApplyItem : GGUIMonoAllianceMemberItem
{
    public SceneObject btnAgree, btnRefuse;
}

[Window]
public sealed partial class GGUIWndAllianceApplyItem : AlliancePersonRow<AllianceApplyInfo, GGUIMonoAllianceApplyItem>
{
    [Click] void btnAgree() => AllianceComponent.instance.ReqPassApply(Data.Id);
    [Click] void btnRefuse() => AllianceComponent.instance.ReqRefuseApply(Data.Id);
}
