/*
 * Frames a story with two windows: a title card before it and a summary with rewards after it.
 * Both fill their names through GGUIMonoStageDialogueStart.Name. Leaving the card starts the
 * dialogue scene; leaving the summary closes the story and then leads on to a proposal or to the
 * next waiting story.
 */
namespace Client.Features.Dialogues;

[Binding("gui/game_gui.qpk", "win_vig_opening")]
public class GGUIMonoStageDialogueStart : _A_GGUI_BasicUIWndMono
{
    public Label txtName, txtStage, txtStageName;

    /// <param name="npcName">The key of a text.</param>
    public void Name(StageThingRefObj? stage, string npcName)
    {
        txtName.Say(npcName);
        txtStageName.Say(stage?.stage_thing_name ?? "");
        // The number through courtship and marriage together, not the stage's own; empty without a
        // stage.
        txtStage.Text = stage == null ? "" : PlayerStageDialogueComponent.instance.StageRelation.ChapterOf(stage).ToRome();
    }
}

/// <summary>The title card of a story. A tap lets that begin.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndStageDialogueStart : _A_GGUI_Wnd<GGUIMonoStageDialogueStart>
{
    public void setInfo(StageThingRefObj? stageThingRef, string npcName)
    {
        // Does nothing before the window has loaded, so it has to be called after that.
        if (isLoaded)
            wnd.Name(stageThingRef, npcName);
    }

    protected override void _onShowWndQX()
    {
        scope.TakeBackKey(_doQuitNode);
        scope.TakeNextKey(wnd.mask!);
    }

    protected override void _doQuitNode()
    {
        GUIAddSceneStageDialogue.instance.hideStageDialogueStart();
        GUIAddSceneStageDialogue.instance.showStageDialogue();
    }
}

[Binding("gui/game_gui.qpk", "win_vig_ending")]
public sealed class GGUIMonoStageDialogueEnd : GGUIMonoStageDialogueStart
{
    public Label txtStageDialogueEnd;
    public GGUIMonoCommonItemGrid monoRewardGrid;
}

/// <summary>How a story has ended, and what it has brought.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndStageDialogueEnd : _A_GGUI_Wnd<GGUIMonoStageDialogueEnd>
{
    [Part(Interval = 0.1)] GGUIWndCommonItemGrid monoRewardGrid;

    /// <summary>
    /// Set for consorts only, and read on leaving to see whether a proposal is due.
    /// </summary>
    long? _consortId;

    public void setInfo(
        StageThingRefObj? stageThingRef, string npcName, EDialogueNpcEnum npcEnum, long objId, List<Common_ItemInfo>? itemList)
    {
        if (!isLoaded)
            return;
        _consortId = npcEnum.IsConsort ? objId : null;
        wnd.Name(stageThingRef, npcName);
        wnd.txtStageDialogueEnd.Say(PlayerStageDialogueComponent.instance.ending is { Length: > 0 } ending ? ending : "#1_story_untold");
        // Null hides the grid, while an empty list shows it without items.
        _ = itemList == null ? monoRewardGrid.hideWnd() : monoRewardGrid.showWnd();
        monoRewardGrid.showItemList(itemList ?? []);
    }

    protected override void _onShowWndQX()
    {
        scope.TakeBackKey(_doQuitNode);
        scope.TakeNextKey(wnd.mask!);
    }

    protected override async void _doQuitNode()
    {
        var queue = ZRGUIQueueMgr.instance;
        // Copied before the waits below, during which setInfo could change the field.
        var consortId = _consortId;
        // A story opened through the queue is closed by its node, and the wait lets that finish
        // before anything else opens. Without a node the window removes itself.
        if (queue.Nodes.OfType<GQueueAddNodeStageDialogue>().LastOrDefault() is { } node)
        {
            queue.forceCloseNode(node);
            await node.Closed;
        }
        else
        {
            await hideWnd();
            discard();
        }
        // Proposes here only if no story is set to open the proposal; with open_dialogue above 0,
        // onDialogueAdd does it when that story arrives. After a proposal the waiting stories stay
        // queued.
        if (consortId is { } id && Courtship.Of(id) is { CanMarry: true, Row.open_dialogue: < 1 } courted)
            courted.Propose();
        else
            PlayerStageDialogueComponent.instance.playNeedShowDialogue();
    }
}
