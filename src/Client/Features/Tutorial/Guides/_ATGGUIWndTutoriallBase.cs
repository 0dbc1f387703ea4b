/*
 * Runs a guide window from show to hide. Showing it waits for the start signal, then
 * _stepCrossFade leaves the current step, checks whether it was the last and enters the next.
 * Clicks on a step's button come through _OnBtnClick and game messages through _onTutorialTrigger
 * or _onDealNextStepButtonClick; these paths meet in _dealBtnClick, which runs the click effects
 * and moves on. _step, curStepIndex and _stepLife change together, so a step has to be left
 * through LeaveStep before another is entered. Effects can move the guide while they run, which is
 * why callers compare _step before and after.
 */
using System.Numerics;

namespace Client.Features.Tutorial;

/// <summary>
/// Plays the steps of a guide. Each waits for a click, a drop or something that happens in the game; the effects that the
/// template names do the work, and only they mark a tutorial done.
/// </summary>
public abstract partial class _ATGGUIWndTutoriallBase<T>(string assetPath, string objName)
    : _A_GGUI_Wnd<T>(EKVUIWndLayer.TOP) where T : GGUIMonoTutorialWnd
{
    /// <summary>
    /// In seconds. The timer goes on repeating, but _isStarted turns the later calls into nothing.
    /// </summary>
    const double LatestStart = 2;

    /// <summary>
    /// A static field of a generic class exists once per type argument, so guides share this only
    /// if they have the same T.
    /// </summary>
    static readonly Static<KVResObjSingleContainer> s_voice = new(static () => new());

    /// <summary>
    /// Null before the first step and between steps. Handlers keep a copy and compare it to learn
    /// whether something else has moved the guide on.
    /// </summary>
    GGUIMonoTutorialWndStepObj? _step;

    /// <summary>The life of the step's delay, listener and drags.</summary>
    Scope _stepLife = new();
    /// <summary>
    /// The Time.Real before which clicks and skipping are ignored. Messages from the game get round
    /// it by passing 0 to _dealBtnClick.
    /// </summary>
    double _clicksFrom;
    bool _isStarted;

    /// <summary>-1 before the first.</summary>
    public int curStepIndex { get; private set; } = -1;

    /// <summary>Where the pointer last was in a drag, in pixels.</summary>
    public Vector2 DragPos { get; private set; }

    protected override string _monoAssetPath => assetPath;
    protected override string _monoObjName => objName;

    /// <summary>Who can wave it away may also do at once what it speaks of.</summary>
    bool IsHint => wnd.skipBtn?.ActiveInHierarchy == true;

    static ZRGUIQueueMgr Queue => ZRGUIQueueMgr.instance;

    public void stepCrossFade() => _stepCrossFade();

    public void _rollStepBack()
    {
        if (getGameObj() == null)
            return;
        LeaveStep();
        _enterNewStep(isForward: false);
    }

    public bool OnGuideVoiceLoaded(_ATKVObjResObj<SceneObject>? voice)
    {
        voice?.createObj(s_voice.Value);
        return voice != null;
    }

    /// <summary>Does nothing: the guides have no voices yet.</summary>
    public void LoadGuideVoice(int mainId, int subId, Action? done) { }

    /// <returns>Whether the step is set up.</returns>
    protected abstract bool beforeEnterNewStep();
    protected abstract void afterEnterNewStep();

    protected virtual void _stepCrossFade()
    {
        if (getGameObj() == null)
            return;
        // At the start there is no step to leave, so the end check is skipped. With an empty list
        // it would otherwise hold at once (-1 is not less than -1) and run the end effects of a
        // guide that never played.
        var hadStep = _step != null;
        LeaveStep();
        if (hadStep && _checkEndofTutorial())
            return;
        s_voice.Value.discard();
        _enterNewStep(isForward: true);
    }

    /// <summary>
    /// Distinct gives a button shared by several steps one handler, so that one click isn't dealt
    /// with several times. Which step the click belongs to is decided later, from _step.
    /// </summary>
    protected override void _onWndInitDoneQX()
    {
        // The control beneath hears its click in the same frame.
        foreach (var button in wnd.stepList.Select(static step => step.nextStepBtn?.Object).Distinct())
            KVCNVCommon.combineBtnClick(button, _OnBtnClick, oneClickPerFrame: false);
        OnClick(wnd.skipBtn, _onSkipBtnClick);
        OnClick(wnd.goShield, () => _isHurried = true);
        _speaker = wnd.monoSpeaker == null ? null : new(wnd.monoSpeaker);
    }

    protected override void _onShowWndQX()
    {
        // The window can be shown again, and a flag left from last time would keep the guide from
        // starting.
        _isStarted = false;
        _view = PlayerTutorialComponent.CurrentView;
        QXGame.instance.openIsInTutorial();
        Queue.CloseRollBack(Moments.GuideRollBack);
        On(WinMsgType.TRIGGER_TUTORIAL_START, _ => _onTriggerTutorialStart());
        On(WinMsgType.TUTORIAL_DEAL_NEXT_STEP_BUTTON, _onDealNextStepButtonClick);
        BeginWatch();
        // Equal serials mean that the start message for the present node has already gone out and
        // won't be heard here, so the guide starts at once. Otherwise it waits for the message, or
        // for the timer if none comes.
        if (Queue.nodeChgSerialize == PlayerTutorialComponent.instance.nodeChgTriggerTutorialSerialize)
            _onTriggerTutorialStart();
        else
            scope.Every(LatestStart, _onTriggerTutorialStart);
    }

    protected override void _onHideWndQX()
    {
        // Leaves the step first, so its leave effects also run when the guide is hidden halfway.
        _resetData();
        // Needed here too, because a guide can be hidden before any click has opened it.
        Queue.OpenRollBack(Moments.GuideRollBack);
        // The next guide waits until this one has gone, and the notices that it has held back have been seen.
        PlayerTutorialComponent.instance.Quietly(QXGame.instance.closeIsInTutorial);
        PlayerTutorialComponent.instance.TriggerSoon();
    }

    protected override void _onDiscard() => s_voice.Value.discard();

    static void Run(string? effects) => PlayerEffectSerializeInfo.readEffectListAndCalculate(effects);
    static bool Holds(string condition) => condition == "" || PlayerConditionGroupObj.readConditionGroupList(condition, "stepC").IsEnable();

    void _onTriggerTutorialStart()
    {
        if (_isStarted)
            return;
        _isStarted = true;
        _stepCrossFade();
    }

    void _enterNewStep(bool isForward)
    {
        if (wnd.stepList.Count == 0)
        {
            Debug.LogError($"The guide {assetPath}:{objName} is missing or has no steps");
            // Resting keeps the same broken guide from being picked again until the queue has
            // moved on.
            GiveUp(rests: true);
            return;
        }
        curStepIndex += isForward ? 1 : -1;
        _hasBegun |= curStepIndex > 0;
        // Rolling back from step 0 takes the index to -1; the clamp keeps the list access in
        // range.
        var step = wnd.stepList[Math.Clamp(curStepIndex, 0, wnd.stepList.Count - 1)];
        _step = step;
        Debug.Trace($"[Tutorial]_enterNewStep  进入新阶段的Go显隐控制, _next:   {isForward} ,  当前引导步骤下标,   _m_iCurStepIndex： {curStepIndex}");
        // When the subclass answers false, the delay, listener and drags are not set up, but the
        // step's effects below still run.
        if (beforeEnterNewStep())
            _stepDeal(step);
        if (step.stepDealFunc == null)
            Debug.LogError("can not find StepStr,check Monownd's stepList.");
        // Comes last because the effects may end this step at once, and LeaveStep must then find
        // everything in place to undo.
        Run(step.stepDealFunc);
    }

    void _stepDeal(GGUIMonoTutorialWndStepObj step)
    {
        var life = scope.Inner();
        // Stored before anything is tied to it, so that LeaveStep can end it whatever happens
        // further on.
        _stepLife = life;
        if (step.isFree)
            _view = ENodeUIView.NONE;
        _clicksFrom = Time.Real + step.delayClickResponseTime;
        if (step.delayClickResponseTime > 0)
            Debug.Trace(
                $"[Tutorial]stepDeal  进入新阶段，当前步骤配置了 点击事件的延迟响应时间(秒)  :  {step.delayClickResponseTime},     "
                    + $"_m_fNextClickCanResponseTime : {_clicksFrom},  当前时间： {Time.Real}");
        if (step.audioId != 0)
            PlayerAudioMgr.instance.playClip(step.audioId);
        if (step.triggerType != ETutorialTriggerType.NONE)
        {
            Debug.Trace(
                $"[Tutorial]stepDeal  进入新阶段，当前有触发配置，注册监听消息的回调。:   {step.triggerType} ,  "
                    + $"引导预制体:  {objName}，当前引导步骤下标： {curStepIndex}");
            WinMsg.RegisterMsg(WinMsgType.CONTROL_TUROTIAL_SETP, _onTutorialTrigger);
        }
        if (step.buriedPointID > 0)
            EvenTrackingListener.instance.sendStepReport(step.buriedPointID, "引导", true);
        // Hiding goes before showing, so an object in both lists ends up visible. LeaveStep does
        // it the other way round, and there such an object ends up hidden.
        step.disableGo.ShowIf(false);
        step.enableGo.ShowIf(true);
        step.dragInfo.ForEach(drag => AllowDrag(drag, life));
        if (step is { isRead: true, nextStepBtn: { } next })
            life.TakeNextKey(next.Object);
        life.Run(() => Present(step, life));
        afterEnterNewStep();
    }

    void LeaveStep()
    {
        if (_step is not { } step)
            return;
        // Cleared before the leave effects run: if they lead back here, the second call finds no
        // step and does nothing.
        _step = null;
        _stepLife.End();
        _discardMovementMask(step);
        WinMsg.UnregisterMsg(WinMsgType.CONTROL_TUROTIAL_SETP, _onTutorialTrigger);
        step.exitEnableGo.ShowIf(true);
        step.exitDisableGo.ShowIf(false);
        Run(step.leaveDealFunc);
    }

    void _OnBtnClick()
    {
        if (_step is not { } step || Time.Real < _clicksFrom)
            return;
        _hasBegun = true;
        // A button that closes its window goes back, which the player can't do otherwise.
        Queue.OpenRollBack(Moments.GuideRollBack);
        if (IsHint && step is { isRead: true, isMoveMaskEnable: true })
            step.Spot?.PressThrough();
        else
            step.Spot?.Press();
        // The press may itself have moved the guide on or closed it. Going further would then use
        // up a step that the player hasn't seen.
        if (_step != step)
            return;
        if (step.EndsByGame)
        {
            AwaitOutcome();
            return;
        }
        // A key presses nothing under the mouse, and a tap on the clerk's letter nothing that this hides.
        var canPress = step.isRead && World.Current.Input.Pointer.WentUp && _speaker?.IsUnderPointer != true;
        // canPress is worked out before this call, since afterwards _step is already the next one.
        _dealBtnClick(_clicksFrom);
        // Who has pressed at once what the next step asks for needn't do it twice.
        if (canPress && _step?.Spot is { isPressed: true } next && next.IsUnderPointer())
        {
            // Waives the next step's delay, which would reject the repeated call. Entered at 10.0
            // with a delay of 0.5, the step would take clicks from 10.5; now it takes this one.
            // The call can repeat itself through several steps.
            _clicksFrom = Time.Real;
            _OnBtnClick();
        }
    }

    void _dealBtnClick(double acceptedFrom)
    {
        Debug.Trace(
            $"[Tutorial]_dealBtnClick  按钮点击事件 点击后进入下一步，点击可响应的时间   _nextClickCanResponseTime:   {acceptedFrom},    "
                + $"Time.realtimeSinceStartup:   {Time.Real}");
        if (curStepIndex < 0 || curStepIndex >= wnd.stepList.Count || Time.Real < acceptedFrom)
            return;
        var step = _step;
        if (step == null)
            Debug.LogError(
                $"【{Time.Frame}】Error, _dealBtnClick   _m_oCurStepObj == null,   goName:  {objName},  "
                    + $"_m_iCurStepIndex:   {curStepIndex}, curTutorialId:  {PlayerTutorialComponent.instance.curTutorialId} ");
        // What the effects set off must not end the step a second time.
        WinMsg.UnregisterMsg(WinMsgType.CONTROL_TUROTIAL_SETP, _onTutorialTrigger);
        // The first entry whose condition holds wins, so the order of the list matters;
        // clickDealFunc is the fallback.
        Run(step?.clickPreDealFunc.Find(static one => Holds(one.tutorialCondition))?.tutorialDealFunc ?? step?.clickDealFunc);
        // Moves on only if the effects haven't done so already, or a step would be skipped.
        if (_step == step)
            _stepCrossFade();
    }

    void _onTutorialTrigger(object?[] told)
    {
        if (told is not [ETutorialTriggerType trigger])
            return;
        Debug.Trace($"[Tutorial]_onTutorialTrigger  在触发教程事件的时候进行的处理, ETutorialTriggerType:   {trigger}");
        if (trigger == ETutorialTriggerType.FAIL)
        {
            // Replays the step. In a guide of three, a failure at index 2 makes it 1, so the end
            // check doesn't hold, and entering forward brings it back to 2.
            curStepIndex--;
            _stepCrossFade();
        }
        else if (trigger == _step?.triggerType)
            _dealBtnClick(0);
    }

    void _onDealNextStepButtonClick(object?[] told)
    {
        // A message meant for another step is ignored, so a late one can't skip the step now
        // showing.
        if (told is [int index] && index == curStepIndex)
            _dealBtnClick(0);
    }

    void _onSkipBtnClick()
    {
        if (Time.Real < _clicksFrom)
            return;
        Run(wnd.skipTurotialEndFunc);
        _ = hideWnd();
    }

    bool _checkEndofTutorial()
    {
        // With three steps, only leaving index 2 or beyond ends the guide. The end effects run
        // before the window is hidden, while curStepIndex still names the last step.
        if (curStepIndex < wnd.stepList.Count - 1)
            return false;
        Debug.Trace(
            $"[Tutorial]_checkEndofTutorial  引导   {objName}  最后一步,  当前步骤下标_m_iCurStepIndex:   {curStepIndex}，"
                + $"最大步骤下标： {wnd.stepList.Count - 1}");
        if (wnd.turotialEndFunc != "")
            Debug.Trace($"[Tutorial]_tutorialEndDeal  本阶段教程结束的事件处理,  turotialEndFunc:   {wnd.turotialEndFunc}，当前引导步骤下标： {curStepIndex}");
        Run(wnd.turotialEndFunc);
        _ = hideWnd();
        return true;
    }

    void _resetData()
    {
        LeaveStep();
        // Entering forward adds one, so the next showing begins at step 0.
        curStepIndex = -1;
    }
}
