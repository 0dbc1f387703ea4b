/*
 * Fills a tab page with one of each shared cell grid, a star, a toggle and an icon button. On
 * show, the grids get fresh sample items and the head grid gets the heroes of the reference data,
 * wrapped in Face. The toggle is wired once at init and redraws the rewards as received or not.
 */
namespace Client.Devtools;

[Binding("gui/gallery.qpk", "sample_tab_cells")]
public sealed class SampleCellsMono : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonItemGrid monoItems;
    public GGUIMonoCommonCostItemGrid monoCosts;
    public GGUIMonoCommonRewardItemGrid monoRewards;
    public GGUIMonoIconNumItemGrid monoAmounts;
    public GGUIMonoStar monoStar;
    public GGUIMonoCommonTab monoCheck;
    public GGUIMonoCommonIconButton monoButton;
    public GGUIMonoHeadSelectGrid monoHeads;
}

/// <summary>The cells that windows share.</summary>
[Window]
public sealed partial class SampleCellsPage : _A_GGUI_PrefabSubWnd<SampleCellsMono>
{
    [Part(Interval = 0.1)] GGUIWndCommonItemGrid monoItems;
    [Part] GGUIWndCommonCostItemGrid monoCosts;
    [Part] GGUIWndCommonRewardItemGrid monoRewards;
    [Part] GGUIWndIconNumItemGrid monoAmounts;
    [Part] GGUIWndStar monoStar;
    [Part] GGUIWndCommonToggle monoCheck;
    [Part] GGUIWndCommonIconButton monoButton;
    [Part] GGUIWndHeadSelectGrid monoHeads;

    /// <summary>
    /// The handler flips the box itself and then reads isOn, so the order matters: redrawn first,
    /// the rewards would show the old state. Passing back monoRewards.Things keeps the items that
    /// are already there.
    /// </summary>
    protected override void _onWndInitDoneQX() => monoCheck.onClickButton = box =>
    {
        box.setSelected(!box.isOn);
        monoRewards.showItemList(monoRewards.Things, isReceived: box.isOn);
    };

    protected override void _onShowWndQX()
    {
        monoItems.showItemList(Items(5));
        monoCosts.showItemList(Items(2));
        // Reads the toggle instead of passing false, so that rewards and toggle still agree when
        // the page is shown again.
        monoRewards.showItemList(Items(2), isReceived: monoCheck.isOn);
        monoAmounts.showItemList(Items(3));
        monoStar.setStar(3);
        monoButton.setInfo(ItemSamples.Amount().getIcon(), Text("#gallery_word"));
        List<Face> faces = [.. GRefdataCoreMgr.instance.heroRefCore.makeNewAllRefList().Select(static hero => new Face(hero))];
        // The first hero's id goes along as the second argument, or 0 when there are no heroes.
        monoHeads.addShowData(faces, faces.FirstOrDefault()?.id ?? 0);
    }

    static List<CommonItemData> Items(int count) => [.. Enumerable.Range(0, count).Select(static _ => ItemSamples.Amount())];

    /// <summary>
    /// Adapts a hero's reference row to what the head grid can show; the name is looked up as text
    /// on each call.
    /// </summary>
    sealed class Face(HeroRefObj hero) : _IGGUIWndHeadSelectGridItemShowable
    {
        public long id => hero.id;

        public GSpriteIndex? getHeadIcon() => hero.spt_icon_small;
        public string getName() => Text(hero.hero_name);
    }
}
