namespace Client.Features.Quests;

/// <summary>The current main quest, or one of governing. The former is the same object from quest to quest.</summary>
public sealed class MainQuestsInfo : NumberedQuestInfo<MainQuestsRefObj>, _IQuests
{
    /// <summary>Stands in a row for the window that accompanies the quest: there is none, and the quest is announced at once.</summary>
    public const string NoWindow = "none";

    public EQuestsType questsType => EQuestsType.MAIN_QUESTS;

    static PlayerMainQuestsComponent Line => PlayerMainQuestsComponent.instance;

    public void init(Common_MainQuests quest) => Take(quest.questsId, quest.done, quest.curCounter, fireReachTip: false);

    public void update(Common_MainQuests quest) => Take(quest.questsId, quest.done, quest.curCounter, fireReachTip: true);

    public void init(Common_ManageQuestsCompleteInfo quest) =>
        Take(quest.questsId, quest.hasDone, quest.completeCount, fireReachTip: false);

    public void update(Common_ManageQuestsCompleteInfo quest) =>
        Take(quest.questsId, quest.hasDone, quest.completeCount, fireReachTip: true);

    public void refreshQuestsState(bool fireReachTip)
    {
        var old = questsState;
        questsState = _getQuestsState();
        if (fireReachTip
            && (old, questsState) is (EQuestsState.UNREACH, EQuestsState.REACH)
            && ZRGCommon.isFuncUnlock(EFunctionType.QUESTS))
            Announce(refObj!);
        Line.onMainQuestUpdate?.Invoke(this);
    }

    public void setQuestsDone()
    {
        hasDone = true;
        questsState = _getQuestsState();
    }

    public void reqGetReward() => Line.reqDoneMainQuests(Id);

    void Take(long id, bool isDone, long count, bool fireReachTip)
    {
        refObj = Tables.mainQuestsRefCore.getRef(id);
        hasDone = isDone;
        counter = count;
        refreshQuestsState(fireReachTip);
    }

    void Announce(MainQuestsRefObj row)
    {
        // What the login is still loading was reached before it.
        if (!QXGame.instance.isRealEnterGame)
            return;
        if (row.accompany_window_name == NoWindow)
            GUIAddSceneQuestesPowerTip.instance.ShowDone(desc);
        else if (row.is_show_window)
            Line.addDelayShowQuests(this);
        else
            Line.addDelayHideQuests(this);
    }
}
