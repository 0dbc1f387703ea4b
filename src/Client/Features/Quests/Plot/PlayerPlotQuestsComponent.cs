namespace Client.Features.Quests;

/// <summary>Where the player stands in the story.</summary>
[PlayerComponent(EPlayerCompType.PLOT_QUESTS, "plotQuestsComp", EPlayerCompType.FUNC_UNLOCK)]
public sealed partial class PlayerPlotQuestsComponent : _AZRBasicPlayerComponent
{
    bool _isRefreshing;

    /// <summary>Told after each refresh, whether anything has changed or not.</summary>
    public Action<PlotQuestsInfo>? onPlotQuestUpdate { get; set; }

    public PlotQuestsInfo? plotQuests { get; private set; }

    /// <summary>Null once the story is told.</summary>
    public PlotQuestsInfo? OpenQuest => plotQuests is { refObj: not null, hasDone: false } ? plotQuests : null;

    public bool isAllDone() => plotQuests?.hasDone == true;

    /// <summary>Whether the story has gone past that quest.</summary>
    public bool isDone(long refId) => plotQuests == null || refId < plotQuests.Id;

    public override long? getCounter(ECounterValueType type, long id) =>
        type == ECounterValueType.PLOT_QUESTS && plotQuests?.Id == id ? plotQuests.counter : null;

    /// <summary>Shows now, and after each refresh as long as the scope lives.</summary>
    public void Follow(Scope life, Action show)
    {
        onPlotQuestUpdate += Updated;
        life.Token.Register(() => onPlotQuestUpdate -= Updated);
        show();

        void Updated(PlotQuestsInfo quest) => show();
    }

    public void reqPlotQuestsList() => Send(new GC2GS_002_035_ReqPlotQuestsList());

    public void reqDonePlotQuests(long questsId) => Send(new GC2GS_029_004_ReqDonePlotQuests(questsId));

    public void reqDoneDlgShow(long showDlgId) => Send(new GC2GS_029_005_ReqDoneDlgShow(showDlgId));

    /// <summary>The start of the current quest has been shown.</summary>
    public void _onOpenDialogue() => plotQuests?.refreshHasOpenDialogue();

    [Handles]
    public void retPlotQuestsList(GS2GC_002_035_RetPlotQuestsList msg)
    {
        plotQuests = GRefdataCoreMgr.instance.plotQuestsRefCore.getRef(msg.plotQuests.questsId) == null ? null : new();
        plotQuests?.init(msg.plotQuests);
        setInitDone();
    }

    [Handles]
    public void onUpdatePlotQuest(GS2GC_029_054_OnUpdatePlotQuests msg)
    {
        if (plotQuests == null)
            return;
        plotQuests.update(msg.plotQuests);
        onPlotQuestUpdate?.Invoke(plotQuests);
        if (isAllDone())
            GUIAddSceneGainTips.instance.showTip(Text("#1_plot_quests_all_done"));
    }

    [Handles(OnError = true)] public void retDonePlotQuests(GS2GC_029_004_RetDonePlotQuests msg) => plotQuests?.refreshWaitRet();

    protected override void _dealInit() => reqPlotQuestsList();

    /// <summary>Judges the quest anew, except during a moment. What was reached before the player entered the game gets no tip.</summary>
    [Listen(WinMsgType.CUSTOM_RELOAD)]
    internal void _onQuestsStateRefresh()
    {
        if (ZRGCommon.isFuncUnlock(EFunctionType.QUESTS) && !Moments.instance.IsOn)
            _refreshQuestsState(fireReachTip: QXGame.instance.isRealEnterGame);
    }

    [Listen(WinMsgType.ON_QUESTS_INIT)] void _onQuestsInit() => _refreshQuestsState(fireReachTip: false);

    void _refreshQuestsState(bool fireReachTip)
    {
        if (_isRefreshing)
            return;
        _isRefreshing = true;
        Log.Guard("refreshing the story", () => plotQuests?.refreshQuestsState(fireReachTip));
        _isRefreshing = false;
    }
}
