using System.Numerics;

namespace Client.Scenes;

/// <summary>Stands on the root of an effect, be it one of the canvas or of the 3D world.</summary>
[TemplateComponent]
public class UISfxMono : Behaviour, IMade
{
    Action? _restore;
    int _layer;

    /// <summary>What the layer, the order and the speed are set on. A list that is left empty holds all of its kind.</summary>
    [Field] public List<SceneObject> childGoList = [];
    [Field] public List<Renderer> rendererList = [];
    [Field] public List<Animator> speedChgableAnimator = [];
    [Field] public List<Particles> speedChgableParticle = [];

    /// <summary>In milliseconds, where the table gives none; a negative one stays until it is discarded.</summary>
    [Field] public long duration = -1;
    [Field] public int min_cache_count = 1, max_cache_count = 5;

    public void OnMade()
    {
        // It lies over its parent and takes none of the room there.
        if (Transform is UIRect)
            Object.AddMissingComponent<LayoutItem>().IsIgnored = true;
        if (childGoList.Count == 0)
            childGoList = Object.GetInChildren<Renderer>(includeInactive: true).ConvertAll(static one => one.Object);
        _layer = Object.Layer;
        Remember(rendererList, static one => one.SortingOrder, static (one, order) => one.SortingOrder = order);
        Remember(speedChgableAnimator, static one => one.Speed, static (one, speed) => one.Speed = speed);
        Remember(speedChgableParticle, static one => one.Speed, static (one, speed) => one.Speed = speed);
        if (Object.Get<Canvas>() is { SortingOrder: var own } canvas)
            _restore += () => canvas.SortingOrder = own;
    }

    public void setPlaySpeed(float speed)
    {
        speedChgableAnimator.ForEach(animator => animator.Speed = speed);
        speedChgableParticle.ForEach(particles => particles.Speed = speed);
    }

    /// <summary>Adds to the order that it has.</summary>
    public void setSortingOrder(int order)
    {
        rendererList.ForEach(renderer => renderer.SortingOrder += order);
        Object.Get<Canvas>()?.SortingOrder += order;
    }

    public void setParent(Transform? parent)
    {
        if (!IsDestroyed && parent.Exists())
            Transform.SetParent(parent);
    }

    public void setLayer(int layer)
    {
        foreach (var part in childGoList)
            part.Layer = layer;
    }

    public void setLocalPos(Vector3 pos) => Transform.LocalPosition = pos;
    public void setLocalRotation(Vector3 euler) => Transform.LocalEuler = euler;
    public void setScale(Vector3 scale) => Transform.LocalScale = scale;
    public void setScale(float scale) => setScale(new Vector3(scale));
    public void setEnable() => Object.Active = true;

    /// <summary>Takes it from the layer of those that wait in a pool.</summary>
    internal void Unpark() => setLayer(_layer);

    /// <summary>Makes it as if it had never been played.</summary>
    public void resetSfx()
    {
        Object.Active = false;
        Transform.Position = Vector3.Zero;
        Transform.LocalScale = Vector3.One;
        setLayer(Camera.ParkedLayer);
        _restore?.Invoke();
    }

    void Remember<T, TValue>(List<T> parts, Func<T, TValue> get, Action<T, TValue> set) where T : class
    {
        if (parts.Count == 0)
            parts.AddRange(Object.GetInChildren<T>(includeInactive: true));
        foreach (var part in parts)
        {
            var value = get(part);
            _restore += () => set(part, value);
        }
    }
}

/// <summary>An effect that is plainer at some levels of quality.</summary>
[TemplateComponent]
public sealed class UISfxMonoQLevelCtrl : UISfxMono
{
    [Field] public QLevelCtrlActive[] qLevelCtrlActives = [];
    [Field] public QLevelCtrlParam[] qLevelCtrlParams = [];

    protected override void OnCreate()
    {
        foreach (var rule in qLevelCtrlActives.Concat<_IQLevelCtrlBase>(qLevelCtrlParams))
            rule.init(QualityMgr.instance.getQualityLevel());
    }
}

/// <summary>An effect that a scene plays some seconds into something.</summary>
public sealed class SFXData
{
    public float time;
    public GSfxIndex sfxIndex = new();
}
