/*
 * Picks one idle hero for the slot that setSlotId was given. On show, the last choice is kept if
 * it still holds, and the grid marks it along with the heroes who are busy. Confirming quits the
 * page and sends slot and hero to the server through PlayerTrainComponent.
 */
namespace Client.Features.Heroes;

[Binding("gui/game_gui.qpk", "win_hero_training_select_hero")]
public sealed class GGUIMonoTrainSelectHeroPage : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoGridWnd<GGUIMonoTrainHeroItem> monoHeroGrid;
    public SceneObject btnReturn, btnConfirm;
}

/// <summary>Chooses one hero for a free slot. The choice stays until he trains.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndTrainSelectHeroPage : _A_GGUI_Wnd<GGUIMonoTrainSelectHeroPage>
{
    [Part] Grid<HeroInfo, GGUIWndTrainHeroItem> monoHeroGrid;

    HeroInfo? _selected;
    int _slotId;

    [Node("GQueueTrainSelectHeroPage", View = EZRUIQueueUIViewType.NONE)]
    public void setSlotId(int slotId) => _slotId = slotId;

    public int getSlotId() => _slotId;

    protected override void _onWndInitDoneQX() => monoHeroGrid.Filled += (cell, hero) => cell.Mark(hero == _selected, !IsIdle(hero));

    protected override void _onShowWndQX()
    {
        var heroes = PlayerHeroComponent.instance.Sorted(HeroInfo.sortByTalent);
        // The earlier choice counts if he is still listed and idle; otherwise the first idle hero
        // in talent order takes his place. With nobody idle it is null, which btnConfirm answers
        // with a tip.
        _selected = heroes.Find(hero => hero == _selected && IsIdle(hero)) ?? heroes.Find(IsIdle);
        monoHeroGrid.Show(heroes);
    }

    /// <summary>
    /// A finished hero who hasn't been collected still has a slot, so he isn't idle and can't be
    /// chosen.
    /// </summary>
    static bool IsIdle(HeroInfo hero) => PlayerTrainComponent.instance.lookupSlotByHeroId(hero.id) == null;

    [Click(nameof(monoHeroGrid))]
    void Choose(HeroInfo hero)
    {
        if (!IsIdle(hero))
            return;
        _selected = hero;
        monoHeroGrid.forceRefreshAllItem();
    }

    [Click]
    void btnConfirm()
    {
        if (_selected == null)
        {
            CenterTip.Show("#1trian_need_select_a_hero");
            return;
        }
        _doQuitNode();
        PlayerTrainComponent.instance.reqTrainOne(_slotId, _selected.id);
    }
}

partial class GQueueTrainSelectHeroPage
{
    public override bool isQuitBattleStayNode => true;
}
