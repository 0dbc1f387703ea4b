/*
 * Picks one quest to name, from the govern quests or the story, and shows a box when a reward
 * waits. The choice is made again on show, on govern updates, on news of the story and on the two
 * step messages. Title and box button both open the power window.
 */
namespace Client.Features.Quests;

[Binding("gui/game_gui.qpk", "win_quests_govern_entrance")]
public sealed class GGUIMonoQuestsGovernEntrance : QuestSignMono
{
    /// <summary>In place of the title when there is no quest to name.</summary>
    public SceneObject goAllDoneTxt;
}

/// <summary>Names in the city what to do next, and opens the power window.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndQuestsGovernEntrance : QuestSignWnd<GGUIMonoQuestsGovernEntrance>
{
    static PlayerGovernQuestsComponent Govern => PlayerGovernQuestsComponent.instance;

    /// <summary>A reward waits, of a quest or of a whole stage.</summary>
    internal static bool HasBox =>
        Govern.getQuestsCanDone() != null || Govern.isHasStepReward || PlayerPlotQuestsComponent.instance.OpenQuest?.isCanDone() == true;

    protected override void _onShowWndQX()
    {
        var govern = Govern;
        govern.onMainQuestUpdate += Updated;
        scope.Token.Register(() => govern.onMainQuestUpdate -= Updated);
        PlayerPlotQuestsComponent.instance.Follow(scope, _refreshWnd);
        base._onShowWndQX();
    }

    [Listen(WinMsgType.ON_GOVERN_QUESTS_STEP_CHANGE), Listen(WinMsgType.ON_GOVERN_QUESTS_ALL_DONE)]
    protected override void _refreshWnd()
    {
        // A claimable govern quest comes first, then the story's open quest even if it is
        // unfinished, then the govern quest that fits. The cast gives both sides of the operator a
        // common type.
        var quest = Govern.getQuestsCanDone() ?? (QuestInfo?)PlayerPlotQuestsComponent.instance.OpenQuest ?? Govern.getFitQuests();
        // A quest that isn't an _IQuests counts as none from here on.
        Quest = quest as _IQuests;
        if (Quest != null)
            Name(Quest, quest!.name, Govern.isAllDone);
        else if (Govern.isAllDone)
            wnd.allDoneHiide.ShowIf(false);
        // Exactly one of the two texts shows: this one without a quest, the title with one.
        wnd.goAllDoneTxt.Active = Quest == null;
        wnd.txtQuestsTitle.Object.Active = !wnd.goAllDoneTxt.Active;
        // Looks beyond the named quest, so a stage reward shows the box even when that quest isn't
        // finished.
        wnd.btnBox.Active = HasBox;
    }

    protected override void _onClickQuestsButton() => new GQueueQuestsPowerMain().Open();

    protected override void _onClickBoxButton() => _onClickQuestsButton();

    /// <summary>
    /// The updated quest may not be the one to name, so the whole choice is made again.
    /// </summary>
    void Updated(QuestInfo quest) => _refreshWnd();
}
