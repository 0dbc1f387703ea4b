namespace Realm.Core;

/// <summary>
/// Somebody whom others meet: a player, or one of the realm's own people. Every list takes its figures from here. A feature
/// adds its facts with an <see cref="OnAttribute"/> rule that fills them into the profile or the <see cref="Membership"/>.
/// </summary>
public sealed record Person(
    LocalRealm Realm, long Cid, string Name, int Level, int VipLevel, long Power, long Actor, long Icon, long IconFrame)
{
    /// <summary>Clients read the server from the last four digits of an id.</summary>
    const int Servers = 10_000;

    const int FirstMaster = 40;

    public GameServerInfo Server => GameServers.Find(ServerOf(Cid));
    public string ServerName => Server.Name;

    /// <summary>
    /// The ranks since somebody of the realm became a master. In these their deeds grow far beyond their rank, or a keen player would
    /// have no rival after a week.
    /// </summary>
    public int Mastery => Math.Max(0, Level - FirstMaster);

    /// <summary>Null for one of the realm's own people.</summary>
    public Player? Player => Realm.Players.Find(Cid);

    public Membership Alliance => Fill(new Membership());

    /// <summary>All that others may know.</summary>
    public Common_OtherPlayerInfo Profile()
    {
        var alliance = Alliance;
        return Fill(
            new Common_OtherPlayerInfo
            {
                cid = Cid,
                lvl = Level,
                vipLvl = VipLevel,
                name = Name,
                nationPower = Power,
                actorId = Actor,
                iconId = Icon,
                iconBgkId = IconFrame,
                usTypeId = Server.TypeId,
                allianceId = alliance.Id,
                allianceName = alliance.Name,
            });
    }

    /// <summary>Hands the facts to the rules that are marked <see cref="OnAttribute"/> for them.</summary>
    public T Fill<T>(T facts) where T : class
    {
        Realm.Hearers.Tell(this, facts);
        return facts;
    }

    /// <summary>Asks the rules that are marked <see cref="AddsAttribute"/> for it.</summary>
    public long Sum(object question) => Realm.Hearers.Tell(this, question);

    /// <summary>
    /// Dice for one matter, such as "heroes". For the same person and matter they always fall the same, so each feature
    /// can make up its part of a person anew whenever it is asked.
    /// </summary>
    public Random Dice(string matter) => DiceOf(Cid, matter);

    public override string ToString() => $"{Realm.OwnTongue.Say(Name)} ({Cid})";

    internal static long CidOf(long number, int server) => number * Servers + server;
    internal static long NumberOf(long cid) => cid / Servers;
    internal static int ServerOf(long cid) => (int)(cid % Servers);

    internal static Random DiceOf(long cid, string matter)
    {
        // Seeds that lie evenly apart would give throws that do.
        var seed = (ulong)cid;
        foreach (var letter in matter)
            seed = (seed ^ seed >> 29 ^ letter) * 0x9E3779B97F4A7C15;
        return new Random((int)(seed >> 33));
    }
}

/// <summary>Asks for the power of one of the realm's own people.</summary>
public sealed record PersonPower;

/// <summary>A person's alliance; 0 and no name for none.</summary>
public sealed class Membership
{
    public long Id { get; set; }
    public string Name { get; set; } = "";
}
