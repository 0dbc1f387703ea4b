/*
 * Holds the officers' pages under one set of tabs. The queue node runs setParam, which only leaves
 * the wanted tab in the window's _target; _onShowWndQX selects it later. The tab must therefore be
 * set before the window shows, or the one stored earlier is used.
 */
using Client.Features.City;

namespace Client.Features.Alliance;

/// <summary>
/// NONE has to stay the first value: it is what _target holds before anybody sets it, and it means
/// that no tab was asked for.
/// </summary>
public enum EAllianceManagerTabType { NONE, ALLIANCE_MEMBER, ALLIANCE_INFO, ALLIANCE_APPLY, ALLIANCE_MEMBER_MANAGER }

[Page(EMainUIView.ALLIANCE_MANAGER, typeof(GGUIWndAllianceManager), typeof(GGUIWndResBar))]
public sealed partial class GUIAddSceneAllianceManager : _A_AdditionMainUIScene
{
    [Node("GQueueAllianceManagerDialog", View = EZRUIQueueUIViewType.ALLIANCE, Needs = typeof(Membership))]
    public void setParam(EAllianceManagerTabType managerTabType) => GGUIWndAllianceManager.instance.setTargetView(managerTabType);
}

[Binding("gui/game_gui.qpk", "win_alliance_manage")]
public sealed class GGUIMonoAllianceManager : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public TabsMono<EAllianceManagerTabType> monoTabs;
    public UIRect pageParent;
}

/// <summary>Where officers look after their alliance. Every tab is open to them; the server knows what each may do.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndAllianceManager : FullPageWnd<GGUIMonoAllianceManager>
{
    [Part] Tabs<EAllianceManagerTabType> monoTabs;
    [TabPage(EAllianceManagerTabType.ALLIANCE_MEMBER)] GGUIWndAllianceMemberPage _members;
    [TabPage(EAllianceManagerTabType.ALLIANCE_INFO)] GGUIWndAllianceInfoPage _info;
    [TabPage(EAllianceManagerTabType.ALLIANCE_APPLY)] GGUIWndAllianceApplyPage _applicants;
    [TabPage(EAllianceManagerTabType.ALLIANCE_MEMBER_MANAGER)] GGUIWndAllianceMemberMgrPage _offices;
    /// <summary>
    /// Not cleared after use, so showing the window again without a new setTargetView selects the
    /// same tab.
    /// </summary>
    EAllianceManagerTabType _target;

    public void setTargetView(EAllianceManagerTabType tabType) => _target = tabType;

    /// <summary>
    /// NONE falls back to the offices' page, so the window does not try to select a tab that has no
    /// page.
    /// </summary>
    protected override void _onShowWndQX() =>
        monoTabs.Select(_target == EAllianceManagerTabType.NONE ? EAllianceManagerTabType.ALLIANCE_MEMBER_MANAGER : _target);
}
