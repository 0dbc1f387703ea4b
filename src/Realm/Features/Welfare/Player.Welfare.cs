/*
 * Counts the week as finished, whatever the id, once SevenDayRules has no time left.
 */
using Realm.Features.Welfare;

namespace Realm.Core;

partial class Player
{
    bool IPlayerState.IsSevenDayFinished(long id) => SevenDayRules.LeftMs(this) == 0;
}
