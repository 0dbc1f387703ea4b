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

    /// <summary>When the world last changed: all that it remembers happened until then.</summary>
    sealed class Moment
    {
        public long MachineMs;

        /// <summary>By how much the world was ahead of the machine, without what testers have added.</summary>
        public long AheadMs;
    }

    readonly LocalRealm _realm;
    readonly WorldZone _zone;
    long _aheadMs;

    internal RealmClock(LocalRealm realm)
    {
        _realm = realm;
        _zone = new WorldZone(realm.Store, realm.Turns);
        var last = realm.Store.Peek<Moment>();
        _aheadMs = AheadAfter(last.AheadMs, Time.UtcMs - last.MachineMs);
        realm.Store.Saving += Remember;
    }

    /// <summary>Milliseconds since 1970. For a timed rule it is the time that it was due at, however late it runs.</summary>
    public long NowMs => DueMs ?? Time.UtcMs + _aheadMs + _realm.Store.Peek<Lead>().Ms;

    /// <summary>The realm's zone, in whole hours east of UTC.</summary>
    public int Zone => (int)(_zone.OffsetAt(NowMs) / Period.Hour);

    /// <summary>By how much the realm's clocks are ahead of the whole hours in <see cref="Zone"/>.</summary>
    public int RestOfZoneMs => (int)(_zone.OffsetAt(NowMs) % Period.Hour);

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
            _realm.Turns.WhenSaved(_realm.Calendar.AfterLeap);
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
        var moment = _realm.Store.Get<Moment>();
        moment.MachineMs = Time.UtcMs;
        moment.AheadMs = _aheadMs;
    }

    /// <summary>What is left of a lead after a rest that took so long by the machine's clock.</summary>
    /// <remarks>
    /// Nobody knows whether the date has come on because time has passed or because the clock was put right. So half of a rest
    /// counts, and a day at most. A lead of more than a week would cost players every other day for too long: there a whole day
    /// counts.
    /// </remarks>
    static long AheadAfter(long aheadMs, long restMs)
    {
        var leastMs = aheadMs - restMs;
        // A clock that was far behind is right again.
        if (restMs > Period.Day && leastMs < 2 * Period.Day)
            return Math.Max(0, leastMs);
        return Math.Max(0, leastMs + Math.Clamp(aheadMs > Period.Week ? restMs : restMs / 2, 0, Period.Day));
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
