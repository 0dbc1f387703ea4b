/*
 * Fills the card of a cart from its team and its level row, and follows the time until it is home.
 * When that time ends, the card flags the team where it can and then tells the caller.
 */
using Client.Features.Alliance;

namespace Client.Features.Explore;

/// <summary>The card of another alliance's cart.</summary>
public sealed class GGUIMonoExploreEnemy : _A_GGUI_BasicUIWndMono
{
    public RawImage imgDungeon;
    public Image imgIcon;
    public Label txtAllianceName, txtLevel, txtName, txtBackLeftTime, txtNeedPower, txtMemberCount, attackCount, attackLockCount,
        txtAllianceExp, txtDevote;
    public GGUIMonoExploreStrength monoStrength;

    /// <param name="cameHome">Told when its time runs out before the player's eyes.</param>
    public void Show(AllianceForeignTeam team, Action? cameHome = null)
    {
        // Without a level row the card is left as it was, and no countdown is started.
        if (team.ExploreLevelRefObj is not { } row)
            return;
        imgDungeon.Show(row.texImage);
        imgIcon.Show(row.icon);
        txtAllianceName.ShowName(team.AllianceName);
        txtLevel.Say("#1_level_1", row.explore_level);
        txtName.Say(row.explore_name);
        monoStrength.Show(team.RemainHpCount, team.Hp);
        txtMemberCount.Text = $"{team.MemberCount}";
        attackCount.Text = $"{team.ByAttackCount}";
        attackLockCount.Text = $"{team.ByLockedCount}";
        txtNeedPower.Text = team.RecommendPower.ToLargeString();
        txtAllianceExp.Text = team.RemainAllianceExp.ToLargeString();
        txtDevote.Text = team.RemainMemberDevote.ToLargeString();
        // Only an AllianceTargetTeamInfo carries the expiry flag; other teams skip it. It is set
        // before cameHome, so the caller already finds it there.
        txtBackLeftTime.Show(team.BackRemainTime, ended: () =>
        {
            (team as AllianceTargetTeamInfo)?.IsExpiry = true;
            cameHome?.Invoke();
        });
    }
}
