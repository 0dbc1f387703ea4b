/*
 * Shows the marked carts on one page: the player's own mark on a card, the others in a grid.
 * Showing the page requests the list from AllianceComponent and at once draws what is held
 * already; the update message draws it again. The page's buttons and those of the cells all go
 * through Attack, which opens the raid for a mark. A successful attack opens its result, and a
 * returning team has the list requested anew.
 */
using Client.Features.Alliance;
using Client.Features.City;

namespace Client.Features.Explore;

[Page(EMainUIView.ALLIANCE_EXPLORE_MARK, typeof(GGUIWndAllianceExploreMarkTeam), typeof(GGUIWndResBar))]
[Node("GQueueAllianceExploreMarkTeam", View = EZRUIQueueUIViewType.ALLIANCE, Needs = typeof(Membership))]
public sealed partial class GUIAddSceneAllianceExploreMarkTeam : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_alliance_explore_mark")]
public sealed class GGUIMonoAllianceExploreMarkTeam : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnAttack, btnOwn;
    public List<SceneObject> selfGoList = [];
    public GGUIMonoExploreEnemy monoOwn;
    public _TKVCNVMonoGridWnd<GGUIMonoAllianceExploreMarkTeamItem> monoAllianceExploreMarkTeamGrid;
}

/// <summary>The carts that members have marked, the player's own above the others.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndAllianceExploreMarkTeam : FullPageWnd<GGUIMonoAllianceExploreMarkTeam>
{
    [Part] Grid<AllianceMarkTeamInfo, GGUIWndAllianceExploreMarkTeamItem> monoAllianceExploreMarkTeamGrid;

    static AllianceComponent Alliances => AllianceComponent.instance;

    /// <summary>
    /// Does nothing for null or for a mark whose level has no row, so callers may pass the player's
    /// mark without checking that there is one.
    /// </summary>
    public static void Attack(AllianceMarkTeamInfo? mark)
    {
        if (mark?.ExploreLevelRefObj != null)
            new GQueueAllianceExploreInvestigateAttack(new(mark)).Open();
    }

    protected override void _onShowWndQX()
    {
        Ask();
        Rebuild();
    }

    [Click, Click("btnOwn")] static void btnAttack() => Attack(Alliances.getSelfMarkTeamInfo());

    [Listen(WinMsgType.ON_ATTACK_TEAM_RETURN)] static void Ask() => Alliances.ReqMarkTeamList();
    [Listen(WinMsgType.ON_ATTACK_TEAM_SUC_RET)]
    static void OnAttacked(Common_AllianceAttackResult result) => new GQueueAllianceAttackSuc(result, null).Open();

    [Listen(WinMsgType.ON_ALLIANCE_EXPLORE_MARK_TEAM_LIST_UPDATE)]
    void Rebuild()
    {
        var own = Alliances.getSelfMarkTeamInfo();
        wnd.selfGoList.ShowIf(own?.ExploreLevelRefObj != null);
        // An own mark without a level row gets this far, but its objects are hidden above and the
        // card's Show returns early.
        if (own != null)
            wnd.monoOwn.Show(own);
        // Without an own mark the id compared with is null, which equals no team's id, so none is
        // dropped for it. Higher levels come first, then those attacked more often, then those
        // with the least time left: of two carts of level 5, attacked 2 and 3 times, the second
        // leads.
        monoAllianceExploreMarkTeamGrid.Show(
            Alliances.MarkedTeams?.Where(mark => mark.TeamId != own?.TeamId && mark.ExploreLevelRefObj != null)
                .OrderByDescending(static mark => mark.ExploreLevelRefObj!.explore_level)
                .ThenByDescending(static mark => mark.ByAttackCount).ThenBy(static mark => mark.BackRemainTime.LeftMs));
    }
}

public sealed class GGUIMonoAllianceExploreMarkTeamItem : _TKVCNVMonoGridItem
{
    public SceneObject btnChg;
    public GGUIMonoExploreEnemy monoEnemy;
}

[Window]
public sealed partial class GGUIWndAllianceExploreMarkTeamItem : ListCell<AllianceMarkTeamInfo, GGUIMonoAllianceExploreMarkTeamItem>
{
    protected override void Show(AllianceMarkTeamInfo mark) =>
        wnd.monoEnemy.Show(mark, cameHome: AllianceComponent.instance.ReqMarkTeamList);

    [Click] void btnChg() => GGUIWndAllianceExploreMarkTeam.Attack(Data);
}
