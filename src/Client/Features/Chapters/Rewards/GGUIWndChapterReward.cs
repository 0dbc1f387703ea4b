/*
 * Lists the campaign's stories in a grid where at most one is open and shows its chapters in a
 * detail bar. On show it fills the grid, selects a story and scrolls to it; a choice made in the
 * grid scrolls in the same way. While shown, it redraws the cells when a reward is taken and turns
 * currency gains into tips. Bag messages end in the same tips through Tell.
 */
using Client.Features.Bag;

namespace Client.Features.Chapters;

[Binding("gui/game_gui.qpk", "win_chapter_reward")]
public sealed class GGUIMonoChapterReward : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public _TKVCNVMonoGridWnd<GGUIMonoChapterRewardGridItem> monoGrid;
}

/// <summary>
/// The stories of the campaign. One is open and lists its chapters with their rewards: at first where one waits, or else where
/// the player stands. What the player gains here rises as a tip.
/// </summary>
[Window(EKVUIWndLayer.NORMAL)]
[Node("GQueueAddNodeChapterReward")]
public sealed partial class GGUIWndChapterReward : _A_GGUI_Wnd<GGUIMonoChapterReward>
{
    [Part(Selects = Selects.OneOrNone)] Grid<ChapterStoryRefObj, GGUIWndChapterRewardGridItem> monoGrid;

    static PlayerChapterComponent Campaign => PlayerChapterComponent.instance;

    public void selectLastChallengeInfo() => monoGrid.SetSelection();

    protected override void _onWndInitDoneQX() => monoGrid.Details<GGUIWndChapterRewardDetailBar>();

    protected override void _onShowWndQX()
    {
        var stories = GRefdataCoreMgr.instance.chapterStoryRefCore.makeNewAllRefList();
        monoGrid.Show(stories);
        // The first story in the list with a reward to take wins. Without one the current story is
        // used, and if that is null too, nothing is selected or scrolled.
        if ((stories.Find(static one => Campaign.canGetChapterReward(one.id)) ?? Campaign.currentChapterStoryRef) is { } story)
        {
            monoGrid.SetSelection(story);
            ScrollTo(story);
        }
        Campaign.onGetChapterReward += OnRewardTaken;
        ZRPlayer.instance.rescourceComp.onResourceCountChg += OnCurrency;
    }

    protected override void _onHideWndQX()
    {
        // Mirrors _onShowWndQX. Both events belong to shared objects, so a handler left on them
        // would run after hiding, and twice after the next show.
        Campaign.onGetChapterReward -= OnRewardTaken;
        ZRPlayer.instance.rescourceComp.onResourceCountChg -= OnCurrency;
    }

    /// <summary>Scrolls to the story once the list has its new length.</summary>
    [Chosen("monoGrid")]
    void ScrollTo(ChapterStoryRefObj story)
    {
        var seen = scope;
        seen.Run(async () =>
        {
            await seen.NextFrame();
            await seen.NextFrame();
            // The index is looked up after both waits, so it fits the list as it stands then.
            monoGrid.smoothMoveToItemTop(monoGrid.IndexOf(story));
        });
    }

    void OnRewardTaken(long chapterId) => monoGrid.forceRefreshAllItem();

    /// <summary>
    /// The tip gets the difference: from 100 to 130 it is 30, while spending from 130 to 100 gives
    /// -30, which Tell drops.
    /// </summary>
    static void OnCurrency(ECurrency type, long old, long now) => Tell(ZRGCommon.getItemIcon(EItemType.CURRENCY, (long)type), now - old);

    /// <summary>
    /// An added item counts with its whole count as the gain, whereas an update brings the change
    /// itself.
    /// </summary>
    [Listen(WinMsgType.ON_BAG_ITEM_ADD)]
    static void OnNewItem(BagItem item) => Tell(item.itemRefObj.spt_icon, item.count);

    [Listen(WinMsgType.ON_BAG_ITEM_UPDATE)]
    static void OnItem(BagItem item, long change) => Tell(item.itemRefObj.spt_icon, change);

    static void Tell(GSpriteIndex? icon, long gain)
    {
        if (gain > 0 && icon is not null)
            GUIAddSceneGainTips.instance.showTip(icon, gain);
    }
}

public sealed class GGUIMonoChapterRewardGridItem : _TKVCNVMonoGridItem
{
    public Image imgStoryIcon;
    public Label txtStoryName, txtStoryDesc;
    public List<SceneObject> openShowList = [], closeShowList = [], listCanGetReward = [];
}

[Window]
public sealed partial class GGUIWndChapterRewardGridItem : ListCell<ChapterStoryRefObj, GGUIMonoChapterRewardGridItem>, IShowsSelection
{
    public void setSelected(bool isSelect)
    {
        wnd.openShowList.ShowIf(isSelect);
        wnd.closeShowList.ShowIf(!isSelect);
    }

    protected override void Show(ChapterStoryRefObj story)
    {
        wnd.imgStoryIcon.Show(story.icon);
        wnd.txtStoryName.Say(story.story_name);
        wnd.txtStoryDesc.Say(story.story_intro);
        // Read only when the cell is drawn, which is why the window refreshes all cells once a
        // reward is taken.
        wnd.listCanGetReward.ShowIf(PlayerChapterComponent.instance.canGetChapterReward(story.id));
    }
}
