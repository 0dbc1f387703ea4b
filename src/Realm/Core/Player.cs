namespace Realm.Core;

/// <summary>
/// Someone who plays here, online or not. Rules get it with each request. A feature adds what it knows to answer
/// conditions in a part of this class, in its own folder.
/// </summary>
public sealed partial class Player : IAnswers, IPlayerState
{
    sealed class Today : DailyFile
    {
        protected override void Begin(Player player) => player.Raise(new DayBegins());
    }

    sealed class ThisWeek : WeeklyFile
    {
        protected override void Begin(Player player) => player.Raise(new WeekBegins());
    }

    internal Player(LocalRealm realm, long cid, long account)
    {
        Realm = realm;
        Cid = cid;
        Account = account;
    }

    public LocalRealm Realm { get; }
    public GRefdataCoreMgr Tables => Realm.Tables;
    public RealmClock Clock => Realm.Clock;
    public Random Dice => Realm.Dice;

    /// <summary>The player's number, by which everybody knows it.</summary>
    public long Cid { get; }

    public long Account { get; }
    public int Server => Person.ServerOf(Cid);
    public string Name => this.File().Name;
    public Tongue Tongue => Session?.Tongue ?? Realm.OwnTongue;
    public bool IsOnline => Session?.IsOnline == true;

    /// <summary>For conditions, formulas and effects that are about this player.</summary>
    public PlayerContext Context => field ??= new PlayerContext(this, Tables, Realm.Rules) { Dice = () => Dice };

    /// <summary>Each answer and push as its rule makes it, also one that is then undone; for tests.</summary>
    public event Action<_IKVProtocolStructure>? Pushed;

    internal Session? Session { get; set; }

    /// <summary>What the realm remembers of the player under this type.</summary>
    public T Get<T>() where T : class, new()
    {
        var file = Realm.Store.Get<T>(Cid);
        (file as RenewedFile)?.Renew(this);
        return file;
    }

    /// <summary>Sends a message that nobody asked for, as it is now; one who isn't there does without.</summary>
    public void Push(_IKVProtocolStructure message)
    {
        Pushed?.Invoke(message);
        Session?.Send(message);
    }

    /// <summary>Tells the rules that are marked <see cref="OnAttribute"/> for it.</summary>
    public void Raise(object news) => Realm.Hearers.Tell(this, news);

    /// <summary>Asks the rules that are marked <see cref="AddsAttribute"/> for it.</summary>
    public long Sum(object question) => Realm.Hearers.Tell(this, question);

    /// <summary>Raises the news at that time, also if the player is away then. Equal news that still waits is moved there.</summary>
    public void At<T>(long dueMs, T news) where T : class => Realm.Agenda.Plan(Cid, dueMs, news);

    public void After<T>(long ms, T news) where T : class => At(Clock.NowMs + ms, news);
    public void Cancel(object news) => Realm.Agenda.Cancel(Cid, news);

    /// <summary>As others see the player.</summary>
    public Person ToPerson() => new(
        Realm, Cid, Name, (int)this.Param(EPlayerParam.LEVEL), this.VipLevel(), this.Param(EPlayerParam.NATION_POWER),
        this.Param(EPlayerParam.PLAYER_CHAR_ID), Face(), this.Param(EPlayerParam.ICON_BGK));

    /// <summary>Begins the day, and renews the other files from which the client may hold what is out of date.</summary>
    internal void Renew()
    {
        Realm.Store.Peek<Today>(Cid);
        Realm.Store.Peek<ThisWeek>(Cid);
        foreach (var file in Realm.Store.Known<RenewedFile>(Cid, file => file.IsStale(Clock)))
            file.Renew(this);
    }

    /// <summary>
    /// The icon that others see. The default one means "the face of my figure", which most clients can't look up: they get
    /// the icon of that figure.
    /// </summary>
    long Face()
    {
        var icon = this.Param(EPlayerParam.ICON);
        return Tables.playerIconCore.getRef(icon)?.icon_type != EPlayerIconType.DEFAULT ? icon
            : Tables.playerChooseActorRefCore.getRef(this.Param(EPlayerParam.PLAYER_CHAR_ID))?.player_icon_id ?? icon;
    }

    void IAnswers.Answer(_IKVProtocolStructure message) => Push(message);
}
