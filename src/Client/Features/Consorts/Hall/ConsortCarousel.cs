using static Client.Features.Consorts.EConsortPreviewState;

namespace Client.Features.Consorts;

public enum EConsortPreviewState { NONE, LESSEN, MOVE, CHECK, ENLARGE, HIDE, IDEL, RANDOM, MOVE_SINGLE, CHECK_SINGLE, MOVE_LIST }

/// <summary>
/// Moves the hall's cards: flings along the strip, the change between card and figure, turning pages, and the roll of a
/// call.
/// </summary>
public sealed partial class ConsortCarousel
{
    /// <summary>Units a second: below the first a release is no fling, and one ends at the last.</summary>
    const float PassSpeed = 200, LeastSpeed = 1000, MostSpeed = 100_000, StopSpeed = 100, Braking = 6000;

    readonly GGUIWndConsortPreviewList _host;
    readonly GGUIWndConsortPreviewContainer _strip;
    readonly GGUIMonoConsortPreviewList _setting;
    readonly StateMachine<EConsortPreviewState> _machine;
    GGUIWndConsortPreviewGridItem? _card;
    Coast? _coast;
    float _elapsed;
    int _goal;

    public ConsortCarousel(GGUIWndConsortPreviewList host, GGUIWndConsortPreviewContainer strip)
    {
        _host = host;
        _strip = strip;
        _setting = host.wnd;
        _machine = new StateMachine<EConsortPreviewState>(NONE)
            .Add(IDEL, _ => Rest())
            .Add(MOVE, _ => Hurry(), Relax)
            .Add(CHECK, Aim, Relax, lateUpdate: Snap)
            .Add(ENLARGE, BeginGrowing, EndGrowing, lateUpdate: Grow)
            .Add(HIDE, _ => ShowFigure())
            .Add(LESSEN, BeginShrinking, lateUpdate: Shrink)
            .Add(RANDOM, BeginRoll, EndRoll, lateUpdate: Roll)
            .Add(MOVE_SINGLE, BeginPaging, Relax)
            .Add(CHECK_SINGLE, AimAtPage, EndPaging, lateUpdate: TurnPage);
    }

    public EConsortPreviewState State => _machine.State;

    int Last => _strip.Things.Count - 1;

    static GGUIWndConsortBodyShow Body => GGUIWndConsortBodyShow.instance;

    public void Change(EConsortPreviewState state, params ReadOnlySpan<object?> args)
    {
        if (state != State)
        {
            _elapsed = 0;
            _coast = null;
        }
        _machine.Change(state, args);
    }

    public void LateUpdate(float seconds)
    {
        _elapsed += seconds;
        _machine.LateUpdate(seconds);
    }

    /// <summary>The card on which a release of this speed comes to rest, from so far along the strip.</summary>
    public static int CardAfter(float offset, float speed, float step, float sideWidth, int last)
    {
        if (MathF.Abs(speed) < PassSpeed)
            return Math.Clamp((int)MathF.Ceiling((offset - sideWidth) / step), 0, last);
        var cards = (offset - MathF.Sign(speed) * Coast.Reach(Pace(speed), StopSpeed, Braking)) / step;
        return (int)Math.Clamp(speed > 0 ? MathF.Floor(cards) : MathF.Ceiling(cards), 0, last);
    }

    static float Pace(float speed) => Math.Clamp(MathF.Abs(speed), LeastSpeed, MostSpeed);
    static void Hurry() => QXFrameRateController.instance.setHighFrameOpen();
    static void Relax() => QXFrameRateController.instance.setHighFrameClose();

    void Take(GGUIWndConsortPreviewGridItem? card)
    {
        _card = card;
        _host.updateCurConsort(card?.Data);
    }

    void Rest()
    {
        Take(_strip.getCurItemWnd());
        _host.refreshRedShow();
    }

    /// <param name="args">Perhaps a speed, in place of the scroll view's.</param>
    void Aim(ReadOnlySpan<object?> args)
    {
        // Beyond its ends the scroll view springs back by itself.
        if (IsBeyondEnds || Last < 1)
        {
            Change(IDEL);
            return;
        }
        Hurry();
        var speed = args is [float given] ? given : 2 * _setting.customScrollRect.Velocity.X;
        var offset = _strip.Position * _strip.TotalWidth;
        _setting.customScrollRect.StopMovement();
        _goal = CardAfter(offset, speed, _strip.Step, _strip.SideWidth, Last);
        var way = MathF.Round(offset - _goal * _strip.Step);
        _coast = MathF.Abs(speed) < PassSpeed ? Coast.Glide(way, _setting.checkTime) : Coast.Brake(way, Pace(speed), StopSpeed);
    }

    void Snap(float seconds)
    {
        _strip.X += _coast!.Advance(seconds);
        if (!_coast.IsOver)
            return;
        _strip.Position = _strip.getHorizontalNormalizedPositionbyIndex(_goal);
        Change(IDEL);
    }
}
