namespace Client.UI;

/// <summary>What a click on a cell does.</summary>
public enum Selects
{
    None,
    One,

    /// <summary>A second click lets go of it.</summary>
    OneOrNone,
    Many,
}

// The things are chosen, not their cells, so a choice outlasts scrolling, sorting and filtering. A cell is clicked on its
// btnSelect, btnClick or clickBtn, or anywhere if it has none; goSelect..., selectShowList or highlight mark it while it is chosen.
partial class ListWnd<TView, T, TCell>
{
    readonly List<T> _selection = [];

    public Selects Selects { get; set; }

    /// <summary>Asked at a click; it may tell the player why not.</summary>
    public Predicate<T>? CanSelect { get; set; }

    /// <summary>In the order in which they were chosen.</summary>
    public IReadOnlyList<T> Selection => _selection;
    public T? Selected => _selection.Count > 0 ? _selection[^1] : default;

    /// <summary>Each click, before it changes the selection.</summary>
    public event Action<T>? Clicked;

    /// <summary>Told when the selection is the new one; what makes way comes first.</summary>
    public event Action<T>? Dropped, Chosen;

    public bool IsSelected(T thing) => _selection.Contains(thing);

    /// <summary>Chooses it, whatever <see cref="CanSelect"/> would say.</summary>
    public void Select(T thing)
    {
        if (IsSelected(thing))
            return;
        List<T> dropped = Selects == Selects.Many ? [] : [.. _selection];
        _selection.RemoveRange(0, dropped.Count);
        _selection.Add(thing);
        SelectionChanged();
        dropped.ForEach(one => Dropped?.Invoke(one));
        Chosen?.Invoke(thing);
    }

    public void Deselect(T thing)
    {
        if (!_selection.Remove(thing))
            return;
        SelectionChanged();
        Dropped?.Invoke(thing);
    }

    /// <summary>Puts these in place of the selection, or nothing, and tells nobody.</summary>
    public void SetSelection(params IEnumerable<T> things)
    {
        var chosen = things.ToList();
        _selection.Clear();
        _selection.AddRange(chosen);
        SelectionChanged();
    }

    /// <summary>Does what a click on the thing of the index does to the selection.</summary>
    public void selectItem(int index)
    {
        var isListed = (uint)index < _things.Count;
        if (isListed && Selects != Selects.None)
            Toggle(_things[index]);
        else if (isListed || Selects == Selects.Many)
            Debug.LogError($"{typeof(TCell).FullName}需要实现_ISelectable<T>才能被选中");
    }

    private protected virtual void SelectionChanged() => Slots.ForEach(Mark);

    void Click(int index)
    {
        if ((uint)index >= _things.Count)
            return;
        var thing = _things[index];
        Clicked?.Invoke(thing);
        // Who clicks twice wants to see it, and the second click would let go of it again.
        var isUndone = Selects == Selects.OneOrNone && UIRoot.Current.Events.IsRepeatedClick;
        if (Selects != Selects.None && !isUndone && CanSelect?.Invoke(thing) != false)
            Toggle(thing);
    }

    void Toggle(T thing)
    {
        if (Selects is Selects.Many or Selects.OneOrNone && IsSelected(thing))
            Deselect(thing);
        else
            Select(thing);
    }

    void Mark(Slot slot)
    {
        if (Selects != Selects.None && (uint)slot.Index < _things.Count)
            slot.Parts.Mark(IsSelected(_things[slot.Index]));
    }
}
