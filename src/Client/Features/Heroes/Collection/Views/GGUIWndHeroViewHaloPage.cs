/*
 * Lists a hero's halos, each with the bonuses it gives at its level and one level higher. The page
 * hands hero.halos to its container, each halo cell turns its property_other_list into HaloBonus
 * records, and each bonus cell computes both percentages itself.
 */
namespace Client.Features.Heroes;

[Binding("gui/game_gui.qpk", "hero_view_halos")]
public sealed class GGUIMonoHeroViewHaloPage : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoContainerWnd<GGUIMonoHeroViewHaloItem> monoHaloContainer;
}

[Window]
public sealed partial class GGUIWndHeroViewHaloPage : HeroViewPage<HeroInfo, GGUIMonoHeroViewHaloPage>
{
    [Part] Container<HeroHaloInfo, GGUIWndHeroViewHaloItem> monoHaloContainer;

    protected override void Show(HeroInfo hero) => monoHaloContainer.Show(hero.halos);
}

public sealed class GGUIMonoHeroViewHaloItem : _TKVCNVMonoGridItem
{
    public Image icon;
    public Label txtName, txtLevel;
    public List<SceneObject> levelMaxShow = [];
    public _TKVCNVMonoContainerWnd<GGUIMonoHeroViewHaloAttrItem> monoAttrContainer;
}

[Window]
public sealed partial class GGUIWndHeroViewHaloItem : ListCell<HeroHaloInfo, GGUIMonoHeroViewHaloItem>
{
    [Part] Container<HaloBonus, GGUIWndHeroViewHaloAttrItem> monoAttrContainer;

    protected override void Show(HeroHaloInfo halo)
    {
        wnd.icon.Show(halo.icon);
        (wnd.txtName.Text, wnd.txtLevel.Text) = (halo.name, TextTranslate.instance.getLanguage("#1_level", halo.level));
        wnd.levelMaxShow.ShowIf(halo.isLevelMax);
        monoAttrContainer.Show(halo.refData.property_other_list.Select(bonus => new HaloBonus(bonus, halo.level, halo.isLevelMax)));
    }
}

/// <summary>
/// Carries the halo's level and max flag beside the row, since the row alone holds only the amount
/// for one level.
/// </summary>
public sealed record HaloBonus(HeroPropertyInfoObj EachLevel, int Level, bool IsLevelMax);

public sealed class GGUIMonoHeroViewHaloAttrItem : _TKVCNVMonoGridItem
{
    public Image icon;
    public Label txtAttrValue, txtNextLevelAttrValue;
    public List<SceneObject> levelMaxHideGoList = [];
}

[Window]
public sealed partial class GGUIWndHeroViewHaloAttrItem : ListCell<HaloBonus, GGUIMonoHeroViewHaloAttrItem>
{
    protected override void Show(HaloBonus bonus)
    {
        wnd.icon.Show(GRefdataCoreMgr.instance.heroAttrRefCore.getRef((long)bonus.EachLevel.type)?.spt_icon);
        (wnd.txtAttrValue.Text, wnd.txtNextLevelAttrValue.Text) = (At(bonus.Level), At(bonus.Level + 1));
        // At the top level the next value is still written, but its objects are hidden.
        wnd.levelMaxHideGoList.ShowIf(!bonus.IsLevelMax);

        string At(int level) => TextTranslate.instance.getLanguage("#1_+{0}", $"{bonus.EachLevel.value * level / 100f:0.##}%");
    }
}
