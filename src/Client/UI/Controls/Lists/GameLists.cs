namespace Client.UI;

/// <summary>Base of the game's grids.</summary>
public abstract class _A_GGUI_Grid_SWnd<TItemMono, TGridMono, TItemWnd>(TGridMono wnd) : _AKVCNVBasicGridSubWnd<TItemMono, TGridMono, TItemWnd>(wnd)
    where TItemMono : _TKVCNVMonoGridItem where TGridMono : _TKVCNVMonoGridWnd<TItemMono> where TItemWnd : _ATKVCNVBasicGridItemWnd<TItemMono>
{
    protected override void _onShowWnd()
    {
        Check("Grid", ("itemTemplate", wnd.itemTemplate));
        if (wnd.scrollRect.Exists())
            Check("Grid", ("gridAreaMaskObj", wnd.gridAreaMaskObj), ("gridAreaUIObj", wnd.gridAreaUIObj));
        base._onShowWnd();
    }
}

/// <summary>Base of the game's cells.</summary>
public abstract class _A_GGUI_GridItem_SWnd<T>(T wnd) : _ATKVCNVBasicGridItemWnd<T>(wnd) where T : _TKVCNVMonoGridItem;

/// <summary>Base of the game's containers.</summary>
public abstract class _A_GGUI_Container_SWnd<TItemMono, TContainerMono, TItemWnd>(TContainerMono wnd)
    : _ATKVCNVSubWndBasicContainer<TItemMono, TContainerMono, TItemWnd>(wnd)
    where TItemMono : _A_GGUI_BasicUIWndMono where TContainerMono : _TKVCNVMonoContainerWnd<TItemMono> where TItemWnd : _ATKVBasicUISubWnd<TItemMono>;

/// <summary>Base of the things in the game's containers.</summary>
public abstract class _A_GGUI_ContainerItem_SWnd<T>(T wnd) : _A_GGUI_SubWnd<T>(wnd) where T : _A_GGUI_BasicUIWndMono;

/// <summary>
/// A grid that needs no class of its own, only that of its cells: <c>[Part] Grid&lt;Hero, HeroCellMono, HeroCellWnd&gt; monoHeroGrid;</c>
/// and then <c>monoHeroGrid.Show(heroes)</c>.
/// </summary>
public sealed class Grid<TData, TItemMono, TItemWnd>(_TKVCNVMonoGridWnd<TItemMono> wnd)
    : _A_GGUI_Grid_SWnd<TItemMono, _TKVCNVMonoGridWnd<TItemMono>, TItemWnd>(wnd)
    where TItemMono : _TKVCNVMonoGridItem where TItemWnd : _ATKVCNVBasicGridItemWnd<TItemMono>, IShows<TData>
{
    public IReadOnlyList<TData> Data { get; private set; } = [];

    public void Show(IReadOnlyList<TData> data)
    {
        Data = data;
        setItemCount(data.Count);
    }

    protected override void _refreshItemwnd(TItemWnd itemWindow, int index)
    {
        // The caller's list may have become shorter.
        if (index < Data.Count)
            itemWindow.Show(Data[index]);
    }
}
