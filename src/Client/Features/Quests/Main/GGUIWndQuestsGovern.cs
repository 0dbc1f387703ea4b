/*
 * Shows the current main quest with its tip, progress and reward, and offers the claim or the way
 * to it. The window subscribes on show and redraws when the component reports that quest; the end
 * of its scope removes the subscription. A claim just sends a request: the window changes when the
 * server's update comes back through the same event.
 */
namespace Client.Features.Quests;

[Binding("gui/game_gui.qpk", "win_quests_govern")]
public sealed class GGUIMonoQuestsGovern : QuestProgressMono
{
    public SceneObject btnReturn, btnGoto, btnReceive, goProgress;
    public Label txtTips, txtTitle, txtDesc, txtProgress;
    public GGUIMonoCommonItemGrid monoItemGrid;
    public List<SceneObject> allDoneShow = [], allDoneHide = [];
}

/// <summary>The current main quest with a word of advice. It closes when their line is at its end.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueQuestsGovern", Type = EZRUIQueueNodeType.MAIN)]
public sealed partial class GGUIWndQuestsGovern : _A_GGUI_Wnd<GGUIMonoQuestsGovern>
{
    [Part] GGUIWndCommonItemGrid monoItemGrid;

    static MainQuestsInfo? Quest => PlayerMainQuestsComponent.instance.mainQuests;

    protected override void _onShowWndQX()
    {
        var line = PlayerMainQuestsComponent.instance;
        line.onMainQuestUpdate += _onMainQuestUpdate;
        // The component holds on to the handler, so without this a closed window would go on being
        // redrawn, and reopening it would add a second handler.
        scope.Token.Register(() => line.onMainQuestUpdate -= _onMainQuestUpdate);
        _refreshWnd();
    }

    /// <summary>Also called when anything changes that conditions read.</summary>
    void _onMainQuestUpdate(MainQuestsInfo quest)
    {
        if (quest == Quest)
            _refreshWnd();
    }

    void _refreshWnd()
    {
        if (Quest is not { refObj: { } row } quest)
            return;
        // Looked up before anything is drawn, so a missing tip row leaves the window as it was.
        if (GRefdataCoreMgr.instance.mainQuestsTipsRefCore.getRef(row.tips_id) is not { } tips)
        {
            Debug.LogError($"找不到MainQuestsTipsRefObj id: {row.tips_id}");
            return;
        }
        wnd.txtTips.Say(tips.desc);
        wnd.txtTitle.Say("#1_main_quests_number_name", row.number_id, quest.name);
        wnd.txtDesc.Say("#1_main_quests_title", quest.desc);
        wnd.txtProgress.Text = quest.Progress(wnd);
        // With a goal of 0 there is nothing to measure, so the progress is hidden.
        wnd.goProgress.Active = quest.getProcessMax() != 0;
        monoItemGrid.showItemList(quest.Rewards);
        wnd.btnReceive.Active = quest.isCanDone();
        wnd.btnGoto.Active = !wnd.btnReceive.Active;
        QuestCaptions.Either(quest.hasDone, wnd.allDoneShow, wnd.allDoneHide);
        if (quest.hasDone)
            _doQuitNode();
    }

    [Click] void btnGoto() => Quest?.Go();

    [Click] void btnReceive() => Quest?.reqGetReward();
}
