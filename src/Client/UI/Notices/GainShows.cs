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

    private static partial _AZRUINoticeDealer? ActivityNotice(List<Common_ItemInfo> items);
    private static partial _AZRUINoticeDealer? HonourNotice(Common_ItemInfo item, long gainTimeMs);
}
