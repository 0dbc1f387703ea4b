namespace Client.UI;

/// <summary>A button of a scroll bar, which knows how it looks.</summary>
public class KVGUIBaseScrollBarBtnItem : KVGUIBaseMouseStatWnd
{
    public delegate void ScrollBarItemPainFunc(KVGUIBaseScrollBarBtnItem item);

    readonly ScrollBarItemPainFunc? _paint;

    public KVGUIBaseScrollBarBtnItem(KVGUIBaseScrollBar scrollBar, ScrollBarItemPainFunc? paint, KVGUIWndPositionStyle posStyle)
        : base(posStyle)
    {
        parent = scrollBar;
        _paint = paint;
        KVGUIWndPrintActionDelegate += OnPain;
    }

    public KVGUIBaseScrollBar parent { get; }

    public void OnPain(KVGUIBaseWnd wnd) => _paint?.Invoke(this);
}

/// <summary>The thumb: it shows which part of the whole is seen, and is dragged to another.</summary>
public class KVGUIBaseScrollBarDragBtn : KVGUIBaseMouseStatWnd
{
    public KVGUIBaseScrollBarDragBtn(KVGUIBaseScrollBar scrollBar, KVGUIWndPositionStyle posStyle) : base(posStyle) =>
        KVGUIWndPrintActionDelegate += _ => scrollBar._onPainDragBtn(this);
}
