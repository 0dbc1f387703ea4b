/*
 * Sends the player's requests to use or combine items and passes the answers on as window
 * messages. The use methods go through Use, which checks the stack before it builds a request and
 * yields false if none is sent. Combining skips that check and returns nothing; its caller hears
 * of the result through ON_BAG_ITEM_COMBINED.
 */
namespace Client.Features.Bag;

// The answers carry hardly more than a code: counts and gains come as pushes.
partial class PlayerBagComponent
{
    public Task<bool> useItemForPlayer(BagItem? item, long count) => Use(item, id => new GC2GS_006_001_ReqBagItemUse(id, count, []));
    public Task<bool> useItemForHero(long heroId, BagItem? item, long count) =>
        Use(item, id => new GC2GS_006_002_ReqBagItemHeroAttr(heroId, id, count));
    public Task<bool> useItemForConsort(long consortId, BagItem? item, long count) =>
        Use(item, id => new GC2GS_006_004_ReqBagItemConsortAttr(consortId, id, count));
    public Task<bool> useItemForTribe(long tribeId, BagItem? item, long count) =>
        Use(item, id => new GC2GS_006_005_ReqBagItemTribe(tribeId, id, count));
    public Task<bool> useItemForAlliance(long allianceId, BagItem? item, long count) =>
        Use(item, id => new GC2GS_006_006_ReqBagItemAlliance(allianceId, id, count));

    /// <summary>
    /// GetItem gives null for a used-up stack as well as for an unknown one, so in both cases these
    /// overloads yield false without a request.
    /// </summary>
    public Task<bool> useItemForPlayer(long itemId, long count) => useItemForPlayer(GetItem(itemId), count);
    public Task<bool> useItemForHero(long heroId, long itemId, long count) => useItemForHero(heroId, GetItem(itemId), count);
    public Task<bool> useItemForConsort(long consortId, long itemId, long count) => useItemForConsort(consortId, GetItem(itemId), count);

    public void itemCombine(long itemRefId, long combineCount) => Send(new GC2GS_006_003_ReqBagItemCombine(itemRefId, combineCount));

    [Handles(Then = WinMsgType.ON_VISIT_SUC_USE_ITEM_RECOVER_ENERGY)] internal static void OnUsed(GS2GC_006_001_RetBagItemUse msg) { }
    [Handles(Then = WinMsgType.ON_BAG_ITEM_COMBINED)] internal static void OnCombined(GS2GC_006_003_RetBagItemCombine msg) { }
    [Handles] internal static void OnUsedForConsort(GS2GC_006_004_RetBagItemConsortAttr msg) =>
        WinMsg.SendMsg(WinMsgType.ON_BAG_ITEM_USE_CONSORT, msg);
    [Handles] internal static void OnUsedForAlliance(GS2GC_006_006_RetBagItemAlliance msg) =>
        WinMsg.SendMsg(WinMsgType.ON_USE_BAG_ITEM_ALLIANCE_RET, msg.resAddInfoList);

    /// <summary>
    /// The request is built by a function so that itemId is read only after the null check and the
    /// use condition have passed.
    /// </summary>
    static Task<bool> Use(BagItem? item, Func<long, _IKVProtocolStructure> request) =>
        item != null && _itemCanUseCheck(item) ? Ask(request(item.itemId)) : Task.FromResult(false);

    /// <summary>
    /// An item without a use row has no condition and passes. Otherwise a condition that isn't met
    /// shows its own tip, so callers needn't explain the false.
    /// </summary>
    static bool _itemCanUseCheck(BagItem item)
    {
        if (item.itemUseRefObj is not { } use || use.use_condition.IsEnable())
            return true;
        CenterTip.Show(use.conditions_not_met_tip);
        return false;
    }

    /// <summary>
    /// Sends a request of 1 for each unit gained: a stack that goes from 3 to 5 comes with count 2
    /// and is used twice. A loss gives a negative count, and the loop doesn't run.
    /// </summary>
    void _onAutoUseItemUpdated(BagItem item, long count)
    {
        for (var i = 0; i < count && item.isAutoUse; i++)
            useItemForPlayer(item, 1);
    }
}
