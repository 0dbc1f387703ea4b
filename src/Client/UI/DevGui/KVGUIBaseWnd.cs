using System.Numerics;

namespace Client.UI;

/// <summary>
/// A window of the developers' interface: a rectangle in its parent, with more of them inside, that draws itself anew in
/// each frame. Places are pixels from the upper left corner of what is around them; y leads down.
/// </summary>
public partial class KVGUIBaseWnd
{
    public KVGUIBaseWnd() : this(new KVGUIWndPositionStyle()) { }
    public KVGUIBaseWnd(Rect rect) : this(new KVGUIWndPositionStyle(rect)) { }
    public KVGUIBaseWnd(KVGUIWndPositionStyle style) => positionStyle = new KVGUIWndPositionStyle(style);

    public int wndID { get; } = KVGUIMain.instance.NextWndId();

    /// <summary>Stands before those beside it that haven't this.</summary>
    public bool alwaysTop { get; set; }

    public KVGUIWndPositionStyle positionStyle { get; set; }
    public KVGUIBaseWnd? parentWnd { get; internal set; }

    /// <summary>Later ones are drawn over earlier ones.</summary>
    public List<KVGUIBaseWnd> childrenWndList { get; } = [];

    /// <summary>Which one the tab key leads to.</summary>
    public KVGUIBaseWnd? tabNextWnd { get; set; }

    public bool visible { get; private set; } = true;

    /// <summary>Whether it and what is in it hear the pointer.</summary>
    public bool isEnable { get; private set; } = true;
    public bool isFocus { get; private set; }

    /// <summary>In the parent; empty until the window has one.</summary>
    public Rect wndRect { get; private set; }
    public float width => wndRect.Width;
    public float height => wndRect.Height;

    /// <summary>The same area as the window itself draws in it.</summary>
    internal Rect Inside => wndRect with { X = 0, Y = 0 };

    public void show() => SetVisible(true);
    public void hide() => SetVisible(false);
    public void enable() => SetEnable(true);
    public void disable() => SetEnable(false);

    /// <summary>Takes the keyboard.</summary>
    public void focus() => KVGUIMain.instance._KVGUISetFocusWnd(this);

    public void unfocus()
    {
        if (isFocus)
            KVGUIMain.instance._KVGUISetFocusWnd(null);
    }

    public void KVGUIRegChildWnd(KVGUIBaseWnd wnd)
    {
        childrenWndList.Add(wnd);
        wnd.parentWnd = this;
        wnd.KVGUIResetWndPos();
    }

    public void KVGUIRegChildWnd(KVGUIBaseWnd wnd, bool show)
    {
        childrenWndList.Add(wnd);
        wnd.parentWnd = this;
        wnd.SetVisible(show);
        wnd.KVGUIResetWndPos();
    }

    public void KVGUIUnregChildWnd(KVGUIBaseWnd wnd) => childrenWndList.Remove(wnd);

    /// <summary>Takes it out of its parent.</summary>
    public void KVGUIUnreg() => KVGUIMain.instance.KVGUIUnregWnd(this);

    /// <summary>The end of it and of all in it. The parent is left by <see cref="KVGUIUnreg"/>.</summary>
    public void KVGUIRelease()
    {
        OnRelease();
        foreach (var child in childrenWndList.ToArray())
        {
            child.KVGUIRelease();
            child.parentWnd = null;
        }
        childrenWndList.Clear();
    }

    /// <param name="rootWnd">Where to stop: the window right below it is meant.</param>
    public KVGUIBaseWnd getTopWnd(KVGUIBaseWnd? rootWnd = null) =>
        parentWnd == null || parentWnd == rootWnd ? this : parentWnd.getTopWnd(rootWnd);

    /// <summary>Finds its place in the parent anew.</summary>
    public virtual void KVGUIResetWndPos() => _KVGUISetWndSize(positionStyle.KVGUIGetNewRect(parentWnd?.wndRect ?? KVGUIMain.Screen));

    /// <summary>Moves the window, which stays there when the parent changes.</summary>
    public void KVGUIMoveWnd(Vector2 moveDis)
    {
        wndRect = wndRect with { X = wndRect.X + moveDis.X, Y = wndRect.Y + moveDis.Y };
        positionStyle.x += moveDis.X;
        positionStyle.y += moveDis.Y;
    }

    public Vector2 KVGUIGetParentMousePositionInWnd(Vector2 parentPos) => parentPos - wndRect.Min;
    public Vector2 KVGUIGetMousePositionInWnd(Vector2 screenPos) =>
        (parentWnd?.KVGUIGetMousePositionInWnd(screenPos) ?? screenPos) - wndRect.Min;
    public bool KVGUIParentPositionInWnd(Vector2 pos) => wndRect.Contains(pos);
    public bool KVGUIPositionInWnd(Vector2 screenPos) => Inside.Contains(KVGUIGetMousePositionInWnd(screenPos));

    /// <summary>The foremost window inside that takes the pointer there.</summary>
    public KVGUIBaseWnd? KVGUIHitTestWnd(Vector2 pos) =>
        InPaintOrder(childrenWndList).LastOrDefault(child => child.isEnable && child.KVGUIParentPositionInWnd(pos));

    /// <summary>The visible ones, the foremost last.</summary>
    internal static IEnumerable<T> InPaintOrder<T>(List<T> wnds) where T : KVGUIBaseWnd =>
        wnds.Count == 0 ? [] : wnds.Where(static wnd => wnd.visible).OrderBy(static wnd => wnd.alwaysTop);

    internal void _KVGUISetWndSize(Rect newRect)
    {
        var oldRect = wndRect;
        wndRect = newRect;
        if (newRect.Size != oldRect.Size)
            _KVGUIOnSize(oldRect, newRect);
    }

    internal virtual void _KVGUIPain()
    {
        using (DebugGui.Current.Within(wndRect))
            _KVGUIPainInGroup();
    }

    /// <summary>Draws it where the group around it begins.</summary>
    internal virtual void _KVGUIPainInGroup()
    {
        try
        {
            OnPain();
            foreach (var child in InPaintOrder(childrenWndList))
                child._KVGUIPain();
        }
        catch (Exception fault)
        {
            Log.Error(GetType().Name, fault);
        }
    }

    internal void _focus() => SetFocus(true);
    internal void _unfocus() => SetFocus(false);

    internal KVGUIBaseWnd? _KVGUIPopWnd(KVGUIBaseWnd wnd) => childrenWndList.Remove(wnd) ? wnd : null;

    internal KVGUIBaseWnd? _KVGUIPushWnd(KVGUIBaseWnd? wnd)
    {
        if (wnd != null)
            childrenWndList.Add(wnd);
        return wnd;
    }

    internal KVGUIBaseWnd? _KVGUIPullWndToBottom(KVGUIBaseWnd? wnd)
    {
        if (wnd != null)
            childrenWndList.Insert(0, wnd);
        return wnd;
    }

    void SetVisible(bool state)
    {
        visible = state;
        KVGUIWndVisableActionDelegate?.Invoke(this, state);
    }

    void SetEnable(bool state)
    {
        isEnable = state;
        KVGUIWndEnableActionDelegate?.Invoke(this, state);
    }

    void SetFocus(bool state)
    {
        isFocus = state;
        KVGUIWndFocusActionDelegate?.Invoke(this, state);
    }
}
