/*
 * Presents a consort whom the player has just gained, and offers to share the news or go on to
 * their page. setInfo fills in the texts and resets sharing, and _onShowWndQX stages the actor.
 * The queue node below decides through IsRead whether the news may show again, and on quitting it
 * plays waiting dialogues and triggers the tutorial.
 */
using Client.Features.Chat;
using Client.Features.Dialogues;

namespace Client.Features.Consorts;

[Binding("gui/game_gui.qpk", "win_tribe_consort_get")]
public sealed class GGUIMonoTribeConsortGet : _A_GGUI_BasicUIWndMono
{
    public Label txName, txtDesc;
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public SceneObject btnReturn, btnGoto, btnShare;
    public List<Graphic> listSharedGray = [];
}

/// <summary>A new consort in their own surroundings. The news can be shared once.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndTribeConsortGet : _A_GGUI_Wnd<GGUIMonoTribeConsortGet>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    ConsortInfo _consort = null!;
    bool _isShared;

    [Node("GQueueAddNodeConsortGet", Type = EZRUIQueueNodeType.MAIN, NeedEnterLastNode = true, isOnlyUINode = false)]
    public void setInfo(ConsortInfo consortInfo)
    {
        _consort = consortInfo;
        wnd.txName.Text = consortInfo.getName();
        wnd.txtDesc.Say(consortInfo.consortRefObj.desc);
        SetShared(false);
        // While the scope is still live the scene is staged again here for the new consort.
        if (!scope.IsEnded)
            _onShowWndQX();
    }

    protected override void _onShowWndQX()
    {
        scope.TakeEyes();
        // The marriage effect waits for the actor, since it is started from the callback.
        monoTdShow.showWnd(_consort.consortRefObj.td_show, _consort.consortRefObj.bg_prefab,
            onActorDone: (_, _) => ConsortPlayerEffectCenter.instance.PlayerEffect(_consort.id, EConsortPlayerEffectType.MARRY));
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNode(Node);

    void SetShared(bool isShared)
    {
        _isShared = isShared;
        wnd.listSharedGray.ForEach(graphic => graphic.Grey(isShared));
    }

    [Click]
    void btnGoto()
    {
        (Node as GQueueAddNodeConsortGet)?.IsRead = true;
        // IsRead is set before this opens, so the news is already disabled when the consort's page
        // takes over.
        new GQueueMainNodeConsortInfoBody(_consort).Open();
    }

    [Click]
    void btnShare()
    {
        // The result of ShowToAll becomes the new state, so after false the player can try again.
        if (!_isShared)
            SetShared(_consort.ToShare().ShowToAll());
    }
}

partial class GQueueAddNodeConsortGet
{
    /// <summary>The player has gone on to the consort, and doesn't come back to the news.</summary>
    internal bool IsRead { get; set; }

    public override bool isEnable => base.isEnable && !IsRead;

    public override Task doQuitNode()
    {
        // The quit is started first, but the dialogues and the tutorial don't wait for it to
        // finish; the caller gets its task.
        var gone = base.doQuitNode();
        PlayerStageDialogueComponent.instance.playNeedShowDialogue();
        ConsortTutorial.Trigger(
            ETutorialTriggerType.TRIGGER_CLOSE_GET_CONSORT,
            "_init   -----关闭获得妃子界面，发送消息  TRIGGER_CLOSE_GET_CONSORT 触发下一步---");
        return gone;
    }
}
