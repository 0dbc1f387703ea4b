namespace Client.Features.Dialogues;

/// <summary>A story from its title card to its end panel.</summary>
[Page(EMainUIView.STAGE_DIALOGUE, typeof(GGUIWndStageDialogue))]
public sealed partial class GUIAddSceneStageDialogue : _A_AdditionMainUIScene
{
    EDialogueNpcEnum _type;
    long _objId, _storyId, _thing;
    StageThingRefObj? _row;
    string _name = "";

    static GGUIWndStageDialogue Window => GGUIWndStageDialogue.instance;

    [Node(
        "GQueueAddNodeStageDialogue",
        IsCanRollBackQuit = false,
        isOnlyUINode = false,
        IsStory = true,
        nodeUIView = ENodeUIView.WIN_BAZAAR_THING_DIALOGUE)]
    public void setShowParam(EDialogueNpcEnum npcEnum, long objId, long stageDialogueId, long stageThing)
    {
        _type = npcEnum;
        _objId = objId;
        _storyId = stageDialogueId;
        _thing = stageThing;
        _row = GRefdataCoreMgr.instance.stageThingRefCore.getRef(StageThingRefObj.KeyOf(npcEnum, objId, stageThing));
        _name = npcEnum == EDialogueNpcEnum.NPC ? "" : DialogueUtil.Find(npcEnum, objId)?.Name ?? "";
    }

    public void showStageDialogueStart()
    {
        _ = GGUIWndStageDialogueEnd.instance.hideWnd();
        Window.setInfo(_type, _objId, _storyId, _thing);
        _ = Offer(GGUIWndStageDialogueStart.instance);
        GGUIWndStageDialogueStart.instance.setInfo(_row, _name);
    }

    public void showStageDialogue()
    {
        Window.startDialogue();
        var isPlayed = PlayerStageDialogueComponent.instance.isShow;
        PlayerStageDialogueComponent.instance.onStageDialogueWndOpen();
        if (!isPlayed)
            ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueAddNodeStageDialogue));
    }

    public void hideStageDialogueStart() => _ = GGUIWndStageDialogueStart.instance.hideWnd();

    /// <summary>Shows how the story has ended, also when its page isn't the one that is seen.</summary>
    public void showStageDialogueEnd(List<Common_ItemInfo>? itemList)
    {
        var panel = GGUIWndStageDialogueEnd.instance;
        _ = IsShow ? Offer(panel) : Task.WhenAll(panel.load(), panel.showWnd());
        panel.setInfo(_row, _name, _type, _objId, itemList);
    }

    /// <summary>It is seen over other pages, and goes by itself.</summary>
    public void showStageDialogueUnLockTip()
    {
        var tip = GGUIWndStageDialogueUnLock.instance;
        if (!tip.isLoaded)
            _ = tip.load();
        tip.setCloseCallback(hideStageDialogueUnLock);
        _ = tip.showWnd();
    }

    public void hideStageDialogueUnLock() => GGUIWndStageDialogueUnLock.instance.forceDiscard();

    protected override void _onShowScene() => showStageDialogueStart();
}

partial class GQueueAddNodeStageDialogue
{
    /// <summary>Nobody comes back to a story.</summary>
    public override bool isEnable => false;

    public override void onCannotEscBack() => GGUIWndStageDialogue.instance.Skip();

    /// <summary>A node that is covered has quit already, and another story may be played by the time it is closed.</summary>
    public bool HasQuit { get; private set; }

    public override Task doQuitNode()
    {
        var quit = base.doQuitNode();
        if (!HasQuit)
        {
            HasQuit = true;
            // The page itself stays behind what brings none, such as a talk.
            GUIAddSceneStageDialogue.instance.hideStageDialogueStart();
            PlayerStageDialogueComponent.instance.quitStageDialogue();
        }
        return quit;
    }
}
