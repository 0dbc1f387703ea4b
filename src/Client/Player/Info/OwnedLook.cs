namespace Client.Player;

/// <summary>Something to wear or to show: the player's for good, for a time, or not at all.</summary>
public abstract class OwnedLook
{
    const long ForGood = -1;

    /// <summary>On the clock that no change of the device's time moves.</summary>
    double _end;

    /// <param name="key">What the server calls it by.</param>
    protected OwnedLook(long key, long leftMs)
    {
        Key = key;
        setLeftMs(leftMs);
    }

    internal long Key { get; }

    /// <summary>-1 for good, 0 for what isn't the player's or no longer.</summary>
    public long LeftMs => double.IsPositiveInfinity(_end) ? ForGood : Math.Max(0, (long)((_end - Time.Real) * 1000));
    public bool IsHave => LeftMs != 0;

    /// <summary>It was the player's until its time was over.</summary>
    internal bool HasRunOut => _end > 0 && !IsHave;

    public void setLeftMs(long leftMs) =>
        _end =
            leftMs == ForGood ? double.PositiveInfinity
            : leftMs <= 0 ? 0
            : Time.Real + leftMs / 1000.0;
}

/// <summary>A face.</summary>
public sealed class HeadIconInfo(Common_IconInfo icon) : OwnedLook(icon.iconId, icon.leftMs)
{
    public long Id => Key;
    public PlayerIconRefObj? IconRef { get; } = GRefdataCoreMgr.instance.playerIconCore.getRef(icon.iconId);
}

/// <summary>A frame around the face.</summary>
public sealed class HeadFrameInfo(Common_IconBgkInfo frame) : OwnedLook(frame.iconBgkId, frame.leftMs)
{
    public long Id => Key;
    public PlayerIconBgkRefObj? IconBgkRef { get; } = GRefdataCoreMgr.instance.playerIconBgkCore.getRef(frame.iconBgkId);
}

/// <summary>A title of honour, which may rise.</summary>
public sealed class GearInfo : OwnedLook
{
    GearInfo(long gearId, long level, long gainTimeMs, long leftMs, PlayerGearRefObj? row) : base(gearId, leftMs)
    {
        Level = level;
        GainTimeMs = gainTimeMs;
        GearRef = row;
    }

    /// <summary>One that the player hasn't got.</summary>
    public GearInfo(PlayerGearRefObj row) : this(row.gear_id, 1, 0, 0, row) { }

    public GearInfo(Common_GearInfo gear) : this(gear.gearId, gear.level, gear.gainTimeMs, gear.leftMs, Row(gear.gearId, gear.level)) { }

    /// <summary>Of somebody else. Despite its name, the message's last time is what is left.</summary>
    public GearInfo(Common_CachedGearItem gear)
        : this(gear.gearId, gear.level, gear.gainTimeMs, gear.expireTimeMs, Row(gear.gearId, gear.level)) { }

    /// <summary>Of the row, which stands for this level of it; 0 without one.</summary>
    public long Id => GearRef?.id ?? 0;
    public long GearId => Key;
    public long Level { get; }
    public long GainTimeMs { get; }
    public EQualityType Quality => GearRef?.quality ?? EQualityType.NONE;
    public PlayerGearRefObj? GearRef { get; }

    static PlayerGearRefObj? Row(long gear, long level) => GRefdataCoreMgr.instance.getPlayerGearRefObj(gear, level);
}

/// <summary>Clothes.</summary>
public sealed class FashionInfo : OwnedLook
{
    /// <summary>One that the player hasn't got.</summary>
    public FashionInfo(PlayerFashionRefObj row) : base(row.id, 0) => FashionRef = row;

    public FashionInfo(Common_FashionInfo fashion) : base(fashion.fasionId, fashion.time2EndMs) =>
        FashionRef = GRefdataCoreMgr.instance.playerFashionRefCore.getRef(fashion.fasionId);

    public long Id => Key;
    public PlayerFashionRefObj? FashionRef { get; }
}
