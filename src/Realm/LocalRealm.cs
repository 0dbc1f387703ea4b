using Realm.Hosting;

namespace Realm;

/// <summary>
/// A world to play in on one's own machine: login, game and chat server on loopback. It speaks the protocol of the real
/// servers and keeps its world in one file. Everything in it runs on the thread that made it.
/// </summary>
public sealed partial class LocalRealm : IDisposable
{
    const string TableBundle = "refdata/game_refdata.qpk";

    /// <summary>Sayings. The text's is only what it is given, one for each language.</summary>
    [Ref("saying")] const long DamageTitle = 5001, DamageText = 5002;

    readonly LoginServer _login;
    readonly WorldLock _world;
    readonly WorldFile _file;
    readonly Tongue _english, _chinese;
    GRefdataCoreMgr? _tables;

    public LocalRealm(string folder, Action<Registry>? declare = null) : this(WorldLock.Take(folder), declare: declare) { }

    /// <param name="world">Is given back with the realm's end.</param>
    /// <param name="outlastsPower">Each save waits for the disk, which a realm under a virtual clock has no need of.</param>
    /// <param name="loginPort">Taken if it is free.</param>
    /// <param name="declare">Adds rules to the realm's own.</param>
    public LocalRealm(WorldLock world, bool outlastsPower = false, int loginPort = 0, Action<Registry>? declare = null)
    {
        declare?.Invoke(Rules);
        _world = world;
        _file = new WorldFile(world.Folder, outlastsPower, Main, Upgrades.Newest(Rules));
        Store = new Store(_file);
        _english = new Tongue(this, isChinese: false);
        _chinese = new Tongue(this, isChinese: true);
        Publisher = new(world.Folder, RealmContent.ClientNumber);
        Publisher.Changed += OnPublished;
        Turns = new Turns(Store, Main);
        Clock = new RealmClock(this);
        Agenda = new Agenda(this);
        Calendar = new Calendar(this);
        Hearers = new Hearers(Rules);
        Accounts = new Accounts(Store, Turns, Main);
        Players = new Players(this);
        People = new People(this);
        SessionRules = new RealmDispatcher(this, Route.GC2GS, static mainOrder => mainOrder == 1);
        GameRules = new RealmDispatcher(this, Route.GC2GS, static mainOrder => mainOrder != 1);
        _login = new LoginServer(this) { Port = loginPort };
        Game = new GameServer(this);
        Chat = new ChatServer(this);
        _file.Mishaps.ForEach(Tell);
        _file.Mended += Tell;
        Upgrades.Run(this);
        Calendar.Start();
        Start();
    }

    public Store Store { get; }
    public Turns Turns { get; }
    public RealmClock Clock { get; }
    public Players Players { get; }

    /// <summary>The realm's own people.</summary>
    public People People { get; }

    /// <summary>All chance comes from here, so that a seed repeats it.</summary>
    public Random Dice { get; set; } = new();

    /// <summary>The tables of the game, by which the rules count.</summary>
    public GRefdataCoreMgr Tables => _tables ??= ReadTables();

    /// <summary>In which the realm speaks to its machine's user, and to clients that name no language.</summary>
    public Tongue OwnTongue => TongueOf(SystemLanguage.IsChinese ? EZRLanguage.ZH_CN : EZRLanguage.EN_US);

    /// <summary>What was found damaged since the start.</summary>
    public IReadOnlyList<Mishap> Mishaps => _file.Mishaps;

    /// <summary>Its file has been damaged under its hands, which only a new start mends.</summary>
    public bool IsBroken => _file.IsBroken;

    public Trouble Trouble { get; } = new();
    public int LoginPort => _login.Port;

    /// <summary>The version of the client's configuration that the login server tells.</summary>
    public string ClientVersion { get; set; } = "latest";

    /// <summary>Empty without any.</summary>
    internal string MishapNotice => string.Join(" | ", Mishaps.Select(static mishap => mishap.Text));

    internal MainThread Main { get; } = World.Current.Main;
    internal Registry Rules { get; } = Declared();
    internal Hearers Hearers { get; }
    internal Agenda Agenda { get; }
    internal Calendar Calendar { get; }
    internal RealmDispatcher SessionRules { get; }
    internal RealmDispatcher GameRules { get; }
    internal Accounts Accounts { get; }
    internal AccountService AccountService => field ??= new(this);
    internal GameServer Game { get; }
    internal ChatServer Chat { get; }

    IEnumerable<Server> Servers => [_login, Game, Chat];

    /// <summary>All that a realm knows: messages, conditions and rules.</summary>
    public static Registry Declared()
    {
        var registry = new Registry();
        Protocol.Registration.Register(registry);
        global::Tables.Registration.Register(registry);
        Registration.Register(registry);
        return registry;
    }

    /// <summary>How a text reads in each language.</summary>
    public IEnumerable<string> Readings(string text) => [_english.Say(text), _chinese.Say(text)];

    public Tongue TongueOf(EZRLanguage language) => language is EZRLanguage.ZH_CN or EZRLanguage.ZH_TW ? _chinese : _english;

    /// <summary>Tells the rules that are marked <see cref="OnAttribute"/> for it.</summary>
    public void Raise(object news) => Hearers.Tell(this, news);

    /// <summary>Raises the news at that time, or at the next start. Equal news that still waits is moved there.</summary>
    public void At<T>(long dueMs, T news) where T : class => Agenda.Plan(Store.Everybody, dueMs, news);

    public void After<T>(long ms, T news) where T : class => At(Clock.NowMs + ms, news);

    /// <summary>Raises the news whenever the period opens or closes. To be said when the <see cref="RealmOpens"/>.</summary>
    public void Follow<T>(Period period, T news) where T : class => Agenda.Plan(Store.Everybody, period.NextChangeMs(Clock), news, period);

    public void Cancel(object news) => Agenda.Cancel(Store.Everybody, news);

    /// <summary>Opens the servers again, on the ports they had.</summary>
    public void Start()
    {
        foreach (var server in Servers)
            server.Start();
        AccountService.Start();
    }

    /// <summary>Closes the servers; the world stays.</summary>
    public void Stop()
    {
        foreach (var server in Servers)
            server.Stop();
        AccountService.Stop();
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
        Calendar.Stop();
        Turns.Try("the end", Clock.Remember);
        _file.Dispose();
        _world.Dispose();
    }

    /// <summary>At the login, which also reaches who has lost the account, and by mail. Later, since any rule may have met it.</summary>
    void Tell(Mishap mishap) => Main.Post(() =>
    {
        Noticed?.Invoke(MishapNotice);
        Turns.Try("telling of damage", () =>
        {
            foreach (var player in Players.All.Where(player => mishap.Owner == Store.Everybody || mishap.Owner == player.Cid))
                player.Mail(Phrase.Of(DamageTitle), Phrase.Of(DamageText, mishap.English, mishap.Chinese));
        });
    });

    GRefdataCoreMgr ReadTables()
    {
        var tables = new GRefdataCoreMgr();
        if (Bundle.Find(TableBundle) is { } bundle)
            tables.ReadAll(name => bundle.Bytes(name));
        if (Bundle.Find<DataAsset>(DialogAsset.AssetPath, DialogAsset.AssetObjName) is { } lines)
            tables.dialogRefCore.regDialogSqliteObj(new DialogRows(PackedDatabase.Open(lines.Bytes)));
        Patch(tables);
        return tables;
    }
}
