/*
 * Judges one step of an achievement, words its progress and shows the tip when it is reached. The
 * terms come from the step's row and the count from the AchieveInfo that owns it. A state changes
 * in two ways: setQuestState puts in what the server has said, and isFireReachTipAndSetQuestsState
 * works it out from the terms. Both tell the change through the owner, after the new state is in
 * place.
 */
namespace Client.Features.Quests;

/// <summary>One step of an achievement. Once claimed it is never judged again.</summary>
public sealed class AchieveStepInfo : QuestInfo
{
    readonly AchieveInfo _achievement;
    /// <summary>
    /// The last answer of isCanDone, so that a list can be sorted without judging every step again.
    /// It is false until the first forced call.
    /// </summary>
    bool _wasCanDone;

    public AchieveStepInfo(AchieveStepRefObj stepRef, AchieveInfo achievement)
    {
        this.stepRef = stepRef;
        _achievement = achievement;
        questsState = EQuestsState.UNREACH;
    }

    public AchieveStepRefObj stepRef { get; }
    public override long Id => stepRef.id;
    public int StepId => stepRef.step;
    public long AchieveId => stepRef.achieve_id;
    public GSpriteIndex icon => stepRef.icon;
    public bool isReceived => hasDone;

    /// <summary>Those that begin with "*" or "#*" are keys of texts.</summary>
    public List<string> args => stepRef.args.ConvertAll(static arg => arg is ['*', ..] or ['#', '*', ..] ? Text(arg) : arg);

    protected override QuestTerms? Terms =>
        new(
            stepRef.name, stepRef.desc, stepRef.args, stepRef.process_cur_num,
            stepRef.process_max_num, stepRef.complete_condition, stepRef.item_list);

    public bool isNeedShowRedTip() => questsState == EQuestsState.REACH;

    /// <param name="forceRefresh">Without it the last answer is given again.</param>
    public override bool isCanDone(bool forceRefresh = true)
    {
        // Comes before the cache, so a claimed step answers false even if _wasCanDone is still
        // true.
        if (hasDone)
            return false;
        if (forceRefresh)
            _wasCanDone = base.isCanDone();
        return _wasCanDone;
    }

    /// <summary>
    /// The server's counter goes first; at 0, which is also its value before any data has come, the
    /// count of the base class is used.
    /// </summary>
    protected override long Counted => _achievement.Counter != 0 ? _achievement.Counter : base.Counted;

    /// <summary>"3/5", or that no chapter is won yet.</summary>
    public string ProgressText =>
        getProcessCur() == 0 && _achievement.AchieveRef.process_num_format == EValueFormatType.CHAPTER
            ? getCurProcessString()
            : Text("#1_func_unlock_progress_num", getCurProcessString(), getMaxProcessString());

    public string getCurProcessString() => getStringValue(getProcessCur());

    public string getMaxProcessString() => getStringValue(getProcessMax());

    public string getStringValue(long value)
    {
        // For a format other than CHAPTER the value is an amount. For CHAPTER it is the id of a
        // chapter, shown by its show_id, with 0 for none and the bare id as text when the table
        // has no such row.
        if (_achievement.AchieveRef.process_num_format != EValueFormatType.CHAPTER)
            return value.ToLargeString();
        if (value == 0)
            return Text("#1_not_pass_any_chapter");
        return Tables.chapterRefCore.getRef(value)?.show_id ?? $"CHAPER_POINT_ID:{value}";
    }

    public void setQuestState(EQuestsState state)
    {
        if (state == questsState)
            return;
        questsState = state;
        // hasDone follows the state in both directions and is set before TellChanged, so that
        // listeners find the step already claimed.
        hasDone = state == EQuestsState.FETCHED;
        _achievement.TellChanged();
    }

    /// <returns>Whether it has just been reached, and the player is to hear of it.</returns>
    public bool isFireReachTipAndSetQuestsState(bool fireTip)
    {
        // These two states are not left by judging; only setQuestState can change them.
        if (questsState is EQuestsState.NONE or EQuestsState.FETCHED)
            return false;
        var old = questsState;
        questsState = _getQuestsState();
        // Told even when the state is the same, as the counter may have moved from 3 to 4 of 5.
        _achievement.TellChanged();
        // True only at the moment of the change. If a step is reached while fireTip and
        // is_init_tips are both false, its state is REACH all the same, and a later call with
        // fireTip true finds no change and stays silent.
        return (old, questsState) is (EQuestsState.UNREACH, EQuestsState.REACH) && (fireTip || _achievement.AchieveRef.is_init_tips);
    }

    public void refreshQuestsState(bool fireTip)
    {
        if (isFireReachTipAndSetQuestsState(fireTip))
            showReachTip();
    }

    /// <summary>Tells that the step is reached, once for each account on this device.</summary>
    public void showReachTip()
    {
        var told = AccountSettingMgr.instance.achieveTipsSetting;
        if (told.isPopUpTips(AchieveId, StepId))
            return;
        // Noted before it is shown, so another call for the same step returns above.
        told.localSave(AchieveId, StepId);
        PlayerQuestsTipComponent.instance.showTip(desc, (int)EQuestsType.ACHIEVEMENT, isImmediately: true, icon);
    }

    public override string ToString() => $"achieveId:   {AchieveId},  stepId:   {StepId},  name:  {name}";
}
