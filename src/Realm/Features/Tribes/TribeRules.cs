namespace Realm.Features.Tribes;

/// <summary>The player's tribes, what they levy, and the affairs and miracles of their people.</summary>
static class TribeRules
{
    const int LevySeconds = 8 * 3600;

    internal sealed class TribeFile
    {
        public List<Common_TribeInfo> Tribes = [];
        public Common_TribeLevyInfo Levy = new(10, 10, 10, 0, 0, 0);
        public long LevySinceMs;
        public List<Common_MiracleInfo> Miracles = [];
    }

    /// <summary>Nobody is without the first.</summary>
    public static List<Common_TribeInfo> Tribes(this Player player)
    {
        var tribes = player.Get<TribeFile>().Tribes;
        if (tribes.Count == 0 && player.Tables.tribeRefCore.Keys.FirstOrDefault() is > 0 and var first)
            tribes.Add(new Common_TribeInfo { tribeId = first, tribeLevel = 1 });
        return tribes;
    }

    [Handles]
    internal static GS2GC_002_041_RetTribeList Tribes(GC2GS_002_041_ReqTribeList request, Player player)
    {
        var (file, now) = (player.Get<TribeFile>(), player.Clock.NowMs);
        if (file.LevySinceMs == 0)
            file.LevySinceMs = now;
        var left = Math.Max(0, LevySeconds - (int)((now - file.LevySinceMs) / 1000));
        return new(player.Tribes(), file.Levy, LevySeconds, left, 0);
    }

    [Handles]
    internal static GS2GC_002_032_RetMiracleList Miracles(GC2GS_002_032_ReqMiracleList request, Player player) =>
        new(player.Get<TribeFile>().Miracles, player.Clock.MsToMidnight);

    [Handles]
    internal static GS2GC_040_001_RetAffairInfo Affairs(GC2GS_040_001_ReqAffairInfo request, Player player) =>
        new() { timeToNextRefreshMs = player.Clock.MsToMidnight };
}
