namespace Client.UI;

/// <summary>
/// A short list, in which each thing has a cell and the template's layout places them:
/// <c>[Part(Interval = 0.1)] Container&lt;Gift, GGUIWndGift&gt; monoGifts;</c> over a <see cref="_TKVCNVMonoContainerWnd{T}"/>.
/// </summary>
public class Container<T, TCell>(ContainerMono wnd) : ListWnd<ContainerMono, T, TCell>(wnd) where TCell : Window, IShows<T>
{
    /// <summary>Those that show something, in their order.</summary>
    public IEnumerable<TCell> Cells => Slots.Where(static slot => slot.Index >= 0).Select(static slot => slot.Cell);

    /// <summary>Hides the list, for a close button that the owner wires.</summary>
    public void _onCloseBtnClick() => hideWnd();

    protected override void Fill(TCell cell, T thing) => cell.Show(thing);

    private protected override void ThingsChanged()
    {
        for (var i = 0; i < Things.Count && (i < Slots.Count || AddSlot() != null); i++)
        {
            _ = Slots[i].Cell.showWnd();
            Put(Slots[i], i);
        }
        // They are kept for a longer list.
        foreach (var slot in Slots.Skip(Things.Count))
        {
            Free(slot);
            _ = slot.Cell.hideWnd();
        }
    }

    private protected override void Entering(Slot slot)
    {
        if (!wnd.scrollRect.Exists())
            return;
        wnd.itemContainer.Arrange();
        // Measured at its whole size.
        slot.Rect.LocalScale = new(1);
        wnd.scrollRect.Show(slot.Rect);
    }
}
