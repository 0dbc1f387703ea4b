using System.Numerics;

namespace Client.Core;

/// <summary>Base of what an effect leaves out, or does otherwise, at some levels of quality.</summary>
public abstract class _IQLevelCtrlBase
{
    public int levelRangeMin;
    public int levelRangeMax = (int)ERenderQualityLevel.Ultra;

    /// <summary>Applies it, if the level is one of those.</summary>
    public abstract void init(ERenderQualityLevel level);

    public bool isInRange(ERenderQualityLevel level) => levelRangeMin <= (int)level && (int)level <= levelRangeMax;

    public void checkValue() => levelRangeMin = Math.Min(levelRangeMin, levelRangeMax);
}

/// <summary>Leaves out parts.</summary>
public sealed class QLevelCtrlActive : _IQLevelCtrlBase
{
    public SceneObject[] gameObjects = [];

    public override void init(ERenderQualityLevel level)
    {
        if (isInRange(level))
            foreach (var part in gameObjects)
                part.Active = false;
    }
}

/// <summary>Shows fewer, or other, particles.</summary>
public sealed class QLevelCtrlParam : _IQLevelCtrlBase
{
    public Particles? particleSystem;
    public Vector2 startSize, startLifetime;
    public int maxParticles;
    public float rateOverTime, rateOverDistance;

    public override void init(ERenderQualityLevel level)
    {
        if (!isInRange(level) || particleSystem is not { } particles)
            return;
        particles.Size = startSize;
        particles.Life = startLifetime;
        particles.Most = maxParticles;
        particles.Rate = rateOverTime;
        particles.RateByDistance = rateOverDistance;
    }
}
