/*
 * Offers the player's possible answers as rows and reports which one was clicked. showResponds
 * wraps each sentence in an OfferedAnswer and passes the list to Show; a row hands its record to
 * setRespond, which fills in text and price. A click goes the other way, from the row through
 * Picked to onItemClicked, with the row as argument so that the receiver can read its Data.
 */
namespace Client.Features.Dialogues;

/// <summary>An answer on offer, with what its text is filled from.</summary>
public sealed record OfferedAnswer(string Npc, DialogueSentence Sentence, CommonCostItem? CostInParagraph);

public class GGUIMonoDialogueBar_RespondContainerItem : _A_GGUI_BasicUIWndMono
{
    public SceneObject go_click;
    public Label txt_respond, txt_consume;
    public Image image_consume;
}

public sealed class GGUIMonoDialogueBar_RespondContainer : _TKVCNVMonoContainerWnd<GGUIMonoDialogueBar_RespondContainerItem>;

/// <summary>Base of what shows an answer and its price.</summary>
public abstract class AnswerWnd<T>(T wnd) : _A_GGUI_SubWnd<T>(wnd) where T : GGUIMonoDialogueBar_RespondContainerItem
{
    public DialogueSentence? Data { get; private set; }

    public void setRespond(string npc, DialogueSentence sentence, CommonCostItem? costItemInParagraph)
    {
        // Set before the early return, so a row whose sentence has no respondObj still tells a
        // click handler which sentence it holds.
        Data = sentence;
        go.Name = $"answer_{sentence.Id}";
        if (sentence.respondObj == null)
            return;
        // Two costs meet here: costItemInParagraph only goes into the wording, while the
        // sentence's own costItem decides the icon and count.
        wnd.txt_respond.Text = sentence.parseToShowText(npc, null, costItemInParagraph);
        setIcon(sentence.costItem);
    }

    public void setIcon(CommonCostItem? costItem)
    {
        // A missing cost and a cost without an item both hide the icon and the count. The count
        // itself isn't looked at.
        wnd.image_consume.Object.Active = wnd.txt_consume.Object.Active = costItem?.item != null;
        if (costItem?.item == null)
            return;
        wnd.image_consume.Show(costItem.getItemIcon());
        wnd.txt_consume.Text = $"X {costItem.count}";
    }
}

[Window]
public sealed partial class GGUIWndDialogueBar_RespondContainerItem : AnswerWnd<GGUIMonoDialogueBar_RespondContainerItem>,
    IShows<OfferedAnswer>
{
    internal Action<GGUIWndDialogueBar_RespondContainerItem>? Picked { get; set; }

    public void Show(OfferedAnswer data) => setRespond(data.Npc, data.Sentence, data.CostInParagraph);

    [Click] void go_click() => Picked?.Invoke(this);
}

/// <summary>The answers that the player may give, one below the other.</summary>
[Window]
public sealed partial class GGUIWndDialogueBar_RespondContainer : Container<OfferedAnswer, GGUIWndDialogueBar_RespondContainerItem>
{
    public Action<GGUIWndDialogueBar_RespondContainerItem>? onItemClicked { get; set; }

    public void showResponds(string npc, IEnumerable<DialogueSentence>? respondList, CommonCostItem? costItemInParagraph) =>
        Show([.. (respondList ?? []).Select(sentence => new OfferedAnswer(npc, sentence, costItemInParagraph))]);

    /// <summary>
    /// The lambda reads onItemClicked at the click, so a handler that is set or replaced after the
    /// row was made is the one that gets called.
    /// </summary>
    protected override void _onWndInitDone() => Made += item => item.Picked = picked => onItemClicked?.Invoke(picked);
}
