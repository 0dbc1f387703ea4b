namespace Client.Features.Welfare;

/// <summary>
/// A quest of the first week. Its state is UN_LOCK while its day is closed, and LOCKED while it is open and not yet done.
/// </summary>
public sealed class SevenDayQuestInfo
{
    public SevenDayQuestInfo(SevenDayLandingQuestsRefObj row, bool isDrawn, long count)
    {
        refObj = row;
        hasDraw = isDrawn;
        counter = count;
        state = Derive();
    }

    public SevenDayLandingQuestsRefObj refObj { get; }
    public long id => refObj.sub_id;
    public string name => Text(refObj.name);
    public bool hasDraw { get; private set; }

    /// <summary>Counted by the server; the row's expressions decide whether it matters.</summary>
    public long counter { get; private set; }

    /// <summary>As it was last derived.</summary>
    public ELandingQuestsStatus state { get; private set; }

    public long getProcessCur() => refObj.process_cur_num.CalculateVariableResult();
    public long getProcessMax() => refObj.process_max_num.CalculateVariableResult();
    public bool isCanDone() => !hasDraw && refObj.complete_condition.IsEnable();

    public void update(bool isDrawn, long count)
    {
        hasDraw = isDrawn;
        counter = count;
        refreshQuestsState();
    }

    public void refreshQuestsState()
    {
        var old = state;
        state = Derive();
        if (state != old)
            PlayerSevenDayComponent.instance.onUpdateSevenDayQuests?.Invoke(this);
    }

    ELandingQuestsStatus Derive()
    {
        if (GRefdataCoreMgr.instance.sevenDayMainRefCore.getRef(refObj.main_id)?.unlock_condition.IsEnable() != true)
            return ELandingQuestsStatus.UN_LOCK;
        if (hasDraw)
            return ELandingQuestsStatus.HAS_DRAW;
        return isCanDone() ? ELandingQuestsStatus.CAN_DRAW : ELandingQuestsStatus.LOCKED;
    }
}
