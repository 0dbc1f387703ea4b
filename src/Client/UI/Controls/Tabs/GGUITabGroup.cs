/*
 * Keeps tabs in an array of fixed length and marks the one at selectedIndex as on. addTab puts a
 * tab in its slot and subscribes to its clicks. _onTabItemClick moves the selection first and
 * calls clickDelegate after, so a listener already reads the new selectedIndex. setSelected by
 * itself doesn't call clickDelegate.
 */
namespace Client.UI;

/// <summary>Tabs of which one is on. A click chooses, and then tells.</summary>
public sealed class GGUITabGroup<TTab, TMono>(int totalCount) where TTab : _ATGGUIWndTabItem<TMono> where TMono : GGUIMonoCommonTab
{
    /// <summary>
    /// At least one slot, since Slot divides by the length and selectedTab reads an element even
    /// for a totalCount of 0.
    /// </summary>
    readonly TTab?[] _tabs = new TTab?[Math.Max(1, totalCount)];

    /// <summary>With the first one on.</summary>
    public GGUITabGroup(IReadOnlyList<TTab> tabs, Action<int> chosen) : this(tabs.Count)
    {
        for (var i = 0; i < tabs.Count; i++)
            addTab(i, tabs[i]);
        setSelected(0, force: true);
        clickDelegate = _ => chosen(selectedIndex);
    }

    public int selectedIndex { get; private set; }
    public TTab? selectedTab => _tabs[selectedIndex];
    public Action<_ATGGUIWndTabItem<TMono>>? clickDelegate { get; set; }

    /// <param name="index">Goes round at the end.</param>
    public void addTab(int index, TTab tab)
    {
        var slot = Slot(index);
        if (_tabs[slot] is { } old)
        {
            Log.Error($"重复加入Tab：{slot} {tab}");
            old.clickDelegate -= _onTabItemClick;
        }
        _tabs[slot] = tab;
        tab.clickDelegate += _onTabItemClick;
    }

    public void setSelected(int index, bool force = false)
    {
        selectedIndex = Slot(index);
        for (var i = 0; i < _tabs.Length; i++)
            _tabs[i]?.setSelected(i == selectedIndex, force);
    }

    public void setSelected(TTab tab, bool force = false)
    {
        if (Array.IndexOf(_tabs, tab) is >= 0 and var index)
            setSelected(index, force);
    }

    public void discard() => Array.ForEach(_tabs, static tab => tab?.discard());

    /// <summary>
    /// With 3 slots, 4 gives 1 and -1 gives (-1 + 3) % 3 = 2; the length is added because the
    /// remainder keeps the minus sign.
    /// </summary>
    int Slot(int index) => (index % _tabs.Length + _tabs.Length) % _tabs.Length;

    void _onTabItemClick(_ATGGUIWndTabItem<TMono> tab)
    {
        setSelected((TTab)tab);
        clickDelegate?.Invoke(tab);
    }
}
