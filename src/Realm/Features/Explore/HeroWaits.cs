/*
 * Tracks the two waits that keep a hero busy: a stored end of rest, set after a raid, and the time
 * away with an expedition, looked up in the ExploreBook when asked. Of joins both into the one
 * message that Tell pushes and Load copies into the player's heroes.
 */
using Realm.Features.Heroes;

namespace Realm.Features.Explore;

/// <summary>How long a hero is away with an expedition, and how long he rests after a raid.</summary>
static class HeroWaits
{
    const long RestMs = 10 * Period.Minute;

    sealed class HeroRestFile
    {
        public SortedDictionary<long, long> EndsMs = [];
    }

    public static Expedition? ExpeditionOf(Player player, long heroId) =>
        ExploreBook.Of(player)
            .All.Find(one => one.State != EAllianceExploreState.END && one.HeroesOf(player.Cid).Exists(hero => hero.heroId == heroId));

    /// <summary>
    /// A hero without an entry counts as end 0, and an end already past gives a negative
    /// difference; both come out as 0. An end at 1,600,000 seen at 1,450,000 leaves 150,000.
    /// </summary>
    public static long RestLeftMs(Player player, long heroId) =>
        Math.Max(0, player.Get<HeroRestFile>().EndsMs.GetValueOrDefault(heroId) - player.Clock.NowMs);

    public static void Rest(Player player, long heroId)
    {
        player.Get<HeroRestFile>().EndsMs[heroId] = player.Clock.NowMs + RestMs;
        Tell(player, heroId);
    }

    public static void Tell(Player player, long heroId) => player.Push(Of(player, heroId));
    public static void TellAll(Player player) => player.Heroes().ForEach(hero => Tell(player, hero.heroId));

    [On]
    internal static void Load(Player player, PlayerReturns news)
    {
        foreach (var hero in player.Heroes())
        {
            var waits = Of(player, hero.heroId);
            hero.attackLeftTimeMs = waits.attackLeftTimeMs;
            hero.exploreLeftTimeMs = waits.exploreLeftTimeMs;
        }
    }

    static GS2GC_007_060_OnHeroExploreChged Of(Player player, long heroId) =>
        new(heroId, RestLeftMs(player, heroId), ExpeditionOf(player, heroId)?.AwayMs ?? 0);
}
