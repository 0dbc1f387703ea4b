using System.Numerics;

namespace Client.UI;

/// <summary>One burst of small pictures. It counts those that have arrived.</summary>
/// <param name="burstDone">One has scattered.</param>
/// <param name="flyDone">One has arrived; null stands for one that couldn't be made.</param>
public sealed class BurstParticleInfo(
    EParticleType particleType, Particle_Cache? cache, int totalCount,
    Action<UIRect>? burstDone, Action<UIRect?>? flyDone, Action<BurstParticleInfo>? parentDoneTrigger, Action? allDone)
{
    int _arrived;

    public EParticleType particleType { get; } = particleType;
    public int totalCount { get; } = totalCount;
    public bool enable { get; private set; } = true;

    /// <summary>All arrive with their next step.</summary>
    public void disable() => enable = false;

    public UIRect? popParticle()
    {
        if (cache?.popItem() is not { IsDestroyed: false } particle)
            return null;
        particle.LocalPosition = Vector3.Zero;
        particle.LocalScale = Vector3.One;
        return particle;
    }

    public void onSingleParticleBurstDone(UIRect particle) => burstDone?.Invoke(particle);

    public void onParticleDone(UIRect? particle)
    {
        cache?.pushBackCacheItem(particle);
        Log.Guard(nameof(flyDone), () => flyDone?.Invoke(particle));
        if (++_arrived != totalCount)
            return;
        enable = false;
        parentDoneTrigger?.Invoke(this);
        allDone?.Invoke();
    }
}
