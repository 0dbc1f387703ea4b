namespace Client.Features.Quests;

[Binding("gui/game_gui.qpk", "win_quests_plot_entrance")]
public sealed class GGUIMonoQuestsPlotEntrance : QuestSignMono;

/// <summary>Leads the camera to where the story goes on.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndQuestsPlotEntrance : QuestSignWnd<GGUIMonoQuestsPlotEntrance>
{
    const float GlideTime = 0.25f, SpeedUpTime = 0.15f;

    static PlayerPlotQuestsComponent Story => PlayerPlotQuestsComponent.instance;

    protected override void _onShowWndQX() => Story.Follow(scope, _refreshWnd);

    [Listen(WinMsgType.ON_GOVERN_QUESTS_ADD), Listen(WinMsgType.ON_GOVERN_QUESTS_STEP_CHANGE)]
    protected override void _refreshWnd()
    {
        Quest = Story.OpenQuest;
        // The entrance beside it has a box there for what can be claimed, and a pointer would lead away from that.
        wnd.btnQuests.Active = !GGUIWndQuestsGovernEntrance.HasBox;
        if (Story.OpenQuest is { } quest)
            Name(quest, quest.name, PlayerMainQuestsComponent.instance.isAllDone() && Story.isAllDone());
        else
            wnd.allDoneHiide.ShowIf(false);
    }

    /// <summary>One that waits for its claim, or marks no place in the city, is gone to at once.</summary>
    protected override void _onClickQuestsButton()
    {
        var cues = GGUIWndQuestsCues.instance.TDCuesItemList;
        if (cues.Count == 0 || Story.OpenQuest?.isCanDone() == true)
        {
            Story.OpenQuest?.Go();
            return;
        }
        foreach (var cue in cues)
        {
            cue.showHollowOutMask(true);
            (GameInputListener.instance.defaultInputDealer as MoveAndClickInputDealer)?
                .SmoothMoveFocusTo(PlotQuestsCuesPosMgr.instance.getCuesTDPosById(cue.cuesId), GlideTime, SpeedUpTime);
        }
    }
}
