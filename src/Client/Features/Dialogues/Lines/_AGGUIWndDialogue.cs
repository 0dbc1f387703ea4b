namespace Client.Features.Dialogues;

/// <summary>
/// Base of the windows that play a dialogue line by line before a backdrop: it sets the stage, types the line or offers
/// the answers, and runs the line's effects. Which line comes next is left to them.
/// </summary>
public abstract partial class _AGGUIWndDialogue<T>(EKVUIWndLayer layer) : _A_GGUI_Wnd<T>(layer) where T : _AGGUIMonoStageDialogue
{
    GGUIWndDialogueBar_RespondContainer? _answers;
    GGUIWndDialogueChat? _chat;
    Action? _onDialogLoadDone;
    string _npcName = "";
    long _clickedIn = -1;

    /// <summary>Ends while answers are offered: what the player does meanwhile, such as buying a gift, has its results at once.</summary>
    Scope? _watched;

    public DialogueSentence? DialogueSentenceNow { get; private set; }

    /// <summary>Off while the stage is being set and while answers are offered.</summary>
    protected bool CanClick { get; set; } = true;

    /// <summary>The current line is to be answered, not typed.</summary>
    protected virtual bool _needShowResponse => false;

    protected static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    public void initDialogue() => CanClick = true;

    /// <param name="needShowPlayer">The player's own figure stands beside the others.</param>
    public void playDialogue(DialogueSentence? sentence, bool needShowPlayer)
    {
        if (getGameObj() == null)
            return;
        wnd.onDialogueSentenceEndShow.ShowIf(false);
        DialogueSentenceNow = sentence;
        if (sentence?.showObj is { } row)
            _showDialogue(sentence, row, needShowPlayer);
        _onDialogPlay();
    }

    /// <returns>False if nothing was being typed.</returns>
    public bool speedUpShowDialogue() => _chat?.speedUpShowDialogue() == true;

    /// <summary>Does what the button does that skips the dialogue, where it is seen.</summary>
    public virtual void Skip()
    {
        if (!scope.IsEnded && wnd.btnQuitDialogue.ActiveInHierarchy)
            _onClickQuitDialogueBtn();
    }

    /// <summary>Runs once, when the box for the lines has been loaded the next time.</summary>
    public void regOnDialogLoadDone(Action action) => _onDialogLoadDone += action;

    /// <summary>0 for the usual one.</summary>
    protected static float SpeedOf(DialogShowObj row) => Tables.talkSpeedRefCore.getRef(row.talk_speed)?.talk_speed ?? 0;

    /// <summary>The name of the first one on the line's stage.</summary>
    protected static string SpeakerOf(DialogueSentence? sentence)
    {
        if (sentence?.showObj == null)
            Debug.LogError("对话数据错误");
        return sentence?.showObj is { npc_type: not EDialogueNpcEnum.NONE } row
            ? DialogueUtil.getDialogueActorName(row.npc_type, row.npc_id)
            : "";
    }

    protected abstract void _onClickNextBtn();
    protected abstract void _onClickQuitDialogueBtn();

    protected virtual string _getDialogueNPCName(DialogueSentence? sentence) =>
        sentence?.showObj?.sender == EDialogueSenderEnum.SELF ? DialogueUtil.OwnName : SpeakerOf(sentence);

    protected virtual string _getDialogueText(string npcName, DialogueSentence? sentence) =>
        sentence?.parseToShowText(npcName, null, null) ?? "";

    protected virtual void _onDialogPlay() { }
    protected virtual void _onLineTyped() { }
    protected virtual List<DialogueSentence>? _getResponseList() => null;
    protected virtual void _onRespondItemClick(GGUIWndDialogueBar_RespondContainerItem respondItem) { }

    protected virtual void _showDialogueChat(
        string npcName, DialogueSentence dialogueSentence, float showSpeed, Action onTyped, Action onLoadDone) =>
        scope.Run(async () =>
        {
            if (_chat == null)
            {
                _chat = Own(() => new GGUIWndDialogueChat(wnd.dialogueContentAssetInfo, (wnd.dialogueContentParent ?? wnd.Rect).Object));
                await scope.Of(_chat.load());
                onLoadDone();
            }
            _ = _chat.showWnd();
            _chat.setInfo(
                npcName,
                _getDialogueText(npcName, dialogueSentence),
                showSpeed,
                onTyped,
                dialogueSentence.Sender == EDialogueSenderEnum.SELF);
        });

