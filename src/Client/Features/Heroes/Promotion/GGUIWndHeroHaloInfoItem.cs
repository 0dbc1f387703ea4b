/*
 * Draws one halo of a hero as a list cell and sends the request to raise it. HaloLine.Of makes one
 * line per halo and keeps the hero with it, because the request needs the ids of both. The cell's
 * Show fills texts, bonuses and price and then switches groups of objects by the halo's kind,
 * level and price. HaloLine.Bonuses scales the table's bonuses to a level and also feeds the
 * window that reports a raise.
 */
namespace Client.Features.Heroes;

/// <param name="IsOffered">It may be raised from here; in a preview it is only looked at.</param>
public sealed record HaloLine(HeroInfo Hero, HeroHaloInfo Halo, bool IsOffered)
{
    public static IEnumerable<HaloLine> Of(HeroInfo hero, bool isOffered) => hero.halos.Select(halo => new HaloLine(hero, halo, isOffered));

    /// <param name="tellsGain">Also what another level adds.</param>
    public static IEnumerable<AttrLine> Bonuses(HeroHaloInfo halo, int level, bool tellsGain = false) =>
        from bonus in halo.refData.property_other_list
        select AttrLine.Of(bonus.type, Percent(bonus.value * level)) with
        {
            Next = tellsGain ? "+" + Percent(bonus.value) : null,
        };
}

public sealed class GGUIMonoHeroHaloInfoItem : _TKVCNVMonoGridItem
{
    public Image icon;
    public Label txtName, txtDesc, txtLevel, txtHeroNum;
    public GGUIMonoCommonCostItem monoCost;
    public GGUIMonoHeroAttrItemGrid monoAttrGrid;
    public SceneObject btnUpgrade, btnUpgradeGray;

    /// <summary>For a halo that grows with its carriers, and for one that is paid; both only below the top.</summary>
    public List<SceneObject> heroNumShow = [], costItemShow = [];
    public List<SceneObject> canLevelUpShow = [], canNotLevelUpShow = [], levelMaxShow = [];
}

public sealed class GGUIMonoHeroHaloInfoItemGrid : _TKVCNVMonoContainerWnd<GGUIMonoHeroHaloInfoItem>;

[Window]
public sealed partial class GGUIWndHeroHaloInfoItem : ListCell<HaloLine, GGUIMonoHeroHaloInfoItem>
{
    [Part] GGUIWndCommonCostItem monoCost;
    [Part] Container<AttrLine, GGUIWndHeroAttrItem> monoAttrGrid;

    protected override void Show(HaloLine line)
    {
        var halo = line.Halo;
        var canRise = line.IsOffered && !line.Halo.isLevelMax;
        wnd.icon.Show(halo.icon);
        wnd.txtName.Text = halo.name;
        wnd.txtDesc.Text = halo.desc;
        wnd.txtLevel.Say("#1_level", halo.level);
        // One is added to the count that the component returns, so a result of 2 reads as 3.
        wnd.txtHeroNum.Say("#1_halo_hero_num", PlayerHeroComponent.instance.calcHaloHeroNum(halo.Id) + 1);
        // Bonuses grow in a straight line: a row value of 5 at level 3 shows Percent(15), and
        // below the top "+" with Percent(5), which is the step and not the new total.
        monoAttrGrid.Show(HaloLine.Bonuses(halo, halo.level, tellsGain: !halo.isLevelMax));
        // Without a price the cost part keeps its former contents; costItemShow below therefore
        // tests the price too.
        if (halo.Price is { } price)
            monoCost.setItemInfo(price);
        wnd.heroNumShow.ShowIf(canRise && halo.refData.up_type == EHeroHaloUpType.HERO_NUM);
        wnd.costItemShow.ShowIf(canRise && halo.refData.up_type == EHeroHaloUpType.COST_ITEM && halo.Price != null);
        wnd.canLevelUpShow.ShowIf(halo.canUpgrade());
        // canUpgrade() is false at the top and for a halo that grows with its carriers, so this
        // group is on in those cases as well.
        wnd.canNotLevelUpShow.ShowIf(!halo.canUpgrade());
        wnd.levelMaxShow.ShowIf(halo.isLevelMax);
    }

    /// <summary>
    /// Both buttons end here, so a tap on the gray one also runs the check with popNotEnough. The
    /// halo's level isn't touched here.
    /// </summary>
    [Click("btnUpgrade"), Click("btnUpgradeGray")]
    void Raise()
    {
        if (ZRGCommon.isItemEnough(Data.Halo.Price, popNotEnough: true))
            PlayerHeroComponent.instance.reqHaloUp(Data.Hero.id, Data.Halo.Id);
    }
}
