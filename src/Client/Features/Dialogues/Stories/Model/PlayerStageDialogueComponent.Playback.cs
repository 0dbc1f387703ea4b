namespace Client.Features.Dialogues;

// How the playing of a story begins and ends, whether the server leads it or the tables.
partial class PlayerStageDialogueComponent
{
    readonly HashSet<TalkEffectRefObj> _runningEffects = [];
    StageDialogueInfo? _playing;
    Scope? _loop;

    /// <summary>The details must have come and the window must be open before it starts.</summary>
    bool _hasDetails, _hasWindow;

    public event Action<DialogueSentence>? onShowDialogueSentence;

    /// <summary>It is the player's turn to answer. The window then asks what there is to say.</summary>
    public event Action? onShowDialogueRespond;

    /// <summary>What an answer has brought.</summary>
    public event Action<List<Common_ItemInfo>>? onGetDialogueResuilt;

    /// <summary>The story is over. Told what it has brought; null after a review.</summary>
    public event Action<List<Common_ItemInfo>?>? onStageDialogueConfirmEnd;

    public bool isShow { get; private set; }

    /// <summary>Also while its end is shown: the window's going would end the next story too.</summary>
    bool IsBusy => isShow || ZRGUIQueueMgr.instance.Nodes.Any(static node => node is GQueueAddNodeStageDialogue { HasQuit: false });

    /// <summary>Of the clips that the story's effects have played last.</summary>
    public long voiceId { get; set; } = BaseAudioMgr.g_iInvalidAudioObjectID;
    public long soundId { get; set; } = BaseAudioMgr.g_iInvalidAudioObjectID;

    /// <summary>The key of the text with which it has ended.</summary>
    public string? ending { get; set; }

    /// <param name="isReview">Only leaves out the announcement; a story that has ended is a review in any case.</param>
    public void showStageDialogue(EDialogueNpcEnum npcEnum, long objId, long stageDialogueId, long stageThing, bool isReview) =>
        Begin(npcEnum, objId, stageDialogueId, stageThing, isReview)?.Open();

    /// <returns>The way into the story; null if it can't be played now.</returns>
    public _AZRUIQueueBaseNode? Begin(EDialogueNpcEnum npcEnum, long objId, long stageThing) =>
        getStageDialogueByThing(npcEnum, objId, stageThing) is { } story
            ? Begin(npcEnum, objId, story.stageDialogueId, stageThing, isReview: false) : null;

    public void onStageDialogueWndOpen()
    {
        if (!isShow)
        {
            WinMsg.SendMsg(WinMsgType.ON_STAGE_DIALOGUE_END);
            return;
        }
        Debug.Trace($"阶段对话窗口打开");
        Meet(ref _hasWindow);
    }

    /// <summary>The player has read the sentence.</summary>
    public void showNextStageDialogue(DialogueSentence? sentence)
    {
        if (sentence?.showObj is { } row && _playing is { } story)
            GoOn(story.idEnd ? ReviewAfter(row) : ContinueAfter(story, sentence, row));
        else
            GoOn(false);
    }

    public List<DialogueSentence>? getStageDialogueRespond()
    {
        if (_playing == null)
            return null;
        if (_playing.idEnd)
            return _thingStep?.dlg_respond_list.ConvertAll(static id => new DialogueSentence(EDialogueItemEnum.RESPOND, id));
        return _nextRespond;
    }

    public void clickStageDialogueRespond(DialogueSentence? respond)
    {
        if (_playing is { idEnd: false } story)
            Confirm(story, respond);
        else
            GoOn(respond?.respondObj?.end_action.Step is { } step && ReviewFrom(step));
    }

    public void quitStageDialogue()
    {
        Clear();
        Debug.Trace($"退出阶段对话");
    }

    /// <returns>The id of the story that will begin anew when the server resets all; -1 if none is played.</returns>
    public long resetDialogue() => _playing?.stageDialogueId ?? -1;

    /// <summary>Ends the talk effect that repeats, and runs this one once or until the next.</summary>
    public void showDlgLoopEffect(TalkEffectRefObj? row, bool isLoop)
    {
        if (row != null && _runningEffects.Contains(row))
        {
            Log.Error($"talk effect {row.id} starts itself");
            return;
        }
        _loop?.End();
        if (row == null)
            return;
        if (isLoop && row.time > 0)
        {
            _loop = scope.Inner();
            _loop.Every(row.time, Run);
        }
        Run();

        void Run()
        {
            _runningEffects.Add(row);
            Log.Guard($"talk effect {row.id}", () => PlayerEffectSerializeInfo.dealEffect(row.client_effect_list));
            _runningEffects.Remove(row);
        }
    }

    [Handles]
    internal void onStageDialogueReset(GS2GC_038_054_OnDialogueReset push)
    {
        _stories.ForEach(static story => story.resetStageDialogue());
        // The server takes no answer any more that belongs to what was told before.
        if (_playing is not { } story)
            return;
        isShow = false;
        readyForStageDialogue(story.stageDialogueId);
        onStageDialogueWndOpen();
    }

    _AZRUIQueueBaseNode? Begin(EDialogueNpcEnum npcEnum, long objId, long stageDialogueId, long stageThing, bool isReview)
    {
        if (IsBusy || !readyForStageDialogue(stageDialogueId))
            return null;
        if (npcEnum.IsCourted && !isReview)
            return new GQueueAddNodeAddStageDialogue(npcEnum, objId, stageDialogueId, stageThing);
        return new GQueueAddNodeStageDialogue(npcEnum, objId, stageDialogueId, stageThing);
    }

    bool readyForStageDialogue(long id)
    {
        if (isShow || getStageDialogueInfo(id) is not { } story)
            return false;
        Clear();
        _playing = story;
        isShow = true;
        _isWait = false;
        ending = "";
        voiceId = soundId = BaseAudioMgr.g_iInvalidAudioObjectID;
        StageDialogueActorMgr.instance.clear();
        // Only the server knows how one goes on that hasn't ended.
        _hasDetails = story is { IsDetailed: true, idEnd: true };
        if (!_hasDetails)
            Send(new GC2GS_038_001_ReqDialogueProcess(id));
        Debug.Trace($"准备开始阶段对话 id ：{id}");
        return true;
    }

    void Meet(ref bool condition)
    {
        if (condition)
            return;
        condition = true;
        if (_hasDetails && _hasWindow && _playing is { } story)
            GoOn(story.idEnd ? reviewStageDialogue(story) : initialStageDialogue(story));
    }

    bool Say(DialogueSentence sentence)
    {
        onShowDialogueSentence?.Invoke(sentence);
        return onShowDialogueSentence != null;
    }

    bool OfferAnswers()
    {
        onShowDialogueRespond?.Invoke();
        return onShowDialogueRespond != null;
    }

    void GoOn(bool isAble)
    {
        if (!isAble)
            errorEndStageDialogue();
    }

    /// <summary>The story stays as it is, and can be opened again.</summary>
    void errorEndStageDialogue()
    {
        Clear();
        ZRGUIQueueMgr.instance.forceCloseNode(ZRGUIQueueMgr.instance.Nodes.OfType<GQueueAddNodeStageDialogue>().LastOrDefault());
        WinMsg.SendMsg(WinMsgType.ON_STAGE_DIALOGUE_END);
    }

    void Clear()
    {
        _loop?.End();
        isShow = false;
        _playing = null;
        _hasDetails = false;
        _hasWindow = false;
        _curHeadShowIdx = -1;
        _nextHeadShow = [];
        _nextRespond = [];
        _chosen = null;
    }
}
