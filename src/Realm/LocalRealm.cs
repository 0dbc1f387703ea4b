namespace Realm;

/// <summary>
/// A world to play in on one's own machine: login, game and chat server on loopback. It speaks the protocol of the real
/// servers and keeps its world in one file. Everything in it runs on the thread that made it.
/// </summary>
public sealed partial class LocalRealm : IDisposable
{
    const string TableBundle = "refdata/game_refdata.qpk";

    readonly LoginServer _login;
    GRefdataCoreMgr? _tables;
    People? _people;

    /// <param name="folder">Holds realm.db.</param>
    public LocalRealm(string folder)
    {
        Store = new Store(Main, Path.Combine(folder, "realm.db"));
        Clock = new RealmClock(Store, Main);
        Players = new Players(this);
        Accounts = new Accounts(Store, Main);
        Registration.Register(Rules);
        SessionRules = new RealmDispather(Rules, Route.GC2GS, static mainOrder => mainOrder == 1);
        GameRules = new RealmDispather(Rules, Route.GC2GS, static mainOrder => mainOrder != 1);
        (_login, Game, Chat) = (new LoginServer(this), new GameServer(this), new ChatServer(this));
        Start();
    }

    public Store Store { get; }
    public RealmClock Clock { get; }
    public Players Players { get; }

    /// <summary>The realm's own people.</summary>
    public People People => _people ??= new People(this);

    /// <summary>The tables of the game, by which the rules count.</summary>
    public GRefdataCoreMgr Tables => _tables ??= ReadTables();

    public Trouble Trouble { get; } = new();
    public int LoginPort => _login.Port;

    /// <summary>The version of the client's configuration that the login server tells.</summary>
    public string ClientVersion { get; set; } = "latest";

    internal MainThread Main { get; } = World.Current.Main;
    internal Registry Rules { get; } = new();
    internal RealmDispather SessionRules { get; }
    internal RealmDispather GameRules { get; }
    internal Accounts Accounts { get; }
    internal GameServer Game { get; }
    internal ChatServer Chat { get; }

    IEnumerable<Server> Servers => [_login, Game, Chat];

    /// <summary>Opens the servers again, on the ports they had.</summary>
    public void Start()
    {
        foreach (var server in Servers)
            server.Start();
    }

    /// <summary>Closes the servers; the world stays.</summary>
    public void Stop()
    {
        foreach (var server in Servers)
            server.Stop();
    }

    /// <summary>Breaks all connections.</summary>
    public void Cut()
    {
        foreach (var server in Servers)
            server.Cut();
    }

    public void Dispose()
    {
        Stop();
        Clock.Stop();
        Store.Dispose();
    }

    static GRefdataCoreMgr ReadTables()
    {
        var tables = new GRefdataCoreMgr();
        if (Bundle.Find(TableBundle) is { } bundle)
            tables.ReadAll(name => bundle.Load<DataAsset>(name)?.Text);
        return tables;
    }
}
