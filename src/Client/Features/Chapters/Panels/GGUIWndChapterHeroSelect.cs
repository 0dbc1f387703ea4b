/*
 * Lists the player's heroes for the boss fight and reports the one chosen. setShowData stores the
 * choice and the callback and sorts the list; the grid's Filled handler then marks each cell by
 * StateOf, or as selected. While the window is shown, it listens to the campaign's hero records
 * and redraws the cells without sorting anew. Choose reports a new hero and closes the window.
 */
using Client.Features.Heroes;

namespace Client.Features.Chapters;

[Binding("gui/game_gui.qpk", "win_battle_hero_list")]
public sealed class GGUIMonoChapterHeroSelect : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnSortChg;
    public _TKVCNVMonoGridWnd<GGUIMonoChapterHeroSelectGridItem> monoGrid;
    public Label txtSortBtnLabel;
    public bool defaultSortIsDescending = true;
}

/// <summary>The heroes who can face the boss, then those who can be revived, then the others. A revived one keeps their place.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndChapterHeroSelect : _A_GGUI_Wnd<GGUIMonoChapterHeroSelect>
{
    [Part] Grid<HeroInfo, GGUIWndChapterHeroSelectItem> monoGrid;

    Action<long>? _onSelectHero;
    long _selected;
    bool _isDescending;

    static PlayerChapterComponent Campaign => PlayerChapterComponent.instance;

    [Node("GQueueAddNodeChapterHeroSelect", Type = EZRUIQueueNodeType.MAIN)]
    public void setShowData(long curSelectHero, Action<long>? onSelectHero)
    {
        _selected = curSelectHero;
        _onSelectHero = onSelectHero;
        refreshOnce();
    }

    public void refreshOnce() => Sort(wnd.defaultSortIsDescending);

    /// <summary>Out of sight and back, without closing.</summary>
    public void setCanvasHide() => go?.Transform.LocalPosition = new(10_000, 10_000, 0);
    public void setCanvasShow() => go?.Transform.LocalPosition = default;

    protected override void _onWndInitDoneQX()
    {
        // The selected mark hides the hero's own state, but the sorting still goes by StateOf.
        monoGrid.Filled += (cell, hero) =>
            cell.wnd.listShowType.Show(hero.id == _selected ? EChapterHeroSelectShowType.SELECTED : StateOf(hero));
        monoGrid.Made += cell => cell.onClick = Choose;
    }

    protected override void _onShowWndQX()
    {
        Campaign.onChapterHeroRecordChg += OnRecord;
        Campaign.onChapterHeroRecordReset += monoGrid.forceRefreshAllItem;
    }

    protected override void _onHideWndQX()
    {
        // Must mirror _onShowWndQX, or a second showing would refresh the grid twice per record.
        Campaign.onChapterHeroRecordChg -= OnRecord;
        Campaign.onChapterHeroRecordReset -= monoGrid.forceRefreshAllItem;
    }

    /// <summary>
    /// The result is also the sort key, so the order of the enumeration's values decides the order
    /// of the groups.
    /// </summary>
    static EChapterHeroSelectShowType StateOf(HeroInfo hero)
    {
        if (Campaign.heroCanFight(hero.id))
            return EChapterHeroSelectShowType.CAN_ATTACK;
        if (Campaign.heroCanRelive(hero.id))
            return EChapterHeroSelectShowType.NEED_RELIVE;
        return EChapterHeroSelectShowType.DEAD;
    }

    void OnRecord(ChapterHeroRecord record) => monoGrid.forceRefreshAllItem();

    void Sort(bool isDescending)
    {
        _isDescending = isDescending;
        wnd.txtSortBtnLabel.Say(isDescending ? "#1_sort_descending" : "#1_sort_ascending");
        // The negative sign turns the order round within a group: powers 300 and 500 become -300
        // and -500, and 500 comes first.
        monoGrid.Show([.. PlayerHeroComponent.instance.heroes.OrderBy(StateOf).ThenBy(hero => isDescending ? -hero.power : hero.power)]);
    }

    void Choose(long heroId)
    {
        // A tap on the hero already chosen neither reports nor closes.
        if (heroId == _selected)
            return;
        _selected = heroId;
        _onSelectHero?.Invoke(heroId);
        _doQuitNode();
    }

    [Click]
    void btnSortChg() => Sort(!_isDescending);
}
