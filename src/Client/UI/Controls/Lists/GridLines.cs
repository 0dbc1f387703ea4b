using System.Numerics;

namespace Client.UI;

/// <summary>Where the cells and bars of a grid stand. Lengths count from the start of the content.</summary>
sealed class GridLines
{
    /// <summary>Those that have a place, in their order.</summary>
    readonly List<_AKVCNVGridBarController> _bars = [];
    Vector2 _gap;
    int _across, _along = 1, _perLine = 1;

    public Vector2 View { get; private set; }
    public Vector2 Cell { get; private set; }
    public Vector2 Content { get; private set; }

    /// <summary>How many cells can be seen at once, and two lines more.</summary>
    public int Capacity { get; private set; }

    /// <summary>Across the direction of scrolling, between the outer gaps.</summary>
    public float Breadth => View[_across] - 2 * Margin;
    public float Margin { get; private set; }

    float Step => _gap[_along] + Cell[_along];

    public void Measure(GridMono grid)
    {
        View = grid.gridAreaMaskObj.Size;
        _gap = grid.spaceSize;
        (_across, _along) = grid.IsVertical ? (0, 1) : (1, 0);
        Margin = _gap[_across];
        var cell = new Vector2(grid.Template!.width, grid.Template.height);
        if (grid.perLineItemCount == 1)
            cell[_across] = Math.Max(1, Breadth);
        Cell = cell;
        _perLine = Math.Clamp(Fitting(_across), 1, grid.perLineItemCount > 0 ? grid.perLineItemCount : int.MaxValue);
        Capacity = _perLine * (Math.Max(0, Fitting(_along)) + 2);
        if (grid.autoFixLine)
            _gap[_across] = Math.Max(0, (View[_across] - _perLine * cell[_across]) / (_perLine + 1));

        // A little more, since sizes come from divisions.
        int Fitting(int axis) => (int)((View[axis] - _gap[axis]) / (_gap[axis] + cell[axis]) + 0.001f);
    }

    public void Place(int count, IEnumerable<_AKVCNVGridBarController> bars)
    {
        _bars.Clear();
        _bars.AddRange(bars.Where(static bar => bar.insertItemIndex >= 0).Order());
        var start = 0;
        var position = 0f;
        foreach (var bar in _bars)
        {
            var insert = Math.Min(bar.insertItemIndex, count);
            var lines = Lines(insert - start);
            start = bar.isAfterLineBar ? Math.Min(count, start + lines * _perLine) : insert;
            position = bar.Place(start, position + Step * lines + _gap[_along]);
            // It breaks a line whose end those before it had waited for.
            foreach (var earlier in _bars.TakeWhile(other => other != bar))
                earlier.realInsertItemIdx = Math.Min(earlier.realInsertItemIdx, start);
        }
        var size = new Vector2();
        size[_across] = (_gap[_across] + Cell[_across]) * _perLine + _gap[_across];
        size[_along] = position + (start < count || _bars.Count == 0 ? Step * Lines(count - start) + _gap[_along] : 0);
        Content = size;
    }

    /// <summary>From the upper left corner of the content to that of the cell, y up.</summary>
    public Vector2 PositionOf(int index)
    {
        var first = 0;
        var start = 0f;
        foreach (var bar in _bars)
            if (bar.realInsertItemIdx <= index)
            {
                first = bar.realInsertItemIdx;
                start = bar.showEndPos;
            }
        var (line, place) = Math.DivRem(index - first, _perLine);
        var at = _gap;
        at[_across] += (_gap[_across] + Cell[_across]) * place;
        at[_along] += start + Step * line;
        return at with { Y = -at.Y };
    }

    /// <summary>The first cell of the line in which the view begins.</summary>
    public int FirstAt(float scrolled)
    {
        var first = 0;
        var start = 0f;
        var most = int.MaxValue;
        foreach (var bar in _bars)
            if (bar.showEndPos < scrolled)
            {
                first = bar.realInsertItemIdx;
                start = bar.showEndPos;
            }
            else
                most = Math.Min(most, bar.realInsertItemIdx);
        return Math.Min(most, first + _perLine * (int)(Math.Max(0, scrolled - start) / Step));
    }

    int Lines(int cells) => (Math.Max(0, cells) + _perLine - 1) / _perLine;
}
