/*
 * Numbers the grounds for refusing a request; ExploreRules gives those of the first group when
 * starting or joining fails.
 */
namespace Realm.Features.Explore;

static class ExploreError
{
    [Reason] public const int MayNotStart = 14301, Locked = 14302, AlreadyStarted = 14303, NotSettingOut = 14304, HeroAway = 14305,
        TwoSent = 14306;
    [Reason] public const int Home = 14310, Beaten = 14311, NoHeroes = 14312, HeroRests = 14313, NoAttacksLeft = 14314,
        MarkedAlready = 14315;
}
