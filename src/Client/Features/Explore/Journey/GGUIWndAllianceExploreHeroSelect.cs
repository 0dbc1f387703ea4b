/*
 * Lets the player pick one hero and hands the id to the callback given on opening. setInfo stores
 * the callback, the current hero and the purpose; the base picker supplies the heroes and calls
 * Mark for their cells and onClickSelectItem for a tap.
 */
using Client.Features.Heroes;

namespace Client.Features.Explore;

public enum EHeroSelectWndType { NONE, EXPLORE, ATTACK }

[Binding("gui/game_gui.qpk", "win_alliance_explore_select_hero")]
public sealed class GGUIMonoAllianceHeroSelect : GGUIMonoExploreHeroPicker;

/// <summary>Chooses one hero for an expedition. Who has opened it closes it.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAllianceExploreHeroSelect : ExploreHeroPicker<GGUIMonoAllianceHeroSelect>
{
    /// <summary>
    /// Gets the hero's id. When it is null a tap on a free hero has no effect.
    /// </summary>
    Action<long>? _chosen;
    HeroInfo? _current;
    EHeroSelectWndType _type;

    [Node("GQueueAllianceExploreHeroSelect", View = EZRUIQueueUIViewType.ALLIANCE)]
    public void setInfo(Action<long>? selectHeroAction, HeroInfo? curSelectHero, EHeroSelectWndType eHeroSelectWndType)
    {
        _chosen = selectHeroAction;
        _current = curSelectHero;
        _type = eHeroSelectWndType;
    }

    /// <summary>
    /// The purpose decides which absence is marked: EXPLORE looks at exploreLeftTime, ATTACK at
    /// attackLeftTime, NONE at neither. Without a current hero no id matches, so every cell can be
    /// selected.
    /// </summary>
    protected override void Mark(GGUIWndAllianceExploreHeroSelectItem cell, HeroInfo hero)
    {
        var isCurrent = hero.id == _current?.id;
        cell.Mark(
            isCurrent,
            _type == EHeroSelectWndType.EXPLORE && !hero.exploreLeftTime.IsOver,
            _type == EHeroSelectWndType.ATTACK && !hero.attackLeftTime.IsOver);
        cell.wnd.btnSelect.Active = !isCurrent;
    }

    protected override void onClickSelectItem(HeroInfo hero)
    {
        // A hero still out exploring brings a tip, and the picker stays open for another choice.
        if (hero.exploreLeftTime.IsOver)
            _chosen?.Invoke(hero.id);
        else
            CenterTip.Show("#1_hero_has_dispatch");
    }
}
