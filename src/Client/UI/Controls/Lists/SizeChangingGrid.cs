namespace Client.UI;

/// <summary>Binding of a grid whose frame is as tall as its cells, up to a limit.</summary>
public class _A_GGUI_MonoSizeChangableGrid<TItem> : _TKVCNVMonoGridWnd<TItem> where TItem : _TKVCNVMonoGridItem
{
    public float maxSizeY;

    /// <summary>The frame around the grid.</summary>
    public UIRect rootCollectionNode;
}

/// <summary>A grid of one column in such a frame.</summary>
public abstract class _A_GGUI_Grid_SWnd_Size_Changable<TItemMono, TGridMono, TItemWnd>(TGridMono wnd)
    : _A_GGUI_Grid_SWnd<TItemMono, TGridMono, TItemWnd>(wnd)
    where TItemMono : _TKVCNVMonoGridItem
    where TGridMono : _A_GGUI_MonoSizeChangableGrid<TItemMono>
    where TItemWnd : _ATKVCNVBasicGridItemWnd<TItemMono>
{
    public override void setItemCount(int count)
    {
        base.setItemCount(count);
        if (wnd.maxSizeY <= 0 || !wnd.rootCollectionNode.Exists())
            return;
        wnd.rootCollectionNode.SetHeight(Math.Min(wnd.spaceSize.Y * (totalCount + 1) + totalCount * wnd.itemTemplate.height, wnd.maxSizeY));
        onSizeInited();
    }

    /// <summary>The frame has its height.</summary>
    protected virtual void onSizeInited() { }
}
