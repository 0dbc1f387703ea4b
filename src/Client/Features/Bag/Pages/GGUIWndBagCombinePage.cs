namespace Client.Features.Bag;

[Binding("gui/game_gui.qpk", "bag_page_combine")]
public sealed class GGUIMonoBagCombinePage : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoGridWnd<GGUIMonoBagItem> itemGrid;
}

/// <summary>What can be made of other items. Its cells change only when the effect of a combination has ended.</summary>
[Window]
public sealed partial class GGUIWndBagCombinePage : _A_GGUI_PrefabSubWnd<GGUIMonoBagCombinePage>
{
    [Part(Selects = Selects.OneOrNone)] Grid<Product, GGUIWndBagItem> itemGrid;

    [Listen(WinMsgType.ON_BAG_ITEM_COMBINED_SFX_END)]
    public void refreshAllGridItem() => itemGrid.forceRefreshAllItem();

    /// <summary>No effect is to come where the recipe was closed before the answer.</summary>
    [Listen(WinMsgType.ON_BAG_ITEM_COMBINED)]
    void OnCombined()
    {
        if (itemGrid.Selected == null)
            refreshAllGridItem();
    }

    protected override void _onWndInitDoneQX()
    {
        itemGrid.Sections<string, GGUIWndBagItemTypeBar>(static product =>
            product.Title != null ? "#1_bag_item_title_combine" : "#1_bag_item_other_combine");
        itemGrid.Captions<HeroTitleRefObj, GGUIWndTitleItemCombineBar>(static product => product.Title);
        itemGrid.Details<GGUIWndBagItemCombine>(static product => product.Recipe != null);
        // Who closes a recipe early ends its effect, too.
        itemGrid.Dropped += _ => refreshAllGridItem();
    }

    protected override void _onShowWndQX()
    {
        itemGrid.resetWnd();
        _ = itemGrid.showWnd();
        itemGrid.Show(Product.All());
    }
}

[Binding("gui/game_gui.qpk", "bag_title_bar")]
public sealed class GGUIMonoTitleItemCombineBar : _A_GGUI_BasicUIWndMono
{
    public Image imgTitleIcon;
    public Label txtName;
}

/// <summary>Names the title whose costs stand below it.</summary>
[Window]
public sealed partial class GGUIWndTitleItemCombineBar : _A_GGUI_PrefabSubWnd<GGUIMonoTitleItemCombineBar>, IShows<HeroTitleRefObj>
{
    public void Show(HeroTitleRefObj title)
    {
        wnd.imgTitleIcon.Show(title.spt_icon);
        wnd.txtName.Text = Text(title.title_name);
    }
}
