/*
 * Shows an alliance's score and what its members brought to it, with a separate line for the
 * player. setInfo fills everything from one AllianceRankMemberInfo and asks the server for
 * nothing; a click on a member's row opens that player's card.
 */
using Client.Features.Alliance;
using Client.Features.Rankings;

namespace Client.Features.Activities;

[Binding("gui/game_gui.qpk", "win_rushrank_alliance_socre")]
public sealed class GGUIMonoAllianceMemberRankDetail : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, goMyRank;
    public GGUIMonoCommonRankListGrid monoItemGrid;
    public Image imgAllianceIcon, imgPosition;
    public Label texAllianceName, texAllianceScore, texMyRank, texMyName, texMyScore;
}

/// <summary>What each member has brought to an alliance's score.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAllianceMemberRankDetail : _A_GGUI_Wnd<GGUIMonoAllianceMemberRankDetail>
{
    [Part] GGUIWndCommonRankListGrid monoItemGrid;

    [Node("GQueueAddNodeAllianceMemberRankDetail")]
    public void setInfo(AllianceRankMemberInfo alliance)
    {
        var player = ZRPlayer.instance;
        wnd.imgAllianceIcon.Show(GRefdataCoreMgr.instance.allianceFlagRefCore.getRef(alliance.Flag)?.icon);
        wnd.texAllianceName.Text = TextMarks.Escape(alliance.GuildName);
        wnd.texAllianceScore.Text = $"{alliance.GuildScore}";
        monoItemGrid.setShowData(alliance.Members);

        var own = alliance.Members.Find(member => member.cid == player.cid);
        // Shown to those in the list and to present members of the alliance. A member who isn't in
        // the list reads 999+ and 0; one who has left but is still listed keeps place and score.
        wnd.goMyRank.Active = own != null || AllianceComponent.instance.isAlliance(alliance.GuildId);
        wnd.texMyRank.Text = own == null ? "999+" : $"{own.rank}";
        wnd.texMyScore.Text = own == null ? "0" : own.value;
        wnd.texMyName.Text = TextMarks.Escape(own?.name ?? player.playerInfo.PlayerName);
        // The icon from the list goes first; the player's present position stands in for it.
        wnd.imgPosition.Show(own?.icon ?? AllianceComponent.instance.getCurPosition()?.position_icon);
    }

    protected override void _onWndInitDoneQX() => monoItemGrid.onClickItem = static cid => Others.ShowPlayer(cid);
}
