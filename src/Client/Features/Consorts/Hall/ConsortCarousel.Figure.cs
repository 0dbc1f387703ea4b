using static Client.Features.Consorts.EConsortPreviewState;

namespace Client.Features.Consorts;

// From a card to the figure or the evening, and back.
partial class ConsortCarousel
{
    const float ShortRoll = 0.1f;

    Animator? _held;
    ConsortInfo? _called;
    ConsortSleepInfo? _evening;
    Scope? _roll;
    float _rollFrom, _rollTime;
    bool _isOpened;

    /// <summary>The way back to the strip, for a player who has asked for it while a card was growing.</summary>
    public Action? largeStateAction { get; set; }

    /// <param name="args">The card.</param>
    void BeginGrowing(ReadOnlySpan<object?> args)
    {
        Hurry();
        largeStateAction = null;
        _held = null;
        _isOpened = false;
        Take((GGUIWndConsortPreviewGridItem)args[0]!);
        _coast = Coast.Glide(_strip.Position * _strip.TotalWidth - _strip.IndexOf(_card!.Data) * _strip.Step, _setting.LRMoveTime);
        _strip.Single(_card, grows: true);
    }

    /// <summary>Lets the card grow and then brings the figure, which holds still under it until the card has gone.</summary>
    void Grow(float seconds)
    {
        _strip.X += _coast!.Advance(seconds);
        if (!_isOpened && _elapsed > _setting.largeAniTime)
        {
            _isOpened = true;
            _host.hideListStateSHow();
            Body.setInfo(_card!.Data, (actor, _) => _held = Pose(actor, speed: State == ENLARGE ? 0 : 1), _host.Sharpen);
        }
        if (!_isOpened || _elapsed <= _card!.getLargeAniTime())
            return;
        if (largeStateAction is { } back)
        {
            largeStateAction = null;
            back();
            return;
        }
        WinMsg.SendMsg(WinMsgType.ON_CONSORT_QUICK_SELECT, (ConsortInfo)_card.Data);
        Change(HIDE);
    }

    /// <summary>Lets the figure move again, even when something else cuts in, since its pool lends it to others.</summary>
    void EndGrowing()
    {
        _held?.Speed = 1;
        Relax();
    }

    Animator? Pose(SceneObject actor, float speed)
    {
        var animator = actor.Get<ShowcaseActorMono>()?.actorAnimator;
        animator?.Play(_setting.defaultAniName);
        animator?.Speed = speed;
        return animator;
    }

    void ShowFigure()
    {
        _host.refreshWnd();
        _host.changeToBodyState();
    }

    /// <param name="args">Perhaps the consort whose card is to stand in the middle.</param>
    void BeginShrinking(ReadOnlySpan<object?> args)
    {
        _strip.resetAll();
        _host.changeToListState();
        _ = Body.hideWnd();
        if (args is [ConsortInfo consort])
            _strip.Position = _strip.getHorizontalNormalizedPositionbyIndex(_strip.IndexOf(consort));
        _card = _strip.getCurItemWnd();
        if (_card != null)
            _strip.Single(_card, grows: false);
    }

    void Shrink(float seconds)
    {
        if (!(_elapsed <= _card?.getMinAniTime()))
            Change(IDEL);
    }

    /// <param name="args">Who is called, and what their evening brings.</param>
    void BeginRoll(ReadOnlySpan<object?> args)
    {
        if (args is not [ConsortInfo called, ConsortSleepInfo evening])
        {
            Change(HIDE);
            return;
        }
        _roll = _host.scope.Inner();
        _roll.TakeEyes();
        _strip.resetAll();
        _called = called;
        _evening = evening;
        _isOpened = false;
        _rollFrom = _strip.Position;
        _rollTime = _strip.getCurItemWnd()?.Data == called ? ShortRoll : _setting.randomMoveCallTime;
        _host.changeToListState();
        _ = Body.hideWnd();
    }

    void Roll(float seconds)
    {
        var left = 1 - MathF.Min(1, _elapsed / _rollTime);
        var since = _elapsed - _rollTime;
        _strip.Position = float.Lerp(_strip.getHorizontalNormalizedPositionbyIndex(_strip.IndexOf(_called!)), _rollFrom, left * left);
        if (!_isOpened && since > _setting.randomCallTime && _strip.CardOf(_called!) is { } card)
        {
            _isOpened = true;
            Take(card);
            _host.hideListStateSHow();
            _strip.Single(card, grows: true);
            GUIAddSceneConsortPreview.hideList();
            _ = GTDSceneMain.instance.enterView(GTDAddSceneConsortSleep.instance);
        }
        if (since <= _setting.randomCallTime + _setting.randomCallLarge)
            return;
        var evening = new GQueueMainNodeConsortSleep(_called!, _evening!);
        _evening = null;
        Change(IDEL);
        evening.Open();
    }

    /// <summary>Who leaves during the roll misses the evening, but not what it has brought.</summary>
    void EndRoll()
    {
        _roll?.End();
        _evening?.Tell();
    }
}
