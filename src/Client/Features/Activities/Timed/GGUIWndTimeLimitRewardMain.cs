/*
 * Shows the overview of timed rewards, one card for each that the component lists. Opening the
 * window requests fresh data, and the answer, like any later change of a step, counter, start, end
 * or hidden state, runs Refresh. Cards draw themselves from their activity and also follow the
 * component's countdown event for the time left. A click opens the detail window for that card's
 * activity.
 */
using Client.Features.City;

namespace Client.Features.Activities;

[Page(EMainUIView.TIME_LIMIT_REWARD, typeof(GGUIWndTimeLimitRewardMain), typeof(GGUIWndResBar))]
[Node("GQueueMainNodeTimeLimitRewardMain"), JumpTarget(EMainNodeEffectOp.TIME_LIMIT_REWARD)]
public sealed partial class GUIAddSceneTimeLimitRewardMain : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_time_limit_reward_main")]
public sealed class GGUIMonoTimeLimitRewardMain : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public _TKVCNVMonoContainerWnd<GGUIMonoTimeLimitRewardMainGridItem> monoRushRankMainGrid;
}

/// <summary>A card for each timed reward, first those with something to take. They come with the server's answer.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndTimeLimitRewardMain : _A_GGUI_Wnd<GGUIMonoTimeLimitRewardMain>
{
    [Part] Container<TimeLimitRewardInfo, GGUIWndTimeLimitRewardMainGridItem> monoRushRankMainGrid;

    protected override void _onShowWndQX()
    {
        // The answer arrives later as ON_GET_ACTIVITY_LIST and brings the cards through Refresh.
        // As Refresh keeps the scroll position, going to the top has to happen here, once for each
        // showing.
        PlayerTimeLimitRewardComponent.instance.reqActivityData();
        monoRushRankMainGrid.moveToTop();
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueMainNodeTimeLimitRewardMain));

    /// <summary>
    /// True sorts before false in descending order, and the sort is stable. If only the third of A,
    /// B, C has something to take, the cards stand as C, A, B.
    /// </summary>
    [Listen(WinMsgType.ON_GET_ACTIVITY_LIST), Listen(WinMsgType.ON_ACTIVITY_STEP_DONE), Listen(WinMsgType.ON_ACTIVITY_COUNT_CHANGE)]
    [Listen(WinMsgType.ON_ACTIVITY_END), Listen(WinMsgType.ON_ACTIVITY_START), Listen(WinMsgType.ON_TIMELIMIT_HIDE_STATE_CHANGE)]
    void Refresh() =>
        monoRushRankMainGrid.Show(
            PlayerTimeLimitRewardComponent.instance.Listed.OrderByDescending(static one => one.isNeedShowRedTip()),
            keepsPlace: true);
}

public sealed class GGUIMonoTimeLimitRewardMainGridItem : _TKVCNVMonoGridItem
{
    public SceneObject btnClick, redTip;
    public RawImage imgBackGround;
    public Label texTitle, texDate, texLeftTime;
}

[Window]
public sealed partial class GGUIWndTimeLimitRewardMainGridItem : ListCell<TimeLimitRewardInfo, GGUIMonoTimeLimitRewardMainGridItem>
{
    protected override void Show(TimeLimitRewardInfo activity)
    {
        wnd.texDate.Text = ActivityTimes.Dates(activity.startTime, activity.endTime);
        wnd.texTitle.Say(activity.activityMainRef?.name ?? "");
        wnd.imgBackGround.Show(activity.activityMainRef?.tex_icon_bg);
        wnd.redTip.Active = activity.isNeedShowRedTip();
        ShowTimeLeft(activity);
    }

    protected override void _onShowWnd()
    {
        var rewards = PlayerTimeLimitRewardComponent.instance;
        // The component outlives the card, so the handler comes off with the scope's token. Naming
        // the method twice works because delegates with the same target and method are equal.
        rewards.onTimeToEndCDChg += ShowTimeLeft;
        scope.Token.Register(() => rewards.onTimeToEndCDChg -= ShowTimeLeft);
    }

    /// <summary>
    /// The event is shared by all the cards, so each one picks out its own activity by reference.
    /// Show calls this as well, which draws only because Data is by then the activity being shown.
    /// </summary>
    void ShowTimeLeft(TimeLimitRewardInfo activity)
    {
        if (activity == Data)
            wnd.texLeftTime.Say("#1_dinner_detail_left_time", ActivityTimes.Left(activity.remainTimeToEndSec));
    }

    [Click] void btnClick() => new GQueueAddNodeTimeLimitRewardDetail(Data).Open();
}
