namespace Client.UI;

/// <summary>A grid that knows only how many things there are. Most need no class: see <see cref="Grid{T, TCell}"/>.</summary>
public abstract class _AKVCNVBasicGridSubWnd<TItemMono, TGridMono, TItemWnd>(TGridMono wnd) : VirtualGrid<TGridMono, int, TItemWnd>(wnd)
    where TItemMono : _TKVCNVMonoGridItem
    where TGridMono : _TKVCNVMonoGridWnd<TItemMono>
    where TItemWnd : _ATKVCNVBasicGridItemWnd<TItemMono>
{
    /// <summary>All that is seen is filled again, also if the number stays the same.</summary>
    public virtual void setItemCount(int count) => Show(Enumerable.Range(0, Math.Max(0, count)), keepsPlace: true);

    /// <summary>The logic of a new cell; null for one that isn't wanted.</summary>
    protected virtual TItemWnd? _createItemWnd(TItemMono itemView) => base.Create(itemView);

    /// <summary>Shows the data of the index in the cell.</summary>
    protected abstract void _refreshItemwnd(TItemWnd itemWindow, int index);

    protected sealed override TItemWnd? Create(_AKVBasicUIWndMono view) => _createItemWnd((TItemMono)view);
    protected sealed override void Fill(TItemWnd cell, int thing) => _refreshItemwnd(cell, thing);
}

/// <summary>Base of the game's grids of that kind.</summary>
public abstract class _A_GGUI_Grid_SWnd<TItemMono, TGridMono, TItemWnd>(TGridMono wnd)
    : _AKVCNVBasicGridSubWnd<TItemMono, TGridMono, TItemWnd>(wnd)
    where TItemMono : _TKVCNVMonoGridItem
    where TGridMono : _TKVCNVMonoGridWnd<TItemMono>
    where TItemWnd : _ATKVCNVBasicGridItemWnd<TItemMono>;

/// <summary>Base of the game's cells.</summary>
public abstract class _A_GGUI_GridItem_SWnd<T>(T wnd) : _ATKVCNVBasicGridItemWnd<T>(wnd) where T : _TKVCNVMonoGridItem;
