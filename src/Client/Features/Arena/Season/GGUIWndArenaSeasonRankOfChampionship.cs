/*
 * Lists the champions of past seasons, by score or by consecutive wins, and opens a champion's
 * details on a click. Open stores the wanted tab and queues the node; when the window shows, it
 * subscribes to the season component and selects that tab. Choosing a tab requests its list, and
 * the component's event brings the answer to Show, which fills the grid.
 */
namespace Client.Features.Arena;

[Binding("gui/game_gui.qpk", "win_arena_rank_champion")]
public sealed class GGUIMonoArenaSeasonRankOfChampionship : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public TabsMono<EArenaSeasonRankTabType> monoTabs;
    public Label texRankType;
    public _TKVCNVMonoGridWnd<GGUIMonoArenaSeasonRankOfChampionshipGridItem> monoChampionshipRankGrid;
}

/// <summary>Who has won each season, by either list.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAddNodeArenaSeasonRankOfChampionship", Type = EZRUIQueueNodeType.MAIN)]
public sealed partial class GGUIWndArenaSeasonRankOfChampionship : _A_GGUI_Wnd<GGUIMonoArenaSeasonRankOfChampionship>
{
    const int Most = 100;

    [Part] Tabs<EArenaSeasonRankTabType> monoTabs;
    [Part] Grid<Common_ArenaChampionListItem, GGUIWndArenaSeasonRankOfChampionshipGridItem> monoChampionshipRankGrid;

    /// <summary>
    /// Set by Open before the window shows and used up there; null leaves the tab selection alone.
    /// </summary>
    EArenaSeasonRankTabType? _target;

    /// <summary>
    /// The list type in the server's numbering. Both the request and the check of its answer use
    /// it, so they can't drift apart.
    /// </summary>
    int Wanted => (int)(monoTabs.Selected == EArenaSeasonRankTabType.SCORE ? EChampionListType.SCORE : EChampionListType.SERIAL_KILL);

    public static void Open(EArenaSeasonRankTabType list)
    {
        instance._target = list;
        new GQueueAddNodeArenaSeasonRankOfChampionship().Open();
    }

    protected override void _onShowWndQX()
    {
        var season = PlayerArenaSeasonComponent.instance;
        season.onGetChampionRankList += Show;
        // The component outlives the window, so the handler has to be removed with the scope or it
        // would go on filling a hidden window.
        scope.Token.Register(() => season.onGetChampionRankList -= Show);
        if (_target is { } list)
            monoTabs.Select(list);
        _target = null;
    }

    [Chosen(nameof(monoTabs))] void Ask() => PlayerArenaSeasonComponent.instance.reqChampionkList(Wanted, Most);
    [Click(nameof(monoChampionshipRankGrid))]
    void Meet(Common_ArenaChampionListItem champion) => GGUIWndArenaSeasonRankList.ShowOther(champion.cid);

    void Show(int type, List<Common_ArenaChampionListItem> champions)
    {
        // The player may have changed tabs while the request was under way; an answer for the tab
        // left behind is dropped.
        if (type != Wanted)
            return;
        monoChampionshipRankGrid.Show(champions);
        wnd.texRankType.Say(GGUIWndArenaSeasonRankList.TitleOf(monoTabs.Selected));
    }
}

public sealed class GGUIMonoArenaSeasonRankOfChampionshipGridItem : _TKVCNVMonoGridItem
{
    public SceneObject btnClick;
    public Label texSeason, texName, texScore;
    public Image imgGrade;
}

[Window]
public sealed partial class GGUIWndArenaSeasonRankOfChampionshipGridItem
    : ListCell<Common_ArenaChampionListItem, GGUIMonoArenaSeasonRankOfChampionshipGridItem>
{
    protected override void Show(Common_ArenaChampionListItem champion)
    {
        wnd.texSeason.Say("#1_arena_season_S_{0}", champion.seasonNo);
        wnd.texName.ShowName(champion.name);
        wnd.texScore.Text = $"{champion.score}";
        wnd.imgGrade.ShowGrade(champion.grade);
    }
}
