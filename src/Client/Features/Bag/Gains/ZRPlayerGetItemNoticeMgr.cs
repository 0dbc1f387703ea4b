namespace Client.Features.Bag;

/// <summary>Collects what the player gains until there is time to show it; all that waits then comes in one window.</summary>
public sealed class ZRPlayerGetItemNoticeMgr
{
    readonly List<Common_ItemInfo> _items = [];
    readonly List<Common_ItemInfoOfObj> _ofObjects = [];
    bool _isPaused, _usesNotices = true;

    /// <param name="itemInfoList">Loses what isn't to be shown at all.</param>
    /// <param name="itemObjList">What heroes, consorts and tribes have gained.</param>
    public void addNotice(List<Common_ItemInfo>? itemInfoList, List<Common_ItemInfoOfObj>? itemObjList, long gainItemTimeMS = 0)
    {
        if (itemInfoList is { Count: > 0 })
        {
            QXGame.DropUnshown(itemInfoList);
            _items.AddRange(itemInfoList);
            Announce(Items, _isPaused);
        }
        if (itemObjList is { Count: > 0 })
        {
            _ofObjects.AddRange(itemObjList);
            Announce(OfObjects, _isPaused);
        }
        QXGame.showHonorItemList(QXGame.siftHonorItem(itemInfoList), gainItemTimeMS);
    }

    /// <summary>Announces the gain even during a pause.</summary>
    public void addNotice(CommonItem item, long num)
    {
        _items.Add(new((int)item.itemType, item.itemId, num));
        Announce(Items, isPaused: false);
    }

    /// <summary>Holds gains back while a window shows them in its own way first.</summary>
    public void openPauseShowTip() => _isPaused = true;

    public void closePauseShowTip(bool isShowOldNotice)
    {
        _isPaused = false;
        if (!isShowOldNotice)
            clearData();
        if (_items.Count > 0)
            ZRUINoticeMgr.instance.addDealer(new GainNotice(Items));
        if (_ofObjects.Count > 0)
            ZRUINoticeMgr.instance.addDealer(new GainNotice(OfObjects));
    }

    public void openUseNotice() => _usesNotices = true;

    /// <summary>Gains are shown at once, for windows that hold up the notices themselves.</summary>
    public void closeUseNotice() => _usesNotices = false;

    public void clearData()
    {
        _items.Clear();
        _ofObjects.Clear();
    }

    [Handles]
    internal static void OnGain(GS2GC_003_050_OnGainItemList msg)
    {
        if (GRefdataCoreMgr.instance.getItemShowStyleRef(msg.eventId, msg.eventSubId) is { } row)
            QXGame.dealGetItemNotice(msg.itemList, msg.objItemList, row.show_style, msg.gainTimeMs);
        else
            ZRPlayer.instance.getItemNoticeMgr.addNotice(msg.itemList, msg.objItemList, msg.gainTimeMs);
    }

    [Handles] internal static void OnGainInStyle(GS2GC_003_058_OnGainItemListShow msg) =>
        QXGame.dealGetItemNotice(msg.itemList, null, msg.showStyle, 0);

    _AZRUIQueueBaseNode? Items() => Take(_items) is { } gains ? new GQueueAddNodeGetItemNode(gains, null) : null;
    _AZRUIQueueBaseNode? OfObjects() => Take(_ofObjects) is { } gains ? new GQueueAddNodeGetResNode(gains) : null;

    static List<T>? Take<T>(List<T> waiting)
    {
        List<T> all = [.. waiting];
        waiting.Clear();
        return all.Count > 0 ? all : null;
    }

    void Announce(Func<_AZRUIQueueBaseNode?> make, bool isPaused)
    {
        if (!_usesNotices)
            make()?.Open();
        else if (!isPaused)
            ZRUINoticeMgr.instance.addDealer(new GainNotice(make));
    }

    /// <summary>Each gain queues one; those after the first find nothing left.</summary>
    sealed class GainNotice(Func<_AZRUIQueueBaseNode?> make) : NodeNotice(make, isPriority: true, isCovered: false);
}
