/*
 * Shows a story while the component plays it, and sends the player's taps back. setInfo comes
 * first and prepares the partner, the story and the stage; startDialogue then shows what was
 * hidden until then. After that the component's events lead: Say brings a sentence, Offer the
 * answers, End the result. Two scopes bound the work: _telling lasts for one run of the story,
 * _sentence until the next sentence. CanClick is off while a step is handed over, so that one tap
 * moves the story on once.
 */
namespace Client.Features.Dialogues;

[Binding("gui/game_gui.qpk", "win_stage_dialogue")]
public sealed class GGUIMonoStageDialogue : _AGGUIMonoStageDialogue
{
    public GGUIMonoStageDialogueShow stageDialogueShow;
    public GGUIMonoStageDialogueRespondReward monoRewardTip;

    /// <summary>Where the liking of a consort who isn't won yet is shown, and its template.</summary>
    public UIRect pageParent;
    public CommonAssetPathInfo stageAssetInfo = new("gui/game_gui.qpk", "stage_slider");

    /// <summary>Of the player's own words: the column names no speakers.</summary>
    public string ownColor = "A8E6C4";

    /// <summary>Unseen until the title card has gone.</summary>
    public List<SceneObject> onDialogueStartShow = [];
}

/// <summary>Shows the story that <see cref="PlayerStageDialogueComponent"/> plays, and hands the player's taps back.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndStageDialogue : _AGGUIWndDialogue<GGUIMonoStageDialogue>
{
    [Part] GGUIWndStageDialogueShow stageDialogueShow;
    [Part] FloatingTips<GGUIWndStageDialogueRespondReward> monoRewardTip;

    /// <summary>
    /// Made by ShowLiking when first needed and then used again. It is dropped in _onDiscard, so
    /// that a later use makes a new one.
    /// </summary>
    GGUIWndVisitStageSlider? _slider;
    StageDialogueInfo? _story;
    /// <summary>
    /// _sentence is made inside _telling, so ending the telling ends the waits of its sentence too.
    /// </summary>
    Scope _telling = new(), _sentence = new();
    (EDialogueNpcEnum Type, long Id) _partner;
    long _musicBefore;

    /// <summary>The next tap closes the window.</summary>
    bool _isOver = true;
    /// <summary>
    /// The base class learns of it through _needShowResponse, so Say and Offer set it before they
    /// call playDialogue.
    /// </summary>
    bool _showsAnswers;

    /// <summary>The story runs on by itself until there are answers to choose from.</summary>
    bool _isSpeed;

    protected override bool _needShowResponse => _showsAnswers;

    static PlayerStageDialogueComponent Stories => PlayerStageDialogueComponent.instance;

    public void setInfo(EDialogueNpcEnum npcEnum, long objId, long stageDialogueId, long stageThing)
    {
        // Without a game object there is nothing to fill, and the partner and story stay as they
        // were.
        if (getGameObj() == null)
            return;
        _partner = (npcEnum, objId);
        _story = Stories.getStageDialogueInfo(stageDialogueId);
        // Has to come after _partner is set, because it calls ShowLiking, and before the column
        // gets its new story, because it clears the column.
        resetDialogueNow();
        wnd.onDialogueStartShow.ShowIf(false);
        stageDialogueShow.setInfo(_story);
        _setBgAssetNow(_getNpcBg(npcEnum, objId));
        Stage?.showWnd(BgAssetNow);
    }

    public void startDialogue() => wnd.onDialogueStartShow.ShowIf(true);

    public void resetDialogueNow()
    {
        // Ending the old scope first stops what still runs in it. The new scope and the completed
        // _moving keep the next walk from waiting for one that was cut off.
        EndTelling();
        _telling = scope.Inner();
        _moving = Task.CompletedTask;
        CanClick = false;
        _isOver = false;
        _showsAnswers = false;
        _isSpeed = false;
        ShowLiking();
    }

    public void replayDialogueNow()
    {
        // A line without a showObj has no row to take its speed and sender from, so it isn't
        // replayed. While answers are shown the column has no newest sentence, and the call does
        // nothing.
        if (DialogueSentenceNow is { showObj: { } row } line)
            stageDialogueShow.replayDialogueNow(
                _getDialogueText(_getDialogueNPCName(line), line),
                SpeedOf(row),
                row.sender == EDialogueSenderEnum.SYS);
    }

    /// <summary>Runs through the sentences up to the next answers.</summary>
    public void speedToShowRespond()
    {
        if (_showsAnswers)
            return;
        _isSpeed = true;
        // If taps are off, the next sentence is still rising or on its way. _isSpeed is enough
        // then: Started finishes its typing and Typed comes back here.
        if (CanClick)
            _onClickNextBtn();
    }

    /// <summary>Who goes back at the answers hasn't given one. Where they were given long ago, nothing is lost.</summary>
    public override void Skip()
    {
        if (!_showsAnswers || _story is { idEnd: true })
            base.Skip();
    }

    public void setNowSentenceShowSpeed(long speedId) => stageDialogueShow?.setNowSentenceShowSpeed(speedId);

    /// <summary>This and the next in milliseconds.</summary>
    public void playNowSentenceShake(long shakeTime)
    {
        if (shakeTime >= 1)
            stageDialogueShow?.playNowSentenceShake(shakeTime);
    }

    public void setNowSentencePause(long pauseTime)
    {
        // 250 becomes 0.25 seconds; dividing by a whole 1000 would make it 0.
        if (pauseTime >= 1)
            _sentence.Run(() => PauseFor(async sentence => await sentence.Wait(pauseTime / 1000.0)));
    }

    protected override void _onShowWndQX()
    {
        base._onShowWndQX();
        // Kept in locals so that the handlers are later taken off the same objects they were added
        // to.
        var stories = Stories;
        var actors = StageDialogueActorMgr.instance;
        stories.onShowDialogueSentence += Say;
        stories.onShowDialogueRespond += Offer;
        stories.onGetDialogueResuilt += _showTip;
        stories.onStageDialogueConfirmEnd += End;
        actors.onReadyStageDialogueActor += stageDialogueShow.setNowSentencePause;
        actors.onMoveStageDialogueActor += OnMove;
        // Each handler added above needs its counterpart here, or the component would go on
        // calling a window that has been hidden.
        scope.Token.Register(() =>
        {
            stories.onShowDialogueSentence -= Say;
            stories.onShowDialogueRespond -= Offer;
            stories.onGetDialogueResuilt -= _showTip;
            stories.onStageDialogueConfirmEnd -= End;
            actors.onReadyStageDialogueActor -= stageDialogueShow.setNowSentencePause;
            actors.onMoveStageDialogueActor -= OnMove;
        });
        stageDialogueShow.OnRespondItemClick = _onRespondItemClick;
        _musicBefore = PlayerAudioMgr.instance.getCurBGResId();
    }

    protected override void _onHideWndQX()
    {
        base._onHideWndQX();
        // If the story left the music alone, it simply plays on.
        if (PlayerAudioMgr.instance.getCurBGResId() != _musicBefore)
            PlayerAudioMgr.instance.playBackgroundMusic(_musicBefore);
    }

    protected override void _onDiscard()
    {
        base._onDiscard();
        _slider = null;
    }

    protected override string _getDialogueNPCName(DialogueSentence? sentence) => SpeakerOf(sentence);

    protected override string _getDialogueText(string npcName, DialogueSentence? sentence)
    {
        // A missing line or story is logged and shown as empty text, so the window goes on.
        if (sentence == null || _story == null)
        {
            Debug.LogError("对话数据错误" + npcName);
            return "";
        }
        var text = sentence.parseToShowText(npcName, _story.PhraseList, sentence.costItem);
        return sentence.Sender == EDialogueSenderEnum.SELF ? ZRGCommon.addColorForRichText(text, wnd.ownColor) : text;
    }

    protected override List<DialogueSentence>? _getResponseList() => Stories.getStageDialogueRespond();

    protected override void _showDialogueChat(
        string npcName, DialogueSentence dialogueSentence, float showSpeed, Action onTyped, Action onLoadDone)
    {
        // Loading is reported as done at once; only onTyped waits for the last letter.
        onLoadDone();
        // Done before the sentence is handed to the column, because tags in its text may start
        // pauses that must belong to the new scope.
        _sentence.End();
        _sentence = _telling.Inner();
        // Until the column has risen, its newest sentence is still the old one. A tap in that time
        // would find nothing being typed, count as a wish for the next sentence, and skip the one
        // that is coming.
        CanClick = false;
        stageDialogueShow.addSentence(
            _getDialogueText(npcName, dialogueSentence), showSpeed,
            dialogueSentence.Sender == EDialogueSenderEnum.SYS, Started, Typed, _isSpeed);

        void Started()
        {
            CanClick = true;
            if (_isSpeed)
                stageDialogueShow.showSpeedUp();
        }

        void Typed()
        {
            onTyped();
            // Goes on a frame later, outside the callback that reports the typing. In the
            // sentence's scope it is dropped if the sentence is left before then.
            if (_isSpeed)
                _sentence.Run(async () =>
                {
                    await _sentence.NextFrame();
                    speedToShowRespond();
                });
        }
    }

    protected override void _showRespond(string npc, List<DialogueSentence>? respondList, CommonCostItem? costItemInParagraph)
    {
        // While there are answers the story goes on through a tap on one of them, not through the
        // next button.
        CanClick = false;
        wnd.onDialogueRespondShow.ShowIf(true);
        stageDialogueShow.addRespondList(npc, respondList, costItemInParagraph, _isSpeed);
    }

    protected override void _onClickNextBtn()
    {
        // The first tap completes a sentence that is being typed, and the one after it goes on.
        // showSpeedUp returns true only in the first case.
        if (stageDialogueShow.showSpeedUp())
            return;
        if (_story == null || _isOver)
        {
            Leave();
            return;
        }
        // A story that has already ended is only being watched again, so nothing is saved for it.
        if (!_story.idEnd)
            StageDialogueActorMgr.instance.saveLocal(_story.stageDialogueId);
        CanClick = false;
        Stories.showNextStageDialogue(DialogueSentenceNow);
    }

    protected override void _onClickQuitDialogueBtn()
    {
        CanClick = false;
        // For an unfinished story the component is asked to end it, and the window isn't closed
        // here. A finished one, or none at all, is simply left.
        if (_story is { idEnd: false })
            Stories.reqDialogueAkeyEnd(_story.stageDialogueId);
        else
            Leave();
    }

    static void Leave() => ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueAddNodeStageDialogue));

    void Say(DialogueSentence sentence)
    {
        _showsAnswers = false;
        playDialogue(sentence, false);
        // A line without a showObj is the last one. The flags are set after playDialogue, which
        // may have turned taps off, so that the next tap can leave.
        if (sentence.showObj == null)
        {
            CanClick = true;
            _isOver = true;
        }
    }

    /// <summary>
    /// _isSpeed is put off last, so that playDialogue can still see it and bring the answers
    /// without their slow rise. After the choice the story runs at its usual pace again.
    /// </summary>
    void Offer()
    {
        _showsAnswers = true;
        playDialogue(DialogueSentenceNow, false);
        _isSpeed = false;
    }

    void _onRespondItemClick(GGUIWndStageDialogueRespond respond)
    {
        // Both flags are set before the component is told, so that whatever it raises in return
        // finds them ready and isn't overwritten afterwards.
        CanClick = false;
        _showsAnswers = false;
        Stories.clickStageDialogueRespond(respond.Data);
    }

    void _showTip(List<Common_ItemInfo> items) => monoRewardTip.Show()?.setData(items);

    void End(List<Common_ItemInfo>? items)
    {
        _story?.endStageDialogue();
        EndTelling();
        _isOver = true;
        wnd.onDialogueStartShow.ShowIf(false);
        GUIAddSceneStageDialogue.instance.showStageDialogueEnd(items);
    }

    /// <summary>
    /// Makes no new scope; resetDialogueNow does that before the story is told again. The scope
    /// ends before the column is cleared, so that no wait goes on with sentences that were taken
    /// back.
    /// </summary>
    void EndTelling()
    {
        _telling.End();
        stageDialogueShow.clearInfo();
        wnd.onDialogueSentenceEndShow.ShowIf(false);
    }

    /// <summary>A sentence that has been left behind meanwhile doesn't start the next one.</summary>
    async Task PauseFor(Func<Scope, Task> wait)
    {
        stageDialogueShow.setNowSentencePause();
        // The wait must use the scope it is given: when that ends first, the wait breaks off and
        // the typing isn't started from here.
        await wait(_sentence);
        stageDialogueShow.setNowSentenceStart();
    }

    [Listen(WinMsgType.ON_CONSORT_LIKING_CHG)]
    void ShowLiking()
    {
        // Only a consort with a courtship row and no Own yet has a slider; for any other partner
        // one that is already there is hidden.
        if (_partner.Type != EDialogueNpcEnum.CONSORT_NO_HAVE || Courtship.Of(_partner.Id) is not { Row: { } row, Own: null } courted)
        {
            _ = _slider?.hideWnd();
            return;
        }
        if (_slider == null)
        {
            _slider = Own(() => new GGUIWndVisitStageSlider(wnd.stageAssetInfo, wnd.pageParent.Object));
            _ = _slider.load();
        }
        // A liking of 120 where 100 are needed is shown as 100 of 100.
        _slider.setInfo(Math.Min(courted.Liking, row.merry_need_love), row.merry_need_love);
        _ = _slider.showWnd();
    }
}
