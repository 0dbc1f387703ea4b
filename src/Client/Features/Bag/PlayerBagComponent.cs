/*
 * Keeps the player's stacks in step with the server and answers questions about them. The full
 * list fills _items and completes the initialisation; later pushes go through updateItem and
 * removeItem, which change the stacks in place and then tell delegates and window messages.
 * Because a used-up stack stays in the list, lookups leave out a count of 0 unless includeZero is
 * set. A timer resets the counts of items with a time limit.
 */
namespace Client.Features.Bag;

/// <summary>The player's bag, as the server tells it. A stack that is used up stays, with a count of 0.</summary>
[PlayerComponent(EPlayerCompType.BAG, "bagComp", Ask = typeof(GC2GS_002_007_ReqBagItemList))]
public sealed partial class PlayerBagComponent : _AZRBasicPlayerComponent
{
    /// <summary>One of these tells of every change of a count, with the stack as its first argument.</summary>
    public static readonly IReadOnlyList<WinMsgType> Changes =
    [
        WinMsgType.ON_BAG_ITEM_ADD,
        WinMsgType.ON_BAG_ITEM_REMOVE,
        WinMsgType.ON_BAG_ITEM_UPDATE,
    ];

    /// <summary>
    /// Add finds the place of a new stack by binary search, so the list must stay in BagItem's own
    /// sort order.
    /// </summary>
    readonly List<BagItem> _items = [];

    /// <summary>
    /// These differ from the window messages: a stack refilled from 0 is already known, so it
    /// raises updateItemEvet, yet it is announced as ON_BAG_ITEM_ADD.
    /// </summary>
    public Action<BagItem>? addItemEvent { get; set; }
    public Action<BagItem>? updateItemEvet { get; set; }
    public Action<BagItem>? removeItemEvent { get; set; }

    public BagItem? GetItem(long itemId, bool includeZero = false)
    {
        foreach (var item in _items)
            if (item.itemId == itemId)
                return includeZero || item.count != 0 ? item : null;
        return null;
    }

    public long GetItemCount(long itemId) => GetItem(itemId)?.count ?? 0;

    public override long getItemCount(EItemType type, long id) => type == EItemType.BAG_ITEM ? GetItemCount(id) : 0;

    public List<BagItem> getItemsByViewType(EBagItemViewType viewType, Predicate<BagItem>? filter = null, bool includeZero = false) =>
        Find(filter, includeZero).FindAll(item => item.itemRefObj.view_type == viewType);

    public List<BagItem> getItemsByUseFor(EBagItemUseFor useFor, Predicate<BagItem>? filter = null, bool includeZero = false) =>
        Find(filter, includeZero).FindAll(item => item.canUseFor(useFor));

    /// <summary>
    /// Appends to the list without clearing it; a null list is left alone.
    /// </summary>
    public void addRangeItemList(List<BagItem>? resultList, Predicate<BagItem>? match = null, bool includeZero = false) =>
        resultList?.AddRange(Find(match, includeZero));

    /// <summary>
    /// Goes over _items directly, since a used-up stack still counts with what was consumed of it.
    /// </summary>
    public long calcItemGroupConsumeSum(PTBLongRange idRange) =>
        _items.Where(item => idRange.inRange(item.itemId)).Sum(static item => item.consumeCount);

    /// <param name="pop">Tells the player where more can be had.</param>
    public bool isItemEnough(long itemId, long count, bool pop = false)
    {
        // With includeZero a used-up stack satisfies a count of 0. An id without a stack compares
        // as null and fails.
        if (GetItem(itemId, includeZero: true)?.count >= count)
            return true;
        if (pop)
            popItemNotEnough(GRefdataCoreMgr.instance.bagItemCore.getRef(itemId));
        return false;
    }

    /// <summary>The stack that takes the place of an item of which the player has too few; null if none does.</summary>
    public BagItem? StandInFor(long itemId, long count) =>
        GetItemCount(itemId) < count && GRefdataCoreMgr.instance.getItemAlterRefObj(itemId) is { } row
            ? GetItem(row.alter_item.itemId)
            : null;

    public void popItemNotEnough(BagItemRefObj? row) => row?.dealNotEnougthGoto();

