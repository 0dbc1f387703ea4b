namespace Realm.Core;

/// <summary>All who play here, one for each account and server.</summary>
public sealed class Players
{
    /// <summary>The number of the first player. Lower ones belong to the realm's own people.</summary>
    const long FirstNumber = 1000;

    sealed class Roll
    {
        public List<Entry> Entries = [];
    }

    sealed record Entry(long Account, int Server);

    readonly LocalRealm _realm;
    readonly Dictionary<(long Cid, long Account), Player> _players = [];

    internal Players(LocalRealm realm) => _realm = realm;

    public List<Player> Online => [.. _players.Values.Where(static player => player.IsOnline)];

    /// <summary>Also those who have no name yet.</summary>
    public List<Player> All => [.. Enumerable.Range(0, Entries.Count).Select(At)];

    List<Entry> Entries => _realm.Store.Peek<Roll>().Entries;

    public Player? Find(long cid) =>
        Person.NumberOf(cid) - FirstNumber is >= 0 and var at && at < Entries.Count && At((int)at) is var player && player.Cid == cid
            ? player
            : null;

    /// <summary>The account's player on the server; a new one at first.</summary>
    public Player Of(long account, int server)
    {
        var entry = new Entry(account, server);
        if (!Entries.Contains(entry))
            _realm.Store.Get<Roll>().Entries.Add(entry);
        return At(Entries.IndexOf(entry));
    }

    public IEnumerable<Player> Of(long account) => All.Where(player => player.Account == account);

    Player At(int at)
    {
        // With the account, since a place whose first player couldn't be saved goes to the next.
        var key = (Cid: Person.CidOf(FirstNumber + at, Entries[at].Server), Entries[at].Account);
        if (!_players.TryGetValue(key, out var player))
        {
            player = new Player(_realm, key.Cid, key.Account);
            _players[key] = player;
        }
        return player;
    }
}
