namespace Client.UI;

public sealed class TabEntry<TTab> where TTab : struct, Enum
{
    public TTab tabType;
    public GGUIMonoCommonTab? monoTab;
}

/// <summary>Binding of a row of tabs: <c>&lt;tabs id="monoTabs"&gt;&lt;tab-for is="NORMAL" text="#1_bag_all"/&gt;...</c>.</summary>
public sealed class TabsMono<TTab> : _A_GGUI_BasicUIWndMono where TTab : struct, Enum
{
    public List<TabEntry<TTab>> monoTabList = [];

    /// <summary>The first, if it names no tab.</summary>
    public TTab tabDefaultShow;
}

/// <summary>
/// Makes the field the page of a tab, beside a <c>[Part] Tabs&lt;EBagTab&gt; monoTabs</c>. It is loaded into the binding's
/// <c>pageParent</c> when its tab is first chosen, and goes with its host. A page that serves several tabs learns which one
/// through <see cref="IShows{T}"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public sealed class TabPageAttribute(object tab) : Attribute
{
    public object Tab => tab;
}

/// <summary>Tabs of which one is on, with their pages. The choice lasts until the window is reset or discarded.</summary>
public sealed class Tabs<TTab>(TabsMono<TTab> wnd) : _A_GGUI_SubWnd<TabsMono<TTab>>(wnd) where TTab : struct, Enum
{
    readonly Dictionary<TTab, GGUIWndCommonTab> _tabs = [];
    readonly Dictionary<TTab, ILoadWindow> _pages = [];
    TTab? _selected;

    /// <summary>Told when its page stands.</summary>
    public event Action<TTab>? Chosen;

    /// <summary>The one that is on has been clicked.</summary>
    public event Action? Repeated;

    /// <summary>False before the first is chosen, and after <see cref="Deselect"/>.</summary>
    public bool IsAnyOn => _selected != null;

    /// <summary>Asked at a click; it may tell the player why not.</summary>
    public Predicate<TTab>? CanSelect { get; set; }

    /// <summary>Before any is on, the one that will be.</summary>
    public TTab Selected => _selected ?? wnd.tabDefaultShow;

    private protected override object? Choice
    {
        get => _selected;
        set
        {
            if (value is not TTab tab)
                return;
            wnd.tabDefaultShow = tab;
            // The node's arguments may have chosen one already.
            if (IsAnyOn)
                Select(tab);
        }
    }

    /// <summary>Null for one that the template doesn't have.</summary>
    public GGUIWndCommonTab? this[TTab tab] => _tabs.GetValueOrDefault(tab);

    /// <summary>Switches to the tab. Nothing happens for the one that is on, and for one that isn't there, such as NONE.</summary>
    public void Select(TTab tab)
    {
        if (tab.Equals(_selected) || !_tabs.ContainsKey(tab))
            return;
        Switch(tab);
        Chosen?.Invoke(tab);
    }

    /// <summary>No page is seen until the next choice, or until the tabs are shown again.</summary>
    public void Deselect() => Switch(null);

    /// <summary>Shows or hides a tab. One that goes while it is on makes way for the default.</summary>
    public void Offer(TTab tab, bool isOffered)
    {
        this[tab]?.go.Active = isOffered;
        if (!isOffered && tab.Equals(_selected))
            Select(wnd.tabDefaultShow);
    }

    /// <summary>Generated code calls it for each <see cref="TabPageAttribute"/>.</summary>
    public void AddPage(TTab tab, ILoadWindow page) => _pages[tab] = page;

    protected override void _onWndInitDone()
    {
        foreach (var entry in wnd.monoTabList)
            if (entry.monoTab != null && !_tabs.ContainsKey(entry.tabType))
                _tabs[entry.tabType] = new GGUIWndCommonTab(entry.monoTab) { onClickTab = _ => Click(entry.tabType) };
        if (!_tabs.ContainsKey(wnd.tabDefaultShow))
            wnd.tabDefaultShow = _tabs.Keys.FirstOrDefault();
    }

    protected override void _onShowWnd() => Select(Selected);
    protected override void _onReset() => Switch(null);

    void Click(TTab tab)
    {
        if (tab.Equals(_selected))
            Repeated?.Invoke();
        else if (CanSelect?.Invoke(tab) != false)
            Select(tab);
    }

    void Switch(TTab? tab)
    {
        var old = PageOf(_selected);
        var page = PageOf(tab);
        _selected = tab;
        foreach (var (type, button) in _tabs)
            button.setSelected(type.Equals(tab));
        if (old != page)
            _ = old?.hideWnd();
        if (page == null)
            return;
        if (page.getGameObj() == null)
            _ = page.load();
        (page as IShows<TTab>)?.Show(tab!.Value);
        _ = page.showWnd();
    }

    ILoadWindow? PageOf(TTab? tab) => tab is { } one ? _pages.GetValueOrDefault(one) : null;
}
