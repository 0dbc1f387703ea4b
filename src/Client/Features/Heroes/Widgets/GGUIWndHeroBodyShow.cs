/*
 * Loads a hero's figure from the given asset path under a parent. Once it is there, its billboards
 * and particles are raised by the parent's sorting order.
 */
namespace Client.Features.Heroes;

[TemplateComponent]
public sealed class GGUIMonoHeroBodyShow : KVBasicSubPrefabMono
{
    public List<Billboard> srSpriteRendererList = [];
    public List<Particles> particleSysRendererList = [];
}

/// <summary>A hero as flat pictures and sparks, drawn above what he stands on.</summary>
public sealed class GGUIWndHeroBodyShow(CommonAssetPathInfo path, Transform parent, int parentOrderInLayer)
    : _ATKVSubPrefabObj<GGUIMonoHeroBodyShow>(parent)
{
    public CommonAssetPathInfo assetPathInfo => path;

    protected override string _monoAssetPath => path.assetPath;
    protected override string _monoObjName => path.wndObjName;

    protected override void _onInitDone()
    {
        // The order is added, not replaced, so the parts keep their order among themselves: 1 and
        // 3 over a parent at 10 become 11 and 13.
        foreach (var renderer in obj!.srSpriteRendererList.Concat<Renderer>(obj.particleSysRendererList))
            renderer.SetOrder(renderer.SortingOrder + parentOrderInLayer);
    }
}
