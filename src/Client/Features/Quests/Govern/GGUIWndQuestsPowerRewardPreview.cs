/*
 * Previews the reward of the stage the player is in, going from the stage to its row, to the
 * reward and to the item list. A row missing at either step is logged and the grid is left as it
 * was.
 */
namespace Client.Features.Quests;

[Binding("gui/game_gui.qpk", "win_quests_power_reward_preview")]
public sealed class GGUIMonoQuestsPowerRewardPreview : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public GGUIMonoGetItemGrid monoItemGrid;
}

/// <summary>What the present stage will pay.</summary>
[Window(EKVUIWndLayer.ADDITION), Node("GQueueQuestsPowerRewardPreview")]
public sealed partial class GGUIWndQuestsPowerRewardPreview : _A_GGUI_Wnd<GGUIMonoQuestsPowerRewardPreview>
{
    [Part] GGUIWndGetItemGrid monoItemGrid;

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    protected override void _onShowWndQX()
    {
        var stage = PlayerGovernQuestsComponent.instance.questsStep;
        // With rows 1, 5 and 10, stage 7 takes row 5. The search stops at the first higher id, so
        // refList must run in ascending order; a stage below the first row looks up id 1.
        if (Tables.questsStepRewardRefCore.getRef(_getStageId(stage)) is not { } row)
            Debug.LogError($"阶段奖励为空，stage : {stage}");
        else if (Tables.rewardMap.getRef(row.reward_id) is not { } reward)
            Debug.LogError($"奖励为空，id : {row.reward_id}");
        else
            monoItemGrid.showItemList(reward.getPreviewItemList());
    }

    /// <summary>A row holds from its stage until the next row's.</summary>
    static long _getStageId(long stage) =>
        Tables.questsStepRewardRefCore.refList.TakeWhile(row => row.id <= stage).LastOrDefault()?.id ?? 1;
}
