/*
 * Gives the windows for choosing heroes a grid of them and a switch for the order of power.
 * Initialisation makes both and ties the grid's events to Mark and onClickSelectItem, which
 * derived windows supply. Each showing then starts with the strongest first.
 */
using Client.Features.Heroes;

namespace Client.Features.Explore;

public class GGUIMonoExploreHeroPicker : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public GGUIMonoCommonTab monoSortPower;
    public _TKVCNVMonoGridWnd<GGUIMonoAllianceHeroSelectItem> monoAllianceHeroSelectGrid;
}

/// <summary>Base of the lists of all heroes from which some are sent out.</summary>
public abstract class ExploreHeroPicker<T>(EKVUIWndLayer layer) : _A_GGUI_Wnd<T>(layer) where T : GGUIMonoExploreHeroPicker
{
    GGUIWndCommonToggle _strongestFirst = null!;

    protected Grid<HeroInfo, GGUIWndAllianceExploreHeroSelectItem> Heroes { get; private set; } = null!;

    protected abstract void Mark(GGUIWndAllianceExploreHeroSelectItem cell, HeroInfo hero);
    protected abstract void onClickSelectItem(HeroInfo hero);

    protected override void _onWndInitDoneQX()
    {
        // A click asks for the opposite of the current state, and Sort then sets the box itself,
        // so box and list cannot disagree.
        _strongestFirst = new(wnd.monoSortPower) { onClickButton = box => Sort(!box.isOn) };
        Heroes = new(wnd.monoAllianceHeroSelectGrid);
        // Attached before the first Sort, so that the cells of the first filling are marked too.
        Heroes.Filled += Mark;
        Heroes.Clicked += onClickSelectItem;
    }

    protected override void _onShowWndQX() => Sort(isStrongestFirst: true);

    /// <summary>
    /// Fills the grid anew, which has Mark called again for the cells; marks therefore have to come
    /// from the window's own data, not from the cells.
    /// </summary>
    void Sort(bool isStrongestFirst)
    {
        _strongestFirst.setSelected(isStrongestFirst);
        Heroes.Show(PlayerHeroComponent.instance.Sorted(isStrongestFirst ? HeroInfo.sortByPowerDesc : HeroInfo.sortByPower));
    }
}

public sealed class GGUIMonoAllianceHeroSelectItem : _TKVCNVMonoGridItem
{
    public Image icon;
    public Label txtPower, txtLevel, txtHeroName;
    public SceneObject btnSelect, goChosen, dispatchShowGo, goAttack;
}

[Window]
public sealed partial class GGUIWndAllianceExploreHeroSelectItem : ListCell<HeroInfo, GGUIMonoAllianceHeroSelectItem>
{
    /// <summary>
    /// Away and resting heroes are both greyed, but only a resting one has its button disabled. A
    /// window that must refuse a hero who is away has to do so in onClickSelectItem.
    /// </summary>
    public void Mark(bool isChosen, bool isAway = false, bool rests = false)
    {
        wnd.goChosen.Active = isChosen;
        wnd.dispatchShowGo.Active = isAway;
        wnd.goAttack.Active = rests;
        wnd.icon.Grey(isAway || rests);
        KVCNVCommon.setButtonEnable(wnd.btnSelect, !rests);
    }

    protected override void Show(HeroInfo hero)
    {
        wnd.icon.Show(hero.heroRef.spt_icon_mid);
        wnd.txtHeroName.Text = hero.heroName;
        wnd.txtPower.Text = hero.power.ToLargeString();
        wnd.txtLevel.Say("#1_level_1", hero.level);
    }
}
