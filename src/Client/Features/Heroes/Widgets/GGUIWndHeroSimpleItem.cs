/*
 * Fills one cell of a hero list or grid from a HeroInfo. HeroCell does the filling and is generic
 * over its bindings, so a cell with more widgets can derive from GGUIMonoHeroSimpleItem and keep
 * the common part.
 */
namespace Client.Features.Heroes;

public class GGUIMonoHeroSimpleItem : _TKVCNVMonoGridItem
{
    public Image icon, icon_bgk, icon_title;
    public Label txtName, txtLevel;
    public GGUIMonoHeroClassIcon monoClassIcon;
    public GGUIMonoStar monoStar;
    public SceneObject btnSelect, goSelect, goRedTip;
}

public sealed class GGUIMonoHeroSimpleItemGrid : _TKVCNVMonoGridWnd<GGUIMonoHeroSimpleItem>;

[Window]
public sealed partial class GGUIWndHeroSimpleItem : HeroCell<GGUIMonoHeroSimpleItem>;

/// <summary>Base of the cells from which a hero is picked.</summary>
public abstract class HeroCell<T>(T wnd) : ListCell<HeroInfo, T>(wnd) where T : GGUIMonoHeroSimpleItem
{
    protected override void Show(HeroInfo hero)
    {
        wnd.txtName.Text = hero.heroName;
        wnd.txtLevel.Text = $"{hero.level}";
        wnd.goRedTip.Active = hero.redTipShow;
        wnd.icon.Show(hero.heroRef.spt_icon_mid);
        // Quality and title may be missing on a hero. Both calls are made even then, with null, so
        // each filling settles these images anew.
        wnd.icon_bgk.Show(hero.qualityRefObj?.icon_picture);
        wnd.icon_title.Show(hero.titleRef?.spt_icon_bg);
        wnd.monoClassIcon.Show(hero.heroRef);
        wnd.monoStar.showStar(hero.star);
    }
}
