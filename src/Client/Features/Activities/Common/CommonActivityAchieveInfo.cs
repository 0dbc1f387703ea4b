namespace Client.Features.Activities;

/// <summary>An achievement of an activity. Its steps are taken in their order.</summary>
public sealed class CommonActivityAchieveInfo
{
    public CommonActivityAchieveInfo(ActivityAchievementRefObj row)
    {
        AchievementRef = row;
        Steps = GRefdataCoreMgr.instance.activityAchievementStepRefCore.refList
            .FindAll(step => step.achieve_id == row.id)
            .ConvertAll(step => new CommonActivityAchieveStepInfo(this, step));
        CurStepInfo = Steps.FirstOrDefault();
    }

    public ActivityAchievementRefObj AchievementRef { get; }
    public long AchievementId => AchievementRef.id;
    public List<CommonActivityAchieveStepInfo> Steps { get; }
    public long CurCount { get; private set; }

    /// <summary>The next to take, or the last; null without steps.</summary>
    public CommonActivityAchieveStepInfo? CurStepInfo { get; private set; }

    /// <summary>All steps have been taken.</summary>
    public bool IsComplete { get; private set; }

    public bool IsReady => !IsComplete && CurStepInfo is { IsReached: true };

    public void updateCounterInfo(Common_ActivityAchiveCounter counter)
    {
        if (counter.achieveId == AchievementId)
            CurCount = counter.curCounter;
    }

    /// <summary>Only the last of the taken steps counts; one that isn't known completes it.</summary>
    public void updateRewardInfo(Common_ActivityAchiveTakenRecord record)
    {
        if (record.achieveId != AchievementId || Steps.Count == 0)
            return;
        var next = record.takenSteps is [.., not -1 and var last]
            ? Steps.SkipWhile(step => step.Step != last).ElementAtOrDefault(1)
            : Steps[0];
        CurStepInfo = next ?? Steps[^1];
        IsComplete = next == null;
    }
}

public sealed class CommonActivityAchieveStepInfo(CommonActivityAchieveInfo achievement, ActivityAchievementStepRefObj row)
{
    public CommonActivityAchieveInfo Achievement => achievement;
    public long Step => row.step;
    public long CompleteCount => row.complete_count;
    public List<Common_ItemInfo> RewardItems => row.reward_item_list.toCommonItemInfoList();
    public bool IsReached => achievement.CurCount >= CompleteCount;
}
