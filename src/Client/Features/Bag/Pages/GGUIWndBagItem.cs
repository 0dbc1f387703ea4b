/*
 * Draws a cell of an item grid and the bar that heads a section of one. A cell takes a BagItem or
 * a Product; both Show methods end in setShowData, which looks up the count itself, so showing the
 * same entry again picks up a changed count. The bar turns an enum key or a text key into its
 * label.
 */
namespace Client.Features.Bag;

public sealed class GGUIMonoBagItem : _TKVCNVMonoGridItem
{
    public GGUIMonoCommonItem monoItem;
    public SceneObject goSelectShow;
}

/// <summary>A cell of the bag, or of what can be combined.</summary>
[Window]
public sealed partial class GGUIWndBagItem : _A_GGUI_GridItem_SWnd<GGUIMonoBagItem>, IShows<BagItem>, IShows<Product>
{
    [Part] GGUIWndCommonItem monoItem;

    public void setShowData(long itemId, bool showHighlight, bool hideNumWhenZero)
    {
        var count = ZRGCommon.getItemCount(EItemType.BAG_ITEM, itemId);
        monoItem.setItemInfo(new ItemShowData(EItemType.BAG_ITEM, itemId, count));
        // A highlighted cell never counts as missing: a product with count 0 that can be combined
        // keeps its colour and number, one that can't turns grey and loses the number, and a
        // used-up bag stack turns grey but keeps it.
        var isMissing = count < 1 && !showHighlight;
        if (isMissing && hideNumWhenZero)
            monoItem.setNumShow("");
        monoItem.setGray(isMissing);
        monoItem.setHighlight(showHighlight);
    }

    void IShows<BagItem>.Show(BagItem item) => setShowData(item.itemId, showHighlight: false, hideNumWhenZero: false);
    void IShows<Product>.Show(Product product) => setShowData(product.Id, product.CanCombine, hideNumWhenZero: true);
}

[Binding("gui/game_gui.qpk", "bag_item_type_bar")]
public sealed class GGUIMonoBagItemTypeBar : _A_GGUI_BasicUIWndMono
{
    public Label txtTypeName;
    public SceneObject goSelectShow, goUnselectShow, btnSelect;
}

/// <summary>Stands over a section of a grid, whose key is a kind of items or the key of a text.</summary>
[Window]
public sealed partial class GGUIWndBagItemTypeBar : _A_GGUI_PrefabSubWnd<GGUIMonoBagItemTypeBar>,
    IShows<Section<EBagItemViewType>>,
    IShows<Section<string>>
{
    /// <summary>
    /// The member's name becomes part of the text key, so renaming one in EBagItemViewType changes
    /// which text is looked up.
    /// </summary>
    public void setShowData(EBagItemViewType barType) => setShowData($"#1_bag_item_bar_{barType}");
    public void setShowData(string titleKey) => wnd.txtTypeName.Text = Text(titleKey);

    void IShows<Section<EBagItemViewType>>.Show(Section<EBagItemViewType> section) => setShowData(section.Key);
    void IShows<Section<string>>.Show(Section<string> section) => setShowData(section.Key);
}