    protected virtual void _showRespond(string npc, List<DialogueSentence>? respondList, CommonCostItem? costItemInParagraph)
    {
        if (_answers == null)
            return;
        CanClick = false;
        ShowAnswers(true);
        _answers.showResponds(npc, respondList, costItemInParagraph);
    }

    protected override void _onWndInitDoneQX()
    {
        BindStage();
        _answers = wnd.container_respond is { } answers ? new(answers) { onItemClicked = _dealRespondItemClick } : null;
        ShowAnswers(false);
        OnClick(wnd.btnNext, _dealClickNextBtn);
        OnClick(wnd.btnQuitDialogue, _onClickQuitDialogueBtn);
    }

    protected override void _onShowWndQX()
    {
        Watch();
        scope.TakeNextKey(wnd.btnNext);
        DialogueUISfxMgr.instance.regUISfxTrans(wnd.sfxParent);
    }

    protected override void _onHideWndQX()
    {
        ShowAnswers(false);
        _ = _chat?.hideWnd();
        DialogueUISfxMgr.instance.unregUISfxTrans(wnd.sfxParent);
    }

    protected override void _onDiscard()
    {
        _answers = null;
        _chat = null;
        _playerBody = null;
        Stage = null;
        BgAssetNow = null;
        DialogueSentenceNow = null;
    }

    static void RunEffects(IEnumerable<long> ids)
    {
        foreach (var id in ids)
            PlayerEffectSerializeInfo.dealEffect(Tables.talkEffectRefCore.getRef(id)?.client_effect_list);
    }

    void _showDialogue(DialogueSentence sentence, DialogShowObj row, bool needShowPlayer)
    {
        if (_needShowResponse)
        {
            _watched?.End();
            _ = _chat?.hideWnd();
            _showRespond(_npcName, _getResponseList(), null);
            if (!needShowPlayer)
                return;
            _showBgAndNpc([], BgAssetNow, null);
            _showPlayerBody(null);
            return;
        }
        Watch();
        ShowAnswers(false);
        CanClick = false;
        _showDialogueActor(row, needShowPlayer, () =>
        {
            // A stage that is taken down, or given another line, says that it is done too.
            if (scope.IsEnded || DialogueSentenceNow != sentence)
                return;
            CanClick = true;
            _npcName = _getDialogueNPCName(sentence);
            _showDialogueChat(_npcName, sentence, SpeedOf(row), Typed, Loaded);
            RunEffects(row.start_talk_effect_list);
        });

        void Typed()
        {
            wnd.onDialogueSentenceEndShow.ShowIf(true);
            _onLineTyped();
            RunEffects(row.end_talk_effect_list);
        }

        void Loaded()
        {
            var actions = _onDialogLoadDone;
            _onDialogLoadDone = null;
            Log.GuardEach(nameof(regOnDialogLoadDone), actions);
        }
    }

    void Watch()
    {
        if (_watched is { IsEnded: false })
            return;
        _watched = scope.Inner();
        _watched.TakeEyes();
    }

    void ShowAnswers(bool isShown)
    {
        wnd.onDialogueRespondShow.ShowIf(isShown);
        _ = isShown ? _answers?.showWnd() : _answers?.hideWnd();
    }

    void _dealRespondItemClick(GGUIWndDialogueBar_RespondContainerItem respondItem)
    {
        if (respondItem.Data == null)
            return;
        CanClick = false;
        // Before the window is told, which may offer the next answers at once.
        ShowAnswers(false);
        _onRespondItemClick(respondItem);
    }

    void _dealClickNextBtn()
    {
        if (!CanClick || _clickedIn == Time.Frame)
            return;
        _clickedIn = Time.Frame;
        if (!speedUpShowDialogue())
            _onClickNextBtn();
    }
}
