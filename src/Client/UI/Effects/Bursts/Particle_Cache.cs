using System.Numerics;

namespace Client.UI;

public enum EParticleType { GOLD, FOOD, SOLDIER, ATTR1, ATTR2, ATTR3, ATTR4, ATTR5, NONE }

/// <summary>How the small pictures of one kind scatter and fly. Times are seconds.</summary>
public sealed class GGUIParticleTypeParam
{
    public EParticleType type;
    public UIRect? particlePrefab;

    /// <summary>From one to the next.</summary>
    public float singleParticleInitTime = 0.05f;

    /// <summary>How far they scatter.</summary>
    public float maxR = 120, minR = 20;

    /// <summary>The parts of the two ways in which they get faster.</summary>
    public float firstBurstAccSpeedTimeScale = 0.5f, firstFlyAccSpeedTimeScale = 1;
    public float burstTime = 0.5f, flyTime = 1;
}

/// <summary>Copies of one such picture; those not in use wait unseen under the parent.</summary>
public sealed class Particle_Cache(Transform parentTrans, GGUIParticleTypeParam param, int minCacheCount, int maxCacheCount)
    : _AKVCacheController<UIRect, UIRect>(minCacheCount, maxCacheCount)
{
    public GGUIParticleTypeParam param { get; } = param;
    public bool isInitialized { get; private set; }

    protected override string _warningTxt => "particle init error";

    protected override void _onInit(UIRect? template) => isInitialized = true;
    protected override UIRect? _createItem(UIRect? template) =>
        template.Exists() && parentTrans.Exists() ? template.Object.Clone(parentTrans.Object).Rect : null;
    protected override void _discardItem(UIRect item) => item.Object.Destroy();

    protected override void _resetItem(UIRect item)
    {
        item.Object.Active = false;
        item.SetParent(parentTrans, keepWorld: false);
        item.LocalPosition = Vector3.Zero;
    }
}
