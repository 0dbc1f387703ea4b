using Realm.Features.Rankings;

namespace Realm.Features.Alliance;

/// <summary>News for a player.</summary>
sealed record AllianceJoined(long Id);

sealed record AllianceLeft(long Id);

sealed record AllianceRose(long Level);

/// <summary>News for the realm, of players and of its own people, however they have left.</summary>
sealed record MemberLeft(Person Who);

/// <summary>For the realm, while the alliance still stands.</summary>
sealed record AllianceEnds(AllianceFile Alliance);

/// <summary>The alliances of each server, and who belongs to which.</summary>
static class Alliances
{
    /// <summary>An id is short enough to be typed, and begins with that of the server.</summary>
    const int MostOnServer = 1000;

    sealed class AllianceBook
    {
        public List<AllianceFile> All = [];

        /// <summary>0 until the realm's people have founded theirs.</summary>
        public long LastNumber;
    }

    public static int ServerOf(long alliance) => (int)(alliance / MostOnServer);

    /// <summary>In the order in which those of a server were founded.</summary>
    public static int NumberOf(long alliance) => (int)(alliance % MostOnServer);

    /// <summary>Only to be read. Those of a server on which nothing has happened yet are never saved.</summary>
    public static List<AllianceFile> ReadAlliances(this LocalRealm realm, int server)
    {
        var book = realm.Store.Peek<AllianceBook>(server);
        if (book.LastNumber == 0)
            book.All = [.. OldAlliances.Found(realm, server, () => server * (long)MostOnServer + ++book.LastNumber)];
        foreach (var alliance in book.All)
            alliance.Realm = realm;
        return book.All;
    }

    public static List<AllianceFile> EditAlliances(this LocalRealm realm, int server)
    {
        realm.Store.Get<AllianceBook>(server);
        return realm.ReadAlliances(server);
    }

    public static AllianceFile NewAlliance(this LocalRealm realm, int server)
    {
        var all = realm.EditAlliances(server);
        var number = ++realm.Store.Get<AllianceBook>(server).LastNumber;
        Refusal.Unless(number < MostOnServer, Refusal.Full);
        all.Add(new() { Realm = realm, Id = server * (long)MostOnServer + number, FoundedMs = realm.Clock.NowMs });
        return all[^1];
    }

    /// <summary>Only to be read; on any server.</summary>
    public static AllianceFile? ReadAlliance(this LocalRealm realm, long id) =>
        GameServers.Find(ServerOf(id)).Id == ServerOf(id) ? realm.ReadAlliances(ServerOf(id)).Find(one => one.Id == id) : null;

    /// <summary>Only to be read.</summary>
    public static AllianceFile? ReadAllianceOf(this LocalRealm realm, long cid) =>
        realm.ReadAlliances(Person.ServerOf(cid)).Find(one => one.Find(cid) != null);

    /// <summary>The player's, or null. Changes to it are saved.</summary>
    public static AllianceFile? Alliance(this Player player) =>
        player.Realm.ReadAllianceOf(player.Cid) is { } own ? player.Realm.EditAlliances(player.Server).Find(one => one == own) : null;

    /// <summary>Refuses the request of one who is no member, lacks the right, or names an alliance that isn't theirs.</summary>
    public static (AllianceFile Alliance, Member Me) AsMember(
        this Player player,
        Func<AlliancePositionRefObj, bool>? right = null,
        long? id = null)
    {
        var alliance = player.Alliance();
        Refusal.Unless(alliance != null && (id ?? alliance.Id) == alliance.Id, AllianceError.NotMember);
        var me = alliance.Find(player.Cid)!;
        Refusal.Unless(right?.Invoke(alliance.Rights(me)) != false, AllianceError.NoRight);
        return (alliance, me);
    }

    [On]
    internal static void Tell(Person person, Membership membership)
    {
        if (person.Realm.ReadAllianceOf(person.Cid) is { } alliance)
        {
            membership.Id = alliance.Id;
            membership.Name = alliance.Name;
        }
    }

    [On]
    internal static void Tell(LocalRealm realm, AllianceRoll roll) => roll.Alliances.AddRange(
        realm.ReadAlliances(roll.Server)
            .Select(static one => new RankedAlliance(
                one.Id,
                one.Name,
                (int)one.Level,
                one.Flag,
                one.Who(one.Leader),
                one.Members.ConvertAll(member => (one.Who(member), (int)one.Rights(member).position_id)))));
}
