namespace Client.UI;

/// <summary>A row of the grid's whole width between its cells: a header, or details below a line.</summary>
public abstract class _AKVCNVGridBarController(int insertIndex = -1) : IComparable<_AKVCNVGridBarController>
{
    int _priority, _length;

    /// <summary>The thing before which it stands; -1 is nowhere.</summary>
    public int insertItemIndex { get; private set; } = insertIndex;

    /// <summary>The first thing after it.</summary>
    public int realInsertItemIdx { get; internal set; } = insertIndex;

    /// <summary>From the start of the content.</summary>
    public float showStartPos { get; private set; }
    public float showEndPos => showStartPos + _length;

    /// <summary>It waits for the end of the line instead of breaking it.</summary>
    public virtual bool isAfterLineBar => false;

    /// <summary>Its length in the direction of scrolling.</summary>
    public abstract int barHeight { get; }

    internal bool IsResized => insertItemIndex >= 0 && barHeight != _length;

    public void setInsertIndex(int index) => insertItemIndex = index;

    /// <summary>Of bars at one index the lower comes first.</summary>
    public void setSortPrority(int priority) => _priority = priority;

    public int CompareTo(_AKVCNVGridBarController? other) =>
        other == null
            ? -1
            : (insertItemIndex, _priority, isAfterLineBar).CompareTo((other.insertItemIndex, other._priority, other.isAfterLineBar));

    public abstract void show();
    public abstract void hide();
    public abstract void setPos(float x, float y);

    public void reset()
    {
        Debug.Trace(KVLogLevel.VERBOSE, $"[UIGrid][{GetType().Name}] reset.");
        insertItemIndex = -1;
        show();
    }

    public void discard()
    {
        Debug.Trace(KVLogLevel.VERBOSE, $"[UIGrid][{GetType().Name}] discard.");
        insertItemIndex = -1;
    }

    /// <returns>Where it ends.</returns>
    internal float Place(int firstAfter, float start)
    {
        realInsertItemIdx = firstAfter;
        showStartPos = start;
        _length = barHeight;
        return showEndPos;
    }
}
