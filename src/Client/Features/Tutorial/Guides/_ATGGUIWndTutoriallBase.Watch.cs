using System.Numerics;

namespace Client.Features.Tutorial;

// A guide shares the screen with a game that goes on. It steps aside for what the game has to tell, follows what it
// points at, and gives up sooner than hold the player with nothing to press.
partial class _ATGGUIWndTutoriallBase<T>
{
    /// <summary>Seconds that a control gets to do its work before it is offered again.</summary>
    const double OutcomeTime = 1.5;

    /// <summary>Seconds in which the last press can bring something that is to be seen first.</summary>
    const float Breath = 0.1f;

    /// <summary>What has moved less than this keeps its hole.</summary>
    const float Slack = 6;

    GGUIWndGuideSpeaker? _speaker;

    /// <summary>In which it began, or where the player was set free.</summary>
    ENodeUIView _view;
    bool _isAside;

    /// <summary>The news from which the player had come to where it began.</summary>
    _AZRUIQueueBaseNode? _origin;

    /// <summary>The player has pressed, or the first step is over.</summary>
    bool _hasBegun;

    /// <summary>The player has pressed in vain while something was told, and goes on without waiting for its end.</summary>
    bool _isHurried;

    /// <summary>The player looks at what some news led to, and will be back.</summary>
    bool IsElsewhere => Queue.Nodes.Any(node => node.IsNews && node != _origin && Queue.IsCovered(node));

    /// <summary>While the player has only to watch, a window came up that waits to be closed.</summary>
    bool IsInterrupted => _step is { EndsByGame: true, nextStepBtn: null } && Queue._lastNode is { IsMainViewNode: false };

    bool IsPlayerFree => _step?.isFree == true || IsInterrupted;

    static bool IsOnline => ZRGSClientListener.instance?.isLogined == true;

    void BeginWatch()
    {
        _hasBegun = false;
        scope.HoldEyes(ERank.GUIDE);
        _origin = Queue.Nodes.LastOrDefault(static node => node.IsNews);
        ServerError.Heard += Refused;
        scope.Token.Register(() => ServerError.Heard -= Refused);
        scope.EveryFrame(Watch);
        StepAside(!IsOnline || IsElsewhere || !Moments.instance.Lets(ERank.GUIDE));

        void Refused() => GiveUp(rests: true);
    }

    void Watch()
    {
        StepAside(!IsOnline || IsElsewhere || !Moments.instance.Lets(ERank.GUIDE));
        _isHurried &= Moments.instance.IsTelling;
        if (!_isAside && _step?.triggerType is null or ETutorialTriggerType.NONE && HasLeft())
            GiveUp(rests: false);
    }

    /// <summary>The view was on its way out when the guide began, or a player who is free has gone elsewhere.</summary>
    bool HasLeft()
    {
        var view = PlayerTutorialComponent.CurrentView;
        if (_step?.isFree != true)
            return !_hasBegun && view != _view;
        if (_view == ENodeUIView.NONE)
            _view = view;
        return view != ENodeUIView.NONE && view != _view;
    }

    void StepAside(bool isAside)
    {
        _isAside = isAside;
        wnd.goAll?.Active = !isAside;
        wnd.goShield?.Active = !IsPlayerFree;
        if (isAside || IsPlayerFree)
            Queue.OpenRollBack(Moments.GuideRollBack);
        else
            Queue.CloseRollBack(Moments.GuideRollBack);
    }

    /// <summary>Ends the guide with nothing marked. The skip window stays.</summary>
    void GiveUp(bool rests)
    {
        PlayerTutorialComponent.instance.GiveUp(rests);
        _ = hideWnd();
    }

    void AwaitOutcome() => _clicksFrom = Time.Real + OutcomeTime;

    static PlayerConditionGroupObj? UntilOf(GGUIMonoTutorialWndStepObj? step) =>
        step is null or { until: "" } ? null : PlayerConditionGroupObj.readConditionGroupList(step.until, "stepC");

    static bool IsReached(GGUIMonoTutorialWndStepObj step, PlayerConditionGroupObj? until) =>
        until?.IsEnable() == true || step.untilSeen.Split(' ').Any(static node => UITree.Find(node) != null);

