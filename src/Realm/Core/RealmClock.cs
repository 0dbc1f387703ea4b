namespace Realm.Core;

/// <summary>The realm's time, which follows the machine's and can be moved on.</summary>
public sealed class RealmClock
{
    sealed class Lead
    {
        public long Ms;

        /// <summary>Whole days, by which the machine's clock was put back since the world lived by it.</summary>
        public long Days;
    }

    readonly LocalRealm _realm;

    internal RealmClock(LocalRealm realm) => _realm = realm;

    /// <summary>Milliseconds since 1970. For a timed rule it is the time that it was due at, however late it runs.</summary>
    public long NowMs => DueMs ?? Time.UtcMs + _realm.Store.Peek<Lead>().Ms + _realm.Store.Peek<Lead>().Days * Period.Day;

    /// <summary>The realm's zone, in whole hours east of UTC.</summary>
    public int Zone => (int)(OffsetAt(NowMs) / Period.Hour);

    /// <summary>By how much the realm's clocks are ahead of the whole hours in <see cref="Zone"/>.</summary>
    public int RestOfZoneMs => (int)(OffsetAt(NowMs) % Period.Hour);

    /// <summary>Counts on at each midnight of the realm.</summary>
    public long Day => DayAt(NowMs);

    /// <summary>Counts on each Monday; 1970 began on a Thursday.</summary>
    public long Week => (Day + 3) / 7;

    public long LastMidnightMs => StartOf(Day);
    public long MsToMidnight => StartOf(Day + 1) - NowMs;
    public long MsToNextWeek => StartOf(Week * 7 + 4) - NowMs;

    internal long? DueMs { get; set; }

    /// <summary>Lets time leap ahead. All that it passes happens in its order, after the present turn.</summary>
    public void MoveOn(long ms)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(ms);
        _realm.Turns.Try("a leap of the clock", () =>
        {
            _realm.Store.Get<Lead>().Ms += ms;
            _realm.Turns.WhenSaved(_realm.Calendar.AfterLeap);
        });
    }

    /// <summary>
    /// Days only count on. After a start with the machine's clock far ahead they go on from there, or none would begin until
    /// the date has caught up.
    /// </summary>
    /// <remarks>
    /// While the world is ahead, nobody knows whether the date has come on because days have passed or because the clock was
    /// put right. So an absence counts for one day at most, the rest is taken off the lead, and one day of lead is let go.
    /// </remarks>
    internal void GoOnFrom(long lastDay)
    {
        var days = _realm.Store.Peek<Lead>().Days;
        var missing = lastDay - (Day - days);
        var needed = missing > 1 ? Math.Clamp(days, missing, missing + 1) : Math.Max(missing, 0);
        if (needed == days)
            return;
        _realm.Turns.Try("the days", () => _realm.Store.Get<Lead>().Days = needed);
        if (needed > 0)
            Log.Warning($"The world's days are {missing} ahead of this machine's clock, and go on from there.");
    }

    /// <summary>The first millisecond of a day, also of one on which the zone's clocks are put forward or back.</summary>
    public static long StartOf(long day)
    {
        var midnight = day * Period.Day;
        var (before, after) = (midnight - OffsetAt(midnight - Period.Day), midnight - OffsetAt(midnight + Period.Day));
        return DayAt(Math.Min(before, after)) == day ? Math.Min(before, after) : Math.Max(before, after);
    }

    static long DayAt(long ms) => (ms + OffsetAt(ms)) / Period.Day;

    static long OffsetAt(long ms) => (long)TimeZoneInfo.Local.GetUtcOffset(DateTimeOffset.FromUnixTimeMilliseconds(ms)).TotalMilliseconds;
}
