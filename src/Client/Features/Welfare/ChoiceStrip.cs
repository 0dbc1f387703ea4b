namespace Client.Features.Welfare;

public sealed class ChoiceStripMono<T> : _TKVCNVMonoContainerWnd<T> where T : _AKVBasicUIWndMono
{
    /// <summary>The place from the left at which the chosen tab stands, where the strip allows it.</summary>
    public int centerParam = 3;
}

/// <summary>A row of tabs numbered from 1, such as days or levels, that scrolls its choice into view.</summary>
public sealed class ChoiceStrip<TMono, TCell>(ChoiceStripMono<TMono> strip) : Container<long, TCell>(strip)
    where TMono : _AKVBasicUIWndMono where TCell : Window, IShows<long>
{
    public void setInfo(IEnumerable<long> numbers, long chosen)
    {
        Show(numbers);
        SetSelection(chosen);
        scrollMoveToSelect(chosen);
    }

    /// <summary>Scrolls there in the next frame, when the tabs have their places.</summary>
    public void scrollMoveToSelect(long number) => scope.Run(async () =>
    {
        await scope.NextFrame();
        var step = (Cells.FirstOrDefault()?.getGameObj()?.Rect.Size.X ?? 0) + strip.itemContainer.Spacing.X;
        var spare = step * Things.Count - strip.scrollRect.Viewport!.Size.X;
        moveToHorizontalRate(1 - (spare > 0 ? Math.Clamp(step * (number - strip.centerParam) / spare, 0, 1) : 0));
    });
}
