namespace Realm.Features.Heroes;

/// <summary>The player's heroes, with their training and the draws they come from.</summary>
static class HeroRules
{
    const int TrainSlots = 1;

    internal sealed class HeroFile
    {
        public List<Common_HeroInfo> Heroes = [];
        public List<long> DrawnGroups = [];
        public List<Common_TrainSlot> Training = [.. Enumerable.Range(1, TrainSlots).Select(static slot => new Common_TrainSlot(slot, 0, 0))];
        public List<Common_HeroRollLog> Rolls = [];
    }

    [Handles]
    internal static GS2GC_007_001_RetHeroList Heroes(GC2GS_007_001_ReqHeroList request, Player player) =>
        new(player.Get<HeroFile>().Heroes, player.Get<HeroFile>().DrawnGroups);

    [Handles]
    internal static GS2GC_013_001_RetTainList Training(GC2GS_013_001_ReqTainList request, Player player) =>
        new(player.Get<HeroFile>().Training);

    [Handles]
    internal static GS2GC_002_042_RetHeroRollList Rolls(GC2GS_002_042_ReqHeroRollList request, Player player) =>
        new(player.Get<HeroFile>().Rolls, 0);
}
