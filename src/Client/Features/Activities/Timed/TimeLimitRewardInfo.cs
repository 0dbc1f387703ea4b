/*
 * Models one timed reward and its steps, joining what the server tells with the rows of the
 * tables. setData fills everything and rebuilds the steps; later changes come through the setters,
 * each step keeps a stored state, and the list is sorted again after states change. Steps read the
 * counter from their activity. The owner calls updateRemainSec on every frame, which reports the
 * deadlines through the owner's callbacks.
 */
namespace Client.Features.Activities;

public enum EActivityType { NONE, NORMAL }

/// <summary>
/// The order is used for sorting: Sort goes by descending value, so REACH comes first, then
/// UNREACH, then FETCHED. Moving a member would reorder the list on screen.
/// </summary>
public enum EActivityStepState { NONE, FETCHED, UNREACH, REACH }

/// <summary>An activity with one counter and a ladder of rewards.</summary>
public sealed class TimeLimitRewardInfo(PlayerTimeLimitRewardComponent owner)
{
    readonly Deadline _start = new(), _end = new();

    public long activityId { get; private set; }
    public EActivityType activityType => EActivityType.NORMAL;
    public TimeLimitRewardRefObj? timeLimitRewardRef { get; private set; }
    public ActivityMainRefObj? activityMainRef { get; private set; }
    public long counter { get; private set; }
    public bool isHide { get; private set; }

    /// <summary>First what can be taken, last what has been.</summary>
    public List<TimeLimitRewardStepInfo> stepList { get; private set; } = [];

    public DateTime startTime { get; private set; }
    public DateTime endTime { get; private set; }
    public bool isStartTimeEnd => !_start.IsRunning;
    public bool isEndTimeEnd => !_end.IsRunning;
    public long remainTimeToStartSec => _start.LeftSeconds;
    public long remainTimeToEndSec => _end.LeftSeconds;

    public bool isNeedShowRedTip() => stepList.Exists(static step => step.isNeedShowRedTip());
    /// <summary>
    /// Also true when there are no steps at all.
    /// </summary>
    public bool isAllReceiveReward() => stepList.TrueForAll(static step => step.activityStepState == EActivityStepState.FETCHED);

    public void setData(Common_ActivityInfo told)
    {
        var tables = GRefdataCoreMgr.instance;
        // The id and counter are set before the steps are built, because judging a step's
        // condition may look this activity up by id and read its counter.
        activityId = told.activityId;
        counter = told.curCounter;
        isHide = told.isHide;
        timeLimitRewardRef = tables.timeLimitRewardMap.getRef(activityId);
        activityMainRef = tables.activityMainRefCore.getRef(activityId);
        startTime = TimeUtil.FromIntervalMilliseconds(told.startLeftMs);
        endTime = TimeUtil.FromIntervalMilliseconds(told.endLeftMs);
        _start.Await(told.startLeftMs);
        _end.Await(told.endLeftMs);
        // Makes new step objects each time, so a step taken from the old list no longer follows
        // the activity. Without a table row the list is empty.
        stepList = [.. (timeLimitRewardRef?.OfferedSteps ?? []).Select(row => new TimeLimitRewardStepInfo(this, row))];
        // Called for unclaimed steps as well, since setReceive also works out the state, which
        // would otherwise remain NONE.
        stepList.ForEach(step => step.setReceive(told.doneStepList.Contains(step.StepId)));
        Sort();
    }

    public void setCounter(long count) => counter = count;
    public void setIsHide(bool isHidden) => isHide = isHidden;

    public void setReceive(int stepId, bool isReceive)
    {
        // An unknown step id changes nothing.
        stepList.Find(step => step.StepId == stepId)?.setReceive(isReceive);
        Sort();
    }

    public void refreshActivityStepState()
    {
        // Setting the counter alone leaves the stored states as they were; this brings them up to
        // date and restores the order.
        stepList.ForEach(static step => step.refreshActivityStepState());
        Sort();
    }

    public void updateRemainSec()
    {
        if (_end.Strikes(this, owner.onTimeToEndCDChg))
            owner.onTimeToEndCDDone?.Invoke(this);
        // The start has no listener for its countdown, hence the null. When it strikes, the
        // callback and ON_ACTIVITY_START let the lists take the activity in.
        if (!_start.Strikes(this, null))
            return;
        owner.onTimeToStartCDDone?.Invoke(this);
        WinMsg.SendMsg(WinMsgType.ON_ACTIVITY_START, activityId);
    }

    /// <summary>
    /// Builds a new list instead of sorting in place, so a loop over the old one isn't disturbed.
    /// If step 1 is FETCHED, 2 REACH and 3 UNREACH, the order becomes 2, 3, 1.
    /// </summary>
    void Sort() => stepList = [.. stepList.OrderByDescending(static step => step.activityStepState).ThenBy(static step => step.StepId)];
}

public sealed class TimeLimitRewardStepInfo(TimeLimitRewardInfo activity, TimeLimitRewardStepRefObj row)
{
    bool _isReceived;

    public TimeLimitRewardStepRefObj stepRef => row;
    public long ActivityId => row.activity_id;
    public int StepId => row.step;
    public string name => Text(row.name);
    /// <summary>
    /// Converted on first use and then kept for the life of this step object.
    /// </summary>
    public List<ItemShowData> ItemList => field ??= row.item_list.toItemShowDataList();

    /// <summary>As of its last refresh.</summary>
    public EActivityStepState activityStepState { get; private set; }

    /// <summary>
    /// Judged afresh at each call, unlike activityStepState, so the red dot may notice a met
    /// condition before the stored state does.
    /// </summary>
    public bool isCanDone() => !_isReceived && row.complete_condition.IsEnable();
    public bool isNeedShowRedTip() => isCanDone();
    /// <summary>
    /// A counter of 0 falls back to the value computed from the table row, so progress can show
    /// even where the server counts nothing.
    /// </summary>
    public long getProcessCur() => activity.counter != 0 ? activity.counter : row.process_cur_num.CalculateVariableResult();
    public long getProcessMax() => row.process_max_num.CalculateVariableResult();

    public void setReceive(bool isReceived)
    {
        _isReceived = isReceived;
        refreshActivityStepState();
    }

    public void refreshActivityStepState()
    {
        // A claimed step stays FETCHED whatever its condition now says.
        if (_isReceived)
            activityStepState = EActivityStepState.FETCHED;
        else
            activityStepState = isCanDone() ? EActivityStepState.REACH : EActivityStepState.UNREACH;
    }
}
