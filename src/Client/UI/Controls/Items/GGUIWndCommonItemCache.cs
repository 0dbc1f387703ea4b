/*
 * Makes item cells for a pool by cloning a template beside itself, hides them on reset and
 * destroys their objects on discard. Without a template no cell is made.
 */
namespace Client.UI;

/// <summary>Item cells that are made ahead, beside their template, and wait hidden.</summary>
public sealed class GGUIWndCommonItemCache(int minCount = 6, int maxCount = 12)
    : _AKVCacheController<GGUIWndCommonItem, GGUIMonoCommonItem>(minCount, maxCount)
{
    protected override GGUIWndCommonItem? _createItem(GGUIMonoCommonItem? template)
    {
        if (!template.Exists())
            return null;
        var copy = template.Object.Clone(template.Object.Parent);
        // The template may be inactive, and its clone would be too.
        copy.Active = true;
        return new GGUIWndCommonItem(copy.Get<GGUIMonoCommonItem>()!);
    }

    protected override void _resetItem(GGUIWndCommonItem item) => item.hideWnd();

    protected override void _discardItem(GGUIWndCommonItem item)
    {
        // Fetched before discard, so that destroying it doesn't depend on what a discarded cell
        // still holds.
        var cell = item.getGameObj();
        item.discard();
        cell?.Destroy();
    }
}
