namespace Client.UI;

/// <summary>How gains are shown. The features that have windows for them put themselves in; until then a line tells of each.</summary>
public sealed class GainShows : PTBSingleton<GainShows>
{
    public GainShows() => Items = static (items, _) =>
    {
        foreach (var item in items ?? [])
            GUIAddSceneGainTips.instance.showTip(ZRGCommon.getItemIcon((EItemType)item.itemType, item.subId), GainText(item));
    };

    /// <summary>All that has come in at once; the list or the objects may be missing.</summary>
    public Action<List<Common_ItemInfo>?, List<Common_ItemInfoOfObj>?> Items { get; set; }

    /// <summary>The same for gains of an activity.</summary>
    public Func<List<Common_ItemInfo>, _AZRUINoticeDealer?> Activity { get; set; } = static _ => null;

    /// <summary>What the player can wear or show to others, with the server's time of the gain.</summary>
    public Func<Common_ItemInfo, long, _AZRUINoticeDealer?> Honour { get; set; } = static (_, _) => null;

    public static string GainText(Common_ItemInfo item) => $"{ZRGCommon.getItemName((EItemType)item.itemType, item.subId)}+{item.count}";
}
