/*
 * Stores until when an account is closed, and pushes the time left to the player when it is set
 * and at each load.
 */
namespace Realm.Features.Profile;

/// <summary>Accounts that are closed for a time or for good. Their players are told at once, and at each login.</summary>
static class BanRules
{
    const long Forever = -1, Longest = int.MaxValue;

    sealed class BanFile
    {
        public long UntilMs;
    }

    [On]
    internal static void Load(Player player, PlayerLoads news) => Tell(player);

    [Command("closes their account for so many seconds, or with -1 for good; 0 opens it again")]
    internal static void Ban(Player player, long seconds)
    {
        if (seconds is < Forever or > Longest)
            throw new FormatException($"'{seconds}' is no time; {Forever} is for good");
        // The end is stored as a time, or as -1 for good. With 0 it is the present moment, which
        // Tell no longer counts as closed.
        player.Get<BanFile>().UntilMs = seconds == Forever ? Forever : player.Clock.NowMs + seconds * Period.Second;
        Tell(player);
    }

    static void Tell(Player player)
    {
        var until = player.Get<BanFile>().UntilMs;
        // Forever is tested first, since -1 would otherwise look like a time long past.
        if (until == Forever || until > player.Clock.NowMs)
            player.Push(new GS2GC_003_053_onCloseAccount(until == Forever ? Forever : until - player.Clock.NowMs));
    }
}
