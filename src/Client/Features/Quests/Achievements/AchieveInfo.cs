/*
 * Keeps one achievement: its row, the server's counter, its steps and which of them is current.
 * SetData takes over what the server says, marks the steps before the current one as claimed and
 * then has the rest judged by refreshQuestsState. Most questions about the achievement are passed
 * on to CurStepInfo, which is null if the row has no enabled step. Changes are told through
 * PlayerAchieveComponent.
 */
namespace Client.Features.Quests;

/// <summary>A goal of a lifetime. The server names the step that is to be claimed; later ones may be reached already.</summary>
public sealed class AchieveInfo : _IQuests
{
    public static readonly Comparison<AchieveInfo> AchieveSortRefresh = Order(refresh: true), AchieveSortNoRefresh = Order(refresh: false);

    readonly List<AchieveStepInfo> _steps;
    /// <summary>
    /// Both are indexes into _steps. _firstOpen is the first step found unreached by the last
    /// judging; the next one starts there, so reached steps before it aren't judged again.
    /// </summary>
    int _current, _firstOpen;

    public AchieveInfo(AchieveRefObj row)
    {
        AchieveRef = row;
        // Stops at the first disabled step: with on, on, off, on only the first two are kept.
        _steps = [.. row.step_list.TakeWhile(static step => step.is_enable).Select(step => new AchieveStepInfo(step, this))];
    }

    public AchieveRefObj AchieveRef { get; }
    public long Id => AchieveRef.id;
    public long Counter { get; private set; }
    public IReadOnlyList<AchieveStepInfo> StepInfoList => _steps;
    public AchieveStepInfo? CurStepInfo => _steps.ElementAtOrDefault(_current);
    public int CurStepId => CurStepInfo?.StepId ?? 0;
    public EQuestsType questsType => EQuestsType.ACHIEVEMENT;
    public EQuestsState questsState => CurStepInfo?.questsState ?? EQuestsState.NONE;
    public bool isAllDone => _steps.TrueForAll(static step => step.isReceived);

    public bool isNeedShowRedTip() => questsState == EQuestsState.REACH;

    public bool isCanDone(bool forceRefresh = true) => CurStepInfo?.isCanDone(forceRefresh) == true;

    public string getQuestsDesc() => CurStepInfo?.desc ?? "";

    public void reqGetReward()
    {
        if (CurStepInfo != null)
            PlayerAchieveComponent.instance.reqFetchReward(Id, CurStepId);
    }

    public void SetCounter(long counter) => Counter = counter;

    public void SetData(Common_AchieveInfo data, bool fireTip)
    {
        Counter = data.curCounter;
        // A step number that isn't in the list leaves _current where it was.
        if (_steps.FindIndex(step => step.StepId == data.curStep) is >= 0 and var index)
            _current = index;
        // With the current step at index 2, steps 0 and 1 become claimed; if isDone is set, step 2
        // does as well.
        foreach (var step in _steps.Take(data.isDone ? _current + 1 : _current))
            step.setQuestState(EQuestsState.FETCHED);
        refreshQuestsState(fireTip);
    }

    /// <summary>Of several steps that are reached at once only the highest is told.</summary>
    public void refreshQuestsState(bool fireTip)
    {
        AchieveStepInfo? reached = null;
        for (var index = _firstOpen; index < _steps.Count; index++)
        {
            // If steps 1 to 3 are reached together, each overwrites the one before and only step 3
            // shows its tip. The loop ends at the first unreached step, so later ones wait until
            // that one is reached.
            if (_steps[index].isFireReachTipAndSetQuestsState(fireTip))
                reached = _steps[index];
            if (_steps[index].questsState == EQuestsState.UNREACH)
            {
                _firstOpen = index;
                break;
            }
        }
        reached?.showReachTip();
    }

    internal void TellChanged() => PlayerAchieveComponent.instance.onAchieveChanged?.Invoke(this);

    static Comparison<AchieveInfo> Order(bool refresh) =>
        (a, b) =>
            QuestInfo.Compare(
                (a.isCanDone(refresh), a.questsState == EQuestsState.FETCHED, a.Id),
                (b.isCanDone(refresh), b.questsState == EQuestsState.FETCHED, b.Id));
}
