/*
 * Lets the player compare the heroes as governors of one tribe and appoint one of them. setInfo
 * stores the tribe that the rest reads, so it has to run first; it then fills the sort menu and
 * the grid. Another sort order rebuilds the list, selects its first entry and refreshes the class
 * sign and the buttons. The confirm button and the scripted effect both end in Appoint, which
 * sends the request at once for a hero without a post and otherwise asks through the exchange
 * window.
 */
using Client.Features.Heroes;

namespace Client.Features.Tribes;

/// <summary>
/// The members after ALL_SPEED are cast straight to ELevyType when the list is sorted, so their
/// numbers must stay those of the levy kinds they name.
/// </summary>
public enum ETribeDispatchHeroSortTabType { ALL_SPEED, GOLD_SPEED, FOOD_SPEED, SOLDIER_SPEED }

[Binding("gui/game_gui.qpk", "win_tribe_levy_dispatch_hero")]
public sealed class GGUIMonoTribeDispatchHero : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnInfo, btnConfirm, goHeroNotEnough, goCurDispatch;
    public GGUIMonoTribeClassType monoClassType;
    public _TKVCNVMonoGridWnd<GGUIMonoTribeDispatchHeroGridItem> monoHeroGrid;
    public GGUIMonoSortMenu<ETribeDispatchHeroSortTabType> monoTribeSort;
}

/// <summary>The player chooses a tribe's governor, by what each hero would add to its levy.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndTribeDispatchHero : ClassExplainingWnd<GGUIMonoTribeDispatchHero>
{
    [Part(Selects = Selects.One)] Grid<TribeHeroDispatchInfo, GGUIWndTribeDispatchHeroGridItem> monoHeroGrid;
    [Part] GGUIWndSortMenu<ETribeDispatchHeroSortTabType> monoTribeSort;

    TribeInfo _tribe = null!;

    static PlayerTribeComponent Tribes => PlayerTribeComponent.instance;
    static PlayerHeroComponent Heroes => PlayerHeroComponent.instance;

    [Node("GQueueAddNodeTribeDispatchHero", Type = EZRUIQueueNodeType.MAIN)]
    public void setInfo(TribeInfo tribeInfo)
    {
        var general = GRefdataCoreMgr.instance.general;
        _tribe = tribeInfo;
        monoTribeSort.initState(ETribeDispatchHeroSortTabType.ALL_SPEED, order => order switch
        {
            ETribeDispatchHeroSortTabType.GOLD_SPEED => ("#1_tribe_dispatch_hero_tab_gold", general?.levy_gold_default_icon),
            ETribeDispatchHeroSortTabType.FOOD_SPEED => ("#1_tribe_dispatch_hero_tab_food", general?.levy_food_default_icon),
            ETribeDispatchHeroSortTabType.SOLDIER_SPEED => ("#1_tribe_dispatch_hero_tab_soldier", general?.levy_soldier_default_icon),
            _ => ("#1_tribe_dispatch_hero_tab_all", null)
        });
        _refreshHeroListView(monoTribeSort.Order);
        // All is also true for an empty list, so the notice shows as well when there are no
        // heroes.
        wnd.goHeroNotEnough.Active = Heroes.heroes.All(static hero => Tribes.getHeroIsDispatch(hero.id));
    }

    public void dealPlayerEffect_C_SELECT_TRIBE_HERO_SHOW(long heroId)
    {
        // The effect can come when the window is closed, hence the look at the scope. The new
        // record equals the grid's entry for the same hero and tribe, since records compare by
        // value.
        if (!scope.IsEnded && Heroes.getHeroInfo(heroId) is { } hero)
            monoHeroGrid.Select(new(hero, _tribe));
    }

    /// <param name="tribeId">0 for the one that the window is about.</param>
    public void dealPlayerEffect_C_SELECT_TRIBE_HERO(long tribeId, long heroId)
    {
        if (!scope.IsEnded && Heroes.getHeroInfo(heroId) is { } hero)
            Appoint(new(hero, _tribe), tribeId == 0 ? _tribe.id : tribeId);
    }

    protected override void _onWndInitDoneQX()
    {
        monoHeroGrid.Details<GGUIWndTribeDispatchHeroOutputItem>();
        monoTribeSort.Chosen += _refreshHeroListView;
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueAddNodeTribeDispatchHero));

    void _refreshHeroListView(ETribeDispatchHeroSortTabType order)
    {
        // Ties fall to the higher class addition, then to the lower id, which keeps the order
        // fixed between refreshes. Of three heroes with a speed of 120, one with an addition of
        // 1500 comes before two with 1000, and of those id 7 before id 9.
        monoHeroGrid.Show(Heroes.heroes.Select(hero => new TribeHeroDispatchInfo(hero, _tribe))
            .OrderByDescending(one => order == ETribeDispatchHeroSortTabType.ALL_SPEED ? one.Speeds.Total : one.Speeds[(ELevyType)order])
            .ThenByDescending(static one => one.classAddition)
            .ThenBy(static one => one.heroInfo.id));
        // Take(1) yields nothing for an empty list, which leaves no selection; _refreshButtonState
        // copes with that.
        monoHeroGrid.SetSelection(monoHeroGrid.Things.Take(1));
        _refreshButtonState();
    }

    [Chosen("monoHeroGrid")]
    void _refreshButtonState()
    {
        var hero = monoHeroGrid.Selected?.heroInfo;
        wnd.monoClassType.Show(_tribe.tribeRef.hero_class, hero?.heroRef);
        // No selection counts as id 0. If hero 12 governs, selecting 12 shows the sign and hides
        // the confirm button, and selecting 15 does the reverse.
        wnd.goCurDispatch.Active = (hero?.id ?? 0) == _tribe.dispatchHeroId;
        wnd.btnConfirm.Active = !wnd.goCurDispatch.Active;
    }

    /// <summary>Makes the hero the governor; one who governs elsewhere only after a question.</summary>
    void Appoint(TribeHeroDispatchInfo here, long tribeId)
    {
        if (here.Post is not { } post)
        {
            Send();
            return;
        }
        // The same hero in the tribe he governs now. The speeds are worked out from Tribe on each
        // read, so the copy gives the figures for there. Only the totals choose the text: 300 here
        // against 240 there reads as an increase, even if one kind falls.
        var there = here with { Tribe = post };
        var profit = here.Speeds.Total.CompareTo(there.Speeds.Total) switch
        {
            > 0 => "#1_tribe_exchange_hero_increase_tip",
            0 => "#1_tribe_exchange_hero_equal_tip",
            _ => "#1_tribe_exchange_hero_reduce_tip"
        };
        // Send goes along as the confirm action and runs only if the player agrees; the null means
        // that cancelling just closes the question.
        new GQueueAddNodeTribeExchangeHeroTip(
            Text("#1_tribe_change_dispatch_hero_tip", here.heroInfo.getName(), post.tribeName, _tribe.tribeName),
            Text(profit), there.PerMinute, here.PerMinute, Send, null).Open();

        void Send() => CloseWhenGood(() => Tribes.reqSetTribeHero(tribeId, here.heroInfo.id));
    }

    [Click] void btnInfo() => Explain(_tribe, monoHeroGrid.Selected?.heroInfo);

    [Click]
    void btnConfirm()
    {
        // The button can be visible with nothing selected, when the tribe has a governor; a press
        // then does nothing.
        if (monoHeroGrid.Selected is { } chosen)
            Appoint(chosen, _tribe.id);
    }
}
