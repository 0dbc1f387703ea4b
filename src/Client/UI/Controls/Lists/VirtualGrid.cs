using System.Numerics;

namespace Client.UI;

/// <summary>
/// A scrolling grid of any number of cells, of which only those exist that can be seen, and two lines more. A cell that
/// leaves the view comes back at the other end with another thing.
/// </summary>
public abstract class VirtualGrid<TView, T, TCell>(TView wnd) : ListWnd<TView, T, TCell>(wnd) where TView : GridMono where TCell : Window
{
    readonly List<_AKVCNVGridBarController> _bars = [];
    bool _needsSize = true, _needsFill;
    int _start = -1;

    public int totalCount => Things.Count;
    public float allWidth => Lines.Content.X;
    public float allHeight => Lines.Content.Y;

    /// <summary>How far the content can be scrolled.</summary>
    public float scrollBarWidth => allWidth - Lines.View.X;
    public float scrollBarHeight => allHeight - Lines.View.Y;

    private protected GridLines Lines { get; } = new();

    float Scrolled => wnd.IsVertical ? wnd.gridAreaUIObj.AnchoredPosition.Y : -wnd.gridAreaUIObj.AnchoredPosition.X;
    float ViewLength => wnd.IsVertical ? Lines.View.Y : Lines.View.X;

    /// <summary>From the upper left corner of the content to that of the cell, y up.</summary>
    public Vector2 getItemPos(int index) => Lines.PositionOf(index);

    /// <summary>Scrolls softly until the thing is at the top, unless the player takes hold of the list.</summary>
    /// <param name="yOffset">How much further.</param>
    public void smoothMoveToItemTop(int index, float smoothTime = 0.25f, float yOffset = 0)
    {
        Settle();
        var at = getItemPos(index);
        ScrollTo((wnd.IsVertical ? -at.Y : at.X) + yOffset, smoothTime);
    }

    public void addBar(_AKVCNVGridBarController? bar)
    {
        if (bar != null && !_bars.Contains(bar))
            _bars.Add(bar);
        forceRefreshBar();
    }

    public void removeBar(_AKVCNVGridBarController? bar)
    {
        if (bar != null && _bars.Remove(bar))
            bar.hide();
        forceRefreshBar();
    }

    /// <summary>A bar has got another index. Another length is noticed without this.</summary>
    public void forceRefreshBar() => _needsSize = true;

    public override void frameRefresh()
    {
        if (!wnd.gridAreaMaskObj.Exists() || !wnd.gridAreaUIObj.Exists() || !wnd.Template.Exists() || !go.ActiveInHierarchy)
            return;
        foreach (var bar in _bars)
            _needsSize |= bar.IsResized;
        if (_needsSize || wnd.gridAreaMaskObj.Size != Lines.View)
            Resize(wnd.Template);
        if (Lines.Cell is not { X: >= 1, Y: >= 1 })
            return;
        var scrolled = Scrolled;
        FillFrom(Lines.FirstAt(scrolled));
        foreach (var bar in _bars)
            if (bar.insertItemIndex >= 0 && bar.showEndPos >= scrolled && bar.showStartPos <= scrolled + ViewLength)
                bar.show();
            else
                bar.hide();
    }

    protected override void _onReset()
    {
        base._onReset();
        foreach (var bar in _bars)
        {
            bar.hide();
            bar.discard();
        }
        _bars.Clear();
    }

    private protected override void ThingsChanged()
    {
        _needsSize = true;
        _needsFill = true;
        foreach (var slot in Slots)
            if (slot.Index >= Things.Count)
                Free(slot);
    }

    private protected GUICommonWndGridBar MakeBar<TBar>(bool isAfterLine) where TBar : Window, ILoadWindow
    {
        var window = Own(() => (TBar)Activator.CreateInstance(typeof(TBar), wnd.gridAreaUIObj.Object)!);
        _ = window.load();
        return new GUICommonWndGridBar(window, wnd, Lines, isAfterLine);
    }

    /// <summary>Scrolls as little as is needed to see what ends there.</summary>
    private protected void Reveal(float start, float end)
    {
        if (end > Scrolled + ViewLength)
            ScrollTo(Math.Min(start, end - ViewLength), 0.25f);
    }

    void ScrollTo(float length, float seconds)
    {
        var spare = wnd.IsVertical ? scrollBarHeight : scrollBarWidth;
        var part = spare > 0 ? length / spare : 0;
        wnd.scrollRect?.MoveTo(new Vector2(part, 1 - part), seconds);
    }

    void Resize(_TKVCNVMonoGridItem template)
    {
        var capacity = Lines.Capacity;
        _needsSize = false;
        _start = -1;
        Lines.Measure(wnd);
        if (template.width < 1 || template.height < 1)
        {
            Log.Error("_AKVCNVBasicGridSubWnd CheckWndSize() wnd.itemTemplate.height==0 wnd.itemTemplate.width=0 ");
            return;
        }
        if (wnd.scrollRect is { } scroll)
        {
            scroll.Horizontal = !wnd.IsVertical;
            scroll.Vertical = wnd.IsVertical;
        }
        Lines.Place(Things.Count, _bars);
        wnd.gridAreaUIObj.SetSize(Lines.Content);
        foreach (var bar in _bars)
            bar.setPos(wnd.IsVertical ? 0 : bar.showStartPos, wnd.IsVertical ? -bar.showStartPos : 0);
        if (Lines.Capacity < capacity)
            RemoveSlots(Math.Min(Slots.Count, Lines.Capacity));
    }

    /// <summary>The cell of an index is the one at the index modulo their number, so that neighbours never meet.</summary>
    void FillFrom(int start)
    {
        if (start == _start)
            return;
        var refills = _needsFill;
        _start = start;
        _needsFill = false;
        while (Slots.Count < Math.Min(Lines.Capacity, Things.Count) && AddSlot() is { } made)
            if (made.Rect.Object.Get<LayoutGroup>() is { } group)
                (group.FitWidth, group.FitHeight) = (false, false);
        for (var index = start; index < start + Slots.Count; index++)
        {
            var slot = Slots[index % Slots.Count];
            if (index >= Things.Count)
            {
                Free(slot);
                continue;
            }
            slot.Rect.Anchor(Vector2.UnitY, new Vector2(0.5f), getItemPos(index) + Lines.Cell * new Vector2(0.5f, -0.5f), Lines.Cell);
            if (refills || slot.Index != index)
                Put(slot, index, isScrolled: !refills);
        }
    }
}
