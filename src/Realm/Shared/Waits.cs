/*
 * Stores each wait as its end on the player's clock, so nothing has to tick here. A started wait
 * is pushed at once; a leap of the clock pushes them all again, since it changes the seconds left.
 */
namespace Realm.Shared;

/// <summary>The times that a player must wait. Clients count them down by themselves.</summary>
public static class Waits
{
    sealed class WaitFile
    {
        public Dictionary<EPlayerTickingCD, Wait> Waits = [];
    }

    sealed record Wait(int Seconds, long EndMs);

    /// <summary>Lets the player wait, from now on.</summary>
    public static void StartWait(this Player player, EPlayerTickingCD type, int seconds)
    {
        var wait = new Wait(seconds, player.Clock.NowMs + seconds * Period.Second);
        // Starting again replaces the earlier wait, even a longer one.
        player.Get<WaitFile>().Waits[type] = wait;
        player.Push(new GS2GC_016_050_OnPlayerCdChged(ToInfo(player, type, wait)));
    }

    /// <summary>
    /// Without an entry the comparison with null gives false.
    /// </summary>
    public static bool IsWaiting(this Player player, EPlayerTickingCD type) =>
        player.Get<WaitFile>().Waits.GetValueOrDefault(type)?.EndMs > player.Clock.NowMs;

    [On]
    internal static void Retell(Player player, ClockLeapt leap)
    {
        // Ended waits go too, with 0 left, since the leap may have ended them.
        foreach (var (type, wait) in player.Get<WaitFile>().Waits)
            player.Push(new GS2GC_016_050_OnPlayerCdChged(ToInfo(player, type, wait)));
    }

    internal static List<Common_PlayerTickingCD> All(Player player) =>
        [.. player.Get<WaitFile>().Waits.Where(one => player.IsWaiting(one.Key)).Select(one => ToInfo(player, one.Key, one.Value))];

    /// <summary>
    /// Rounds up: 1 ms left gives (1 + 999) / 1000 = 1, so 0 means ended.
    /// </summary>
    static Common_PlayerTickingCD ToInfo(Player player, EPlayerTickingCD type, Wait wait) =>
        new((int)type, (int)Math.Max(0, (wait.EndMs - player.Clock.NowMs + 999) / 1000), wait.Seconds);
}
