/*
 * Describes the races that run or pay out to the player who asks. List picks the openings of the
 * race kind, and Race joins an opening's times, the player's own standing and whoever tops the
 * ranking on that player's server.
 */
using Realm.Features.Rankings;

namespace Realm.Features.Activities;

/// <summary>The races. Their lists and rewards are those of all rankings.</summary>
static class RaceRules
{
    [Handles]
    internal static GS2GC_032_001_RetRushRankActivityInfo List(GC2GS_032_001_ReqRushRankActivityInfo request, Player player) =>
        new([.. player.Realm.Activities().Where(static opening => opening.Is(ECommonActivityType.RUSH_RANK)).Select(player.Race)]);

    internal static Common_RushRankActivityInfo Race(this Player player, Opening opening)
    {
        var realm = player.Realm;
        // First throws if the activity's row names no ranking.
        var list = opening.Rankings.First();
        var own = RankRewards.Brief(new((int)list), player);
        // An alliance is shown by its leader but with the alliance's own score. The ranking may be
        // empty, and then no leader is listed.
        var first = realm.RanksAlliances(list)
            ? realm.AllianceRanking(list, player.Server).Select(static one => (Who: one.Who.Leader, one.Score))
            : realm.Ranking(list, player.Server).Select(static one => (one.Who, one.Score));
        return new(opening.Id, opening.MsToStart, opening.MsTo(EActivityStatus.END), opening.MsTo(EActivityStatus.CLOSE),
            own.myRank, own.score, own.hasReward, player.IsTooEarlyFor(opening),
            [.. first.Take(1).Select(static one => Leader(one.Who, one.Score))]);
    }

    static Common_RushTopPlayerInfo Leader(Person person, long score)
    {
        var (profile, (gear, level)) = (person.Profile(), person.Gear());
        return new(person.Cid, person.Name, profile.fashionId, person.Actor, score, gear, level, profile.allianceName);
    }
}
