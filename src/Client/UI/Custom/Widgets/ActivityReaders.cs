namespace Client.UI;

/// <summary>An activity of the player, as far as templates show it.</summary>
public interface IActivityInfo
{
    bool IsHide { get; }
    EActivityStatus ActivityStatus { get; }
    ActivityMainRefObj? ActivityMainRef { get; }
    DateTime DtStartTime { get; }
    DateTime DtEndTime { get; }

    /// <summary>In whole seconds of <see cref="Time.Real"/>.</summary>
    long timeToEnd { get; }
    long timeToClose { get; }
}

/// <summary>What templates ask of the activities, which put their answers in. Until then the player has none.</summary>
public sealed class ActivityReaders : PTBSingleton<ActivityReaders>
{
    public Func<long, IActivityInfo?> getActivityInfo { get; set; } = static _ => null;
    public Action<long> ShowScoreReward { get; set; } = static _ => { };
    public Func<GGUICustomMonoActivityGoodsItemWnd, Window?> MakeGoods { get; set; } = static _ => null;
}
