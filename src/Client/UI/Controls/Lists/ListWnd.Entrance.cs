namespace Client.UI;

// Cells that spring up one after another.
partial class ListWnd<TView, T, TCell>
{
    const double SpringTime = 0.25;

    /// <summary>Null until the list has been seen.</summary>
    double? _entranceStart;
    int _enteredCount;

    /// <summary>Seconds from one cell to the next after each <see cref="Show"/>; with 0 all are there at once.</summary>
    public double Interval { get; set; }

    public bool IsEntering { get; private set; }

    /// <summary>A cell begins to come.</summary>
    public event Action<TCell, T>? Came;

    /// <summary>All cells are there.</summary>
    public event Action? Entered;

    public void SkipEntrance()
    {
        if (!IsEntering)
            return;
        IsEntering = false;
        Slots.ForEach(Scale);
        Entered?.Invoke();
    }

    private protected virtual void Entering(Slot slot) { }

    void BeginEntrance()
    {
        IsEntering = Interval > 0;
        _entranceStart = null;
        _enteredCount = 0;
        Slots.ForEach(Scale);
    }

    void Enter()
    {
        if (!IsEntering)
            return;
        var time = Time.Real - (_entranceStart ??= Time.Real);
        // Nobody waits for what has no cell.
        var count = Math.Min(_things.Count, Slots.Count);
        for (; _enteredCount < count && _enteredCount * Interval <= time; _enteredCount++)
        {
            Entering(Slots[_enteredCount]);
            Came?.Invoke(Slots[_enteredCount].Cell, _things[_enteredCount]);
        }
        if (time >= (count - 1) * Interval + SpringTime)
            SkipEntrance();
        else
            foreach (var slot in Slots)
                Scale(slot);
    }

    /// <summary>Cells are hidden by their scale, so that what they run goes on and nothing is laid out anew.</summary>
    void Scale(Slot slot)
    {
        var part = !IsEntering ? 1 : (Time.Real - _entranceStart - slot.Index * Interval) / SpringTime ?? -1;
        // A wide row grows as far as a small cell, not as many times its size.
        var first = Math.Max(0.4f, 1 - 160 / Math.Max(1, slot.Rect.Width));
        var scale = part < 1 ? float.Lerp(first, 1, Ease.OutBack.Apply((float)part)) : 1;
        slot.Rect.LocalScale = new(slot.Index < 0 || part < 0 ? 0 : scale);
    }
}
