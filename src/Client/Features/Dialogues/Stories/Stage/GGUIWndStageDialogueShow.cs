namespace Client.Features.Dialogues;

public sealed class GGUIMonoStageDialogueShow : _AKVBasicUIWndMono
{
    /// <summary>
    /// A new sentence hangs from the upper edge of the first, and the answers fill it. They rise from the second, which lies
    /// in it.
    /// </summary>
    public UIRect dialogueShowStartPos, dialogueRespondStartPos;
    public CommonAssetPathInfo sentenceAsset = new("gui/game_gui.qpk", "stage_dialogue_sentence"),
        respondAsset = new("gui/game_gui.qpk", "stage_dialogue_respond");
    public float sentenceRiseTime, sentenceSpace, respondRiseTime, respondSpace;

    /// <summary>What an answer takes along the list.</summary>
    public float respondWidth;

    /// <summary>From the tap on an answer until the story goes on.</summary>
    public float respondStayTime = 0.3f;
}

/// <summary>The column of a story's sentences, which rises with each new one, and the answers below it.</summary>
[Window]
public sealed partial class GGUIWndStageDialogueShow : _A_GGUI_SubWnd<GGUIMonoStageDialogueShow>
{
    StageWidgets<GGUIWndStageDialogueSentence, GGUIMonoStageDialogueSentence> _sentences = null!;
    StageWidgets<GGUIWndStageDialogueRespond, GGUIMonoStageDialogueRespond> _answers = null!;
    GGUIWndStageDialogueSentence? _newest;
    StageDialogueInfo? _story;
    Scope? _step;
    bool _isReview;

    public Action<GGUIWndStageDialogueRespond>? OnRespondItemClick { get; set; }

    /// <summary>All that is under way ends when the column is cleared.</summary>
    Scope Step => _step is { IsEnded: false } ? _step : _step = scope.Inner();
    float RiseDistance => _sentences.usedItemList is [.., var last] ? last.rectTransform.Height + wnd.sentenceSpace : 0;

    public void setInfo(StageDialogueInfo? stageDialogue)
    {
        _story = stageDialogue;
        _isReview = stageDialogue?.idEnd != false;
    }

    /// <param name="speed">Nothing takes its time to rise, here and with the answers.</param>
    public void addSentence(string str, float showSpeed, bool isSystem, Action? onShowStart, Action? onTyped, bool speed) =>
        Step.Run(async () =>
        {
            await dialogueSentencesMoveUp(RiseDistance, speed);
            _newest = _sentences.Take(0, 0);
            _newest?.setInfo(str, showSpeed, onTyped, isSystem);
            onShowStart?.Invoke();
        });

    /// <summary>The last of the list rises first and ends highest.</summary>
    public void addRespondList(string npc, List<DialogueSentence>? respondList, CommonCostItem? costItemInParagraph, bool speed) =>
        Step.Run(async () =>
        {
            if (respondList == null)
                return;
            var area = wnd.dialogueShowStartPos;
            var over = respondList.Count * (wnd.respondWidth + wnd.respondSpace) - wnd.respondSpace - area.Height;
            var from = wnd.dialogueRespondStartPos.LocalPosition.Y - area.LocalRect.Max.Y;
            var y = over > 0 ? over : over / 2;
            _newest = null;
            await dialogueSentencesMoveUp(RiseDistance + Math.Max(0, over), speed);
            foreach (var sentence in Enumerable.Reverse(respondList).ToList())
            {
                if (_answers.Take(from, wnd.respondWidth) is not { } answer)
                    return;
                answer.setRespond(npc, sentence, costItemInParagraph, IsDead(sentence));
                await answer.playMoveUp(speed ? 0 : wnd.respondRiseTime, y - from);
                y -= wnd.respondWidth + wnd.respondSpace;
            }
            foreach (var answer in _answers.usedItemList)
                answer.onClickItem = _onRespondItemClick;
        });

    public void clearInfo()
    {
        _step?.End();
        _newest = null;
        _sentences.TakeBackAll();
        _answers.TakeBackAll();
    }

    public void playNowSentenceShake(long shakeTime) => _newest?.playShake(shakeTime);
    public void setNowSentencePause() => _newest?.setPause();
    public void setNowSentenceStart() => _newest?.setStart();
    public void replayDialogueNow(string str, float showSpeed, bool isSystem) => _newest?.setInfo(str, showSpeed, null, isSystem);

    /// <returns>False if nothing was being typed.</returns>
    public bool showSpeedUp() => _newest?.speedUpShowDialogue() == true;

    public void setNowSentenceShowSpeed(long speedId)
    {
        if (GRefdataCoreMgr.instance.talkSpeedRefCore.getRef(speedId) is { } row)
            _newest?.changeSpeed(row.talk_speed);
    }

    protected override void _onWndInitDone()
    {
        _sentences = new(wnd.sentenceAsset, wnd.dialogueShowStartPos, static mono => Alone(() => new GGUIWndStageDialogueSentence(mono)));
        _answers = new(wnd.respondAsset, wnd.dialogueShowStartPos, static mono => Alone(() => new GGUIWndStageDialogueRespond(mono)));
    }

    protected override void _onHideWnd() => clearInfo();
    protected override void _onReset() => clearInfo();

    protected override void _onDiscard()
    {
        _sentences.discard();
        _answers.discard();
    }

    Task dialogueSentencesMoveUp(float distance, bool speed) =>
        Task.WhenAll(_sentences.usedItemList.Select(sentence => sentence.playMoveUp(speed ? 0 : wnd.sentenceRiseTime, distance)).ToList());

    bool isHistoryDialogues(DialogueSentence? sentence) =>
        _story?.getHistoryDialogue().Exists(seen => (seen.Id, seen.Type) == (sentence?.Id, sentence?.Type)) == true;

    /// <summary>In a review only the answers that were given lead on.</summary>
    bool IsDead(DialogueSentence? answer) => _isReview && !isHistoryDialogues(answer);

    void _onRespondItemClick(GGUIWndStageDialogueRespond item) => Step.Run(async () =>
    {
        if (IsDead(item.Data))
            return;
        foreach (var answer in _answers.usedItemList)
        {
            answer.onClickItem = null;
            (answer == item ? (Action)answer.onClick : answer.onUnClick)();
        }
        await Step.Wait(wnd.respondStayTime);
        clearInfo();
        OnRespondItemClick?.Invoke(item);
    });
}
