/*
 * Shows the player's own heroes in a grid that can be sorted and filtered by class. _isListed
 * steers each refresh: while it is false the roster is sorted and filtered anew, while it is true
 * the cells are only redrawn where they stand. A click on a sort or filter, a reset, and the list
 * window on leaving this tab set it back to false.
 */
namespace Client.Features.Heroes;

/// <summary>
/// ALL has to stay first: with no sort tab on, sortType yields the zero value, which Order maps to
/// the default sort.
/// </summary>
public enum EHeroListSort { ALL, LEVEL, STAR, TALENT, PROPERTY }

/// <summary>But for the first, they are the classes of heroes.</summary>
public enum EHeroListFilter { ALL, CLASS_STR, CLASS_INT, CLASS_POL, CLASS_CHM }

[Binding("gui/game_gui.qpk", "hero_list_page_owned")]
public sealed class GGUIMonoMyHeroListPage : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoGridWnd<GGUIMonoHeroItem> monoHeroGrid;
    public Label txtHeroCount;
    public GGUIMonoHeroListSort<EHeroListSort, EHeroListFilter> monoHeroSort;
    public long showWndIntervalTimeMs = 200;
}

/// <summary>The heroes that the player has. They keep their order until it is asked for again.</summary>
[Window]
public sealed partial class GGUIWndMyHeroListPage : _A_GGUI_PrefabSubWnd<GGUIMonoMyHeroListPage>
{
    [Part] Grid<HeroInfo, GGUIWndHeroItem> monoHeroGrid;
    [Part] GGUIWndHeroListSort<EHeroListSort, EHeroListFilter> monoHeroSort;

    bool _isListed;

    Comparison<HeroInfo> Order => monoHeroSort.sortType switch
    {
        EHeroListSort.LEVEL => HeroInfo.sortByLevel,
        EHeroListSort.STAR => HeroInfo.sortByStar,
        EHeroListSort.TALENT => HeroInfo.sortByTalent,
        EHeroListSort.PROPERTY => HeroInfo.sortByAttrValueDscending,
        _ => HeroInfo.sortDefault
    };

    /// <summary>At the next refresh they are sorted and make their entrance.</summary>
    public void ListAnew() => _isListed = false;

    protected override void _onWndInitDoneQX()
    {
        // The field is in milliseconds: 200 becomes 0.2.
        monoHeroGrid.Interval = wnd.showWndIntervalTimeMs / 1000.0;
        // The card does not know the sort, so the page tells it after each fill which figure to
        // show.
        monoHeroGrid.Filled += (cell, _) => cell.ShowFigureOf(monoHeroSort.sortType);
        monoHeroSort.Changed += () =>
        {
            // Has to precede the refresh, which would otherwise only redraw the cells in the old
            // order.
            ListAnew();
            _refreshWnd();
        };
    }

    protected override void _onShowWndQX() => _refreshWnd();
    protected override void _onReset() => ListAnew();

    [Listen(WinMsgType.ON_HERO_GAIN_NEW)]
    void _refreshWnd()
    {
        var roster = PlayerHeroComponent.instance;
        // The cast goes by number, so EHeroListFilter must stay in step with EHeroClass: ALL is 0
        // and has to equal NONE, CLASS_STR is 1, and so on.
        var filter = (EHeroClass)monoHeroSort.filterType;
        wnd.txtHeroCount.Text = $"{roster.heroCount}/{roster.heroTotalCount}";
        if (_isListed)
            monoHeroGrid.forceRefreshAllItem();
        else
            monoHeroGrid.Show(roster.Sorted(Order).FindAll(hero => filter == EHeroClass.NONE || hero.heroRef.class_type == filter));
        _isListed = true;
    }

    /// <summary>
    /// Redraws the one card in its place; even under the talent sort it does not move until the
    /// heroes are listed anew.
    /// </summary>
    [Listen(WinMsgType.ON_HERO_TALENT_EXP_CHANGE)]
    void updateHero(HeroInfo hero) => monoHeroGrid.forceRefreshItem(monoHeroGrid.IndexOf(hero));

    [Click(nameof(monoHeroGrid))]
    void Open(HeroInfo hero) => new GQueueMainNodeHeroInfo(hero).Open();
}
