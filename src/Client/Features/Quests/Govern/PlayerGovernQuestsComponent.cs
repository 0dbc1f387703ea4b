/*
 * Mirrors what the server tells of the governing quests and their stage: the full answer replaces
 * the quests and flags, and later messages change them piece by piece. Handlers marked with Then
 * are tied to a window message, on which GGUIWndQuestsPowerMain redraws. A quest's claim goes
 * through PlayerMainQuestsComponent, while a stage's reward is asked for here and its answer opens
 * the counting window.
 */
namespace Client.Features.Quests;

/// <summary>The quests of governing that the player has now, and the stage that they raise.</summary>
[PlayerComponent(EPlayerCompType.QUESTS_MAIN, "governQuestsComp", Ask = typeof(GC2GS_002_040_ReqManageQuests))]
public sealed partial class PlayerGovernQuestsComponent : _AZRBasicPlayerComponent
{
    /// <summary>
    /// Ordered by id, so the getters below that take the first match return the one with the lowest
    /// id.
    /// </summary>
    readonly SortedDictionary<long, MainQuestsInfo> _quests = [];

    /// <summary>The server has added or changed one.</summary>
    public Action<MainQuestsInfo>? onMainQuestUpdate { get; set; }

    public IReadOnlyDictionary<long, MainQuestsInfo> mainQuestsDic => _quests;

    /// <summary>No more quests will come.</summary>
    public bool isGovernAllDone { get; private set; }

    /// <summary>Every stage's reward has been drawn.</summary>
    public bool isAllDone { get; private set; }

    public int questsStep { get; private set; }

    /// <summary>The stage before the server last told of it.</summary>
    public int preQuestsStep { get; private set; }

    public int stepCompleteCount { get; private set; }
    public bool isHasStepReward => stepCompleteCount >= QuestsPerStage;
    /// <summary>
    /// The floor of 1 covers a missing table or a zero: callers divide by this, and isHasStepReward
    /// would otherwise hold at a count of 0.
    /// </summary>
    public static int QuestsPerStage => Math.Max(1, GRefdataCoreMgr.instance.general?.quests_per_stage_num ?? 0);

    public MainQuestsInfo? getFrontQuests() => _quests.Values.FirstOrDefault();

    public MainQuestsInfo? getFitQuests() => _quests.Values.FirstOrDefault(static quest => !quest.hasDone);

    public MainQuestsInfo? getQuestsCanDone() => _quests.Values.FirstOrDefault(static quest => quest.isCanDone());

    public MainQuestsInfo? _tryQuestsData(long questsId) => _quests.GetValueOrDefault(questsId);

    public void reqDoneMainQuests(long questsId) => PlayerMainQuestsComponent.instance.reqDoneMainQuests(questsId);

    public void reqDrawStepReward() => Send(new GC2GS_029_011_ReqDrawStepReward());

    [Handles]
    public void retMainQuestsList(GS2GC_002_040_RetManageQuests msg)
    {
        _quests.Clear();
        foreach (var told in msg.completeList)
        {
            if (GRefdataCoreMgr.instance.mainQuestsRefCore.getRef(told.questsId) == null)
                continue;
            var quest = new MainQuestsInfo();
            // Stored before init, because init raises the update event of
            // PlayerMainQuestsComponent and a listener may look the quest up here.
            _quests[told.questsId] = quest;
            quest.init(told);
        }
        isGovernAllDone = msg.manageHasFinish;
        isAllDone = msg.allStepHasDraw;
        questsStep = msg.questsStep;
        stepCompleteCount = msg.stepCompleteCount;
        setInitDone();
    }

    [Handles(Then = WinMsgType.ON_GOVERN_QUESTS_ADD)]
    public void onUpdateQuests(GS2GC_029_060_OnUpdateQuests msg)
    {
        // A known quest is changed in place, so holders of the object see the new values, and it
        // may announce that its goal is reached. A new one goes through init, which announces
        // nothing.
        if (_tryQuestsData(msg.manageQuests.questsId) is { } quest)
            quest.update(msg.manageQuests);
        else
        {
            quest = _quests[msg.manageQuests.questsId] = new();
            quest.init(msg.manageQuests);
        }
        onMainQuestUpdate?.Invoke(quest);
    }

    [Handles(Then = WinMsgType.ON_GOVERN_QUESTS_STEP_CHANGE)]
    public void onUpdateStep(GS2GC_029_061_OnUpdateStep msg)
    {
        // Has to be saved before the next line overwrites it: retDrawStepReward counts up from
        // this stage.
        preQuestsStep = questsStep;
        questsStep = msg.questsStep;
        stepCompleteCount = msg.stepCompleteCount;
    }

    [Handles(Then = WinMsgType.ON_GOVERN_QUESTS_REMOVE)]
    public void onUpdateManageFinish(GS2GC_029_062_OnUpdateManageFinish msg)
    {
        isGovernAllDone = true;
        ZRUINoticeMgr.instance.addDealer(new NoticeDealer_GetRemind());
    }

    [Handles(Then = WinMsgType.ON_GOVERN_QUESTS_REMOVE)]
    public void onRemoveQuests(GS2GC_029_063_OnRemoveQuestsList msg) => _quests.Clear();

    [Handles(Then = WinMsgType.ON_GOVERN_QUESTS_ALL_DONE)]
    public void onUpdateAllStepHasDraw(GS2GC_029_064_OnUpdateAllStepHasDraw msg) => isAllDone = true;

    [Handles]
    public void retDrawStepReward(GS2GC_029_011_RetDrawStepReward msg)
    {
        // From stage 3 to 5 the range has 5 - 3 + 1 = 3 numbers: 3, 4 and 5. Equal stages give one
        // number, and a lower new stage gives none. When isAllDone is set, the list is the old
        // stage and a fixed text instead.
        List<string> stages = isAllDone ? [$"{preQuestsStep}", Text("#1_govern_step_max")]
            : [.. Enumerable.Range(preQuestsStep, Math.Max(0, questsStep - preQuestsStep + 1)).Select(static stage => $"{stage}")];
        new GQueueQuestsPowerUpStage(stages, msg.itemList).Open();
    }

    [Listen(WinMsgType.CUSTOM_RELOAD)] void _onQuestsStateRefresh() => _refreshQuestsState(true);

    [Listen(WinMsgType.ON_QUESTS_INIT)] void _onQuestsInit() => _refreshQuestsState(false);

    void _refreshQuestsState(bool fireReachTip)
    {
        // Each refresh raises an event while the dictionary is being walked, so a listener that
        // adds or removes a quest here would make the loop throw.
        foreach (var quest in _quests.Values)
            quest.refreshQuestsState(fireReachTip);
    }
}
