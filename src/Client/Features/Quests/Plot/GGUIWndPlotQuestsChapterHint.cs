/*
 * Presents the chapter of the current story quest, redrawing through Follow while the window is
 * up, and offers the way to the quest. If the quest leads nowhere, the button does nothing and the
 * window stays.
 */
namespace Client.Features.Quests;

[Binding("gui/game_gui.qpk", "win_quests_plot_chapter_hint")]
public sealed class GGUIMonoPlotQuestsChapterHint : _A_GGUI_BasicUIWndMono
{
    public Label txtChapterName, txtChapterDesc, txtQuestsTitle;
    public SceneObject btnGo, btnClose;
}

/// <summary>Presents the chapter of the story that has begun.</summary>
[Window(EKVUIWndLayer.ADDITION), Node("GQueuePlotQuestsChapterHint", NeedAutoRemove = true, IsStory = true)]
public sealed partial class GGUIWndPlotQuestsChapterHint : _A_GGUI_Wnd<GGUIMonoPlotQuestsChapterHint>
{
    static PlayerPlotQuestsComponent Story => PlayerPlotQuestsComponent.instance;

    protected override void _onShowWndQX()
    {
        scope.TakeEyes();
        Story.Follow(scope, Describe);
    }

    [Click]
    void btnGo()
    {
        if (Story.plotQuests is not { LeadsSomewhere: true } quest)
            return;
        // The quest is already in a local, so Go acts on the one that was checked, whatever
        // quitting the node sets off.
        _doQuitNode();
        quest.Go();
    }

    void Describe()
    {
        if (Story.plotQuests is not { refObj: { } row } quest)
            return;
        wnd.txtQuestsTitle.Text = quest.name;
        wnd.txtChapterName.Say(row.chapter_name);
        wnd.txtChapterDesc.Say(row.chapter_desc);
    }
}
