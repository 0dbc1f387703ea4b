/*
 * Shows the newly chosen cart beside the marked one, so that the player can compare them before
 * moving the mark. Confirming sends one request for the new team and closes the window without
 * waiting for the reply.
 */
using Client.Features.Alliance;

namespace Client.Features.Explore;

[Binding("gui/game_gui.qpk", "win_alliance_explore_mark_change")]
public sealed class GGUIMonoAllianceExploreChangeMark : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnMark;
    public GGUIMonoExploreEnemy monoNew, monoOld;
}

/// <summary>Sets a cart beside the one that the player has marked, and moves the mark.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAllianceExploreChangeMark : _A_GGUI_Wnd<GGUIMonoAllianceExploreChangeMark>
{
    long _teamId;

    [Node("GQueueAllianceExploreChangeMark", View = EZRUIQueueUIViewType.ALLIANCE)]
    public void setInfo(AllianceTargetTeamInfo allianceTargetTeamInfoNew, AllianceTargetTeamInfo allianceTargetTeamInfoOld)
    {
        // The old team is needed for display alone, so just the new team's id is kept for the
        // request.
        _teamId = allianceTargetTeamInfoNew.TeamId;
        wnd.monoNew.Show(allianceTargetTeamInfoNew);
        wnd.monoOld.Show(allianceTargetTeamInfoOld);
    }

    [Click]
    void btnMark()
    {
        AllianceComponent.instance.ReqMarkTeam(_teamId);
        _doQuitNode();
    }
}
