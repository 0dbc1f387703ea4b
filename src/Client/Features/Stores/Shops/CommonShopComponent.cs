/*
 * Caches shops by id and passes the server's news on to the windows. getShopInfo answers from the
 * cache, or parks its callback in _waiting and sends a request; RetShopItemList then fills the
 * cache, runs the callbacks and sends a window message. Later pushes change the cached shop in
 * place and are announced with the shop itself. Pushes for a shop that isn't cached are dropped,
 * as fetching it brings its whole state.
 */
namespace Client.Features.Stores;

/// <summary>The shops whose goods the server draws. Each is fetched when somebody asks for it, and kept until its goods change.</summary>
[PlayerComponent(EPlayerCompType.COMMON_SHOP, "CommonShop")]
public sealed partial class CommonShopComponent : _AZRBasicPlayerComponent
{
    readonly Dictionary<long, CommonShopInfo> _shops = [];
    /// <summary>
    /// An entry lives from the first request until the shop's list arrives, so one answer serves
    /// all who asked meanwhile.
    /// </summary>
    readonly Dictionary<long, List<Action<CommonShopInfo?>>> _waiting = [];

    /// <param name="callback">Gets null if there is no such shop.</param>
    public void getShopInfo(long shopId, Action<CommonShopInfo?>? callback, bool isForceRefresh = false)
    {
        // The callback may run before this method returns, for an unknown or cached shop, or
        // later, after a reply. A cached shop whose deadline is over counts as missing and is
        // fetched again.
        if (GRefdataCoreMgr.instance.commonShopRefCore.getRef(shopId) == null)
            callback?.Invoke(null);
        else if (!isForceRefresh && _shops.GetValueOrDefault(shopId) is { leftRefreshTime.IsOver: false } shop)
            callback?.Invoke(shop);
        else
        {
            // Leaves an existing list alone, so that those already waiting aren't lost.
            _waiting.TryAdd(shopId, []);
            if (callback != null)
                _waiting[shopId].Add(callback);
            ReqShopItemList(shopId);
        }
    }

    public void ReqShopItemList(long shopId) => Send(new GC2GS_044_001_ReqShopItemList(shopId));
    public void ReqRefreshShop(long shopId) => Send(new GC2GS_044_003_ReqRefreshShop(shopId));
    public void ReqClearShopNewTag(long shopId) => Send(new GC2GS_044_004_ReqClearNew(shopId));
    public Task<bool> ReqBuyCommShopItem(long shopId, int sItemId, long count) =>
        Ask(new GC2GS_044_002_ReqBuyCommShopItem(shopId, sItemId, (int)count));

    [Handles]
    public void RetShopItemList(GS2GC_044_001_RetShopItemList msg)
    {
        // A known shop is updated rather than replaced, so windows that hold it see the new state.
        if (_shops.TryGetValue(msg.shopId, out var shop))
            shop.updateInfo(msg);
        else
            shop = _shops[msg.shopId] = new(msg);
        // Taken out before the callbacks run, so one that asks for the shop again starts a new
        // list instead of adding to the one being walked.
        if (_waiting.Remove(msg.shopId, out var callbacks))
            callbacks.ForEach(callback => Log.Guard("showing a shop", () => callback(shop)));
        WinMsg.SendMsg(WinMsgType.ON_COMMON_SHOP_LIST_RET, msg);
    }

    [Handles]
    public void RetBuyCommShopItem(GS2GC_044_002_RetBuyCommShopItem msg) => WinMsg.SendMsg(WinMsgType.ON_COMMON_SHOP_BUY_ITEM_RET, msg);

    [Handles]
    public void RetRefreshShop(GS2GC_044_003_RetRefreshShop msg) =>
        Change(msg.shopId, shop => shop.setShopItemList(msg.itemList), WinMsgType.ON_COMMON_SHOP_REFRESH_REST);

    [Handles]
    public void RetClearNew_044_004(GS2GC_044_004_RetClearNew msg) => _shops.GetValueOrDefault(msg.shopId)?.clearNewTag();

    [Handles]
    public void OnItemBuyCountChged(GS2GC_044_050_OnItemBuyCountChged msg)
    {
        if (!_shops.TryGetValue(msg.shopId, out var shop))
            return;
        // The item is null when the shop has no goods of that number. The message is sent all the
        // same, so listeners must allow for null.
        shop.updateItem(msg.itemId, msg.newCount, out var item);
        WinMsg.SendMsg(WinMsgType.ON_COMMON_SHOP_BUY_COUNT_CHG, shop, item);
    }

    [Handles]
    public void OnPlayerRefreshCountChged(GS2GC_044_051_OnPlayerRefreshCountChged msg) =>
        Change(msg.shopId, shop => shop.updateRefreshCount(msg.refreshCount), WinMsgType.ON_COMMON_SHOP_PLAYER_REFRESH_CHG);

    [Handles]
    public void OnShopItemListUpdated(GS2GC_044_052_OnShopItemListUpdated msg) =>
        Change(msg.shopId, shop => shop.setShopItemList(msg.itemList), WinMsgType.ON_COMMON_SHOP_ADD_UPDATE);

    protected override void _discard()
    {
        _shops.Clear();
        // Callbacks still waiting are dropped without being called.
        _waiting.Clear();
    }

    /// <summary>
    /// Changes the shop first and tells of it after, so that listeners read the new state.
    /// </summary>
    void Change(long shopId, Action<CommonShopInfo> change, WinMsgType then)
    {
        if (!_shops.TryGetValue(shopId, out var shop))
            return;
        change(shop);
        WinMsg.SendMsg(then, shop);
    }
}
