/*
 * Shows a card of one hero for viewing: the stand beside tabs for details, talents, equipment and
 * halos. The window keeps the HeroInfo and hands its data to the four pages on each show; a page
 * stores what it gets and draws once it is shown itself. The detail page can open further windows
 * for his story and skill.
 */
namespace Client.Features.Heroes;

public enum EMiniHeroInfoTabType { NONE, DETAIL, TALENT, EQUIP, HALO }

[Binding("gui/game_gui.qpk", "win_hero_share_info")]
public sealed class GGUIMonoMiniHeroInfo : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public GGUIMonoHeroStand monoStand;
    public TabsMono<EMiniHeroInfoTabType> monoTabs;
    public UIRect pageParent;
}

/// <summary>A hero to look at, the player's own or one that somebody has shared.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndMiniHeroInfo : _A_GGUI_Wnd<GGUIMonoMiniHeroInfo>
{
    [Part] GGUIWndHeroStand monoStand;
    [Part] Tabs<EMiniHeroInfoTabType> monoTabs;
    [TabPage(EMiniHeroInfoTabType.DETAIL)] GGUIWndMiniHeroInfoDetailPage _details;
    [TabPage(EMiniHeroInfoTabType.TALENT)] GGUIWndHeroViewTalentPage _talents;
    [TabPage(EMiniHeroInfoTabType.EQUIP)] GGUIWndMiniHeroInfoEquipPage _equipment;
    [TabPage(EMiniHeroInfoTabType.HALO)] GGUIWndHeroViewHaloPage _halos;

    HeroInfo _hero = null!;

    [Node("GQueueAddNodeMiniHeroInfo", Type = EZRUIQueueNodeType.MAIN, isOnlyUINode = false)]
    public void setShowData(HeroInfo hero)
    {
        _hero = hero;
        if (!scope.IsEnded)
            _onShowWndQX();
    }

    /// <summary>
    /// Feeds all pages at once, whichever tab is open, as they keep their data until they appear.
    /// It has to run on each show because the stand's figure goes with the window.
    /// </summary>
    protected override void _onShowWndQX()
    {
        monoStand.Show(_hero.heroRef, Text("#1_hero_name_and_level", _hero.heroName, _hero.level), _hero.star);
        _details.setShowData(_hero);
        _talents.setShowData(new(_hero, Text("#1_total_talent_attr", _hero.TotalTalent)));
        _equipment.setShowData(_hero);
        _halos.setShowData(_hero);
        // The halo tab depends on the hero's row, while its page gets the data either way.
        monoTabs.Offer(EMiniHeroInfoTabType.HALO, _hero.heroRef.isHasHalo());
    }
}

public sealed class GGUIMiniHeroInfoAttr
{
    public EBasicAttr attrType;
    public Label txtPlusRate = null!, txtAttrValue = null!;
    public List<Graphic> colorCtrlList = [];
    public List<SceneObject> specShowList = [];
}

[Binding("gui/game_gui.qpk", "hero_share_details")]
public sealed class GGUIMonoMiniHeroInfoDetailPage : _A_GGUI_BasicUIWndMono
{
    public List<GGUIMiniHeroInfoAttr> heroAttrIList = [];
    public Color normalColor, specialColor;
    public SceneObject btnSkillDetail, btnStoryDetail;
    public Label txtTotalAttr;
}

[Window]
public sealed partial class GGUIWndMiniHeroInfoDetailPage : HeroViewPage<HeroInfo, GGUIMonoMiniHeroInfoDetailPage>
{
    protected override void Show(HeroInfo hero)
    {
        foreach (var line in wnd.heroAttrIList)
        {
            var isSpecial = hero.isHeroSpec(line.attrType);
            line.txtAttrValue.Text = hero.attrContainer.getValue(line.attrType).ToLargeString();
            // A hero without a HeroClassStarRefObj gets a rate of zero rather than an empty label.
            line.txtPlusRate.Text = Percent(hero.HeroClassStarRefObj?.getPlusValue(line.attrType) ?? 0);
            // Colour and extra objects are set for both cases each time, so a line that was
            // special for an earlier hero does not keep its marks.
            KVCNVCommon.setUIObjColor(line.colorCtrlList, isSpecial ? wnd.specialColor : wnd.normalColor);
            line.specShowList.ShowIf(isSpecial);
        }
        wnd.txtTotalAttr.Say("#1_hero_attribute_value", hero.totalAttrValue.ToLargeString());
    }

    [Click] void btnStoryDetail() => new GQueueWndNodeHeroCareer(Data!.heroRef).Open();
    [Click] void btnSkillDetail() => new GQueueWndNodeHeroSkillDetail(Data!).Open();
}

[Binding("gui/game_gui.qpk", "hero_share_equipment")]
public sealed class GGUIMonoMiniHeroInfoEquipPage : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoHeroEquipGrid monoHeroEquipGrid;
}

[Window]
public sealed partial class GGUIWndMiniHeroInfoEquipPage : HeroViewPage<HeroInfo, GGUIMonoMiniHeroInfoEquipPage>
{
    [Part] Container<HeroEquipInfo, GGUIWndHeroEquipItem> monoHeroEquipGrid;

    /// <summary>
    /// The shared equipment cell lights its red tip from canUpgrade; this page is only for viewing,
    /// so the tip is put out after each fill.
    /// </summary>
    protected override void _onWndInitDoneQX() => monoHeroEquipGrid.Filled += static (cell, _) => cell.wnd.goRedTip.Active = false;

    /// <summary>
    /// Pieces without a heroEquipRefObj are left out rather than shown as empty cells.
    /// </summary>
    protected override void Show(HeroInfo hero) => monoHeroEquipGrid.Show(hero.equips.Where(static piece => piece.heroEquipRefObj != null));
}
