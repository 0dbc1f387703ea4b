namespace Client.UI;

/// <summary>An activity of the player, as far as templates show it.</summary>
public interface IActivityInfo
{
    bool IsHide { get; }
    EActivityStatus ActivityStatus { get; }
    ActivityMainRefObj? ActivityMainRef { get; }
    DateTime DtStartTime { get; }
    DateTime DtEndTime { get; }
    DateTime DtCloseTime { get; }

    /// <summary>In whole seconds of <see cref="Time.Real"/>.</summary>
    long timeToEnd { get; }
}

/// <summary>What templates ask of the activities, which answer from their own folder.</summary>
public sealed partial class ActivityReaders : PTBSingleton<ActivityReaders>
{
    public Func<long, IActivityInfo?> getActivityInfo { get; set; } = Find;
    public Action<long> ShowScoreReward { get; set; } = OpenScoreReward;
    public Func<GGUICustomMonoActivityGoodsItemWnd, Window?> MakeGoods { get; set; } = Goods;

    private static partial IActivityInfo? Find(long activityId);
    private static partial void OpenScoreReward(long rewardId);
    private static partial Window? Goods(GGUICustomMonoActivityGoodsItemWnd tile);
}
