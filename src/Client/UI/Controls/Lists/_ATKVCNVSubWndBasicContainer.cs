namespace Client.UI;

/// <summary>A list of a few things, each with its own size; all of them exist.</summary>
public abstract class _ATKVCNVSubWndBasicContainer<TItemMono, TContainerMono, TItemWnd>(TContainerMono wnd)
    : ListWnd<TContainerMono, TItemMono, TItemWnd>(wnd)
    where TItemMono : _A_GGUI_BasicUIWndMono where TContainerMono : _TKVCNVMonoContainerWnd<TItemMono> where TItemWnd : _ATKVBasicUISubWnd<TItemMono>
{
    readonly List<TItemWnd> _items = [];

    public IReadOnlyList<TItemWnd> Items => _items;

    protected override ScrollView? Scroll => wnd.scrollRect;

    /// <summary>At the end; null if the template lacks something.</summary>
    public TItemWnd? addItemWnd()
    {
        if (!wnd.itemContainer.Exists() || !wnd.itemTemplate.Exists() || Make(wnd.itemTemplate, wnd.itemContainer) is not { } made)
            return null;
        _items.Add(made);
        return made;
    }

    public void removeItemWnd(TItemWnd? item)
    {
        if (item != null && _items.Remove(item))
            Remove(item);
    }

    public void clearAll()
    {
        _items.ForEach(Remove);
        _items.Clear();
    }

    public TItemWnd? getItemWnd(int index) => index >= 0 && index < _items.Count ? _items[index] : null;
    public TItemWnd? getFirstItemWnd(Predicate<TItemWnd> predicate) => _items.Find(predicate);
    public void refreshAllItem(Action<TItemWnd> action) => _items.ForEach(action);

    protected override void _onReset() => clearAll();
}
