/*
 * Moves a BezierCurveLayout by drag, by the swing after a drag and by a timed move to a chosen
 * child. Drags shift it at once, while Update applies the two fades frame by frame.
 */
namespace Client.UI;

/// <summary>Lets the player turn a carousel.</summary>
[TemplateComponent]
public sealed class BezierCurveScrollView : Behaviour, IUpdate, IPointerDrag
{
    /// <summary>The multiplier is meant for frames of this length, whatever their real one.</summary>
    const float FrameTime = 1 / 60f;

    KVFloatFadeController? _damp, _focus;

    public BezierCurveLayout? bezierCurveLayout;
    public float multiplier = 0.2f, dampTime = 0.5f, dampAccTime = 0.2f, focusTime = 0.5f, focusAccTime = 0.2f;

    public void focusItemWithDamp(int index)
    {
        if (bezierCurveLayout is { } row)
        {
            // A swing still running would push the row away from its target.
            _damp = null;
            _focus = new KVFloatFadeController(row.nowPercent, row.getFocusItemPercent(index), 0, focusTime, focusAccTime);
        }
    }

    public void OnDrag(PointerEvent pointer) => Shift(pointer.Delta.X * multiplier * FrameTime);

    public void OnDragEnd(PointerEvent pointer)
    {
        // Turns the last shift into a speed per second: 30 units at multiplier 0.2 shift 0.1,
        // which in a frame of 0.02 seconds is 5. The floor of 0.001 avoids dividing by zero.
        var speed = pointer.Delta.X * multiplier * FrameTime / (float)Math.Max(Time.UnscaledDelta, 0.001);
        _damp = new KVFloatFadeController(speed, 0, 0, dampTime, dampAccTime);
    }

    public void Update()
    {
        if (_damp != null)
            Shift(_damp.curValue * (float)Time.Delta);
        if (_focus != null)
            bezierCurveLayout?.setPercent(_focus.curValue);
        // Dropped only after use, so that the final value is still applied.
        _damp = _damp is { isDone: false } ? _damp : null;
        _focus = _focus is { isDone: false } ? _focus : null;
    }

    void Shift(float way) => bezierCurveLayout?.setPercent(bezierCurveLayout.nowPercent + way);
}
