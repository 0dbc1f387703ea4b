namespace Client.Features.Dialogues;

/// <summary>The player's talks with heroes and consorts. The server tells unasked which of them are open.</summary>
[PlayerComponent(EPlayerCompType.DIALOGUE, "dialogueComp")]
public sealed partial class PlayerDialogueComponent : _AZRBasicPlayerComponent
{
    readonly OrderedDictionary<DialogActor, DialogueWithActor> _dialogues = [];

    /// <summary>The server has made one known.</summary>
    public Action<DialogueWithActor>? OnAddDialogue { get; set; }

    public bool hasDialogue(EDialogueNpcEnum actorType, long actorId) => Find(actorType, actorId) != null;
    public bool hasOpenedDialogue(EDialogueNpcEnum actorType, long actorId) => Find(actorType, actorId)?.HasOpenedDialogue == true;
    public bool tryGetDialogue(EDialogueNpcEnum actorType, long actorId, out DialogueWithActor? dialogue)
    {
        dialogue = Find(actorType, actorId);
        return dialogue != null;
    }
    public void setDialogue(EDialogueNpcEnum actorType, long actorId, DialogueWithActor dialogue) =>
        _dialogues[new(actorType, actorId)] = dialogue;
    public void clearDialogue() => _dialogues.Clear();

    /// <summary>An empty one for somebody who hasn't been talked to.</summary>
    public DialogueWithActor getDialogue(EDialogueNpcEnum actorType, long actorId) =>
        Find(actorType, actorId) ?? addNewDialogue(DialogueWithActor.Unknown, actorType, actorId)!;

    /// <returns>Null if there is one already, which then takes the id.</returns>
    public DialogueWithActor? addNewDialogue(long id, EDialogueNpcEnum actorType, long actorId)
    {
        if (Find(actorType, actorId) is not { } known)
            return _dialogues[new(actorType, actorId)] = new(id, actorType, actorId);
        known.Id = id;
        return null;
    }

    public override string ToString() =>
        string.Join(
            '\n',
            [
                "---------------------------当前的所有对话：---------------------------",
                .. _dialogues.Values,
                "--------------------------------------------------------------------",
            ]);

    protected override void _discard() => clearDialogue();

    DialogueWithActor? Find(EDialogueNpcEnum type, long id) => _dialogues.GetValueOrDefault(new(type, id));
    DialogueWithActor? Find(Common_DialogueMsg msg) => Find(msg.objType, msg.objId);
}
