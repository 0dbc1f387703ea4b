namespace Realm.Features.Rankings;

/// <summary>Asked of each person: a feature <see cref="AddsAttribute"/> the score of its lists. Without one nobody is listed.</summary>
public sealed record RankScore(ERankID List);

/// <summary>Told to a person who is listed, for a feature whose rows show more than the score.</summary>
public sealed record RankExtra(ERankID List)
{
    public byte[]? Data { get; set; }
}

/// <summary>Told to the realm; the alliances put in those of that server.</summary>
public sealed record AllianceRoll(int Server)
{
    public List<RankedAlliance> Alliances { get; } = [];
}

/// <summary>Its score is the sum of its members'.</summary>
public sealed record RankedAlliance(long Id, string Name, int Level, long Flag, Person Leader, List<(Person Person, int Position)> Members);

public sealed record Placed<T>(int Place, T Who, long Score);

/// <summary>All rank lists. They are worked out when they are asked for, so they never disagree with what they count.</summary>
public static class Ranks
{
    const int UsualLimit = 100;

    public static long Score(this Person person, ERankID list) => person.Sum(new RankScore(list switch
    {
        ERankID.CROSS_NPOWER or ERankID.CROSS_GUILD => ERankID.GENERAL_NPOWER,
        ERankID.CROSS_INTIMACY => ERankID.GENERAL_INTIMACY,
        _ => list
    }));

    /// <summary>
    /// The list as the players of a server see it, the first first. Of those who have come equally far the strongest leads.
    /// </summary>
    public static List<Placed<Person>> Ranking(this LocalRealm realm, ERankID list, int server) =>
        Sort(
            realm,
            list,
            Servers(list, server).SelectMany(realm.People.WithPlayers),
            one => one.Score(list),
            static one => (-one.Power, one.Cid));

    public static List<Placed<RankedAlliance>> AllianceRanking(this LocalRealm realm, ERankID list, int server) =>
        Sort(realm, list, Servers(list, server).SelectMany(realm.Alliances), one => one.Score(list), static one => (0, one.Id));

    /// <summary>The player's, or in a list of alliances that of theirs. The place is 0 for who isn't listed.</summary>
    public static (int Place, long Score) Standing(this Player player, ERankID list) =>
        player.Realm.Standings(list, player.Server)(player);

    /// <summary>The same for all players of a server, who need the list only once.</summary>
    internal static Func<Player, (int Place, long Score)> Standings(this LocalRealm realm, ERankID list, int server)
    {
        if (realm.RanksAlliances(list))
        {
            var alliances = realm.AllianceRanking(list, server);
            return player => player.Standing(alliances);
        }
        var people = realm.Ranking(list, server);
        return player => player.Standing(people, list);
    }

    internal static (int Place, long Score) Standing(this Player player, List<Placed<Person>> all, ERankID list) =>
        (all.Find(one => one.Who.Cid == player.Cid)?.Place ?? 0, player.ToPerson().Score(list));

    internal static (int Place, long Score) Standing(this Player player, List<Placed<RankedAlliance>> all) =>
        player.ToPerson().Alliance.Id is var own && all.Find(one => one.Who.Id == own) is { } found ? (found.Place, found.Score) : (0, 0);

    internal static long Score(this RankedAlliance alliance, ERankID list) => alliance.Members.Sum(one => one.Person.Score(list));

    internal static bool RanksAlliances(this LocalRealm realm, ERankID list) =>
        realm.Tables.commRankRefCore.getRef((int)list)?.is_alliance_rank == true;

    internal static string NameOf(this LocalRealm realm, ERankID list) => realm.Tables.commRankRefCore.getRef((int)list)?.rank_name ?? "";

    internal static List<RankedAlliance> Alliances(this LocalRealm realm, int server)
    {
        var roll = new AllianceRoll(server);
        realm.Raise(roll);
        return roll.Alliances;
    }

    static IEnumerable<int> Servers(ERankID list, int server) =>
        list is >= ERankID.CROSS_NPOWER and <= ERankID.CROSS_INTIMACY ? GameServers.All.Select(static one => one.Id) : [server];

    /// <param name="order">Of those with equal scores.</param>
    static List<Placed<T>> Sort<T>(
        LocalRealm realm, ERankID list, IEnumerable<T> all, Func<T, long> score, Func<T, (long, long)> order) =>
    [
        .. all.Select(one => (Who: one, Score: score(one))).Where(static one => one.Score > 0)
            .OrderByDescending(static one => one.Score).ThenBy(one => order(one.Who))
            .Take(realm.Tables.commRankRefCore.getRef((int)list)?.limit_num ?? UsualLimit)
            .Select(static (one, at) => new Placed<T>(at + 1, one.Who, one.Score))
    ];
}
