using System.Numerics;

namespace Client.UI;

/// <summary>The way of the pointer through the windows. Each gets places from its own upper left corner.</summary>
public partial class KVGUIBaseWnd
{
    DealDragFunc? _dealDrag;
    Vector2 _dragStart, _dragRange;
    KVGUIBaseWnd? _hovered, _dragHovered;

    /// <summary>A press may become a drag of the window.</summary>
    public bool isDragState { get; private set; }

    /// <summary>The pointer has moved far enough for it.</summary>
    public bool isDragEnable { get; private set; }

    /// <summary>Until it lets go, all that the pointer does comes here. Does nothing while another window has it.</summary>
    public void KVGUISetCapture() => KVGUIMain.instance.KVGUISetCapture(this);
    public void KVGUIReleaseCapture() => KVGUIMain.instance.KVGUIReleaseCapture(this);

    public void KVGUISetDrag(DealDragFunc? dealFunc) => KVGUISetDrag(dealFunc, Vector2.One);

    /// <param name="dealFunc">Gets each move once the drag has begun.</param>
    /// <param name="dragEnableRange">How far the pointer must move for that, to one side or up and down.</param>
    public void KVGUISetDrag(DealDragFunc? dealFunc, Vector2 dragEnableRange)
    {
        isDragState = dealFunc != null;
        if (isDragState)
        {
            _dealDrag = dealFunc;
            _dragStart = KVGUIMain.Pointer;
            _dragRange = dragEnableRange;
            isDragEnable = false;
        }
    }

    /// <summary>The end of the drag. What was dragged away from the window is dropped where the pointer is.</summary>
    public void KVGUISetNotDrag()
    {
        isDragState = false;
        _dealDrag = null;
        isDragEnable = false;
        if (KVGUIDragItemMgr.instance.dragItemSrcWnd == this)
            KVGUIDragItemMgr.instance.dropDragItem();
    }

    internal bool _KVGUIMouseMove(Vector2 moveVector, Vector2 pos)
    {
        var hit = KVGUIHitTestWnd(pos);
        if (hit != _hovered)
        {
            _hovered?._KVGUIMouseOut();
            hit?._KVGUIOnMouseMoveIn();
        }
        _hovered = hit;
        _KVGUIOnMouseMove(moveVector, pos);
        hit?._KVGUIMouseMove(moveVector, hit.KVGUIGetParentMousePositionInWnd(pos));
        return true;
    }

    internal void _KVGUIMouseOut()
    {
        _hovered?._KVGUIMouseOut();
        _KVGUIOnMouseMoveOut();
        _hovered = null;
    }

    /// <returns>Whether it or a window inside took the press.</returns>
    internal bool _KVGUIMouseDown(Vector2 pos, EKVGUIOpButtonType btn)
    {
        if (_hovered is { } child && child._KVGUIMouseDown(child.KVGUIGetParentMousePositionInWnd(pos), btn))
        {
            OnChildPressed(child);
            return true;
        }
        if (!_KVGUIOnMouseDown(pos, btn))
            return false;
        KVGUIMain.instance._KVGUISetMouseDownWnd(btn, this);
        return true;
    }

    private protected virtual void OnChildPressed(KVGUIBaseWnd child) { }

    internal bool _KVGUIMouseUp(Vector2 pos, EKVGUIOpButtonType btn)
    {
        if (_hovered?._KVGUIMouseUp(_hovered.KVGUIGetParentMousePositionInWnd(pos), btn) == true)
            return true;
        // The handlers may end the drag.
        var wasDragged = isDragEnable;
        if (!_KVGUIOnMouseUp(pos, btn))
            return false;
        var isInside = pos.X > 0 && pos.Y > 0 && pos.X < width && pos.Y < height;
        if (isInside && !wasDragged && KVGUIMain.instance._KVGUIGetMousePressWnd(btn) == this)
            KVGUIMain.instance._KVGUIWndMouseClick(this, pos, btn);
        return true;
    }

    internal void _KVGUIDragMouseMove(_AKVGUIDragItemInfo dragItem, Vector2 moveVector, Vector2 pos)
    {
        var hit = KVGUIHitTestWnd(pos);
        if (hit != _dragHovered)
        {
            _dragHovered?._KVGUIDragMouseOut(dragItem);
            hit?._KVGUIOnDragMouseMoveIn(dragItem);
        }
        _dragHovered = hit;
        _KVGUIOnDragMouseMove(dragItem, moveVector, pos);
        hit?._KVGUIDragMouseMove(dragItem, moveVector, hit.KVGUIGetParentMousePositionInWnd(pos));
    }

    internal void _KVGUIDragMouseOut(_AKVGUIDragItemInfo dragItem)
    {
        _dragHovered?._KVGUIDragMouseOut(dragItem);
        _KVGUIOnDragMouseMoveOut(dragItem);
        _dragHovered = null;
    }

    /// <returns>Whether it or a window inside, which is asked first, took the item.</returns>
    internal bool _KVGUIDropDragItem(_AKVGUIDragItemInfo dragItem, Vector2 pos)
    {
        var hit = KVGUIHitTestWnd(pos);
        _KVGUIDragMouseOut(dragItem);
        return hit?._KVGUIDropDragItem(dragItem, hit.KVGUIGetParentMousePositionInWnd(pos)) == true || OnReceiveDragItem(dragItem);
    }

    void _KVGUIDefalutOnMouseMove(Vector2 moveVector, Vector2 pos)
    {
        if (!isDragState)
            return;
        if (!isDragEnable)
        {
            var way = KVGUIMain.Pointer - _dragStart;
            if (MathF.Abs(way.X) < _dragRange.X && MathF.Abs(way.Y) < _dragRange.Y)
                return;
            isDragEnable = true;
            if (_createDragItem != null)
                KVGUIDragItemMgr.instance.startDrag(this, _createDragItem(this));
            // What it missed so far.
            moveVector = way;
        }
        if (KVGUIDragItemMgr.instance.dragItemSrcWnd != this)
            _dealDrag?.Invoke(this, moveVector, pos);
    }
}
