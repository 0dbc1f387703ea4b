using System.Numerics;

namespace Client.UI;

/// <summary>
/// A list or grid of cells of one size. There are cells only for what is seen, and a scroll bar only if that isn't all.
/// </summary>
public abstract class _AKVGUIBaseListWnd<T> : KVGUIBaseWnd
{
    /// <summary>Lines beyond those that fit: one that leaves and one that comes.</summary>
    const int SpareLines = 2;

    readonly List<_AKVGUIBaseListItem<T>> _items = [];
    readonly KVGUIBaseWnd _container = new();
    KVGUIBaseScrollBar? _scrollBar;
    int _cols = 1, _rows = 1;
    float _top;

    protected _AKVGUIBaseListWnd(Rect rect, KVGUIListLayoutStyle layoutStyle) : this(new KVGUIWndPositionStyle(rect), layoutStyle) { }

    protected _AKVGUIBaseListWnd(KVGUIWndPositionStyle posStyle, KVGUIListLayoutStyle layoutStyle) : base(posStyle)
    {
        this.layoutStyle = layoutStyle;
        KVGUIRegChildWnd(_container);
        KVGUIRegOnSizeDelegate((_, _, newRect) => _relayoutItems(newRect));
    }

    /// <summary>Which way it scrolls. This and all that follows is seen after <see cref="refreshLayout"/>.</summary>
    public KVGUIListLayoutStyle layoutStyle { get; set; }

    /// <summary>A list, however many cells would fit beside each other.</summary>
    public bool singleItemPerLine { get; set; }
    public int topBorder { get; set; }
    public int bottomBorder { get; set; }
    public int leftBorder { get; set; }
    public int rightBorder { get; set; }
    public int itemsHorizontalSpaceWidth { get; set; }
    public int itemsVerticalSpaceHeight { get; set; }

    /// <summary>Null for the default one.</summary>
    public KVSOGUIScrollBarStyle? scrollBarStyle { get; set; }

    public int dataCount { get; private set; }

    bool IsVertical => layoutStyle == KVGUIListLayoutStyle.VERTICAL;

    /// <summary>How many cells stand across the way that it scrolls, and how far it is from one line of them to the next.</summary>
    int Across => IsVertical ? _cols : _rows;
    int Step => IsVertical ? getItemWndHeight() + itemsVerticalSpaceHeight : getItemWndWidth() + itemsHorizontalSpaceWidth;

    /// <summary>All lines of the data, and how many of them have left.</summary>
    int Lines => (dataCount + Across - 1) / Across;
    int FirstLine => (int)_top / Step;

    public void setShowDataCount(int count)
    {
        dataCount = count;
        refreshLayout();
    }

    public void refreshLayout() => _relayoutItems(wndRect);

    /// <param name="position">How far it has scrolled, in pixels.</param>
    public void setViewRangeTopPos(float position)
    {
        _top = position;
        _refreshAllItemPos();
    }

    public void setViewRangeTopPos(float totalRange, float viewSize, float position) => setViewRangeTopPos(position);

    /// <summary>The data have changed, but not their number.</summary>
    public void refreshAllChildItems()
    {
        foreach (var item in _items)
            if (item.visible)
                item.initItem();
    }

    public void refreshChildItem(int index) => _items.Find(item => item.visible && item.dataIndex == index)?.initItem();

    public int getShowItemIndex(int rowIdx, int lineIdx) =>
        IsVertical ? (lineIdx + FirstLine) * Across + rowIdx : (rowIdx + FirstLine) * Across + lineIdx;

    internal T getShowData(int index) => _getShowData(index);

    protected abstract int getItemWndWidth();
    protected abstract int getItemWndHeight();
    protected abstract T _getShowData(int index);
    protected abstract _AKVGUIBaseListItem<T> _createShowItem();

