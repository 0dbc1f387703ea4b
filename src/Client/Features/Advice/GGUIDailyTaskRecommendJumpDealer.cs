/*
 * Recommends the daily quests by counting those not yet done: the count decides whether the advice
 * is offered and fills its text, and the jump button opens the quests page at its daily tab.
 */
using Client.Features.Quests;

namespace Client.Features.Advice;

/// <summary>Advises the tasks of the day while some of them are open.</summary>
[Recommend(ERecommend.DAILY_TASK)]
public sealed class GGUIDailyTaskRecommendJumpDealer : GGUIRecommendJumpDealer
{
    static int OpenTasks => PlayerDailyQuestsComponent.instance.Quests.Count(static quest => !quest.hasDone);

    public override bool isCanRecommond() => OpenTasks > 0;

    protected override void onBtnJumpClick(Action? onBeforeJump, bool canRecommend)
    {
        onBeforeJump?.Invoke();
        new GQueueMainNodeQuests(EQuestsMainTabType.DAILY_QUESTS).Open();
    }

    protected override void onRefresh() => Describe("#1_recommend_daily_task", OpenTasks);
}
