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
            Announce(showNotice, _isPaused);
        }
        if (itemObjList is { Count: > 0 })
        {
            _ofObjects.AddRange(itemObjList);
            Announce(showResNotice, _isPaused);
        }
        QXGame.showHonorItemList(QXGame.siftHonorItem(itemInfoList), gainItemTimeMS);
    }

    /// <summary>Also during a pause.</summary>
    public void addNotice(CommonItem item, long num)
    {
        _items.Add(new((int)item.itemType, item.itemId, num));
        Announce(showNotice, isPaused: false);
    }

    /// <param name="doneAction">Follows when the window is closed, or at once if nothing waits.</param>
    public void showNotice(Action? doneAction) => Show(_items, doneAction, items => new GQueueAddNodeGetItemNode(items, doneAction));
    public void showResNotice(Action? doneAction) => Show(_ofObjects, doneAction, items => new GQueueAddNodeGetResNode(items, doneAction));

    /// <summary>For windows that show a gain in their own way first.</summary>
    public void openPauseShowTip() => _isPaused = true;

    public void closePauseShowTip(bool isShowOldNotice)
    {
        _isPaused = false;
        if (!isShowOldNotice)
            clearData();
        if (_items.Count > 0)
            ZRUINoticeMgr.instance.addDealer(new GainNotice(showNotice));
        if (_ofObjects.Count > 0)
            ZRUINoticeMgr.instance.addDealer(new GainNotice(showResNotice));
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

    [Handles] internal static void OnGainInStyle(GS2GC_003_058_OnGainItemListShow msg) => QXGame.dealGetItemNotice(msg.itemList, null, msg.showStyle, 0);

    static void Show<T>(List<T> waiting, Action? done, Func<List<T>, _AZRUIQueueBaseNode> open)
    {
        List<T> all = [.. waiting];
        waiting.Clear();
        if (all.Count > 0)
            ZRGUIQueueMgr.instance.AddNode(open(all));
        else
            done?.Invoke();
    }

    void Announce(Action<Action?> show, bool isPaused)
    {
        if (!_usesNotices)
            show(null);
        else if (!isPaused)
            ZRUINoticeMgr.instance.addDealer(new GainNotice(show));
    }

    /// <summary>Each gain queues one; those after the first find nothing left.</summary>
    sealed class GainNotice(Action<Action?> show) : _AZRUINoticeDealer
    {
        public override bool isPriorityDealer => true;
        public override bool canPlayPriority => false;

        public override void showNotice()
        {
            Debug.Trace("NoticeMgr", $"PTBNoticeDealer_GetItem.showNotice ");
            show(setDealerDone);
        }
    }
}
