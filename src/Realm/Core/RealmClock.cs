namespace Realm.Core;

/// <summary>
/// The realm's time. It follows the machine's but never runs back: where the machine's is behind, the world goes on from where
/// it stopped.
/// </summary>
public sealed class RealmClock
{
    /// <summary>What testers have added. It stays.</summary>
    sealed class Lead
    {
        public long Ms;
    }

    /// <summary>When the world last changed, as its last moment: all that it remembers happened until then.</summary>
    /// <remarks>
    /// Where the machine's clock fell back, the moment before it stays until the clock is there again, give or take an hour.
    /// Then that one counts, and not what a wrong date brought in between.
    /// </remarks>
    sealed class Past
    {
        public List<Moment> Moments = [];
    }

    /// <param name="AheadMs">By how much the world was ahead of the machine, without what testers have added.</param>
    sealed record Moment(long MachineMs, long AheadMs);

    readonly LocalRealm _realm;
    readonly WorldZone _zone;
    long _aheadMs;

    internal RealmClock(LocalRealm realm)
    {
        _realm = realm;
        _zone = new WorldZone(realm.Store, realm.Turns);
        var (now, moments) = (Time.UtcMs, realm.Store.Peek<Past>().Moments);
        if (moments.Find(moment => moment.MachineMs <= now + Period.Hour) is { } known)
            _aheadMs = AheadAfter(known.AheadMs, now - known.MachineMs);
        if (moments is [.., var last])
            _aheadMs = Math.Max(_aheadMs, last.MachineMs + last.AheadMs - now);
        realm.Store.Saving += Remember;
    }

    /// <summary>Milliseconds since 1970. For a timed rule it is the time that it was due at, however late it runs.</summary>
    public long NowMs => DueMs ?? Time.UtcMs + _aheadMs + _realm.Store.Peek<Lead>().Ms;

    /// <summary>By how much the realm's clocks are ahead of UTC now.</summary>
    public int ZoneMs => (int)_zone.OffsetAt(NowMs);

    /// <summary>The realm's zone, in whole hours east of UTC.</summary>
    public int Zone => (int)(ZoneMs / Period.Hour);

    /// <summary>By how much the realm's clocks are ahead of the whole hours in <see cref="Zone"/>.</summary>
    public int RestOfZoneMs => (int)(ZoneMs % Period.Hour);

    /// <summary>Counts on at each midnight of the realm.</summary>
    public long Day => _zone.DayAt(NowMs);

    /// <summary>Counts on each Monday; 1970 began on a Thursday.</summary>
    public long Week => (Day + 3) / 7;

    public long LastMidnightMs => StartOf(Day);
    public long MsToMidnight => StartOf(Day + 1) - NowMs;
    public long MsToNextWeek => StartOf(Week * 7 + 4) - NowMs;

    internal long? DueMs { get; set; }

    /// <summary>The first millisecond of a day.</summary>
    public long StartOf(long day) => _zone.StartOf(day);

    /// <summary>Lets time leap ahead. All that it passes happens in its order, after the present turn.</summary>
    public void MoveOn(long ms)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(ms);
        _realm.Turns.Try("a leap of the clock", () =>
        {
            _realm.Store.Get<Lead>().Ms += ms;
            _realm.Turns.WhenSaved(() => _realm.Calendar.CatchUp(hasLeapt: true));
        });
    }

    /// <summary>Days don't run back either where this system knows the zone by other rules.</summary>
    internal void GoOnFrom(long lastDay)
    {
        _aheadMs += Math.Max(0, StartOf(lastDay) - NowMs);
        if (_aheadMs >= Period.Minute)
            Log.Warning($"The world is {TimeSpan.FromSeconds(_aheadMs / 1000)} ahead of this machine's clock and goes on from there.");
    }

    /// <summary>Goes with all that is saved, which takes no write of its own.</summary>
    internal void Remember()
    {
        var moments = _realm.Store.Get<Past>().Moments;
        moments.RemoveAll(static moment => moment.MachineMs <= Time.UtcMs);
        moments.Add(new Moment(Time.UtcMs, _aheadMs));
    }

    /// <summary>What is left of a lead after a rest that took so long by the machine's clock.</summary>
    /// <remarks>
    /// Nobody knows whether the date has come on because time has passed or because the clock was put right. So half of a rest
    /// counts, and a day at most. A lead of more than a week would cost players every other day for too long: there only
    /// its hours go, so that midnight is at midnight again.
    /// </remarks>
    static long AheadAfter(long aheadMs, long restMs)
    {
        var leftMs = Math.Max(0, aheadMs - Math.Max(restMs / 2, restMs - Period.Day));
        var daysMs = (leftMs + Period.Day - 1) / Period.Day * Period.Day;
        return aheadMs > Period.Week && restMs < 2 * Period.Day && daysMs <= aheadMs ? daysMs : leftMs;
    }

    /// <summary>Worlds led by whole days, and knew only that the next day hadn't begun.</summary>
    [Upgrade(10, Drops = ["RealmClock.Lead.Days"])]
    internal static void LeadByTime(LocalRealm realm)
    {
        var days = (long?)realm.Store.Former(Store.Everybody, "RealmClock.Lead")?["Days"] ?? 0;
        var endOfDay = realm.Clock.StartOf(realm.Calendar.FirstDay + realm.Calendar.Age + 1) - 1;
        realm.Clock._aheadMs = Math.Clamp(endOfDay - realm.Clock.NowMs, 0, days * Period.Day);
    }
}
