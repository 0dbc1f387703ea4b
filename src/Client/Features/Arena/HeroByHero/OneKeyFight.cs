/*
 * Holds the two windows around a one-key arena fight: one offers buffs before it, the other sums
 * up what it brought. The buff window wires its buttons once at init and hands the chosen level to
 * the callback last given to setShowData. The result window fills the shared win and gain views
 * first, then adds final totals and a grid of the remaining goods.
 */
namespace Client.Features.Arena;

public sealed class ArenaBuyBuffBtnMono
{
    public EArenaBuffLevel buffLevel;
    public GGUIMonoIconNumItem? costItem;
    public SceneObject? btnBuy;
}

[Binding("gui/game_gui.qpk", "win_arena_one_key_fight_buy_buff")]
public sealed class GGUIMonoArenaOneKeyFightBuyBuff : _A_GGUI_BasicUIWndMono
{
    public List<ArenaBuyBuffBtnMono> buyBuffBtnList = [];
    public SceneObject btnClose;
    public Label txtGemNum;
}

/// <summary>Offers a buff for a fight at one press. Who has opened it takes the price.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndArenaOneKeyFightBuyBuff : _A_GGUI_Wnd<GGUIMonoArenaOneKeyFightBuyBuff>
{
    /// <summary>
    /// Read at the moment of a press, since the buttons are wired before setShowData supplies it.
    /// </summary>
    Action<EArenaBuffLevel>? _chosen;

    [Node("GQueueAddNodeOneKeyFightBuyBuff", NeedAutoRemove = true)]
    public void setShowData(Action<EArenaBuffLevel>? onStartFight)
    {
        _chosen = onStartFight;
        wnd.txtGemNum.Text = $"{ZRPlayer.instance.rescourceComp.getValue(ECurrency.ARENA_GEM)}";
    }

    protected override void _onWndInitDoneQX() => wnd.buyBuffBtnList.ForEach(offer =>
    {
        // An offer without a cost view, or whose level has no table row, gets no price drawn; its
        // button is wired all the same.
        if (offer.costItem != null && GRefdataCoreMgr.instance.getBuffLevelRefObjByLevel(offer.buffLevel) is { price: var price })
            new GGUIWndIconNumItem(offer.costItem).setItemInfo(price.toCommonItemData());
        OnClick(offer.btnBuy, () =>
        {
            // The window quits before the callback runs, so whatever the callback opens isn't hit
            // by this quit.
            _doQuitNode();
            _chosen?.Invoke(offer.buffLevel);
        });
    });
}

[Binding("gui/game_gui.qpk", "win_arena_one_key_fight_result")]
public sealed class GGUIMonoArenaOneKeyFightResult : ArenaGainsMono
{
    public Label txtWinResultTitle, txtScoreFinal, txtEnemyScoreChg, txtEnemyScoreFinal, txtBookExpFinal, txtSkillExpFinal;
    public Label txtGemChg, txtGemFinal, txtDiamondChg, txtDiamondFinal;
    public SceneObject goGemChg, goDiamondChg;
    public GGUIMonoCommonItemGrid monoOtherItem;
}

/// <summary>All that such a fight has changed, each with what it has come to.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndArenaOneKeyFightResult : _A_GGUI_Wnd<GGUIMonoArenaOneKeyFightResult>
{
    [Part] GGUIWndCommonItemGrid monoOtherItem;

    [Node("GQueueAddNodeOneKeyFightResult", NeedAutoRemove = true)]
    public void setShowData(ArenaOneKeyBattleInfo battleResult, long heroId)
    {
        var me = ZRPlayer.instance;
        var hero = ZRPlayer.instance.heroComp.getHeroInfo(heroId);
        wnd.ShowWon(battleResult.killNum > 0);
        wnd.ShowGains(battleResult);
        wnd.txtWinResultTitle.Say("#1_arena_one_key_fight_win_result", battleResult.killNum);
        // Adds the change to the score held in playerInfo, so the sum is right only while
        // playerInfo still has the score from before the fight. The enemy's final score comes
        // ready in the result.
        wnd.txtScoreFinal.Text = (me.playerInfo[EPlayerParam.ARENA_SCORE] + battleResult.scoreChg).ToLargeString();
        wnd.txtEnemyScoreChg.Say("#1_arena_enemy_score_chg", ArenaTexts.Signed(battleResult.enemyScoreChg));
        wnd.txtEnemyScoreFinal.Text = $"{battleResult.enemyScore}";
        wnd.txtBookExpFinal.Text = hero?.talentExp.ToLargeString() ?? "";
        // Progress is shown only if there is a row for the next level. A hero without one gets the
        // maximum text, and an unknown hero gets an empty text.
        if (hero?.skillInfo is { nextSkillLevelRef: { } next } skill)
            wnd.txtSkillExpFinal.Say("#1_arena_skill_final", skill.level, skill.exp.ToLargeString(), next.need_skill_exp.ToLargeString());
        else
            wnd.txtSkillExpFinal.Say(hero == null ? "" : "#1_arena_skill_max");
        Show(ECurrency.ARENA_GEM, wnd.goGemChg, wnd.txtGemChg, wnd.txtGemFinal);
        Show(ECurrency.CRYSTAL, wnd.goDiamondChg, wnd.txtDiamondChg, wnd.txtDiamondFinal);
        // Gems and crystals have rows of their own, so they are left out of the grid. Both
        // properties must match for that: another currency stays, and so does an item of another
        // type with the same subId.
        monoOtherItem.showItemList(battleResult.Goods.Where(static item =>
            item is not { itemType: EItemType.CURRENCY, subId: (long)ECurrency.ARENA_GEM or (long)ECurrency.CRYSTAL }));

        void Show(ECurrency kind, SceneObject row, Label change, Label final)
        {
            // The count is null if none of this currency was gained: the row is hidden and the
            // change is blank, as null >= 0 is false. A count of 5 gets a plus, 0 gets one too,
            // and a negative count gets none. The final amount is read from the player's resources
            // as they are now, with nothing added.
            var count = battleResult.Gained(kind)?.count;
            row.Active = count != null;
            change.Text = $"{(count >= 0 ? "+" : "")}{count?.ToLargeString()}";
            final.Text = me.rescourceComp.getValue(kind).ToLargeString();
        }
    }
}

partial class GQueueAddNodeOneKeyFightResult
{
    public GQueueAddNodeOneKeyFightResult(ArenaOneKeyBattleInfo battleResult, long heroId, Action? onQuit)
        : this(battleResult, heroId) => this.Then(onQuit);
}
