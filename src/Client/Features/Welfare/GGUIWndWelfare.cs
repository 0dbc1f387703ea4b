/*
 * Declares the welfare window, the scene that pairs it with the resource bar, and the queue node
 * that opens it. Each page is tied to a tab value by its attribute, and showing the window selects
 * the tab that the mono names as default. Quitting rolls the UI queue back by the type of this
 * window's node.
 */
using Client.Features.City;
using Client.Features.Social;

namespace Client.Features.Welfare;

/// <summary>
/// The values count up from NONE at 0 to GROWTH_FUND at 4, so one put in the middle would shift
/// those after it.
/// </summary>
public enum EWelfareTabType { NONE, MONTH_CARD, YEAR_CARD, INVITE, GROWTH_FUND }

[Page(EMainUIView.WELFARE, typeof(GGUIWndWelfare), typeof(GGUIWndResBar))]
[Node("GQueueMainNodeWelfare"), JumpTarget(EMainNodeEffectOp.WELFARE)]
public sealed partial class GUIAddSceneWelfare : _A_AdditionMainUIScene;

partial class GQueueMainNodeWelfare
{
    public override bool isQuitBattleStayNode => true;
}

[Binding("gui/game_gui.qpk", "win_welfare")]
public sealed class GGUIMonoWelfare : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public TabsMono<EWelfareTabType> monoTabs;
    public UIRect pageParent;
}

/// <summary>The cards, the growth fund and the invitations. It always opens on its first page.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndWelfare : _A_GGUI_Wnd<GGUIMonoWelfare>
{
    [Part] Tabs<EWelfareTabType> monoTabs;
    [TabPage(EWelfareTabType.MONTH_CARD)] GGUIWndMonthCardPage _monthCards;
    [TabPage(EWelfareTabType.YEAR_CARD)] GGUIWndYearCardPage _yearCard;
    [TabPage(EWelfareTabType.INVITE)] GGUIWndWelfareInvitePage _invites;
    [TabPage(EWelfareTabType.GROWTH_FUND)] GGUIWndGrowthFundPage _fund;

    protected override void _onShowWndQX() => monoTabs.Select(wnd.monoTabs.tabDefaultShow);
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueMainNodeWelfare));
}
