/*
 * Defines three dialogs of rewards over ExploreMsgDialog: finds on the way, endings of
 * expeditions, and shares of raids. Each setInfo, reached through its queue node, maps a list of
 * results to messages and hands them to Show together with the callback for closing. The first two
 * claim and then call back when they are hidden. The third sends no claim and only calls back when
 * its node quits.
 */
namespace Client.Features.Explore;

[Binding("gui/game_gui.qpk", "win_alliance_explore_random_reward")]
public sealed class GGUIMonoAllianceExploreEventMsgDialog : GGUIMonoExploreMsgDialog;

/// <summary>What the player's heroes have found on the way. Closing it claims the finds.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAllianceExploreEventMsgDialog : ExploreMsgDialog<GGUIMonoAllianceExploreEventMsgDialog>
{
    /// <summary>
    /// The mapping runs each time the messages are read, so it must stay free of side effects. A
    /// find whose event has no row still gets a message, with an empty key for its title.
    /// </summary>
    [Node("GQueueAllianceExploreEventMsgDialog", View = EZRUIQueueUIViewType.ALLIANCE)]
    public void setInfo(List<Common_AllianceExploreEventReward> exploreEventRewardList, Action? action) =>
        Show(
            exploreEventRewardList.Select(static find => new ExploreMsg(
                find.msgId,
                Text(GRefdataCoreMgr.instance.allianceExploreEventCore.getRef(find.eventId)?.event_name ?? ""),
                Text("#1_alliance_explore_event_reward_msg", ExploreCaptions.LevelName(find.exploreLevel)),
                find.rewardList)),
            action);

    protected override void _onHideWndQX() => onClearDate();
}

[Binding("gui/game_gui.qpk", "win_alliance_explore_over_reward")]
public sealed class GGUIMonoAllianceExploreEndMsgDialog : GGUIMonoExploreMsgDialog
{
    public SceneObject btnReport;
}

/// <summary>How the player's expeditions have ended. Closing it claims their shares.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAllianceExploreEndMsgDialog : ExploreMsgDialog<GGUIMonoAllianceExploreEndMsgDialog>
{
    [Node("GQueueAllianceExploreEndMsgDialog", View = EZRUIQueueUIViewType.ALLIANCE)]
    public void setInfo(List<Common_AllianceExploreEndReward> exploreEndRewardList, Action? action) =>
        Show(
            exploreEndRewardList.Select(static end => new ExploreMsg(
                end.msgId,
                Text("#1_alliance_end_reward_title", end.exploreLevel, ExploreCaptions.LevelName(end.exploreLevel)),
                Text(KeyOf(end.exploreFinishType), Hundredths(end.lossProfitPer)),
                end.rewardList)),
            action);

    /// <summary>
    /// Hangs on hiding rather than on a button, so the claim does not depend on which control
    /// closed the window.
    /// </summary>
    protected override void _onHideWndQX() => onClearDate();

    [Click]
    void btnReport()
    {
        _doQuitNode();
        Claim();
        new GQueueAllianceExploreReport(EAllianceExploreReportTabType.DEFENSE_REPORT).Open();
    }

    /// <summary>
    /// Picks the sentence by how the expedition ended; BY_ATTACKED, for one, gives the second. Each
    /// receives the lost profit as its argument, whether or not it uses it. An ending that is not
    /// listed gives an empty key, so a new one needs its own case here.
    /// </summary>
    static string KeyOf(EExploreFinishDegreeType ending) => ending switch
    {
        EExploreFinishDegreeType.SUCCESS_EXPLORE => "#1_alliance_end_desc_1",
        EExploreFinishDegreeType.BY_ATTACKED => "#1_alliance_end_desc_2",
        EExploreFinishDegreeType.MIN_PROFIT => "#1_alliance_end_desc_3",
        EExploreFinishDegreeType.FAIL_EXPLORE => "#1_alliance_end_desc_4",
        _ => ""
    };
}

// Each cart that comes home asks for them, and all of them may come at once.
partial class GQueueAllianceExploreEventMsgDialog
{
    /// <summary>
    /// Looks only at the last node: one of another type in between lets a second dialog be added.
    /// </summary>
    public override bool canAddWhenLastNodeIsTheSameType => false;
}

partial class GQueueAllianceExploreEndMsgDialog
{
    public override bool canAddWhenLastNodeIsTheSameType => false;
}

[Binding("gui/game_gui.qpk", "win_alliance_explore_attack_reward")]
public sealed class GGUIMonoAllianceExploreAttackMsgDialog : GGUIMonoExploreMsgDialog
{
    public SceneObject btnReport;
}

/// <summary>The player's shares of raids on their mark. They have been paid already.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAllianceExploreAttackMsgDialog : ExploreMsgDialog<GGUIMonoAllianceExploreAttackMsgDialog>
{
    /// <summary>
    /// Ordinary and extra rewards are joined into one list, the ordinary ones first, so the item
    /// grid shows them without a division.
    /// </summary>
    [Node("GQueueAllianceExploreAttackMsgDialog", View = EZRUIQueueUIViewType.ALLIANCE)]
    public void setInfo(List<Common_AllianceAttackResult> attackRewardList, Action? action) =>
        Show(
            attackRewardList.Select(static raid => new ExploreMsg(
                raid.msgId, Text("#1_explore_share_title"), raid.Sentence(), [.. raid.rewardList, .. raid.extraRewardList])),
            action);

    /// <summary>
    /// Calls back without Claim, since nothing is left to draw. The callback comes after the base
    /// has quit the node, so whatever it opens does not meet this dialog still at work.
    /// </summary>
    protected override void _doQuitNode()
    {
        base._doQuitNode();
        Closed?.Invoke();
    }

    /// <summary>
    /// Leaves the dialog open and its callback uncalled, unlike the button of the ending dialog,
    /// which quits first.
    /// </summary>
    [Click] static void btnReport() => new GQueueAllianceExploreReport(EAllianceExploreReportTabType.ATTACK_REPORT).Open();
}
