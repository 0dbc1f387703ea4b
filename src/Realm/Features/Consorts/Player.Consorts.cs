/*
 * Reads one figure of a consort by its id, or counts the consorts whose figure lies in a range.
 * Both go through ValueOf, where a type without a case reads as 0.
 */
using Realm.Features.Consorts;

namespace Realm.Core;

partial class Player
{
    long? IPlayerState.Consort(long id, EConsortValueType type) =>
        this.Consorts().Find(one => one.consortId == id) is { } found ? ValueOf(found, type) : null;

    /// <summary>
    /// NONE counts them all, whatever the range. IS_UNLOCK gives 1 for each, so a range that holds
    /// 1 counts all too.
    /// </summary>
    long IPlayerState.Consorts(EConsortValueType type, PTBLongRange range) =>
        this.Consorts().Count(one => type == EConsortValueType.NONE || range.inRange(ValueOf(one, type)));

    static long ValueOf(Common_ConsortInfo consort, EConsortValueType type) => type switch
    {
        EConsortValueType.LVL => consort.consortLevel,
        EConsortValueType.POS => consort.curPosId,
        EConsortValueType.GREET_COUNT => consort.greetCount,
        EConsortValueType.REWARD_COUNT => consort.rewardCount,
        EConsortValueType.INVITE_COUNT => consort.inviteCount,
        EConsortValueType.IS_UNLOCK => 1,
        _ => 0
    };
}
