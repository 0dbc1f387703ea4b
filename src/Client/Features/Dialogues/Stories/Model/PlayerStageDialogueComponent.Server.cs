/*
 * Plays an unfinished story in step with the server. Take stores the head lines, the answers and
 * the index into the lines; ConfirmHeadShow asks leave for the line at that index, and the reply
 * shows it. ContinueAfter then follows the line's own chain, moves to the next head line, offers
 * answers or asks for the end. Replies pass through IsTaken, and End clears up once the server has
 * agreed to the end or the skip.
 */
namespace Client.Features.Dialogues;

// A story that hasn't ended: the server says which lines and answers come, and is told of each that has been seen.
partial class PlayerStageDialogueComponent
{
    List<DialogueSentence> _nextHeadShow = [], _nextRespond = [];
    /// <summary>
    /// Points into _nextHeadShow; -1 means that no dialogue is running. It may stand one past the
    /// last line, which is how the code knows that the lines are used up.
    /// </summary>
    int _curHeadShowIdx = -1;
    /// <summary>
    /// The answer last sent. It enters the history only when the server has accepted it.
    /// </summary>
    DialogueSentence? _chosen;
    /// <summary>
    /// True from the request to skip until its reply. Meanwhile SendStep drops further steps, and a
    /// second skip isn't sent.
    /// </summary>
    bool _isWait;

    DialogueSentence? HeadShow
    {
        get
        {
            if (_curHeadShowIdx == -1)
                Debug.LogError("不在对话过程中想要得到对话语句信息");
            // Gives null for -1 as well as for an index past the end: of two lines, index 2 yields
            // null.
            return _nextHeadShow.ElementAtOrDefault(_curHeadShowIdx);
        }
    }

    /// <summary>Skips to the end.</summary>
    public void reqDialogueAkeyEnd(long stageDialogueId)
    {
        if (!_isWait)
            Send(new GC2GS_038_008_ReqDialogueAkeyEnd(stageDialogueId));
        _isWait = true;
    }

    [Handles(OnError = true)]
    internal void retStageDialogueProcess(GS2GC_038_001_RetDialogueProcess msg)
    {
        // Only logs; IsTaken below turns the missing story into a refusal and stops here.
        if (_playing == null)
            Debug.LogError("不在对话过程中想要得到对话详细信息");
        if (!IsTaken(msg.errCode, out var story))
            return;
        // History and head lines are both in place before _hasDetails is met, because
        // initialStageDialogue reads the two together.
        story.getDetailedDialogueInfo(msg.phraseList, msg.processed, msg.rndCost);
        Take(msg.curHeadShowIdx, msg.nextHeadShow, msg.nextRespond);
        Debug.Trace($"请求阶段对话详细信息成功");
        Meet(ref _hasDetails);
    }

    [Handles(OnError = true)]
    internal void retStageDialogueConfirmHeadShow(GS2GC_038_004_RetConfirmHeadShow msg)
    {
        if (!IsTaken(msg.errCode, out var story))
            return;
        if (HeadShow is not { Type: EDialogueItemEnum.SHOW } line || onShowDialogueSentence == null)
        {
            endDialogue(story);
            return;
        }
        // Recorded before it is said, so that ContinueAfter finds it last in the history and
        // doesn't confirm it a second time.
        story.addHistoryDialogue(line);
        Debug.Trace($"确认对话headshow 展示当前对话：{line}");
        Say(line);
    }

    [Handles(OnError = true)]
    internal void retStageDialogueConfirmRespond(GS2GC_038_005_RetConfirmRespond msg)
    {
        // Unlike other refusals this one doesn't end the playing while a story is on: the answers
        // are offered again.
        if (msg.errCode != 0)
        {
            GoOn(_playing != null && OfferAnswers());
            return;
        }
        // Rewards are announced before the check for a story, so they are told even if none is
        // being played any more.
        if (msg.itemList.Count > 0)
        {
            Debug.Trace($"得到对话奖励：{msg.itemList.ToStringList()}");
            onGetDialogueResuilt?.Invoke(msg.itemList);
        }
        if (!IsTaken(msg.errCode, out var story))
            return;
        if (_chosen != null)
            story.addHistoryDialogue(_chosen);
        // Answers are offered with the index past the last head line, so there is a line to
        // confirm here only if onDialogueNext has brought new ones since. Otherwise the story is
        // over.
        if (!ConfirmHeadShow(story))
            endDialogue(story);
    }

    [Handles(OnError = true)]
    internal void retStageDialogueConfirmEnd(GS2GC_038_006_RetDialogueEnd msg) => End(msg.errCode, msg.itemList);

    [Handles(OnError = true)]
    internal void retDialogueAkeyEnd(GS2GC_038_008_RetDialogueAkeyEnd msg)
    {
        // Lifted on a refusal too, or no later step or skip could be sent.
        _isWait = false;
        End(msg.errCode, msg.itemList);
    }

    [Handles]
    internal void onDialogueNext(GS2GC_038_051_OnDialogueNext push)
    {
        // An index of -1 brings nothing to play, and the present lines and answers stay.
        if (push.curHeadShowIdx != -1)
            Take(push.curHeadShowIdx, push.nextHeadShow, push.nextRespond);
    }

