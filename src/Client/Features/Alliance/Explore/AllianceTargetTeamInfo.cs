/*
 * Keeps the latest server record of a foreign expedition together with a local countdown of its
 * way home. Both subclasses feed the base through Take: a mark is first recast as the message for
 * targets, while a target hands over its own or starts from a mark. The properties read through
 * Team, so a Take renews them together.
 */
namespace Client.Features.Alliance;

/// <summary>Another alliance's expedition on its way home.</summary>
public abstract class AllianceForeignTeam
{
    protected Common_AllianceCanMarkTeam Team { get; private set; } = new();

    public long TeamId => Team.teamId;
    public long MemberCount => Team.teamMemberCount;
    public long RecommendPower => Team.teamPower;
    public AllianceExploreLevelRefObj? ExploreLevelRefObj => GRefdataCoreMgr.instance.allianceExploreLevelCore.getRef(Team.exploreLevel);
    public string AllianceName => Team.allianceName ?? "";
    public long RemainAllianceExp => Team.remainAllianceExp;
    public long RemainMemberDevote => Team.remainMemberDevote;
    public long ByLockedCount => Team.byMarkedCount;
    public long ByAttackCount => Team.byAttackedCount;
    /// <summary>
    /// With 25,000 left, RemainHpCount is 3 and this is 5,000; with 20,000 they are 2 and a full
    /// 10,000.
    /// </summary>
    public long Hp => new ExploreStrength(Team.remainBloodPer).Fill;
    public long RemainHpCount => new ExploreStrength(Team.remainBloodPer).Bars;
    public Deadline BackRemainTime { get; } = new();

    protected void Take(Common_AllianceCanMarkTeam team)
    {
        Team = team;
        BackRemainTime.Start(team.backRemainTimeMs);
    }

    /// <summary>
    /// Starts from what is left on the other's countdown, as the record's own time was true only on
    /// arrival: 60 s told 20 s ago must give 40.
    /// </summary>
    protected void Take(AllianceForeignTeam other)
    {
        Team = other.Team;
        BackRemainTime.Start(other.BackRemainTime.LeftMs);
    }
}

/// <summary>One that a member has marked.</summary>
public sealed class AllianceMarkTeamInfo : AllianceForeignTeam
{
    public AllianceMarkTeamInfo(Common_AllianceMarkTeam team) => updateInfo(team);

    /// <summary>
    /// The arguments go by position, with byAttackedCount ahead of byMarkedCount.
    /// </summary>
    public void updateInfo(Common_AllianceMarkTeam team) =>
        Take(
            new Common_AllianceCanMarkTeam(
                team.teamId, false, team.teamMemberCount, team.teamPower, team.exploreLevel, team.allianceName, team.byAttackedCount,
                team.byMarkedCount, team.leftBackTimeMs, team.remainAllianceExp, team.remainMemberDevote, team.teamRemainBloodPer));
}

/// <summary>One that can be marked or attacked.</summary>
public sealed class AllianceTargetTeamInfo : AllianceForeignTeam
{
    public AllianceTargetTeamInfo(Common_AllianceCanMarkTeam team) => updateInfo(team);
    /// <summary>
    /// Goes past updateInfo, so IsExpiry starts as false.
    /// </summary>
    public AllianceTargetTeamInfo(AllianceMarkTeamInfo marked) => Take(marked);

    /// <summary>It is home. Windows set it when they see its time run out.</summary>
    public bool IsExpiry { get; set; }

    public void updateInfo(Common_AllianceCanMarkTeam team)
    {
        Take(team);
        IsExpiry = team.isExpiry;
    }
}
