/*
 * Opens the window with the three lists that span servers, one tab and one page class for each. On
 * show it asks GeneralRankingComponent for the lists; the answers are stored there, and the pages
 * read them from the store and redraw on its events. The window itself never touches a row.
 */
using Client.Features.City;

namespace Client.Features.Rankings;

public enum ECrossRankingTabType { NONE, CROSS_POWER, CROSS_GUILD, CROSS_FRIENDNESS }

[Page(EMainUIView.CROSS_RANKING, typeof(GGUIWndCrossRankingMain), typeof(GGUIWndResBar)), Node("GQueueMainNodeCrossRankingMain")]
public sealed partial class GUIAddSceneCrossRankingMain : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_ranking_list_cross")]
public sealed class GGUIMonoCrossRanking : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public TabsMono<ECrossRankingTabType> monoTabs;
    public UIRect pageParent;
}

/// <summary>The lists of all servers.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndCrossRankingMain : _A_GGUI_Wnd<GGUIMonoCrossRanking>
{
    [Part] Tabs<ECrossRankingTabType> monoTabs;
    [TabPage(ECrossRankingTabType.CROSS_POWER)] GGUIWndCrossRankingSubWinPower _power;
    [TabPage(ECrossRankingTabType.CROSS_GUILD)] GGUIWndCrossRankingSubWinGuild _alliances;
    [TabPage(ECrossRankingTabType.CROSS_FRIENDNESS)] GGUIWndCrossRankingSubWinFriendness _intimacy;

    protected override void _onShowWndQX()
    {
        // The three lists are requested together, whichever tab is open, so that a page opened
        // later can find its list already stored.
        var ranks = GeneralRankingComponent.instance;
        ranks.reqCrossGuildRank();
        ranks.reqCrossPlayerRank(ERankID.CROSS_NPOWER);
        ranks.reqCrossPlayerRank(ERankID.CROSS_INTIMACY);
    }

    protected override void _doQuitNode()
    {
        // The default tab is chosen before the node is rolled back, so the window does not stay on
        // the tab that was last open.
        monoTabs.Select(wnd.monoTabs.tabDefaultShow);
        ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueMainNodeCrossRankingMain));
    }
}
