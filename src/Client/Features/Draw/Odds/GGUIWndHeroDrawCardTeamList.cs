/*
 * Shows the heroes of a roll type's pools in one grid, with a caption for each pool and its
 * chance. setInfo takes the pools from DrawPool.Of and flattens their heroes into the grid; the
 * caption callback works out from the same _pools where each pool begins. The order of pools and
 * heroes must therefore be the same in both. A tap on a hero opens his preview.
 */
using Client.Features.Heroes;

namespace Client.Features.Draw;

[Binding("gui/game_gui.qpk", "win_hero_card_pool")]
public sealed class GGUIMonoHeroDrawCardTeamList : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public _TKVCNVMonoGridWnd<GGUIMonoHeroDrawCardTeamListGridItem> heroDrawCardTeamListGrid;
}

/// <summary>Who can come, pool by pool, and how likely.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHeroDrawCardTeamList : _A_GGUI_Wnd<GGUIMonoHeroDrawCardTeamList>
{
    [Part] Grid<HeroRefObj, GGUIWndHeroDrawCardTeamListGridItem> heroDrawCardTeamListGrid;

    List<DrawPool> _pools = [];

    [Node("GQueueAddNodeHeroDrawCardTeamList", isOnlyUINode = false)]
    public void setInfo(EHeroRollType rollType)
    {
        // Set before the grid is shown, since the captions are counted from this field. Tables
        // that are missing or don't match give no pools, and so an empty grid.
        _pools = DrawPool.Of(rollType);
        heroDrawCardTeamListGrid.Show(_pools.SelectMany(static pool => pool.Heroes));
    }

    /// <summary>
    /// A caption's place is the number of heroes in the pools before it: pools of 3, 5 and 2 heroes
    /// have theirs at 0, 3 and 8.
    /// </summary>
    protected override void _onWndInitDoneQX() => heroDrawCardTeamListGrid.CaptionsAt<DrawPool, GGUIWndHeroDrawCardTeamListBar>(
        () => _pools.Select((pool, i) => (pool, _pools.Take(i).Sum(static before => before.Heroes.Count))));

    [Click(nameof(heroDrawCardTeamListGrid))]
    void _onClickHeroWishItem(HeroRefObj hero) => new GQueueAddNodeHeroPreview(hero, isCoverOtherWnd: true).Open();
}

public sealed class GGUIMonoHeroDrawCardTeamListGridItem : _TKVCNVMonoGridItem
{
    public Image iconHero, iconBgk, iconPicture;
    public Label txtHeroName, txtHaloName;
    public SceneObject btnClick;
}

[Window]
public sealed partial class GGUIWndHeroDrawCardTeamListGridItem : ListCell<HeroRefObj, GGUIMonoHeroDrawCardTeamListGridItem>
{
    protected override void Show(HeroRefObj hero)
    {
        wnd.iconBgk.ShowOrHide(hero.head_icon);
        wnd.iconHero.Show(hero.spt_icon_small);
        wnd.iconPicture.ShowOrHide(hero.Quality()?.icon_picture_2);
        wnd.txtHeroName.Say(hero.hero_name);
        wnd.txtHaloName.Say(hero.halo_name);
    }
}

[Binding("gui/game_gui.qpk", "draw_card_pool_bar")]
public sealed class GGUIMonoHeroDrawCardTeamListBar : _A_GGUI_BasicUIWndMono
{
    public Label txtRollPer;
    public SceneObject goUpTip;
}

[Window]
public sealed partial class GGUIWndHeroDrawCardTeamListBar : _A_GGUI_PrefabSubWnd<GGUIMonoHeroDrawCardTeamListBar>, IShows<DrawPool>
{
    public void Show(DrawPool pool)
    {
        // Weight counts in ten-thousandths, so 250 is a chance of 2.5 percent.
        wnd.txtRollPer.Say("#1_draw_card_roll_probability", Text(pool.Name), Hundredths(pool.Weight));
        wnd.goUpTip.Active = pool.IsUp;
    }
}
