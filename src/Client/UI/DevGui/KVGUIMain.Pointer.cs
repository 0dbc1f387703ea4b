/*
 * Turns the pointer's state in each frame into calls on windows. FollowPointer handles the move
 * first, which settles the hovered stage, then a drag, then a press and at last a release. A
 * captured window gets moves, presses and releases in place of the hovered stage, while a drag
 * looks for its target by itself. A window that takes a press is entered by _KVGUISetMouseDownWnd,
 * and only buttons entered there have their release passed on.
 */
using System.Numerics;

namespace Client.UI;

/// <summary>Which window has the pointer, and what its buttons do.</summary>
public sealed partial class KVGUIMain
{
    /// <summary>Seconds within which a second click makes a double click.</summary>
    const double DoubleClickTime = 0.5;

    readonly record struct Click(KVGUIBaseWnd Wnd, double Time);

    // For each button.
    readonly KVGUIBaseWnd?[] _pressed = new KVGUIBaseWnd?[Enum.GetValues<EKVGUIOpButtonType>().Length];
    readonly Click?[] _lastClicks = new Click?[Enum.GetValues<EKVGUIOpButtonType>().Length];
    /// <summary>
    /// The first two are set from hit tests on stages, but during a capture _hovered is the
    /// capturing window's topmost one. While it is set, drawing holds the mouse back from what lies
    /// below.
    /// </summary>
    KVGUIBaseWnd? _hovered, _dragHovered, _capture;

    /// <summary>The buttons whose press a window took and that are still held.</summary>
    public EKVGUIOpButtonType opBtnPressState { get; private set; }

    internal static Vector2 Pointer => KVInputControl.instance.getBtnScreenPos(EKVGUIOpButtonType.OP_BTN);

    public bool KVGUIGetMouseBtnPressStat(EKVGUIOpButtonType btn) => (opBtnPressState & btn) != 0;

    /// <returns>False if another window has the pointer.</returns>
    public bool KVGUISetCapture(KVGUIBaseWnd? wnd)
    {
        // The holder may ask again and gets true; null is refused.
        if (wnd == null || _capture != null && _capture != wnd)
            return false;
        _capture = wnd;
        return true;
    }

    /// <returns>False if another window has the pointer.</returns>
    public bool KVGUIReleaseCapture(KVGUIBaseWnd wnd)
    {
        if (_capture != null && _capture != wnd)
            return false;
        _capture = null;
        return true;
    }

    /// <summary>Offers the item to the window under the pointer, then to those around it.</summary>
    /// <returns>Whether one took it; if not, the item is told.</returns>
    public bool KVGUIDropDragItem(_AKVGUIDragItemInfo dragItem)
    {
        var stage = KVGUIHitTestStage(Pointer);
        // The stage last dragged over is told that the item has left even if it is the one about
        // to receive it.
        _dragHovered?._KVGUIDragMouseOut(dragItem);
        _dragHovered = null;
        var received = stage?._KVGUIDropDragItem(dragItem, stage.KVGUIGetParentMousePositionInWnd(Pointer)) == true;
        if (!received)
            dragItem._onDropNoReceiver();
        return received;
    }

    internal KVGUIBaseWnd? _KVGUIGetMousePressWnd(EKVGUIOpButtonType btn) => _pressed[(int)btn];

    internal void _KVGUISetMouseDownWnd(EKVGUIOpButtonType btn, KVGUIBaseWnd wnd)
    {
        if (_pressed[(int)btn] != null)
            Log.Error($"{btn} Mouse Button Press Info Set Error!");
        _pressed[(int)btn] = wnd;
        opBtnPressState |= btn;
        _KVGUISetFocusWnd(wnd);
    }

