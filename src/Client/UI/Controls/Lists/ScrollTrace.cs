/*
 * Turns one touch of the pointer on a scroll view into one or two debug traces, built from the
 * view's state at the moment of the call.
 */
namespace Client.UI;

/// <summary>Tells in the debug output what the pointer does to lists.</summary>
public static class ScrollTrace
{
    public static void Write(ScrollView view, ScrollTouch touch, PointerEvent pointer)
    {
        // Leaves before any text is put together, so touches cost little while tracing is off.
        if (!Debug.IsTracing)
            return;
        var name = view.Object.Name;
        var place = view.Content?.AnchoredPosition;
        // A touch not named here is told as the end of a drag.
        var (step, gap, outcome) = touch switch
        {
            ScrollTouch.Press => ("OnPointerDown", "  ", "OnPointerDown"),
            ScrollTouch.Release => ("OnPointerUp", "  ", "OnPointer"),
            ScrollTouch.DragBegin => ("OnBeginDrag", " ", null),
            _ => ("OnEndDrag", "  ", "OnRealEndDrag"),
        };
        Debug.Trace(
            $"[ScrollRectFixed]{name} {step} [anchorPos:{place}] [isDraging:{view.IsDragging}]{gap}"
                + $"[pointDownFrame:{view.PressFrame}]\neventData:{pointer}");
        // DragBegin has a null outcome and stops at one trace; the others get this second one.
        if (outcome != null)
            Debug.Trace($"[ScrollRect]{name} {outcome} [isDraging:{view.IsDragging}] [contentPos:{place}]\neventData:{pointer}");
    }
}
