namespace Realm.Features.Arena;

/// <summary>The arena with its seasons, and the wine that is won there.</summary>
static class ArenaRules
{
    /// <summary>Between two seasons the tops are honoured.</summary>
    static readonly Period s_season = new(7 * Period.Day, 6 * Period.Day);

    internal sealed class ArenaFile
    {
        public List<Common_ArenaDefenceRecord> Defences = [];
        public List<Common_ArenaFoeInfo> Foes = [];
        public List<Common_WineInfo> Wines = [];
    }

    [Handles]
    internal static GS2GC_021_014_RetSeasonInfo Season(GC2GS_021_014_ReqSeasonInfo request, Player player)
    {
        var clock = player.Clock;
        var (number, end) = (s_season.Number(clock), clock.NowMs + s_season.MsToEnd(clock));
        var start = end - s_season.OpenMs;
        var close = start + s_season.EveryMs;
        return new(new((int)number, Math.Max(0, start - clock.NowMs), end - clock.NowMs, close - clock.NowMs, start, end, close));
    }

    [Handles]
    internal static GS2GC_021_009_RetDefenceList Defences(GC2GS_021_009_ReqDefenceList request, Player player) =>
        new(player.Get<ArenaFile>().Defences);

    [Handles]
    internal static GS2GC_021_011_RetFoeList Foes(GC2GS_021_011_ReqFoeList request, Player player) => new(player.Get<ArenaFile>().Foes);

    [Handles]
    internal static GS2GC_047_001_RetWineList Wines(GC2GS_047_001_ReqWineList request, Player player) => new(player.Get<ArenaFile>().Wines);
}
