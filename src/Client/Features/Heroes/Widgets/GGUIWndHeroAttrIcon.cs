/*
 * Shows the icon of one attribute, or of a set of them, under a parent that the caller names. Both
 * forms of setInfo make a key for the same table and leave the rest to Show. The cache below makes
 * such icons and shows them as they are made.
 */
using System.Numerics;

namespace Client.Features.Heroes;

public sealed class GGUIMonoHeroAttrIcon : _A_GGUI_BasicUIWndMono
{
    public Image icon;
}

/// <summary>The sign of an attribute, lent to whoever has a place for it.</summary>
[Window]
public sealed partial class GGUIWndHeroAttrIcon : _A_GGUI_SubWnd<GGUIMonoHeroAttrIcon>
{
    public void setInfo(EBasicAttr attrType, Transform parent) => Show((long)attrType, parent);

    /// <summary>Several share one sign, whose row has a bit for each.</summary>
    public void setInfo(List<EBasicAttr> spec_list, Transform parent) =>
        Show(spec_list.Aggregate(0, static (key, attr) => key | 1 << (int)attr), parent);

    /// <summary>
    /// For one attribute the key is its own number, for a list a sum of bits: attributes 1 and 3
    /// give 2 + 8 = 10.
    /// </summary>
    void Show(long key, Transform parent)
    {
        var place = wnd.Transform;
        place.SetParent(parent, keepWorld: false);
        // An icon that comes from another place would otherwise keep the offset, size and turn it
        // had there.
        place.LocalPosition = Vector3.Zero;
        place.LocalScale = Vector3.One;
        place.LocalRotation = Quaternion.Identity;
        wnd.icon.Show(GRefdataCoreMgr.instance.heroBasicAttrRefCore.getRef(key)?.spt_icon);
    }
}

public sealed class GHeroAttrIconPrefabCache(SceneObject parent, int minCacheCount, int maxCacheCount)
    : _AKVUICacheController<GGUIWndHeroAttrIcon, GGUIMonoHeroAttrIcon>(parent, minCacheCount, maxCacheCount)
{
    protected override GGUIWndHeroAttrIcon _createWndByMono(GGUIMonoHeroAttrIcon mono) => new(mono);

    protected override void _initNewWnd(GGUIWndHeroAttrIcon wnd) => _ = wnd.showWnd();
}
