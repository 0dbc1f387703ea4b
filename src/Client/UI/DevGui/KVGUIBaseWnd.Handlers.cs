/*
 * Holds the callbacks of a window and the methods that call them. Pointer, key, size and drop
 * events keep lists that are changed through the Reg, Unreg and Clear methods; dragging over,
 * state changes, drawing and release use one delegate property each. The pointer code finds the
 * window that is meant and calls the internal _KVGUIOn methods here, which pass the event to the
 * handlers. Where handlers answer with a bool, their answers are joined into one, and the caller
 * uses it to decide whether another window is asked.
 */
using System.Numerics;

namespace Client.UI;

/// <summary>Who is told of what happens to the window. Of answers that are asked for, one yes is enough.</summary>
public partial class KVGUIBaseWnd
{
    public delegate void MouseMoveAction(KVGUIBaseWnd wnd, Vector2 moveVector, Vector2 pos);
    public delegate void MouseMoveVoidAction(KVGUIBaseWnd wnd);
    public delegate void MouseVoidEvent(KVGUIBaseWnd wnd, Vector2 pos, EKVGUIOpButtonType btn);
    public delegate bool MouseBoolEvent(KVGUIBaseWnd wnd, Vector2 pos, EKVGUIOpButtonType btn);
    public delegate void OnSizeEvent(KVGUIBaseWnd wnd, Rect oldRect, Rect newRect);
    /// <summary>
    /// Nothing comes before the pointer has left the drag range. The first call then gets the whole
    /// way so far: with a range of 5, a move of 3 calls nothing, and 3 more bring a first
    /// moveVector of 6.
    /// </summary>
    public delegate void DealDragFunc(KVGUIBaseWnd dragWnd, Vector2 moveVector, Vector2 pos);
    public delegate void DragMoveAction(KVGUIBaseWnd wnd, _AKVGUIDragItemInfo dragItem, Vector2 moveVector, Vector2 pos);
    public delegate void DragMoveVoidAction(KVGUIBaseWnd wnd, _AKVGUIDragItemInfo dragItem);
    public delegate void WndStateVoidAction(KVGUIBaseWnd wnd, bool state);
    public delegate bool WndBoolPressEvent(KVGUIBaseWnd wnd, Key key);
    public delegate void WndAction(KVGUIBaseWnd wnd);
    public delegate _AKVGUIDragItemInfo? WndCreateDragItem(KVGUIBaseWnd wnd);
    public delegate bool WndBoolReceiveDragItem(KVGUIBaseWnd wnd, _AKVGUIDragItemInfo dragItem);

    readonly KVGUIHandlers<MouseMoveAction> _moves = new();
    readonly KVGUIHandlers<MouseMoveVoidAction> _ins = new(), _outs = new();
    readonly KVGUIHandlers<MouseBoolEvent> _downs = new(), _ups = new(), _doubleClicks = new();
    readonly KVGUIHandlers<MouseVoidEvent> _clicks = new();
    readonly KVGUIHandlers<OnSizeEvent> _sizes = new();
    readonly KVGUIHandlers<WndBoolPressEvent> _keys = new();
    readonly KVGUIHandlers<WndBoolReceiveDragItem> _drops = new();
    /// <summary>
    /// Called once per drag, when the pointer leaves the drag range. While the item it made is
    /// being dragged from this window, the drag function isn't called; without it the drag function
    /// gets the moves.
    /// </summary>
    WndCreateDragItem? _createDragItem;

    /// <summary>Something that is dragged moves over the window, comes, and leaves.</summary>
    public DragMoveAction? KVGUIDragMoveDelegate { get; set; }
    public DragMoveVoidAction? KVGUIDragMoveInDelegate { get; set; }
    public DragMoveVoidAction? KVGUIDragMoveOutDelegate { get; set; }

    /// <summary>
    /// Attach to these properties with +=. A plain assignment drops what is already there, such as
    /// the handler by which KVGUIBaseMouseStatWnd follows the focus, or the one by which a control
    /// draws itself.
    /// </summary>
    public WndStateVoidAction? KVGUIWndVisableActionDelegate { get; set; }
    public WndStateVoidAction? KVGUIWndFocusActionDelegate { get; set; }
    public WndStateVoidAction? KVGUIWndEnableActionDelegate { get; set; }

