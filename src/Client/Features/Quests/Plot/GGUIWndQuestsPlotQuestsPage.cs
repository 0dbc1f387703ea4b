/*
 * Fills the story page from the player's current plot quest. Showing the page calls Follow, which
 * runs setPageInfo at once and again after each quest update until the page's scope ends. The
 * button only passes the click to the quest's own Go.
 */
namespace Client.Features.Quests;

[Binding("gui/game_gui.qpk", "quests_page_plot")]
public sealed class GGUIMonoQuestsPlotQuestsPage : QuestProgressMono
{
    public Label txtChapterName, txtChapterDesc, txtQuestsTitle, txtStoryName, txtQuestsDesc;
    public GGUIMonoCommonItemGrid monoItemGrid;
    public SceneObject btnGo;
    public List<SceneObject> allDoneShow = [], allDoneHide = [];
}

/// <summary>The chapter of the story and its current quest.</summary>
[Window]
public sealed partial class GGUIWndQuestsPlotQuestsPage : _A_GGUI_PrefabSubWnd<GGUIMonoQuestsPlotQuestsPage>
{
    [Part] GGUIWndCommonItemGrid monoItemGrid;

    static PlayerPlotQuestsComponent Story => PlayerPlotQuestsComponent.instance;

    public void setPageInfo()
    {
        // With no quest, or one without a table row, the page keeps what it showed before, since
        // the chapter and story texts below come from that row.
        if (Story.plotQuests is not { refObj: { } row } quest)
            return;
        monoItemGrid.showItemList(quest.Rewards);
        QuestCaptions.Either(quest.hasDone, wnd.allDoneShow, wnd.allDoneHide);
        wnd.txtQuestsTitle.Text = quest.name;
        wnd.txtQuestsDesc.Text = quest.WithProgress(quest.desc, wnd);
        wnd.txtChapterName.Say(row.chapter_name);
        wnd.txtChapterDesc.Say(row.chapter_desc);
        wnd.txtStoryName.Say(row.story_name);
    }

    protected override void _onShowWndQX() => Story.Follow(scope, setPageInfo);

    [Click] void btnGo() => Story.plotQuests?.Go();
}
