/*
 * Connects the bag to the player's state, which asks how much of an item was used, and to the
 * offers made in a shortage.
 */
using Client.Features.Bag;

namespace Client.Player;

partial class ZRPlayer
{
    public ZRPlayerGetItemNoticeMgr getItemNoticeMgr { get; } = new();

    /// <summary>
    /// Null means no stack is known; a used-up one still gives its number.
    /// </summary>
    long? IPlayerState.Used(long bagItem) => bagComp.GetItem(bagItem, includeZero: true)?.consumeCount;
    long IPlayerState.UsedOf(PTBLongRange bagItems) => bagComp.calcItemGroupConsumeSum(bagItems);
}

partial class ShortageOffers
{
    private static partial bool OfferInBag(IReadOnlyList<BagItemRefObj> rows, string name)
    {
        // Rows without a stack, or with a used-up one, give null and are dropped by OfType.
        new GQueueAddNodeCommonMultiItemUse(
            [.. rows.Select(static row => PlayerBagComponent.instance.GetItem(row.id)).OfType<BagItem>()],
            null,
            name).Open();
        return true;
    }
}
