namespace Realm.Core;

/// <summary>The realm's time, which follows the machine's and can be moved on.</summary>
public sealed class RealmClock
{
    const long DayMs = 24 * 3600_000, HourMs = 3600_000;

    sealed class Lead
    {
        public long Ms;
    }

    readonly Store _store;
    long _lead, _day;
    bool _isStopped;

    public RealmClock(Store store, MainThread main)
    {
        _store = store;
        _lead = store.Get<Lead>().Ms;
        _day = Day;
        Watch();

        void Watch()
        {
            if (_isStopped)
                return;
            Check();
            main.After(Math.Clamp(MsToMidnight / 1000.0, 0.1, 60), Watch);
        }
    }

    /// <summary>Milliseconds since 1970.</summary>
    public long NowMs => Time.UtcMs + _lead;

    /// <summary>The realm's zone, in whole hours east of UTC.</summary>
    public int Zone => (int)(OffsetMs / HourMs);

    /// <summary>What its clocks are ahead of that.</summary>
    public int RestOfZoneMs => (int)(OffsetMs % HourMs);

    /// <summary>Counts on at each midnight of the realm.</summary>
    public long Day => (NowMs + OffsetMs) / DayMs;

    public long LastMidnightMs => Day * DayMs - OffsetMs;
    public long MsToMidnight => LastMidnightMs + DayMs - NowMs;

    /// <summary>A new day has begun.</summary>
    public event Action? Midnight;

    long OffsetMs => (long)TimeZoneInfo.Local.GetUtcOffset(DateTimeOffset.FromUnixTimeMilliseconds(NowMs)).TotalMilliseconds;

    /// <summary>Lets time leap ahead.</summary>
    public void MoveOn(long ms)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(ms);
        _store.Get<Lead>().Ms = _lead += ms;
        Check();
    }

    internal void Stop() => _isStopped = true;

    void Check()
    {
        if (Day <= _day)
            return;
        _day = Day;
        Midnight?.Invoke();
    }
}
