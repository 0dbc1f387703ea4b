/*
 * Shows the stage rewards of a race: setInfo hands the same TimeLimitRewardInfo to the base window
 * and then to the list grid, and the base class takes its closing text from Farewell.
 */
namespace Client.Features.Activities;

[Binding("gui/game_gui.qpk", "win_rushrank_stage_reward")]
public sealed class GGUIMonoRushRankStageReward : GGUIMonoTimedReward
{
    public GGUIMonoTimeLimitRewardDetailListPageGrid monoRewardListGrid;
}

/// <summary>The rewards on the way of a race, for everybody who comes so far.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndRushRankStageReward : TimedRewardWindow<GGUIMonoRushRankStageReward>
{
    [Part] GGUIWndTimeLimitRewardDetailListPageGrid monoRewardListGrid;

    protected override string Farewell => "#1_rushrank_stage_reward_end";

    [Node("GQueueAddNodeRushRankStageReward", Type = EZRUIQueueNodeType.ADDITION)]
    public void setInfo(TimeLimitRewardInfo activity)
    {
        Show(activity);
        monoRewardListGrid.setInfo(activity);
    }

    /// <summary>
    /// GGUIWndRushRankReward closes the same node by its type when the race finishes.
    /// </summary>
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueAddNodeRushRankStageReward));
}
