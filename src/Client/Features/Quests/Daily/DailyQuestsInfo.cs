/*
 * Joins the fixed rows of daily quests and activity boxes with what the server tells of them. A
 * quest's changes all pass through update, which sets the done flag and the counter, works the
 * state out anew and reports to the component's listeners; reset takes the same way with an empty
 * record. A box stores just whether it was taken, and works out its state from the component's
 * activeValue whenever asked.
 */
namespace Client.Features.Quests;

/// <summary>An errand that can be done once a day.</summary>
public sealed class DailyQuestsInfo : QuestInfo, _IQuests
{
    readonly PlayerDailyQuestsComponent _comp;

    public DailyQuestsInfo(DailyQuestsRefObj refObj, PlayerDailyQuestsComponent comp)
    {
        this.refObj = refObj;
        _comp = comp;
        // Comes after both fields are set, since it reads the row's id and reports to the
        // component. It gives the quest a state before the server has told anything.
        reset();
    }

    public DailyQuestsRefObj refObj { get; }
    public override long Id => refObj.id;
    public EQuestsType questsType => EQuestsType.DAILY_QUESTS;

    protected override QuestTerms? Terms =>
        new(
            refObj.name, refObj.desc, refObj.desc_args, refObj.process_cur_num,
            refObj.process_max_num, refObj.finish_condition, refObj.item_list, refObj.go_to);

    public void update(Common_DailyQuests dailyQuests)
    {
        // Both values are in place before the state is refreshed, so listeners never see a new
        // flag beside an old counter.
        hasDone = dailyQuests.done;
        counter = dailyQuests.curCounter;
        refreshQuestsState();
    }

    public void reset() => update(new(Id, false, 0));

    public void refreshQuestsState()
    {
        questsState = _getQuestsState();
        _comp.onUpdateDailyQuests?.Invoke(this);
    }

    public string getQuestsDesc() => desc;

    public void reqGetReward() => _comp.reqDoneDailyQuests(Id);
}

/// <summary>A box that opens once a day, when the player has been active enough.</summary>
public sealed class DailyActiveBox(ActiveBoxRefObj row, PlayerDailyQuestsComponent comp)
{
    public ActiveBoxRefObj refObj => row;
    public long Id => refObj.id;
    public string desc => QuestInfo.Describe(refObj.desc, refObj.desc_args);
    public bool isDone { get; private set; }

    public void reset() => isDone = false;

    public void setIsDone() => isDone = true;

    public EQuestsState getActiveBoxState()
    {
        // A taken box stays FETCHED whatever the activity. Otherwise, with min_value 60, an
        // activity of 59 gives UNREACH and 60 gives REACH.
        if (isDone)
            return EQuestsState.FETCHED;
        return comp.activeValue < refObj.min_value ? EQuestsState.UNREACH : EQuestsState.REACH;
    }

    public List<ItemShowData> getBoxRewardPreview() => refObj.item_list.toItemShowDataList();

    public RewardBoxData toRewardBoxData() => new(Id, refObj.min_value, refObj.spt_icon);
}
