namespace Realm.Features.Welfare;

/// <summary>What the gifts for coming back have in common.</summary>
static class WelfareRules
{
    /// <summary>The reward has been taken already.</summary>
    [Reason] public const int Taken = 13901;

    internal sealed class WelfareFile
    {
        public long FirstDay { get; set; }
    }

    /// <summary>The realm's day from which the player's first week and rounds of signing in are counted.</summary>
    public static long FirstDay(this Player player)
    {
        var file = player.Get<WelfareFile>();
        if (file.FirstDay == 0)
            file.FirstDay = player.Clock.Day;
        return file.FirstDay;
    }

    /// <summary>0 once that day has begun.</summary>
    public static long MsToDay(this RealmClock clock, long day) => Math.Max(0, clock.StartOf(day) - clock.NowMs);
}
