namespace Client.UI;

/// <summary>
/// A short list whose owner adds and removes the items itself. Most need no class: see <see cref="Container{T, TCell}"/>.
/// </summary>
/// <typeparam name="T1">Binding of an item.</typeparam>
/// <typeparam name="T2">Binding of the list.</typeparam>
/// <typeparam name="T3">Window of an item.</typeparam>
public abstract class _ATKVCNVSubWndBasicContainer<T1, T2, T3>(T2 wnd) : _A_GGUI_SubWnd<T2>(wnd)
    where T1 : _AKVBasicUIWndMono where T2 : _TKVCNVMonoContainerWnd<T1> where T3 : _ATKVBasicUISubWnd<T1>
{
    readonly List<T3> _items = [];

    public IReadOnlyList<T3> Items => _items;

    /// <summary>One item for each thing, from the top. Those that are there already are used again.</summary>
    public void Fill<T>(IReadOnlyList<T> things, Action<T3, T> show)
    {
        while (_items.Count > things.Count)
            removeItemWnd(_items[^1]);
        while (_items.Count < things.Count)
            addItemWnd();
        for (var i = 0; i < things.Count; i++)
            show(_items[i], things[i]);
        moveToTop();
    }

    /// <param name="template">Instead of the usual one.</param>
    public T3 addItemWnd(T1? template = null)
    {
        var mono = (template ?? wnd.itemTemplate).Object.Clone(wnd.itemContainer.Object).Get<T1>()!;
        var item = Own(() => _createItemWnd(mono));
        _items.Add(item);
        _ = item.showWnd();
        return item;
    }

    public void removeItemWnd(T3 item)
    {
        if (!_items.Remove(item))
            return;
        item.discard();
        item.wnd.Object.Destroy();
    }

    public void clearAll()
    {
        while (_items.Count > 0)
            removeItemWnd(_items[^1]);
    }

    public void moveToTop() => wnd.scrollRect.NormalizedPosition = new(0, 1);
    public void moveToBottom() => wnd.scrollRect.NormalizedPosition = new(0, 0);
    public void moveToLeft() => wnd.scrollRect.NormalizedPosition = new(0, 1);
    public void moveToRight() => wnd.scrollRect.NormalizedPosition = new(1, 1);

    /// <summary>Generated.</summary>
    protected abstract T3 _createItemWnd(T1 itemMono);

    protected override void _onReset() => clearAll();
    protected override void _onDiscard() => clearAll();
}
