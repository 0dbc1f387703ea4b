namespace Client.Features.Dialogues;

[Binding("gui/game_gui.qpk", "win_dialogue")]
public sealed class GGUIMonoDialogue : _AGGUIMonoStageDialogue;

/// <summary>Plays a chain of lines from its first to its last, without answers and without the server.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndDialogue : _AGGUIWndDialogue<GGUIMonoDialogue>
{
    public void showWnd(long dialogId)
    {
        _ = showWnd();
        initDialogue();
        Play(dialogId);
    }

    /// <summary>Goes on as a tap does.</summary>
    public void playDlgNext()
    {
        if (!scope.IsEnded && !speedUpShowDialogue())
            _onClickNextBtn();
    }

    protected override void _onShowWndQX()
    {
        base._onShowWndQX();
        WinMsg.SendMsg(WinMsgType.CONTROL_TUROTIAL_SETP, ETutorialTriggerType.TRIGGER_WIN_DIALOGUE);
    }

    protected override void _onClickNextBtn() => Play(DialogueSentenceNow?.showObj?.rollNextShowId() ?? DialogShowObj.NoShow);

    protected override void _onClickQuitDialogueBtn() => ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueAddNodeDialogue));

    void Play(long id)
    {
        if (id != DialogShowObj.NoShow && new DialogueSentence(EDialogueItemEnum.SHOW, id) is { showObj: { } row } line)
            playDialogue(line, row.sender == EDialogueSenderEnum.SELF);
        else
            _onClickQuitDialogueBtn();
    }
}

/// <summary>Covers whatever is shown with such a dialogue.</summary>
[Page(typeof(GGUIWndDialogue))]
public sealed partial class GUIAddSceneDialogue : _A_AdditionUIScene
{
    long _dialogId;

    /// <param name="onQuitNode">Comes when the dialogue has gone, however that came.</param>
    [Node(
        "GQueueAddNodeDialogue",
        Type = EZRUIQueueNodeType.ADDITION,
        IsCanRollBackQuit = false,
        NeedAutoRemove = true,
        NeedEnterLastNode = false,
        isOnlyUINode = false,
        IsStory = true)]
    public void setShowParam(long dialogId, Action? onQuitNode) => _dialogId = dialogId;

    protected override void _onShowScene() => GGUIWndDialogue.instance.showWnd(_dialogId);
}

partial class GQueueAddNodeDialogue
{
    public override void onClose() => onQuitNode?.Invoke();
}
