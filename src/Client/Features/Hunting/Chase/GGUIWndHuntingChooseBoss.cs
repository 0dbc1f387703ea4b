/*
 * Lets the player pick one beast of the round before the chase. Showing the window clears the
 * choice, hides the heroes and lists one beast for each type. A click on a cell sets _chosen,
 * brings up the heroes and redraws the cells, whose marks are worked out from _chosen. The attack
 * button then opens the page of the chase, or asks for a choice if there is none.
 */
using Client.Features.Chat;
using Client.Features.City;
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

[Page(EMainUIView.HUNTING_CHOOSE_BOSS, typeof(GGUIWndHuntingChooseBoss), typeof(GGUIWndResBar)), Node("GQueueAddNodeHuntingChooseBoss")]
public sealed partial class GUIAddSceneHuntingChooseBoss : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_hunting_pick")]
public sealed class GGUIMonoHuntingChooseBoss : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, goHuntingHeroList;
    public Label texRoundTitle;
    public GGUIMonoHuntingChooseBossList monoBosses;
    public GGUIMonoHuntingHeroListGrid monoHuntingHeroListGrid;
    public GGUIMonoCommonMiniChatView monoChat;
}

public sealed class GGUIMonoHuntingChooseBossList : _TKVCNVMonoContainerWnd<GGUIMonoHuntingChooseBossItem>;

/// <summary>A choice among the beasts of a round, one of each type. Nothing leads here as long as the server offers none.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndHuntingChooseBoss : FullPageWnd<GGUIMonoHuntingChooseBoss>
{
    [Part] Container<HuntingBossInfo, GGUIWndHuntingChooseBossItem> monoBosses;
    [Part("monoHuntingHeroListGrid")] GGUIWndHuntingHeroListGrid _heroes;
    [Part] GGUIWndCommonMiniChatView monoChat;

    /// <summary>
    /// Null until a cell is clicked. It steers the marks, the attack button and what happens at
    /// closing time.
    /// </summary>
    HuntingBossInfo? _chosen;

    protected override void _onWndInitDoneQX()
    {
        // Compared by id, so the mark doesn't depend on both being the same object. With no choice
        // the comparison is false and no cell is marked.
        monoBosses.Filled += (cell, beast) => cell.wnd.goSelect.Active = beast.BossId == _chosen?.BossId;
        _heroes.OnClickRecover = static hero =>
            OfferRecovery(General.hunting_boss_hero_recover_cost, () => Chase.reqRecoverHeroHuntBoss(hero.HeroId));
        _heroes.OnClickAttack = _ =>
        {
            if (_chosen == null)
                CenterTip.Show("#1_hunting_not_choose_boss");
            else
                new GQueueAddNodeHuntingBoss().Open();
        };
    }

    protected override void _onShowWndQX()
    {
        Chase.OnHeroInfoListChg.Hear(scope, ListHeroes);
        Chase.OnHeroInfoChg.Hear(scope, _ => ListHeroes());
        Chase.Hours.Watch(scope);
        // Must be cleared before the list is shown, since filling a cell reads it to set the mark.
        _chosen = null;
        wnd.goHuntingHeroList.Active = false;
        wnd.texRoundTitle.Say("#1_hunting_boss_round", Chase.Round);
        // If a type occurs more than once, its last beast in the list is taken, and the types are
        // shown in ascending order. Types 2, 1, 2 give the beast of type 1 and then the later one
        // of type 2.
        monoBosses.Show(
            from beast in Chase.HuntingBossInfoList
            group beast by beast.BossType into kind
            orderby kind.Key
            select kind.Last());
    }

    void ListHeroes() => _heroes.setHuntingHeroInfoList(EHuntingType.BOSS);

    [Click("monoBosses")]
    void _onClickBossItem(HuntingBossInfo beast)
    {
        _chosen = beast;
        wnd.goHuntingHeroList.Active = true;
        // Redraws all cells and not just the clicked one, so that the former choice loses its
        // mark. _chosen has to be set by then.
        monoBosses.forceRefreshAllItem();
        ListHeroes();
    }

    [Listen(WinMsgType.ON_HUNTING_BOSS_CLOSE_CD_END)]
    void _onCloseHuntingBossCDEnd()
    {
        if (_chosen == null)
            return;
        CenterTip.Show("#1_hunting_finish");
        Queue.DoUIRollBackByEscByType(typeof(GQueueAddNodeHuntingChooseBoss));
    }
}

public sealed class GGUIMonoHuntingChooseBossItem : _TKVCNVMonoGridItem
{
    public SceneObject btnClick, goSelect;
    public Image imgIcon;
    public Label texDegree, texBlood;
}

[Window]
public sealed partial class GGUIWndHuntingChooseBossItem : ListCell<HuntingBossInfo, GGUIMonoHuntingChooseBossItem>
{
    protected override void Show(HuntingBossInfo beast)
    {
        wnd.imgIcon.Show(beast.Icon);
        wnd.texDegree.Text = Text(beast.DegreeDesc);
        // The full blood of the beast, not what is left of it, and in plain digits.
        wnd.texBlood.Text = $"{beast.TotalBlood}";
    }
}
