/*
 * Shows the alliance's raids on two tabs, one for those made and one for those suffered. The queue
 * node passes the wanted tab through setShowParam to the window, which selects it when shown. Each
 * tab's page requests its list whenever it is shown and fills its grid when the answer arrives as
 * a message.
 */
using Client.Features.Alliance;
using Client.Features.City;

namespace Client.Features.Explore;

public enum EAllianceExploreReportTabType { NONE, ATTACK_REPORT, DEFENSE_REPORT }

[Page(EMainUIView.ALLIANCE_EXPLORE_REPORT, typeof(GGUIWndAllianceExploreReport), typeof(GGUIWndResBar))]
public sealed partial class GUIAddSceneAllianceExploreReport : _A_AdditionMainUIScene
{
    /// <summary>
    /// Only passes the tab on, so it must run before the window is shown for the choice to count.
    /// </summary>
    [Node("GQueueAllianceExploreReport", View = EZRUIQueueUIViewType.ALLIANCE, Needs = typeof(Membership))]
    public void setShowParam(EAllianceExploreReportTabType reportTab) => GGUIWndAllianceExploreReport.instance.setTargetView(reportTab);
}

[Binding("gui/game_gui.qpk", "win_alliance_explore_report")]
public sealed class GGUIMonoAllianceExploreReport : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public TabsMono<EAllianceExploreReportTabType> monoTabs;
    public UIRect pageParent;
}

/// <summary>The raids that the alliance has made, and those that it has suffered.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndAllianceExploreReport : FullPageWnd<GGUIMonoAllianceExploreReport>
{
    [Part] Tabs<EAllianceExploreReportTabType> monoTabs;
    [TabPage(EAllianceExploreReportTabType.ATTACK_REPORT)] GGUIWndAllianceReportAttackPage _attacks;
    [TabPage(EAllianceExploreReportTabType.DEFENSE_REPORT)] GGUIWndAllianceReportDefensePage _defences;
    /// <summary>
    /// Stays set after the page is shown, so a later showing without a new target returns to the
    /// same tab.
    /// </summary>
    EAllianceExploreReportTabType _target;

    /// <summary>
    /// Does not switch the tabs of a window that is already open; the value is read at the next
    /// showing.
    /// </summary>
    public void setTargetView(EAllianceExploreReportTabType tabView) => _target = tabView;

    /// <summary>
    /// NONE, the value before a target is set, has no page of its own and falls back to the raids
    /// made.
    /// </summary>
    protected override void _onShowWndQX() =>
        monoTabs.Select(_target == EAllianceExploreReportTabType.NONE ? EAllianceExploreReportTabType.ATTACK_REPORT : _target);
}

[Binding("gui/game_gui.qpk", "explore_page_attacks")]
public sealed class GGUIMonoAllianceExploreAttackReportPage : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoGridWnd<GGUIMonoAllianceExploreNoticeItem> monoGrid;
}

[Window]
public sealed partial class GGUIWndAllianceReportAttackPage : _A_GGUI_PrefabSubWnd<GGUIMonoAllianceExploreAttackReportPage>
{
    [Part] GGUIWndAllianceExploreNoticeGrid monoGrid;

    /// <summary>
    /// Only sends the request; the grid changes when ON_ATTACK_REPORT_RET brings the list.
    /// </summary>
    protected override void _onShowWndQX() => AllianceComponent.instance.ReqAttackMsg();

    [Listen(WinMsgType.ON_ATTACK_REPORT_RET)] void Show(List<Common_AllianceAttackMsg> raids) => monoGrid.setList(raids);
}

[Binding("gui/game_gui.qpk", "explore_page_defences")]
public sealed class GGUIMonoAllianceExploreDefenseReportPage : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoGridWnd<GGUIMonoAllianceExploreNoticeItem> monoGrid;
}

[Window]
public sealed partial class GGUIWndAllianceReportDefensePage : _A_GGUI_PrefabSubWnd<GGUIMonoAllianceExploreDefenseReportPage>
{
    [Part] GGUIWndAllianceExploreNoticeGrid monoGrid;

    protected override void _onShowWndQX() => AllianceComponent.instance.ReqDefendMsg();

    /// <summary>
    /// The type of the list selects the overload of setList that reads the raiders from the target
    /// fields.
    /// </summary>
    [Listen(WinMsgType.ON_DEFEND_REPORT_RET)] void Show(List<Common_AllianceDefendMsg> raids) => monoGrid.setList(raids);
}
