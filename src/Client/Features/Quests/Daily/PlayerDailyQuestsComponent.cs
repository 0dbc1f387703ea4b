/*
 * Owns the day's quests, boxes and activity. _dealInit makes a record for each row and then asks
 * the server, whose messages fill the records: the full lists through Take, a single quest or box
 * by its id. The Reset deadline counts down to the end of the day and calls resetDailyQuests,
 * which starts the next countdown. Windows learn of changes through the on... callbacks, and
 * RefreshBadges follows when records were changed by a message or a reset.
 */
namespace Client.Features.Quests;

/// <summary>The errands of the day, the activity that they earn and its boxes. At midnight it begins anew by itself.</summary>
[PlayerComponent(EPlayerCompType.DAILY_QUESTS, "dailyQuestsComp")]
public sealed partial class PlayerDailyQuestsComponent : _AZRBasicPlayerComponent
{
    /// <summary>
    /// 24 hours of 60 × 60 × 1000 ms.
    /// </summary>
    const long DayMs = 86_400_000;

    readonly List<DailyQuestsInfo> _quests = [];
    readonly List<DailyActiveBox> _boxes = [];

    /// <summary>Told the whole seconds that are left of the day.</summary>
    public Action<long>? onLeftResetQuestsTimeChg { get; set; }

    public Action<DailyQuestsInfo>? onUpdateDailyQuests { get; set; }
    public Action<DailyActiveBox>? onDoneBox { get; set; }
    public Action<long>? onActiveChg { get; set; }
    public Action? onResetDailyQuests { get; set; }

    [Deadline(Tick = nameof(Tick), End = nameof(resetDailyQuests))] public Deadline Reset { get; } = new();

    public IReadOnlyList<DailyQuestsInfo> Quests => _quests;
    public long activeValue { get; private set; }
    /// <summary>
    /// The highest threshold: boxes at 20, 60 and 100 give 100. Max would throw on an empty list,
    /// hence the 0.
    /// </summary>
    public long activeMax => _boxes.Count == 0 ? 0 : _boxes.Max(static box => box.refObj.min_value);
    /// <summary>
    /// 45 of 100 gives 0.45, and 130 of 100 is held at 1. The test for 0 avoids a division by zero
    /// when there are no boxes.
    /// </summary>
    public float activeProgress => activeMax == 0 ? 0 : Math.Clamp((float)activeValue / activeMax, 0, 1);

    /// <summary>By the server's clock, in milliseconds since 1970.</summary>
    public long nextResetTime => QXGame.instance.ServerTimeMs + Reset.LeftMs;

    /// <summary>
    /// Two quests to claim and one box in REACH give 3; a box already taken no longer counts.
    /// </summary>
    [Badge(10045)]
    int Due => _quests.Count(static quest => quest.isCanDone()) + _boxes.Count(static box => box.getActiveBoxState() == EQuestsState.REACH);

    public DailyQuestsInfo? getQuestsInfo(long id) => _quests.Find(quest => quest.Id == id);

    public DailyQuestsInfo? getQuestsInfo(Predicate<DailyQuestsInfo> match) => _quests.Find(match);

    public DailyActiveBox? getActiveBox(long id) => _boxes.Find(box => box.Id == id);

    /// <summary>
    /// Also true while there are no records.
    /// </summary>
    public bool isAllDone() => _quests.TrueForAll(static quest => quest.hasDone);

    /// <summary>
    /// A null list is passed over; without a match all quests are added.
    /// </summary>
    public void addRangeToList(List<DailyQuestsInfo>? list, Predicate<DailyQuestsInfo>? match = null) =>
        list?.AddRange(match == null ? _quests : _quests.FindAll(match));

    public void dealAllQuestSync(Action<DailyQuestsInfo> action) => _quests.ForEach(action);

    public List<RewardBoxData> getRewardBoxDataList() => _boxes.ConvertAll(static box => box.toRewardBoxData());

    public List<long> getReceivedBoxIdList() => [.. _boxes.Where(static box => box.isDone).Select(static box => box.Id)];

    /// <summary>
    /// Null means that the counter isn't kept here or the quest is unknown, whereas 0 is a known
    /// quest without progress.
    /// </summary>
    public override long? getCounter(ECounterValueType type, long id) =>
        type == ECounterValueType.DAILY_QUESTS ? getQuestsInfo(id)?.counter : null;

    public override long getItemCount(EItemType type, long id) =>
        (type, (ESystemItem)id) is (EItemType.SYSTEM_ITEM, ESystemItem.ACTIVE_VALUE) ? activeValue : 0;

    public void reqDailyQuestsList() => Send(new GC2GS_002_028_ReqDailyQuestsList());

