/*
 * Shows an activity's achievements on a personal and a server tab, each at its current step.
 * setParam stores the activity's id, and Refresh reads everything anew from
 * CommonActivityComponent by that id, on opening, on a change of tab and on each message it
 * listens to. A cell opens the list of steps or asks for the reward.
 */
namespace Client.Features.Activities;

public enum ECommonActivityAchievementTabType { NONE, PERSONAL_ACHIEVEMENT, SERVER_ACHIEVEMENT }

[Binding("gui/game_gui.qpk", "win_c_a_achievement")]
public sealed class GGUIMonoCommonActivityAchievement : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, goPersonalAchieveRedTip, goServerAchieveRedTip;
    public TabsMono<ECommonActivityAchievementTabType> monoTabs;
    public _TKVCNVMonoGridWnd<GGUIMonoActivityAchievementItem> monoGrid;
}

/// <summary>The player's achievements in an activity, and those of the whole server.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndCommonActivityAchievement : _A_GGUI_Wnd<GGUIMonoCommonActivityAchievement>
{
    [Part] Tabs<ECommonActivityAchievementTabType> monoTabs;
    [Part] Grid<CommonActivityAchieveInfo, GGUIWndActivityAchievementItem> monoGrid;

    long _activityId;

    [Node("GQueueCommonActivityAchievement"), JumpTarget(EMainNodeEffectOp.ACTIVITY_ACHIEVEMENT)]
    public void setParam(long activityId)
    {
        // Must be set before ShowTab, since Refresh looks the activity up by it.
        _activityId = activityId;
        ShowTab();
    }

    /// <summary>
    /// Another tab is another list, so it starts at the top, whereas a Refresh by message keeps the
    /// place.
    /// </summary>
    [Chosen(nameof(monoTabs))]
    void ShowTab()
    {
        Refresh();
        monoGrid.moveToTop();
    }

    [Listen(WinMsgType.ON_COMMON_ACHIEVE_UPDATE), Listen(WinMsgType.ON_UPDATE_COMMON_ACTIVITY), Listen(WinMsgType.ON_COMMON_ACTIVITY_CLOSE)]
    void Refresh()
    {
        // Null when the component doesn't know the activity; then both red tips go out and the
        // list is empty.
        var activity = CommonActivityComponent.instance.getActivityInfo(_activityId);
        wnd.goPersonalAchieveRedTip.Active = activity?.HasReward(isServer: false) == true;
        wnd.goServerAchieveRedTip.Active = activity?.HasReward(isServer: true) == true;
        // Any tab but the server's, NONE included, lists the personal achievements.
        var listed = activity?.Achievements(monoTabs.Selected == ECommonActivityAchievementTabType.SERVER_ACHIEVEMENT) ?? [];
        // Achievements without steps are left out, as the cell relies on CurStepInfo. Those with a
        // reward to take come first, then those under way, then the complete ones.
        monoGrid.Show(
            listed.Where(static one => one.CurStepInfo != null)
                .OrderBy(static one => one.IsComplete)
                .ThenByDescending(static one => one.IsReady),
            keepsPlace: true);
    }
}

partial class GQueueCommonActivityAchievement
{
    protected override Lack? Lacks => CommonActivityComponent.instance.Lacks(activityId);
}

public sealed class GGUIMonoActivityAchievementItem : GGUIMonoActivityAchievementStepItem
{
    public SceneObject btnInfo, btnReward;
    public List<SceneObject> rewardGoList = [];
}

/// <summary>An achievement at its present step.</summary>
[Window]
public sealed partial class GGUIWndActivityAchievementItem : ListCell<CommonActivityAchieveInfo, GGUIMonoActivityAchievementItem>
{
    [Part] GGUIWndGetItemGrid monoRewardGrid;

    protected override void Show(CommonActivityAchieveInfo achievement)
    {
        var step = achievement.CurStepInfo!;
        // A complete achievement stays at its last step and counts as reached whatever its counter
        // says. One at 30 of 20 that isn't taken yet is reached but not complete, and shows its
        // reward objects instead.
        wnd.Show(step, $"({achievement.CurCount}/{step.CompleteCount})", achievement.IsComplete, achievement.IsComplete || step.IsReached);
        wnd.rewardGoList.ShowIf(achievement.IsReady);
        monoRewardGrid.showItemList(step.RewardItems);
    }

    [Click] void btnInfo() => new GQueueActivityAchievementStep(Data).Open();
    /// <summary>
    /// Only sends the request; the list changes when a message brings Refresh about.
    /// </summary>
    [Click] void btnReward() => CommonActivityComponent.instance.reqDrawAchieveReward(Data.AchievementId, Data.CurStepInfo!.Step);
}
