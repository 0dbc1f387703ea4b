namespace Realm.Core;

/// <summary>Lets midnights and what was planned happen in their order, each once and in a turn of its own.</summary>
sealed class Calendar(LocalRealm realm)
{
    const int TicksASecond = 10;

    /// <summary>
    /// Days that are longer ago are leapt over, or a start with a wrong date would take minutes. What was planned for them happens
    /// all the same, and what follows from that when the leap is over.
    /// </summary>
    const int MostDays = 366;

    /// <summary>What comes later than that was slept over.</summary>
    const long LateMs = Period.Second;

    sealed class Days
    {
        public long First, Last;
    }

    long _ticks;
    bool _isStopped;
    Action? _tick;

    /// <summary>Nothing new is planned for a time before.</summary>
    public long LeaptToMs { get; private set; }

    /// <summary>The day on which the world was made.</summary>
    public long FirstDay => realm.Store.Peek<Days>().First;

    /// <summary>Days since the world was made.</summary>
    public long Age => realm.Store.Peek<Days>().Last - realm.Store.Peek<Days>().First;

    public void Start()
    {
        // A clock without its date may say 1970, whose first day would count as none.
        realm.Clock.GoOnFrom(Math.Max(1, realm.Store.Peek<Days>().Last));
        if (realm.Store.Peek<Days>().Last == 0)
            realm.Turns.Try("the first day", () =>
            {
                realm.Store.Get<Days>().First = realm.Store.Get<Days>().Last = realm.Clock.Day;
                realm.TakeNames();
            });
        CatchUp();
        realm.Turns.Try("the start", () => realm.Raise(new RealmOpens()));
        realm.Main.After(1.0 / TicksASecond, Tick);
    }

    public void Stop() => _isStopped = true;

    /// <summary>Brings the world up to now, and then those who are online, however many days that were.</summary>
    /// <param name="hasLeapt">The clock was moved on.</param>
    public void CatchUp(bool hasLeapt = false)
    {
        var clock = realm.Clock;
        var now = clock.NowMs;
        var firstDay = clock.Day - MostDays;
        LeaptToMs = clock.StartOf(firstDay);
        var isSaved = realm.Store.Peek<Days>().Last >= firstDay
            || realm.Turns.Try("a leap over years", () => realm.Store.Get<Days>().Last = firstDay) == null;
        while (isSaved
            && clock.StartOf(realm.Store.Peek<Days>().Last + 1) is var midnight
            && Math.Min(midnight, realm.Agenda.NextMs) is var due
            && due <= now)
        {
            clock.DueMs = due;
            isSaved = due == midnight ? Pass("midnight", BeginDay) : Pass("a timed rule", realm.Agenda.Next);
            clock.DueMs = null;
            // What was pushed meanwhile counts from then.
            hasLeapt |= isSaved && now - due > LateMs;
        }
        foreach (var player in realm.Players.Online)
        {
            realm.Turns.Try("a player's new day", player.Renew);
            if (hasLeapt)
                realm.Turns.Try("a leap of the clock", () =>
                {
                    // First, since the client adds what is left of a time to this clock.
                    player.Session?.Greet();
                    player.Raise(new ClockLeapt());
                });
        }
    }

    /// <summary>What fails is passed over, or it would hold up time for ever. What only can't be saved waits.</summary>
    bool Pass(string what, Action<bool> step) => realm.Turns.Try(what, () => step(true)) is not { } refusal
        || refusal.Code != Refusal.Unsaved && realm.Turns.Try(what, () => step(false)) == null;

    void BeginDay(bool isTold)
    {
        var day = ++realm.Store.Get<Days>().Last;
        if (!isTold)
            return;
        realm.Raise(new DayBegins());
        if (day == realm.Clock.Week * 7 - 3)
            realm.Raise(new WeekBegins());
    }

    void Tick()
    {
        if (_isStopped)
            return;
        realm.Main.After(1.0 / TicksASecond, _tick ??= Tick);
        var isSecond = ++_ticks % TicksASecond == 0;
        if (isSecond || realm.Agenda.NextMs <= realm.Clock.NowMs)
            CatchUp();
        if (isSecond && realm.Players.Online.Count > 0)
            realm.Turns.Try("the pulse", () => realm.Raise(new Pulse(_ticks / TicksASecond)));
    }
}
