/*
 * Lets a portrait speak a chain of lines over the current page. The scene waits until it is shown,
 * calls onComplete, looks up the first row and passes it to the window, where setInfo leads
 * through Begin to Say. Each tap rolls the next line; when there is none, or on skip, the scene
 * hides and the done callback runs.
 */
namespace Client.Features.Dialogues;

[Binding("gui/game_gui.qpk", "win_dialogue_one")]
public sealed class GGUIMonoDialogue_One : _A_GGUI_BasicUIWndMono
{
    public Image imageBody;
    public SceneObject btnSkipAll, btnNext;
    public Label txtName, txtDialogue;
}

/// <summary>Somebody's portrait says a chain of lines. A tap moves on, also in the middle of one.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndDialogue_One : _A_GGUI_Wnd<GGUIMonoDialogue_One>
{
    TypingLabel _typing = null!;
    DialogShowObj? _line;
    Action? _done;

    /// <summary>The first line names the speaker.</summary>
    public void setInfo(DialogShowObj? show, Action? onDialogueDone)
    {
        if (show is { hasSetDialogueTarget: false })
            Debug.LogError($"dlg_show的 {show.id} 没有设置说话角色，请检查配置表");
        Begin(show, null, onDialogueDone);
    }

    public void setInfo(EDialogueNpcEnum actorType, long actorId, DialogShowObj? show, Action? onDialogueDone)
    {
        if (show is { hasSetDialogueTarget: true })
            Debug.LogError($"dlg_show的 {show.id} 设置了说话角色，但是又在程序中指定了说话角色，请检查配置表");
        Begin(show, new(actorType, actorId), onDialogueDone);
    }

    protected override void _onWndInitDoneQX() => _typing = new(this, wnd.txtDialogue);
    protected override void _onShowWndQX() => scope.TakeNextKey(wnd.btnNext);

    void Begin(DialogShowObj? show, DialogActor? speaker, Action? done)
    {
        if (getGameObj() == null)
            return;
        _done = done;
        // The row's own speaker wins over the one passed in. The pattern fails on null, so with
        // neither the name and portrait aren't touched.
        if ((show is { hasSetDialogueTarget: true } ? new(show.npc_type, show.npc_id) : speaker) is var (type, id))
        {
            wnd.txtName.Text = DialogueUtil.getDialogueActorName(type, id);
            wnd.imageBody.Show(DialogueUtil.getBodySpriteIndex(type, id));
        }
        Say(show);
    }

    void Say(DialogShowObj? line)
    {
        _line = line;
        if (line == null)
            btnSkipAll();
        else
            _typing.Type(Text(line!.show_key));
    }

    /// <summary>
    /// A tap after the last line finds no line and no callback, and just hides the scene again.
    /// </summary>
    [Click] void btnNext() => Say(_line?.rollNextShow());

    [Click]
    void btnSkipAll()
    {
        // Cleared before the call, so done runs once per setInfo and may start another talk. It
        // doesn't wait for the hiding.
        var done = _done;
        _done = null;
        _ = GUIAddSceneDialogue_One.instance.hideScene();
        done?.Invoke();
    }
}

[Page(typeof(GGUIWndDialogue_One))]
public sealed partial class GUIAddSceneDialogue_One : _A_AdditionUIScene
{
    static GGUIWndDialogue_One Window => GGUIWndDialogue_One.instance;

    public void showScene(long showId, Action? onDialogueDone, Action? onComplete = null) =>
        Show(showId, onComplete, row => Window.setInfo(row, onDialogueDone));

    public void showScene(EDialogueNpcEnum npcType, long actorId, long showId, Action? onDialogueDone, Action? onComplete = null) =>
        Show(showId, onComplete, row => Window.setInfo(npcType, actorId, row, onDialogueDone));

    public void moveTransformToLast() => Window.getGameObj()?.Transform.SetAsLastSibling();

    async void Show(long showId, Action? onComplete, Action<DialogShowObj?> fill)
    {
        // The window must exist first, since Begin returns without a game object. A missing row
        // goes on as null and ends the talk at once.
        await showScene();
        onComplete?.Invoke();
        fill(GRefdataCoreMgr.instance.dialogRefCore.getDialogShow(showId));
    }
}
