/*
 * Lists the alliance's expeditions by level and lets the player start or visit them. The window
 * fills the grid each time it is shown; update and reset messages then redraw single cells. A cell
 * draws itself from its AllianceExploreInfo, and its three buttons start an expedition after a
 * question, open the page that suits its state, or tell what unlocks it.
 */
using Client.Features.Alliance;
using Client.Features.City;

namespace Client.Features.Explore;

[Page(EMainUIView.ALLIANCE_EXPLORE_PATH, typeof(GGUIWndAllianceExplorePath), typeof(GGUIWndResBar))]
[Node("GQueueAllianceExplorePath", View = EZRUIQueueUIViewType.ALLIANCE, Needs = typeof(Membership))]
public sealed partial class GUIAddSceneAllianceExplorePath : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_alliance_explore_path")]
public sealed class GGUIMonoAllianceExplorePath : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public _TKVCNVMonoGridWnd<GGUIMonoAllianceExplorePathItem> monoAllianceExplorePathGrid;
}

/// <summary>The ladder of all levels, from which expeditions are started and visited.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndAllianceExplorePath : FullPageWnd<GGUIMonoAllianceExplorePath>
{
    [Part] Grid<AllianceExploreInfo, GGUIWndAlliancePathItem> monoAllianceExplorePathGrid;

    /// <summary>
    /// Sorted here with sortByLevel, so the ladder doesn't depend on the order in which
    /// Explorations gives them.
    /// </summary>
    protected override void _onShowWndQX() =>
        monoAllianceExplorePathGrid.Show(
            AllianceComponent.instance.Explorations.Order(Comparer<AllianceExploreInfo>.Create(AllianceExploreInfo.sortByLevel)));

    /// <summary>
    /// Finds the cell by its expedition and redraws that one; the grid is neither refilled nor
    /// sorted again.
    /// </summary>
    [Listen(WinMsgType.ON_ALLIANCE_EXPLORE_UPDATE), Listen(WinMsgType.ON_ALLIANCE_EXPLORE_RESET)]
    void Redraw(AllianceExploreInfo? info) =>
        monoAllianceExplorePathGrid.forceRefreshItem(monoAllianceExplorePathGrid.Things.ToList().IndexOf(info!));
}

public sealed class GGUIMonoAllianceExplorePathItem : _TKVCNVMonoGridItem
{
    public SceneObject btnOpen, btnInfo, btnTip;
    public Label txtBtn, txtLevel, txtName, txtState;
    public RawImage imgDungeon;
    public GGUIMonoExplorePower monoPower;
    public GGUIMonoGetItemGrid monoRewardGrid;
    public List<GGUIMonoAllianceExploreStatusGoShow> exploreStateShow = [];
}

[Window]
public sealed partial class GGUIWndAlliancePathItem : ListCell<AllianceExploreInfo, GGUIMonoAllianceExplorePathItem>
{
    [Part] GGUIWndGetItemGrid monoRewardGrid;

    /// <summary>
    /// Reads Data at each call and not once, so a cell that is given another expedition shows the
    /// time of the new one.
    /// </summary>
    protected override void _onShowWnd() => wnd.txtState.FollowClock(scope, () => Data);

    protected override void Show(AllianceExploreInfo info)
    {
        // The picture, the name and the rewards all come from the row, so nothing is drawn without
        // it.
        if (info.ExploreLevelRefObj is not { } row)
            return;
        wnd.imgDungeon.Show(row.texImage);
        monoRewardGrid.showItemList(row.Preview());
        wnd.txtLevel.Say("#1_level_1", row.explore_level);
        wnd.txtName.Say(row.explore_name);
        wnd.monoPower.Show(info.getCurTeamPower(), row.power_requirement);
        // Depends on whether the player has a team in it, not on the state.
        wnd.txtBtn.Say(info.OwnTeam != null ? "#1_join" : "#1_look");
        wnd.exploreStateShow.Show(info.AllianceExploreState);
    }

    [Click]
    void btnOpen()
    {
        // The row is captured when the button is tapped, so the level named in the question is the
        // level that gets started, even if the cell has changed by the time of the answer.
        if (Data.ExploreLevelRefObj is { } row)
            AllianceViews.Ask(Text("#1_alliance_explore_start_tip", row.explore_name), () =>
                AllianceComponent.instance.ReqStartExplore(row.explore_level));
    }

    /// <summary>
    /// Leads to the outward page for HAS_OPEN and EXPLORE and to the return page for BACK; in other
    /// states the tap does nothing.
    /// </summary>
    [Click] void btnInfo() => Expedition.Open(Data);

    [Click]
    void btnTip()
    {
        // Only NOT_LOCK brings the tip, with the required level worked out from the row's unlock
        // condition.
        if (Data is { AllianceExploreState: EAllianceExploreState.NOT_LOCK, ExploreLevelRefObj: { } row })
            CenterTip.Show(Text("#1_alliance_lv_unlock", row.unlock_condition_param.CalculateVariableResult()));
    }
}
