using System.Numerics;

namespace Client.Scenes;

/// <summary>Stands on the root of an effect that <see cref="ZRPlaySfxMgr"/> plays.</summary>
[TemplateComponent]
public sealed class SfxMono : Behaviour, IMade
{
    /// <summary>What the layer is set on; all that is seen, unless given.</summary>
    [Field] public List<SceneObject> childGoList = [];

    public void OnMade()
    {
        if (childGoList.Count == 0)
            childGoList = Object.GetInChildren<Renderer>(includeInactive: true).ConvertAll(static one => one.Object);
    }

    public void setLayer(int layer) => childGoList.ForEach(part => part.Layer = layer);
    public void setEnable() => Object.Active = true;
    public void setRotation(Vector3 direction) => Transform.Rotation = Angles.Look(direction, Vector3.UnitY);

    public void resetSfx()
    {
        Object.Active = false;
        Transform.PutOn(Transform.Parent);
        setLayer(ResCommon.LAYER_IGNORE);
    }
}

/// <summary>As large as the row asks that is played first.</summary>
sealed class PTBSfxGoCache() : EffectPools<SfxMono>("sfx_root")
{
    readonly Dictionary<BasicResIndexInfo, ZRSfxRefObj> _rows = [];

    public void Pop(ZRSfxRefObj row, Action<SfxMono?> done)
    {
        _rows.TryAdd(row.sfx_index, row);
        popItem(row.sfx_index, (_, made) => done(made?.Get<SfxMono>()));
    }

    protected override (int, int) CountsOf(BasicResIndexInfo index, SfxMono sample) =>
        (_rows[index].min_cache_count, _rows[index].max_cache_count);
}
