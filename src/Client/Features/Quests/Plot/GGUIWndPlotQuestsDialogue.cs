using Client.Features.Dialogues;

namespace Client.Features.Quests;

[Binding("gui/game_gui.qpk", "win_quests_plot_dialogue")]
public sealed class GGUIMonoPlotQuestsDialogue : _AGGUIMonoStageDialogue;

/// <summary>
/// Plays a dialogue of the story, and then one that has come meanwhile. However the player leaves it, it counts as heard.
/// </summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndPlotQuestsDialogue : _AGGUIWndDialogue<GGUIMonoPlotQuestsDialogue>
{
    const float FadeTime = 0.25f;

    long _startId, _nextId;
    Action? _onNextEnd;

    /// <summary>Runs once, when the dialogue that plays has ended.</summary>
    public Action? onDialogueEnd { get; set; }

    /// <summary>Runs once, when a line has been typed.</summary>
    public Action? onLineEnd { get; set; }

    /// <summary>Plays the dialogue at once, or after the one that plays. The task ends when the window has gone.</summary>
    /// <param name="heard">Runs at the end of this dialogue, and of no other.</param>
    public static Task Play(long dialogueId, Action? heard = null)
    {
        // One that has ended may still be waiting for its turn to close.
        if (instance is { scope.IsEnded: false, _startId: not 0, Node: { } playing })
        {
            WinMsg.SendMsg(WinMsgType.ON_PLOTQUESTS_CHANGE, dialogueId);
            instance._onNextEnd = heard;
            return playing.Closed;
        }
        var node = new GQueuePlotQuestsDialogue(dialogueId, null) { Heard = heard };
        node.Open();
        return node.Closed;
    }

    public void setInfo(long dialogueId)
    {
        _startId = dialogueId;
        initDialogue();
        if (!Say(dialogueId))
            Quit();
    }

    [Node("GQueuePlotQuestsDialogue", isOnlyUINode = false, IsStory = true)]
    internal void EnterScene(long dialogueId, Action? onNodeQuit)
    {
        _startId = dialogueId;
        _nextId = 0;
        onDialogueEnd = (Node as GQueuePlotQuestsDialogue)?.Heard;
        if (!scope.IsEnded)
            setInfo(dialogueId);
    }

    /// <summary>It takes the pointer at once, but lets the banner of the quest before it pass.</summary>
    protected override void _onShowWndQX()
    {
        base._onShowWndQX();
        var all = wnd.Object.AddMissingComponent<Group>();
        all.Alpha = 0;
        CanClick = false;
        scope.Run(async () =>
        {
            await scope.Until(static () => !GGUIWndQuestesPowerTip.instance.isShow);
            Tween.Fade(all, 1, FadeTime).In(scope);
            setInfo(_startId);
        });
    }

    protected override void _onLineTyped()
    {
        var typed = onLineEnd;
        onLineEnd = null;
        typed?.Invoke();
    }

    protected override void _onClickNextBtn()
    {
        if (!Say(DialogueSentenceNow?.showObj?.rollNextShowId() ?? DialogShowObj.NoShow))
            _onClickQuitDialogueBtn();
    }

    protected override void _onClickQuitDialogueBtn()
    {
        if (_startId == 0)
            return;
        PlayerPlotQuestsComponent.instance.reqDoneDlgShow(_startId);
        var ended = onDialogueEnd;
        var next = _nextId;
        _startId = 0;
        _nextId = 0;
        onDialogueEnd = _onNextEnd;
        _onNextEnd = null;
        ended?.Invoke();
        if (next != 0)
            setInfo(next);
        else
            Quit();
    }

    [Listen(WinMsgType.ON_PLOTQUESTS_CHANGE)] void _onPlotQuestsChange(long dialogueId)
    {
        _nextId = dialogueId;
        _onNextEnd = null;
    }

    void Quit() => ZRGUIQueueMgr.instance.forceCloseNode(Node);

    bool Say(long id)
    {
        if (id == DialogShowObj.NoShow || new DialogueSentence(EDialogueItemEnum.SHOW, id) is not { showObj: { } row } line)
            return false;
        playDialogue(line, row.sender == EDialogueSenderEnum.SELF);
        return true;
    }
}

partial class GQueuePlotQuestsDialogue
{
    public Action? Heard { get; init; }

    /// <summary>The back key goes by way of the window, so that it does all that the button does.</summary>
    public override bool IsCanRollBackQuit => GGUIWndPlotQuestsDialogue.instance.scope.IsEnded;

    public override void onCannotEscBack() => GGUIWndPlotQuestsDialogue.instance.Skip();

    public override void onClose() => onNodeQuit?.Invoke();
}
