/*
 * Stages a consort's visit: a greeting scene, and over it a window with her name, description and
 * experience. Open looks the consort up and queues the page, whose setShowParam must store her
 * before the scene is shown. The page then starts the shared dialogue scene and, in its callback,
 * brings up the window and fills it. From there the window refreshes itself when consort
 * attributes change.
 */
using Client.Features.City;
using Client.Features.Dialogues;

namespace Client.Features.Consorts;

/// <summary>A consort comes to greet the player, who may begin a talk.</summary>
[Page(EMainUIView.CONSORT_CALL, typeof(GGUIWndResBar))]
public sealed partial class GUIAddSceneConsortCall : _A_AdditionMainUIScene
{
    ConsortInfo _consort = null!;

    public override bool quitWhenHide => true;

    [JumpTarget(EMainNodeEffectOp.CONSORT_GREET)]
    internal static void Open(long consortId)
    {
        // An id that the player's consorts don't include opens nothing.
        if (PlayerConsortComponent.instance.getConsortInfo(consortId) is { } consort)
            new GQueueConsortCall(consort).Open();
    }

    [Node("GQueueConsortCall", View = EZRUIQueueUIViewType.NONE)]
    public void setShowParam(ConsortInfo consortInfo) => _consort = consortInfo;

    /// <summary>
    /// Hands the dialogue scene the way back, the start of the talk and a callback that brings up
    /// the window.
    /// </summary>
    protected override void _onShowScene() =>
        GUIAddSceneDialogue_Two.instance.showSceneConsortGreet(_consort.id, ZRGUIQueueMgr.instance.DoUIRollBackByEsc, BeginTalk, async () =>
        {
            // Awaited before setInfo, because Refresh does nothing on a window that isn't loaded.
            await Offer(GGUIWndConsortCall.instance);
            GGUIWndConsortCall.instance.setInfo(_consort);
        });

    /// <summary>
    /// The hiding runs on by itself; nothing here waits for its end.
    /// </summary>
    protected override void _onHideScene() => _ = GUIAddSceneDialogue_Two.instance.hideScene();

    void BeginTalk()
    {
        // A dialogue already open with her isn't requested a second time.
        if (!PlayerDialogueComponent.instance.hasOpenedDialogue(EDialogueNpcEnum.CONSORT, _consort.id))
            PlayerDialogueComponent.instance.reqDialogueEntryConsort(_consort.id);
    }
}

[Binding("gui/game_gui.qpk", "win_consort_call")]
public sealed class GGUIMonoConsortCall : _A_GGUI_BasicUIWndMono
{
    public Label txtActorName, txtActorDesc, txtStageName, txtExpName, txtExp;
}

/// <summary>Who it is that greets, and how far the next level is.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndConsortCall : _A_GGUI_Wnd<GGUIMonoConsortCall>
{
    ConsortInfo? _consort;

    public void setInfo(ConsortInfo consortInfo)
    {
        _consort = consortInfo;
        Refresh();
    }

    [Listen(WinMsgType.ON_CONSORT_ATTR_CHANGE)]
    void Refresh()
    {
        // A change message can come before setInfo or before the window is loaded; setInfo calls
        // Refresh itself.
        if (_consort == null || !isLoaded)
            return;
        wnd.txtActorName.Text = _consort.getName();
        wnd.txtStageName.Say("#1_consort_stage_close");
        wnd.txtActorDesc.Say(_consort.consortRefObj.desc);
        wnd.txtExpName.Say("#1_dialogue_consort_exp_name");
        wnd.txtExp.Say(
            _consort.IsAtTopLevel ? "#1_max" : "#1_{0}/{1}",
            _consort.ConsortExp.ToLargeString(), _consort.NextConsortLevelRef.need_exe.ToLargeString());
    }

    [Listen(WinMsgType.ON_CONSORT_DIALOG_END)]
    void Tell(GS2GC_008_056_OnConsortDlgEnd end)
    {
        // The end of another consort's dialogue is passed over, and so is any that comes before
        // setInfo, as null equals no id.
        if (end.consortId == _consort?.id)
            CenterTip.Show("#1_add_consort_exp", end.addExp);
    }
}
