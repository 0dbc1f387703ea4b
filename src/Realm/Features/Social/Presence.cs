namespace Realm.Features.Social;

/// <summary>Who is there, and how long the others have been away.</summary>
public static class Presence
{
    sealed class PresenceFile
    {
        public long SeenMs;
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
        var hours = Enumerable.Range(0, 72).FirstOrDefault(ago => person.Dice($"there {hour - ago}").Hits(3000), 72);
        return hours == 0 ? 0 : (int)Math.Max(1, ((hours - 1) * Period.Hour + sinceFull) / Period.Second);
    }

    [On]
    internal static void Note(LocalRealm realm, Pulse pulse)
    {
        if (pulse.Every(60))
            realm.Players.Online.ForEach(static player => player.Get<PresenceFile>().SeenMs = player.Clock.NowMs);
    }
}
