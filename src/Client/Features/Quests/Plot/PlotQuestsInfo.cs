namespace Client.Features.Quests;

/// <summary>
/// The current quest of the story, the same object from quest to quest. Each opens with its dialogue; at its goal it
/// claims its reward by itself, unless a closing dialogue waits for the player.
/// </summary>
public sealed class PlotQuestsInfo : NumberedQuestInfo<PlotQuestsRefObj>, _IQuests
{
    bool _isWaitRet, _hasOpenDialogue;

    public EQuestsType questsType => EQuestsType.PLOT_QUESTS;

    static PlayerPlotQuestsComponent Story => PlayerPlotQuestsComponent.instance;

    public void init(Common_PlotQuests data)
    {
        _setData(data);
        refreshQuestsState(false);
        _isWaitRet = false;
        _hasOpenDialogue = false;
    }

    public void update(Common_PlotQuests data)
    {
        var before = refObj;
        _setData(data);
        if (refObj != before && refObj != null && !hasDone)
        {
            // One whose goal holds already begins like any other, and then waits for its claim.
            questsState = _getQuestsState();
            _hasOpenDialogue = false;
            _onOpenQuestsDialogue(refObj, beginsChapter: refObj.chapter_name != before?.chapter_name);
        }
        refreshQuestsState(true);
    }

    public void refreshQuestsState(bool fireReachTip)
    {
        var old = questsState;
        questsState = _getQuestsState();
        if ((old, questsState) is (EQuestsState.UNREACH, EQuestsState.REACH) && fireReachTip)
            _onReached(refObj!);
        else if ((old, questsState) is (EQuestsState.REACH, EQuestsState.UNREACH))
            _onOpenQuestsDialogue(refObj!, beginsChapter: false);
        Story.onPlotQuestUpdate?.Invoke(this);
    }

    public void refreshWaitRet() => _isWaitRet = false;

    public void refreshHasOpenDialogue() => _hasOpenDialogue = false;

    /// <summary>
    /// Once its goal is reached, to where it is claimed. Until then it tells what is to be done, since its sign shows only the name.
    /// </summary>
    public override void Go()
    {
        if (isCanDone())
        {
            new GQueueQuestsPowerMain().Open();
            return;
        }
        // A place that is still closed says so in the same line, which then counts.
        if (Terms is { } terms)
            CenterTip.Show(terms.Desc, [.. terms.Args]);
        base.Go();
    }

    /// <summary>Claims the reward without the closing dialogue.</summary>
    public void reqGetReward() => Story.reqDonePlotQuests(Id);

    /// <summary>Claims the reward, after the closing dialogue if there is one.</summary>
    public void showFinishDialogue()
    {
        if (refObj is { finish_dialogue_id: > 0 } row)
            _ = GGUIWndPlotQuestsDialogue.Play(row.finish_dialogue_id, () => Story.reqDonePlotQuests(row.id));
        else if (refObj != null)
            reqGetReward();
    }

    void _setData(Common_PlotQuests data)
    {
        refObj = Tables.plotQuestsRefCore.getRef(data.questsId);
        hasDone = data.done;
        counter = data.curCounter;
    }

    void _onReached(PlotQuestsRefObj row)
    {
        if (!_isWaitRet && row.finish_dialogue_id == 0)
        {
            _isWaitRet = true;
            reqGetReward();
        }
        GUIAddSceneQuestesPowerTip.instance.ShowDone(name);
    }

    void _onOpenQuestsDialogue(PlotQuestsRefObj row, bool beginsChapter)
    {
        if (_hasOpenDialogue)
            return;
        _hasOpenDialogue = true;
        var login = Story.scope;
        login.Run(async () =>
        {
            await Moments.instance.Calm(login);
            if (row.open_dialogue_id != 0)
                await login.Of(GGUIWndPlotQuestsDialogue.Play(row.open_dialogue_id));
            if (!beginsChapter)
                return;
            await login.NextFrame();
            // What came during the story is told first.
            await Moments.instance.Calm(login);
            new GQueuePlotQuestsChapterHint().Open();
        });
        WinMsg.SendMsg(WinMsgType.ON_PLOTQUESTS_TIP);
    }
}
