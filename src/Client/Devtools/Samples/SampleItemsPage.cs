/*
 * Shows the bag items of the reference data in a grid with a folding header per quality and a
 * detail panel for the chosen cell. The page declares header and detail types at init and passes
 * the rows on show; the grid then hands a Section to SampleHeader and the chosen item to
 * SampleDetail through their Show methods.
 */
namespace Client.Devtools;

[Binding("gui/gallery.qpk", "sample_tab_items")]
public sealed class SampleItemsMono : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoGridWnd<GGUIMonoCommonItem> monoGrid;
}

/// <summary>A grid in sections that fold, with details below the chosen cell.</summary>
[Window]
public sealed partial class SampleItemsPage : _A_GGUI_PrefabSubWnd<SampleItemsMono>
{
    [Part(Selects = Selects.OneOrNone)] Grid<CommonItemData, GGUIWndCommonItem> monoGrid;

    protected override void _onWndInitDoneQX()
    {
        monoGrid.Sections<EQualityType, SampleHeader>(static item => item.getQuality());
        monoGrid.Details<SampleDetail>();
    }

    /// <summary>
    /// Highest quality first, then by sort_v. The count is made up from the id and stays within 0
    /// to 39: id 8001 gives 1, id 8040 gives 0.
    /// </summary>
    protected override void _onShowWndQX() => monoGrid.Show(
        from row in GRefdataCoreMgr.instance.bagItemCore.makeNewAllRefList()
        orderby row.quality descending, row.sort_v
        select new CommonItemData(EItemType.BAG_ITEM, row.id, row.id % 40));
}

[Binding("gui/gallery.qpk", "sample_tab_items_header")]
public sealed class SampleHeaderMono : _A_GGUI_BasicUIWndMono
{
    public Label txtTypeName;
    public SceneObject btnSelect, goSelectShow, goUnselectShow;
}

[Window]
public sealed partial class SampleHeader : _A_GGUI_PrefabSubWnd<SampleHeaderMono>, IShows<Section<EQualityType>>
{
    /// <summary>
    /// The quality's number is part of the text key: a section with key 3 and 12 items looks up
    /// #1_quality_3 and adds (12).
    /// </summary>
    public void Show(Section<EQualityType> section) =>
        wnd.txtTypeName.Text = $"{Text($"#1_quality_{(int)section.Key}")} ({section.Count})";
}

[Binding("gui/gallery.qpk", "sample_tab_items_detail")]
public sealed class SampleDetailMono : _A_GGUI_BasicUIWndMono
{
    public Label txtName, txtDesc;
    public GGUIMonoNumSlider monoNumSlider;
}

[Window]
public sealed partial class SampleDetail : _A_GGUI_PrefabSubWnd<SampleDetailMono>, IShows<CommonItemData>
{
    [Part] GGUIWndNumSlider monoNumSlider;

    public void Show(CommonItemData item)
    {
        wnd.txtName.Text = item.getItemName();
        wnd.txtDesc.Text = ZRGCommon.getItemDesc(item.itemType, item.subId);
        // The slider runs from 1 to the count, which the page keeps below 40, so the cast to int
        // loses nothing.
        monoNumSlider.setSliderData(1, (int)item.count);
    }
}
