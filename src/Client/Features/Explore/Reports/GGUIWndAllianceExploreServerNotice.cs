/*
 * Lists raids from AllianceComponent, on showing and again whenever a notice is added, through the
 * same grid as the reports.
 */
using Client.Features.Alliance;

namespace Client.Features.Explore;

[Binding("gui/game_gui.qpk", "win_alliance_explore_notice_list")]
public sealed class GGUIMonoAllianceExploreServerAttackNotice : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public _TKVCNVMonoGridWnd<GGUIMonoAllianceExploreNoticeItem> monoGrid;
}

/// <summary>The day's raids on the whole server.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAllianceExploreServerNotice", View = EZRUIQueueUIViewType.ALLIANCE)]
public sealed partial class GGUIWndAllianceExploreServerNotice : _A_GGUI_Wnd<GGUIMonoAllianceExploreServerAttackNotice>
{
    [Part] GGUIWndAllianceExploreNoticeGrid monoGrid;

    protected override void _onShowWndQX()
    {
        // Must come before Reload, or raids that are due to be cleared would still be drawn.
        AllianceComponent.instance.checkClearServerAttackList();
        Reload();
    }

    /// <summary>
    /// Passes the whole list each time, so a new raid is sorted in among the others.
    /// </summary>
    [Listen(WinMsgType.ON_ALLIANCE_EXPLORE_SERVER_ATTACK_NOTICE_ADD)]
    void Reload() => monoGrid.setList(AllianceComponent.instance.ServerAttackNotices);
}
