using Client.Features.Consorts;
using Client.Features.Heroes;
using Client.Features.Tribes;

namespace Client.Features.Bag;

[Binding("gui/game_gui.qpk", "bag_page_items"), TemplateComponent]
public sealed class GGUIMonoBagNormalPage : _A_GGUI_BasicUIWndMono
{
    /// <summary>Its sections, from the top.</summary>
    public List<EBagItemViewType> itemSet = [];
    public _TKVCNVMonoGridWnd<GGUIMonoBagItem> itemGrid;
}

/// <summary>
/// Lists the stacks in sections. While it is seen, a new stack goes to the end of its section and one that is used up keeps
/// its cell. Features whose things items are used on add their tips of what has grown from their folders.
/// </summary>
[Window]
public partial class GGUIWndBagNormalPage : _A_GGUI_PrefabSubWnd<GGUIMonoBagNormalPage>
{
    [Part(Selects = Selects.OneOrNone)] Grid<BagItem, GGUIWndBagItem> itemGrid;

    List<BagItem> _items = [];

    protected override void _onWndInitDoneQX()
    {
        itemGrid.CanSelect = static item => item.count > 0;
        itemGrid.Sections<EBagItemViewType, GGUIWndBagItemTypeBar>(static item => item.itemRefObj.view_type);
        AddUseBar<GGUIWndNormalBagItemUse>(EBagItemClickShow.USE_FOR_PLAYER);
        AddUseBar<GGUIWndHeroBagItemUse>(EBagItemClickShow.USE_FOR_HERO);
        AddUseBar<GGUIWndConsortBagItemUse>(EBagItemClickShow.USE_FOR_CONSORT, EBagItemClickShow.USE_FOR_CONSORT_ONE);
        AddUseBar<GGUIWndTribeBagItemUse>(EBagItemClickShow.USE_FOR_TRIBE);
        itemGrid.Details<GGUIWndNormalBagItem>(static item => item.itemRefObj.bag_click_show != EBagItemClickShow.NONE);
    }

    protected override void _onShowWndQX()
    {
        _items =
        [
            .. wnd.itemSet.SelectMany(static type =>
                PlayerBagComponent.instance.getItemsByViewType(type).OrderBy(static item => item.itemRefObj.sort_v)),
        ];
        itemGrid.resetWnd();
        _ = itemGrid.showWnd();
        itemGrid.Show(_items.OrderBy(item => wnd.itemSet.IndexOf(item.itemRefObj.view_type)));
    }

    /// <summary>The bar opens for items of these kinds, and closes when they are used up.</summary>
    void AddUseBar<TBar>(params EBagItemClickShow[] kinds) where TBar : Window, ILoadWindow, IItemUseBar =>
    itemGrid.Details<TBar>(
        item => kinds.Contains(item.itemRefObj.bag_click_show),
        bar => bar.onItemUseEmpty += () => itemGrid.SetSelection());

    [Listen(WinMsgType.ON_BAG_ITEM_ADD)]
    void addNewItem(BagItem item)
    {
        if (wnd.itemSet.Contains(item.itemRefObj.view_type) && !_items.Contains(item))
            _items.Add(item);
        itemGrid.Refresh();
    }

    [Listen(WinMsgType.ON_BAG_ITEM_REMOVE), Listen(WinMsgType.ON_BAG_ITEM_UPDATE)]
    void OnCountChanged() => itemGrid.forceRefreshAllItem();
}

/// <summary>The same with other sections.</summary>
public sealed class GGUIWndBagSpecialPage(SceneObject parent) : GGUIWndBagNormalPage(parent)
{
    protected override string _monoObjName => "bag_page_special";
}