    [Handles]
    internal void onDialoguePhraseChg(GS2GC_038_052_OnDialoguePhraseChg push) => _playing?.refreshPhraseList(push.phrase);

    /// <summary>
    /// Resumes where the history stops. A last spoken line is said again. After an answer, or with
    /// no history, the current head line is requested; if there is none, a story with history is
    /// asked to end, while one without returns false and doesn't begin.
    /// </summary>
    bool initialStageDialogue(StageDialogueInfo story)
    {
        if (story.HistoryEventDialogues.Count > 0)
            StageDialogueActorMgr.instance.init(story.stageDialogueId);
        if (story.getLastHistoryDialogue() is not { Type: EDialogueItemEnum.SHOW } line)
            // An answer may have been its last word.
            return ConfirmHeadShow(story) || story.HistoryEventDialogues.Count > 0 && endDialogue(story);
        Debug.Trace($"打开断线时所在的对话： {line}");
        return Say(new(line.Type, line.Id));
    }

    bool ContinueAfter(StageDialogueInfo story, DialogueSentence sentence, DialogShowObj row)
    {
        // A head line was confirmed before it was shown.
        if (story.getLastHistoryDialogue() != sentence)
        {
            Debug.Trace($"请求确认阶段对话show： {sentence}");
            story.addHistoryDialogue(sentence);
            Send(new GC2GS_038_003_ReqConfirmShow(story.stageDialogueId, sentence.Id));
        }
        if (row.rollNextShowId() is not DialogShowObj.NoShow and var next)
        {
            Debug.Trace($"对话show未结束，继续展示下一个：{next}");
            return Say(new(EDialogueItemEnum.SHOW, next));
        }
        // With two head lines the index goes from 0 to 1 and the second is requested; from 1 to 2
        // HeadShow is null, and answers or the end follow.
        _curHeadShowIdx++;
        if (HeadShow != null)
            return ConfirmHeadShow(story);
        if (_nextRespond.Count == 0)
            return endDialogue(story);
        Debug.Trace($"对话show结束，展示对话选项");
        return OfferAnswers();
    }

    /// <summary>
    /// Only asks: retStageDialogueConfirmHeadShow shows the line. True means that there was a line
    /// to ask for, even if a pending skip kept the request from being sent.
    /// </summary>
    bool ConfirmHeadShow(StageDialogueInfo story)
    {
        if (HeadShow is not { Type: EDialogueItemEnum.SHOW } line)
            return false;
        Debug.Trace($"请求确认阶段对话headshow： {line}");
        SendStep(new GC2GS_038_004_ReqConfirmHeadShow(story.stageDialogueId, line.Id, _curHeadShowIdx));
        return true;
    }

    /// <summary>Sends the answer, which counts as given once the server has taken it.</summary>
    void Confirm(StageDialogueInfo story, DialogueSentence? respond)
    {
        if (respond == null)
            return;
        _chosen = new(respond.Type, respond.Id);
        Debug.Trace($"请求确认阶段对话选项： {respond}");
        SendStep(new GC2GS_038_005_ReqConfirmRespond(story.stageDialogueId, respond.Id));
    }

    /// <summary>
    /// The story stays in play until the reply reaches End, so true means that it is still being
    /// handled.
    /// </summary>
    bool endDialogue(StageDialogueInfo story)
    {
        Debug.Trace($"请求确认阶段对话结束： {story.stageDialogueId}");
        SendStep(new GC2GS_038_006_ReqDialogueEnd(story.stageDialogueId));
        return true;
    }

    /// <summary>Sends a step of the story, unless that is being skipped: then it has no more steps.</summary>
    void SendStep(_IKVProtocolStructure request)
    {
        if (!_isWait)
            Send(request);
    }

    void End(int errCode, List<Common_ItemInfo> items)
    {
        // Both its end and its skip may have been asked for.
        if (_playing == null || !IsTaken(errCode, out var story))
            return;
        AccountSettingMgr.instance.stageDialogueActorLocalSave.removeStageDialogueActorSaveInfo(story.stageDialogueId);
        // Cleared before the listeners are called, so that they don't find the finished story
        // still in play.
        Clear();
        onStageDialogueConfirmEnd?.Invoke(items);
    }

    /// <summary>Whether the server has taken the step. A refusal ends the playing.</summary>
    bool IsTaken(int errCode, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out StageDialogueInfo? story)
    {
        // Success without a story in play counts as a refusal too.
        story = errCode == 0 ? _playing : null;
        GoOn(story != null);
        return story != null;
    }

    void Take(int index, Common_DialogueItemList lines, Common_DialogueItemList answers)
    {
        // Index and lists are replaced together, since the index means nothing in another list.
        _curHeadShowIdx = index;
        _nextHeadShow = lines.itemList.ConvertAll(static item => new DialogueSentence(item));
        _nextRespond = answers.itemList.ConvertAll(static item => new DialogueSentence(item));
    }
}
