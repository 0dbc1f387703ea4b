/*
 * Holds one talk: its lines, the time it began, its phrases and the cost that its lines share.
 */
namespace Client.Features.Dialogues;

/// <summary>One talk with somebody: its lines so far, and what they share.</summary>
public sealed class DialogueParagraph(List<DialogueSentence> sentences, long time)
{
    public DialogueParagraph(Common_DialogueInfo info) : this([], info.createdAt)
    {
        // The cost has to be set before the lines are built, because each takes costItem; the
        // other way round they would get null.
        setCostItem(info.rndCost);
        Sentences = info.processed.ConvertAll(item => new DialogueSentence(item, costItem));
        PhraseList = info.phrase;
    }

    public List<DialogueSentence> Sentences { get; set; } = sentences;
    public DateTime CreateTime { get; set; } = TimeUtil.FromUTCMilliseconds(time);
    public List<Common_DialoguePhrase>? PhraseList { get; set; }
    public CommonCostItem? costItem { get; private set; }

    public void setCostItem(Common_ItemInfo? cost) => costItem = new(cost);
}
