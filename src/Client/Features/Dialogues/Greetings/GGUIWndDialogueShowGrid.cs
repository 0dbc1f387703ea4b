/*
 * Lays a dialogue out as chat rows. setInfo turns each talk into a time row and a row per line,
 * adds one for the answers if they are due, and scrolls to the end. Each row widget shows one of
 * three forms, depending on which of sentence and answers its data hold. Clicks on an answer
 * travel from the row's container through the grid to OnRespondItemClick.
 */
namespace Client.Features.Dialogues;

/// <summary>A row of a history: the time at which a talk began, one of its lines, or the answers that it waits for.</summary>
public sealed record GGUIWndDialogueShowGridItemData(
    DialogueWithActor dialogue, DialogueParagraph paragraph, DialogueSentence? sentence = null, List<DialogueSentence>? Answers = null);

public sealed class GGUIMonoDialogueShowGridItemInfo : _A_GGUI_BasicUIWndMono
{
    public Image sptHead;
    public Label txtContent;
}

public sealed class GGUIMonoDialogueBar_Time : _A_GGUI_BasicUIWndMono
{
    public Label txtTime;
}

public sealed class GGUIMonoDialogueShowGridItem : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoDialogueShowGridItemInfo selfInfo, otherInfo;
    public GGUIMonoDialogueBar_Time timeBar;
    public GGUIMonoDialogueBar_RespondContainer container_respond;
}

public sealed class GGUIMonoDialogueShowGrid : _TGGUIMonoCustomHeightVerticalGrid<GGUIMonoDialogueShowGridItem>
{
    /// <summary>Seen before the first talk.</summary>
    public Label txtWelcome;
}

[Window]
public sealed partial class GGUIWndDialogueShowGridItem : _A_GGUI_SubWnd<GGUIMonoDialogueShowGridItem>,
    IShows<GGUIWndDialogueShowGridItemData>
{
    [Part] GGUIWndDialogueBar_RespondContainer container_respond;

    internal GGUIWndDialogueBar_RespondContainer Answers => container_respond;

    public void Show(GGUIWndDialogueShowGridItemData data)
    {
        var (dialogue, paragraph, sentence, answers) = data;
        // Without a sentence this picks otherInfo, so both lines below also test the sentence
        // before showing a bubble.
        var side = sentence?.Sender == EDialogueSenderEnum.SELF ? wnd.selfInfo : wnd.otherInfo;
        wnd.selfInfo.Object.Active = sentence != null && side == wnd.selfInfo;
        wnd.otherInfo.Object.Active = sentence != null && side == wnd.otherInfo;
        wnd.container_respond.Object.Active = answers != null;
        wnd.timeBar.Object.Active = answers == null && sentence == null;
        if (sentence != null)
        {
            side.sptHead.Show(DialogueUtil.getHeadSpriteIndex(sentence.Sender, dialogue.ActorType, dialogue.ActorId));
            side.txtContent.Text = sentence.parseToShowText(dialogue.getActorName(), paragraph.PhraseList, paragraph.costItem);
        }
        else if (answers != null)
            container_respond.showResponds(dialogue.getActorName(), answers, paragraph.costItem);
        else
            wnd.timeBar.txtTime.Text = TimeUtil.DateTime2StringMDYHMS(paragraph.CreateTime);
    }
}

/// <summary>All talks with somebody as a chat, the latest line at its foot.</summary>
[Window]
public sealed partial class GGUIWndDialogueShowGrid : CustomHeightGrid<GGUIWndDialogueShowGridItemData, GGUIWndDialogueShowGridItem>
{
    public Action<GGUIWndDialogueBar_RespondContainerItem>? OnRespondItemClick { get; set; }
    /// <summary>
    /// Answers are only added as the last row, so the end of the list is enough; an empty list
    /// gives false.
    /// </summary>
    public bool IsShowRespondBar => Things is [.., { Answers: not null }];

    public void setInfo(DialogueWithActor dialogue)
    {
        List<GGUIWndDialogueShowGridItemData> rows = [];
        // A talk with 3 lines gives 4 rows: the time first, then the lines in order.
        foreach (var paragraph in dialogue.AllParagraphList)
            rows.AddRange([
                new(dialogue, paragraph),
                .. paragraph.Sentences.Select(line => new GGUIWndDialogueShowGridItemData(dialogue, paragraph, line)),
            ]);
        // Answers wait until the lines are used up; while hasNextShow holds, a tap brings the next
        // line instead.
        if (dialogue is { hasRespond: true, NowParagraph: { } now } && !dialogue.hasNextShow())
            rows.Add(new(dialogue, now, Answers: dialogue.RespondList));
        // Null stands for a history not yet known, an empty list for one known to be empty.
        Show(dialogue.HasDetail ? rows : null);
        scrollMoveToBottom();
    }

    public void clearInfo() => clearAll();
    public void scrollMoveToBottom() => moveToBottom();

    /// <summary>
    /// The property is read at the click, so a handler set after the row was made still gets it.
    /// </summary>
    protected override void _onWndInitDone() => Made += row => row.Answers.onItemClicked = answer => OnRespondItemClick?.Invoke(answer);
}
