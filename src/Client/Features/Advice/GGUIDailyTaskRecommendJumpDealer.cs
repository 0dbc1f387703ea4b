namespace Client.Features.Advice;

/// <summary>Advises the tasks of the day while some of them are open. Most are done on the map, so that is where it leads.</summary>
[Recommend(ERecommend.DAILY_TASK)]
public sealed partial class GGUIDailyTaskRecommendJumpDealer : GGUIRecommendJumpDealer
{
    static int OpenTasks
    {
        get
        {
            var notCompleteCount = 0;
            CountOpenTasks(ref notCompleteCount);
            return notCompleteCount;
        }
    }

    public override bool isCanRecommond() => OpenTasks > 0;

    protected override void onBtnJumpClick(Action? onBeforeJump, bool canRecommend)
    {
        onBeforeJump?.Invoke();
        QXGame.instance.enterUIMainNodeShow(EMainNodeEffectOp.CHAPTER_TRIBE);
    }

    protected override void onRefresh() => Describe("#1_recommend_daily_task", OpenTasks);

    /// <summary>Written by the quests, in their folder.</summary>
    static partial void CountOpenTasks(ref int notCompleteCount);
}