    void _relayoutItems(Rect rect)
    {
        foreach (var wnd in _items.Append<KVGUIBaseWnd?>(_scrollBar))
        {
            wnd?.KVGUIUnreg();
            wnd?.KVGUIRelease();
        }
        _items.Clear();
        _scrollBar = null;

        var room = rect.Size - new Vector2(leftBorder + rightBorder, topBorder + bottomBorder);
        Fit(room);
        var isFull = _cols * _rows < dataCount;
        var setting = KVGUIDefaultSetting.instance;
        var style = scrollBarStyle ?? (IsVertical ? setting.defaultVScrollBarStyle : setting.defaultHScrollBarStyle);
        if (isFull && style != null)
        {
            room -= (IsVertical ? Vector2.UnitX : Vector2.UnitY) * style.scrollBarTexturePageSize;
            Fit(room);
        }
        _container.positionStyle = new KVGUIWndPositionStyle(new Rect(leftBorder, topBorder, room.X, room.Y));
        _container.KVGUIResetWndPos();
        if (isFull)
            AddScrollBar(style);
        else
            _top = 0;
        AddItems();
        _refreshAllItemPos();
    }

    void Fit(Vector2 room)
    {
        var gaps = new Vector2(itemsHorizontalSpaceWidth, itemsVerticalSpaceHeight);
        var count = (room + gaps) / (new Vector2(getItemWndWidth(), getItemWndHeight()) + gaps);
        _cols = singleItemPerLine && IsVertical ? 1 : Math.Max(1, (int)count.X);
        _rows = singleItemPerLine && !IsVertical ? 1 : Math.Max(1, (int)count.Y);
    }

    void AddScrollBar(KVSOGUIScrollBarStyle? style)
    {
        var place = KVGUIWndPositionStyle.Fill();
        place.wndRectRefPositionType = IsVertical ? KVGUIWndPositionSetting.RIGHT_TOP : KVGUIWndPositionSetting.LEFT_BOTTOM;
        (IsVertical ? place.width : place.height).setNum(style?.scrollBarTexturePageSize ?? 0);
        _scrollBar = new KVGUIBaseScrollBar(style, place) { viewDelegate = setViewRangeTopPos };
        KVGUIRegChildWnd(_scrollBar);
        _scrollBar.setChgViewSize(Step);
        var gap = IsVertical ? itemsVerticalSpaceHeight : itemsHorizontalSpaceWidth;
        _scrollBar.setCurViewInfo(Lines * Step - gap, IsVertical ? _container.height : _container.width, _top);
    }

    void AddItems()
    {
        var lines = Math.Min((IsVertical ? _rows : _cols) + SpareLines, Lines);
        var (columns, rows) = IsVertical ? (_cols, lines) : (lines, _rows);
        for (var i = 0; i < columns; i++)
            for (var j = 0; j < rows; j++)
            {
                var item = _createShowItem();
                item._parent = this;
                item._rowIdx = i;
                item._lineIdx = j;
                item.positionStyle = new KVGUIWndPositionStyle(new Rect(0, 0, getItemWndWidth(), getItemWndHeight()));
                _items.Add(item);
                _container.KVGUIRegChildWnd(item);
            }
    }

    void _refreshAllItemPos()
    {
        var (start, step) = IsVertical ? Spread(_container.width, getItemWndWidth(), itemsHorizontalSpaceWidth)
            : Spread(_container.height, getItemWndHeight(), itemsVerticalSpaceHeight);
        var left = FirstLine * Step - _top;
        foreach (var item in _items)
        {
            item.positionStyle.x = IsVertical ? start + item._rowIdx * step : left + item._rowIdx * Step;
            item.positionStyle.y = IsVertical ? left + item._lineIdx * Step : start + item._lineIdx * step;
            if (item.dataIndex < dataCount)
            {
                item.show();
                item.initItem();
            }
            else
            {
                item.hide();
            }
            item.KVGUIResetWndPos();
        }
    }

    /// <summary>Across its way one cell stands in the middle; several reach from edge to edge.</summary>
    (int Start, int Step) Spread(float room, int size, int gap) =>
        Across < 2 ? ((int)((room - size) * 0.5f), size + gap) : (0, size + (int)((room - Across * size) / (Across - 1)));
}
