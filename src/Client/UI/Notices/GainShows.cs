namespace Client.UI;

/// <summary>How special gains are shown. The features that have windows for them put themselves in.</summary>
public sealed partial class GainShows : PTBSingleton<GainShows>
{
    /// <summary>What an activity has brought.</summary>
    public Func<List<Common_ItemInfo>, _AZRUINoticeDealer?> Activity { get; set; } = ActivityNotice;

    /// <summary>What the player can wear or show to others, with the server's time of the gain.</summary>
    public Func<Common_ItemInfo, long, _AZRUINoticeDealer?> Honour { get; set; } = HonourNotice;

    public static string GainText(Common_ItemInfo item) =>
        GainText(ZRGCommon.getItemName((EItemType)item.itemType, item.subId), item.count.ToLargeString());

    /// <summary>"Might +5".</summary>
    public static string GainText(string name, object amount) => Text("#1_gain", name, amount);

    /// <summary>For what came before the player was last gone. Null for what needs no window any more.</summary>
    internal static _AZRUINoticeDealer? Again(Arrival arrival)
    {
        var (type, id, since) = arrival;
        var notice = type switch
        {
            EItemType.HERO => HeroNotice(id),
            EItemType.CONSORT => ConsortNotice(id),
            EItemType.CURRENCY => VipNotice(since),
            _ => IsOver(type, id) ? null : HonourNotice(new((int)type, id, 1), since),
        };
        notice?.Subject = arrival;
        // It is no news of the moment any more.
        (notice as NodeNotice)?.WaitsForGuide = true;
        return notice;
    }

    private static partial _AZRUINoticeDealer? HeroNotice(long id);
    private static partial _AZRUINoticeDealer? ConsortNotice(long id);
    private static partial _AZRUINoticeDealer? VipNotice(long oldLevel);
    private static partial _AZRUINoticeDealer? ActivityNotice(List<Common_ItemInfo> items);
    private static partial _AZRUINoticeDealer? HonourNotice(Common_ItemInfo item, long gainTimeMs);
    private static partial bool IsOver(EItemType honour, long id);
}
