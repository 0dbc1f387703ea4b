/*
 * Keeps what the store sells and how often the player has bought it. Items are made on demand and
 * cached, while the packs are made anew from the running activities by _initPackList whenever
 * these or the tables change. The packs' counts therefore live apart in _packsBought and are put
 * back after each rebuild. Requests only send; the handlers store what the server tells and then
 * notify the windows through the callbacks.
 */
using Client.Features.Activities;

namespace Client.Features.Stores;

/// <summary>The store's daily goods, and the packs of the running activities.</summary>
[PlayerComponent(EPlayerCompType.STORE, "storeComp", EPlayerCompType.COMMON_ACTIVITY)]
public sealed partial class PlayerStoreComponent : _AZRBasicPlayerComponent
{
    /// <summary>
    /// Filled by getStoreItemInfo. An id keeps its object, and with it its count, however often the
    /// items are listed.
    /// </summary>
    readonly Dictionary<long, StoreItemInfo> _items = [];

    /// <summary>Also of packs that aren't offered now; the server tells each count only once.</summary>
    readonly Dictionary<long, int> _packsBought = [];

    /// <summary>
    /// Replaced as a whole, never changed in place, so a loop over the earlier list isn't
    /// disturbed. The packs in it are new objects too: match them by packId.
    /// </summary>
    List<TimeLimitedPack> _packs = [];
    bool _hasPacks, _hasItems;

    public Action<TimeLimitedPack>? onPackBuyTimesChanged { get; set; }
    public Action<StoreItemInfo>? onStoreItemBuyTimesChanged { get; set; }

    /// <summary>For modules that change or take away the row of a pack; told its id.</summary>
    public Action<long>? onGiftPackActivityPackUpdate { get; set; }
    public Action<long>? onGiftPackConfRemoved { get; set; }

    /// <summary>Packs have come or gone, or can be bought again.</summary>
    public Action? onPackListChanged { get; set; }

    /// <summary>Follows the table, which a patch may change at any time.</summary>
    public IEnumerable<StoreItemInfo> items =>
        GRefdataCoreMgr.instance.itemStoreItemRefCore.Keys.Order().Select(id => getStoreItemInfo(id)!);

    public IReadOnlyList<TimeLimitedPack> packs => _packs;

    /// <summary>
    /// Searches only what is on offer, so it can give null for a pack whose count is known.
    /// </summary>
    public TimeLimitedPack? getPack(long packId) => _packs.Find(pack => pack.packId == packId);

    public StoreItemInfo? getStoreItemInfo(long id)
    {
        // Null only for an id that is neither cached nor in the table.
        if (!_items.TryGetValue(id, out var item) && GRefdataCoreMgr.instance.itemStoreItemRefCore.getRef(id) is { } row)
        {
            item = new(row);
            _items[id] = item;
        }
        return item;
    }

    public void reqTimeLimitedPacksActivity() => Send(new GC2GS_033_001_ReqGifPackActivityInfo());
    public void reqBuyTimeLimitedPack(long packId) => Send(new GC2GS_033_002_ReqBuyGiftPack(packId));
    public void reqItemStoreList() => Send(new GC2GS_033_003_ReqSingleShopBuyInfo());
    public void reqBuyItemStoreItem(long refId) => Send(new GC2GS_033_004_ReqBuySingleShopItem(refId));

    [Handles]
    public void retTimeLimitedPacksActivity(GS2GC_033_001_RetGiftPackActivityInfo msg)
    {
        // The counts come before the rebuild, which reads them.
        msg.packs.ForEach(told => _packsBought[told.packId] = told.curBuyTimes);
        _initPackList();
        Loaded(ref _hasPacks);
    }

    [Handles]
    public void retItemStoreBuyInfo(GS2GC_033_003_RetSingleShopBuyInfo msg)
    {
        msg.buyTimes.ForEach(told => getStoreItemInfo(told.shopItemId)?.setBuyTimes(told.buyTimes));
        Loaded(ref _hasItems);
    }

    [Handles] internal static void retBuyItemStoreItem(GS2GC_033_004_RetBuySingleShopItem msg) =>
        WinMsg.SendMsg(WinMsgType.RET_BUY_ITEM_STORE_ITEM, msg.refId);

    [Handles]
    public void packsBuyTimesChged(GS2GC_033_050_OnGiftPackBuyTimeChgd msg)
    {
        // Stored even when the pack isn't on offer, so that it starts with the right count once it
        // is.
        _packsBought[msg.packId] = msg.curBuyTimes;
        if (getPack(msg.packId) is not { } pack)
            return;
        pack.setBuyTimes(msg.curBuyTimes);
        onPackBuyTimesChanged?.Invoke(pack);
    }

    [Handles]
    public void itemStoreBuyTimesChged(GS2GC_033_051_OnSingleShopBuyTimeChgd msg)
    {
        if (getStoreItemInfo(msg.itemRefId) is not { } item)
            return;
        item.setBuyTimes(msg.curBuyTimes);
        onStoreItemBuyTimesChanged?.Invoke(item);
    }

    [Handles]
    public void onClearGiftPackBuyTimes(GS2GC_033_052_OnClearGiftPackBuyTimes msg)
    {
        // A missing entry reads as 0: a pack with a limit of 3 and 3 bought has none left before
        // this and 3 after the rebuild.
        msg.packIdList.ForEach(packId => _packsBought.Remove(packId));
        _initPackList();
    }

    protected override void _dealInit()
    {
        CommonActivityComponent.instance.onListReplaced += _initPackList;
        // The id is ignored, because any such change rebuilds the whole list.
        onGiftPackActivityPackUpdate += _ => _initPackList();
        onGiftPackConfRemoved += _ => _initPackList();
        reqTimeLimitedPacksActivity();
        reqItemStoreList();
    }

    [Listen(WinMsgType.ON_COMMON_ACTIVITY_START), Listen(WinMsgType.ON_COMMON_ACTIVITY_END), Listen(WinMsgType.ON_COMMON_ACTIVITY_CLOSE)]
    void _initPackList()
    {
        // The sort is stable: packs with an equal sort_id stay in the order the activities gave
        // them.
        _packs = [.. TimeLimitedPack.getTimeLimitedPackList(CommonActivityComponent.instance).OrderBy(static pack => pack.refObj.sort_id)];
        // New packs start with nothing bought, so the counts must be back before the listeners are
        // told.
        _packs.ForEach(pack => pack.setBuyTimes(_packsBought.GetValueOrDefault(pack.packId)));
        onPackListChanged?.Invoke();
    }

    /// <summary>
    /// The caller passes the flag of its own half. The answers may come in either order, and the
    /// one that completes the pair ends the init.
    /// </summary>
    void Loaded(ref bool half)
    {
        half = true;
        if (_hasPacks && _hasItems)
            setInitDone();
    }
}
