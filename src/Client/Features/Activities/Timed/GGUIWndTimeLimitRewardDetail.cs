/*
 * Shows one timed reward on two tabs, its steps and its ranking. setInfo fills the window and
 * selects the steps; choosing the ranking tab asks the server for the list, and ShowRanks fills
 * the page when the answer comes. Messages about steps and counters reach Follow, which updates
 * the red dot and runs the current tab again. Since these messages also concern other activities
 * and rankings, each handler first compares ids.
 */
using Client.Features.Rankings;

namespace Client.Features.Activities;

public enum ETimeLimitRewardTabType { REWARD, RANK }

[Binding("gui/game_gui.qpk", "win_time_limit_reward_tab")]
public sealed class GGUIMonoTimeLimitRewardDetail : GGUIMonoTimedReward
{
    public TabsMono<ETimeLimitRewardTabType> monoTabs;
    public UIRect pageParent;
    public GGUIMonoOwnRank monoOwnRank;
    public SceneObject goRedTip;
    public Label texName;
    public RawImage imgBackGround;
}

/// <summary>One timed reward: its steps, and who has come furthest.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndTimeLimitRewardDetail : TimedRewardWindow<GGUIMonoTimeLimitRewardDetail>
{
    [Part] Tabs<ETimeLimitRewardTabType> monoTabs;
    [Part] GGUIWndOwnRank monoOwnRank;
    [TabPage(ETimeLimitRewardTabType.REWARD)] GGUIWndTimeLimitRewardDetailListPage _steps;
    [TabPage(ETimeLimitRewardTabType.RANK)] GGUIWndActivityRankPage _ranks;

    protected override string Farewell => "#1_hunting_finish";

    /// <summary>
    /// 0 stands for no ranking, and ShowTab then sends no request.
    /// </summary>
    int RankId => (int)(Activity.activityMainRef?.rank_id ?? 0);

    [Node("GQueueAddNodeTimeLimitRewardDetail")]
    public void setInfo(TimeLimitRewardInfo activity)
    {
        // Has to come first: it sets Activity, which RankId and Follow read.
        Show(activity);
        wnd.texName.Say(activity.activityMainRef?.name ?? "");
        wnd.imgBackGround.Show(activity.activityMainRef?.tex_icon_bg);
        _steps.setPageInfo(activity);
        _ranks.onClickItem = OpenPlayer;
        // Clears the ranking of an activity shown earlier, which would otherwise stay until the
        // new answer arrives.
        _ranks.setPageInfo(null);
        monoTabs.Select(ETimeLimitRewardTabType.REWARD);
        Follow(activity);
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueAddNodeTimeLimitRewardDetail));

    [Chosen(nameof(monoTabs))]
    void ShowTab(ETimeLimitRewardTabType tab)
    {
        // The player's own place stays hidden on either tab until ShowRanks has a list to fill it
        // from.
        monoOwnRank.ShowIf(false);
        if (tab == ETimeLimitRewardTabType.RANK && RankId != 0)
            PlayerCommonRankComponent.instance.reqPlayerRankList(RankId);
    }

    [Listen(WinMsgType.ON_ACTIVITY_STEP_DONE), Listen(WinMsgType.ON_ACTIVITY_COUNT_CHANGE)]
    void Follow(TimeLimitRewardInfo changed)
    {
        if (changed.activityId != Activity.activityId)
            return;
        wnd.goRedTip.Active = changed.stepList.Exists(static step => step.activityStepState == EActivityStepState.REACH);
        // Asks for the ranking again if that tab is open, as a changed counter may have moved the
        // places.
        ShowTab(monoTabs.Selected);
    }

    [Listen(WinMsgType.ON_GET_PLAYER_RANK_LIST)]
    void ShowRanks(PlayerRankInfo list)
    {
        if (list.RankId != RankId)
            return;
        _ranks.setPageInfo(list);
        // The player may have gone back to the steps while the request was under way. The list is
        // kept for the page, but their own place must not appear over the other tab.
        monoOwnRank.ShowIf(monoTabs.Selected == ETimeLimitRewardTabType.RANK);
        monoOwnRank.Show(RankId, list.MyRank, list.MyValue, list.MyGuildName);
    }

    void OpenPlayer(long cid)
    {
        // In an alliance ranking the id is that of an alliance, so there is no player's card to
        // open.
        if (!PlayerCommonRankComponent.instance.isAllianceRank(RankId))
            Others.ShowPlayer(cid);
    }
}

[Binding("gui/game_gui.qpk", "activity_page_steps")]
public sealed class GGUIMonoTimeLimitRewardDetailListPage : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoTimeLimitRewardDetailListPageGrid monoRewardListGrid;
}

[Window]
public sealed partial class GGUIWndTimeLimitRewardDetailListPage : _A_GGUI_PrefabSubWnd<GGUIMonoTimeLimitRewardDetailListPage>
{
    [Part] GGUIWndTimeLimitRewardDetailListPageGrid monoRewardListGrid;

    TimeLimitRewardInfo? _activity;

    public void setPageInfo(TimeLimitRewardInfo activity)
    {
        _activity = activity;
        // A hidden page only remembers the activity and draws it in _onShowWndQX.
        if (isShow)
            _onShowWndQX();
    }

    protected override void _onShowWndQX() => monoRewardListGrid.setInfo(_activity);
}
