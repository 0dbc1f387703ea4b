using Client.Features.Quests;

namespace Client.Features.Advice;

/// <summary>Advises the tasks of the day while some of them are open. Most are done on the map, so that is where it leads.</summary>
[Recommend(ERecommend.DAILY_TASK)]
public sealed class GGUIDailyTaskRecommendJumpDealer : GGUIRecommendJumpDealer
{
    static int OpenTasks => PlayerDailyQuestsComponent.instance.Quests.Count(static quest => !quest.hasDone);

    protected override EMainNodeEffectOp LeadsTo => EMainNodeEffectOp.CHAPTER_TRIBE;

    public override bool isCanRecommond() => OpenTasks > 0;

    protected override void onRefresh() => Describe("#1_recommend_daily_task", OpenTasks);
}