    /// <summary>
    /// Marks nothing as done here; the record changes when a server message updates it.
    /// </summary>
    public void reqDoneDailyQuests(long questsId) => Send(new GC2GS_029_002_ReqDoneDailyQuests(questsId));

    public void reqGainDailyQuestsBoxReward(long boxId) => Send(new GC2GS_029_003_ReqGainDailyQuestsBoxReward(boxId));

    public void resetDailyQuests()
    {
        // Cleared first, because each quest's reset already calls onUpdateDailyQuests, and
        // listeners may read the activity then.
        activeValue = 0;
        _quests.ForEach(static quest => quest.reset());
        _boxes.ForEach(static box => box.reset());
        // A full day is assumed until the server's next leftMs replaces it in Take.
        Reset.Start(DayMs);
        onResetDailyQuests?.Invoke();
        RefreshBadges();
    }

    [Handles]
    public void retDailyQuestList(GS2GC_002_028_RetDailyQuestsList msg)
    {
        Take(msg.dailyQuestsList, msg.gainedBoxIdList, msg.active, msg.leftMs);
        // Comes after Take, so that the server's state is in the records when the component counts
        // as ready.
        setInitDone();
    }

    [Handles]
    public void onUpdateDailyQuestsList(GS2GC_029_053_OnUpdateDailyQuestsList msg)
    {
        // Activity never falls within a day: the server's midnight has come before ours.
        if (msg.active < activeValue)
            resetDailyQuests();
        // Take can mark a box as taken but never undo it. When activity drops from 80 to 10, the
        // reset above must therefore clear the boxes first.
        Take(msg.dailyQuestsList, msg.gainedBoxIdList, msg.active, msg.leftMs);
        onActiveChg?.Invoke(activeValue);
    }

    [Handles]
    public void onDailyQuestsUpdate(GS2GC_029_051_OnUpdateDailyQuests msg)
    {
        // An id without a record is ignored, as records come from the rows alone.
        if (getQuestsInfo(msg.dailyQuests.questsId) is not { } quest)
            return;
        quest.update(msg.dailyQuests);
        onUpdateDailyQuests?.Invoke(quest);
        RefreshBadges();
    }

    [Handles]
    public void onGainDailyQuestsBox(GS2GC_029_052_OnGainDailyQuestsBox msg)
    {
        if (getActiveBox(msg.boxId) is not { } box)
            return;
        box.setIsDone();
        onDoneBox?.Invoke(box);
        RefreshBadges();
    }

    /// <summary>Has a record for each row from now on, of which the server's tell.</summary>
    internal void MakeRecords()
    {
        // Emptied first, so that a second call doesn't double the records. Records handed out
        // earlier are no longer the ones that messages update.
        _quests.Clear();
        _boxes.Clear();
        // The constructor calls onUpdateDailyQuests before its record is in the list, so a
        // listener can't find that quest by id yet.
        GRefdataCoreMgr.instance.dailyQuestsRefCore.makeNewAllRefList().ForEach(row => _quests.Add(new(row, this)));
        GRefdataCoreMgr.instance.activeBoxRefCore.makeNewAllRefList().ForEach(row => _boxes.Add(new(row, this)));
    }

    protected override void _dealInit()
    {
        // The records must exist before the answer comes, because Take updates known ids and skips
        // others.
        MakeRecords();
        reqDailyQuestsList();
    }

    void Take(List<Common_DailyQuests> quests, List<long> gainedBoxes, long active, long leftMs)
    {
        // Quests that the message leaves out keep their values.
        quests.ForEach(told => getQuestsInfo(told.questsId)?.update(told));
        gainedBoxes.ForEach(id => getActiveBox(id)?.setIsDone());
        // With no time left to count, an earlier countdown is stopped too, so it can't reset the
        // new values.
        if (leftMs > 0)
            Reset.Start(leftMs);
        else
            Reset.Stop();
        // Set after the quests, so their listeners still read the old activity;
        // onUpdateDailyQuestsList reports the new one through onActiveChg.
        activeValue = active;
        RefreshBadges();
    }

    void Tick() => onLeftResetQuestsTimeChg?.Invoke(Reset.LeftSeconds);

    /// <summary>
    /// States are stored, not worked out on demand, so these messages have them computed again.
    /// Done quests are left out. FindAll makes a copy, so the loop doesn't run over _quests itself.
    /// </summary>
    [Listen(WinMsgType.CUSTOM_RELOAD), Listen(WinMsgType.ON_QUESTS_INIT)]
    void _refreshQuestsState() => _quests.FindAll(static quest => !quest.hasDone).ForEach(static quest => quest.refreshQuestsState());
}