    internal void _KVGUIWndMouseClick(KVGUIBaseWnd clickWnd, Vector2 pos, EKVGUIOpButtonType btn)
    {
        var last = _lastClicks[(int)btn];
        // Emptied before any handler runs, so a double click that is taken leaves nothing to pair
        // with. Clicks on one window at 0, 0.3 and 0.6 seconds give a click, a double click and a
        // click. If the window declines the double click, the second counts as a plain click and
        // is remembered, so the third may pair with it.
        _lastClicks[(int)btn] = null;
        if (last?.Wnd == clickWnd && Time.Real - last.Value.Time <= DoubleClickTime && clickWnd._KVGUIOnMouseDoubleClick(pos, btn))
            return;
        clickWnd._KVGUIOnMouseClick(pos, btn);
        if (_lastClicks[(int)btn] != null)
            Log.Error($"{btn} Mouse Button Last Click Wnd Set Error!");
        _lastClicks[(int)btn] = new Click(clickWnd, Time.Real);
    }

    /// <returns>Whether a window has the pointer.</returns>
    bool FollowPointer(KVInputControl input)
    {
        var move = input.getBtnFrameMoveVector(EKVGUIOpButtonType.OP_BTN);
        var caught = _KVGUIMouseMove(move, Pointer);
        if (KVGUIDragItemMgr.instance.dragItemInfo is { } dragItem)
            _KVGUIDragMouseMove(dragItem, move, Pointer);

        var down = input.btnDownEvent;
        var up = input.btnUpEvent;
        // A button already held is not offered again. A press that nobody takes removes the
        // keyboard focus.
        if (down != 0 && !KVGUIGetMouseBtnPressStat(down))
        {
            if (_KVGUIMouseDown(down))
                caught = true;
            else
                _KVGUISetFocusWnd(null);
        }
        if (up == 0 || !KVGUIGetMouseBtnPressStat(up))
            return caught;
        // The pressed window stays known while the release is handled and is forgotten even if a
        // handler throws. Otherwise the button would count as held, and its next press would be
        // ignored.
        try
        {
            caught |= _KVGUIMouseUp(up);
        }
        finally
        {
            _pressed[(int)up] = null;
            opBtnPressState &= ~up;
        }
        return caught;
    }

    bool _KVGUIMouseMove(Vector2 moveVector, Vector2 pos)
    {
        // No hit test here, so other stages hear nothing of the pointer coming or going until the
        // capture ends.
        if (_capture != null)
        {
            _hovered = _capture.getTopWnd();
            return _capture._KVGUIMouseMove(moveVector, _capture.KVGUIGetMousePositionInWnd(pos));
        }
        var hit = KVGUIHitTestStage(pos);
        if (hit != _hovered)
        {
            _hovered?._KVGUIMouseOut();
            hit?._KVGUIOnMouseMoveIn();
        }
        _hovered = hit;
        return hit?._KVGUIMouseMove(moveVector, hit.KVGUIGetParentMousePositionInWnd(pos)) == true;
    }

    bool _KVGUIMouseDown(EKVGUIOpButtonType btn) =>
        (_capture ?? _hovered) is { } wnd && wnd._KVGUIMouseDown(wnd.KVGUIGetMousePositionInWnd(Pointer), btn);

    bool _KVGUIMouseUp(EKVGUIOpButtonType btn) =>
        (_capture ?? _hovered) is { } wnd && wnd._KVGUIMouseUp(wnd.KVGUIGetMousePositionInWnd(Pointer), btn);

    /// <summary>
    /// Ignores the capture, so that an item can reach other stages while its source window still
    /// holds the pointer.
    /// </summary>
    void _KVGUIDragMouseMove(_AKVGUIDragItemInfo dragItem, Vector2 moveVector, Vector2 pos)
    {
        var hit = KVGUIHitTestStage(pos);
        if (hit != _dragHovered)
        {
            _dragHovered?._KVGUIDragMouseOut(dragItem);
            hit?._KVGUIOnDragMouseMoveIn(dragItem);
        }
        _dragHovered = hit;
        hit?._KVGUIDragMouseMove(dragItem, moveVector, hit.KVGUIGetParentMousePositionInWnd(pos));
    }
}