    public void updateItem(Common_BagItemInfo info)
    {
        // Used-up stacks are looked up too, so that a refill reuses the object that views may
        // still hold. The old count must be read before Update overwrites it: from 3 to 5 the
        // difference is 2, which goes to the automatic use and into ON_BAG_ITEM_UPDATE.
        var known = GetItem(info.itemId, includeZero: true);
        var old = known?.count ?? 0;
        // Add gives null where no BagItem can be made of the info; then nothing is stored and
        // nobody is told.
        if ((known ?? Add(info)) is not { } item)
            return;
        known?.Update(info);
        _onAutoUseItemUpdated(item, info.count - old);
        (known == null ? addItemEvent : updateItemEvet)?.Invoke(item);
        if (old == 0)
            WinMsg.SendMsg(WinMsgType.ON_BAG_ITEM_ADD, item);
        else
            WinMsg.SendMsg(WinMsgType.ON_BAG_ITEM_UPDATE, item, info.count - old);
        WinMsg.SendMsg(WinMsgType.CUSTOM_RELOAD);
    }

    public void removeItem(long itemId)
    {
        if (GetItem(itemId, includeZero: true) is not { } item)
            return;
        // The count is set to 0 before anyone is told, because listeners read it from the stack; a
        // use bar closes on finding it 0.
        item.updateCount(0);
        removeItemEvent?.Invoke(item);
        WinMsg.SendMsg(WinMsgType.ON_BAG_ITEM_REMOVE, item);
    }

    /// <summary>
    /// Drops the subscribers along with the stacks, so whoever still wants the delegates must add
    /// itself again.
    /// </summary>
    public void clear()
    {
        _items.Clear();
        addItemEvent = updateItemEvet = removeItemEvent = null;
    }

    /// <summary>
    /// Replaces the whole list and sends no add messages for it. The full count of a stack is
    /// treated as gained, so items that are used automatically are used at once.
    /// </summary>
    [Handles]
    public void retBagItemList(GS2GC_002_007_RetBagItemList msg)
    {
        _items.Clear();
        foreach (var info in msg.bagItemList)
            if (Add(info) is { } item)
                _onAutoUseItemUpdated(item, item.count);
        setInitDone();
    }

    [Handles]
    internal void OnItem(GS2GC_006_050_PushBagItemInfo msg)
    {
        // A push with a count below 1 is stored as an update first and then removed, so listeners
        // hear of both.
        updateItem(msg.bagItemInfo);
        if (msg.bagItemInfo.count < 1)
            removeItem(msg.bagItemInfo.itemId);
    }

    [Handles] internal void OnRemoved(GS2GC_006_051_PushRemoveBagItem msg) => removeItem(msg.itemId);

    protected override void _onInitDone() => scope.Every(1, _onTimerUpdate);
    protected override void _discard() => clear();

    /// <summary>
    /// A missing filter lets a stack pass, since null differs from false.
    /// </summary>
    List<BagItem> Find(Predicate<BagItem>? filter, bool includeZero) =>
        _items.FindAll(item => (includeZero || item.count != 0) && filter?.Invoke(item) != false);

    BagItem? Add(Common_BagItemInfo info)
    {
        if (BagItem.From(info) is not { } item)
            return null;
        // A search that finds nothing returns the complement of the place to insert at: -3 means
        // index 2, and inserting there keeps the order.
        var place = _items.BinarySearch(item);
        if (place >= 0)
            Debug.LogError($"错误：item表存在雷同id:{item.itemId}");
        _items.Insert(place < 0 ? ~place : 0, item);
        return item;
    }

    /// <summary>The server resets them too; this only keeps the player from counting on what is gone.</summary>
    void _onTimerUpdate()
    {
        foreach (var item in _items)
            if (item is { count: > 0, ResetTime: { IsRunning: true, IsOver: true }, itemTimeLimitRefObj: { } limit })
            {
                // Stopped first, so that the next tick no longer finds the timer running and
                // doesn't reset the count again.
                item.ResetTime.Stop();
                item.updateCount(limit.reset_count.CalculateVariableResult());
            }
    }
}
