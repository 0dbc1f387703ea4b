namespace Realm.Features.Hunting;

/// <summary>The hunting grounds with their pets and bosses, and the boss that the whole world fights.</summary>
static class HuntingRules
{
    const long BossBlood = 100_000;

    static readonly Period s_hunt = new(2 * Period.Hour, Period.Hour), s_worldBoss = new(Period.Hour, 20 * Period.Minute);

    internal sealed class HuntingFile
    {
        public List<Common_HuntingPetInfo> Pets = [];
        public List<Common_HuntingBossHeroInfo> Heroes = [];
        public Common_HuntingRoundBossInfo Boss = new();
        public long Round { get; set; } = 1;
        public int Attacks { get; set; }
    }

    [Handles]
    internal static GS2GC_002_016_RetHuntingPet Pets(GC2GS_002_016_ReqHuntingPet request, Player player) => new(player.Get<HuntingFile>().Pets);

    [Handles]
    internal static GS2GC_002_025_RetHuntingBoss Boss(GC2GS_002_025_ReqHuntingBoss request, Player player)
    {
        var (file, clock) = (player.Get<HuntingFile>(), player.Clock);
        if (file.Boss.bossId == 0 && player.Tables.huntingBossRefCore.Keys.FirstOrDefault() is > 0 and var first)
            file.Boss = new(first, BossBlood, BossBlood);
        return new(s_hunt.MsToStart(clock), s_hunt.MsToEnd(clock), file.Round, file.Boss, file.Heroes, 0, file.Attacks);
    }

    [Handles]
    internal static GS2GC_026_001_RetWorldBossTime WorldBoss(GC2GS_026_001_ReqWorldBossTime request, Player player)
    {
        var clock = player.Clock;
        return new(new() { timeToStartMs = s_worldBoss.MsToStart(clock), timeToEndMs = s_worldBoss.MsToEnd(clock) }, 0);
    }
}
