namespace Client.Features.Welfare;

/// <summary>How far the player has come in this round of signing in.</summary>
public sealed class SignInfo
{
    public bool HaveSigned { get; set; }
    public long CurSignDays { get; set; }

    /// <summary>The latest fortune.</summary>
    public ESignType SignType { get; set; }
    public Common_SignRecord? SignRecord { get; set; }

    /// <summary>The boxes that have been opened.</summary>
    public List<long> hasDrawRewardIdList { get; set; } = [];

    /// <summary>Oldest first; empty until they have been asked for.</summary>
    public List<Common_SignRecord> SignRecords { get; set; } = [];
    public List<Common_ItemInfo> BestRewardList { get; set; } = [];
    public List<Common_ItemInfo> TodayRewardList { get; set; } = [];

    [Sample] internal static Common_SignRecord Sample() =>
        new(Time.UtcMs, [new((int)EItemType.CURRENCY, (long)ECurrency.CRYSTAL, 30)], ESignType.PRAISE);
    [Sample]
    internal static GSpriteIndex Box() => GRefdataCoreMgr.instance.signTotalRewardRefCore.refList.FirstOrDefault()?.reward_icon ?? new();
}
