/*
 * Counts the daily quests not yet done and hands the number back through the ref argument.
 */
using Client.Features.Quests;

namespace Client.Features.Advice;

partial class GGUIDailyTaskRecommendJumpDealer
{
    static partial void CountOpenTasks(ref int notCompleteCount) => notCompleteCount = PlayerDailyQuestsComponent.instance.Quests.Count(static quest => !quest.hasDone);
}
