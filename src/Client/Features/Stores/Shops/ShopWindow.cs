namespace Client.Features.Stores;

/// <summary>Base of the pages that show one shop, and follow it while they are seen.</summary>
public abstract class ShopWindow<T>(EKVUIWndLayer layer) : FullPageWnd<T>(layer) where T : _A_GGUI_BasicUIWndMono
{
    protected abstract long ShopId { get; }

    /// <param name="isBought">The goods are the same, and only what is left of them has changed.</param>
    protected abstract void Show(CommonShopInfo shop, bool isBought);

    protected void Load(bool isForceRefresh = false)
    {
        var shown = scope;
        CommonShopComponent.instance.getShopInfo(ShopId, shop => Take(shown.IsEnded ? null : shop, isBought: false), isForceRefresh);
    }

    protected override void Listen()
    {
        On(WinMsgType.ON_COMMON_SHOP_REFRESH_REST, told => Take(told[0], isBought: false));
        On(WinMsgType.ON_COMMON_SHOP_ADD_UPDATE, told => Take(told[0], isBought: false));
        On(WinMsgType.ON_COMMON_SHOP_BUY_COUNT_CHG, told => Take(told[0], isBought: true));
    }

    void Take(object? told, bool isBought)
    {
        if (told is CommonShopInfo shop && shop.shopId == ShopId)
            Show(shop, isBought);
    }
}
