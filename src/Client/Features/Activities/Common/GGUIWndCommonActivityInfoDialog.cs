/*
 * Shows an activity's description, dates and possible rewards, all read from its record when the
 * node opens. It listens to no messages, so later changes show only when setParam runs again.
 */
namespace Client.Features.Activities;

[Binding("gui/game_gui.qpk", "win_c_a_login")]
public sealed class GGUIMonoCommonActivityInfoDialog : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public Label txtDesc, txtTime;
    public GGUIMonoGetItemGrid monoRewardGrid, monoRareRewardGrid;
}

/// <summary>What an activity is about, when it runs and what it may bring.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndCommonActivityInfoDialog : _A_GGUI_Wnd<GGUIMonoCommonActivityInfoDialog>
{
    [Part] GGUIWndGetItemGrid monoRewardGrid;
    [Part] GGUIWndGetItemGrid monoRareRewardGrid;

    [Node("GQueueCommonActivityInfo", Type = EZRUIQueueNodeType.MAIN), JumpTarget(EMainNodeEffectOp.ACTIVITY_INFO)]
    public void setParam(long activityId)
    {
        // An unknown activity gives blank texts and empty grids, so the window can still open.
        var activity = CommonActivityComponent.instance.getActivityInfo(activityId);
        wnd.txtDesc.Text = activity == null ? "" : Text(activity.ActivityMainRef.desc);
        // The second date is the end of play, not the later closing.
        wnd.txtTime.Text = activity == null ? "" : ActivityTimes.Dates(activity.DtStartTime, activity.DtEndTime);
        monoRewardGrid.showItemList(activity?.MayGainItemList ?? []);
        monoRareRewardGrid.showItemList(activity?.MayGainRareItemList ?? []);
    }

    /// <summary>
    /// Closes by node type, so the type here has to match the name in the Node attribute above.
    /// </summary>
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueCommonActivityInfo));
}
