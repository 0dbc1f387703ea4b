namespace Client.Features.Dialogues;

/// <summary>A line or an answer of a dialogue, as it is said this time: with its phrases and its cost.</summary>
public sealed class DialogueSentence
{
    const string Broken = "数据错误";

    readonly List<Common_DialoguePhrase> _phrases = [];

    public DialogueSentence(EDialogueItemEnum type, long id)
    {
        setDialogInfo(type, id);
        costItem = type == EDialogueItemEnum.RESPOND ? respondObj?.cost_item.FirstOrDefault() : null;
    }

    public DialogueSentence(Common_DialogueItemInfo item) : this((EDialogueItemEnum)item.type, item.id)
    {
        _phrases = item.phrase;
        if (item.cost is { itemType: > 0, count: > 0 })
            costItem = new(item.cost);
    }

    public DialogueSentence(Common_DialogueItemInfo item, CommonCostItem? cost) : this(item) => costItem = cost;

    public EDialogueItemEnum Type { get; private set; }
    public long Id { get; private set; }
    public CommonCostItem? costItem { get; }

    /// <summary>For a window that fills in the text itself.</summary>
    public string? Wording { get; init; }

    /// <summary>Null for an answer, and where the row is missing.</summary>
    public DialogShowObj? showObj { get; private set; }
    public DialogShowObj? dialogObj => showObj;

    public DialogRespondObj? respondObj
    {
        get
        {
            var row = Type == EDialogueItemEnum.RESPOND ? Rows.getDialogRespond(Id) : null;
            if (row == null)
                Debug.LogError(Type == EDialogueItemEnum.RESPOND ? $"对话RespondId找不到：{Id}" : $"对话type类型错误：{Type}");
            return row;
        }
    }

    public EDialogueSenderEnum Sender
    {
        get
        {
            if (Type is not (EDialogueItemEnum.SHOW or EDialogueItemEnum.RESPOND))
                Debug.LogError("type为None数据错误");
            return Type == EDialogueItemEnum.SHOW ? showObj?.sender ?? EDialogueSenderEnum.NPC : EDialogueSenderEnum.SELF;
        }
    }

    /// <summary>Its text with nothing filled in.</summary>
    public string Show_Text => Key is { } key ? Text(key) : Broken;

    string? Key => Type == EDialogueItemEnum.RESPOND ? respondObj?.show_key : showObj?.show_key;

    static DialogRefObj Rows => GRefdataCoreMgr.instance.dialogRefCore;

    public void setDialogInfo(EDialogueItemEnum type, long id)
    {
        showObj = type == EDialogueItemEnum.SHOW ? Rows.getDialogShow(id) : null;
        Type = type;
        Id = id;
        if (type == EDialogueItemEnum.SHOW && showObj == null)
            Debug.LogError($"对话ShowId找不到：{id}");
    }

    /// <summary>A line takes the paragraph's phrases and its own cost; an answer its own phrases and the paragraph's cost.</summary>
    public string parseToShowText(string npc, List<Common_DialoguePhrase>? phraseList, CommonCostItem? costItemInParagraph)
    {
        if (Wording != null)
            return Wording;
        if (Key is not { } key)
            return Broken;
        if (Type == EDialogueItemEnum.SHOW)
            return DialogueUtil.parseDialoguePhrase(npc, key, phraseList, _phrases, costItem);
        return DialogueUtil.parseDialoguePhrase(npc, key, _phrases, costItemInParagraph);
    }

    public override string ToString() => $"【{Id}, {Sender}】\t{parseToShowText("", null, null)}\t{costItem}";
}
