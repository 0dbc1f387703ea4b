namespace Realm.Core;

/// <summary>
/// The realm's own people, with whom a single player is in company. They are the same in every run, and grow with its days.
/// </summary>
public sealed class People
{
    const int Count = 150, HighestFirstLevel = 60;

    /// <summary>Each has one of the first looks. With more to choose from, everybody would get another face, too.</summary>
    const int Looks = 4;

    [Ref("saying")] const long FullName = 2001;

    readonly LocalRealm _realm;
    readonly Dictionary<int, (long Age, Person[] People)> _known = [];

    internal People(LocalRealm realm) => _realm = realm;

    /// <summary>Those of a server as they are today, without the players.</summary>
    public IReadOnlyList<Person> Of(int server)
    {
        var age = _realm.Calendar.Age;
        if (_known.TryGetValue(server, out var known) && known.Age == age)
            return known.People;
        var names = Names(_realm).ToArray();
        Person.DiceOf(server, "names").Shuffle(names);
        var people = names.Take(Count)
            .Select((name, at) => Make(Person.CidOf(at + 1, server), name, age, known.People?[at]))
            .ToArray();
        _known[server] = (age, people);
        return people;
    }

    /// <summary>Their figures follow from the tables, which have changed.</summary>
    internal void Recount() => _known.Clear();

    /// <summary>The same with the players who have a name.</summary>
    public List<Person> WithPlayers(int server) =>
        [
            .. Of(server),
            .. _realm.Players.All.Where(player => player.Server == server && player.Name != "").Select(static player => player.ToPerson()),
        ];

    /// <summary>One of them on any server, or a player.</summary>
    public Person? Find(long cid) =>
        Person.NumberOf(cid) is >= 1 and <= Count and var number
        && Person.ServerOf(cid) is var server
        && GameServers.Find(server).Id == server
            ? Of(server)[(int)number - 1]
            : _realm.Players.Find(cid)?.ToPerson();

    /// <summary>All that they may have.</summary>
    internal static IEnumerable<string> Names(LocalRealm realm) =>
        from family in realm.Names(ESayingUse.FAMILY_NAME)
        from name in realm.Names(ESayingUse.GIVEN_NAME)
        select Phrase.Of(FullName, family.Say(), name.Say());

    /// <summary>The latest of a kind of looks that the ranks up to this one have brought.</summary>
    public static long ByRank(GRefdataCoreMgr tables, int level, Func<PlayerLevelRefObj, long> look) =>
        Enumerable.Range(1, level)
            .Reverse()
            .Select(at => tables.playerLevelMap.getRef(at) is { } rank ? look(rank) : 0)
            .FirstOrDefault(static id => id != 0);

    /// <param name="before">As they were when they were asked for last.</param>
    Person Make(long cid, string name, long age, Person? before)
    {
        var dice = Person.DiceOf(cid, "person");
        var tables = _realm.Tables;
        // Many beginners, few masters; each grows at a pace of their own, and ever more slowly.
        var growth = 1 + HighestFirstLevel * Math.Pow(dice.NextDouble(), 2) + (0.2 + dice.NextDouble()) * (Math.Sqrt(age + 4) - 2);
        var level = (int)Math.Min(growth, tables.playerLevelMap.Keys.DefaultIfEmpty(1).Max());
        // A throw that nothing needs any more: without it everybody would get another face in the worlds that there are.
        dice.Next();
        var vipLevel = (int)(dice.NextDouble() * Math.Min(level / 5 + 1, 10));
        var actor = tables.playerChooseActorRefCore.Keys.ElementAtOrDefault(dice.Next(Looks));
        var head = tables.playerFashionRefCore.getRef(ByRank(tables, level, static rank => rank.fashion_id))?.head_icon_id
            .ElementAtOrDefault(tables.playerChooseActorRefCore.getRef(actor)?.player_param_fashion_subscript ?? 0) ?? 0;
        var person = new Person(
            _realm, cid, name, level, vipLevel, Power: 0, actor, head, ByRank(tables, level, static rank => rank.player_icon_bgk_id));
        // Their heroes follow from the level, and take long to count.
        return person with { Power = before?.Level == level ? before.Power : person.Sum(new PersonPower()) };
    }
}
