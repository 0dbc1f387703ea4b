/*
 * Keeps the current main quest in step with the server, and holds back notices of reached quests
 * until their window shows or hides. MainQuestsInfo puts a reached quest, main or governing, into
 * one of two waiting lists. A window message then calls Release, which drops stale entries, takes
 * those meant for that window and shows their texts in turn. Updates are ignored until the answer
 * to the list request has created the quest.
 */
namespace Client.Features.Quests;

/// <summary>The current main quest, and the reached quests that wait for a window to come or go before they are announced.</summary>
[PlayerComponent(EPlayerCompType.MAIN_QUESTS, "mainQuestsComp")]
public sealed partial class PlayerMainQuestsComponent : _AZRBasicPlayerComponent
{
    const double NoticeInterval = 2.6;

    /// <summary>
    /// The id is kept beside the object because the object can move on to another quest: an entry
    /// stored with id 12 is stale once its quest has id 13.
    /// </summary>
    readonly List<(MainQuestsInfo Quest, long Id)> _untilShown = [], _untilHidden = [];
    Scope? _notices;

    /// <summary>Told of govern quests too.</summary>
    public Action<MainQuestsInfo>? onMainQuestUpdate { get; set; }

    public MainQuestsInfo? mainQuests { get; private set; }
    public bool isShowDelayQuestsDone => _untilShown.Count > 0;
    public bool isHideDelayQuestsDone => _untilHidden.Count > 0;

    public bool isAllDone() => mainQuests?.hasDone == true;

    /// <summary>
    /// Null means that there is no count here for the id: with quest 12 current, 12 gives its
    /// counter and 11 gives null.
    /// </summary>
    public override long? getCounter(ECounterValueType type, long id) =>
        type == ECounterValueType.MAIN_QUESTS && mainQuests?.Id == id ? mainQuests.counter : null;

    public void addDelayShowQuests(MainQuestsInfo msgInfo) => _untilShown.Add((msgInfo, msgInfo.Id));

    public void addDelayHideQuests(MainQuestsInfo msgInfo) => _untilHidden.Add((msgInfo, msgInfo.Id));

    [Listen(WinMsgType.ON_WINDOW_SHOW)] public void showDelayQuestsDoneByShow(string monoName) => Release(_untilShown, monoName);

    [Listen(WinMsgType.ON_WINDOW_HIDE)] public void showDelayQuestsDoneByHide(string monoName) => Release(_untilHidden, monoName);

    public void reqMainQuestsList() => Send(new GC2GS_002_027_ReqMainQuestsList());

    public void reqDoneMainQuests(long questsId) => Send(new GC2GS_029_001_ReqDoneMainQuests(questsId));

    [Handles]
    public void retMainQuestsList(GS2GC_002_027_RetMainQuestsList msg)
    {
        if (GRefdataCoreMgr.instance.mainQuestsRefCore.getRef(msg.mainQuests.questsId) != null)
        {
            // Assigned before init, whose refresh raises the update event: listeners compare the
            // quest with mainQuests and would not recognise it otherwise.
            mainQuests = new();
            mainQuests.init(msg.mainQuests);
        }
    }

    [Handles]
    public void onUpdateMainQuests(GS2GC_029_050_OnUpdateMainQuests msg)
    {
        if (mainQuests == null)
            return;
        // This raises the event too, through refreshQuestsState, so listeners run twice for one
        // message and must bear repeating.
        mainQuests.update(msg.mainQuests);
        onMainQuestUpdate?.Invoke(mainQuests);
        if (mainQuests.hasDone)
            ZRUINoticeMgr.instance.addDealer(new NoticeDealer_GetRemind());
    }

    /// <summary>The login doesn't wait for the answer.</summary>
    protected override void _dealInit()
    {
        reqMainQuestsList();
        setInitDone();
    }

    [Listen(WinMsgType.CUSTOM_RELOAD)] void _onQuestsStateRefresh() => mainQuests?.refreshQuestsState(true);

    [Listen(WinMsgType.ON_QUESTS_INIT)] void _onQuestsInit() => mainQuests?.refreshQuestsState(false);

    void Release(List<(MainQuestsInfo Quest, long Id)> waiting, string monoName)
    {
        if (waiting.Count == 0)
            return;
        // One that was claimed meanwhile needs no notice, and may stand for the next quest by now.
        waiting.RemoveAll(static one => one.Quest.hasDone || one.Quest.Id != one.Id);
        // The table's name is compared as it stands, so it has to be in lower case to match.
        var window = monoName.ToLowerInvariant();
        var due = waiting.FindAll(one => one.Quest.refObj?.accompany_window_name == window);
        if (due.Count == 0)
            return;
        waiting.RemoveAll(due.Contains);
        // The texts are taken now, since a quest object may describe another quest by the time its
        // turn comes.
        var texts = due.ConvertAll(static one => one.Quest.desc);
        // Ends a run still in progress, so that two runs don't mix their notices.
        _notices?.End();
        var notices = scope.Inner();
        _notices = notices;
        notices.Run(async () =>
        {
            foreach (var text in texts)
            {
                await Moments.instance.Calm(notices);
                GUIAddSceneQuestesPowerTip.instance.ShowDone(text);
                await notices.Wait(NoticeInterval);
            }
        });
    }
}
