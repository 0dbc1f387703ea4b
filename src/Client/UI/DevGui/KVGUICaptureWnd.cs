using System.Numerics;

namespace Client.UI;

/// <summary>A window that takes every press and has the pointer until the release. It can be dragged.</summary>
public class KVGUICaptureWnd : KVGUIBaseWnd
{
    DealDragFunc? _dragFunc = _dealDefaultDragFunc;
    Vector2 _dragEnableRange = Vector2.One;

    public KVGUICaptureWnd() : this(new KVGUIWndPositionStyle()) { }
    public KVGUICaptureWnd(Rect rect) : this(new KVGUIWndPositionStyle(rect)) { }

    public KVGUICaptureWnd(KVGUIWndPositionStyle style) : base(style)
    {
        KVGUIRegMouseDownDelegate(_KVGUIDefalutOnMouseDown);
        KVGUIRegMouseUpDelegate(_KVGUIDefalutOnMouseUp);
    }

    public bool dragEnable { get; set; }

    /// <summary>What a drag does from the next press on; at first it moves the window.</summary>
    public void chgDragDealFunc(DealDragFunc? dragFunc) => _dragFunc = dragFunc;

    /// <summary>How far the pointer must move for a drag, from the next press on.</summary>
    public void setDragEnableRange(Vector2 range) => _dragEnableRange = range;

    /// <summary>From now on it is a window like any other.</summary>
    public void unloadDefaultCapture()
    {
        KVGUIUnregMouseDownDelegate(_KVGUIDefalutOnMouseDown);
        KVGUIUnregMouseUpDelegate(_KVGUIDefalutOnMouseUp);
    }

    static void _dealDefaultDragFunc(KVGUIBaseWnd dragWnd, Vector2 moveVector, Vector2 pos) => dragWnd.KVGUIMoveWnd(moveVector);

    bool _KVGUIDefalutOnMouseDown(KVGUIBaseWnd wnd, Vector2 pos, EKVGUIOpButtonType btn)
    {
        KVGUISetCapture();
        if (btn == EKVGUIOpButtonType.OP_BTN && dragEnable && _dragFunc != null)
            KVGUISetDrag(_dragFunc, _dragEnableRange);
        return true;
    }

    bool _KVGUIDefalutOnMouseUp(KVGUIBaseWnd wnd, Vector2 pos, EKVGUIOpButtonType btn)
    {
        if (btn == EKVGUIOpButtonType.OP_BTN && isDragState)
            KVGUISetNotDrag();
        KVGUIReleaseCapture();
        return true;
    }
}
