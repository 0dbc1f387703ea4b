/*
 * Shows the story's quest, the governing quests and the bar of the present stage, and passes
 * clicks on to the components that own the data. On show each part is drawn once; afterwards the
 * story part is redrawn through Follow and the others by the messages listed on their methods. The
 * window keeps no copy of the quest data, so a redraw reads the components afresh. The bar jumps
 * to its value on show and glides to it on a step change.
 */
namespace Client.Features.Quests;

[Binding("gui/game_gui.qpk", "win_quests_power_main")]
public sealed class GGUIMonoQuestsPowerMain : QuestProgressMono
{
    public SceneObject btnReturn;

    public SceneObject goParentPlot, btnPlotGo, btnPlotReceive, goParentPlotEnd;
    public Label txtPlotTitle, txtPlotDesc;
    public Image imgPlotNPC;
    public GGUIMonoCommonItemGrid monoItemGrid;

    public SceneObject goParentGovern, goGovernEnd;
    public _TKVCNVMonoContainerWnd<GGUIMonoQuestsPowerMainGridItem> monoContainer;

    public Label txtPowerUpStage, txtPowerUpProgress, txtRewardRedNum;
    public Slider sliderPowerUp;
    public SceneObject goSliderEffect, btnStageReward, goRewardEffect, goRewardRed;

    /// <summary>Once every stage's reward has been drawn.</summary>
    public List<SceneObject> goAllDoneShowList = [], goAllDoneHideList = [];
}

/// <summary>The story's quest, those of governing, and the stage that these raise.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[
    Node("GQueueQuestsPowerMain", Type = EZRUIQueueNodeType.MAIN, nodeUIView = ENodeUIView.WIN_QUESTS_POWER_MAIN),
    JumpTarget(EMainNodeEffectOp.WIN_QUESTS_POWER_MAIN)
]
public sealed partial class GGUIWndQuestsPowerMain : _A_GGUI_Wnd<GGUIMonoQuestsPowerMain>
{
    const float SliderTime = 0.5f;

    [Part] GGUIWndCommonItemGrid monoItemGrid;
    [Part] Container<MainQuestsInfo, GGUIWndQuestsPowerMainGridItem> monoContainer;
    Tween? _sliding;

    static PlayerGovernQuestsComponent Govern => PlayerGovernQuestsComponent.instance;
    static PlotQuestsInfo? Plot => PlayerPlotQuestsComponent.instance.plotQuests;

    [Click("btnPlotGo")] public void C_GOTO_PLOT_QUEST() => Plot?.Go();

    protected override void _onShowWndQX()
    {
        PlayerPlotQuestsComponent.instance.Follow(scope, () => _setPlot(Plot));
        _setGovern();
        _setStageReward();
        wnd.goSliderEffect.Active = false;
        wnd.sliderPowerUp.Value = StageShare;
        _onGovernQuestsAllDone();
    }

    /// <summary>
    /// The cast keeps the fraction that integer division would lose, and the cap keeps a surplus on
    /// the bar: 3 of 5 gives 0.6, 12 of 5 gives 1.
    /// </summary>
    static float StageShare => Math.Min(1, (float)Govern.stepCompleteCount / PlayerGovernQuestsComponent.QuestsPerStage);

    void _setPlot(PlotQuestsInfo? quest)
    {
        // A quest that is missing, has no table row or is done counts as the story's end. A done
        // one with a row still fills the fields below, though their parent is hidden.
        wnd.goParentPlot.Active = quest is { refObj: not null, hasDone: false };
        wnd.goParentPlotEnd.Active = !wnd.goParentPlot.Active;
        if (quest?.refObj is not { } row)
            return;
        wnd.btnPlotReceive.Active = quest.isCanDone();
        wnd.btnPlotGo.Active = !wnd.btnPlotReceive.Active;
        wnd.txtPlotTitle.Text = quest.name;
        wnd.txtPlotDesc.Text = quest.WithProgress(quest.desc, wnd);
        monoItemGrid.showItemList(quest.Rewards);
        wnd.imgPlotNPC.Show(row.spt_icon);
    }

    [Listen(WinMsgType.ON_GOVERN_QUESTS_ADD), Listen(WinMsgType.ON_GOVERN_QUESTS_REMOVE), Listen(WinMsgType.CUSTOM_RELOAD)]
    void _setGovern()
    {
        wnd.goGovernEnd.Active = Govern.isGovernAllDone;
        wnd.goParentGovern.Active = !wnd.goGovernEnd.Active;
        // Order is stable and the dictionary runs by ascending id, so quests that sortByState
        // ranks equal stay in order of id.
        monoContainer.Show(Govern.mainQuestsDic.Values.Order(Comparer<MainQuestsInfo>.Create(QuestInfo.sortByState)));
    }

    void _setStageReward()
    {
        var done = Govern.stepCompleteCount;
        var needed = PlayerGovernQuestsComponent.QuestsPerStage;
        wnd.txtPowerUpStage.Say("#1_quests_power_stage", Govern.questsStep);
        wnd.txtPowerUpProgress.Say("#1_quests_power_progress", done, needed);
        // Whole stages come from integer division: with 5 to a stage, 7 done lights the effect
        // without the number, and 12 shows a 2. QuestsPerStage is at least 1, which rules out
        // division by zero.
        wnd.goRewardEffect.Active = done >= needed;
        wnd.goRewardRed.Active = done / needed > 1;
        wnd.txtRewardRedNum.Text = $"{done / needed}";
    }

    [Listen(WinMsgType.ON_GOVERN_QUESTS_STEP_CHANGE)]
    void _onGovernQuestStepChange()
    {
        _setStageReward();
        // Stops the running tween first, or two would write the slider at once. The new one starts
        // from where the bar stands.
        _sliding?.Kill();
        wnd.goSliderEffect.Active = true;
        _sliding = Tween.Value(wnd.sliderPowerUp.Value, StageShare, SliderTime, share => wnd.sliderPowerUp.Value = share)
            .With(Ease.InOut).In(scope).OnComplete(() => wnd.goSliderEffect.Active = false);
    }

    [Listen(WinMsgType.ON_GOVERN_QUESTS_ALL_DONE)]
    void _onGovernQuestsAllDone() => QuestCaptions.Either(Govern.isAllDone, wnd.goAllDoneShowList, wnd.goAllDoneHideList);

    [Click]
    void btnPlotReceive()
    {
        _doQuitNode();
        Plot?.showFinishDialogue();
    }

    [Click]
    void btnStageReward()
    {
        // The answer to this request arrives in retDrawStepReward, which opens the window that
        // counts up the stages.
        if (Govern.isHasStepReward)
            Govern.reqDrawStepReward();
        else
            new GQueueQuestsPowerRewardPreview().Open();
    }
}
