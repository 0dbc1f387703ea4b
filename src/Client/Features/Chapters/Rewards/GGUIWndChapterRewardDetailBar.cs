/*
 * Shows the chapters of one story as cells, each with its name, a preview of its reward and the
 * marks of its state. StateOf derives that state from the campaign and serves both the sorting in
 * Show and the cell. The reward button only sends a request; the cells are refreshed when the
 * campaign raises onGetChapterReward, which the bar hears while it is shown.
 */
namespace Client.Features.Chapters;

[Binding("gui/game_gui.qpk", "chapter_reward_detail")]
public sealed class GGUIMonoChapterRewardDetailBar : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoContainerWnd<GGUIMonoStoryRewardGridItem> monoGrid;
}

/// <summary>The chapters of a story: first those whose reward waits, last those whose reward is taken.</summary>
[Window]
public sealed partial class GGUIWndChapterRewardDetailBar : _A_GGUI_PrefabSubWnd<GGUIMonoChapterRewardDetailBar>, IShows<ChapterStoryRefObj>
{
    [Part] Container<ChapterRefObj, GGUIWndStoryRewardGridItem> monoGrid;

    static PlayerChapterComponent Campaign => PlayerChapterComponent.instance;

    /// <summary>
    /// False sorts before true, so waiting rewards come first, then other untaken ones, then taken
    /// ones, by id within each group. With 1 taken, 2 current and 3 waiting, the order is 3, 2, 1.
    /// Ids without a chapter in the table are left out.
    /// </summary>
    public void Show(ChapterStoryRefObj story) => monoGrid.Show(
        from id in story.chapter_list
        let chapter = GRefdataCoreMgr.instance.chapterRefCore.getRef(id)
        where chapter != null
        orderby Campaign.isAlreadyGotChapterReward(id), GGUIWndStoryRewardGridItem.StateOf(chapter) != EStoryRewardState.CAN_GET, id
        select chapter);

    protected override void _onShowWndQX() => Campaign.onGetChapterReward += OnRewardTaken;
    protected override void _onHideWnd() => Campaign.onGetChapterReward -= OnRewardTaken;

    void OnRewardTaken(long chapterId) => monoGrid.Refresh();
}

public enum EStoryRewardState { NONE, GOT, LOCK, CURRENT, CAN_GET }

public sealed class GGUIMonoStoryRewardGridItem : _TKVCNVMonoGridItem
{
    public Label txtName;
    public GGUIMonoCommonItemGrid monoRewardGrid;
    public SceneObject btnJump, btnGetReward;
    public List<StateShow<EStoryRewardState>> listShowType = [];
}

[Window]
public sealed partial class GGUIWndStoryRewardGridItem : ListCell<ChapterRefObj, GGUIMonoStoryRewardGridItem>
{
    [Part] GGUIWndCommonItemGrid monoRewardGrid;

    static PlayerChapterComponent Campaign => PlayerChapterComponent.instance;

    public static EStoryRewardState StateOf(ChapterRefObj chapter)
    {
        // Must be tested before HasWon: a chapter whose reward is taken can still count as won,
        // and would then be offered as CAN_GET again.
        if (Campaign.isAlreadyGotChapterReward(chapter.id))
            return EStoryRewardState.GOT;
        if (Campaign.HasWon(chapter))
            return EStoryRewardState.CAN_GET;
        // Without a current chapter the comparison with null is false, and the chapter ends as
        // LOCK.
        if (chapter.id == Campaign.currentChapterRef?.id)
            return EStoryRewardState.CURRENT;
        return EStoryRewardState.LOCK;
    }

    protected override void Show(ChapterRefObj chapter)
    {
        wnd.txtName.Say(chapter.chapter_name);
        // A reward_id without an entry in the table gives an empty grid.
        monoRewardGrid.showItemList(GRefdataCoreMgr.instance.rewardMap.getRef(chapter.reward_id)?.getPreviewItemList() ?? []);
        wnd.listShowType.Show(StateOf(chapter));
    }

    [Click] void btnGetReward() => Campaign.reqTakeChapterReward(Data.id);
    [Click] static void btnJump() => CampaignWays.OpenBriefing();
}
