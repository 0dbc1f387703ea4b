/*
 * Shows an actor together with the history of talks and leads the running talk to its end. setInfo
 * asks the server for what is missing, fills in the actor and follows the dialogue, whose
 * OnShowChanged then brings a Redraw. A tap runs NextStep, which takes the next line from the
 * database or from the prepared ones and confirms it. When no line and no answer is left,
 * TryComplete reports the talk as done. Hiding drops the subscriptions, so setInfo is needed again
 * for each show.
 */
namespace Client.Features.Dialogues;

[Binding("gui/game_gui.qpk", "win_dialogue_two"), TemplateComponent]
public sealed class GGUIMonoDialogue_Two : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnStartDialogue;
    public Label txtActorName, txtActorDesc, txtInput;
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public GGUIMonoDialogueShowGrid showGrid;
    public Label txtStageName, txtExpName, txtExp;
    public Slider sldExp;
}

/// <summary>Base of the window, which has several templates.</summary>
public abstract class Dialogue_TwoTemplate(CommonAssetPathInfo template)
    : _A_GGUI_PrefabSubWnd<GGUIMonoDialogue_Two>(UILayers.instance.Root(EKVUIWndLayer.NORMAL))
{
    protected override string _monoAssetPath => template.assetPath;
    protected override string _monoObjName => template.wndObjName;
}

