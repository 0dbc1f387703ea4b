namespace Client.Features.Heroes;

public sealed class GGUIMonoHeroListSort<TSort, TFilter> : _A_GGUI_BasicUIWndMono where TSort : struct, Enum where TFilter : struct, Enum
{
    public ClipPlayer animation;
    public string expendAnim = "unfold", contractAnim = "fold";
    public SceneObject btnSelect;
    public List<SceneObject> isOnShow = [], isOffShow = [];
    public List<TabEntry<TSort>> monoSortTabList = [];
    public List<TabEntry<TFilter>> monoFilterTabList = [];
}

/// <summary>
/// Folds out to offer one order and one filter. A second click lets go of either, and the first of its enumeration holds
/// again.
/// </summary>
public sealed class GGUIWndHeroListSort<TSort, TFilter>(GGUIMonoHeroListSort<TSort, TFilter> wnd)
    : _A_GGUI_SubWnd<GGUIMonoHeroListSort<TSort, TFilter>>(wnd)
    where TSort : struct, Enum where TFilter : struct, Enum
{
    readonly Dictionary<TSort, GGUIWndCommonTab> _sorts = [];
    readonly Dictionary<TFilter, GGUIWndCommonTab> _filters = [];
    bool _isOpen;

    /// <summary>After each click on an order or a filter.</summary>
    public event Action? Changed;

    public TSort sortType => _sorts.FirstOrDefault(static one => one.Value.isOn).Key;
    public TFilter filterType => _filters.FirstOrDefault(static one => one.Value.isOn).Key;

    /// <summary>Folded, and nothing chosen; nobody is told.</summary>
    public void initState(bool immediately)
    {
        setSelected(false, force: true);
        if (immediately)
            wnd.animation.Sample(wnd.contractAnim, 1);
        foreach (var tab in _sorts.Values.Concat(_filters.Values))
            tab.setSelected(false);
    }

    /// <summary>Folds it out or in.</summary>
    public void setSelected(bool isSelect, bool force = false)
    {
        if (isSelect == _isOpen && !force)
            return;
        _isOpen = isSelect;
        wnd.isOnShow.ShowIf(_isOpen);
        wnd.isOffShow.ShowIf(!_isOpen);
        wnd.animation.ForcePlay(_isOpen ? wnd.expendAnim : wnd.contractAnim);
        scope.TakeBackKey(Fold, () => _isOpen);
    }

    void Fold() => setSelected(false);

    protected override void _onWndInitDone()
    {
        OnToggle(wnd.btnSelect, () => setSelected(!_isOpen));
        Offer(wnd.monoSortTabList, _sorts);
        Offer(wnd.monoFilterTabList, _filters);
        initState(immediately: true);
    }

    /// <summary>Whoever comes back finds the list free again, in the order that was chosen.</summary>
    protected override void _onHideWnd()
    {
        setSelected(false);
        wnd.animation.Sample(wnd.contractAnim, 1);
    }

    protected override void _onReset() => initState(immediately: true);

    void Offer<T>(List<TabEntry<T>> entries, Dictionary<T, GGUIWndCommonTab> tabs) where T : struct, Enum
    {
        foreach (var entry in entries)
            if (entry.monoTab != null)
            {
                var tab = tabs[entry.tabType] = new GGUIWndCommonTab(entry.monoTab);
                OnToggle(entry.monoTab.btnClick, () => Toggle(tab));
            }

        void Toggle(GGUIWndCommonTab clicked)
        {
            foreach (var tab in tabs.Values)
                tab.setSelected(tab == clicked && !tab.isOn);
            Changed?.Invoke();
        }
    }
}
