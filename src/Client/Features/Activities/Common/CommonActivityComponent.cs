/*
 * Holds the player's activity records and answers questions about their status, scores,
 * achievements and goods. _dealInit empties the list and sends a request; onRetActivityList fills
 * it when the reply comes, and later messages keep it up to date. Until then, and for any unknown
 * id, look-ups answer with null, zero or CLOSE instead of failing. Requests only send: the records
 * change when the server's messages arrive.
 */
namespace Client.Features.Activities;

/// <summary>All activities that the server has told of, whatever their kind. The login doesn't wait for them.</summary>
[PlayerComponent(EPlayerCompType.COMMON_ACTIVITY, "commonActivityComponent")]
public sealed partial class CommonActivityComponent : _AZRBasicPlayerComponent
{
    /// <summary>
    /// Holds at most one record for each activity id, since a record is added only after a look-up
    /// has found none.
    /// </summary>
    readonly List<CommonActivityInfo> _activities = [];
    /// <summary>
    /// Each list reply puts a new list here, while clearItemList empties the present one in place,
    /// which a notice that holds the same list relies on.
    /// </summary>
    List<Common_AbountExipredItem> _expiring = [];

    /// <summary>The whole list has come, and all records are new.</summary>
    public event Action? onListReplaced;

    public IReadOnlyList<CommonActivityInfo> activities => _activities;

    /// <summary>
    /// Counts activities, not achievements: one activity with three ready achievements adds 1, even
    /// if they are of both kinds.
    /// </summary>
    [Badge(30053, WinMsgType.ON_COMMON_ACHIEVE_UPDATE, WinMsgType.ON_UPDATE_COMMON_ACTIVITY, WinMsgType.ON_COMMON_ACTIVITY_CLOSE)]
    int ReadyAchievements => _activities.Count(static one => one.HasReward(isServer: false) || one.HasReward(isServer: true));

    public CommonActivityInfo? getActivityInfo(long activityId) => _activities.Find(one => one.ActivityId == activityId);
    public long getActivitySocre(long activityId) => getActivityInfo(activityId)?.CurActivityScore ?? 0;
    public long getMaxActivitySocre(long activityId) => getActivityInfo(activityId)?.MaxActivityScore ?? 0;
    /// <summary>
    /// An unknown activity counts as closed, which also makes isActivityRunning false for it.
    /// </summary>
    public EActivityStatus getActivityStatus(long activityId) => getActivityInfo(activityId)?.ActivityStatus ?? EActivityStatus.CLOSE;

    /// <summary>Why the pages of an activity can't be shown any more; null while they can.</summary>
    public Lack? Lacks(long activityId) => getActivityInfo(activityId) == null ? new("#1_hunting_finish") : null;

    public bool isActivityRunning(long activityId) => getActivityStatus(activityId) == EActivityStatus.START;

    /// <summary>
    /// Goes through the activities in list order and stops at the first that has the achievement,
    /// so the caller needn't know its activity.
    /// </summary>
    public CommonActivityAchieveInfo? getAchievementInfo(long achievementId) =>
        _activities.Select(one => one.getAchieveInfo(achievementId)).FirstOrDefault(static found => found != null);

    public CommonActivityCommonShopItemInfo? getCommonActivityCommonShopItemInfo(long activityId, long shopItemId) =>
        getActivityInfo(activityId)?.getCommonShopItem(shopItemId);

    /// <summary>
    /// Reads the table and not the records, so it also works before the server has told of the
    /// activity. Without a row it is false.
    /// </summary>
    public static bool IsOfKind(long activityId, ECommonActivityType kind) =>
        GRefdataCoreMgr.instance.activityMainRefCore.getRef(activityId)?.activity_type_id == (long)kind;

    /// <summary>
    /// For both score types the id is that of an activity.
    /// </summary>
    public override long getItemCount(EItemType type, long id) => type switch
    {
        EItemType.ACTIVITY_SCORE => getActivitySocre(id),
        EItemType.ACTIVITY_RANK_SCORE => getMaxActivitySocre(id),
        _ => 0
    };

    /// <summary>
    /// Null says that there is no such counter here, which differs from an achievement whose count
    /// is 0.
    /// </summary>
    public override long? getCounter(ECounterValueType type, long id) =>
        type == ECounterValueType.ACTIVITY_ACHIEVE ? getAchievementInfo(id)?.CurCount : null;

    /// <summary>Asks anew when tables were patched, since goods and achievements are made from them.</summary>
    [Listen(WinMsgType.ON_TABLES_PATCHED)]
    public void reqCommonActivityList() => Send(new GC2GS_039_001_ReqCommonActivityList());
    public void reqDrawAchieveReward(long achieveId, long step) =>
        Send(new GC2GS_039_002_ReqTakeActivityAchieveReward(achieveId, (int)step));
    public void ReqBuyActivityShopItem(long shopId) => Send(new GC2GS_039_003_ReqBuyActivityShopItem(shopId));
    public Task<bool> ReqBuyActivityCommonShopItem(long shopId, long count) =>
        Ask(new GC2GS_039_004_ReqBuyActivityCommonShopItem(shopId, count));

    /// <summary>Tells of the items that will go with their activity, until the player has seen them.</summary>
    public void checkItemListTip()
    {
        // The list is read again when the delayed call runs, so a reply that comes in between is
        // the one shown.
        if (_expiring.Count > 0)
            QXTask.doInNextUpdate(() => ZRUINoticeMgr.instance.addDealer(new NoticeDealer_ActivityItemOver(_expiring)));
    }

    public void clearItemList() => _expiring.Clear();
    /// <summary>
    /// Tells no window; the caller has to send the message.
    /// </summary>
    public void removeActivityInfo(long activityId) => _activities.RemoveAll(one => one.ActivityId == activityId);
    /// <summary>
    /// Leaves _expiring alone, which lasts until the next list reply or clearItemList.
    /// </summary>
    public void clear() => _activities.Clear();

    protected override void _dealInit()
    {
        clear();
        reqCommonActivityList();
        // Set without waiting for the reply, so other code can meet an empty list after this.
        setInitDone();
    }

    protected override void _discard() => clear();
}
