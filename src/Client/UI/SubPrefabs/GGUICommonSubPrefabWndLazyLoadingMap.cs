/*
 * Keeps one window for each template path under a common parent. The first showItem for a path
 * makes the window and starts its load; Show awaits that load, then shows the window if IsWanted
 * still holds. hideItem clears IsWanted, so a hide that comes during the load wins over the
 * earlier show.
 */
namespace Client.UI;

/// <summary>Templates under one object, each made when it is first shown, and kept for the next time.</summary>
public sealed class GGUICommonSubPrefabWndLazyLoadingMap(SceneObject parent)
{
    readonly Dictionary<CommonAssetPathInfo, Item> _items = [];

    /// <param name="wndLoaded">Gets the window once it stands.</param>
    public GGUICommonSubPrefabWnd showItem(CommonAssetPathInfo path, Action<GGUICommonSubPrefabWnd>? wndLoaded = null)
    {
        if (!_items.TryGetValue(path, out var item))
        {
            var window = new GGUICommonSubPrefabWnd(path, parent);
            // The task of the one load is kept, so later calls for the path await it instead of
            // loading again.
            _items[path] = item = new Item(window, window.load());
        }
        item.IsWanted = true;
        _ = Show(item, wndLoaded);
        return item.Window;
    }

    public GGUICommonSubPrefabWnd showItem(string assetPath, string objName, Action<GGUICommonSubPrefabWnd>? wndLoaded = null) =>
        showItem(new CommonAssetPathInfo(assetPath, objName), wndLoaded);

    public void hideItem(CommonAssetPathInfo path)
    {
        if (!_items.TryGetValue(path, out var item))
        {
            Log.Error($"Item还没有创建过: {path}");
            return;
        }
        item.IsWanted = false;
        _ = item.Window.hideWnd();
    }

    public void hideItem(string assetPath, string objName) => hideItem(new CommonAssetPathInfo(assetPath, objName));

    public void discard()
    {
        // Copied because Clear empties Values too; a showItem made during the discards then gets a
        // new item.
        var items = _items.Values.ToArray();
        _items.Clear();
        foreach (var item in items)
            item.Window.discard();
    }

    static async Task Show(Item item, Action<GGUICommonSubPrefabWnd>? wndLoaded)
    {
        await item.Loading;
        // It may have been hidden or discarded before it was there.
        if (!item.Window.isLoaded)
            return;
        if (item.IsWanted)
            _ = item.Window.showWnd();
        // Called once for each showItem, even if the window was hidden during the load.
        Log.Guard("showing a template", () => wndLoaded?.Invoke(item.Window));
    }

    sealed record Item(GGUICommonSubPrefabWnd Window, Task Loading)
    {
        public bool IsWanted { get; set; }
    }
}
