/*
 * Lists the steps of one timed reward and lets the player claim those they have reached. The grid
 * takes its activity from setInfo and then listens for itself: step and counter messages bring the
 * changed activity, while a new list from the server makes it read the steps again. Each cell
 * turns the step's stored state into visible parts, and its button only sends a request.
 */
namespace Client.Features.Activities;

public sealed class GGUIMonoTimeLimitRewardDetailListPageGrid : _TKVCNVMonoGridWnd<GGUIMonoTimeLimitRewardDetailListPageGridItem>;

/// <summary>The steps of a timed reward, over <c>&lt;steps/&gt;</c>. It keeps itself current.</summary>
[Window]
public sealed partial class GGUIWndTimeLimitRewardDetailListPageGrid
    : Grid<TimeLimitRewardStepInfo, GGUIWndTimeLimitRewardDetailListPageGridItem>
{
    TimeLimitRewardInfo? _activity;

    public void setInfo(TimeLimitRewardInfo? activity)
    {
        _activity = activity;
        Show(activity?.stepList ?? []);
    }

    [Listen(WinMsgType.ON_ACTIVITY_STEP_DONE), Listen(WinMsgType.ON_ACTIVITY_COUNT_CHANGE)]
    void Follow(TimeLimitRewardInfo changed)
    {
        // Before setInfo has given an activity, the id compares with null and nothing matches.
        if (changed.activityId == _activity?.activityId)
            setInfo(changed);
    }

    /// <summary>
    /// The component refills the object it already holds for an id and gives it a new stepList, so
    /// reading the list again through the same reference is enough.
    /// </summary>
    [Listen(WinMsgType.ON_GET_ACTIVITY_LIST)] void Renew() => Show(_activity?.stepList ?? [], keepsPlace: true);
}

public sealed class GGUIMonoTimeLimitRewardDetailListPageGridItem : _TKVCNVMonoGridItem
{
    public Label texTitle, texScore;
    public Slider sldProgress;
    public GGUIMonoGetItemGrid monoItemGrid;
    public SceneObject btnGetReward, fetched, unReach, goFinishBg, goUnFinishBg;
    public List<Graphic> grayList = [];
}

[Window]
public sealed partial class GGUIWndTimeLimitRewardDetailListPageGridItem
    : ListCell<TimeLimitRewardStepInfo, GGUIMonoTimeLimitRewardDetailListPageGridItem>
{
    [Part] GGUIWndGetItemGrid monoItemGrid;

    protected override void Show(TimeLimitRewardStepInfo step)
    {
        var state = step.activityStepState;
        var done = step.getProcessCur();
        var goal = step.getProcessMax();
        wnd.texTitle.Text = $"{step.StepId}. {step.name}";
        // The floor of 1 prevents a division by zero when the goal is 0, and the cast keeps the
        // fraction: 3 of 10 gives 0.3. The label caps progress instead, so 12 of 10 reads as
        // 10/10.
        wnd.sldProgress.Value = (float)done / Math.Max(1, goal);
        wnd.texScore.Say("#1_{0}/{1}", Math.Min(done, goal).ToLargeString(), goal.ToLargeString());
        monoItemGrid.showItemList(step.ItemList);
        // FETCHED shows its mark and the finished background, REACH the claim button, and UNREACH
        // a grey cell with its own clickable mark. The last two share the unfinished background.
        wnd.fetched.Active = wnd.goFinishBg.Active = state == EActivityStepState.FETCHED;
        wnd.btnGetReward.Active = state == EActivityStepState.REACH;
        wnd.unReach.Active = state == EActivityStepState.UNREACH;
        wnd.goUnFinishBg.Active = state is EActivityStepState.REACH or EActivityStepState.UNREACH;
        wnd.grayList.ForEach(graphic => graphic.Grey(state == EActivityStepState.UNREACH));
    }

    /// <summary>
    /// Nothing changes here on the click. The cell is redrawn once the server reports the step as
    /// done.
    /// </summary>
    [Click] void btnGetReward() => PlayerTimeLimitRewardComponent.instance.reqActivityDone(Data.ActivityId, Data.StepId);
    [Click] void unReach() => CenterTip.Show("#1_time_limit_reward_not_reach");
}
