/*
 * Shows one answer of a story, and the tip with what an answer has brought. The column fills an
 * answer with setRespond, lets it rise, and sets onClickItem only when all have risen. After a tap
 * it plays onClick on the chosen answer and onUnClick on the others, then takes them back.
 */
namespace Client.Features.Dialogues;

[Binding("gui/game_gui.qpk", "stage_dialogue_respond")]
public sealed class GGUIMonoStageDialogueRespond : GGUIMonoDialogueBar_RespondContainerItem
{
    /// <summary>The second is of answers that weren't given, when a story is watched again.</summary>
    public Color colorNormal = Color.White, colorSpecial = new(0.5f, 0.5f, 0.5f);
    public List<Graphic> listNeedChangeColor = [];
    public ClipPlayer unClickAnim, clickAnim;
    public string unClickAnimName = "", clickAnimName = "";
    public float unClickAnimTime, clickAnimTime;
}

/// <summary>An answer in a story.</summary>
[Window]
public sealed partial class GGUIWndStageDialogueRespond : AnswerWnd<GGUIMonoStageDialogueRespond>
{
    /// <summary>Null while it can't be chosen.</summary>
    public Action<GGUIWndStageDialogueRespond>? onClickItem { get; set; }

    public void setRespond(string npc, DialogueSentence sentence, CommonCostItem? costItemInParagraph, bool isSpecial)
    {
        setRespond(npc, sentence, costItemInParagraph);
        // Changes only the colour. A tap on such an answer is still passed on, and the column
        // turns it down.
        KVCNVCommon.setUIObjColor(wnd.listNeedChangeColor, isSpecial ? wnd.colorSpecial : wnd.colorNormal);
    }

    /// <summary>
    /// The column awaits this before it brings the next answer, so they rise one by one.
    /// </summary>
    public Task playMoveUp(float moveTime, float moveDisY) => this.Rise(moveTime, moveDisY);
    /// <summary>
    /// Not awaited: the column allows respondStayTime for it, whatever the length of the clip.
    /// </summary>
    public void onClick() => scope.Run(() => scope.Play(wnd.clickAnim, wnd.clickAnimName, wnd.clickAnimTime));
    public void onUnClick() => scope.Run(() => scope.Play(wnd.unClickAnim, wnd.unClickAnimName, wnd.unClickAnimTime));

    protected override void _onHideWnd()
    {
        // An answer that is used again must not keep its old handler, or it could be tapped while
        // it still rises.
        onClickItem = null;
        wnd.clickAnim.Rewind(wnd.clickAnimName);
        wnd.unClickAnim.Rewind(wnd.unClickAnimName);
    }

    [Click] void go_click() => onClickItem?.Invoke(this);
}

public sealed class GGUIMonoStageDialogueRespondReward : GGUIMonoTip
{
    public GGUIMonoIconNumItemGrid monoRewardGrid;
}

/// <summary>What an answer has brought, for a moment.</summary>
[Window]
public sealed partial class GGUIWndStageDialogueRespondReward : GGUIWndTip<GGUIMonoStageDialogueRespondReward>
{
    [Part] GGUIWndIconNumItemGrid monoRewardGrid;

    public void setData(List<Common_ItemInfo> itemList) =>
        monoRewardGrid.showItemList(itemList.ConvertAll(static item => new ItemShowData((EItemType)item.itemType, item.subId, item.count)));
}