    /// <summary>Draws what the window shows itself.</summary>
    public WndAction? KVGUIWndPrintActionDelegate { get; set; }
    public WndAction? KVGUIWndReleaseActionDelegate { get; set; }

    /// <summary>Makes what is dragged away from the window, which then stays where it is.</summary>
    public void setWndCreateDragItemInfoDelegate(WndCreateDragItem? create) => _createDragItem = create;

    public void KVGUIRegMouseMoveDelegate(MouseMoveAction? handler) => _moves.Add(handler);
    public void KVGUIUnregMouseMoveDelegate(MouseMoveAction? handler) => _moves.Remove(handler);
    public void KVGUIClearMouseMoveDelegate() => _moves.Clear();

    public void KVGUIRegMouseInDelegate(MouseMoveVoidAction? handler) => _ins.Add(handler);
    public void KVGUIUnregMouseInDelegate(MouseMoveVoidAction? handler) => _ins.Remove(handler);
    public void KVGUIClearMouseInDelegate() => _ins.Clear();

    public void KVGUIRegMouseOutDelegate(MouseMoveVoidAction? handler) => _outs.Add(handler);
    public void KVGUIUnregMouseOutDelegate(MouseMoveVoidAction? handler) => _outs.Remove(handler);
    public void KVGUIClearMouseOutDelegate() => _outs.Clear();

    public void KVGUIRegMouseDownDelegate(MouseBoolEvent? handler) => _downs.Add(handler);
    public void KVGUIUnregMouseDownDelegate(MouseBoolEvent? handler) => _downs.Remove(handler);
    public void KVGUIClearMouseDownDelegate() => _downs.Clear();

    public void KVGUIRegMouseUpDelegate(MouseBoolEvent? handler) => _ups.Add(handler);
    public void KVGUIUnregMouseUpDelegate(MouseBoolEvent? handler) => _ups.Remove(handler);
    public void KVGUIClearMouseUpDelegate() => _ups.Clear();

    /// <summary>
    /// A click needs more than a handler here: a handler for down and one for up of the same window
    /// must both have answered true, with the release inside the window and no drag under way. A
    /// bare window without those two never gets one.
    /// </summary>
    public void KVGUIRegMouseClickDelegate(MouseVoidEvent? handler) => _clicks.Add(handler);
    public void KVGUIUnregMouseClickDelegate(MouseVoidEvent? handler) => _clicks.Remove(handler);
    public void KVGUIClearMouseClickDelegate() => _clicks.Clear();

    /// <summary>A second click that none of them wants is a click like the first.</summary>
    public void KVGUIRegMouseDoubleClickDelegate(MouseBoolEvent? handler) => _doubleClicks.Add(handler);
    public void KVGUIUnregMouseDoubleClickDelegate(MouseBoolEvent? handler) => _doubleClicks.Remove(handler);
    public void KVGUIClearMouseDoubleClickDelegate() => _doubleClicks.Clear();

    public void KVGUIRegOnSizeDelegate(OnSizeEvent? handler) => _sizes.Add(handler);
    public void KVGUIUnregOnSizeDelegate(OnSizeEvent? handler) => _sizes.Remove(handler);
    public void KVGUIClearOnSizeDelegate() => _sizes.Clear();

    public void KVGUIRegWndPressDelegate(WndBoolPressEvent? handler) => _keys.Add(handler);
    public void KVGUIUnregWndPressDelegate(WndBoolPressEvent? handler) => _keys.Remove(handler);
    public void KVGUIClearWndPressDelegate() => _keys.Clear();

    public void KVGUIRegWndReceiveDragItemDelegate(WndBoolReceiveDragItem? handler) => _drops.Add(handler);
    public void KVGUIUnregWndReceiveDragItemDelegate(WndBoolReceiveDragItem? handler) => _drops.Remove(handler);
    public void KVGUIClearWndReceiveDragItemDelegate() => _drops.Clear();

    /// <summary>
    /// Also removes what the window's own constructor registered: a KVGUIBaseMouseStatWnd no longer
    /// follows OVER and DOWN afterwards. Size, key and drop handlers and the delegate properties
    /// stay.
    /// </summary>
    public void KVGUIClearAllMouseDelegate()
    {
        _clicks.Clear();
        _doubleClicks.Clear();
        _downs.Clear();
        _ins.Clear();
        _moves.Clear();
        _outs.Clear();
        _ups.Clear();
    }

