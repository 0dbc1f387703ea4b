/*
 * Holds the quests of the first days and the countdown to their end. retLanding rebuilds the list
 * from the server's answer, while onLandingChg updates a single quest; both pass the time left to
 * Runs, which sets isSevenDayFinished and starts or stops the deadline. When the deadline runs
 * out, or a change reports no time left, Finish marks the event as over and sends CUSTOM_RELOAD.
 */
namespace Client.Features.Welfare;

/// <summary>The quests of a new player's first days, and when they end.</summary>
[PlayerComponent(EPlayerCompType.SEVEN_DAY, "sevenDayComp", EPlayerCompType.RECORD, Ask = typeof(GC2GS_002_039_ReqLanding))]
public sealed partial class PlayerSevenDayComponent : _AZRBasicPlayerComponent
{
    const int UsualDays = 7;

    readonly List<SevenDayQuestInfo> _quests = [];

    public Action<SevenDayQuestInfo>? onUpdateSevenDayQuests { get; set; }
    public bool isSevenDayFinished { get; private set; }
    /// <summary>
    /// One day for each row of the main table, or 7 while that table is empty.
    /// </summary>
    public long LandingDaysMax => GRefdataCoreMgr.instance.sevenDayMainRefCore.refList.Count is > 0 and var days ? days : UsualDays;

    /// <summary>It doesn't run for an event without an end.</summary>
    [Deadline(End = nameof(Finish))] public Deadline End { get; } = new();

    /// <summary>On how many days the player has come.</summary>
    public static long LoginDays => PlayerRecordComponent.instance.getValue(ERecordValueType.PLAYER_LOGIN);

    /// <summary>
    /// The id plays no part, as there is one end for all the quests.
    /// </summary>
    public bool isFinished(long id) => isSevenDayFinished;
    public SevenDayQuestInfo? getQuestsInfo(long id) => _quests.Find(quest => quest.id == id);
    public List<SevenDayQuestInfo> getDayQuestList(long day) => _quests.FindAll(quest => quest.refObj.main_id == day);
    public override long? getCounter(ECounterValueType type, long id) =>
        type == ECounterValueType.SEVEN_DAYS_LANDING ? getQuestsInfo(id)?.counter : null;

    public void refreshAllDayQuestList() => _quests.ForEach(static quest => quest.refreshQuestsState());

    /// <summary>
    /// Each quest is derived anew before it is tested, which can call onUpdateSevenDayQuests.
    /// Exists stops at the first match, so the quests after it are not refreshed;
    /// refreshAllDayQuestList reaches them all.
    /// </summary>
    public bool _isHaveCanDrawQuest() => _quests.Exists(static quest =>
    {
        quest.refreshQuestsState();
        return quest.state == ELandingQuestsStatus.CAN_DRAW;
    });

    public void reqDrawReward(long id) => Send(new GC2GS_042_001_ReqdrawReward(id));

    [Handles]
    public void retLanding(GS2GC_002_039_RetLanding msg)
    {
        setInitDone();
        // Cleared before the time is tested, so a finished event leaves an empty list.
        _quests.Clear();
        if (!Runs(msg.landingEndLeftTimeMs))
            return;
        // A quest without a row in the table is skipped.
        foreach (var told in msg.questsList)
            if (GRefdataCoreMgr.instance.sevenDayQuestRefCore.getRef(told.questsId) is { } row)
                _quests.Add(new(row, told.hasDraw, told.count));
    }

    [Handles]
    public void onLandingChg(GS2GC_042_050_OnLandingChg msg)
    {
        if (!Runs(msg.landingEndLeftTimeMs))
            Finish();
        else if (getQuestsInfo(msg.quests.questsId) is { } quest)
        {
            // update calls the listener itself only if the state changed. The call below also
            // covers a change of the count alone, so a listener must bear being called twice for
            // one message.
            quest.update(msg.quests.hasDraw, msg.quests.count);
            onUpdateSevenDayQuests?.Invoke(quest);
            WinMsg.SendMsg(WinMsgType.ON_SEVENDAY_QUESTS_UPDATE, quest.refObj.main_id);
        }
    }

    /// <param name="leftMs">0 is over, and below that there is no end.</param>
    bool Runs(long leftMs)
    {
        // With 5000 the deadline starts, with -1 it stops but the event goes on, and with 0 it
        // stops and the event is over.
        isSevenDayFinished = leftMs == 0;
        if (leftMs > 0)
            End.Start(leftMs);
        else
            End.Stop();
        return !isSevenDayFinished;
    }

    void Finish()
    {
        isSevenDayFinished = true;
        WinMsg.SendMsg(WinMsgType.CUSTOM_RELOAD);
    }
}
