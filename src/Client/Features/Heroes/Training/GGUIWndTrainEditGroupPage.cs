/*
 * Lets the player tick heroes into the training group. The hero grid and the slot row both change
 * the shared ClientData_TrainGroup, whose add and remove events lead to Refresh, and that redraws
 * the count and both lists. So a click handler changes the group and leaves the drawing to the
 * events. Saving sends the group to the server and quits the page.
 */
namespace Client.Features.Heroes;

[Binding("gui/game_gui.qpk", "win_hero_training_list")]
public sealed class GGUIMonoTrainEditGroupPage : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoGridWnd<GGUIMonoTrainHeroItem> monoHeroGrid;
    public GGUIMonoHeroSlotContainer monoSlotGrid;
    public Label txtSelectedHeroCount;
    public SceneObject btnReturn, monoBtnSave;
}

/// <summary>Chooses the group that trains. Who leaves without saving keeps the changes until the next login.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueTrainEditGroupPage", View = EZRUIQueueUIViewType.NONE)]
public sealed partial class GGUIWndTrainEditGroupPage : _A_GGUI_Wnd<GGUIMonoTrainEditGroupPage>
{
    [Part] Grid<HeroInfo, GGUIWndTrainHeroItem> monoHeroGrid;
    [Part] GGUIWndHeroSlotContainer monoSlotGrid;

    static ClientData_TrainGroup Squad => ClientData_TrainGroup.instance;

    protected override void _onWndInitDoneQX() =>
        monoHeroGrid.Filled += static (cell, hero) => cell.Mark(Squad.isHeroInGroup(hero.id), isTraining: false);

    protected override void _onShowWndQX()
    {
        // The local makes sure that the handlers come off the same object they were put on,
        // whatever the property returns by then.
        var squad = Squad;
        squad.OnTrainGroupAddHero += Refresh;
        squad.OnTrainGroupRemoveHero += Refresh;
        scope.Token.Register(() =>
        {
            squad.OnTrainGroupAddHero -= Refresh;
            squad.OnTrainGroupRemoveHero -= Refresh;
        });
        monoSlotGrid.setInit(PlayerTrainComponent.instance.SlotCount, hero => squad.removeHero(hero));
        monoHeroGrid.Show(PlayerHeroComponent.instance.Sorted(HeroInfo.sortByTalent));
        Refresh(0);
    }

    /// <summary>
    /// The events hand over a hero id, which isn't needed as everything is redrawn; hence the 0 for
    /// the first drawing.
    /// </summary>
    void Refresh(long changedHero)
    {
        wnd.txtSelectedHeroCount.Say("#1train_group{0}/{1}", Squad.HeroCount, PlayerTrainComponent.instance.SlotCount);
        monoSlotGrid.setItemList([.. Squad.HeroList]);
        monoHeroGrid.forceRefreshAllItem();
    }

    [Click(nameof(monoHeroGrid))]
    void Tick(HeroInfo hero)
    {
        // Removal comes first, and its result tells whether the hero was in the group. So a ticked
        // hero can be unticked even when the group is full.
        if (Squad.removeHero(hero.id))
            return;
        if (Squad.IsFull)
            CenterTip.Show("#1trian_add_group_member_full");
        else
            Squad.addHero(hero.id);
    }

    [Click]
    void monoBtnSave()
    {
        Squad.saveToServer();
        GUIAddSceneGainTips.instance.showTip(Text("#1_team_save_suc"));
        _doQuitNode();
    }
}

partial class GQueueTrainEditGroupPage
{
    public override bool isQuitBattleStayNode => true;
}
