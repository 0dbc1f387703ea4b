/*
 * Keeps one granted story: the server's message about it and, once loaded, its cost item, phrases
 * and history. Identity and state are read through dialogueMsg, so replacing that refreshes them
 * together. The history is filled by getDetailedDialogueInfo and then grows by addHistoryDialogue
 * as lines and answers are confirmed.
 */
namespace Client.Features.Dialogues;

/// <summary>A story that the server has granted, with what has been seen of it.</summary>
public sealed class StageDialogueInfo(Common_DialogueMsg msg)
{
    public Common_DialogueMsg dialogueMsg { get; private set; } = msg;
    public long stageDialogueId => dialogueMsg.id;
    public EDialogueNpcEnum npcEnum => dialogueMsg.objType;
    public long objId => dialogueMsg.objId;
    public long thing => dialogueMsg.thing;
    public long createdAt => dialogueMsg.createdAt;
    public bool idEnd => dialogueMsg.end;

    /// <summary>What follows has been loaded.</summary>
    public bool IsDetailed { get; private set; }
    public CommonCostItem? ItemInfo { get; private set; }
    public List<Common_DialoguePhrase>? PhraseList { get; private set; }

    /// <summary>The confirmed lines and answers, in their order.</summary>
    public List<DialogueSentence> HistoryEventDialogues { get; private set; } = [];

    /// <summary>
    /// The live list, not a copy. Loading the details again puts a new list in its place, and one
    /// fetched earlier no longer grows.
    /// </summary>
    public List<DialogueSentence> getHistoryDialogue() => HistoryEventDialogues;
    public DialogueSentence? getLastHistoryDialogue() => HistoryEventDialogues.LastOrDefault();
    public void addHistoryDialogue(DialogueSentence sentence) => HistoryEventDialogues.Add(sentence);
    public void refreshPhraseList(Common_DialoguePhraseList phrases) => PhraseList = phrases.phraseList;
    public void refreshDialogueMsg(Common_DialogueMsg newer) => dialogueMsg = newer;

    public void getDetailedDialogueInfo(Common_DialoguePhraseList phraseList, Common_DialogueItemList processed, Common_ItemInfo rndCost)
    {
        IsDetailed = true;
        ItemInfo = new(rndCost);
        HistoryEventDialogues = processed.itemList.ConvertAll(static item => new DialogueSentence(item));
        refreshPhraseList(phraseList);
    }

    public void endStageDialogue()
    {
        // Set before the message goes out, since the badge of the consorts recounts on it and
        // reads this flag.
        dialogueMsg.end = true;
        WinMsg.SendMsg(WinMsgType.ON_STAGE_DIALOGUE_END);
    }

    /// <summary>
    /// Makes the story count as unfinished and not loaded. The old history and phrases stay until
    /// the next load, and no message is sent.
    /// </summary>
    public void resetStageDialogue()
    {
        IsDetailed = false;
        dialogueMsg.end = false;
    }
}
