using static Client.Features.Consorts.EConsortPreviewState;

namespace Client.Features.Consorts;

// From one figure to the next, whose cards stand in for them meanwhile.
partial class ConsortCarousel
{
    const float TurnTime = 0.3f, TurnShare = 0.2f, Slack = 0.0001f;

    /// <summary>How many pages along the drag began.</summary>
    float _dragStart;

    bool IsBeyondEnds => _strip.Position is < -Slack or > 1 + Slack;
    float FirstPageX => _setting.maxCardWidth * Last / 2;
    float Pages => (FirstPageX - _strip.X) / _setting.maxCardWidth;

    /// <summary>The page that a release turns to, from so many pages along. A flick turns it, and so does a fifth of a page.</summary>
    /// <param name="flick">Positive towards the first page; 0 for a finger that had come to rest.</param>
    public static int PageAfter(float pages, float dragStart, float flick, int last)
    {
        var page = (int)pages;
        var share = pages % 1;
        var isFarEnough = pages > dragStart ? share > TurnShare : share >= 1 - TurnShare;
        if (flick < 0 || (flick == 0 && isFarEnough))
            page++;
        else if (flick > 0 && share == 0)
            page--;
        return Math.Clamp(page, 0, last);
    }

    /// <param name="args">The consort whose figure is seen; none for a drag that catches a turning page.</param>
    void BeginPaging(ReadOnlySpan<object?> args)
    {
        Hurry();
        var pages = args is [ConsortInfo consort] ? _strip.IndexOf(consort) : _strip.Position * Last;
        _strip.setFinalAniAll(_setting.maxCardWidth);
        _host.changeToListState();
        _strip.X = FirstPageX - pages * _setting.maxCardWidth;
        if (args.IsEmpty)
            return;
        _dragStart = pages;
        WinMsg.SendMsg(WinMsgType.ON_CONSORT_SINGEL_MOVE_START);
    }

    /// <param name="args">The last step of the finger.</param>
    void AimAtPage(ReadOnlySpan<object?> args)
    {
        var flick = args is [float step] && MathF.Abs(step) >= _setting.minV ? step : 0;
        _goal = IsBeyondEnds ? Math.Clamp((int)Pages, 0, Last) : PageAfter(Pages, _dragStart, flick, Last);
        // Behind the cards, so that the figure stands when they go.
        Body.setInfo(_strip.Things[_goal], (actor, _) => Pose(actor, speed: 1));
        if (IsBeyondEnds)
            return;
        Hurry();
        _coast = Coast.Settle((Pages - _goal) * _setting.maxCardWidth, TurnTime);
    }

    /// <summary>Slides to the chosen page, or only waits until the scroll view has sprung back from beyond an end.</summary>
    void TurnPage(float seconds)
    {
        if (_coast != null)
            _strip.X += _coast.Advance(seconds);
        if (_coast?.IsOver == false || _coast == null && IsBeyondEnds)
            return;
        ConsortInfo consort = _strip.Things[_goal];
        _card = _strip.CardOf(consort);
        Change(HIDE);
        WinMsg.SendMsg(WinMsgType.ON_CONSORT_SINGEL_MOVE_END);
        WinMsg.SendMsg(WinMsgType.ON_CONSORT_QUICK_SELECT, consort);
    }

    void EndPaging()
    {
        Relax();
        _strip.resetAll();
    }
}
