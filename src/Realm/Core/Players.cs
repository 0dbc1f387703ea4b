namespace Realm.Core;

/// <summary>All who play here, one for each account and server.</summary>
public sealed class Players
{
    /// <summary>Below are the realm's own people.</summary>
    const long FirstCid = 100_000;

    sealed class Roll
    {
        public List<Entry> Entries = [];
    }

    sealed record Entry(long Account, int Server);

    readonly LocalRealm _realm;
    readonly Dictionary<long, Player> _players = [];

    internal Players(LocalRealm realm)
    {
        _realm = realm;
        realm.Clock.Midnight += BeginDay;
    }

    public IEnumerable<Player> Online => _players.Values.Where(static player => player.IsOnline);

    public Player? Find(long cid)
    {
        if (_players.TryGetValue(cid, out var player))
            return player;
        var entries = _realm.Store.Get<Roll>().Entries;
        return cid >= FirstCid && cid < FirstCid + entries.Count && entries[(int)(cid - FirstCid)] is var entry
            ? _players[cid] = new Player(_realm, cid, entry.Account, entry.Server)
            : null;
    }

    /// <summary>The account's player on the server; a new one at first.</summary>
    public Player Of(long account, int server)
    {
        var entries = _realm.Store.Get<Roll>().Entries;
        var entry = new Entry(account, server);
        if (!entries.Contains(entry))
            entries.Add(entry);
        return Find(FirstCid + entries.IndexOf(entry))!;
    }

    public IEnumerable<Player> Of(long account) =>
        _realm.Store.Get<Roll>().Entries.Where(entry => entry.Account == account).Select(entry => Of(account, entry.Server)).ToList();

    /// <summary>Who isn't there meets the new day at the next login.</summary>
    void BeginDay()
    {
        foreach (var player in Online.ToList())
            foreach (var file in _realm.Store.Known<DailyFile>(player.Cid))
                file.Renew(player);
    }
}
