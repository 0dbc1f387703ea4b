/*
 * Keeps the one drag in progress: the item, the window it came from and the window that pictures
 * it. After startDrag, painDragWnd draws that picture at each paint until dropDragItem offers the
 * item to the stages and clears everything.
 */
using System.Numerics;

namespace Client.UI;

/// <summary>What is dragged between the windows of the developers' interface.</summary>
public sealed class KVGUIDragItemMgr : PTBSingleton<KVGUIDragItemMgr>
{
    KVGUIBaseWnd? _shownWnd;
    Vector2 _deltaPos;

    public bool isDragging => dragItemInfo != null;

    /// <summary>Where it comes from.</summary>
    public KVGUIBaseWnd? dragItemSrcWnd { get; private set; }
    public _AKVGUIDragItemInfo? dragItemInfo { get; private set; }

    public void startDrag(KVGUIBaseWnd srcWnd, _AKVGUIDragItemInfo? dragItemInfo)
    {
        dragItemSrcWnd = srcWnd;
        this.dragItemInfo = dragItemInfo ??= new KVGUIEmptyDragItemInfo();
        _shownWnd = dragItemInfo._createDragWnd();
        _deltaPos = _shownWnd == null ? Vector2.Zero : dragItemInfo._getDragWndDeltaPos();
        // It has no parent that would give it a size.
        _shownWnd?.KVGUIResetWndPos();
    }

    public void dropDragItem()
    {
        if (dragItemInfo is not { } item)
            return;
        try
        {
            KVGUIMain.instance.KVGUIDropDragItem(item);
            item._onDrop();
        }
        finally
        {
            // Runs even if a receiver throws, so no drag is left hanging. The fields are emptied
            // before the release, which therefore already finds no drag.
            var shown = _shownWnd;
            dragItemSrcWnd = null;
            dragItemInfo = null;
            _shownWnd = null;
            shown?.KVGUIRelease();
        }
    }

    /// <summary>Draws it under the pointer.</summary>
    public void painDragWnd()
    {
        // An item without a window of its own is shown as its source window.
        if (!isDragging || (_shownWnd ?? dragItemSrcWnd) is not { } wnd)
            return;
        var place = KVGUIMain.Pointer + _deltaPos;
        using (DebugGui.Current.Within(new Rect(place.X, place.Y, wnd.width, wnd.height)))
            wnd._KVGUIPainInGroup();
    }
}
