namespace Client.Features.Heroes;

public sealed class GGUIMonoHeroHeader : _A_GGUI_BasicUIWndMono
{
    public Label txtName;
    public Label? txtHeroAttr;
    public Image? imgTitle, imgIcon, icon_bgk;
    public GGUIMonoHeroClassIcon? monoClassIcon;
    public GGUIMonoStar? monoStar;
}

/// <summary>Who a hero is, at the top of every window about him. A template shows as much of it as it likes.</summary>
[Window]
public sealed partial class GGUIWndHeroHeader : _A_GGUI_SubWnd<GGUIMonoHeroHeader>, IShows<HeroInfo>
{
    public void Show(HeroInfo hero)
    {
        wnd.txtName.Text = hero.heroName;
        wnd.txtHeroAttr.Say("#1_hero_attribute_value", hero.totalAttrValue.ToLargeString());
        wnd.imgTitle.Show(hero.titleRef?.spt_icon);
        wnd.imgIcon.Show(hero.heroRef.spt_icon_small);
        wnd.icon_bgk.Show(hero.qualityRefObj?.icon_picture_2);
        wnd.monoClassIcon?.Show(hero.heroRef);
        wnd.monoStar?.showStar(hero.star);
    }
}

/// <summary>A hero's class, on the ground of his quality.</summary>
public sealed class GGUIMonoHeroClassIcon : _AKVBasicUIWndMono
{
    public Image icon, iconbgk;

    public void Show(HeroRefObj hero)
    {
        icon.Show(GRefdataCoreMgr.instance.heroClassRefCore.getRef((long)hero.class_type)?.spt_icon);
        iconbgk.Show(GRefdataCoreMgr.instance.getQuality(EQualityClass.HERO, hero.quality)?.icon_picture_3);
    }
}