    /// <returns>Whether the key was of use.</returns>
    public bool OnPressKey(Key key)
    {
        var taken = false;
        // The |= operator doesn't stop at the first yes, so later handlers get the key as well.
        foreach (var handler in _keys)
            taken |= handler(this, key);
        return taken;
    }

    /// <returns>Whether somebody took it.</returns>
    public bool OnReceiveDragItem(_AKVGUIDragItemInfo itemInfo)
    {
        var taken = false;
        // A handler is called even if an earlier one took the item, so two that both accept will
        // both act on it.
        foreach (var handler in _drops)
            taken |= handler(this, itemInfo);
        return taken;
    }

    /// <summary>
    /// A handler that throws ends the drawing of this window and its children for the frame;
    /// _KVGUIPainInGroup catches and logs it.
    /// </summary>
    internal void OnPain() => KVGUIWndPrintActionDelegate?.Invoke(this);
    /// <summary>
    /// Runs before the children are released, so the handlers still find them in childrenWndList.
    /// </summary>
    internal void OnRelease() => KVGUIWndReleaseActionDelegate?.Invoke(this);

    internal void _KVGUIOnMouseMoveIn()
    {
        foreach (var handler in _ins)
            handler(this);
    }

    internal void _KVGUIOnMouseMove(Vector2 moveVector, Vector2 pos)
    {
        foreach (var handler in _moves)
            handler(this, moveVector, pos);
        // The drag comes after the handlers, so one that starts or ends a drag changes what this
        // same move does.
        _KVGUIDefalutOnMouseMove(moveVector, pos);
    }

    internal void _KVGUIOnMouseMoveOut()
    {
        foreach (var handler in _outs)
            handler(this);
    }

    /// <summary>
    /// A yes makes this window the pressed one for the button. With a no, the parent's own handlers
    /// are asked next.
    /// </summary>
    internal bool _KVGUIOnMouseDown(Vector2 pos, EKVGUIOpButtonType btn) => Ask(_downs, pos, btn);
    internal bool _KVGUIOnMouseUp(Vector2 pos, EKVGUIOpButtonType btn) => Ask(_ups, pos, btn);
    internal bool _KVGUIOnMouseDoubleClick(Vector2 pos, EKVGUIOpButtonType btn) => Ask(_doubleClicks, pos, btn);

    internal void _KVGUIOnMouseClick(Vector2 pos, EKVGUIOpButtonType btn)
    {
        foreach (var handler in _clicks)
            handler(this, pos, btn);
    }

    internal void _KVGUIOnDragMouseMoveIn(_AKVGUIDragItemInfo dragItem) => KVGUIDragMoveInDelegate?.Invoke(this, dragItem);
    internal void _KVGUIOnDragMouseMove(_AKVGUIDragItemInfo dragItem, Vector2 moveVector, Vector2 pos) =>
        KVGUIDragMoveDelegate?.Invoke(this, dragItem, moveVector, pos);
    /// <summary>
    /// Also called right before a drop, so a mark such as DRAG_OVER is gone by the time the item is
    /// received.
    /// </summary>
    internal void _KVGUIOnDragMouseMoveOut(_AKVGUIDragItemInfo dragItem) => KVGUIDragMoveOutDelegate?.Invoke(this, dragItem);

    /// <summary>
    /// Called only when the size differs, not after a mere move; wndRect is already the new one by
    /// then.
    /// </summary>
    internal void _KVGUIOnSize(Rect oldRect, Rect newRect)
    {
        // The window's own handlers go first because they may change a child's positionStyle, as a
        // scroll bar does with its thumb, and the loop below places the children by it.
        foreach (var handler in _sizes)
            handler(this, oldRect, newRect);
        // Goes over a copy, since handlers of a child may add or remove windows. A child whose
        // size changes in turn does the same for its own children.
        foreach (var child in childrenWndList.ToArray())
            child._KVGUISetWndSize(child.positionStyle.KVGUIGetNewRect(newRect));
    }

    bool Ask(KVGUIHandlers<MouseBoolEvent> handlers, Vector2 pos, EKVGUIOpButtonType btn)
    {
        var taken = false;
        // All handlers are called whatever the others answer, and an empty list gives false.
        // KVGUIBaseMouseStatWnd relies on this to see a press that another handler has taken.
        foreach (var handler in handlers)
            taken |= handler(this, pos, btn);
        return taken;
    }
}
