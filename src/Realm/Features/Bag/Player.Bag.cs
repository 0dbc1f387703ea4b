/*
 * Answers how much of the bag's items has been consumed, from consumeCount in the BagFile: null
 * for an item that isn't there, and for a range the sum, which is 0 if nothing matches.
 */
using Realm.Features.Bag;

namespace Realm.Core;

partial class Player
{
    long? IPlayerState.Used(long bagItem) => Get<BagFile>().Find(bagItem)?.consumeCount;

    long IPlayerState.UsedOf(PTBLongRange bagItems) =>
        Get<BagFile>().Items.Where(item => bagItems.inRange(item.itemId)).Sum(static item => item.consumeCount);
}
