/*
 * Stages a quarrel between two consorts and collects the player's verdict. setInfo looks up the
 * quarrel and both consorts, then Play starts the chain of lines, and each tap rolls the next one.
 * When the chain ends, the last line is played again with answers on. The chosen answer goes to
 * the server, and its end message plays a closing line or leaves. The ways out here go through
 * Leave, which closes the queue node. _verdict separates the part before the answer from the part
 * after it.
 */
using Client.Features.Consorts;
using Client.Features.Dialogues;

namespace Client.Features.Courtyard;

[Binding("gui/game_gui.qpk", "win_consort_yard_incident_dialogue")]
public sealed class GGUIMonoSchemingDialogue : _AGGUIMonoStageDialogue
{
    public GGUIMonoStageDialogueShow stageDialogueShow;
}

/// <summary>
/// Plays a quarrel between two consorts and takes the player's verdict. Nothing else closes it, so whatever is wrong with
/// the quarrel or its answer does.
/// </summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndSchemingDialogue : _AGGUIWndDialogue<GGUIMonoSchemingDialogue>
{
    [Part] GGUIWndStageDialogueShow stageDialogueShow;
    Common_ConsortEventDialog _dialog = null!;
    ConsortYardThingsRefObj _things = null!;
    ConsortInfo _first = null!, _second = null!;
    /// <summary>
    /// Null until an answer is picked. Once set, the end of a chain closes the dialogue instead of
    /// asking again.
    /// </summary>
    DialogRespondObj? _verdict;
    bool _showsAnswers;

    protected override bool _needShowResponse => _showsAnswers;
    static PlayerConsortCourtyardComponent Yard => PlayerConsortCourtyardComponent.instance;

    /// <summary>A line on which both stand has no speaker.</summary>
    ConsortInfo? Speaker => DialogueSentenceNow?.showObj?.other_npc is [{ } actor] ? ConsortOf(actor) : null;

    public void setInfo(Common_ConsortEventDialog dialog)
    {
        var roster = PlayerConsortComponent.instance;
        var things = Tables.consortYardThingsRefCore.getRef(dialog.thingsId);
        var first = roster.getConsortInfo(dialog.firstConsortId);
        var second = roster.getConsortInfo(dialog.secondConsortId);
        if (things == null || first == null || second == null)
        {
            Leave();
            return;
        }
        _dialog = dialog;
        _things = things;
        _first = first;
        _second = second;
        _verdict = null;
        _showsAnswers = false;
        stageDialogueShow.clearInfo();
        Play(things.things_txt_dlg_id);
    }

    protected override void _onShowWndQX()
    {
        base._onShowWndQX();
        var yard = Yard;
        stageDialogueShow.OnRespondItemClick = _onRespondItemClick;
        CanClick = false;
        // The component is held in a local so that the handler is taken off the same object it was
        // put on, when the scope ends.
        yard.onDialogueRefused += Leave;
        scope.Token.Register(() => yard.onDialogueRefused -= Leave);
    }

    /// <summary>
    /// Ignores the list and prop it is given and builds its own from the line's actors: those of
    /// another type, and empty entries, are dropped.
    /// </summary>
    protected override void _showBgAndNpc(List<GActorIndex> actorIndexList, CommonAssetPathInfo? propAsset, Action? onAllDone) =>
        base._showBgAndNpc(
            [
                .. from actor in DialogueSentenceNow!.showObj!.other_npc
                where actor?.npcType == EDialogueNpcEnum.CONSORT_THING
                select ConsortOf(actor).consortRefObj.td_show,
            ],
            null,
            onAllDone);

    protected override string _getDialogueNPCName(DialogueSentence? sentence) => Speaker?.getName() ?? "";

    /// <summary>
    /// With two actors the text is empty, and so is the name; with one, the call name is filled in;
    /// with none, the text stays but the call name is empty.
    /// </summary>
    protected override string _getDialogueText(string npcName, DialogueSentence? sentence) =>
        sentence?.showObj is { other_npc.Count: <= 1 } row ? Word(row.show_key, Speaker?.showCallName ?? "") : "";

    protected override void _showDialogueChat(
        string npcName, DialogueSentence dialogueSentence, float showSpeed, Action onTyped, Action onLoadDone)
    {
        CanClick = false;
        stageDialogueShow.addSentence(
            _getDialogueText(npcName, dialogueSentence),
            showSpeed,
            dialogueSentence.Sender == EDialogueSenderEnum.SYS,
            () => CanClick = true,
            onTyped,
            speed: false);
    }

    /// <summary>
    /// Ids without a row are left out, so a list of nothing but unknown ids counts as empty and the
    /// quarrel ends without a question.
    /// </summary>
    protected override List<DialogueSentence> _getResponseList() =>
    [
        .. from id in _things.option_txt_dlg_respond_id_list let row = Tables.dialogRefCore.getDialogRespond(id) where row != null
        select new DialogueSentence(EDialogueItemEnum.RESPOND, id) { Wording = Word(row.show_key, "") },
    ];

    protected override void _showRespond(string npc, List<DialogueSentence>? respondList, CommonCostItem? costItemInParagraph)
    {
        CanClick = false;
        wnd.onDialogueRespondShow.ShowIf(true);
        stageDialogueShow.addRespondList(npc, respondList, null, speed: false);
        Stage?.showWnd([null, _first.consortRefObj.td_show, _second.consortRefObj.td_show], propAsset: null);
    }

    protected override void _onClickNextBtn()
    {
        if (stageDialogueShow.showSpeedUp() || DialogueSentenceNow?.showObj is not { } row)
            return;
        if (row.rollNextShowId() is var next and not DialogShowObj.NoShow)
            Play(next);
        else if (_verdict != null || _getResponseList().Count == 0)
            Leave();
        else
        {
            // The flag must be up before the replay, because _needShowResponse reads it.
            _showsAnswers = true;
            playDialogue(DialogueSentenceNow, false);
        }
    }

    protected override void _onClickQuitDialogueBtn() { }

    /// <summary>
    /// Closing the node rather than just the window matters: its onClose passes the quarrel over
    /// and starts those that wait.
    /// </summary>
    static void Leave() => ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueSchemingDialogue));

    ConsortInfo ConsortOf(DialogActor actor) => actor.npcId == 1 ? _first : _second;

    /// <summary>
    /// {call} is replaced inside the key before Text gets it: with the call name "A",
    /// "quarrel_{call}" becomes "quarrel_A".
    /// </summary>
    string Word(string? key, string callName) =>
        string.IsNullOrEmpty(key) ? "" : Text(key.Replace("{call}", callName), callName, _first.getName(), _second.getName());

    void Play(long showId)
    {
        if (new DialogueSentence(EDialogueItemEnum.SHOW, showId) is { showObj: not null } line)
            playDialogue(line, false);
        else
            Leave();
    }

    void _onRespondItemClick(GGUIWndStageDialogueRespond respondItem)
    {
        CanClick = false;
        _showsAnswers = false;
        _verdict = respondItem.Data?.respondObj;
        wnd.onDialogueRespondShow.ShowIf(false);
        if (_verdict != null)
        {
            // Nothing more plays until the end message arrives; a refusal leaves through
            // onDialogueRefused.
            Yard.reqDrawDialogReward(_dialog.id, respondItem.Data!.Id);
            return;
        }
        Debug.LogError("_respondItem is null");
        Leave();
    }

    [Listen(WinMsgType.ON_SCHEMING_DIALOG_END)]
    void _onSchemingDialogEnd()
    {
        if (_verdict?.end_action is { dialogueEndActionEnum: EDialogueEndActionEnum.END_OPEN_DLG_SHOW } end
            && long.TryParse(end.endAction, out var lastWord))
            Play(lastWord);
        else if (_verdict != null)
            Leave();
    }
}
