namespace Client.UI;

/// <summary>A cell that knows its place in the list.</summary>
interface IGridItem
{
    void showGridItem(int index);
    void resetGridItem();
}

/// <summary>The logic of one cell. It shows one thing after another.</summary>
public abstract class _ATKVCNVBasicGridItemWnd<T>(T wnd) : _A_GGUI_SubWnd<T>(wnd), IGridItem where T : _TKVCNVMonoGridItem
{
    /// <summary>What it shows; -1 is nothing.</summary>
    public int itemIdx { get; private set; } = -1;

    public void showGridItem(int index)
    {
        Debug.Trace(KVLogLevel.VERBOSE, $"[UIGrid][{GetType().Name}] showGridItem.");
        itemIdx = index;
        // Hidden by its scale, so that what it runs goes on.
        KVCNVCommon.setUIObjScale(rectTransform, 1);
    }

    public void resetGridItem()
    {
        Debug.Trace(KVLogLevel.VERBOSE, $"[UIGrid][{GetType().Name}] resetGridItem.");
        itemIdx = -1;
        KVCNVCommon.setUIObjScale(rectTransform, 0);
        _resetGridItem();
    }

    /// <summary>It has left the view and lets go of what it held.</summary>
    protected virtual void _resetGridItem() { }
}
