/*
 * Breaks down the power and attributes of the hero on the open page by where they come from. The
 * window writes the totals and hands its list one pair of hero and attribute per row; each row
 * then reads its own sum and the share of each source from the hero's attrDetail.
 */
namespace Client.Features.Heroes;

[Binding("gui/game_gui.qpk", "win_hero_property_detail")]
public sealed class GGUIMonoHeroPropertyDetail : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public Label txtComprehensivePropValue, txtTotalPower, txtBasicPower, txtGroupAddPower;
    public _TKVCNVMonoContainerWnd<GGUIMonoHeroPropertyDetailItem> monoPropertyDetailItemList;
}

/// <summary>Where a hero's attributes and power come from.</summary>
[Window(EKVUIWndLayer.ADDITION), Node("GQueueWndNodeHeroPropertyDetail")]
public sealed partial class GGUIWndHeroPropertyDetail : _A_GGUI_Wnd<GGUIMonoHeroPropertyDetail>
{
    [Part] Container<(HeroInfo, EBasicAttr), GGUIWndHeroPropertyDetailItem> monoPropertyDetailItemList;

    protected override void _onShowWndQX()
    {
        // Taken from the page at each showing, so the dialog needs no parameter and follows
        // whichever hero is picked there.
        var hero = GUIAddSceneHeroInfo.instance.heroInfo;
        wnd.txtTotalPower.Say("#1_total_power_now_:", hero.power.ToLargeString());
        wnd.txtBasicPower.Say("#1_hero_power_base", hero.basePower.ToLargeString());
        wnd.txtGroupAddPower.Say("#1_hero_power_group_add", hero.groupAddPower.ToLargeString());
        wnd.txtComprehensivePropValue.Say("#1_hero_attribute_value", hero.attrDetail.getValueSum().ToLargeString());
        // The hero travels with each attribute because a row gets nothing but its own pair. Rows
        // stand in the order of AttrLine.Four.
        monoPropertyDetailItemList.Show(AttrLine.Four.Select(attr => (hero, attr)));
    }
}

public sealed class GGUIMonoHeroPropertyDetailItem : _TKVCNVMonoGridItem
{
    public Image icon;
    public Label txtAttrValue, txtClassStarAttrPer, txtTalentAdd, txtEquipAdd, txtTribeAdd, txtHaloAdd;
}

[Window]
public sealed partial class GGUIWndHeroPropertyDetailItem : ListCell<(HeroInfo Hero, EBasicAttr Attr), GGUIMonoHeroPropertyDetailItem>
{
    protected override void Show((HeroInfo Hero, EBasicAttr Attr) data)
    {
        // The sum for this attribute over its sources, whereas the window's own figure is the sum
        // without an attribute given.
        var line = AttrLine.Of(data.Attr, data.Hero.attrDetail.getValueSum(data.Attr).ToLargeString());
        wnd.icon.Show(line.Icon);
        wnd.txtAttrValue.Say("#1_attr_value", Text(line.Name), line.Value);
        // A percentage from the star row, unlike the amounts below; a hero without such a row
        // shows zero.
        wnd.txtClassStarAttrPer.Say(
            "#1_class_star_attr_per",
            Percent(data.Hero.HeroClassStarRefObj?.getPlusValue(data.Attr) ?? 0));
        wnd.txtTalentAdd.Text = Share(EHeroAttrDetail.TALENT);
        wnd.txtEquipAdd.Text = Share(EHeroAttrDetail.EQUIP);
        wnd.txtHaloAdd.Text = Share(EHeroAttrDetail.HALO);
        wnd.txtTribeAdd.Text = Share(EHeroAttrDetail.TRIBE);
    }

    /// <summary>
    /// Uses the cell's Data and not the argument of Show, so it gives the right hero only once the
    /// cell holds its pair.
    /// </summary>
    string Share(EHeroAttrDetail source) => Data.Hero.attrDetail.getValue(source, Data.Attr).ToLargeString();
}
