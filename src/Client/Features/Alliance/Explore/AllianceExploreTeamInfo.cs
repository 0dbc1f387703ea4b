/*
 * Turns the server's record of one member's dispatch into what windows read: the member, the
 * heroes and their summed power. The constructor and later updates both go through updateInfo,
 * which looks the member up first and then wraps each hero with it as its owner.
 */
namespace Client.Features.Alliance;

/// <summary>One member's part of an expedition.</summary>
public sealed class AllianceExploreTeamInfo
{
    public AllianceExploreTeamInfo(Common_AllianceExploreTeam team) => updateInfo(team);

    public long Id { get; private set; }

    /// <summary>Null for one who has left the alliance.</summary>
    public AllianceMemberInfo? Member { get; private set; }

    public List<DispatchHeroInfo> DispatchHeroList { get; private set; } = [];

    /// <summary>Of the expedition.</summary>
    public bool IsLeader { get; private set; }

    public long TotalPower => DispatchHeroList.Sum(static hero => hero.power);

    /// <summary>
    /// Strongest first, the reverse of DispatchHeroInfo.sortByPower, which starts with the weakest.
    /// </summary>
    public static int sortByPower(AllianceExploreTeamInfo a, AllianceExploreTeamInfo b) => b.TotalPower.CompareTo(a.TotalPower);

    public void updateInfo(Common_AllianceExploreTeam team)
    {
        Id = team.cid;
        IsLeader = team.isLeader;
        // Without an alliance at hand Member keeps its earlier value, which is null on a new
        // object. This must come before the heroes, since their lambda reads Member.
        if (AllianceComponent.instance.GetAllianceInfo() is { } alliance)
            Member = alliance.GetMemberInfo(Id);
        DispatchHeroList = team.dispatchHeroList.ConvertAll(hero => new DispatchHeroInfo(hero, Member));
    }
}

public sealed class DispatchHeroInfo(Common_AllianceDispatchHero hero, AllianceMemberInfo? owner)
{
    public long heroId => hero.heroId;
    public HeroRefObj? heroRefObj => GRefdataCoreMgr.instance.heroRefCore.getRef(heroId);
    public long power => hero.power;
    public long heroLevel => hero.heroLevel;
    public AllianceMemberInfo? member => owner;

    public static int sortByPower(DispatchHeroInfo a, DispatchHeroInfo b) => a.power.CompareTo(b.power);
    public static int sortByPowerDesc(DispatchHeroInfo a, DispatchHeroInfo b) => sortByPower(b, a);
}
