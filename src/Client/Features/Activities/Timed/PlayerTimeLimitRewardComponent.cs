/*
 * Holds the player's timed rewards and keeps them in step with the server. Requests go out through
 * the req methods; the handlers update the matching TimeLimitRewardInfo first and then send a
 * window message, so listeners read finished data. A callback on every frame drives the
 * countdowns, whose events the cards and the badge use. Common activity messages hide or remove
 * entries here, since a timed reward shares its id with a common activity.
 */
namespace Client.Features.Activities;

/// <summary>The timed rewards. A list from the server never takes one away; the end of its activity does.</summary>
[PlayerComponent(EPlayerCompType.TIME_LIMIT_REWARD, "timeLimitRewardComp", EPlayerCompType.COMMON_ACTIVITY)]
public sealed partial class PlayerTimeLimitRewardComponent : _AZRBasicPlayerComponent
{
    /// <summary>
    /// Holds one object for each activity id. It is reused when new data comes, so a window holding
    /// a reference sees the update.
    /// </summary>
    readonly List<TimeLimitRewardInfo> _activities = [];

    public Action<TimeLimitRewardInfo>? onTimeToEndCDChg { get; set; }
    public Action<TimeLimitRewardInfo>? onTimeToEndCDDone { get; set; }
    public Action<TimeLimitRewardInfo>? onTimeToStartCDDone { get; set; }

    public int ActivityCount => _activities.Count;

    /// <summary>Those that run and aren't hidden, by the server or by the activity that shows them itself.</summary>
    public IEnumerable<TimeLimitRewardInfo> Listed =>
        _activities.Where(static one =>
            one is { isStartTimeEnd: true, isEndTimeEnd: false, isHide: false }
            && CommonActivityComponent.instance.getActivityStatus(one.activityMainRef?.hide_condition ?? 0)
                is not (EActivityStatus.START or EActivityStatus.END));

    /// <summary>
    /// Counts activities, not steps, and only those in Listed: one with three steps to claim adds
    /// 1, a hidden one adds nothing.
    /// </summary>
    [Badge(10051,
        WinMsgType.ON_GET_ACTIVITY_LIST, WinMsgType.ON_ACTIVITY_STEP_DONE, WinMsgType.ON_ACTIVITY_COUNT_CHANGE,
        WinMsgType.ON_ACTIVITY_START,
        WinMsgType.ON_ACTIVITY_END, WinMsgType.ON_COMMON_ACTIVITY_CLOSE, WinMsgType.ON_TIMELIMIT_HIDE_STATE_CHANGE)]
    int Waiting => Listed.Count(static one => one.isNeedShowRedTip());

    public TimeLimitRewardInfo? getActivityInfo(long activityId) => _activities.Find(one => one.activityId == activityId);
    /// <summary>
    /// Looks through everything held, including what Listed leaves out, so it can be true while
    /// Waiting is 0.
    /// </summary>
    public bool isNeedShowRedTip() => _activities.Exists(static one => one.isNeedShowRedTip());
    public bool isActivityReachStep(long activityId) => getActivityInfo(activityId)?.isNeedShowRedTip() == true;

    /// <summary>
    /// Null means that there is no answer here, either because the counter is of another type or
    /// because the activity isn't held.
    /// </summary>
    public override long? getCounter(ECounterValueType type, long id) =>
        type == ECounterValueType.TIME_LIMIT_REWARD ? getActivityInfo(id)?.counter : null;

    [Listen(WinMsgType.ON_COMMON_ACTIVITY_START), Listen(WinMsgType.ON_TABLES_PATCHED)]
    public void reqActivityData() => Send(new GC2GS_002_005_ReqActivityList());

    public void reqActivityDone(long activityId, int step) => Send(new GC2GS_005_002_ReqActivityDone(activityId, step));

    [Handles(Then = WinMsgType.ON_GET_ACTIVITY_LIST)]
    public void retActivityData(GS2GC_002_005_RetActivityList msg)
    {
        foreach (var told in msg.activityList)
        {
            // A new object has no id until setData runs. Remove finds nothing for it, while a
            // known one moves to the end.
            var activity = getActivityInfo(told.activityId) ?? new(this);
            // They stand as they were told last. Its steps ask this list for its counter.
            _activities.Remove(activity);
            _activities.Add(activity);
            activity.setData(told);
        }
    }

    [Handles]
    public void retActivityDone(GS2GC_005_002_RetActivityDone msg) => WinMsg.SendMsg(WinMsgType.ON_ACTIVITY_GET_REWARD, msg.itemList);

    [Handles]
    public void onActivityDone(GS2GC_005_051_OnActivityDone msg)
    {
        // News of an activity that isn't held is dropped, and no message is sent.
        if (getActivityInfo(msg.activityId) is not { } activity)
            return;
        activity.setReceive(msg.step, true);
        WinMsg.SendMsg(WinMsgType.ON_ACTIVITY_STEP_DONE, activity);
    }

    [Handles]
    public void onActivityCounterChg(GS2GC_005_052_OnActivityCounterChg msg)
    {
        if (getActivityInfo(msg.activityId) is not { } activity)
            return;
        // The counter has to be in place before the steps are refreshed, as their conditions may
        // read it through getCounter.
        activity.setCounter(msg.counter);
        activity.refreshActivityStepState();
        WinMsg.SendMsg(WinMsgType.ON_ACTIVITY_COUNT_CHANGE, activity);
    }

    protected override void _dealInit()
    {
        // When an end deadline runs out none of the badge's messages is sent, yet Listed drops the
        // activity at that moment. The badge would keep the old count without this.
        onTimeToEndCDDone += _ => RefreshBadges();
        scope.EveryFrame(() =>
        {
            // Goes by index because a countdown's callbacks may change the list, and a foreach
            // would then throw.
            for (var i = 0; i < _activities.Count; i++)
                _activities[i].updateRemainSec();
        });
        reqActivityData();
        // Initialisation doesn't wait for the requested list, so the component can be ready while
        // it is still empty.
        setInitDone();
    }

    protected override void _onInitFail() => KVLog.Error("PlayerActivityComponent init Fail!!!");
    protected override void _discard() => _activities.Clear();

    [Listen(WinMsgType.ON_COMMON_ACTIVITY_END), Listen(WinMsgType.ON_COMMON_ACTIVITY_CLOSE)]
    void _removeActivity(long activityId)
    {
        // Both an end and a close may arrive for one activity. Only the call that really removes
        // something sends ON_ACTIVITY_END, so the farewell isn't asked for twice.
        if (CommonActivityComponent.IsOfKind(activityId, ECommonActivityType.INTIME_REWARD)
            && _activities.RemoveAll(one => one.activityId == activityId) > 0)
            WinMsg.SendMsg(WinMsgType.ON_ACTIVITY_END, activityId);
    }

    [Listen(WinMsgType.ON_COMMON_ACTIVITY_HIDE_STATE_CHG)]
    void _setActivityIsHide(long activityId, bool isHide)
    {
        if (getActivityInfo(activityId) is not { } activity)
            return;
        activity.setIsHide(isHide);
        WinMsg.SendMsg(WinMsgType.ON_TIMELIMIT_HIDE_STATE_CHANGE, activityId);
    }
}
