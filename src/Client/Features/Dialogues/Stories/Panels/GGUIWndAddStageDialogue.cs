namespace Client.Features.Dialogues;

[Binding("gui/game_gui.qpk", "win_add_stage_dialogue")]
public sealed class GGUIMonoAddStageDialogue : _A_GGUI_BasicUIWndMono
{
    public Label txtNowStageName, txtNextStageName;
    public Image imageNowStage, imageNextStage;
    public SceneObject btnPlay;

    /// <summary>Seconds until it goes by itself.</summary>
    public float playTime = 2;
}

/// <summary>Tells that somebody who is being courted has come a stage closer. Their story follows.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAddStageDialogue : _A_GGUI_Wnd<GGUIMonoAddStageDialogue>
{
    [Node("GQueueAddNodeAddStageDialogue")]
    public void setInfo(EDialogueNpcEnum npcEnum, long objId, long stageDialogueId, long stageThing)
    {
        Show(stageThing - 1, wnd.txtNowStageName, wnd.imageNowStage);
        Show(stageThing, wnd.txtNextStageName, wnd.imageNextStage);

        void Show(long stage, Label name, Image icon)
        {
            if (PlayerStageDialogueComponent.instance.StageRelation.getUnHaveNpcStage(npcEnum, stage) is not { } row)
                return;
            name.Say(row.dlg_stage_name);
            if (row.stage_icon.enable())
                icon.Show(row.stage_icon);
        }
    }

    protected override void _onShowWndQX() => scope.Run(async () =>
    {
        scope.TakeEyes();
        await scope.Wait(wnd.playTime);
        _doQuitNode();
    });

    [Click("btnPlay")]
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNode(Node);
}

partial class GQueueAddNodeAddStageDialogue
{
    /// <summary>The story follows in whatever way the news is closed, unless it has failed meanwhile.</summary>
    public override void onClose()
    {
        if (!PlayerStageDialogueComponent.instance.isShow)
            return;
        var story = new GQueueAddNodeStageDialogue(npcEnum, objId, stageDialogueId, stageThing);
        Heir = story;
        story.Open();
    }
}
