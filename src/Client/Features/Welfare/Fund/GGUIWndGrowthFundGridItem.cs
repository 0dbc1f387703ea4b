/*
 * Draws one step of the growth fund, with its free and paid rewards, and marks how each stands.
 * The cell asks PlayerGrowthFundComponent for the step's state, works out a separate state for
 * each reward row and passes it on in FundReward. The step and the reward cells share
 * GrowthFundStateMono, which switches the mark objects. A click either draws the reward or tells
 * why it can't be drawn.
 */
namespace Client.Features.Welfare;

public sealed class GrowthFundRewardStateShow
{
    public EGrowthFundRewardState state;
    public SceneObject? showGo;
}

/// <summary>Base of the bindings that mark how a step stands.</summary>
public abstract class GrowthFundStateMono : _TKVCNVMonoGridItem
{
    public List<GrowthFundRewardStateShow> stateShowList = [];

    /// <summary>
    /// One object may be listed under several states, so it is on if any of its entries matches.
    /// Comparing each entry alone would let a later one switch it off again: listed for FREE_REACH
    /// and then PAY_REACH, it would vanish at FREE_REACH. Entries without an object are skipped.
    /// </summary>
    public void refreshGrowthFundRewardState(EGrowthFundRewardState state)
    {
        foreach (var mark in stateShowList)
            mark.showGo?.Active = stateShowList.Exists(one => one.showGo == mark.showGo && one.state == state);
    }
}

public sealed class GGUIMonoGrowthFundGridItem : GrowthFundStateMono
{
    public Label txtTaskCondition, txtTaskProgress;
    public _TKVCNVMonoContainerWnd<GGUIMonoGrowthFundRewardContainerItem> freeRewardContainer, payRewardContainer;
    public SceneObject clickBtn;
}

/// <summary>One step: the rank that it asks for, and its two rewards.</summary>
[Window]
public sealed partial class GGUIWndGrowthFundGridItem : ListCell<GrowthFundRefObj, GGUIMonoGrowthFundGridItem>
{
    [Part] Container<FundReward, GGUIWndGrowthFundRewardContainerItem> freeRewardContainer;
    [Part] Container<FundReward, GGUIWndGrowthFundRewardContainerItem> payRewardContainer;

    static PlayerGrowthFundComponent Fund => PlayerGrowthFundComponent.instance;

    EGrowthFundRewardState State => Fund.getFundState(Data.id, Data.condition);
    PlayerLevelRefObj? Level => GRefdataCoreMgr.instance.playerLevelMap.getRef(Data.condition);

    protected override void Show(GrowthFundRefObj step)
    {
        // A free reward already drawn stays marked as drawn, even if the step's state has moved on
        // to the paid one.
        freeRewardContainer.Show(
            step.free_reward_item_list.ConvertAll(item => new FundReward(
                item,
                Fund.HasDrawnFree(step.id) ? EGrowthFundRewardState.FREE_DRAW : State)));
        // Until the fund is paid for, paid rewards look unreached, whatever the player's level.
        payRewardContainer.Show(
            step.pay_reward_item_list.ConvertAll(item => new FundReward(item, Fund.hasPay ? State : EGrowthFundRewardState.UN_REACH)));
        wnd.refreshGrowthFundRewardState(State);
        if (Level is not { } level)
            return;
        wnd.txtTaskCondition.Say(level.name);
        // The progress is capped at the goal: level 35 on a step for 30 reads 30 of 30.
        wnd.txtTaskProgress.Say(
            "#1_growth_fund_progress", Math.Min(ZRPlayer.instance.playerInfo[EPlayerParam.LEVEL], step.condition), step.condition);
    }

    /// <summary>
    /// FREE_DRAW leads to the tip about paying, as the free part is taken. States not named here do
    /// nothing.
    /// </summary>
    [Click]
    void clickBtn()
    {
        if (State is EGrowthFundRewardState.FREE_REACH or EGrowthFundRewardState.PAY_REACH)
            Fund.reqDrawFundReward(Data.id);
        else if (State == EGrowthFundRewardState.FREE_DRAW)
            CenterTip.Show("#1_growth_fund_pay_tip");
        else if (State == EGrowthFundRewardState.UN_REACH && Level is { } level)
            CenterTip.Show("#1_growth_fund_unlock_tip", Text(level.name));
    }
}

/// <summary>
/// Carries a state of its own for each item, because the free and paid rows of one step can differ.
/// </summary>
public sealed record FundReward(CommonCostItem Item, EGrowthFundRewardState State);

public sealed class GGUIMonoGrowthFundRewardContainerItem : GrowthFundStateMono
{
    public GGUIMonoCommonItem monoItem;
}

[Window]
public sealed partial class GGUIWndGrowthFundRewardContainerItem : ListCell<FundReward, GGUIMonoGrowthFundRewardContainerItem>
{
    [Part] GGUIWndCommonItem monoItem;

    protected override void Show(FundReward reward)
    {
        monoItem.setItemInfo(reward.Item);
        monoItem.setNumShow($"{reward.Item.count}");
        wnd.refreshGrowthFundRewardState(reward.State);
    }
}
