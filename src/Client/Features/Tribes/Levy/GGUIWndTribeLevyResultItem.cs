/*
 * Provides small pictures of levied things, and a cache that reuses them. The cache creates each
 * item from one asset path under a common parent, then loads and shows it. Resetting brings the
 * item back to that parent and clears its picture, so that setItemInfo can fill it again.
 */
namespace Client.Features.Tribes;

[Binding("gui/game_gui.qpk", "tribe_levy_result_item")]
public sealed class GGUIMonoTribeLevyResultItem : _A_GGUI_BasicUIWndMono
{
    public Image? imgIcon;
}

/// <summary>The picture of something that was levied.</summary>
public sealed class GGUIWndTribeLevyResultItem(CommonAssetPathInfo pathInfo, SceneObject parent)
    : _A_GGUI_PrefabSubWnd<GGUIMonoTribeLevyResultItem>(parent)
{
    protected override string _monoAssetPath => pathInfo.assetPath;
    protected override string _monoObjName => pathInfo.wndObjName;

    public void setItemInfo(GSpriteIndex? index)
    {
        // Without a picture to show or a loaded object the item stays as it is.
        if (index == null || getGameObj() == null)
            return;
        wnd.imgIcon.Show(index);
        wnd.imgIcon?.Object.Active = true;
    }

    protected override void _onHideWnd() => wnd.imgIcon?.Object.Active = false;
    /// <summary>
    /// The cast tells the compiler which Show is meant, as a bare null has no type.
    /// </summary>
    protected override void _onReset() => wnd.imgIcon.Show((GSpriteIndex?)null);
}

public sealed class GGUIWndTribeLevyResultItemCache : _AKVCacheController<GGUIWndTribeLevyResultItem, CommonAssetPathInfo>
{
    readonly SceneObject _parent;

    public GGUIWndTribeLevyResultItemCache(CommonAssetPathInfo pathInfo, SceneObject parent, int minCount, int maxCount)
        : base(minCount, maxCount)
    {
        // Set before init, which may already create items, and _createItem needs the parent.
        _parent = parent;
        init(pathInfo);
    }

    protected override GGUIWndTribeLevyResultItem? _createItem(CommonAssetPathInfo? template)
    {
        if (template == null)
            return null;
        var item = new GGUIWndTribeLevyResultItem(template, _parent);
        // The outcome of loading and showing is dropped, so an item is returned in either case;
        // the other methods check getGameObj before they touch it.
        _ = item.load();
        _ = item.showWnd();
        return item;
    }

    protected override void _resetItem(GGUIWndTribeLevyResultItem item)
    {
        if (item.getGameObj() is not { } shown)
            return;
        shown.Transform.SetParent(_parent.Transform);
        // Measured from the parent, so it is zeroed only after the parent has been set.
        shown.Transform.LocalPosition = default;
        item.resetWnd();
    }

    protected override void _discardItem(GGUIWndTribeLevyResultItem item) => item.discard();
}
