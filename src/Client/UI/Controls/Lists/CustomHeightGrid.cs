using System.Numerics;

namespace Client.UI;

public enum CustomHeightVerticalGridChildAlignment { Up, Down }

public abstract class CustomHeightGridMono : ListMono
{
    /// <summary>At which end the list begins to show and stays.</summary>
    public CustomHeightVerticalGridChildAlignment alignment;
    public float topPadding, bottomPadding, spacing;

    public override UIRect? Content => scrollRect?.Content;
}

/// <summary>Binding of a long list whose rows differ in height.</summary>
public class _TGGUIMonoCustomHeightVerticalGrid<T> : CustomHeightGridMono where T : _AKVBasicUIWndMono
{
    public T itemTemplate;

    public override T? Template => itemTemplate;
}

/// <summary>
/// A long list of rows that differ in height, such as a chat. Only those in the view have cells. At its own end it stays
/// there when rows are added; elsewhere the row that the player reads stays where it is.
/// </summary>
public class CustomHeightGrid<T, TCell>(CustomHeightGridMono wnd) : ListWnd<CustomHeightGridMono, T, TCell>(wnd)
    where T : notnull where TCell : Window, IShows<T>
{
    /// <summary>Where each row begins, from the top, and where another would.</summary>
    readonly List<float> _tops = [];
    Dictionary<T, float> _measured = [];
    (T Thing, float Offset)? _read;
    TCell? _probe;
    Vector2 _view;
    float _filledAt;
    bool _isStale = true;

    /// <summary>Without it a row is as tall as its cell needs, measured once a thing.</summary>
    public Func<T, float>? HeightOf { get; set; }

    public CustomHeightVerticalGridChildAlignment alignment => wnd.alignment;

    bool IsUp => alignment == CustomHeightVerticalGridChildAlignment.Up;
    UIRect Content => wnd.Content!;

    /// <summary>From the top of the content to that of the view.</summary>
    protected float Scrolled
    {
        get => Content.AnchoredPosition.Y + (IsUp ? 0 : Content.Height - _view.Y);
        set => Content.AnchoredPosition += new Vector2(0, value - Scrolled);
    }

    /// <returns>Whether it was another one.</returns>
    public bool setAlignment(CustomHeightVerticalGridChildAlignment value)
    {
        if (value == alignment)
            return false;
        wnd.alignment = value;
        _read = null;
        _isStale = true;
        MoveToStart();
        return true;
    }

    /// <summary>From the top of the content to that of the row, y up.</summary>
    public Vector2 getItemPos(int index) => new(0, (uint)index < _tops.Count ? -_tops[index] : 0);

    public override void frameRefresh()
    {
        if (!wnd.Content.Exists() || !wnd.Template.Exists() || !go.ActiveInHierarchy)
            return;
        var view = (wnd.scrollRect.Viewport ?? wnd.scrollRect.Rect).Size;
        var refills = _isStale || view != _view;
        if (refills)
            Resize(view);
        else if (Scrolled == _filledAt)
            return;
        _filledAt = Scrolled;
        var (first, last) = (RowAt(_filledAt), Math.Min(Things.Count - 1, RowAt(_filledAt + _view.Y)));
        foreach (var slot in Slots)
            if (refills || slot.Index < first || slot.Index > last)
                Free(slot);
        for (var index = first; index <= last; index++)
            if (SlotOf(index) == null && (SlotOf(-1) ?? AddSlot()) is { } slot)
                Place(slot, index);
        var isAtOwnEnd = IsUp ? _filledAt < 1 : Content.AnchoredPosition.Y > -1;
        _read = isAtOwnEnd || first > last ? null : (Things[first], _filledAt - _tops[first]);
    }

    protected override void Fill(TCell cell, T thing) => cell.Show(thing);

    private protected override void ThingsChanged()
    {
        _isStale = true;
        Slots.ForEach(Free);
    }

    private protected override void MoveToStart() => moveToVerticalRate(IsUp ? 0 : 1);

    void Resize(Vector2 view)
    {
        var known = view.X == _view.X ? _measured : [];
        _view = view;
        _isStale = false;
        _measured = [];
        var top = wnd.topPadding;
        _tops.Clear();
        foreach (var thing in Things)
        {
            _tops.Add(top);
            top += wnd.spacing + (HeightOf?.Invoke(thing) ?? MeasureOnce(thing));
        }
        _tops.Add(top);
        var end = new Vector2(0.5f, IsUp ? 1 : 0);
        Content.Anchor(end, end, Content.AnchoredPosition with { X = 0 }, new Vector2(view.X, top - wnd.spacing + wnd.bottomPadding));
        if (_read is var (read, offset) && IndexOf(read) is >= 0 and var index)
            Scrolled = _tops[index] + offset;

        float MeasureOnce(T thing)
        {
            if (!known.TryGetValue(thing, out var height))
                height = Measure(thing);
            _measured[thing] = height;
            return height;
        }
    }

    float Measure(T thing)
    {
        if (_probe == null)
        {
            var copy = wnd.Template!.Object.Clone(Content.Object);
            copy.Active = true;
            copy.Transform.LocalScale = Vector3.Zero;
            _probe = Own(() => Create(copy.Get<_AKVBasicUIWndMono>()!)!);
        }
        Fill(_probe, thing);
        var row = _probe.getGameObj()!;
        return row.Get<Layout>()?.PreferredSize(_view.X).Y ?? row.Rect.Height;
    }

    void Place(Slot slot, int index)
    {
        var height = _tops[index + 1] - _tops[index] - wnd.spacing;
        if (slot.Rect.Object.Get<LayoutGroup>() is { } group)
            (group.FitWidth, group.FitHeight) = (false, false);
        slot.Rect.Anchor(new Vector2(0.5f, 1), new Vector2(0.5f), new Vector2(0, -_tops[index] - height / 2), new Vector2(_view.X, height));
        Put(slot, index);
    }

    int RowAt(float length)
    {
        var found = _tops.BinarySearch(length);
        return Math.Clamp(found >= 0 ? found : ~found - 1, 0, Math.Max(0, Things.Count - 1));
    }

    Slot? SlotOf(int index)
    {
        foreach (var slot in Slots)
            if (slot.Index == index)
                return slot;
        return null;
    }
}
