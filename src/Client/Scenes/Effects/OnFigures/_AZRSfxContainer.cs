using System.Numerics;

namespace Client.Scenes;

/// <summary>Base of what effects of <see cref="ZRPlaySfxMgr"/> are played on: it tells where a figure is and how large.</summary>
public abstract class _AZRSfxContainer
{
    public ZRSfxContainerFollowSfxMgr ActorFollowSfxMgr { get; } = new();

    public abstract SceneObject? Go { get; }
    public abstract SceneObject? TDModelGo { get; }

    /// <summary>What effects of flat figures hang on. Without it, no effect follows the figure.</summary>
    public abstract Transform? Trans { get; }
    public abstract Vector3 RealPos { get; }
    public abstract Vector3 normalizeForward { get; }
    public abstract float modelScale { get; }

    /// <summary>In centimetres.</summary>
    public abstract int foot_height { get; }
    public abstract int center_height { get; }
    public abstract int head_height { get; }

    /// <summary>It may have other sounds.</summary>
    public abstract ZRSkinPropertyRefObj? SkinPropertyInfo { get; }
    public abstract EPTBMoveType moveType { get; }
    public abstract EModelType modelType { get; }

    public abstract Quaternion getRotation();

    /// <summary>From its place to the end of a beam that it sends, and of one that meets it.</summary>
    public abstract Vector3 getConnectSfxSrcOffset();
    public abstract Vector3 getConnectTargetOffset();

    public virtual void Clear() => ActorFollowSfxMgr.ClearSfxObj();
    public virtual void directSetSfxVisable(bool visable) => ActorFollowSfxMgr.setVisable(visable);
    public void setSfxLayer(int layer) => ActorFollowSfxMgr.setSfxLayer(layer);
    public void setSfxScale(float sfxScale) => ActorFollowSfxMgr.setScale(sfxScale);
}

/// <summary>The effects on one figure. They are hidden, scaled and ended with it.</summary>
public sealed class ZRSfxContainerFollowSfxMgr
{
    readonly List<ZRPlayerSfxObj> _effects = [];
    float _scale = 1;
    bool _isVisible = true;

    public void AddSfxObj(ZRPlayerSfxObj? sfxObj)
    {
        if (sfxObj == null)
            return;
        _effects.Add(sfxObj);
        Scale(sfxObj);
        setVisable(_isVisible);
    }

    public void removeSfx(ZRPlayerSfxObj? sfx) => _effects.RemoveAll(effect => effect == sfx);

    public void setScale(float scale)
    {
        _scale = scale;
        _effects.ForEach(Scale);
    }

    public void setVisable(bool visable)
    {
        _isVisible = visable;
        setSfxLayer(visable ? ResCommon.LAYER_UNIT : ResCommon.LAYER_IGNORE);
    }
    public void setSfxLayer(int layer) => _effects.ForEach(effect => effect.setLayer(layer));

    public void ClearSfxObj()
    {
        var effects = _effects.ToList();
        _effects.Clear();
        effects.ForEach(static effect => effect.forceDiscard());
    }

    void Scale(ZRPlayerSfxObj effect)
    {
        if (effect.sfxRef.is_relation_sfx_scale)
            effect.setScale(_scale);
    }
}
