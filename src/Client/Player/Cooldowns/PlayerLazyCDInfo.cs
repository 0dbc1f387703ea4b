namespace Client.Player;

/// <summary>An energy or another counter that fills up by itself.</summary>
public sealed class PlayerLazyCDInfo(EPlayerLazyCD type, long subId)
{
    internal readonly Deadline Left = new();

    // What the table doesn't know moves only by the server's word.
    readonly bool _isKnown = GRefdataCoreMgr.instance.lazyCdRefCore.getRef((long)type) != null;
    long _periodMs;
    int _step = 1;

    public EPlayerLazyCD lazyCdType => type;
    public long subId { get; } = subId;

    /// <summary>Until it grows again.</summary>
    public long remainMs => Left.LeftMs;
    public long remainSec => Left.LeftSeconds;

    public long Count { get; private set; }
    public long MaxCount { get; private set; }

    /// <summary>Before the last change.</summary>
    public long LastCount { get; private set; }

    internal bool IsGrowing => _isKnown && Left.IsRunning;

    public void setInfo(Common_PlayerLazyCD info)
    {
        Left.Start(info.remainMs);
        SetCount(Math.Max(0, info.count));
        MaxCount = Math.Max(0, info.maxCount);
        _periodMs = info.cdDurationMs;
        _step = info.addCountPerTime;
    }

    /// <summary>Adds a step for each period that has ended, also those that passed while the game stood still.</summary>
    internal void Grow() => SetCount(Math.Min(Count + _step * Left.Repeat(_periodMs), MaxCount));

    void SetCount(long count)
    {
        LastCount = Count;
        Count = count;
    }
}
