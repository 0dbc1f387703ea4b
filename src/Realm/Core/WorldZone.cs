namespace Realm.Core;

/// <summary>The zone in which a world was made. Its days stay there, or a journey would bring a midnight twice.</summary>
sealed class WorldZone
{
    sealed class Home
    {
        public string Name = "";

        /// <summary>East of UTC, without summer time.</summary>
        public int Minutes;
    }

    readonly TimeZoneInfo _zone;

    public WorldZone(Store store, Turns turns)
    {
        if (store.Peek<Home>().Name == "")
            turns.Try("the world's zone", () =>
            {
                var home = store.Get<Home>();
                home.Name = TimeZoneInfo.Local.Id;
                home.Minutes = (int)TimeZoneInfo.Local.BaseUtcOffset.TotalMinutes;
            });
        _zone = Find(store.Peek<Home>());
    }

    /// <summary>By how much its clocks are ahead of UTC at that moment.</summary>
    public long OffsetAt(long ms) => (long)_zone.GetUtcOffset(DateTimeOffset.FromUnixTimeMilliseconds(ms)).TotalMilliseconds;

    public long DayAt(long ms) => (ms + OffsetAt(ms)) / Period.Day;

    /// <summary>The first millisecond of a day, also of one on which the clocks are put forward or back.</summary>
    public long StartOf(long day)
    {
        var midnight = day * Period.Day;
        var (before, after) = (midnight - OffsetAt(midnight - Period.Day), midnight - OffsetAt(midnight + Period.Day));
        return DayAt(Math.Min(before, after)) == day ? Math.Min(before, after) : Math.Max(before, after);
    }

    /// <summary>Each system has its own names. Under another, most often this machine still stands in the same zone.</summary>
    static TimeZoneInfo Find(Home home)
    {
        if (TimeZoneInfo.TryFindSystemTimeZoneById(home.Name, out var zone))
            return zone;
        var offset = TimeSpan.FromMinutes(home.Minutes);
        return TimeZoneInfo.Local.BaseUtcOffset == offset ? TimeZoneInfo.Local
            : TimeZoneInfo.CreateCustomTimeZone("world", offset, displayName: null, standardDisplayName: null);
    }
}
