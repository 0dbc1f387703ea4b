using System.Numerics;

namespace Client.UI;

[Flags]
public enum KVGUIBaseMouseStat { NORMAL = 0, OVER = 1, DOWN = 2, FOCUS = 8, DRAG_OVER = 16 }

/// <summary>A window that knows what the pointer does to it, so that it can look like that.</summary>
public class KVGUIBaseMouseStatWnd : KVGUICaptureWnd
{
    public delegate bool JudgeDragItemEnable(KVGUIBaseWnd wnd, _AKVGUIDragItemInfo dragItem);

    KVGUIBaseMouseStat _stat;
    JudgeDragItemEnable? _judge;

    public KVGUIBaseMouseStatWnd(Rect rect) : this(new KVGUIWndPositionStyle(rect)) { }

    public KVGUIBaseMouseStatWnd(KVGUIWndPositionStyle style) : base(style)
    {
        KVGUIRegMouseInDelegate(_ => _enterStat(KVGUIBaseMouseStat.OVER));
        KVGUIRegMouseOutDelegate(_ => _quitStat(KVGUIBaseMouseStat.OVER));
        KVGUIRegMouseDownDelegate(OnMouseDown);
        KVGUIRegMouseUpDelegate(OnMouseUp);
        KVGUIWndFocusActionDelegate += OnFocus;
        KVGUIDragMoveInDelegate += OnDragMouseMoveIn;
        // Whatever is judged by now.
        KVGUIDragMoveOutDelegate += (_, _) => _quitStat(KVGUIBaseMouseStat.DRAG_OVER);
    }

    /// <summary>Whether all of these states hold.</summary>
    public bool isStat(KVGUIBaseMouseStat stat) => (_stat & stat) == stat;

    /// <summary>Whether none of these states holds.</summary>
    public bool isnotStat(KVGUIBaseMouseStat stat) => (_stat & stat) == 0;

    /// <summary>Tells of what is dragged whether it could be dropped here; without it nothing can.</summary>
    public void setJudgeDragItemEnableDelegate(JudgeDragItemEnable? judge) => _judge = judge;

    internal void _enterStat(KVGUIBaseMouseStat stat) => _stat |= stat;
    internal void _quitStat(KVGUIBaseMouseStat stat) => _stat &= ~stat;

    void OnFocus(KVGUIBaseWnd wnd, bool focus)
    {
        if (focus)
            _enterStat(KVGUIBaseMouseStat.FOCUS);
        else
            _quitStat(KVGUIBaseMouseStat.FOCUS);
    }

    void OnDragMouseMoveIn(KVGUIBaseWnd wnd, _AKVGUIDragItemInfo dragItem)
    {
        if (_judge?.Invoke(this, dragItem) == true)
            _enterStat(KVGUIBaseMouseStat.DRAG_OVER);
    }

    bool OnMouseDown(KVGUIBaseWnd wnd, Vector2 pos, EKVGUIOpButtonType btn)
    {
        if (btn != EKVGUIOpButtonType.OP_BTN)
            return false;
        _enterStat(KVGUIBaseMouseStat.DOWN);
        return true;
    }

    bool OnMouseUp(KVGUIBaseWnd wnd, Vector2 pos, EKVGUIOpButtonType btn)
    {
        if (btn != EKVGUIOpButtonType.OP_BTN)
            return false;
        _quitStat(KVGUIBaseMouseStat.DOWN);
        // While it has the pointer, nobody tells it that the pointer leaves.
        if (pos.X < 0 || pos.Y < 0 || pos.X > width || pos.Y > height)
            _quitStat(KVGUIBaseMouseStat.OVER);
        return true;
    }
}
