namespace Client.Player;

/// <summary>A bonus that works for a time, or for good.</summary>
public sealed class ZRPlayerBuffInfo(PlayerBuffRefObj row)
{
    /// <summary>Null for good.</summary>
    double? _end;

    public PlayerBuffRefObj refObj => row;
    public long buffId => row.id;

    /// <summary>How many times it counts.</summary>
    public int layer { get; private set; }

    /// <summary>-1 for good.</summary>
    public int curLeftTimeS => _end is { } end ? (int)Math.Ceiling(Math.Clamp(end - Time.Real, 0, int.MaxValue)) : -1;

    public bool hasExpired => layer == 0 || curLeftTimeS == 0;

    public void update(Common_PlayerBuffInfo info)
    {
        layer = info.layer;
        _end = info.leftMs < 0 ? null : Time.Real + info.leftMs / 1000.0;
    }

    /// <summary>The time that is left, in its largest unit.</summary>
    public string getLeftTimeStr() => Left(TimeUtil.SecondsToTime_Two);

    /// <summary>The time that is left, as a clock shows it.</summary>
    public string getLeftTimeStr_ms() => Left(TimeUtil.SecondsToTime_ms);

    string Left(Func<double, string> format) => _end == null ? Text("#1_TimeForever") : format(curLeftTimeS);
}
