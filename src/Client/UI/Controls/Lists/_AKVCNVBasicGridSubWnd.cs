using System.Numerics;
using System.Runtime.InteropServices;

namespace Client.UI;

/// <summary>
/// A scrolling grid of any number of cells, of which only those exist that can be seen, and two lines more. A cell that
/// leaves the view comes back at the other end with other data.
/// </summary>
public abstract class _AKVCNVBasicGridSubWnd<TItemMono, TGridMono, TItemWnd>(TGridMono wnd) : ListWnd<TGridMono, TItemMono, TItemWnd>(wnd)
    where TItemMono : _TKVCNVMonoGridItem where TGridMono : _TKVCNVMonoGridWnd<TItemMono> where TItemWnd : _ATKVCNVBasicGridItemWnd<TItemMono>
{
    /// <summary>The cell of an index stands at the index modulo their number, so that neighbours never meet.</summary>
    readonly List<TItemWnd> _cells = [];

    Vector2 _view, _cell, _gap;
    int _sizedCount = -1, _perLine = 1, _start = -1;
    bool _isStale;

    public int totalCount { get; private set; }
    public float allWidth { get; private set; }
    public float allHeight { get; private set; }

    /// <summary>How far the content can be scrolled.</summary>
    public float scrollBarWidth => allWidth - _view.X;
    public float scrollBarHeight => allHeight - _view.Y;

    protected ReadOnlySpan<TItemWnd> Cells => CollectionsMarshal.AsSpan(_cells);
    protected override ScrollView? Scroll => wnd.scrollRect;

    bool IsVertical => wnd.layoutStyle == KVGUIListLayoutStyle.VERTICAL;

    /// <summary>All that is seen is filled again, also if the number stays the same.</summary>
    public virtual void setItemCount(int count) => (totalCount, _isStale) = (Math.Max(0, count), true);

    /// <summary>From the upper left corner of the content to that of the cell, y up.</summary>
    public Vector2 getItemPos(int index)
    {
        var (line, place) = Math.DivRem(index, _perLine);
        var at = _gap + (_gap + _cell) * (IsVertical ? new Vector2(place, line) : new Vector2(line, place));
        return at with { Y = -at.Y };
    }

    /// <summary>Scrolls softly until the thing is at the top, unless the player takes hold of the list.</summary>
    public void smoothMoveToItemTop(int index, float smoothTime = 0.25f)
    {
        var (position, spare) = (wnd.scrollRect.NormalizedPosition, allHeight - _view.Y);
        wnd.scrollRect.MoveTo(position with { Y = spare > 0 ? 1 + getItemPos(index).Y / spare : 1 }, smoothTime);
    }

    /// <summary>Calls for each cell that shows something.</summary>
    public void refreshAllItem(Action<TItemWnd, int> action)
    {
        foreach (var cell in _cells)
            if (cell.itemIdx >= 0)
                action(cell, cell.itemIdx);
    }

    public void forceRefreshAllItem() => refreshAllItem(_refreshItemwnd);

    public void forceRefreshItem(int index)
    {
        if (getItemWnd(index) is { } cell)
            _refreshItemwnd(cell, index);
    }

    /// <summary>The cell that shows the data of the index now, if any does.</summary>
    public TItemWnd? getItemWnd(int index) => _cells.Find(cell => cell.itemIdx == index && index >= 0);

    public void clearAll()
    {
        _cells.ForEach(Remove);
        _cells.Clear();
        (_sizedCount, _start, _isStale) = (-1, -1, true);
    }

    /// <summary>Follows the size of the view, the number of things and the scrolling. Done once a frame while the grid is seen.</summary>
    public virtual void frameRefresh()
    {
        if (!wnd.gridAreaMaskObj.Exists() || !wnd.gridAreaUIObj.Exists() || !wnd.itemTemplate.Exists() || !go.ActiveInHierarchy)
            return;
        if (wnd.gridAreaMaskObj.Size != _view || totalCount != _sizedCount)
            Resize();
        Fill();
    }

    /// <summary>Shows the data of the index in the cell.</summary>
    protected abstract void _refreshItemwnd(TItemWnd itemWindow, int index);

    protected override void _onShowWnd()
    {
        if (wnd.scrollRect is { } scroll)
        {
            (scroll.Horizontal, scroll.Vertical) = (!IsVertical, IsVertical);
            // The content moves after all updates; the cells are there before it is drawn.
            scroll.Scrolled += frameRefresh;
        }
        scope.EveryFrame(frameRefresh);
    }

    protected override void _onHideWnd()
    {
        if (wnd.scrollRect is { } scroll)
            scroll.Scrolled -= frameRefresh;
    }

    protected override void _onReset()
    {
        clearAll();
        totalCount = 0;
    }

    void Resize()
    {
        (_view, _sizedCount, _isStale, _start) = (wnd.gridAreaMaskObj.Size, totalCount, true, -1);
        _cell = new Vector2(wnd.itemTemplate.width, wnd.itemTemplate.height);
        _gap = wnd.spaceSize;
        if (_cell.X < 1 || _cell.Y < 1)
        {
            Log.Error("_AKVCNVBasicGridSubWnd CheckWndSize() wnd.itemTemplate.height==0 wnd.itemTemplate.width=0 ");
            clearAll();
            (_sizedCount, _isStale) = (totalCount, false);
            return;
        }
        var (across, along) = IsVertical ? (0, 1) : (1, 0);
        if (wnd.perLineItemCount == 1)
            _cell[across] = Math.Max(1, _view[across] - 2 * _gap[across]);
        // A little more, since sizes come from divisions.
        _perLine = Math.Max(1, (int)((_view[across] - _gap[across]) / (_gap[across] + _cell[across]) + 0.001f));
        if (wnd.perLineItemCount > 0)
            _perLine = Math.Min(_perLine, wnd.perLineItemCount);
        var lines = Math.Max(0, (int)((_view[along] - _gap[along]) / (_gap[along] + _cell[along]) + 0.001f)) + 2;
        if (wnd.autoFixLine)
            _gap[across] = Math.Max(0, (_view[across] - _perLine * _cell[across]) / (_perLine + 1));

        var size = new Vector2();
        size[across] = (_gap[across] + _cell[across]) * _perLine + _gap[across];
        size[along] = (_gap[along] + _cell[along]) * ((totalCount + _perLine - 1) / _perLine) + _gap[along];
        (allWidth, allHeight) = (size.X, size.Y);
        wnd.gridAreaUIObj.SetSize(size);
        SetCellCount(_perLine * lines);
    }

    void SetCellCount(int count)
    {
        while (_cells.Count > count)
        {
            Remove(_cells[^1]);
            _cells.RemoveAt(_cells.Count - 1);
        }
        while (_cells.Count < count && Make(wnd.itemTemplate, wnd.gridAreaUIObj.Object) is { } made)
        {
            if (made.go.Get<LayoutGroup>() is { } group)
                (group.FitWidth, group.FitHeight) = (false, false);
            made.resetGridItem();
            _cells.Add(made);
        }
    }

    void Fill()
    {
        if (_cells.Count == 0)
            return;
        var position = wnd.gridAreaUIObj.AnchoredPosition;
        var (scrolled, step) = IsVertical ? (position.Y, _gap.Y + _cell.Y) : (-position.X, _gap.X + _cell.X);
        var start = _perLine * (int)(Math.Max(0, scrolled) / step);
        if (start == _start && !_isStale)
            return;
        (_start, var refills) = (start, _isStale);
        _isStale = false;
        for (var index = start; index < start + _cells.Count; index++)
            Fill(_cells[index % _cells.Count], index, refills);
    }

    void Fill(TItemWnd cell, int index, bool refills)
    {
        if (index >= totalCount)
        {
            if (cell.itemIdx >= 0)
                cell.resetGridItem();
            return;
        }
        if (cell.itemIdx == index && !refills)
            return;
        cell.rectTransform.Anchor(Vector2.UnitY, Vector2.UnitY, getItemPos(index), _cell);
        cell.showGridItem(index);
        Log.Guard($"filling a cell of {GetType().Name}", () => _refreshItemwnd(cell, index));
    }
}
