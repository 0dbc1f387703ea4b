/*
 * Opens the window with the three lists of the own server. On show it requests them from
 * GeneralRankingComponent, which stores the answers and tells the page. The tabs share a single
 * page, which switches its list when the tab changes.
 */
using Client.Features.City;

namespace Client.Features.Rankings;

public enum ESelfRankingTabType { NONE, NATION_POWER, BATTLE, FRIENDNESS }

[Page(EMainUIView.RANKING, typeof(GGUIWndSelfRankingMain), typeof(GGUIWndResBar)), Node("GQueueMainNodeSelfRankingMain")]
public sealed partial class GUIAddSceneSelfRankingMain : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_ranking_list_self")]
public sealed class GGUIMonoSelfRanking : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public TabsMono<ESelfRankingTabType> monoTabs;
    public UIRect pageParent;
}

/// <summary>The lists of the player's own server.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndSelfRankingMain : _A_GGUI_Wnd<GGUIMonoSelfRanking>
{
    [Part] Tabs<ESelfRankingTabType> monoTabs;

    /// <summary>
    /// One page stands behind three tabs, so it has to be told which one is open; it takes the tab
    /// through its Show method.
    /// </summary>
    [TabPage(ESelfRankingTabType.NATION_POWER), TabPage(ESelfRankingTabType.BATTLE), TabPage(ESelfRankingTabType.FRIENDNESS)]
    GGUIWndSelfRankingSubWin _page;

    protected override void _onShowWndQX()
    {
        // Walks the enum from the first to the last id, both included. This relies on the ids of
        // the own server's lists lying next to each other: an id put between them would be
        // requested too.
        for (var list = ERankID.GENERAL_NPOWER; list <= ERankID.GENERAL_INTIMACY; list++)
            GeneralRankingComponent.instance.reqSelfPlayerRank(list);
    }

    protected override void _doQuitNode()
    {
        // Goes back to the default tab before leaving, so the last open list does not stay
        // selected.
        monoTabs.Select(wnd.monoTabs.tabDefaultShow);
        ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueMainNodeSelfRankingMain));
    }
}
