/*
 * Answers two requests with new replies in which only times are filled in, those to the next
 * refresh being counted to midnight on the player's clock.
 */
namespace Realm.Features.Alliance;

/// <summary>The player's alliance and its explorations; none at first.</summary>
static class AllianceRules
{
    [Handles]
    internal static GS2GC_002_015_RetAllianceInfo Info(GC2GS_002_015_ReqAllianceInfo request, Player player) =>
        new() { LeftDrawRewardTimeMS = player.Clock.MsToMidnight, LeftDrawFeteRewardTimeMs = -1 };

    [Handles]
    internal static GS2GC_002_029_RetAllianceExplore Explorations(GC2GS_002_029_ReqAllianceExplore request, Player player) =>
        new() { leftRefreshAttackCountTimeMs = player.Clock.MsToMidnight };
}
