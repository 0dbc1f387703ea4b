/*
 * Turns drags and the wheel into state changes of the carousel. Over the strip a drag goes through
 * MOVE to CHECK. Under a consort's window it first only notes _dragStart; once far enough it
 * becomes MOVE_SINGLE, and its end CHECK_SINGLE.
 */
using static Client.Features.Consorts.EConsortPreviewState;

namespace Client.Features.Consorts;

// A drag moves the strip, or under a consort's window turns to the next figure.
partial class GGUIWndConsortPreviewList
{
    void BeginDrag(PointerEvent pointer)
    {
        if (!TakesDrags || IsPresenting)
            return;
        if (_isInfoShown)
            _dragStart = pointer.Position.X;
        else
            changeShate(MOVE);
    }

    /// <summary>
    /// With singleMoveDistanceCheck at 40, a drag begun at 500 turns at 541, not yet at 540.
    /// </summary>
    void Drag(PointerEvent pointer, Action follow)
    {
        if (!TakesDrags || IsPresenting)
            return;
        if (_dragStart == null && State is MOVE or MOVE_SINGLE or MOVE_LIST or IDEL)
            follow();
        else if (MathF.Abs(pointer.Position.X - (_dragStart ?? pointer.Position.X)) > wnd.singleMoveDistanceCheck)
        {
            changeShate(MOVE_SINGLE, State == CHECK_SINGLE ? [] : [_consort]);
            // Without this the page would jump by the pixels that the threshold has already used
            // up.
            wnd.customScrollRect.Grip(pointer);
            _dragStart = null;
        }
    }

    void EndDrag(PointerEvent pointer)
    {
        if (_dragStart != null)
            _dragStart = null;
        else if (State == MOVE_SINGLE)
            changeShate(CHECK_SINGLE, pointer.Delta.X);
        else if (TakesDrags && !IsPresenting && State is not (LESSEN or CHECK_SINGLE))
            changeShate(CHECK);
    }

    /// <summary>A finger on a strip that is still moving lets it glide to the nearest card.</summary>
    void Catch()
    {
        if (State == CHECK)
            Fling(0);
    }

    void Wheel(float notches)
    {
        // Only the sign counts: 3 notches fling at 1000, just as 1 does.
        if (!_isInfoShown && TakesDrags && State is NONE or IDEL or CHECK)
            Fling(MathF.Sign(notches) * WheelSpeed);
    }

    void Fling(float speed)
    {
        // Goes by way of IDEL, since the strip may already be in CHECK.
        changeShate(IDEL);
        changeShate(CHECK, speed);
    }
}
