/*
 * Shows members with their teams: one card serves both the player and the others, and a grid lists
 * the others. The public methods of the card gather name, face, VIP level and position from
 * different sources and leave the drawing to the private Show. The grid leaves out info.OwnTeam,
 * for which the card has ShowOwn.
 */
using Client.Features.Alliance;

namespace Client.Features.Explore;

/// <summary>A member and the heroes that they have sent.</summary>
public sealed class GGUIMonoExploreTeam : _A_GGUI_BasicUIWndMono
{
    public Image imgIcon, imgPositionIcon;
    public Label txtPlayerName, txtVipLevel, txtLevel, txtPower;
    public List<GGUAllianceExploreMemberItemMono> heroList = [];

    /// <summary>One who has left the alliance has neither name nor face.</summary>
    public void Show(AllianceExploreTeamInfo team)
    {
        // May be null, in which case the VIP level is 0 and position and level stay empty, while
        // the heroes and their power are still shown.
        var member = team.Member;
        Show(team, member?.MemberName, member?.MemberIcon?.spt_icon, member?.VIP ?? 0, member?.AlliancePositionRefObj);
        txtLevel.Say(member?.PlayerLevelRefObj?.name ?? "");
    }

    /// <summary>
    /// Reads the player's own data instead of a member's record, so it works before a team is sent:
    /// with null the name and face appear, the power is 0 and the slots are empty.
    /// </summary>
    public void ShowOwn(AllianceExploreTeamInfo? team)
    {
        var me = ZRPlayer.instance;
        Show(team, me.name, me.playerInfo.curIcon, me.playerInfoComp.getVipLevel(), AllianceComponent.instance.getCurPosition());
        txtLevel.Say(me.playerInfo.curLevelRef?.name ?? "");
    }

    void Show(AllianceExploreTeamInfo? team, string? name, GSpriteIndex? face, long vip, AlliancePositionRefObj? position)
    {
        txtPlayerName.ShowName(name);
        imgIcon.Show(face);
        imgPositionIcon.Show(position?.position_icon);
        // Switches the whole object off when there is no picture, so no blank image stays on the
        // card.
        imgIcon.Object.Active = face != null;
        imgPositionIcon.Object.Active = position != null;
        txtVipLevel.Say("#1_vip", vip);
        txtPower.Text = (team?.TotalPower ?? 0).ToLargeString();
        // A missing team becomes an empty list rather than a skipped call, so that heroes shown
        // before are hidden.
        GGUAllianceExploreMemberItemMono.Show(heroList, team?.DispatchHeroList.Select(static hero => (hero.heroRefObj, hero.power)) ?? []);
    }
}

public sealed class GGUIMonoAllianceExploreMemberItem : _TKVCNVMonoGridItem
{
    public GGUIMonoExploreTeam monoTeam;
}

[Window]
public sealed partial class GGUIWndAllianceExploreMemberItem : ListCell<AllianceExploreTeamInfo, GGUIMonoAllianceExploreMemberItem>
{
    protected override void Show(AllianceExploreTeamInfo team) => wnd.monoTeam.Show(team);
}

[Window]
public sealed partial class GGUIWndAllianceExploreMemberGrid : Grid<AllianceExploreTeamInfo, GGUIWndAllianceExploreMemberItem>
{
    /// <summary>All but the player's own, the strongest first.</summary>
    public void setExploreList(AllianceExploreInfo info) =>
        Show(
            info.ExploreDispatchTeam.Where(team => team != info.OwnTeam)
                .Order(Comparer<AllianceExploreTeamInfo>.Create(AllianceExploreTeamInfo.sortByPower)));
}
