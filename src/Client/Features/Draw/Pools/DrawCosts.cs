namespace Client.Features.Draw;

static class DrawCosts
{
    /// <summary>Shows an item with this text as its number; without one, with what the player has of it.</summary>
    public static void Show(this GGUIWndCommonItem widget, CommonItem item, string? count = null) =>
        widget.setItemInfo(
            item.itemType, item.itemId, count ?? $"{ZRGCommon.getItemCount(item)}", ZRGCommon.getItemQuality(item.itemType, item.itemId));

    public static void ShowIconOf(this Image image, CommonItem item) => image.Show(ZRGCommon.getItemIcon(item.itemType, item.itemId));
}
