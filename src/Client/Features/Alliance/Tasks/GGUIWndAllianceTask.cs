/*
 * Shows the alliance's weekly activity with its reward boxes, and a grid of blessings. The boxes
 * are set up once from the table; their state, the grid and the activity text are refreshed on
 * showing and whenever a reward is drawn or the alliance changes. A click on a box draws it or
 * previews its content, while a click on a blessing opens GGUIWndAllianceBlessInfo, which reads
 * its level through _getTaskInfoLevel.
 */
using Client.Features.City;

namespace Client.Features.Alliance;

[Page(EMainUIView.ALLIANCE_TASK, typeof(GGUIWndAllianceTask), typeof(GGUIWndResBar))]
[Node("GQueueAllianceTask", View = EZRUIQueueUIViewType.ALLIANCE, Needs = typeof(Membership), isOnlyUINode = false)]
public sealed partial class GUIAddSceneAllianceTask : _A_AdditionMainUIScene;

/// <summary>The scene of the tasks. Their page never shows it, and leaves the last page's scene behind it.</summary>
[View(ETDSceneType.ALLIANCE_TASK)]
public sealed partial class GTDAddSceneAllianceTask : RoamedScene;

[Binding("gui/game_gui.qpk", "win_alliance_task")]
public sealed class GGUIMonoAllianceTask : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public _TKVCNVMonoContainerWnd<GGUIMonoAllianceTaskItem> monoTaskGrid;
    public Label txtWeekActive;
    public GGUIMonoRewardSlider monoRewardSlider;
    public GGUIMonoAllianceChatItem monoChat;
}

/// <summary>The week's activity with its boxes, and the five blessings.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndAllianceTask : FullPageWnd<GGUIMonoAllianceTask>
{
    [Part(Interval = 0.05)] Container<Common_AllianceTaskValueInfo, GGUIWndAllianceTaskItem> monoTaskGrid;
    [Part] GGUIWndRewardSlider monoRewardSlider;
    [Part] GGUIWndAllianceChat monoChat;

    static AllianceComponent Alliances => AllianceComponent.instance;
    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    /// <summary>
    /// Level 0 if the alliance has no info on this blessing. Shared with GGUIWndAllianceBlessInfo,
    /// so both windows go by the same level.
    /// </summary>
    public static long _getTaskInfoLevel(EAllianceBlessType allianceBlessType) =>
        Alliances.GetBlessInfo(allianceBlessType)?.allianceTaskLevel ?? 0;

    protected override void _onWndInitDoneQX()
    {
        // Only the boxes and their thresholds are fixed here; the current activity and the drawn
        // boxes follow in _refreshWnd.
        monoRewardSlider.setInit(
            Tables.allianceActivenRefCore.refList.Select(static box => new RewardBoxData(box.id, box.alliance_active, null)));
        monoRewardSlider.OnClickBox += _onClickBox;
    }

    protected override void _onShowWndQX()
    {
        Alliances.checkRewardClearLeftTime();
        // A new visit fills the grid without keepsPlace. The refreshes ask for it, so a message
        // doesn't move the list while the player is scrolling.
        monoTaskGrid.Show(Alliances.getAlliancetaskList());
        _refreshWnd();
    }

    [Listen(WinMsgType.ON_ALLIANCE_RECEIVE_ACTIVE_REWARD), Listen(WinMsgType.ON_ALLIANCE_INFO_CHANGE)]
    void _refreshWnd()
    {
        // Without an alliance the page keeps what it last showed.
        if (Alliances.GetAllianceInfo() is not { } alliance)
            return;
        monoTaskGrid.Show(Alliances.getAlliancetaskList(), keepsPlace: true);
        monoRewardSlider.setShowData(alliance.CurActiveValue, Alliances.DrawnBoxes);
        // The pattern demands at least one box, since Max throws on an empty list of plain
        // numbers. Thresholds of 100, 300 and 200 give 300 as the week's goal, whatever their
        // order.
        if (Tables.allianceActivenRefCore.refList is [_, ..] boxes)
            wnd.txtWeekActive.Say("#1_alliance_this_week_active", alliance.CurActiveValue, boxes.Max(static box => box.alliance_active));
    }

    static void _onClickBox(long id)
    {
        // A box that was already drawn, or whose id isn't in the table, ignores the click.
        if (Alliances.getActiveRewardIsDraw(id) || Tables.allianceActivenRefCore.getRef(id) is not { } box)
            return;
        // With an activity of 120, a box at 100 is requested and one at 200 is previewed. Without
        // an alliance the left side is null and the comparison false, which also leads to the
        // preview.
        if (Alliances.GetAllianceInfo()?.CurActiveValue >= box.alliance_active)
            Alliances.ReqDrawReward(id);
        else if (Tables.rewardMap.getRef(box.reward_id) is { } reward)
            new GQueueAddNodeRewardPreviewNode(reward.getPreviewItemList()).Open();
    }
}

public sealed class GGUIMonoAllianceTaskItem : _TKVCNVMonoGridItem
{
    public Label txtName, txtDesc;
    public RawImage imgBg;
    public Slider sliderProgress;
    public SceneObject btnItem;
}

[Window]
public sealed partial class GGUIWndAllianceTaskItem : ListCell<Common_AllianceTaskValueInfo, GGUIMonoAllianceTaskItem>
{
    /// <summary>
    /// Looked up anew on each use, so a click goes by the task that the cell holds at that moment.
    /// Null if the table lacks this type and level.
    /// </summary>
    AllianceBlessRefObj? Row => GRefdataCoreMgr.instance.getAllianceBlessLevel(Data.completeType, Data.allianceTaskLevel);

    protected override void Show(Common_AllianceTaskValueInfo task)
    {
        // The drawing can do with an empty row, whereas btnItem needs a real one to know which
        // blessing to open.
        var row = Row ?? new();
        wnd.txtName.Say("#1_alliance_bless_item_name", row.bless_name, row.bless_level);
        wnd.txtDesc.Say(row.effect_desc_cur, row.effect_desc_args);
        wnd.imgBg.Show(row.bless_bg);
        // The cast comes before the division, so 3 of 4 gives 0.75 and not 0. The lower bound of 1
        // prevents a division by zero when the row is empty.
        wnd.sliderProgress.Value = (float)task.completeCount / Math.Max(1, row.need_times);
    }

    [Click]
    void btnItem()
    {
        if (Row is { } row)
            new GQueueAllianceBlessInfo(row.bless_type).Open();
    }
}