/// <summary>Somebody in person, over all that the two have said to each other. A tap on that brings the next line.</summary>
[Window]
public sealed partial class GGUIWndDialogue_Two(CommonAssetPathInfo template) : Dialogue_TwoTemplate(template)
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;
    [Part] GGUIWndDialogueShowGrid showGrid;

    DialogueWithActor? _dialogue;
    Action? _onReturn, _onStart;
    /// <summary>
    /// Keeps repeated taps from sending the completion again; the next Redraw lowers it.
    /// </summary>
    bool _hasReqComplete;

    static PlayerDialogueComponent Talks => PlayerDialogueComponent.instance;

    /// <summary>To be called while the window is shown, since it fills the window at once.</summary>
    public void setInfo(EDialogueNpcEnum npcType, long actorId, Action? onReturnClick, Action? onStartDialogueClick)
    {
        DialogueUtil.regDialogueActorExp(npcType, actorId, (_, _) => ShowProgress());
        _onReturn = onReturnClick;
        _onStart = onStartDialogueClick;
        var dialogue = Talks.getDialogue(npcType, actorId);
        // Compares with the old _dialogue, so this has to come before Follow. A known id without
        // detail asks for the talk itself; otherwise the history is asked for only on a change of
        // partner with nothing open.
        if (dialogue.NeedInitDetail)
            Talks.reqDialogueItem(dialogue.Id);
        else if (dialogue != _dialogue && !dialogue.HasOpenedDialogue)
            Talks.reqDialogueHistory(npcType, actorId);
        var partner = DialogueUtil.Find(npcType, actorId);
        // Heroes may have a backdrop of their own; if it isn't valid, the partner's is used, which
        // may be null.
        var own = npcType.IsHero ? DialogueUtil.getActorBgPrefab(npcType, actorId) : null;
        monoTdShow.showWnd(DialogueUtil.getActorIndex(npcType, actorId), own.isValid() ? own : partner?.Backdrop);
        wnd.showGrid.txtWelcome.Say(partner?.Welcome ?? "");
        wnd.txtActorName.Text = DialogueUtil.getDialogueActorName(npcType, actorId);
        wnd.txtActorDesc.Text = DialogueUtil.getDialogueActorDesc(npcType, actorId);
        Follow(dialogue);
    }

    public void setOnStartDialogueClick(Action? action) => _onStart = action;
    public void _clearWnd() => showGrid.clearInfo();

    protected override void _onWndInitDoneQX()
    {
        showGrid.OnRespondItemClick = Answer;
        OnClick(wnd.showGrid.scrollRect.Object, NextStep);
        OnClick(wnd.txtInput.Object, NextStep);
    }

    protected override void _onShowWndQX()
    {
        UILayers.Raise(wnd.Object, wnd.additionLayer);
        Talks.OnAddDialogue += OnAdded;
        scope.TakeNextKey(wnd.txtInput.Object);
    }

    protected override void _onHideWnd()
    {
        Talks.OnAddDialogue -= OnAdded;
        // Needs the actor that was registered, so it comes before Follow(null) clears it.
        if (_dialogue != null)
            DialogueUtil.unRegDialogueActorExp(_dialogue.ActorType, _dialogue.ActorId);
        Follow(null);
    }

    protected override void _doQuitNode()
    {
        _ = GUIAddSceneDialogue_Two.instance.hideScene();
        _onReturn?.Invoke();
    }

    void OnAdded(DialogueWithActor added)
    {
        // Compares the actor, not the object, so a new object for the same actor takes over.
        if ((added.ActorType, added.ActorId) == (_dialogue?.ActorType, _dialogue?.ActorId))
            Follow(added);
    }

    void Follow(DialogueWithActor? dialogue)
    {
        // Taken off the old dialogue first, so that following the same one twice doesn't redraw it
        // twice.
        _dialogue?.OnShowChanged -= Redraw;
        _dialogue = dialogue;
        if (dialogue == null)
            return;
        dialogue.OnShowChanged += Redraw;
        Redraw(dialogue);
    }

    void Redraw(DialogueWithActor dialogue)
    {
        _hasReqComplete = false;
        ShowProgress();
        showGrid.setInfo(dialogue);
        wnd.btnStartDialogue.Active = dialogue.NowParagraph == null;
        wnd.txtInput.Object.Active = dialogue.NowParagraph != null && !showGrid.IsShowRespondBar;
        if (dialogue.NowParagraph is { Sentences: [] })
            NextStep();
        TryComplete();
    }

    /// <summary>Only what the template shows is asked for: not all is known of everybody.</summary>
    void ShowProgress()
    {
        if (_dialogue is not { ActorType: var type, ActorId: var id })
            return;
        wnd.txtStageName.Text = type.IsHero ? "" : DialogueUtil.getDialogueActorStageName(type, id);
        wnd.txtExpName.Text = DialogueUtil.getDialogueActorExpName(type, id);
        if (wnd.sldExp is not { Object.ActiveInHierarchy: true } bar)
            return;
        bar.Max = DialogueUtil.getDialogueActorMaxExp(type, id);
        bar.Value = DialogueUtil.getDialogueActorExp(type, id);
        wnd.txtExp.Say("#1_exp_value", DialogueUtil.getDialogueActorExp(type, id), (long)bar.Max);
    }

    void NextStep()
    {
        if (_dialogue is not { NowParagraph: not null } dialogue || showGrid.IsShowRespondBar)
            return;
        // A true result with no line adds and confirms nothing, and doesn't turn to the head lines
        // either.
        if (!dialogue.tryAddShowByRefdata(out var line))
            dialogue.addNextHeadShowToNowParagraph();
        else if (line != null)
            Talks.reqConfirmShow(dialogue.Id, line.Id);
        TryComplete();
    }

    void TryComplete()
    {
        if (_hasReqComplete || _dialogue is not { NowParagraph: not null, hasRespond: false } dialogue || dialogue.hasNextShow())
            return;
        _hasReqComplete = true;
        Talks.reqDialogueComplete(dialogue.Id);
    }

    void Answer(GGUIWndDialogueBar_RespondContainerItem item)
    {
        if (item.Data is not { } answer || _dialogue == null)
        {
            Debug.LogError("_respondItem is null");
            return;
        }
        Debug.Trace($"点击了答案：{answer}");
        // Only sends the choice; the answers stay on show until the dialogue changes.
        Talks.reqConfirmRespond(_dialogue.Id, answer.Id);
    }

    [Click]
    void btnStartDialogue()
    {
        // The row is found by the number of the actor type. No row means no cost, and the talk
        // starts at once.
        var cost = GRefdataCoreMgr.instance.dialogueOpenCostRefCore.getRef((long)(_dialogue?.ActorType ?? default))?.cost;
        // The check is asked to announce a shortage by itself, so there is nothing more to do
        // here.
        if (cost != null && !ZRGCommon.isItemEnough(cost, popNotEnough: true))
            return;
        if (cost == null || AccountSettingMgr.instance.accountSetting.IgnoreCostFameOpenDialogueTip)
            _onStart?.Invoke();
        else
            new GQueueAddNodeMesItemOneButton(
                Text("#1_cost{0}X{1}", cost.getItemName(), cost.count), false, _onStart, _doQuitNode).Open();
    }
}
