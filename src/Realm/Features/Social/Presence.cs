namespace Realm.Features.Social;

/// <summary>Who is there, and how long the others have been away.</summary>
public static class Presence
{
    const int MostHoursAway = 72;
    const long StayMs = 5 * Period.Minute;

    sealed class PresenceFile
    {
        public long SeenMs;
    }

    /// <summary>Of the realm's own people.</summary>
    sealed class WritersFile
    {
        /// <summary>When each has last written to a player.</summary>
        public SortedDictionary<long, long> WroteMs = [];
    }

    /// <summary>Who writes is there, and stays for some minutes.</summary>
    public static void NoteWriter(this Person person)
    {
        if (person.Player != null)
            return;
        var (wrote, now) = (person.Realm.Store.Get<WritersFile>().WroteMs, person.Realm.Clock.NowMs);
        foreach (var (cid, _) in wrote.Where(one => now - one.Value > MostHoursAway * Period.Hour).ToList())
            wrote.Remove(cid);
        wrote[person.Cid] = now;
    }

    /// <summary>0 for who is online. The realm's own people come and go by the hour.</summary>
    public static int SecondsAway(this Person person)
    {
        var now = person.Realm.Clock.NowMs;
        if (person.Player is { } player)
        {
            var seen = Math.Max(player.Get<PresenceFile>().SeenMs, player.Param(EPlayerParam.LAST_LOGIN_DATE) * Period.Second);
            return player.IsOnline ? 0 : (int)Math.Max(1, (now - seen) / Period.Second);
        }
        var (hour, sinceFull) = Math.DivRem(now, Period.Hour);
        var hours = Enumerable.Range(0, MostHoursAway)
            .FirstOrDefault(ago => person.Dice($"there {hour - ago}").Hits(3000), MostHoursAway);
        var awayMs = hours == 0 ? 0 : (hours - 1) * Period.Hour + sinceFull;
        if (person.Realm.Store.Peek<WritersFile>().WroteMs.TryGetValue(person.Cid, out var wroteMs))
            awayMs = Math.Min(awayMs, Math.Max(0, now - wroteMs - StayMs));
        return awayMs == 0 ? 0 : (int)Math.Max(1, awayMs / Period.Second);
    }

    [On]
    internal static void Note(LocalRealm realm, Pulse pulse)
    {
        if (pulse.Every(60))
            realm.Players.Online.ForEach(static player => player.Get<PresenceFile>().SeenMs = player.Clock.NowMs);
    }
}
