using Client.Features.Consorts;

namespace Client.Features.Heroes;

public sealed class GGUIMonoHeroStand : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public GGUIMonoStar monoHeroStar;
    public GGUIMonoHeroClassIcon monoClassIcon;
    public GGUIMonoCommonIconButton monoIconBtn;
    public Label txtName, txtAccessWay;
}

/// <summary>Any hero as a figure, with his name, stars and class, his consort, and how he is won.</summary>
[Window]
public sealed partial class GGUIWndHeroStand : _A_GGUI_SubWnd<GGUIMonoHeroStand>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;
    [Part] GGUIWndCommonIconButton monoIconBtn;

    /// <summary>To be called each time the window shows, since the figure goes with it.</summary>
    public void Show(HeroRefObj hero, string name, int star)
    {
        wnd.txtName.Text = name;
        wnd.txtAccessWay.Text = Text(hero.unlock_desc);
        wnd.monoHeroStar.showStar(star);
        wnd.monoClassIcon.Show(hero);
        monoIconBtn.ShowConsortOf(hero);
        monoTdShow.setBgTexture(hero.bg_loading);
        monoTdShow.showWnd(hero.td_show, hero.hero_info_bg_prefab);
    }
}

static class HeroConsort
{
    /// <summary>The consort of the hero's tribe; without one the button is hidden.</summary>
    public static bool ShowConsortOf(this GGUIWndCommonIconButton button, HeroRefObj hero)
    {
        var tables = GRefdataCoreMgr.instance;
        var tribe = tables.tribeRefCore.makeNewAllRefList().FindLast(row => row.hero_id == hero.id);
        var consort = tribe == null ? null : tables.consortRefCore.getRef(tribe.consort_id);
        button.go.Active = consort != null;
        if (consort != null)
            button.setInfo(consort.icon, Text(consort.consort_name));
        button.onClickButton = () => ConsortCard.Open(consort);
        return consort != null;
    }
}