    async Task Present(GGUIMonoTutorialWndStepObj step, Scope life)
    {
        var until = UntilOf(step);
        // Where that is reached already, nobody need wait for what may be left out before it.
        var goal = step.isOptional ? wnd.stepList.ElementAtOrDefault(curStepIndex + 1) : null;
        var goalUntil = UntilOf(goal);
        var words = PlayerTutorialComponent.instance.InTurn(step.says);
        var isNear = false;
        var isTold = false;
        var shown = 0.0;
        var kept = 0.0;
        Rect? lit = null;
        step.goReady?.Active = false;
        if (step.says == "")
            _ = _speaker?.hideWnd();
        await life.Wait(Math.Max(step.delayInitMoveMaskTime, Breath));
        var dealer = ReadRect(step, out var isMasked);
        for (; ; await life.NextFrame())
        {
            if (!_isAside && (IsReached(step, until) || step.lasts > 0 && shown >= step.lasts || step.isOptional && kept > step.patience
                || goal?.EndsByGame == true && IsReached(goal, goalUntil)))
            {
                _dealBtnClick(0);
                return;
            }
            // What the last step has brought is told first.
            var isKept = _isAside || !isTold && !_isHurried && Moments.instance.IsTelling;
            // His last words are out of date by then.
            if (isKept && _speaker?.isShow == true)
                _ = _speaker.hideWnd();
            var isSeen = !isKept && !GUIAddSceneCloudBridge.instance.IsOver;
            if (isSeen && !isNear)
                isNear = step.Spot?.Approach() != false;
            var isPlaced = isSeen && isNear && _initMovementMask(step, dealer);
            var isReady = isPlaced && Time.Real >= _clicksFrom;
            var hole = isPlaced && isMasked ? step.MoveMaskRect?.BoundsIn(UIRoot.Current.Rect) : null;
            step.goReady?.Active = isReady;
            _speaker?.Await(isReady && step.isRead);
            Light(step, hole, ref lit);
            if (!isTold && isSeen && (isPlaced || !isMasked) && step.says != "")
                _speaker?.Say(words, step.gesture, hole, step.isHigh);
            isTold = isSeen && (isTold || isPlaced || !isMasked);
            // Beside a story or a battle it would seem to skip that.
            GGUIWndSkinTutorial.instance.Offer(isTold && !step.isFree && step.says != "", hole, _speaker?.Height ?? 0);
            shown += isKept ? 0 : Time.UnscaledDelta;
            // The back key itself is held back. In the next frame no other hears it.
            if (isReady && step.Spot?.IsWayBack == true && World.Current.Input.WentDown(Key.Escape))
            {
                await life.NextFrame();
                _OnBtnClick();
            }
            var canAct = isReady && (step.nextStepBtn != null || step.dragInfo.Count > 0);
            kept = !isSeen || IsPlayerFree || canAct ? 0 : kept + Time.UnscaledDelta;
            if (kept > step.patience && !step.isOptional)
            {
                Log.Warning($"{objName} waits in vain at step {curStepIndex}");
                GiveUp(rests: true);
                return;
            }
        }
    }

    /// <param name="isMasked">False too where the text can't be read.</param>
    static _ATutorialNoticeRectDealer? ReadRect(GGUIMonoTutorialWndStepObj step, out bool isMasked)
    {
        isMasked = step is { isMoveMaskEnable: true, MoveMaskRect: not null };
        try
        {
            return step.moveMaskRectStr == "" ? null : _ATutorialNoticeRectDealer.readRectDealer(step.moveMaskRectStr);
        }
        catch (FormatException fault)
        {
            Log.Error("the rectangle of a guide", fault);
            isMasked = false;
            return null;
        }
    }

    /// <returns>False while what the step points at isn't there.</returns>
    static bool _initMovementMask(GGUIMonoTutorialWndStepObj step, _ATutorialNoticeRectDealer? dealer)
    {
        if (step.MoveMaskRect is { } rect && dealer != null && dealer.getRect(out var area) && !area.IsEmpty)
        {
            rect.LocalScale = Vector3.One;
            rect.AnchoredPosition += area.Center + UIRoot.Current.Rect.LocalRect.Min - rect.BoundsIn(UIRoot.Current.Rect).Center;
        }
        return step.Spot?.Follow() != false;
    }

    /// <param name="lit">The hole that the mask has, from the lower left corner of the canvas, whose height may change.</param>
    static void Light(GGUIMonoTutorialWndStepObj step, Rect? hole, ref Rect? lit)
    {
        if (hole is not { } area)
        {
            lit = null;
            _discardMovementMask(step);
            return;
        }
        var all = UIRoot.Current.Rect.LocalRect;
        var wanted = Rect.FromCorners(area.Min - all.Min, area.Max - all.Min + all.Size);
        if (lit is { } old && Vector2.Distance(old.Min, wanted.Min) + Vector2.Distance(old.Max, wanted.Max) < Slack)
            return;
        if (lit == null)
            _ = GGUIAddSceneMovementMask.instance.enterScene(step);
        if (!GGUIAddSceneMovementMask.instance.IsShow)
            return;
        GGUIWndMovementMask.instance.foucsTarget(step.MoveMaskRect);
        lit = wanted;
    }

    static void _discardMovementMask(GGUIMonoTutorialWndStepObj step) => GGUIAddSceneMovementMask.instance.quitScene(step);
}
